import type { Rng } from '../../base/random.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Rival } from '../records/rival.ts';
import { archetypeOf } from './archetypes.ts';

/** Rivals bid on credit, up to this much beyond their cash. */
const bidCredit = 400;

/** What a rival could pay for a plot. */
export const bidLimit = ({ cash }: Rival): number => cash + bidCredit;

/** What a rival offers for a plot; nothing where it passes or cannot pay. */
export function affordableBid(rival: Rival, plot: Plot, rng: Rng): number | null {
  const bid = archetypeOf(rival).bid(plot, rng);
  return bid !== null && bid <= bidLimit(rival) ? bid : null;
}
