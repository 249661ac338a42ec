import { html, type Markup } from '../../../base/markup.ts';
import { clamp } from '../../../base/numbers.ts';
import { dateLabel } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { NewsItem } from '../../../world/records/news.ts';
import type { World } from '../../../world/records/world.ts';
import { area } from '../areas.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { isExpandable, reading } from './news-reading.ts';
import { isNewsRelevant, newsKindIcons, newsTone } from './news-tone.ts';
import { isToastShown, removeToast, showToast } from './toast.ts';

/** Waiting for a toast, oldest first. */
let queue: NewsItem[] = [];
const longestQueue = 4;

/** The career whose news are followed, and those of its news that have been considered. */
let followed: World | undefined;
let considered = new WeakSet<NewsItem>();

/** When something was last put into the queue. */
let lastQueued: number | undefined;
const pauseInRound = 20_000;
const pauseBetweenRounds = 25_000;

/** Also one that hangs under bigger news of the month. */
const isOwnNorm = (item: NewsItem) =>
  [item, ...(item.more ?? [])].some(({ kind, mine }) => kind === 'reg' && Boolean(mine));

/** Not everything is worth an interruption: least of all while a house is being planned or built. */
function isWorthToast(item: NewsItem): boolean {
  if (!isNewsRelevant(item)) return false;
  if (item.kind === 'bankrupt' || isOwnNorm(item)) return true;
  const { mode, round } = session;
  const isQuiet = mode === 'company' && (round.act === 1 || round.act === 2);
  if (isQuiet && item.kind !== 'market') return false;
  if (item.mine && !isQuiet) return true;
  return lastQueued === undefined || Date.now() - lastQueued > (isQuiet ? pauseInRound : pauseBetweenRounds);
}

/** Other people's news give way first. */
function shortenQueue(): void {
  while (queue.length > longestQueue) {
    const place = queue.findIndex(({ mine }) => !mine);
    queue.splice(Math.max(0, place), 1);
  }
}

/** Looks through what is new in the feed. What stood there when the career was opened is no news any more. */
export function queueNewsToasts(): void {
  const { career } = session;
  if (!career) return;
  if (career !== followed) {
    followed = career;
    considered = new WeakSet(career.news);
    queue = [];
    return;
  }
  for (const item of career.news) {
    if (considered.has(item)) continue;
    considered.add(item);
    if (!isWorthToast(item)) continue;
    queue.push(item);
    lastQueued = Date.now();
  }
  shortenQueue();
  if (!isToastShown()) showNextToast();
}

/** What the player has just done, and has seen done on the screen, goes into the feed without a toast. */
export function keepOffToasts(): void {
  const newest = session.career?.news.at(-1);
  if (newest) considered.add(newest);
}

/** Outside a career nothing is reported, and the next one is followed from its then newest item on. */
export function forgetNews(): void {
  hideToast(true);
  followed = undefined;
}

const readingTime = ({ text }: NewsItem) => clamp(2500 + 55 * text.length, 6000, 10_000);

const toastContent = (item: NewsItem): Markup =>
  html`<span class="ti">${newsKindIcons[item.kind]}</span
    ><span class="tt"><span class="m"><b>${translate('Новости')}</b> · ${dateLabel(item.m)}</span>${item.text}</span
    ><button type="button" class="iconbtn" aria-label="${translate('Закрыть')}">✕</button
    ><button type="button" class="tread"
      >${isExpandable(item) ? translate('Читать') : translate('Все новости')}
      ${queue.length > 0 && html`<span class="tmore">${translate('ещё {0}', [queue.length])}</span>`}</button
    ><span class="tbar"></span>`;

const pauseBetweenToasts = 350;
let following: ReturnType<typeof setTimeout> | undefined;
/** What the toast tells, or told last. */
let told: NewsItem | undefined;

const dialogs = 'body > :is([data-layer], .lvpop):not([hidden])';

/** Whether the player reads something that a toast would cover or talk into. */
const isBusy = () =>
  session.tourOpen ||
  Boolean(session.round.mg) ||
  !area('newsdrawer').hidden ||
  document.querySelector(dialogs) !== null;

/** Shows what has waited longest. While the drawer, a dialog, a mini-game or a tip is open, the queue waits. */
export function showNextToast(): void {
  clearTimeout(following);
  const item = isBusy() ? undefined : queue.shift();
  if (!item) {
    removeToast();
    return;
  }
  told = item;
  const classes = `k-${item.kind} ${item.mine ? 'mine ' : ''}t-${newsTone(item)}`;
  const toast = showToast(toastContent(item), classes, readingTime(item), hideToast);
  toast.querySelector('.tread')?.addEventListener('click', (event) => {
    event.stopPropagation();
    readItem(item);
  });
  playCue(isOwnNorm(item) ? 'alert' : 'news');
}

/** A tip that opens goes first: what the toast was telling comes back after it. */
export function postponeToast(): void {
  if (!told || !isToastShown()) return;
  queue.unshift(told);
  removeToast();
}

/** A dialog that opens goes first, too. */
export function makeWayForDialogs(): void {
  const watcher = new MutationObserver(() => {
    if (document.querySelector(dialogs)) postponeToast();
    else if (queue.length > 0 && !isToastShown()) {
      clearTimeout(following);
      following = setTimeout(showNextToast, pauseBetweenToasts);
    }
  });
  watcher.observe(document.body, { childList: true });
  watcher.observe(area('modal'), { attributeFilter: ['hidden'] });
}

/** Opens the drawer on this article. */
function readItem(item: NewsItem): void {
  hideToast(true);
  reading.filter = 'all';
  reading.opened = new Set([item]);
  document.getElementById('newsbtn')?.click();
}

/** Ends the toast. The next one follows after a moment, unless the queue is emptied. */
export function hideToast(isQueueEmptied: boolean): void {
  clearTimeout(following);
  removeToast();
  if (isQueueEmptied) queue = [];
  else following = setTimeout(showNextToast, pauseBetweenToasts);
}
