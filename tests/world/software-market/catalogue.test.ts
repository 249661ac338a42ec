/*
 * Checks the link between the software market of a career and the catalogue that the rest of the
 * game reads. Each career has its own records in the world, made by ensureMarket, while the
 * catalogue is a single shared object that rebuildCatalogue overwrites from those records. A
 * changed record therefore shows in prices and rows only after a rebuild, and the starting state
 * has to be restored after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { catalogue, productRow } from '../../../src/sim/software/catalogue.ts';
import { laterProducts, softwareSlots, startingProducts } from '../../../src/sim/software/products.ts';
import {
  ensureMarket,
  isAvailable,
  isReleased,
  rebuildCatalogue,
  releaseMonth,
  resetCatalogue,
  slotProducts,
  switchPrice,
} from '../../../src/world/software-market/catalogue.ts';
import { careerMonths } from '../../../src/world/tables/economy.ts';
import { softwareFeatures } from '../../../src/world/tables/software-features.ts';
import { releaseMonths } from '../../../src/world/tables/software-market.ts';
import { sampleWorld } from '../company/sample-company.ts';

afterEach(resetCatalogue);

/**
 * The order of this list counts, because the first test compares it with the order of the records'
 * keys.
 */
const products = softwareSlots.flatMap((slot) => Object.keys(slotProducts(slot)).map((key) => [slot, key] as const));

test('a new career knows all products, each with the first features of its slot', () => {
  const records = ensureMarket(sampleWorld());
  expect(Object.keys(records)).toEqual(products.map((product) => product.join(':')));
  for (const [slot, key] of products) {
    const record = records[`${slot}:${key}`];
    const features = Object.keys(softwareFeatures[slot]);
    // The level of a product is the number of features it has, taken from the front of the slot's
    // list: qc:kontur at level 3 has the first three.
    expect(record?.feats).toEqual(features.slice(0, record?.lvl));
    expect(record?.hist).toMatchObject([{ m: releaseMonth(slot, key), kind: 'release' }]);
    expect(Object.values(record?.params ?? {}).every(Number.isFinite)).toBe(true);
  }
  expect(records['qc:kontur']).toEqual({
    ver: '1.0',
    lvl: 3,
    cost: 14,
    params: { detect: 0.4, dispute: 0.35, punchFind: 0.65 },
    feats: ['checklist', 'photos', 'prescriptions'],
    hist: [{ m: 0, ver: '1.0', note: 'На рынке', cost: 14, kind: 'release' }],
  });
});

test('a career that is older than a product gets it; what it has stays', () => {
  const world = sampleWorld();
  const records = ensureMarket(world);
  // Stands for an older save that does not know this product. Only the gap may be filled: the
  // records object and the changed entry must remain the same objects.
  delete records['ai:neiro'];
  const changed = { ...records['ai:dokii'], ver: '3.1', cost: 9 } as (typeof records)[string];
  records['ai:dokii'] = changed;
  expect(ensureMarket(world)).toBe(records);
  expect(records['ai:dokii']).toBe(changed);
  expect(records['ai:neiro']?.cost).toBe(7);
});

test('the catalogue follows the career, and forgets it again', () => {
  // A deep copy, since the rebuild changes the catalogue in place. The rows kept in base are the
  // live ones, for the comparison by reference further down.
  const plain = structuredClone(catalogue);
  const base = softwareSlots.map((slot) => Object.entries(catalogue[slot]));
  const world = sampleWorld();
  const records = ensureMarket(world);
  Object.assign(records['qc:sam'] ?? {}, {
    cost: 11,
    params: { detect: 0.5, dispute: 0.3, punchFind: 0.7 },
    feats: ['checklist', 'photos', 'prescriptions', 'mobile_app'],
  });

  rebuildCatalogue(world);
  // A second rebuild from the same world must not add or shift anything.
  rebuildCatalogue(world);
  expect(Object.keys(catalogue.sod)).toEqual(expect.arrayContaining(Object.keys(laterProducts.sod)));
  // The later products are put in before orvix, which has to remain the last key of the slot.
  expect(Object.keys(catalogue.sod).at(-1)).toBe('orvix');
  // The numbers of the record replace those of the starting row, the other fields stay, and app
  // follows from the mobile_app feature. The product kontur lacks that feature and has false.
  expect(catalogue.qc.sam).toEqual({
    ...startingProducts.qc.sam,
    cost: 11,
    detect: 0.5,
    dispute: 0.3,
    punchFind: 0.7,
    app: true,
  });
  expect(catalogue.qc.kontur?.app).toBe(false);
  // What holds a row keeps reading the present numbers.
  softwareSlots.forEach((slot, i) => {
    for (const [key, row] of base[i] ?? []) expect(catalogue[slot][key]).toBe(row);
  });

  // Without a world the later products go away again and the starting numbers return.
  rebuildCatalogue(null);
  expect(catalogue).toStrictEqual(plain);
  expect(catalogue).toStrictEqual(startingProducts);
  expect(softwareSlots.map((slot) => Object.keys(catalogue[slot]).at(-1))).toEqual(softwareSlots.map(() => 'orvix'));
  // A house of the career may still stand on a later product while the single round is on.
  expect(productRow('handover', 'domoy').rating).toBe(0.18);
});

test('products come out in their month, and nothing else can be chosen', () => {
  // A release month for a product that does not exist would go unnoticed, so every key of the
  // table has to match a known product.
  for (const product of Object.keys(releaseMonths)) expect(products.map((it) => it.join(':'))).toContain(product);
  for (const [slot, key] of products) {
    const month = releaseMonth(slot, key);
    // Looks at the month before the release and the release month itself, so a shift by one fails.
    // The slot and key are compared along with the result only to name the product in a failure.
    const isOut = [month - 1, month].map((now) => isReleased(sampleWorld({}, { month: now }), slot, key));
    expect([slot, key, ...isOut, month < careerMonths]).toEqual([slot, key, false, true, true]);
  }

  const world = sampleWorld({}, { month: 33 });
  expect(isAvailable(world, 'handover', 'domoy')).toBe(false);
  world.month = 34;
  expect(isAvailable(world, 'handover', 'domoy')).toBe(true);
  expect(isAvailable(world, 'qc', 'none')).toBe(true);
  // Every plain object inherits constructor, so a lookup that does not ask for own keys would take
  // it for a product. The product domoy exists, but in another slot.
  for (const key of ['constructor', 'domoy', '']) expect(isAvailable(world, 'qc', key)).toBe(false);
});

test('a switch costs six tenths of the price of today', () => {
  expect(switchPrice('sod', 'orvix')).toBe(10);
  const world = sampleWorld();
  Object.assign(ensureMarket(world)['sod:orvix'] ?? {}, { cost: 20 });
  // switchPrice is given no world and reads the catalogue, so the new cost counts only after this
  // rebuild: 0.6 × 20 = 12.
  rebuildCatalogue(world);
  expect(switchPrice('sod', 'orvix')).toBe(12);
  expect(switchPrice('sod', 'excel')).toBe(0);
});
