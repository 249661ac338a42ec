/*
 * The canvas of the city map is fitted to its element, with the browser's answers replaced by
 * stubs. A test first describes the page through show, then calls fitCanvas, and afterwards reads
 * the pixel width, the box of the content and the part of the frame that is seen. The order
 * matters, since fitting reads the stubs. They are removed after each test, and the scene is made
 * anew before it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { canvasContentBox, fitCanvas } from '../../../../src/render/city/kit/canvas-fit.ts';
import type { CityMapScene } from '../../../../src/render/city/kit/scene.ts';
import { testScene } from '../painting.ts';

interface Page {
  width: number;
  height: number;
  fit: string;
  ratio?: number;
  coarse?: boolean;
}

/** A canvas of this size on a page with this screen. */
function show(scene: CityMapScene, { width, height, fit, ratio = 1, coarse = false }: Page) {
  vi.stubGlobal('devicePixelRatio', ratio);
  vi.stubGlobal('matchMedia', () => ({ matches: coarse }));
  vi.stubGlobal('getComputedStyle', () => ({ objectFit: fit }));
  Object.assign(scene.mainCtx.canvas, {
    clientWidth: width,
    clientHeight: height,
    // The element starts away from the window's corner, so a calculation that forgets its position
    // gives a wrong box.
    getBoundingClientRect: () => ({ left: 10, top: 20, width, height }),
  });
}

let scene: CityMapScene;
beforeEach(() => {
  scene = testScene();
});
afterEach(() => {
  vi.unstubAllGlobals();
});

// The frame is 760 by 580. Contained in 1000 by 580 it keeps its size and is centred: 10 + (1000 -
// 760) / 2 = 130. Covering 760 by 290 it overflows by 145 above and below, so its top is 20 - 145
// = -125 and rows 145 to 435 are seen.
test.each([
  [
    { width: 1000, height: 580, fit: 'contain' },
    760,
    { left: 130, top: 20, width: 760, height: 580 },
    [0, 0, 760, 580],
  ],
  [{ width: 760, height: 680, fit: 'contain' }, 760, { left: 10, top: 70, width: 760, height: 580 }, [0, 0, 760, 580]],
  [
    { width: 760, height: 290, fit: 'cover' },
    760,
    { left: 10, top: -125, width: 760, height: 580 },
    [0, 145, 760, 435],
  ],
  [
    { width: 380, height: 580, fit: 'cover' },
    760,
    { left: -180, top: 20, width: 760, height: 580 },
    [190, 0, 570, 580],
  ],
  [{ width: 1000, height: 300, fit: 'fill' }, 1000, { left: 10, top: 20, width: 1000, height: 300 }, [0, 0, 760, 580]],
])('%j', (page, width, box, seen) => {
  show(scene, page);
  fitCanvas(scene);
  expect(scene.mainCtx.canvas.width).toBe(width);
  expect(canvasContentBox(scene)).toEqual(box);
  expect(scene.frameSeen).toEqual(seen);
});

// The pixel ratio is capped at 2, giving 1520, and at 1.5 for a coarse pointer, giving 1140. A
// ratio of 0 counts as 1.
test.each([
  [{ ratio: 3 }, 1520],
  [{ ratio: 3, coarse: true }, 1140],
  [{ ratio: 0 }, 760],
])('screen %j', (screen, width) => {
  show(scene, { width: 760, height: 580, fit: 'fill', ...screen });
  fitCanvas(scene);
  expect(scene.mainCtx.canvas.width).toBe(width);
});

test('a canvas that is hidden for a while keeps its size, and with it its picture', () => {
  show(scene, { width: 0, height: 0, fit: '' });
  fitCanvas(scene);
  expect(scene.mainCtx.canvas.width).toBe(760);
  show(scene, { width: 1200, height: 900, fit: '' });
  fitCanvas(scene);
  // Setting the width of a canvas wipes it, so a size of zero must not be passed on.
  show(scene, { width: 0, height: 0, fit: '' });
  fitCanvas(scene);
  expect(scene.mainCtx.canvas.width).toBe(1200);
  expect(scene.cssWidth).toBe(1200);
});
