import { expect, test, vi } from 'vitest';
import { sampleSite } from '../../../../look/site/sample-site.ts';
import type { SiteState } from '../../../../src/render/site/kit/scene.ts';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();
const wait = { timeout: 15_000 };

/** A living site on a page of its own. */
async function openSite() {
  const page = await browser.open({ isStarted: false, width: 640, height: 400 });
  const module =
    await page.load<typeof import('../../../../src/render/site/view/view.ts')>('src/render/site/view/view.ts');
  const state: SiteState = { dev: sampleSite(), season: 'summer', warm: false, paused: false };
  const site = await page.evaluateHandle(
    ({ module, state }) => {
      const canvas = document.createElement('canvas');
      canvas.style.cssText = 'position:fixed;inset:0;width:100%;height:100%';
      document.body.append(canvas);
      return { view: module.createSiteView(canvas, () => state), state, canvas };
    },
    { module, state },
  );
  const picture = () => site.evaluate(({ canvas }) => canvas.toDataURL());
  /** Counted, not timed: a busy machine may draw none for long. */
  const nextFrames = () =>
    page.evaluate(async () => {
      for (let frame = 0; frame < 24; frame++) await new Promise(requestAnimationFrame);
    });
  const start = await picture();
  await vi.waitFor(async () => expect(await picture()).not.toBe(start), wait);
  return { page, site, picture, nextFrames };
}

test('the site lives until it is paused or destroyed, and follows the hand in a pause as well', async () => {
  const { page, site, picture, nextFrames } = await openSite();
  const first = await picture();
  await vi.waitFor(async () => expect(await picture()).not.toBe(first), wait);

  await site.evaluate(({ state }) => {
    state.paused = true;
  });
  await nextFrames();
  const paused = await picture();
  await nextFrames();
  expect(await picture()).toBe(paused);

  await page.mouse.move(300, 200);
  await page.mouse.down();
  await page.mouse.move(340, 220, { steps: 3 });
  await page.mouse.up();
  expect(await site.evaluate(({ view }) => view.zoomed)).toBe(true);
  await vi.waitFor(async () => expect(await picture()).not.toBe(paused), wait);
  await site.evaluate(({ view }) => view.reset());
  await vi.waitFor(async () => expect(await picture()).toBe(paused), wait);

  await site.evaluate(({ view, state }) => {
    state.paused = false;
    view.destroy();
    view.destroy();
  });
  const last = await picture();
  await nextFrames();
  expect(await picture()).toBe(last);
});

test('a new size is filled at once', async () => {
  const { page, site } = await openSite();
  await page.setViewportSize({ width: 500, height: 380 });
  const corner = () =>
    site.evaluate(({ canvas }) => {
      const { data } = canvas.getContext('2d')?.getImageData(canvas.width - 2, canvas.height - 2, 1, 1) ?? {};
      return [canvas.width, canvas.height, data?.[3]];
    });
  await vi.waitFor(async () => expect(await corner()).toEqual([500, 380, 255]), wait);
});
