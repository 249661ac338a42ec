/*
 * Plays a house under construction in the headquarters page and checks how time passes, when
 * questions and events stop it, what survives a reload, and how tabs and panels follow. The round
 * is built in the test process, changed as a test wishes, folded into its career and written as a
 * save, from which the page starts. From then on the page has a house of its own, which the
 * helpers read and change there. Time moves when a test lets the page's clock run. As the game
 * decides when something happens, several tests loop up to a limit and then check that what they
 * looked for did turn up.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../../../src/sim/records/project.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound, type Moment, type Wish } from '../rounds.ts';

const browser = inBrowser();

/**
 * Milliseconds that a month takes at speed 1. Higher speeds divide it: 9000 at speed 4, 4500 at
 * the 8 of fast-forward.
 */
const usualMonth = 36_000;

/** The screen of a house at the given moment, as its career opens on the next day. Time passes when the test says so. */
async function openSite(moment: Moment, wish: Wish = {}, change: Partial<Project> = {}) {
  const { player, world } = careerRound(moment, wish);
  // The change has to be in the player before the career is folded and written, or the page would
  // start without it.
  Object.assign(player, change);
  foldActiveProject(false);
  const page = await openHeadquarters(browser, writeCareer(world as World));
  return Object.assign(page, {
    look: () =>
      page.state.evaluate(({ session: { round } }) => {
        const { month, done, pending, spent, log } = round.player as Project;
        const { speed, ff, paused, act } = round;
        return { month, done, isAsked: Boolean(pending), spent, told: log.at(-1)?.m, speed, ff, paused, act };
      }),
    change: (change: Partial<Project>) =>
      page.state.evaluate(({ session: { round } }, change) => {
        Object.assign(round.player as Project, change);
      }, change),
    wait: (milliseconds: number) => page.clock.runFor(milliseconds),
    /** Presses without looking at what lies above. */
    press: (selector: string) => page.locator(selector).first().dispatchEvent('click'),
    /** Answers an open question, if there is one: the first of its options; a stage is not hurried. */
    answer: () =>
      page.evaluate(() => document.querySelector<HTMLElement>('#modal :is([data-o], [data-b="0"])')?.click()),
  });
}
test('a month takes as long as its speed says, and no time passes in a pause', async () => {
  const page = await openSite('building', { month: 6 });
  // An open question holds up the time, so it is answered before the clock runs. The result is the
  // number of months that passed in this stretch alone.
  const monthsIn = async (milliseconds: number) => {
    await page.answer();
    const { month } = await page.look();
    await page.wait(milliseconds);
    return (await page.look()).month - month;
  };
  expect(await monthsIn(usualMonth - 100)).toBe(0);
  // Together with the wait before, 36,100 ms have run: the month is over and the next one is 100
  // ms old.
  expect(await monthsIn(200)).toBe(1);
  // Pressing it again and again doesn't hold time up.
  let months = 0;
  for (let presses = 0; presses < 4; presses++) {
    await page.press('[data-speed="4"]');
    months += await monthsIn(5000);
  }
  // Four waits of 5000 ms are 20,000 ms, and a month takes 9000 at this speed. That makes two
  // months and about 0.22 of a third. If a press began the month anew, none would ever end within
  // 5000 ms.
  expect(months).toBe(2);
  await page.press('[data-btab="rating"]');
  expect(await page.isHidden('#bproj')).toBe(true);
  // More than three quarters of the month are left, at half speed.
  expect(await monthsIn(55_000)).toBe(0);
  // At half speed a month takes 72,000 ms. About 0.775 of it is left, which is 55,800 ms: 55,000
  // are too few, 56,000 are enough.
  expect(await monthsIn(1000)).toBe(1);
  await page.press('[data-btab="build"]');
  expect(await page.isHidden('#bhq')).toBe(true);
  await page.press('#pause');
  expect(await monthsIn(100_000)).toBe(0);
  expect(await page.textsOf('#pause')).toEqual(['▶ Resume']);
});

test('fast-forward runs to the next event, and to a question without a pause', async () => {
  // With the boost used up, no offer to hurry comes between; the next test looks at that one.
  const page = await openSite('building', { month: 6 }, { boostUsed: true });
  await page.press('[data-speed="2"]');
  const ends = new Set<string>();
  for (let i = 0; i < 60 && ends.size < 2; i++) {
    await page.press('#ff');
    expect(await page.look()).toMatchObject({ speed: 8, ff: true, paused: false });
    // At speed 8 one wait is one month, so the loop looks again after each.
    while ((await page.look()).ff) await page.wait(4500);
    const { speed, paused, isAsked, told, month } = await page.look();
    // The speed chosen before, 2, is back after the run. An event leaves the game paused, while a
    // question stops the time by itself and needs no pause on top.
    expect([speed, paused]).toEqual([2, !isAsked]);
    expect(await page.isHidden('#modal')).toBe(!isAsked);
    // The answer to the last question is no event of the month after it.
    if (!isAsked) expect(told).toBe(month);
    ends.add(isAsked ? 'question' : 'event');
    await page.answer();
  }
  // Both ways to end have to turn up within 60 runs, otherwise the checks above would have covered
  // just one of them.
  expect([...ends].sort()).toEqual(['event', 'question']);
});

test('an offer to hurry ends no fast-forward, and waits until the player has seen to an event', async () => {
  const page = await openSite('building', { month: 8 });
  const isOffered = () =>
    page.state.evaluate(({ session: { round } }) => (round.player as Project).pending?.id === 'boost');
  const months = new Set<string>();
  for (let i = 0; i < 40 && months.size < 2; i++) {
    // Its frame is always half finished, and nobody has asked yet.
    await page.change({ progress: 0.5, boostUsed: false });
    // Fast-forward is pressed only when it isn't running, as an offer may leave it on.
    if (!(await page.look()).ff) await page.press('#ff');
    await page.wait(4500);
    const { ff, paused, month } = await page.look();
    if (await isOffered()) {
      // The same month may bring an event as well. Then the game is paused and the offer stays out
      // of sight until the pause is over; in a quiet month it shows at once and fast-forward stays
      // on.
      months.add(paused ? 'eventful' : 'quiet');
      expect([ff, await page.isHidden('#modal')]).toEqual([!paused, paused]);
      if (paused) await page.press('#pause');
      expect(await page.isVisible('#modal [data-b="0"]')).toBe(true);
      await page.wait(usualMonth);
      // The open offer holds the month for as long as the player thinks, without switching
      // fast-forward off.
      expect(await page.look()).toMatchObject({ month, ff });
    }
    await page.answer();
  }
  expect([...months].sort()).toEqual(['eventful', 'quiet']);
});

test('closing the window loses no question, no month that has passed and no answer that was paid for', async () => {
  const page = await openSite('question');
  expect(await page.isVisible('#modal .decision')).toBe(true);
  await page.answer();
  let paid = 0;
  // Many an answer may be free, so questions are answered until one raises what was spent. The
  // inner loop lets months pass until somebody asks again.
  while (paid <= 0) {
    while (!(await page.look()).isAsked) await page.wait(usualMonth);
    const { spent } = await page.look();
    await page.answer();
    paid = (await page.look()).spent - spent;
  }
  const answered = await page.look();
  // No time passes between the paid answer and the reload, so the save must already hold it; there
  // is no later month that could write it.
  await page.reload();
  await page.enter();
  expect(await page.look()).toMatchObject({ month: answered.month, spent: answered.spent, act: 2 });
});

test('the country waits with a house that lacks its acts, also on the first day back', async () => {
  const page = await openSite('punchList');
  const months = () =>
    page.state.evaluate(({ session: { round } }) => {
      const { month, started = 0, phase } = round.player as Project;
      // The house counts its months from its own start, the world from an earlier one. Subtracting
      // the start makes the two comparable.
      return { phase, house: month, country: (round.world as World).month - started };
    });
  const before = await months();
  await page.state.evaluate(({ session: { round } }) => {
    Object.assign(round.player as Project, { idMissing: 3, handoverAsked: true });
  });
  await page.wait(usualMonth + 100);
  // One month passes on the clock, and the three missing acts add three more: 1 + 3 = 4. The
  // country has to live through the same four.
  const passed = before.house + 4;
  expect(await months()).toEqual({ phase: 'occupancy', house: passed, country: passed });
});

test('the result comes to its own round, also when the player has been away', async () => {
  const page = await openSite('moveIn');
  // The list lives in the page, where the recording screen below can add to it, and is read from
  // here through its handle.
  const results = await page.evaluateHandle(() => [] as string[]);
  await page.evaluate(
    ({ table, state, results }) => {
      // Takes the place of the real result screen and notes the mode of the round it was called
      // in.
      table.registerScreens({ showResult: () => void results.push(state.session.round.mode) });
    },
    { table: page.table, state: page.state, results },
  );
  for (let i = 0; i < 20 && !(await page.look()).done; i++) {
    await page.wait(usualMonth);
    await page.answer();
  }
  await page.modes.evaluate(({ goHome }) => goHome());
  await page.wait(5000);
  // The house is finished, but the player has gone home, so 5000 ms pass without a result. It
  // comes once after the return to the company.
  expect(await results.jsonValue()).toEqual([]);
  await page.modes.evaluate(({ switchMode }) => switchMode('company'));
  await page.wait(5000);
  expect(await results.jsonValue()).toEqual(['company']);
});

test('the result lies under no sheet of people that was open when the house was finished', async () => {
  const page = await openSite('moveIn');
  for (let i = 0; i < 20 && !(await page.look()).done; i++) await page.wait(usualMonth);
  // The finished house is on the screen for a moment.
  await page.table.evaluate(({ screens }) => screens.openStaffSheet());
  // A person's sheet is opened from the staff sheet, so two layers lie above the house when the
  // result arrives.
  await page.press('[data-person]');
  expect(await page.locator('.psheet').count()).toBe(1);
  await page.wait(2000);
  expect(await page.locator('.stage.final').count()).toBe(1);
  // The sheets have to be gone from the document, not merely covered by the result.
  expect(await page.locator('.staffsheet, .psheet').count()).toBe(0);
});

test('the tabs of the headquarters follow the company while the house is being built', async () => {
  const page = await openSite('building', { month: 6, company: 'new' }, { boostUsed: true });
  const tabs = () => page.textsOf('[data-btab]:not([hidden])');
  expect(await tabs()).toEqual([
    ...['🏗 Construction', '👥 People', '🗺 Map', '🔒 Development', '🔒 Software', '🔒 Regulations', '🏆 League'],
  ]);
  await page.state.evaluate(({ session: { career } }) => {
    // So many gigs open the locked tabs, but the tabs are looked at only after the next month has
    // passed.
    if (career) Object.assign(career.player, { gigsDone: 400 });
  });
  await page.focus('[data-btab="skills"]');
  await page.wait(usualMonth + 100);
  await page.answer();
  expect((await tabs()).join()).not.toContain('🔒');
  expect(await page.isVisible('[data-tab="sales"]')).toBe(true);
  // The tab had the focus before its lock fell, and must still have it after the change.
  expect(await page.evaluate(() => document.activeElement?.getAttribute('data-btab'))).toBe('skills');
  await page.press('[data-btab="skills"]');
  expect(await page.textsOf('.sections [aria-checked="true"]')).toEqual(['🎓 Development']);
  expect(await page.isVisible('#bhq')).toBe(true);
});

/**
 * The keys are the names that the round must report for a window of that width and height.
 */
const windows = { usual: [1366, 820], low: [1000, 540], compact: [700, 900] } as const;

test('every arrangement has all panels, and the window chooses it', async () => {
  const page = await openSite('building', { month: 6, company: 'new' });
  for (const [name, [width, height]] of Object.entries(windows)) {
    await page.setViewportSize({ width, height });
    // The new arrangement comes with the page's clock, which stands still unless it is let run.
    await page.wait(50);
    expect(await page.state.evaluate(({ session }) => session.round.arrangement)).toBe(name);
    for (const id of 'meters money mbar pstats pause goalline gpinfo phasebox city tools offpanel feed mg bhq'.split(
      ' ',
    )) {
      // Exactly one of each: a panel must neither get lost in a change of arrangement nor stay
      // behind in the old place.
      expect(await page.locator(`.stage.build #${id}`).count(), `${id}, ${name}`).toBe(1);
    }
    expect(await page.evaluate(() => document.documentElement.scrollWidth - innerWidth), name).toBeLessThanOrEqual(0);
  }
  // A young company has nothing to sell yet.
  expect(await page.isVisible('[data-tab="sales"]')).toBe(false);
});

test('a read line stays read, and a month takes the focus from nobody', async () => {
  const log = ['One', 'Two', 'Three', 'Four'].map((text) => ({ m: 6, text }));
  // Nobody asks the player anything so soon after the last question.
  const page = await openSite('building', { month: 6 }, { log, lastPop: 6, boostUsed: true });
  // The counter is absent when nothing is unread, which counts as 0.
  const unread = async () => Number((await page.textsOf('[data-tab="feed"] .count'))[0] ?? 0);
  const before = await unread();
  await page.press('#feed .fresh');
  expect(await unread()).toBe(before - 1);
  await page.press('#feed .readall');
  expect(await unread()).toBe(0);
  await page.focus('[data-speed="2"]');
  await page.wait(usualMonth + 100);
  expect(await page.evaluate(() => document.activeElement?.getAttribute('data-speed'))).toBe('2');
});
