import { expect, test } from 'vitest';
import { type GamePage, inBrowser } from '../../../page/browser.ts';
import { openCareer } from './career-page.ts';

const browser = inBrowser();

/** The headline of the toast on screen, and how many others wait. */
const toast = (page: GamePage) =>
  page.evaluate(() => {
    const shown = document.querySelector('#newstoast:not([hidden])');
    return shown && [shown.querySelector('.tt')?.lastChild?.textContent, shown.querySelector('.tmore')?.textContent];
  });

test('only what is new becomes a toast, even when the feed is full', async () => {
  const { page, report } = await openCareer(browser);
  await report();
  expect(await toast(page)).toBeNull();
  await report(...Array.from({ length: 200 }, (_, i) => ({ kind: 'staff' as const, text: `Moves ${i}` })));
  expect(await toast(page)).toBeNull();
  await report({ text: 'Boom <b>now</b>' });
  expect(await toast(page)).toEqual(['Boom <b>now</b>', undefined]);
});

test('the company’s own news wait for each other; the others give way', async () => {
  const { page, report } = await openCareer(browser);
  const own = (text: string) => ({ kind: 'lot' as const, mine: true as const, text });
  await report({ text: 'Market' }, own('one'), own('two'), own('three'), own('four'));
  expect(await toast(page)).toEqual(['one', '3 more']);
  // Too soon after the last one.
  await report({ text: 'Market again' });
  await page.clock.runFor(6350);
  expect(await toast(page)).toEqual(['two', '2 more']);
  await page.click('#newstoast .iconbtn');
  await page.clock.runFor(10_000);
  expect(await toast(page)).toBeNull();
});

test('a tip that opens goes first, and the toast comes back after it', async () => {
  const { page, report } = await openCareer(browser);
  const tour = await page.load<typeof import('../../../../src/ui/common/guide/tour.ts')>('src/ui/common/guide/tour.ts');
  const memory = await page.load<typeof import('../../../../src/ui/common/guide/tour-memory.ts')>(
    'src/ui/common/guide/tour-memory.ts',
  );
  await report({ text: 'Market' });
  await page.evaluate(
    ({ tour, memory }) => {
      memory.forgetTours();
      tour.startTour('final');
    },
    { tour, memory },
  );
  await page.clock.runFor(20_000);
  expect(await toast(page)).toBeNull();
  await page.click('[data-coach-ok]');
  await page.clock.runFor(500);
  expect(await toast(page)).toEqual(['Market', undefined]);
});

test('a dialog goes first, and the toast comes back after it', async () => {
  const { page, report } = await openCareer(browser);
  const dialog = await page.load<typeof import('../../../../src/ui/common/widgets/dialog.ts')>(
    'src/ui/common/widgets/dialog.ts',
  );
  await report({ text: 'Market' });
  await page.click('#help');
  expect(await toast(page)).toBeNull();
  await report({ kind: 'lot', mine: true, text: 'Plot' });
  await page.clock.runFor(20_000);
  expect(await toast(page)).toBeNull();
  await page.evaluate((shared) => shared.closeDialog(), dialog);
  await page.clock.runFor(400);
  expect(await toast(page)).toEqual(['Market', '1 more']);
});

test('while a house is being built, only the market and alarms are reported', async () => {
  const { page, game, report } = await openCareer(browser);
  await page.evaluate(({ state }) => {
    state.session.round.act = 2;
  }, game);
  await report({ kind: 'lot', mine: true, text: 'Plot' }, { kind: 'product', text: 'Product' });
  expect(await toast(page)).toBeNull();
  await report({ text: 'Market' }, { text: 'Market again' }, { kind: 'bankrupt', text: 'Bankrupt' });
  expect(await toast(page)).toEqual(['Market', '1 more']);
});

test('under the pointer a toast waits; pushed up far enough it goes', async () => {
  const { page, report } = await openCareer(browser);
  const own = (text: string) => ({ kind: 'lot' as const, mine: true as const, text });
  await report(own('one'), own('two'));
  await page.clock.runFor(5900);
  await page.hover('#newstoast .tt');
  await page.clock.runFor(60_000);
  await page.mouse.move(10, 500);
  await page.clock.runFor(1400);
  expect(await toast(page)).toEqual(['one', '1 more']);

  const push = async (way: number, part = '.m') => {
    await page.hover(`#newstoast ${part}`);
    const { y = 0, x = 0 } = (await page.locator(`#newstoast ${part}`).boundingBox()) ?? {};
    await page.mouse.move(x + 5, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 5, y + 5 - way, { steps: 3 });
    await page.mouse.up();
    await page.clock.runFor(200);
  };
  await push(30);
  // By a button as well, which is not pressed by that.
  await push(30, '.tread');
  expect(await toast(page)).toEqual(['one', '1 more']);
  await push(40);
  expect(await toast(page)).toBeNull();
  await page.clock.runFor(350);
  expect(await toast(page)).toEqual(['two', undefined]);
});

test('the drawer is read by keyboard, from the toast to the last article', async () => {
  const { page, report } = await openCareer(browser);
  const story = { body: 'A long story.', impact: 'nothing', more: [{ kind: 'reg' as const, text: 'New norm' }] };
  await report({ text: 'First', ...story }, { text: 'Second', ...story });
  const open = () =>
    page.locator('.newslist .open .nt').evaluateAll((found) => found.map((one) => one.firstChild?.textContent));
  const focus = () => page.evaluate(() => document.activeElement?.id || document.activeElement?.textContent?.trim());

  await page.focus('#newstoast .tread');
  await page.keyboard.press('Enter');
  expect(await open()).toEqual(['📈 First']);
  expect(await page.textContent('.newslist .open .ndet')).toMatch(/A long story.*What it means: nothing.*New norm/s);
  expect([await toast(page), await page.textContent('#newsbtn')]).toEqual([null, 'News']);

  expect(await focus()).toBe('newsclose');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  expect([await focus(), await page.getAttribute('.chip.on', 'data-nf')]).toEqual(['In our favor', 'good']);
  await page.focus('[data-nf="reg"]');
  await page.keyboard.press('Space');
  expect(await open()).toEqual(['📈 Second']);
  await page.focus('[data-ni="1"]');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  expect(await open()).toEqual(['📈 Second', '📈 First']);

  await page.focus('#newsclose');
  await page.keyboard.press('Enter');
  expect([await focus(), await page.isHidden('#newsdrawer')]).toEqual(['newsbtn', true]);
  await page.keyboard.press('Enter');
  await page.keyboard.press('Escape');
  expect([await focus(), await page.isHidden('#newsdrawer')]).toEqual(['newsbtn', true]);
});

test('an open drawer keeps its place and has nothing unread; a press beside it closes it', async () => {
  const { page, report } = await openCareer(browser);
  await page.click('#ticker');
  await page.evaluate(() => document.getElementById('newsdrawer')?.scrollTo(0, 100));
  await report({ text: 'Later' });
  expect(await page.evaluate(() => document.getElementById('newsdrawer')?.scrollTop)).toBe(100);
  expect([await page.textContent('#newsbtn'), await toast(page)]).toEqual(['News', null]);
  await page.click('#newsbar .cashchip');
  expect(await page.isVisible('#newsdrawer')).toBe(true);
  await page.mouse.click(900, 500);
  expect(await page.isHidden('#newsdrawer')).toBe(true);
});
