import { shadeColor } from '../../../base/colours.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp, mod } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { accentColors, materials, treeColors, umbrellaColors } from '../../common/materials.ts';
import type { Pair } from '../../common/theme.ts';
import { drawWaterBird } from '../kit/figures/animals.ts';
import { drawStrokes, type Stroke } from '../kit/figures/strokes.ts';
import { drawTree, pushTree } from '../kit/figures/trees.ts';
import { insetRect } from '../kit/footprints.ts';
import type { LakeDecoration } from '../kit/kinds.ts';
import { nightShade, sandColor, waterColor } from '../kit/palette.ts';
import { isoPoint, roadWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillEllipse, fillGround, fillPoly, fillRect, groundEllipse, isoBox } from '../kit/shapes.ts';
import { parasol } from '../kit/structures/motifs.ts';
import { lakeBridges, onLakeRoad } from '../layout/lake.ts';

const shoreSand: Pair = ['#e6d6a8', materials.sand[1]];
const bridgeSide: Pair = ['#8c8578', '#1b2030'];
const hull = '#c9c2b5';
export const mastColor: Pair = ['#6b5a48', '#8a8074'];

/** The water's edge, or a ring farther in, as pixels of the map. */
const ring = (scene: CityMapScene, scale: number) => scene.lakeOutline(scale).map(({ x, y }) => isoPoint(scene, x, y));

/**
 * Every lake has its own shore: this keeps a place at most at a share of the way there from the middle. The shore is a
 * ring of `lakeOutline`.
 */
function keepWithin({ lakeBox }: CityMapScene, shore: readonly Point[], { x, y }: Point, share: number): Point {
  const { cx, cy, hx, hy, fx, fy } = lakeBox;
  const [dx, dy] = [x - cx, y - cy];
  const place = (Math.atan2(dy / (hy * fy), dx / (hx * fx)) / (2 * Math.PI)) * shore.length;
  const first = Math.floor(place);
  const distanceOf = (point: Point) => Math.hypot(point.x - cx, point.y - cy);
  const reach = lerp(distanceOf(cycle(shore, first)), distanceOf(cycle(shore, first + 1)), place - first) * share;
  const pull = Math.min(1, reach / Math.hypot(dx, dy));
  return { x: cx + dx * pull, y: cy + dy * pull };
}

/** Meadow between the shore and the streets around, with a tree in every corner that is no beach. */
function drawBank(scene: CityMapScene) {
  const { lakeBox, citySeed, palette } = scene;
  const bank = insetRect([lakeBox.x0, lakeBox.y0, lakeBox.x1, lakeBox.y1], 0.1);
  fillGround(scene, bank, palette.grass2);
  const [x0, y0, x1, y1] = insetRect(bank, 0.16);
  const beach = quarterOf(scene, 'beach');
  corners.forEach(([sx, sy], j) => {
    if (beach?.sx === sx && beach.sy === sy) return;
    pushTree(scene, sx < 0 ? x0 : x1, sy < 0 ? y0 : y1, 0.8, citySeed + j);
  });
}

/** The lake with all that stands still in it, straight onto the canvas. */
export function drawLake(scene: CityMapScene) {
  const { byNight, dark } = scene;
  drawBank(scene);
  const water = scene.snowy() ? byNight(materials.ice) : waterColor(scene);
  fillPoly(scene, ring(scene, 1), byNight(shoreSand));
  fillPoly(scene, ring(scene, 0.9), water);
  fillPoly(scene, ring(scene, 0.62), shadeColor(water, dark ? 1.1 : 1.07));
  drawLakeDecorations(scene);
  drawReeds(scene);

  isoBox(scene, jettyOf(scene), 0, 1.2, nightShade(scene, materials.wood), { tk: 1.1 });
  drawBridges(scene);
}

/** From the shore on the left towards the middle; where a bridge lies there, in a quarter that nothing else has taken. */
function jettyOf(scene: CityMapScene): Rect {
  const left = { sx: -1, sy: 0 };
  const place = lakeBridges(scene).y === null ? left : (quarterOf(scene, undefined) ?? left);
  const { x, y } = placeIn(scene, place, 2, 0.97);
  const end = x - 0.4 * scene.lakeBox.hx * place.sx;
  return [Math.min(x, end), y - 0.06, Math.max(x, end), y + 0.06];
}

/** Twelve tufts of two or three blades. Like the trees they stand at rest: the picture is the same whenever painted. */
function drawReeds(scene: CityMapScene) {
  const edge = ring(scene, 0.9);
  const blades = Array.from({ length: 26 }, (_, i): Stroke => {
    const { x, y } = cycle(edge, 3 * i);
    const blade = i + Math.floor(i / 12);
    return [x, y, x + Math.sin(i) + 2 * ((blade % 3) - 1), y - 6 - (blade % 4)];
  });
  drawStrokes(scene.ctx, blades, scene.byNight(scene.snowy() ? treeColors.bareTwig : materials.reed), 1);
}

/** A street over the water, along one axis; `crossing` is the middle of the other one, if both are there. */
interface Deck {
  from: number;
  to: number;
  crossing: number | null;
  rect(from: number, to: number, side: number): Rect;
  at(along: number, side: number, z: number): Point;
}

function decksOf(scene: CityMapScene): Deck[] {
  const { x0, y0, x1, y1 } = scene.lakeBox;
  const { x, y } = lakeBridges(scene);
  const decks: Deck[] = [];
  if (x !== null) {
    decks.push({
      from: y0,
      to: y1,
      crossing: y,
      rect: (from, to, side) => [x - side, from, x + side, to],
      at: (along, side, z) => isoPoint(scene, x + side, along, z),
    });
  }
  if (y !== null) {
    decks.push({
      from: x0,
      to: x1,
      crossing: x,
      rect: (from, to, side) => [from, y - side, to, y + side],
      at: (along, side, z) => isoPoint(scene, along, y + side, z),
    });
  }
  return decks;
}

/** Decks with lanes, and railings that end where one deck meets the other. */
function drawBridges(scene: CityMapScene) {
  const { ctx, palette, byNight } = scene;
  const half = roadWidth / 2;
  const decks = decksOf(scene);
  // The sides of the slabs, seen over the water only.
  for (const { from, to, rect } of decks) {
    fillGround(scene, rect(from + 0.2, to - 0.2, half), byNight(bridgeSide), -2.5);
  }
  for (const { from, to, rect } of decks) fillGround(scene, rect(from, to, half), palette.asphalt);

  for (const { from, to, crossing, at } of decks) {
    const pieces =
      crossing === null
        ? ([[from, to]] as const)
        : ([
            [from, crossing - half],
            [crossing + half, to],
          ] as const);
    for (const [start, end] of pieces) {
      ctx.setLineDash([5, 6]);
      drawLine(scene, at(start, 0, 0), at(end, 0, 0), palette.mark, 1);
      ctx.setLineDash([]);
      for (const side of [-half, half]) {
        drawLine(scene, at(start, side, 2), at(end, side, 2), byNight(materials.bridgeRail), 1);
      }
    }
  }
}

/** One of the four corners of the lake, as signs, and what lies there. */
interface Quarter {
  sx: number;
  sy: number;
  holds?: LakeDecoration;
}

const corners = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
] as const;

/** The seed of the city settles the order in which the quarters are taken. One or two stay free. */
const quartersOf = ({ citySeed, lakeDecorations }: CityMapScene): Quarter[] =>
  corners
    .map(([sx, sy], j) => ({ sx, sy, chance: seededHash(citySeed, 80 + j) }))
    .sort((a, b) => a.chance - b.chance)
    .map(({ sx, sy }, i) => ({ sx, sy, holds: lakeDecorations[i] }));

const quarterOf = (scene: CityMapScene, wanted: LakeDecoration | undefined) =>
  quartersOf(scene).find(({ holds }) => holds === wanted);

/** A place in a quarter, given as a share of the way to its corner, but not beyond that share of the way to the shore. */
function placeIn(scene: CityMapScene, { sx, sy }: Quarter, way: number, share: number): Point {
  const { cx, cy, hx, hy } = scene.lakeBox;
  return keepWithin(scene, scene.lakeOutline(1), { x: cx + way * sx * hx, y: cy + way * sy * hy }, share);
}

interface Islet extends Point {
  rx: number;
  ry: number;
}

function isletOf(scene: CityMapScene): Islet | null {
  const quarter = quarterOf(scene, 'island');
  const { hx, hy } = scene.lakeBox;
  return quarter ? { ...placeIn(scene, quarter, 0.5, 0.6), rx: 0.2 * hx, ry: 0.17 * hy } : null;
}

const rockColors = ['#8a8d90', '#a3a29c'];
const spray: Pair = ['rgba(255,255,255,0.85)', 'rgba(186,216,238,0.7)'];
const lilyFlower: Pair = ['#f6c4d4', '#b88a9c'];

const umbrellaPole: Pair = ['#777777', '#3a3632'];

/** On the sand, as bright by night as by day: it is small. Sizes in pixels. */
export function beachUmbrella(
  scene: CityMapScene,
  foot: Point,
  height: number,
  rx: number,
  ry: number,
  colour: string,
) {
  fillEllipse(scene, foot, 0.8 * rx, 0.8 * ry, scene.byNight(materials.shadow));
  parasol(scene, foot, { height, rx, ry, colour, pole: scene.byNight(umbrellaPole), width: 0.8 });
}

const decorations: Record<LakeDecoration, (scene: CityMapScene, quarter: Quarter) => void> = {
  island(scene) {
    const { x, y, rx, ry } = isletOf(scene) as Islet;
    groundEllipse(scene, x, y, rx, ry, sandColor(scene));
    groundEllipse(scene, x, y, 0.75 * rx, 0.7 * ry, scene.palette.grass);
    drawTree(scene, x, y, 0.9, scene.citySeed);
  },

  beach(scene, quarter) {
    const { hx, hy } = scene.lakeBox;
    const { sx, sy } = quarter;
    const { x, y } = placeIn(scene, quarter, 0.74, 1);
    groundEllipse(scene, x, y, 0.26 * hx, 0.2 * hy, sandColor(scene));
    if (scene.season === 'winter') return;
    // In a row along the shore. In the left and right corner it would lead straight up the screen.
    const [dx, dy] = sx === sy ? [-0.12 * sy, 0.12 * sx] : [0.18, 0];
    for (const k of [-1, 0, 1]) {
      const foot = isoPoint(scene, x + k * dx, y + k * dy);
      beachUmbrella(scene, foot, 8, 5, 2.2, cycle(umbrellaColors, k + 1));
    }
  },

  fountain(scene, quarter) {
    if (scene.snowy()) return;
    const place = placeIn(scene, quarter, 0.5, 0.65);
    const { x, y } = isoPoint(scene, place.x, place.y);
    const jets = [-2, -1, 0, 1, 2].map((k): Stroke => [x, y, x + 3 * k, y - 22, x + 7 * k, y - 2]);
    drawStrokes(scene.ctx, jets, scene.byNight(spray), 1);
  },

  lilies(scene, quarter) {
    if (scene.snowy()) return;
    const { citySeed, lakeBox, byNight } = scene;
    const { x, y } = placeIn(scene, quarter, 0.5, 0.6);
    for (let j = 0; j < 7; j++) {
      const aside = (seededHash(citySeed, 90 + j) - 0.5) * 0.5 * lakeBox.hx;
      const ahead = (seededHash(citySeed, 99 + j) - 0.5) * 0.4 * lakeBox.hy;
      const pad = isoPoint(scene, x + aside, y + ahead);
      fillEllipse(scene, pad, 3.2, 1.6, byNight(materials.lilyPad));
      if (j % 2 === 1) fillRect(scene, pad.x - 0.8, pad.y - 1.8, 1.6, 1.6, byNight(lilyFlower));
    }
  },

  rocks(scene, { sx, sy }) {
    const { cx, cy, hx, hy } = scene.lakeBox;
    const shore = scene.lakeOutline(1);
    for (let k = 0; k < 5; k++) {
      const angle = Math.atan2(sy, sx) + (k - 2) * 0.22;
      const beyond = { x: cx + 2 * Math.cos(angle) * hx, y: cy + 2 * Math.sin(angle) * hy };
      const edge = keepWithin(scene, shore, beyond, 0.88);
      const { x, y } = isoPoint(scene, edge.x, edge.y, 1.5);
      fillEllipse(scene, { x, y }, 3.5 + (k % 3), 2.4, cycle(rockColors, k));
    }
  },

  boats(scene, quarter) {
    if (scene.snowy()) return;
    const place = placeIn(scene, quarter, 0.5, 0.68);
    for (const k of [0, 1]) {
      const { x, y } = isoPoint(scene, place.x + 0.12 * k, place.y - 0.08 * k);
      const at = (dx: number, dy: number) => ({ x: x + dx, y: y + dy });
      const colour = nightShade(scene, cycle(accentColors, k));
      fillPoly(scene, [at(-5, -1.5), at(5, -1.5), at(3, 1.2), at(-3, 1.2)], colour);
    }
  },
};

function drawLakeDecorations(scene: CityMapScene) {
  for (const quarter of quartersOf(scene)) if (quarter.holds) decorations[quarter.holds](scene, quarter);
}

/** Whoever comes upon the islet goes round it. */
function keepOff({ x, y, rx, ry }: Islet, place: Point): Point {
  const [dx, dy] = [(place.x - x) / rx, (place.y - y) / ry];
  const distance = Math.hypot(dx, dy);
  const free = 1.15;
  if (distance >= free || distance === 0) return place;
  return { x: x + (dx / distance) * free * rx, y: y + (dy / distance) * free * ry };
}

/** Share of the way to the shore to which things swim, and the part of it that they use only beside an islet. */
const openWater = 0.8;
const channel = 0.84;

/** Everything that moves on open water. */
export function drawLakeLife(scene: CityMapScene, clock: number) {
  if (scene.snowy()) return;
  const shore = scene.lakeOutline(1);
  const { cx, cy, hx, hy } = scene.lakeBox;
  const islet = isletOf(scene);
  /** The place at shares of the half sizes, or where the water ends on the way there. */
  const placeAt = (a: number, b: number) => {
    const place = keepWithin(scene, shore, { x: cx + a * hx, y: cy + b * hy }, openWater);
    return islet ? keepWithin(scene, shore, keepOff(islet, place), channel) : place;
  };
  if (!scene.reducedMotion) drawRipples(scene, clock, placeAt);
  swimBirds(scene, clock, placeAt);
  sailLakeBoat(scene, clock, placeAt);
}

type PlaceAt = (a: number, b: number) => Point;

function drawRipples(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  const { ctx } = scene;
  const colour = scene.byNight(materials.ripple);
  for (let i = 0; i < 9; i++) {
    const angle = 7 * seededHash(i, 50);
    const radius = 0.2 + 0.55 * seededHash(i, 51);
    const { x, y } = placeAt(Math.cos(angle) * radius, Math.sin(angle) * radius);
    if (onLakeRoad(scene, x, y)) continue;
    const place = isoPoint(scene, x, y);
    ctx.globalAlpha = Math.sin(mod(clock / 2600 + seededHash(i, 52), 1) * Math.PI);
    drawLine(scene, { x: place.x - 6, y: place.y }, { x: place.x + 6, y: place.y }, colour, 1);
  }
  ctx.globalAlpha = 1;
}

/** They vanish while they pass under a bridge; of a row of ducklings those behind the first that does so as well. */
function swimBirds(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  for (const { r, a, v, q } of scene.lakeSwimmers) {
    const angle = scene.reducedMotion ? a : a + (clock / 1000) * v;
    const way = Math.sign(v);
    const onRound = (at: number) => placeAt(Math.cos(at) * r * 0.8, Math.sin(at) * r * 0.8);
    const here = onRound(angle);
    if (onLakeRoad(scene, here.x, here.y)) continue;
    const ahead = onRound(angle + 0.05 * way);
    const facing = ahead.x - ahead.y < here.x - here.y ? -1 : 1;
    drawWaterBird(scene, isoPoint(scene, here.x, here.y), facing, q, clock / 500 + a, 0.9);
    if (q !== 2) continue;
    for (const k of [1, 2, 3]) {
      const { x, y } = onRound(angle - way * (0.09 + 0.07 * k));
      if (onLakeRoad(scene, x, y)) break;
      drawWaterBird(scene, isoPoint(scene, x, y), facing, 3, clock / 300 + k, 0.5);
    }
  }
}

function sailLakeBoat(scene: CityMapScene, clock: number, placeAt: PlaceAt) {
  const angle = scene.reducedMotion ? 1 : clock / 9000;
  const { x, y } = placeAt(0.45 * Math.cos(angle), 0.25 * Math.sin(1.3 * angle));
  if (onLakeRoad(scene, x, y)) return;
  const place = isoPoint(scene, x, y);
  const at = (dx: number, dy: number) => ({ x: place.x + dx, y: place.y + dy });
  fillPoly(scene, [at(-7, -2), at(7, -2), at(4, 1.5), at(-4, 1.5)], nightShade(scene, hull));
  fillPoly(scene, [at(0, -16), at(0, -3), at(7, -4)], scene.palette.accent);
  drawLine(scene, at(0, -17), at(0, -2), scene.byNight(mastColor), 0.8);
}
