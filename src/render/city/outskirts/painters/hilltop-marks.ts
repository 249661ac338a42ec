/*
 * Paints the landmarks that are seen from afar, each at a place on the ground and raised by `z`
 * pixels. drawHillMark picks the painter by kind, and the painter stacks boxes, polygons and
 * lines, where later shapes cover earlier ones, so their order matters. Footprints are given in
 * units of the ground, heights and small details in pixels on the screen, where a smaller y is
 * higher up. Snow changes the roofs that ask roofColour for their colour.
 */
import { shadeColor } from '../../../../base/colors.ts';
import type { Point } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { hillColors, snowyLand } from '../../kit/country-colors.ts';
import { squareAround } from '../../kit/footprints.ts';
import { growBounds, isoPoint } from '../../kit/projection.ts';
import { drawLine, fillEllipse, fillGround, fillPoly, fillRect, isoBox, lowerHalf } from '../../kit/shapes.ts';
import { type Country, countryNight, countryRandom, type HillMark } from '../country.ts';

/** The gate stands in lakes, not on hills. */
export type MarkKind = HillMark | 'torii';

/** At a place on the ground, on a base `z` pixels high. */
type MarkPainter = (country: Country, x: number, y: number, z: number) => void;

/** Day colour; snow covers it. */
const roofColour = (country: Country, color: string) =>
  country.scene.snowy() ? country.scene.byNight(snowyLand.roof) : countryNight(country, color);

/** Points beside a place, in pixels. */
const beside =
  ({ x, y }: Point) =>
  (dx: number, dy: number): Point => ({ x: x + dx, y: y + dy });

/**
 * The colour must come adjusted for the night already. The shape starts 4 pixels above `foot`,
 * which leaves room for the drum that the caller draws.
 */
function drawOnion({ scene }: Country, foot: Point, color: string) {
  const { ctx } = scene;
  const { x, y } = foot;
  // The path goes straight to the context, so the bounds are grown here. The bends of the curves
  // reach 6.5 pixels out, and a curve cannot pass its control points.
  growBounds(scene, x - 6.5, y - 16, x + 6.5, y - 4);
  ctx.beginPath();
  ctx.moveTo(x - 4.6, y - 4);
  ctx.bezierCurveTo(x - 6.5, y - 10, x - 1, y - 12, x, y - 16);
  ctx.bezierCurveTo(x + 1, y - 12, x + 6.5, y - 10, x + 4.6, y - 4);
  ctx.fillStyle = color;
  ctx.fill();
}

const church: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const wall = countryNight(country, townColors.plaster);
  const gold = countryNight(country, hillColors.gold);
  isoBox(scene, [x - 0.16, y - 0.12, x + 0.12, y + 0.12], z, 12, wall);
  // Stands on the 12 pixels of the nave and is 9 high, which is why the dome begins at z + 21.
  isoBox(scene, [x - 0.08, y - 0.07, x + 0.05, y + 0.07], z + 12, 9, countryNight(country, townColors.trim));
  isoBox(scene, [x + 0.12, y - 0.06, x + 0.24, y + 0.06], z, 9, wall);

  // The middle of the box below, which runs from -0.08 to 0.05 along x.
  const dome = isoPoint(scene, x - 0.015, y, z + 21);
  const at = beside(dome);
  fillRect(scene, dome.x - 2, dome.y - 4, 4, 4, countryNight(country, '#6a4024'));
  const isBlue = countryRandom(country, 7) < 0.5;
  drawOnion(country, dome, isBlue ? countryNight(country, hillColors.churchDome) : gold);
  drawLine(scene, at(0, -16), at(0, -23), gold, 1);
  drawLine(scene, at(-2.2, -20.5), at(2.2, -20.5), gold, 0.9);

  // The bell tower stands beside the nave, with a footprint of its own.
  const [bx, by] = [x - 0.24, y + 0.05];
  isoBox(scene, squareAround({ x: bx, y: by }, 0.05), z, 20, wall);
  const tip = isoPoint(scene, bx, by, z + 34);
  // The eaves reach 0.06 out and the walls 0.05, so the roof hangs over a little. It rises 14
  // pixels from here to the tip.
  const eaves = (dx: number, dy: number) => isoPoint(scene, bx + dx, by + dy, z + 20);
  // Just the two sides of the pyramid that face the viewer are painted, the second one darker.
  fillPoly(scene, [eaves(-0.06, 0.06), eaves(0.06, 0.06), tip], roofColour(country, townColors.slate));
  fillPoly(scene, [eaves(0.06, -0.06), eaves(0.06, 0.06), tip], shadeColor(roofColour(country, '#5a6a72'), 0.8));
  drawLine(scene, tip, beside(tip)(0, -5), countryNight(country, '#d9a83a'), 0.9);
};

const pagoda: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const wall = countryNight(country, townColors.cream);
  const roof = roofColour(country, townColors.tile);
  const fascia = countryNight(country, townColors.timber[0]);
  // From the ground up, so that each storey covers part of the roof below it. Half the width
  // shrinks from 0.15 to 0.062, and the bases lie 8 pixels apart.
  for (let i = 0; i < 5; i++) {
    const [half, base] = [0.15 - 0.022 * i, z + 8 * i];
    const eaves = half + 0.07;
    // Needs no top: the roof at the same height is 0.07 wider on all sides and hides it.
    isoBox(scene, squareAround({ x, y }, half), base, 6, wall, { noTop: true });
    fillGround(scene, squareAround({ x, y }, eaves), roof, base + 6);
    // The thickness of the roof, a strip 1.5 pixels high along the front edge on the y side.
    const edge = [
      isoPoint(scene, x - eaves, y + eaves, base + 6),
      isoPoint(scene, x + eaves, y + eaves, base + 6),
      isoPoint(scene, x + eaves, y + eaves, base + 4.5),
      isoPoint(scene, x - eaves, y + eaves, base + 4.5),
    ];
    fillPoly(scene, edge, fascia);
  }
  // Five storeys of 8 pixels make 40; another number of storeys needs another height here.
  const top = isoPoint(scene, x, y, z + 40);
  drawLine(scene, top, beside(top)(0, -10), countryNight(country, hillColors.gold), 1.2);
};

const castle: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const [stone, lit] = [countryNight(country, townColors.rubble), countryNight(country, townColors.stone)];
  isoBox(scene, [x + 0.14, y - 0.2, x + 0.2, y + 0.2], z, 8, stone);

  const foot = isoPoint(scene, x - 0.1, y - 0.05, z);
  // The round tower is two flat halves, bright on the left and dark on the right; the ellipse on
  // top makes it look round.
  fillRect(scene, foot.x - 9, foot.y - 30, 9, 30, lit);
  fillRect(scene, foot.x, foot.y - 30, 9, 30, stone);
  fillEllipse(scene, beside(foot)(0, -30), 9, 4.05, shadeColor(stone, 1.08));
  for (let k = -2; k <= 2; k++) {
    // Five battlements spread from -8.4 to 8.4 pixels, within the radius of 9. The outer ones sit
    // 1.2 pixels lower than the middle one, to follow the curve of the rim.
    fillRect(scene, foot.x + 3.6 * k - 1.2, foot.y - 34 + 0.6 * Math.abs(k), 2.4, 4, lit);
  }
  fillRect(scene, foot.x + 2, foot.y - 22, 2, 4, countryNight(country, townColors.opening[0]));

  // The front wall comes after the tower, so that it can cover the tower's foot.
  isoBox(scene, [x - 0.3, y + 0.14, x + 0.2, y + 0.2], z, 10, stone);
  for (let k = 0; k < 5; k++) {
    // Blocks 0.04 wide at steps of 0.1, which leaves gaps of 0.06 between them.
    isoBox(scene, [x - 0.3 + 0.1 * k, y + 0.14, x - 0.26 + 0.1 * k, y + 0.2], z + 10, 2.5, stone);
  }
};

/** Its sails stand still. */
const windmill: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const foot = isoPoint(scene, x, y, z);
  const at = beside(foot);
  const body = countryNight(country, townColors.plaster);
  const timber = countryNight(country, townColors.timber[0]);
  // One side of the body, from 7 pixels at the foot to 4.5 under the cap. The last point lies 2
  // pixels lower, so the foot bulges towards the viewer.
  const half = (side: 1 | -1) => [at(7 * side, 0), at(4.5 * side, -28), at(0, -28), at(0, 2)];
  fillPoly(scene, half(-1), shadeColor(body, 0.8));
  fillPoly(scene, half(1), body);
  fillPoly(scene, [at(-6, -28), at(0, -37), at(6, -28)], roofColour(country, hillColors.millCap));
  fillRect(scene, foot.x - 1.5, foot.y - 7, 3, 7, timber);

  // In radians, and the same for all mills of a city: seed 3 gives 0.8.
  const first = 0.5 + 0.1 * scene.citySeed;
  const hub = beside(at(-2, -29));
  for (let k = 0; k < 4; k++) {
    const angle = first + (k * Math.PI) / 2;
    const [c, s] = [Math.cos(angle), Math.sin(angle)];
    /** Along a sail and across it, from the hub. */
    const on = (out: number, aside = 0) => hub(out * c - aside * s, out * s + aside * c);
    drawLine(scene, hub(0, 0), on(19), timber, 1.2);
    // The cloth lies on one side of its spar, from 6 to 19 pixels out. As `on` turns with the
    // angle, it is the same side for all four sails.
    fillPoly(scene, [on(6), on(19), on(19, 4), on(6, 4)], countryNight(country, townColors.canvas));
  }
};

const watertower: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const foot = isoPoint(scene, x, y, z);
  const at = beside(foot);
  const tank = countryNight(country, '#c9d0d6');
  // Darker legs would leave the tank in the air by night.
  const steel = scene.dark ? tank : '#8a9096';
  // The legs lean inwards: one that stands 5 pixels from the middle meets the tank at 3.
  for (const d of [-5, -2, 2, 5]) drawLine(scene, at(d, 0), at(0.6 * d, -24), steel, 1.2);
  for (const side of [1, -1]) drawLine(scene, at(-4.5 * side, -8), at(4.5 * side, -16), steel, 1.2);

  // The whole tank in shade first, then its left half bright over it.
  fillRect(scene, foot.x - 8, foot.y - 36, 16, 12, shadeColor(tank, 0.85));
  fillRect(scene, foot.x - 8, foot.y - 36, 8, 12, tank);
  // Rounds off the bottom of the tank; the upper half of this ellipse would show on its bright
  // side.
  fillEllipse(scene, at(0, -24), 8, 3, shadeColor(tank, 0.85), lowerHalf);
  fillEllipse(scene, at(0, -36), 8, 3, shadeColor(tank, 1.06));
  fillPoly(scene, [at(-8, -36), at(0, -43), at(8, -36)], roofColour(country, townColors.tile));
};

const torii: MarkPainter = (country, x, y, z) => {
  const { scene } = country;
  const { ctx } = scene;
  // The posts stand apart along x on the ground, so the beams, tied to both, follow that direction
  // on the screen.
  const [a, b] = [isoPoint(scene, x - 0.14, y, z), isoPoint(scene, x + 0.14, y, z)];
  const [left, right] = [beside(a), beside(b)];
  // What the water gives back of it.
  fillRect(scene, a.x - 1, a.y + 1, b.x - a.x + 2, 10, hillColors.gateInWater);

  const red = countryNight(country, hillColors.gate);
  for (const post of [left, right]) drawLine(scene, post(0, 0), post(0, -22), red, 2.6);
  drawLine(scene, left(-3, -17), right(3, -17), red, 2.6);

  const [from, to] = [left(-6, -23), right(6, -23)];
  // The margin is half of the line width of 3.
  growBounds(scene, from.x - 1.5, from.y - 1.5, to.x + 1.5, to.y + 1.5);
  ctx.beginPath();
  ctx.moveTo(from.x, from.y);
  // The ends lie 23 pixels up and the control point 19, so the beam sags to 21 in the middle and
  // its ends sweep upwards.
  ctx.quadraticCurveTo((a.x + b.x) / 2, (a.y + b.y) / 2 - 19, to.x, to.y);
  ctx.strokeStyle = countryNight(country, hillColors.gateBeam);
  ctx.lineWidth = 3;
  ctx.stroke();
};

/**
 * A new kind of mark does not compile until it has a painter here.
 */
const marks: Record<MarkKind, MarkPainter> = { church, pagoda, castle, windmill, watertower, torii };

/** What can be seen from afar: on a hill, or standing in a lake. */
export const drawHillMark = (country: Country, kind: MarkKind, x: number, y: number, z: number) =>
  marks[kind](country, x, y, z);
