/*
 * Drives the home screen in a browser page and checks what becomes of a career kept in
 * localStorage. Each test opens a page with storage filled beforehand, presses entries as a player
 * would, and compares what the screen says with the text under morvane.career. Where a press would
 * lead to another screen, registered recorders can note the call instead. The careers mostly come
 * from one save text, cut short or given another month by string replacement. Picked files and
 * dialogs take effect after the press that starts them, so the tests wait for something visible
 * before they read on.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { foldActiveProject } from '../../../../src/ui/common/autosave.ts';
import type { Screens } from '../../../../src/ui/common/screens.ts';
import type { RoundState } from '../../../../src/ui/common/session.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { type GamePage, inBrowser } from '../../../page/browser.ts';
import { savesOf } from '../../../world/saving/careers.ts';
import { careerRound, plannedCareer } from '../../project/rounds.ts';

const browser = inBrowser();

/**
 * Made once and shared. Later replacements look for "month":40 in this text, so with another month
 * here they would change nothing. Months count from 0: 40 = 3 × 12 + 4 is shown as year 4, mo. 5.
 */
const [save = ''] = inLanguage('en', () => savesOf(3, [40]));
const storage = { 'morvane.lang': 'en', 'morvane.muted': '1' };
const withCareer = { ...storage, 'morvane.career': save };
/**
 * Anchored at both ends, so an extra or missing part of the line fails; only the digits of the
 * capital are left open.
 */
const ownLine = /^My Home Group, year 4, mo\. 5, capital Ŧ[\d,]+M, under construction$/;

/** Below the name of the entry that leads into the career. */
const companyLine = '[data-go="company"] > span:not(.chip, .arm)';

/**
 * Non-breaking spaces become plain ones, so expected texts can be typed normally. A selector
 * without a match gives an empty list at once, because evaluateAll doesn't wait; after a step that
 * redraws later the call has to be polled or preceded by a wait.
 */
const textsOf = (page: GamePage, selector: string) =>
  page
    .locator(selector)
    .evaluateAll((found) => found.map(({ textContent }) => textContent?.trim().replaceAll('\u00a0', ' ')));

/** Without the time at which it was saved. */
const keptCareer = (page: GamePage) =>
  page.evaluate(() => localStorage.getItem('morvane.career')?.replace(/"saved":\d+,/, '') ?? null);

/** Registers screens that only write down that they were opened, and draws the home screen again. */
async function offer(page: GamePage, names: (keyof Screens)[]) {
  const table = await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts');
  // The array lives in the page and is reached through a handle, so a screen opened later still
  // pushes into it. jsonValue() copies what it holds at that moment. A reload drops the array and
  // the registered screens alike, so this has to come after the last navigation.
  const opened = await page.evaluateHandle(() => [] as string[]);
  await page.evaluate(
    ({ table, names, opened }) => {
      for (const name of names) table.registerScreens({ [name]: () => void opened.push(name) });
      table.screens.showHomeScreen();
    },
    { table, names, opened },
  );
  return opened;
}

/**
 * Builds the file in memory and resolves once the input holds it, not once the page has read it.
 * Callers therefore wait for the new mode, the hint or the question.
 */
const pick = (page: GamePage, content: string) =>
  page.setInputFiles('#loadsave', { name: 'career.json', mimeType: 'application/json', buffer: Buffer.from(content) });

test('the menu offers what can be played and read', async () => {
  const page = await browser.open({ storage });
  expect(await textsOf(page, '.hero-card .mode2 > b')).toEqual([
    '🏘 Company · Residential construction',
    '🏭 Company · Industrial construction',
    '🎲 Single round',
    '📖 Rules and glossary',
    'About us',
  ]);
  expect(await page.isDisabled(`.modes2 > :nth-child(2)`)).toBe(true);
  expect(await page.textContent('[data-go="company"]')).toContain('14 years, 21 cities in Terrania');
});

test('a way into a game asks once more, then leads there', async () => {
  const page = await browser.open({ storage: withCareer });
  const opened = await offer(page, ['resumeActiveProject', 'showHeadquarters', 'openSingleMode', 'openHelp']);
  // Help opens with its first press, while the ways into a game first ask. Pressing the company
  // after the single round leaves just one question, and openSingleMode is missing from the calls
  // at the end.
  await page.click('#howto');
  await page.click('[data-go="single"]');
  await page.click('[data-go="company"]');
  expect(await textsOf(page, '.arm > b')).toEqual(['Continue ▶']);
  expect(await textsOf(page, companyLine)).toEqual([expect.stringMatching(ownLine)]);
  await page.click('.arm > b');
  expect(await opened.jsonValue()).toEqual(['openHelp', 'resumeActiveProject', 'showHeadquarters']);
});

test('the career says when its house is being built', async () => {
  const lineOf = async ({ world }: RoundState) => {
    // Gets no round as an argument, so it works on session state in the test's own process. It has
    // to run before writeCareer turns the world into text, and each round is built only after the
    // previous line was read.
    foldActiveProject(false);
    const page = await browser.open({ storage: { ...storage, 'morvane.career': writeCareer(world as World) } });
    return (await textsOf(page, companyLine))[0];
  };
  // The end anchor does the work here: a capital followed by "under construction" would not match.
  expect(await lineOf(plannedCareer())).toMatch(/M$/);
  expect(await lineOf(careerRound('building'))).toMatch(/M, under construction$/);
  expect(await lineOf(careerRound('done'))).toMatch(/M$/);
});

test('a career comes from a file, stays, and goes into a file again', async () => {
  const page = await browser.open({ storage });
  // Without a career there is nothing to download or to end, so both buttons are absent.
  expect(await textsOf(page, '#dlsave, #anew')).toEqual([]);
  await pick(page, save);
  await page.waitForSelector('body[data-mode="company"]');
  // The reload proves that the career was stored and not just held in memory.
  await page.reload();
  expect(await textsOf(page, companyLine)).toEqual([expect.stringMatching(ownLine)]);

  // Waiting for the download starts together with the click; awaited one after the other, the
  // event could fire before anybody listens.
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#dlsave')]);
  expect(download.suggestedFilename()).toBe('morvane-year-4-mo-5.json');
  // keptCareer() cuts the time of saving out of the stored text, so this equality also means that
  // the file is written without it.
  expect(readFileSync(await download.path(), 'utf8')).toBe(await keptCareer(page));
});

test('a loaded career goes on at once where there is a headquarters', async () => {
  const page = await browser.open({ storage });
  const opened = await offer(page, ['resumeActiveProject', 'showHeadquarters']);
  await pick(page, save);
  await page.waitForSelector('body[data-mode="company"]');
  expect(await opened.jsonValue()).toEqual(['resumeActiveProject', 'showHeadquarters']);
});

test('a file that is no career changes nothing and is quoted as plain text', async () => {
  const page = await browser.open({ storage: withCareer });
  const look = async () => [await textsOf(page, companyLine), await keptCareer(page)];
  const before = await look();
  // Three ways to fail: text cut off in the middle, a whole save with a wrong key, and valid JSON
  // of another kind. Each has its own reason, so the poll can't be satisfied by the message left
  // from the case before.
  for (const [content, reason] of [
    [save.slice(0, 500), /^Couldn't load the file: the file is empty or cut short/],
    [save.replace('"novo":', '"<img src=x>":'), /^Couldn't load the file: the save is damaged .*<img src=x>/],
    ['{"v":1}', /^Couldn't load the file: this isn't a Morvane save/],
  ] as const) {
    await pick(page, content);
    await expect.poll(() => page.textContent('#homehint')).toMatch(reason);
    // The second reason contains <img src=x>. No child element in the hint means that it was put
    // there as text and not parsed as markup.
    expect(await page.locator('#homehint > *').count()).toBe(0);
    expect(await look()).toEqual(before);
  }
});

/**
 * Makes both localStorage and IndexedDB refuse from now on, so a fallback from one to the other
 * fails too. Reading localStorage still works. The change belongs to the loaded document and is
 * gone after a navigation.
 */
const fillStorage = (page: GamePage) =>
  page.evaluate(() => {
    const refuse = () => {
      throw new Error('full');
    };
    Storage.prototype.setItem = refuse;
    IDBFactory.prototype.open = refuse;
  });

test('a career that can no longer be saved is not lost to another language', async () => {
  const page = await browser.open({ storage: withCareer, complaint: 'save failed' });
  expect(await page.textContent('#homehint')).toContain('kept on this computer');
  await fillStorage(page);
  // Changing the language would need a save first; that fails, so the page stays in English and
  // offers the career as a file instead.
  await page.click('[data-lang="de"]');
  await page.waitForSelector('#saveflash');
  expect(await page.textContent('#saveflash')).toContain("The language hasn't changed");
  expect(await page.textContent('#homehint')).toContain("The game isn't being saved");
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#saveflash button')]);
  expect(readFileSync(await download.path(), 'utf8')).toBe(save);

  // The message leaves the languages free.
  await page.click('[data-lang="ja"]');
  // The click itself is part of the check: Playwright waits until the button can receive it, so a
  // message lying over it would time out. The language still stays, as storage goes on refusing.
  expect(await page.getAttribute('html', 'lang')).toBe('en');
});

test('a stored career that cannot be opened is spoken of, and its text can be taken away', async () => {
  const damaged = save.slice(0, 500);
  const page = await browser.open({ storage: { ...storage, 'morvane.career': damaged }, complaint: 'load failed' });
  expect(await textsOf(page, '.homefoot .badt')).toEqual([expect.stringContaining("couldn't be opened")]);
  // A company that is founded in the meantime takes only its place.
  await page.evaluate((career) => localStorage.setItem('morvane.career', career), save);
  await page.reload();
  // The stored key now holds a whole career, yet the download gives the 500 damaged characters.
  // The page must have put them elsewhere before the key was overwritten.
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('#dlbroken')]);
  expect(readFileSync(await download.path(), 'utf8')).toBe(damaged);
  await page.click('#dropbroken');
  await page.click('.ask [data-a="1"]');
  expect(await page.locator('.homefoot .badt').count()).toBe(0);
});

test('an endless name keeps to its line', async () => {
  const career = JSON.parse(save);
  // 6,000 characters; unclipped, they would wrap into many lines and exceed the height allowed
  // below.
  career.player.company = 'Aa '.repeat(2000);
  const page = await browser.open({ storage: { ...storage, 'morvane.career': JSON.stringify(career) } });
  expect(await page.locator(companyLine).evaluate((line) => line.clientHeight)).toBeLessThan(100);
});

test('a file takes the place of a company only after a yes, and whatever it replaces stays until it is given up', async () => {
  const page = await browser.open({ storage: withCareer });
  // Offers the save with another month and answers the question that follows, 0 for no and 1 for
  // yes. The question is read before the click, since the answer closes it.
  const answer = async (month: number, choice: 0 | 1) => {
    await pick(page, save.replace('"month":40', `"month":${month}`));
    const question = await page.textContent('.ask > .panel');
    await page.click(`.ask [data-a="${choice}"]`);
    return question;
  };
  // Month 3 is year 1, mo. 4, and month 40 is year 4, mo. 5. The s flag lets the pattern run
  // across line breaks.
  expect(await answer(3, 0)).toMatch(/In the file: .*year 1, mo\. 4.*Now: .*year 4, mo\. 5/s);
  expect(await keptCareer(page)).toBe(save);
  // Month 3 replaces 40, then 52 replaces 3. That leaves two former careers, listed with the
  // latest replaced one first: 3, then 40.
  for (const month of [3, 52]) {
    await answer(month, 1);
    await page.waitForSelector('body[data-mode="company"]');
    await page.click('#home');
  }

  await page.reload();
  const formers = page.locator('.formers li > span');
  await expect
    .poll(() => formers.allTextContents())
    .toEqual([expect.stringContaining('year 1, mo. 4'), expect.stringContaining('year 4, mo. 5')]);
  const [download] = await Promise.all([page.waitForEvent('download'), page.click('li:last-child > [data-take]')]);
  expect(JSON.parse(readFileSync(await download.path(), 'utf8')).month).toBe(40);
  await page.click('li:first-child > [data-drop]');
  await page.click('.ask [data-a="1"]');
  expect(await formers.allTextContents()).toEqual([expect.stringContaining('year 4')]);
});

test('a single round under way is not lost to another language without a word', async () => {
  const page = await browser.open({ storage });
  // Starts a round, goes home, asks for German and answers no. Afterwards the lot appears without
  // another press on #go, so the round was resumed, and its English label shows that the language
  // stayed.
  for (const step of ['[data-go="single"]', '.arm > b', '#go', '#home', '[data-lang="de"]', '.ask [data-a="0"]']) {
    await page.click(step);
  }
  await page.click('[data-go="single"]');
  await page.click('.arm > b');
  expect(await page.textContent('.lothead > .label')).toBe('Lot 1 of 3');
});

test('of two windows the last that saved goes on; the other writes nothing until it has the new career', async () => {
  const page = await browser.open({ storage: withCareer });
  // Hides the outer storage settings within this test; here the name means the module handle.
  const storage =
    await page.load<typeof import('../../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts');
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  // Saves the career that the first window holds in memory, whatever localStorage contains by
  // then.
  const trySaving = () =>
    page.evaluate(({ storage, state }) => state.session.career && storage.saveCareer(state.session.career), {
      storage,
      state,
    });
  expect(await trySaving()).toBe(true);

  const newer = save.replace('"month":40', '"month":52');
  // The second window brings a newer career and its mark. The first one must notice this, refuse
  // to save its month 40 and leave the text of month 52 in place.
  await browser.open({ storage: { ...withCareer, 'morvane.career': newer, 'morvane.career.mark': '9e15' } });
  await page.waitForSelector('.modal.ask');
  expect([await trySaving(), await keptCareer(page)]).toEqual([false, newer]);
  await page.click('.modal.ask [data-here]');
  // 52 = 4 × 12 + 4, so year 5 shows that the first window took over the newer career.
  await expect.poll(() => textsOf(page, companyLine)).toEqual([expect.stringContaining('year 5')]);
  expect(await page.locator('.modal.ask').count()).toBe(0);
});

test('a company ends only after a yes', async () => {
  const page = await browser.open({ storage: withCareer });
  const opened = await offer(page, ['showHeadquarters', 'showCompanyIntro']);
  await page.click('#anew');
  await page.click('.ask [data-a="0"]');
  expect(await keptCareer(page)).toBe(save);
  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  // Only the intro may be recorded: the headquarters must not open for a company that has just
  // ended.
  await expect.poll(() => opened.jsonValue()).toEqual(['showCompanyIntro']);
  expect(await keptCareer(page)).toBeNull();
});

test('the city stays while the screen is drawn again', async () => {
  const page = await browser.open({ storage });
  // A handle stays with this one node. Looking up #city again later would also find a freshly
  // drawn canvas and prove nothing; isConnected turns false if this one was replaced.
  const city = await page.$('#city');
  await page.click('#sound');
  await page.click('#mute');
  expect(await city?.evaluate((canvas) => canvas.isConnected)).toBe(true);
  expect(await textsOf(page, '#sound')).toEqual(['🔇 Sound off']);
});
