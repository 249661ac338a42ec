import { type Browser, type BrowserContext, chromium, type JSHandle, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, inject } from 'vitest';
import { browserOptions } from '../../tools/machine.mjs';

interface Opening {
  /** False opens the page with its styles and fixed areas, but without the game in it. */
  isStarted?: boolean;
  /** Painting the living city takes more time than most tests. Without it the page says that nobody looks. */
  hasCity?: boolean;
  width?: number;
  height?: number;
  /** What the page finds in its storage. Tips are switched off unless it says otherwise. */
  storage?: Readonly<Record<string, string>>;
  /** Follows the address, like "?portrait". */
  query?: string;
  /** How an error begins that the page is expected to report. */
  complaint?: string;
}

export interface GamePage extends Page {
  /** A module of the game as the page runs it: `load<typeof import('…')>('src/…')`. */
  load<M extends object>(file: string): Promise<JSHandle<M>>;
}

export interface GameBrowser {
  open(opening?: Opening): Promise<GamePage>;
}

/** The menu is there before the game is, and the game before it knows which company is the last one. */
export const gameStarted = (page: Page) =>
  page.waitForFunction(() => window.morvaneStarted && !document.querySelector('body[inert], [aria-busy]'));

/** Pages whose time is the test's. */
const stopped = new WeakSet<Page>();

/** From now on the page's time stands still until the test moves it. */
export async function stopClock(page: Page): Promise<void> {
  stopped.add(page);
  await page.clock.install();
  // A busy machine may be later than the moment at which the clock is to stop, and then it refuses.
  const stopIn = (milliseconds: number) => page.clock.pauseAt(Date.now() + milliseconds);
  await stopIn(1000).catch(() => stopIn(5000));
}

/** What a page says when its time jumps ahead: to the disk that was no time at all. */
const overtaken = 'save failed Error: The disk does not answer.';

/**
 * Gives a test file pages in a real browser: one browser for the file, an empty storage for every page.
 * A test in which a page reports an error fails.
 */
export function inBrowser(): GameBrowser {
  let browser: Browser;
  let context: BrowserContext;
  const errors: string[] = [];

  // Long enough for a busy machine; a step that can't succeed names itself before the test runs out of time.
  const longestStep = 25_000;

  beforeAll(async () => {
    browser = await chromium.launch(browserOptions('--autoplay-policy=no-user-gesture-required', '--disable-gpu'));
    // One for all pages: with another the browser would start afresh.
    context = await browser.newContext();
    context.setDefaultTimeout(longestStep);
  });

  afterEach(async () => {
    await Promise.all(context.pages().map((page) => page.close()));
    const found = errors.splice(0);
    if (found.length > 0) throw new Error(`The page reported:\n${found.join('\n')}`);
  });

  afterAll(() => browser?.close());

  return {
    async open(opening = {}) {
      const { isStarted = true, hasCity = !isStarted, width = 1366, height = 820 } = opening;
      const { storage = {}, query = '', complaint } = opening;
      const page = await context.newPage();
      await page.setViewportSize({ width, height });
      await page.addInitScript(
        (entries) => {
          // Only once: after a reload the page finds what it stored itself.
          if (sessionStorage.length > 0) return;
          sessionStorage.setItem('opened', '1');
          localStorage.clear();
          indexedDB.deleteDatabase('morvane');
          for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
        },
        { 'morvane.coach': '{"off":1}', ...storage },
      );
      if (!hasCity) await page.addInitScript(() => Object.defineProperty(document, 'hidden', { get: () => true }));
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      page.on('console', (message) => {
        const { url } = message.location();
        if (complaint && message.text().startsWith(complaint)) return;
        if (stopped.has(page) && message.text().startsWith(overtaken)) return;
        if (message.type() === 'error' && !url.endsWith('/favicon.ico')) errors.push(`${message.text()} ${url}`);
      });
      // By then the game has run and the styles are in force; fonts may still be on their way.
      const address = isStarted ? inject('pageAddress') + query : inject('emptyPageAddress');
      await page.goto(address, { waitUntil: 'domcontentloaded' });
      if (isStarted) await gameStarted(page);
      const reload = page.reload.bind(page);
      return Object.assign(page, {
        async reload() {
          const response = await reload();
          await gameStarted(page);
          return response;
        },
        load: <M extends object>(file: string) =>
          page.evaluateHandle(`import('/modules.js').then(({ modules }) => modules['../../${file}'])`) as Promise<
            JSHandle<M>
          >,
      });
    },
  };
}
