import { decimalComma, formatInt, separators } from './formats.ts';
import type { Lang } from './language.ts';

/** Of a product. The point in it is no decimal mark. */
export const isVersion = (text: string): boolean => /^\d+\.\d+$/.test(text);

const isTime = (text: string) => /^\d+:\d\d$/.test(text);

/** Writes a number of another language, such as the German "1.500,5", as the current one does. */
export function numberReader(from: Lang): (text: string) => string | undefined {
  const { group, decimal } = separators[from];
  // Russian groups are set apart by a blank that may break, or by one that may not.
  const groups = /\s/.test(group) ? '\\s' : group;
  const pattern = new RegExp(`^([+−-]?)(\\d{1,3}(?:[${groups}]\\d{3})+|\\d+)(?:[${decimal}](\\d+))?$`);
  return (text) => {
    if (isTime(text)) return text;
    const [, sign = '', whole = '', fraction] = pattern.exec(text) ?? [];
    if (!whole) return undefined;
    const digits = /^\d+$/.test(whole) ? whole : formatInt(Number(whole.replace(/\D/g, '')));
    return sign + digits + (fraction === undefined ? '' : decimalComma(`.${fraction}`));
  };
}
