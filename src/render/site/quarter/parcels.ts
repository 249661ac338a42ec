import { latticeNoise } from '../../../base/hash.ts';
import { pickBySeed } from '../kit/chance.ts';
import type { Place } from '../kit/projection.ts';
import type { StreetCorner } from '../kit/street-corner.ts';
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
export function layOutParcels(
  { kerb, front }: StreetCorner,
  houseDepth: number,
  { low }: RegionRow,
  tower = 1,
): Parcel[] {
  const parcels: Parcel[] = [];
  const add = (x0: number, y0: number, x1: number, y1: number, sd: number, kind: ParcelKind) =>
    parcels.push({ x0, y0, x1, y1, kind, sd, d: (x0 + x1 + y0 + y1) / 2 });
  const lowKind = (seed: number) => pickBySeed(low, seed);
  const length = (least: number, more: number, salt: number) => (k: number) => least + more * latticeNoise(k, salt);
  const isBeforeSideStreet = (b: number) => b <= kerb - 2;

  // Across the main street.
  walkRow({ start: -46, end: kerb - 10, gap: 2.4, length: length(9, 6, 401), limit: kerb - 6 }, (k, a, b) => {
    const kind = k % 4 === 2 ? 'park' : lowKind(13 * k + 5);
    if (b - a >= leastLength) add(a, front + 14, b, front + 24.5 + 2.5 * latticeNoise(k, 402), 500 + k, kind);
  });
  walkRow({ start: -46, end: kerb + 40, gap: 2.4, length: length(11, 7, 411) }, (k, a, b) => {
    const kind = k % 3 === 1 ? lowKind(k + 77) : k % 4 === 0 && tower > 1.3 ? 'tower' : 'slab';
    if (isBeforeSideStreet(b)) add(a, front + 30, b, front + 42, 600 + k, kind);
  });
  walkRow({ start: -60, end: kerb + 60, gap: 2.6, length: length(12, 8, 461) }, (k, a, b) => {
    const block = k % 4 === 1 && tower > 1.2 ? 'tower' : 'slab';
    const kind = k % 5 === 2 ? 'park' : k % 3 === 0 ? lowKind(k + 91) : block;
    if (isBeforeSideStreet(b)) add(a, front + 45, b, front + 58, 1000 + k, kind);
  });

  // Beside the site, beyond the side street.
  const beside = { start: -13, end: front + 2, gap: 2.6, limit: front + 3.5 };
  walkRow({ ...beside, length: length(10, 5, 421) }, (k, a, b) => {
    const kind = k === 1 ? 'vacant' : a > houseDepth ? lowKind(k + 31) : 'slab';
    if (b - a >= leastLength) add(kerb + 13, a, kerb + 25, b, 700 + k, kind);
  });
  walkRow({ ...beside, length: length(12, 6, 431) }, (k, a, b) => {
    if (b - a >= leastLength) add(kerb + 27.6, a, kerb + 41, b, 750 + k, k % 2 === 1 && tower > 1.1 ? 'tower' : 'slab');
  });
  walkRow({ start: -20, end: front + 60, gap: 2.6, length: length(12, 7, 471) }, (k, a, b) => {
    const kind = k % 4 === 3 ? 'vacant' : k % 2 === 1 ? lowKind(k + 53) : 'slab';
    const isOnMainStreet = a < front + 13 && b > front + 4;
    if (!isOnMainStreet) add(kerb + 44, a, kerb + 58, b, 1100 + k, kind);
  });

  // Along the side street, across the main one, and at their corner.
  walkRow({ start: front + 28, end: front + 60, gap: 2.6, length: length(11, 5, 481) }, (k, a, b) => {
    add(kerb + 8.5, a, kerb + 21, b, 1200 + k, k % 2 === 1 ? 'shophouse' : lowKind(k + 141));
    add(kerb + 23.5, a, kerb + 41, b, 1250 + k, k % 3 === 1 ? 'vacant' : 'slab');
  });
  const corner = lowKind(811);
  add(kerb + 8.5, front + 14, kerb + 21, front + 26, 800, 'plaza');
  add(kerb + 23.5, front + 14, kerb + 34, front + 26, 810, corner === 'park' ? 'shophouse' : corner);

  return parcels.sort((a, b) => a.d - b.d);
}

/** Above every house: nothing in the quarter is taller. */
const highest = 60;

/** How high walls on a parcel may rise without hiding any of the site behind them. */
export function frontHeightCap({ x0, y0, x1, y1 }: Parcel, { kerb, front }: StreetCorner): number {
  const site = { x0: -8, y0: -7, x1: kerb - 1.6, y1: front + 2, margin: 0.5 };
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
