/*
 * Checks when a career reaches the storage of the browser and what is in it. openSaving puts a
 * stored career into the session, stops the clock of the page and counts the writes; the tests
 * then ask for saves, move the clock or send the page away. The count is what shows that a save
 * was delayed, merged or made at once. The last test uses the same page for the warning that
 * nothing is kept.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';
import { savesOf } from '../../world/saving/careers.ts';

const browser = inBrowser();

const [career = ''] = savesOf(3, [40]);

/** A career in memory, a clock that stands still, and a count of the careers that are written to the storage. */
async function openSaving() {
  const page = await browser.open({ isStarted: false, storage: { 'morvane.career': career } });
  // With the clock paused, timers fire only when a test runs it forward, so the delays can be
  // checked to the millisecond.
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(60_000);
  const game = {
    autosave: await page.load<typeof import('../../../src/ui/common/autosave.ts')>('src/ui/common/autosave.ts'),
    state: await page.load<typeof import('../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    storage: await page.load<typeof import('../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts'),
    writes: await page.evaluateHandle(() => {
      const writes: string[] = [];
      const { setItem } = Storage.prototype;
      // The wrapper still calls the real setItem, so the career can be read back from the storage.
      // Writes under other keys are not counted.
      Storage.prototype.setItem = function (key, value) {
        if (key === 'morvane.career') writes.push(value);
        setItem.call(this, key, value);
      };
      return writes;
    }),
  };
  await page.evaluate(({ state, storage }) => {
    state.session.career = storage.loadCareer();
  }, game);
  // Counting empties the list, so each call tells the writes since the one before. It must wait
  // for careerKept first, or a write still under way would be missed.
  const countWrites = async () => {
    // The clock of the page runs ahead of the disk, which has its own.
    await game.storage.evaluate(({ careerKept }) => careerKept());
    return game.writes.evaluate((list) => list.splice(0).length);
  };
  return { page, game, countWrites };
}

test('many requests are one save; a page that goes away does not wait for it', async () => {
  const { page, game, countWrites } = await openSaving();
  // Ten requests are made in one go, as if ten months had passed at once.
  const schedule = () =>
    game.autosave.evaluate(({ scheduleAutosave }) => {
      for (let month = 0; month < 10; month++) scheduleAutosave();
    });
  await schedule();
  // After 1900 ms nothing has been written, after 3900 ms exactly one save.
  await page.clock.runFor(1900);
  expect(await countWrites()).toBe(0);
  await page.clock.runFor(2000);
  expect(await countWrites()).toBe(1);

  // From here on leaving the page saves, but only if something is waiting: the first leave finds
  // nothing to do.
  await game.autosave.evaluate(({ saveWhenLeaving }) => saveWhenLeaving());
  const leave = () => page.evaluate(() => dispatchEvent(new Event('pagehide')));
  await leave();
  expect(await countWrites()).toBe(0);
  // The page leaves early in the delay and then late in it. The 5 seconds afterwards prove that
  // the timer does not write the same save a second time.
  for (const wait of [100, 2000]) {
    await schedule();
    await page.clock.runFor(wait);
    await leave();
    await page.clock.runFor(5000);
    expect(await countWrites()).toBe(1);
  }
});

test('what the headquarters show is saved once it is painted, or at once when the page goes away before', async () => {
  const { page, game, countWrites } = await openSaving();
  await game.autosave.evaluate(({ saveWhenLeaving }) => saveWhenLeaving());
  const show = () => game.autosave.evaluate(({ saveAfterPaint }) => saveAfterPaint());
  // The save is not made within the call itself; it comes once the clock has moved.
  await show();
  expect(await countWrites()).toBe(0);
  await page.clock.runFor(100);
  expect(await countWrites()).toBe(1);

  // Leaving before the paint writes at once, and the paint that follows must not write again.
  await show();
  await page.evaluate(() => dispatchEvent(new Event('pagehide')));
  expect(await countWrites()).toBe(1);
  await page.clock.runFor(100);
  expect(await countWrites()).toBe(0);
});

test('the house of the round goes into the career until it is settled', async () => {
  const { page, game } = await openSaving();
  const folded = await page.evaluate(({ autosave, state }) => {
    const world = state.session.career as NonNullable<typeof state.session.career>;
    const player = { id: 'p', name: 'new house', plot: null, plotPrice: 0 };
    const ph = { items: [], chat: [], found: 2, seq: 5, recent: ['crane'], r: () => 0 };
    const results: unknown[] = [];
    // The first three rounds are refused: one is still in act 0, one has no world, one has been
    // applied already. Only the fourth is folded into the career.
    for (const round of [
      { act: 0, player, world },
      { act: 2, player },
      { act: 3, player, world, applied: true },
      { act: 2, player, world, speed: 8, ff: true, ffBack: 2, ph },
    ]) {
      // Cleared before each round, so that a house folded earlier cannot pass for the result of a
      // later one.
      world.player.active = null;
      state.session.round = { mode: 'company', ...round } as unknown as typeof state.session.round;
      results.push([autosave.foldActiveProject(), world.player.active === player]);
    }
    // Read in the same call, so the career must be in the storage by the time the fold returns.
    // The speed kept is 2, the one to go back to, and not the 8 of the fast run; the function r is
    // left out of the feed.
    return { results, kept: JSON.parse(localStorage.getItem('morvane.career') ?? '').player };
  }, game);
  expect(folded.results).toEqual([...Array(3).fill([undefined, false]), [true, true]]);
  expect(folded.kept.active.name).toBe('new house');
  expect(folded.kept.activeG).toEqual({
    act: 2,
    speed: 2,
    ph: { items: [], chat: [], found: 2, seq: 5, recent: ['crane'] },
  });
});

test('going home takes the latest month of the round along', async () => {
  const { page, game, countWrites } = await openSaving();
  const modes = await page.load<typeof import('../../../src/ui/common/modes.ts')>('src/ui/common/modes.ts');
  const table = await page.load<typeof import('../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts');
  await page.evaluate(
    ({ autosave, state, modes, table }) => {
      // Going home calls the registered home screen, so an empty one stands in for it.
      table.registerScreens({ showHomeScreen() {} });
      const player = { id: 'p', name: 'new house', plot: null, plotPrice: 0 };
      state.session.round = { mode: 'company', act: 2, player, world: state.session.career };
      autosave.scheduleAutosave();
      modes.goHome();
    },
    { ...game, modes, table },
  );
  // The clock has not moved since the request, so this one write comes from going home and not
  // from the timer.
  expect(await countWrites()).toBe(1);
  const { active } = await page.evaluate(() => JSON.parse(localStorage.getItem('morvane.career') ?? '').player);
  expect(active.name).toBe('new house');
});

test('the player is told once that nothing is kept, and not over a question', async () => {
  const { page, game } = await openSaving();
  const isShown = () => page.evaluate(() => document.getElementById('saveflash')?.hidden === false);
  // The warning is asked for while the dialog is open. It has to wait, for 5 seconds here, and
  // shows within a second after the dialog is closed.
  await page.evaluate(({ autosave }) => {
    const dialog = document.getElementById('modal');
    if (dialog) dialog.hidden = false;
    autosave.storageWarning();
  }, game);
  await page.clock.runFor(5000);
  expect(await isShown()).toBe(false);
  await page.evaluate(() => document.getElementById('modal')?.setAttribute('hidden', ''));
  await page.clock.runFor(1000);
  expect(await isShown()).toBe(true);
  expect(await page.textContent('#saveflash')).toMatch(/^⚠️ Браузер не сохраняет игру .*«Скачать сохранение»\.$/);
  await page.clock.runFor(9000);
  expect(await isShown()).toBe(false);
  // A second request stays silent, as the player has been told.
  await game.autosave.evaluate(({ storageWarning }) => storageWarning());
  await page.clock.runFor(5000);
  expect(await isShown()).toBe(false);
});
