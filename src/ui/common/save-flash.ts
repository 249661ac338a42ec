import type { Markup } from '../../base/markup.ts';
import { write } from '../../base/write.ts';
import { area } from './areas.ts';

const distance = 8;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** Where the page's content begins: below the news bar, or below the header where there is none. */
export function topOfContent(): number {
  const newsBar = area('newsbar');
  const bar = newsBar.hidden ? document.querySelector('header.top') : newsBar;
  // A header that was scrolled away ends above the window.
  return Math.max(0, bar?.getBoundingClientRect().bottom ?? 0);
}

function newFlash(): HTMLElement {
  const flash = Object.assign(document.createElement('div'), { id: 'saveflash', className: 'saveflash' });
  flash.setAttribute('role', 'status');
  document.body.append(flash);
  return flash;
}

/** A short message about the saved game, at the top of the content; the next one takes its place. */
export function showSaveFlash(message: Markup, milliseconds: number): HTMLElement {
  const flash = document.getElementById('saveflash') ?? newFlash();
  write(flash, message);
  flash.hidden = false;
  flash.style.top = `${Math.round(topOfContent() + distance)}px`;
  clearTimeout(hiding);
  hiding = setTimeout(() => {
    flash.hidden = true;
  }, milliseconds);
  return flash;
}
