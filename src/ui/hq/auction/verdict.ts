import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { companyName, withArticle } from '../../../i18n/company-names.ts';
import { millions } from '../../../i18n/formats.ts';
import { joinSentences } from '../../../i18n/joining.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { AuctionBid } from '../../../world/rivals/auction.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { bidList } from './bid-list.ts';
import type { Outlook } from './outlook.ts';

interface Verdict {
  plot: Plot;
  bid: number;
  /** What the bid leaves in the till. */
  moneyLeft: Markup;
  isWon: boolean;
  bids: AuctionBid[];
  win: AuctionBid | null;
  /** As the player knew the rivals before the bid. */
  outlook: Outlook;
  /** How many plots are still on sale. */
  others: number;
}

/** By how much the winner was above the player. */
function winnerLine({ bid, win }: Verdict): string {
  const winner = withArticle(companyName(win?.name ?? ''));
  const price = win?.amount ?? 0;
  const percent = Math.ceil((100 * (price - bid)) / bid);
  return percent > 0
    ? translate('Участок достался компании {0}: {1}, это на {2}% выше вашей ставки.', [
        winner,
        millions(price),
        percent,
      ])
    : translate('Участок достался компании {0}: ставки сравнялись, и решил жребий.', [winner]);
}

const rumourLine = ({ top, beatAll }: Outlook): string =>
  top > 0
    ? translate('По слухам, ставить могли до {0}. Чтобы обойти всех наверняка, нужно было {1}.', [
        millions(top),
        millions(beatAll),
      ])
    : '';

const otherPlotsLine = (others: number): string =>
  others > 0
    ? translate('Ещё продаётся: {0}.', [plural(others, 'участок', 'участка', 'участков')])
    : translate('Других участков пока не продают. О новых расскажут в новостях.');

/** The moment for which one has come. */
const ownPlot = ({ plot, bid, moneyLeft }: Verdict): Markup =>
  html`<div class="ours">
    <h2>${translate('Участок ваш.')}</h2>
    <p><b>${plot.title}</b> · ${cityName(plot.city ?? '')} · <b class="num">${millions(bid)}</b></p>
    <p class="muted">${moneyLeft}</p>
  </div>`;

/** All bids, and what follows from them. */
function verdictMarkup(verdict: Verdict): Markup {
  const { isWon, bids, win, outlook, others } = verdict;
  const opened = bids.map(({ name, amount, who }) => ({ name, amount, isWinner: who === win?.who }));
  return html`${isWon && ownPlot(verdict)}
    <h3>${translate('Все ставки')}</h3>
    ${bidList(opened)}
    ${
      !isWon &&
      html`<p class="warnt">
        ${joinSentences(winnerLine(verdict), rumourLine(outlook), otherPlotsLine(others))}
      </p>`
    }`;
}

/** Shuts everything that would change the bid. With a plot in hand there is nothing to look for elsewhere either. */
function closeBidding(panel: HTMLElement, isWon: boolean): void {
  panel.classList.toggle('won', isWon);
  const spent = isWon ? 'button:not(#back), #bid' : '#dobid, #bid, [data-qb]';
  for (const control of panel.querySelectorAll<HTMLButtonElement | HTMLInputElement>(spent)) control.disabled = true;
  panel.querySelector('#dobid')?.classList.remove('primary');
  const back = panel.querySelector('#back');
  if (!isWon || !back) return;
  back.classList.add('primary', 'big');
  back.textContent = translate('К подготовке проекта');
}

/** Ends the auction on screen: the bids are open, and the way back becomes the way on. */
export function showVerdict(panel: HTMLElement, verdict: Verdict): void {
  closeBidding(panel, verdict.isWon);
  const result = panel.querySelector<HTMLElement>('#bidres');
  if (!result) return;
  write(result, verdictMarkup(verdict));
  result.hidden = false;
  bringIntoSight(result);
  // The button that was pressed is shut. No other one takes its place: a key that is still held would press it, too.
  result.focus({ preventScroll: true });
  // The way on stands before the result: Tab would lead past it, round the whole page.
  result.onkeydown = (event) => {
    if (event.key !== 'Tab' || event.shiftKey) return;
    event.preventDefault();
    panel.querySelector<HTMLElement>('#back')?.focus();
  };
}
