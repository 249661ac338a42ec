import type { Plugin } from 'vite';

/** Puts the page's scripts and styles into the page itself, so that it opens from disk in any browser. */
export function singleFile(name: string): Plugin {
  return {
    name: 'single-file',
    apply: 'build',
    enforce: 'post',
    generateBundle(_, bundle) {
      const page = Object.values(bundle).find((file) => file.fileName.endsWith('.html'));
      if (page?.type !== 'asset') throw new Error('The build made no page.');
      let text = String(page.source);
      for (const file of Object.values(bundle)) {
        if (file === page) continue;
        const address = `[^"]*${file.fileName.replace(/[.\\]/g, '\\$&')}`;
        // Replacements are functions, because the code may hold "$&". The script moves behind the page's elements.
        if (file.type === 'chunk') {
          const code = file.code.replaceAll('</script', '<\\/script').replaceAll('<!--', '<\\!--');
          text = text.replace(new RegExp(`\\s*<script[^>]*src="${address}"[^>]*></script>`), '');
          text = text.replace('</body>', () => `<script type="module">${code}</script>\n</body>`);
        } else {
          text = text.replace(new RegExp(`<link[^>]*href="${address}"[^>]*>`), () => `<style>${file.source}</style>`);
        }
        delete bundle[file.fileName];
      }
      page.source = text;
      page.fileName = name;
    },
  };
}
