import { currentLanguage } from './language.ts';

const writesFullWidth = () => currentLanguage() === 'zh' || currentLanguage() === 'ja';

/** What stands between two sentences. */
export const sentenceGap = (): string => (writesFullWidth() ? '' : ' ');

export const joinSentences = (...sentences: string[]): string => sentences.filter(Boolean).join(sentenceGap());

export const joinNames = (names: readonly string[]): string => names.join(writesFullWidth() ? '、' : ', ');

/**
 * For texts joined by ": " and " (…, …)" whatever the language: Chinese and Japanese write these signs full-width, with no
 * blanks.
 */
export const nativeSigns = (text: string): string =>
  writesFullWidth()
    ? text.replaceAll(': ', '：').replace(/ \(([^()]*)\)/g, (_, inner: string) => `（${inner.replaceAll(', ', '、')}）`)
    : text;
