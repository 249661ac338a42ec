/*
 * Leads a newcomer in a browser page through the five slides that introduce the company mode, up
 * to a company founded under a typed name or loaded from a file. The helpers go in from the home
 * screen with no career stored, and what localStorage holds afterwards shows whether a company was
 * founded. Several tests aim at presses that come too fast or land in the wrong place, since the
 * buttons change their meaning from slide to slide.
 */
import { expect, test } from 'vitest';
import type { World } from '../../../../src/world/records/world.ts';
import { type GamePage, inBrowser, stopClock } from '../../../page/browser.ts';
import { savesOf } from '../../../world/saving/careers.ts';

const browser = inBrowser();

const title = (page: GamePage) => page.textContent('.hero-title');

/**
 * A missing entry is read as the text 'null' and parses to null, which the tests take as proof
 * that nothing was founded yet.
 */
const keptCareer = (page: GamePage): Promise<World | null> =>
  page.evaluate(() => JSON.parse(localStorage.getItem('morvane.career') ?? 'null'));

/** From the home screen into the story, as a newcomer goes. */
async function openStory(): Promise<GamePage> {
  const page = await browser.open({ storage: { 'morvane.lang': 'en', 'morvane.muted': '1' } });
  await enterCompany(page);
  return page;
}

async function enterCompany(page: GamePage) {
  await page.click('[data-go="company"]');
  await page.click('.arm > b');
}

test('a newcomer reads five slides by keyboard, names the company and is at its headquarters', async () => {
  const page = await openStory();
  // The handle points at this very element. If a slide replaced the canvas instead of keeping it,
  // isConnected would be false at the end.
  const city = await page.$('#city');
  const titles = [await title(page)];
  for (let slide = 2; slide <= 5; slide++) {
    await page.keyboard.press('Enter');
    titles.push(await title(page));
  }
  expect(new Set(titles).size).toBe(5);
  expect(titles.at(-1)).toBe('Your company');
  expect(await city?.evaluate((canvas) => canvas.isConnected)).toBe(true);

  // The name is there to be typed over.
  await page.keyboard.type('Juniper Homes');
  await page.keyboard.press('Enter');
  await page.waitForSelector('.hqtabs');
  expect((await keptCareer(page))?.player.company).toBe('Juniper Homes');
  expect(await page.getAttribute('[data-hq="map"]', 'aria-checked')).toBe('true');
});

test('the way on stays under the pointer, and the last press founds nothing', async () => {
  const page = await openStory();
  // Measured once, before the first press: the five clicks go to the same point. Four of them lead
  // to the last slide, and the fifth must do nothing there.
  const { x, y, width, height } = (await page.locator('#snext').boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const titles = [];
  for (let press = 0; press < 5; press++) {
    titles.push(await title(page));
    await page.mouse.click(x + width / 2, y + height / 2);
  }
  expect(new Set(titles).size).toBe(5);
  expect(await title(page)).toBe('Your company');
});

test('a double click turns one slide; whoever presses twice and means it turns two', async () => {
  const page = await openStory();
  await stopClock(page);
  const count = () => page.textContent('.story > .label');
  await page.dblclick('#snext');
  expect(await count()).toBe('2 / 5');
  // Where the way back was, the first slide has the one to the end.
  await page.dblclick('#sback');
  expect(await count()).toBe('1 / 5');
  await page.click('#snext');
  // After 350 ms a click with detail 2, the second of a pair, counts again: the label goes from 2
  // to 3. The stopped clock makes that gap exact.
  await page.clock.runFor(350);
  await page.dispatchEvent('#snext', 'click', { detail: 2 });
  expect(await count()).toBe('3 / 5');
});

test('a name that is being typed outlives another layout, another slide and a visit at home', async () => {
  const page = await openStory();
  await page.click('#sskip');
  await page.keyboard.type('Juniper Hmes');
  // Three steps back put the caret between H and mes, where the missing o belongs. The narrower
  // window changes the layout in between, and both focus and caret have to survive it.
  for (let i = 0; i < 3; i++) await page.keyboard.press('ArrowLeft');
  await page.setViewportSize({ width: 700, height: 800 });
  await page.waitForFunction(() => matchMedia('(max-width: 760px)').matches);
  await page.keyboard.type('o');
  expect(await page.inputValue('#cname')).toBe('Juniper Homes');

  await page.focus('#sback');
  for (let i = 0; i < 2; i++) await page.keyboard.press('Enter');
  expect(await title(page)).toBe('From plot to profit');
  for (let i = 0; i < 2; i++) await page.click('#snext');
  await page.click('#home');
  await enterCompany(page);
  expect(await page.inputValue('#cname')).toBe('Juniper Homes');
  await page.fill('#cname', 'x'.repeat(50));
  expect(await page.inputValue('#cname')).toHaveLength(40);
});

test('a company without a name gets one, but not by a double click on the way there', async () => {
  const page = await openStory();
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  await state.evaluate(({ session, redrawScreen }) => {
    // 9 lies beyond the last slide and has to end up on it.
    session.round.slide = 9;
    redrawScreen();
  });
  expect(await title(page)).toBe('Your company');
  await page.fill('#cname', '   ');
  // A click with detail 2 arrives as the tail of a double click and must found nothing, though the
  // same button does so on the next plain click.
  await page.dispatchEvent('#go', 'click', { detail: 2 });
  expect(await keptCareer(page)).toBeNull();
  await page.click('#go');
  await page.waitForSelector('.hqtabs');
  expect((await keptCareer(page))?.player.company).toBe('My Home Group');
});

test('where nothing can be stored, the last slide promises nothing', async () => {
  const page = await browser.open({ storage: { 'morvane.lang': 'en' }, complaint: 'save failed' });
  const saving =
    await page.load<typeof import('../../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts');
  await saving.evaluate(({ saveCareer }) => {
    Storage.prototype.setItem = () => {
      throw new Error('full');
    };
    // This save fails on purpose, so the game already knows that storing is impossible when the
    // last slide is drawn.
    saveCareer({} as never);
  });
  await enterCompany(page);
  await page.click('#sskip');
  expect(await page.textContent('#introhint')).toContain('Only a file will keep your company');
});

test('the last slide takes a career from a file, and says what is wrong with another', async () => {
  const page = await openStory();
  await page.click('#sskip');
  const pick = (content: string) =>
    page.setInputFiles('#loadsave', {
      name: 'career.json',
      mimeType: 'application/json',
      buffer: Buffer.from(content),
    });
  // Valid JSON, but no career. The same slide must still take the good file afterwards.
  await pick('{"v":1}');
  await expect.poll(() => page.textContent('#introhint')).toMatch(/^Couldn't load the file: this isn't a Morvane save/);
  expect(await keptCareer(page)).toBeNull();

  const [save = ''] = savesOf(3, [40]);
  await pick(save);
  await page.waitForSelector('.hqtabs');
  expect((await keptCareer(page))?.month).toBe(40);
});
