/*
 * Tests the tabs of the building site that belong to the company's software, in a browser and over
 * several months. openTab prepares a career with the chosen tools and a long chat, saves it, opens
 * the page on the wanted tab and adds two helpers to it, one for pressing and one for letting a
 * month pass. The tests then compare a tab before and after such a month, including where the
 * reader had scrolled to.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import type { Stack } from '../../../../src/sim/records/software.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { inBrowser } from '../../../page/browser.ts';
import { openHeadquarters } from '../../hq/headquarters-page.ts';
import { careerRound } from '../rounds.ts';

const browser = inBrowser();

/** The building site of a company with this software and a full chat, and the tab that is open on it. */
async function openTab(tools: Partial<Stack>, tab: string, company: 'new' | 'grown' = 'grown') {
  const save = inLanguage('en', () => {
    const { player, world, ph } = careerRound('building', { month: 12, company });
    // Forty messages make the list longer than its window; without that there would be nothing to
    // scroll.
    ph.chat = Array.from({ length: 40 }, (_, i) => ({ who: 'gp', text: `Message ${i}` }));
    // Only the named tools are replaced, the others stay as the round has them. This must happen
    // before the save is written.
    Object.assign(player.plan.tools, tools);
    foldActiveProject(false);
    return writeCareer(world as World);
  });
  const page = await openHeadquarters(browser, save);
  /** Presses even where a question lies above. */
  const press = (selector: string) => page.locator(selector).dispatchEvent('click');
  await press(`[data-tab="${tab}"]`);
  // The helpers are put on the page object itself, so the tests use them next to Playwright's own
  // methods.
  return Object.assign(page, {
    press,
    /** A month with two new remarks in it, so that the site has something to say. */
    pass: () =>
      page.evaluate(
        ([{ session }, { screens }]) => {
          const house = session.round.player as Project;
          house.foundDefects += 2;
          // A pending question is dropped and the dialogs are hidden before the tick, so that
          // months can follow each other without anyone answering.
          house.pending = null;
          for (const dialog of document.querySelectorAll<HTMLElement>('.modal')) dialog.hidden = true;
          screens.monthTick();
        },
        [page.state, page.table] as const,
      ),
  });
}

test('whoever reads the last message sees the next one; whoever reads further up stays there', async () => {
  const page = await openTab({ mobile: 'kontur' }, 'phone');
  const feed = page.locator('#phone .c1-feed');
  const toEnd = async () => {
    // Lets timers of up to 50 ms in the page run first, then measures what is left below: 1000
    // high, 300 visible and scrolled to 700 gives 0.
    await page.clock.runFor(50);
    return feed.evaluate((list) => list.scrollHeight - list.clientHeight - list.scrollTop);
  };
  const last = () => feed.locator('> *').last().textContent();
  const before = await last();
  expect(await toEnd()).toBeLessThan(2);
  await page.pass();
  expect(await last()).not.toBe(before);
  expect(await toEnd()).toBeLessThan(2);

  await feed.evaluate((list) => {
    // The event comes only after scrollBy has returned, so the listener is set first and the
    // promise awaited. Otherwise the next month could pass before the page knew that the reader
    // had moved.
    const isNoticed = new Promise((resolve) => list.addEventListener('scroll', resolve, { once: true }));
    list.scrollBy(0, -200);
    return isNoticed;
  });
  // A handle to one particular message, the first whose top edge lies below that of the list; its
  // place is compared again later.
  const reading = await feed.evaluateHandle((list) =>
    [...list.children].find((message) => message.getBoundingClientRect().top > list.getBoundingClientRect().top),
  );
  // In the list: what stands above it may take another line.
  const place = () =>
    reading.evaluate((message) => {
      const [own = 0, list = 0] = [message, message?.parentElement].map((part) => part?.getBoundingClientRect().top);
      return own - list;
    });
  const top = await place();
  for (let i = 0; i < 3; i++) await page.pass();
  // Three months have added messages below, yet the one being read may move by less than two
  // pixels.
  expect(Math.abs((await place()) - top)).toBeLessThan(2);
  expect(await toEnd()).toBeGreaterThan(200);

  // Going to the other view and back counts as a fresh look, so the chat is at its end again.
  await page.press('#phone [data-dsh-f="mon:app"]');
  await page.press('#phone [data-dsh-f="mon:chat"]');
  expect(await toEnd()).toBeLessThan(2);
});

test('without an app on the site, its tab says what to buy, and nothing else', async () => {
  const page = await openTab({ mobile: 'chat' }, 'phone');
  const card = await page.textsOf('#phone');
  expect(card[0]).toContain('Buy site monitoring');
  await page.pass();
  // A month with new remarks must leave this tab unchanged, because without an app nothing is
  // reported here.
  expect(await page.textsOf('#phone')).toEqual(card);
});

test('a company too young for an app is told when it can have one', async () => {
  const page = await openTab({ mobile: 'chat' }, 'phone', 'new');
  const [card] = await page.textsOf('#phone');
  expect(card).toContain('level 7');
  expect(card).not.toContain('Buy site monitoring');
  // It grows while the tab is open.
  await page.state.evaluate(({ session: { career } }) => {
    // Enough finished gigs to lift the company above the required level. The change alone draws
    // nothing; the month after it has to refresh the tab.
    if (career) Object.assign(career.player, { gigsDone: 400 });
  });
  await page.pass();
  expect((await page.textsOf('#phone'))[0]).toContain('Buy site monitoring');
});

test('each screen shows the month that has just passed', async () => {
  // Each tab gets a tool of the same maker, so that all five draw a screen. Note that the tool is
  // called id but its tab idd.
  const page = await openTab({ sod: 'orvix', ksp: 'orvix', qc: 'orvix', id: 'orvix', mobile: 'orvix' }, 'docs');
  for (const id of ['docs', 'ksp', 'qc', 'idd', 'phone']) {
    await page.press(`[data-tab="${id}"]`);
    expect(await page.isVisible(`#${id} .s4`), id).toBe(true);
    const before = await page.innerHTML(`#${id}`);
    await page.pass();
    // The id is passed along as the message, so a failure tells which tab stood still.
    expect(await page.innerHTML(`#${id}`), id).not.toBe(before);
  }
});
