import { ownRow } from '../../base/lookup.ts';
import { sum } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import type { Slot } from '../../sim/records/software.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import { softwareSlots, startingProducts, topVendor } from '../../sim/software/products.ts';
import type { MarketEvent, ProductCard } from '../records/market.ts';
import type { World } from '../records/world.ts';
import { featureName, softwareFeatures } from '../tables/software-features.ts';
import { marketTargets } from '../tables/software-market.ts';
import {
  firstVersion,
  isReleased,
  marketRecord,
  productFeatures,
  productParams,
  productPrice,
  slotProducts,
} from './catalogue.ts';

/** Where nobody controls quality nobody disputes it, but that is no merit: an unsettled argument counts like this. */
const disputeWithoutControl = 0.6;

/** From where the products of a slot have come: what its free product does. */
function baseline(slot: Slot): Readonly<Record<string, unknown>> {
  const row = { ...startingProducts[slot][defaultStack[slot]] };
  return slot === 'qc' ? { ...row, dispute: disputeWithoutControl } : row;
}

/** How far a product has come from the slot's free product (0) to what the market can reach at all (1). */
export function productScore(slot: Slot, params: Readonly<Record<string, number>>): number {
  const start = baseline(slot);
  const targets = Object.entries(marketTargets[slot]);
  const ways = targets.map(([parameter, { target }]) => {
    const from = start[parameter] as number;
    return ((params[parameter] ?? from) - from) / (target - from);
  });
  return sum(ways) / ways.length;
}

/** The free product is the baseline itself, whatever its own row says about disputes. */
const currentScore = (world: World | null | undefined, slot: Slot, key: string) =>
  key === defaultStack[slot] ? 0 : productScore(slot, productParams(world, slot, key));

/** The products that are on the market, best first. Without a career: those with which every career begins. */
export function slotRanking(world: World | null | undefined, slot: Slot): string[] {
  const keys = world
    ? Object.keys(slotProducts(slot)).filter((key) => isReleased(world, slot, key))
    : Object.keys(startingProducts[slot]);
  return keys
    .map((key) => ({ key, score: currentScore(world, slot, key), cost: productPrice(world, slot, key) }))
    .sort((a, b) => b.score - a.score || b.cost - a.cost)
    .map(({ key }) => key);
}

/** Everything that screens show of a product; nothing for a key that no table has. */
export function productCard(world: World | null | undefined, slot: Slot, key: string): ProductCard | undefined {
  const row = ownRow(slotProducts(slot), key);
  if (!row) return undefined;
  const record = marketRecord(world, slot, key);
  const feats = productFeatures(world, slot, key);
  const ranking = slotRanking(world, slot);
  const place = ranking.indexOf(key);
  const cost = productPrice(world, slot, key);
  return {
    key,
    slot,
    name: translate(row.name),
    vendor: row.vendor,
    ver: record?.ver ?? firstVersion,
    cost,
    lvl: record?.lvl ?? feats.length,
    maxLvl: Object.keys(softwareFeatures[slot]).length,
    app: slot === 'qc' ? feats.includes('mobile_app') : undefined,
    feats,
    featNames: feats.map((feature) => featureName(slot, feature)),
    hist: (record?.hist ?? []).filter(({ m }) => m <= (world?.month ?? 0)),
    params: { ...productParams(world, slot, key) },
    rank: place < 0 ? undefined : place + 1,
    of: ranking.length,
    isX: row.vendor === topVendor,
    free: cost === 0,
    out: !world || isReleased(world, slot, key),
    desc: row.desc && translate(row.desc),
  };
}

interface ProductEvent extends MarketEvent {
  slot: Slot;
  key: string;
  name: string;
}

/** What has happened on the market, latest first. What was there from the start is no event. */
export function marketHistory(world: World, limit = 20): ProductEvent[] {
  return softwareSlots
    .flatMap((slot) => Object.entries(slotProducts(slot)).map(([key, { name }]) => ({ slot, key, name })))
    .flatMap(({ slot, key, name }) =>
      (marketRecord(world, slot, key)?.hist ?? []).map((event) => ({ ...event, slot, key, name: translate(name) })),
    )
    .filter(({ m, kind }) => m <= world.month && !(kind === 'release' && m === 0))
    .sort((a, b) => b.m - a.m)
    .slice(0, limit);
}
