import { hashString } from '../../base/hash.ts';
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
