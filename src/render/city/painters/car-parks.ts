import { shadeColor } from '../../../base/colours.ts';
import { seededHash } from '../../../base/hash.ts';
import { materials } from '../../common/materials.ts';
import type { Block, Place } from '../kit/blocks.ts';
import { pushCar } from '../kit/figures/vehicles.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillCell } from '../kit/shapes.ts';

export function fillCarPark(scene: CityMapScene, { x, y }: Block) {
  fillCell(scene, x, y, shadeColor(scene.palette.asphalt, scene.dark ? 1.15 : 1.08));
  if (scene.dark) fillCell(scene, x, y, materials.carParkLight);
}

/** Painted lines between parking places, each from one share of the block to another. */
export function bayLines(
  scene: CityMapScene,
  block: Block,
  places: readonly number[],
  from: number,
  to: number,
  width = 0.8,
) {
  for (const a of places) drawLine(scene, block.point(a, from), block.point(a, to), scene.palette.mark, width);
}

/** Parked cars, nose to the street; a place stays empty where its hash is not below the chance. */
export function parkedCars(
  scene: CityMapScene,
  block: Block,
  places: readonly Place[],
  taken: { chance: number; salt: number },
  colourOf: (i: number) => string,
) {
  places.forEach(([a, b], i) => {
    if (seededHash(block.seed, i + taken.salt) >= taken.chance) return;
    pushCar(scene, block.x + a, block.y + b, 'y', colourOf(i));
  });
}
