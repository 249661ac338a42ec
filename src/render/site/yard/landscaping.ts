import { latticeNoise } from '../../../base/hash.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import type { Pair } from '../../common/theme.ts';
import { fillTop } from '../kit/faces.ts';
import { siteColours } from '../kit/materials.ts';
import { topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawSiteTree } from '../kit/trees.ts';

const path: Pair = ['#d6d0c4', '#4a5056'];
const climbingTower: Pair = ['#d65a4a', '#9a4238'];
const blueBench: Pair = ['#3d6fd1', '#33599e'];

function drawPlayground(scene: SiteScene, i: number, j: number) {
  const { byNight, shadowPass } = scene;
  if (!shadowPass) {
    fillTop(scene, i, j, i + 7, j + 4.5, 0.07, byNight(siteColours.playground));
    texturedFace(scene, topCorners(scene, i, j, i + 7, j + 4.5, 0.07), 'grain', 't', 2, [i, j, 0.07], 0.6);
  }
  texturedBox(scene, i + 1, j + 1, i + 2.2, j + 2.2, 0, 2, byNight(climbingTower));
  texturedBox(scene, i + 4, j + 1.5, i + 6, j + 2, 0, 0.8, byNight(blueBench));
}

/**
 * Path, playground, young trees and benches before the houses; `share` of them is there, and the path ends at
 * `pathEnd`.
 */
export function drawLandscaping(scene: SiteScene, Ly: number, totalX: number, share: number, pathEnd: number) {
  const { byNight, shadowPass } = scene;
  if (!shadowPass) {
    const walk = [-3, Ly + 3, pathEnd + 0.01, Ly + 5, 0.06] as const;
    fillTop(scene, ...walk, byNight(path));
    texturedFace(scene, topCorners(scene, ...walk), 'paver', 't', 1.6, [-3, Ly + 3, 0.06], 0.8);
  }
  if (share > 0.4) drawPlayground(scene, 0.15 * totalX, Ly + 6);
  if (share > 0.7) {
    for (const n of [0, 1, 2]) {
      const i = 0.55 * totalX + 3 * n;
      const wood = byNight(siteColours.smallTimber);
      texturedBox(scene, i, Ly + 6.5, i + 1.6, Ly + 7, 0, 0.5, wood, { tx: 'plank', m: 0.8 });
    }
  }
  for (let n = 0; n < roundHalfUp(8 * share); n++) {
    const [i, j] = [-4 + (n * (totalX + 8)) / 8, Ly + 11];
    if (shadowPass) shadowRect(scene, i - 0.3, j - 0.3, i + 0.3, j + 0.3, 0, 4);
    else drawSiteTree(scene, i, j, 1 + 0.3 * latticeNoise(n, 3), n);
  }
}
