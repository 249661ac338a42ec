import { shadeColor } from '../../../base/colors.ts';
import { seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { clamp, lerp } from '../../../base/numbers.ts';
import { storeCarColors } from '../../common/town-colors.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { drawWalker } from '../kit/figures/people.ts';
import { drawCar } from '../kit/figures/vehicles.ts';
import { isoPoint, onScreen } from '../kit/projection.ts';
import type { CityMapScene, ParkedCar, Shopper } from '../kit/scene.ts';
import { fillRect } from '../kit/shapes.ts';
import { shopBrands } from '../layout/shop-brands.ts';

interface Visit {
  x: number;
  y: number;
  /** Customers come out of nowhere along the pavement, and vanish there again. */
  opacity: number;
  /** Number of the visit: each brings somebody else. */
  visit: number;
  bag: boolean;
}

/** Where a customer is after so many seconds: on the way to the door, inside (nowhere), on the way home. */
function shopperAt({ dx, dy, sy, lo, hi, P, off, s, bag }: Shopper, seconds: number): Visit | undefined {
  const visits = seconds / P + off;
  const visit = Math.floor(visits);
  const part = visits - visit;
  if (part > 0.34 && part < 0.7) return undefined;

  const reach = 1.6 + 0.9 * seededHash(s, visit + 0.3);
  const end = (salt: number) => clamp(dx + (seededHash(s, visit + salt) < 0.5 ? -reach : reach), lo, hi);
  const doorstep = dy + 0.04;
  const here = { visit, bag: part > 0.7 && seededHash(s, visit + 0.7) < bag };
  if (part <= 0.28) {
    const way = part / 0.28;
    return { ...here, x: lerp(end(0), dx, way), y: sy, opacity: Math.min(1, way / 0.15) };
  }
  if (part <= 0.34) return { ...here, x: dx, y: lerp(sy, doorstep, (part - 0.28) / 0.06), opacity: 1 };
  if (part <= 0.76) return { ...here, x: dx, y: lerp(doorstep, sy, (part - 0.7) / 0.06), opacity: 1 };
  const way = (part - 0.76) / 0.24;
  return { ...here, x: lerp(dx, end(0.5), way), y: sy, opacity: Math.min(1, (1 - way) / 0.15) };
}

function drawShopper(scene: CityMapScene, { s, b }: Shopper, { x, y, opacity, visit, bag }: Visit, clock: number) {
  const { ctx, dark } = scene;
  if (opacity < 1) ctx.globalAlpha = opacity;
  drawWalker(scene, x, y, cycle(storeCarColors, s + visit), clock / 120 + s, (s + 3 * visit) & 63);
  if (bag) {
    const { bg, acc } = shopBrands[b];
    const foot = isoPoint(scene, x, y);
    fillRect(scene, foot.x + 1.5, foot.y - 4.6, 2.2, 2.4, dark ? shadeColor(bg, 0.9) : bg);
    fillRect(scene, foot.x + 1.5, foot.y - 4.6, 2.2, 0.6, acc);
  }
  ctx.globalAlpha = 1;
}

/** Where a customer's car is, and which way it drives; nowhere while it is away. */
function carAt({ y, ry, P, off }: ParkedCar, seconds: number): { y: number; direction: -1 | 0 | 1 } | undefined {
  const part = (seconds / P + off) % 1;
  if (part > 0.8) return undefined;
  if (part < 0.07) return { y: lerp(ry, y, part / 0.07), direction: -1 };
  if (part > 0.72) return { y: lerp(y, ry, (part - 0.72) / 0.08), direction: 1 };
  return { y, direction: 0 };
}

/** Adds the customers and their cars, where they are at this moment. The clock counts milliseconds. */
export function animateShoppers(scene: CityMapScene, clock: number, items: DrawItem[]) {
  if (scene.reducedMotion) return;
  const seconds = clock / 1000;

  for (const shopper of scene.shoppers) {
    const visit = shopperAt(shopper, seconds);
    if (!visit || !onScreen(scene, visit.x, visit.y, 14)) continue;
    const { x, y } = visit;
    items.push({ d: x + y, fp: [x, y, x, y], f: () => drawShopper(scene, shopper, visit, clock) });
  }

  for (const car of scene.storeCarParkCars) {
    const place = carAt(car, seconds);
    if (!place || !onScreen(scene, car.x, place.y, 30)) continue;
    const { x, col } = car;
    const { y, direction } = place;
    items.push({
      d: x + y,
      fp: [x - 0.07, y - 0.13, x + 0.07, y + 0.13],
      f: () => drawCar(scene, x, y, 'y', scene.dark ? shadeColor(col, 0.8) : col, false, direction),
    });
  }
}
