import { showSkeleton } from '../page.ts';
import type { Draw, Look } from '../sheets.ts';
import { german } from './german.ts';
import { drawStandIns } from './stand-ins.ts';

const files = import.meta.glob<string>('./*.html', { query: '?raw', import: 'default' });

/** Puts each area of the file into the element of the page that has its id, shown, with the file's attributes. */
function fillPage(markup: string): void {
  for (const area of new DOMParser().parseFromString(markup, 'text/html').querySelectorAll('body > [id]')) {
    const element = document.getElementById(area.id);
    if (!element) throw new Error(`The page has no #${area.id}`);
    element.hidden = false;
    for (const { name, value } of area.attributes) element.setAttribute(name, value);
    element.replaceChildren(...area.childNodes);
  }
}

/** The mock-ups are written in English; German shows them with the longest words. */
function translatePage(): void {
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { data } = texts.currentNode as Text;
    const text = data.trim().replace(/\s+/g, ' ');
    // The unit stays with its figure.
    const translation = german[text]?.replace(/(\d) (Mio\.|Tsd\.) Ŧ/g, '$1\u00a0$2\u00a0Ŧ');
    if (translation) (texts.currentNode as Text).data = data.replace(data.trim(), () => translation);
  }
}

/** A screen as static mark-up, made of the named files of this folder, later ones over earlier ones. */
export function mockup(...names: string[]): Draw {
  return async (_, look: Look) => {
    showSkeleton();
    document.body.dataset.mode = names.includes('home') ? 'home' : 'company';
    for (const name of names) fillPage((await files[`./${name}.html`]?.()) ?? '');
    if (look.lang === 'de') translatePage();
    drawStandIns();
  };
}
