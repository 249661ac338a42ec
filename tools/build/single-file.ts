import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';

/** Code as it may stand between script tags. */
const asInlineScript = (code: string) => code.replaceAll('</script', '<\\/script').replaceAll('<!--', '<\\!--');

/** Puts the page's scripts and styles into the page itself, so that it opens from disk in any browser. */
export function singleFile(name: string): Plugin {
  let root = '';
  return {
    name: 'single-file',
    apply: 'build',
    enforce: 'post',
    configResolved(config) {
      root = config.root;
    },
    // Classic scripts are no part of the bundle; they go in as they are, in their place.
    transformIndexHtml: {
      order: 'pre',
      handler: (page) =>
        page.replace(
          /<script src="([^"]+)"><\/script>/g,
          (_, file: string) => `<script>\n${asInlineScript(readFileSync(resolve(root, file), 'utf8'))}</script>`,
        ),
    },
    generateBundle(_, bundle) {
      const page = Object.values(bundle).find((file) => file.fileName.endsWith('.html'));
      if (page?.type !== 'asset') throw new Error('The build made no page.');
      let text = String(page.source);
      // Every replacement is a function, because the code may hold "$&".
      const replace = (pattern: RegExp, file: string, replacement: string) => {
        if (!pattern.test(text)) throw new Error(`The page does not ask for ${file}, so it can't be put into it.`);
        text = text.replace(pattern, () => replacement);
      };
      for (const file of Object.values(bundle)) {
        if (file === page) continue;
        const address = `[^"]*${file.fileName.replace(/[.\\]/g, '\\$&')}`;
        if (file.type === 'chunk') {
          replace(new RegExp(`\\s*<script[^>]*src="${address}"[^>]*></script>`), file.fileName, '');
          // The script moves behind the page's elements.
          replace(/<\/body>/, file.fileName, `<script type="module">${asInlineScript(file.code)}</script>\n</body>`);
        } else {
          replace(new RegExp(`<link[^>]*href="${address}"[^>]*>`), file.fileName, `<style>${file.source}</style>`);
        }
        delete bundle[file.fileName];
      }
      page.source = text;
      page.fileName = name;
    },
  };
}
