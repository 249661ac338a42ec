/*
 * Checks how createProject turns a developer, a plan, contractor offers and options into a house
 * at month 0. The plan is fitted to the plot, the company's limits and the class, and area, queues
 * and costs follow from the fitted plan, not from the wishes. The plain house comes first because
 * later cases state their results as multiples of its figures.
 */
import { expect, test } from 'vitest';
import { createProject, newDeveloper } from '../../../src/sim/project/create.ts';
import { deadline } from '../../../src/sim/project/ledger.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { plainOffer, plainPlan, plainPlot, sampleHouse } from '../sample-house.ts';

test('a plain house comes out to the last digit', () => {
  const house = sampleHouse();
  // The figures hang together: 12 floors of 1000 m² give the area, 200 + 30 is spent, 1560 + 230
  // is planCost, and cash and spent add up to 600 of own funds.
  expect(house).toMatchObject({
    area: 12000,
    buildCost: 1560,
    spent: 230,
    costs: { plot: 200, design: 30, tools: 0 },
    cash: 370,
    debt: 0,
    rate: 0.12,
    planValue: 2640,
    planCost: 1790,
    collisions: 2,
    calcErr: 0.08,
    month: 0,
    progress: 0,
    totalFloors: 12,
    phases: [{ spot: 'yard', slot: 0, s: 0, len: 1, rel: 0 }],
    phaseT: 1,
    cal0: 2,
    focus: 'balance',
    stage: null,
    done: false,
  });
  // The 19.8 months are 4 of preparation, 13.8 of building and 2 of finishing.
  expect(house.workMonths).toBeCloseTo(19.8, 12);
  expect(house.prepShare).toBeCloseTo(4 / 19.8, 12);
  expect(house.finishShare).toBeCloseTo(2 / 19.8, 12);
  expect(deadline(house)).toBe(30);
});

test('up-front costs are paid from own money first, then by the bank', () => {
  const options = { regFine: 12.5, toolCost: () => 3, designerCost: () => 20 };
  // Tools cost 3 for each of seven slots, hence 21. Of 253.5 in all, own funds cover 100 and the
  // loan 153.5.
  expect(sampleHouse({ options: { ...options, ownFunds: 100 } })).toMatchObject({
    spent: 253.5,
    costs: { plot: 200, design: 20, tools: 21, regs: 12.5 },
    cash: 0,
    debt: 153.5,
  });
});

test('a plot limits the floors, the company the queues; each queue more costs value and interest', () => {
  const [one, house] = [
    sampleHouse(),
    sampleHouse({ plot: { maxFloors: 9 }, plan: { floors: 20, phases: 5 }, options: { maxPhases: 3 } }),
  ];
  expect(house).toMatchObject({ totalFloors: 9, area: 27000, collisions: 3 });
  expect(house.plan.floors).toBe(9);
  expect(house.phases.map(({ spot }) => spot)).toEqual(['water', 'park', 'corner']);
  expect(house.rate - one.rate).toBeCloseTo(0.03);
  expect(deadline(house)).toBe(54);
  // The values of the sides are averaged, then each queue after the first takes off 0.07: 1 - 2 ×
  // 0.07 = 0.86. Two queues give 1.09 × 0.93 = 1.0137, as the next test expects.
  expect(house.valueMult).toBeCloseTo(((1.12 + 1.06 + 1.04) / 3) * 0.86);
});

test('queues overlap, and the last one ends with the house', () => {
  const { phases, phaseT, valueMult } = sampleHouse({ plan: { phases: 2 } });
  expect(phaseT).toBeCloseTo(1.5675);
  expect(valueMult).toBeCloseTo(1.0137);
  // Starts and lengths are shares of the whole build: the second queue starts at 0.3301, before
  // the first is over at 0.7337, and 0.3301 + 0.6699 = 1.
  expect(phases[0]?.len).toBeCloseTo(0.7337, 4);
  expect(phases[1]?.s).toBeCloseTo(0.3301, 4);
  expect(phases[1]?.len).toBeCloseTo(0.6699, 4);

  const reversed = sampleHouse({ plan: { phases: 2, order: [1, 0] } });
  // The order changes who is built first; a slot still names the same side.
  expect(reversed.phases.map(({ spot, slot }) => [spot, slot])).toEqual([
    ['park', 1],
    ['water', 0],
  ]);
});

test('what does not suit the class is replaced: the facade by plot and developer, the shape by the plain one', () => {
  const styleOf = (id: string, plot: number, plan = {}) =>
    sampleHouse({ id, plot: { id: plot }, plan: { style: 'glass', arch: 'round', ...plan } }).plan;
  // "p" is character 112, and comfort has three open facades: 112 mod 3 = 1.
  expect(styleOf('p', 0)).toMatchObject({ style: 'brick', archV: 'bar' });
  expect(styleOf('p', 0)).not.toHaveProperty('arch');
  // The plot id is added to the character: 112 + 1 = 113, the same sum as "q" on plot 0, and 113
  // mod 3 = 2.
  expect(styleOf('p', 1).style).toBe('duo');
  expect(styleOf('q', 0).style).toBe('duo');
  expect(styleOf('p', 0, { cls: 'business' })).toMatchObject({ style: 'glass', arch: 'round', archV: 'round' });
});

test('one plan serves any number of houses: nothing in it is written to or shared', () => {
  // Twenty floors exceed the plot's 16 and the tools name one slot only, so createProject must
  // both lower and fill in values, and may do neither in the caller's plan.
  const plan = { ...plainPlan({ phases: 3, order: [2, 0, 1], floors: 20 }), tools: { qc: 'sam' } as never };
  const before = structuredClone(plan);
  const build = () =>
    createProject({ ...newDeveloper('p', 'П'), plot: plainPlot(), plotPrice: 200 }, plan, [plainOffer]);
  const [first, second] = [build(), build()];
  expect(first).toEqual(second);
  expect(first.plan.tools).toEqual({ ...defaultStack, qc: 'sam' });
  first.plan.tools.qc = 'orvix';
  first.plan.order?.reverse();
  first.phases.pop();
  first.delays.gp = 1;
  expect(plan).toEqual(before);
  expect(second).toEqual(build());
});

test('options reach the house', () => {
  const plain = sampleHouse();
  const house = sampleHouse({
    plot: { cityMult: 1.5 },
    options: {
      monthsMult: 2,
      buildCostMult: 2,
      valueMult: 2,
      rate: 0.05,
      prepAdd: -9,
      collisionMult: 0.1,
      calMonth: 0,
    },
  });
  expect(house.buildCost).toBeCloseTo(plain.buildCost * 2 * 1.3);
  expect(house.planValue).toBeCloseTo(plain.planValue * 2 * 1.5);
  // Preparation of 4 months less 9 stops at 1 and does not go negative; the multiplier then
  // doubles all three parts.
  expect(house.workMonths).toBeCloseTo((1 + 13.8 + 2) * 2);
  // A calMonth of 0 must count as given, not fall back to the usual 2.
  expect(house).toMatchObject({ rate: 0.05, collisions: 0, cal0: 0 });
});
