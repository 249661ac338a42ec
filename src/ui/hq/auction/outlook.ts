import type { Plot } from '../../../sim/records/plan.ts';
import type { World } from '../../../world/records/world.ts';
import { biddingRivals } from '../../../world/rivals/auction.ts';
import { type BidScale, bidAbove, bidBeyond, bidScale, usualBid } from './bid-scale.ts';
import { lotRangeAtBid } from './lot-estimate.ts';
import { type BidRange, rivalBidRange } from './rival-bids.ts';

/** What the company knows before it bids on a plot. */
export interface Outlook {
  scale: BidScale;
  /** Everybody who is free to bid, whoever may bid most first; without a range: not on this plot. */
  rivals: { name: string; range: BidRange | null }[];
  /** The highest bid of all ranges; 0 when nobody wants the plot. */
  top: number;
  /** The lowest bid above all ranges. It may be more than the company has. */
  beatAll: number;
  /** A first plot that pays even so: the company is told to beat them all. */
  isFirst: boolean;
  /** Where the slider starts. */
  preset: number;
}

export function lotOutlook(world: World, plot: Plot): Outlook {
  const { cash, history, lostBids } = world.player;
  const { startPrice } = plot;
  const scale = bidScale(startPrice, Math.max(0, cash));
  const rivals = biddingRivals(world)
    .map((rival) => ({ name: rival.name, range: rivalBidRange(rival, plot) }))
    .toSorted((a, b) => (b.range?.hi ?? 0) - (a.range?.hi ?? 0));
  const top = Math.max(0, ...rivals.map(({ range }) => range?.hi ?? 0));
  const beatAll = bidBeyond(top);
  const isFirst =
    history.length === 0 && !lostBids && top > 0 && beatAll <= scale.most && lotRangeAtBid(world, plot, beatAll).lo > 0;
  const ordinary = rivals.length > 0 ? usualBid(startPrice) : startPrice;
  return { scale, rivals, top, beatAll, isFirst, preset: isFirst ? beatAll : ordinary };
}

export interface QuickBid {
  amount: number;
  /** Above the start price; missing: it beats everybody. */
  share?: number;
}

/** Bids that one press sets. Of equal ones the first stays. */
export function quickBids({ startPrice }: Plot, { scale, top, beatAll }: Outlook): QuickBid[] {
  const bids: QuickBid[] = [
    { share: 0, amount: startPrice },
    { share: 0.1, amount: bidAbove(startPrice, 0.1) },
    { share: 0.25, amount: bidAbove(startPrice, 0.25) },
  ];
  if (top > 0) bids.push({ amount: beatAll });
  return bids.filter(
    ({ amount }, i) => amount <= scale.most && bids.findIndex((other) => other.amount === amount) === i,
  );
}
