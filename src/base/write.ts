import { keepTogether } from './line-ends.ts';
import type { Markup } from './markup.ts';

/** Fills an element. Mark-up enters the page here and nowhere else, so that all of it has come through `html`. */
export function write(element: Element, markup: Markup): void {
  // What stands between tags: an attribute may hold a path or a style.
  element.innerHTML = markup.text.replace(/(?<=^|>)[^<>]+/g, (text) => keepTogether(text));
}
