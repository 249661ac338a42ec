import { keepStored } from '../base/stored.ts';

export type Lang = 'en' | 'de' | 'ru' | 'zh' | 'ja';

interface Language {
  id: Lang;
  /** What the language calls itself. */
  name: string;
  short: string;
  /** Only a ready language can be chosen. */
  ready: boolean;
}

/** In the order of the buttons. */
export const languages: readonly Language[] = [
  { id: 'en', name: 'English', short: 'EN', ready: true },
  { id: 'de', name: 'Deutsch', short: 'DE', ready: true },
  { id: 'ru', name: 'Русский', short: 'RU', ready: true },
  { id: 'zh', name: '中文', short: '中文', ready: true },
  { id: 'ja', name: '日本語', short: '日本語', ready: true },
];

export const languageKey = 'morvane.lang';

const isReady = (id: unknown): id is Lang => languages.some((language) => language.id === id && language.ready);

let current: Lang = 'ru';

/** The run's language: Russian, the source, unless a page has chosen another one. */
export const currentLanguage = (): Lang => current;

/** The language as a page names it. Its Chinese is written in simplified characters: browsers pick the font by this. */
export const languageTag = (): string => (current === 'zh' ? 'zh-Hans' : current);

/** Called once by the page before anything is shown. Without a valid choice the game speaks English. */
export function chooseLanguage(stored: string | null): Lang {
  current = isReady(stored) ? stored : 'en';
  return current;
}

/** Runs `work` in another language: for names from there, tests and tools. The game keeps one for a whole run. */
export function inLanguage<T>(language: Lang, work: () => T): T {
  const before = current;
  current = language;
  try {
    return work();
  } finally {
    current = before;
  }
}

/** Stores the player's choice and restarts the page, which then speaks it. False where it can't be stored. */
export function setLanguage(id: string): boolean {
  if (!isReady(id) || !keepStored(languageKey, id)) return false;
  location.reload();
  return true;
}

interface ByLanguage<T> {
  ru: T;
  en: T;
  zh?: T;
  de?: T;
  ja?: T;
}

/** The current language's value; English where it has none of its own. An empty Chinese text counts as none. */
export function pickByLanguage<T>(values: ByLanguage<T>): T {
  if (current === 'zh') return values.zh || values.en;
  return values[current] ?? values.en;
}
