import { rgbaText } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import { floorHeight } from '../../common/house.ts';
import type { BuildingModel, QueueEntry, SiteLayout } from '../kit/model.ts';
import { type SiteScene, screenBox } from '../kit/scene.ts';
import { castShadows, shadowRect } from '../kit/shadows.ts';
import { cranePlace, jibHeight } from '../machines/crane-cycle.ts';
import { drawBackdrop } from '../quarter/backdrop.ts';
import { paintNeighbourhood } from '../quarter/neighbourhood.ts';
import { drawStreetFront } from '../street/front.ts';
import { drawPitAndFoundation } from '../works/pit.ts';
import { drawSiteGround } from '../yard/ground.ts';
import { drawSiteYard } from '../yard/layout.ts';

/** A veil that pushes the far town back. The site, painted afterwards, stands before it. */
function drawAir(scene: SiteScene) {
  const { siteCtx: ctx, canvasW, siteNight, sitePalette } = scene;
  const [, top, , bottom] = screenBox(scene);
  const depth = lerp(top, bottom, 0.62);
  const veil = ctx.createLinearGradient(0, top, 0, depth);
  veil.addColorStop(0, rgbaText(sitePalette.horizon, siteNight ? 0.42 : 0.22));
  veil.addColorStop(1, rgbaText(sitePalette.horizon, 0));
  ctx.fillStyle = veil;
  ctx.fillRect(0, 0, canvasW, Math.max(0, depth));
}

/** The height of a house that casts a shadow; none before its foundation is complete. */
function shadowHeight({ floors }: BuildingModel, { fin, L }: QueueEntry): number {
  if (fin) return floors * floorHeight + 1;
  return L.found >= 1 ? floors * L.frame * floorHeight : 0;
}

/** In a shadow pass: one queue's house, whose origin is (i0, 0), and the mast of its crane. */
export function addQueueShadows(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  const { fin, started, L } = queue;
  if (!started) return;
  const { Lx, Ly, wing } = model;
  const height = shadowHeight(model, queue);
  if (height > 0.5) shadowRect(scene, i0, -(wing?.D ?? 0), i0 + Lx, Ly, 0, height);
  if (fin || L.found < 1 || L.facade >= 0.97) return;
  const [i, j] = cranePlace(model, i0);
  shadowRect(scene, i - 0.8, j - 0.8, i + 0.8, j + 0.8, 0, jibHeight(model, queue));
}

const placesOf = ({ K, show, gap }: SiteLayout) => show.map((queue, n) => ({ queue, i0: n * (K.Lx + gap) }));

/** Everything that stands still behind the houses, with its shadows: from back to front, in steps of similar length. */
export const stillSteps: readonly ((scene: SiteScene, layout: SiteLayout) => void)[] = [
  (scene, { K, totalX }) => {
    scene.sitePuddles = [];
    drawBackdrop(scene, K, totalX);
    drawAir(scene);
  },
  (scene, layout) => {
    const { K, totalX } = layout;
    drawSiteGround(scene, K, totalX);
    for (const { queue, i0 } of placesOf(layout)) {
      if (queue.started && !queue.fin && queue.L.found < 1) drawPitAndFoundation(scene, K, queue, i0);
    }
  },
  (scene, layout) =>
    castShadows(scene, () => {
      const { K, totalX } = layout;
      drawSiteYard(scene, K, totalX);
      for (const { queue, i0 } of placesOf(layout)) addQueueShadows(scene, K, queue, i0);
    }),
  (scene, { K, totalX }) => drawSiteYard(scene, K, totalX),
  (scene, { K, totalX }) => drawStreetFront(scene, K, totalX),
  // Painted later, over the living site.
  (scene, { K, totalX }) => castShadows(scene, () => paintNeighbourhood(scene, K, totalX)),
];

export function drawStaticLayer(scene: SiteScene, layout: SiteLayout) {
  for (const paint of stillSteps) paint(scene, layout);
}
