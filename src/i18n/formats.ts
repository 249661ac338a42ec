import { roundHalfUp, toTenths } from '../base/numbers.ts';
import { currentLanguage, type Lang } from './language.ts';
import { translate } from './translate.ts';

const locales: Record<Lang, string> = { en: 'en-US', de: 'de-DE', ru: 'ru-RU', zh: 'zh-CN', ja: 'ja-JP' };

const wholeNumbers = new Map<Lang, Intl.NumberFormat>();

/** A rounded whole number, grouped as the language groups it, with a true minus sign. */
export function formatInt(value: number): string {
  const language = currentLanguage();
  let format = wholeNumbers.get(language);
  if (!format) {
    format = new Intl.NumberFormat(locales[language], { maximumFractionDigits: 0 });
    wholeNumbers.set(language, format);
  }
  // "+ 0" turns a negative zero into a plain one.
  return format.format(roundHalfUp(value) + 0).replace('-', '−');
}

/** A gain with its plus, a loss with its minus; what is written as zero has neither. */
export function withSign(value: number, write: (size: number) => string = formatInt): string {
  const size = write(Math.abs(value));
  if (size === write(0)) return size;
  return (value < 0 ? '−' : '+') + size;
}

/** The same in whole numbers, rounded like all others. */
export const signedInt = (value: number): string => withSign(roundHalfUp(value));

/** The shortest decimal text, with the decimal mark of the language; of a text that is one already, just the mark. */
export function decimalComma(value: number | string): string {
  const language = currentLanguage();
  return language === 'ru' || language === 'de' ? String(value).replace('.', ',') : String(value);
}

/** What is subtracted is off by a hair: 0.15 must not read 0.1 in one place and 0.2 in the next. */
const hair = 1e-9;

/** At most one decimal, with the decimal mark of the language. */
export const oneDecimal = (value: number): string => decimalComma(toTenths(value + hair));

/** The unit of amounts in millions, where it stands apart from its number. */
const moneyUnit = (): string => translate('млн Ŧ');

/** Chinese and Japanese count in ten thousands and in hundred millions. */
function eastAsianMoney(millions: number, hundredMillion: string): string {
  if (millions < 100) return `${formatInt(millions * 100)}万Ŧ`;
  const digits = millions >= 1000 ? 1 : 2;
  return `${Number((millions / 100).toFixed(digits))}${hundredMillion}Ŧ`;
}

/** An amount in millions, as the language writes money. `sign` puts a plus before a gain. */
export function formatMoney(millions: number, options: { sign?: boolean } = {}): string {
  const plus = options.sign && millions > 0 ? '+' : '';
  const sign = millions < 0 ? '−' : plus;
  const size = Math.abs(millions);
  switch (currentLanguage()) {
    case 'en':
      return `${sign}Ŧ${formatInt(size)}M`;
    case 'zh':
      return sign + eastAsianMoney(size, '亿');
    case 'ja':
      return sign + eastAsianMoney(size, '億');
    default:
      return `${plus}${formatInt(millions)} ${moneyUnit()}`;
  }
}

/** An amount as most screens show it, in whole millions. */
export const millions = (amount: number): string => translate('{0} млн Ŧ', [formatInt(amount)]);

/** The same for a gain or a loss. */
export const signedMillions = (amount: number): string => translate('{0} млн Ŧ', [signedInt(amount)]);

/** For texts that may break: a figure never parts from its unit. */
export const keepUnits = (text: string): string =>
  text
    .replace(/\d (?:\p{L}+\.? )?(?=[Ŧ%]|[mм]²)/gu, (figure) => figure.replaceAll(' ', '\u00a0'))
    // Nor does "per month" from its amount.
    .replace(/Ŧ\/(?=\p{L})/gu, '$&\u2060')
    // Chinese and Japanese may break between any two characters, unless something joins them.
    .replace(/\d[百千万亿億]+(?=Ŧ)/g, (figure) => [...figure, ''].join('\u2060'));

/** For texts joined by ": " whatever the language: Chinese and Japanese write that colon full-width, with no blank. */
export function nativeColons(text: string): string {
  const language = currentLanguage();
  return language === 'zh' || language === 'ja' ? text.replaceAll(': ', '：') : text;
}

const calendar = (month: number) => ({ y: Math.floor(month / 12) + 1, m: (month % 12) + 1 });

/** A month of the career, counted from 0, as a date. */
export const dateLabel = (month: number): string => translate('год {y}, мес. {m}', calendar(month));

/** The same behind "in", after which Russian declines it. */
export const dateAfterIn = (month: number): string => translate('{y}-м году, мес. {m}', calendar(month));
