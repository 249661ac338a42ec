import { expect, test } from 'vitest';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import { tourSteps } from '../../../../src/ui/common/guide/tour-steps.ts';
import type { HqSection } from '../../../../src/ui/common/session.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { foundedCompany, openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound } from '../../project/rounds.ts';

const browser = inBrowser();

/** The career of somebody who has never seen a tip. */
async function openWithTips(save = foundedCompany()) {
  const page = await openHeadquarters(browser, save);
  const memory = await page.load<typeof import('../../../../src/ui/common/guide/tour-memory.ts')>(
    'src/ui/common/guide/tour-memory.ts',
  );
  await memory.evaluate(({ forgetTours }) => forgetTours());
  return Object.assign(page, {
    show: (section: HqSection) =>
      page.table.evaluate(({ screens }, section) => screens.showHeadquarters(section), section),
    press: (selector: string) => page.locator(selector).first().dispatchEvent('click'),
    /** The heading of the tip, once it had time to appear. */
    async tip() {
      await page.clock.runFor(300);
      return (await page.textsOf('.tour h3')).join();
    },
  });
}

test('every tip explains an element of its own', () => {
  const steps = Object.values(tourSteps).flat();
  expect(new Set(steps.map(({ what }) => what)).size).toBe(steps.length);
});

test('a tour leads through the screen once, forwards and back', async () => {
  const page = await openWithTips();
  await page.show('map');
  expect(await page.tip()).toBe('Company HQ 1/4');
  await page.press('[data-coach-ok]');
  expect(await page.tip()).toBe('Map of the country 2/4');
  const [spot, map] = await Promise.all(
    ['.tourspot', '.country'].map((selector) => page.locator(selector).boundingBox()),
  );
  expect(spot?.width).toBeCloseTo((map?.width ?? 0) + 12, -1);

  // The tip invites to it.
  await page.press('.country [data-city]');
  expect(await page.tip()).toBe('Map of the country 2/4');

  await page.press('[data-coach-ok]');
  await page.press('[data-tour-back]');
  expect(await page.tip()).toBe('Map of the country 2/4');
  for (let i = 0; i < 3; i++) await page.press('[data-coach-ok]');
  await page.show('map');
  expect(await page.tip()).toBe('');
  expect(await page.locator('.tourspot').count()).toBe(0);
});

test('the page goes back to where it stood before the tour', async () => {
  const page = await openWithTips();
  await page.setViewportSize({ width: 960, height: 600 });
  await page.show('map');
  await page.tip();
  await page.press('[data-coach-ok]');
  await page.press('[data-coach-ok]');
  expect(await page.evaluate(() => scrollY)).toBeGreaterThan(0);
  await page.press('[data-coach-ok]');
  await page.press('[data-coach-ok]');
  expect(await page.evaluate(() => [document.querySelector('.tour'), scrollY])).toEqual([null, 0]);
});

test('in a low window a tip hides neither what it explains nor, once that has scrolled away, the bar', async () => {
  const page = await openWithTips();
  await page.setViewportSize({ width: 911, height: 490 });
  await page.show('map');
  await page.tip();
  const edge = (selector: string, side: 'top' | 'bottom') =>
    page.locator(selector).evaluate((element, side) => element.getBoundingClientRect()[side], side);
  expect(await edge('.tour', 'top')).toBeGreaterThanOrEqual(await edge('.hqtop', 'bottom'));
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight));
  await page.tip();
  expect(await edge('.hqtop', 'bottom')).toBeLessThan(0);
  expect(await edge('.tour', 'top')).toBeGreaterThanOrEqual(await edge('#newsbar', 'bottom'));
});

test('however low the window, the buttons of a tip are in sight', async () => {
  const page = await openWithTips();
  await page.setViewportSize({ width: 800, height: 360 });
  await page.show('map');
  await page.tip();
  const [tip, button] = await Promise.all(
    ['.tour', '.tour [data-coach-ok]'].map((selector) => page.locator(selector).boundingBox()),
  );
  const bottom = (box: typeof tip) => (box ? box.y + box.height : Number.NaN);
  expect(bottom(button)).toBeLessThan(bottom(tip));
});

test('a window that changes its arrangement begins the tour again', async () => {
  const page = await openWithTips();
  await page.show('map');
  await page.tip();
  await page.press('[data-coach-ok]');
  await page.setViewportSize({ width: 700, height: 900 });
  await expect.poll(() => page.tip()).toBe('Company HQ 1/4');
});

test('a tour that is left for another section comes back; closed sections have none', async () => {
  const page = await openWithTips();
  await page.show('map');
  await page.tip();
  await page.press('[data-coach-ok]');
  await page.show('rating');
  expect(await page.tip()).toBe('League');
  await page.press('[data-coach-ok]');
  await page.show('skills');
  expect(await page.tip()).toBe('');
  await page.show('map');
  await page.show('staff');
  expect(await page.tip()).toBe('People');
  await page.press('.staffsheet [data-sclose]');
  expect(await page.tip()).toBe('Company HQ 1/4');
});

test('a tip makes way for whatever opens over it, and comes back; time may run meanwhile', async () => {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openWithTips(writeCareer(world as World));
  await page.table.evaluate(({ screens }) => screens.drawConstructionScreen());
  await page.tip();
  await page.press('[data-coach-ok]');
  await page.press('[data-ofv="staff"]');
  for (const opener of ['#help', '#newsbtn', '.lvchip', '[data-view="site"]', '[data-bperson]']) {
    expect([opener, await page.tip()]).toEqual([opener, 'The main numbers 2/4']);
    await page.press(opener);
    expect([opener, await page.tip()]).toEqual([opener, '']);
    expect(await page.state.evaluate(({ clockBlocked }) => clockBlocked())).toBe(false);
    await page.keyboard.press('Escape');
  }
  expect(await page.tip()).toBe('The main numbers 2/4');

  // Only the tip that invites to somebody's sheet ends with it.
  await page.show('staff');
  expect(await page.tip()).toBe('People');
  await page.press('.staffsheet [data-person]');
  await page.keyboard.press('Escape');
  expect(await page.tip()).toBe('');
  await page.keyboard.press('Escape');
  await page.table.evaluate(({ screens }) => screens.drawConstructionScreen());
  expect(await page.tip()).toBe('The site runs by itself 1/4');
  await page.press('[data-btab="staff"]');
  expect(await page.tip()).toBe('');
  await page.keyboard.press('Escape');
  expect(await page.tip()).toBe('The site runs by itself 1/4');
});

test('the tip of a section over the building site goes with it, and time goes on', async () => {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openWithTips(writeCareer(world as World));
  await page.press('[data-btab="rating"]');
  expect(await page.tip()).toBe('League');
  await page.press('[data-btab="build"]');
  expect(await page.tip()).toBe('');
  expect(await page.state.evaluate(({ clockBlocked }) => clockBlocked())).toBe(false);
});

test('over the building site, too, the help brings the tips back, without those that only hold between two houses', async () => {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openWithTips(writeCareer(world as World));
  await page.press('[data-btab="map"]');
  expect(await page.tip()).toBe('Map of the country 1/2');
  await page.press('[data-coach-ok]');
  await page.press('[data-coach-ok]');
  await page.press('#help');
  await page.press('#hreset');
  expect(await page.tip()).toBe('Map of the country 1/2');
});

test('the help of the software opens after the tip, once nothing else is being read', async () => {
  // Enough contracts for the level at which the section opens.
  const page = await openWithTips(foundedCompany(({ player }) => Object.assign(player, { gigsDone: 50 })));
  await page.show('soft');
  expect(await page.tip()).toBe('Software');
  await page.press('#newsbtn');
  await page.clock.runFor(1000);
  expect(await page.isHidden('#modal')).toBe(true);
  await page.keyboard.press('Escape');
  expect(await page.tip()).toBe('Software');
  await page.press('[data-coach-ok]');
  // Whoever is in a hurry presses Enter twice.
  await page.clock.runFor(350);
  await page.keyboard.press('Enter');
  await page.clock.runFor(400);
  expect(await page.locator('#modal dt').count()).toBe(7);
});

test('whoever buys software beside its tip is spared the help until the next visit', async () => {
  const page = await openWithTips(foundedCompany(({ player }) => Object.assign(player, { gigsDone: 50, cash: 500 })));
  await page.show('soft');
  expect(await page.tip()).toBe('Software');
  await page.press('[data-soft="sod:plandok"]');
  await page.press('[data-soft="sod:plandok"]');
  expect(await page.locator('[data-soft="sod:plandok"]').count()).toBe(0);
  await page.tip();
  await page.press('[data-coach-ok]');
  await page.clock.runFor(1000);
  expect(await page.isHidden('#modal')).toBe(true);
  await page.show('map');
  await page.tip();
  for (let i = 0; i < 4; i++) await page.press('[data-coach-ok]');
  await page.show('soft');
  await page.clock.runFor(1000);
  expect(await page.locator('#modal dt').count()).toBe(7);
});

test('whoever wants no tips gets none, until the help brings them back', async () => {
  const page = await openWithTips();
  await page.show('map');
  await page.tip();
  await page.press('[data-tour-skip]');
  await page.press('.modal.ask [data-a="0"]');
  await page.show('rating');
  expect(await page.tip()).toBe('League');
  await page.press('[data-tour-skip]');
  await page.press('.modal.ask [data-a="1"]');
  await page.show('office');
  expect(await page.tip()).toBe('');

  await page.press('#help');
  await page.press('#hreset');
  expect(await page.tip()).toBe('Office');
  expect(await page.isHidden('#modal')).toBe(true);
});

test('the building site waits while a tip is read, and a question comes after it', async () => {
  const { world } = careerRound('building', { month: 10 });
  foldActiveProject(false);
  const page = await openWithTips(writeCareer(world as World));
  const situations = await page.load<typeof import('../../../../src/sim/decisions/situations.ts')>(
    'src/sim/decisions/situations.ts',
  );
  const month = () => page.state.evaluate(({ session }) => (session.round.player as Project).month);
  const before = await month();
  await page.table.evaluate(({ screens }) => screens.drawConstructionScreen());
  expect(await page.tip()).toBe('The site runs by itself 1/4');
  await page.clock.runFor(100_000);
  expect(await month()).toBe(before);

  await page.evaluate(
    ({ state, table, situations: { situations } }) => {
      (state.session.round.player as Project).pending = situations[0] ?? null;
      table.screens.drawConstructionScreen();
    },
    { state: page.state, table: page.table, situations },
  );
  expect(await page.isHidden('#modal')).toBe(true);
  await page.tip();
  for (let i = 0; i < 4; i++) await page.press('[data-coach-ok]');
  expect(await page.locator('#modal .decision').count()).toBe(1);

  // The question comes back from the help, too, and waits for the tips that it brings back.
  await page.press('#help');
  await page.press('[data-ht="gloss"]');
  expect(await page.locator('.gloss dt').count()).toBe(22);
  await page.press('#hclose');
  expect(await page.locator('#modal .decision').count()).toBe(1);
  await page.press('#help');
  await page.press('#hreset');
  expect(await page.tip()).toBe('The site runs by itself 1/4');
  expect(await page.isHidden('#modal')).toBe(true);
});
