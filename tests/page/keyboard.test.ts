import { expect, test } from 'vitest';
import type { Project } from '../../src/sim/records/project.ts';
import { foldActiveProject } from '../../src/ui/common/autosave.ts';
import type { World } from '../../src/world/records/world.ts';
import { writeCareer } from '../../src/world/saving/write.ts';
import { openHeadquarters } from '../ui/hq/headquarters-page.ts';
import { careerRound } from '../ui/project/rounds.ts';
import { inBrowser, stopClock } from './browser.ts';

const browser = inBrowser();

async function openSite() {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openHeadquarters(browser, writeCareer(world as World));
  return Object.assign(page, {
    /** How the clock runs after this key. */
    async after(key: string) {
      await page.keyboard.press(key);
      return page.state.evaluate(({ session: { round } }) => {
        if (round.paused) return 'paused';
        return round.ff ? 'fast' : round.speed;
      });
    },
  });
}

test('the building site is run by keys, whatever the mouse has pressed before', async () => {
  const page = await openSite();
  expect(await page.after('4')).toBe(4);
  expect(await page.after('3')).toBe(4);
  expect(await page.after('Control+2')).toBe(4);
  expect(await page.after('f')).toBe('fast');
  await page.evaluate(() => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'А', bubbles: true })));
  expect(await page.after('3')).toBe(4);
  await page.click('.speedrow [data-speed="2"]');
  expect(await page.after('Space')).toBe('paused');
  expect(await page.after('Space')).toBe(2);
  // Whoever has gone to a button by keyboard presses that one.
  await page.keyboard.press('Tab');
  expect(await page.after('Space')).toBe(4);
});

test('keys that belong to a field, a sheet or a dialog leave the clock alone', async () => {
  const page = await openSite();
  await page.evaluate(() => {
    document.querySelector('#screen')?.append(document.createElement('input'));
    document.querySelector<HTMLElement>('#screen > input')?.focus();
  });
  for (const key of ['Space', '4', 'f']) expect(await page.after(key)).toBe(1);
  await page.evaluate(() => document.querySelector<HTMLElement>('#screen > input')?.blur());

  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  for (const key of ['2', '4', 'f']) expect(await page.after(key)).toBe(1);
  await page.keyboard.press('Escape');

  const situations = await page.load<typeof import('../../src/sim/decisions/situations.ts')>(
    'src/sim/decisions/situations.ts',
  );
  await page.evaluate(
    ({ state, table, situations: { situations } }) => {
      (state.session.round.player as Project).pending = situations[0] ?? null;
      table.screens.refreshBuildPanels();
    },
    { state: page.state, table: page.table, situations },
  );
  for (const key of ['Space', '4', 'Enter']) expect(await page.after(key)).toBe(1);
  expect(await page.locator('#modal .decision').count()).toBe(1);
});

test('Enter presses what lies on top: the button with the focus, or else the usual one', async () => {
  const page = await openSite();
  const open = async () => {
    await page.table.evaluate(({ screens }) => screens.openHelp());
    return page.locator('#modal .help');
  };
  const help = await open();
  await page.focus('[data-ht="gloss"]');
  await page.keyboard.press('Enter');
  expect(await help.locator('.gloss').count()).toBe(1);
  expect(await help.getByRole('tab', { selected: true }).textContent()).toBe('Glossary');
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.keyboard.press('Enter');
  expect(await help.count()).toBe(0);

  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.locator('.staffsheet .person').first().dispatchEvent('click');
  await open();
  await page.clock.runFor(100);
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.keyboard.press('Enter');
  expect([await page.locator('.psheet').count(), await help.count()]).toEqual([0, 1]);
});

test('Escape closes what is only there to be read, from wherever the focus is', async () => {
  const page = await openSite();
  const left = async (selector: string, isFocused = false) => {
    if (!isFocused) await page.evaluate(() => (document.activeElement as HTMLElement).blur());
    await page.keyboard.press('Escape');
    return page.locator(selector).count();
  };
  for (const [button, panel] of [
    ['#help', '#modal:not([hidden])'],
    ['#newsbtn', '#newsdrawer:not([hidden])'],
    ['.lvchip', '#lvpop'],
  ] as const) {
    for (const isFocused of [true, false]) {
      await page.click(button);
      expect(await page.locator(panel).count()).toBe(1);
      expect([panel, isFocused, await left(panel, isFocused)]).toEqual([panel, isFocused, 0]);
    }
  }
  // One at a time, and first the question of a card.
  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.locator('[data-recruit]').first().click();
  expect([await left('.armed'), await page.locator('.staffsheet').count()]).toEqual([0, 1]);
  expect(await left('.staffsheet')).toBe(0);
});

test('Tab goes round within a dialog or a sheet, and never behind it', async () => {
  const page = await openSite();
  const placesOf = async (key: string, presses: number) => {
    const places = new Set<string | undefined>();
    for (let i = 0; i < presses; i++) {
      await page.keyboard.press(key);
      places.add(await page.evaluate(() => document.activeElement?.closest('body > *')?.className));
    }
    return [...places];
  };
  await page.focus('#pause');
  await page.table.evaluate(({ screens }) => screens.openAbout());
  expect(await placesOf('Tab', 12)).toEqual(['modal']);
  expect(await placesOf('Shift+Tab', 12)).toEqual(['modal']);
  await page.keyboard.press('Enter');
  expect(await page.evaluate(() => document.activeElement?.id)).toBe('pause');

  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.clock.runFor(100);
  expect(await placesOf('Shift+Tab', 3)).toEqual(['modal staffsheet']);
  expect(await placesOf('Tab', 6)).toEqual(['modal staffsheet']);
  await page.keyboard.press('Escape');

  await page.table.evaluate(({ screens }) => screens.showHeadquarters('map'));
  await page.table.evaluate(({ screens }) => screens.openAbout());
  await page.evaluate(() => document.querySelector<SVGElement>('.country [data-city]')?.focus());
  expect(await placesOf('Shift+Tab', 1)).toEqual(['modal']);
});

test('whatever is opened as a layer has the keyboard for itself, the last one first', async () => {
  const page = await openSite();
  const layers = await page.load<typeof import('../../src/ui/common/widgets/layer.ts')>(
    'src/ui/common/widgets/layer.ts',
  );
  const markup = await page.load<typeof import('../../src/base/markup.ts')>('src/base/markup.ts');
  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.evaluate(
    ({ layers: { closeOnPress, openLayer }, markup: { html } }) => {
      const layer = openLayer(
        'modal brandnew',
        html`<p class="panel"><a href="#a">A</a> <button data-close>B</button></p>`,
      );
      closeOnPress(layer, '[data-close]', () => {});
    },
    { layers, markup },
  );
  const top = () =>
    page.evaluate(() => document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest('.modal')?.className);
  expect(await top()).toBe('modal brandnew');
  for (const key of ['2', '4', 'f']) expect(await page.after(key)).toBe(1);
  const stops: (string | null | undefined)[] = [];
  for (let i = 0; i < 4; i++) {
    await page.keyboard.press('Tab');
    stops.push(await page.evaluate(() => document.activeElement?.textContent));
  }
  expect(stops.join('')).toMatch(/^(AB){2}|(BA){2}$/);
  await page.keyboard.press('Escape');
  expect(await top()).toBe('modal staffsheet');
});

test('a group of options is one stop for Tab, and arrows choose in it', async () => {
  const page = await openSite();
  const chosen = () =>
    page.evaluate(() => {
      const { activeElement: option } = document;
      return option?.ariaChecked === 'true' ? option.textContent?.trim() : `${option?.textContent} isn't chosen`;
    });
  const choose = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
    return chosen();
  };
  await page.focus('.sections [data-btab="rating"]');
  expect(await choose('Tab')).toBe('My plot');
  expect(await choose('ArrowLeft')).toBe('District');
  expect(await choose('Tab', 'Shift+Tab')).toBe('District');

  // Every choice draws the sheet anew.
  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.locator('.staffsheet .person').first().dispatchEvent('click');
  await page.clock.runFor(100);
  await page.focus('.psheet [data-pmove][aria-checked="true"]');
  const before = await chosen();
  const others = (await page.locator('.psheet [data-pmove]').count()) - 1;
  const seen = new Set([await choose('ArrowUp'), await choose('ArrowDown'), await choose('ArrowDown')]);
  expect([seen.size, await choose(...Array(others).fill('ArrowRight'))]).toEqual([3, before]);
});

test('a newcomer founds a company and hands over a house without touching the mouse', async () => {
  const storage = { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.coach': '{}' };
  const page = await browser.open({ storage });
  await stopClock(page);
  const state = await page.load<typeof import('../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  const isThere = async (selector: string) => (await page.locator(selector).count()) > 0;

  /** Goes on by Tab until the focus is there. */
  const press = async (selector: string) => {
    const hasFocus = () => page.evaluate((wanted) => document.activeElement?.matches(wanted), selector);
    for (let steps = 0; !(await hasFocus()); steps++) {
      if (steps > 200) throw new Error(`The keyboard doesn't reach ${selector}.`);
      await page.keyboard.press('Tab');
    }
    await page.keyboard.press('Enter');
    await page.clock.runFor(300);
  };
  const readTips = async () => {
    await page.clock.runFor(300);
    let tips = 0;
    for (; await isThere('.tour'); tips++) {
      await page.keyboard.press('Enter');
      await page.clock.runFor(300);
    }
    return tips;
  };
  const buildOn = async () => {
    if (await isThere('#modal:not([hidden])')) {
      await press('#modal .opt:not(.k-game)');
      return;
    }
    const { ff, paused } = await state.evaluate(({ session: { round } }) => ({ ff: round.ff, paused: round.paused }));
    if (!ff) await page.keyboard.press(paused ? 'Space' : 'f');
    await page.clock.runFor(4600);
  };

  await press('[data-go="company"]');
  await press('[data-go="company"]');
  while (await isThere('#snext')) await press('#snext');
  // A country in which a new company can outbid everybody for the first plot: career 7.
  const luck = await page.evaluateHandle(() => Math.random);
  await page.evaluate(() => Object.assign(Math, { random: () => 7.5e-9 }));
  await press('#go');
  await luck.evaluate((random) => Object.assign(Math, { random }));
  expect(await readTips()).toBe(4);
  await press('[data-city]');
  await press('.lot button:enabled');
  expect(await readTips()).toBe(2);
  await press('#dobid');
  await press('#back');
  expect(await readTips()).toBe(3);
  while (!(await isThere('#pause'))) await press('#fwd');
  expect(await readTips()).toBe(4);
  while (!(await isThere('.stage.final'))) await buildOn();
  expect(await readTips()).toBe(1);
  await press('#next, [data-next]');
  expect(await isThere('.hqmap .lot')).toBe(true);
});
