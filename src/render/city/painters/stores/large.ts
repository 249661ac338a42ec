import { shadeColor } from '../../../../base/colors.ts';
import { seededHash } from '../../../../base/hash.ts';
import { cycle } from '../../../../base/lookup.ts';
import { storeCarColors, townColors } from '../../../common/town-colors.ts';
import { at, type Block, type BlockPainter } from '../../kit/blocks.ts';
import { pushItem } from '../../kit/draw-list.ts';
import { pushCar } from '../../kit/figures/vehicles.ts';
import { type Edge, edgeFace, footprintEdges, insetRect } from '../../kit/footprints.ts';
import { glassColor, nightShade } from '../../kit/palette.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine, fillCell, fillRect, isoBox } from '../../kit/shapes.ts';
import { drawSignboard } from '../../kit/structures/signboards.ts';
import { shopBrands } from '../../layout/shop-brands.ts';
import { bayLines, parkedCars } from '../car-parks.ts';

const fillForecourt = (scene: CityMapScene, { x, y }: Block) =>
  fillCell(scene, x, y, shadeColor(scene.palette.asphalt, scene.dark ? 1.12 : 1.07));

/** A long low hall behind its own row of cars. */
export const secondStore: BlockPainter = (scene, block) => {
  const { seed, rect } = block;
  const brand = shopBrands.perenos;
  fillForecourt(scene, block);

  const plan = rect(0.06, 0.06, 0.94, 0.44);
  const wall = nightShade(scene, townColors.concrete);
  // Behind all cars before it, also those at its far end.
  pushItem(scene, plan[0] + plan[3], () => {
    isoBox(scene, plan, 0, 13.64, wall);
    isoBox(scene, insetRect(plan, 0.03), 13.64, 1.2, wall, { tk: 0.93 });
    const [front, side] = footprintEdges(plan) as [Edge, Edge];
    edgeFace(scene, front, 0.06, 0.94, 0.8, 7.44, glassColor(scene));
    edgeFace(scene, front, 0.45, 0.55, 0, 7.13, scene.byNight(townColors.opening));
    drawSignboard(scene, front, 0.03, 0.97, 8.37, 13.24, brand);
    edgeFace(scene, front, 0.03, 0.97, 7.57, 8.37, brand.acc);
    drawSignboard(scene, side, 0.1, 0.9, 8.37, 13.24, brand);
  });

  const lines = [1, 2, 3, 4, 5].map((i) => 0.075 + 0.17 * i);
  bayLines(scene, block, lines, 0.5, 0.7, 0.7);
  bayLines(scene, block, lines, 0.74, 0.96, 0.7);
  // Customers come to the other places of the row before: bumper to bumper two cars would look like one.
  const places = [1, 3].map((i) => at(0.16 + 0.17 * i, 0.6));
  parkedCars(scene, block, places, { chance: 0.6, salt: 3 }, (i) => cycle(storeCarColors, i + seed));
};

/** Three flags on the way to the entrance. */
function flags(scene: CityMapScene, { point }: Block) {
  const { bg, acc } = shopBrands.ykea;
  for (let i = 0; i < 3; i++) {
    const [foot, top] = [point(0.2 + 0.12 * i, 0.86), point(0.2 + 0.12 * i, 0.86, 26)];
    drawLine(scene, foot, top, '#9aa3a9', 0.8);
    fillRect(scene, top.x, top.y, 6, 3.6, i === 1 ? acc : bg);
  }
}

/** The largest of all: a box with a name that can be read from the mountains. */
export const bigStore: BlockPainter = (scene, block) => {
  const brand = shopBrands.ykea;
  const { bg, acc } = brand;
  fillForecourt(scene, block);

  const plan = block.rect(0.05, 0.08, 0.95, 0.72);
  pushItem(scene, plan[2] + plan[3], () => {
    isoBox(scene, plan, 0, 21.08, nightShade(scene, townColors.concrete));
    const [front, side] = footprintEdges(plan) as [Edge, Edge];
    // As bright as the signs on it.
    const band = scene.dark ? shadeColor(acc, 0.85) : acc;
    for (const edge of [front, side]) edgeFace(scene, edge, 0, 1, 14.26, 20.48, band);
    const sign = { ...brand, bg: acc, fg: bg };
    // Right of the flags, which would hide its first letters.
    drawSignboard(scene, front, 0.3, 0.9, 14.86, 19.88, sign);
    drawSignboard(scene, side, 0.15, 0.85, 14.86, 19.88, sign);
    edgeFace(scene, front, 0.74, 0.9, 0, 8.68, glassColor(scene));
    edgeFace(scene, front, 0.78, 0.86, 0, 7.44, scene.byNight(townColors.opening));
    flags(scene, block);
  });
};

/**
 * Two rows where every other place stays empty; a third one is left to the customers who come and go. Each row begins
 * one place aside of the one behind it: bumper to bumper two cars would look like one.
 */
export const bigStoreCarPark: BlockPainter = (scene, block) => {
  const { x, y, seed } = block;
  fillForecourt(scene, block);
  const lines = [0, 1, 2, 3, 4, 5, 6].map((i) => 0.07 + 0.145 * i);
  bayLines(scene, block, lines, 0.08, 0.32, 0.7);
  bayLines(scene, block, lines, 0.38, 0.62, 0.7);
  bayLines(scene, block, lines, 0.67, 0.92, 0.7);
  for (const [row, salt, first] of [
    [0.2, 2, 0],
    [0.5, 5, 1],
  ] as const) {
    for (let i = first; i < 6; i += 2) {
      if (seededHash(seed, 3 * i + salt) >= 0.5) continue;
      pushCar(scene, x + 0.14 + 0.145 * i, y + row, 'y', cycle(storeCarColors, i + seed + salt));
    }
  }
};
