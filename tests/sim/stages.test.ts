/*
 * Checks how one number for progress, from 0 to 1, becomes shares of the building stages and the
 * label of the current one. stageShares works on the bare number, queueShare on one queue, and
 * stageOf on a whole house, where the phase and the done mark have their say too.
 */
import { expect, test } from 'vitest';
import type { Queue } from '../../src/sim/records/project.ts';
import { queueShare, stageOf, stageShares } from '../../src/sim/stages.ts';
import { sampleHouse } from './sample-house.ts';

const usual = { prepShare: 0.15, finishShare: 0.12 };

test('half-way through, the frame leads and the facade follows', () => {
  const half = stageShares(usual, 0.5);
  expect(half).toMatchObject({ pit: 1, found: 1, land: 0, i: 2, stage: 'Монолит' });
  expect(half.frame).toBeCloseTo(0.4795, 4);
  expect(half.walls).toBeCloseTo(0.3788, 4);
  expect(half.facade).toBeCloseTo(0.2234, 4);
  // Without any settings the result is the same, so 0.15 and 0.12 are also the defaults.
  expect(stageShares({}, 0.5)).toEqual(half);
});

test('every share goes from nothing to all of it, whatever the stretches are', () => {
  // Numbers are matched exactly below, so a share of 0.9999999 at the end would fail. The uneven
  // fractions are there to bring out such rounding.
  for (const finishShare of [0.0171, 0.0313, 0.12, 0.4]) {
    const all = (share: number, i: number) => ({
      pit: share,
      found: share,
      frame: share,
      walls: share,
      facade: share,
      land: share,
      i,
    });
    expect(stageShares({ finishShare }, 0)).toMatchObject(all(0, 0));
    expect(stageShares({ finishShare }, 1)).toMatchObject(all(1, 5));
    expect(stageOf({ finishShare, done: true })).toMatchObject(all(1, 6));
  }
});

test('a house of several queues shows the first that is not complete', () => {
  const house = sampleHouse({ plan: { phases: 3 } });
  const [first, second] = house.phases as [Queue, Queue];
  // The later of two moments: the first queue has ended and the second is at least half built,
  // even where the queues overlap.
  house.progress = Math.max(first.s + first.len, second.s + second.len / 2);
  const { q, stage } = stageOf(house);
  expect(q).toBe(1);
  expect(stage).toBe('Очередь 2: Монолит');

  house.progress = 0.99995;
  // Progress is still short of 1, yet the phase alone moves the label on.
  house.phase = 'punch';
  expect(stageOf(house)).toMatchObject({ q: 0, i: 5, land: 1, stage: 'Стройконтроль' });

  // The phase stays what it was when the house was finished.
  Object.assign(house, { phase: 'occupancy', done: true });
  expect(stageOf(house)).toMatchObject({ i: 6, stage: 'Сдан' });
});

test('a queue that has reached its end is complete, although its numbers may add up to a hair less', () => {
  for (let id = 0; id < 12; id++) {
    for (let count = 2; count <= 5; count++) {
      const last = sampleHouse({ plot: { id }, plan: { phases: count } }).phases.at(-1) as Queue;
      expect(queueShare({ progress: 1 }, last)).toBe(1);
    }
  }
});
