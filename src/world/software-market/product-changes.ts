import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { pickOne } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import type { Slot } from '../../sim/records/software.ts';
import { CFG } from '../../sim/rules.ts';
import { type SynergyKind, synergyKinds } from '../../sim/software/effects.ts';
import { topProduct, vendors } from '../../sim/software/products.ts';
import type { MarketEvent, MarketRecord } from '../records/market.ts';
import type { World } from '../records/world.ts';
import { improvementNotes, softwareFeatures } from '../tables/software-features.ts';
import { marketRates, marketTargets, unchangingProduct } from '../tables/software-market.ts';
import { isReleased, marketRecord, productId, releaseMonth, slotProducts } from './catalogue.ts';
import { productScore } from './product-cards.ts';

type Random = () => number;

/** The release entry and the latest others. */
const longestHistory = 20;

// Parameters

const toThousandths = (value: number) => roundHalfUp(value * 1000) / 1000;

const directionOf = (slot: Slot, parameter: string) => marketTargets[slot][parameter]?.direction ?? 1;

const isBetter = (slot: Slot, parameter: string, a: number, b: number) => (a - b) * directionOf(slot, parameter) > 0;

/**
 * What a rival's parameter may be at most, when the top vendor's is `top`. With all modules of its vendor in use
 * it still ends 2% short of the top product, so each kind of synergy is taken back.
 */
const ceilings: Readonly<Partial<Record<SynergyKind, (top: number, synergy: number) => number>>> = {
  grow: (top, synergy) => (top / synergy) * 0.98,
  shrink: (top, synergy) => top * synergy * 1.02,
  sharpen: (top, synergy) => 1 - ((1 - top) / synergy) * 0.98,
};

function challengerCeiling(slot: Slot, key: string, parameter: string, top: number): number {
  const modules = ownRow(vendors, slotProducts(slot)[key]?.vendor)?.modules ?? 1;
  const ceiling = ceilings[synergyKinds[parameter] as SynergyKind];
  if (ceiling) return ceiling(top, 1 + CFG.synergy * (modules - 1));
  return top - directionOf(slot, parameter) * Math.abs(top) * 0.02;
}

// Who takes part

const recordOf = (world: World, slot: Slot, key: string) => marketRecord(world, slot, key) as MarketRecord;

/** The paid products that have come out, but for the top vendor's. */
const challengers = (world: World, slot: Slot): string[] =>
  Object.entries(slotProducts(slot))
    .filter(([key, { cost }]) => key !== topProduct && cost > 0 && isReleased(world, slot, key))
    .map(([key]) => key);

/** The challengers that have been left in peace long enough; `afterChange` counts from a product's own last change. */
export function readyChallengers(world: World, slot: Slot, afterChange: number): string[] {
  return challengers(world, slot).filter((key) => {
    if (productId(slot, key) === unchangingProduct) return false;
    const { at } = recordOf(world, slot, key);
    return at === undefined
      ? world.month - releaseMonth(slot, key) >= marketRates.settle
      : world.month - at >= afterChange;
  });
}

// Versions and features

/** 1.9 is followed by 1.10, or by 2.0 when the step is a big one. */
export function nextVersion(version: string, isMajor: boolean): string {
  const [major = 0, minor = 0] = version.split('.').map(Number);
  return isMajor ? `${major + 1}.0` : `${major}.${minor + 1}`;
}

/** The product learns the next feature of its slot, while it has fewer than `most`. */
function learnFeature(slot: Slot, record: MarketRecord, most: number): string | undefined {
  if (record.lvl >= most) return undefined;
  const features = Object.keys(softwareFeatures[slot]);
  record.lvl += 1;
  record.feats = features.slice(0, record.lvl);
  return record.feats.at(-1);
}

const featureCount = (slot: Slot) => Object.keys(softwareFeatures[slot]).length;

/** The last feature, and the lead, are the top vendor's. */
const rivalFeatures = (slot: Slot, top: MarketRecord) => Math.min(featureCount(slot), top.lvl) - 1;

const featureNote = (slot: Slot, feature: string) => translate(softwareFeatures[slot][feature]?.note ?? feature);

// What is written about it

const productName = (slot: Slot, key: string) => translate(slotProducts(slot)[key]?.name ?? key);

function priceNote(price: number, oldPrice: number): string {
  const before = price === oldPrice ? '' : translate(' (было {0} млн Ŧ)', [oldPrice]);
  return translate('Цена {0} млн Ŧ{1}', [price, before]);
}

/** Goes straight to the queue of the half-year digest. */
function postMarketNews(world: World, slot: Slot, key: string, text: string): void {
  world.newsQ ??= [];
  world.newsQ.push({ m: world.month, kind: 'product', text, product: productId(slot, key) });
}

/** Call it when version and price are those of after the change. */
function writeHistory(world: World, record: MarketRecord, event: Omit<MarketEvent, 'm' | 'ver' | 'cost'>): void {
  record.hist.push({ m: world.month, ver: record.ver, cost: record.cost, ...event });
  const surplus = record.hist.length - longestHistory;
  if (surplus > 0) record.hist.splice(1, surplus);
}

/** A new version with its feature, or with an improvement. The headline takes name, version, note and price. */
function publishUpdate(
  world: World,
  slot: Slot,
  key: string,
  news: { feature: string | undefined; oldPrice: number; headline: string },
): void {
  const { feature, oldPrice, headline } = news;
  const record = recordOf(world, slot, key);
  const note = feature ? featureNote(slot, feature) : translate(improvementNotes[slot]);
  record.ver = nextVersion(record.ver, feature !== undefined);
  record.at = world.month;
  writeHistory(world, record, { note, kind: 'update', ...(feature && { feat: feature }) });
  const values = [productName(slot, key), record.ver, note, priceNote(record.cost, oldPrice)];
  postMarketNews(world, slot, key, translate(headline, values));
}

// What vendors do

/** A rival closes a part of its gap to the top vendor. */
export function productUpdate(world: World, slot: Slot, key: string, random: Random): void {
  const record = recordOf(world, slot, key);
  const top = recordOf(world, slot, topProduct);
  const oldPrice = record.cost;

  const step = 0.18 + random() * 0.2;
  for (const [parameter, value] of Object.entries(record.params)) {
    const aim = challengerCeiling(slot, key, parameter, top.params[parameter] as number);
    if (isBetter(slot, parameter, aim, value)) record.params[parameter] = toThousandths(value + (aim - value) * step);
  }
  const feature = learnFeature(slot, record, rivalFeatures(slot, top));

  const pricing = random();
  if (pricing < 0.45) record.cost = Math.min(top.cost - 1, record.cost + 1);
  else if (pricing < 0.65) record.cost = Math.max(1, record.cost - 1);

  publishUpdate(world, slot, key, { feature, oldPrice, headline: '{0} {1}: {2}. {3}.' });
}

/** One rival leaves another behind and takes over its price. Returns whether there were two that could. */
export function overtake(world: World, slot: Slot, random: Random): boolean {
  const candidates = readyChallengers(world, slot, marketRates.settle);
  if (candidates.length < 2) return false;
  const first = pickOne(random, candidates);
  const second = pickOne(
    random,
    candidates.filter((key) => key !== first),
  );
  const score = (key: string) => productScore(slot, recordOf(world, slot, key).params);
  const [climberKey, overtakenKey] = score(first) < score(second) ? [first, second] : [second, first];
  const climber = recordOf(world, slot, climberKey);
  const overtaken = recordOf(world, slot, overtakenKey);
  const top = recordOf(world, slot, topProduct);

  for (const [parameter, value] of Object.entries(climber.params)) {
    const passed = overtaken.params[parameter];
    if (passed === undefined) continue;
    const best = top.params[parameter] as number;
    const ceiling = challengerCeiling(slot, climberKey, parameter, best);
    const halfway = passed + (best - passed) * 0.5;
    const aim = isBetter(slot, parameter, halfway, ceiling) ? ceiling : halfway;
    if (isBetter(slot, parameter, aim, value)) climber.params[parameter] = toThousandths(aim);
  }

  const [oldPrice, passedPrice] = [climber.cost, overtaken.cost];
  if (oldPrice < passedPrice) [climber.cost, overtaken.cost] = [passedPrice, oldPrice];
  const feature = learnFeature(slot, climber, rivalFeatures(slot, top));
  climber.ver = nextVersion(climber.ver, true);
  climber.at = world.month;

  const [climberName, overtakenName] = [productName(slot, climberKey), productName(slot, overtakenKey)];
  const learned = feature ? translate('; {0}', [featureNote(slot, feature)]) : '';
  writeHistory(world, climber, {
    note: translate('большое обновление, обогнал {0}{1}', [overtakenName, learned]),
    kind: 'swap',
    over: overtakenKey,
    ...(feature && { feat: feature }),
  });
  let newPrice = '';
  if (overtaken.cost !== passedPrice) {
    writeHistory(world, overtaken, {
      note: translate('впереди теперь {0}, отсюда и цена', [climberName]),
      kind: 'price',
    });
    newPrice = translate(', {0} теперь стоит {1} млн Ŧ', [overtakenName, overtaken.cost]);
  }
  const values = [climberName, climber.ver, overtakenName, learned, priceNote(climber.cost, oldPrice), newPrice];
  postMarketNews(
    world,
    slot,
    climberKey,
    translate('{0} {1}: большое обновление, {2} теперь позади{3}. {4}{5}.', values),
  );
  return true;
}

/** The top vendor moves on, past every rival, and stays the dearest. */
export function topVendorResponse(world: World, slot: Slot, random: Random): void {
  const record = recordOf(world, slot, topProduct);
  const rivals = challengers(world, slot).map((key) => recordOf(world, slot, key));
  const oldPrice = record.cost;
  const { params } = record;

  const step = 0.08 + random() * 0.06;
  for (const [parameter, { target }] of Object.entries(marketTargets[slot])) {
    const value = params[parameter];
    if (value !== undefined) params[parameter] = toThousandths(value + (target - value) * step);
  }
  for (const rival of rivals) {
    for (const [parameter, value] of Object.entries(params)) {
      const reached = rival.params[parameter];
      if (reached === undefined || isBetter(slot, parameter, value, reached)) continue;
      params[parameter] = toThousandths(reached + directionOf(slot, parameter) * 0.01);
    }
  }

  const highestLevel = Math.max(0, ...rivals.map(({ lvl }) => lvl));
  const highestPrice = Math.max(0, ...rivals.map(({ cost }) => cost));
  let feature: string | undefined;
  if (record.lvl < featureCount(slot) && (highestLevel >= record.lvl - 1 || random() < 0.5)) {
    feature = learnFeature(slot, record, featureCount(slot));
  }
  const rise = random() < marketRates.sxPriceUp ? 1 : 0;
  record.cost = Math.max(record.cost + rise, highestPrice + 1);

  publishUpdate(world, slot, topProduct, { feature, oldPrice, headline: '{0} {1}: ответ конкурентам, {2}. {3}.' });
}
