import { latticeNoise } from '../../../base/hash.ts';

/** The same entry for the same seed, always. */
export const pickBySeed = <T>(list: readonly T[], seed: number): T =>
  list[Math.floor(latticeNoise(seed, 977) * list.length)] as T;
