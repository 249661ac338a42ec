import type { Markup } from '../../base/markup.ts';
import { write } from '../../base/write.ts';
import { area } from './areas.ts';

const distance = 8;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** A short message about the saved game, under the news bar; the next one takes its place. */
export function showSaveFlash(message: Markup, milliseconds: number): HTMLElement {
  let flash = document.getElementById('saveflash');
  if (!flash) {
    flash = Object.assign(document.createElement('div'), { id: 'saveflash', className: 'saveflash' });
    flash.setAttribute('role', 'status');
    document.body.append(flash);
  }
  const shown = flash;
  write(shown, message);
  shown.hidden = false;
  // A hidden bar ends at 0.
  shown.style.top = `${Math.round(area('newsbar').getBoundingClientRect().bottom + distance)}px`;
  clearTimeout(hiding);
  hiding = setTimeout(() => {
    shown.hidden = true;
  }, milliseconds);
  return shown;
}
