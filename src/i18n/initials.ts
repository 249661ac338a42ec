import { currentLanguage } from './language.ts';

/**
 * For a text in the middle of a sentence. Abbreviations and an "L-shape" keep their capitals, and so does German:
 * it may be a noun.
 */
export const withSmallInitial = (text: string): string =>
  currentLanguage() === 'de' || /^\p{Lu}[\p{Lu}-]/u.test(text) ? text : text.charAt(0).toLowerCase() + text.slice(1);

/** For a text that begins a sentence or stands alone. */
export const withCapital = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);
