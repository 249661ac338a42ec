import { escapeHtml, Markup, trustedMarkup } from '../base/markup.ts';
import { languageMap } from './catalogue.ts';
import { currentLanguage, type Lang } from './language.ts';

export type Values = Readonly<Record<string, unknown>> | readonly unknown[];

/** Fills {name} from the values' own keys. What has no value stays as written; what a value brings in is not filled again. */
export function fillPlaceholders(text: string, values: Values): string {
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(values, name) ? String((values as Record<string, unknown>)[name]) : placeholder,
  );
}

/** The text of the current language for a Russian source text, with the values filled in. */
export function translate(source: string, values?: Values): string {
  const entry = languageMap(currentLanguage())?.get(source);
  const template = typeof entry === 'string' ? entry : source;
  const text = values ? fillPlaceholders(template, values) : template;
  // In English the sign stands before the currency: "−Ŧ5M".
  return currentLanguage() === 'en' && text.includes('Ŧ') ? text.replace(/Ŧ([+−-])/g, '$1Ŧ') : text;
}

/** A text with tags of its own, as mark-up. Its values are escaped, but for those that are mark-up themselves. */
export function translateMarkup(source: string, values: Values = []): Markup {
  const safe = Object.entries(values).map(([key, value]) => [key, value instanceof Markup ? value : escapeHtml(value)]);
  return trustedMarkup(translate(source, Object.fromEntries(safe)));
}

const pluralRules = new Map<Lang, Intl.PluralRules>();

function isSingular(count: number): boolean {
  const language = currentLanguage();
  let rule = pluralRules.get(language);
  if (!rule) {
    rule = new Intl.PluralRules(language);
    pluralRules.set(language, rule);
  }
  return rule.select(count) === 'one';
}

function russianForm(count: number, one: string, few: string, many: string): string {
  const whole = Math.floor(Math.abs(count));
  const [hundredth, tenth] = [whole % 100, whole % 10];
  if (hundredth >= 11 && hundredth <= 19) return many;
  if (tenth === 1) return one;
  return tenth >= 2 && tenth <= 4 ? few : many;
}

/** A count with its word: "3 дома", "3 houses", "3棟". The forms are those for 1, 2 and 5. */
export function plural(count: number, one: string, few: string, many: string): string {
  const entry = languageMap(currentLanguage())?.get(`${one}|${few}|${many}`);
  if (typeof entry === 'string') return fillPlaceholders(entry, { n: count });
  if (entry) return `${count} ${isSingular(count) ? entry[0] : entry[1]}`;
  return `${count} ${russianForm(count, one, few, many)}`;
}

/** The word alone, in the form that suits the count. */
export function pluralWord(count: number, one: string, few: string, many: string): string {
  return plural(count, one, few, many).replace(/^[−\d.,\s-]+/, '');
}
