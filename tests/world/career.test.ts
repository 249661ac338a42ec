/*
 * Plays whole careers from fixed seeds through playCareer and judges the world that comes back.
 * The first test also hands in a check of plot ownership through onMonth, so that the plots are
 * judged while the career runs and not just at its end. The other two compare cash and side jobs
 * between kinds of player and seeds. The catalogue is shared state outside the world, hence the
 * reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import type { World } from '../../src/world/records/world.ts';
import { resetCatalogue } from '../../src/world/software-market/catalogue.ts';
import { type PlayerKind, playCareer } from '../../tools/career/play.ts';
import { oddPlaces } from '../plain-data.ts';

afterEach(resetCatalogue);

/** Everybody who builds or has built, with the plot; a plot that waits for its rival is among them. */
function holders({ cities, rivals, player }: World) {
  const built = Object.values(cities).flatMap((city) => city.built);
  // An active project may be null, and the empty list makes flatMap drop it.
  const building = [...rivals, player].flatMap(({ active }) => active ?? []);
  const waiting = rivals.flatMap(({ id, next }) => (next ? [{ id, plot: next.plot }] : []));
  return [...built, ...building, ...waiting];
}

/** Each plot that somebody holds is held by its owner, and by nobody else. */
function expectOneOwner(world: World): void {
  const held = holders(world);
  const owned = Object.values(world.cities).flatMap(({ map }) => map.filter(({ owner }) => owner));
  // The sets find a plot that has a holder but no owner, or the reverse. They hide a plot that is
  // held twice, which the comparison of lengths then reveals.
  expect(new Set(held.map(({ plot }) => plot))).toEqual(new Set(owned));
  expect(held.length).toBe(owned.length);
  expect(held.filter(({ id, plot }) => plot?.owner !== id || plot.listed)).toEqual([]);
}

const careers: [PlayerKind, number][] = [
  ['shrewd', 1],
  ['ordinary', 2],
  ['careless', 4],
];

test.each(careers)('the career of the %s player, seed %i, runs to its end in good order', (player, seed) => {
  const world = playCareer(seed, { player, onMonth: expectOneOwner });
  expect(world.player.over).toBe(true);
  // A career ends by bankruptcy or after 168 months, which is 14 years.
  expect(world.player.bankrupt || world.month >= 168).toBe(true);
  expect(oddPlaces(world).filter((place) => !place.includes('.ai.'))).toEqual([]);

  const { history } = world.player;
  expect(history.length).toBeGreaterThan(3);
  // The player's own houses are taken off, so more than 20 must come from others.
  expect(world.releases.length - history.length).toBeGreaterThan(20);
});

test('it pays to think: the same country makes one player rich and another one not', () => {
  const careful = playCareer(3, { player: 'ordinary' }).player;
  expect(careful).toMatchObject({ bankrupt: false });
  expect(careful.cash).toBeGreaterThan(5000);
  expect(Object.keys(careful.skills).length).toBeGreaterThan(5);
  // Several, since any one of them may be lucky.
  const careless = [1, 2, 3, 4, 5].map((seed) => playCareer(seed, { player: 'careless' }).player.cash);
  // With 6000 for the ordinary player, even the luckiest careless one must stay below 1500.
  expect(Math.max(...careless)).toBeLessThan(careful.cash / 4);
});

test('who has no plot works for others, though not everybody ever lacks one', () => {
  const hasWorked = (seed: number) => Boolean(playCareer(seed, { player: 'ordinary' }).player.gigsDone);
  expect([3, 4, 5, 6, 7].some(hasWorked)).toBe(true);
});
