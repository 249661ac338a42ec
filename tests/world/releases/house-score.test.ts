/*
 * Checks how a finished house is rated by its residents, scored as a whole and entered in the
 * books. The stars go into the score, and both go into the entry that `recordRelease` adds to the
 * world's list, while the house itself is added to its city.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../../src/sim/records/project.ts';
import { houseRating, houseScore, recordRelease } from '../../../src/world/releases/house-score.ts';
import { finishedHouse, worldWith } from './finished-house.ts';

// Small numbers of clashes are forgiven: two cost nothing, three cost 0.2. A bonus of 1 from
// decisions does not bring back five stars once there is a defect, and the stars stop at 1.
test.each<[string, Partial<Project>, number]>([
  ['a house without a flaw', {}, 5],
  ['a few clashes on site', { surfaced: 2 }, 5],
  ['more clashes on site', { surfaced: 3 }, 4.8],
  ['two claims', { claims: 2 }, 4.8],
  ['decisions that residents remember', { ratingAdj: -0.5 }, 4.5],
  ['one defect after the keys', { lateDefects: 1, ratingAdj: 1 }, 4.6],
  ['four defects, whatever was done about them', { lateDefects: 4, ratingAdj: 1 }, 4.2],
  ['a month late', { overdue: 1 }, 4.4],
  ['two months late', { overdue: 2 }, 3.9],
  ['a lawsuit', { courts: 1 }, 3.9],
  ['a ruin', { lateDefects: 20, overdue: 9 }, 1],
])('the residents’ stars: %s', (_, result, stars) => {
  expect(houseRating(finishedHouse(result))).toBe(stars);
});

test('with a handover on paper nobody is quite content', () => {
  // The bonus cannot lift a handover on paper above 4.6.
  expect(houseRating(finishedHouse({ tools: { handover: 'paper' }, ratingAdj: 1 }))).toBe(4.6);
});

// The margin gives 0.8 for 20%, so the limits are worth +1.6 at 40% and −1.2 at −30%: 7 + 1.6 =
// 8.6 and 7 − 1.2 = 5.8. Without a score of its own a house is not averaged.
test.each<[string, Partial<Project>, number]>([
  // 1 + 2.4 for quality + 3.6 for stars + 0.8 for the margin = 7.8, and the mean with 8
  ['a good one', {}, 7.9],
  ['a house older than the scales', { score: undefined }, 7.8],
  ['no profit counts for more than 40%', { score: undefined, profit: 5000 }, 8.6],
  ['no loss counts for more than 30%', { score: undefined, profit: -5000 }, 5.8],
  ['late, and rated accordingly', { score: undefined, overdue: 1 }, 6.8],
  ['never below 1', { score: 1, quality: 0, profit: -900, overdue: 6 }, 1],
  ['never above 10', { score: 10, quality: 1.4, profit: 900 }, 10],
])('the score of a house: %s', (_, result, score) => {
  expect(houseScore(finishedHouse(result))).toBe(score);
});

test('a finished house stands in the books of the country and of its city', () => {
  const world = worldWith();
  // A half rounds up to 124, and a missing value is booked as revenue 0. The smaller margin brings
  // 7.8 down to about 7.5, and the mean with 8 is 7.7.
  const house = finishedHouse({ profit: 123.5, value: undefined });
  const release = recordRelease(world, { id: 'atlas', full: 'ГК «Атлас»' }, house);
  expect(release).toEqual({
    m: 26,
    who: 'atlas',
    dev: 'ГК «Атлас»',
    jk: 'ЖК «Проба»',
    city: 'novo',
    title: 'Липовая, 4',
    floors: 12,
    cls: 'comfort',
    profit: 124,
    revenue: 0,
    months: 24,
    quality: 0.95,
    rating: 5,
    score: 7.7,
    overdue: 0,
  });
  expect(world.releases).toEqual([release]);
  expect(world.cities.novo?.built).toEqual([house]);
});
