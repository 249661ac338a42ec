import type { Page } from 'playwright-core';
import type { World } from '../src/world/records/world.ts';
import { writeCareer } from '../src/world/saving/write.ts';
import { playUntil } from '../tools/career/play.ts';
import { inPage } from './browser.ts';
import { below } from './times.ts';

const seed = 4;
const lastYear = 156;

let save: string | undefined;

/** A career in its last year, with a house that grows. */
function lateSite(): string {
  const isWanted = ({ month, player: { active } }: World) => month >= lastYear && !!active && 'workMonths' in active;
  save ??= writeCareer(playUntil(seed, isWanted, 'ordinary'));
  return save;
}

const visit = <T = number>(page: Page, call: string) =>
  page.evaluate(`import('/bench/construction-visit.ts').then((visit) => visit.${call})`) as Promise<T>;

/** Milliseconds of script for a month on the building site, with the slowest of its tabs open. */
export const monthTime = (): Promise<number> =>
  inPage(async (page) => {
    await visit(page, `openSite(${JSON.stringify(lateSite())})`);
    return visit(page, 'monthTime()');
  });

/** The same for a frame in which the map is dragged. Nearly all frames stay below. */
export const dragTime = (): Promise<number> =>
  inPage(async (page) => {
    await visit(page, `openSite(${JSON.stringify(lateSite())})`);
    return below(await visit<number[]>(page, 'dragCosts()'), 0.95);
  });

/** By then the labels and sounds of the last month are over. */
const lastLabel = 6000;

/** Kilobytes that an hour on the building site leaves behind: a hundred months, in which the same house is built anew. */
export const memoryOfAnHour = (): Promise<number> =>
  inPage(async (page) => {
    const tools = await page.context().newCDPSession(page);
    const memoryAfterAnHour = async () => {
      for (let i = 0; i < 5; i++) await visit(page, 'playMonths(20)');
      await page.waitForTimeout(lastLabel);
      // What only waits to be collected is no leak.
      for (let i = 0; i < 3; i++) await tools.send('HeapProfiler.collectGarbage');
      return (await tools.send('Runtime.getHeapUsage')).usedSize / 1000;
    };
    await visit(page, `openSite(${JSON.stringify(lateSite())})`);
    // In the first hours the browser compiles the game, and its caches fill.
    await memoryAfterAnHour();
    const early = await memoryAfterAnHour();
    return (await memoryAfterAnHour()) - early;
  });
