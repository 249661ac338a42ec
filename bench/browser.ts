import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';
import { browserOptions } from '../tools/machine.mjs';

/** Opens an empty page with the game's styles, from the present source. Its modules can be imported there. */
export async function inPage<T>(use: (page: Page) => Promise<T>): Promise<T> {
  const server = await createServer({
    configFile: false,
    appType: 'mpa',
    logLevel: 'error',
    server: { host: '127.0.0.1', watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  await server.listen();
  const browser = await chromium.launch(browserOptions());
  try {
    const page = await browser.newPage({ viewport: { width: 1366, height: 820 } });
    await page.goto(`${server.resolvedUrls?.local[0]}look/index.html`);
    // As text, here and elsewhere: the loader of this tool would rewrite the import.
    await page.evaluate("import('/look/page.ts').then((page) => page.addStyles())");
    return await use(page);
  } finally {
    await Promise.all([browser.close(), server.close()]);
  }
}
