/*
 * Lays out the yard in front of the houses as far as `share` says it is done. The paths to the
 * doors are worked out first, and the benches, the trees and the playground then keep clear of
 * them. Paving is flat and is left out of the shadow pass, while the playground's boxes and the
 * benches go to `texturedBox` in both passes and trees become plain blocks of shade.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Pair } from '../../common/theme.ts';
import { fillTop } from '../kit/faces.ts';
import { type BuildingModel, queueGap } from '../kit/model.ts';
import { topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { streetCorner } from '../kit/street-corner.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawSiteTree } from '../kit/trees.ts';

const path: Pair = ['#d6d0c4', '#4a5056'];
const climbingTower: Pair = ['#d65a4a', '#9a4238'];
const blueBench: Pair = ['#3d6fd1', '#33599e'];

function drawPlayground(scene: SiteScene, i: number, j: number) {
  const { byNight, shadowPass, sitePalette } = scene;
  // The ground of the playground is only painted, but the boxes on it are needed in both passes.
  if (!shadowPass) {
    const ground = sitePalette.snow ? sitePalette.dirt : byNight(siteColors.playground);
    fillTop(scene, i, j, i + 7, j + 4.5, 0.07, ground);
    texturedFace(scene, topCorners(scene, i, j, i + 7, j + 4.5, 0.07), 'grain', 't', 2, [i, j, 0.07], 0.6);
  }
  texturedBox(scene, i + 1, j + 1, i + 2.2, j + 2.2, 0, 2, byNight(climbingTower));
  texturedBox(scene, i + 4, j + 1.5, i + 6, j + 2, 0, 0.8, byNight(blueBench));
}

/** Paved, from one place to another. */
function layPath(scene: SiteScene, i0: number, j0: number, i1: number, j1: number) {
  // At 0.06 the paths lie just below the playground's ground at 0.07.
  const area = [i0, j0, i1, j1, 0.06] as const;
  fillTop(scene, ...area, scene.byNight(path));
  // The texture starts at i = -3 for each path, so the paving of the separate door paths keeps one
  // rhythm along i.
  texturedFace(scene, topCorners(scene, ...area), 'paver', 't', 1.6, [-3, j0, 0.06], 0.8);
}

const halfPath = 1;
/** The plinth lifts a house: on the screen, its steps end so much farther along than its door. */
const besideDoor = 0.6;

/** The middles of the paths that lead to the doors of the houses. */
function doorPaths({ Lx }: BuildingModel, totalX: number): number[] {
  // The row has one gap fewer than houses, so adding a gap makes it divide evenly. With Lx 20, a
  // gap of 4 and `totalX` 68, that is 72 / 24 = 3 houses, and the paths are centred at 10.6, 34.6
  // and 58.6.
  const count = Math.round((totalX + queueGap) / (Lx + queueGap));
  return Array.from({ length: count }, (_, n) => n * (Lx + queueGap) + Lx / 2 + besideDoor);
}

/**
 * Paths, playground, young trees and benches before the houses; `share` of them is there, and the path along the houses
 * ends at `pathEnd`.
 */
export function drawLandscaping(
  scene: SiteScene,
  model: BuildingModel,
  totalX: number,
  share: number,
  pathEnd: number,
) {
  const { byNight, shadowPass } = scene;
  const { Ly } = model;
  const { front } = streetCorner(model, totalX);
  // A door gets its path only once the path along the houses has passed it in full width: one at
  // 34.6 needs `pathEnd` beyond 35.6.
  const doors = doorPaths(model, totalX).filter((i) => i + halfPath < pathEnd);
  // True when the stretch touches no door path. Without doors any place is free.
  const isFree = (from: number, to: number) => doors.every((i) => to < i - halfPath || from > i + halfPath);
  if (!shadowPass) {
    layPath(scene, -3, Ly + 3, pathEnd + 0.01, Ly + 5);
    for (const i of doors) {
      layPath(scene, i - halfPath, Ly + 1.6, i + halfPath, Ly + 3);
      // Only when all is done do the door paths go on across the yard to the walkway.
      if (share === 1) layPath(scene, i - halfPath, Ly + 5, i + halfPath, front + 2.2);
    }
  }
  // Without a door path yet, the end of the row limits the playground instead.
  const first = doors[0] ?? totalX;
  // The playground is 7 wide, so 7.4 leaves 0.4 before the first door path. With that door at 10.6
  // it starts no further right than 2.2 and ends by 9.2, while the path begins at 9.6.
  if (share > 0.4) drawPlayground(scene, Math.min(0.15 * totalX, first - halfPath - 7.4), Ly + 6);
  if (share > 0.7) {
    for (const n of [0, 1, 2]) {
      const i = 0.55 * totalX + 3 * n;
      // A bench that would stand on a door path is dropped, not moved.
      if (!isFree(i, i + 1.6)) continue;
      const wood = byNight(siteColors.smallTimber);
      texturedBox(scene, i, Ly + 6.5, i + 1.6, Ly + 7, 0, 0.5, wood, { tx: 'plank', m: 0.8 });
    }
  }
  // Places depend on `n` alone, not on `share`, so trees already there stay put as more are added
  // from left to right. A share of 0.5 considers the first four of eight.
  for (let n = 0; n < roundHalfUp(8 * share); n++) {
    const [i, j] = [-4 + (n * (totalX + 8)) / 8, Ly + 11];
    if (!isFree(i - 0.6, i + 0.6)) continue;
    // A tree's shadow is a block 0.6 wide and 4 high, whatever size the tree itself is drawn.
    if (shadowPass) shadowRect(scene, i - 0.3, j - 0.3, i + 0.3, j + 0.3, 0, 4);
    else drawSiteTree(scene, i, j, 1 + 0.3 * latticeNoise(n, 3), n);
  }
}
