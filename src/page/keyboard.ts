import { session } from '../ui/common/session.ts';
import { pageCover, topLayer, uppermost } from '../ui/common/widgets/layer.ts';

/** Beside a tip the page can be used as well. */
const tip = '.tour';

/** The button that Enter stands for: the orange one, or else the one that leaves everything as it is. */
const defaultButton = (layer: Element): HTMLElement | null =>
  layer.querySelector<HTMLElement>('.primary') ??
  layer.querySelector<HTMLElement>('[data-a], [data-close], [data-sclose], .supx');

const answersByItself = 'button, a, summary, [role=button]';

/** Presses the default button of whatever lies on top, even while somebody types in it. */
function confirmTopLayer(event: KeyboardEvent): void {
  const layer = document.querySelector<HTMLElement>(tip) ?? pageCover();
  if (!layer) return;
  const focused = document.activeElement;
  const isWithinReach = layer.matches(tip) || layer.contains(focused);
  if (isWithinReach && focused?.closest(answersByItself)) return;
  const button = defaultButton(layer) ?? (layer.matches('.psheet') ? layer : null);
  if (!button) return;
  event.preventDefault();
  button.click();
}

/** What only tells something can be closed, and so can a yes or no. Any other question wants an answer. */
const closers = '[data-close], [data-sclose], .supx';

/** Escape takes back a first press, or else closes what lies on top. A tip, and whatever is below it, stays. */
function closeTopLayer(): void {
  if (document.querySelector(tip)) return;
  const button =
    (pageCover() ?? document).querySelector<HTMLElement>('.armed > .arm > i') ??
    uppermost()?.querySelector<HTMLElement>(closers);
  button?.click();
}

const isBuilding = (): boolean => session.round.act === 2 && document.getElementById('pause') !== null;

/** The keys of the building site. The second letter is the one that a Russian keyboard has in the place of F. */
const buttonsByKey: Readonly<Record<string, string>> = {
  ' ': '#pause',
  1: '#screen [data-speed="1"]',
  2: '#screen [data-speed="2"]',
  4: '#screen [data-speed="4"]',
  f: '#ff',
  а: '#ff',
};

const isField = (target: EventTarget | null): boolean =>
  target instanceof HTMLElement && (target.isContentEditable || target.matches('input, textarea, select'));

/** A button keeps the focus after a click, but then the player has the page as a whole in mind. */
let isFocusFromMouse = false;
let isTabBackwards = false;

const controls = 'a[href], button:enabled, input:enabled, select:enabled, textarea:enabled, summary, [tabindex="0"]';

/** All that Tab stops at. */
const controlsOf = (layer: HTMLElement): HTMLElement[] =>
  [...layer.querySelectorAll<HTMLElement>(controls)].filter(
    (control) => control.tabIndex >= 0 && control.checkVisibility(),
  );

/** Nothing behind a dialog or a sheet can be reached: whoever leaves it at one end comes in again at the other. */
function holdFocus({ target }: FocusEvent): void {
  const layer = pageCover();
  // The markers of a map are no HTML elements.
  if (!layer || !(target instanceof HTMLElement || target instanceof SVGElement) || layer.contains(target)) return;
  if (target.closest(`${tip}, [role=status]`)) return;
  target.blur();
  controlsOf(layer)
    .at(isTabBackwards ? -1 : 0)
    ?.focus();
}

/** Behind most layers the page ends, and Tab would go on to the browser's own buttons. */
function goRound(event: KeyboardEvent): void {
  const { shiftKey, ctrlKey, altKey, metaKey } = event;
  const layer = pageCover();
  if (!layer || shiftKey || ctrlKey || altKey || metaKey || document.querySelector(tip)) return;
  const inside = controlsOf(layer);
  if (inside.length === 0 || inside.at(-1) !== document.activeElement) return;
  event.preventDefault();
  inside[0]?.focus();
}

/** Enter answers a dialog, Escape closes one. On the building site the space bar pauses, and a few keys set the speed. */
function handleShortcut(event: KeyboardEvent): void {
  const { key, target, shiftKey, ctrlKey, altKey, metaKey, isComposing, repeat, defaultPrevented } = event;
  if (key === 'Tab') {
    isFocusFromMouse = false;
    isTabBackwards = shiftKey;
    goRound(event);
    return;
  }
  if (ctrlKey || altKey || metaKey || isComposing || repeat || defaultPrevented) return;
  if (key === 'Enter') {
    confirmTopLayer(event);
    return;
  }
  if (key === 'Escape') {
    closeTopLayer();
    return;
  }
  if (isField(target) || topLayer() || session.round.mg || !isBuilding()) return;
  // The space bar presses the button that the keyboard has gone to.
  if (key === ' ' && !isFocusFromMouse && target instanceof Element && target.closest('button, summary')) return;
  const selector = buttonsByKey[key.toLowerCase()];
  const button = selector && document.querySelector<HTMLElement>(selector);
  if (!button) return;
  if (key === ' ') event.preventDefault();
  button.click();
}

export function wireKeyboard(): void {
  document.addEventListener('keydown', handleShortcut);
  document.addEventListener('focusin', holdFocus);
  document.addEventListener(
    'pointerdown',
    () => {
      isFocusFromMouse = true;
    },
    { capture: true },
  );
}
