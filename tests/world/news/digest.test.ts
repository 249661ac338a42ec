/*
 * Checks how the queued small news of six months become a single digest article with a headline, a
 * text, an impact and groups. The first tests call halfYearDigest directly on hand-made entries.
 * The later ones go through postHalfYearDigest, which takes the date from the month, reads newsQ
 * and lotDigest from the world and empties them.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../src/i18n/language.ts';
import { halfYearDigest, postHalfYearDigest } from '../../../src/world/news/digest.ts';
import type { DigestEntry, NewsKind } from '../../../src/world/records/news.ts';
import { sampleWorld } from '../company/sample-company.ts';

const entry = (kind: NewsKind, text: string, fields: Partial<DigestEntry> = {}): DigestEntry => ({
  m: 0,
  kind,
  text,
  ...fields,
});

const digestOf = (records: DigestEntry[]) => halfYearDigest(sampleWorld(), records, 'первое полугодие', 3);

test('half a year of small news becomes one article', () => {
  const { text, body, impact, groups } = digestOf([
    entry('product', 'новая версия'),
    entry('rival', 'дешёвый участок', { price: 90, who: 'Кедр' }),
    entry('release', 'дом 1', { score: 6.4, who: 'Импульс' }),
    entry('release', 'дом 2', { score: 8.25, who: 'Олимп' }),
    entry('rival', 'дорогой участок', { price: 1240 }),
    entry('release', 'дом 3', { score: 4.1, who: 'Монолит' }),
    entry('bankrupt', 'неожиданность'),
    entry('staff', 'наняла', { mine: true }),
    entry('lot', 'своё', { mine: true }),
    entry('market', 'скидка', { mine: true }),
  ]);
  // Only news of others are counted. The player's own 'lot' entry adds nothing to the two land
  // deals.
  expect(text).toBe('Год 3, первое полугодие: 3 дома от соперников, 2 сделки с землёй, 1 новость софта');
  expect(body).toContain(
    'Лучшая оценка полугодия: «Олимп», 8,3 из 10. С другого конца таблицы машет «Монолит»: 4,1 из 10.',
  );
  // The dearer of the two deals is told. Its entry has no who, so the buyer is simply called a
  // rival.
  expect(body).toContain('платит соперник: 1\u00a0240 млн Ŧ.');
  expect(body).toContain('Вендоры софта не спят: 1 релиз, Lumora');
  // A fourth sentence would make it long.
  expect(body).not.toContain('Ваша компания');
  expect(impact).toMatch(/^Цены и возможности софта изменились/);
  // The groups have a fixed order: 'product' came first in the queue and stands sixth here. The
  // player's own 'lot' falls under 'skill', and a kind without a group of its own ends up in the
  // last one.
  expect(groups.map(({ k, label, items }) => [k, label, items.length])).toEqual([
    ['skill', 'Ваша компания', 1],
    ['staff', 'Ваши люди', 1],
    ['market', 'Ваши продажи', 1],
    ['release', 'Сдачи соперников', 3],
    ['rival', 'Сделки соперников', 2],
    ['product', 'Новости софта', 1],
    ['bankrupt', 'Разное', 1],
  ]);
  expect(groups[3]?.items).toEqual(['дом 1', 'дом 2', 'дом 3']);
});

test.each<[string, number[], number]>([
  ['a single house, however bad', [3], 0],
  ['nobody failed', [8, 6], 0],
  ['a house below six', [8, 5.9], 1],
])('the worst house is named when there is one to compare: %s', (_, scores, remarks) => {
  const { body } = digestOf(scores.map((score) => entry('release', 'дом', { score })));
  // Splitting gives one piece more than there are remarks, hence the + 1. A score of exactly 6
  // does not count as a failure, while 5.9 does.
  expect(body.split('С другого конца')).toHaveLength(remarks + 1);
});

test('without news from others the headline is the date, or the new plots', () => {
  const own = entry('skill', 'освоила', { mine: true });
  expect(digestOf([own])).toMatchObject({ text: 'Год 3, первое полугодие', impact: expect.stringMatching(/^Решать/) });
  expect(digestOf([own, entry('lot', 'участки')])).toMatchObject({
    text: 'Год 3, первое полугодие: новые участки',
    impact: 'Новые участки уже на карте штаба по ценам текущей фазы рынка.',
  });
});

// A digest looks back on the half-year that ends with its month, so month 12 still belongs to year
// 1, and 168 / 12 gives year 14.
test.each<[number, string]>([
  [6, 'Год 1, первое полугодие'],
  [12, 'Год 1, второе полугодие'],
  [18, 'Год 2, первое полугодие'],
  [168, 'Год 14, второе полугодие'],
])('the digest of month %i', (month, date) => {
  const world = sampleWorld({}, { month, newsQ: [entry('skill', 'освоила', { mine: true })], lotDigest: [] });
  postHalfYearDigest(world);
  expect(world.news).toMatchObject([{ m: month, kind: 'digest', text: date }]);
  expect(world.newsQ).toEqual([]);

  // The first call emptied the queue, so a second one in the same month has nothing to tell and
  // posts nothing.
  postHalfYearDigest(world);
  expect(world.news).toHaveLength(1);
});

// lotDigest holds one city id for each plot. Repeated ids are counted, and the number is shown
// only when it is above one.
test.each<[string, string[], string]>([
  ['ru', ['novo', 'sever', 'novo'], 'Выставлено 3 участка: Новоградск (2), Северогорск'],
  ['ru', ['kamen'], 'Выставлен 1 участок: Каменск'],
  ['en', ['novo', 'sever', 'novo'], '3 plots put up for auction: Neograd (2), Severogorsk'],
  ['zh', ['novo', 'sever', 'novo'], '新上拍3个地块：新格勒（2）、北戈尔斯克'],
])('plots put up are counted by city, in %s', (language, lotDigest, line) => {
  const world = sampleWorld({}, { month: 6, lotDigest });
  // The table gives the language as a plain string. The cast only satisfies the parameter type,
  // and the real value still decides.
  inLanguage(language as 'ru', () => postHalfYearDigest(world));
  expect(world.news[0]?.groups).toMatchObject([{ k: 'lot', items: [line] }]);
  expect(world.lotDigest).toEqual([]);
});
