import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { townColors } from '../../common/town-colors.ts';
import type { Block, Place } from '../kit/blocks.ts';
import { pushCar } from '../kit/figures/vehicles.ts';
import { laneColor } from '../kit/palette.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { drawLine, fillCell } from '../kit/shapes.ts';

export function fillCarPark(scene: CityMapScene, { x, y }: Block) {
  fillCell(scene, x, y, shadeColor(scene.palette.asphalt, scene.dark ? 1.15 : 1.08));
  if (scene.dark) fillCell(scene, x, y, townColors.carParkLight);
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
  for (const a of places) drawLine(scene, block.point(a, from), block.point(a, to), laneColor(scene), width);
}

/** From one car to the next, in units of the ground: nearer they would seem to stand inside each other. */
const leastGap = 0.24;

/** Parked cars, nose to the street; a place stays empty where its hash is not below the chance, and beside a car. */
export function parkedCars(
  scene: CityMapScene,
  block: Block,
  places: readonly Place[],
  taken: { chance: number; salt: number },
  colorOf: (i: number) => string,
) {
  let last: Place = [-1, -1];
  places.forEach(([a, b], i) => {
    const isBeside = b === last[1] && a - last[0] < leastGap;
    if (isBeside || seededHash(block.seed, i + taken.salt) >= taken.chance) return;
    last = [a, b];
    pushCar(scene, block.x + a, block.y + b, 'y', colorOf(i));
  });
}
