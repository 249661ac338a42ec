import { sum } from './numbers.ts';

/** Callable generator. Its order of draws is part of every rule that uses it. Never saved. */
export interface Rng {
  /** A fraction: 0 included, 1 excluded. */
  (): number;
  /** A whole number, both ends included. */
  int(a: number, b: number): number;
  pick<T>(list: readonly T[]): T;
  /** A count whose average is `mean`. Draws at least once, even for mean 0. */
  poisson(mean: number): number;
}

/** Everything that a game generator can do, from any source of fractions. */
export function rngFrom(draw: () => number): Rng {
  return Object.assign(draw, {
    int: (a: number, b: number) => a + Math.floor(draw() * (b - a + 1)),
    pick: <T>(list: readonly T[]) => pickOne(draw, list),
    poisson(mean: number) {
      const limit = Math.exp(-mean);
      let count = 0;
      let product = 1;
      do {
        count += 1;
        product *= draw();
      } while (product > limit);
      return count - 1;
    },
  });
}

/** Mulberry32. The same seed gives the same sequence, on every machine and in every version. */
export function makeRng(seed: number): Rng {
  let state = Math.trunc(seed) >>> 0;
  return rngFrom(() => {
    state = (state + 0x6d2b79f5) >>> 0;
    let t = state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  });
}

/** Shuffles in place, from the last entry down: one draw for each entry but the first. */
export function shuffle<T>(list: T[], rng: Rng): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = rng.int(0, i);
    [list[i], list[j]] = [list[j] as T, list[i] as T];
  }
  return list;
}

/** One entry, all equally likely: one draw. */
export function pickOne<T>(random: () => number, list: readonly T[]): T {
  return list[Math.floor(random() * list.length)] as T;
}

/** How many of so many tries succeed, each with this chance: one draw for each. */
export function countSuccesses(random: () => number, tries: number, chance: number): number {
  let count = 0;
  for (let i = 0; i < tries; i++) if (random() < chance) count++;
  return count;
}

/** The key on which `draw` (0 to 1) falls when each key is as wide as its weight. */
export function weightedPick<K extends string>(weights: Partial<Record<K, number>>, draw: number): K {
  const entries = Object.entries(weights) as [K, number][];
  let left = draw * sum(entries.map(([, weight]) => weight));
  for (const [key, weight] of entries) {
    left -= weight;
    if (left < 0) return key;
  }
  // Rounding at the upper end, or no weight at all.
  const last = entries.at(-1);
  if (!last) throw new Error('weightedPick: nothing to pick from');
  return last[0];
}
