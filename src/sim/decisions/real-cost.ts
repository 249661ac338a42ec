import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';

/** Smaller changes of money, months and rating are not worth a word. */
export const leastShown = 0.05;

const size = (change: number) => [oneDecimal(Math.abs(change))];

/** "Ŧ103M spent"; empty where it isn't worth a word. */
export function moneyChange(money: number): string {
  if (Math.abs(money) < leastShown) return '';
  return translate(money > 0 ? 'потрачено {0} млн Ŧ' : 'сэкономлено {0} млн Ŧ', size(money));
}

/**
 * What an answer came to, in words, to stand behind its result: that one names the plain amounts, to which the
 * surcharge of situations and the company's own way with delays are still to be added. Empty if it cost nothing.
 */
export function realCost(money: number, months: number): string {
  const parts = [moneyChange(money)].filter(Boolean);
  if (Math.abs(months) >= leastShown) {
    parts.push(translate(months > 0 ? 'потеряно {0} мес.' : 'выиграно {0} мес.', size(months)));
  }
  if (parts.length === 0) return '';
  return translate('; всего {0}', [parts.length > 1 ? translate('{0}, {1}', parts) : parts[0]]);
}
