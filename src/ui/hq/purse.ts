import { html, type Markup } from '../../base/markup.ts';
import { decimalComma } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { Company } from '../../world/records/company.ts';
import { gameConstants } from '../../world/tables/economy.ts';

/** What a purchase must leave in the till, in millions. */
export const cashFloor = gameConstants.bankrupt;

export const canPay = ({ cash }: Company, price: number): boolean => cash - price >= cashFloor;

/** "Ŧ1.4M" */
export const priceLabel = (millions: number): string => translate('{0} млн Ŧ', [decimalComma(millions)]);

/** Says why things can't be bought although the till isn't empty. */
export const floorNote = (company: Company, prices: readonly number[]): Markup =>
  prices.some((price) => !canPay(company, price))
    ? html`<p class="hint warnt">${translate('После покупки в кассе должно остаться не меньше {0} млн Ŧ.', [cashFloor])}</p>`
    : html``;
