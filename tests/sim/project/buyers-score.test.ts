/*
 * Pins down what buyers expect of a house and the score it then earns: the expectation grows with
 * size, class and market month, and the score stays between 1 and 10.
 */
import { expect, test } from 'vitest';
import { projectScore, scoreNormalizer } from '../../../src/sim/project/buyers-score.ts';
import type { Scales } from '../../../src/sim/records/project.ts';
import { sampleHouse } from '../sample-house.ts';

const evenly = (points: number): Scales => ({ q: points, p: points, c: points, t: points, d: points });

test('buyers expect more of a larger, a better and a later house', () => {
  expect(scoreNormalizer(sampleHouse({ options: { marketMonth: 0 } }))).toBe(240);
  // Two queues double the area, yet the first factor is only 1.5675, the phaseT of a two-queue
  // house.
  const demanding = sampleHouse({ plan: { cls: 'business', phases: 2 }, options: { marketMonth: 100 } });
  expect(scoreNormalizer(demanding)).toBeCloseTo(240 * 1.5675 * 1.35 * 1.3);
});

test.each<[Scales | null, lateDefects: number | undefined, score: number]>([
  [evenly(0), undefined, 1],
  [evenly(50), undefined, 7.4],
  [evenly(50), 10, 7.1],
  // Defects eat up quality, and nothing else.
  [evenly(50), 25, 6.4],
  [evenly(50), 500, 6.4],
  [evenly(500), undefined, 10],
  [null, 3, 5],
])('%o with %s late defects scores %d', (stats, lateDefects, score) => {
  // Without stats the score is 5, even with 3 late defects.
  expect(projectScore(Object.assign(sampleHouse(), { stats, lateDefects }))).toBe(score);
});
