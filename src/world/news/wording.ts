import { hashString } from '../../base/hash.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { currentLanguage, type Lang } from '../../i18n/language.ts';
import { translate, type Values } from '../../i18n/translate.ts';
import type { World } from '../records/world.ts';
import {
  type Expert,
  newsExperts,
  newsOfficials,
  newsSources,
  type Official,
  type Subject,
} from '../tables/news-voices.ts';

/** When and in which career an article appears. */
type Edition = Pick<World, 'seed' | 'month'>;

/**
 * The same entry for the same world, month and key, however often it is asked for.
 * Lists of odd length mix better: the lowest bits of the hash follow the lowest bits of the key.
 */
export function seededPick<T>(world: Edition | undefined, key: string, list: readonly T[]): T {
  const { seed, month } = world ?? { seed: 0, month: 0 };
  return list[hashString(`${seed}|${month}|${key}`) % list.length] as T;
}

/** The paper that brings the story. */
export const sourcePick = (world: Edition | undefined, key: string, list: readonly string[] = newsSources): string =>
  translate(seededPick(world, `src${key}`, list));

/** Who is asked about it. */
export const expertPick = (world: Edition | undefined, key: string): Expert =>
  seededPick(world, `who${key}`, newsExperts);

/** Who speaks for the state. */
export const officialPick = (world: Edition | undefined, key: string): Official =>
  seededPick(world, `who${key}`, newsOfficials);

/** One of several wordings of the same thing, filled in. */
export const wordingPick = (world: Edition, key: string, wordings: readonly string[], values?: Values): string =>
  translate(seededPick(world, `way${key}`, wordings), values);

const attributions = ['«{0}», — говорит {1}.', '«{0}», — замечает {1}.', '«{0}», — подводит итог {1}.'];

/** A quotation with the name behind it. */
export const quote = (world: Edition, key: string, words: string, name: string): string =>
  wordingPick(world, `says${key}`, attributions, [translate(words), translate(name)]);

/** What the expert of the day says about a subject. */
export function expertQuote(world: Edition, key: string, subject: Subject): string {
  const { name, says } = expertPick(world, key);
  return quote(world, key, says[subject], name);
}

const writesFullWidth = () => currentLanguage() === 'zh' || currentLanguage() === 'ja';

/** What stands between two sentences. */
export const sentenceGap = (): string => (writesFullWidth() ? '' : ' ');

export const joinSentences = (...sentences: string[]): string => sentences.filter(Boolean).join(sentenceGap());

export const joinNames = (names: readonly string[]): string => names.join(writesFullWidth() ? '、' : ', ');

/** The short name of a company in the middle of a sentence: Russian puts it in quotation marks. */
export const companyName = (name: string): string => translate('«{0}»', [name]);

/**
 * A company in a sentence. German says "die Quadratmeter-Gruppe", with the same article for subject and object:
 * its texts use companies as nothing else.
 */
export const withArticle = (company: string, article: 'die' | 'Die' = 'die'): string =>
  currentLanguage() === 'de' && /gruppe$/i.test(company) ? `${article} ${company}` : company;

/** Between groups of three digits, and before the decimals. */
const separators: Readonly<Record<Lang, readonly [group: string, decimal: string]>> = {
  ru: [' ', ','],
  de: ['.', ','],
  en: [',', '.'],
  zh: [',', '.'],
  ja: [',', '.'],
};

/** Always with all its decimals: "1 500,0". */
export function formatNumber(value: number, decimals = 0): string {
  const scale = 10 ** decimals;
  const rounded = Number.isFinite(value) ? roundHalfUp(value * scale) / scale : 0;
  const [group, decimal] = separators[currentLanguage()];
  const [whole = '', fraction] = rounded.toFixed(decimals).split('.');
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, group);
  return fraction ? grouped + decimal + fraction : grouped;
}

/** Millions: small amounts with one decimal. */
export const formatAmount = (millions: number): string => formatNumber(millions, Math.abs(millions) >= 10 ? 0 : 1);

/** A share in per cent, without the sign. */
export function formatPercent(share: number): string {
  // 0.07 × 100 is a little more than 7.
  const percent = Number((share * 100).toFixed(6));
  return formatNumber(percent, Number.isInteger(percent) ? 0 : 1);
}
