import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';
import { openCareer } from './career-page.ts';

const browser = inBrowser();

/** A career between two houses, and its check for a new level after so many side contracts. */
async function openCheck() {
  const { page, game } = await openCareer(browser);
  const levelUp = await page.load<typeof import('../../../../src/ui/common/header/level-up.ts')>(
    'src/ui/common/header/level-up.ts',
  );
  const checkWith = (changes: object, monthsLater = 1) =>
    page.evaluate(
      ({ state, levelUp, changes, monthsLater }) => {
        const { career } = state.session;
        const player = career?.player;
        if (career) career.month += monthsLater;
        if (player) Object.assign(player, { active: null }, changes);
        levelUp.checkLevelUp();
        return [player?.lvlLog?.length, document.querySelectorAll('.lvup').length];
      },
      { ...game, levelUp, changes, monthsLater },
    );
  return { page, game, levelUp, checkWith };
}

test('the first check notes what the next level is compared with', async () => {
  const { page, checkWith } = await openCheck();
  expect(await checkWith({ lvlLog: undefined, gigsDone: 0, cash: 500, history: [] })).toEqual([1, 0]);
  expect(await checkWith({ gigsDone: 40, cash: 400 })).toEqual([2, 1]);
  expect(await checkWith({ gigsDone: 90 })).toEqual([2, 1]);
  const rows = await page.locator('.lvup tr').evaluateAll((all) => all.map(({ textContent }) => textContent));
  const written = rows.map((row) => row?.replace(/\s+/g, ' ').trim());
  expect(written).toContain('Capital, Ŧ M 500 400 ▼');
  expect(written).toContain('Average score 0.0 0.0');
  expect(await page.locator('.opened li').count()).toBeGreaterThan(0);
  expect(await page.textContent('.lvup .hint')).toContain('League leader: ');
  await page.keyboard.press('Enter');
  expect(await page.locator('.lvup').count()).toBe(0);
  expect(await page.evaluate(() => JSON.parse(localStorage.getItem('morvane.career') ?? '').player.lvlLog.length)).toBe(
    2,
  );
  await checkWith({ cash: 1e6 });
  // In the league the same company stands with its value.
  expect(await page.textContent('.lvup .hint')).toMatch(/Right behind you: .+, Ŧ[\d,]+M in capital\.$/);
  await page.mouse.click(5, 5);
  expect(await page.locator('.lvup').count()).toBe(0);
});

test('a second level in the same month is compared as well', async () => {
  const { page, checkWith } = await openCheck();
  await checkWith({ lvlLog: undefined, gigsDone: 0 });
  expect(await checkWith({ gigsDone: 40 }, 0)).toEqual([2, 1]);
  expect(await page.locator('.lvup tbody tr').count()).toBe(10);
  expect(await page.textContent('.lvup .hint')).toMatch(/^Rivals: /);
});

test('a celebration waits for the house, for other dialogs, and for better times', async () => {
  const { page, checkWith } = await openCheck();
  await checkWith({ lvlLog: undefined, gigsDone: 0 });
  const rich = { gigsDone: 40 };
  expect(await checkWith({ ...rich, bankrupt: true })).toEqual([1, 0]);
  expect(await checkWith({ ...rich, bankrupt: false, active: { plot: {}, workMonths: 9 } })).toEqual([1, 0]);
  await page.evaluate(() => document.getElementById('modal')?.removeAttribute('hidden'));
  expect(await checkWith(rich)).toEqual([1, 0]);
  await page.evaluate(() => document.getElementById('modal')?.setAttribute('hidden', ''));
  expect(await checkWith(rich)).toEqual([2, 1]);
});

test('a snapshot says where the company stands', async () => {
  const { game, levelUp, page } = await openCheck();
  const shot = await page.evaluate(
    ({ state, levelUp }) => {
      const { career } = state.session;
      if (!career) return undefined;
      const [house] = career.releases;
      Object.assign(career.player, {
        history: [
          { ...house, score: 7, profit: 100.4, revenue: undefined },
          { ...house, score: 8, profit: -30, revenue: 900 },
        ],
        cash: 1e6,
      });
      for (const rival of career.rivals) rival.out = true;
      return levelUp.companySnapshot();
    },
    { ...game, levelUp },
  );
  expect(shot).toMatchObject({ score: 7.5, profit: 70, revenue: 1000, houses: 2, rank: 1, of: 8, rivalLv: 0 });
  expect(shot?.leader).not.toBe('');
});
