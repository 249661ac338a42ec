import { expect, test } from 'vitest';
import { inLanguage } from '../../../src/i18n/language.ts';
import { inBrowser } from '../../page/browser.ts';
import { savesOf } from '../../world/saving/careers.ts';
import { foundedCompany, openHeadquarters } from './headquarters-page.ts';

const browser = inBrowser();

/** The first offer that the company of the save can take. */
const takeable = '[data-gig]:not(.off)';

test('a new company waits, works for others, survives a reload in the middle, and goes on', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  expect(await page.textsOf('.acts > *')).toEqual([
    'Juniper Homes',
    'year 1, mo. 1',
    expect.stringMatching(/^#\d of 8$/),
    '168 months left',
  ]);
  await page.click('#wait');
  await page.click('#wait');
  expect(await page.textsOf('.acts > .date')).toEqual(['year 1, mo. 3']);
  expect((await page.kept()).month).toBe(2);

  await page.click(takeable);
  await page.click('.arm > b');
  const { gigRun } = (await page.kept()).player;
  expect(gigRun?.m).toBe(0);
  await page.clock.runFor(3000);
  expect(await page.textsOf('.gigwork .prog > b')).toEqual([`${Math.round(50 / (gigRun?.o.months ?? 0))}%`]);

  await page.reload();
  await page.enter();
  expect(await page.locator('.gigwork').count()).toBe(0);
  await page.clock.runFor(400);
  expect(await page.textsOf('.gigwork h2')).toEqual([gigRun?.o.name]);
  // At four times the speed a month takes a second and a half.
  await page.click('[data-fast]');
  await page.clock.runFor(1500 * (gigRun?.o.months ?? 0) + 100);
  expect(await page.textsOf('.gigwork .primary')).toEqual(['Continue']);
  await page.click('.gigwork .primary');

  const { month, player } = await page.kept();
  expect(month).toBe(2 + (gigRun?.o.months ?? 0));
  expect(player).toMatchObject({ gigRun: null, gigsDone: 1 });
  expect(await page.textContent('.gigs > .hint')).toContain('Contracts completed: 1');
});

test('fourteen years pass by waiting alone, and a reload leads back to what became of them', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  const months = await page.evaluate(() => {
    let months = 0;
    for (let wait = document.getElementById('wait'); wait; wait = document.getElementById('wait')) {
      wait.click();
      months += 1;
    }
    return months;
  });
  expect(months).toBe(168);
  const title = /^(#\d in the ranking|The country's best developer)$/;
  expect(await page.textsOf('.ending .hero-title')).toEqual([expect.stringMatching(title)]);
  expect(await page.locator('.ending tbody > tr').count()).toBeGreaterThanOrEqual(8);
  expect((await page.kept()).player).toMatchObject({ over: true, bankrupt: false });

  await page.reload();
  await page.enter();
  expect(await page.textsOf('.ending .hero-title')).toHaveLength(1);
});

test('a house that outlives the fourteen years is called the last one, on the site and in the results', async () => {
  const page = await openHeadquarters(
    browser,
    foundedCompany((world) => {
      world.month = 175;
      world.player.over = true;
    }),
  );
  expect(await page.textsOf('.ending > .label')).toEqual(['Juniper Homes · 14 years and one last building']);
  const acts = await page.load<typeof import('../../../src/ui/common/round-act.ts')>('src/ui/common/round-act.ts');
  await acts.evaluate(({ setAct }) => setAct(2));
  expect(await page.textsOf('#acts .date')).toEqual(['year 15, mo. 8 · last building']);
});

test('a contract brings no months to whoever has left the headquarters', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  await page.click(takeable);
  await page.click('.arm > b');
  await page.modes.evaluate(({ goHome }) => goHome());
  await page.clock.runFor(30_000);
  expect(await page.locator('.gigwork').count()).toBe(0);
  expect((await page.kept()).month).toBe(0);
  await page.enter();
  await page.clock.runFor(400);
  expect(await page.locator('.gigwork').count()).toBe(1);
});

test('no month passes here once the company goes on in another window, and the file has the house of this one', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  await page.click(takeable);
  await page.click('.arm > b');
  await page.state.evaluate(({ session: { round } }) => {
    Object.assign(round, { act: 1, player: { id: 'p', name: 'house of this window' } });
    localStorage.setItem('morvane.career.mark', '9e15');
    dispatchEvent(new StorageEvent('storage', { key: 'morvane.career.mark', newValue: '9e15' }));
  });
  await page.clock.runFor(30_000);
  const [month, house] = await page.state.evaluate(({ session: { career } }) => [
    career?.month,
    career?.player.active?.name,
  ]);
  expect([month, house]).toEqual([0, 'house of this window']);
});

test('a single round goes on, whatever another window does with the company', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  await page.modes.evaluate(({ switchMode }) => {
    switchMode('single');
    localStorage.setItem('morvane.career.mark', '9e15');
    dispatchEvent(new StorageEvent('storage', { key: 'morvane.career.mark', newValue: '9e15' }));
  });
  await page.clock.runFor(5000);
  expect(await page.locator('.modal.ask').count()).toBe(0);
  await page.modes.evaluate(({ goHome }) => goHome());
  await page.clock.runFor(1000);
  expect(await page.locator('.modal.ask').count()).toBe(1);
});

test('the city stays on its canvas while time passes, and gives way to another one', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  const city = await page.$('#city');
  const isShown = () => city?.evaluate((canvas) => canvas.isConnected);
  await page.click('#wait');
  await page.click('[data-hq="office"]');
  await page.click('[data-hq="map"]');
  expect(await isShown()).toBe(true);

  await page.focus('[data-city="fjord"]');
  await page.keyboard.press(' ');
  expect(await isShown()).toBe(false);
  expect(await page.textsOf('.towncol h2')).toEqual(['Fjordholm']);
  // The next press of a key acts on the same marker.
  expect(await page.evaluate(() => document.activeElement?.getAttribute('data-city'))).toBe('fjord');
});

test('what cannot be had yet says so, and cannot be pressed', async () => {
  const page = await openHeadquarters(browser, foundedCompany());
  expect(await page.textsOf('.hqtabs > .tlock')).toEqual(['🔒 Development', '🔒 Software', '🔒 Regulations']);
  const metro = page.locator('.lot', { hasText: 'metro plots at reputation 40' });
  expect(await metro.locator('button:enabled').count()).toBe(0);
  expect(await metro.count()).toBeGreaterThan(0);

  await page.click('[data-hq="skills"]');
  expect(await page.textsOf('.lockbox > h2')).toEqual(['🔒 Opens at level 2']);
  expect(await page.locator('.preview').getAttribute('inert')).toBe('');

  // Nobody works in the legal department: the second press is refused.
  await page.click('[data-hq="map"]');
  await page.click('.gig.off');
  await page.click('.arm.no > b');
  expect(await page.locator('.gigwork').count()).toBe(0);
});

test('a project keeps the company from a second plot and from waiting, and can be gone back to', async () => {
  const [save = ''] = savesOf(3, [40]);
  const page = await openHeadquarters(browser, save);
  expect((await page.kept()).player.active).toBeTruthy();
  const project = await page.evaluateHandle(() => ({ opened: 0 }));
  await page.evaluate(
    ({ state, table, project }) => {
      table.registerScreens({ resumeActiveProject: () => ++project.opened > 0 });
      // From the building site itself, only a section would open over it.
      state.session.round = { mode: 'company' };
      table.screens.showHeadquarters();
    },
    { state: page.state, table: page.table, project },
  );
  const controls = await page.evaluate(() => [
    document.querySelectorAll('[data-lot]:enabled').length,
    document.querySelectorAll('#wait:enabled').length,
    document.querySelectorAll('[data-backproj]').length,
  ]);
  expect(controls).toEqual([0, 0, 2]);

  // Its house stands on the map of its own city, and on no other.
  const isOnMap = (isHome: boolean) =>
    page.evaluate(
      ([{ session }, { screens }, isHome]) => {
        const house = session.career?.player.active;
        const city = house?.plot?.city ?? '';
        session.headquarters.currentCity = isHome ? city : city === 'novo' ? 'luna' : 'novo';
        screens.showHeadquarters();
        return session.round.devs?.some((developer) => developer === house);
      },
      [page.state, page.table, isHome] as const,
    );
  expect([await isOnMap(true), await isOnMap(false)]).toEqual([true, false]);
  await page.click('.waiting [data-backproj]');
  expect(await project.jsonValue()).toEqual({ opened: 1 });
});

test('when the fourteen years have run out, a company without a house has no months left', async () => {
  const late = foundedCompany((world) => {
    world.month = 170;
    Object.assign(world.player, { bankrupt: true, over: true });
  });
  const page = await openHeadquarters(browser, late);
  expect(await page.textsOf('#acts > span:last-child')).toEqual(['0 months left']);
});

test('a bankrupt company is saved once', async () => {
  const page = await openHeadquarters(
    browser,
    foundedCompany(({ player }) => Object.assign(player, { bankrupt: true, over: true, cash: 50 })),
  );
  // Behind the question no month passes, whatever the keyboard reaches.
  expect(await page.locator('#wait:enabled, [data-lot]:enabled').count()).toBe(0);
  await page.click('#rescue');
  expect(await page.isHidden('#modal')).toBe(true);
  expect((await page.kept()).player).toMatchObject({ cash: 550, rescueDebt: 650, rep: 15, bankrupt: false });

  await page.state.evaluate(({ session: { career } }) => {
    if (career) Object.assign(career.player, { bankrupt: true, over: true });
  });
  await page.table.evaluate(({ screens }) => screens.showHeadquarters());
  expect(await page.locator('#rescue').count()).toBe(0);
  await page.click('#giveup');
  expect(await page.textsOf('.ending .hero-title')).toEqual(['The company went bankrupt']);
  await page.state.evaluate(({ session: { headquarters } }) => {
    Object.assign(headquarters, { currentCity: 'fjord', previewLevel: 4 });
  });
  await page.dblclick('#newco');
  await page.waitForSelector('.story');
  expect(await page.kept()).toBeNull();
  const formers = await page.load<typeof import('../../../src/world/saving/former-careers.ts')>(
    'src/world/saving/former-careers.ts',
  );
  expect(
    await formers.evaluate(async ({ findFormerCareers, formerCareers }) => {
      await findFormerCareers();
      return formerCareers().length;
    }),
  ).toBe(1);
  // The next company begins where the first one began.
  const remembered = await page.state.evaluate(({ session }) => session.headquarters);
  expect(remembered).toMatchObject({ currentCity: 'novo', previewLevel: 0 });
});

test('the player owns his houses by the name of the company, in every language', async () => {
  const [save = ''] = inLanguage('en', () => savesOf(3, [60]));
  const career = JSON.parse(save);
  const [city, { built }] = Object.entries<{ built: { id: string; name: string; jk: string }[] }>(career.cities).find(
    ([, { built }]) => built.some(({ id }) => id === 'p'),
  ) ?? ['', { built: [] }];
  const own = built.find(({ id }) => id === 'p');
  if (own) own.name = 'Вы';

  const page = await openHeadquarters(browser, JSON.stringify(career));
  await page.state.evaluate(({ session }, city) => {
    session.round = { mode: 'company' };
    session.headquarters.currentCity = city;
  }, city);
  await page.table.evaluate(({ screens }) => screens.showHeadquarters('map'));
  expect(await page.textsOf('.builtlist > .on')).toEqual([expect.stringContaining(career.player.company)]);

  await page.click('.builtlist > .on');
  expect(await page.textsOf('#modal h2')).toEqual([own?.jk]);
  expect(await page.locator('#modal .reviews > li').count()).toBe(3);
  await page.click('#modal [data-close]');
  expect(await page.isHidden('#modal')).toBe(true);
});
