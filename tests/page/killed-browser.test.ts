/*
 * Kills the browser outright and starts it again on the same profile folder, to see what had
 * really reached the disk. startGame launches the game on that folder and leaves in the shared
 * variable kill the way to end this browser; a test calls it between two starts, and afterEach
 * calls it once more before the folder goes. The two starts share nothing but the folder.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { afterEach, beforeEach, expect, inject, test } from 'vitest';
import { inLanguage } from '../../src/i18n/language.ts';
import { browserOptions } from '../../tools/machine.mjs';
import { killBrowser } from '../../tools/play/kills.ts';
import { savesOf } from '../world/saving/careers.ts';
import { gameStarted } from './browser.ts';

let profile: string;
/**
 * Does nothing while no browser runs, so it may be called at any time.
 */
let kill = async () => {};

beforeEach(() => {
  profile = mkdtempSync(join(tmpdir(), 'morvane-killed-'));
});
afterEach(async () => {
  // The browser has to be gone first: its processes write into the folder and could hold files in
  // it open.
  await kill();
  rmSync(profile, { recursive: true, force: true, maxRetries: 5 });
});

/** The game in a browser with a profile of its own, all of whose processes can be ended at once. */
async function startGame(): Promise<Page> {
  const context = await chromium.launchPersistentContext(profile, browserOptions('--disable-gpu'));
  kill = async () => {
    // Reset before the killing, so that afterEach doesn't end the same browser a second time.
    kill = async () => {};
    await killBrowser(context);
  };
  const page = await context.newPage();
  await page.goto(inject('pageAddress'), { waitUntil: 'domcontentloaded' });
  await gameStarted(page);
  return page;
}

/** Loads a company and saves it. */
async function playCompany(page: Page) {
  const [save = ''] = inLanguage('en', () => savesOf(3, [40]));
  await page.setInputFiles('#loadsave', {
    name: 'career.json',
    mimeType: 'application/json',
    buffer: Buffer.from(save),
  });
  await page.waitForSelector('body[data-mode="company"]');
  // If the page offers no morvaneSave, the optional call gives undefined and this fails, rather
  // than letting a kill follow a save that didn't happen.
  expect(await page.evaluate(() => window.morvaneSave?.())).toBe(true);
}

test('what the game has saved is there after the browser was killed a moment later', async () => {
  await playCompany(await startGame());
  await kill();

  const menu = (await startGame()).locator('[data-go="company"]');
  await expect.poll(() => menu.textContent(), { timeout: 25_000 }).toContain('year 4, mo. 5');
});

test('language and theme are those that were chosen before the browser was killed', async () => {
  const page = await startGame();
  await page.click('[data-lang="de"]');
  await page.waitForSelector('html[lang="de"]');
  // The theme button is pressed once the page is usable again in the new language, not while it is
  // still inert or busy.
  await gameStarted(page);
  await page.click('#daytime');
  // A killed process writes nothing more, so both choices have this one second to get to the disk.
  await page.waitForTimeout(1000);
  await kill();
  await (await startGame()).waitForSelector('html[lang="de"][data-theme="light"]');
});

test('the disk is trusted again after somebody has cleaned up there', async () => {
  const played = await startGame();
  await playCompany(played);
  // The quick storage gets to the disk, too: it has the only copy then.
  await played.waitForTimeout(8000);
  await kill();
  const databases = join(profile, 'Default/IndexedDB');
  const blobs = readdirSync(databases).filter((name) => name.endsWith('.blob'));
  // Makes sure that there is something to clean up; with no blob folder the rest would prove
  // nothing.
  expect(blobs).toHaveLength(1);
  for (const folder of blobs) rmSync(join(databases, folder), { recursive: true });
  const page = await startGame();
  // The names merely label a failure. The same demand is made twice, so one successful save isn't
  // enough: a second must follow it.
  for (const witness of ['new', 'known']) {
    await expect
      .poll(() => page.evaluate(() => window.morvaneSave?.()), { timeout: 25_000, message: witness })
      .toBe(true);
  }
  expect(await page.textContent('#homehint')).toContain('kept on this computer');
});
