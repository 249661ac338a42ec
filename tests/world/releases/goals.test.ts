/*
 * Checks which goal the council sets for the next house and when a finished house has reached it.
 * The kind depends on the number of houses in the company's history and the target of a record on
 * their profits; `checkGoal` then compares one house with the target.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Goal } from '../../../src/world/records/company.ts';
import { checkGoal, chooseGoal } from '../../../src/world/releases/goals.ts';
import { finishedHouse, formerHouse, worldWith } from './finished-house.ts';

const goalAfter = (...profits: number[]) => chooseGoal(worldWith({ history: profits.map(formerHouse) }));

test('the council has a new wish for every house', () => {
  expect(goalAfter()).toEqual({ kind: 'time', target: 33, text: 'Сдать первый дом за 33 мес. или быстрее' });
  // The kinds take turns, four in a round, so five houses bring the same kind as one. A best
  // profit of 90 still leaves the record at its lower limit of 200.
  const goals = [1, 2, 3, 4, 5].map((houses) => goalAfter(...Array<number>(houses).fill(90)));
  expect(goals).toMatchObject([
    { kind: 'record', target: 200, text: 'Побить свой рекорд прибыли: от 200 млн Ŧ' },
    { kind: 'score', target: 6.8, text: 'Характеристики дома не ниже 6,8' },
    { kind: 'clean', target: 3 },
    { kind: 'time', target: 28 },
    { kind: 'record', target: 200 },
  ]);
  // The best profit counts, 310, and not the latest one.
  expect(goalAfter(-50, 310, 120, 90, 80).target).toBe(340);
  expect(goalAfter(...Array<number>(10).fill(0))).toMatchObject({ kind: 'score', target: 8.5 });
});

test('a house of several queues has more time', () => {
  const house = { phases: [1, 2, 3] };
  // Three queues add 24 months: 33 becomes 57, and below 28 becomes 52.
  expect(chooseGoal(worldWith(), house).target).toBe(57);
  expect(chooseGoal(worldWith({ history: Array(4).fill(formerHouse()) }), house).target).toBe(52);
});

// Meeting the target exactly is enough. A house without a score fails, and a lawsuit alone spoils
// a clean handover.
test.each<[Goal['kind'], number, Partial<Project>, boolean]>([
  ['time', 24, {}, true],
  ['time', 23, {}, false],
  ['record', 200, {}, true],
  ['record', 210, {}, false],
  ['score', 8, {}, true],
  ['score', 8, { score: undefined }, false],
  ['clean', 3, { lateDefects: 3 }, true],
  ['clean', 3, { lateDefects: 4 }, false],
  ['clean', 3, { courts: 1 }, false],
])('goal "%s" of %d with %o: %s', (kind, target, result, isReached) => {
  expect(checkGoal({ kind, target, text: '' }, finishedHouse(result))).toBe(isReached);
});
