/*
 * Times the office in a browser page: `film` runs one function of `office-film.ts` there by name,
 * and lists of times shrink to their median here.
 */
import { inPage } from './browser.ts';
import { median } from './times.ts';

type Film = typeof import('./office-film.ts');

const film = <K extends keyof Film>(call: K) =>
  inPage((page) => page.evaluate(`import('/bench/office-film.ts').then((film) => film.${call}())`)) as ReturnType<
    Film[K]
  >;

export const frameTime = async () => median(await film('frameCosts'));
export const layoutTime = async () => median(await film('layoutCosts'));
export const idleFrames = () => film('idleFrames');
