/*
 * Drives the map in a real browser with mouse, wheel, fingers and buttons, and reads the outcome
 * from the entries that the map leaves in globalThis.__CITYDBG. openMap prepares the page, mounts
 * the map and waits for the first painted picture, so a test starts from a map that is ready. A
 * typical test notes which pixel of the map lies under a place, acts, polls until the camera has
 * arrived, and checks where that pixel is now. Polling is needed because the map draws in its own
 * time, not when the test asks.
 */
import type { JSHandle } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import { type GamePage, inBrowser } from '../../../page/browser.ts';
import { plainPlot } from '../../../sim/sample-house.ts';

const browser = inBrowser();
const wait = { timeout: 15_000 };

type Ui = typeof import('../../../../src/ui/common/city-map.ts');
type Toolbar = typeof import('../../../../src/ui/common/map-toolbar.ts');

const plotsOf = (city: CityId) =>
  Array.from({ length: 12 }, (_, id) => plainPlot({ id, x: id % 4, y: Math.floor(id / 4), city }));

/** What the map says about its last frame. */
interface Frame {
  s: number;
  x: number;
  y: number;
  /** Number of frames so far. */
  count: number;
}

interface OpenMap {
  page: GamePage;
  ui: JSHandle<Ui>;
  mount(): Promise<void>;
  frame(): Promise<Frame>;
  /** The pixel of the map under a place on the page. */
  under(x: number, y: number): Promise<{ x: number; y: number }>;
}

/** A map on the page of the game, 760 pixels wide, so that a pixel of the page is one of the picture. */
async function openMap(city: CityId = 'kamen'): Promise<OpenMap> {
  const page = await browser.open({ isStarted: false });
  const ui = await page.load<Ui>('src/ui/common/city-map.ts');
  const toolbar = await page.load<Toolbar>('src/ui/common/map-toolbar.ts');
  const state = await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts');
  const writing = await page.load<typeof import('../../../../src/base/write.ts')>('src/base/write.ts');
  await page.evaluate(
    ({ toolbar, state, writing, map }) => {
      // The list has to be there before the map is mounted. Entries with an s describe frames of
      // the camera, and those with a paint tell of a finished picture.
      globalThis.__CITYDBG = [];
      document.body.style.cssText = 'display:block;width:760px;margin:0;padding:0';
      state.session.round = { mode: 'home', act: -1, map };
      writing.write(document.body, toolbar.mapToolbar());
    },
    { toolbar, state, writing, map: plotsOf(city) },
  );
  // A font that comes late has the map painted anew.
  await page.evaluate(async () => {
    // Done before mounting, since a second painting would add an entry and upset the test that
    // counts pictures.
    for (const font of document.fonts) font.load();
    await document.fonts.ready;
  });
  const mount = () => page.evaluate(({ ui }) => ui.mountCityMap({ zoom: 1 }), { ui });
  const frame = () =>
    page.evaluate(() => {
      // The count starts again at zero whenever a test empties the list.
      const frames = (globalThis.__CITYDBG as Partial<Frame>[]).filter(({ s }) => s !== undefined);
      return { ...(frames.at(-1) as Frame), count: frames.length };
    });
  await mount();
  await page.waitForFunction(() => globalThis.__CITYDBG?.some((one) => Object.hasOwn(one as object, 'paint')));
  const under = async (px: number, py: number) => {
    // The middle of the picture, 380 and 290, shows the x and y of the camera. At scale 0.5, a
    // place 10 pixels to the right of it is 20 pixels farther on the map.
    const { s, x, y } = await frame();
    return { x: x + (px - 380) / s, y: y + (py - 290) / s };
  };
  return { page, ui, mount, frame, under };
}

/** Polls until the camera has come to rest at this scale. */
const expectScale = ({ frame }: OpenMap, scale: number) =>
  vi.waitFor(async () => expect((await frame()).s).toBeCloseTo(scale, 4), wait);

test('the map follows the mouse, and the wheel zooms about the pointer', async () => {
  const map = await openMap();
  const { page, frame, under } = map;
  const start = await frame();
  const grip = await under(300, 300);
  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(350, 320, { steps: 4 });
  expect(await page.getAttribute('#city', 'class')).toContain('dragging');
  await page.mouse.up();
  // The camera may still be gliding when the button is released, so the grip is looked for until
  // it lies under the pointer.
  await vi.waitFor(async () => {
    const place = await under(350, 320);
    expect(place.x).toBeCloseTo(grip.x, 1);
    expect(place.y).toBeCloseTo(grip.y, 1);
  }, wait);
  expect(await page.getAttribute('#city', 'class')).not.toContain('dragging');

  const point = await under(500, 200);
  await page.mouse.move(500, 200);
  await page.mouse.wheel(0, -120);
  // A step of 120 counts as 60 here, which makes the picture exp(0.24), about 1.27 times, as
  // large.
  await expectScale(map, start.s * Math.exp(60 * 0.004));
  const place = await under(500, 200);
  expect(place.x).toBeCloseTo(point.x, 1);
  expect(place.y).toBeCloseTo(point.y, 1);
});

test('a touchpad scrolls the map with slow fingers, and pinches it with the control key', async () => {
  const map = await openMap();
  const { page, frame } = map;
  const start = await frame();
  await page.mouse.move(380, 290);
  await page.mouse.wheel(30, 20);
  await vi.waitFor(async () => {
    const { x, y, s } = await frame();
    // The fingers scroll by pixels of the screen, so the way on the map is divided by the scale,
    // which must stay exactly the same.
    expect([x, y, s]).toEqual([expect.closeTo(start.x + 30 / s, 1), expect.closeTo(start.y + 20 / s, 1), start.s]);
  }, wait);
  await page.keyboard.down('Control');
  await page.mouse.wheel(0, -10);
  await page.keyboard.up('Control');
  // With the control key the 10 units weigh 0.012 each, three times as much as those of the wheel.
  await expectScale(map, start.s * Math.exp(0.12));
});

test.each([1, 1.25, 1.5, 2])('a step of the wheel zooms on a screen of %s pixels each', async (deviceScaleFactor) => {
  const map = await openMap();
  const { page, frame } = map;
  const screen = await page.context().newCDPSession(page);
  await screen.send('Emulation.setDeviceMetricsOverride', {
    width: 1366,
    height: 820,
    deviceScaleFactor,
    mobile: false,
  });
  const { s, x } = await frame();
  await page.mouse.move(380, 290);
  await page.mouse.wheel(0, -120);
  // A full step leads to about 1.27 times the scale, so passing 1.2 shows that it was taken for a
  // zoom and not for scrolling. The pointer is in the middle, hence x must stay.
  await vi.waitFor(async () => expect((await frame()).s).toBeGreaterThan(1.2 * s), wait);
  expect((await frame()).x).toBeCloseTo(x, 0);
});

test('a sharper screen gets a sharper picture', async () => {
  const { page } = await openMap();
  const width = () => page.$eval('canvas#city', (canvas) => (canvas as HTMLCanvasElement).width);
  const before = await width();
  const screen = await page.context().newCDPSession(page);
  const metrics = { width: 1366, height: 820, deviceScaleFactor: 2, mobile: false };
  await screen.send('Emulation.setDeviceMetricsOverride', metrics);
  // The canvas holds twice as many pixels across while its place on the page keeps its size.
  await vi.waitFor(async () => expect(await width()).toBe(2 * before), wait);
});

test('a double click zooms in; two slow ones, two short drags and the right button do not', async () => {
  const map = await openMap();
  const { page, frame, under } = map;
  const { s } = await frame();
  const point = await under(200, 400);
  await page.mouse.dblclick(200, 400);
  await expectScale(map, 1.8 * s);
  expect((await under(200, 400)).x).toBeCloseTo(point.x, 1);

  await page.mouse.click(300, 300);
  // The pause before the second click is what makes the pair too slow for a double click.
  await page.waitForTimeout(400);
  await page.mouse.click(300, 300);
  await page.waitForTimeout(400);
  // Both presses start at the same place and follow each other quickly. The 8 pixels of movement
  // alone keep them from being a double click.
  for (const step of [8, -8]) {
    await page.mouse.move(300, 300);
    await page.mouse.down();
    await page.mouse.move(300 + step, 300);
    await page.mouse.up();
  }
  // The right button has a menu of its own.
  await page.mouse.click(300, 300, { button: 'right', clickCount: 2 });
  // The scale is right already, so checking it at once would prove nothing. At least six more
  // frames give an unwanted zoom time to show itself.
  const { count } = await frame();
  await vi.waitFor(async () => expect((await frame()).count).toBeGreaterThan(count + 5), wait);
  await expectScale(map, 1.8 * s);
});

test('two fingers pull the map apart and carry it along, and never tap', async () => {
  const map = await openMap();
  const { page, frame, under } = map;
  const { s } = await frame();
  const fingers = await page.context().newCDPSession(page);
  await fingers.send('Emulation.setTouchEmulationEnabled', { enabled: true, maxTouchPoints: 2 });
  // The index serves as the id of a finger, so the places must come in the same order in each
  // event of a gesture.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: [number, number][]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(([x, y], id) => ({ x, y, id })) });

  const point = await under(300, 300);
  await touch('touchStart', [250, 300], [350, 300]);
  // The fingers end at 230 and 430, both at height 340. Their distance grows from 100 to 200,
  // which doubles the scale, and their middle goes from 300, 300 to 330, 340.
  for (let i = 1; i <= 10; i++) await touch('touchMove', [250 - 2 * i, 300 + 4 * i], [350 + 8 * i, 300 + 4 * i]);
  await touch('touchEnd');
  await expectScale(map, 2 * s);
  const place = await under(330, 340);
  expect(place.x).toBeCloseTo(point.x, 0);
  expect(place.y).toBeCloseTo(point.y, 0);

  // Two quick touches with both fingers would zoom in if they were taken for a double tap.
  for (let i = 0; i < 2; i++) {
    await touch('touchStart', [250, 300], [350, 300]);
    await touch('touchEnd');
  }
  await expectScale(map, 2 * s);
});

test('the buttons zoom about the middle, and one leads back', async () => {
  const map = await openMap();
  const { page, frame } = map;
  const start = await frame();
  const isResetShown = () => page.isVisible('[data-zoom="reset"]');
  expect(await isResetShown()).toBe(false);
  await page.click('[data-zoom="in"]');
  await expectScale(map, 1.6 * start.s);
  expect(await isResetShown()).toBe(true);
  expect(await page.getAttribute('#city', 'class')).toContain('zoomed');
  await page.click('[data-zoom="reset"]');
  await expectScale(map, start.s);
  expect(await isResetShown()).toBe(false);
  await page.click('[data-zoom="out"]');
  await expectScale(map, start.s / 1.6);
  // Seeing the city from farther away is no move of the map, so there is nothing to lead back
  // from.
  expect(await isResetShown()).toBe(false);

  await page.mouse.move(300, 300);
  // If each of these counts as 60, like the step of 120, the three together give exp(0.72), about
  // 2.05. That outweighs the step out by 1.6, and the map is closer than at the start.
  await page.mouse.wheel(0, -600);
  await page.mouse.wheel(0, -600);
  await page.mouse.wheel(0, -600);
  await vi.waitFor(async () => expect(await isResetShown()).toBe(true), wait);
});

test('a map started anew on the same canvas is the only one there', async () => {
  const map = await openMap();
  const { page, mount, frame } = map;
  const { s } = await frame();
  // Four mounts in all. If an earlier map still listened, one step of the wheel would zoom more
  // than once and miss the scale below.
  for (let i = 0; i < 3; i++) await mount();
  await page.mouse.move(380, 290);
  await page.mouse.wheel(0, -120);
  await expectScale(map, s * Math.exp(0.24));
  await page.click('[data-zoom="reset"]');
  await expectScale(map, s);

  await page.evaluate(({ ui }) => ui.cityMapController?.destroy(), { ui: map.ui });
  const { count } = await frame();
  // Long enough for a map that is still alive to add frames to the count.
  await page.evaluate(() => new Promise((done) => setTimeout(done, 200)));
  expect((await frame()).count).toBe(count);
});

test('a map that nobody sees draws nothing, and goes on with the same picture', async () => {
  const { page, frame } = await openMap();
  const size = () => page.$eval('canvas#city', (canvas) => (canvas as HTMLCanvasElement).width);
  const before = await size();
  await page.$eval('.citybox', (box) => box.setAttribute('hidden', ''));
  const rest = () => page.evaluate(() => new Promise((done) => setTimeout(done, 200)));
  // Lets frames that were already under way end before the count is taken.
  await rest();
  const { count } = await frame();
  await rest();
  expect((await frame()).count).toBe(count);
  expect(await size()).toBe(before);
  const pictures = () =>
    page.evaluate(() => globalThis.__CITYDBG?.filter((one) => Object.hasOwn(one as object, 'paint')));
  await page.$eval('.citybox', (box) => box.removeAttribute('hidden'));
  await vi.waitFor(async () => expect((await frame()).count).toBeGreaterThan(count), wait);
  // The one entry is from the first painting; showing the box again must not paint another
  // picture.
  expect(await pictures()).toHaveLength(1);
});

test('the map turns with the theme of the page, and is painted anew in its colours', async () => {
  const { page } = await openMap();
  /** Mean over all colour values of the canvas, which go to 255. */
  const brightness = () =>
    page.evaluate(() => {
      const canvas = document.querySelector('canvas') as HTMLCanvasElement;
      const { data = [] } = canvas.getContext('2d')?.getImageData(0, 0, canvas.width, canvas.height) ?? {};
      // The opacity of each pixel is part of the mean as well, which does not matter for a
      // comparison of two opaque pictures.
      return (data as Uint8ClampedArray).reduce((sum, value) => sum + value, 0) / data.length;
    });
  const night = await brightness();
  // Before the page itself is painted.
  await page.evaluate(() => {
    // Emptied so that the wait below ends with the picture in the new colours and not with the one
    // from openMap.
    globalThis.__CITYDBG = [];
    document.documentElement.dataset.theme = 'light';
  });
  expect(await brightness()).toBeGreaterThan(night + 25);
  await page.waitForFunction(() => globalThis.__CITYDBG?.some((one) => Object.hasOwn(one as object, 'paint')));
  const keys = await page.evaluate(() => (globalThis.__CITYDBG as { key?: string }[]).flatMap(({ key }) => key ?? []));
  // The key of a picture begins with its theme, so a picture kept from the dark theme could not
  // pass for this one.
  expect(keys[0]).toMatch(/^l\|/);
});
