/*
 * Lets the automatic player from the tools loose on the page, and tests the tools themselves: that
 * luck repeats, and that faults on the screen are noticed. sitDown prepares a visit with a fixed
 * seed and hands back the set of faults given to it.
 */
import { expect, inject, test } from 'vitest';
import { newPlayer } from '../../tools/play/player.ts';
import { playOn } from '../../tools/play/scenes.ts';
import { openVisit } from '../../tools/play/visit.ts';
import { inBrowser } from './browser.ts';

const browser = inBrowser();

async function sitDown() {
  // With isStarted false, open stays on the empty page and doesn't wait for the game; the game's
  // address goes to openVisit instead. It also makes hasCity true by default, so the page isn't
  // told that it is hidden.
  const page = await browser.open({ isStarted: false });
  const faults = new Set<string>();
  const visit = await openVisit(page, { name: 'test', address: inject('pageAddress'), seed: 5, faults });
  return { visit, faults };
}

test('a player who presses whatever is there builds a house, and sees nothing that is wrong', async () => {
  const { visit, faults } = await sitDown();
  const player = newPlayer(visit, 'careless', 'single');
  await playOn(player, () => player.houses > 0);
  // Checked before the number of houses, so that a failure shows what was seen.
  expect([...faults]).toEqual([]);
  expect(player.houses).toBe(1);
});

test('the same player has the same luck in every run, however long the page takes to open', async () => {
  const { visit } = await sitDown();
  const luck = async () => {
    // By itself, as the tool opens it: pages that belong together share their clock.
    const page = await visit.page.context().browser()?.newPage();
    if (!page) throw new Error('The browser is gone.');
    await openVisit(page, { name: 'test', address: inject('pageAddress'), seed: 5, faults: new Set() });
    // The runs begin at different real moments, so equal values mean that neither the clock nor
    // the dice come from the machine.
    const found = await page.evaluate(() => [Date.now(), Math.random()]);
    // This page has a context of its own, which the clean-up in inBrowser doesn't cover.
    await page.context().close();
    return found;
  };
  expect(await luck()).toEqual(await luck());
});

test('what nobody should see is seen', async () => {
  const { visit } = await sitDown();
  const faultsOf = (mark: string) =>
    visit.page.evaluate((text) => {
      const box = document.createElement('div');
      box.innerHTML = text;
      // Replaces the previous sample, so that a case is judged by its own mark alone.
      document.querySelector('.hero-card')?.replaceChildren(box);
      return window.eyes.faults('en').map((fault) => fault.split(':')[0]);
    }, mark);
  // A case without a fault must give an empty list: text that scrolls or is hidden is no mistake.
  // The others must give exactly the one named, cut off before its colon.
  const cases: readonly (readonly [mark: string, fault?: string])[] = [
    ['<p>Profit Ŧ12M, {one} left.</p>', 'Broken text'],
    ['<p>Profit <b>NaN</b></p>', 'Broken text'],
    ['<button title="Дом">House</button>', 'Another language'],
    ['<p>Paid<b>.</b>. Next one</p>', 'A sign too many'],
    ['<p style="width: 40px; overflow: hidden; white-space: nowrap">Much too long</p>', 'Text beyond its box'],
    ['<button style="width: 30px; height: 12px; padding: 0">One or two lines</button>', 'Text above or below its box'],
    ['<p style="width: 40px; overflow: auto; white-space: nowrap">Long, but it scrolls</p>'],
    ['<p hidden>undefined</p><p>Everything is fine…</p>'],
  ];
  for (const [mark, fault] of cases) expect(await faultsOf(mark), mark).toEqual(fault ? [fault] : []);
});
