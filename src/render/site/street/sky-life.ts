import { mod, roundHalfUp } from '../../../base/numbers.ts';
import type { Pair } from '../../common/theme.ts';
import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { landShare } from '../quarter/backdrop.ts';

const plumage: Pair = ['#3b4248', '#c9d1d6'];

/** A flock of five that crosses the sky from time to time. In pixels. */
export function drawBirds({ siteCtx: ctx, siteClock, canvasW, canvasH, byNight }: SiteScene) {
  const round = mod(siteClock / 22_000, 1);
  if (round >= 0.6) return;
  const p = round / 0.6;
  const [x, y] = [-40 + p * (canvasW + 80), 0.18 * canvasH + 8 * Math.sin(6 * p)];
  ctx.beginPath();
  for (let n = 0; n < 5; n++) {
    const rank = roundHalfUp(n / 2);
    const [bx, by] = [x - 12 * rank, y + (n % 2 === 1 ? 7 : -7) * rank];
    const tip = by - 3 * Math.sin(siteClock / 110 + n);
    ctx.moveTo(bx - 5, tip);
    ctx.quadraticCurveTo(bx - 2, by - 3, bx, by);
    ctx.quadraticCurveTo(bx + 2, by - 3, bx + 5, tip);
  }
  ctx.strokeStyle = byNight(plumage);
  ctx.lineWidth = 1.3;
  ctx.stroke();
}

/** Of a shadow, one on the other: its edge is soft. */
const shadowLayers = [1.1, 1, 0.9, 0.8];

/** Two clouds, each a minute on its way. Their shadows fade with the land: none lies in the sky. */
export function drawCloudShadows(scene: SiteScene, model: BuildingModel, totalX: number) {
  const { siteCtx: ctx, siteClock, canvasW, canvasH } = scene;
  const [across, down] = [0.22 * canvasW, 0.1 * canvasH];
  ctx.fillStyle = 'rgba(30,40,60,0.07)';
  for (const n of [0, 1]) {
    const p = mod(siteClock / 60_000 + 0.5 * n, 1);
    const [x, y] = [canvasW * (1.6 * p - 0.3), canvasH * (0.45 + 0.25 * n)];
    const farEdge = [-0.7, 0, 0.7].map((shift) => ({ x: x + shift * across, y: y - 0.7 * down }));
    ctx.globalAlpha = Math.min(...farEdge.map((point) => landShare(scene, model, totalX, point))) / shadowLayers.length;
    for (const size of shadowLayers) {
      ctx.beginPath();
      ctx.ellipse(x, y, size * across, size * down, -0.2, 0, 2 * Math.PI);
      ctx.fill();
    }
  }
  ctx.globalAlpha = 1;
}
