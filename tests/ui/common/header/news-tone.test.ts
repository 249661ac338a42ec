/*
 * Checks how newsTone colours a news item and when isNewsRelevant lets one through. A tone can
 * come from the words of a headline, so those items are built and judged inside inLanguage.
 * Relevance also depends on session.round, which is put back after each test. The last test plays
 * a career once per language and compares the tones.
 */
import { afterEach, expect, test } from 'vitest';
import { inLanguage, languages } from '../../../../src/i18n/language.ts';
import { translate } from '../../../../src/i18n/translate.ts';
import { isNewsRelevant, newsTone, type Tone } from '../../../../src/ui/common/header/news-tone.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { newCareer } from '../../../../src/world/new-career.ts';
import type { NewsItem, NewsKind } from '../../../../src/world/records/news.ts';
import { playCareer } from '../../../../tools/career/play.ts';

/**
 * The text is translated at the moment of the call, so an item has to be made inside the
 * inLanguage callback whose words are being tested.
 */
const item = (kind: NewsKind, fields: Partial<NewsItem> = {}, source = 'Новости'): NewsItem => ({
  m: 0,
  kind,
  text: translate(source, ['A', 'B', 'C']),
  ...fields,
});

/** By headline, in its source text; older careers carry no tone of their own. */
const byWords: [kind: NewsKind, fields: Partial<NewsItem>, source: string, tone: Tone][] = [
  ['rival', {}, '{0} увёл участок {1} за {2} млн Ŧ', 'bad'],
  ['rival', { mine: true }, '{0} увёл участок {1} за {2} млн Ŧ', 'sys'],
  ['release', { mine: true }, '{0} сдаёт {1} с убытком, оценка {2} из 10', 'bad'],
  ['release', {}, '{0} сдаёт {1} с убытком, оценка {2} из 10', 'sys'],
  ['staff', { mine: true }, '{0} отказался уходить из {1}', 'bad'],
  ['market', {}, 'Центробанк снизил ключевую ставку', 'good'],
  ['market', {}, 'Центробанк поднял ключевую ставку', 'bad'],
];

test.each(languages)('the words of a headline give its tone in $name', ({ id }) => {
  inLanguage(id, () => {
    for (const [kind, fields, source, tone] of byWords) {
      const news = item(kind, fields, source);
      // The headline stands on both sides only so that a failure shows it; the tone is what is
      // compared.
      expect([news.text, newsTone(news)]).toEqual([news.text, tone]);
    }
  });
});

test('kind and figures give the tone where the words say nothing', () => {
  // A score of 7 is good, 5 is still neutral, 4.9 is bad, and a missing score is neutral too. For
  // the company's own reg item a stored tone of info ends as sys, where the same item without a
  // tone is bad.
  const cases: [kind: NewsKind, fields: Partial<NewsItem>, tone: Tone][] = [
    ['digest', { tone: 'good' }, 'good'],
    ['reg', { mine: true, tone: 'info' }, 'sys'],
    ['release', { mine: true, profit: 40 }, 'good'],
    ['release', { mine: true, profit: -1 }, 'bad'],
    ['reg', { mine: true }, 'bad'],
    ['reg', {}, 'sys'],
    ['lot', { mine: true }, 'good'],
    ['staff', { mine: true }, 'good'],
    ['review', { score: 7 }, 'good'],
    ['review', { score: 5 }, 'sys'],
    ['review', { score: 4.9 }, 'bad'],
    ['review', {}, 'sys'],
    ['market', { cycle: 'boom' }, 'good'],
    ['market', { cycle: 'crisis' }, 'bad'],
    ['market', { cycle: 'norm' }, 'sys'],
    ['bankrupt', {}, 'sys'],
  ];
  for (const [kind, fields, tone] of cases)
    expect([kind, fields, newsTone(item(kind, fields))]).toEqual([kind, fields, tone]);
});

afterEach(() => {
  session.round = { mode: 'company' };
});

test('what rivals do matters in the city on the map', () => {
  const { map } = newCareer().cities.fjord ?? {};
  const isRelevant = (kind: NewsKind, fields?: Partial<NewsItem>) => isNewsRelevant(item(kind, fields));
  expect([isRelevant('rival', { city: 'fjord' }), isRelevant('rival')]).toEqual([false, false]);
  // Without a map on the round even a rival's move in fjord is irrelevant; with it fjord counts
  // and novo does not.
  session.round.map = map;
  expect([isRelevant('rival', { city: 'fjord' }), isRelevant('release', { city: 'novo' })]).toEqual([true, false]);
  expect([isRelevant('staff', { city: 'fjord' }), isRelevant('staff', { mine: true })]).toEqual([false, true]);
  expect((['market', 'reg', 'product', 'bankrupt', 'digest'] as const).every((kind) => isRelevant(kind))).toBe(true);
});

test('a whole career means the same in every language', () => {
  const feeds = languages.map(({ id }) =>
    inLanguage(id, () => {
      // Keyed by the item itself, so one that is still in the feed in a later month is judged
      // once, when first seen.
      const seen = new Map<NewsItem, string>();
      playCareer(7, {
        onMonth({ news }) {
          for (const one of news) {
            if (!seen.has(one)) seen.set(one, `${one.kind} ${[one, ...(one.more ?? [])].map(newsTone)}`);
          }
        },
      });
      return [...seen.values()];
    }),
  );
  // Empty feeds would be equal as well, so the career must have brought enough news first.
  expect(feeds[0]?.length).toBeGreaterThan(60);
  for (const feed of feeds) expect(feed).toEqual(feeds[0]);
});
