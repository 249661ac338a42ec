/*
 * Plays one ordinary career per language while the module loads, keeps the five saves, and checks
 * that a save written in one language reads in another as if it had been played there. A foreign
 * save goes through load, is written out again and flattened into texts by place, then compared
 * with the save that was played in the target language. Figures are compared apart from texts,
 * since they must not depend on the language at all. The saves are shared by the tests, so each
 * test parses or reads its own world from them and changes only that.
 */
import { afterEach, expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../src/i18n/markers.ts';
import { isUnderConstruction } from '../../../src/sim/project/under-construction.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { worldMonth } from '../../../src/world/month.ts';
import type { World } from '../../../src/world/records/world.ts';
import { readCareer } from '../../../src/world/saving/read.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { playUntil } from '../../../tools/career/play.ts';

afterEach(resetCatalogue);

/**
 * The cast of saves to a Record is not checked against this list, so a language that is missing
 * here would have no save, and load would be handed undefined.
 */
const languagesOfTests = ['ru', 'en', 'zh', 'de', 'ja'] as const;

/**
 * The career must be old enough and its house must have a log of at least 20 entries, otherwise
 * the comparisons below would have little text to work on.
 */
const hasMuchToTell = ({ month, player: { active } }: World) =>
  month >= 96 && isUnderConstruction(active) && active.log.length >= 20;

/** The same career, played in each language until a house has much to tell. */
const saves = Object.fromEntries(
  languagesOfTests.map((language) => [
    language,
    inLanguage(language, () => writeCareer(playUntil(11, hasMuchToTell, 'ordinary'))),
  ]),
) as Record<Lang, string>;

/**
 * Reading happens inside the target language, because that is when the texts are retold.
 */
const load = (language: Lang, save: string): World => inLanguage(language, () => readCareer(save));
const parsed = (world: World): unknown => JSON.parse(writeCareer(world));

/** Every text of a record with its place. Ids of people come from the clock. */
function textsOf(value: unknown, path = ''): Map<string, string> {
  // Ids that start with e and go on with nine or more small letters or digits differ from run to
  // run, so they are dropped and not compared.
  if (typeof value === 'string') return new Map(/^e[0-9a-z]{9,}$/.test(value) ? [] : [[path, value]]);
  if (typeof value !== 'object' || value === null) return new Map();
  // Arrays are walked by index, so the first news item has a place that ends in .news.0.text. Two
  // careers can then be matched place by place.
  return new Map(Object.entries(value).flatMap(([key, inner]) => [...textsOf(inner, `${path}.${key}`)]));
}

/** All that is no text. */
const figuresOf = (world: World): string =>
  JSON.stringify(parsed(world), (_, value) => (typeof value === 'string' ? '' : value));

/** Letters that no text of the language has. */
const foreignLetters: Record<Lang, RegExp> = {
  ru: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  en: /[\p{Script=Cyrillic}\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}„]/u,
  de: /[\p{Script=Cyrillic}\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  zh: /[\p{Script=Cyrillic}\p{Script=Hiragana}\p{Script=Katakana}]/u,
  ja: /\p{Script=Cyrillic}/u,
};

/**
 * Each ordered pair of different languages is taken: 5 × 4 = 20 pairs, since reading from ru to en
 * is another matter than from en to ru.
 */
const pairs = languagesOfTests.flatMap((from) =>
  languagesOfTests.filter((to) => to !== from).map((to) => [from, to] as const),
);

/** What the game reads back from the log of the player's house. */
const heardIn = ({ player }: World): Marker[][] =>
  (player.active as Project).log.map(({ text }) =>
    (Object.keys(markers) as Marker[]).filter((marker) => text.search(markers[marker]()) >= 0),
  );

/** The share of texts that came out exactly as in the career that was played in the language. */
function exactShare(told: World, to: Lang): number {
  const [texts, expected] = [textsOf(parsed(told)), textsOf(JSON.parse(saves[to]))];
  // The places have to match before a share means anything: a text that was lost or added in the
  // retelling fails here.
  expect([...texts.keys()].sort()).toEqual([...expected.keys()].sort());
  expect([...texts.values()].filter((text) => foreignLetters[to].test(text))).toEqual([]);
  // With 200 texts, 186 exact ones give 0.93, which is not above the least share, so 187 are
  // needed.
  return [...texts].filter(([place, text]) => expected.get(place) === text).length / texts.size;
}

// Some news are picked by the company's name, which is another one in each language.
const leastShare = 0.93;

test.each(pairs)('a career from %s reads in %s as if it had been played there', (from, to) => {
  const told = load(to, saves[from]);
  expect(exactShare(told, to)).toBeGreaterThan(leastShare);
  // The markers are called to get their patterns, so both logs are searched while the target
  // language is set.
  const [heard, expected] = inLanguage(to, () => [heardIn(told), heardIn(readCareer(saves[to]))]);
  // Two logs in which nothing is recognised would be equal as well, so some markers have to be
  // found first.
  expect(heard.flat().length).toBeGreaterThan(10);
  expect(heard).toEqual(expected);
});

test('a stage keeps its name where a company is called the same', () => {
  const career: World = JSON.parse(saves.ru);
  const house = career.player.active as Project;
  house.stage = 'Монолит';
  expect((load('en', JSON.stringify(career)).player.active as Project).stage).toBe('Frame');
});

test('a career goes on in another language as it would have', () => {
  const figuresAfter = (language: Lang): string =>
    inLanguage(language, () => {
      // Each run reads a world of its own from the German save; only the language differs while
      // the eight months pass.
      const world = readCareer(saves.de);
      for (let month = 0; month < 8; month++) worldMonth(world);
      return figuresOf(world);
    });
  expect(figuresAfter('zh') === figuresAfter('de')).toBe(true);
});

test('loaded in its own language, a career stays as it was saved', () => {
  for (const language of languagesOfTests) {
    expect(inLanguage(language, () => writeCareer(readCareer(saves[language])) === saves[language])).toBe(true);
  }
});

test('a career that has seen two languages and knows of none is told in a third', () => {
  const career: World = JSON.parse(saves.ru);
  delete career.lang;
  // The news is now German while the rest of the save is Russian, and without lang the reader has
  // to find this out from the texts themselves.
  career.news = JSON.parse(saves.de).news;
  const told = load('en', JSON.stringify(career));
  expect(told.lang).toBe('en');
  expect(exactShare(told, 'en')).toBeGreaterThan(leastShare);
});

test.each(['Солнечный', 'Дом', 'Nordhof'])('the company is called %s in every language', (company) => {
  const career: World = JSON.parse(saves.ru);
  Object.assign(career.player, { company });
  // The player's own releases carry the company name too, so it is changed in both places to keep
  // the career consistent.
  for (const release of career.releases) if (release.who === 'p') release.dev = company;
  for (const language of ['en', 'ja'] as const) {
    const { player, releases } = load(language, JSON.stringify(career));
    expect(player.company).toBe(company);
    expect(releases.filter(({ who }) => who === 'p').every(({ dev }) => dev === company)).toBe(true);
  }
});
