import { rngFrom } from '../../../base/random.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { currentLanguage } from '../../../i18n/language.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer } from '../../../sim/records/project.ts';
import type { Archetype, Rival } from '../../../world/records/rival.ts';
import { archetypeOf } from '../../../world/rivals/archetypes.ts';
import { affordableBid, bidLimit } from '../../../world/rivals/bids.ts';

/** Asks for a bid again and again, with luck spread evenly. The auction's own generator stays untouched. */
function probeBids(probes: number, firstLuck: number, bid: (luck: () => number) => number | null): number[] {
  return Array.from({ length: probes }, (_, i) => bid(() => i / probes + firstLuck)).filter(
    (amount) => amount !== null,
  );
}

/** Millions, without their unit: "360–445". */
export const rangeText = (lo: number, hi: number): string =>
  lo === hi ? formatInt(lo) : [lo, hi].map(formatInt).join(currentLanguage() === 'ja' ? '〜' : '–');

export interface BidRange {
  lo: number;
  hi: number;
  /** How often the rival bids at all, from 0 to 1. */
  p: number;
}

const careerProbes = 20;

/** What a rival of the career usually bids on a plot; none where it doesn't, or can't. */
export const usualBids = (rival: Rival, plot: Plot): number[] =>
  probeBids(careerProbes, 0.025, (luck) => affordableBid(rival, plot, rngFrom(luck)));

/** The highest number that a generator draws. */
const mostLuck = 1 - 2 ** -32;

/** More than this a rival never bids: whoever is told how to beat everybody relies on it. */
function highestBid(rival: Rival, plot: Plot): number {
  // Some toss a coin first, and come on a low number only. The price follows from the next one.
  let coin = 0;
  const afterCoin = () => (coin++ === 0 ? 0 : mostLuck);
  const bids = [() => mostLuck, afterCoin].map((luck) => archetypeOf(rival).bid(plot, rngFrom(luck)) ?? 0);
  return Math.min(Math.max(...bids), Math.floor(bidLimit(rival)));
}

/** Between which amounts a rival of the career bids on a plot; nothing where it doesn't, or can't. */
export function rivalBidRange(rival: Rival, plot: Plot): BidRange | null {
  const bids = usualBids(rival, plot);
  if (bids.length === 0) return null;
  return {
    lo: Math.max(plot.startPrice, Math.min(...bids)),
    hi: highestBid(rival, plot),
    p: bids.length / careerProbes,
  };
}

const singleProbes = 12;

/** Who usually bids how much on a plot of the single round: "Olympus 360–445". Whoever wouldn't is left out. */
export function rivalBidCorridors(developers: readonly Developer[], plot: Plot): string[] {
  return developers.flatMap(({ name, ai, plot: own }) => {
    // Nobody builds two houses in a round.
    if (!ai || own) return [];
    const bids = probeBids(singleProbes, 0.04, (luck) => (ai as Archetype).bid(plot, rngFrom(luck)));
    return bids.length > 0 ? [`${name} ${rangeText(Math.min(...bids), Math.max(...bids))}`] : [];
  });
}
