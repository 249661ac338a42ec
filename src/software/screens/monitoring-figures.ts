/*
 * Gathers what the monitoring screens need to know about remarks, and words and draws a single
 * remark for them. One call reads the context and returns the remarks, the chat, the counts and a
 * month conversion together with the product's own data. The helpers below take an item and these
 * figures, so that the product's features decide how much of a remark is shown.
 */
import type { Markup } from '../../base/markup.ts';
import { translate } from '../../i18n/translate.ts';
import type { ChatMessage, PhotoItem } from '../../world/records/company.ts';
import type { Features, ScreenContext, StateClass, Tier } from '../kit/context.ts';
import { appOf, type PlanProduct } from '../kit/frame.ts';
import { defectTile } from '../kit/photo-tiles.ts';
import { belowGround, calendarMonth, floorLabel, remarkCounts, siteRemarks } from '../kit/site-remarks.ts';
import { formatsOf, statePill, unbroken } from '../kit/widgets.ts';

type RemarkStatus = PhotoItem['st'];

/**
 * Labels are source texts and go through translation only when they are shown, so the table
 * doesn't depend on the language.
 */
export const REMARK_STATUSES: Readonly<Record<RemarkStatus, { label: string; state: StateClass }>> = {
  open: { label: 'Открыто', state: 'warn' },
  done: { label: 'Устранено', state: 'good' },
  disp: { label: 'ГП оспорил', state: 'bad' },
};

export interface MonitoringFigures extends PlanProduct {
  tier: Tier;
  feats: Features;
  /** Remarks and messages, oldest first. */
  items: readonly PhotoItem[];
  chat: readonly ChatMessage[];
  n: Readonly<Record<RemarkStatus, number>>;
  /** Open or disputed. */
  unresolved: number;
  /** The site has no connection yet. */
  isOffline: boolean;
  /** The month of the year in which a remark was made. */
  monthOf(item: PhotoItem): number;
}

export function monitoringFigures(context: ScreenContext): MonitoringFigures {
  // A context without phone data gives an empty chat and counts as online.
  const { chat = [], offline = false } = context.G.ph ?? {};
  const items = siteRemarks(context);
  const n = remarkCounts(items);
  const monthOf = ({ m }: PhotoItem) => calendarMonth(context, m);
  // The unresolved remarks are what is left after the fixed ones, counted on the same list: 7
  // remarks with 2 fixed leave 5.
  return {
    ...appOf(context, 'mobile'),
    items,
    chat,
    n,
    unresolved: items.length - n.done,
    isOffline: offline,
    monthOf,
  };
}

/** In the order in which each value first occurs. */
export const groupsBy = (
  items: readonly PhotoItem[],
  keyOf: (item: PhotoItem) => number,
): [key: number, own: PhotoItem[]][] =>
  [...new Set(items.map(keyOf))].map((key) => [key, items.filter((item) => keyOf(item) === key)]);

// One remark, as far as the product can tell

const placeOf = ({ sec, fl, kv }: PhotoItem, feats: Features): string =>
  feats.has('geotag') && fl !== belowGround ? translate('секц. {0}, эт. {1}, кв. {2}', [sec, fl, kv]) : floorLabel(fl);

/** Where, when, and whether it moves. */
export function remarkLine(item: PhotoItem, { feats }: MonitoringFigures, context: ScreenContext): string {
  // The date is made from the project month as stored in the item, while the photo below needs the
  // calendar month.
  const parts = [unbroken(placeOf(item, feats)), formatsOf(context).date(item.m)];
  if (feats.has('video') && item.video) parts.push(translate('видео'));
  return parts.join(' · ');
}

/**
 * The item is copied with its video flag switched off where the product has no video, so the tile
 * shows a plain photo and the record stays untouched. Without a height the tile is square.
 */
export const remarkPhoto = (
  item: PhotoItem,
  { feats, monthOf }: MonitoringFigures,
  width: number,
  height = width,
): Markup => defectTile({ ...item, video: item.video && feats.has('video') }, width, height, monthOf(item));

export const remarkPill = ({ st }: PhotoItem): Markup =>
  statePill(translate(REMARK_STATUSES[st].label), REMARK_STATUSES[st].state);
