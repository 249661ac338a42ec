import { ownRow } from '../../base/lookup.ts';
import type { Product, Slot, Stack } from '../records/software.ts';
import { laterProducts, softwareSlots, startingProducts, topProduct } from './products.ts';

type Catalogue = Record<Slot, Record<string, Product>>;

/** Every slot on its free product. */
export const defaultStack: Readonly<Stack> = {
  sod: 'excel',
  ksp: 'excel',
  qc: 'none',
  id: 'paper',
  handover: 'paper',
  mobile: 'chat',
  ai: 'none',
};

export const topVendorStack = Object.fromEntries(softwareSlots.map((slot) => [slot, topProduct])) as Readonly<Stack>;

/**
 * The products as they are now: one table for the whole program, so it plays one career at a time. Only the software
 * market writes to it: each month, and whenever a career is begun, read or left.
 */
export const catalogue: Catalogue = structuredClone(startingProducts) as Catalogue;

/**
 * The row of a product. A product that is not on the market now, because the career that uses it is not
 * the one on screen, reads as it came out; a key that no table has reads as the slot's free product.
 */
export function productRow(slot: Slot, key: string | undefined): Product {
  const rows = catalogue[slot];
  return ownRow(rows, key) ?? ownRow(laterProducts[slot], key) ?? (rows[defaultStack[slot]] as Product);
}
