import type { Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';

/** Puts something over everything else, in an element of its own. */
export function openLayer(className: string, content: Markup): HTMLElement {
  const layer = document.createElement('div');
  layer.className = className;
  write(layer, content);
  document.body.append(layer);
  return layer;
}

/**
 * One of the layer's `closers`, or a press beside its panel, takes it away and gives the focus back. `closed` then
 * learns which closer it was. Called before anything in the layer has the focus.
 */
export function closeOnPress(layer: HTMLElement, closers: string, closed: (closer: HTMLElement | null) => void): void {
  const before = document.activeElement;
  layer.addEventListener('click', ({ target }) => {
    const closer = target instanceof Element ? target.closest<HTMLElement>(closers) : null;
    if (!closer && target !== layer) return;
    layer.remove();
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    closed(closer);
  });
}
