import { clamp, roundHalfUp } from '../../../base/numbers.ts';

/** From where to where a bid can go, in millions. */
export interface BidScale {
  least: number;
  most: number;
}

/** Nobody needs to bid more than twice the start price, nor more than there is. The start price is always allowed. */
export const bidScale = (startPrice: number, ownFunds: number): BidScale => ({
  least: startPrice,
  most: Math.max(startPrice, Math.min(ownFunds, 2 * startPrice)),
});

/** The slider moves in steps of 5 million. */
export const bidStep = 5;

/** A bid somewhat above the start price, on a full step. */
export const bidAbove = (startPrice: number, share: number): number =>
  roundHalfUp((startPrice * (1 + share)) / bidStep) * bidStep;

/** What people bid who know nothing. */
export const usualBid = (startPrice: number): number => bidAbove(startPrice, 0.1);

/** The lowest bid on a full step that tops `amount`. */
export const bidBeyond = (amount: number): number => Math.floor((amount + bidStep) / bidStep) * bidStep;

/** Where an amount stands on the scale, in per cent; at its ends when it lies beyond them. */
export function placeOnScale({ least, most }: BidScale, amount: number): number {
  if (amount <= least) return 0;
  // A plot that costs all the money leaves one bid, and a scale without length.
  return amount >= most ? 100 : clamp((100 * (amount - least)) / (most - least), 0, 100);
}
