import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import type { Location, Plot } from '../../sim/records/plan.ts';
import type { Archetype, Character, Rival } from '../records/rival.ts';

/** A bid is the start price times a factor, in whole millions. */
const times = ({ startPrice }: Plot, factor: number) => roundHalfUp(startPrice * factor);

/** Bids on plots in these places, at `least` times the start price and up to `spread` more. */
const bidsOn =
  (places: readonly Location[], least: number, spread: number) =>
  (plot: Plot, rng: Rng): number | null =>
    places.includes(plot.loc) ? times(plot, least + rng() * spread) : null;

/** What each character thinks a plot is worth; null: it passes. Every rule draws only what its line shows. */
export const bidRules: Readonly<Record<Character, Archetype['bid']>> = {
  greedy: bidsOn(['ordinary', 'industry'], 1.05, 0.15),
  premium: bidsOn(['metro', 'park'], 1.3, 0.3),
  chaotic: (plot, rng) => (rng() < 0.8 ? times(plot, 1 + rng() * 0.5) : null),
  mass: bidsOn(['park', 'ordinary', 'industry'], 1.08, 0.12),
  boutique: bidsOn(['park'], 1.25, 0.2),
  state: bidsOn(['industry', 'ordinary'], 1.02, 0.1),
  tech(plot, rng) {
    if (plot.loc === 'metro' || plot.loc === 'park') return times(plot, 1.15 + rng() * 0.3);
    return rng() < 0.3 ? times(plot, 1.1) : null;
  },
};

/** Rivals bid on credit, up to this much beyond their cash. */
const bidCredit = 400;

/** What a rival could pay for a plot. */
export const bidLimit = ({ cash }: Rival): number => cash + bidCredit;

/** What a rival offers for a plot; nothing where it passes or cannot pay. */
export function affordableBid(rival: Rival, plot: Plot, rng: Rng): number | null {
  const bid = bidRules[rival.ai](plot, rng);
  return bid !== null && bid <= bidLimit(rival) ? bid : null;
}
