import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';

const browser = inBrowser();

async function openLayout(width: number) {
  const page = await browser.open({ isStarted: false, width });
  const game = {
    layout: await page.load<typeof import('../../../src/ui/common/compact-layout.ts')>(
      'src/ui/common/compact-layout.ts',
    ),
    table: await page.load<typeof import('../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts'),
    state: await page.load<typeof import('../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    calls: await page.evaluateHandle(() => [] as string[]),
  };
  await page.evaluate(({ layout, table, state, calls }) => {
    table.registerScreens({ drawConstructionScreen: () => void calls.push('construction') });
    state.session.round.screen = () => void calls.push('screen');
    layout.watchLayout();
  }, game);
  const resize = async (size: { width: number; height: number }) => {
    await page.setViewportSize(size);
    await page.evaluate(() => new Promise(requestAnimationFrame));
    return game.calls.evaluate((list) => list.splice(0));
  };
  return { page, game, resize };
}

test('a screen is drawn again when the window turns narrow; a building site when it turns low, too', async () => {
  const { page, game, resize } = await openLayout(1366);
  expect(await resize({ width: 900, height: 820 })).toEqual([]);
  expect(await resize({ width: 700, height: 820 })).toEqual(['screen']);
  expect(await resize({ width: 1366, height: 500 })).toEqual(['screen']);

  await page.evaluate(({ state }) => {
    document.getElementById('screen')?.append(Object.assign(document.createElement('div'), { id: 'meters' }));
    state.session.round.player = { id: 'p' } as typeof state.session.round.player;
  }, game);
  expect(await resize({ width: 1366, height: 820 })).toEqual(['construction']);
  await page.evaluate(({ state }) => {
    state.session.round.arrangement = 'compact';
  }, game);
  expect(await resize({ width: 700, height: 820 })).toEqual([]);
  expect(await resize({ width: 700, height: 500 })).toEqual([]);
  await page.evaluate(({ state }) => {
    state.session.round.mg = { destroy() {} };
  }, game);
  expect(await resize({ width: 1366, height: 820 })).toEqual([]);
});

test('on a narrow window a long paragraph opens and closes', async () => {
  const { page } = await openLayout(400);
  await page.evaluate(() => {
    const panel = Object.assign(document.createElement('div'), { className: 'panel' });
    for (const [id, length] of Object.entries({ short: 3, long: 90 })) {
      panel.append(
        Object.assign(document.createElement('p'), { id, className: 'muted', textContent: 'word '.repeat(length) }),
      );
    }
    document.getElementById('screen')?.append(panel);
  });
  await page.waitForSelector('#long.more');
  expect(await page.getAttribute('#short', 'class')).toBe('muted');
  await page.click('#long');
  await page.evaluate(() => document.getElementById('screen')?.append('news'));
  await page.evaluate(() => new Promise(requestAnimationFrame));
  const open = await page.locator('#long').boundingBox();
  await page.click('#long');
  const closed = await page.locator('#long').boundingBox();
  expect([open && open.height > 60, closed?.height]).toEqual([true, 40]);
  expect(await page.getAttribute('#long', 'class')).toBe('muted more');
});
