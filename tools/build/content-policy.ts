import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

/** Fonts and pictures are part of the page, and styles stand in its mark-up. Nothing comes from outside. */
const policy = (scripts: readonly string[]): string =>
  [
    "default-src 'none'",
    `script-src ${scripts.join(' ')}`,
    "style-src 'unsafe-inline'",
    'font-src data:',
    'img-src data:',
    "base-uri 'none'",
    "form-action 'none'",
  ].join('; ');

const hashOf = (script: string): string => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/** Gives the built page a policy: it runs its own scripts alone, and asks nobody for anything. Goes after `singleFile`. */
export function contentPolicy(): Plugin {
  return {
    name: 'content-policy',
    apply: 'build',
    enforce: 'post',
    generateBundle(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type !== 'asset' || !file.fileName.endsWith('.html')) continue;
        const page = String(file.source);
        const code = /<script(?! type="application\/json")[^>]*>(.*?)<\/script>/gs;
        const scripts = [...page.matchAll(code)].map(([, script = '']) => hashOf(script));
        const tag = `<meta http-equiv="Content-Security-Policy" content="${policy(scripts)}">`;
        file.source = page.replace(/<meta charset="[^"]*">/, (charset) => `${charset}\n    ${tag}`);
      }
    },
  };
}
