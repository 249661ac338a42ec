/*
 * Plays the construction screen in a browser, starting from a saved career rather than from
 * hand-made markup. openSite builds a round, lets the test alter the player's house, writes the
 * save and opens the page on it; the tests then click and read what the page shows or keeps. One
 * browser serves all of them, while each test opens its own page from its own save.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound, type Moment } from '../rounds.ts';

const browser = inBrowser();

/** The construction screen of a saved career, as the player left it. */
function openSite(moment: Moment, change: (house: Project) => void = () => {}, queues = 1) {
  // The order matters: the change has to reach the house before the active project is folded in,
  // and writeCareer comes last because it is handed nothing but the world. All of it runs in
  // English, as do the texts made on the way.
  const save = inLanguage('en', () => {
    const { player, world } = careerRound(moment, { queues });
    change(player);
    foldActiveProject(false);
    return writeCareer(world as World);
  });
  return openHeadquarters(browser, save);
}

test('a dispute is answered in its row, once, and moves only its own flat', async () => {
  const page = await openSite('moveIn', ({ plan, flats = [] }) => {
    plan.tools.qc = 'orvix';
    // Exactly the first three flats become open claims; clearing the outcome makes sure that none
    // of them counts as answered already.
    for (const flat of flats.slice(0, 3)) Object.assign(flat, { st: 'claim', just: false, outcome: undefined });
  });
  const claims = page.locator('#phasebox .claims > li');
  const before = await claims.count();
  // The second row is the one answered below, so it needs a neighbour on both sides.
  expect(before).toBeGreaterThanOrEqual(3);
  await claims.nth(1).getByRole('button').click();
  expect(await claims.count()).toBe(before);
  // The row stays in the list but loses its button, which is what keeps a claim from being
  // answered twice; the row above it must keep its own.
  expect(await claims.nth(1).getByRole('button').count()).toBe(0);
  expect(await claims.nth(0).getByRole('button').count()).toBe(1);
  expect(await page.locator('#phasebox .flat.chg').count()).toBe(1);
  // Paid for or won, it outlives the window.
  await page.clock.runFor(5000);
  // Read from what the page has saved, not from the screen: the outcome must be there five seconds
  // later by the page's clock. Index 1 is the flat behind the second row.
  const { active } = (await page.kept()).player as unknown as { active: Project };
  expect(active.flats?.[1]?.outcome).toMatch(/won|lost/);
});

test('beside a row of five buildings, or below it, claims have room to be read and answered', async () => {
  const claimed = ({ plan, flats = [] }: Project) => {
    plan.tools.qc = 'orvix';
    for (const flat of flats.slice(0, 3)) Object.assign(flat, { st: 'claim', just: false, outcome: undefined });
  };
  const page = await openSite('moveIn', claimed, 5);
  // One page is resized instead of opened three times, so the layout also has to follow a change
  // of window size.
  for (const [width, height] of [
    [1366, 768],
    [1100, 700],
    [960, 600],
  ] as const) {
    await page.setViewportSize({ width, height });
    const [row, box] = await Promise.all([
      page.locator('.claims > li').first().boundingBox(),
      page.locator('#phasebox').boundingBox(),
    ]);
    expect(row?.width, `${width} × ${height}`).toBeGreaterThanOrEqual(340);
    // The right edge of the first claim may not pass the right edge of the box around it,
    // otherwise part of the row would be cut off or hang outside.
    expect((row?.x ?? 0) + (row?.width ?? 0)).toBeLessThanOrEqual((box?.x ?? 0) + (box?.width ?? 0));
  }
  // A Playwright click waits until the element can really receive it, so this also proves that at
  // the last and smallest size nothing covers the button.
  await page.locator('[data-dispute]').last().click();
});

test('a price changes the forecast at once; folds and focus stay where they were', async () => {
  const page = await openSite('building');
  await page.click('[data-tab="sales"]');
  await page.locator('.sl-fold').nth(1).locator('summary').click();
  // A function, because the cell has to be read again after each change.
  const profit = () => page.locator('#money .mcell').last().locator('b').textContent();
  const before = await profit();
  await page.click('[data-price="0.2"]');
  expect(await profit()).not.toBe(before);
  expect(await page.getAttribute('[data-price="0.2"]', 'aria-pressed')).toBe('true');
  // The pressed button must still hold the focus after the figures have been redrawn; a keyboard
  // user would otherwise be thrown back to the top of the page.
  expect(await page.evaluate(() => document.activeElement?.getAttribute('data-price'))).toBe('0.2');

  const posts = page.locator('[data-camp="posts"]');
  // Looked at after the price was pressed, so a redraw that closes the opened fold would be
  // noticed here.
  expect(await posts.isVisible()).toBe(true);
  await posts.click();
  expect(await posts.isDisabled()).toBe(true);

  await page.click('[data-focus="quality"]');
  expect(await page.getAttribute('[data-focus="quality"]', 'aria-pressed')).toBe('true');
});

test('the office shows its people instead of the room, and a month leaves the choice alone', async () => {
  const page = await openSite('building');
  await page.click('[data-ofv="staff"]');
  expect(await page.isVisible('#ofroom')).toBe(false);
  const people = await page.locator('.bsp').count();
  expect(people).toBeGreaterThan(3);
  await page.locator('.bsp').first().click();
  expect(await page.isVisible('.psheet')).toBe(true);
  await page.keyboard.press('Escape');
  expect(await page.isVisible('.psheet')).toBe(false);
  // The month is played directly through the page's own screens object, without waiting for the
  // game's clock.
  await page.table.evaluate(({ screens }) => screens.monthTick());
  expect(await page.locator('.bsp').count()).toBe(people);
  expect(await page.isVisible('#ofroom')).toBe(false);
});

test('the sign of a flat stands in the middle of its window, whatever has become of the flat', async () => {
  const page = await openSite('moveIn', ({ flats = [] }) => {
    // Odd flats wait and even ones are settled, so both signs occur side by side and can be
    // compared.
    for (const [i, flat] of flats.entries()) Object.assign(flat, { st: i % 2 ? 'wait' : 'ok', buyer: 'gold' });
  });
  const offsets = await page.$$eval('.flats .flat', (windows) =>
    windows.map((window) => {
      // A range around the contents measures the sign itself, whereas the element's own box would
      // give the window.
      const sign = document.createRange();
      sign.selectNodeContents(window);
      const [inner, outer] = [sign.getBoundingClientRect(), window.getBoundingClientRect()];
      // Top plus bottom is twice the middle, so this is twice the distance between the two
      // middles. A sign from 12 to 20 in a window from 10 to 24 gives 32 − 34 = −2, one pixel too
      // high.
      return Math.round(inner.top + inner.bottom - outer.top - outer.bottom);
    }),
  );
  expect(offsets.length).toBeGreaterThan(20);
  expect(new Set(offsets).size).toBe(1);
  // The limit of 3 thus allows a pixel and a half. The fallback 99 makes a missing first value
  // fail.
  expect(Math.abs(offsets[0] ?? 99)).toBeLessThanOrEqual(3);
});
