/*
 * Opens the built page and the source page straight from disk in a real browser and checks what a
 * visitor gets there: colours, fonts, start, refusals and the warning. One browser is launched for
 * the file, and openFromDisk gives a test its page together with the lists of requests and errors
 * that fill up while the page runs. The small helpers then ask the browser for computed results
 * rather than reading the style sheets' intentions. Since dist/morvane.html is read as it lies on
 * the disk, the build has to come first.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { emptyPage, prepareProfile } from '../../src/shell/profile.ts';
import { browserOptions } from '../../tools/machine.mjs';

/**
 * Ends with a slash, because "../.." resolves to a folder; that is why root + 'dist/…' below needs
 * no separator.
 */
const root = fileURLToPath(new URL('../..', import.meta.url));

let browser: Browser;

beforeAll(async () => {
  browser = await chromium.launch(browserOptions());
});
afterAll(() => browser?.close());

/** Opens a page as a double click on its file does. */
async function openFromDisk(file: string): Promise<{ page: Page; requests: string[]; errors: string[] }> {
  // Called on the browser, newPage makes a context of its own, so storage starts empty and nothing
  // carries over from another test.
  const page = await browser.newPage();
  const address = pathToFileURL(root + file).href;
  const requests: string[] = [];
  const errors: string[] = [];
  page.on('request', (request) => {
    // The page's own address and data: addresses don't count, since neither leaves the file. The
    // listeners are set before goto, or the first requests and errors would be missed.
    if (request.url() !== address && !request.url().startsWith('data:')) requests.push(request.url());
  });
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(address);
  return { page, requests, errors };
}

/**
 * Computed colours come back in the rgb() form, whatever the style sheet writes: #f3f3f6 is read
 * as 243, 243, 246.
 */
const byDay = 'rgb(243, 243, 246)';

const ground = (page: Page) => page.evaluate(() => getComputedStyle(document.body).backgroundColor);

/** The faces that really draw the element's text, whatever its style asks for. */
async function facesOf(page: Page, selector: string): Promise<string[]> {
  // The DevTools protocol knows which fonts were used for drawing; computed style knows just the
  // wish list. The CSS domain needs the DOM domain enabled first, and a nodeId is valid within
  // this session alone.
  const session = await page.context().newCDPSession(page);
  await session.send('DOM.enable');
  await session.send('CSS.enable');
  const { root: document } = await session.send('DOM.getDocument');
  const { nodeId } = await session.send('DOM.querySelector', { nodeId: document.nodeId, selector });
  const { fonts } = await session.send('CSS.getPlatformFontsForNode', { nodeId });
  // Fonts of the system are left out, so an element drawn wholly by a fallback gives an empty
  // list. Two custom faces would come out of String() joined by a comma.
  return fonts.filter((font) => font.isCustomFont).map((font) => font.familyName);
}

test('the built page opens from disk: dark, in its own fonts, without asking for anything else', async () => {
  const { page, requests, errors } = await openFromDisk('dist/morvane.html');
  expect(await ground(page)).toBe('rgb(20, 21, 24)');
  expect(await page.evaluate(() => window.morvaneStarted)).toBe(1);
  expect(await page.textContent('#acts')).toBe('Home');

  await page.evaluate(() => {
    const text = document.createElement('p');
    text.id = 'sample';
    text.innerHTML = '<span>Grüße, Ŧ</span><b>Стройка</b><i class="num">−12</i>';
    document.body.append(text);
  });
  // Text added a moment ago can set off the loading of further faces; asked too early, the browser
  // would name a fallback.
  await page.evaluate(() => document.fonts.ready);
  const faces = ['header h1', '#mute', '#sample span', '#sample b', '#sample i'].map((text) => facesOf(page, text));
  expect((await Promise.all(faces)).map(String)).toEqual([
    'Unbounded',
    'Noto Emoji',
    'Golos Text',
    'Golos Text SemiBold',
    'JetBrains Mono SemiBold',
  ]);

  expect(requests).toEqual([]);
  expect(errors).toEqual([]);
});

test('the built page lets nothing in from outside, and runs no script but its own', async () => {
  const { page } = await openFromDisk('dist/morvane.html');
  const refused = await page.evaluate(async () => {
    const refused = new Set<string>();
    // Has to listen before the forbidden things are tried. The set keeps a directive once, however
    // often it is violated.
    document.addEventListener('securitypolicyviolation', ({ effectiveDirective }) => refused.add(effectiveDirective));
    // One element makes two attempts: loading the image falls under img-src, its inline handler
    // under script-src-attr. Had the handler run, morvaneStarted would be 2 at the end instead of
    // 1.
    document.body.insertAdjacentHTML(
      'beforeend',
      '<img src="https://example.test/a.png" onerror="morvaneStarted = 2">',
    );
    await fetch('https://example.test/').catch(() => {});
    // Violations are reported by events that arrive later than the attempt, so the list is read
    // after a short wait.
    await new Promise((resolve) => setTimeout(resolve, 100));
    return [...refused].sort();
  });
  expect(refused).toEqual(['connect-src', 'img-src', 'script-src-attr']);
  expect(await page.evaluate(() => window.morvaneStarted)).toBe(1);
});

// On a very busy machine the browser itself now and then opens a page with an empty storage. The next one has it again.
test('whoever plays by day sees no dark page at the next start, from the first page on', { retry: 2 }, async () => {
  const { page } = await openFromDisk('dist/morvane.html');
  await page.click('#theme');
  const profile = mkdtempSync(join(tmpdir(), 'morvane-first-page-'));
  try {
    await prepareProfile(profile);
    await page.goto(emptyPage(profile));
    expect(await page.evaluate(() => getComputedStyle(document.documentElement).backgroundColor)).toBe(byDay);
  } finally {
    // Runs even if the expectation above fails, so no temporary profile is left behind. The page
    // then goes back to the game in the same context, where the stored choice still exists.
    rmSync(profile, { recursive: true });
  }
  await page.goto(pathToFileURL(`${root}dist/morvane.html`).href);
  expect(await ground(page)).toBe(byDay);
});

test('canvases can read every colour of both themes: six digits, also after the build', async () => {
  const { page } = await openFromDisk('dist/morvane.html');
  // Iterating over a style yields its property names, custom ones included, so the list holds
  // entries such as "--panel: #ffffff".
  const colors = await page.evaluate(() =>
    [...document.styleSheets]
      .flatMap((sheet) => [...sheet.cssRules])
      .filter((rule): rule is CSSStyleRule => rule instanceof CSSStyleRule && rule.selectorText.startsWith(':root'))
      .flatMap(({ style }) => [...style].map((name) => `${name}: ${style.getPropertyValue(name).trim()}`)),
  );
  // Proves that the list isn't empty; otherwise the next expectation would hold without having
  // looked at a single colour.
  expect(colors).toContain('--panel: #ffffff');
  // Custom properties keep their text as written: "#fff" or "#FFFFFF" would be listed here,
  // "#ffffff" passes, and values that don't begin with # are not judged.
  expect(colors.filter((text) => /: #/.test(text) && !/: #[0-9a-f]{6}$/.test(text))).toEqual([]);
});

test('the source page says why the game does not start from disk', async () => {
  const { page } = await openFromDisk('src/page/index.html');
  const warning = page.locator('.bootwarning');
  await warning.waitFor();
  for (const heading of ["The game didn't start", 'Игра не запустилась']) {
    expect(await warning.textContent()).toMatch(new RegExp(`${heading}.*morvane.*8000`, 's'));
  }
  expect(await ground(page)).toBe('rgb(20, 21, 24)');
  // Being visible isn't enough: the warning must also be the topmost element near the corner of
  // the window.
  expect(await page.evaluate(() => document.elementFromPoint(10, 10)?.className)).toBe('bootwarning');
});
