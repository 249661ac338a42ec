/*
 * Gathers the small news held back during a half-year into one item of the feed. The posting
 * function takes over the queued records and the list of cities with new plots, empties both, and
 * passes the finished article to postNews. The records are grouped by kind once, and the headline,
 * the body, the impact and the lists of the item are all read from that one map. Building the
 * article leaves the queues alone; only posting it changes them.
 */
import { companyName } from '../../i18n/company-names.ts';
import { formatAmount, formatNumber } from '../../i18n/formats.ts';
import { joinNames, joinSentences } from '../../i18n/joining.ts';
import { plural, translate } from '../../i18n/translate.ts';
import type { Article, DigestEntry, NewsItem, NewsKind } from '../records/news.ts';
import type { World } from '../records/world.ts';
import { cityName } from '../tables/cities.ts';
import { postNews } from './sink.ts';
import { seededPick, sourcePick } from './wording.ts';

/**
 * Russian texts serve as translation keys and go through translate when the digest is built. A
 * kind without a label here is shown under 'Разное'.
 */
const groupLabels: Partial<Record<NewsKind, string>> = {
  skill: 'Ваша компания',
  staff: 'Ваши люди',
  market: 'Ваши продажи',
  release: 'Сдачи соперников',
  rival: 'Сделки соперников',
  reg: 'Нормы',
  product: 'Новости софта',
  lot: 'Участки',
};

/**
 * Order of the groups in the item. Kinds that are not listed still appear, after these, in the
 * order in which their first records came.
 */
const digestOrder: readonly NewsKind[] = ['skill', 'staff', 'market', 'release', 'rival', 'reg', 'product', 'lot'];

const closingLines = [
  'Остальное время отрасль провела в согласованиях.',
  'Коротко о главном для тех, кому некогда читать ленту целиком.',
  'Всё мелкое, но полезное за полгода, в одном месте.',
];

/** Empties the queues of small news into one item. Called when a half-year is over and its month is closed. */
export function postHalfYearDigest(world: World): void {
  const { month, lotDigest = [], newsQ = [] } = world;
  // A copy, so that the record about plots joins the digest without being pushed into the world's
  // own queue.
  const records = [...newsQ];
  if (lotDigest.length > 0) records.push({ m: month, kind: 'lot', text: plotsPutUp(lotDigest) });
  // Both queues are emptied even if there turns out to be nothing to post. The digest itself does
  // not land in the fresh queue: its kind is not a small one and it carries no minor flag, so
  // postNews puts it into the feed.
  world.newsQ = [];
  world.lotDigest = [];
  if (records.length === 0) return;

  // Month 6 gives the first half of year 1, month 12 the second half of year 1, month 18 the first
  // half of year 2. Any month that is not a multiple of 12 counts as the first half, so the call
  // has to come at the end of a half-year.
  const half = month % 12 === 0 ? translate('второе полугодие') : translate('первое полугодие');
  // The headline is split off because postNews takes it as an argument of its own.
  const { text, ...article } = halfYearDigest(world, records, half, Math.ceil(month / 12));
  postNews(world, 'digest', text, article);
}

/** "Выставлено 3 участка: Новоградск (2), Каменск" */
function plotsPutUp(cityIds: readonly string[]): string {
  // A set keeps the order of first appearance, so the ids a, b, a give "a (2), b". The number is
  // shown only for a city with more than one plot.
  const cities = [...new Set(cityIds)].map((id) => {
    const count = cityIds.filter((other) => other === id).length;
    return count > 1 ? translate('{0} ({1})', [cityName(id), count]) : cityName(id);
  });
  const values = [plural(cityIds.length, 'участок', 'участка', 'участков'), joinNames(cities)];
  return cityIds.length === 1 ? translate('Выставлен {0}: {1}', values) : translate('Выставлено {0}: {1}', values);
}

/**
 * An article whose groups are certain to be there, though they are optional in a news item.
 */
type Digest = Article & Required<Pick<NewsItem, 'groups'>>;

export function halfYearDigest(world: World, records: readonly DigestEntry[], half: string, year: number): Digest {
  const groups = groupRecords(records);
  const count = (kind: NewsKind) => groups.get(kind)?.length ?? 0;
  const parts = headlineParts(count);
  // The cut to three applies to the sentences about events only; the closing line is added after
  // it, so the body is never empty.
  return {
    text:
      parts.length > 0
        ? translate('Год {0}, {1}: {2}', [year, half, joinNames(parts)])
        : translate('Год {0}, {1}', [year, half]),
    body: joinSentences(...sentences(groups, count).slice(0, 3), translate(seededPick(world, 'dg', closingLines))),
    impact: joinSentences(...consequences(count)),
    src: sourcePick(world, 'dg'),
    groups: [...new Set([...digestOrder, ...groups.keys()])].flatMap((kind) => {
      const group = groups.get(kind);
      // The fixed order also names kinds that have no records this time; the empty array makes
      // flatMap leave them out.
      if (!group) return [];
      return [{ k: kind, label: translate(groupLabels[kind] ?? 'Разное'), items: group.map(({ text }) => text) }];
    }),
  };
}

type Groups = ReadonlyMap<NewsKind, readonly DigestEntry[]>;

/** By kind; what concerns the player's company stands together, but for its people and its sales. */
function groupRecords(records: readonly DigestEntry[]): Groups {
  const groups = new Map<NewsKind, DigestEntry[]>();
  for (const record of records) {
    const { kind, mine } = record;
    // A release marked as the player's is filed under 'skill', so it is neither counted among the
    // rivals' houses nor considered for the best score.
    const group = mine && kind !== 'staff' && kind !== 'market' ? 'skill' : kind;
    // Records keep their order within a group, and ranked relies on that to put the earliest first
    // among equals.
    groups.set(group, [...(groups.get(group) ?? []), record]);
  }
  return groups;
}

function headlineParts(count: (kind: NewsKind) => number): string[] {
  const [releases, deals, products] = [count('release'), count('rival'), count('product')];
  const parts: string[] = [];
  if (releases > 0) parts.push(translate('{0} от соперников', [plural(releases, 'дом', 'дома', 'домов')]));
  if (deals > 0) parts.push(plural(deals, 'сделка с землёй', 'сделки с землёй', 'сделок с землёй'));
  if (products > 0) parts.push(plural(products, 'новость софта', 'новости софта', 'новостей софта'));
  // Plots make the headline only when nothing else does. With hires alone the list stays empty,
  // and the headline is just the year and the half.
  return parts.length === 0 && count('lot') > 0 ? [translate('новые участки')] : parts;
}

/** The records that have this figure, the highest first; of equal ones the earliest. */
const ranked = <Figure extends 'score' | 'price'>(records: readonly DigestEntry[] = [], figure: Figure) =>
  records
    .filter((record): record is DigestEntry & Record<Figure, number> => record[figure] !== undefined)
    .sort((a, b) => b[figure] - a[figure]);

/** A house with a lower score is worth a remark. */
const weakScore = 6;

function sentences(groups: Groups, count: (kind: NewsKind) => number): string[] {
  const list: string[] = [];
  const nameOf = ({ who }: DigestEntry) => (who ? companyName(who) : translate('соперник'));

  // Releases without a score are filtered out, so there may be no best house even when the
  // headline counts some.
  const houses = ranked(groups.get('release'), 'score');
  const best = houses[0];
  if (best) {
    // Scores 8, 5, 5 end with the later 5, and the search from the front returns the earlier one.
    // With a single house, or with all scores equal, it returns the best house itself, which the
    // next check rules out.
    const weakest = houses.find(({ score }) => score === houses.at(-1)?.score);
    const isWeak = weakest && weakest !== best && weakest.score < weakScore;
    list.push(
      joinSentences(
        translate('Лучшая оценка полугодия: {0}, {1} из 10.', [nameOf(best), formatNumber(best.score, 1)]),
        isWeak
          ? translate('С другого конца таблицы машет {0}: {1} из 10.', [
              nameOf(weakest),
              formatNumber(weakest.score, 1),
            ])
          : '',
      ),
    );
  }

  const [dearest] = ranked(groups.get('rival'), 'price');
  if (dearest) {
    const values = [nameOf(dearest), formatAmount(dearest.price)];
    list.push(translate('Больше всех за участок платит {0}: {1} млн Ŧ.', values));
  }

  const products = count('product');
  if (products > 0) {
    list.push(
      translate('Вендоры софта не спят: {0}, Lumora по-прежнему впереди и по-прежнему дороже всех.', [
        plural(products, 'релиз', 'релиза', 'релизов'),
      ]),
    );
  }
  // Stands last on purpose of order: when houses, deals and products have each given a sentence,
  // the cut to three drops this one.
  if (count('skill') + count('staff') > 0) list.push(translate('Ваша компания тоже попала в сводку, см. ниже.'));
  return list;
}

function consequences(count: (kind: NewsKind) => number): string[] {
  const list: string[] = [];
  if (count('lot') > 0) list.push(translate('Новые участки уже на карте штаба по ценам текущей фазы рынка.'));
  if (count('product') > 0) {
    list.push(translate('Цены и возможности софта изменились: сравните во вкладке «Софт».'));
  }
  // The impact always says something, even if the digest holds only hires or deals.
  return list.length > 0 ? list : [translate('Решать ничего не нужно: новости полезны и сами по себе.')];
}
