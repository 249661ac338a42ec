/*
 * Deals a fixed mix of locations at random over a grid, drawing each plot's start price and floor
 * limit from the same generator.
 */
import { type Rng, shuffle } from '../../base/random.ts';
import type { Location, Plot } from '../records/plan.ts';
import { locationClasses } from '../rules.ts';

const locations: readonly Location[] = [
  'metro',
  'metro',
  'park',
  'park',
  'park',
  'ordinary',
  'ordinary',
  'ordinary',
  'ordinary',
  'industry',
  'industry',
  'industry',
];

/** The twelve plots of a single round: four columns, three rows. */
export function makePlotGrid(rng: Rng): Plot[] {
  // Ids are given after the shuffle and must equal the array index, because `pickAuctionPlots`
  // looks plots up by it; id 7 gives x 3, y 1.
  return shuffle([...locations], rng).map((loc, id) => ({
    id,
    x: id % 4,
    y: Math.floor(id / 4),
    loc,
    startPrice: rng.int(...locationClasses[loc].price),
    maxFloors: rng.pick([9, 12, 12, 16]),
    owner: null,
  }));
}
