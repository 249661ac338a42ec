import type { Markup } from '../../base/markup.ts';
import { renew } from '../../base/renew.ts';

/** The places that the page always has. Screens and dialogs write into them. */
type Area =
  | 'home'
  | 'hdrlang'
  | 'acts'
  | 'help'
  | 'theme'
  | 'mute'
  | 'screen'
  | 'modal'
  | 'newsbar'
  | 'newsdrawer'
  | 'newstoast'
  | 'rotate';

export function area(id: Area): HTMLElement {
  const element = document.getElementById(id);
  if (!element) throw new Error(`The page has no #${id}: it stands in src/page/index.html.`);
  return element;
}

/** Brings a part of the present screen up to date. Nothing happens where the screen doesn't have it. */
export function renewPart(id: string, markup: Markup): void {
  const element = document.getElementById(id);
  if (element) renew(element, markup);
}
