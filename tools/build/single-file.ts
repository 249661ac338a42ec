import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import type { Plugin } from 'vite';
import { asInlineScript, linkedScripts } from './linked-scripts.ts';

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
      const files = Object.values(bundle).filter((file) => file !== page);
      const scripts = linkedScripts(files.filter((file) => file.type === 'chunk'));
      replace(/\s*<script type="module"[^>]*src=[^>]*><\/script>/, 'a script', '');
      // The scripts stand behind the page's elements.
      replace(/<\/body>/, 'a body', `${scripts}\n</body>`);
      for (const file of files) {
        if (file.type === 'asset') {
          const address = `[^"]*${file.fileName.replace(/[.\\]/g, '\\$&')}`;
          replace(new RegExp(`<link[^>]*href="${address}"[^>]*>`), file.fileName, `<style>${file.source}</style>`);
        }
        delete bundle[file.fileName];
      }
      page.source = text;
      page.fileName = name;
    },
  };
}
