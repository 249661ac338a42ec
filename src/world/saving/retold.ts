import { ownRow } from '../../base/lookup.ts';
import { companyName, withArticle } from '../../i18n/company-names.ts';
import { currentLanguage, inLanguage, type Lang, languages } from '../../i18n/language.ts';
import { type Reteller, retelling } from '../../i18n/retelling.ts';
import { translate } from '../../i18n/translate.ts';
import { contractorName, contractors } from '../../sim/project/contractors.ts';
import { personName } from '../company/staff.ts';
import { streetAddress } from '../economy/plots-for-sale.ts';
import { houseName } from '../house-names.ts';
import { defaultCompanyName } from '../new-career.ts';
import type { World } from '../records/world.ts';
import { rivalArchetypes } from '../rivals/archetypes.ts';
import { type City, cityById } from '../tables/cities.ts';
import { firstNames, surnames } from '../tables/people.ts';
import { replacementRivals, translateCompany } from '../tables/rivals.ts';
import { isRecord } from './checks.ts';

/**
 * Which fields of a record hold texts. A list is described by its entries, a dictionary by `every`. A "word" is one of
 * the game's own, even where a company is called the same.
 */
type TextsOf<T> = T extends string
  ? 'text' | 'word'
  : T extends readonly (infer Entry)[]
    ? TextsOf<Entry>
    : string extends keyof T
      ? { every: TextsOf<NonNullable<T[keyof T]>> }
      : { [Field in keyof T]?: TextsOf<NonNullable<T[Field]>> };

const person = { name: 'text' } as const;
const contractor = { name: 'text', subs: 'text' } as const;
const house = {
  name: 'text',
  jk: 'text',
  stage: 'word',
  gp: contractor,
  log: { text: 'text' },
  occLog: { text: 'text' },
} as const;
const release = { dev: 'text', jk: 'text', title: 'text' } as const;
const article = { text: 'text', body: 'text', impact: 'text', src: 'text' } as const;

/** All other fields hold numbers, keys, ids and Russian source texts. A new one with a text for the player belongs here. */
const careerTexts: TextsOf<World> = {
  cities: { every: { map: { title: 'text' }, built: house } },
  rivals: { name: 'text', full: 'text', active: house, history: release, stars: person },
  player: {
    company: 'text',
    staff: person,
    cands: person,
    active: house,
    activeG: { gpOffers: contractor, docs: { name: 'text' }, ph: { chat: { text: 'text', name: 'text' } } },
    result: { rec: release, repParts: 'text', goal: { text: 'text' } },
    history: release,
    tails: { jk: 'text' },
    gigRun: { o: { name: 'text', text: 'text', why: 'text' } },
    lvlLog: { leader: 'text' },
  },
  releases: release,
  news: { ...article, who: 'text', groups: { label: 'text', items: 'text' }, more: article },
  newsQ: { text: 'text', who: 'text' },
  soft: { every: { hist: { note: 'text' } } },
};

type Texts = 'text' | 'word' | { readonly [field: string]: Texts };
type Tellers = Readonly<Record<'text' | 'word', Reteller>>;

/** What can't be told anew stays as it is. */
function retell(value: unknown, texts: Texts, tell: Tellers): unknown {
  if (Array.isArray(value)) return value.map((entry) => retell(entry, texts, tell));
  if (typeof texts === 'string') return typeof value === 'string' ? (tell[texts](value) ?? value) : value;
  if (!isRecord(value)) return value;
  for (const [field, held] of Object.entries(value)) {
    const inside = texts.every ?? ownRow(texts, field);
    if (inside) value[field] = retell(held, inside, tell);
  }
  return value;
}

/** A company as it stands in sentences, by itself last: where a language makes no difference, that holds. */
const companyForms = (name: string): string[] => [companyName(name), withArticle(name, 'Die'), withArticle(name), name];

/** The names of a career in the current language, always in the same order. */
function namesOf({ cities, jk }: World, company: string): string[] {
  const rivals = [...Object.values(rivalArchetypes), ...replacementRivals].flatMap(({ name, full }) => [name, full]);
  const plots = Object.values(cities).flatMap(({ map }) => map);
  return [
    ...[...rivals.map(translateCompany), company].flatMap(companyForms),
    ...Array.from({ length: jk }, (_, place) => houseName(place)),
    ...plots.map(({ id, city, title }) =>
      streetAddress(cityById(city ?? '') as City, id, Number(/\d+/.exec(title ?? ''))),
    ),
    ...firstNames.flatMap((first) => surnames.map((surname) => personName(first, surname))),
    ...contractors.map(({ name }) => contractorName({ name: translate(name) })),
    ...translate('АБВГДЕЖИКЛ'),
    translate('Вы'),
  ];
}

/** What the names were in `from`, with what they are now. A name that the player has typed stays. */
function retoldNames(world: World, from: Lang): ReadonlyMap<string, string> {
  const { company } = world.player;
  const isTyped = languages.every(({ id }) => company !== inLanguage(id, defaultCompanyName));
  const names = () => namesOf(world, isTyped ? company : defaultCompanyName());
  const now = names();
  return new Map(inLanguage(from, names).map((name, i) => [name, now[i] as string]));
}

function retellerFrom(from: Lang, names: ReadonlyMap<string, string>): Reteller {
  const read = retelling(from, names);
  return from === currentLanguage() ? (text) => read(text) && text : read;
}

/** The first that can read a text tells it. Most are never asked, and made only when they are. */
function firstOf(makers: readonly (() => Reteller)[]): Reteller {
  const tellers: Reteller[] = [];
  return (text) => {
    for (const [i, make] of makers.entries()) {
      tellers[i] ??= make();
      const told = tellers[i](text);
      if (told !== undefined) return told;
    }
    return undefined;
  };
}

/**
 * Tells all texts of a career in the current language. Older careers don't say which one theirs are in, and may have
 * seen several: each text is tried in all of them.
 */
export function retellCareer(world: World): void {
  const language = currentLanguage();
  if (world.lang === language) return;
  const others = languages.map(({ id }) => id).filter((id) => id !== language);
  const sources = world.lang ? [world.lang] : [language, ...others];
  retell(world, careerTexts as Texts, {
    text: firstOf(sources.map((from) => () => retellerFrom(from, retoldNames(world, from)))),
    word: firstOf(sources.map((from) => () => retellerFrom(from, new Map()))),
  });
  world.lang = language;
}
