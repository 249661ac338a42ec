import { languageMap, sourceTexts } from './catalogue.ts';
import type { Lang } from './language.ts';

/** A row with gaps as a language words it: "Stage: {0}" has the pieces "Stage: " and "". */
export interface Wording {
  source: string;
  pieces: readonly string[];
  gaps: readonly string[];
  /** The longest piece. A text without it is another. */
  hook: string;
  /** How much the pieces say, in signs. */
  weight: number;
  /** The row's capital has become a small letter: it stands in the middle of a sentence. */
  isWithin?: boolean;
}

/** "3 houses": the pattern takes the number out. */
interface Count {
  pattern: RegExp;
  forms: [one: string, few: string, many: string];
}

/** The rows of a language, to be found by what it makes of them. */
interface Phrasebook {
  /** Source texts by their translations. */
  rows: Map<string, string>;
  /** By the beginnings of their hooks. */
  wordings: Map<string, Wording[]>;
  counts: Count[];
}

/** Who says a line of the chat, and with which photo: "g!a@slab_top: ". The player never sees it. */
export const withoutSpeaker = (line: string): string => line.replace(/^[gmtab](?:![ca])?(?:@\w+)?: ?/, '');

/** In English the sign stands before the currency, wherever the row has it: "−Ŧ5M". Here it stands at the number. */
export const withSignAtNumber = (text: string): string => text.replace(/([+−-])Ŧ/g, 'Ŧ$1');

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

function countOf(source: string, entry: string | readonly string[]): Count {
  const words = typeof entry === 'string' ? entry.split('|') : entry;
  const patterns = words.map((word) => escaped(word.includes('{n}') ? word : `{n} ${word}`));
  const pattern = new RegExp(`^(?:${patterns.join('|').replaceAll('\\{n\\}', '([\\d.,]+)')})$`);
  return { pattern, forms: source.split('|') as Count['forms'] };
}

function wordingOf(source: string, entry: string): Wording {
  const parts = entry.split(/\{(\w+)\}/);
  const pieces = parts.filter((_, i) => i % 2 === 0);
  const hook = pieces.reduce((longest, piece) => (piece.trim().length > longest.trim().length ? piece : longest));
  return { source, pieces, gaps: parts.filter((_, i) => i % 2 === 1), hook, weight: pieces.join('').length };
}

/**
 * Addresses are names: to a reader, any two words would look like one. "{0}: {1}" and "{0}." say no more than what the
 * reader sees by himself.
 */
const isReadable = ({ pieces, gaps }: Wording) =>
  !gaps.includes('street') && (gaps.length > 2 || pieces[0] !== '' || /[^\s.,:()（）：，、。]/.test(pieces.join('')));

const hookStart = 2;

function makePhrasebook(language: Lang): Phrasebook {
  const book: Phrasebook = { rows: new Map(), wordings: new Map(), counts: [] };
  // Some rows read alike. The world's files are the last, and most of what is saved comes from them.
  for (const source of sourceTexts.toReversed()) {
    const entry = languageMap(language)?.get(source) ?? source;
    if (source.includes('|')) {
      book.counts.push(countOf(source, entry));
      continue;
    }
    const text = withSignAtNumber(withoutSpeaker(String(entry)));
    const wording = wordingOf(source, text);
    if (wording.gaps.length === 0) {
      // Where an abbreviation reads like the whole word, the word says it everywhere.
      if ((book.rows.get(text)?.length ?? 0) < source.length) book.rows.set(text, source);
    } else if (isReadable(wording)) {
      enter(book, wording);
      const small = text.charAt(0).toLowerCase() + text.slice(1);
      if (small !== text) enter(book, { ...wordingOf(source, small), isWithin: true });
    }
  }
  return book;
}

function enter({ wordings }: Phrasebook, wording: Wording): void {
  const start = wording.hook.slice(0, hookStart);
  wordings.set(start, [...(wordings.get(start) ?? []), wording]);
}

const phrasebooks = new Map<Lang, Phrasebook>();

export function phrasebookOf(language: Lang): Phrasebook {
  const book = phrasebooks.get(language) ?? makePhrasebook(language);
  phrasebooks.set(language, book);
  return book;
}

/** The wordings that the text may be, those that say most first. */
export function wordingsIn({ wordings }: Phrasebook, text: string): Wording[] {
  const found = new Set<Wording>();
  for (let at = 0; at < text.length; at++) {
    for (let length = 1; length <= hookStart; length++) {
      for (const wording of wordings.get(text.slice(at, at + length)) ?? []) {
        const { hook, pieces } = wording;
        const isThere = text.startsWith(hook, at) && text.startsWith(pieces[0] as string);
        if (isThere && text.endsWith(pieces.at(-1) as string)) found.add(wording);
      }
    }
  }
  return [...found].sort((a, b) => b.weight - a.weight);
}
