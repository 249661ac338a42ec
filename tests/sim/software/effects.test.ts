/*
 * Checks how a stack of products becomes the parameters a slot works with, and that the product
 * tables agree with one another. softwareEffect starts from the catalogue row of the chosen
 * product and strengthens it by the factor that vendorSynergy finds from the other slots in the
 * same stack. The later tests take no stack: they compare rows, vendors, tags and ratings
 * directly, so a new product that is entered in one table but not in the next fails here.
 */
import { expect, test } from 'vitest';
import type { Product } from '../../../src/sim/records/software.ts';
import { catalogue, defaultStack, productRow, topVendorStack } from '../../../src/sim/software/catalogue.ts';
import { softwareEffect, synergyKinds, vendorCount, vendorSynergy } from '../../../src/sim/software/effects.ts';
import { laterProducts, softwareSlots, startingProducts, vendors } from '../../../src/sim/software/products.ts';
import { softwareRating } from '../../../src/sim/software/rating.ts';
import { productTags } from '../../../src/sim/software/tags.ts';

test('free products do just what their row says', () => {
  // toBe compares objects by identity, so a free product must hand back the catalogue row itself
  // and not an equal copy.
  for (const slot of softwareSlots) {
    expect(softwareEffect(defaultStack, slot)).toBe(catalogue[slot][defaultStack[slot]]);
  }
});

test('an app of its own makes quality control sharper, without touching the catalogue', () => {
  const effect = softwareEffect({ ...defaultStack, qc: 'orvix' }, 'qc');
  expect(effect.detect).toBeCloseTo(0.7, 10);
  expect(effect.punchFind).toBeCloseTo(0.85, 10);
  expect(effect.dispute).toBeCloseTo(0.102, 10);
  expect(effect.syn).toBeUndefined();
  // The effect above says 0.7 while the row still says 0.65, so the bonus has to go into a copy.
  // Written into the row, it would grow with each call.
  expect(catalogue.qc.orvix?.detect).toBe(0.65);
});

test('products of one vendor strengthen each other, each parameter in its better direction', () => {
  expect(vendorSynergy(topVendorStack, 'ai')).toBeCloseTo(1.3, 10);
  const effect = (slot: (typeof softwareSlots)[number]) => softwareEffect(topVendorStack, slot);
  expect(effect('qc').punchFix).toBeCloseTo(2.6, 10);
  // Compared exactly, unlike the products around it: the chance is held at a limit instead of
  // growing with the factor.
  expect(effect('qc').punchFind).toBe(0.95);
  expect(effect('handover').lateFix).toBeCloseTo(0.61, 10);
  // Here less is better, so the factor divides: 0.85 / 1.3 is about 0.654.
  expect(effect('sod').approve).toBeCloseTo(0.85 / 1.3, 10);
  expect(effect('mobile').fix).toBe(1);

  const pair = { ...defaultStack, qc: 'kontur', handover: 'kontur' };
  // Two slots of one vendor give 1.05. The ksp slot keeps its free product and stays at 1,
  // whatever the others hold.
  expect([vendorSynergy(pair, 'qc'), vendorSynergy(pair, 'ksp')]).toEqual([1.05, 1]);
  // Makers of a single product earn no synergy, and a slot that the stack leaves out counts for nobody.
  expect(vendorCount({ ...defaultStack, id: 'akto', handover: 'klyuch' }, 'id')).toBe(1);
  expect(vendorCount({ qc: 'orvix' }, 'qc')).toBe(1);
});

test('synergy misses no parameter: the free product has all of its slot', () => {
  for (const slot of softwareSlots) {
    // The free row serves as the full list of a slot's parameters. A field may be missing from it
    // only if synergyKinds does not know it either.
    const free = startingProducts[slot][defaultStack[slot]] as Product;
    for (const row of Object.values({ ...startingProducts[slot], ...laterProducts[slot] })) {
      expect(Object.keys(row).filter((field) => field in synergyKinds && !(field in free))).toEqual([]);
    }
  }
});

test('a product reads sensibly wherever its key comes from', () => {
  expect(productRow('sod', 'tsifra')).toBe(laterProducts.sod.tsifra);
  // Every plain object inherits "constructor", so a lookup that did not ask for own keys would
  // return a function here.
  for (const key of [undefined, 'no such product', 'constructor'])
    expect(productRow('qc', key)).toBe(catalogue.qc.none);
});

test('vendors have as many modules as the tables say', () => {
  for (const [vendor, { modules }] of Object.entries(vendors)) {
    // Both tables count together, so a module that comes to the market later is already part of
    // the vendor's number.
    const own = [startingProducts, laterProducts].flatMap((table) =>
      softwareSlots.flatMap((slot) => Object.values(table[slot]).filter((row) => row.vendor === vendor)),
    );
    expect(own.length, vendor).toBe(modules);
  }
  for (const product of Object.keys(productTags)) {
    const [slot, key] = product.split(':') as [(typeof softwareSlots)[number], string];
    expect(startingProducts[slot][key] ?? laterProducts[slot][key], product).toBeDefined();
  }
});

test('free products have no marks; the top vendor has the best, but for the price', () => {
  expect(softwareRating('sod', 'excel')).toBeUndefined();
  const top = softwareRating('sod', 'orvix');
  expect(top).toMatchObject({ s: 10, f: 10, r: 8.5, i: 10, p: 2 });
  // The plain mean of these five marks would be 40.5 / 5 = 8.1, so the total is not simply that.
  expect(top?.total).toBe(8.2);
  expect(softwareRating('sod', 'svoy')?.r).toBe(0);
});
