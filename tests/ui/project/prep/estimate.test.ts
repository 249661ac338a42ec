/*
 * Tests the planning screen's arithmetic and rules before a house is begun. A planned round holds
 * the plan, the plot and the company's modifiers; estimatePlan, currentDeadline and riskForecast
 * read figures from it, while normaliseDesign, firstProjectFloors and beginPlanning correct the
 * plan. Most tests change one thing in the round and ask again, so the figures must follow the
 * plan as it stands. The last ones check how a press on the screen is translated into a change of
 * the plan.
 */
import { expect, test } from 'vitest';
import type { Plan } from '../../../../src/sim/records/plan.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { CFG } from '../../../../src/sim/rules.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { beginBuild } from '../../../../src/ui/project/build/new-build.ts';
import { floorOptions, normaliseDesign } from '../../../../src/ui/project/prep/allowed-design.ts';
import { budgetRows } from '../../../../src/ui/project/prep/budget.ts';
import { planChange } from '../../../../src/ui/project/prep/choices.ts';
import { currentDeadline, estimatePlan } from '../../../../src/ui/project/prep/estimate.ts';
import { beginPlanning, firstProjectFloors } from '../../../../src/ui/project/prep/new-plan.ts';
import { riskForecast } from '../../../../src/ui/project/prep/risk.ts';
import { plainPlot } from '../../../sim/sample-house.ts';
import { type PlannedRound, plannedCareer, plannedSingle } from '../rounds.ts';

/**
 * Falls back to the plain sample plot where the round has no player or the player no plot yet.
 */
const plotOf = ({ player }: PlannedRound) => player?.plot ?? plainPlot();

test.each([
  ['a career', plannedCareer],
  ['a single round', plannedSingle],
])('in %s the house begins as it was estimated', (_, plan) => {
  const round = plan({ queues: 2, plan: { cls: 'business', style: 'glass', designer: 'bim' } });
  const { total, staff, value, rate, area, PP } = estimatePlan(round);
  // Everything is estimated before beginBuild, because that call puts the real house in the place
  // of the planned player.
  const [deadline, budget] = [currentDeadline(round), budgetRows(estimatePlan(round))];
  beginBuild(round);
  const house = round.player as Project;
  // The estimate includes the staff, which the new house has neither spent nor counted as building
  // cost, so it is taken off before comparing.
  expect(total - staff).toBeCloseTo(house.spent + house.buildCost);
  expect([value, rate, area, PP.N]).toEqual([house.planValue, house.rate, house.area, house.phases.length]);
  // The same function must give the same deadline for the plan and for the house begun from it.
  expect(currentDeadline(round)).toBe(deadline);
  // The bill adds up.
  expect(budget.reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(total);
});

test('what the company changes about the cost is in the total, not in the price of the builders', () => {
  const round = plannedSingle();
  const before = estimatePlan(round);
  round.mods = { ...round.mods, buildCostMult: 1.2, ownFunds: 1e6 };
  const after = estimatePlan(round);
  expect(after.build).toBeCloseTo(before.build);
  // The multiplier 1.2 adds a fifth of the builders' price to the total, while that price itself
  // stays as it was.
  expect(after.total).toBeCloseTo(before.total + 0.2 * before.build);
  // Own funds of a million cover everything, so no loan remains; the first value makes sure there
  // was one before.
  expect([before.loan > 0, after.loan]).toEqual([true, 0]);

  round.plan.phases = 2;
  expect(estimatePlan(round).area).toBe(2 * before.area);
  // The second building doubles the area and adds 12 months to the basic deadline.
  expect(currentDeadline(round)).toBe(CFG.deadline + 12);
});

test('each floor takes as long as the estimate says', () => {
  const round = plannedCareer({ plan: { floors: 9 } });
  const low = estimatePlan(round);
  round.plan.floors = 12;
  const high = estimatePlan(round);
  // Three floors more should take three times floorMonths; a month of difference is allowed.
  expect(Math.abs(high.months - low.months - 3 * low.floorMonths)).toBeLessThanOrEqual(1);
});

test('plot and office decide how high a house may be', () => {
  const round = plannedSingle();
  const optionsFor = (plot: number, office?: number) => {
    const { player, mods } = round;
    // Plot and modifiers are copied for each question, so one limit can't leak into the next.
    const planned = { ...round, player: { ...player, plot: { ...plotOf(round), maxFloors: plot } } };
    return floorOptions({ ...planned, mods: { ...mods, maxFloors: office } } as PlannedRound);
  };
  // Without a limit from the office 16 floors are the most, even on a plot for 20. Otherwise the
  // lower of the two limits counts, and 9 floors are offered even where the plot allows just 7.
  expect(optionsFor(20)).toEqual([9, 12, 16]);
  expect(optionsFor(20, 20)).toEqual([9, 12, 16, 20]);
  expect(optionsFor(20, 12)).toEqual([9, 12]);
  expect(optionsFor(9, 20)).toEqual([9]);
  expect(optionsFor(7)).toEqual([9]);
});

test('a house can’t keep what its class or the company’s level rules out', () => {
  const settled = (plan: Partial<Plan>) => {
    // The plan comes from the shared session, so a planned round has to be set up before settled
    // is called. Working on a copy keeps the wishes of one case out of the next.
    const wanted = { ...session.round.plan, ...plan } as Plan;
    normaliseDesign(wanted);
    return [wanted.style, wanted.arch, wanted.crown, wanted.balc];
  };
  plannedSingle();
  // Only what the class forbids is replaced: business rejects the panel style but keeps the round
  // shape, while comfort loses both glass and round.
  expect(settled({ cls: 'business', style: 'panel', arch: 'round' })).toEqual(['podium', 'round', 'flat', 'std']);
  expect(settled({ cls: 'comfort', style: 'glass', arch: 'round' })).toEqual(['duo', 'bar', 'flat', 'std']);
  expect(settled({ style: 'bay', crown: 'crown', balc: 'pano' })).toEqual(['bay', 'bar', 'crown', 'pano']);
  plannedCareer({ company: 'new' });
  // The very wishes that were kept a moment ago all fall back to the plainest choice for a new
  // company.
  expect(settled({ style: 'bay', crown: 'crown', balc: 'pano' })).toEqual(['duo', 'bar', 'flat', 'std']);
});

test('the first house is planned as high as it can be finished in time; a known company decides itself', () => {
  const round = plannedCareer({ company: 'new' });
  // As if its office allowed more than it can manage.
  round.mods = { ...round.mods, maxFloors: 20 };
  round.player = { ...round.player, plot: { ...plotOf(round), maxFloors: 20 } } as PlannedRound['player'];
  firstProjectFloors(round);
  const { floors, stepFloors } = round.plan;
  // The height is also noted in stepFloors, as the one proposed for this step.
  expect(stepFloors).toBe(floors);
  // Tries another height in the same plan and leaves it there, which the check after the second
  // call relies on.
  const finishWith = (height: number) => {
    round.plan.floors = height;
    return riskForecast(round)?.m[1] ?? 0;
  };
  expect(floors).toBeGreaterThan(9);
  expect(floors).toBeLessThan(20);
  expect(finishWith(floors)).toBeLessThanOrEqual(currentDeadline(round));
  // The next height up, 16 after 12 or 20 after 16, would already miss the deadline, so the
  // proposal is the highest that fits.
  expect(finishWith(floors === 12 ? 16 : 20)).toBeGreaterThan(currentDeadline(round));
  // Only once: what the player has chosen since then stays.
  firstProjectFloors(round);
  expect(round.plan.floors).not.toBe(floors);

  const grown = plannedCareer({ plan: { floors: 9 } });
  firstProjectFloors(grown);
  expect(grown.plan.floors).toBe(9);
});

test('the forecast knows no more about the contractors than the player', () => {
  const round = plannedCareer();
  const forecasts = (['late', 'solid'] as const).map((trait) => {
    // Every contractor gets the same trait, once a bad one and once a good one. Were the trait
    // used, the forecast would give away what the player can't see.
    round.gpOffers = round.gpOffers.map((offer) => ({ ...offer, trait }));
    return riskForecast(round);
  });
  // Two missing forecasts would also be equal, so one has to be there.
  expect(forecasts[0]).toBeDefined();
  expect(forecasts[0]).toEqual(forecasts[1]);
});

test('a forecast is made anew for whatever can change it, and only then', () => {
  const round = plannedCareer();
  const first = riskForecast(round);
  round.plan.stepDone = true;
  // toBe asks for the same object, not an equal one: a change without influence must return the
  // stored forecast. The plan is changed in place, so its identity can't tell whether a new
  // forecast is due.
  expect(riskForecast(round)).toBe(first);
  round.plan.focus = 'fast';
  const fast = riskForecast(round);
  expect(fast?.m[1]).toBeLessThan(first?.m[1] ?? 0);
  round.plan.price = 0.2;
  const dear = riskForecast(round);
  expect(dear?.p).not.toEqual(fast?.p);
  // People were hired while the house was being planned.
  round.mods = { ...round.mods, staffCost: 30 };
  expect(riskForecast(round)?.p[1]).toBeLessThan(dear?.p[1] ?? 0);
});

test('a plan that has waited loses the software that the company has replaced', () => {
  const round = plannedCareer({ plan: { floors: 14 } });
  const { world, plan } = round;
  if (!world) throw new Error('A career has a world.');
  world.player.stack.qc = 'orvix';
  Object.assign(plan.tools, { qc: 'kontur', id: 'paper' });
  beginPlanning(round);
  // The company's qc tool replaces the old one, paper stays as chosen, and 14 floors, which is not
  // among the heights on offer, comes down to 12.
  expect([plan.tools.qc, plan.tools.id, plan.floors]).toEqual(['orvix', 'paper', 12]);
});

// In mv the first number is a place in the order and the second the direction: 1:-1 swaps the
// middle building with the first. Moves beyond either end change nothing and give an empty object,
// whereas undefined means that the press doesn't concern the plan. A new number of phases also
// clears the order, which would no longer fit.
test.each<[Record<string, string>, Partial<Plan> | undefined]>([
  [{ g: 'class', v: 'business' }, { cls: 'business' }],
  [{ g: 'gp', v: '2' }, { gpIndex: 2 }],
  [{ ph: '2' }, { phases: 2, order: null }],
  [{ mv: '1:-1' }, { order: [1, 0, 2] }],
  [{ mv: '1:1' }, { order: [0, 2, 1] }],
  [{ mv: '0:-1' }, {}],
  [{ mv: '2:1' }, {}],
  [{ price: '-0.1' }, { price: -0.1 }],
  [{ zoom: 'in' }, undefined],
])('a press on %o changes %o', (data, change) => {
  const { plan } = plannedSingle({ queues: 3 });
  expect(planChange(plan, data)).toEqual(change);
});

test('one module of the software is exchanged, the others stay, and a preset exchanges all', () => {
  const { plan } = plannedSingle();
  expect(planChange(plan, { g: 'tool:qc', v: 'orvix' })).toEqual({ tools: { ...plan.tools, qc: 'orvix' } });
  // The set of values shrinks to one, so the preset has reached every module and left none of the
  // old ones.
  expect(new Set(Object.values(planChange(plan, { preset: 'x' })?.tools ?? {}))).toEqual(new Set(['orvix']));
  expect(planChange(plan, { preset: '' })?.tools).toMatchObject({ sod: 'excel', qc: 'none' });
});
