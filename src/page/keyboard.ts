import { session } from '../ui/common/session.ts';
import { isDialogOpen } from '../ui/common/widgets/dialog.ts';

/** What may lie over the page, the uppermost first. */
const layers = [
  '.tour',
  '.modal:has(> .supportbox)',
  '.modal.ask',
  '.psheet',
  '.modal.lvup',
  '#modal:not([hidden])',
  '.staffsheet',
] as const;

/** The button that Enter stands for: the orange one, or else the one that leaves everything as it is. */
const defaultButton = (layer: Element): HTMLElement | null =>
  layer.querySelector<HTMLElement>('.primary') ??
  layer.querySelector<HTMLElement>('[data-a], [data-close], [data-sclose], .supx');

const answersByItself = 'button, a, summary, [role=button]';

/** Presses the default button of whatever lies on top, even while somebody types in it. */
function confirmTopLayer(event: KeyboardEvent): void {
  const layer = layers.map((selector) => document.querySelector<HTMLElement>(selector)).find((found) => found !== null);
  if (!layer) return;
  const focused = document.activeElement;
  // Beside a tip the page can be used as well.
  const isWithinReach = layer.matches('.tour') || layer.contains(focused);
  if (isWithinReach && focused?.closest(answersByItself)) return;
  const button = defaultButton(layer) ?? (layer.matches('.psheet') ? layer : null);
  if (!button) return;
  event.preventDefault();
  button.click();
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

const isCovered = (): boolean => isDialogOpen() || document.querySelector('.lvup, .psheet, .modal.ask') !== null;

/** A button keeps the focus after a click, but then the player has the page as a whole in mind. */
let isFocusFromMouse = false;

/** Enter answers a dialog. On the building site the space bar pauses, and a few keys set the speed. */
export function handleShortcut(event: KeyboardEvent): void {
  const { key, target, ctrlKey, altKey, metaKey, isComposing, repeat, defaultPrevented } = event;
  if (ctrlKey || altKey || metaKey || isComposing || repeat || defaultPrevented) return;
  if (key === 'Tab') isFocusFromMouse = false;
  if (key === 'Enter') {
    confirmTopLayer(event);
    return;
  }
  if (isField(target) || isCovered() || session.round.mg || !isBuilding()) return;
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
  document.addEventListener(
    'pointerdown',
    () => {
      isFocusFromMouse = true;
    },
    { capture: true },
  );
}
