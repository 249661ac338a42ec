/*
 * Follows money, delays and approval time on one house per test; each call changes that house, so
 * the expected values depend on the order of calls.
 */
import { expect, test } from 'vitest';
import { addDelay, approvalTime, spend } from '../../../src/sim/project/ledger.ts';
import { sampleHouse } from '../sample-house.ts';

test('cash pays first, then the loan; money that comes in never repays it', () => {
  const house = sampleHouse();
  spend(house, 400, 'construction');
  // Cash was 370, so 30 of the 400 is borrowed.
  expect(house).toMatchObject({ cash: 0, debt: 30, spent: 630 });
  spend(house, -50, 'trickGain');
  expect(house).toMatchObject({ cash: 50, debt: 30, spent: 580 });
  // Without a cause the sum goes under "other".
  spend(house, 20);
  expect(house.costs).toEqual({ plot: 200, design: 30, tools: 0, construction: 400, trickGain: -50, other: 20 });
});

test('delays are booked by cause, time gained is not', () => {
  const house = sampleHouse({ plan: { tools: { ksp: 'orvix' } as never }, options: { delayMult: 0.5 } });
  addDelay(house, 1, 'gp');
  addDelay(house, 1, 'weather');
  addDelay(house, -0.3, 'weather');
  // The gp month is cut twice, 1 × 0.5 × 0.8; the 0.3 gained is not scaled and lowers only the
  // total: 0.4 + 0.5 - 0.3 = 0.6.
  expect(house.delays).toEqual({ gp: 0.4, weather: 0.5 });
  expect(house.delay).toBeCloseTo(0.6);
});

test('approvals are slow until the document system works, and again once it is broken', () => {
  const house = sampleHouse({ plan: { tools: { sod: 'svoy', ai: 'dokii' } as never } });
  const at = (month: number) => {
    house.month = month;
    return approvalTime(house);
  };
  expect(at(2)).toBeCloseTo(1.5 * 0.9);
  expect(at(3)).toBeCloseTo(1.2 * 0.9);
  house.sodBroken = true;
  expect(at(4)).toBeCloseTo(1.5 * 0.9);
});
