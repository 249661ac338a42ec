/*
 * These tests press the page's own switches in a real browser and check that a choice shows at
 * once and is still there after a reload. Each test opens its own page from one shared browser
 * helper. What the page shows is read by functions that run inside it, while clicks and reloads
 * come from outside. Stored values are checked along with the visible state where both matter.
 */
import { expect, test } from 'vitest';
import { inBrowser } from './browser.ts';

const browser = inBrowser();

test('the page speaks the stored language, and another one after a press', async () => {
  const page = await browser.open({ storage: { 'morvane.lang': 'de' } });
  expect(await page.getAttribute('html', 'lang')).toBe('de');
  expect(await page.getAttribute('#home', 'aria-label')).toBe('Start');

  // A mark in the session storage outlives a reload of the same tab, so it betrays one. It has to
  // be set up before the press on the language that is already active, which must leave the page
  // alone.
  await page.evaluate(() => addEventListener('beforeunload', () => sessionStorage.setItem('left', '1')));
  await page.click('[data-lang="de"]');
  expect(await page.evaluate(() => sessionStorage.getItem('left')), 'begun anew for nothing').toBeNull();
  await page.click('[data-lang="ja"]');
  await page.waitForSelector('html[lang="ja"]');
  expect(await page.textContent('header h1')).toBe('モルヴェイン');
  expect(await page.getAttribute('[data-lang="ja"]', 'aria-pressed')).toBe('true');
  expect(await page.evaluate(() => localStorage.getItem('morvane.lang'))).toBe('ja');
  await page.click('[data-lang="zh"]');
  await page.waitForSelector('html[lang="zh-Hans"]');
});

test('both sound switches show the same, and outlive the page', async () => {
  const page = await browser.open();
  const look = () =>
    page.evaluate(() => ['mute', 'sound'].map((id) => document.getElementById(id)?.textContent?.trim()));
  expect(await look()).toEqual(['🔊', '🔊 Sound on']);
  await page.click('#sound');
  expect(await look()).toEqual(['🔇', '🔇 Sound off']);
  await page.reload();
  expect(await look()).toEqual(['🔇', '🔇 Sound off']);
  await page.click('#mute');
  // The label names what the next press will do, so an offer to turn the sound off means that it
  // is on again.
  expect(await page.getAttribute('#mute', 'aria-label')).toBe('Turn sound off');
});

test('day and night are switched in two places, and the page opens in the theme that was chosen', async () => {
  const page = await browser.open();
  // The press and the reading share one call into the page. A click from script runs its handlers
  // before it returns, so the colours are those right after the press, with no time for a fade to
  // finish.
  const look = (pressed = '') =>
    page.evaluate((pressed) => {
      document.getElementById(pressed)?.click();
      return [
        ...['theme', 'daytime'].map((id) => document.getElementById(id)?.textContent?.trim()),
        document.getElementById('theme')?.ariaLabel,
        getComputedStyle(document.body).backgroundColor,
        // Elsewhere a button fades into its colours.
        getComputedStyle(document.getElementById('help') as HTMLElement).color,
      ];
    }, pressed);
  const night = ['🌙', '🌙 Night', 'Switch to day', 'rgb(20, 21, 24)', 'rgb(242, 242, 244)'];
  const day = ['🔆', '🔆 Day', 'Switch to night', 'rgb(243, 243, 246)', 'rgb(27, 28, 32)'];
  expect(await look()).toEqual(night);
  expect(await look('daytime')).toEqual(day);

  // Before there is anything to paint.
  await page.addInitScript(() => {
    // The body doesn't exist yet when this runs, so the observer waits for it and notes the theme
    // of that moment, once. A theme corrected later would still leave the wrong value in
    // data-first.
    new MutationObserver((_, watcher) => {
      if (!document.body) return;
      watcher.disconnect();
      document.documentElement.dataset.first = document.documentElement.dataset.theme;
    }).observe(document, { childList: true, subtree: true });
  });
  // An init script takes effect from the next navigation on, hence the reload.
  await page.reload();
  expect([await page.getAttribute('html', 'data-first'), ...(await look())]).toEqual(['light', ...day]);
  expect(await look('theme')).toEqual(night);
});

test('the prompt to turn a phone is dismissed for good by its button, and for once by the address', async () => {
  // This function is sent into the page and runs there, so it must not use variables of the test.
  const look = () => [
    document.documentElement.classList.contains('portrait-ok'),
    localStorage.getItem('morvane.portrait'),
  ];
  const page = await browser.open();
  expect(await page.evaluate(look)).toEqual([false, null]);
  // A dispatched event reaches the button even while it is hidden, whereas a normal click would
  // wait for it to become visible.
  await page.dispatchEvent('#rotskip', 'click');
  expect(await page.evaluate(look)).toEqual([true, '1']);
  await page.reload();
  expect(await page.evaluate(look)).toEqual([true, '1']);

  const other = await browser.open({ query: '?portrait' });
  expect(await other.evaluate(look)).toEqual([true, null]);
});
