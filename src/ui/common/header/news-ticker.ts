import { html, type Markup } from '../../../base/markup.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { NewsItem } from '../../../world/records/news.ts';
import { moreBadge } from './news-drawer.ts';
import { newsKindIcons } from './news-tone.ts';

const headline = (item: NewsItem): Markup =>
  html`<span class="m">${dateLabel(item.m)}</span> ${newsKindIcons[item.kind]} ${item.text} ${moreBadge(item)}`;

/** The latest news, at the end of the header bar. A press opens them all. */
export function tickerMarkup(news: readonly NewsItem[]): Markup {
  const newest = news.at(-1);
  return html`<button type="button" id="ticker" class="ticker" aria-label="${translate('Все новости')}"
    >${newest && headline(newest)}</button>`;
}
