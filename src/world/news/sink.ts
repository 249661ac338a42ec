import { markers } from '../../i18n/markers.ts';
import type { DigestEntry, NewsItem, NewsKind, NewsOptions, NewsSummary } from '../records/news.ts';
import type { World } from '../records/world.ts';
import { cityName } from '../tables/cities.ts';
import { plotWonArticle } from './company-articles.ts';

/** Older news drop out of the feed. */
const feedLength = 200;

/** While a month of the world runs, all its news hang under one entry. Only one world is stepped at a time. */
let collector: { world: World; entry?: NewsItem } | undefined;

/** Close it in a `finally`: a collector left open would swallow the news of the screens. */
export function openMonthCollector(world: World): void {
  collector = { world };
}

export function closeMonthCollector(): void {
  collector = undefined;
}

/** Which of a month's news leads its entry. */
export function newsPriority({ kind, mine }: Pick<NewsItem, 'kind' | 'mine'>): number {
  const priorities: Partial<Record<NewsKind, number>> = {
    market: 6,
    bankrupt: 5,
    reg: mine ? 7 : 4,
    rival: 3,
    product: 2,
  };
  return priorities[kind] ?? 1;
}

/** The one way into the papers: the feed, the entry of the month, or the queue of the half-year digest. */
export function postNews(world: World, kind: NewsKind, headline: string, options: NewsOptions = {}): void {
  const { digest = isSmall(kind, headline, options), digestText, ...fields } = options;
  if (digest) {
    world.newsQ ??= [];
    world.newsQ.push(digestEntry(world.month, kind, digestText ?? headline, fields));
    return;
  }

  const item: NewsItem = { m: world.month, kind, ...fields, text: headline };
  if (isOwnPurchase(world, item)) {
    const { company } = world.player;
    Object.assign(item, plotWonArticle(world, company, headline, item.city && cityName(item.city)));
  }

  const month = collector?.world === world && kind !== 'digest' ? collector : undefined;
  if (month?.entry) {
    month.entry = mergeNews(world.news, month.entry, item);
    return;
  }
  world.news.push(item);
  world.news.splice(0, world.news.length - feedLength);
  if (month) month.entry = item;
}

/** Minor items, learned skills, and the company's own hires and changes of software. */
const isSmall = (kind: NewsKind, headline: string, { minor, mine }: NewsOptions): boolean =>
  Boolean(minor) || kind === 'skill' || (kind === 'staff' && !!mine && markers.hiredLearnedSwitched().test(headline));

const isOwnPurchase = ({ player }: World, { kind, mine, body, text }: NewsItem): boolean =>
  kind === 'lot' && !!mine && !body && text.startsWith(player.company);

function digestEntry(m: number, kind: NewsKind, text: string, fields: NewsOptions): DigestEntry {
  const { mine, score, price, who } = fields;
  return {
    m,
    kind,
    text,
    ...(mine && { mine }),
    ...(score !== undefined && { score }),
    ...(price !== undefined && { price }),
    ...(who !== undefined && { who }),
  };
}

function summaryOf({ kind, text, body, impact, src, mine, tone }: NewsItem): NewsSummary {
  return { kind, text, body, impact, src, ...(mine && { mine }), ...(tone && { tone }) };
}

/** Puts an item into the month's entry, at its head when it matters more. Returns the entry. */
function mergeNews(feed: NewsItem[], entry: NewsItem, item: NewsItem): NewsItem {
  if (newsPriority(item) > newsPriority(entry)) {
    item.more = [summaryOf(entry), ...(entry.more ?? [])];
    if (entry.mine) item.mine = true;
    const place = feed.indexOf(entry);
    if (place >= 0) feed[place] = item;
    return item;
  }
  entry.more = [...(entry.more ?? []), summaryOf(item)];
  if (item.mine) entry.mine = true;
  // There is something new to read in it.
  delete entry.rd;
  return entry;
}
