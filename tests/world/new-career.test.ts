/*
 * Pins what newCareer draws from a seed and what the world looks like before its first month.
 * Everything random comes from one generator in a fixed order, so an extra or missing draw shifts
 * all that follows it. Ids of people do not come from the seed and are removed before any
 * comparison.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng } from '../../src/base/random.ts';
import { plural } from '../../src/i18n/translate.ts';
import { rollCandidates, rollStars, startingTeam } from '../../src/world/company/staff.ts';
import { listedPlots } from '../../src/world/economy/plots-for-sale.ts';
import { newCareer } from '../../src/world/new-career.ts';
import { scheduleRegulations } from '../../src/world/norms/timetable.ts';
import type { StaffMember } from '../../src/world/records/company.ts';
import { resetCatalogue } from '../../src/world/software-market/catalogue.ts';
import { cityTable } from '../../src/world/tables/cities.ts';
import { characters } from '../../src/world/tables/rivals.ts';

afterEach(resetCatalogue);

/** The ids of people come from the clock. */
const withoutIds = (people: readonly StaffMember[]) => people.map(({ id, ...person }) => person);

test('a seed always means the same country, whatever the company is called', () => {
  const [one, other] = [newCareer('Раз', 77), newCareer('Два', 77)];
  expect(other.cities).toEqual(one.cities);
  expect(other.regs).toEqual(one.regs);
  expect(withoutIds(other.player.staff)).toEqual(withoutIds(one.player.staff));
  // Stars are people with ids of their own, so they are left out here. The next test compares them
  // without ids.
  expect(other.rivals.map(({ stars, ...rival }) => rival)).toEqual(one.rivals.map(({ stars, ...rival }) => rival));
  expect(newCareer('Раз', 78).cities).not.toEqual(one.cities);
});

test('land, people, norms and stars are drawn in this order from one generator', () => {
  const world = newCareer('Проба', 5);
  const rng = makeRng(5);
  // The land uses 47 draws for each city. Skipping exactly that many brings this generator to the
  // point where newCareer starts on the staff.
  for (let i = 0; i < 47 * cityTable.length; i++) rng();
  // Each expected value below advances the shared generator, so these lines cannot be reordered or
  // removed one by one.
  expect(withoutIds(world.player.staff)).toEqual(withoutIds(startingTeam(rng)));
  expect(withoutIds(world.player.cands)).toEqual(withoutIds(rollCandidates(rng)));
  expect(world.regs).toEqual(scheduleRegulations(rng, 168));
  for (const { stars } of world.rivals) expect(withoutIds(stars)).toEqual(withoutIds(rollStars(rng)));
});

test('on the first day every city has plots for sale, and the papers count them', () => {
  const world = newCareer('Проба', 9);
  for (const { id, size } of cityTable) {
    const onSale = world.cities[id]?.map.filter(({ listed }) => listed).length;
    expect(onSale, id).toBe({ big: 4, mid: 3, small: 2 }[size]);
  }
  expect(world.news).toHaveLength(1);
  const cities = plural(cityTable.length, 'город', 'города', 'городов');
  const plots = plural(listedPlots(world).length, 'участок', 'участка', 'участков');
  expect(world.news[0]?.text).toBe(`Рынок жилья открыт: ${cities}, ${plots} на торгах`);
  expect(world.lotDigest).toBeUndefined();
  expect(world.player).toMatchObject({ cash: 600, rep: 30, regsFrom: null, over: false });
});

test('rivals are the characters, one each, and none of them has to wait longer than the others by more than 15 months', () => {
  const waits = new Set<number>();
  for (let seed = 0; seed < 40; seed++) {
    const { rivals } = newCareer('Проба', seed);
    expect(rivals.map(({ ai }) => ai)).toEqual(characters);
    // A rival without idle would add 1, which lies outside the expected range and fails the test.
    for (const { idle = 1 } of rivals) waits.add(idle);
  }
  // The expected list runs from −15 to 0. All 16 values have to turn up over the 40 seeds, so a
  // narrower range fails as well as a wider one.
  expect([...waits].sort((a, b) => a - b)).toEqual(Array.from({ length: 16 }, (_, i) => i - 15));
});
