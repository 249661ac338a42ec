import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import {
  expertPick,
  formatAmount,
  formatNumber,
  formatPercent,
  officialPick,
  seededPick,
  sourcePick,
} from '../../../src/world/news/wording.ts';
import { newsExperts, newsOfficials, newsSources } from '../../../src/world/tables/news-voices.ts';

test('a choice stands for a career, a month and a key', () => {
  const list = [...'abcdefg'];
  const pick = (seed: number, month: number, key: string) => seededPick({ seed, month }, key, list);
  expect(pick(5, 3, 'x')).toBe(pick(5, 3, 'x'));
  expect(seededPick(undefined, 'x', list)).toBe(pick(0, 0, 'x'));
  for (const others of [
    list.map((_, i) => pick(i, 3, 'x')),
    list.map((_, i) => pick(5, i, 'x')),
    list.map((key) => pick(5, 3, key)),
  ]) {
    expect(new Set(others).size).toBeGreaterThan(2);
  }
});

test('in the course of a career everybody gets a word in', () => {
  const months = Array.from({ length: 168 }, (_, month) => ({ seed: 1, month }));
  const heard = (pick: (edition: { seed: number; month: number }) => unknown) => new Set(months.map(pick)).size;
  expect(heard((edition) => sourcePick(edition, 'cw'))).toBe(newsSources.length);
  expect(heard((edition) => expertPick(edition, 'cw'))).toBe(newsExperts.length);
  expect(heard((edition) => officialPick(edition, 'cw'))).toBe(newsOfficials.length);
});

test.each<[Lang, number, number, string]>([
  ['ru', 1500, 1, '1 500,0'],
  ['ru', -1500, 0, '-1 500'],
  ['ru', 1234567.25, 1, '1 234 567,3'],
  ['ru', Number.NaN, 1, '0,0'],
  ['ru', -0.2, 0, '0'],
  ['en', 1500, 1, '1,500.0'],
  ['zh', 1500, 1, '1,500.0'],
  ['ja', 999.5, 0, '1,000'],
  ['de', 1500, 1, '1.500,0'],
])('in %s %f with %i decimals is %s', (language, value, decimals, text) => {
  expect(inLanguage(language, () => formatNumber(value, decimals))).toBe(text);
});

test('small amounts and broken shares show a decimal', () => {
  expect([9.94, 10, 240.4, -3].map(formatAmount)).toEqual(['9,9', '10', '240', '-3,0']);
  expect([0.015, 0.02, 0.07, 0.29, 0.115].map(formatPercent)).toEqual(['1,5', '2', '7', '29', '11,5']);
});
