import { roundHalfUp } from './numbers.ts';

/** 32-bit FNV-1a over the UTF-16 units of a text; never negative. */
export function hashString(text: string): number {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i++) {
    hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  }
  return hash >>> 0;
}

/** Wang's integer hash as a fraction: 0 included, 1 excluded. */
export function intHash(n: number): number {
  let x = n ^ 61 ^ (n >>> 16);
  x = (x + (x << 3)) | 0;
  x ^= x >>> 4;
  x = Math.imul(x, 0x27d4eb2d);
  x ^= x >>> 15;
  return (x >>> 0) / 4294967296;
}

/** A fixed chance value for a pair of numbers: mostly a position and a salt. */
export function seededHash(a: number, b = 0): number {
  return intHash(roundHalfUp(a * 7919 + b * 104729 + 17));
}

/** A fixed chance value for a cell; fractions of the arguments do not count. */
export function latticeNoise(a: number, b = 0): number {
  return intHash((Math.imul(a | 0, 7919) + Math.imul(b | 0, 104729) + 13) | 0);
}

/** The entry of a list that belongs to a pair of numbers, always the same one. */
export function hashPick<T>(list: readonly T[], a: number, b: number): T {
  return list[Math.floor(seededHash(a, b) * list.length)] as T;
}

/** A list in a fixed order that looks like chance: `chance` gives each entry the value by which it is sorted. */
export const hashOrder = <T>(list: readonly T[], chance: (entry: T, place: number) => number): T[] =>
  list
    .map((entry, place) => ({ entry, chance: chance(entry, place) }))
    .sort((a, b) => a.chance - b.chance)
    .map(({ entry }) => entry);
