import { html, type Markup } from '../../../base/markup.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { NewsItem, NewsKind, NewsSummary } from '../../../world/records/news.ts';
import { session } from '../session.ts';

export const newsKindIcons: Readonly<Record<NewsKind, string>> = {
  reg: '⚖',
  staff: '👷',
  market: '📈',
  lot: '📍',
  rival: '🏗',
  product: '💾',
  release: '🏁',
  review: '💬',
  bankrupt: '⚠',
  skill: '🎓',
  digest: '🗞',
};

export type Tone = 'good' | 'bad' | 'sys';

const toneLabels: Readonly<Record<Tone, { symbol: string; label: string }>> = {
  good: { symbol: '▲', label: 'в плюс' },
  bad: { symbol: '▼', label: 'в минус' },
  sys: { symbol: 'ℹ', label: 'система' },
};

/** A news item, or one that hangs under it: of those only the words are left. */
type AnyNews = NewsSummary & Pick<NewsItem, 'score' | 'profit' | 'cycle'>;

const isTone = (tone: string): tone is Tone => Object.hasOwn(toneLabels, tone);

/** What the news is to the player. Where the item doesn't say so itself, its kind and its words do. */
export function newsTone({ kind, text, tone, mine, score, profit = 0, cycle }: AnyNews): Tone {
  if (tone) return isTone(tone) ? tone : 'sys';
  switch (kind) {
    case 'rival':
      return !mine && markers.plotSnatched().test(text) ? 'bad' : 'sys';
    case 'release':
      if (!mine) return 'sys';
      return profit < 0 || markers.houseWithLoss().test(text) ? 'bad' : 'good';
    case 'reg':
      return mine ? 'bad' : 'sys';
    case 'lot':
      return mine ? 'good' : 'sys';
    case 'staff':
      if (!mine) return 'sys';
      return markers.refusal().test(text) ? 'bad' : 'good';
    case 'review':
      if (score === undefined) return 'sys';
      if (score >= 7) return 'good';
      return score < 5 ? 'bad' : 'sys';
    case 'market':
      if (cycle === 'boom') return 'good';
      if (cycle === 'crisis') return 'bad';
      if (markers.marketImproves().test(text)) return 'good';
      return markers.marketWorsens().test(text) ? 'bad' : 'sys';
    default:
      return 'sys';
  }
}

export function toneTag(item: AnyNews): Markup {
  const tone = newsTone(item);
  const { symbol, label } = toneLabels[tone];
  return html`<span class="tone ${tone !== 'sys' && `${tone}t`}">${symbol} ${translate(label)}</span>`;
}

const alwaysRelevant: readonly NewsKind[] = ['market', 'reg', 'product', 'bankrupt', 'digest'];

/** Whether the news may interrupt the player. What rivals do counts only in the city on the map. */
export function isNewsRelevant({ kind, mine, city }: NewsItem): boolean {
  if (mine || alwaysRelevant.includes(kind)) return true;
  if (kind !== 'rival' && kind !== 'release') return false;
  return Boolean(city) && city === session.round.map?.[0]?.city;
}
