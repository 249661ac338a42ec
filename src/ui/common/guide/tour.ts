import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { area } from '../areas.ts';
import { windowArrangement } from '../compact-layout.ts';
import { closeDrawer } from '../header/news-drawer.ts';
import { postponeToast, showNextToast } from '../header/news-toasts.ts';
import { isToastShown } from '../header/toast.ts';
import { isSectionLocked } from '../player-company.ts';
import { topOfContent } from '../save-flash.ts';
import { screens } from '../screens.ts';
import { hqSections } from '../sections.ts';
import { session } from '../session.ts';
import { playCue } from '../sound.ts';
import { closeDialog } from '../widgets/dialog.ts';
import { uppermost } from '../widgets/layer.ts';
import { askYesNo } from '../widgets/yes-no.ts';
import { isTourDue, noteTour, recallTours } from './tour-memory.ts';
import {
  type Box,
  clearestSize,
  frameAround,
  heightLimit,
  hiddenArea,
  placeAlone,
  placeBeside,
  widthAlone,
  widthsBeside,
} from './tour-place.ts';
import { type TourKey, type TourStep, tourSteps } from './tour-steps.ts';
import { isQuestionWaiting } from './waiting-question.ts';

interface Tour {
  key: TourKey;
  steps: readonly TourStep[];
  step: number;
  /** Of the window when the tour began. */
  arrangement: ReturnType<typeof windowArrangement>;
  target?: Element;
  /** The usual tip would hide the target, or its own buttons. */
  isTight?: boolean;
  /** The sheet that it explains; null: the page itself. */
  sheet: Element | null;
  /** Where the focus was before the tip took it. */
  before: Element | null;
  /** How far down the page stood before the tour moved it. */
  scrolledFrom?: number;
}

/** The tour on screen. `session.tourOpen` tells everybody else that there is one. */
let tour: Tour | undefined;

const tipBox = () => document.querySelector<HTMLElement>('body > .tour');
const spotlight = () => document.querySelector<HTMLElement>('body > .tourspot');

const isLocked = (key: TourKey): boolean => {
  const section = hqSections.find((one) => `hq-${one.key}` === key);
  return section !== undefined && isSectionLocked(section.key);
};

const settlingTime = 120;
let drawing: ReturnType<typeof setTimeout> | undefined;

/**
 * Offers the tour of the screen that has just been drawn. It is shown once, after the screen has laid itself out.
 * When the window has changed its arrangement meanwhile, it begins again.
 */
export function startTour(key: TourKey): void {
  // Its screen is gone. It was not seen to the end, and comes back with it. Below the sheet of all people it waits.
  const isBelow = key === 'hq-staff' && !isTourDue(key);
  if (tour && tour.key !== key && !isBelow) closeTour(false);
  if (isLocked(key) || !isTourDue(key)) return;
  const { world, overlaySection } = session.round;
  const steps = tourSteps[key].filter(
    ({ needsCareer, needsHeadquarters }) => (!needsCareer || world) && !(needsHeadquarters && overlaySection),
  );
  // Not seen: the first house of a career will need it.
  if (steps.length === 0) return;
  const arrangement = windowArrangement();
  // Whoever tries what a tip explains may draw the screen anew by that, and stays with the tip.
  const isGoingOn = tour?.arrangement === arrangement;
  const step = (isGoingOn && tour?.step) || 0;
  const before = tour?.before ?? document.activeElement;
  const sheet = key === 'hq-staff' ? document.querySelector('.staffsheet') : null;
  tour = { key, steps, step, arrangement, sheet, before, scrolledFrom: tour?.scrolledFrom };
  session.tourOpen = true;
  postponeToast();
  closeDrawer();
  // A question that came up with the screen waits, and is asked when the tour ends.
  if (isQuestionWaiting()) closeDialog();
  requestAnimationFrame(() => {
    clearTimeout(drawing);
    drawing = setTimeout(isGoingOn && tipBox() ? drawStep : showTourStep, settlingTime);
  });
  followLayers();
}

/** A tip makes way for whatever opens over it, and comes back when that is closed. Meanwhile time may run. */
function followLayers(): void {
  // It comes back with its sheet.
  if (tour?.sheet?.isConnected === false) closeTour(false);
  if (!tour) return;
  const isOnTop = uppermost() === tour.sheet;
  if (isOnTop === session.tourOpen) return;
  session.tourOpen = isOnTop;
  if (isOnTop) {
    postponeToast();
    showTourStep();
  } else {
    removeTip(tour);
  }
}

/** Pictures and things that can't be pressed yet explain nothing. */
const passedOver = '.finalmap, .preview';

const isRendered = (element: Element): boolean => element.isConnected && element.getClientRects().length > 0;

const findTarget = (selector: string): Element | undefined =>
  [...document.querySelectorAll(selector)].find((element) => isRendered(element) && !element.closest(passedOver));

function tip({ title, what, why, todo }: TourStep, step: number, count: number): Markup {
  return html`<h3>${translate(title)}${count > 1 && html` <small>${step + 1}/${count}</small>`}</h3>
    <p>${translateMarkup('<b>Что это.</b> {0}', [translate(what)])}</p>
    <p><b>${translate('Зачем')}</b>${translate(why)}</p>
    <p><b>${translate('Что делать')}</b>${translate(todo)}</p>
    <div class="row">
      <button type="button" data-tour-skip>${translate('Без подсказок')}</button>
      ${step > 0 && html`<button type="button" data-tour-back>${translate('Назад')}</button>`}
      <button type="button" class="primary" data-coach-ok>
        ${step < count - 1 ? translate('Дальше') : translate('Понятно')}
      </button>
    </div>`;
}

async function skipTour(): Promise<void> {
  closeTour();
  const isSure = await askYesNo(
    translate('Больше не показывать подсказки?'),
    translate('Вернуть их можно в «?» → «Показать подсказки заново».'),
    translate('Выключить'),
  );
  if (isSure) noteTour('off');
}

function goTo(step: number): void {
  if (tour) tour.step = step;
  showTourStep();
}

function wireTip(box: HTMLElement, step: number): void {
  const press = (selector: string, action: () => void) => {
    const button = box.querySelector<HTMLElement>(selector);
    if (button) button.onclick = action;
  };
  press('[data-coach-ok]', () => {
    playCue('tab');
    goTo(step + 1);
  });
  press('[data-tour-back]', () => goTo(step - 1));
  press('[data-tour-skip]', () => void skipTour());
}

function openTip(): HTMLElement {
  const spot = document.createElement('div');
  spot.className = 'tourspot';
  const box = document.createElement('aside');
  box.className = 'tour coach';
  box.role = 'dialog';
  box.tabIndex = -1;
  document.body.append(spot, box);
  return box;
}

function drawStep(): void {
  if (!tour || !session.tourOpen) return;
  const { steps, step } = tour;
  const shown = steps[step];
  if (!shown) {
    closeTour();
    return;
  }
  tour.target = findTarget(shown.target);
  const box = tipBox() ?? openTip();
  box.ariaLabel = translate(shown.title);
  renew(box, tip(shown, step, steps.length));
  wireTip(box, step);

  const { top = 0, bottom = 0 } = tour.target?.getBoundingClientRect() ?? {};
  if (bottom > innerHeight || top < 0) scrollToTarget(tour, 'center');
  tour.isTight = false;
  placeTour();
  tour.isTight = isCut(box) || isTargetCovered(box, tour);
  if (!tour.isTight) return;
  // As far up as it goes, the target may leave room below.
  scrollToTarget(tour, 'start');
  placeTour();
}

function scrollToTarget(moved: Tour, block: ScrollLogicalPosition): void {
  moved.scrolledFrom ??= scrollY;
  moved.target?.scrollIntoView({ block });
}

/** Too high for the window, a tip scrolls, and its buttons are out of sight. */
const isCut = (box: Element): boolean => box.scrollHeight > box.clientHeight;

function isTargetCovered(box: Element, { target }: Tour): boolean {
  const tipPlace = box.getBoundingClientRect();
  return target !== undefined && hiddenArea(tipPlace, tipPlace, target.getBoundingClientRect()) > 0;
}

/** Shows the present step of the tour, or ends it after the last one. */
function showTourStep(): void {
  drawStep();
  const box = tipBox();
  if (!box) return;
  // The tip itself, no button of it: whoever reads about the pause may try the space bar at once.
  if (!box.contains(document.activeElement)) box.focus({ preventScroll: true });
  playCue('open');
}

const pixels = (box: Partial<Box>): Record<string, string> =>
  Object.fromEntries(Object.entries(box).map(([side, length]) => [side, `${Math.round(length)}px`]));

/** Puts the tip beside its target, and the frame around it. While the page scrolls, the frame would lag behind. */
function placeTour(isSpotHidden = false): void {
  const [box, spot] = [tipBox(), spotlight()];
  if (!tour || !box || !spot) return;
  const view = { top: topOfContent(), width: document.documentElement.clientWidth, height: innerHeight };
  const target = tour.target && isRendered(tour.target) ? tour.target.getBoundingClientRect() : undefined;
  box.style.maxHeight = `${heightLimit(view)}px`;
  const sizeAt = (width: number) => {
    Object.assign(box.style, pixels({ width }));
    return { width, height: box.offsetHeight, isCut: isCut(box) };
  };
  const size = target
    ? clearestSize(target, widthsBeside(view, tour.isTight).map(sizeAt), view)
    : sizeAt(widthAlone(view));
  const place = target ? placeBeside(target, size, view) : placeAlone(size, view);
  Object.assign(box.style, pixels({ ...place, width: size.width }));
  const frame = target && frameAround(target, view);
  spot.hidden = isSpotHidden || !frame || frame.height === 0;
  if (frame) Object.assign(spot.style, pixels(frame));
}

function removeTip({ before }: Tour): void {
  const hadFocus = tipBox()?.contains(document.activeElement);
  tipBox()?.remove();
  spotlight()?.remove();
  if (hadFocus && before instanceof HTMLElement) before.focus({ preventScroll: true });
}

const toastDelay = 400;

/** Ends the tour on screen. One that is not seen to the end shows again. */
export function closeTour(isSeen = true): void {
  if (!tour) return;
  const { key, scrolledFrom } = tour;
  if (isSeen) {
    noteTour(key);
    if (scrolledFrom !== undefined) scrollTo({ top: scrolledFrom });
  }
  removeTip(tour);
  tour = undefined;
  session.tourOpen = false;
  // News have waited for the end of it, and so has a question from the building site.
  setTimeout(() => {
    if (!isToastShown()) showNextToast();
  }, toastDelay);
  if (document.getElementById('pause')) screens.refreshBuildPanels();
}

const scrollRest = 150;
let frame = 0;
let rest: ReturnType<typeof setTimeout> | undefined;

function followScrolling({ target }: Event): void {
  if (!tour || target === tipBox()) return;
  cancelAnimationFrame(frame);
  frame = requestAnimationFrame(() => placeTour(true));
  clearTimeout(rest);
  rest = setTimeout(placeTour, scrollRest);
}

/** From the start of the game on: remembers which tours were seen, and keeps the tip beside its target. */
export function watchTour(): void {
  recallTours();
  addEventListener('resize', () => {
    if (tipBox()) drawStep();
  });
  addEventListener('scroll', followScrolling, { capture: true });
  const watcher = new MutationObserver(followLayers);
  watcher.observe(document.body, { childList: true });
  for (const panel of ['modal', 'newsdrawer'] as const) watcher.observe(area(panel), { attributeFilter: ['hidden'] });
}
