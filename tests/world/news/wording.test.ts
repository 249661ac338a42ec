/*
 * Checks that the voices quoted in the news are picked repeatably and yet vary. The first test
 * drives the general picker with a list of seven letters; the second runs the three pickers bound
 * to tables through 168 months of one career and counts the different results.
 */
import { expect, test } from 'vitest';
import { expertPick, officialPick, seededPick, sourcePick } from '../../../src/world/news/wording.ts';
import { newsExperts, newsOfficials, newsSources } from '../../../src/world/tables/news-voices.ts';

test('a choice stands for a career, a month and a key', () => {
  const list = [...'abcdefg'];
  const pick = (seed: number, month: number, key: string) => seededPick({ seed, month }, key, list);
  expect(pick(5, 3, 'x')).toBe(pick(5, 3, 'x'));
  // Without an edition, seed and month both count as 0.
  expect(seededPick(undefined, 'x', list)).toBe(pick(0, 0, 'x'));
  for (const others of [
    list.map((_, i) => pick(i, 3, 'x')),
    list.map((_, i) => pick(5, i, 'x')),
    list.map((key) => pick(5, 3, key)),
  ]) {
    // Each list varies one argument and holds the other two, so ignoring any of the three would
    // leave a single pick.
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
