import { silhouette } from '../../common/silhouette.ts';
import type { Pair } from '../../common/theme.ts';
import { tracePoints } from './faces.ts';
import { type Place, sitePoint } from './projection.ts';
import type { SiteScene } from './scene.ts';

/** The shift of a shadow for each unit of height: the sun stands to the left. */
const sunOffset: Place = [0.42, -0.3];

/** The corners around all places. */
export const convexHull = (places: readonly Place[]): Place[] =>
  silhouette(places.map(([x, y]) => ({ x, y }))).map(({ x, y }) => [x, y]);

/** In a shadow pass, the shadow of a thing `height` tall that stands on its footprint at height `h`. */
export function addShadowHull(scene: SiteScene, points: readonly Place[], h: number, height: number) {
  if (!scene.shadowPass) return;
  const shifted = points.map(([i, j]): Place => [i + height * sunOffset[0], j + height * sunOffset[1]]);
  scene.shadowHulls.push(convexHull([...points, ...shifted]).map(([i, j]) => sitePoint(scene, i, j, h)));
}

/** The same for a box. */
export const shadowRect = (
  scene: SiteScene,
  i0: number,
  j0: number,
  i1: number,
  j1: number,
  h: number,
  height: number,
) =>
  addShadowHull(
    scene,
    [
      [i0, j0],
      [i1, j0],
      [i1, j1],
      [i0, j1],
    ],
    h,
    height,
  );

const shade: Pair = ['48,58,84', '6,9,22'];
const shadeOnSnow: Pair = ['72,98,140', '14,22,46'];

/** Fills all collected shadows as one: where they overlap it gets no darker. */
function flushShadows(scene: SiteScene) {
  const { siteCtx: ctx, shadowHulls, sitePalette, siteNight, viewScale, byNight } = scene;
  if (shadowHulls.length === 0) return;
  const tint = byNight(sitePalette.snow ? shadeOnSnow : shade);
  const alpha = sitePalette.snow ? 0.2 : siteNight ? 0.3 : 0.24;
  ctx.beginPath();
  for (const hull of shadowHulls) {
    tracePoints(ctx, hull);
    ctx.closePath();
  }
  // A soft rim.
  ctx.lineJoin = 'round';
  ctx.lineWidth = Math.max(1, 0.45 * viewScale);
  ctx.strokeStyle = `rgba(${tint},${(0.45 * alpha).toFixed(3)})`;
  ctx.stroke();
  ctx.fillStyle = `rgba(${tint},${alpha})`;
  ctx.fill();
  ctx.lineJoin = 'miter';
  scene.shadowHulls = [];
}

/**
 * Runs painters for their shadows alone, and fills these at once: for a single thing before it is drawn, or for a whole
 * yard. Whatever they draw is thrown away. Within another pass the shadows join those of the others.
 */
export function castShadows(scene: SiteScene, paint: () => void) {
  if (scene.shadowPass) return paint();
  const { siteCtx } = scene;
  Object.assign(scene, { siteCtx: scene.scratchCtx, shadowPass: true, shadowHulls: [] });
  try {
    paint();
  } finally {
    Object.assign(scene, { siteCtx, shadowPass: false });
  }
  flushShadows(scene);
}
