import { shadeColor } from '../../../../base/colors.ts';
import { mod, roundHalfUp } from '../../../../base/numbers.ts';
import type { Point } from '../../../common/canvas.ts';
import { equipmentColors } from '../../../common/equipment-colors.ts';
import { cityColor, type Pair } from '../../../common/theme.ts';
import { townColors } from '../../../common/town-colors.ts';
import { drawAround, fillRounds } from '../../kit/figures/strokes.ts';
import { isoPoint, tileHeight, tileWidth } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { fillDisc, fillPoly } from '../../kit/shapes.ts';

/** A place with a height in pixels: what a crane or an excavator reaches for. */
export interface RaisedPoint extends Point {
  z: number;
}

/** Pixels of the screen along one unit of the ground. Lengths divided by it stay the same in every direction. */
export const axisPx = 54;

const vehiclePairs = {
  chas: equipmentColors.iron,
  tire: [townColors.tyre, townColors.tyre],
  hub: equipmentColors.lightSteel,
  glass: ['#9cb6c8', equipmentColors.vehicleGlass[1]],
  /** Trim: exhaust, bumper, grille, mirrors, hoppers, outriggers, turntables. */
  dk: ['#2a2e32', '#191c1f'],
  light: townColors.headlight,
  /** Chutes. */
  steel: [equipmentColors.pole[0], '#6b7176'],
  drum: ['#e4e6e7', '#a3a8ac'],
  deck: equipmentColors.darkSteel,
  wood: ['#9c8462', '#6b5a44'],
  /** All of a concrete pump, its boom too. */
  pump: ['#f0ece2', '#8a9095'],
} satisfies Record<string, Readonly<Pair>>;

export type VehicleColors = Record<keyof typeof vehiclePairs | 'cab', string>;

/** What vehicles wear in today's light. The cab has the colour of the city. */
export function vehicleColors({ byNight, vehicleCity, dark }: CityMapScene): VehicleColors {
  return {
    cab: cityColor(vehicleCity, dark),
    chas: byNight(vehiclePairs.chas),
    tire: byNight(vehiclePairs.tire),
    hub: byNight(vehiclePairs.hub),
    glass: byNight(vehiclePairs.glass),
    dk: byNight(vehiclePairs.dk),
    light: byNight(vehiclePairs.light),
    steel: byNight(vehiclePairs.steel),
    drum: byNight(vehiclePairs.drum),
    deck: byNight(vehiclePairs.deck),
    wood: byNight(vehiclePairs.wood),
    pump: byNight(vehiclePairs.pump),
  };
}

const spoil: Pair = ['#a9855e', '#5e4a36'];

/** Earth out of the pit. */
export const spoilColor = ({ byNight }: CityMapScene) => byNight(spoil);

const exhaustSmoke: Pair = ['112,116,124', '170,176,182'];

/** Smoke or dust that rises from a place on the screen; `phase` counts periods, `rgb` is a list of channels. */
export function smokePuffs(
  scene: CityMapScene,
  { x, y }: Point,
  count: number,
  periodMs: number,
  phase: number,
  scale = 1,
  rgb = scene.byNight(exhaustSmoke),
) {
  if (scene.reducedMotion || scene.paintingLayer || !scene.zoomDetail) return;
  for (let i = 0; i < count; i++) {
    const age = mod(scene.mapClock / periodMs + i / count + phase, 1);
    const centre = { x: x + 3 * age * scale, y: y - 7 * age * scale };
    fillDisc(scene, centre, (0.9 + 2.2 * age) * scale, `rgba(${rgb},${(0.15 * (1 - age)).toFixed(3)})`);
  }
}

/** A wheel that rolls along an axis; its hub is `z` pixels high, its radius in pixels too. */
export function drawMapWheel(
  scene: CityMapScene,
  x: number,
  y: number,
  z: number,
  r: number,
  alongX: boolean,
  tireColor: string,
  hubColor: string,
) {
  const [across, down] = [((tileWidth / 2) * r) / axisPx, ((tileHeight / 2) * r) / axisPx];
  const paint = (ctx: CanvasRenderingContext2D) => {
    fillRounds(ctx, [[0, 0, 1]], tireColor);
    fillRounds(ctx, [[0, 0, 0.5]], hubColor);
    if (!scene.zoomDetail) return;
    fillRounds(ctx, [[0, 0, 0.18]], shadeColor(hubColor, 0.7));
    ctx.beginPath();
    ctx.arc(0, 0, 0.36, 0, 2 * Math.PI);
    ctx.strokeStyle = shadeColor(hubColor, 0.8);
    ctx.lineWidth = 0.08;
    ctx.stroke();
  };
  const reach = r + down;
  const frame = [alongX ? across : -across, down, 0, r] as const;
  drawAround(scene, isoPoint(scene, x, y, z), [-across, -reach, across, reach], paint, frame);
}

/** Like that of a box, by the direction in which a wall looks. In steps of 1/50: the shades already mixed serve again. */
const wallShade = (nx: number, ny: number) => roundHalfUp((0.78 + 0.08 * (ny - nx)) * 50) / 50;

/**
 * A box turned about its middle, from height `z`, `h` pixels tall; half its length and width in units of the ground.
 * A shade of 0 leaves the top open.
 */
export function rotatedIsoBox(
  scene: CityMapScene,
  cx: number,
  cy: number,
  halfU: number,
  halfV: number,
  angle: number,
  z: number,
  h: number,
  color: string,
  topShade = 1.06,
) {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const corner = (u: number, v: number) => isoPoint(scene, cx + c * u - s * v, cy + s * u + c * v, z);
  const corners = [corner(halfU, halfV), corner(-halfU, halfV), corner(-halfU, -halfV), corner(halfU, -halfV)];
  // Two walls face the viewer. They begin at the corner that is farthest to the right.
  const first = mod(-Math.round((2 * angle) / Math.PI) - 1, 4);
  const foot = [0, 1, 2, 3].map((i) => corners[(first + i) % 4]) as [Point, Point, Point, Point];
  const [right, front, left, far] = foot.map(({ x, y }): Point => ({ x, y: y - h })) as typeof foot;
  const turn = angle - (Math.PI / 2) * Math.round((2 * angle) / Math.PI);
  const shadeOf = (direction: number) => shadeColor(color, wallShade(Math.cos(direction), Math.sin(direction)));

  const isThin = h < 1 && !scene.zoomDetail;
  // The right wall reaches under the rest: no background shines through where they meet.
  const upper = topShade === 0 ? [left, front, right] : [left, far, right];
  if (!isThin) {
    fillPoly(scene, [foot[0], foot[1], foot[2], ...upper], shadeOf(turn));
    fillPoly(scene, [foot[1], foot[2], left, front], shadeOf(turn + Math.PI / 2));
  }
  if (topShade !== 0) fillPoly(scene, [right, front, left, far], shadeColor(color, topShade));
}
