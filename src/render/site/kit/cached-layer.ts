import { roundHalfUp } from '../../../base/numbers.ts';
import { offscreenContext, paintNow, type Rect } from '../../common/canvas.ts';
import type { CachedLayer, SiteScene } from './scene.ts';

/** How long the view must rest before its picture is painted anew, in milliseconds. */
const settleMs = 220;

/** What a kept picture shows beyond each edge of the canvas, in widths of the canvas: a drag can use it up. */
const border = 1 / 8;

const borderPixels = ({ mainCtx }: SiteScene) => Math.round(border * mainCtx.canvas.width);

type Painter<T> = (scene: SiteScene, argument: T) => void;

/** What every painting needs. */
interface Job<T> {
  scene: SiteScene;
  layer: CachedLayer;
  painter: Painter<T>;
  argument: T;
}

/** Paints a box of the kept picture, given in its own pixels, or goes on with it. For the painter it is the whole canvas. */
function paintBox<T>({ scene, layer, painter, argument }: Job<T>, [x0, y0, x1, y1]: Rect, isBegun = false) {
  const { g, view } = layer;
  if (!g) return;
  const { siteCtx, pixelRatio: r, canvasW, canvasH, viewOrigin, screen } = scene;
  const [left, top] = [view.edge - x0 / r, view.edge - y0 / r];
  Object.assign(scene, {
    siteCtx: g,
    canvasW: (x1 - x0) / r,
    canvasH: (y1 - y0) / r,
    viewOrigin: [view.ox + left, view.oy + top],
    screen: [left, top, left + canvasW, top + canvasH],
  });
  g.save();
  try {
    g.setTransform(1, 0, 0, 1, 0, 0);
    g.beginPath();
    g.rect(x0, y0, x1 - x0, y1 - y0);
    g.clip();
    if (!isBegun) g.clearRect(x0, y0, x1 - x0, y1 - y0);
    g.setTransform(r, 0, 0, r, x0, y0);
    painter(scene, argument);
  } finally {
    g.restore();
    Object.assign(scene, { siteCtx, canvasW, canvasH, viewOrigin, screen });
  }
}

/** Gives a layer the size and the view of a new picture. */
function beginPicture(scene: SiteScene, layer: CachedLayer): Rect {
  const { mainCtx, pixelRatio, viewScale: s, viewOrigin } = scene;
  const around = borderPixels(scene);
  const [width, height] = [mainCtx.canvas.width + 2 * around, mainCtx.canvas.height + 2 * around];
  layer.g ??= offscreenContext(width, height);
  const cv = layer.g.canvas;
  if (cv.width !== width || cv.height !== height) Object.assign(cv, { width, height });
  layer.view = { s, ox: viewOrigin[0], oy: viewOrigin[1], edge: around / pixelRatio };
  return [0, 0, width, height];
}

function repaint<T>(job: Job<T>, key: string) {
  const { scene, layer } = job;
  paintBox(job, beginPicture(scene, layer));
  Object.assign(layer, { cv: layer.g?.canvas, key });
}

/** Paints the next step of a layer's first picture, so that the page can answer in between. True once it is whole. */
export function growLayer<T>(
  scene: SiteScene,
  layer: CachedLayer,
  steps: readonly Painter<T>[],
  argument: T,
  key: string,
): boolean {
  if (layer.key === key) return true;
  const painted = layer.growing?.key === key ? layer.growing.painted : 0;
  const painter = steps[painted];
  if (painter) {
    // Counted first: the picture does without a step that fails.
    layer.growing = { key, painted: painted + 1 };
    paintBox({ scene, layer, painter, argument }, beginPicture(scene, layer), painted > 0);
    if (layer.g) paintNow(layer.g.canvas);
    return false;
  }
  Object.assign(layer, { cv: layer.g?.canvas, key, growing: undefined });
  return true;
}

/** Moves the kept picture by whole pixels, and paints only what comes into sight on one side. */
function scroll<T>(job: Job<T>, dx: number, dy: number) {
  const { scene, layer } = job;
  const { g, view } = layer;
  if (!g || (dx === 0 && dy === 0)) return;
  const { width, height } = g.canvas;
  g.setTransform(1, 0, 0, 1, 0, 0);
  g.globalCompositeOperation = 'copy';
  g.drawImage(g.canvas, dx, dy);
  g.globalCompositeOperation = 'source-over';
  const r = scene.pixelRatio;
  layer.view = { ...view, ox: view.ox + dx / r, oy: view.oy + dy / r };
  if (dx !== 0) paintBox(job, dx > 0 ? [0, 0, dx, height] : [width + dx, 0, width, height]);
  else paintBox(job, dy > 0 ? [0, 0, width, dy] : [0, height + dy, width, height]);
  // One side is newer than the rest: no moment ever looked like this.
  layer.key = 'scrolled';
}

/** How the kept picture lies in the present view: its scale, and its box in pixels of the page. */
function placeOf(
  { viewScale, viewOrigin: [ox, oy], pixelRatio }: SiteScene,
  { view }: CachedLayer,
  cv: HTMLCanvasElement,
) {
  const k = viewScale / view.s;
  const [x, y] = [ox - k * view.ox - k * view.edge, oy - k * view.oy - k * view.edge];
  return { k, x, y, width: (k * cv.width) / pixelRatio, height: (k * cv.height) / pixelRatio };
}

/** Brings the kept picture as far up to date as this frame needs it. */
function refresh<T>(job: Job<T>, key: string) {
  const { scene, layer } = job;
  const { cv } = layer;
  const { width, height } = scene.mainCtx.canvas;
  const around = 2 * borderPixels(scene);
  const isFitting = cv?.width === width + around && cv.height === height + around;
  const isResting = performance.now() - layer.t >= settleMs;
  if (!cv || !layer.key || !isFitting || isResting) return repaint(job, key);
  const { viewOrigin, pixelRatio, canvasW, canvasH } = scene;
  const { k, x, y, width: reachX, height: reachY } = placeOf(scene, layer, cv);
  const [isBareX, isBareY] = [x > 0 || x + reachX < canvasW, y > 0 || y + reachY < canvasH];
  if (!isBareX && !isBareY) return;
  if (k !== 1) return repaint(job, key);
  const { ox, oy } = layer.view;
  // One side after the other: a corner of two strips is dearer to paint than both.
  if (isBareX) scroll(job, roundHalfUp((viewOrigin[0] - ox) * pixelRatio), 0);
  if (isBareY) scroll(job, 0, roundHalfUp((viewOrigin[1] - oy) * pixelRatio));
}

/**
 * Draws what stands still. While the player moves the view, the last picture moves and stretches with it; when the hand
 * rests, it is painted anew. `key` changes with everything that the picture shows, and with the view.
 */
export function cachedLayer<T>(scene: SiteScene, layer: CachedLayer, painter: Painter<T>, argument: T, key: string) {
  const { viewScale, viewOrigin } = scene;
  const want = [viewScale, ...viewOrigin].join();
  // The first picture, and one for which only time has passed, need not wait.
  if (want !== layer.want) Object.assign(layer, { want, t: layer.want ? performance.now() : Number.NEGATIVE_INFINITY });
  if (key !== layer.key) refresh({ scene, layer, painter, argument }, key);
  const { cv } = layer;
  if (!cv) return;
  const { x, y, width, height } = placeOf(scene, layer, cv);
  scene.siteCtx.drawImage(cv, x, y, width, height);
}

/** Has the layer painted again at the next frame: a font has arrived, for example. */
export function forgetLayer(layer: CachedLayer) {
  Object.assign(layer, { key: '', growing: undefined });
}

/** Gives the memory back at once: the browser may keep a canvas for long after nobody needs it. */
export function dropLayer(layer: CachedLayer) {
  if (layer.g) Object.assign(layer.g.canvas, { width: 0, height: 0 });
  Object.assign(layer, { cv: undefined, g: undefined });
  forgetLayer(layer);
}
