import { latticeNoise } from '../../../base/hash.ts';
import { clamp, lerp, mod, smoothstep } from '../../../base/numbers.ts';
import { angleDelta, type Keyframe, keyframeLerp } from '../../common/motion.ts';
import type { SiteScene } from '../kit/scene.ts';

/** From one bucket of earth to the next. */
export const digCycleMs = 7600;

/** How many times an excavator has dug, with the share of the present one. Each seed counts from a moment of its own. */
export const digsOf = ({ siteClock }: SiteScene, seed: number) => (siteClock + 1337 * seed) / digCycleMs;
export const digCycleOf = (scene: SiteScene, seed: number) => Math.floor(digsOf(scene, seed));

/** A place in the air: what an excavator empties its bucket over. */
export type RaisedPlace = readonly [i: number, j: number, h: number];

/** In the upright plane in which the arm moves: forward of the turntable, and up from the ground under the tracks. */
export type ArmPoint = readonly [a: number, b: number];

export interface DigPose {
  /** Radians: 0 toward greater i, a quarter turn toward greater j. */
  heading: number;
  /** Where the bucket hangs on the stick. */
  reach: number;
  height: number;
  /** Of the bucket against the stick. */
  curl: number;
  isFull: boolean;
  /** While it is being emptied: how far. */
  spill?: number;
}

const [digEnds, tipStarts, tipEnds] = [0.26, 0.56, 0.68];

/** Moment, turn toward the target, reach, height, curl. */
const digKeyframes = (tipReach: number, tipHeight: number): Keyframe[] => [
  [0, 0, 6.8, 1.25, 0.2],
  [digEnds, 0, 4.4, 1.25, 1.9],
  [0.4, 0, 5.2, tipHeight, 1.9],
  [tipStarts, 1, tipReach, tipHeight, 1.9],
  [tipEnds, 1, tipReach, tipHeight, -0.6],
  [0.86, 0, 6.8, 2.8, 0.2],
  [1, 0, 6.8, 1.25, 0.2],
];

const restingPose: DigPose = { heading: 0.9, reach: 5, height: 1.1, curl: 1.2, isFull: false };

/** What an excavator on a floor at height `h` does now. It never swings more than half a turn. */
export function digPose(
  scene: SiteScene,
  [i, j, h]: RaisedPlace,
  seed: number,
  target: RaisedPlace | null,
  digging: boolean,
): DigPose {
  if (!digging) return restingPose;
  const u = scene.reducedMotion ? 0 : mod(scene.siteClock + 1337 * seed, digCycleMs) / digCycleMs;
  const home = 1 + (latticeNoise(seed, digCycleOf(scene, seed)) - 0.5) * 0.7;
  const swing = target ? angleDelta(home, Math.atan2(target[1] - j, target[0] - i)) : 0;
  const tipReach = target ? Math.max(3.5, Math.hypot(target[0] - i, target[1] - j) - 0.4) : 5;
  const tipHeight = target ? target[2] - h + 1.3 : 3.5;
  const [, turn = 0, reach = 0, height = 0, curl = 0] = keyframeLerp(digKeyframes(tipReach, tipHeight), u);
  const dug = smoothstep(Math.min(1, u / digEnds));
  const tipped = smoothstep(clamp((u - tipStarts) / (tipEnds - tipStarts), 0, 1));
  return {
    heading: home + swing * turn,
    reach,
    // The bucket sinks into the earth on its way.
    height: height - 0.35 * Math.sin(Math.PI * dug),
    curl,
    isFull: dug > 0.45 && tipped < 0.55,
    ...(u >= tipStarts && u < tipEnds && { spill: tipped }),
  };
}

export const along = ([a, b]: ArmPoint, length: number, angle: number): ArmPoint => [
  a + length * Math.cos(angle),
  b + length * Math.sin(angle),
];

export const between = (p: ArmPoint, q: ArmPoint, share: number): ArmPoint => [
  lerp(p[0], q[0], share),
  lerp(p[1], q[1], share),
];

const angleTo = (from: ArmPoint, to: ArmPoint) => Math.atan2(to[1] - from[1], to[0] - from[0]);

/** Foot of the boom, and the lengths of boom and stick. */
const shoulder: ArmPoint = [0.95, 1.95];
const [boom, stick] = [5.9, 3.5];

/** The joints of the arm, and the outline of the bucket, from its hinge around the teeth (fourth) to its back (fifth). */
export interface DiggerArm {
  shoulder: ArmPoint;
  /** On the back of the boom, where its ram ends. */
  hump: ArmPoint;
  elbow: ArmPoint;
  /** The stick reaches a little beyond the elbow, to its ram. */
  heel: ArmPoint;
  wrist: ArmPoint;
  stickAngle: number;
  bucket: ArmPoint[];
  /** Where the ram holds the bucket. */
  bucketLink: ArmPoint;
}

const bucketOutline: ArmPoint[] = [
  [0, 0],
  [0.35, -0.42],
  [1, -0.5],
  [1.3, -0.05],
  [0.95, 0.3],
  [0.3, 0.32],
];

/** The elbow points up; what lies out of reach is approached as far as the arm can. */
export function diggerArm({ reach, height, curl }: Pick<DigPose, 'reach' | 'height' | 'curl'>): DiggerArm {
  const wanted: ArmPoint = [reach, height];
  const direction = angleTo(shoulder, wanted);
  const distance = clamp(Math.hypot(reach - shoulder[0], height - shoulder[1]), 1.2, boom + stick - 0.05);
  const cosine = (boom ** 2 + distance ** 2 - stick ** 2) / (2 * boom * distance);
  const boomAngle = direction + Math.acos(clamp(cosine, -1, 1));
  const elbow = along(shoulder, boom, boomAngle);
  const wrist = along(shoulder, distance, direction);
  const stickAngle = angleTo(elbow, wrist);
  const turn = stickAngle + curl;
  const inBucket = ([p, q]: ArmPoint) => along(along(wrist, p, turn), q, turn + Math.PI / 2);
  return {
    shoulder,
    hump: along(along(shoulder, 0.45 * boom, boomAngle), 0.5, boomAngle + Math.PI / 2),
    elbow,
    heel: along(elbow, -0.8, stickAngle),
    wrist,
    stickAngle,
    bucket: bucketOutline.map(inBucket),
    bucketLink: inBucket([0.15, 0.4]),
  };
}
