import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';

/** Smaller changes of money, months and rating are not worth a word. */
export const leastShown = 0.05;

const size = (change: number) => [oneDecimal(Math.abs(change))];

/** "Ŧ103M spent"; empty where it isn't worth a word. */
function moneyChange(money: number): string {
  if (Math.abs(money) < leastShown) return '';
  return translate(money > 0 ? 'потрачено {0} млн Ŧ' : 'сэкономлено {0} млн Ŧ', size(money));
}

/** "Ŧ103M spent, 0.5 mo. lost": whatever of both is worth a word. */
export function namedCost(money: number, months: number): string {
  const parts = [moneyChange(money)].filter(Boolean);
  if (Math.abs(months) >= leastShown) {
    parts.push(translate(months > 0 ? 'потеряно {0} мес.' : 'выиграно {0} мес.', size(months)));
  }
  return parts.length > 1 ? translate('{0}, {1}', parts) : (parts[0] ?? '');
}

/** The same, to stand behind a result that doesn't name it. */
export function realCost(money: number, months: number): string {
  const cost = namedCost(money, months);
  return cost && translate('; всего {0}', [cost]);
}
