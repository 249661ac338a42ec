/*
 * Opens sections of the headquarters in a browser, over a house still under construction, and
 * checks what appears, what closes and which calls reach the building site. openSite loads a saved
 * career, registers functions that write down their calls in place of the site's screens, and
 * starts a round on the career's active house. The tests open sections through show and read the
 * calls through heard, which empties the list, so the order of their steps matters.
 */
import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';
import { savesOf } from '../../world/saving/careers.ts';
import { openHeadquarters } from './headquarters-page.ts';

const browser = inBrowser();

/** A house in the middle of its construction, on a screen that only has a place for sections. */
async function openSite(hasSlot = true) {
  const [save = ''] = savesOf(3, [40]);
  const page = await openHeadquarters(browser, save);
  // The list lives in the page, because the functions that write to it run there. The handle lets
  // later evaluations reach the same array.
  const calls = await page.evaluateHandle(() => [] as string[]);
  await page.evaluate(
    ({ state: { session }, table, calls, hasSlot }) => {
      const note = (name: string) => () => void calls.push(name);
      table.registerScreens({
        startClock: note('clock'),
        stopFastForward: note('normal speed'),
        refreshBuildPanels: note('panels'),
        showBuildSection: (section) => void calls.push(`tab ${section}`),
        drawConstructionScreen() {},
      });
      const { career } = session;
      const screen = document.getElementById('screen');
      if (!career?.player.active || !screen) throw new Error('Nothing is being built.');
      // With a slot the section opens inside #bhq. Without one the screen is empty, and the
      // overlay has to bring its own element, #hqover.
      screen.innerHTML = hasSlot ? '<div id="meters"></div><section id="bhq" hidden></section>' : '';
      session.round = { mode: 'company', act: 2, world: career, player: career.player.active, ff: true, speed: 8 };
      // The round holds a timer as a running one would, but its callback does nothing, so no time
      // passes by it.
      session.round.timer = setInterval(() => {}, 1e6);
    },
    { state: page.state, table: page.table, calls, hasSlot },
  );
  // Reading takes everything out of the list, so each answer covers just the calls since the one
  // before.
  const heard = async () => (await calls.evaluate((list) => list.splice(0))).join(', ');
  const show = (section: 'map' | 'rating' | 'skills' | 'office') =>
    page.table.evaluate(({ screens }, section) => screens.showHeadquarters(section), section);
  return { page, heard, show };
}

test('a section opens over the building site, and only its opening and closing touch the clock', async () => {
  const { page, heard, show } = await openSite();
  await show('rating');
  expect(await heard()).toBe('tab rating, normal speed, clock');
  // Nothing has really stopped it here. Fast-forward is not slowed down by a section.
  const pace = () => page.textsOf('.overbar > span > .muted');
  expect(await pace()).toEqual(['']);
  await page.state.evaluate(({ session: { round } }) => Object.assign(round, { ff: false }));
  await show('skills');
  expect(await pace()).toEqual(['· at HQ ×0.5']);
  expect(await page.textsOf('#bhq .lockbox > h2')).toContain('🔒 Between projects');
  // Going from rating to skills leaves the clock and the speed alone, since a section was already
  // open.
  expect(await heard()).toBe('tab skills');
  await page.evaluate(() => document.querySelector<HTMLElement>('.overbar [data-over="build"]')?.click());
  expect(await heard()).toBe('clock, tab build, panels');
  expect(await page.isHidden('#bhq')).toBe(true);
});

test('the map begins at the house, and its markers choose other cities', async () => {
  const { page, show } = await openSite();
  await show('map');
  const [home] = await page.textsOf('#bhq .towncol h2');
  // The other city must differ from the home city, or the click would change nothing: kamen if
  // home is Fjordholm, otherwise fjord.
  const other = home === 'Fjordholm' ? 'kamen' : 'fjord';
  await page.locator(`#bhq [data-city="${other}"]`).dispatchEvent('click');
  expect(await page.textsOf('#bhq .towncol h2')).not.toEqual([home]);
  await show('rating');
  await show('map');
  // The city chosen before is forgotten once the map is left, and the home city is back.
  expect(await page.textsOf('#bhq .towncol h2')).toEqual([home]);
  expect(await page.locator('#bhq .lot button:enabled').count()).toBe(0);
});

test('the office keeps to its column', async () => {
  const { page, show } = await openSite();
  await show('office');
  // The rectangles come in document order, not in the order of the selector, so the canvas has to
  // stand before the column in the page.
  const [room, moves] = await page
    .locator('#officecv, .offtab > .stack')
    .evaluateAll((all) => all.map((part) => part.getBoundingClientRect()).map(({ left, right }) => ({ left, right })));
  expect(room?.right).toBeLessThanOrEqual(moves?.left ?? 0);
});

test('without a place on the screen the section takes the whole page', async () => {
  const { page } = await openSite(false);
  await page.table.evaluate(({ screens }) => screens.openHeadquartersOverlay('rating'));
  expect(await page.getAttribute('body', 'class')).toContain('overon');
  expect(await page.textsOf('#hqover .hqtabs > [aria-checked="true"]')).toEqual(['🏆 League']);
  await page.click('#hqover .hqtabs > [data-over="build"]');
  expect(await page.locator('#hqover').count()).toBe(0);
  expect(await page.getAttribute('body', 'class')).not.toContain('overon');
});

test('nothing opens over a finished house: the headquarters come instead', async () => {
  const { page, show } = await openSite();
  await show('rating');
  await page.state.evaluate(({ session: { round } }) => {
    if (round.player) Object.assign(round.player, { done: true });
  });
  await show('rating');
  expect(await page.locator('#screen > .hqtop').count()).toBe(1);
  // The round must not remember the section either. A missing value becomes null here, so both
  // count as closed.
  expect(await page.state.evaluate(({ session }) => session.round.overlaySection ?? null)).toBeNull();
});
