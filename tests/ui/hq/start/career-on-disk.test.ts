import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { type GamePage, gameStarted, inBrowser } from '../../../page/browser.ts';
import { savesOf } from '../../../world/saving/careers.ts';

const browser = inBrowser();

const [save = ''] = inLanguage('en', () => savesOf(3, [40]));
const storage = { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': save };
const later = save.replace('"month":40', '"month":52');

/** The disk of a busy machine takes its time. */
const busy = { timeout: 25_000 };

const companyLine = (page: GamePage) => page.textContent('[data-go="company"] > span:not(.chip, .arm)');

/** The page that asks the player stays as it is, and so does whoever drives it. */
const isClosingAsked = (page: GamePage) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));

const openSaving = async (page: GamePage) => ({
  state: await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
  saving: await page.load<typeof import('../../../../src/world/saving/storage.ts')>('src/world/saving/storage.ts'),
});

/** Begins the page anew with what the quick storage had on the disk when the browser was ended. */
async function loseQuickStorage(page: GamePage, entries: Readonly<Record<string, string>>) {
  await page.evaluate((found) => {
    for (const end of ['', '.mark', '.marked']) localStorage.removeItem(`morvane.career${end}`);
    for (const [key, value] of Object.entries(found)) localStorage.setItem(key, value);
  }, entries);
  await page.reload();
}

test('of two copies the newer one goes on, and a company that was given up stays away', async () => {
  const page = await browser.open({ storage });
  const saveLater = async (text: string) => {
    const game = await openSaving(page);
    return page.evaluate(
      async ({ state, saving, text }) => {
        state.session.career = saving.importCareer(text);
        saving.saveCareer(state.session.career);
        return [await saving.careerKept(), localStorage.getItem('morvane.career.mark') ?? ''] as const;
      },
      { ...game, text },
    );
  };
  const [isKept, mark] = await saveLater(later);
  expect(isKept).toBe(true);

  const leftovers: Record<string, string>[] = [
    {},
    { 'morvane.career': save },
    { 'morvane.career': save, 'morvane.career.mark': '5' },
    // Ended between the career and its mark, as earlier versions kept them.
    { 'morvane.career': save, 'morvane.career.marked': '9.9', 'morvane.career.mark': '5' },
  ];
  for (const found of leftovers) {
    await loseQuickStorage(page, found);
    await expect.poll(() => companyLine(page), busy).toContain('year 5, mo. 5');
  }
  expect(await page.locator('.formers li').count(), 'only an earlier month').toBe(0);
  await loseQuickStorage(page, { 'morvane.career': save, 'morvane.career.mark': `${Number(mark) + 1}` });
  expect(await companyLine(page)).toContain('year 4, mo. 5');
  const formers = page.locator('.formers li > span');
  await expect.poll(() => formers.allTextContents(), busy).toEqual([expect.stringContaining('year 5, mo. 5')]);

  // An earlier version of the game saves the career alone, and leaves the mark of the one before.
  await saveLater(later);
  await page.evaluate((text) => localStorage.setItem('morvane.career', text), save.replace('"month":40', '"month":64'));
  await page.reload();
  await page.waitForTimeout(1500);
  expect(await companyLine(page)).toContain('year 6, mo. 5');

  // Ended between a later month and its mark.
  const latest = save.replace('"month":40', '"month":76');
  await loseQuickStorage(page, { 'morvane.career': latest, 'morvane.career.mark': '5' });
  await expect.poll(() => formers.count(), busy).toBe(2);
  expect(await companyLine(page)).toContain('year 7, mo. 5');

  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  await page.click('#home');
  const all = ['year 7, mo. 5', 'year 6, mo. 5', 'year 5, mo. 5'].map((date) => expect.stringContaining(date));
  expect(await formers.allTextContents()).toEqual(all);
  await page.reload();
  await page.waitForSelector('.formers li');
  await loseQuickStorage(page, { 'morvane.career': save, 'morvane.career.mark': mark });
  await expect.poll(() => companyLine(page), busy).toContain('14 years');
  expect(await formers.allTextContents()).toEqual(all);
});

test('a database of another version, or without its stores, keeps the company all the same', async () => {
  const page = await browser.open({ storage });
  for (const version of [undefined, 7]) {
    await page.evaluate(async (version) => {
      const settled = (request: IDBOpenDBRequest) =>
        new Promise((resolve, reject) => {
          request.onsuccess = resolve;
          request.onerror = reject;
        });
      await settled(indexedDB.deleteDatabase('morvane'));
      const request = indexedDB.open('morvane', version);
      await settled(request);
      request.result.close();
    }, version);
    await page.reload();
    expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
    expect(await page.textContent('#homehint')).toContain('kept on this computer');
  }
  await loseQuickStorage(page, {});
  await expect.poll(() => companyLine(page), busy).toContain('year 4, mo. 5');
});

test('while the disk takes nothing, the screen says so, closing asks, and a file is offered', async () => {
  const page = await browser.open({ storage, complaint: 'save failed' });
  await page.click('[data-go="company"]');
  await page.click('.arm > b');
  const saveNow = async () => {
    await page.evaluate(() => document.getElementById('saveflash')?.remove());
    await page.click('#savebtn');
    return [await page.textContent('#saveflash'), await page.textContent('#savebtn'), await isClosingAsked(page)];
  };
  const fine = [expect.stringContaining('Saved: year 4'), expect.stringContaining('Save'), false];
  expect(await saveNow()).toEqual(fine);
  const open = await page.evaluateHandle(() => IDBFactory.prototype.open);
  await page.evaluate(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('The disk is full.', 'QuotaExceededError');
    };
  });
  expect(await saveNow()).toEqual([
    expect.stringContaining("Couldn't save"),
    expect.stringContaining('Not saved'),
    true,
  ]);
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(false);
  await Promise.all([page.waitForEvent('download'), page.click('#saveflash button')]);
  expect(await isClosingAsked(page)).toBe(false);

  await open.evaluate((original) => {
    IDBFactory.prototype.open = original;
  });
  expect(await saveNow()).toEqual(fine);
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
});

test('a replaced company that finds no room on the disk is not lost quietly', async () => {
  const page = await browser.open({ storage });
  const open = await page.evaluateHandle(() => IDBFactory.prototype.open);
  await page.evaluate(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('The disk is full.', 'QuotaExceededError');
    };
  });
  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  await page.click('#home');
  expect(await page.textContent('.formers li')).toContain('no room');
  expect(await isClosingAsked(page)).toBe(true);

  await open.evaluate((original) => {
    IDBFactory.prototype.open = original;
  });
  const { saving } = await openSaving(page);
  await saving.evaluate(({ saveCareer, importCareer }, text) => saveCareer(importCareer(text)), save);
  await expect.poll(() => isClosingAsked(page), busy).toBe(false);
  await page.reload();
  await page.waitForSelector('.formers li');
  expect(await page.textContent('.formers li')).not.toContain('no room');
});

test('a player who goes on in this window stops the other one at once, with its last month', async () => {
  const page = await browser.open({ storage });
  const game = await openSaving(page);
  const other = await page.context().newPage();
  await other.goto(page.url());
  await gameStarted(other);
  await game.saving.evaluate(({ saveCareer }, text) => saveCareer(JSON.parse(text)), save);
  await other.waitForSelector('.modal.ask');

  const autosave = await page.load<typeof import('../../../../src/ui/common/autosave.ts')>('src/ui/common/autosave.ts');
  await page.evaluate(
    ({ autosave, state }) => {
      if (state.session.career) state.session.career.month = 52;
      autosave.scheduleAutosave();
    },
    { autosave, ...game },
  );
  await other.click('.ask [data-here]');
  await page.waitForSelector('.modal.ask');
  await expect.poll(() => other.textContent('[data-go="company"]'), busy).toContain('year 5, mo. 5');
  expect(await other.locator('.modal.ask').count()).toBe(0);
});
