import type { Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';

/**
 * Puts something over everything else, in an element of its own. By its `data-layer` the keyboard, the clock and the
 * style sheet know that it covers the page.
 */
export function openLayer(className: string, content: Markup): HTMLElement {
  const layer = document.createElement('div');
  layer.className = className;
  layer.dataset.layer = '';
  write(layer, content);
  document.body.append(layer);
  return layer;
}

const find = (selector: string) => document.querySelector<HTMLElement>(selector);

/** The layer on top. The one that was opened last lies there, and the shared dialog below all others. */
export const topLayer = (): HTMLElement | undefined =>
  [...document.querySelectorAll<HTMLElement>('[data-layer]:not([hidden])')].at(-1);

/** What has the whole page, and the keyboard: the layer on top, or else a mini-game, or the site from near. */
export const pageCover = (): HTMLElement | null => topLayer() ?? find('.play') ?? find('.siteover');

/** Whatever lies on top, also what hangs under the bar and leaves the page in use. */
export const uppermost = (): HTMLElement | null => pageCover() ?? find('.lvpop') ?? find('.newsdrawer:not([hidden])');

/**
 * The answer tells whether a click was made beside the layer's panel. One that began on the panel wasn't: a hand that
 * selects text may go past the edge.
 */
export function watchBackdrop(layer: HTMLElement): (click: Event) => boolean {
  let isFromPanel = false;
  layer.addEventListener('pointerdown', ({ target }) => {
    isFromPanel = target !== layer;
  });
  return ({ target }) => {
    const isBeside = target === layer && !isFromPanel;
    isFromPanel = false;
    return isBeside;
  };
}

/**
 * One of the layer's `closers`, or a press beside its panel, takes it away and gives the focus back. `closed` then
 * learns which closer it was. Called before anything in the layer has the focus.
 */
export function closeOnPress(layer: HTMLElement, closers: string, closed: (closer: HTMLElement | null) => void): void {
  const before = document.activeElement;
  const isBeside = watchBackdrop(layer);
  layer.addEventListener('click', (event) => {
    const closer = event.target instanceof Element ? event.target.closest<HTMLElement>(closers) : null;
    if (!isBeside(event) && !closer) return;
    layer.remove();
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    closed(closer);
  });
}
