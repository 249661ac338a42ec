import { expect, test, vi } from 'vitest';
import { sampleSite } from '../../../../look/site/sample-site.ts';
import type { SiteState } from '../../../../src/render/site/kit/scene.ts';
import { inBrowser } from '../../../page/browser.ts';
import { driverOf } from '../../restarted-driver.ts';

const browser = inBrowser();
const wait = { timeout: 15_000 };

/** A living site on a page of its own. */
async function openSite() {
  const page = await browser.open({ isStarted: false, width: 640, height: 400 });
  const module =
    await page.load<typeof import('../../../../src/render/site/view/view.ts')>('src/render/site/view/view.ts');
  const state: SiteState = { dev: sampleSite(), season: 'summer', warm: false, paused: false };
  const driver = await driverOf(page);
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
  /** How far the canvas is from an earlier picture: the mean over all its colour values, which go to 255. */
  const distanceTo = (earlier: string) =>
    site.evaluate(async ({ canvas }, earlier) => {
      const image = new Image();
      image.src = earlier;
      await image.decode();
      const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d');
      copy?.drawImage(image, 0, 0);
      const [then, now] = [copy, canvas.getContext('2d')].map(
        (ctx) => ctx?.getImageData(0, 0, canvas.width, canvas.height).data ?? [],
      ) as [Uint8ClampedArray, Uint8ClampedArray];
      return now.reduce((sum, value, i) => sum + Math.abs(value - (then[i] as number)), 0) / now.length;
    }, earlier);
  /** Counted, not timed: a busy machine may draw none for long. */
  const nextFrames = () =>
    page.evaluate(async () => {
      for (let frame = 0; frame < 24; frame++) await new Promise(requestAnimationFrame);
    });
  const start = await picture();
  await vi.waitFor(async () => expect(await picture()).not.toBe(start), wait);
  return { page, driver, site, picture, distanceTo, nextFrames };
}

test('the site lives until it is paused or destroyed, and follows the hand in a pause as well', async () => {
  const { page, site, picture, distanceTo, nextFrames } = await openSite();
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
  await vi.waitFor(async () => expect(await distanceTo(paused)).toBeGreaterThan(5), wait);
  await site.evaluate(({ view }) => view.reset());
  // Not to the last pixel: a still picture may have been painted anew on the way.
  await vi.waitFor(async () => expect(await distanceTo(paused)).toBeLessThan(0.5), wait);

  await site.evaluate(({ view, state }) => {
    state.paused = false;
    view.destroy();
    view.destroy();
  });
  const last = await picture();
  await nextFrames();
  expect(await picture()).toBe(last);
});

test('a change of season is seen in a pause as well', async () => {
  const { site, picture, distanceTo, nextFrames } = await openSite();
  await site.evaluate(({ state }) => {
    state.paused = true;
  });
  await nextFrames();
  const summer = await picture();
  await site.evaluate(({ state }) => {
    state.season = 'winter';
  });
  await nextFrames();
  expect(await distanceTo(summer)).toBeGreaterThan(5);
});

test('the next frame after a change of the theme shows the other light', async () => {
  const { page, site, picture, distanceTo, nextFrames } = await openSite();
  await site.evaluate(({ state }) => {
    state.paused = true;
  });
  await nextFrames();
  const night = await picture();
  await page.evaluate(async () => {
    document.documentElement.dataset.theme = 'light';
    for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
  });
  expect(await distanceTo(night)).toBeGreaterThan(25);
});

test('after the graphics driver has restarted, the site looks as before', async () => {
  const { driver, site, picture, distanceTo, nextFrames } = await openSite();
  await site.evaluate(({ state }) => {
    state.paused = true;
  });
  await nextFrames();
  const before = await picture();
  await driver.restart();
  await nextFrames();
  expect(await distanceTo(before)).toBeLessThan(0.1);
});

test('a sharper screen gets a sharper picture', async () => {
  const { page, site } = await openSite();
  const screen = await page.context().newCDPSession(page);
  const metrics = { width: 640, height: 400, deviceScaleFactor: 2, mobile: false };
  await screen.send('Emulation.setDeviceMetricsOverride', metrics);
  await vi.waitFor(async () => expect(await site.evaluate(({ canvas }) => canvas.width)).toBe(1280), wait);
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

test('the still pictures grow in steps, and end as if they were painted at once', async () => {
  const page = await browser.open({ isStarted: false, width: 640, height: 400 });
  const modules = {
    scenes: await page.load<typeof import('../../../../src/render/site/kit/scene.ts')>('src/render/site/kit/scene.ts'),
    frames: await page.load<typeof import('../../../../src/render/site/view/frame.ts')>(
      'src/render/site/view/frame.ts',
    ),
  };
  const state: SiteState = { dev: sampleSite(), season: 'summer', warm: false, paused: true };
  const different = await page.evaluate(
    ({ scenes, frames, state }) => {
      const open = () => {
        const canvas = document.createElement('canvas');
        canvas.style.cssText = 'position:fixed;inset:0;width:100%;height:100%';
        document.body.append(canvas);
        return scenes.newSiteScene(canvas.getContext('2d') as CanvasRenderingContext2D, () => state);
      };
      const [grown, atOnce] = [open(), open()];
      while (!frames.prepareSiteFrame(grown));
      const pixelsOf = (scene: typeof grown) => {
        frames.drawSiteFrame(scene);
        return [scene.backLayer, scene.frontLayer].flatMap(({ g }) => {
          if (!g) throw new Error('no picture');
          return [...g.getImageData(0, 0, g.canvas.width, g.canvas.height).data];
        });
      };
      const [one, other] = [pixelsOf(grown), pixelsOf(atOnce)];
      // Smooth edges may differ a little when a picture is painted in several goes.
      return one.filter((value, i) => Math.abs(value - (other[i] as number)) > 16).length;
    },
    { ...modules, state },
  );
  expect(different).toBe(0);
});
