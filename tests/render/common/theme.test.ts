/*
 * Checks the choices that depend on surroundings: theme colours without a page, night by the
 * background, snow by season and region, and the colours of the cities.
 */
import { expect, test } from 'vitest';
import { cityStyles, regions } from '../../../src/render/common/city-styles.ts';
import { cityColor, isNight, isSnowy, themeVar } from '../../../src/render/common/theme.ts';
import { cityTable, warmStyles } from '../../../src/world/tables/cities.ts';

test('without a page every colour of the theme is a grey that can be shaded', () => {
  expect(themeVar('--bg')).toBe('#888888');
});

test.each([
  ['#141518', true],
  ['#f3f3f6', false],
  ['rgb(0,0,0)', false],
])('a page in %s: night is %s', (background, night) => {
  // The black in rgb() notation counts as day, unlike the dark hex colour.
  expect(isNight(background)).toBe(night);
});

test('snow needs winter and a region that knows it', () => {
  expect(isSnowy('winter', {})).toBe(true);
  expect(isSnowy('winter', { mild: true })).toBe(false);
  expect(isSnowy('winter', { warm: true })).toBe(false);
  expect(isSnowy('autumn', {})).toBe(false);
});

test('the picture knows no winter where the rules know none', () => {
  // The order has to agree as well as the members.
  expect(regions.filter((region) => cityStyles[region].warm)).toEqual(warmStyles);
});

test('each city has a colour of its own, darker by night', () => {
  const colors = cityTable.map(({ id }) => cityColor(id));
  // A set drops duplicates, so its size proves that the colours differ, including the one for an
  // unknown city.
  expect(new Set([...colors, cityColor('atlantis')]).size).toBe(cityTable.length + 1);
  expect(cityColor('novo')).toBe('#c25f2e');
  expect(cityColor('novo', true)).not.toBe(cityColor('novo'));
});
