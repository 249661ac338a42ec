import { languageKey } from '../src/i18n/language.ts';
import page from '../src/page/index.html?raw';
import type { Look } from './sheets.ts';

const skeleton = new DOMParser().parseFromString(page, 'text/html');

/** The game's own style sheets, in the order of its page. */
export async function addStyles(): Promise<void> {
  const links = [...skeleton.querySelectorAll('link[rel="stylesheet"]')].map((source) => {
    const link = document.createElement('link');
    link.rel = 'stylesheet';
    link.href = new URL(source.getAttribute('href') ?? '', `${location.origin}/src/page/`).href;
    return link;
  });
  const loaded = links.map(
    (link) =>
      new Promise((resolve, reject) => {
        link.onload = resolve;
        link.onerror = () => reject(new Error(`No style sheet: ${link.href}`));
      }),
  );
  document.head.append(...links);
  await Promise.all(loaded);
  // A canvas doesn't wait for a font: all of them are there before anything is drawn.
  await Promise.all([...document.fonts].map((font) => font.load().catch(() => undefined)));
}

/** The page without its scripts: header, `#screen`, dialog layer, news bar. */
export function showSkeleton(): void {
  document.body.removeAttribute('style');
  document.body.replaceChildren(...skeleton.body.cloneNode(true).childNodes);
  for (const script of document.body.querySelectorAll('script')) script.remove();
}

const noTips = { 'morvane.coach': '{"off":1}' };

/** The running game, started with these entries in the storage. Its modules can be imported and called afterwards. */
export async function openGame(look: Look, stored: Readonly<Record<string, string>> = {}): Promise<void> {
  const entries = { [languageKey]: look.lang, ...noTips, ...stored };
  for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  showSkeleton();
  await import('../src/page/menu.ts');
  await import('../src/page/start.ts');
}

/** Lets the page draw so many times. */
export async function frames(count: number): Promise<void> {
  for (let i = 0; i < count; i++) await new Promise(requestAnimationFrame);
}

/** A picture of the whole page resizes the window, and then the screen is drawn anew: this one ends with the window. */
export const keepWindow = () => Object.assign(document.body.style, { height: '100vh', overflow: 'hidden' });
