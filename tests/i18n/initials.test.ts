/*
 * Checks `withSmallInitial` for texts that move inside a sentence: the Russian and English samples
 * get a small first letter, "A" alone included, but "ИД" and "AI" stay, as do German and Japanese.
 */
import { expect, test } from 'vitest';
import { withSmallInitial } from '../../src/i18n/initials.ts';
import { inLanguage, type Lang } from '../../src/i18n/language.ts';

test.each<[Lang, string, string]>([
  ['ru', 'Юристы', 'юристы'],
  ['ru', 'ИД только в цифре', 'ИД только в цифре'],
  ['en', "A developer's software", "a developer's software"],
  ['en', 'AI checks', 'AI checks'],
  ['de', 'Juristen', 'Juristen'],
  ['ja', 'AIが確認', 'AIが確認'],
])('in the middle of a %s sentence "%s" begins as "%s"', (language, text, expected) => {
  expect(inLanguage(language, () => withSmallInitial(text))).toBe(expected);
});
