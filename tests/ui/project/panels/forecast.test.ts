/*
 * Checks what the player is told to expect against what the simulation then does. Small cases
 * change a few fields of the sample house and work out score, interest, penalty and value by hand.
 * Larger ones plan a round, begin the build and compare the figures before and after, or play on
 * month by month to the end. Beginning and passing a month change the round itself, so estimates
 * have to be taken first.
 */
import { expect, test } from 'vitest';
import { resolvePending } from '../../../../src/sim/decisions/engine.ts';
import { projectScore } from '../../../../src/sim/project/buyers-score.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { passMonth } from '../../../../src/ui/project/build/month.ts';
import { beginBuild } from '../../../../src/ui/project/build/new-build.ts';
import { projectForecast, scoreEstimate } from '../../../../src/ui/project/panels/forecast.ts';
import { estimatePlan } from '../../../../src/ui/project/prep/estimate.ts';
import { expectedProfit, expectedValue } from '../../../../src/ui/project/prep/risk.ts';
import { ownLuck } from '../../../../src/ui/project/site-data/own-project.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { careerRound, plannedCareer, plannedSingle, singleRound } from '../rounds.ts';

const house = (now: Partial<Project> = {}): Project => Object.assign(sampleHouse(), now);

test('early on the score is that of the trial runs, or a guess at 6; from 40% on it is what the scales grow to', () => {
  const stats = { q: 40, p: 30, c: 30, t: 20, d: 30 };
  const scoreOf = (growth: number) => {
    // Each scale is multiplied by the same growth, which stands for the building carried on at its
    // present pace.
    const grown = Object.entries(stats).map(([scale, value]) => [scale, value * growth]);
    return projectScore(house({ stats: Object.fromEntries(grown) }));
  };
  expect(scoreEstimate(house({ stats }))).toBe(6);
  expect(scoreEstimate(house({ stats, fcScore: 9 }))).toBe(9);
  // At 0.2 the guess and the scales weigh the same: half of 6 is 3, and the other half is the
  // score of scales grown by 1 / 0.2, which is 5 times.
  expect(scoreEstimate(house({ stats, progress: 0.2 }))).toBeCloseTo(3 + scoreOf(5) / 2);
  // Past 40 percent the guess has no weight left; half built means the scales still double.
  expect(scoreEstimate(house({ stats, progress: 0.5 }))).toBeCloseTo(scoreOf(2));
  // With no scales at all the estimate is 5, not the guess of 6 used early on.
  expect(scoreEstimate(house({ stats: null }))).toBe(5);
  expect(scoreEstimate(house({ done: true, score: 7.3 }))).toBe(7.3);
});

test('what is still to pay: interest on what the cash leaves open, the penalty, the months until the last key', () => {
  const rich = projectForecast(house({ cash: 5000, debt: 120, rate: 0.12 }));
  // Enough cash means no new loan, so only the present debt bears interest: 120 at 12 percent a
  // year is 1.2 a month. Without cash the rest of the build is borrowed as well.
  expect(rich.restInterest).toBeCloseTo(rich.monthsLeft * 1.2);
  const poor = projectForecast(house({ cash: 0, debt: 120, rate: 0.12 }));
  expect(poor.restInterest).toBeGreaterThan(rich.restInterest);

  // The shell stands a hair short of 1 in some houses. A month of remarks and two of keys remain.
  const shell = { phase: 'punch', progress: 0.99995, cash: 100, debt: 100, rate: 0.12 } as const;
  const late = house({ ...shell, month: 31, delay: 4 });
  // Month 31 with one month of remarks and two of keys ends at 34. Two missing certificates put
  // that off to 36, and the first house pays half the penalty, 12 instead of 24.
  expect(projectForecast(late)).toMatchObject({ restBuild: 0, monthsLeft: 0, finishAt: 34, penalty: 24 });
  expect(projectForecast({ ...late, first: true }).penalty).toBe(12);
  expect(projectForecast({ ...late, idMissing: 2 }).finishAt).toBe(36);
  // Time spent on remarks lowers the cost expected at handover: two months take it from 3.3 to
  // 1.3, and after four it rests at 0.
  const carried = [0, 2, 4].map((punchMonths) => projectForecast(house({ ...shell, punchMonths })).handover);
  expect(carried.map((cost) => Math.round(cost * 10) / 10)).toEqual([3.3, 1.3, 0]);
});

test('what the contractor is really like is no part of the forecast', () => {
  const forecasts = (['solid', 'late', 'saver'] as const).map((trait) => {
    // The seed is the same each time, so the trait given to the offers is the only difference
    // between the three builds.
    const round = plannedSingle({ seed: 9 });
    round.gpOffers = round.gpOffers.map((offer) => ({ ...offer, trait }));
    beginBuild(round);
    const { fcK, fcScore } = round.player as Project;
    // If the hidden trait leaked into these stored figures, the player could tell a bad contractor
    // from the forecast.
    return [fcK, fcScore];
  });
  expect(forecasts[1]).toEqual(forecasts[0]);
  expect(forecasts[2]).toEqual(forecasts[0]);
});

test.each([
  ['an old company, with three queues', () => plannedCareer({ queues: 3, plan: { price: 0.2 } })],
  ['a single round', () => plannedSingle({ seed: 9 })],
])('the site begins with the figures that the plan has shown: %s', (_, plan) => {
  const round = plan();
  // Must come before the build begins, as that call changes the round the estimate is made from.
  const estimate = estimatePlan(round);
  const planned = [expectedValue(estimate), expectedProfit(estimate)].map(Math.round);
  beginBuild(round);
  const { value, forecast } = projectForecast(round.player as Project);
  expect([value, forecast].map(Math.round)).toEqual(planned);
});

test('a new price counts for the months that are left', () => {
  const stats = { q: 90, p: 90, c: 90, t: 90, d: 90 };
  const valueAt = (priceK: number, now: Partial<Project>) =>
    projectForecast(house({ stats, progress: 0.5, priceSum: 0, priceN: 10, ...now, priceK })).value;
  // The gain is the difference in value between a price of 0.2 and one of 0, with everything else
  // alike.
  const gain = (now: Partial<Project>) => valueAt(0.2, now) - valueAt(0, now);
  expect(gain({ progress: 0.5 })).toBeGreaterThan(0);
  // Ten months already counted at price 0 dilute the new one; with none counted it weighs more.
  // Once the shell is finished no months are left, and the price changes nothing.
  expect(gain({ progress: 0.5 })).toBeLessThan(gain({ progress: 0.5, priceN: 0 }));
  expect(gain({ progress: 1, phase: 'punch' })).toBe(0);
});

test('a rise in value counts at once', () => {
  const now = projectForecast(house());
  // Unlike the price, the multiplier is not averaged over months: one percent more gives one
  // percent more value.
  expect(projectForecast(house({ valueMult: 1.01 * house().valueMult })).value).toBeCloseTo(1.01 * now.value);
});

test.each([
  ['a young company', () => careerRound('building', { company: 'new', seed: 8 })],
  ['an old one, with three queues', () => careerRound('building', { queues: 3 })],
  ['a single round', () => singleRound('building', { seed: 9 })],
])('the forecast comes true: %s', (_, begin) => {
  const round = begin();
  const { player } = round;
  const seen: number[] = [];
  const seenAtMoveIn: number[] = [];
  // The advice on prices rests on it from the first day.
  const expectedScore = scoreEstimate(player);
  while (!player.done) {
    // Noted before the month is played, and kept apart by phase because the forecast at move-in
    // has to be far closer.
    (player.phase === 'occupancy' ? seenAtMoveIn : seen).push(projectForecast(player).forecast);
    passMonth(round);
    // An open decision is settled with choice 0 before the next month. One answer can leave
    // another decision open, hence the loop.
    while (player.pending) resolvePending(player, ownLuck(round), 0);
  }
  const final = projectForecast(player);
  // Once the house is done, the forecast must give back the actual result.
  expect(final).toMatchObject({ forecast: player.profit, value: player.value, finishAt: player.month, restBuild: 0 });
  expect(Math.abs(expectedScore - final.score)).toBeLessThan(1.5);
  // Measured against the final value of the house, not its profit, which may be close to zero and
  // would blow up the ratio.
  const error = (forecast: number) => Math.abs(forecast - final.forecast) / final.value;
  expect(Math.max(...seen.map(error))).toBeLessThan(0.2);
  // By then nothing is hidden any more.
  expect(Math.max(...seenAtMoveIn.map(error))).toBeLessThan(0.01);
});
