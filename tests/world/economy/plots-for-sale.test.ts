/*
 * Checks how cities get their plots, and how these come up for sale at prices that follow time and
 * market phase. A city's map is dealt once, then listing picks an unlisted plot, sets its asking
 * price and notes the city in a digest. Monthly listings go only to cities with few plots on
 * offer. Exact numbers of random draws are part of the behaviour, because a changed number would
 * shift whatever is drawn afterwards.
 */
import { expect, test } from 'vitest';
import { makeRng, rngFrom } from '../../../src/base/random.ts';
import type { Plot } from '../../../src/sim/records/plan.ts';
import { locationClasses } from '../../../src/sim/rules.ts';
import { listedPlots, listNewPlot, makeCityPlots, newListings } from '../../../src/world/economy/plots-for-sale.ts';
import type { MarketPhase, World } from '../../../src/world/records/world.ts';
import { cityById, cityTable } from '../../../src/world/tables/cities.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { sampleWorld } from '../company/sample-company.ts';

/** A world of these cities; no plot is for sale yet. */
function country(ids: readonly string[], fields: Partial<World> = {}): World {
  // Each city starts from the same seed, so its map does not depend on which other cities are in
  // the world.
  const cities = ids.map((id) => {
    const city = cityById(id) as (typeof cityTable)[number];
    return [id, { id, map: makeCityPlots(city, makeRng(1)), built: [] }];
  });
  return sampleWorld({}, { cities: Object.fromEntries(cities), ...fields });
}

test('every city deals out its twelve plots within its own limits, with 47 draws', () => {
  for (const city of cityTable) {
    const [rng, counter] = [makeRng(7), makeRng(7)];
    const plots = makeCityPlots(city, rng);
    for (let i = 0; i < 47; i++) counter();
    // Both generators share a seed, so equal next values mean that dealing the plots used 47
    // draws.
    expect(rng()).toBe(counter());

    const counts = { metro: 0, park: 0, ordinary: 0, industry: 0 };
    plots.forEach((plot, id) => {
      counts[plot.loc] += 1;
      const [lowest, highest] = locationClasses[plot.loc].price;
      // Prices are rounded to fives, which can carry them half a step, 2.5, past the limits.
      expect(plot.startPrice).toBeGreaterThanOrEqual(lowest * city.land - 2.5);
      expect(plot.startPrice).toBeLessThanOrEqual(highest * city.land + 2.5);
      expect(plot.startPrice % 5).toBe(0);
      expect(city.floors).toContain(plot.maxFloors);
      // The plots lie in a grid four wide: plot 6 stands at x 2, y 1.
      expect(plot).toMatchObject({ id, x: id % 4, y: Math.floor(id / 4), city: city.id, cityMult: city.mult });
      expect(plot.title).toMatch(new RegExp(`^${city.streets[id % 8]}, \\d+$`));
    });
    expect(counts).toEqual(city.locs);
  }
});

// Numbers run from 2 to 140, and the one after 140 is 2 again. With eight streets for twelve
// plots, the last four meet a number already taken.
test.each([
  [0, 2, 3],
  [0.999, 140, 2],
])('of two plots that draw one number of a street, the second takes the next one (draw %d)', (draw, first, second) => {
  for (const city of cityTable) {
    const numbers = makeCityPlots(
      city,
      rngFrom(() => draw),
    ).map(({ title }) => Number(title?.split(', ')[1]));
    expect(numbers).toEqual([...Array(8).fill(first), ...Array(4).fill(second)]);
  }
});

const phase = (name: MarketPhase) => ({ phase: name, since: 0, until: 30, next: null });

test.each<[MarketPhase, number]>([
  ['norm', 200],
  ['boom', 240],
  ['crisis', 140],
])('in a phase of %s a plot worth 200 is put up for %d', (name, price) => {
  const world = country(['carr'], { month: 1, marketCycle: phase(name) });
  const city = world.cities.carr as World['cities'][string];
  // All plots get one price, so it does not matter which of them is drawn.
  for (const plot of city.map) plot.startPrice = 200;
  const plot = listNewPlot(world, city, makeRng(1));
  // basePrice keeps the value before the market is applied, while startPrice becomes the asking
  // price. Month 1 adds a third of a percent, which rounding to fives removes.
  expect(plot).toMatchObject({ listed: true, listedAt: 1, basePrice: 200, startPrice: price });
  expect(listedPlots(world)).toEqual([plot]);
  expect(world.lotDigest).toEqual(['carr']);
});

test('a plot that comes back is priced from its first listing, and never below 5', () => {
  const world = country(['carr'], { month: 120, marketCycle: phase('crisis') });
  const city = world.cities.carr as World['cities'][string];
  // The base price wins over the later 900; otherwise repeated listings would pile one market
  // factor on another. The product of 196 is rounded to 195.
  city.map = [{ ...(city.map[0] as Plot), basePrice: 200, startPrice: 900 }];
  // 200 × 1.4 × 0.7
  expect(listNewPlot(world, city, makeRng(1), true)?.startPrice).toBe(195);
  // The fourth argument keeps the returning plot out of the digest.
  expect(world.lotDigest).toBeUndefined();
  // The only plot is already listed, so there is nothing left to offer.
  expect(listNewPlot(world, city, makeRng(1))).toBeUndefined();

  city.map = [{ ...(city.map[0] as Plot), basePrice: 1, listed: false }];
  expect(listNewPlot(world, city, makeRng(1))?.startPrice).toBe(5);
});

test('new plots come to cities that have few, and the others draw nothing', () => {
  const world = country(['novo', 'carr', 'mizu']);
  for (const plot of world.cities.carr?.map.slice(0, 3) ?? []) plot.listed = true;
  const sold = world.cities.novo?.map[0] as Plot;
  // An owned plot is no longer on offer even though it is marked as listed, so this city still
  // counts as having few.
  Object.assign(sold, { listed: true, owner: 'greedy' });

  // One draw for each of the two cities, and one for the plot of the first.
  const draws = [0.119, 0.5, 0.07, 0.123];
  const rng = scriptedRng(...draws);
  newListings(world, rng);
  // The fourth value is still waiting, so exactly three were used and the city with three plots on
  // offer drew nothing.
  expect(rng()).toBe(0.123);
  expect(world.lotDigest).toEqual(['novo']);
  expect(listedPlots(world).map((plot) => plot.city)).toEqual(['novo', 'carr', 'carr', 'carr']);
  expect(listedPlots(world)).not.toContain(sold);
});
