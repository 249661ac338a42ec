/*
 * Draws the drawer with the career's news, filtered by chips, with entries that unfold. The chosen
 * filter and the unfolded items live in `reading`; a press on a chip or headline changes them and
 * draws the whole drawer again through `showNewsDrawer`. Whether the drawer is open is read from
 * its `hidden` attribute alone. Opening goes by way of the header bar, which draws an open drawer
 * itself and then shows no unread news.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { regLevel } from '../../../world/norms/player-standing.ts';
import type { NewsItem, NewsKind, NewsSummary } from '../../../world/records/news.ts';
import { countryName } from '../../../world/tables/cities.ts';
import { area } from '../areas.ts';
import { careerLevel } from '../player-company.ts';
import { screens } from '../screens.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { keepFocus } from '../widgets/keep-focus.ts';
import { isExpandable, reading } from './news-reading.ts';
import { hideToast } from './news-toasts.ts';
import { newsKindIcons, newsTone, toneTag } from './news-tone.ts';
import { removeToast } from './toast.ts';

/**
 * A chip above the list and the test that goes with it. `key` is what `reading.filter` remembers
 * between drawings.
 */
interface Filter {
  key: string;
  label: string;
  shows(item: NewsItem): boolean;
  /** Missing: always. */
  isOffered?(): boolean;
}

/** Everything of a kind, also what hangs under another headline. */
const ofKind =
  (...kinds: NewsKind[]) =>
  ({ kind, more = [], groups = [] }: NewsItem): boolean =>
    [kind, ...more.map((one) => one.kind), ...groups.map(({ k }) => k)].some((one) => kinds.includes(one as NewsKind));

/**
 * The first one must stay without `isOffered`: it is what `showNewsDrawer` falls back on, and it
 * keeps the row of chips from ever being empty.
 */
const filters: readonly Filter[] = [
  { key: 'all', label: 'Все', shows: () => true },
  { key: 'good', label: 'В плюс', shows: (item) => newsTone(item) === 'good' },
  { key: 'bad', label: 'В минус', shows: (item) => newsTone(item) === 'bad' },
  { key: 'reg', label: 'Нормы', shows: ofKind('reg'), isOffered: () => careerLevel() >= regLevel },
  { key: 'market', label: 'Рынок', shows: ofKind('market') },
  { key: 'product', label: 'Софт', shows: ofKind('product') },
  { key: 'release', label: 'Дома', shows: ofKind('release') },
  { key: 'rival', label: 'Соперники', shows: ofKind('rival', 'bankrupt') },
  { key: 'lot', label: 'Участки', shows: ofKind('lot') },
  { key: 'digest', label: 'Сводки', shows: ofKind('digest') },
  {
    key: 'review',
    label: 'Отзывы',
    shows: ofKind('review'),
    // Offered once the feed holds a review, be it only under another headline, since `ofKind`
    // looks there too.
    isOffered: () => Boolean(session.career?.news.some(ofKind('review'))),
  },
];

const longestList = 80;

const headline = ({ kind, text }: NewsSummary): Markup => html`${newsKindIcons[kind]} ${text}`;

const story = ({ body, impact }: NewsSummary): Markup =>
  html`${body && html`<p>${body}</p>`}${
    impact && html`<p class="nimp">${translate('Что это значит: {0}', [impact])}</p>`
  }`;

/**
 * Three layers: the item's own story, then `groups`, which are plain lines under a label, then
 * `more`, which are whole news with a tone, a source and a story of their own. A group whose `k`
 * has no icon gets a dot.
 */
const details = (item: NewsItem): Markup =>
  html`<div class="ndet">
    ${story(item)}
    ${(item.groups ?? []).map(
      ({ k, label, items }) =>
        html`<h3>${ownRow(newsKindIcons, k) ?? '•'} ${label}</h3>
          <ul>${items.map((text) => html`<li>${text}</li>`)}</ul>`,
    )}
    ${(item.more ?? []).map(
      (other) =>
        html`<div class="nmore">
          <h3>${toneTag(other)} ${headline(other)}</h3>
          ${other.src && html`<p class="nsrc">${other.src}</p>`}
          ${story(other)}
        </div>`,
    )}
  </div>`;

/** The number of other news under a headline. */
export const moreBadge = ({ more = [] }: NewsItem): Markup | false =>
  more.length > 0 && html`<span class="nplus">+${more.length}</span>`;

function listEntry(item: NewsItem, place: number): Markup {
  const { m, src, kind, mine } = item;
  // Asked by the item itself and not by its place, so an entry stays unfolded when newer ones push
  // it down.
  const isOpen = reading.opened?.has(item) ?? false;
  const classes = `${mine ? 'mine ' : ''}k-${kind} t-${newsTone(item)}`;
  // Without anything to unfold there is no button, and so no `data-ni` for `wireDrawer` to find.
  if (!isExpandable(item)) {
    return html`<li class="${classes}">
      <span class="m">${dateLabel(m)} · ${toneTag(item)}</span> <span class="nt">${headline(item)}</span>
    </li>`;
  }
  // `place` is the index in the list as shown, and `wireDrawer` looks the item up by it. Both must
  // therefore work on the very same list.
  return html`<li class="${classes} rich ${isOpen && 'open'}">
    <button type="button" class="nhead" data-ni="${place}" aria-expanded="${String(isOpen)}">
      <span class="m">${dateLabel(m)} · ${src && `${src} · `}${toneTag(item)}</span
      ><span class="nt">${headline(item)}${moreBadge(item)}</span><span class="nchev">${isOpen ? '▴' : '▾'}</span>
    </button>
    ${isOpen && details(item)}
  </li>`;
}

export const isDrawerOpen = (): boolean => !area('newsdrawer').hidden;

/** Draws the drawer as it stands; whatever is in the feed then counts as read. */
export function showNewsDrawer(): void {
  const news = session.career?.news ?? [];
  // Marks the whole feed, also what the filter hides or what lies beyond the longest list.
  for (const item of news) item.rd = 1;

  const offered = filters.filter(({ isOffered }) => isOffered?.() ?? true);
  // The remembered filter may no longer be offered, for instance after another career was loaded.
  // Then the first one stands in for it.
  const filter = offered.find(({ key }) => key === reading.filter) ?? (offered[0] as Filter);
  // `filter` makes a new array, so `reverse` leaves the career's own feed in order. Newest come
  // last there and first here. Cutting after turning keeps the newest: of 100 matches the last 80
  // are shown.
  const list = news.filter(filter.shows).reverse().slice(0, longestList);
  // Missing and empty differ. Missing means a fresh list, whose first entry with details is
  // unfolded; an empty set means that the player has folded everything, and it stays so.
  reading.opened ??= new Set(list.filter(isExpandable).slice(0, 1));

  const drawer = area('newsdrawer');
  // Read before writing and put back after it, or unfolding an entry far down could make the list
  // jump.
  const { scrollTop } = drawer;
  keepFocus(() =>
    write(
      drawer,
      html`<div class="row between">
          <h2>${translate('Новости страны {0}', [countryName()])}</h2>
          <button type="button" class="iconbtn" id="newsclose" data-close aria-label="${translate('Закрыть')}">✕</button>
        </div>
        <div class="chips" role="group" aria-label="${translate('Какие новости показать')}">
          ${offered.map(({ key, label }) => {
            const isOn = key === filter.key;
            return html`<button type="button" class="chip ${isOn && 'on'}" data-nf="${key}" aria-pressed="${String(isOn)}"
              >${translate(label)}</button>`;
          })}
        </div>
        <p class="hint">${translate('Нажмите на заголовок: внутри подробности и что новость значит для вас.')}</p>
        ${
          list.length > 0
            ? html`<ul class="newslist">${list.map(listEntry)}</ul>`
            : html`<p class="empty">${translate('Таких новостей пока нет.')}</p>`
        }`,
    ),
  );
  drawer.scrollTop = scrollTop;
  wireDrawer(drawer, list);
}

function wireDrawer(drawer: HTMLElement, list: readonly NewsItem[]): void {
  drawer.querySelector('#newsclose')?.addEventListener('click', toggleNewsDrawer);
  for (const chip of drawer.querySelectorAll<HTMLElement>('[data-nf]')) {
    chip.addEventListener('click', () => {
      reading.filter = chip.dataset.nf ?? 'all';
      // Forgets what was unfolded, so that the first suitable entry of the new list opens.
      reading.opened = undefined;
      showNewsDrawer();
    });
  }
  for (const head of drawer.querySelectorAll<HTMLElement>('[data-ni]')) {
    head.addEventListener('click', () => {
      const item = list[Number(head.dataset.ni)];
      if (!item || !reading.opened) return;
      // `delete` tells whether the item was in the set. If so, it is now folded; if not, it is
      // added and unfolds.
      if (!reading.opened.delete(item)) reading.opened.add(item);
      playCue('tab');
      showNewsDrawer();
    });
  }
}

/**
 * Runs at every press beside the drawer, open or not, so it neither makes a sound nor moves the
 * focus. The bar is not drawn anew here, which is why its button is corrected by hand. The filter
 * survives; the unfolded entries do not.
 */
export function closeDrawer(): void {
  area('newsdrawer').hidden = true;
  document.getElementById('newsbtn')?.setAttribute('aria-expanded', 'false');
  reading.opened = undefined;
}

export function toggleNewsDrawer(): void {
  const drawer = area('newsdrawer');
  if (isDrawerOpen()) {
    closeDrawer();
    playCue('close');
    document.getElementById('newsbtn')?.focus();
    return;
  }
  // Has to come before the bar is drawn, because the bar draws the drawer only if it is open. The
  // scroll position is reset after showing it, as a hidden element cannot scroll, and before
  // drawing, which restores the position that it finds.
  drawer.hidden = false;
  drawer.scrollTop = 0;
  hideToast(true);
  playCue('open');
  // The bar draws the drawer, too, and has nothing unread any more.
  screens.buildHeaderBar();
  // Only now has the drawing put the close button there.
  drawer.querySelector<HTMLElement>('#newsclose')?.focus();
}

/** Makes room for another screen. News that wait for their toast go on waiting. */
export function closeNewsPanels(): void {
  closeDrawer();
  removeToast();
}
