import { clamp01, lerp, mod, smoothstep } from '../../base/numbers.ts';

/** A moment, and the values that hold then. */
export type Keyframe = readonly [time: number, ...values: number[]];

/** The row that holds at one moment, eased between the two keyframes around it. They stand in rising time. */
export function keyframeLerp(rows: readonly Keyframe[], time: number): number[] {
  let place = 0;
  while (place + 2 < rows.length && time >= (rows[place + 1] as Keyframe)[0]) place++;
  const from = rows[place] as Keyframe;
  const to = rows[place + 1] ?? from;
  const eased = smoothstep(clamp01((time - from[0]) / (to[0] - from[0] || 1)));
  return from.map((value, i) => lerp(value, to[i] as number, eased));
}

/** Signed, the shorter way round. */
export function angleDelta(from: number, to: number): number {
  const turn = (to - from) % (2 * Math.PI);
  if (turn > Math.PI) return turn - 2 * Math.PI;
  return turn < -Math.PI ? turn + 2 * Math.PI : turn;
}

/** Where somebody is who walks to and fro. */
export interface WalkPhase {
  /** 0 at the start of the path, 1 at its far end. */
  k: number;
  /** Stride, in radians. */
  step: number;
  walk: boolean;
  /** −1 from the moment of turning back until the next start. */
  dir: 1 | -1;
}

/** Speed in units a second, rest at either end in seconds; `phase` (0 to 1) keeps people out of step. */
export interface WalkPlan {
  distance: number;
  speed: number;
  wait: number;
  phase: number;
}

/** Out, a rest, back, a rest. Under reduced motion everybody stands halfway. The clock counts milliseconds. */
export function walkCycle(clock: number, reducedMotion: boolean, plan: WalkPlan): WalkPhase {
  if (reducedMotion) return { k: 0.5, step: 0, walk: false, dir: 1 };
  const walking = (plan.distance / plan.speed) * 1000;
  const half = walking + plan.wait * 1000;
  const time = mod(clock + plan.phase * 2 * half, 2 * half);
  const dir = time < half ? 1 : -1;
  const way = clamp01((time % half) / walking);
  const walk = way < 1;
  return { k: dir > 0 ? way : 1 - way, step: walk ? time / 160 : 0, walk, dir };
}
