/*
 * Paints the long lines on the ground, and the pylons with their wires. drawGroundLines clips to
 * the land and then works upwards: the river first, then each highway with its bridge over that
 * river, and the railway last. The helpers take places across and along a line, so the same code
 * serves both axes. drawPylon stands apart from this and is called once for each pylon, with the
 * one before it if wires are to hang between them.
 */
import type { Point, Rect } from '../../../common/canvas.ts';
import { townColors } from '../../../common/town-colors.ts';
import { landColors, snowyLand } from '../../kit/country-colors.ts';
import { drawStrokes, type Stroke } from '../../kit/figures/strokes.ts';
import { laneColor } from '../../kit/palette.ts';
import { growBounds, isoPoint } from '../../kit/projection.ts';
import { drawLine, fillGround, fillPoly, groundQuad, isoBox } from '../../kit/shapes.ts';
import { type Country, countryNight, groundColor, type Highway, onAxis, type Railway, type River } from '../country.ts';
import { highwayWidth } from '../free-ground.ts';
import { cityAlong, farEdge, outOfSight } from '../reach.ts';
import { drawRiver } from './water.ts';

const half = highwayWidth / 2;

/** A line on the ground along a road or the railway, at one place across it. */
function drawAlong(
  { scene }: Country,
  ax: 'x' | 'y',
  across: number,
  [from, to]: readonly [from: number, to: number],
  color: string,
  width: number,
  z = 0,
) {
  const at = (along: number) => isoPoint(scene, ...onAxis(ax, across, along), z);
  drawLine(scene, at(from), at(to), color, width);
}

/** The part of the ground between two places across a road and two along it. */
function stripOf(ax: 'x' | 'y', [a0, a1]: readonly [number, number], [b0, b1]: readonly [number, number]): Rect {
  // The pair across comes first and the pair along second; for 'x' the places across are x values,
  // for 'y' they are y values.
  return ax === 'x' ? [a0, b0, a1, b1] : [b0, a0, b1, a1];
}

function drawHighway(country: Country, { ax, v, a0, a1 }: Highway) {
  const { scene } = country;
  const { ctx, palette } = scene;
  const whole = [a0, a1] as const;
  const shoulder = groundColor(country, landColors.roadShoulder, snowyLand.roadside);
  fillGround(scene, stripOf(ax, [v - half - 0.05, v + half + 0.05], whole), shoulder);
  fillGround(scene, stripOf(ax, [v - half, v + half], whole), palette.asphalt);
  for (const edge of [0.03 - half, half - 0.03]) drawAlong(country, ax, v + edge, whole, laneColor(scene), 0.8);
  // Dashes are state of the canvas: without the reset after the middle line, the strokes that
  // follow would be dashed too.
  ctx.setLineDash([6, 7]);
  drawAlong(country, ax, v, whole, laneColor(scene), 0.8);
  ctx.setLineDash([]);
}

/** Where a road crosses the river. */
function drawBridge(country: Country, { ax, v, a0, a1 }: Highway, river: River) {
  const { scene } = country;
  const middle = river.at(v);
  // No bridge where river and road run the same way, or where they would meet at or beyond an end
  // of the road.
  if (river.ax === ax || middle <= a0 || middle >= a1) return;
  // The deck reaches 0.18 past the water on both sides: a river 0.6 wide gets a deck of 0.96.
  // Painted after the highway, it covers the lane lines there.
  const reach = river.wd(v) / 2 + 0.18;
  const deck = [middle - reach, middle + reach] as const;
  fillGround(scene, stripOf(ax, [v - half, v + half], deck), scene.palette.asphalt);
  fillGround(scene, stripOf(ax, [v + half, v + half + 0.08], deck), 'rgba(0,0,0,0.18)');
  for (const side of [-half, half]) {
    drawAlong(country, ax, v + side, deck, scene.byNight(townColors.bridgeRail), 1.2, 3);
  }
  const wall = scene.dark ? '#4a5056' : '#b9c0c4';
  // The side wall comes last, since it stands on the near edge, over the shadow strip and up to
  // the height of the rail.
  isoBox(scene, stripOf(ax, [v + half, v + half + 0.02], deck), 0, 3, wall);
}

function drawRailway(country: Country, { ax, v }: Railway) {
  const { scene } = country;
  const { ctx } = scene;
  const [low, high] = cityAlong(country, ax);
  const whole = [low - 27, high + outOfSight] as const;
  const bed = groundColor(country, '#a89a88', snowyLand.roadside);
  fillGround(scene, stripOf(ax, [v - 0.16, v + 0.16], whole), bed);
  // A wide line in short dashes makes the sleepers. The rails follow once the dashes are reset, so
  // that they run unbroken over them.
  ctx.setLineDash([1.2, 2.6]);
  drawAlong(country, ax, v, whole, countryNight(country, '#6b5444'), 3);
  ctx.setLineDash([]);
  for (const rail of [-0.05, 0.05]) drawAlong(country, ax, v + rail, whole, scene.byNight(townColors.steel), 0.7);
}

/** The river, the highways with their bridges, and the railway. */
export function drawGroundLines(country: Country, water: string) {
  const { scene, river, highways, railway } = country;
  const { minX, minY, maxX, maxY } = scene.cityBounds;
  scene.ctx.save();
  // On the far side the land ends at the mountains, wherever the lines themselves begin.
  fillPoly(scene, groundQuad(scene, [minX - farEdge, minY - farEdge, maxX + 400, maxY + 400]));
  // Clips to the path that fillPoly has just left, so nothing may start a new path in between. The
  // restore at the end lifts the clip again.
  scene.ctx.clip();
  if (river) drawRiver(country, river, water);
  for (const highway of highways) {
    drawHighway(country, highway);
    if (river) drawBridge(country, highway, river);
  }
  if (railway) drawRailway(country, railway);
  scene.ctx.restore();
}

const pylonHeight = 34;

/** A pylon, and its wires to the one before it. */
export function drawPylon(country: Country, pylon: Point, previous?: Point) {
  const { scene } = country;
  const { ctx } = scene;
  const { x, y } = isoPoint(scene, pylon.x, pylon.y);
  const top = y - pylonHeight;
  // The widest arm reaches 6 pixels to either side, and the bounds leave half a pixel more for the
  // stroke.
  growBounds(scene, x - 6.5, top, x + 6.5, y);
  const frame: Stroke[] = [
    [x - 3, y, x, top],
    [x, top, x + 3, y],
    [x - 2, y - 10, x + 2, y - 20],
    [x + 2, y - 10, x - 2, y - 20],
    [x - 6, top + 6, x + 6, top + 6],
    [x - 4, top + 11, x + 4, top + 11],
  ];
  drawStrokes(ctx, frame, scene.dark ? '#8690a0' : '#6b747b', 0.8);

  if (!previous) return;
  const from = isoPoint(scene, previous.x, previous.y, pylonHeight);
  const wires = [
    [-6, 6],
    [6, 6],
    [0, 11],
  ].map(([dx = 0, dy = 0]): Stroke => {
    const [ax, ay, bx, by] = [from.x + dx, from.y + dy, x + dx, top + dy];
    // The middle point lies 7 pixels below the straight line between the two ends, which makes the
    // wire sag.
    return [ax, ay, (ax + bx) / 2, (ay + by) / 2 + 7, bx, by];
  });
  drawStrokes(ctx, wires, scene.dark ? 'rgba(160,170,180,0.5)' : 'rgba(60,70,80,0.45)', 0.5);
}
