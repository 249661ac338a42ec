import { shadeColor } from '../../../../base/colors.ts';
import { clamp } from '../../../../base/numbers.ts';
import type { Point } from '../../../common/canvas.ts';
import { equipmentColors } from '../../../common/equipment-colors.ts';
import { angleDelta, type Keyframe, keyframeLerp } from '../../../common/motion.ts';
import type { Pair } from '../../../common/theme.ts';
import { isoPoint } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, drawLines, fillDisc, fillEllipse, fillPoly, fillRect, isoBox } from '../../kit/shapes.ts';
import {
  axisPx,
  type RaisedPoint,
  rotatedIsoBox,
  smokePuffs,
  spoilColor,
  type VehicleColors,
  vehicleColors,
} from './parts.ts';

/** From one bucket of earth to the next. */
export const digCycleMs = 7200;

const engineCover: Pair = [equipmentColors.counterweight[0], '#3a3e42'];
const roadWheel: Pair = ['#6a7076', equipmentColors.exhaust[1]];
const dust: Pair = ['170,140,100', '150,130,100'];

/** In the upright plane in which the arm moves: pixels forward of the turntable, and up from the ground. */
type ArmPoint = readonly [r: number, z: number];

const shoulder: ArmPoint = [4, 7];
const [boom, stick] = [16, 12];

const along = ([r, z]: ArmPoint, length: number, angle: number): ArmPoint => [
  r + length * Math.cos(angle),
  z + length * Math.sin(angle),
];

/** The elbow points up; what lies out of reach is approached as far as the arm can. */
function solveArm(reach: number, height: number): { elbow: ArmPoint; wrist: ArmPoint } {
  const [dr, dz] = [reach - shoulder[0], height - shoulder[1]];
  const distance = clamp(Math.hypot(dr, dz), boom - stick + 0.5, boom + stick - 0.5);
  const direction = Math.atan2(dz, dr);
  const cosine = (boom ** 2 + distance ** 2 - stick ** 2) / (2 * boom * distance);
  const bend = Math.acos(clamp(cosine, -1, 1));
  return { elbow: along(shoulder, boom, direction + bend), wrist: along(shoulder, distance, direction) };
}

interface Excavator {
  scene: CityMapScene;
  colors: VehicleColors;
  paint: string;
  x: number;
  y: number;
  target: RaisedPoint;
  /** 0 to 1: which part of the cycle. */
  u: number;
  heading: number;
  reach: number;
  height: number;
  /** Of the bucket against the stick. */
  curl: number;
  /** Units of the ground, forward of the turntable and to its right. */
  ground(forward: number, aside?: number): Point;
  at(point: ArmPoint): Point;
}

/** Of the pit floor, and of the place where the bucket empties; heights in pixels. */
function digKeyframes(floor: number, reach: number, dump: number): Keyframe[] {
  /** Moment, reach, height, turn towards the target, angle of the bucket. */
  return [
    [0, 15, 9, 0, 0.3],
    [0.18, 14.5, floor + 1.5, 0, 0.3],
    [0.38, 9.5, floor + 3, 0, 1.9],
    [0.5, 11, 16, 0, 1.9],
    [0.66, reach, dump, 1, 1.9],
    [0.76, reach, dump, 1, -0.6],
    [0.94, 15, 12, 0, 0],
    [1, 15, 9, 0, 0.3],
  ];
}

/** The tracks on which it stands at (x, y), and the ring on which the rest turns. */
export function drawExcavatorTracks(scene: CityMapScene, x: number, y: number) {
  for (const middle of [y - 0.056, y + 0.056]) {
    const track = scene.byNight(equipmentColors.iron);
    isoBox(scene, [x - 0.088, middle - 0.022, x + 0.088, middle + 0.022], 0, 2.6, track, { tk: 1.3 });
  }
  if (scene.zoomDetail) {
    for (const dx of [-0.06, -0.02, 0.02, 0.06]) {
      fillEllipse(scene, isoPoint(scene, x + dx, y + 0.078, 1.2), 1.3, 1, scene.byNight(roadWheel));
    }
  }
  isoBox(scene, [x - 0.03, y - 0.03, x + 0.03, y + 0.03], 2.6, 0.8, vehicleColors(scene).dk);
}

/** A line with a darker one around it. */
function drawLink({ scene, paint, at }: Excavator, from: ArmPoint, to: ArmPoint, outer: number, inner: number) {
  const line = [[at(from), at(to)]];
  drawLines(scene, line, shadeColor(paint, 0.62), outer);
  drawLines(scene, line, paint, inner);
}

function drawArm(excavator: Excavator) {
  const { scene, colors, paint, u, reach, height, curl, target, at } = excavator;
  const { elbow, wrist } = solveArm(reach, height);
  const ramEnd: ArmPoint = [
    shoulder[0] + 0.55 * (elbow[0] - shoulder[0]),
    shoulder[1] + 0.55 * (elbow[1] - shoulder[1]),
  ];
  drawLine(scene, at([5, 4.6]), at(ramEnd), colors.hub, 1);
  // Round, or the links would leave a notch where they meet.
  fillDisc(scene, at(elbow), 1.7, shadeColor(paint, 0.62));
  drawLink(excavator, shoulder, elbow, 3.4, 2.2);
  drawLink(excavator, elbow, wrist, 2.6, 1.5);
  fillDisc(scene, at(elbow), 1.1, paint);

  const angle = Math.atan2(wrist[1] - elbow[1], wrist[0] - elbow[0]) + curl;
  const [hinge, tip, back] = [at(wrist), at(along(wrist, 4.6, angle)), at(along(wrist, 3.4, angle + 1.7))];
  fillPoly(scene, [hinge, tip, back], colors.dk);
  const earth = spoilColor(scene);
  if (u > 0.37 && u < 0.72) {
    const middle = { x: (hinge.x + tip.x + back.x) / 3, y: (hinge.y + tip.y + back.y) / 3 - 1 };
    fillDisc(scene, middle, 2, earth);
  }
  if (u <= 0.68 || u >= 0.82) return;
  const landing = isoPoint(scene, target.x, target.y, target.z);
  for (const i of [0, 1, 2]) {
    const fallen = Math.min(1, ((u - 0.68) / 0.14) * (1 + 0.25 * i));
    const x = tip.x + 0.3 * fallen * (landing.x - tip.x) + i - 1;
    fillRect(scene, x, tip.y + fallen * (landing.y - tip.y), 1.6, 1.6, earth);
  }
}

function drawUpperBody({ scene, colors, paint, heading, ground }: Excavator) {
  const turned = (place: Point, halfU: number, halfV: number, z: number, h: number, color: string, top?: number) =>
    rotatedIsoBox(scene, place.x, place.y, halfU, halfV, heading, z, h, color, top);
  turned(ground(-0.012), 0.07, 0.052, 3.4, 4.3, paint);
  turned(ground(-0.064), 0.02, 0.05, 7.7, 1.1, scene.byNight(engineCover));
  const cab = ground(0.03, 0.026);
  turned(cab, 0.03, 0.022, 7.7, 5, colors.glass, 0);
  turned(cab, 0.032, 0.024, 12.7, 0.6, paint);
}

function drawDust({ scene, u, target }: Excavator) {
  if (u <= 0.7 || u >= 0.95 || scene.reducedMotion) return;
  const age = (u - 0.7) / 0.25;
  const cloud = isoPoint(scene, target.x, target.y, target.z + 4 * age);
  const color = `rgba(${scene.byNight(dust)},${(0.16 * (1 - age)).toFixed(3)})`;
  fillEllipse(scene, cloud, 3 + 6 * age, 2 + 3 * age, color);
}

/**
 * What turns on the tracks of an excavator, on the edge of a pit whose floor lies at `z`, 0 or below. It digs towards
 * −y, swings to the target and empties its bucket there; `phase` counts cycles.
 */
export function drawMapExcavator(
  scene: CityMapScene,
  x: number,
  y: number,
  z: number,
  target: RaisedPoint,
  phase: number,
) {
  const u = scene.reducedMotion ? 0.45 : (scene.mapClock / digCycleMs + phase) % 1;
  const distance = Math.hypot(target.x - x, target.y - y) * axisPx;
  const keyframes = digKeyframes(z, distance, Math.max(16, target.z + 8));
  const [, reach = 0, height = 0, turn = 0, curl = 0] = keyframeLerp(keyframes, u);
  const rest = -Math.PI / 2;
  const heading = rest + turn * angleDelta(rest, Math.atan2(target.y - y, target.x - x));
  const [c, s] = [Math.cos(heading), Math.sin(heading)];
  const ground = (forward: number, aside = 0) => ({ x: x + c * forward - s * aside, y: y + s * forward + c * aside });
  const at = ([r, up]: ArmPoint) => isoPoint(scene, x + (c * r) / axisPx, y + (s * r) / axisPx, up);
  const paint = scene.byNight(equipmentColors.machine);
  const colors = vehicleColors(scene);
  const excavator: Excavator = { scene, colors, paint, x, y, target, u, heading, reach, height, curl, ground, at };

  const armIsBehind = c + s < -0.1;
  if (armIsBehind) drawArm(excavator);
  drawUpperBody(excavator);
  smokePuffs(scene, at([-6, 10.5]), 2, 2100, x);
  if (!armIsBehind) drawArm(excavator);
  drawDust(excavator);
}
