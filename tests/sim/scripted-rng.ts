import { type Rng, rngFrom } from '../../src/base/random.ts';

/** A generator that returns the given draws and then 0.5 for ever, at which nothing out of the ordinary happens. */
export const scriptedRng = (...draws: number[]): Rng => rngFrom(() => draws.shift() ?? 0.5);
