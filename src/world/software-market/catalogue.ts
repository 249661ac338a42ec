import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import type { Product, Slot } from '../../sim/records/software.ts';
import { catalogue, productRow } from '../../sim/software/catalogue.ts';
import { laterProducts, softwareSlots, startingProducts, topProduct } from '../../sim/software/products.ts';
import type { MarketRecord } from '../records/market.ts';
import type { World } from '../records/world.ts';
import { softwareFeatures, startingLevels } from '../tables/software-features.ts';
import { marketTargets, releaseMonths } from '../tables/software-market.ts';

type Parameters = Record<string, number>;

export const firstVersion = '1.0';

/** What rolling a product out costs, as a share of its price. */
export const rolloutShare = 0.6;

export const productId = (slot: Slot, key: string) => `${slot}:${key}`;

const allProducts = Object.fromEntries(
  softwareSlots.map((slot) => [slot, { ...startingProducts[slot], ...laterProducts[slot] }]),
) as Readonly<Record<Slot, Readonly<Record<string, Product>>>>;

/** All products that a career will see in the slot, each as it comes out, whatever the market has made of it since. */
export const slotProducts = (slot: Slot): Readonly<Record<string, Product>> => ownRow(allProducts, slot) ?? {};

/** Those of a row's values that the market may change. */
function marketParams(slot: Slot, row: Readonly<Record<string, unknown>>): Parameters {
  const params: Parameters = {};
  for (const parameter of Object.keys(marketTargets[slot])) {
    const value = row[parameter];
    if (typeof value === 'number') params[parameter] = value;
  }
  return params;
}

const startingParams = (slot: Slot, key: string): Parameters => marketParams(slot, { ...slotProducts(slot)[key] });

function startingFeatures(slot: Slot, key: string): string[] {
  // Who sells something can do two things at least.
  const level = ownRow(startingLevels[slot], key) ?? (slotProducts(slot)[key]?.cost ? 2 : 0);
  return Object.keys(softwareFeatures[slot]).slice(0, level);
}

/** The month of the career from which the product is on the market. */
export const releaseMonth = (slot: Slot, key: string): number => ownRow(releaseMonths, productId(slot, key)) ?? 0;

export const isReleased = (world: World, slot: Slot, key: string): boolean => releaseMonth(slot, key) <= world.month;

/** Whether a company can choose the product now: there is such a product, and it has come out. */
export const isAvailable = (world: World, slot: Slot, key: string): boolean =>
  ownRow(slotProducts(slot), key) !== undefined && isReleased(world, slot, key);

/** What rolling the product out costs today, before any discount. */
export const switchPrice = (slot: Slot, key: string): number => roundHalfUp(productRow(slot, key).cost * rolloutShare);

export const marketRecord = (world: World | null | undefined, slot: Slot, key: string): MarketRecord | undefined =>
  world?.soft && ownRow(world.soft, productId(slot, key));

export const productPrice = (world: World | null | undefined, slot: Slot, key: string): number =>
  marketRecord(world, slot, key)?.cost ?? slotProducts(slot)[key]?.cost ?? 0;

export const productParams = (world: World | null | undefined, slot: Slot, key: string): Readonly<Parameters> =>
  marketRecord(world, slot, key)?.params ?? startingParams(slot, key);

/** What the product can do, in a list of its own. */
export const productFeatures = (world: World | null | undefined, slot: Slot, key: string): string[] => [
  ...(marketRecord(world, slot, key)?.feats ?? startingFeatures(slot, key)),
];

function newRecord(slot: Slot, key: string): MarketRecord {
  const { cost } = slotProducts(slot)[key] as Product;
  const feats = startingFeatures(slot, key);
  const m = releaseMonth(slot, key);
  const note = translate(m === 0 ? 'На рынке' : 'Выход на рынок');
  return {
    ver: firstVersion,
    lvl: feats.length,
    cost,
    params: startingParams(slot, key),
    feats,
    hist: [{ m, ver: firstVersion, note, cost, kind: 'release' }],
  };
}

/** Gives the career what it lacks of its software market, and every product without a record its first one. */
export function ensureMarket(world: World): Record<string, MarketRecord> {
  world.soft ??= {};
  world.softQ ??= [];
  for (const slot of softwareSlots) {
    for (const key of Object.keys(slotProducts(slot))) world.soft[productId(slot, key)] ??= newRecord(slot, key);
  }
  return world.soft;
}

/** Back to the products with which every career begins. Their rows stay the same objects. */
export function resetCatalogue(): void {
  const starting = structuredClone(startingProducts);
  for (const slot of softwareSlots) {
    for (const [key, row] of Object.entries(catalogue[slot])) {
      const startingRow = starting[slot][key];
      if (!startingRow) {
        delete catalogue[slot][key];
        continue;
      }
      for (const field of Object.keys(row) as (keyof Product)[]) {
        if (!(field in startingRow)) delete row[field];
      }
      Object.assign(row, startingRow);
    }
  }
}

/** Puts the products on sale as this career knows them; without a career, as every career begins. */
export function rebuildCatalogue(world?: World | null): void {
  resetCatalogue();
  if (!world) return;
  const records = ensureMarket(world);
  for (const slot of softwareSlots) {
    const rows = catalogue[slot];
    const top = rows[topProduct] as Product;
    // Taken out and put back, so that it stays the last.
    delete rows[topProduct];
    Object.assign(rows, structuredClone(laterProducts[slot]), { [topProduct]: top });

    for (const [key, row] of Object.entries(rows)) {
      const { params, cost, feats } = records[productId(slot, key)] as MarketRecord;
      Object.assign(row, marketParams(slot, params), { cost });
      if (slot === 'qc') row.app = feats.includes('mobile_app');
    }
  }
}
