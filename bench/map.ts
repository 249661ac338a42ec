import type { Page } from 'playwright-core';
import { inPage } from './browser.ts';
import type { FrameCosts } from './map-film.ts';
import { below } from './times.ts';

const film = (page: Page, call: string) => page.evaluate(`import('/bench/map-film.ts').then((film) => film.${call})`);

let costs: Promise<FrameCosts> | undefined;

/** Milliseconds of script that this share of the frames stays below. All figures come from the same film. */
export async function frameCost(kind: keyof FrameCosts, share: number): Promise<number> {
  costs ??= inPage((page) => film(page, 'frameCosts()') as Promise<FrameCosts>);
  return below((await costs)[kind], share);
}

/** The same for half of the frames, with a house under way on every plot. */
export const siteFrameCost = () => inPage((page) => film(page, 'siteCost()') as Promise<number>);

export const longestRebuildStep = () => inPage((page) => film(page, 'longestRebuildStep()') as Promise<number>);

/** Kilobytes for each further start of a map on the same page. Until the hundredth, the browser still compiles. */
export const memoryPerRemount = (): Promise<number> =>
  inPage(async (page) => {
    const tools = await page.context().newCDPSession(page);
    const memoryAfter = async (times: number) => {
      await film(page, `remount(${times})`);
      // What only waits to be collected is no leak.
      for (let i = 0; i < 3; i++) await tools.send('HeapProfiler.collectGarbage');
      return (await tools.send('Runtime.getHeapUsage')).usedSize / 1000;
    };
    const early = await memoryAfter(100);
    return ((await memoryAfter(90)) - early) / 90;
  });
