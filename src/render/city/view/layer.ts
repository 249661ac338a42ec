import { offscreenContext, type Rect } from '../../common/canvas.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { type Camera, setDetail, viewTransformOf } from './camera.ts';

/** A picture that the page never shows by itself. */
export type Layer = CanvasRenderingContext2D;

/** What a layer shows beyond each edge of the canvas, in widths of the canvas: a drag can use it up. */
export const border = 1 / 8;

const borderPixels = ({ mainCtx }: CityMapScene) => Math.round(border * mainCtx.canvas.width);

export function layerSize(scene: CityMapScene) {
  const { width, height } = scene.mainCtx.canvas;
  const around = 2 * borderPixels(scene);
  return { width: width + around, height: height + around };
}

/** As large as the canvas with its border, or a share of that. */
export function newLayer(scene: CityMapScene, share = 1): Layer {
  const { width, height } = layerSize(scene);
  return offscreenContext(Math.round(share * width), Math.round(share * height));
}

/** Whether the canvas still has the size for which the layer was made. */
export function layerFits(scene: CityMapScene, { canvas }: Layer): boolean {
  const { width, height } = layerSize(scene);
  return canvas.width === width && canvas.height === height;
}

/** Gives the memory back at once: the browser may keep a canvas for long after nobody needs it. */
export function dropLayer({ canvas }: Layer) {
  Object.assign(canvas, { width: 0, height: 0 });
}

/** The view of a layer that has in its middle what the canvas shows with this camera. */
export function layerViewOf(scene: CityMapScene, camera: Camera): ViewTransform {
  const [a, b, c, d, e, f] = viewTransformOf(scene, camera);
  const around = borderPixels(scene);
  return [a, b, c, d, e + around, f + around];
}

/** How a picture painted for one view lies under another: scale and place of its upper left corner. */
export function placeUnder(view: ViewTransform, painted: ViewTransform) {
  const k = view[0] / painted[0];
  return { k, x: view[4] - painted[4] * k, y: view[5] - painted[5] * k };
}

/**
 * Whether a layer painted for one view reaches over all edges of the canvas under another, by so many widths of the
 * canvas. Below 0 so much may stay bare.
 */
export function layerCovers(
  scene: CityMapScene,
  view: ViewTransform,
  { layer: { canvas }, view: painted }: { layer: Layer; view: ViewTransform },
  reach = 0,
): boolean {
  const { k, x, y } = placeUnder(view, painted);
  const { width, height } = scene.mainCtx.canvas;
  return Math.min(-x, -y, x + k * canvas.width - width, y + k * canvas.height - height) >= reach * width;
}

/** What a canvas shows of the map, with so much around it. Map pixels. */
export function seenBox({ canvas }: Layer, [a, , , d, e, f]: ViewTransform, around: number): Rect {
  return [-e / a - around, -f / d - around, (canvas.width - e) / a + around, (canvas.height - f) / d + around];
}

/** Lets painters draw into a layer. Whatever they do there, the scene's own canvas is back afterwards. */
export function paintInto<T>(scene: CityMapScene, layer: Layer, view: ViewTransform, paint: () => T): T {
  const { ctx, paintingLayer, zoomDetail, zoomFineDetail, bounds } = scene;
  Object.assign(scene, { ctx: layer, paintingLayer: true, bounds: null });
  setDetail(scene, view);
  layer.setTransform(...view);
  try {
    return paint();
  } finally {
    Object.assign(scene, { ctx, paintingLayer, zoomDetail, zoomFineDetail, bounds });
  }
}
