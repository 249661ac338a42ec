import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { translate } from '../../../i18n/translate.ts';
import type { NewsItem } from '../../../world/records/news.ts';
import type { World } from '../../../world/records/world.ts';
import { area } from '../areas.ts';
import { session } from '../session.ts';
import { keepFocus } from '../widgets/keep-focus.ts';
import { cashChipMarkup, pollCash } from './cash-chip.ts';
import { closeLevelPopup, levelChipMarkup, refreshLevelPopup, toggleLevelPopup } from './level-popup.ts';
import { closeDrawer, isDrawerOpen, showNewsDrawer, toggleNewsDrawer } from './news-drawer.ts';
import { tickerMarkup } from './news-ticker.ts';
import { forgetNews, makeWayForDialogs, queueNewsToasts } from './news-toasts.ts';
import { saveButton, saveNow } from './save-button.ts';
import { mirrorSpeedButtons } from './speed-mirror.ts';
import { straightenToast } from './toast.ts';

/** Older careers count the news that were read; now every item knows it itself. */
function markOldNewsRead(career: World): void {
  for (const item of career.news.slice(0, career.newsSeen ?? 0)) item.rd = 1;
  delete career.newsSeen;
}

const highestCount = 99;

function newsCaption(news: readonly NewsItem[]): Markup {
  const unread = news.filter(({ rd }) => !rd).length;
  const badge = unread > 0 && html` <b class="num">${Math.min(highestCount, unread)}</b>`;
  return html`${translate('Новости')}${badge}`;
}

function hideBar(): void {
  closeLevelPopup();
  closeDrawer();
  forgetNews();
  area('newsbar').hidden = true;
  document.body.classList.remove('hasnews');
}

/** Draws the career's bar under the header as the career stands. Every screen of the career asks for it. */
export function buildHeaderBar(): void {
  const { career, mode } = session;
  if (mode !== 'company' || !career) {
    hideBar();
    return;
  }
  const bar = area('newsbar');
  bar.hidden = false;
  document.body.classList.add('hasnews');
  markOldNewsRead(career);
  // What lies open in the drawer is no longer unread.
  if (isDrawerOpen()) showNewsDrawer();

  keepFocus(() =>
    write(
      bar,
      html`${saveButton()}
        <button type="button" id="newsbtn" class="newsbtn" aria-expanded="${String(isDrawerOpen())}"
          >${newsCaption(career.news)}</button>
        ${levelChipMarkup()} ${cashChipMarkup()}
        <span id="nbsp" class="nbsp"></span>
        ${tickerMarkup(career.news)}`,
    ),
  );
  wireBar(bar);
  refreshLevelPopup();
  mirrorSpeedButtons();
  queueNewsToasts();
}

function wireBar(bar: HTMLElement): void {
  bar.querySelector('#savebtn')?.addEventListener('click', saveNow);
  // What opens under the bar takes the place of what is open there.
  const toggleNews = () => {
    closeLevelPopup();
    toggleNewsDrawer();
  };
  bar.querySelector('#newsbtn')?.addEventListener('click', toggleNews);
  bar.querySelector('#ticker')?.addEventListener('click', toggleNews);
  bar.querySelector('.lvchip')?.addEventListener('click', (event) => {
    event.stopPropagation();
    closeDrawer();
    toggleLevelPopup();
  });
}

/** A press beside what is open closes it, before the pressed control does anything of its own. */
function onPressBeside(selector: string, close: () => void): void {
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      if (!(target instanceof Element && target.closest(selector))) close();
    },
    { capture: true },
  );
}

const cashPeriod = 400;

/** What sticks to the top stands below the bar. Asking for its height at every drawing would lay out the page each time. */
function followHeight(bar: HTMLElement): void {
  new ResizeObserver(() => {
    if (!bar.hidden) document.documentElement.style.setProperty('--newsH', `${bar.offsetHeight}px`);
  }).observe(bar);
}

const headerHeight = 40;

/** The header scrolls away with the page, and what hangs from the bar goes up with both. */
function followScrolling(): void {
  const rest = `${Math.max(0, headerHeight - scrollY)}px`;
  for (const id of ['newsdrawer', 'newstoast'] as const) area(id).style.setProperty('--header', rest);
}

/** What the header does by itself, for as long as the page lives. */
export function startHeader(): void {
  setInterval(pollCash, cashPeriod);
  followHeight(area('newsbar'));
  addEventListener('scroll', followScrolling);
  makeWayForDialogs();
  onPressBeside('#lvpop, .lvchip', closeLevelPopup);
  onPressBeside('#newsdrawer, #newsbar, #newstoast', closeDrawer);
  addEventListener('resize', straightenToast);
}
