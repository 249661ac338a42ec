import { roundHalfUp, toTenths } from '../../../base/numbers.ts';
import { decimalComma, formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';

export const millions = (amount: number): string => translate('{0} млн Ŧ', [formatInt(amount)]);

export const inTenths = (value: number): string => decimalComma(toTenths(value));

/** A gain with its plus, a loss with its minus. */
export const signedInt = (value: number): string => (roundHalfUp(value) > 0 ? '+' : '') + formatInt(value);

/** What a factor adds or takes away, in whole per cent with its sign; nothing for 1. */
export function signedPercent(factor: number): string {
  const percent = roundHalfUp(Math.abs(factor - 1) * 100);
  return percent > 0 ? (factor > 1 ? '+' : '−') + percent : '';
}

/** The colour in which a sum of money is written. */
export const toneOf = (amount: number): 'goodt' | 'badt' => (roundHalfUp(amount) >= 0 ? 'goodt' : 'badt');
