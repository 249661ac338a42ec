/*
 * Runs two browser tests of the end of a round, one in a career and one in a single round. The
 * career is built in Node, written as a save and opened in a page; cash, history and shown figures
 * are then compared after a redraw and after reloads. The single round is copied straight into the
 * page's session, and its downloaded card is judged by counting pixels.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { foundedCompany, openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound, singleRound } from '../rounds.ts';

const browser = inBrowser();

test('a finished house is settled once, however often its result is drawn', async () => {
  const { world } = inLanguage('en', () => careerRound('done', { company: 'new' }));
  foldActiveProject(false);
  // Read before the page opens, so that a different amount there proves that the house was
  // settled.
  const { cash } = (world as World).player;
  const page = await openHeadquarters(browser, writeCareer(world as World));
  await page.clock.runFor(400);

  const figures = () => page.textsOf('.settle .sumgrid b, .settle .sum b');
  const company = () =>
    page.state.evaluate(({ session }) => {
      const { player, releases } = session.career as World;
      return { cash: player.cash, houses: player.history.length, releases: releases.length, active: player.active };
    });
  const settled = await company();
  expect(settled).toMatchObject({ houses: 1, active: null });
  expect(settled.cash).not.toBe(cash);
  const shown = await figures();
  expect(shown[0]).toBe(`Ŧ${settled.cash.toLocaleString('en-US')}M`);

  // Draws the result again in the same page. If drawing did the settling, the history would now
  // hold two houses.
  await page.state.evaluate(({ session }) => session.round.screen?.());
  expect([await company(), await figures()]).toEqual([settled, shown]);
  expect((await page.kept()).player.cash).toBe(settled.cash);

  // Whoever closes the game here has not read it yet.
  await page.reload();
  await page.enter();
  await page.clock.runFor(400);
  expect([await company(), await figures()]).toEqual([settled, shown]);

  // Moving on has to survive a reload as well: the map comes back, not the result, and the cash
  // stays the same.
  await page.click('[data-next]');
  expect(await page.isVisible('.hqmap')).toBe(true);
  await page.reload();
  await page.enter();
  await page.clock.runFor(400);
  expect(await company()).toEqual(settled);
  expect(await page.isVisible('.hqmap')).toBe(true);
});

/** Pixels of the card's map, about its middle, in the colour of the player's own house. */
async function accentInTheMiddle(png: string): Promise<number> {
  // This body runs inside the page, so it can use nothing but its argument and the browser's
  // globals.
  const image = Object.assign(new Image(), { src: `data:image/png;base64,${png}` });
  await image.decode();
  const ctx = new OffscreenCanvas(image.width, image.height).getContext('2d');
  ctx?.drawImage(image, 0, 0);
  const { data } = ctx?.getImageData(160, 60, 300, 400) ?? { data: [] };
  let count = 0;
  // Four bytes make a pixel. Blended edge pixels do not match exactly, so the test asks for just
  // over 500 of the 120,000.
  for (let i = 0; i < data.length; i += 4) if (data[i] === 255 && data[i + 1] === 106 && data[i + 2] === 0) count += 1;
  return count;
}

test('a single round ends with a picture to keep and the way into the next one', async () => {
  const { player, devs, map, seed } = inLanguage('en', () => singleRound('done'));
  const page = await openHeadquarters(browser, foundedCompany());
  await page.modes.evaluate(({ switchMode }) => switchMode('single'));
  // The JSON copy breaks the identity between the player and his entry in the list. His index
  // restores it in the page.
  const place = devs.indexOf(player);
  await page.state.evaluate(
    ({ session }, { devs, map, seed, place }) => {
      session.round = { mode: 'single', act: 2, seed, map, devs, player: devs[place], doneAt: 1 };
    },
    { devs: JSON.parse(JSON.stringify(devs)) as Project[], map, seed, place },
  );
  await page.table.evaluate(({ screens }) => screens.showResult());
  expect(await page.locator('tbody tr').count()).toBe(4);

  // Waiting starts before the click, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await page.click('#card');
  await page.clock.runFor(2000);
  expect((await download).suggestedFilename()).toBe('morvane-result.png');
  const card = readFileSync(await (await download).path(), 'base64');
  expect(await page.evaluate(accentInTheMiddle, card)).toBeGreaterThan(500);
  await page.waitForFunction(() => document.getElementById('cardhint')?.textContent === 'Card saved');
  await page.click('#again');
  expect(await page.isVisible('.hero #go')).toBe(true);
});
