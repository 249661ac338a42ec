import { chooseLanguage, languageTag } from '../src/i18n/language.ts';
import { watchCanvases } from './canvas-checks.ts';
import { addStyles, frames } from './page.ts';
import { type Look, sheets } from './sheets.ts';

/** Draws one sheet into the empty page. Called by tools/look.ts, which takes the picture when this is done. */
export async function show(name: string, look: Look): Promise<void> {
  const root = document.documentElement;
  chooseLanguage(look.lang);
  root.lang = languageTag();
  if (look.theme === 'light') root.dataset.theme = 'light';
  watchCanvases();

  const [sheet] = await Promise.all([sheets[name]?.load(), addStyles()]);
  // A sheet is as high as what it shows; a screen brings the page's own body.
  const host = document.createElement('div');
  document.body.style.cssText = 'min-height:0;padding:0';
  document.body.append(host);
  await sheet?.default(host, look);
  const isEmpty = host.isConnected && host.textContent === '' && !host.querySelector('canvas, svg');
  if (isEmpty && look.only) throw new Error(`Nothing here has the name "${look.only}".`);

  await document.fonts.ready;
  await frames(2);
}
