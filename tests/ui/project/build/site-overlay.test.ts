/*
 * Visits the site of a career's house in the page and checks its buttons, its caption, its zoom
 * and the ways out of it. The round is folded into its career and written as a save before the
 * page opens, and an open question is answered first. After that the tests press buttons or keys
 * and let the page's clock run, since the overlay follows the round with the clock.
 */
import { expect, test } from 'vitest';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound, type Wish } from '../rounds.ts';

const browser = inBrowser();

/** A career's house under way, with the player at its fence. */
async function visitSite(wish: Wish) {
  const { world } = careerRound('building', wish);
  foldActiveProject(false);
  const page = await openHeadquarters(browser, writeCareer(world as World));
  // An open question would lie above the button pressed next. If there is none, nothing happens.
  await page.evaluate(() => document.querySelector<HTMLElement>('#modal :is([data-o], [data-b="0"])')?.click());
  await page.click('[data-view="site"]');
  const chosenView = () => page.getAttribute('[data-view][aria-checked="true"]', 'data-view');
  // The bar has two lines: the first tells of the house as a whole, the second is the caption.
  return Object.assign(page, { chosenView, caption: async () => (await page.textsOf('#siteact > div'))[1] });
}

test('several queues have a button each, and the caption tells of the chosen one', async () => {
  const page = await visitSite({ queues: 3, month: 14 });
  expect(await page.textsOf('#sitechips .chip')).toEqual([
    'All phases',
    expect.stringMatching(/Phase 1$/),
    'Phase 2',
    'Phase 3',
    'Cutaway',
  ]);
  // With all phases chosen the caption has a part for each. At month 14 the third has not begun.
  expect(await page.caption()).toMatch(/^1: [^·]+ · 2: [^·]+ · 3: not started$/);
  expect(await page.textsOf('#siteact > div')).toEqual([
    expect.stringMatching(/· month \d+ \(\d+ planned\) · floors: \d+ · \d+% done · [+−]Ŧ[\d,]+M$/),
    expect.any(String),
  ]);
  // The attribute counts from 0, so 2 chooses Phase 3.
  await page.click('[data-sq="2"]');
  expect(await page.caption()).toBe("Phase 3: Work hasn't started yet");
  // The cutaway is a switch of its own: it was on already and stays on whichever phase is chosen.
  expect(await page.textsOf('#sitechips .on')).toEqual(['Phase 3', 'Cutaway']);
  await page.click('[data-scut]');
  expect(await page.textsOf('#sitechips .on')).toEqual(['Phase 3']);
  // What it is called doesn't change with what it shows.
  expect(await page.textsOf('[data-scut]')).toEqual(['Cutaway']);
});

test('buttons that say the same stay in place, and with them a press that has begun', async () => {
  const page = await visitSite({ month: 9 });
  // A house with one queue has no phases to choose from.
  expect(await page.textsOf('#sitechips .chip')).toEqual(['Cutaway']);
  // A handle stays with this very element, while a locator would find a new button of the same
  // look and hide the exchange.
  const chip = await page.locator('[data-scut]').elementHandle();
  await page.clock.runFor(3100);
  // A button replaced in the meantime would no longer be connected, and a press begun on it would
  // be lost.
  expect(await chip?.evaluate(({ isConnected }) => isConnected)).toBe(true);
  await page.press('#siteover', ' ');
  await page.clock.runFor(1100);
  expect((await page.textsOf('#siteact > div'))[0]).toContain('· paused');
});

test('the way back leads to the house on the map', async () => {
  const page = await visitSite({ month: 9 });
  expect(await page.isHidden('[data-sz="reset"]')).toBe(true);
  const nearer = page.locator('[data-sz="in"]');
  const place = await nearer.boundingBox();
  await nearer.click();
  // The reset button appears with the first zoom. It must not push this one aside, or a second
  // press would miss it.
  expect(await nearer.boundingBox(), 'still under the pointer').toEqual(place);
  await page.click('[data-sz="reset"]');
  expect(await page.isHidden('[data-sz="reset"]')).toBe(true);
  expect(await page.chosenView()).toBe('site');
  await page.press('#siteover', 'Escape');
  // Escape removes the overlay and leaves the map on the player's house, not on the site.
  expect([await page.locator('#siteover').count(), await page.chosenView()]).toEqual([0, 'me']);
  // Another view is chosen in between, so that the return to the house is the work of the back
  // button and not a view left over.
  await page.click('[data-view="all"]');
  await page.click('[data-view="site"]');
  await page.click('#siteback');
  expect([await page.locator('#siteover').count(), await page.chosenView()]).toEqual([0, 'me']);
});

test('the site closes with the construction screen, even without a house', async () => {
  const page = await visitSite({ month: 9 });
  // The round moves on and its house is gone at the same time. The overlay has to close at its
  // next turn without reading a player that no longer exists.
  await page.state.evaluate(({ session: { round } }) => {
    round.act = 3;
    delete round.player;
  });
  await page.clock.runFor(1100);
  expect(await page.locator('#siteover').count()).toBe(0);
});
