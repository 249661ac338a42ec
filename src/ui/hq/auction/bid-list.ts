import { html, type Markup } from '../../../base/markup.ts';
import { millions } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';

interface OpenedBid {
  name: string;
  /** Millions; null for a pass. */
  amount: number | null;
  isWinner: boolean;
}

/** What everybody offered, the highest first. Of equal bids the winner's stands above. */
export const bidList = (bids: readonly OpenedBid[]): Markup =>
  html`${bids
    .toSorted((a, b) => (b.amount ?? 0) - (a.amount ?? 0) || Number(b.isWinner) - Number(a.isWinner))
    .map(({ name, amount, isWinner }) => {
      const state = isWinner ? 'win' : amount === null && 'muted';
      return html`<div class="row ${state}">
        <span>${name}</span><b class="num">${amount === null ? translate('пас') : millions(amount)}</b>
      </div>`;
    })}`;
