/*
 * Fixes the factors behind the price of a flat: place and class set the base, while markup,
 * marketing and score multiply it.
 */
import { expect, test } from 'vitest';
import {
  basePricePerM2,
  marketingFactor,
  priceResponse,
  scoreValueFactor,
} from '../../../src/sim/project/flat-price.ts';
import type { Plot } from '../../../src/sim/records/plan.ts';
import { sampleHouse } from '../sample-house.ts';

test('a higher price pays only where the house is worth it', () => {
  // The result is price times demand. At score 5 demand moves by 1.25 times the markup, so 1.2 ×
  // 0.75 = 0.9.
  expect(priceResponse(0.2, 5)).toBeCloseTo(0.9);
  expect(priceResponse(-0.1, 5)).toBeCloseTo(0.9 * 1.125);
  expect(priceResponse(0.2, 1)).toBeCloseTo(1.2 * 0.5);
  expect(priceResponse(0.2, 10)).toBeCloseTo(1.2 * 0.98);
  // Marketing stops paying at 1.03.
  expect([10, 30, 99].map((mkt) => marketingFactor({ mkt }))).toEqual([1.01, 1.03, 1.03]);
});

test('a square metre costs what the place and the class are worth', () => {
  const plot = sampleHouse().plot as Plot;
  // A missing cityMult counts as 1.
  expect(basePricePerM2({ ...plot, loc: 'ordinary', cityMult: undefined })).toBe(220);
  expect(basePricePerM2({ ...plot, loc: 'metro', cityMult: 1.5 }, 'business')).toBe(598);
});

test('a good house is worth more', () => {
  expect(scoreValueFactor(8)).toBeCloseTo(1.08);
});
