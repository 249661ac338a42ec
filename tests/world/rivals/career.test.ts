/*
 * Plays the whole game without a player and checks that the world stays consistent. One generator
 * feeds the maps, the listings and every move of the rivals, so the seed and the order of the
 * calls decide the entire course. Afterwards the test matches houses against plots and releases
 * against histories, and then runs the same seed again to compare the stories.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { listNewPlot, makeCityPlots, newListings } from '../../../src/world/economy/plots-for-sale.ts';
import type { World } from '../../../src/world/records/world.ts';
import { rivalMonth } from '../../../src/world/rivals/month.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { cityTable } from '../../../src/world/tables/cities.ts';
import { characters } from '../../../src/world/tables/rivals.ts';
import { countryOf, sampleRival } from './sample-rival.ts';

// The catalogue is shared by the whole module and is rebuilt for a world below, so it has to be
// put back after a test.
afterEach(resetCatalogue);

/** Fourteen years among rivals alone. */
function rivalsAmongThemselves(seed: number): World {
  const rng = makeRng(seed);
  // The poorer half of them lives dangerously.
  const rivals = characters.map((ai, i) => sampleRival(ai, { cash: 220 + 200 * i }));
  const cities = Object.fromEntries(
    cityTable.map((city) => [city.id, { id: city.id, map: makeCityPlots(city, rng), built: [] }]),
  );
  const world = countryOf(rivals, [], { month: 0, cities });
  rebuildCatalogue(world);
  // Each city needs a first plot on offer, since the rivals move before newListings is called for
  // the first time.
  for (const city of Object.values(cities)) listNewPlot(world, city, rng);
  while (world.month < 168) {
    // The month advances before anybody moves, so the months played are 1 to 168.
    world.month += 1;
    for (const rival of world.rivals) rivalMonth(world, rival, rng);
    newListings(world, rng);
  }
  return world;
}

test('rivals build for fourteen years, each plot belongs to one of them, and a seed tells the same story again', () => {
  for (const seed of [1, 2, 3]) {
    const world = rivalsAmongThemselves(seed);
    const { rivals, releases, cities } = world;
    expect(releases.length).toBeGreaterThan(15);
    expect(rivals.flatMap(({ history }) => history).length).toBe(releases.length);
    expect(rivals.filter(({ cash }) => !Number.isInteger(cash))).toEqual([]);

    // Finished houses and those under construction together; a rival without a house adds an empty
    // list and so disappears.
    const builders = [...Object.values(cities).flatMap(({ built }) => built), ...rivals.flatMap((r) => r.active ?? [])];
    const taken = Object.values(cities).flatMap(({ map }) => map.filter(({ owner }) => owner));
    // Plots are compared as objects, so two houses on one plot would make the set smaller than the
    // list.
    expect(new Set(builders.map(({ plot }) => plot)).size).toBe(builders.length);
    expect(taken.length).toBe(builders.length);
    // Owner and builder must agree, and a plot that has been built on may not remain for sale.
    expect(builders.every(({ id, plot }) => plot?.owner === id && !plot.listed)).toBe(true);

    // The second run has to rebuild the catalogue for its own new world, otherwise the state left
    // by the first would leak into it.
    const again = rivalsAmongThemselves(seed);
    expect([again.releases, again.newsQ, again.news]).toEqual([releases, world.newsQ, world.news]);
  }
});
