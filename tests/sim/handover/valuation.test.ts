import { expect, test } from 'vitest';
import { finalValuation } from '../../../src/sim/handover/valuation.ts';
import type { Flat } from '../../../src/sim/records/handover.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { sampleHouse } from '../sample-house.ts';

const flat = (st: Flat['st']): Flat => ({ st, defects: 1, buyer: 'normal' });

function settled(change: Partial<Project> = {}): Project {
  const house = sampleHouse();
  Object.assign(house, { month: 30, spent: 1000, cash: 900, costs: {}, stats: null, lateDefects: 0 }, change);
  finalValuation(house);
  return house;
}

test('a troubled house comes out to the last digit', () => {
  const house = settled({
    month: 33,
    lateDefects: 10,
    priceSum: 0.4,
    priceN: 4,
    mkt: 10,
    flats: [flat('claim'), flat('court'), flat('court'), flat('remarks')],
  });
  expect(house.costs).toEqual({ fixLate: 40, courts: 18, penalty: 18 });
  expect(house).toMatchObject({
    done: true,
    claims: 1,
    courts: 2,
    overdue: 3,
    score: 5,
    quality: 0.96,
    priceKEff: 0.1,
  });
  expect(house.priceRev).toBeCloseTo(0.9625, 12);
  expect(house.value).toBeCloseTo(2476.072368, 6);
  expect(house.profit).toBeCloseTo(1400.072368, 6);
  expect(house.log.map(({ text }) => text)).toEqual([
    'Дольщики подали в суд: исков 2, претензий без суда 1',
    'Сдан на 33 мес., оценка 2\u00a0476 млн Ŧ, прибыль 1\u00a0400 млн Ŧ',
  ]);
});

test('a house in time and without defects pays nothing more; a first one half the penalty', () => {
  expect(settled()).toMatchObject({ spent: 1000, overdue: 0, quality: 1, claims: 0, courts: 0 });
  expect(settled({ month: 34, first: true }).costs.penalty).toBe(12);
});

test('defects cost a quarter of the value at most, and less after a digital handover', () => {
  expect(settled({ lateDefects: 90 }).quality).toBe(0.75);
  const digital = sampleHouse({ plan: { tools: { handover: 'kontur' } as never } });
  digital.hiddenDefects = 50;
  finalValuation(digital);
  expect(digital).toMatchObject({ lateDefects: 50, quality: 1 - 0.004 * 50 * 0.8 });
  expect(digital.costs.fixLate).toBeCloseTo(160);
});

test('place, class and city make the price', () => {
  const worth = (loc: 'metro' | 'ordinary', cls: 'comfort' | 'business', cityMult?: number) => {
    const house = sampleHouse({ plot: { loc, cityMult }, plan: { cls, style: 'podium' } });
    Object.assign(house, { stats: null, valueMult: 1 });
    finalValuation(house);
    return house.value as number;
  };
  expect(worth('metro', 'business', 1.2) / worth('ordinary', 'comfort')).toBeCloseTo(1.25 * 1.45 * 1.2);
});
