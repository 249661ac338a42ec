import { shadeColor } from '../../../../base/colors.ts';
import { clamp, lerp } from '../../../../base/numbers.ts';
import type { Point } from '../../../common/canvas.ts';
import { equipmentColors } from '../../../common/equipment-colors.ts';
import { angleDelta, type Keyframe, keyframeLerp } from '../../../common/motion.ts';
import type { Pair } from '../../../common/theme.ts';
import { squareAround } from '../../kit/footprints.ts';
import { isoPoint, tileWidth } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, drawLines, fillDisc, fillRect, isoBox } from '../../kit/shapes.ts';
import { concrete } from '../deck-works.ts';
import { drawMaterialPiece, type MaterialPiece } from './loads.ts';
import { type RaisedPoint, rotatedIsoBox, vehicleColors } from './parts.ts';

/** From one load to the next. */
export const craneCycleMs = 26_000;

const weight: Pair = ['#a8a59e', '#5c5e66'];
const cables: [Pair, Pair] = [
  ['#3b4046', '#9aa3aa'],
  ['#4a5058', '#9aa3aa'],
];
const hookBlock: Pair = ['#3b4046', '#c9a23a'];
const slings: Pair = ['#4a5058', '#7a8496'];
const beacon = '#ff3824';

/** A crane at one moment. Its jib points along `angle`; heights and the sway of the hook are pixels. */
interface Crane {
  scene: CityMapScene;
  x: number;
  y: number;
  topZ: number;
  jib: number;
  phase: number;
  angle: number;
  paint: string;
  lattice: string;
  /** Along the jib, and to the right of it. */
  ground(r: number, aside?: number): Point;
  /** The same raised to a height. */
  at(r: number, z: number): Point;
}

interface Pose {
  /** 0 to 1: which part of the cycle. */
  u: number;
  angle: number;
  /** Of the trolley, from the mast. */
  radius: number;
  hook: number;
  sway: number;
}

function poseOf(
  { mapClock, reducedMotion }: CityMapScene,
  { x, y }: Point,
  topZ: number,
  from: RaisedPoint,
  to: RaisedPoint,
  load: MaterialPiece,
  phase: number,
  jib: number,
): Pose {
  const travel = Math.min(topZ - 8, Math.max(to.z + 14, 20));
  const [pick, drop] = [from.z + 3 + load.h, to.z + 3 + load.h];
  /** Moment, turn from the stack to the deck, height of the hook. */
  const lift: Keyframe[] = [
    [0, 0, travel],
    [0.1, 0, pick],
    [0.2, 0, pick],
    [0.32, 0, travel],
    [0.55, 1, travel],
    [0.65, 1, drop],
    [0.74, 1, drop],
    [0.82, 1, travel],
    [1, 0, travel],
  ];
  const u = reducedMotion ? 0.4 : (mapClock / craneCycleMs + phase) % 1;
  const [, slew = 0, hook = 0] = keyframeLerp(lift, u);
  const [, soon = 0] = keyframeLerp(lift, Math.min(1, u + 0.004));
  const speed = Math.abs(soon - slew) / 0.004;

  const towards = (place: Point) => Math.atan2(place.y - y, place.x - x);
  const reach = (place: Point) => clamp(Math.hypot(place.x - x, place.y - y), 0.22, jib - 0.06);
  const start = towards(from);
  return {
    u,
    angle: start + angleDelta(start, towards(to)) * slew,
    radius: lerp(reach(from), reach(to), slew),
    hook,
    sway: reducedMotion ? 0 : Math.sin(mapClock / 1500 + 9 * phase) * (0.3 + Math.min(1.2, 0.22 * speed)),
  };
}

/** What never turns: the footing, and on it a lattice of two visible faces, in bays of 4 pixels, up to the jib. */
export function drawCraneMast(scene: CityMapScene, x: number, y: number, topZ: number) {
  const paint = scene.byNight(equipmentColors.crane);
  isoBox(scene, squareAround({ x, y }, 0.06), 0, 2, scene.byNight(concrete));
  const [half, top] = [0.022, topZ - 2];
  const corner = (dx: number, dy: number) => (z: number) => isoPoint(scene, x + dx * half, y + dy * half, z);
  const [left, front, right] = [corner(-1, 1), corner(1, 1), corner(1, -1)];
  const braces: Point[][] = [];
  for (let z = 2; z < top; z += 4) {
    const end = Math.min(z + 4, top);
    const middle = front(end);
    braces.push([left(z), middle], [front(z), right(end)], [left(end), middle, right(end)]);
  }
  drawLines(scene, braces, shadeColor(paint, 0.7), 0.45);
  drawLines(
    scene,
    [left, front, right].map((at) => [at(2), at(top)]),
    paint,
    1.2,
  );
  isoBox(scene, squareAround({ x, y }, 0.03), top, 2, vehicleColors(scene).dk);
}

/** Height of the upper chord, which falls towards the tip. */
const upperChord = ({ topZ, jib }: Crane, r: number) => topZ + 3.4 - (2.4 * r) / jib;

function drawJib(crane: Crane) {
  const { scene, topZ, jib, paint, lattice, at } = crane;
  const upper = (r: number) => at(r, upperChord(crane, r));
  const zigzag = Array.from({ length: 13 }, (_, i) => {
    const r = (jib * i) / 12;
    return i % 2 === 0 ? at(r, topZ) : upper(r);
  });
  drawLines(scene, [zigzag], lattice, 0.5);
  drawLines(
    scene,
    [
      [at(0, topZ), at(jib, topZ)],
      [upper(0), upper(jib)],
    ],
    paint,
    1.1,
  );
}

const counterShare = 0.27;

function drawCounterJib({ scene, topZ, jib, angle, paint, ground, at }: Crane) {
  const length = counterShare * jib;
  drawLine(scene, at(0, topZ + 0.6), at(-length, topZ + 0.6), paint, 2);
  const { x, y } = ground(0.045 - length);
  rotatedIsoBox(scene, x, y, 0.04, 0.035, angle, topZ - 5, 6, scene.byNight(weight));
}

/** The peak with its ties, and the cab of the operator. */
function drawHead(crane: Crane) {
  const { scene, topZ, jib, phase, angle, paint, lattice, ground, at } = crane;
  const apex = at(0, topZ + 15);
  drawLine(scene, at(0, topZ), apex, paint, 1.4);
  const tie = 0.62 * jib;
  const ends = [at(tie, upperChord(crane, tie)), at(0.03 - counterShare * jib, topZ + 1.2)];
  drawLines(
    scene,
    ends.map((end) => [apex, end]),
    lattice,
    0.6,
  );
  const { x, y } = ground(0.03, 0.035);
  rotatedIsoBox(scene, x, y, 0.026, 0.02, angle, topZ - 6, 5, vehicleColors(scene).glass, 0);
  rotatedIsoBox(scene, x, y, 0.028, 0.022, angle, topZ - 1, 0.6, paint);
  const isLit = scene.reducedMotion || Math.floor(scene.mapClock / 800 + 3 * phase) % 2 === 1;
  if (scene.dark && isLit) fillDisc(scene, { x: apex.x, y: apex.y - 1 }, 1.3, beacon);
}

function drawHook({ scene, topZ, ground }: Crane, { u, radius, hook, sway }: Pose, load: MaterialPiece) {
  const { byNight } = scene;
  const trolley = ground(radius);
  isoBox(scene, squareAround(trolley, 0.018), topZ - 1.6, 1.4, vehicleColors(scene).dk);

  const above = isoPoint(scene, trolley.x, trolley.y, topZ - 1.6);
  // The sway leads to the side of the screen, whatever the jib does.
  const hanging = { x: trolley.x + sway / tileWidth, y: trolley.y - sway / tileWidth };
  const below = isoPoint(scene, hanging.x, hanging.y, hook);
  const beside = ({ x, y }: Point, dx: number) => ({ x: x + dx, y });
  cables.forEach((cable, i) => {
    const dx = i === 0 ? -0.4 : 0.4;
    drawLine(scene, beside(above, dx), beside(below, dx), byNight(cable), 0.5);
  });
  fillRect(scene, below.x - 1.6, below.y - 2.6, 3.2, 2.6, byNight(hookBlock));
  if (u <= 0.17 || u >= 0.7) return;
  const piece = isoPoint(scene, hanging.x, hanging.y, hook - 3);
  drawMaterialPiece(scene, hanging.x, hanging.y, hook - 3 - load.h, load);
  const ropes = [-3, 3].map((dx) => [below, beside(piece, dx)]);
  drawLines(scene, ropes, byNight(slings), 0.4);
}

/**
 * What turns on the mast of a tower crane, and carries load after load from a stack to a deck. `topZ` is the height of
 * its jib in pixels, `jib` the length in units of the ground; `phase` counts cycles.
 */
export function drawMapCrane(
  scene: CityMapScene,
  x: number,
  y: number,
  topZ: number,
  from: RaisedPoint,
  to: RaisedPoint,
  load: MaterialPiece,
  phase: number,
  jib = 1.12,
) {
  const pose = poseOf(scene, { x, y }, topZ, from, to, load, phase, jib);
  const { angle } = pose;
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  const paint = scene.byNight(equipmentColors.crane);
  const ground = (r: number, aside = 0) => ({ x: x + c * r + s * aside, y: y + s * r - c * aside });
  const at = (r: number, z: number) => isoPoint(scene, x + c * r, y + s * r, z);
  const crane: Crane = { scene, x, y, topZ, jib, phase, angle, paint, lattice: shadeColor(paint, 0.7), ground, at };

  const pointsToViewer = c + s > 0;
  const upperWorks = [drawCounterJib, drawHead, drawJib];
  for (const draw of pointsToViewer ? upperWorks : upperWorks.reverse()) draw(crane);
  drawHook(crane, pose, load);
}
