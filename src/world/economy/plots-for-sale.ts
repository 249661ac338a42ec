import { cycle } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { type Rng, shuffle } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import type { Location, Plot } from '../../sim/records/plan.ts';
import { locationClasses } from '../../sim/rules.ts';
import type { CityEntry, World } from '../records/world.ts';
import { type City, cityById } from '../tables/cities.ts';
import { plotSupply } from '../tables/economy.ts';
import { currentPhase, landIndex } from './indices.ts';

const columns = 4;
const plotsPerCity = 12;

/** Start prices are multiples of 5 million. */
const toPriceStep = (price: number) => roundHalfUp(price / 5) * 5;

/** The streets of a city take turns at its plots. */
export const streetAddress = ({ streets }: City, plot: number, house: number): string =>
  translate('{street}, {house}', { street: translate(cycle(streets, plot)), house });

const houseNumbers = [2, 140] as const;

/** The number that was drawn, or the next one that no other plot of the street has. */
function takeNumber(street: string, drawn: number, taken: Set<string>): number {
  const [first, last] = houseNumbers;
  let house = drawn;
  while (taken.has(`${street}, ${house}`)) house = house < last ? house + 1 : first;
  taken.add(`${street}, ${house}`);
  return house;
}

/** A city's twelve plots, none of them for sale yet. */
export function makeCityPlots(city: City, rng: Rng): Plot[] {
  const dealt = Object.entries(city.locs).flatMap(([loc, count]) => Array<Location>(count).fill(loc as Location));
  const locations = Array.from({ length: plotsPerCity }, (_, i) => dealt[i] ?? 'ordinary');
  const taken = new Set<string>();
  return shuffle(locations, rng).map((loc, id) => {
    // House number, price, height: the order of draws is part of what a seed means.
    const house = takeNumber(cycle(city.streets, id), rng.int(...houseNumbers), taken);
    const title = streetAddress(city, id, house);
    const startPrice = toPriceStep(rng.int(...locationClasses[loc].price) * city.land);
    const maxFloors = rng.pick(city.floors);
    return {
      id,
      x: id % columns,
      y: Math.floor(id / columns),
      loc,
      city: city.id,
      cityMult: city.mult,
      title,
      startPrice,
      maxFloors,
      owner: null,
      listed: false,
    };
  });
}

const isForSale = (plot: Plot) => plot.listed === true && !plot.owner;

/** Every plot that can be bought now, city by city. */
export const listedPlots = (world: World): Plot[] =>
  Object.values(world.cities).flatMap((city) => city.map.filter(isForSale));

/**
 * Puts one of the city's free plots up for auction, at today's price; nothing when none is left.
 * `initial` keeps it out of the half-year digest.
 */
export function listNewPlot(world: World, city: CityEntry, rng: Rng, initial = false): Plot | undefined {
  const free = city.map.filter((plot) => !plot.listed && !plot.owner);
  if (free.length === 0) return undefined;

  const plot = rng.pick(free);
  plot.listed = true;
  plot.listedAt = world.month;
  plot.basePrice ??= plot.startPrice;
  const today = plot.basePrice * landIndex(world, city.id) * (1 + currentPhase(world).land);
  plot.startPrice = Math.max(5, toPriceStep(today));

  if (!initial) {
    world.lotDigest ??= [];
    world.lotDigest.push(city.id);
  }
  return plot;
}

/** A month of new offers. A city that has enough for sale draws nothing. */
export function newListings(world: World, rng: Rng): void {
  for (const city of Object.values(world.cities)) {
    const { most, chance } = plotSupply[cityById(city.id)?.size ?? 'small'];
    if (city.map.filter(isForSale).length >= most) continue;
    if (rng() < chance) listNewPlot(world, city, rng);
  }
}
