import type { Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { area } from '../areas.ts';

/** Ends the toast on the page. `isDismissed`: the player doesn't want to see the ones behind it either. */
type End = (isDismissed: boolean) => void;
let end: End = () => {};

// Its time: a bar that shrinks at its foot

let ending: ReturnType<typeof setTimeout> | undefined;
let remaining = 0;
/** Missing while the time stands still. */
let startedAt: number | undefined;
const shortestRest = 1500;

function setBar(width: string, seconds = 0): void {
  const bar = area('newstoast').querySelector<HTMLElement>('.tbar');
  if (!bar) return;
  bar.style.transition = seconds > 0 ? `width ${seconds}s linear` : 'none';
  bar.style.width = width;
  // The next transition starts from this width only once the page has reckoned with it.
  bar.getBoundingClientRect();
}

function resume(): void {
  if (startedAt !== undefined) return;
  startedAt = Date.now();
  setBar('0', remaining / 1000);
  ending = setTimeout(() => end(false), remaining);
}

function pause(): void {
  if (startedAt === undefined) return;
  clearTimeout(ending);
  remaining = Math.max(shortestRest, remaining - (Date.now() - startedAt));
  startedAt = undefined;
  const bar = area('newstoast').querySelector('.tbar');
  if (bar) setBar(getComputedStyle(bar).width);
}

// The pointer: under it the toast waits, and it can be pushed out of the window

/** Where the pointer went down, while it holds the toast or the toast flies out. */
let heldAt: number | undefined;
/**
 * Ends the listening on the window: a quick hand has left the toast before the toast can follow. Missing until then:
 * for what is aborted while the game starts, a browser with developer tools reads all of the code a second time.
 */
let watch: AbortController | undefined;
/** How far it was pushed up, below 0. */
let way = 0;
let isSwiped = false;
const firstMove = 6;
const farEnough = 36;
const flight = 180;

function follow({ clientY }: PointerEvent): void {
  if (heldAt === undefined) return;
  way = Math.min(0, clientY - heldAt);
  if (way < -firstMove) isSwiped = true;
  area('newstoast').style.transform = `translateY(${way}px)`;
}

function release(): void {
  watch?.abort();
  // The click that ends the movement comes in the same moment.
  setTimeout(() => {
    isSwiped = false;
  });
  if (heldAt === undefined) return;
  if (way < -farEnough) {
    Object.assign(area('newstoast').style, { transition: '', transform: 'translateY(-140%)' });
    ending = setTimeout(() => end(false), flight);
  } else {
    straightenToast();
    resume();
  }
}

/** Lets go of the toast: it stands in its place again. */
export function straightenToast(): void {
  heldAt = undefined;
  Object.assign(area('newstoast').style, { transition: '', transform: '' });
}

/** Whoever pushes the toast away by one of its buttons hasn't pressed that button. */
function ignorePush(event: Event): void {
  if (isSwiped) event.stopPropagation();
}

function wire(toast: HTMLElement): void {
  // Properties, or a listener that is the same each time: the element is the same for every toast.
  toast.onpointerenter = () => {
    if (heldAt === undefined) pause();
  };
  toast.onpointerleave = () => {
    if (heldAt === undefined) resume();
  };
  toast.onpointerdown = ({ clientY }) => {
    pause();
    heldAt = clientY;
    way = 0;
    isSwiped = false;
    toast.style.transition = 'none';
    watch?.abort();
    watch = new AbortController();
    const { signal } = watch;
    addEventListener('pointermove', follow, { signal });
    addEventListener('pointerup', release, { signal });
    addEventListener('pointercancel', release, { signal });
  };
  toast.addEventListener('click', ignorePush, { capture: true });
  toast.onclick = () => end(true);
}

export const isToastShown = (): boolean => !area('newstoast').hidden;

/** Shows a message at the edge of the page for some time. `ended` takes it away when that is over or it is pressed. */
export function showToast(content: Markup, className: string, milliseconds: number, ended: End): HTMLElement {
  removeToast();
  const toast = area('newstoast');
  end = ended;
  toast.className = className;
  write(toast, content);
  wire(toast);
  toast.hidden = false;
  remaining = milliseconds;
  setBar('100%');
  resume();
  return toast;
}

export function removeToast(): void {
  clearTimeout(ending);
  startedAt = undefined;
  watch?.abort();
  straightenToast();
  area('newstoast').hidden = true;
}
