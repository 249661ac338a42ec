import { latticeNoise } from '../../../base/hash.ts';
import { pickBySeed } from '../kit/chance.ts';
import type { Place } from '../kit/projection.ts';
import type { ParcelKind, RegionRow } from './region-styles.ts';

/** A piece of ground in the quarter, with its seed and its depth: the greater, the nearer to the viewer. */
export interface Parcel {
  x0: number;
  y0: number;
  x1: number;
  y1: number;
  kind: ParcelKind;
  sd: number;
  d: number;
}

/** What the quarter is laid around. The side street runs from `X` to `X` + 5, the main street from `Y` + 6 to `Y` + 11. */
export interface SiteFrame {
  X: number;
  Y: number;
  /** Depth of the house. */
  Ly: number;
}
export const siteFrame = (Ly: number, totalX: number): SiteFrame => ({ X: totalX + 14, Y: Ly + 12, Ly });

/** A row of parcels, with a gap after each. */
interface Row {
  start: number;
  end: number;
  gap: number;
  length(k: number): number;
  /** No parcel reaches beyond it. */
  limit?: number;
}

function walkRow({ start, end, gap, length, limit = Infinity }: Row, place: (k: number, a: number, b: number) => void) {
  let a = start;
  for (let k = 0; a < end; k++) {
    const b = Math.min(a + length(k), limit);
    place(k, a, b);
    a = b + gap;
  }
}

const leastLength = 6;

/**
 * The quarter before and beside the site, from back to front. Nothing stands on a street: across the main one, rows end
 * at the side street, beyond which others run along it.
 */
export function layOutParcels({ X, Y, Ly }: SiteFrame, { low }: RegionRow, tower = 1): Parcel[] {
  const parcels: Parcel[] = [];
  const add = (x0: number, y0: number, x1: number, y1: number, sd: number, kind: ParcelKind) =>
    parcels.push({ x0, y0, x1, y1, kind, sd, d: (x0 + x1 + y0 + y1) / 2 });
  const lowKind = (seed: number) => pickBySeed(low, seed);
  const length = (least: number, more: number, salt: number) => (k: number) => least + more * latticeNoise(k, salt);
  const isBeforeSideStreet = (b: number) => b <= X - 2;

  // Across the main street.
  walkRow({ start: -46, end: X - 10, gap: 2.4, length: length(9, 6, 401), limit: X - 6 }, (k, a, b) => {
    const kind = k % 4 === 2 ? 'park' : lowKind(13 * k + 5);
    if (b - a >= leastLength) add(a, Y + 14, b, Y + 24.5 + 2.5 * latticeNoise(k, 402), 500 + k, kind);
  });
  walkRow({ start: -46, end: X + 40, gap: 2.4, length: length(11, 7, 411) }, (k, a, b) => {
    const kind = k % 3 === 1 ? lowKind(k + 77) : k % 4 === 0 && tower > 1.3 ? 'tower' : 'slab';
    if (isBeforeSideStreet(b)) add(a, Y + 30, b, Y + 42, 600 + k, kind);
  });
  walkRow({ start: -60, end: X + 60, gap: 2.6, length: length(12, 8, 461) }, (k, a, b) => {
    const block = k % 4 === 1 && tower > 1.2 ? 'tower' : 'slab';
    const kind = k % 5 === 2 ? 'park' : k % 3 === 0 ? lowKind(k + 91) : block;
    if (isBeforeSideStreet(b)) add(a, Y + 45, b, Y + 58, 1000 + k, kind);
  });

  // Beside the site, beyond the side street.
  const beside = { start: -13, end: Y + 2, gap: 2.6, limit: Y + 3.5 };
  walkRow({ ...beside, length: length(10, 5, 421) }, (k, a, b) => {
    const kind = k === 1 ? 'vacant' : a > Ly ? lowKind(k + 31) : 'slab';
    if (b - a >= leastLength) add(X + 13, a, X + 25, b, 700 + k, kind);
  });
  walkRow({ ...beside, length: length(12, 6, 431) }, (k, a, b) => {
    if (b - a >= leastLength) add(X + 27.6, a, X + 41, b, 750 + k, k % 2 === 1 && tower > 1.1 ? 'tower' : 'slab');
  });
  walkRow({ start: -20, end: Y + 60, gap: 2.6, length: length(12, 7, 471) }, (k, a, b) => {
    const kind = k % 4 === 3 ? 'vacant' : k % 2 === 1 ? lowKind(k + 53) : 'slab';
    const isOnMainStreet = a < Y + 13 && b > Y + 4;
    if (!isOnMainStreet) add(X + 44, a, X + 58, b, 1100 + k, kind);
  });

  // Along the side street, across the main one, and at their corner.
  walkRow({ start: Y + 28, end: Y + 60, gap: 2.6, length: length(11, 5, 481) }, (k, a, b) => {
    add(X + 8.5, a, X + 21, b, 1200 + k, k % 2 === 1 ? 'shophouse' : lowKind(k + 141));
    add(X + 23.5, a, X + 41, b, 1250 + k, k % 3 === 1 ? 'vacant' : 'slab');
  });
  const corner = lowKind(811);
  add(X + 8.5, Y + 14, X + 21, Y + 26, 800, 'plaza');
  add(X + 23.5, Y + 14, X + 34, Y + 26, 810, corner === 'park' ? 'shophouse' : corner);

  return parcels.sort((a, b) => a.d - b.d);
}

/** Above every house: nothing in the quarter is taller. */
const highest = 60;

/** How high walls on a parcel may rise without hiding any of the site behind them. */
export function frontHeightCap({ x0, y0, x1, y1 }: Parcel, { X, Y }: SiteFrame): number {
  const site = { x0: -8, y0: -7, x1: X - 1.6, y1: Y + 2, margin: 0.5 };
  const [middleX, middleY] = [(x0 + x1) / 2, (y0 + y1) / 2];
  const places: Place[] = [
    [x0, y0],
    [x1, y0],
    [x1, y1],
    [x0, y1],
    [middleX, y0],
    [x0, middleY],
  ];
  const room = places.map(([i, j]) => {
    // The column on the screen, and how far down the site reaches in it.
    const u = i - j;
    if (u < site.x0 - site.y1 || u > site.x1 - site.y0) return highest;
    const nearEdge = u <= site.x1 - site.y1 ? (u + 2 * site.y1) / 2 : (2 * site.x1 - u) / 2;
    return (i + j) / 2 - nearEdge + site.margin;
  });
  return Math.min(highest, ...room);
}
