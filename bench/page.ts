import { statSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import { build } from 'vite';
import { findBrowser } from '../tools/machine.mjs';

let built: Promise<string> | undefined;

/** The page as players get it, built from the present source; beside `dist/`, which somebody may be using. */
function builtPage(): Promise<string> {
  const folder = resolve('.bench/page');
  built ??= build({ configFile: resolve('vite.config.ts'), logLevel: 'error', build: { outDir: folder } }).then(
    () => `${folder}/morvane.html`,
  );
  return built;
}

export async function pageSize(): Promise<number> {
  return statSync(await builtPage()).size / 1000;
}

/** In a browser that runs already, but has never seen the page. */
export async function openingTime(): Promise<number> {
  const file = await builtPage();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 1366, height: 820 } });
    await page.goto(pathToFileURL(file).href);
    // The menu; its city follows a moment later.
    const painted = await page.waitForFunction(
      () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime,
    );
    return (await painted.jsonValue()) ?? 0;
  } finally {
    await browser.close();
  }
}
