import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';
import { openCareer, save } from './career-page.ts';

const browser = inBrowser();

test('the bar belongs to the career', async () => {
  const { page, game } = await openCareer(browser);
  expect(await page.isVisible('.hasnews > #newsbar')).toBe(true);
  expect(await page.evaluate(() => document.documentElement.style.getPropertyValue('--newsH'))).toBe('40px');
  await page.click('#lvchip');
  await page.click('#newsbtn');
  expect(await page.locator('#lvpop').count()).toBe(0);
  await page.click('#lvchip');
  expect([await page.locator('#lvpop').count(), await page.isHidden('#newsdrawer')]).toEqual([1, true]);
  await page.evaluate(({ state, table }) => {
    state.session.mode = 'single';
    table.screens.buildHeaderBar();
  }, game);
  expect(await page.locator('.hasnews, #lvpop, #newsbar:not([hidden]), #newsdrawer:not([hidden])').count()).toBe(0);
});

test('unread news are counted up to 99; older careers have read a number of them', async () => {
  const { page, game, report } = await openCareer(browser, save.replaceAll(/"rd":1\b/g, '"rd":0'));
  await report(...Array.from({ length: 150 }, () => ({})));
  expect(await page.textContent('#newsbtn')).toBe('News 99');
  await page.evaluate(({ state, table }) => {
    const { career } = state.session;
    if (career) career.newsSeen = career.news.length - 2;
    table.screens.buildHeaderBar();
  }, game);
  expect(await page.textContent('#newsbtn')).toBe('News 2');
});

test('money rolls when it changes by itself, not when the bar is drawn', async () => {
  const { page, game } = await openCareer(browser);
  const chip = () =>
    page.evaluate(() => {
      const chip = document.querySelector('.cashchip');
      return [chip?.className.trim(), chip?.querySelector('b')?.textContent, chip?.ariaLabel];
    });
  const pay = (cash: number, isDrawn: boolean) =>
    page.evaluate(
      ({ state, table, cash, isDrawn }) => {
        if (state.session.career) state.session.career.player.cash = cash;
        if (isDrawn) table.screens.buildHeaderBar();
      },
      { ...game, cash, isDrawn },
    );
  const poll = await page.load<typeof import('../../../../src/ui/common/header/cash-chip.ts')>(
    'src/ui/common/header/cash-chip.ts',
  );
  const look = async () => {
    await poll.evaluate(({ pollCash }) => pollCash());
    return chip();
  };
  await pay(1284, true);
  expect(await look()).toEqual(['cashchip', '1,284', 'Capital Ŧ1,284M']);
  await pay(900, false);
  expect(await look()).toEqual(['cashchip dn', '900', 'Capital Ŧ900M']);
  await pay(-5, false);
  expect(await look()).toEqual(['cashchip neg dn', '−5', 'Capital −Ŧ5M']);
  await pay(20, false);
  expect(await look()).toEqual(['cashchip upc', '20', 'Capital Ŧ20M']);
});

test('the level flashes once and explains itself', async () => {
  const { page, game } = await openCareer(browser);
  const gain = (contracts: number) =>
    page.evaluate(
      ({ state, table, contracts }) => {
        if (state.session.career) state.session.career.player.gigsDone = contracts;
        table.screens.buildHeaderBar();
        return document.querySelector('.lvchip.up') !== null;
      },
      { ...game, contracts },
    );
  expect([await gain(60), await gain(60)]).toEqual([true, false]);
  // Another company has a higher level from the start.
  await game.state.evaluate(({ session }) => {
    if (session.career) session.career = { ...session.career, player: { ...session.career.player } };
  });
  expect(await gain(120)).toBe(false);
  await gain(60);
  await page.click('#lvchip');
  expect(await page.textContent('#lvpop')).toMatch(
    /Level \d+ of 32.*XP 1,[\d,]+ of 1,[\d,]+: \d+ to go until level \d+.*Contracts 1,200/s,
  );
  await gain(900);
  expect(await page.textContent('#lvchip')).toMatch(/lvl 32\s+max/);
  expect(await page.textContent('#lvpop')).toMatch(/Level 32 of 32.*This is the top level/s);
  expect(await page.locator('#lvpop li').count()).toBe(0);
});

test('the speed buttons press those of the building site', async () => {
  const { page, game } = await openCareer(browser);
  const show = (round: object) =>
    page.evaluate(
      ({ state, table, round }) => {
        Object.assign(state.session.round, { act: 2, player: {}, speed: 1, paused: false, ff: false }, round);
        table.screens.buildHeaderBar();
        return [...document.querySelectorAll('#nbsp .primary')].map((one) => one.textContent);
      },
      { ...game, round },
    );
  expect(await show({})).toEqual([]);
  const pressed = await page.evaluateHandle(() => {
    const pressed: string[] = [];
    const screen = document.getElementById('screen');
    screen?.replaceChildren();
    for (const [name, value] of [
      ['id', 'pause'],
      ['data-speed', '4'],
      ['id', 'ff'],
    ] as const) {
      const button = document.createElement('button');
      button.setAttribute(name, value);
      button.addEventListener('click', () => pressed.push(value));
      screen?.append(button);
    }
    return pressed;
  });
  expect(await show({ speed: 2 })).toEqual(['2']);
  expect(await show({ paused: true })).toEqual(['▶']);
  expect(await show({ paused: true, ff: true })).toEqual(['⏩']);
  for (const key of ['p', '4', 'ff']) await page.click(`[data-nb="${key}"]`);
  expect(await pressed.jsonValue()).toEqual(['pause', '4', 'ff']);
  expect(await show({ player: { done: true } })).toEqual([]);
  expect(await page.locator('#nbsp > *').count()).toBe(0);
});

test('saving says how it went, and offers the career as a file', async () => {
  const { page } = await openCareer(browser);
  for (let time = 0; time < 2; time++) {
    await page.click('#savebtn');
    // The disk answers in its own time; a later save follows the earlier one.
    await page.evaluate(() => window.morvaneSave?.());
    await page.clock.runFor(2000);
  }
  expect(await page.textContent('#saveflash')).toMatch(/✓ Saved: year 4, mo\. 5/);
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#saveflash button')]);
  expect(download.suggestedFilename()).toBe('morvane-year-4-mo-5.json');
  await page.clock.runFor(600);
  expect(await page.isHidden('#saveflash')).toBe(true);
});

test('a save that is kept somewhere is a success, one that is refused everywhere is none', async () => {
  const { page } = await openCareer(browser, save, 'save failed');
  const messageWithout = async (...kinds: ('Storage' | 'IDBFactory')[]) => {
    await page.evaluate((refusing) => {
      const refuse = () => {
        throw new DOMException('full', 'QuotaExceededError');
      };
      if (refusing.includes('Storage')) Storage.prototype.setItem = refuse;
      if (refusing.includes('IDBFactory')) IDBFactory.prototype.open = refuse;
      document.getElementById('saveflash')?.remove();
    }, kinds);
    await page.click('#savebtn');
    return (await page.textContent('#saveflash'))?.trim();
  };
  expect(await messageWithout('Storage')).toMatch(/^✓ Saved/);
  expect(await messageWithout('Storage', 'IDBFactory')).toMatch(/^Couldn't save/);
  const paint = (property: 'color' | 'backgroundColor') =>
    page.locator('#savebtn').evaluate((button, property) => getComputedStyle(button)[property], property);
  await page.mouse.move(0, 0);
  await expect.poll(() => paint('color')).toBe('rgb(255, 90, 79)');
  await page.hover('#savebtn');
  // Its words turn dark under the pointer, and need the red behind them.
  await expect.poll(() => paint('backgroundColor')).toBe('rgb(255, 90, 79)');
});
