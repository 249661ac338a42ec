import type { Markup } from '../../src/base/markup.ts';

/** What a player reads: the words of a piece of mark-up without its tags. */
export const wordsOf = (markup?: Markup): string =>
  (markup?.text ?? '')
    .replace(/<[^>]+>/g, ' ')
    .replace(/\s+/g, ' ')
    .trim();
