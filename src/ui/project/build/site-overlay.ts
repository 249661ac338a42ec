/*
 * Lays a close view of the player's house over the page and keeps its chips and caption current
 * while the months pass. Opening builds the layer, gives the canvas to the site view together with
 * a function that reads the round, and starts a one-second timer. The timer, the buttons and
 * zooming by hand end in one refresh, which asks the view what it shows and renews the controls
 * around it. Controller, timer and layer belong together: closing ends all three, and opening
 * closes first, so a second opening replaces the layer and leaves no old timer running.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { write } from '../../../base/write.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { cityStyleRow, regions } from '../../../render/common/city-styles.ts';
import type { SiteState } from '../../../render/site/kit/scene.ts';
import { createSiteView, type QueueInfo, type SiteController } from '../../../render/site/view/view.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import { builtShare } from '../../../software/kit/frame.ts';
import { cityStyle } from '../../../world/tables/cities.ts';
import { viewSeason, zoomStep } from '../../common/city-map.ts';
import { clockBlocked, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { profitLabel, toneOf } from '../../common/widgets/profit-text.ts';
import { projectForecast } from '../panels/forecast.ts';
import { ownProject } from '../site-data/own-project.ts';

/** The open site; null while the player looks at something else. */
let siteViewController: SiteController | null = null;
let siteCaptionTimer: ReturnType<typeof setInterval> | undefined;

const overlay = () => document.getElementById('siteover');

/**
 * The chips and the caption start as empty holders that the refresh fills. The zoom buttons are
 * written once, and the reset button stays hidden until the view reports that it is zoomed.
 */
const siteMarkup = (): Markup =>
  html`<canvas class="sitecv" id="site" role="img" aria-label="${translate('Ваша площадка вблизи')}"></canvas>
    <div class="sitehud">
      <div class="chips" id="sitechips"></div>
      <div id="siteact"></div>
    </div>
    <div class="sitebtns">
      <button type="button" class="iconbtn" data-sz="in" aria-label="${translate('Приблизить')}">+</button>
      <button type="button" class="iconbtn" data-sz="out" aria-label="${translate('Отдалить')}">−</button>
      <button type="button" class="iconbtn" data-sz="reset" aria-label="${translate('Весь дом')}" hidden>1×</button>
    </div>
    <button type="button" id="siteback" data-close>${translate('✕ К району')}</button>`;

function siteChips({ queue, cut }: SiteController, queues: readonly QueueInfo[]): Markup {
  const last = queues.length - 1;
  // The view's queue is -1 for all queues at once, and the minimum leaves that as it is. A number
  // past the end falls on the last chip: queue 4 of three gives min(4, 2) = 2. With a single queue
  // there is nothing to choose, so only the cutaway chip is drawn.
  const shown = Math.min(queue, last);
  const queueChip = (j: number, label: string) =>
    html`<button type="button" class="chip ${j === shown && 'on'}" aria-pressed="${String(j === shown)}"
      data-key="${j}" data-sq="${j}">${label}</button>`;
  return html`${
    last > 0 && [
      queueChip(-1, translate('Все очереди')),
      ...queues.map(({ j, fin }) => queueChip(j, (fin ? '✓ ' : '') + translate('Очередь {0}', [j + 1]))),
    ]
  }
    <button type="button" class="chip ${cut && 'on'}" aria-pressed="${String(cut)}" data-key="cut" data-scut
      title="${translate('Показать дом в разрезе или с фасадом')}">${translate('В разрезе')}</button>`;
}

/** What the crews are doing; of several queues at once only how far each is. */
function worksLine(queue: number, queues: readonly QueueInfo[]): string {
  const isSeveral = queues.length > 1;
  if (isSeveral && queue < 0) return queues.map(({ j, stage }) => `${j + 1}: ${stage}`).join(' · ');
  // A lone house may still be viewed with queue -1, which is raised to 0 here so that its work is
  // told. With no queues the index becomes -1, nothing is found and the line stays empty.
  const shown = queues[Math.min(Math.max(0, queue), queues.length - 1)];
  if (!shown) return '';
  return isSeveral ? translate('Очередь {0}: {1}', [shown.j + 1, shown.act]) : shown.act;
}

function siteCaption(queue: number, { queues, floors }: { queues: readonly QueueInfo[]; floors: number }): Markup {
  const project = ownProject();
  if (!project) return html``;
  const { forecast } = projectForecast(project);
  const profit = html`<b class="num ${toneOf(forecast)}">${profitLabel(forecast)}</b>`;
  const values = [
    project.jk || translate('Ваш дом'),
    project.month,
    deadline(project),
    floors,
    roundHalfUp(100 * builtShare(project)),
    profit,
  ];
  return html`<div title="${translate('Пробел: пауза и продолжение. Клавиши 1, 2 и 4: скорость')}">
      ${translateMarkup('<b>{0}</b> · месяц {1} (по плану {2}) · этажей: {3} · готово {4}% · {5}', values)}
      ${clockBlocked() && html` · <b>${translate('пауза')}</b>`}
    </div>
    <div>${worksLine(queue, queues)}</div>`;
}

/** Leaves alone whatever has not changed: a press that has begun, and the keyboard's place. */
function refreshSiteOverlay(): void {
  // Until the view can give its info nothing is drawn; the next tick of the timer tries again.
  const view = siteViewController;
  const layer = overlay();
  const info = view?.info();
  if (!view || !layer || !info) return;
  const chips = layer.querySelector('#sitechips');
  const caption = layer.querySelector('#siteact');
  if (chips) renew(chips, siteChips(view, info.queues));
  if (caption) renew(caption, siteCaption(view.queue, info));
  const reset = layer.querySelector<HTMLElement>('[data-sz="reset"]');
  if (reset) reset.hidden = !view.zoomed;
}

/**
 * Runs once a second. Beyond a missing layer, it takes a round that has left act 2, or a page
 * without the meters, as the sign that the construction screen is gone, and closes the view
 * instead of refreshing it.
 */
function followRound(): void {
  // The house may be finished, or its round over, while the player watches.
  if (!overlay() || session.round.act !== 2 || !document.getElementById('meters')) closeSiteView();
  else refreshSiteOverlay();
}

/**
 * Can be called when nothing is open: each step then does nothing. The timer goes first, and the
 * controller is destroyed while its canvas is still in the page.
 */
export function closeSiteView(): void {
  clearInterval(siteCaptionTimer);
  siteViewController?.destroy();
  siteViewController = null;
  overlay()?.remove();
}

/** Back to the district, where the map shows the player's house again. */
function leaveSite(): void {
  closeSiteView();
  playCue('close');
  // Pressing the map's own button reuses whatever that button does to show the plot, and the
  // keyboard's place moves there because the focused layer has just been removed.
  const ownPlot = document.querySelector<HTMLElement>('[data-view="me"]');
  ownPlot?.click();
  ownPlot?.focus({ preventScroll: true });
}

/**
 * One handler serves the whole layer. The press may land on something inside a button, so the
 * nearest button is looked up, and its data attributes tell what to do; a press on the bare canvas
 * finds none and ends here.
 */
function press(target: Element): void {
  const view = siteViewController;
  const button = target.closest<HTMLElement>('button');
  if (!view || !button) return;
  const { sz, sq, scut } = button.dataset;
  if (button.id === 'siteback') {
    leaveSite();
    return;
  }
  // In and out are reciprocal factors, so one press of each cancels out, short of any limit the
  // view sets.
  if (sz === 'reset') view.reset();
  else if (sz) view.zoom(sz === 'in' ? zoomStep : 1 / zoomStep);
  if (sq !== undefined) view.setQueue(Number(sq));
  // The cutaway attribute carries no value, so its presence is tested, not its truth.
  if (scut !== undefined) view.setCut(!view.cut);
  refreshSiteOverlay();
}

/** What the site is to show at this moment. */
function readSiteState(): SiteState {
  const { style, map = [] } = session.round;
  const dev = ownProject();
  const key = style ?? cityStyle(map[0]?.city ?? '');
  // A style without a row among the regions is left out of the state, though it still decides
  // whether the site is warm.
  const region = regions.find((known) => known === key);
  return {
    ...(dev && { dev }),
    season: viewSeason(),
    warm: cityStyleRow(key).warm === true,
    ...(region && { style: region }),
    paused: clockBlocked(),
  };
}

/** The player's building site from near, over the construction screen. */
export function openSiteView(): void {
  closeSiteView();
  const layer = document.createElement('div');
  layer.id = 'siteover';
  layer.className = 'siteover';
  layer.role = 'dialog';
  layer.ariaLabel = translate('Стройплощадка');
  layer.tabIndex = -1;
  write(layer, siteMarkup());
  document.body.append(layer);
  const canvas = layer.querySelector('canvas');
  if (!canvas) throw new Error('The site has no canvas.');
  // The function itself is handed over, not its result, so the view can ask for the house, season
  // and pause again later.
  siteViewController = createSiteView(canvas, readSiteState);
  siteViewController.setQueue(-1);
  // The district stays in sight until there is something to see.
  layer.style.opacity = '0';
  void siteViewController.painted.then(() => layer.style.removeProperty('opacity'));

  // Listening on the layer keeps the chips working after they are renewed, without wiring each one
  // again.
  layer.onclick = ({ target }) => {
    if (target instanceof Element) press(target);
  };
  // The player's hand may zoom, too.
  canvas.onpointerup = refreshSiteOverlay;
  canvas.onwheel = refreshSiteOverlay;
  layer.focus({ preventScroll: true });
  refreshSiteOverlay();
  siteCaptionTimer = setInterval(followRound, 1000);
}
