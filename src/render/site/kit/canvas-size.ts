import { roundHalfUp } from '../../../base/numbers.ts';
import { pixelRatio } from '../../common/canvas.ts';
import type { SiteScene } from './scene.ts';

/** Gives the canvas as many pixels as the place that the page has for it, or an ordinary size where it has none yet. */
export function resizeSiteCanvas(scene: SiteScene) {
  const { canvas } = scene.mainCtx;
  scene.pixelRatio = pixelRatio();
  scene.canvasW = canvas.clientWidth || 760;
  scene.canvasH = canvas.clientHeight || roundHalfUp(0.68 * scene.canvasW);
  canvas.width = roundHalfUp(scene.canvasW * scene.pixelRatio);
  canvas.height = roundHalfUp(scene.canvasH * scene.pixelRatio);
}
