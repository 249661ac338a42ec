/*
 * Opens the office tab in a browser page and checks which offices and things can be had, what a
 * move or a purchase does to the company, and how a look at another office differs from owning it.
 * The company is stored as a saved career; the page then gets a headquarters screen that draws
 * this tab alone, so that a redraw lands in the test's own function. The helpers read the company
 * and its news from the session inside the page. One test needs no page: it fills the session of
 * the test process itself and has to empty it afterwards.
 */
import { expect, test } from 'vitest';
import { session } from '../../../../src/ui/common/session.ts';
import { shownOffice } from '../../../../src/ui/hq/tabs/office.ts';
import type { Company } from '../../../../src/world/records/company.ts';
import { inBrowser } from '../../../page/browser.ts';
import { person, sampleWorld } from '../../../world/company/sample-company.ts';
import { foundedCompany } from '../headquarters-page.ts';

const browser = inBrowser();

/** The office of a company that has finished some houses: two make level 6, twenty the highest. */
async function openOffice(own: Partial<Company>, houses: number) {
  // The given fields are laid over the founded player, so a test names just what matters to it,
  // such as level and cash.
  const save = foundedCompany(({ player }) => Object.assign(player, own));
  const page = await browser.open({ storage: { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': save } });
  const modules = {
    state: await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    table: await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts'),
    office: await page.load<typeof import('../../../../src/ui/hq/tabs/office.ts')>('src/ui/hq/tabs/office.ts'),
    writer: await page.load<typeof import('../../../../src/base/write.ts')>('src/base/write.ts'),
  };
  // The modules are handles into the page. What is changed through them is the session that the
  // tab itself works with, not the one imported at the top.
  await page.evaluate(
    ({ state: { session }, table, office, writer, houses }) => {
      session.mode = 'company';
      // Round and career share one world object, so a purchase made through either shows in both.
      session.round = { mode: 'company', world: session.career };
      // The entries are alike because their number is what the tests vary: 2 for a small company,
      // 20 for one at the highest level.
      const history = Array.from({ length: houses }, () => ({ score: 8, profit: 100 }));
      Object.assign(session.career?.player as object, { history });
      // The running scene is stopped before its markup is replaced, and the wiring comes last,
      // when the new markup is in the document.
      const showHeadquarters = () => {
        office.stopOfficeScene();
        writer.write(document.getElementById('screen') as Element, office.renderOfficeTab());
        office.wireOfficeTab();
      };
      table.registerScreens({ showHeadquarters });
      showHeadquarters();
    },
    { ...modules, houses },
  );
  return {
    page,
    // What comes back is a copy made at the time of the call, so it has to be asked for again
    // after a press.
    company: () => modules.state.evaluate(({ session }) => session.career?.player as Company),
    news: () => modules.state.evaluate(({ session }) => session.career?.news.at(-1)?.text),
    text: async (selector: string) => ((await page.textContent(selector)) ?? '').trim().replace(/\s+/g, ' '),
    // Lists what can be pressed now. Offices and things carry their name in different data
    // attributes, and the fallback lets one helper serve both.
    open: (selector: string) =>
      page
        .locator(`${selector}:not(:disabled)`)
        .evaluateAll((found) => found.map(({ dataset }) => dataset.office ?? dataset.item)),
    // Buying takes two presses: the first opens a question at the thing, the second agrees to it.
    // Pressing the first alone costs nothing.
    async confirm(selector: string) {
      await page.click(selector);
      await page.click('.arm > b');
    },
  };
}

test('offices open with the level of the company and with its money; levels can be skipped', async () => {
  const small = await openOffice({ officeLvl: 3, cash: 5000 }, 2);
  // Money isn't what is missing here: 5000 would pay for office 4, which a company with 700 can
  // have below. Two houses make level 6, and that office asks for 10.
  expect(await small.open('[data-office]')).toEqual([]);
  expect([await small.text('[data-office="2"] > .num'), await small.text('[data-office="4"] > .lockt')]).toEqual([
    '✓',
    '🔒 lvl 10',
  ]);
  const office = await openOffice({ officeLvl: 2, cash: 700 }, 20);
  // Here it is the money that sets the limit. Office 7 can be pressed with the same twenty houses
  // and a cash of 5000, as a later test does, but not with 700.
  expect(await office.open('[data-office]')).toEqual(['3', '4', '5', '6']);
  await office.confirm('[data-office="5"]');
  // The move from 2 straight to 5 costs 260: 700 − 260 = 440.
  expect(await office.company()).toMatchObject({ officeLvl: 5, cash: 440 });
  expect(await office.news()).toContain('has moved: Floor in a business center');
});

test('a look at another office ends with the move there', async () => {
  const { page, text, confirm } = await openOffice({ officeLvl: 1, cash: 5000 }, 20);
  const title = () => text('.room h2');
  await page.click('[data-offpv="2"]');
  expect([await title(), await text('[data-offpv="2"]')]).toEqual(['👁 Office above the pharmacy', '👁 viewing']);
  await confirm('[data-office="2"]');
  await confirm('[data-office="3"]');
  // The title has lost its eye and names office 3, so the look at office 2 didn't outlive the
  // moves.
  expect(await title()).toBe('Attic by the station');
  await page.click('[data-offpv="7"]');
  // Level 0 stands for no preview and brings back the company's own office.
  await page.click('.room [data-offpv="0"]');
  expect(await title()).toBe('Attic by the station');
});

test('a full office takes no new things, but better ones', async () => {
  // Two kinds of things fill an office of level 1. The lounge has level 2 already, so levels take
  // up no room.
  const office = await openOffice({ officeLvl: 1, cash: 5000, items: { coffee: 1, lounge: 2 } }, 20);
  expect(await office.open('[data-item]')).toEqual(['coffee', 'lounge']);
  expect(await office.text('[data-item="model"] .num')).toBe('no room left');
  await office.page.click('[data-item="lounge"]');
  expect(await office.text('.arm > b')).toBe('Upgrade · Ŧ12M');
  await office.page.click('.arm > b');
  // The better lounge costs 12, 5000 − 12 = 4988, and takes the place of the old one. At level 3
  // it can't be pressed any more.
  expect(await office.company()).toMatchObject({ cash: 4988, items: { coffee: 1, lounge: 3 } });
  expect(await office.open('[data-item]')).toEqual(['coffee']);
});

test('what closes between the two presses is not bought', async () => {
  const office = await openOffice({ officeLvl: 2, cash: 5000 }, 20);
  await office.page.click('[data-office="7"]');
  const state =
    await office.page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  // The houses vanish without a redraw, so the question about office 7 is still open. Its second
  // press has to check the level again instead of relying on what was true at the first.
  await state.evaluate(({ session }) => Object.assign(session.career?.player as object, { history: [] }));
  await office.page.click('.arm > b');
  await office.confirm('[data-item="server"]');
  expect(await office.company()).toMatchObject({ officeLvl: 2, cash: 5000, items: {} });
});

test('another office shows as much of the company as fits in', () => {
  const staff = ['a', 'b', 'c', 'd', 'e'].map((id) => person(id, 'pm', 30));
  session.career = sampleWorld({ officeLvl: 2, staff, items: { coffee: 1, model: 2, library: 1 } });
  const shown = (level: number) => {
    // The preview level belongs to the session, so it stays until the next call sets it. The last
    // call below leaves it at 0.
    session.headquarters.previewLevel = level;
    const { officeLvl, staff = [], items = {} } = shownOffice() ?? {};
    return [officeLvl, staff.length, Object.keys(items)];
  };
  expect(shown(7)).toEqual([7, 5, ['coffee', 'model', 'library']]);
  // Three of the five people and the first two of the three things fit in, in the order the
  // company has them. A bigger office adds nothing the company lacks.
  expect(shown(1)).toEqual([1, 3, ['coffee', 'model']]);
  expect(shown(0)).toEqual([2, 5, ['coffee', 'model', 'library']]);
  // The session is shared by whatever runs in this process, so the sample company must not stay
  // behind.
  session.career = undefined;
});

test('the question below an office hides no other one, and nothing slips away from under the pointer', async () => {
  const { page, text } = await openOffice({ officeLvl: 1, cash: 700 }, 20);
  await page.click('[data-office="2"]');
  const question = await page.locator('.arm').boundingBox();
  const next = await page.locator('[data-office="3"]').boundingBox();
  if (!question || !next) throw new Error('Both must be on the page.');
  // The one pixel of tolerance allows for boxes that don't end on whole pixels.
  expect(question.y + question.height).toBeLessThanOrEqual(next.y + 1);

  // Pressed near its lower edge, the next office would no longer be there if the room closed at once.
  await page.mouse.click(next.x + 20, next.y + next.height - 4);
  // A single press closed the question at office 2 and opened the one at office 3.
  expect(await text('[data-office="3"] > .arm > b')).toBe('Move · Ŧ90M');
});
