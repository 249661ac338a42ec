import { offscreenContext } from './offscreen.ts';
import type { CachedLayer, SiteScene } from './scene.ts';

/** How long a new key must stay the same before its picture is kept, in milliseconds of the scene. */
const settleMs = 220;

function repaint<T>(
  scene: SiteScene,
  layer: CachedLayer,
  painter: (scene: SiteScene, argument: T) => void,
  argument: T,
) {
  const { siteCtx, mainCtx, pixelRatio } = scene;
  const { width, height } = mainCtx.canvas;
  layer.g ??= offscreenContext(width, height);
  const { g } = layer;
  const cv = g.canvas;
  if (cv.width !== width || cv.height !== height) Object.assign(cv, { width, height });
  scene.siteCtx = g;
  try {
    g.setTransform(1, 0, 0, 1, 0, 0);
    g.clearRect(0, 0, width, height);
    g.setTransform(pixelRatio, 0, 0, pixelRatio, 0, 0);
    painter(scene, argument);
  } finally {
    scene.siteCtx = siteCtx;
  }
  layer.cv = cv;
}

/**
 * Draws what stands still. While its key stays the same, a kept picture serves; while the key goes on changing (a drag, a
 * pinch), the painter draws straight onto the canvas, for the picture would be out of date at once.
 */
export function cachedLayer<T>(
  scene: SiteScene,
  layer: CachedLayer,
  painter: (scene: SiteScene, argument: T) => void,
  argument: T,
  key: string,
) {
  if (key !== layer.key || !layer.cv) {
    if (key !== layer.want) Object.assign(layer, { want: key, t: scene.siteClock });
    if (layer.key && scene.siteClock - layer.t < settleMs) return painter(scene, argument);
    repaint(scene, layer, painter, argument);
    Object.assign(layer, { key, want: key });
  }
  scene.siteCtx.drawImage(layer.cv as HTMLCanvasElement, 0, 0, scene.canvasW, scene.canvasH);
}

/** Has the layer painted again at the next frame: a font has arrived, for example. */
export function forgetLayer(layer: CachedLayer) {
  layer.key = '';
}
