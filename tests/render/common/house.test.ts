/*
 * Pins down how a house gets its facade and its built height. The facade is looked up in the plan
 * first, then in the house, and failing both it is drawn from the class with a hash of the ids, so
 * the same house looks the same each time.
 */
import { expect, test } from 'vitest';
import { seededHash } from '../../../src/base/hash.ts';
import { cityStyleRow, cityStyles } from '../../../src/render/common/city-styles.ts';
import { facadeStyles } from '../../../src/render/common/facades.ts';
import { builtStoreys, facadeStyleOf, plotSpan } from '../../../src/render/common/house.ts';

test('a plot is as wide in the site view as on the map', () => {
  expect(plotSpan).toBeCloseTo(24.774193548387096, 12);
});

test('the plan decides the facade, before anything else', () => {
  const house = { id: 'r3', plot: { id: 4 }, style: 'brick' };
  expect(facadeStyleOf({ ...house, plan: { style: 'hpl' } })).toBe(facadeStyles.hpl);
  expect(facadeStyleOf(house)).toBe(facadeStyles.brick);
});

// 'constructor' and 'toString' exist on plain objects by inheritance, so a bare lookup by name
// would find a function instead of nothing.
test.each([undefined, 'constructor', 'toString', 'marble'])('a facade called %s is drawn from the class', (style) => {
  const plan = { ...(style ? { style } : {}), cls: 'business' as const };
  // The seed is 7 × 3 + 1 = 22, combined with the first letter of the id; the draw then picks one
  // of three business facades.
  const draw = seededHash(7 * 3 + 1, 'r'.charCodeAt(0));
  const expected = [facadeStyles.glass, facadeStyles.podium, facadeStyles.duo][Math.floor(draw * 3)];
  expect(facadeStyleOf({ id: 'r3', plot: { id: 7 }, plan })).toBe(expected);
});

test('a preview wears what the house of the player will wear', () => {
  for (let id = 0; id < 12; id++) {
    expect(facadeStyleOf({ plot: { id } })).toBe(facadeStyleOf({ id: 'p', plot: { id } }));
  }
});

test.each(['', undefined, 'constructor', 'atlantis'])('region %s looks like the first one', (key) => {
  expect(cityStyleRow(key)).toBe(cityStyles.ru);
});

test('a whole number of storeys stays one', () => {
  // This sum is a third but for rounding, so three times it may miss 1 by a hair, and toBe
  // forgives no difference.
  expect(builtStoreys(3, 0.1 + 0.2 + 1 / 30)).toBe(1);
  expect([builtStoreys(9, undefined), builtStoreys(9, 1), builtStoreys(10, 0.25)]).toEqual([0, 9, 2.5]);
});
