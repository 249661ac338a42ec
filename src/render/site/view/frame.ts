import { roundHalfUp } from '../../../base/numbers.ts';
import { pixelRatio } from '../../common/canvas.ts';
import { drawSiteHouse } from '../house/house.ts';
import { cachedLayer, growLayer } from '../kit/cached-layer.ts';
import { resizeSiteCanvas } from '../kit/canvas-size.ts';
import {
  type BuildingModel,
  buildSiteModel,
  isHandedOver,
  layOutQueues,
  type QueueEntry,
  type SiteLayout,
} from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { paintNeighbourhood } from '../quarter/neighbourhood.ts';
import { drawFarPavement } from '../street/front.ts';
import { drawSiteLife } from '../street/passers-by.ts';
import { drawChuteCanopy } from '../yard/debris-chute.ts';
import { yardProgress } from '../yard/layout.ts';
import { aimCamera } from './camera.ts';
import { drawStaticLayer, stillSteps } from './still-layer.ts';
import { drawSiteWeather } from './weather.ts';

/** The queues to show, as the project stands now; null without a project. */
export function siteLayout({ getSiteState, selectedQueue }: SiteScene): SiteLayout | null {
  const { dev } = getSiteState();
  return dev ? layOutQueues(buildSiteModel({ ...dev, done: isHandedOver(dev) }), selectedQueue) : null;
}

/** Progress in steps: what changes less does not show in a still picture. */
function queueKey({ floors }: BuildingModel, { started, fin, L }: QueueEntry): string {
  if (!started) return '-';
  const { i, pit, found, frame, facade, land } = L;
  const steps = [40 * pit, 40 * found, 2 * floors * frame, 20 * facade, 20 * land].map(roundHalfUp);
  return [fin ? 1 : 0, i, ...steps].join('.');
}

/** Changes whenever anything changes that the kept pictures show. */
export function siteSceneKey(scene: SiteScene, { K, show }: SiteLayout): string {
  const { mainCtx, viewScale, viewOrigin, siteNight, sitePalette } = scene;
  const { season, snow, rain, tk } = sitePalette;
  // The yard follows all queues, also while only one is shown.
  const { stage, land, hasFinished, hasStores } = yardProgress(K.list);
  return [
    `${mainCtx.canvas.width}x${mainCtx.canvas.height}`,
    viewScale.toFixed(3),
    ...viewOrigin.map((value) => value.toFixed(1)),
    siteNight,
    season,
    snow,
    rain,
    tk,
    [stage, roundHalfUp(20 * land), hasFinished, hasStores].join('.'),
    show.map((queue) => queueKey(K, queue)).join(),
  ].join('|');
}

/** The page may give the canvas another place at any time, and the window may move to a sharper screen. */
function followCanvasSize(scene: SiteScene) {
  const { clientWidth, clientHeight } = scene.mainCtx.canvas;
  const isWider = clientWidth !== 0 && Math.abs(clientWidth - scene.canvasW) > 1;
  const isHigher = Math.abs(clientHeight - scene.canvasH) > 1;
  if (isWider || isHigher || scene.pixelRatio !== pixelRatio()) resizeSiteCanvas(scene);
}

/** What stands before the living site. */
function drawForeground(scene: SiteScene, { K, totalX }: SiteLayout) {
  drawFarPavement(scene, K, totalX);
  paintNeighbourhood(scene, K, totalX);
}

/** What the next picture shows, and from where; null without a project. */
function beginFrame(scene: SiteScene) {
  const layout = siteLayout(scene);
  if (!layout) return null;
  followCanvasSize(scene);
  aimCamera(scene, layout);
  return { layout, key: siteSceneKey(scene, layout) };
}

/** Milliseconds of a page's frame after which no further step toward the first picture begins. */
const growingTime = 12;

/** Goes on toward the first frame: most of it stands still, and takes as long as twenty frames. True when all is ready. */
export function prepareSiteFrame(scene: SiteScene): boolean {
  const frame = beginFrame(scene);
  if (!frame) return true;
  const { layout, key } = frame;
  const grow = () =>
    growLayer(scene, scene.backLayer, stillSteps, layout, key) &&
    growLayer(scene, scene.frontLayer, [drawForeground], layout, key);
  const end = performance.now() + growingTime;
  while (!grow()) if (performance.now() > end) return false;
  return true;
}

/** One picture of the site, at the scene's moment. The order of calls is the order of depth. */
export function drawSiteFrame(scene: SiteScene) {
  const { mainCtx } = scene;
  if (!mainCtx.canvas.isConnected) return;
  const frame = beginFrame(scene);
  if (!frame) return;
  const { layout, key } = frame;
  mainCtx.setTransform(scene.pixelRatio, 0, 0, scene.pixelRatio, 0, 0);
  const { K, show, gap } = layout;
  cachedLayer(scene, scene.backLayer, drawStaticLayer, layout, key);
  const queues = show.map((queue, n) => ({ queue, i0: n * (K.Lx + gap) }));
  for (const { queue, i0 } of queues) drawSiteHouse(scene, K, { ...queue, me: true }, i0);
  for (const { queue, i0 } of queues) drawChuteCanopy(scene, K, queue, i0);
  drawSiteLife(scene, layout);
  cachedLayer(scene, scene.frontLayer, drawForeground, layout, key);
  drawSiteWeather(scene);
}
