import { followTheme } from '../../common/theme.ts';
import { dropLayer, forgetLayer } from '../kit/cached-layer.ts';
import { resizeSiteCanvas } from '../kit/canvas-size.ts';
import { buildSiteModel } from '../kit/model.ts';
import { refreshSitePalette } from '../kit/palette.ts';
import { newSiteScene, type SiteScene, type SiteState } from '../kit/scene.ts';
import { isSiteMoved, resetSiteView, zoomSiteAt } from './camera.ts';
import { queueStage, queueWorks } from './caption.ts';
import { drawSiteFrame, prepareSiteFrame } from './frame.ts';
import { listenOnSite, newSiteInput } from './input.ts';

/** How a queue is doing, in words. */
export interface QueueInfo {
  /** Place in the order of building. */
  j: number;
  fin: boolean;
  started: boolean;
  stage: string;
  /** What its crews are doing, as a sentence. */
  act: string;
}

export interface SiteController {
  /** About the middle of the picture. */
  zoom(factor: number): void;
  /** Back to the whole house. */
  reset(): void;
  readonly zoomed: boolean;
  /** −1: all queues. */
  setQueue(queue: number): void;
  readonly queue: number;
  /** Opens the house toward the street, or closes it. */
  setCut(isOpen: boolean): void;
  readonly cut: boolean;
  /** Kept with the first frame. Until then the canvas is empty. */
  readonly painted: Promise<void>;
  /** Of all queues, whichever are shown; null without a house. */
  info(): { queues: QueueInfo[]; floors: number } | null;
  destroy(): void;
}

/** A site as it lives on its canvas. Times in milliseconds. */
interface LivingSite {
  readonly scene: SiteScene;
  isRunning: boolean;
  frameHandle: number;
  /** Of the page's frames, the last one that was drawn; 0 before the first. */
  lastFrameAt: number;
  /** What a frame has cost lately. */
  frameCost: number;
  /** A new size has emptied the canvas, or its colours are those of the other theme, and the page is about to show it. */
  isEmptied: boolean;
  /** Called when the first frame is about to be drawn, after its still pictures have grown; null from then on. */
  onPainted: (() => void) | null;
}

/** Time between two frames: as little as their cost allows. */
function frameBudget(frameCost: number): number {
  if (frameCost > 22) return 50;
  return frameCost > 14 ? 40 : 33;
}

/** The clock never jumps farther, however long nothing was drawn. */
const longestStep = 100;
/** The site follows the season and the theme at once, and whatever else makes its colours within this time. */
const paletteAge = 4000;

function siteLoop(site: LivingSite, now: number) {
  if (!site.isRunning) return;
  const { scene } = site;
  const { sitePalette, mainCtx } = scene;
  const { canvas } = mainCtx;
  if (!canvas.isConnected) {
    site.isRunning = false;
    return;
  }
  // Asked for before anything is painted: a painter that fails once must not stop the site.
  site.frameHandle = requestAnimationFrame((next) => siteLoop(site, next));
  if (document.hidden || canvas.getClientRects().length === 0) return;
  if (site.onPainted) {
    if (!prepareSiteFrame(scene)) return;
    site.onPainted();
    site.onPainted = null;
  }
  if (now - site.lastFrameAt < frameBudget(site.frameCost) && !site.isEmptied) return;
  site.isEmptied = false;

  const { paused, season } = scene.getSiteState();
  if (!paused && site.lastFrameAt > 0) {
    scene.siteClock += Math.min(longestStep, now - site.lastFrameAt);
  }
  site.lastFrameAt = now;
  if (season !== sitePalette.season || now - sitePalette.at > paletteAge) {
    refreshSitePalette(scene);
    sitePalette.at = now;
  }
  const start = performance.now();
  drawSiteFrame(scene);
  site.frameCost = 0.9 * site.frameCost + 0.1 * (performance.now() - start);
}

function siteInfo({ getSiteState }: SiteScene) {
  const { dev } = getSiteState();
  if (!dev) return null;
  const { list, floors } = buildSiteModel(dev);
  const queues = list.map((queue): QueueInfo => {
    const { j, fin, started } = queue;
    return { j, fin, started, stage: queueStage(queue), act: queueWorks(dev, queue, floors) };
  });
  return { queues, floors };
}

/** The player's site on a canvas of the page. It asks for the state in every frame. */
export function createSiteView(canvas: HTMLCanvasElement, getSiteState: () => SiteState): SiteController {
  const ctx = canvas.getContext('2d');
  if (!ctx) throw new Error('The browser gives no canvas for the site.');
  const scene = newSiteScene(ctx, getSiteState);
  scene.siteClock = performance.now();
  listenOnSite(newSiteInput(scene));
  resizeSiteCanvas(scene);

  const site: LivingSite = {
    scene,
    isRunning: true,
    frameHandle: 0,
    lastFrameAt: 0,
    frameCost: 10,
    isEmptied: false,
    onPainted: null,
  };
  const painted = new Promise<void>((resolve) => {
    site.onPainted = resolve;
  });
  site.frameHandle = requestAnimationFrame((now) => siteLoop(site, now));
  const ended = new AbortController();
  const { signal } = ended;
  const onResize = () => {
    resizeSiteCanvas(scene);
    site.isEmptied = true;
  };
  addEventListener('resize', onResize, { signal });
  // Until a font is there, signs and boards are painted in another one.
  const layers = [scene.backLayer, scene.frontLayer];
  document.fonts.addEventListener('loadingdone', () => layers.forEach(forgetLayer), { signal });
  const onTheme = () => {
    refreshSitePalette(scene);
    site.isEmptied = true;
  };
  followTheme(onTheme, signal);
  // A graphics driver that has restarted has lost them.
  canvas.addEventListener('contextrestored', () => layers.forEach(dropLayer), { signal });

  return {
    zoom: (factor) => zoomSiteAt(scene, factor),
    reset: () => resetSiteView(scene),
    get zoomed() {
      return isSiteMoved(scene);
    },
    setQueue(queue) {
      scene.selectedQueue = queue;
      resetSiteView(scene);
      // Another yard: the old picture would not fit under the new houses.
      layers.forEach(forgetLayer);
    },
    get queue() {
      return scene.selectedQueue;
    },
    setCut(isOpen) {
      scene.cut = Boolean(isOpen);
    },
    get cut() {
      return scene.cut;
    },
    painted,
    info: () => siteInfo(scene),
    destroy() {
      site.isRunning = false;
      cancelAnimationFrame(site.frameHandle);
      ended.abort();
      layers.forEach(dropLayer);
    },
  };
}
