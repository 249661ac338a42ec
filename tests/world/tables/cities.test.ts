/*
 * Guards the table of cities: plots and streets per city, names that stay distinct in five
 * languages, and what the lookups give for an unknown id. Most expectations carry the city's id
 * beside the value, so that a failure tells which row is wrong.
 */
import { expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { cityById, cityName, cityStyle, cityTable } from '../../../src/world/tables/cities.ts';

test('every city deals out twelve plots in eight streets of its own', () => {
  for (const { id, locs, streets } of cityTable) {
    // The order of the keys counts too, since arrays are compared place by place.
    expect([id, Object.keys(locs)]).toEqual([id, ['metro', 'park', 'ordinary', 'industry']]);
    expect([id, Object.values(locs).reduce((sum, count) => sum + count)]).toEqual([id, 12]);
    expect([id, streets.length]).toEqual([id, 8]);
  }
  const all = cityTable.flatMap(({ streets }) => streets);
  expect(new Set(all).size).toBe(all.length);
});

test.each<Lang>(['ru', 'en', 'zh', 'de', 'ja'])(
  'no two cities and no two streets of a city share a name in %s',
  (language) => {
    inLanguage(language, () => {
      expect(new Set(cityTable.map(({ id }) => cityName(id))).size).toBe(cityTable.length);
      for (const { id, streets } of cityTable) {
        // Two different streets may become one in translation, so the names are compared again
        // after it.
        expect([id, new Set(streets.map((street) => translate(street))).size]).toEqual([id, streets.length]);
      }
    });
  },
);

test('only the islands cost more to build on, and an unknown city stands for itself', () => {
  // The defaults stand for a mainland city, so a row may leave these fields out.
  for (const { id, island = false, isle, isleR = 0, build = 1 } of cityTable) {
    expect([id, !!isle, isleR > 0, build > 1]).toEqual([id, island, island, island]);
  }
  expect([cityName('atlantis'), cityStyle('atlantis'), cityById('atlantis')]).toEqual(['atlantis', 'ru', undefined]);
  expect([cityById('constructor'), cityStyle('holz')]).toEqual([undefined, 'de']);
});
