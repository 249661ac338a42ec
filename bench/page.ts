import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Readable, Writable } from 'node:stream';
import { setTimeout as pause } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import { connectPipe } from '../src/shell/browser-pipe.ts';
import { findBrowser } from '../tools/machine.mjs';

let built: Promise<string> | undefined;

/** The page as players get it, built from the present source; beside `dist/`, which somebody may be using. */
export function builtPage(): Promise<string> {
  const folder = resolve('.bench/page');
  built ??= build({ configFile: resolve('vite.config.ts'), logLevel: 'error', build: { outDir: folder } }).then(
    () => `${folder}/morvane.html`,
  );
  return built;
}

export async function pageSize(): Promise<number> {
  return statSync(await builtPage()).size / 1000;
}

/** In milliseconds: a browser that has just started has work of its own. */
const browserStart = 1500;

const flags = [
  ...['--headless', '--remote-debugging-pipe', '--window-size=1366,820', '--no-first-run'],
  ...['--disable-background-networking', '--disable-component-update', '--disable-sync'],
  ...(process.getuid?.() === 0 ? ['--no-sandbox'] : []),
];

/** The header alone is painted earlier, and the city follows a moment later. */
const menuPaint = `new Promise((resolve) => {
  new PerformanceObserver((list) => {
    const menu = list.getEntries().find(({ element }) => element?.closest('.hero-card'));
    if (menu) resolve(menu.startTime);
  }).observe({ type: 'largest-contentful-paint', buffered: true });
})`;

/**
 * Until the menu stands, in a browser that runs already but has never seen the page. It is opened as the game's window
 * opens it: whoever listens to the network, as drivers of tests do, has the browser read the whole page twice.
 */
export async function openingTime(): Promise<number> {
  const program = findBrowser();
  if (!program) throw new Error('There is no browser to open the page in.');
  const file = await builtPage();
  const profile = mkdtempSync(join(tmpdir(), 'morvane-opening-'));
  const child = spawn(program, [...flags, `--user-data-dir=${profile}`], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
  });
  const browser = connectPipe(child.stdio[3] as Writable, child.stdio[4] as Readable, () => {});
  try {
    await pause(browserStart);
    const { targetId } = await browser.call<{ targetId: string }>('Target.createTarget', { url: 'about:blank' });
    const page = await browser.call<{ sessionId: string }>('Target.attachToTarget', { targetId, flatten: true });
    await browser.call('Page.navigate', { url: pathToFileURL(file).href }, page.sessionId);
    const request = { expression: menuPaint, awaitPromise: true, returnByValue: true };
    const { result } = await browser.call<{ result: { value: number } }>('Runtime.evaluate', request, page.sessionId);
    return result.value;
  } finally {
    // In order: a browser that is killed leaves others behind that go on writing.
    const ended = once(child, 'exit');
    browser.call('Browser.close');
    await ended;
    rmSync(profile, { recursive: true, force: true, maxRetries: 10, retryDelay: 200 });
  }
}
