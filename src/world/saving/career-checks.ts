/*
 * Describes a saved career field by field, so that `checkCareer` can judge one after parsing. A
 * fault in a plain field ends the check with the dotted path to it, while spare fields, sifted
 * lists and dictionaries are mended in the parsed object itself, which is therefore changed even
 * if a later field fails. The smaller checks are built first, because `record` reads its fields as
 * soon as it is called.
 */
import { languages } from '../../i18n/language.ts';
import type { Plot } from '../../sim/records/plan.ts';
import { softwareSlots } from '../../sim/software/products.ts';
import type { MarketEvent, MarketRecord } from '../records/market.ts';
import type { DigestEntry, NewsItem, NewsSummary } from '../records/news.ts';
import type { CityEntry, Modifier, RankEntry, RegEntry, World } from '../records/world.ts';
import { marketPhases } from '../tables/economy.ts';
import {
  amount,
  anew,
  between,
  type Check,
  count,
  dictionary,
  growing,
  isRecord,
  keyOf,
  list,
  mark,
  month,
  oneOf,
  orMissing,
  orNull,
  record,
  sifted,
  spare,
  text,
  whole,
} from './checks.ts';
import { company, rival } from './company-checks.ts';
import { city, finishedHouse, plot, release } from './house-checks.ts';

/**
 * Any unsigned number of 32 bits, from 0 to 4294967295.
 */
const seed = whole(0, 2 ** 32 - 1);
const slot = oneOf(...softwareSlots);
const phase = keyOf(marketPhases);
/**
 * News of a kind not listed here fails its check and is sifted out on reading, so a new kind needs
 * its line too.
 */
const newsKind = oneOf(
  'reg',
  'market',
  'rival',
  'release',
  'bankrupt',
  'product',
  'staff',
  'skill',
  'lot',
  'digest',
  'review',
);

// News

const summaryFields = {
  kind: newsKind,
  text,
  body: spare(text),
  impact: spare(text),
  src: spare(text),
  mine: spare(mark),
  tone: spare(text),
};

/**
 * Month, kind and text are required, or the whole item goes; any other field that is wrong goes
 * alone. A price of 5e9 is first cut to the limit of 1e9 and kept.
 */
const newsItem = record<NewsItem>({
  ...summaryFields,
  m: month,
  score: spare(amount),
  profit: spare(amount),
  price: spare(amount),
  who: spare(text),
  city: spare(text),
  cycle: spare(phase),
  ev: spare(oneOf('rate', 'value', 'build')),
  reg: spare(text),
  product: spare(text),
  minor: spare(mark),
  more: spare(sifted(record<NewsSummary>(summaryFields))),
  groups: spare(sifted(record<NonNullable<NewsItem['groups']>[number]>({ k: text, label: text, items: sifted(text) }))),
  rd: spare(mark),
});

const digestEntry = record<DigestEntry>({
  m: month,
  kind: newsKind,
  text,
  mine: spare(mark),
  score: spare(amount),
  price: spare(amount),
  who: spare(text),
  product: spare(text),
});

// Software market

/** Updates count it up. */
const version: Check = (value) => (typeof value === 'string' && /^\d{1,4}\.\d{1,4}$/.test(value) ? undefined : '');

const marketEvent = record<MarketEvent>({
  m: month,
  ver: text,
  note: text,
  cost: amount,
  kind: text,
  feat: spare(text),
  over: spare(text),
});

/**
 * A wrong version, level or cost loses the whole record, a wrong parameter only itself. The cost
 * has no growth limit, so 1200 is a fault and is not cut to 1000.
 */
const marketRecord = record<MarketRecord>({
  ver: version,
  lvl: count,
  cost: between(0, 1000),
  params: dictionary(between(-1000, 1000)),
  feats: sifted(text),
  hist: sifted(marketEvent),
  at: spare(month),
});

// The country

/** Houses name their plot by city and place, so both have to be right. */
const cities: Check = (value) => {
  // Unlike a dictionary, this drops no city: one fault fails the career.
  if (!isRecord(value)) return '';
  for (const [id, entry] of Object.entries(value)) {
    // A sound id gives undefined, so `??` goes on to the entry; an empty string is a fault and
    // stops here.
    const fault = city(id) ?? cityEntry(entry);
    if (fault !== undefined) return `.${id}${fault}`;
    const { id: own, map } = entry as CityEntry;
    // Places are numbered by their position, 0 to 11, and each names its own city.
    if (own !== id || map.some((place: Plot, i) => place.id !== i || place.city !== id)) return `.${id}`;
  }
  return undefined;
};

/**
 * Exactly twelve plots, all sound; a damaged finished house is merely taken out.
 */
const cityEntry = record<CityEntry>({ id: text, map: list(plot, 12, 12), built: sifted(finishedHouse) });

const ranks = record<RankEntry>({ m: month, r: dictionary(count) });

/** Says where a parsed career is damaged. What the game can do without is taken out on the way. */
export const checkCareer = record<World>({
  v: oneOf(2),
  lang: spare(oneOf(...languages.map(({ id }) => id))),
  seed,
  rs: seed,
  month: growing(whole(0, 2000), 2000),
  cities,
  rivals: orMissing(sifted(rival)),
  player: company,
  jk: anew(count, 0),
  regs: spare(sifted(record<RegEntry>({ id: text, ann: month, at: month }))),
  mods: spare(
    sifted(record<Modifier>({ rate: spare(amount), value: spare(amount), build: spare(amount), until: month })),
  ),
  marketCycle: spare(
    record<NonNullable<World['marketCycle']>>({ phase, since: month, until: month, next: orNull(phase) }),
  ),
  marketSeed: spare(seed),
  releases: spare(sifted(release)),
  news: spare(sifted(newsItem)),
  newsQ: spare(sifted(digestEntry)),
  lotDigest: spare(sifted(city)),
  soft: spare(dictionary(marketRecord)),
  softQ: spare(sifted(record<NonNullable<World['softQ']>[number]>({ slot, at: month }))),
  richV25: spare(mark),
  rankLog: spare(record<NonNullable<World['rankLog']>>({ cur: ranks, prev: spare(ranks) })),
  newsSeen: spare(amount),
});
