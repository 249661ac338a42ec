import { type BoxPlan, plainBoxes } from '../kit/boxes.ts';
import { fillPolygons } from '../kit/faces.ts';
import { topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clearHeight } from './measures.ts';
import { isInSight, type Storey } from './progress.ts';

/**
 * Walls, columns or pieces of furniture of one kind on a storey, as far as one can look in. Places are those of the house,
 * `z` is their height above the floor.
 */
export function putBoxes(
  scene: SiteScene,
  storey: Storey,
  plans: readonly BoxPlan[],
  z: number,
  height: number,
  color: string,
) {
  const { i0, h } = storey;
  const seen = plans.filter(([, , u1, j1]) => isInSight(storey, u1, j1, z));
  const placed = seen.map(([u0, j0, u1, j1]): BoxPlan => [i0 + u0, j0, i0 + u1, j1]);
  // Under a slab no top can be seen.
  if (placed.length > 0) plainBoxes(scene, placed, h + z, height, color, { noTop: z + height === clearHeight });
}

/** Rugs, blankets, hobs. */
export function putCovers(scene: SiteScene, storey: Storey, plans: readonly BoxPlan[], z: number, color: string) {
  const { i0, h } = storey;
  const seen = plans.filter(([, , u1, j1]) => isInSight(storey, u1, j1, z));
  const covers = seen.map(([u0, j0, u1, j1]) => topCorners(scene, i0 + u0, j0, i0 + u1, j1, h + z));
  fillPolygons(scene, covers, color);
}
