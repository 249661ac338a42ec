import type { Rect } from '../../common/canvas.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { type Layer, paintInto } from './layer.ts';

/** Where small pictures are painted, one after the other: many small canvases would cost far more. */
export function newSketch(): Layer {
  const sketch = new OffscreenCanvas(1, 1).getContext('2d');
  if (!sketch) throw new Error('The browser gives no canvas for sprites.');
  // It lacks nothing but what painters never use.
  return sketch as unknown as Layer;
}

/** A box of the map in whole pixels of a canvas, with room for smooth edges. */
export function pixelBox([x0, y0, x1, y1]: readonly number[] & Readonly<Rect>, view: ViewTransform): Rect {
  const [a, , , d, e, f] = view;
  return [Math.floor(x0 * a + e) - 2, Math.floor(y0 * d + f) - 2, Math.ceil(x1 * a + e) + 2, Math.ceil(y1 * d + f) + 2];
}

/** Paints what a view shows within a box of whole pixels, as a picture of its own; `finish` gets the canvas last. */
export function paintSketch(
  scene: CityMapScene,
  sketch: Layer,
  [a, b, c, d, e, f]: ViewTransform,
  [left, top, right, bottom]: Readonly<Rect>,
  paint: () => void,
  finish?: () => void,
): ImageBitmap {
  // A new size also takes the last picture away.
  Object.assign(sketch.canvas, { width: Math.max(1, right - left), height: Math.max(1, bottom - top) });
  paintInto(scene, sketch, [a, b, c, d, e - left, f - top], paint);
  finish?.();
  return (sketch.canvas as unknown as OffscreenCanvas).transferToImageBitmap();
}
