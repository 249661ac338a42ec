/*
 * Draws the outdoor works around a house, which grow with the progress value land. Path tiles
 * appear one by one, sand and play equipment follow above 0.5 and benches above 0.75. The young
 * trees have their own function, because a finished house draws them without the rest.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import { equipmentColors } from '../../common/equipment-colors.ts';
import type { Pair } from '../../common/theme.ts';
import { snowyGround } from '../../common/town-colors.ts';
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
export function drawLandscaping(scene: CityMapScene, { progress: { land }, xAt, yAt }: HouseSection) {
  const { byNight } = scene;
  for (let j = 0; j < roundHalfUp(10 * land); j++) {
    // Tiles are 0.075 wide and start every 0.085, which leaves a narrow gap. All ten reach from
    // 0.08 to 0.92.
    fillGround(scene, [xAt(0.08 + 0.085 * j), yAt(0.74), xAt(0.155 + 0.085 * j), yAt(0.8)], byNight(paving));
  }
  if (land > 0.5) {
    fillGround(scene, [xAt(0.1), yAt(0.82), xAt(0.4), yAt(0.9)], openGround(scene, sandpit, snowyGround.walk));
    const { x, y } = isoPoint(scene, xAt(0.22), yAt(0.86));
    fillRect(scene, x - 1, y - 7, 2, 7, byNight(playPost));
    fillRect(scene, x + 4, y - 4, 6, 2, playBar);
  }
  if (land <= 0.75) return;
  for (const t of [0.55, 0.72]) {
    isoBox(scene, [xAt(t), yAt(0.83), xAt(t + 0.1), yAt(0.86)], 0, 2, byNight(equipmentColors.smallTimber));
  }
}

/** They stay when the house is finished. */
export function drawYoungTrees(scene: CityMapScene, { plot, progress: { land }, xAt, yAt }: HouseSection) {
  // With land at 0.4, 1.6 rounds to two trees, at 0.12 and 0.36; below 0.125 there are none.
  for (let j = 0; j < roundHalfUp(4 * land); j++) drawTree(scene, xAt(0.12 + 0.24 * j), yAt(0.9), 0.7, plot.id * 9 + j);
}
