import { inPage } from './browser.ts';
import type { SampleHouse } from './site-film.ts';

type Film = typeof import('./site-film.ts');

const film = <K extends keyof Film>(call: K, house: SampleHouse) =>
  inPage((page) =>
    page.evaluate(`import('/bench/site-film.ts').then((film) => film.${call}('${house}'))`),
  ) as ReturnType<Film[K]>;

const below = (times: readonly number[], share: number): number =>
  times.toSorted((a, b) => a - b)[Math.floor(share * times.length)] ?? 0;

export const frameTime = async (house: SampleHouse) => below(await film('restCosts', house), 0.5);
export const dragStep = async (house: SampleHouse) => below(await film('dragSteps', house), 0.95);
export const openingTime = (house: SampleHouse) => film('openingTime', house);
