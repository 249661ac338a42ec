import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Plugin } from 'vite';

type SubsetFont = (font: Buffer, text: string, options: { targetFormat: 'woff2' }) => Promise<Buffer>;

const require = createRequire(import.meta.url);

/** Every sign that is written somewhere in the source; "\u…" doesn't count. */
function signsInUse(folder: string): string[] {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
    /\.(ts|js|html|css)$/.test(name),
  );
  return [...new Set(files.flatMap((name) => [...new Set(readFileSync(join(folder, name), 'utf8'))]))];
}

/** Whether a font face with this `unicode-range` is asked for a sign; a face without one is asked for all. */
function isInRange(sign: string, range: string | undefined): boolean {
  const code = sign.codePointAt(0) ?? 0;
  const spans = range
    ?.split(',')
    .map((span) => (span.match(/[\da-f]+/gi) ?? []).map((hex) => Number.parseInt(hex, 16)));
  return !spans || spans.some(([first = 0, last = first]) => code >= first && code <= last);
}

/**
 * Cuts the fonts whose address ends in "?in-use" down to the signs that the source has: all emoji weigh half a megabyte,
 * those in use a few kilobytes. Only for the build; while developing the page has the whole fonts.
 */
export function cutFonts(source: string): Plugin {
  const subsetFont: SubsetFont = require('subset-font');
  return {
    name: 'cut-fonts',
    apply: 'build',
    enforce: 'pre',
    async transform(css, id) {
      if (!id.endsWith('.css') || !css.includes('?in-use')) return;
      const signs = signsInUse(source);
      const pieces = css.split(/(@font-face\s*\{[^}]*\})/);
      const cut = pieces.map(async (piece) => {
        const file = /url\("([^"]+)\?in-use"\)/.exec(piece)?.[1];
        if (!file) return piece;
        const range = /unicode-range:([^;]+)/.exec(piece)?.[1];
        const text = signs.filter((sign) => isInRange(sign, range)).join('');
        const font = await subsetFont(readFileSync(require.resolve(file)), text, { targetFormat: 'woff2' });
        return piece.replace(`${file}?in-use`, `data:font/woff2;base64,${font.toString('base64')}`);
      });
      return { code: (await Promise.all(cut)).join(''), map: null };
    },
  };
}

/** Each font that comes with the page asks for its licence beside it. */
export function fontLicences(): Plugin {
  return {
    name: 'font-licences',
    apply: 'build',
    // After the page has taken in all other files.
    enforce: 'post',
    generateBundle() {
      const { devDependencies } = require('../../package.json') as { devDependencies: Record<string, string> };
      for (const font of Object.keys(devDependencies)) {
        const [scope, name] = font.split('/');
        if (scope !== '@fontsource') continue;
        const licence = new URL(`../../node_modules/${font}/LICENSE`, import.meta.url);
        this.emitFile({ type: 'asset', fileName: `font-licences/${name}.txt`, source: readFileSync(licence) });
      }
    },
  };
}
