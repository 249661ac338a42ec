/*
 * Checks that a company outlives damage to either of its two stores: the quick one in localStorage
 * and the copy in IndexedDB, called the disk here. Between page loads the tests tamper with one
 * store, or they make opening the database fail or wait. What the home screen then says about the
 * company, and what stands in the list of former ones, shows which copy went on. Writes to the
 * database are asynchronous, so their results are awaited or polled.
 */
import { expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { type GamePage, gameStarted, inBrowser, stopClock } from '../../../page/browser.ts';
import { savesOf } from '../../../world/saving/careers.ts';

const browser = inBrowser();

const [save = ''] = inLanguage('en', () => savesOf(3, [40]));
const storage = { 'morvane.lang': 'en', 'morvane.muted': '1', 'morvane.career': save };
/**
 * Months count from 0: month 40 is 3 × 12 + 4 and reads 'year 4, mo. 5', while 52 reads 'year 5,
 * mo. 5'. Both texts are used below to tell the two copies apart.
 */
const later = save.replace('"month":40', '"month":52');

/** The disk of a busy machine takes its time. */
const busy = { timeout: 25_000 };

const companyLine = (page: GamePage) => page.textContent('[data-go="company"] > span:not(.chip, .arm)');

/** The page that asks the player stays as it is, and so does whoever drives it. */
const isClosingAsked = (page: GamePage) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));

/**
 * Handles die with the document they come from, so modules loaded here can't be used after a
 * reload.
 */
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

test('of two copies the later one goes on, and a company that was given up stays away', async () => {
  const page = await browser.open({ storage });
  const { state, saving } = await openSaving(page);
  // careerKept is awaited inside the page, so the disk has month 52 before the quick storage is
  // damaged. The stored text comes back with it for the time of its save.
  const kept = await page.evaluate(
    async ({ state, saving, text }) => {
      state.session.career = saving.importCareer(text);
      saving.saveCareer(state.session.career);
      return [await saving.careerKept(), localStorage.getItem('morvane.career') ?? ''] as const;
    },
    { state, saving, text: later },
  );
  expect(kept).toEqual([true, expect.stringMatching(/^\{"saved":\d+,"v":2,/)]);
  const time = Number(/\d+/.exec(kept[1]));

  // Nothing at all, a save without a stamp, the same with a mark, and a stamp one lower than the
  // disk's: the copy of month 52 has to win against all four.
  const leftovers: Record<string, string>[] = [
    {},
    { 'morvane.career': save },
    { 'morvane.career': save, 'morvane.career.mark': '5' },
    { 'morvane.career': save.replace('{', `{"saved":${time - 1},`) },
  ];
  for (const found of leftovers) {
    await loseQuickStorage(page, found);
    expect(await companyLine(page)).toContain('year 5, mo. 5');
  }
  expect(await page.locator('.formers li').count(), 'only an earlier month').toBe(0);
  // An older file was loaded, and the disk has not heard of it.
  await loseQuickStorage(page, { 'morvane.career': save.replace('{', `{"saved":${time + 1},`) });
  // A stamp one higher wins although its month is the earlier one: the time of saving decides, not
  // the month. The beaten copy moves to the former companies, which may take a while and is
  // polled.
  expect(await companyLine(page)).toContain('year 4, mo. 5');
  const formers = page.locator('.formers li > span');
  await expect.poll(() => formers.allTextContents(), busy).toEqual([expect.stringContaining('year 5, mo. 5')]);

  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  await page.waitForSelector('.story');
  await page.click('#home');
  const all = ['year 4, mo. 5', 'year 5, mo. 5'].map((date) => expect.stringContaining(date));
  expect(await formers.allTextContents()).toEqual(all);
  // The given-up company is put back into the quick storage, as if its removal had never reached
  // it. '14 years' is what the line says once no company is left to go on with.
  await loseQuickStorage(page, { 'morvane.career': kept[1] });
  expect(await companyLine(page)).toContain('14 years');
  expect(await formers.allTextContents()).toEqual(all);
});

test('a database of another version, or without its stores, keeps the company all the same', async () => {
  const page = await browser.open({ storage });
  // Without a version, open() makes an empty database at version 1; the second round makes one at
  // 7. Neither gets a store, as no upgrade handler is set.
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
  // The old notice is removed first; textContent then waits for the one that belongs to this
  // press.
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
  // Listening begins before the click, or a fast download could slip by unseen. Once the player
  // has the file, closing stops asking although the disk still fails.
  await Promise.all([page.waitForEvent('download'), page.click('#saveflash button')]);
  expect(await isClosingAsked(page)).toBe(false);

  await open.evaluate((original) => {
    IDBFactory.prototype.open = original;
  });
  expect(await saveNow()).toEqual(fine);
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
});

test('a company that finds no room among the former ones stays until the player has its file', async () => {
  const page = await browser.open({ storage, complaint: 'save failed' });
  // The replacement lives in the document, so a reload brings the working disk back and the second
  // attempt has to fill it again.
  const fillDisk = () =>
    page.evaluate(() => {
      IDBFactory.prototype.open = () => {
        throw new DOMException('The disk is full.', 'QuotaExceededError');
      };
    });
  // The first yes gives the company up. The second question comes because the disk refuses it: 0
  // keeps the company, 1 goes on and hands over its file.
  const startOver = async (answer: 0 | 1) => {
    await page.click('#anew');
    await page.click('.ask [data-a="1"]');
    expect(await page.textContent('.ask:last-child .panel')).toMatch(/year 4, mo\. 5.*no room for it on the disk/s);
    await page.click(`.ask [data-a="${answer}"]`);
  };
  await fillDisk();
  await startOver(0);
  await page.reload();
  expect(await companyLine(page)).toContain('year 4, mo. 5');

  await fillDisk();
  await Promise.all([page.waitForEvent('download'), startOver(1)]);
  await page.waitForSelector('.story');
  await page.reload();
  expect(await companyLine(page)).toContain('14 years');
  await expect.poll(() => page.locator('.formers li').count(), busy).toBe(1);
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
  // Month 52 is scheduled and not yet saved when the other window takes over. That one can show
  // 'year 5' only if this one writes its waiting month before giving way.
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

test('the way into the company waits for a slow disk, and one that cannot be read is told of', async () => {
  const page = await browser.open({ storage, complaint: 'save failed' });
  await expect.poll(() => page.evaluate(() => window.morvaneSave?.()), busy).toBe(true);
  await page.evaluate(() => localStorage.removeItem('morvane.career'));
  // Runs in every document this page opens from here on, before the page's own scripts, so that
  // the game meets the replaced open() at its first call.
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype;
    const waiting: (() => void)[] = [];
    const openLater = function (this: IDBFactory, ...asked: Parameters<typeof open>) {
      if (sessionStorage.getItem('disk') === 'full') throw new DOMException('The disk is full.', 'QuotaExceededError');
      // The caller gets an empty request and hangs its handler on it. On waking the real one is
      // opened, and its result has to be copied over before the handler runs, as that reads it
      // from the empty one. Success is the one event passed on, which is enough for a database
      // that already has its stores.
      const request = {} as { result: IDBDatabase } & IDBOpenDBRequest;
      waiting.push(() => {
        const real = open.apply(this, asked);
        real.onsuccess = (event) => {
          request.result = real.result;
          request.onsuccess?.(event);
        };
      });
      return request;
    };
    const sleep = () => {
      IDBFactory.prototype.open = openLater;
    };
    sleep();
    addEventListener('sleep', sleep);
    addEventListener('wake', () => {
      IDBFactory.prototype.open = open;
      for (const go of waiting.splice(0)) go();
    });
  });
  const tellDisk = (event: 'sleep' | 'wake') => page.evaluate((type) => dispatchEvent(new Event(type)), event);
  await stopClock(page);
  const startAndPress = async (disk: 'full' | 'slow') => {
    // sessionStorage outlives the navigation in the same tab, which lets the script above find the
    // kind of disk in the new document.
    await page.evaluate((kind) => sessionStorage.setItem('disk', kind), disk);
    await page.goto(page.url());
    await page.waitForFunction(() => !document.body.inert);
    // Whoever presses something else in the meantime wants only that.
    if (disk === 'slow') await page.click('#anew');
    await page.click('[data-go="company"]');
    await page.click('.arm > b');
  };
  await startAndPress('full');
  expect(await page.textContent('.ask')).toContain("can't be read right now");
  await page.click('.ask [data-a="0"]');
  expect(await companyLine(page)).toContain("can't be read right now");

  await page.evaluate((text) => localStorage.setItem('morvane.career', text), save.replace(':40,', ':3,'));
  await startAndPress('full');
  await page.click('.ask [data-a="0"]');
  // Nobody has played the old month: it must not become the last one.
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
  await startAndPress('slow');
  expect(await companyLine(page)).toContain('year 1, mo. 4');
  // Whoever closes the window now must not make the old month the last one.
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
  await page.clock.runFor(1000);
  expect(await page.textContent('#saveflash')).toContain('Looking for your latest save');
  await tellDisk('wake');
  // The press made before the wait still counts: on waking the page goes into the company by
  // itself, with the month from the disk.
  await page.waitForSelector('body[data-mode="company"]');
  expect(await page.textContent('#acts')).toContain('year 4, mo. 5');
  expect(await page.isVisible('#saveflash')).toBe(false);
  expect(await page.locator('.ask').count()).toBe(0);

  await page.click('#home');
  await tellDisk('sleep');
  await page.click('#anew');
  await page.click('.ask [data-a="1"]');
  // A company that is being put aside can't be played on, nor does it come back where the window is closed.
  expect(await page.evaluate(() => document.body.inert)).toBe(true);
  // void keeps evaluate from waiting for the save, which could hang here: the disk wakes one line
  // later.
  await page.evaluate(() => void window.morvaneSave?.());
  await tellDisk('wake');
  await page.waitForSelector('.story');
  expect(await page.evaluate(() => document.body.inert)).toBe(false);
  await page.goto(page.url());
  expect(await companyLine(page)).toContain('14 years');
});

test('a copy on the disk that cannot be opened is spoken of, and stays away once it is given up', async () => {
  const page = await browser.open({ storage: { ...storage, 'morvane.career': '' }, complaint: 'load failed' });
  const openCopies = () =>
    page.load<typeof import('../../../../src/world/saving/copies.ts')>('src/world/saving/copies.ts');
  // JSON cut off after 500 characters no longer parses.
  const text = save.slice(0, 500);
  await (await openCopies()).evaluate(({ writeToDisk }, text) => writeToDisk({ at: 9, text }), text);
  await page.reload();
  await page.click('#dropbroken');
  await page.click('.ask [data-a="1"]');
  // What is left has no text, and its at has gone from 9 to 0.
  expect(await (await openCopies()).evaluate(({ diskCopy }) => diskCopy())).toEqual({ at: 0 });
  await page.reload();
  expect(await page.locator('#dropbroken').count()).toBe(0);
});
