import { inPage } from './browser.ts';

type Film = typeof import('./office-film.ts');

const film = <K extends keyof Film>(call: K) =>
  inPage((page) => page.evaluate(`import('/bench/office-film.ts').then((film) => film.${call}())`)) as ReturnType<
    Film[K]
  >;

const median = (times: readonly number[]): number => times.toSorted((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

export const frameTime = async () => median(await film('frameCosts'));
export const layoutTime = async () => median(await film('layoutCosts'));
export const idleFrames = () => film('idleFrames');
