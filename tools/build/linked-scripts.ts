import { readFileSync } from 'node:fs';
import type { Rolldown } from 'vite';

/** Code as it may stand between script tags. */
export const asInlineScript = (code: string) => code.replaceAll('</script', '<\\/script').replaceAll('<!--', '<\\!--');

/** Turns "{a as b,c}" into the pairs of an object: "{b:a,c:c}" for exports, "{a:b,c:c}" for imports. */
const asObject = (list: string, isExport: boolean): string =>
  list.replace(/([\w$]+)(?:\s+as\s+([\w$]+))?/g, (_, from: string, to = from) =>
    isExport ? `${to}:${from}` : `${from}:${to}`,
  );

function replaceAll(code: string, pattern: RegExp, replacement: (found: string) => string): string {
  if (!pattern.test(code)) throw new Error(`The scripts can't be tied together: nothing in them matches ${pattern}.`);
  return code.replace(pattern, (_, found: string) => replacement(found));
}

const runGame = `Promise.resolve(document.head.append(Object.assign(document.createElement('script'),
  {type:'module',textContent:document.getElementById('game').textContent})))`;

/**
 * The page's two scripts as script tags: the menu's, and the rest of the game, which the browser takes for text until the
 * menu asks for it. Scripts without an address can't import each other, so the first leaves in the window what the second
 * needs of it.
 */
export function linkedScripts(chunks: readonly Rolldown.OutputChunk[]): string {
  const menu = chunks.find(({ isEntry }) => isEntry);
  const game = chunks.find(({ isEntry }) => !isEntry);
  if (!menu || !game || chunks.length > 2)
    throw new Error('The page has one script that starts, and one that follows.');
  const changing = menu.moduleIds.find((id) => id.endsWith('.ts') && /^export let /m.test(readFileSync(id, 'utf8')));
  if (changing) throw new Error(`${changing} exports a variable: the second script would never see it change.`);

  // The builder would name here what to load beside the second script: nothing.
  let start = replaceAll(menu.code, /__VITE_PRELOAD__\w*/g, () => 'void 0');
  start = replaceAll(start, /\bimport\((?:"|'|`)\.\/[^)]*\)/g, () => runGame);
  start = replaceAll(start, /\bexport\s*(\{[^{}]*\});?\s*$/, (list) => `window.morvaneMenu=${asObject(list, true)};`);
  const rest = replaceAll(
    game.code,
    /^import\s*(\{[^{}]*\})\s*from\s*["'`][^"'`]*["'`]/,
    (list) => `const${asObject(list, false)}=window.morvaneMenu`,
  );
  return `<script type="text/plain" id="game">${asInlineScript(rest)}</script>
<script type="module">${asInlineScript(start)}</script>`;
}
