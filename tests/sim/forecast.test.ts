/*
 * Checks the forecast, which plays a plan several times and returns three values each for the
 * months (m) and the money (p), from low to high. The offers come from a fixed seed and are shared
 * by all tests here, so the results can be repeated and nothing may write to them.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../src/base/random.ts';
import { forecastProject } from '../../src/sim/forecast.ts';
import { contractorOffers } from '../../src/sim/project/contractors.ts';
import { plainPlan, plainPlot } from './sample-house.ts';

const offers = contractorOffers(makeRng(1));
/**
 * Leaving out runs passes undefined, so the default number of runs applies.
 */
const forecast = (options = {}, runs?: number) => forecastProject(plainPlot(), plainPlan(), offers, options, runs, 200);

test('the same plan has the same prospects, from bad luck to good', () => {
  const first = forecast();
  const { m, p } = first;
  // No generator is passed in, so equal results mean that the forecast takes no luck from outside.
  expect(forecast()).toEqual(first);
  for (const [low, middle, high] of [m, p]) {
    expect(low).toBeLessThan(middle);
    expect(middle).toBeLessThan(high);
  }
  expect(m[0]).toBeGreaterThan(20);
});

test('few runs share their percentiles', () => {
  const { m, p } = forecast({}, 1);
  expect(new Set(m).size).toBe(1);
  expect(new Set(p).size).toBe(1);
  const three = forecast({}, 3);
  expect(three.p[0]).toBeLessThan(three.p[1]);
  // With three runs the middle and the high value fall on the same run, while the low one has a
  // run of its own.
  expect(three.p[1]).toBe(three.p[2]);
});

test('a house that never gets finished has only cost money', () => {
  const { m, p } = forecast({ monthsMult: 9 });
  // The months stop at 90 in every run, but the money still varies, and even the best result is a
  // loss of more than 200.
  expect(m).toEqual([90, 90, 90]);
  expect(p[0]).toBeLessThan(p[2]);
  expect(p[2]).toBeLessThan(-200);
});

test('nothing that the screen holds is written to', () => {
  const [plot, plan] = [plainPlot(), plainPlan({ phases: 2 })];
  const before = structuredClone({ plot, plan, offers });
  forecastProject(plot, plan, offers, {}, 4, 200);
  expect({ plot, plan, offers }).toEqual(before);
});
