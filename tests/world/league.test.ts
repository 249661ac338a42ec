/*
 * Builds small worlds by hand and checks how a company is valued, and how valueLeague then ranks
 * the player and the rivals by that value.
 */
import { expect, test } from 'vitest';
import { companyValue, companyValueTotal, valueLeague } from '../../src/world/league.ts';
import type { Release } from '../../src/world/records/news.ts';
import type { Rival } from '../../src/world/records/rival.ts';
import { sampleWorld } from './company/sample-company.ts';
import { formerHouse } from './releases/finished-house.ts';

const rival = (id: string, cash: number, out = false): Rival => ({
  id,
  ai: 'tech',
  name: id,
  full: `ГК «${id}»`,
  cash,
  rep: 30,
  active: null,
  history: [],
  out,
  stars: [],
});

const house = (who: string, score: number): Release => ({ ...formerHouse(), who, score });

test('a company is worth its money, its houses and its name', () => {
  const tail = { jk: '', left: 40.4, total: 90, per: 10, months: 9, disc: 1 };
  const world = sampleWorld(
    { cash: 500.2, tailCash: 20, tails: [tail, tail], rep: 42 },
    { releases: [house('p', 7.5), house('atlas', 9), house('p', 6.1)], rivals: [rival('atlas', 700)] },
  );
  // Each part is rounded to a whole number: cash 500.2 + 20 gives 520, and two tails of 40.4 give
  // 81. A point of score is worth 40, so (7.5 + 6.1) × 40 = 544, and a point of reputation is
  // worth 5, so 42 × 5 = 210.
  expect(companyValue(world)).toEqual({ cash: 520, tails: 81, houses: 544, rep: 210, total: 1355 });
  expect(companyValue(world, 'atlas')).toEqual({ cash: 700, tails: 0, houses: 360, rep: 150, total: 1210 });
  // An id that belongs to no company is worth 0 instead of throwing.
  expect(['p', 'atlas', 'nobody'].map((id) => companyValueTotal(world, id))).toEqual([1355, 1210, 0]);
});

test('the league: who is out stands last, and the player before equals', () => {
  const world = sampleWorld(
    { cash: 600, rep: 30 },
    {
      rivals: [rival('gone', 9000, true), rival('equal', 600), rival('rich', 800), rival('builder', 100)],
      releases: [house('builder', 8), house('builder', 7.5)],
    },
  );
  const league = valueLeague(world);
  // Value decides only among those still in business: 'gone' has 9150 and yet comes last.
  // 'builder' gets 100 + 15.5 × 40 + 150 = 870.
  expect(league.map(({ id, value }) => [id, value])).toEqual([
    ['rich', 950],
    ['builder', 870],
    ['p', 750],
    ['equal', 750],
    ['gone', 9150],
  ]);
  expect(league[1]).toMatchObject({ n: 2, avg: 7.8, out: false });
  expect(league[2]).toMatchObject({ name: 'Проба', me: true, n: 0, avg: 0 });

  // Bankruptcy puts the player behind even the rival who is out.
  world.player.bankrupt = true;
  expect(valueLeague(world).map(({ id }) => id)).toEqual(['rich', 'builder', 'equal', 'gone', 'p']);
});
