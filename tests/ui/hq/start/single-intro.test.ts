import { expect, test } from 'vitest';
import { newSingleRound } from '../../../../src/ui/hq/start/single-intro.ts';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

test('a round has three lots and three rivals, and its seed decides about the land', () => {
  const { devs = [], player, lots = [], map, mods } = newSingleRound(5);
  expect(devs.map(({ id }) => id)).toEqual(['p', 'greedy', 'state', 'tech']);
  expect([devs[0] === player, lots.length, map?.length]).toEqual([true, 3, 12]);
  expect(lots.every((lot) => map?.includes(lot))).toBe(true);
  expect(mods).toEqual({ ownFunds: 600, business: true, maxFloors: 16, metroLocked: false });
  expect(newSingleRound(5).map).toEqual(map);
  expect(newSingleRound(6).map).not.toEqual(map);
});

test('the card leads to an auction, which is still there after a visit at home', async () => {
  const page = await browser.open({ storage: { 'morvane.lang': 'en', 'morvane.muted': '1' } });
  const intro = await page.load<typeof import('../../../../src/ui/hq/start/single-intro.ts')>(
    'src/ui/hq/start/single-intro.ts',
  );
  const table = await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts');
  const modes = await page.load<typeof import('../../../../src/ui/common/modes.ts')>('src/ui/common/modes.ts');
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  const seed = () => state.evaluate(({ session }) => session.round.seed);
  await page.evaluate(({ table, intro }) => table.registerScreens({ openSingleMode: intro.openSingleMode }), {
    table,
    intro,
  });

  await modes.evaluate(({ switchMode }) => switchMode('single'));
  expect(await page.locator('.rivals b').allTextContents()).toEqual(['Squaremeter', 'Olympus', 'Cedar']);
  await page.click('#go');
  expect(await page.textContent('.lothead > .label')).toBe('Lot 1 of 3');
  const first = await seed();
  await page.click('#home');
  await modes.evaluate(({ switchMode }) => switchMode('single'));
  expect([await page.textContent('.lothead > .label'), await seed()]).toEqual(['Lot 1 of 3', first]);

  await intro.evaluate(({ openSingleMode }) => openSingleMode());
  await page.click('#go');
  expect(await seed()).not.toBe(first);
});
