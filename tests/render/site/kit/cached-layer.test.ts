/*
 * Checks when a painted layer is used again, extended by a strip or painted anew, with a fake
 * clock in place of real waiting. The helper builds a scene and a painter that notes the canvas
 * size and origin at each call. A test pans or zooms the scene and then asks for a key, which
 * moves the clock on and returns what that one request painted. An empty list therefore means that
 * the old picture served again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Point } from '../../../../src/render/common/canvas.ts';
import { cachedLayer, forgetLayer, growLayer } from '../../../../src/render/site/kit/cached-layer.ts';
import { sitePoint } from '../../../../src/render/site/kit/projection.ts';
import { testSite } from '../painting.ts';

// Just the performance clock is faked, so its time moves only when a test advances it.
beforeEach(() => void vi.useFakeTimers({ toFake: ['performance'] }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** The border of a picture on a canvas of 760 pixels. */
const edge = 95;

function watchLayer() {
  const { scene } = testSite();
  let painted: { size: string; origin: Point }[] = [];
  const painter = () => {
    expect(scene.siteCtx).not.toBe(scene.mainCtx);
    painted.push({ size: `${scene.canvasW} x ${scene.canvasH}`, origin: sitePoint(scene, 0, 0) });
  };
  /** Asks for a key after so many milliseconds, and tells the size of everything that was painted for it. */
  const ask = (key: string, wait = 33) => {
    vi.advanceTimersByTime(wait);
    // Emptied before each request, so nothing from an earlier one is counted.
    painted = [];
    cachedLayer(scene, scene.backLayer, painter, null, key);
    return painted.map(({ size }) => size);
  };
  const pan = (dx: number, dy = 0) => {
    scene.viewOrigin = [scene.viewOrigin[0] + dx, scene.viewOrigin[1] + dy];
  };
  return { scene, ask, pan, lastPainted: () => painted };
}

/**
 * The canvas with its border on all four sides: 760 + 2 * 95 by 520 + 2 * 95.
 */
const whole = ['950 x 710'];

test('a picture follows the hand, and is painted anew when the hand rests', () => {
  const { ask, pan, scene } = watchLayer();
  expect([ask('start'), ask('start')]).toEqual([whole, []]);
  for (let n = 0; n < 9; n++) {
    pan(10);
    expect(ask(`drag ${n}`)).toEqual([]);
  }
  const { box } = scene.siteCtx.marks.at(-1) ?? {};
  // Nine pans of 10 have moved the picture by 90, so its left side lies at -5 and still covers the
  // canvas.
  expect(box).toEqual([90 - edge, -edge, 90 - edge + 950, 710 - edge]);
  // A rest of 150 ms is too short, 230 ms in all is enough. After that the same key costs nothing.
  expect([ask('drag 8', 150), ask('drag 8', 80), ask('drag 8')]).toEqual([[], whole, []]);
  // Time has passed on the site, and nobody has touched the view.
  expect(ask('foundation')).toEqual(whole);
  forgetLayer(scene.backLayer);
  expect(ask('foundation')).toEqual(whole);
});

test('a long drag adds what comes into sight', () => {
  const { ask, pan, lastPainted } = watchLayer();
  ask('start');
  pan(-90, 20);
  expect(ask('near the edge')).toEqual([]);
  pan(-10, 10);
  // The drag of 100 in all exceeds the border of 95, so a strip of 100 is painted, which begins at
  // 950 - 100 = 850 in the picture.
  expect(ask('over the edge')).toEqual(['100 x 710']);
  // The origin of the scene began at (380, 200). Below and above there is still enough.
  expect(lastPainted()).toMatchObject([{ origin: { x: 380 - 100 + edge - 850, y: 200 + edge } }]);
  pan(100, -30);
  expect(ask('start'), 'and back').toEqual(['100 x 710']);
  expect(ask('start', 250)).toEqual(whole);
});

test('from afar the old picture is too small', () => {
  const { ask, scene } = watchLayer();
  ask('start');
  scene.viewScale *= 1.3;
  expect(ask('near')).toEqual([]);
  // 1.3 * 0.6 = 0.78 shrinks the picture from 950 to 741 pixels, less than the 760 of the canvas.
  scene.viewScale *= 0.6;
  expect(ask('far')).toEqual(whole);
});

test('a font that arrives while the first picture grows begins it anew', () => {
  vi.stubGlobal('createImageBitmap', async () => ({ close() {} }));
  const { scene } = watchLayer();
  const painted: string[] = [];
  const steps = ['ground', 'signs'].map((step) => () => void painted.push(step));
  const grow = () => growLayer(scene, scene.backLayer, steps, null, 'start');
  grow();
  forgetLayer(scene.backLayer);
  // The loop never yields, so the promise of the stubbed createImageBitmap cannot settle in
  // between. The first step runs twice because forgetting the layer also discards the steps
  // already done.
  while (!grow());
  expect(painted).toEqual(['ground', 'ground', 'signs']);
});

test('whatever a painter does, the scene is as it was', () => {
  const { scene } = watchLayer();
  const before = { ...scene };
  const fail = () => {
    throw new Error('a painter fails');
  };
  expect(() => cachedLayer(scene, scene.frontLayer, fail, null, 'a')).toThrow('a painter fails');
  // The copy holds the top-level fields, so one that was swapped for painting and not put back
  // after the error would show here.
  expect({ ...scene }).toEqual(before);
});
