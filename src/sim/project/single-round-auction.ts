import { type Rng, shuffle } from '../../base/random.ts';
import type { Location, Plot } from '../records/plan.ts';
import type { Developer } from '../records/project.ts';

const auctionsInRound = 3;

/** The plots that come under the hammer in a single round, in this order. */
export function pickAuctionPlots(plots: readonly Plot[], rng: Rng): Plot[] {
  const ids = shuffle(
    plots.map((plot) => plot.id),
    rng,
  );
  return ids.slice(0, auctionsInRound).map((id) => plots[id] as Plot);
}

export interface Bid {
  dev: Developer;
  /** Millions; null for a pass. */
  amount: number | null;
}

function giveTo(developer: Developer, plot: Plot, price: number): void {
  developer.plot = plot;
  developer.plotPrice = price;
  plot.owner = developer.id;
}

/** Sealed bids: the highest wins and pays what it offered. Without a valid bid the plot stays free. */
export function resolveSealedBids(plot: Plot, bids: readonly Bid[], rng: Rng): Bid | null {
  const valid = bids.filter(
    (bid): bid is Bid & { amount: number } => bid.amount !== null && bid.amount >= plot.startPrice && !bid.dev.plot,
  );
  // Equal bids are settled by lot: one draw for each comparison.
  const [winner, next] = valid.sort((a, b) => b.amount - a.amount || rng() - 0.5);
  if (!winner) return null;
  giveTo(winner.dev, plot, winner.amount);
  winner.dev.enoughBid = next?.amount ?? plot.startPrice;
  return winner;
}

const leftoverLocation: Location = 'industry';

/** Whoever won nothing gets the cheapest plot that nobody wanted, by the industrial zone if there is one. */
export function assignLeftoverPlots(plots: readonly Plot[], developers: readonly Developer[]): void {
  for (const developer of developers) {
    if (developer.plot) continue;
    const free = plots.filter((plot) => !plot.owner).sort((a, b) => a.startPrice - b.startPrice);
    const plot = free.find(({ loc }) => loc === leftoverLocation) ?? free[0];
    if (!plot) return;
    giveTo(developer, plot, plot.startPrice);
    developer.gotLeftover = true;
  }
}
