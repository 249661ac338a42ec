import { ownRow } from '../../base/lookup.ts';
import { clamp, toTenths } from '../../base/numbers.ts';
import type { Product, Slot } from '../records/software.ts';
import { catalogue, productRow } from './catalogue.ts';
import { vendors } from './products.ts';
import { tagsOf } from './tags.ts';

/** Marks from 0 to 10: strength, functions, reliability, integration, price; and all of it together. */
export interface SoftwareRating {
  s: number;
  f: number;
  r: number;
  i: number;
  p: number;
  total: number;
}

/** Each divisor is the way that the top vendor's first product has come, so that it scores close to 10. */
const strength: Record<Slot, (row: Required<Product>) => number> = {
  sod: (row) => (6 * row.catchCollisions) / 0.5 + (4 * (1.5 - row.approve)) / 0.65,
  ksp: (row) => (10 * (1 - row.delayMult)) / 0.2,
  qc: (row) => (7 * row.detect) / 0.7 + (3 * row.punchFind) / 0.85,
  id: (row) => (10 * (0.35 - row.missingChance)) / 0.32,
  handover: (row) => (10 * row.rating) / 0.3,
  mobile: (row) => (5 * row.detect) / 0.06 + (5 * (1 - row.dispute)) / 0.5,
  ai: (row) => (6 * row.catchCollisions) / 0.15 + (4 * (1 - row.approveMult)) / 0.15,
};

const mark = (value: number) => clamp(value, 0, 10);

/** The marks on a product's card. A free product has none. */
export function softwareRating(slot: Slot, key: string): SoftwareRating | undefined {
  const row = productRow(slot, key);
  if (row.cost === 0) return undefined;
  const rivals = Object.entries(catalogue[slot]);
  const mostTags = Math.max(1, ...rivals.map(([rival]) => tagsOf(slot, rival).length));
  const highestCost = Math.max(row.cost, ...rivals.map(([, rival]) => rival.cost));

  const s = mark(strength[slot](row as Required<Product>));
  const f = mark((10 * tagsOf(slot, key).length) / mostTags);
  const r = mark(10 - 30 * (row.breakChance ?? 0) - 1.5 * (row.rollout ?? 0));
  const i = mark((10 * (ownRow(vendors, row.vendor)?.modules ?? 1)) / 7);
  const p = mark(10 - (8 * row.cost) / highestCost);
  const total = toTenths(0.4 * s + 0.15 * f + 0.15 * r + 0.1 * i + 0.2 * p);
  return { s, f, r, i, p, total };
}
