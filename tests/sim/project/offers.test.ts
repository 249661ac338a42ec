/*
 * Covers what a plan can choose from and what each choice brings: contractor offers drawn at
 * random, design options open by class and level, their joint factors, and the materials that
 * follow. Only the offers need a generator, and its fixed seed makes the counts repeatable; the
 * rest is plain arithmetic on the plan.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { contractorOffers } from '../../../src/sim/project/contractors.ts';
import { billOfMaterials, defaultFacade, designCombo, optionAvailable } from '../../../src/sim/project/design.ts';
import { crownOptions, facadeOptions, shapeOptions } from '../../../src/sim/project/design-options.ts';
import { plainPlan } from '../sample-house.ts';

test('the dearer of three contractors is the faster one, and mostly what it seems to be', () => {
  const traits = { cheap: { saver: 0 }, dear: { solid: 0 } } as Record<string, Record<string, number>>;
  const rng = makeRng(11);
  for (let i = 0; i < 1000; i++) {
    const [cheap, middle, dear] = contractorOffers(rng);
    if (!cheap || !middle || !dear) throw new Error('three offers expected');
    const prices = [cheap.priceMult, middle.priceMult, dear.priceMult];
    // Without a comparator toSorted compares as text, which agrees with number order between 0.98
    // and 1.03. Equal prices pass too.
    expect(prices).toEqual(prices.toSorted());
    expect(prices.every((price) => price >= 0.98 && price <= 1.03 && Math.round(price * 100) / 100 === price)).toBe(
      true,
    );
    expect([cheap.months, middle.months, dear.months]).toEqual([1.05, 1, 0.92]);
    for (const [who, { trait }] of Object.entries({ cheap, dear })) {
      const counts = traits[who] as Record<string, number>;
      counts[trait] = (counts[trait] ?? 0) + 1;
    }
  }
  // 60 in 100 by habit, and a quarter of the rest by chance.
  expect(traits.cheap?.saver).toBeGreaterThan(650);
  expect(traits.cheap?.saver).toBeLessThan(750);
  expect(traits.dear?.solid).toBeGreaterThan(650);
  expect(traits.dear?.solid).toBeLessThan(750);
});

test('an option needs its class and its level', () => {
  expect(optionAvailable(facadeOptions, 'stone', 'business', 9)).toBe(false);
  expect(optionAvailable(facadeOptions, 'stone', 'business', 10)).toBe(true);
  expect(optionAvailable(facadeOptions, 'stone', 'comfort')).toBe(false);
  // A name that every object inherits must not pass for an option.
  expect(optionAvailable(facadeOptions, 'toString', 'comfort')).toBe(false);
  expect(optionAvailable(shapeOptions, undefined, 'comfort')).toBe(false);
  expect(optionAvailable(crownOptions, 'crown', 'comfort', 7)).toBe(true);
  expect([defaultFacade('business'), defaultFacade('comfort')]).toEqual(['podium', 'duo']);
});

test('facade, shape, crown and balconies multiply', () => {
  const combo = designCombo({ cls: 'business', style: 'glass', arch: 'podium', crown: 'crown', balc: 'french' });
  expect(combo.cost).toBeCloseTo(1.2015, 4);
  expect(combo.months).toBeCloseTo(1.0924, 4);
  expect(combo.value).toBeCloseTo(1.0507, 4);
  expect(combo.stat.p).toBeCloseTo(1.5163, 4);
  expect(combo.stat.t).toBe(1.1);
  expect(combo.stat.c).toBeCloseTo(1.0055, 4);
  // Scales that no option touches are left out, not set to 1.
  expect(Object.keys(combo.stat).sort()).toEqual(['c', 'p', 't']);

  // An unknown facade does not throw. The result has the p of 1.1 that the comfort default, duo,
  // gives, and absent options change nothing.
  expect(designCombo({ cls: 'comfort', style: 'no such facade' })).toEqual({
    cost: 1,
    months: 1,
    value: 1,
    stat: { p: 1.1 },
  });
});

test('the bill of materials follows the facade, the floors and the queues', () => {
  // Concrete is 0.42 and steel 0.045 per square metre, a panel covers 18 m², windows are 16 per
  // floor and queue, and a trip carries 8 m³: 7560 / 8 = 945.
  expect(billOfMaterials(plainPlan({ style: 'panel', floors: 9, phases: 2 }), 18000)).toEqual([
    ['Бетон', 7560, 'м³'],
    ['Арматура', 810, 'т'],
    ['Панели', 1000, 'шт.'],
    ['Окна', 288, 'шт.'],
    ['Лифты', 2, 'шт.'],
    ['Рейсы бетоновозов', 945, ''],
  ]);
  const [, , wall, , lifts] = billOfMaterials(plainPlan({ floors: 10, phases: 2 }), 20000);
  expect(wall).toEqual(['Газоблок', 1800, 'м³']);
  // Nine floors needed one lift per queue; ten need two, so two queues have 4.
  expect(lifts?.[1]).toBe(4);
});
