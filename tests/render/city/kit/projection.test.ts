/*
 * Places on the map are projected onto the canvas, measured and tested for visibility. One step
 * along x moves a point by 48 and 24 pixels, one along y by -48 and 24, and height is subtracted
 * from the row.
 */
import { expect, test } from 'vitest';
import { isoPoint, newBounds, onScreen } from '../../../../src/render/city/kit/projection.ts';
import { drawLine, fillEllipse, isoBox, upperHalf } from '../../../../src/render/city/kit/shapes.ts';
import { testScene } from '../painting.ts';

test.each([
  [[0, 0, 0], { x: 352, y: 282 }],
  [[1, 0, 0], { x: 400, y: 306 }],
  [[0, 1, 0], { x: 304, y: 306 }],
  [[0, 0, 10], { x: 352, y: 272 }],
] as const)('the place %j lies at %j', ([x, y, z], point) => {
  expect(isoPoint(testScene(), x, y, z)).toEqual(point);
});

test('while something is measured, shapes report all that they cover', () => {
  const scene = testScene();
  isoPoint(scene, 9, 9);
  expect(scene.bounds).toBeNull();
  scene.bounds = newBounds();
  isoBox(scene, [0, 0, 1, 1], 5, 20, '#808080');
  drawLine(scene, { x: 100, y: 300 }, { x: 120, y: 300 }, '#808080', 4);
  fillEllipse(scene, { x: 500, y: 200 }, 30, 10, '#808080', upperHalf);
  // The line's half width gives 100 - 2 = 98, the ellipse 200 - 10 = 190 and 500 + 30 = 530, the
  // box's near corner 282 + 48 - 5 = 325. The last four numbers are the box's plot.
  expect(scene.bounds).toEqual([98, 190, 530, 325, 0, 0, 1, 1]);
});

test('a moving thing is skipped once it and the margin around it have left the canvas', () => {
  const scene = testScene();
  // This place lies at 352 + 40 * 48 = 2272, far to the right, yet it counts as seen until a view
  // is set.
  const far = [20, -20] as const;
  expect(onScreen(scene, ...far, 0)).toBe(true);
  scene.viewTransform = [2, 0, 0, 2, -352 * 2 - 10, 0];
  expect(onScreen(scene, ...far, 0)).toBe(false);
  // 10 canvas pixels to the left of the canvas are 5 pixels of the map.
  expect(onScreen(scene, 0, 0, 4.9)).toBe(false);
  expect(onScreen(scene, 0, 0, 5.1)).toBe(true);
});
