/*
 * Pins how numbers, money, dates and counted words are written in each language. Most checks go
 * through inLanguage, which applies a language to one callback; those without it rely on Russian,
 * the language in use when there is no page. Minus signs are expected as the typographic '−', and
 * group separators in Russian as no-break spaces, so a plain hyphen or space would fail.
 */
import { expect, test } from 'vitest';
import {
  dateLabel,
  decimalComma,
  formatAmount,
  formatInt,
  formatMoney,
  formatNumber,
  formatPercent,
  oneDecimal,
  signedInt,
  withSign,
} from '../../src/i18n/formats.ts';
import { chooseLanguage, currentLanguage, inLanguage, type Lang, pickByLanguage } from '../../src/i18n/language.ts';
import { fillPlaceholders, plural, pluralWord, translate } from '../../src/i18n/translate.ts';

test('without a page the game speaks Russian; a page without a valid choice speaks English', () => {
  expect(currentLanguage()).toBe('ru');
  for (const [stored, language] of [
    [null, 'en'],
    ['xx', 'en'],
    ['de', 'de'],
    ['ru', 'ru'],
  ] as const) {
    expect(chooseLanguage(stored)).toBe(language);
  }
});

/**
 * Amounts are in millions. Chinese counts in 万 (ten thousand) and 亿 (a hundred million): 5 million
 * is 500万, and from 100 million on the larger unit takes over, so 250 becomes 2.5亿. Japanese 億 is
 * the same unit, hence 10億 for 1000.
 */
const money: [Lang, number, string][] = [
  ['en', 12, 'Ŧ12M'],
  ['en', -5, '−Ŧ5M'],
  ['en', -0.3, '−Ŧ0M'],
  ['en', 1284, 'Ŧ1,284M'],
  ['de', -1284, '−1.284 Mio. Ŧ'],
  ['ru', 5, '5 млн Ŧ'],
  ['zh', 5, '500万Ŧ'],
  ['zh', -3, '−300万Ŧ'],
  ['zh', 99.9, '9,990万Ŧ'],
  ['zh', 100, '1亿Ŧ'],
  ['zh', 250, '2.5亿Ŧ'],
  ['zh', 999, '9.99亿Ŧ'],
  ['zh', 1234, '12.3亿Ŧ'],
  ['ja', 1000, '10億Ŧ'],
];
test.each(money)('%s writes %d million as %s', (language, amount, text) => {
  expect(inLanguage(language, () => formatMoney(amount))).toBe(text);
});

test('a gain shows its plus where asked; a loss and nothing never do', () => {
  const signed = [3, 0, -3].map((amount) => inLanguage('en', () => formatMoney(amount, { sign: true })));
  expect(signed).toEqual(['+Ŧ3M', 'Ŧ0M', '−Ŧ3M']);
});

test('what is written as zero has no sign', () => {
  inLanguage('de', () => {
    // The sign follows the rounded value: −0.4 becomes 0 and must not be written as '−0'.
    expect([7, 0.4, -0.4, -1284].map(signedInt)).toEqual(['+7', '0', '0', '−1.284']);
    expect([1.25, 0.04, -0.04, -0.1].map((value) => withSign(value, oneDecimal))).toEqual(['+1,3', '0', '0', '−0,1']);
  });
});

test.each<[Lang, number, number, string]>([
  ['ru', 1500, 1, '1\u00a0500,0'],
  ['ru', -1500, 0, '−1\u00a0500'],
  ['ru', 1234567.25, 1, '1\u00a0234\u00a0567,3'],
  ['ru', Number.NaN, 1, '0,0'],
  ['ru', -0.2, 0, '0'],
  ['en', 1500, 1, '1,500.0'],
  ['zh', 1500, 1, '1,500.0'],
  ['ja', 999.5, 0, '1,000'],
  ['de', 1500, 1, '1.500,0'],
])('in %s %f with %i decimals is %s', (language, value, decimals, text) => {
  // Rounding comes before grouping, so 999.5 gains a separator as 1,000; NaN is written as zero.
  expect(inLanguage(language, () => formatNumber(value, decimals))).toBe(text);
});

test('small amounts and broken shares show a decimal', () => {
  // Below 10 in size one decimal is shown, from 10 on none; the minus of −3 plays no part in that.
  expect([9.94, 10, 240.4, -3].map(formatAmount)).toEqual(['9,9', '10', '240', '−3,0']);
  // 0.29 × 100 gives 28.999999999999996 in floating point, which must still count as the whole
  // number 29 and show no decimal.
  expect([0.015, 0.02, 0.07, 0.29, 0.115].map(formatPercent)).toEqual(['1,5', '2', '7', '29', '11,5']);
});

test('numbers follow their language', () => {
  // A half rounds upwards, also below zero, so −1234.5 becomes −1.234 and not −1.235.
  inLanguage('de', () =>
    expect([formatInt(-1234.5), decimalComma(1.5), oneDecimal(1.46)]).toEqual(['−1.234', '1,5', '1,5']),
  );
  inLanguage('en', () => expect([formatInt(-0.2), decimalComma(1.5), oneDecimal(9.44)]).toEqual(['0', '1.5', '9.4']));
  // Months count from 0 and labels from 1: 13 is one full year and one month, so year 2, month 2.
  inLanguage('en', () => expect([dateLabel(0), dateLabel(13)]).toEqual(['year 1, mo. 1', 'year 2, mo. 2']));
});

test('Russian counts in three forms', () => {
  // The last digit chooses the form, except from 11 to 14: 21 goes with 1 and 104 with 4, but 111
  // goes with 11.
  const count = (n: number) => inLanguage('ru', () => plural(n, 'участок', 'участка', 'участков'));
  const forms = {
    0: 'ков',
    1: 'ок',
    2: 'ка',
    5: 'ков',
    11: 'ков',
    12: 'ков',
    21: 'ок',
    22: 'ка',
    104: 'ка',
    111: 'ков',
  };
  // Object keys are strings, so they are turned back into numbers before counting.
  for (const [n, ending] of Object.entries(forms)) expect(count(Number(n))).toBe(`${n} участ${ending}`);
});

test('the other languages count in their own way, and a word without a translation stays Russian', () => {
  const count = (language: Lang, n: number) => inLanguage(language, () => plural(n, 'город', 'города', 'городов'));
  expect([count('en', 1), count('en', 0), count('en', 1.5), count('de', 21)]).toEqual([
    '1 city',
    '0 cities',
    '1.5 cities',
    '21 Städte',
  ]);
  expect(count('zh', 3)).toBe('3座城市');
  // Only the word is returned, without the number, yet the Chinese measure word 座 stays with it.
  expect(inLanguage('zh', () => pluralWord(12000, 'город', 'города', 'городов'))).toBe('座城市');
  expect(inLanguage('de', () => pluralWord(3, 'город', 'города', 'городов'))).toBe('Städte');
  // Without a translation the Russian forms are used, chosen by the Russian rule even while
  // English is in use.
  expect(inLanguage('en', () => plural(5, 'слон', 'слона', 'слонов'))).toBe('5 слонов');
});

test('placeholders take values as they are', () => {
  // Filled in a single pass: the '{0}' that arrives as a value is not filled again, and names
  // without a value of their own, even an inherited one, stay as written.
  expect(fillPlaceholders('{0} {1} {name} {constructor}', ['$&', '{0}'])).toBe('$& {0} {name} {constructor}');
  expect(fillPlaceholders('{company}', { company: '$1' })).toBe('$1');
  inLanguage('en', () => {
    // The minus moves from the value to the front of the currency sign.
    expect(translate('Ŧ{0}M', ['−5'])).toBe('−Ŧ5M');
    expect(translate('Ŧ{0}M')).toBe('Ŧ{0}M');
  });
});

test('English stands in where a language has nothing of its own', () => {
  const pick = (language: Lang) => inLanguage(language, () => pickByLanguage({ ru: 'р', en: 'e', zh: '', ja: 'j' }));
  // German has no entry in the choices above, so it gets the English one.
  expect((['ru', 'en', 'zh', 'de', 'ja'] as const).map(pick)).toEqual(['р', 'e', 'e', 'e', 'j']);
});
