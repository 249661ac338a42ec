import { latticeNoise } from '../../../base/hash.ts';
import { clamp01, lerp, mod, smoothstep } from '../../../base/numbers.ts';
import type { StageRecord } from '../../../sim/records/project.ts';
import { builtStoreys, floorHeight } from '../../common/house.ts';
import { angleDelta, type Keyframe, keyframeLerp } from '../../common/motion.ts';
import { type BuildingModel, frameSteps, type QueueEntry, queueSeed } from '../kit/model.ts';
import type { Place } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { HookLoad } from './crane-loads.ts';

/** From one load to the next. */
const craneCycleMs = 22_000;

/** The middle of a queue's crane, beside its house. */
export const cranePlace = ({ Lx, Ly }: Pick<BuildingModel, 'Lx' | 'Ly'>, i0: number): Place => [
  i0 + Lx + 4.5,
  0.55 * Ly,
];

/** Of the jib: two and a half storeys above those that stand or are being built. It climbs with the frame. */
export function jibHeight({ floors }: Pick<BuildingModel, 'floors'>, { L }: QueueEntry): number {
  const framed = Math.floor(builtStoreys(floors, L.frame));
  return (Math.min(floors, Math.max(4, framed + 2)) + 2.5) * floorHeight;
}

/** Where loads are put down: on the frame, on the storey whose walls rise, or above the finished facade. */
function dropHeight({ floors }: BuildingModel, { L }: QueueEntry): number {
  if (L.i <= 2) return Math.floor(builtStoreys(floors, L.frame)) * floorHeight + 0.2;
  if (L.i === 3) return Math.floor(builtStoreys(floors, L.walls)) * floorHeight + 0.2;
  return Math.min(floors, Math.floor(builtStoreys(floors, L.facade)) + 1) * floorHeight;
}

/** Of the house at a height: it may step back on its way up. */
const lengthAt = ({ Lx, KF, floors }: BuildingModel, h: number) =>
  KF?.[Math.min(floors - 1, Math.floor(h / floorHeight))]?.Lx ?? Lx;

/** Reinforcement and formwork take turns. */
export function loadFor(stage: number, turn: number): HookLoad {
  if (stage > 3) return 'panel';
  if (stage === 3) return 'block';
  return turn % 2 === 0 ? 'rebar' : 'form';
}

/** Moment, turn from the stack to the house, height of the hook. */
const liftKeyframes = (top: number, drop: number): Keyframe[] => [
  [0, 0, top],
  // Among what waits in the yard: the load must not come out of thin air.
  [0.12, 0, 1.5],
  [0.24, 0, top - 2],
  [0.46, 1, top - 2],
  [0.58, 1, drop + 1.5],
  [0.64, 1, drop + 1.5],
  [0.74, 1, top],
  [1, 0, top],
];

/** A crane at one moment. All heights are above the ground. */
export interface CranePose {
  mast: Place;
  jibHeight: number;
  jibLength: number;
  /** Radians: 0 toward greater i, a quarter turn toward greater j. */
  angle: number;
  /** Of the trolley, from the mast. */
  reach: number;
  hook: number;
  load: HookLoad;
}

/** The same at work on a house. */
export interface LiftPose extends CranePose {
  /** The stack in the yard, and the place in the house for which the present load is meant. */
  pick: Place;
  drop: readonly [i: number, j: number, h: number];
  /** Of the house, as high up as that. */
  deckLength: number;
  isLoaded: boolean;
  /** How much one still sees of a load that has been put down: it is carried away while the hook rises. */
  leftBehind: number;
  /** Somebody shows the operator the way. */
  isGuided: boolean;
}

export function cranePose(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number): LiftPose {
  const { Lx, Ly } = model;
  const seed = queueSeed(queue);
  const time = scene.siteClock + 3331 * seed;
  const cycle = Math.floor(time / craneCycleMs);
  const u = scene.reducedMotion ? 0.5 : mod(time, craneCycleMs) / craneCycleMs;
  const mast = cranePlace(model, i0);
  const pick: Place = [i0 + Lx + 7, Ly + 4];
  const height = jibHeight(model, queue);
  const drop = dropHeight(model, queue);
  const deckLength = lengthAt(model, drop);
  const [dropI, dropJ] = [
    i0 + 1.5 + latticeNoise(seed, cycle) * (deckLength - 3),
    1.5 + latticeNoise(seed, cycle + 5) * (Ly - 3),
  ];
  const toward = ([i, j]: Place) => Math.atan2(j - mast[1], i - mast[0]);
  const distance = ([i, j]: Place) => Math.hypot(j - mast[1], i - mast[0]);
  const [from, to] = [toward(pick), toward([dropI, dropJ])];
  const [near, far] = [distance(pick), distance([dropI, dropJ])];

  const [, turn = 0, hook = 0] = keyframeLerp(liftKeyframes(height - 2.5, drop), u);
  return {
    mast,
    jibHeight: height,
    jibLength: Math.max(near, far) + 3,
    angle: from + angleDelta(from, to) * turn,
    reach: lerp(near, far, turn),
    hook,
    pick,
    drop: [dropI, dropJ, drop],
    deckLength,
    load: loadFor(queue.L.i, cycle),
    isLoaded: u >= 0.12 && u < 0.58,
    leftBehind: u < 0.58 ? 0 : 1 - smoothstep(clamp01((u - 0.66) / 0.1)),
    isGuided: !scene.reducedMotion && u > 0.06 && u < 0.26,
  };
}

/**
 * Three loads wait, the middle one nearest to the viewer and last in the list. While concrete is poured, the pump stands
 * where the first of them lies.
 */
export function waitingLoads({ floors }: BuildingModel, L: StageRecord, [i, j]: Place) {
  const framed = builtStoreys(floors, L.frame);
  const isPouring = framed < floors && framed % 1 >= frameSteps.rebar;
  return (isPouring ? [2, 1] : [0, 2, 1]).map((n) => ({
    i: i - 1.5 + 1.6 * n,
    j: j + 1.2 * (n % 2),
    kind: loadFor(L.i, n),
  }));
}
