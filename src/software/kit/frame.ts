import { ownRow } from '../../base/lookup.ts';
import { html, type Markup } from '../../base/markup.ts';
import { clamp, roundHalfUp } from '../../base/numbers.ts';
import { renew } from '../../base/renew.ts';
import { translate, translateMarkup } from '../../i18n/translate.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Product, Slot } from '../../sim/records/software.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import { type ProductTable, topVendor } from '../../sim/software/products.ts';
import type { MarketEvent } from '../../world/records/market.ts';
import { slotNames } from '../../world/tables/unlock-levels.ts';
import type { Features, ScreenContext, TabRecord, Tier } from './context.ts';
import { fillSitePhotos } from './photo-tiles.ts';
import { newcomerIcon, type ScreenSlot, softSkins, tierFeatures } from './skins.ts';
import { anyValue, type FilterValue } from './widgets.ts';

// Which look

const dearestRivalTier = 3;

/** Products that came later take the look of their rank by price; the top vendor's always is the platform. */
function newcomerTier(product: Product, rivals: readonly Product[]): Tier {
  if (!product.cost) return 1;
  if (product.vendor === topVendor) return 4;
  const byPrice = rivals.filter(({ cost }) => cost).sort((a, b) => a.cost - b.cost);
  const rank = (2 * byPrice.indexOf(product)) / Math.max(1, byPrice.length - 1);
  return Math.min(dearestRivalTier, 1 + roundHalfUp(rank)) as Tier;
}

/** The tab of a product. A free one has none, unless `free` lets it in. */
export function skinOf(
  slot: ScreenSlot,
  key: string | undefined,
  products: ProductTable,
  { free = false } = {},
): (TabRecord & { skin: Tier }) | undefined {
  const product = ownRow(products[slot], key);
  if (!product || !(product.cost || free)) return undefined;
  const { screen, products: known } = softSkins[slot];
  const [skin, icon] = ownRow(known, key) ?? [newcomerTier(product, Object.values(products[slot])), newcomerIcon];
  return { id: screen, title: translate(slotNames[slot]), icon, skin };
}

export const tierOf = ({ tier, TOOLS }: Pick<ScreenContext, 'tier' | 'TOOLS'>, slot: ScreenSlot, key: string): Tier =>
  tier ?? skinOf(slot, key, TOOLS, { free: true })?.skin ?? 1;

/** In a career what the product has learnt, else what its look can do. */
export const featuresOf = ({ feat }: Pick<ScreenContext, 'feat'>, slot: ScreenSlot, tier: number = 1): Features =>
  new Set(feat?.[slot] ?? tierFeatures[slot][clamp(tier, 1, 4) - 1]);

export interface PlanProduct {
  k: string; // key
  T: Product;
  name: string; // in the current language
}

/** The plan's product in a slot; the free one where the plan names none, the bare key where nobody sells it. */
export function productOf({ p, TOOLS }: Pick<ScreenContext, 'p' | 'TOOLS'>, slot: Slot): PlanProduct {
  const k = p.plan.tools?.[slot] || defaultStack[slot];
  const T = ownRow(TOOLS[slot], k) ?? { name: k, cost: 0 };
  return { k, T, name: translate(T.name) };
}

/** Product, look and abilities: what every screen asks first. */
export function appOf(context: ScreenContext, slot: ScreenSlot): PlanProduct & { tier: Tier; feats: Features } {
  const product = productOf(context, slot);
  const tier = tierOf(context, slot, product.k);
  return { ...product, tier, feats: featuresOf(context, slot, tier) };
}

/** How much of the house stands. The progress of a finished shell may stand still a hair short of 1. */
export const builtShare = ({ phase, done, progress = 0 }: Pick<Project, 'phase' | 'done' | 'progress'>): number =>
  phase || done ? 1 : progress;

export const complexName = ({ p }: Pick<ScreenContext, 'p'>): string => p.jk || translate('ЖК');

// Which version

/** For how many months a version is news. */
const freshMonths = 3;

export function versionInfo(
  { ver, now, G, p }: Pick<ScreenContext, 'ver' | 'G' | 'p'> & { now?: number },
  slot: Slot,
): { ver: string; fresh?: MarketEvent } | undefined {
  const record = ver?.[slot];
  if (!record?.ver) return undefined;
  const today = now ?? G.world?.month ?? p.month ?? 0;
  let latest: MarketEvent | undefined;
  for (const event of record.hist ?? []) {
    if (Number.isFinite(event.m) && event.m >= (latest?.m ?? event.m)) latest = event;
  }
  const age = latest ? today - latest.m : -1;
  const isFresh = latest?.note && age >= 0 && age <= freshMonths;
  return { ver: String(record.ver), ...(isFresh && { fresh: latest }) };
}

export function versionLabel(context: ScreenContext, slot: Slot): Markup {
  const info = versionInfo(context, slot);
  return html`${info && html`<em class="ver">v${info.ver}</em>`}`;
}

export function newVersionBanner(context: ScreenContext, slot: Slot): Markup {
  const info = versionInfo(context, slot);
  const sentence =
    info?.fresh && translateMarkup('<b>Версия {0}</b>: {1}', [info.fresh.ver || info.ver, info.fresh.note]);
  return html`${sentence && html`<div class="dsh-new">${sentence}</div>`}`;
}

// Drawing and filters

/** The chosen chips. They last as long as the page, through months, houses and modes. Null: no choice. */
export const screenFilters: Record<'docs' | 'ksp' | 'qc' | 'mon' | 'floor', FilterValue> = {
  docs: 'all',
  ksp: 'all',
  qc: 'all',
  mon: 'chat',
  floor: null,
};

/** "12" counts as a number, so that it equals a storey; the empty text stays a text. */
function filterValue(text: string): FilterValue {
  if (text === anyValue) return null;
  return text === '' || Number.isNaN(Number(text)) ? text : Number(text);
}

/** Makes the host's filter chips work: each keeps its choice and asks for a redraw. */
function wireFilterChips(host: HTMLElement, redraw: () => void): void {
  for (const chip of host.querySelectorAll<HTMLElement>('[data-dsh-f]')) {
    chip.onclick = () => {
      const [filter = '', value = ''] = (chip.dataset.dshF ?? '').split(':');
      if (Object.hasOwn(screenFilters, filter))
        screenFilters[filter as keyof typeof screenFilters] = filterValue(value);
      redraw();
      // A narrow panel hides some of them: the next ones come into sight beside the chosen one.
      chip.scrollIntoView({ block: 'nearest', inline: 'center' });
    };
  }
}

export type DrawScreen = (host: HTMLElement | null | undefined, context: ScreenContext) => void;

/**
 * A screen, made of a function that gives its mark-up and changes nothing. Drawn again, it keeps what has not changed;
 * `wire` may give further controls their `onclick`.
 */
export function softScreen(
  markup: (context: ScreenContext) => Markup,
  wire?: (host: HTMLElement, context: ScreenContext) => void,
): DrawScreen {
  return function draw(host, context) {
    if (!host) return;
    renew(host, markup(context));
    fillSitePhotos(host);
    wire?.(host, context);
    wireFilterChips(host, () => {
      draw(host, context);
      context.after?.(host);
    });
  };
}
