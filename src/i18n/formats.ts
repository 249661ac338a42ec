import { roundHalfUp, toTenths } from '../base/numbers.ts';
import { currentLanguage, type Lang } from './language.ts';
import { translate } from './translate.ts';

/** What stands between groups of three digits, and before the decimals. */
export const separators: Readonly<Record<Lang, { group: string; decimal: string }>> = {
  ru: { group: '\u00a0', decimal: ',' },
  de: { group: '.', decimal: ',' },
  en: { group: ',', decimal: '.' },
  zh: { group: ',', decimal: '.' },
  ja: { group: ',', decimal: '.' },
};

/** Always with all its decimals, in groups, with a true minus sign: "−1 500,0". What is no number counts as 0. */
export function formatNumber(value: number, decimals = 0): string {
  const scale = 10 ** decimals;
  const rounded = Number.isFinite(value) ? roundHalfUp(value * scale) / scale : 0;
  const { group, decimal } = separators[currentLanguage()];
  const [whole = '', fraction] = rounded.toFixed(decimals).split('.');
  const grouped = whole.replace('-', '−').replace(/\B(?=(\d{3})+$)/g, group);
  return fraction ? grouped + decimal + fraction : grouped;
}

/** Rounded to a whole number. */
export const formatInt = (value: number): string => formatNumber(value);

/** A share in per cent, without the sign. */
export function formatPercent(share: number): string {
  // 0.07 × 100 is a little more than 7.
  const percent = Number((share * 100).toFixed(6));
  return formatNumber(percent, Number.isInteger(percent) ? 0 : 1);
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
export const decimalComma = (value: number | string): string =>
  String(value).replace('.', separators[currentLanguage()].decimal);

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

/** Millions without their unit: small amounts with one decimal. */
export const formatAmount = (millions: number): string => formatNumber(millions, Math.abs(millions) >= 10 ? 0 : 1);

/** An amount as most screens show it, in whole millions. */
export const millions = (amount: number): string => translate('{0} млн Ŧ', [formatInt(amount)]);

/** The same for a gain or a loss. */
export const signedMillions = (amount: number): string => translate('{0} млн Ŧ', [signedInt(amount)]);

const calendar = (month: number) => ({ y: Math.floor(month / 12) + 1, m: (month % 12) + 1 });

/** A month of the career, counted from 0, as a date. */
export const dateLabel = (month: number): string => translate('год {y}, мес. {m}', calendar(month));

/** The same behind "in", after which Russian declines it. */
export const dateAfterIn = (month: number): string => translate('{y}-м году, мес. {m}', calendar(month));
