import { statSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import { build } from 'vite';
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

/** Until the menu stands, in a browser that runs already but has never seen the page. */
export async function openingTime(): Promise<number> {
  const file = await builtPage();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  try {
    const page = await browser.newPage({ viewport: { width: 1366, height: 820 } });
    await page.goto(pathToFileURL(file).href);
    // The header alone is painted earlier, and the city follows a moment later.
    return await page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          new PerformanceObserver((list) => {
            const paints = list.getEntries() as LargestContentfulPaint[];
            const menu = paints.find(({ element }) => element?.closest('.hero-card'));
            if (menu) resolve(menu.startTime);
          }).observe({ type: 'largest-contentful-paint', buffered: true });
        }),
    );
  } finally {
    await browser.close();
  }
}
