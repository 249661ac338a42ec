import { roundHalfUp } from '../../../base/numbers.ts';
import { snowyGround } from '../../common/materials.ts';
import { siteMaterials } from '../../common/site-materials.ts';
import type { Pair } from '../../common/theme.ts';
import { drawTree } from '../kit/figures/trees.ts';
import { openGround } from '../kit/palette.ts';
import { isoPoint } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillGround, fillRect, isoBox } from '../kit/shapes.ts';
import type { HouseSection } from './section.ts';

const paving: Pair = ['#c4c2ba', '#6a7078'];
const sandpit: Pair = ['#e2cfa2', '#4a3f33'];
const playPost: Pair = ['#d0452f', '#a04028'];
const playBar = '#3d6fd1';

/** A path tile by tile, then a playground and benches in front of the house. */
export function drawLandscaping(scene: CityMapScene, { P: { land }, sx, sy }: HouseSection) {
  const { byNight } = scene;
  for (let j = 0; j < roundHalfUp(10 * land); j++) {
    fillGround(scene, [sx(0.08 + 0.085 * j), sy(0.74), sx(0.155 + 0.085 * j), sy(0.8)], byNight(paving));
  }
  if (land > 0.5) {
    fillGround(scene, [sx(0.1), sy(0.82), sx(0.4), sy(0.9)], openGround(scene, sandpit, snowyGround.walk));
    const { x, y } = isoPoint(scene, sx(0.22), sy(0.86));
    fillRect(scene, x - 1, y - 7, 2, 7, byNight(playPost));
    fillRect(scene, x + 4, y - 4, 6, 2, playBar);
  }
  if (land <= 0.75) return;
  for (const t of [0.55, 0.72]) {
    isoBox(scene, [sx(t), sy(0.83), sx(t + 0.1), sy(0.86)], 0, 2, byNight(siteMaterials.smallTimber));
  }
}

/** They stay when the house is finished. */
export function drawYoungTrees(scene: CityMapScene, { plot, P: { land }, sx, sy }: HouseSection) {
  for (let j = 0; j < roundHalfUp(4 * land); j++) drawTree(scene, sx(0.12 + 0.24 * j), sy(0.9), 0.7, plot.id * 9 + j);
}
