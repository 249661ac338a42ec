import type { Markup } from './markup.ts';

/** Fills an element. Mark-up enters the page here and nowhere else, so that all of it has come through `html`. */
export function write(element: Element, markup: Markup): void {
  element.innerHTML = markup.text;
}
