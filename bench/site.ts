/*
 * Runs the films of a building site in a browser page and turns the times they send back into one
 * figure each.
 */
import { sum } from '../src/base/numbers.ts';
import { inPage } from './browser.ts';
import type { SampleHouse } from './site-film.ts';
import { below } from './times.ts';

type Film = typeof import('./site-film.ts');

const film = <K extends keyof Film>(call: K, house: SampleHouse) =>
  inPage((page) =>
    page.evaluate(`import('/bench/site-film.ts').then((film) => film.${call}('${house}'))`),
  ) as ReturnType<Film[K]>;

export const frameTime = async (house: SampleHouse) => below(await film('restCosts', house), 0.5);
/** Milliseconds of the slowest twenty frames in a row. */
export async function slowestDrag(house: SampleHouse): Promise<number> {
  const steps = await film('dragSteps', house);
  // The outer slice only sets how many windows there are: 199 steps give starts 0 to 178, so each
  // window holds a full twenty.
  return Math.max(...steps.slice(20).map((_, end) => sum(steps.slice(end, end + 20))));
}

export const openingTime = (house: SampleHouse) => film('openingTime', house);
