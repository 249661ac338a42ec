import { fileURLToPath } from 'node:url';
import { normalizePath, type Plugin, runnerImport } from 'vite';
import { languages } from '../../src/i18n/language.ts';

const packs = normalizePath(fileURLToPath(new URL('../../src/i18n/packs.ts', import.meta.url)));

/** What takes the place of that file: the same lists, read from the page. */
const reader = `
  export const packOf = (language) => JSON.parse(document.getElementById('texts-' + language).textContent);
`;

/**
 * Puts the texts into the page as data, apart for each language: the game reads those of the languages that it speaks,
 * and the browser doesn't search the others for code.
 */
export function textsAsData(): Plugin {
  return {
    name: 'texts-as-data',
    apply: 'build',
    enforce: 'pre',
    load: (id) => (id === packs ? reader : null),
    async transformIndexHtml() {
      const { module } = await runnerImport<typeof import('../../src/i18n/packs.ts')>(packs, { configFile: false });
      return languages.map(({ id }) => ({
        tag: 'script',
        attrs: { type: 'application/json', id: `texts-${id}` },
        children: JSON.stringify(module.packOf(id)).replaceAll('<', '\\u003c'),
        injectTo: 'body',
      }));
    },
  };
}
