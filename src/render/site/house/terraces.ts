import { fillEllipse } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillFaceX, fillTop } from '../kit/faces.ts';
import { snowCapColour } from '../kit/palette.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { bushColor } from '../kit/trees.ts';

/** A round bush of a terrace or roof. */
export function drawRoofBush(scene: SiteScene, i: number, j: number, h: number, size: number) {
  const { siteCtx: ctx, viewScale: s } = scene;
  const { x, y } = sitePoint(scene, i, j, h);
  fillEllipse(ctx, x, y - 0.6 * s * size, 0.9 * s * size, 0.7 * s * size, bushColor(scene));
}

/** A box of earth with a bush in it. */
export function drawPlanter(scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h: number) {
  plainBox(scene, i0, j0, i1, j1, h, 0.6, scene.byNight(siteColors.board));
  drawRoofBush(scene, (i0 + i1) / 2, (j0 + j1) / 2, h + 0.6, 0.9);
}

const podiumTiles: Pair = [siteColors.tiledFloor[0], '#746b60'];

/** Wooden boards or tiles under the open sky. */
export const deckColor = (scene: SiteScene, isTiled = false) =>
  scene.sitePalette.snow ? snowCapColour(scene) : scene.byNight(isTiled ? podiumTiles : siteColors.woodFloor);

/** The step between a storey of length `Lx` and the next one, which ends at `u`. */
interface Setback {
  i0: number;
  u: number;
  Lx: number;
  Ly: number;
  h: number;
}

/** Narrower steps have no room for planters. */
const leastPlanted = 2.5;

export function drawSetbackTerrace(scene: SiteScene, { i0, u, Lx, Ly, h }: Setback, isPodiumRoof: boolean) {
  fillTop(scene, i0 + u, 0.2, i0 + Lx - 0.2, Ly - 0.2, h + 0.02, deckColor(scene, isPodiumRoof));
  for (const k of Lx - u < leastPlanted ? [] : [0, 1, 2]) {
    const j = Ly * (0.2 + 0.3 * k);
    drawPlanter(scene, i0 + Lx - 1.6, j, i0 + Lx - 0.6, j + 1.4, h);
  }
  fillFaceX(scene, i0 + Lx, 0, Ly, h, h + 1.1, scene.byNight(siteColors.glassRail));
}
