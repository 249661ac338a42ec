/*
 * Runs the page guard in a real browser, without the shell around it. The guard is turned into
 * source text and installed as an init script before the page is opened, so it is in place when
 * the page loads. One test drops things on a text field through the DevTools protocol; the other
 * sends made-up key events and looks at whether the guard has cancelled them.
 */
import { fileURLToPath } from 'node:url';
import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { decideUrl } from '../../src/shell/address-policy.ts';
import { guardPage } from '../../src/shell/page-guard.ts';
import { findBrowser } from '../../tools/machine.mjs';

const settings = { title: 'Morvane', icon: 'data:,', hasDeveloperTools: true };
/**
 * Both functions travel as text, so inside the page they can use only their parameters, their own
 * code and the page's globals. A constant from their module would be undefined there.
 */
const guard = `(${guardPage})(${JSON.stringify(settings)}, ${decideUrl}, () => {})`;

const file = fileURLToPath(new URL('window.test.ts', import.meta.url));

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findBrowser() });
});
afterAll(() => browser?.close());

test('an address or a file that is dropped opens nothing; text reaches its field', async () => {
  const context = await browser.newContext();
  const opened: string[] = [];
  context.on('page', (page) => opened.push(page.url()));
  const page = await context.newPage();
  await page.addInitScript(guard);
  await page.goto('data:text/html,<input style="position: fixed; inset: 0">');

  const session = await context.newCDPSession(page);
  const drop = async (dragged: { items: { mimeType: string; data: string }[]; files?: string[] }) => {
    const data = { ...dragged, dragOperationsMask: 1 };
    for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
      await session.send('Input.dispatchDragEvent', { type, x: 50, y: 50, data });
    }
  };
  await drop({ items: [{ mimeType: 'text/uri-list', data: 'https://example.test/dropped' }] });
  await drop({ items: [], files: [file] });
  await drop({ items: [{ mimeType: 'text/plain', data: 'moved' }] });
  // The text is dropped last. Once it has arrived in the field, the page is still the same one,
  // and the two drops before it have not led it away.
  await expect.poll(() => page.inputValue('input')).toBe('moved');
  // The one entry is the test's own page, which the listener also hears of; a window opened by a
  // drop would be a second.
  expect(opened).toEqual(['about:blank']);
});

test('a Mac keeps its own keys for the window, and the browser loses its own', async () => {
  const page = await browser.newPage();
  await page.addInitScript(() => Object.defineProperty(navigator, 'platform', { value: 'MacIntel' }));
  await page.addInitScript(guard);
  await page.goto('data:text/html,');
  const passes = (keys: string) =>
    page.evaluate((keys) => {
      // The last character is the key and the signs before it are modifiers: "⇧⌘W" becomes W with
      // code 87, shift and meta. Write letters as capitals, since only their character codes equal
      // the key codes.
      const event = new KeyboardEvent('keydown', {
        key: keys.slice(-1),
        keyCode: keys.charCodeAt(keys.length - 1),
        ctrlKey: keys.includes('⌃'),
        shiftKey: keys.includes('⇧'),
        metaKey: keys.includes('⌘'),
        cancelable: true,
      });
      // dispatchEvent returns false when a listener has called preventDefault, so true means that
      // the guard let the key through.
      return dispatchEvent(event);
    }, keys);
  for (const keys of ['⌃⌘F', '⌘Q', '⌘W', '⌘M', '⌘H', '⌘C', 'F']) expect(await passes(keys), keys).toBe(true);
  for (const keys of ['⌘F', '⌘T', '⇧⌘W', '⌃⇧⌘F']) expect(await passes(keys), keys).toBe(false);
});
