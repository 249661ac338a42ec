/*
 * Paints what a crane lifts, at a place on the site given by the middle of its base. Reinforcement
 * is a bundle of stroked lines; the other kinds are one or two textured boxes, whose corners are
 * worked out from that middle.
 */
import { shadeColor } from '../../../base/colors.ts';
import { strokeLines } from '../kit/faces.ts';
import type { BuildingModel } from '../kit/model.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { type SiteBoxOptions, texturedBox } from '../kit/textured.ts';

/** Reinforcement, formwork, a pallet of blocks, a panel of the facade. */
export type HookLoad = 'rebar' | 'form' | 'block' | 'panel';

function drawBars(scene: SiteScene, i: number, j: number, z: number) {
  // The bars are mere lines and leave no mark in the shadow pass.
  if (scene.shadowPass) return;
  const { viewScale, sitePalette } = scene;
  const bars = (lift: number) =>
    [0, 1, 2, 3, 4].map((n) => {
      // Each bar lies further along j and a little higher: from z + 0.2 for the first to z + 0.4
      // for the fifth.
      const [across, h] = [j + 0.12 * n, z + 0.2 + 0.05 * n + lift];
      return [sitePoint(scene, i - 1.6, across, h), sitePoint(scene, i + 1.6, across, h)];
    });
  const width = Math.max(1, 0.12 * viewScale);
  strokeLines(scene, bars(0), sitePalette.rebar, width);
  // A thinner, brighter stroke just above each bar makes it look round.
  strokeLines(scene, bars(0.03), shadeColor(sitePalette.rebar, 1.4), Math.max(0.5, 0.3 * width));
}

/** What hangs on a hook or waits for it; the middle of its base stands at (i, j, z), its long side along i. */
export function drawCraneLoad(
  scene: SiteScene,
  i: number,
  j: number,
  z: number,
  kind: HookLoad,
  { st }: Pick<BuildingModel, 'st'>,
) {
  const { byNight, sitePalette } = scene;
  // The options come last, so a kind can switch ao or sh on again.
  const box = (length: number, depth: number, h: number, height: number, color: string, options: SiteBoxOptions) =>
    texturedBox(scene, i - length / 2, j - depth / 2, i + length / 2, j + depth / 2, z + h, height, color, {
      ao: false,
      sh: false,
      ...options,
    });
  if (kind === 'rebar') return drawBars(scene, i, j, z);
  if (kind === 'form') return box(2.4, 1.2, 0, 0.7, sitePalette.form, { tx: 'ply', m: 2.4 });
  if (kind === 'panel') return box(2.8, 0.3, 0, 2.6, byNight(st.face), { tx: 'conc', m: 3 });
  // Only blocks are left here. They start at 0.15, the top of their pallet.
  box(1.2, 1, 0, 0.15, byNight(siteColors.pallet), { tx: 'plank', m: 1.2, snow: false });
  box(1.1, 0.9, 0.15, 0.9, sitePalette.block, { tx: 'blocks', m: 2.4 });
}
