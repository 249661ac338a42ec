/*
 * Checks where postNews puts an item: in the feed as its own entry, under the leading entry of the
 * open month, or in the queue for the digest. Opening a collector ties the following posts for
 * that world together until it is closed, and newsPriority decides which of them leads. The
 * options choose the path, and only some of them are stored with the item.
 */
import { afterEach, expect, test } from 'vitest';
import { inLanguage, type Lang } from '../../../src/i18n/language.ts';
import { closeMonthCollector, newsPriority, openMonthCollector, postNews } from '../../../src/world/news/sink.ts';
import type { NewsItem, NewsKind, NewsOptions } from '../../../src/world/records/news.ts';
import { sampleWorld } from '../company/sample-company.ts';

// The collector is shared by the whole module, and some tests below leave it open. Closing it here
// keeps it from catching the next test's news, and doing so when none is open does no harm.
afterEach(closeMonthCollector);

const headlines = (items: readonly { text: string }[] = []) => items.map(({ text }) => text);

test('outside a month every item stands alone, and the feed keeps the last 200', () => {
  const world = sampleWorld({}, { month: 7 });
  // The loop posts 201 items, so '0' is the one that drops out.
  for (let i = 0; i <= 200; i++) postNews(world, 'market', `${i}`);
  expect(world.news).toHaveLength(200);
  expect(world.news[0]?.text).toBe('1');
  expect(world.news.at(-1)).toEqual({ m: 7, kind: 'market', text: '200' });
});

test('the news of a month hang under the one that matters most', () => {
  const world = sampleWorld();
  postNews(world, 'market', 'last month');
  openMonthCollector(world);
  postNews(world, 'release', 'house', { mine: true, tone: 'good', score: 7 });
  postNews(world, 'staff', 'person');
  postNews(world, 'market', 'crisis', { body: 'Banks', src: 'Paper' });
  postNews(world, 'market', 'rate');
  postNews(world, 'digest', 'half-year');
  closeMonthCollector();
  postNews(world, 'rival', 'auction');

  // 'crisis' takes the lead from 'house' when it arrives, and 'rate', of equal weight, does not
  // displace it. The digest stays apart even during the month.
  expect(headlines(world.news)).toEqual(['last month', 'crisis', 'half-year', 'auction']);
  const entry = world.news[1] as NewsItem;
  expect(headlines(entry.more)).toEqual(['house', 'person', 'rate']);
  // The leading item was not the player's own. It is marked as mine because one of the items under
  // it is.
  expect(entry).toMatchObject({ mine: true, body: 'Banks', src: 'Paper' });
  // The score is not kept on a merged item.
  expect(entry.more?.[0]).toEqual({ kind: 'release', text: 'house', mine: true, tone: 'good' });
});

test('an entry to which something was added is unread again', () => {
  const world = sampleWorld();
  openMonthCollector(world);
  postNews(world, 'bankrupt', 'first');
  const [entry] = world.news as [NewsItem];
  entry.rd = 1;
  postNews(world, 'reg', 'less', { mine: true, digest: false });
  // A norm that threatens the player comes before everything else.
  expect(headlines(world.news)).toEqual(['less']);
  // Here the lead changed hands. Below, a weaker item only joins the list, and the read mark has
  // to go in that case as well.
  expect(world.news[0]).not.toHaveProperty('rd');

  (world.news[0] as NewsItem).rd = 1;
  postNews(world, 'lot', 'plot');
  expect(world.news[0]).not.toHaveProperty('rd');
});

test('a month collects for its own world, and merged items never push others out', () => {
  const [world, other] = [sampleWorld(), sampleWorld()];
  for (let i = 0; i < 200; i++) postNews(world, 'market', `${i}`);
  openMonthCollector(world);
  for (const text of ['a', 'b', 'c']) {
    postNews(world, 'market', text);
    postNews(other, 'market', text);
  }
  // 'a' opens one new entry and pushes out '0'. 'b' and 'c' go under it and cost no place,
  // otherwise the oldest would now be '3'.
  expect(world.news[0]?.text).toBe('1');
  // The same posts to a world without an open collector stay separate entries.
  expect(headlines(other.news)).toEqual(['a', 'b', 'c']);
});

test('of several news the order is: a threat to the site, market, bankruptcy, norm, auction, product', () => {
  const order: [NewsKind, true?][] = [
    ['reg', true],
    ['market'],
    ['bankrupt'],
    ['reg'],
    ['rival'],
    ['product'],
    ['lot'],
  ];
  expect(order.map(([kind, mine]) => newsPriority({ kind, mine }))).toEqual([7, 6, 5, 4, 3, 2, 1]);
});

const isQueued = (kind: NewsKind, headline: string, options: NewsOptions) => {
  const world = sampleWorld();
  postNews(world, kind, headline, options);
  // An item goes to exactly one of the two places, neither both nor none. That is why an empty
  // feed is enough to prove it was queued.
  expect((world.newsQ ?? []).length + world.news.length).toBe(1);
  return world.news.length === 0;
};

// An explicit digest option beats the defaults: false keeps even a minor item or a skill in the
// feed, and true queues an item that would otherwise go there. The words of a hire count only for
// the player's own 'staff' news, as the last two rows show.
test.each<[string, boolean, NewsKind, NewsOptions]>([
  ['a minor item', true, 'rival', { minor: true }],
  ['a minor item that is wanted in the feed', false, 'rival', { minor: true, digest: false }],
  ['a learned skill', true, 'skill', { mine: true }],
  ['a skill that is wanted in the feed', false, 'skill', { mine: true, digest: false }],
  ['anything that is wanted in the digest', true, 'market', { digest: true }],
  ["a rival's news with the words of a hire", false, 'staff', {}],
  ['a purchase with the words of a hire', false, 'lot', { mine: true }],
])('%s', (_, queued, kind, options) => {
  expect(isQueued(kind, 'Проба наняла геодезиста', options)).toBe(queued);
});

test.each<[Lang, string, string]>([
  ['ru', 'Проба наняла: Анна Белова', 'Анна Белова отказалась уходить'],
  ['en', 'Morva has hired Anna Belov', 'Anna Belov refused to leave'],
  ['zh', '安娜入职了Morva', '安娜拒绝离开'],
  ['de', 'Morva hat Anna Belov eingestellt', 'Anna Belov hat abgelehnt'],
  ['ja', 'Morvaがアンナを採用しました', 'アンナは断りました'],
])('in %s a hire is small news, a refusal is not', (language, hire, refusal) => {
  inLanguage(language, () => {
    // Kind and options are the same for both, so the headline alone tells a hire from a refusal,
    // and it has to be recognised in the language at hand.
    expect([hire, refusal].map((text) => isQueued('staff', text, { mine: true }))).toEqual([true, false]);
  });
});

test('the queue keeps what the digest needs', () => {
  const world = sampleWorld({}, { month: 4 });
  // A score of 0 has to survive, so it must not be dropped as if it were missing. The const
  // assertion keeps tone as the literal 'good' and not any string.
  const options = { minor: true, digestText: 'short', score: 0, who: 'Олимп', city: 'novo', tone: 'good' } as const;
  postNews(world, 'release', 'long', options);
  postNews(world, 'skill', 'own', { mine: true });
  // digestText replaces the headline in the queue, while city, tone and minor are left behind.
  expect(world.newsQ).toEqual([
    { m: 4, kind: 'release', text: 'short', score: 0, who: 'Олимп' },
    { m: 4, kind: 'skill', text: 'own', mine: true },
  ]);
});

test('what only steers the post is not stored', () => {
  const world = sampleWorld();
  postNews(world, 'market', 'text', { digest: false, digestText: 'short', city: 'novo' });
  expect(world.news).toEqual([{ m: 0, kind: 'market', text: 'text', city: 'novo' }]);
});

test("only the player's own purchase becomes an article", () => {
  const world = sampleWorld({ company: 'Проба' });
  const headline = 'Проба купила участок ул. Мира в г. Новоградск за 1 240 млн Ŧ';
  // Four posts, and only this one gets a written article. The second brings its own body, the
  // third is not marked as the player's, and the headline of the fourth names other buyers.
  postNews(world, 'lot', headline, { mine: true, city: 'novo' });
  postNews(world, 'lot', headline, { mine: true, body: 'Своё' });
  postNews(world, 'lot', headline, { city: 'novo' });
  postNews(world, 'lot', 'Другие купили участок', { mine: true });

  const [article, ...others] = world.news as [NewsItem, ...NewsItem[]];
  expect(article.body).toMatch(/^Проба .* в г\. Новоградск за 1 240 млн Ŧ/);
  expect(article.text).toBe(headline);
  expect([article.impact, article.src]).not.toContain(undefined);
  expect(others.map(({ body }) => body)).toEqual(['Своё', undefined, undefined]);
});
