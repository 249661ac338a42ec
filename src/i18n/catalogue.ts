import type { Lang } from './language.ts';
import { type Entry, packOf } from './packs.ts';

/** Each text has one row in the whole game, and is known by its Russian wording. */
export const sourceTexts = packOf('ru') as readonly string[];

type Translated = Exclude<Lang, 'ru'>;

/** The four translations, each in the order of `sourceTexts`. A list is read when it is asked for. */
export const languagePacks: Readonly<Record<Translated, readonly Entry[]>> = {
  get en() {
    return packOf('en');
  },
  get zh() {
    return packOf('zh');
  },
  get de() {
    return packOf('de');
  },
  get ja() {
    return packOf('ja');
  },
};

const maps = new Map<Lang, ReadonlyMap<string, Entry>>();

/** Source text to translation. Russian needs none. */
export function languageMap(language: Lang): ReadonlyMap<string, Entry> | undefined {
  if (language === 'ru') return undefined;
  let map = maps.get(language);
  if (!map) {
    const entries = languagePacks[language];
    map = new Map(sourceTexts.map((source, i) => [source, entries[i] as Entry]));
    maps.set(language, map);
  }
  return map;
}
