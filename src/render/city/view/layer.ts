import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { setDetail } from './camera.ts';

/** A picture that the page never shows by itself. */
export type Layer = CanvasRenderingContext2D;

export function newLayer(width: number, height: number): Layer {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const layer = canvas.getContext('2d');
  if (!layer) throw new Error(`The browser gives no canvas of ${width} × ${height}.`);
  return layer;
}

/** Gives the memory back at once: the browser may keep a canvas for long after nobody needs it. */
export function dropLayer({ canvas }: Layer) {
  Object.assign(canvas, { width: 0, height: 0 });
}

/** Lets painters draw into a layer. Whatever they do there, the scene's own canvas is back afterwards. */
export function paintInto(scene: CityMapScene, layer: Layer, view: ViewTransform, paint: () => void) {
  const { ctx, paintingLayer, zoomDetail, zoomFineDetail } = scene;
  Object.assign(scene, { ctx: layer, paintingLayer: true });
  setDetail(scene, view);
  layer.setTransform(...view);
  try {
    paint();
  } finally {
    Object.assign(scene, { ctx, paintingLayer, zoomDetail, zoomFineDetail, bounds: null });
  }
}

/** How a picture painted for one view lies under another: scale and place of its upper left corner. */
export function placeUnder(view: ViewTransform, painted: ViewTransform) {
  const k = view[0] / painted[0];
  return { k, x: view[4] - painted[4] * k, y: view[5] - painted[5] * k };
}
