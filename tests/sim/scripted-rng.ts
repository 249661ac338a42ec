import type { Rng } from '../../src/base/random.ts';

/** A generator that returns the given draws and then 0.5 for ever, at which nothing out of the ordinary happens. */
export function scriptedRng(...draws: number[]): Rng {
  const draw = () => draws.shift() ?? 0.5;
  return Object.assign(draw, {
    int: (a: number, b: number) => a + Math.floor(draw() * (b - a + 1)),
    pick: <T>(list: readonly T[]) => list[Math.floor(draw() * list.length)] as T,
    poisson(mean: number) {
      let count = 0;
      for (let product = draw(); product > Math.exp(-mean); product *= draw()) count++;
      return count;
    },
  });
}
