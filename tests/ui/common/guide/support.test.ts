import { expect, test } from 'vitest';
import type { SupportKind } from '../../../../src/ui/common/screens.ts';
import { inBrowser, stopClock } from '../../../page/browser.ts';

const browser = inBrowser();

/** A page on which play can pass quickly. */
async function openClock({ site = 'https://morvane.example/', sec = 0 } = {}) {
  const storage = { 'morvane.support': JSON.stringify({ sec }), 'morvane.muted': '1' };
  const page = await browser.open({ isStarted: false, storage });
  await stopClock(page);
  const links = await page.load<typeof import('../../../../src/ui/common/guide/maker-links.ts')>(
    'src/ui/common/guide/maker-links.ts',
  );
  const support = await page.load<typeof import('../../../../src/ui/common/guide/support.ts')>(
    'src/ui/common/guide/support.ts',
  );
  await links.evaluate(({ makerLinks }, site) => {
    makerLinks.site = site;
  }, site);
  await support.evaluate(({ startSupportClock }) => startSupportClock());
  const isShown = async () => (await page.locator('.supportbox').count()) === 1;
  return Object.assign(page, {
    isShown,
    ask: (kind: SupportKind) => support.evaluate(({ requestSupportPrompt }, kind) => requestSupportPrompt(kind), kind),
    /** Whether the invitation appears exactly with this second from now. */
    async comesAfter(seconds: number) {
      await page.clock.runFor((seconds - 1) * 1000);
      const isEarly = await isShown();
      await page.clock.runFor(1000);
      return !isEarly && (await isShown());
    },
    dismiss: () => page.locator('.supx').dispatchEvent('click'),
  });
}

test('the invitations keep their distance, and each comes once', async () => {
  const page = await openClock({ sec: 1100 });
  await page.ask('emo');
  expect(await page.comesAfter(2)).toBe(true);
  await page.clock.runFor(50_000);
  await page.dismiss();
  // 20 minutes are over before that, but 5 have to lie between two of them.
  expect(await page.comesAfter(300)).toBe(true);
  await page.dismiss();
  await page.ask('emo');
  await page.clock.runFor(2_000_000);
  expect(await page.isShown()).toBe(false);
});

test('an invitation waits for a free screen, and the end of a career goes first', async () => {
  const page = await openClock({ sec: 1198 });
  await page.evaluate(() => document.getElementById('modal')?.removeAttribute('hidden'));
  await page.clock.runFor(10_000);
  await page.ask('end');
  await page.clock.runFor(10_000);
  expect(await page.isShown()).toBe(false);
  await page.evaluate(() => document.getElementById('modal')?.setAttribute('hidden', ''));
  await page.clock.runFor(1000);
  expect(await page.textContent('.supportbox a')).toContain('morvane.example');
  const kept = await page.evaluate(() => JSON.parse(localStorage.getItem('morvane.support') ?? ''));
  expect(kept).toMatchObject({ end: true, timer: false });
});

test('without an address nobody is invited, nor is an invitation used up', async () => {
  const page = await openClock({ site: '', sec: 1190 });
  await page.ask('end');
  await page.clock.runFor(40_000);
  expect(await page.isShown()).toBe(false);
  const kept = await page.evaluate(() => JSON.parse(localStorage.getItem('morvane.support') ?? ''));
  expect(kept).toMatchObject({ end: false, timer: false });
});
