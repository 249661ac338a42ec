/*
 * Fixes the arithmetic of movement with values that can be worked out by hand: easing between
 * keyframes, turning the shorter way, and walking to and fro.
 */
import { expect, test } from 'vitest';
import { angleDelta, type Keyframe, keyframeLerp, walkCycle } from '../../../src/render/common/motion.ts';

test('a row between two keyframes is eased, and the ends hold beyond them', () => {
  const rows: Keyframe[] = [
    [0, 10, 0],
    [0.5, 20, 4],
    [0.5, 40, 8],
    [1, 40, 0],
  ];
  expect(keyframeLerp(rows, -1)).toEqual([0, 10, 0]);
  // Halfway between 0 and 0.5 the easing is at one half too, giving 15 and 2.
  expect(keyframeLerp(rows, 0.25)).toEqual([0.25, 15, 2]);
  // Of two rows at the same time the later one counts, which makes a jump possible.
  expect(keyframeLerp(rows, 0.5)).toEqual([0.5, 40, 8]);
  expect(keyframeLerp(rows, 0.75)).toEqual([0.75, 40, 4]);
  expect(keyframeLerp(rows, 2)).toEqual([1, 40, 0]);
});

test.each([
  [0.1, 2 * Math.PI, -0.1],
  [3, -3, 2 * Math.PI - 6],
  [-3, 3, 6 - 2 * Math.PI],
  [0, 20 * Math.PI + 1, 1],
])('the shorter way from %d to %d', (from, to, turn) => {
  expect(angleDelta(from, to)).toBeCloseTo(turn, 9);
});

test('a walk goes out, rests, comes back and rests', () => {
  // Each way takes 3 / 0.5 = 6 seconds and each rest 4, so the round lasts 20. Hence -17 equals 3,
  // and a phase of 0.5 adds 10 seconds.
  const plan = { distance: 3, speed: 0.5, wait: 4, phase: 0 };
  const at = (seconds: number) => walkCycle(seconds * 1000, false, plan);
  expect(at(3)).toEqual({ k: 0.5, step: 3000 / 160, walk: true, dir: 1 });
  expect(at(8)).toEqual({ k: 1, step: 0, walk: false, dir: 1 });
  expect(at(13)).toEqual({ k: 0.5, step: 13000 / 160, walk: true, dir: -1 });
  expect(at(18)).toEqual({ k: 0, step: 0, walk: false, dir: -1 });
  expect(at(-17)).toEqual(at(3));
  expect(walkCycle(3000, false, { ...plan, phase: 0.5 })).toEqual(at(13));
  expect(walkCycle(3000, true, plan)).toEqual({ k: 0.5, step: 0, walk: false, dir: 1 });
});
