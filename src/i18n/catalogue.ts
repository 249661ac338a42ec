import type { Lang } from './language.ts';
import { type Entry, packOf } from './packs.ts';

/** Each text has one row in the whole game, and is known by its Russian wording. */
export const sourceTexts = packOf('ru') as readonly string[];

const maps = new Map<Lang, ReadonlyMap<string, Entry>>();

/** Source text to translation. Russian needs none. */
export function languageMap(language: Lang): ReadonlyMap<string, Entry> | undefined {
  if (language === 'ru') return undefined;
  let map = maps.get(language);
  if (!map) {
    const entries = packOf(language);
    map = new Map(sourceTexts.map((source, i) => [source, entries[i] as Entry]));
    maps.set(language, map);
  }
  return map;
}
