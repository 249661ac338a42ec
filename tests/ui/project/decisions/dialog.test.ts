import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound } from '../rounds.ts';

const browser = inBrowser();

/** A house in its tenth month, half of it standing, to which a situation happens, or the offer to hurry its frame. */
async function openQuestion(id: string, size: { width?: number; height?: number } = {}) {
  const save = inLanguage('en', () => {
    const { player, world } = careerRound('building', { month: 10 });
    player.progress = 0.5;
    foldActiveProject(false);
    return writeCareer(world as World);
  });
  const page = await openHeadquarters(browser, save, size);
  const tables = await page.load<typeof import('../../../../src/sim/decisions/situations.ts')>(
    'src/sim/decisions/situations.ts',
  );
  const boost = await page.load<typeof import('../../../../src/ui/project/decisions/stage-boost.ts')>(
    'src/ui/project/decisions/stage-boost.ts',
  );
  await page.evaluate(
    ({ state, table, tables, boost, id }) => {
      const project = state.session.round.player as Project;
      if (id === 'boost') boost.checkStageBoost(project);
      else project.pending = tables.situations.find((situation) => situation.id === id) ?? null;
      table.screens.refreshBuildPanels();
    },
    { state: page.state, table: page.table, tables, boost, id },
  );
  return Object.assign(page, {
    house: () =>
      page.state.evaluate(({ session: { round } }) => {
        const { month, pending, sits = [], log, boostUsed } = round.player as Project;
        return {
          month,
          boostUsed,
          question: pending?.id,
          isPlaying: Boolean(round.mg),
          kinds: sits.filter(({ m }) => m === month).map(({ kind }) => kind),
          last: log.at(-1)?.text ?? '',
        };
      }),
    focused: () => page.evaluate(() => document.activeElement?.className ?? ''),
    pass: (milliseconds: number) => page.clock.runFor(milliseconds),
  });
}

const month = 36_500;

test('a question takes the keyboard, gives no answer by itself, and holds the clock until it has one', async () => {
  const page = await openQuestion('windows_late');
  expect(await page.focused()).toContain('decision');
  await page.keyboard.press('Space');
  await page.pass(3 * month);
  const before = await page.house();
  expect(before).toMatchObject({ question: 'windows_late', kinds: [] });

  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  expect(await page.focused()).toContain('k-save');
  await page.keyboard.press('Space');
  expect(await page.house()).toMatchObject({ question: undefined, kinds: ['save'] });
  expect(await page.isHidden('#modal')).toBe(true);
  await page.pass(month);
  expect((await page.house()).month).toBe(before.month + 1);
});

test('a question that is left is found again, also behind a sheet', async () => {
  const page = await openQuestion('windows_late');
  await page.modes.evaluate(({ goHome }) => goHome());
  expect(await page.isHidden('#modal')).toBe(true);
  await page.modes.evaluate(({ switchMode }) => switchMode('company'));
  expect(await page.textsOf('#modal h2')).toHaveLength(1);

  // Whatever has taken its place: it comes back with the way clear.
  const dialogs = await page.load<typeof import('../../../../src/ui/common/widgets/dialog.ts')>(
    'src/ui/common/widgets/dialog.ts',
  );
  await dialogs.evaluate(({ closeDialog }) => closeDialog());
  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  await page.table.evaluate(({ screens }) => screens.refreshBuildPanels());
  expect(await page.isHidden('#modal')).toBe(true);
  await page.keyboard.press('Escape');
  expect(await page.isVisible('#modal .decision')).toBe(true);
});

test.each([
  ['is won', 12, ['game'], /handled it ourselves/],
  ['is lost', 3, ['save'], /Wait for the repair/],
  ['is given up', undefined, ['save'], /Wait for the repair/],
])('a game that %s settles its question', async (_, result, kinds, told) => {
  const page = await openQuestion('crane_slow');
  // Stands in for the game; what it reports is up to the test.
  const games = await page.load<typeof import('../../../../src/ui/project/games/catalogue.ts')>(
    'src/ui/project/games/catalogue.ts',
  );
  const report = await games.evaluateHandle(({ miniGames }) => {
    const reported = { send(_: number) {} };
    miniGames.crane.make = (_canvas, done) => {
      reported.send = done;
      return { destroy() {} };
    };
    return reported;
  });
  await page.click('#modal .k-game');
  expect(await page.house()).toMatchObject({ question: 'crane_slow', isPlaying: true });
  // Nothing may cover the game, and no month passes.
  await page.table.evaluate(({ screens }) => screens.showHeadquarters('rating'));
  await page.pass(month);
  expect([await page.isVisible('#mg .mgcanvas'), await page.isHidden('#modal')]).toEqual([true, true]);

  if (result === undefined) await page.click('#mgquit');
  else await report.evaluate((reported, result) => reported.send(result), result);
  const { last, ...house } = await page.house();
  expect(house).toMatchObject({ question: undefined, isPlaying: false, kinds });
  expect(last).toMatch(told);
  expect(await page.focused()).toBe('mg');
  expect(await page.textsOf('#mg .sit:first-child > b')).toEqual([expect.stringContaining('Slab work')]);
});

test('whoever gives up in the moment after the end of a game keeps what it has earned', async () => {
  const page = await openQuestion('hidden_brick');
  // With this luck the five defects are in the uppermost row.
  await page.evaluate(() => Object.assign(Math, { random: () => 0.999999 }));
  await page.click('#modal .k-game');
  const canvas = page.locator('.mgcanvas');
  const unit = ((await canvas.boundingBox())?.width ?? 0) / 320;
  for (const x of [64, 112, 160, 208, 256]) await canvas.click({ position: { x: x * unit, y: 60 * unit } });
  await page.click('#mgquit');
  await page.pass(1000);
  expect(await page.house()).toMatchObject({ question: undefined, isPlaying: false, kinds: ['game'] });
});

test.each([
  [1366, 768],
  [1000, 540],
  [700, 900],
  [960, 600],
])('in a window of %i × %i a question begins in view, and so does the whole of its game', async (width, height) => {
  const page = await openQuestion('acts_lost', { width, height });
  const top = await page.locator('#modal .decision').evaluate((panel) => panel.getBoundingClientRect().top);
  expect(top > 0 && top < height / 2, String(top)).toBe(true);
  await page.click('#modal .k-game');
  const isFree = await page.evaluate(() => {
    const { left, right, top, bottom, width, height } = (
      document.querySelector('.mgcanvas') as Element
    ).getBoundingClientRect();
    const corners = [left + 2, right - 2].flatMap((x) => [top + 2, bottom - 2].map((y) => [x, y] as const));
    const isSeen = corners.every(([x, y]) => document.elementFromPoint(x, y)?.className === 'mgcanvas');
    return isSeen && Math.abs(width / height - 320 / 340) < 0.01 && width > 250;
  });
  expect(isFree).toBe(true);
});

test('the tower can be stopped, its result holds the clock, and a house is asked only once', async () => {
  const page = await openQuestion('boost');
  expect(await page.house()).toMatchObject({ question: 'boost' });
  await page.click('#modal [data-b="1"]');
  expect(await page.getAttribute('#modal', 'class')).toBe('stackmodal');
  await page.click('#stackstop');
  await page.pass(2000);
  expect(await page.textsOf('#modal h2')).toEqual(['No time gained']);
  expect(await page.getAttribute('#modal', 'class')).toBe('modal');
  const { month: played } = await page.house();
  const beat = () => page.table.evaluate(({ screens }) => screens.monthTick());
  await beat();
  expect((await page.house()).month).toBe(played);
  await page.click('#boostok');
  expect(await page.house()).toMatchObject({ question: undefined, boostUsed: true, isPlaying: false, kinds: ['game'] });
  await beat();
  expect((await page.house()).month).toBe(played + 1);
});
