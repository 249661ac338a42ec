/*
 * Drives the planning screen in a real browser page, from the first choice to the start of
 * building. Except for the last test, which begins at the menu with nothing but settings stored,
 * the tests call `openPlan`, which writes a career to a save and opens the headquarters from it.
 * They then click and type as a player would and compare three views of the same plan: the markup,
 * the request behind the city map and the round held in the page's state. Timers are moved on
 * through the page's clock, so the order of a press, a wait and a check matters.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { plannedCareer, type Wish } from '../rounds.ts';

const browser = inBrowser();

/** A career whose house is being planned, as it opens on the next day. Its office allows 16 floors in three queues. */
async function openPlan(wish: Wish = {}) {
  const save = inLanguage('en', () => {
    // The world is changed before `writeCareer` runs, because the page only gets what the save
    // holds. Level 4 has to be in it for the floors and queues that the tests pick.
    const world = plannedCareer(wish).world as World;
    world.player.officeLvl = 4;
    foldActiveProject(false);
    return writeCareer(world);
  });
  const page = await openHeadquarters(browser, save);
  const map = await page.load<typeof import('../../../../src/ui/common/city-map.ts')>('src/ui/common/city-map.ts');
  return Object.assign(page, {
    // Runs inside the page and hands back a copy, so a test has to call it again after each
    // action. The plot is blanked, and the remaining fields are the ones compared.
    preview: () => map.evaluate(({ mapRequest }) => ({ ...mapRequest.preview, plot: undefined })),
    total: async () => (await page.textsOf('#budget .sum .num'))[0],
  });
}

test('each choice shows at once: on its card, in the budget and on the map', async () => {
  const page = await openPlan({ queues: 2, plan: { floors: 9 } });
  const total = await page.total();
  await page.click('[data-g="style"][data-v="brick"]');
  expect(await page.getAttribute('[data-v="brick"]', 'aria-checked')).toBe('true');
  // The total was read before the click, so this fails if the budget keeps its old sum while the
  // card is already marked.
  expect(await page.total()).not.toBe(total);
  // Floors and queues are still those of the wish, so choosing a style must not reset them. The
  // order stays null until a queue is moved.
  expect(await page.preview()).toMatchObject({ style: 'brick', floors: 9, phaseN: 2, order: null });
  const pictures = await page.locator('.house > svg').count();
  // Equal counts mean that no house is left without its picture, and the lower bound keeps an
  // empty map from passing.
  expect([pictures > 10, await page.locator('.house').count()]).toEqual([true, pictures]);

  const night = await page.locator('.house').first().innerHTML();
  await page.click('#theme');
  await page.clock.runFor(50);
  expect(await page.locator('.house').first().innerHTML()).not.toBe(night);

  // The slider keeps the keyboard, and the next choice keeps the slider's.
  await page.focus('#floors');
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press('ArrowRight');
  expect(await page.evaluate(() => document.activeElement?.id)).toBe('floors');
  // Two presses lead from 9 floors to 16, while the input itself reads 2 below: the slider holds a
  // position in the list of heights, not the number of floors.
  expect((await page.preview()).floors).toBe(16);
  // The value reads as place and direction: the queue in place 0 moves one place on, which turns
  // [0, 1] into [1, 0].
  await page.click('[data-mv="0:1"]');
  expect(await page.preview()).toMatchObject({ floors: 16, order: [1, 0] });
  expect(await page.inputValue('#floors')).toBe('2');

  // Gives the page's timers five seconds before the stored career is read. It must then hold all
  // three kinds of choice: a card, the slider and the order of the queues.
  await page.clock.runFor(5000);
  expect((await page.kept()).player.activeG?.plan).toMatchObject({ style: 'brick', floors: 16, order: [1, 0] });
});

test('the card of the business class follows each press, and never stands without its last line', async () => {
  const page = await openPlan();
  const line = page.locator('#outlook');
  const opened = await line.innerText();
  expect(opened).not.toBe('');
  // As if another plan had stood there until now.
  await line.evaluate((element) => {
    element.textContent = 'before';
  });
  await page.click('[data-g="style"][data-v="brick"]');
  // Checked twice on purpose. Right after the press the line may still show an older text but must
  // not be empty; after 100 ms it must have been worked out again. Brick leads to the same words
  // as the opening plan, so without the planted 'before' a line that never changed would pass too.
  expect(await line.innerText()).not.toBe('');
  await page.clock.runFor(100);
  expect(await line.innerText()).toBe(opened);
});

test('the keyboard goes with the queue that it moves', async () => {
  const page = await openPlan({ queues: 3 });
  await page.focus('[data-mv="0:1"]');
  const places = [];
  // Focus is set once, before the loop, so each further press depends on where the last one left
  // it. Queue 0 goes from place 0 to 1 and then to 2. There it can go no further, so the focus
  // passes to the button for the way back, '2:-1', and the third press returns it to place 1.
  for (let press = 0; press < 3; press++) {
    await page.keyboard.press('Enter');
    const held = await page.evaluate(() => (document.activeElement as HTMLElement | null)?.dataset.mv);
    places.push([(await page.preview()).order, held]);
  }
  expect(places).toEqual([
    [[1, 0, 2], '1:1'],
    [[1, 2, 0], '2:-1'],
    [[1, 0, 2], '1:-1'],
  ]);
});

test('a double click goes one step on, and the last one builds what was planned', async () => {
  const page = await openPlan();
  const step = () => page.getAttribute('#stepper > .on', 'data-step');
  await page.click('#fwd');
  await page.click('#fwd');
  // Two separate clicks lead from step 0 over 2 to 3, as a grown company has no step 1. The double
  // click that follows also consists of two clicks but may only reach 4; otherwise it would start
  // the building unasked.
  expect(await step()).toBe('3');
  await page.dblclick('#fwd');
  expect(await step()).toBe('4');

  // A row of the summary leads back to the step it sums up, and the contractor chosen there has to
  // survive the jump forward to step 4.
  await page.click('.sumrow[data-step="2"]');
  expect(await step()).toBe('2');
  await page.click('[data-g="gp"][data-v="2"]');
  await page.click('#stepper > [data-step="4"]');
  await page.click('[data-price="0.1"]');
  await page.dblclick('#fwd');
  expect(await page.isVisible('#meters')).toBe(true);
  // Its second half lands on the site, and selects no text there.
  expect(await page.evaluate(() => getSelection()?.type)).not.toBe('Range');
  // Read from the round itself, not from the screen. Month 0 shows that the second half of the
  // double click has not moved the time on.
  const house = await page.state.evaluate(({ session: { round } }) => {
    const { plan, priceK, month } = round.player as Project;
    return [plan.gpIndex, priceK, month];
  });
  expect(house).toEqual([2, 0.1, 0]);
});

test('people who are hired meanwhile are in the plan', async () => {
  const page = await openPlan();
  const before = await page.textsOf('#people');
  await page.click('#people');
  // The staff changes behind the open window, without any click that would redraw the plan.
  // Closing the window must therefore bring the new state in.
  await page.state.evaluate(({ session }) => session.round.world?.player.staff.pop());
  await page.keyboard.press('Escape');
  expect(await page.textsOf('#people')).not.toEqual(before);
});

test('the plan waits while its company buys software at the headquarters, and takes it over', async () => {
  const page = await openPlan({ plan: { style: 'brick' } });
  await page.click('#stepper > [data-step="3"]');
  // Turned down, although the company has it.
  await page.click('[data-g="tool:ksp"][data-v="excel"]');
  const chosen = () => page.state.evaluate(({ session: { round } }) => ({ ...round.plan?.tools }));
  const before = await chosen();

  await page.click('#headquarters');
  await page.click('[data-hq="soft"]');
  await page.keyboard.press('Escape');
  const card = page.locator('[data-soft^="sod:"]').last();
  // The attribute joins slot and product with a colon, so the second part is the product that the
  // plan should name afterwards.
  const [, bought] = (await card.getAttribute('data-soft'))?.split(':') ?? [];
  await card.click();
  await page.click('.arm > b');
  await page.click('.waiting [data-backproj]');

  expect(await page.getAttribute('#stepper > .on', 'data-step')).toBe('3');
  expect(before.sod).not.toBe(bought);
  // Only the bought slot may differ. The spread of `before` also checks that the tool turned down
  // earlier stays turned down, though the company owns it.
  expect(await chosen()).toEqual({ ...before, sod: bought });
  expect((await page.preview()).style).toBe('brick');
});

test('a single round leads from the menu through the auction and the plan to the building site', async () => {
  const page = await browser.open({ storage: { 'morvane.lang': 'en', 'morvane.muted': '1' } });
  await page.click('[data-go="single"]');
  // The confirmation is not certain to appear, so it is clicked only where it is visible.
  if (await page.isVisible('.arm > b')) await page.click('.arm > b');
  await page.click('#go');
  for (let lot = 0; lot < 3; lot++) await page.click('#skip');
  await page.click('#next');
  expect(await page.locator('.house > svg').count()).toBeGreaterThan(15);
  expect(await page.locator('.opt[aria-checked="true"] .rec').count()).toBe(2);
  // Three steps forward end at the summary, and the fourth click below starts the building.
  for (let step = 0; step < 3; step++) await page.click('#fwd');
  expect(await page.isVisible('.sumgrid')).toBe(true);
  await page.click('#fwd');
  expect(await page.isVisible('#meters')).toBe(true);
});
