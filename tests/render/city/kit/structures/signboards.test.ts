/*
 * Draws a shop sign on one of the two visible walls of a house and checks its letters: language,
 * slant, size, and whether they appear at all. `lettersOn` sets the scale of the page, draws a
 * single sign and returns what was recorded. Each test therefore names just what differs from the
 * usual coffee sign.
 */
import { expect, test, vi } from 'vitest';
import { inLanguage } from '../../../../../src/i18n/language.ts';
import { type Edge, footprintEdges } from '../../../../../src/render/city/kit/footprints.ts';
import type { Brand } from '../../../../../src/render/city/kit/scene.ts';
import { drawSignboard } from '../../../../../src/render/city/kit/structures/signboards.ts';
import { shopBrands } from '../../../../../src/render/city/layout/shop-brands.ts';
import { testScene } from '../../painting.ts';

const [front, side] = footprintEdges([0.1, 0.16, 0.9, 0.68]) as [Edge, Edge];

interface Sign {
  zoom?: number;
  pixelRatio?: number;
  brand?: Brand;
  label?: string;
}

/** The sign of a shop house, on a page that shows the map larger than it is. */
function lettersOn(wall: Edge, { zoom = 3, pixelRatio = 1, brand = shopBrands.coffee, label }: Sign = {}) {
  const scene = testScene();
  // At ratio 2 the page has half the CSS width and the drawing twice the scale, so letters keep
  // their size in CSS pixels. Zoom 1.5 then means 3 device pixels, still 1.5 on the page.
  scene.cssWidth = scene.mainCtx.canvas.width / pixelRatio;
  scene.ctx.scale(zoom * pixelRatio, zoom * pixelRatio);
  const transform = vi.spyOn(scene.ctx, 'transform');
  drawSignboard(scene, wall, 0.03, 0.97, 7.4, 12.2, brand, label);
  // The panel is painted first, so `letters` is undefined when the sign stays blank.
  const [panel, letters] = scene.ctx.marks;
  // The second argument of `transform` is the vertical skew: 0.5 lowers the line by half a pixel
  // for each pixel to the right, -0.5 raises it.
  return { panel, letters, slope: transform.mock.calls[0]?.[1] };
}

test('names and signs are lettered in the language of the run', () => {
  expect(lettersOn(front).letters?.text).toBe('Зерно');
  inLanguage('de', () => {
    expect(lettersOn(front).letters?.text).toBe('Bohne');
    // A label takes the place of the brand's name.
    expect(lettersOn(side, { label: shopBrands.coffee.s }).letters?.text).toBe('Kaffee');
  });
});

test('letters follow their wall', () => {
  expect(lettersOn(front).slope).toBeCloseTo(0.5);
  expect(lettersOn(side).slope).toBeCloseTo(-0.5);
});

test('letters appear as soon as they can be read, on fine screens no earlier', () => {
  for (const pixelRatio of [1, 2]) {
    expect(lettersOn(front, { zoom: 1.5, pixelRatio }).letters).toBeUndefined();
    expect(lettersOn(front, { zoom: 1.6, pixelRatio }).letters).toBeDefined();
  }
});

test('a long name shrinks to its sign, and is left out where it would be too small', () => {
  const brand = { ...shopBrands.coffee, t: 'Зернохранилище-на-Неве' };
  const { panel, letters } = lettersOn(front, { brand });
  const widthOf = (box: readonly number[] | null | undefined) => (box?.[2] ?? 0) - (box?.[0] ?? 0);
  expect(widthOf(letters?.box) / widthOf(panel?.box)).toBeCloseTo(0.88, 2);
  expect(lettersOn(front, { brand, zoom: 1.6 }).letters).toBeUndefined();
});
