/*
 * Plays through the staff sheet and the sheet of one person in a browser page, then checks a few
 * pure helpers without a page. The browser tests begin with openTeam, which seeds localStorage
 * with a founded company, switches the live session to company mode and opens the sheet. From
 * there a test presses what a player would press and compares the text on the screen with the
 * company read back from the session. Many buttons take two presses, a first that arms a question
 * and a second on its answer, so the order of clicks matters.
 */
import type { JSHandle } from 'playwright-core';
import { expect, test } from 'vitest';
import { withOwnIds } from '../../../../src/base/own-ids.ts';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { expectedGain, smallDelta } from '../../../../src/ui/hq/people/person-gains.ts';
import { deptEffectLine } from '../../../../src/ui/hq/people/team-panels.ts';
import { starProgress } from '../../../../src/world/company/staff.ts';
import { teamPower } from '../../../../src/world/company/team-power.ts';
import type { Company } from '../../../../src/world/records/company.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { type GamePage, inBrowser } from '../../../page/browser.ts';
import { person, sampleCompany } from '../../../world/company/sample-company.ts';
import { foundedCompany } from '../headquarters-page.ts';

const browser = inBrowser();

/**
 * What a browser test holds on to: the page, a handle on the live session module and shortcuts for
 * both. company() sends back a serialised copy, so a company read before a click keeps its old
 * cash and staff and can be compared with a later one.
 */
interface Team {
  page: GamePage;
  state: JSHandle<typeof import('../../../../src/ui/common/session.ts')>;
  company(): Promise<Company>;
  /** Changes the company and draws the sheet anew. */
  change(own: object): Promise<void>;
  text(selector: string): Promise<string>;
  /** Both presses. */
  confirm(selector: string): Promise<void>;
}

/** A founded company with the sheet of its people open. Four houses make it a company of level 10. */
async function openTeam(own: Partial<Company> = {}, houses = 4, size = {}): Promise<Team> {
  const save = foundedCompany(({ player }) => Object.assign(player, { officeLvl: 2, rp: 20, ...own }));
  const page = await browser.open({
    ...size,
    storage: { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': save },
  });
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  const table = await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts');
  // Both modules cross over as handles, so the callback changes the page's own session and not a
  // copy of it. The history has to be in place before the sheet is opened, since nothing here
  // redraws it afterwards.
  await page.evaluate(
    ({ state: { session }, table: { screens }, houses }) => {
      const { career } = session;
      session.mode = 'company';
      session.round = { mode: 'company', world: career };
      const history = Array.from({ length: houses }, () => ({ score: 8, profit: 100 }));
      Object.assign(career?.player as object, { history });
      screens.openStaffSheet();
    },
    { state, table, houses },
  );
  const text = async (selector: string) => ((await page.textContent(selector)) ?? '').trim().replace(/\s+/g, ' ');
  return {
    page,
    state,
    text,
    // Object.assign is shallow: a given history or items replaces the whole old value. The
    // argument is serialised on its way into the page, so it can hold plain data but no functions.
    change: (own) =>
      page.evaluate(
        ({ state: { session }, table: { screens }, own }) => {
          Object.assign(session.career?.player as object, own);
          screens.openStaffSheet();
        },
        { state, table, own },
      ),
    company: () => state.evaluate(({ session }) => session.career?.player as Company),
    // The answer is looked up in the whole page and the first match is pressed, so no other
    // question may be armed at the same time.
    async confirm(selector) {
      await page.click(selector);
      await page.click('.arm > b');
    },
  };
}

const openFirst = ({ page }: Team) => page.click('[data-person] >> nth=0');

test('a hire costs its fee, moves the card and waits for the digest', async () => {
  const team = await openTeam();
  const before = await team.company();
  const [candidate] = before.cands;
  const card = `[data-hire="${candidate?.id}"]`;
  // The first number in the terms is the fee. Without one this becomes NaN, and the comparison
  // with the button's text below fails.
  const fee = Number((await team.text(`${card} .terms > .num`)).match(/[\d.]+/)?.[0]);
  await team.page.click(card);
  expect(await team.text(`${card} .arm > b`)).toBe(`Hire · Ŧ${fee}M`);
  await team.page.click(`${card} .arm > b`);
  const after = await team.company();
  expect([after.staff.at(-1)?.id, after.cands.length, after.cash]).toEqual([candidate?.id, 3, before.cash - fee]);
  expect(await team.page.locator(`[data-person="${candidate?.id}"]`).count()).toBe(1);
  // The keyboard goes on with the next candidate.
  expect(await team.page.evaluate(() => document.activeElement?.getAttribute('data-hire'))).toBe(before.cands[1]?.id);
  const world = (await team.state.evaluate(({ session }) => session.career)) as World;
  expect(world.newsQ?.at(-1)).toMatchObject({ kind: 'staff', mine: true });
  expect(world.newsQ?.at(-1)?.text).toContain(`has hired ${candidate?.name}, `);
});

test('the question stands beside its card and in sight, wherever the card is', async () => {
  const { page } = await openTeam({}, 4, { width: 960, height: 600 });
  const cards = page.locator('[data-hire], [data-recruit]');
  expect(await cards.count()).toBeGreaterThan(4);
  for (let i = 0; i < (await cards.count()); i++) {
    const card = cards.nth(i);
    await card.click();
    // Both boxes are measured after the press, because click() may scroll the card into view first
    // and the boxes are relative to the window.
    const [facts, question] = [await card.boundingBox(), await card.locator('.arm').boundingBox()];
    if (!facts || !question) throw new Error('Nothing asks.');
    // One pixel of overlap is allowed for fractions of pixels. For a card from y 100 with height
    // 80, a question counts as below from 179 on, and as above if it ends at 101 or higher up.
    const isBelow = question.y >= facts.y + facts.height - 1;
    const isAbove = question.y + question.height <= facts.y + 1;
    expect([i, isBelow || isAbove, question.y >= 0, question.y + question.height <= 600]).toEqual([
      i,
      true,
      true,
      true,
    ]);
  }
});

test('a full office says so, and nobody gets in', async () => {
  const team = await openTeam({ officeLvl: 1 });
  expect(await team.text('.sheethead')).toContain('3 / 3 seats');
  await team.page.click('[data-hire] >> nth=0');
  expect(await team.text('[data-hire] .arm.no > b')).toBe('The office is full');
  await team.page.click('[data-hire] .arm > b');
  expect((await team.company()).staff).toHaveLength(3);
  expect(await team.page.locator('[data-poach]:not(:disabled)').count()).toBe(0);
  expect(await team.page.locator('.staffsheet .warnt', { hasText: 'office is full' }).count()).toBe(2);
});

test("rivals' stars are for companies with a house; a star is asked once a month", async () => {
  const team = await openTeam({}, 0);
  expect(await team.page.locator('[data-poach]').count()).toBe(0);
  await team.change({ history: [{ score: 8, profit: 100 }] });
  const { cash } = await team.company();
  // The id is read once and put into the selector, so that the later checks follow this card even
  // if the sheet is drawn in another order.
  const card = `[data-poach="${await team.page.getAttribute('[data-poach] >> nth=0', 'data-poach')}"]`;
  await team.confirm(card);
  // Whether the star accepts is left open: the cash has to fall by at least 2, and the check at
  // the end takes either answer.
  expect((await team.company()).cash).toBeLessThanOrEqual(cash - 2);
  // The answer stands where the card was, whatever it is.
  expect(await team.page.locator(`${card}:not(:disabled)`).count()).toBe(0);
  expect(await team.page.locator('.person:disabled .terms > em').allTextContents()).toEqual([
    expect.stringMatching(/^(offer refused|now on your team)$/),
  ]);
});

test('a search brings other people and keeps the place in the sheet', async () => {
  const team = await openTeam();
  const ids = async () => (await team.company()).cands.map(({ id }) => id);
  const before = await ids();
  await team.page.click('.staffsheet summary >> nth=0');
  await team.page.focus('[data-recruit="fair"]');
  const place = () => team.page.evaluate(() => document.querySelector('.staffsheet')?.scrollTop);
  const scrolled = await place();
  // The first Enter arms the question and the second answers it. That works only while the focus
  // stays on this button between the two.
  await team.page.keyboard.press('Enter');
  await team.page.keyboard.press('Enter');
  const after = await ids();
  expect([after.length, after.filter((id) => before.includes(id))]).toEqual([6, []]);
  expect(await team.page.evaluate(() => document.activeElement?.getAttribute('data-recruit'))).toBe('fair');
  // An absent attribute reads as null, so this group has to be folded after the sheet was drawn
  // anew.
  expect(await team.page.getAttribute('.staffsheet details >> nth=0', 'open')).toBeNull();
  expect(scrolled).toBeGreaterThan(0);
});

test('a course shows what it brought, once, and is the only one until the next house', async () => {
  const team = await openTeam();
  await openFirst(team);
  await team.page.click('[data-ptrain="intern"]');
  // The promise is read while the question is armed. The i in it then takes the press back, so
  // that confirm starts from a card without a question.
  const promise = await team.text('[data-ptrain="intern"] .arm > b');
  await team.page.click('[data-ptrain="intern"] .arm > i');
  await team.confirm('[data-ptrain="intern"]');
  const gain = await team.text('.psheet .gain');
  expect(gain).toMatch(/^▲ Quality \+\d, Comfort \+\d$/);
  // slice(2) drops the triangle and its blank: '▲ Quality +2, Comfort +1' has to have been
  // promised as 'Train: quality +2, comfort +1 · Ŧ2M'.
  expect(promise).toBe(`Train: ${gain.slice(2).toLowerCase()} · Ŧ2M`);
  expect(await team.text('.psheet .pbars')).toMatch(/Quality\s*\d+ \+\d/);
  const [trained] = (await team.company()).staff;
  expect(trained).toMatchObject({ trained: 'intern', busy: 2 });
  expect(await team.page.evaluate(() => localStorage.getItem('morvane.career'))).toContain('"trained":"intern"');
  const bar = team.page.locator('.psheet .pbar > i').first();
  await expect.poll(() => bar.evaluate((line) => line.style.width)).toBe(`${trained?.st.q}%`);
  expect(await team.page.locator('[data-ptrain]').count()).toBe(0);
  expect(await team.text('.taken')).toContain('Away at the start of the next project: 2 mo.');
  await team.page.click('[data-pmove="qc"]');
  expect(await team.page.locator('.psheet .gain').count()).toBe(0);
  await team.page.click('.psheet .foot [data-close]');
  expect(await team.text('[data-person] >> nth=0')).toContain('away: 2 mo.');
});

test('a free course needs its room in the office and costs nothing', async () => {
  const team = await openTeam();
  await openFirst(team);
  expect(await team.page.locator('[data-ptrain="norms"]').count()).toBe(0);
  await team.page.click('.psheet .foot [data-close]');
  await team.change({ items: { library: 2 }, cash: 200 });
  await openFirst(team);
  expect(await team.text('.psheet .hint.warnt')).toContain('At least Ŧ200M');
  // Every level of the room is a lesson; whoever knows something already learns less in it.
  expect(await team.text('[data-ptrain="norms"] .up')).toBe('documents +4');
  await team.confirm('[data-ptrain="norms"]');
  // toMatchObject also compares the length of an array, so the two empty objects stand for two
  // more people about whom nothing is asked.
  expect(await team.company()).toMatchObject({ cash: 200, staff: [{ trained: 'norms' }, {}, {}] });
});

test('two skills are enough; a skill that the company may no longer have is refused', async () => {
  const team = await openTeam();
  await openFirst(team);
  await team.confirm('[data-pperk="negotiator"]');
  expect(await team.text('.psheet .gain')).toBe('★ Negotiator: GC disruptions −4%');
  await team.page.click('[data-pperk="coach"]');
  // The houses vanish behind the armed question without a redraw. The button is still there to
  // press, so the skill can be refused only by a check made at the second press.
  await team.state.evaluate(({ session }) => Object.assign(session.career?.player as object, { history: [] }));
  await team.page.click('[data-pperk="coach"] .arm > b');
  expect((await team.company()).staff[0]?.perks).toEqual(['negotiator']);
  // The second skill is put in directly; the transfer after it serves to draw the sheet again,
  // with two skills and no more on offer.
  await team.state.evaluate(({ session }) => session.career?.player.staff[0]?.perks.push('coach'));
  await team.page.click('[data-pmove="pm"]');
  expect([await team.page.locator('.has').count(), await team.page.locator('[data-pperk]').count()]).toEqual([2, 0]);
});

test('while a house is being built people change departments, but learn nothing', async () => {
  const team = await openTeam();
  await team.state.evaluate(({ session }) => {
    const active = { plot: { city: 'novo' }, workMonths: 20, month: 3, progress: 0.1 };
    Object.assign(session.career?.player as object, { active });
  });
  await openFirst(team);
  expect(await team.text('.psheet > .panel > .warnt')).toContain("You're building");
  expect(await team.page.locator('.psheet .opt:not(:disabled)').count()).toBe(0);
  await team.page.click('[data-pmove="legal"]');
  expect(await team.page.getAttribute('[data-pmove="legal"]', 'aria-checked')).toBe('true');
});

test('a transfer outlives a window that is closed right after it', async () => {
  const team = await openTeam();
  await openFirst(team);
  const leave = () => team.page.evaluate(() => dispatchEvent(new Event('pagehide')));
  // What the sheet itself was going to save is no longer waiting.
  await leave();
  await team.page.click('[data-pmove="legal"]');
  await leave();
  const { player } = await team.page.evaluate(() => JSON.parse(localStorage.getItem('morvane.career') ?? ''));
  expect(player.staff[0].dept).toBe('legal');
});

test('whoever is let go takes a month of pay, after a yes', async () => {
  const team = await openTeam({ cash: 200 });
  await openFirst(team);
  await team.page.click('[data-pfire]');
  await team.page.click('.ask [data-a="0"]');
  expect(await team.page.locator('.psheet').count()).toBe(1);
  await team.page.click('[data-pfire]');
  await team.page.click('.ask [data-a="1"]');
  await team.page.waitForSelector('.psheet', { state: 'detached' });
  const { staff, cash } = await team.company();
  expect(staff).toHaveLength(2);
  expect(cash).toBeLessThan(200);
});

test('Escape means no to a question, and closes the sheets below it one by one', async () => {
  const team = await openTeam();
  // By keyboard: a first press in the sheet below still waits for its second one.
  for (const selector of ['[data-recruit]', '[data-person]', '[data-pfire]']) {
    await team.page.locator(selector).first().press('Enter');
  }
  // Each call presses Escape once and counts what is left. Of the question and the two sheets 2,
  // then 1, then 0 remain, and the search armed at the bottom takes no press of its own.
  const layers = async () => {
    await team.page.keyboard.press('Escape');
    return team.page.locator('.ask, .staffsheet, .psheet').count();
  };
  expect(await team.page.locator('.ask').count()).toBe(1);
  expect([await layers(), await layers()]).toEqual([2, 1]);
  expect((await team.company()).staff).toHaveLength(3);
  expect(await layers()).toBe(0);
});

test('a press beside the sheet closes it; a hand that selects text and ends there does not', async () => {
  const { page } = await openTeam();
  const sheets = page.locator('.staffsheet');
  await page.hover('.staffsheet h2');
  await page.mouse.down();
  // The button goes down on the heading and up beside the sheet. A browser then sends the click to
  // the common ancestor of both places, so the target of the click alone can't tell this from a
  // press beside the sheet.
  await page.mouse.move(3, 300, { steps: 3 });
  await page.mouse.up();
  expect(await sheets.count()).toBe(1);
  await page.mouse.click(3, 300);
  expect(await sheets.count()).toBe(0);
});

test('on a small window the sheet shows one part at a time', async () => {
  const team = await openTeam({}, 4, { width: 700 });
  expect(await team.page.locator('.subtabs > button').allInnerTexts()).toEqual([
    'Team 3',
    'Hiring 4',
    'Departments',
    'Stars',
  ]);
  await team.page.click('[data-sub="hire"]');
  expect(await team.page.locator('[data-person]').count()).toBe(0);
  await team.confirm('[data-hire] >> nth=0');
  expect((await team.company()).staff).toHaveLength(4);
});

test.each([
  [50.4, 50, 0.4],
  [50.5, 50.4, 1],
  [56, 44.2, 12],
  [50.04, 50, 0],
])('%d after %d is a gain of %d', (now, before, gain) => {
  expect(smallDelta(now, before)).toBe(gain);
});

// Five times the skill gives the points: 34 makes 170, halfway between the two ends. The level is
// fixed at 2 so that the upper end counts as the end of this level and not as the start of the
// next.
test('the way to the next star begins and ends with it', () => {
  // 137.5 points are the lower end of level 2, 202.5 that of level 3.
  expect([27.5, 34, 40.5].map((skill) => starProgress({ st: person('a', 'pm', skill).st, lvl: 2 }))).toEqual([
    0, 0.5, 1,
  ]);
  expect(starProgress(person('b', 'pm', 80))).toBe(1);
});

test('effects of departments and courses in words', () => {
  const company = sampleCompany({ staff: [person('a', 'design', 73)] });
  const team = teamPower(company);
  inLanguage('en', () => {
    expect(deptEffectLine('design', team)).toBe('50% fewer clashes, in-house BIM');
    expect(deptEffectLine('fin', team)).toBe('bank rate lower by 0 pp (nobody there)');
    expect(expectedGain(company, person('b', 'pm', 0), 'conf')).toBe('looks +3, technology +4, documents +2');
    expect(expectedGain(company, person('b', 'pm', 60), 'conf')).toBe('looks +2, technology +2, documents +1');
    expect(expectedGain(company, person('b', 'pm', 100), 'vacation')).toBe('speed +5%');
  });
  inLanguage('de', () => expect(expectedGain(company, person('b', 'sales', 0), 'sales')).toBe('Optik +10'));
});

test('copies of a portrait share no ids', () => {
  const drawing = '<svg><clipPath id="av1c"/><g clip-path="url(#av1c)"/><use href="#av1c"/></svg>';
  // Collects the distinct ids of a copy and joins them with commas. A reference that kept the old
  // id would give something like 'av1c-1,av1c', which the anchored patterns below refuse.
  const [first = '', second = ''] = [withOwnIds(drawing), withOwnIds(drawing)].map((copy) =>
    [...new Set(copy.match(/av1c[\w-]*/g))].join(),
  );
  expect(first).toMatch(/^av1c-\d+$/);
  expect(second).toMatch(/^av1c-\d+$/);
  expect(first).not.toBe(second);
});
