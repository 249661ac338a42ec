import type { BrowserContext } from 'playwright-core';
import { dateLabel } from '../../src/i18n/formats.ts';
import { inLanguage, type Lang } from '../../src/i18n/language.ts';
import { careerMonths } from '../../src/world/tables/economy.ts';
import type { Player } from './player.ts';
import type { Visit } from './visit.ts';

/** What somebody knows who saves every month by hand. */
export interface Diary {
  /** The last month of which the page said that it was saved. */
  saved: number;
  /** The date that was on the screen then. */
  date: string;
}

/** Milliseconds of real time within which a page must say what it has to say about a save. */
const patience = 5000;

const months = Array.from({ length: careerMonths + 1 }, (_, month) => month);

/** The month that a text names, counted from 0; −1 for none. "mo. 12" has "mo. 1" in it. */
const monthIn = (text: string, language: Lang): number =>
  inLanguage(language, () => months.findLast((month) => text.includes(dateLabel(month))) ?? -1);

/** The month that an element names as soon as it is `least` or later; else the last one that it named. */
async function awaitMonth({ page, language }: Visit, selector: string, least: number): Promise<number> {
  const end = Date.now() + patience;
  for (;;) {
    const text = await page.evaluate((what) => document.querySelector(what)?.textContent ?? '', selector);
    const month = monthIn(text, language);
    if (month >= least || Date.now() > end) return month;
    // The page's own clock stands still meanwhile, but not its disk.
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}

/** Saves every new month by hand. */
export async function keepDiary({ visit, diary }: Player): Promise<void> {
  // A mini-game lies over the button: the month is saved after it.
  if (!diary || (await visit.sees('.stackmodal:not([hidden])'))) return;
  const date = await visit.text('#acts .date');
  if (!date || date === diary.date || !(await visit.press('#savebtn'))) return;
  const month = monthIn(date, visit.language);
  const saved = await awaitMonth(visit, '#saveflash:not([hidden])', month);
  if (saved < month) await visit.report(`Saving has no answer (${date})`);
  else Object.assign(diary, { saved, date });
}

/** Whether the month in the middle of a year has been saved. */
export const isMidyear = ({ diary }: Player, year: number): boolean => (diary?.saved ?? 0) >= 12 * year - 6;

/** Looks at the home screen whether everything is there that was said to be saved. */
export async function checkDiary(player: Player): Promise<void> {
  const { visit, diary } = player;
  if (!diary) return;
  const found = await awaitMonth(visit, '[data-go="company"]', diary.saved);
  console.log(`  killed in month ${diary.saved + 1}, back in month ${found + 1}`);
  if (found < diary.saved) await visit.report(`Months are lost that were said to be saved: ${diary.saved - found}`);
  // What is lost is played again, with the money of that time.
  Object.assign(diary, { saved: found, date: '' });
  player.cash = undefined;
}

/** Ends all processes of the browser at once, as a power cut would: none of them has time to write anything. */
export async function killBrowser(context: BrowserContext): Promise<void> {
  const browser = context.browser();
  if (!browser) throw new Error('This browser does not tell its processes.');
  const session = await browser.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  const closed = new Promise((resolve) => context.once('close', resolve));
  // The browser's own process is the first of them: it can't start the others anew.
  for (const { id } of processInfo) {
    try {
      process.kill(id, 'SIGKILL');
    } catch {
      // It ended with the one before.
    }
  }
  await closed;
}
