import { roundHalfUp } from '../../../base/numbers.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';

/** The colour in which a sum of money is written. */
export const toneOf = (amount: number): 'goodt' | 'badt' => (roundHalfUp(amount) >= 0 ? 'goodt' : 'badt');

/** With its sign in any case, and without a unit: "+182", "+0". */
export function profitFigure(value: number): string {
  const whole = roundHalfUp(value);
  return `${whole < 0 ? '−' : '+'}${formatInt(Math.abs(whole))}`;
}

/** The same as an amount: "+Ŧ182M". */
export const profitLabel = (value: number): string => translate('{0} млн Ŧ', [profitFigure(value)]);
