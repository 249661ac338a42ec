import { roundHalfUp } from '../../../base/numbers.ts';

/** What a factor adds or takes away, in whole per cent with its sign; nothing for 1. */
export function signedPercent(factor: number): string {
  const percent = roundHalfUp(Math.abs(factor - 1) * 100);
  return percent > 0 ? (factor > 1 ? '+' : '−') + percent : '';
}
