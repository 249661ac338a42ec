import { shadeColor } from '../../../base/colors.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { drawDog } from '../kit/figures/animals.ts';
import { drawCyclist, drawWalker } from '../kit/figures/people.ts';
import { drawCar } from '../kit/figures/vehicles.ts';
import { isoPoint, onScreen } from '../kit/projection.ts';
import type { Car, CityMapScene, Mover, Walker } from '../kit/scene.ts';
import { inLakeBox, onLakeWater } from '../layout/lake.ts';
import { streetPosition } from '../layout/streets.ts';
import type { Outskirts } from '../outskirts/country.ts';
import { animateShoppers } from '../painters/shoppers.ts';

/** Where somebody is on the ground. */
function placeOf(mover: Mover): [x: number, y: number] {
  const along = streetPosition(mover);
  return mover.alongX ? [along, mover.line] : [mover.line, along];
}

/** Ahead of its owner by a leash, and on the same side of everybody. */
function pushDog(
  scene: CityMapScene,
  { alongX, v, pv }: Walker,
  x: number,
  y: number,
  clock: number,
  items: DrawItem[],
) {
  const way = v < 0 ? -1 : 1;
  const [dogX, dogY] = alongX ? [x + 0.11 * way, y + 0.045] : [x + 0.045, y + 0.11 * way];
  const facing = alongX ? way : -way;
  items.push({
    d: dogX + dogY,
    fp: [dogX, dogY, dogX, dogY],
    fh: 7,
    f: () => {
      const owner = isoPoint(scene, x, y);
      const hand = { x: owner.x + 1.6 * facing, y: owner.y - 4.6 };
      const phase = scene.reducedMotion ? 0 : clock / 85 + pv;
      drawDog(scene, isoPoint(scene, dogX, dogY), { x: facing, y: way }, phase, pv >> 1, hand);
    },
  });
}

/** Bicycles are so much faster than pedestrians. */
const cyclingPace = 2.8;

function moveWalkers(scene: CityMapScene, clock: number, seconds: number, items: DrawItem[]) {
  for (const walker of scene.walkers) {
    const { alongX, line, v, col, dog, pv, bike } = walker;
    walker.t += v * seconds;
    const [x, y] = placeOf(walker);
    // Nobody is seen over the water: a cyclist may be as slow there as the others.
    if (onLakeWater(scene, x, y)) continue;
    if (bike) walker.t += (cyclingPace - 1) * v * seconds;
    if (!onScreen(scene, x, y, 14)) continue;
    const paint = bike
      ? () => drawCyclist(scene, x, y, alongX, col, clock / 80 + 9 * line)
      : () => drawWalker(scene, x, y, col, clock / 120 + 9 * line, pv);
    items.push({ d: x + y, fp: [x, y, x, y], f: paint });
    if (dog) pushDog(scene, walker, x, y, clock, items);
  }
}

/** Height in pixels, half of the length in units of the ground. */
const sizes = { bus: { height: 11, half: 0.25 }, car: { height: 8, half: 0.14 } };
const halfWidth = 0.08;

function carItem(scene: CityMapScene, { alongX, v, col, bus }: Car, x: number, y: number): DrawItem {
  const { height, half } = sizes[bus ? 'bus' : 'car'];
  const color = scene.dark ? shadeColor(col, 0.8) : col;
  const item: DrawItem = {
    d: x + y,
    fh: height,
    f: () => drawCar(scene, x, y, alongX ? 'x' : 'y', color, bus, v < 0 ? -1 : 1),
  };
  // On a bridge it drives over the water and everything that swims there.
  if (inLakeBox(scene, x, y)) return { ...item, d: x + y + 0.6 };
  const [dx, dy] = alongX ? [half, halfWidth] : [halfWidth, half];
  return { ...item, fp: [x - dx, y - dy, x + dx, y + dy] };
}

function moveCars(scene: CityMapScene, seconds: number, items: DrawItem[]) {
  for (const car of scene.cars) {
    car.t += car.v * seconds;
    const [x, y] = placeOf(car);
    if (onLakeWater(scene, x, y) || !onScreen(scene, x, y, 34)) continue;
    items.push(carItem(scene, car, x, y));
  }
}

/** Moves everybody in the streets on by a frame, and lists whom the picture shows. Times in milliseconds. */
export function drawStreetMovers(
  scene: CityMapScene,
  clock: number,
  elapsed: number,
  outskirts: Pick<Outskirts, 'movers'>,
): DrawItem[] {
  const items: DrawItem[] = [];
  const seconds = scene.reducedMotion ? 0 : elapsed / 1000;
  moveWalkers(scene, clock, seconds, items);
  moveCars(scene, seconds, items);
  outskirts.movers(clock, elapsed, items);
  animateShoppers(scene, clock, items);
  return items;
}
