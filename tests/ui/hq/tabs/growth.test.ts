/*
 * Checks the skills and software sections of the headquarters by pressing through them in a
 * browser page. A company is built as a save, opened in the wanted section, and judged twice: by
 * the texts on the page and by the career that kept() returns. A purchase takes two presses, the
 * first to arm a card and the second to confirm, and several tests look at what may happen in
 * between. Help opens on a timer, so those tests move the page's clock forward by hand instead of
 * waiting.
 */
import { expect, test } from 'vitest';
import type { World } from '../../../../src/world/records/world.ts';
import { inBrowser } from '../../../page/browser.ts';
import { foundedCompany, type HeadquartersPage, openHeadquarters } from '../headquarters-page.ts';

const browser = inBrowser();

/**
 * Matches the whole heading, not a part of it. The result is a selector for the branch itself, so
 * callers can append child selectors to it.
 */
const branch = (name: string) => `.branch:has(h3:text-is("${name}"))`;

/** A company of level 8 that has seen the help, with whatever the test gives it. */
const grownCompany = (fields: Partial<World['player']>): string =>
  foundedCompany((world) => Object.assign(world.player, { gigsDone: 50, softHelp: true, ...fields }));

/**
 * Opens the headquarters with the save and goes to the section by its tab, so whatever a section
 * does on being opened has been set going when this returns.
 */
async function openSection(section: 'skills' | 'soft', save: string): Promise<HeadquartersPage> {
  const page = await openHeadquarters(browser, save);
  await page.click(`[data-hq="${section}"]`);
  return page;
}

test('a skill is learned for its points with the second press, and the next one waits for more', async () => {
  const page = await openSection('skills', grownCompany({ rp: 16.9 }));
  // Points are shown rounded down, 16.9 as 16, but kept with their fraction: after a skill for 6
  // there are 10.9 left, which is not enough for the next one at 11.
  expect(await page.textsOf('.points')).toEqual(['16']);
  // Two open skills and six behind the fold make the eight that the branch head counts further
  // down.
  expect(await page.textsOf(`${branch('Costs')} > :is(button, .fold)`)).toEqual([
    'Competitive bids instead of old friendsConstruction is 3% cheaper6 pts',
    'Buying straight from the plantsConstruction costs −3%11 pts',
    expect.stringMatching(/^6 more in this branch/),
  ]);

  await page.click('[data-skill="tender"]');
  expect(await page.textsOf('.arm > b')).toEqual(['Learn · 6 pts']);
  await page.click('.arm > b');
  const { player, newsQ } = await page.kept();
  // The value stored for a learned skill can be 0, so having the key is what counts; a truthiness
  // check would take the skill for unlearned.
  expect(player.skills).toEqual({ tender: 0 });
  expect(player.rp).toBeCloseTo(10.9);
  expect(newsQ?.map(({ text }) => text)).toEqual([
    'Juniper Homes has mastered a new skill: Competitive bids instead of old friends.',
  ]);
  expect(await page.textsOf(`${branch('Costs')} > .branchhead > span`)).toEqual(['1 of 8']);
  expect(await page.locator('.skill:enabled').count()).toBe(5);
  // The one just learned can't be pressed any more: the keyboard goes on from its neighbour.
  expect(await page.evaluate(() => document.activeElement?.getAttribute('data-skill'))).toBe('ppr');
});

test('a branch that is learned to its end shows all its skills and no fold', async () => {
  // All eight skills of the branch, each with the value 0, which has to count as learned.
  const skills = Object.fromEntries(
    ['register', 'vetting', 'insurance', 'reserve', 'lawyer', 'stock', 'penalties', 'dispatch'].map((id) => [id, 0]),
  );
  const page = await openSection('skills', grownCompany({ skills }));
  expect(await page.locator(`${branch('Risks')} > .skill.done`).count()).toBe(8);
  expect(await page.locator(`${branch('Risks')} > .fold`).count()).toBe(0);
});

test('a product shows its price and what servers leave of it, and is free once it was rolled out', async () => {
  // Two servers take a fifth off the price: Ŧ7M becomes Ŧ5.6M, and 600 − 5.6 leaves the 594.4
  // expected at the end.
  const page = await openSection('soft', grownCompany({ cash: 600, items: { server: 2 } }));
  // Gives the label at the right of a product's head: price, state or lock. The list is empty if
  // the product isn't offered at all.
  const state = (product: string) => page.textsOf(`.opt:has(.opt-head > b:text-is("${product}")) .opt-head > .num`);
  // The first press arms the card, the second one confirms. The question between them is returned
  // because it states the terms of the switch.
  const choose = async (product: string) => {
    await page.click(`[data-soft="${product}"] > .opt-head`);
    const [question] = await page.textsOf('.arm > b');
    await page.click('.arm > b');
    return question;
  };
  expect(await state('PlanDoc CDE')).toEqual(['Ŧ7M Ŧ5.6M']);
  expect(await state('DigiBuild CDE')).toEqual([]); // comes out in year 4
  expect(await choose('sod:plandok')).toBe('Roll out · Ŧ7M, with your discount Ŧ5.6M');
  expect(await state('PlanDoc CDE')).toEqual(['in use']);
  // Going back to the product the company began with costs nothing, and neither does returning to
  // one already rolled out. Three switches thus lead to one payment and one piece of news.
  expect(await choose('sod:excel')).toBe('Switch for free');
  expect(await state('PlanDoc CDE')).toEqual(['rolled out']);
  expect(await choose('sod:plandok')).toBe('Switch for free');

  const { player, newsQ } = await page.kept();
  expect(player.cash).toBe(594.4);
  expect(player.stack.sod).toBe('plandok');
  expect(newsQ?.map(({ text }) => text)).toEqual([
    'Juniper Homes has switched to PlanDoc CDE. The rollout cost Ŧ5.6M.',
  ]);
});

test('what the company can’t pay or isn’t ready for stays as it is', async () => {
  const page = await openSection('soft', grownCompany({ cash: -199 }));
  await page.click('[data-soft="sod:svoy"] > .opt-head');
  // The question still appears, marked as refused, and pressing it must change neither the money
  // nor the product in use.
  expect(await page.locator('.arm.no').count()).toBe(1);
  await page.click('.arm > b');
  expect((await page.kept()).player).toMatchObject({ cash: -199, stack: { sod: 'excel' } });
  // The company is at level 8, so a product for level 11 is listed with its lock. The one checked
  // next is not listed at all.
  expect(await page.textsOf('.opt.x.locked .opt-head > .num')).toContain('🔒 lvl 11');
  expect(await page.locator('[data-soft$=":orvix"]').count()).toBe(0);
});

test('a question hangs below its card and in sight, and a press beside takes it back', async () => {
  // With two prices a question is wider than its card.
  const page = await openSection('soft', grownCompany({ cash: 600, items: { server: 2 } }));
  // A narrow window, so that a question wider than its card could run over the right edge.
  await page.setViewportSize({ width: 960, height: 600 });
  for (const product of await page.locator('.products > [data-soft]').all()) {
    await product.locator('.opt-head').click();
    expect(await page.locator('.armed').count()).toBe(1);
    expect(
      await product.evaluate((card) => {
        // The question must start at or below the lower edge of its card and end within the width
        // of the page. If no question is found the result is undefined, which fails the check as
        // well.
        const question = card.querySelector('.arm')?.getBoundingClientRect();
        return (
          question && question.top >= card.getBoundingClientRect().bottom && question.right <= document.body.clientWidth
        );
      }),
    ).toBe(true);
    // Goes up to the list the card stands in and presses its last locked product. That one can't
    // be armed itself, so the press only takes the open question back.
    await product.locator('xpath=..').locator('.locked .opt-head').last().click();
    expect(await page.locator('.armed').count()).toBe(0);
  }
});

test('the fold of a card opens by mouse and by keyboard without choosing the product', async () => {
  const page = await openSection('soft', grownCompany({}));
  const fold = page.locator('[data-soft="sod:plandok"] .fold');
  await fold.locator('summary').click();
  // What counts is whether the attribute is there: null means closed. The mouse opens the fold,
  // Space closes it and Enter opens it again.
  expect(await fold.getAttribute('open')).not.toBeNull();
  await fold.locator('summary').press('Space');
  expect(await fold.getAttribute('open')).toBeNull();
  await fold.locator('summary').press('Enter');
  expect(await fold.getAttribute('open')).not.toBeNull();
  expect(await page.locator('.armed').count()).toBe(0);
});

test('the help opens by itself once, and whenever it is asked for', async () => {
  // Overrides the softHelp: true that grownCompany() sets, so this company has not seen the help
  // yet.
  const page = await openSection('soft', grownCompany({ softHelp: undefined }));
  await page.clock.runFor(200);
  expect(await page.locator('#modal dt').count()).toBe(7);
  await page.click('#modal .primary');
  expect(await page.isHidden('#modal')).toBe(true);
  await page.click('[data-hq="map"]');
  await page.click('[data-hq="soft"]');
  // The same stretch of time that opened the help before has to pass again; without it, a hidden
  // window would prove nothing.
  await page.clock.runFor(200);
  expect(await page.isHidden('#modal')).toBe(true);
  await page.click('[data-softhelp]');
  expect(await page.isVisible('#modal')).toBe(true);
});

test('the help does not cover a purchase that waits for its second press', async () => {
  const page = await openSection('soft', grownCompany({ softHelp: undefined }));
  // Pressed before the clock moves, so the question is already open when the help would be due.
  await page.click('[data-soft="sod:plandok"]');
  expect(await page.locator('.armed').count()).toBe(1);
  await page.clock.runFor(2000);
  expect(await page.isHidden('#modal')).toBe(true);
  // Taking the question back lets the help come after all: it was put off, not dropped.
  await page.click('.armed > .arm > i');
  await page.clock.runFor(1000);
  expect(await page.isVisible('#modal')).toBe(true);
});

test('a closed software section still tells what software is for, when asked', async () => {
  // A company without the added level finds the section locked. Help must not open by itself
  // there, but the lock box offers the same seven entries.
  const page = await openSection('soft', foundedCompany());
  await page.clock.runFor(200);
  expect(await page.isHidden('#modal')).toBe(true);
  await page.click('.lockbox > [data-softhelp]');
  expect(await page.locator('#modal dt').count()).toBe(7);
});
