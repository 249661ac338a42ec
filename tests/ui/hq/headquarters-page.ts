import type { JSHandle } from 'playwright-core';
import { inLanguage } from '../../../src/i18n/language.ts';
import { newCareer } from '../../../src/world/new-career.ts';
import type { World } from '../../../src/world/records/world.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { type GameBrowser, type GamePage, stopClock } from '../../page/browser.ts';

type Modules = {
  state: JSHandle<typeof import('../../../src/ui/common/session.ts')>;
  table: JSHandle<typeof import('../../../src/ui/common/screens.ts')>;
  modes: JSHandle<typeof import('../../../src/ui/common/modes.ts')>;
};

export interface HeadquartersPage extends GamePage, Modules {
  /** The career as the page has saved it. */
  kept(): Promise<World>;
  /** From the home screen into the career, after a reload as well. */
  enter(): Promise<void>;
  textsOf(selector: string): Promise<string[]>;
}

/** A save of a new company, with whatever the test changes in it. */
export function foundedCompany(change: (world: World) => void = () => {}): string {
  const world = inLanguage('en', () => newCareer('Juniper Homes', 7));
  change(world);
  return writeCareer(world);
}

/** The headquarters of a career. Its time stands still until the test moves it. */
export async function openHeadquarters(
  browser: GameBrowser,
  save: string,
  size: { width?: number; height?: number } = {},
): Promise<HeadquartersPage> {
  const storage = { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': save };
  const page = await browser.open({ ...size, storage });
  await stopClock(page);
  const load = async (): Promise<Modules> => ({
    state: await page.load('src/ui/common/session.ts'),
    table: await page.load('src/ui/common/screens.ts'),
    modes: await page.load('src/ui/common/modes.ts'),
  });
  const opened: HeadquartersPage = Object.assign(page, await load(), {
    kept: async () => JSON.parse((await page.evaluate(() => localStorage.getItem('morvane.career'))) ?? 'null'),
    async enter() {
      Object.assign(opened, await load());
      await opened.modes.evaluate(({ switchMode }) => switchMode('company'));
    },
    textsOf: (selector: string) =>
      page
        .locator(selector)
        .evaluateAll((found) => found.map(({ textContent }) => (textContent ?? '').trim().replace(/\s+/g, ' '))),
  });
  await opened.enter();
  return opened;
}
