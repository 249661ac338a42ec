/*
 * Lays the ground where the side street meets the main street, and places the parked cars, a
 * traffic light and the driveway to the site. All positions derive from the corner: the side
 * street takes the 5 units from kerb on, the main street the 5 units from front + 6 on. Heights
 * decide what lies on what, so the ground is laid from the lowest layer up, and standing things
 * follow it. The positions of cars and driveway are exported, so that lamps and walkers keep to
 * the same places.
 */
import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Point } from '../../common/canvas.ts';
import { fillFaceX, fillFaceY, fillPolygons } from '../kit/faces.ts';
import { topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clothColours, siteColors } from '../kit/site-colors.ts';
import type { StreetCorner } from '../kit/street-corner.ts';
import { layGround } from '../yard/ground.ts';
import { drawWheelRuts } from '../yard/ground-marks.ts';
import { drawTrafficLight } from './furniture.ts';
import { drawParkedCar } from './parked-car.ts';

/** How far the main street comes from the left, and how far both streets run on: up to the rim of the land. */
const [back, reach] = [74, 102];
/**
 * Walkers on these pavements are drawn at this height too, so the two change together.
 */
export const pavementHeight = 0.14;

function drawRoads(scene: SiteScene, { kerb, front }: StreetCorner) {
  const { road, snow } = scene.sitePalette;
  // From the crossing on: the centre line before it ends there.
  layGround(scene, [kerb, front + 3.1, kerb + 5, front + reach, 0], road, ['asph', 4, 0.85]);
  layGround(scene, [-back, front + 6, kerb + reach, front + 11, 0], road, ['asph', 4, 0.85]);
  if (!snow) return;
  for (const j of [front + 7.1, front + 9.1]) {
    // At 0.01, between the road at 0 and the markings at 0.02.
    layGround(scene, [-back, j, kerb + reach, j + 1, 0.01], null, ['grain', 2, 0.5]);
  }
}

/** Dashes, four crossings and two stop lines. */
function roadMarkings(scene: SiteScene, { kerb, front }: StreetCorner): Point[][] {
  const marks: Point[][] = [];
  const mark = (i0: number, j0: number, i1: number, j1: number) => {
    marks.push(topCorners(scene, i0, j0, i1, j1, 0.02));
  };
  for (let j = front + 14; j < front + reach; j += 4) mark(kerb + 2.4, j, kerb + 2.6, j + 2);
  for (let i = -back; i < kerb + reach; i += 4) {
    // A dash is dropped whole if it would reach into the crossings. With kerb = 20 those starting
    // at 14, 18, 22 and 26 are missing: the one at 10 ends before 16, and the next starts at 30,
    // beyond 29.
    if (i + 2 < kerb - 4 || i > kerb + 9) mark(i, front + 9.3, i + 2, front + 9.5);
  }
  // Each round adds one stripe to each of the four crossings. The last begins at 0.3 + 3.8 = 4.1
  // and ends at 4.6, still within the road's width of 5.
  for (let n = 0; n < 5; n++) {
    const [i, j] = [kerb + 0.3 + 0.95 * n, front + 6.3 + 0.95 * n];
    mark(i, front + 3.5, i + 0.5, front + 5.6);
    mark(i, front + 11.4, i + 0.5, front + 13.5);
    mark(kerb - 3.8, j, kerb - 0.8, j + 0.5);
    mark(kerb + 5.8, j, kerb + 8.8, j + 0.5);
  }
  // The stop lines lie just before the stripes, and cover only the lane that leads up to them.
  mark(kerb + 0.2, front + 3.2, kerb + 2.4, front + 3.4);
  mark(kerb - 4.2, front + 6.2, kerb - 4, front + 8.6);
  return marks;
}

function drawPavements(scene: SiteScene, { kerb, front }: StreetCorner) {
  const { byNight, sitePalette } = scene;
  for (const [i0, j0, i1, j1] of [
    [-back, front + 4.4, kerb, front + 6],
    [kerb + 5, front + 4.4, kerb + reach, front + 6],
    [-back, front + 11, kerb, front + 13.2],
    [kerb + 5, front + 11, kerb + reach, front + 13.2],
    [kerb - 1.4, front + 11, kerb, front + reach],
    [kerb + 5, front + 11, kerb + 6.8, front + reach],
  ] as const) {
    layGround(scene, [i0, j0, i1, j1, pavementHeight], sitePalette.walk, ['paver', 2, 0.9]);
  }
  const stone = byNight(siteColors.kerb);
  // Only kerbs turned toward the viewer get a face, those toward larger i or j. The gap from kerb
  // to kerb + 5 is the side street.
  fillFaceY(scene, front + 6, -back, kerb, 0, pavementHeight, stone);
  fillFaceY(scene, front + 6, kerb + 5, kerb + reach, 0, pavementHeight, stone);
  fillFaceX(scene, kerb, front + 11, front + reach, 0, pavementHeight, stone);
}

/** Cars along the pavement on the site's side. None around the driveway and the crossings. */
export function parkedCars({ kerb, front }: StreetCorner): { i: number; j: number; color: string }[] {
  // Called once to paint the cars and again to cut walkers out behind them, so the result may
  // depend on nothing but the corner.
  const cars = [];
  let n = 0;
  for (const [from, to, salt, shift, chance] of [
    [-40, kerb - 14, 451, 1, 0.62],
    [kerb + 10, kerb + 40, 452, 2, 0.5],
  ] as const) {
    // A place is 5.2 long for a car of 4. The count n includes empty places and runs on into the
    // second row: with kerb = 20 the first row uses 0 to 8 and the second begins at 9. A longer
    // first row therefore changes the cars of the second.
    for (let i = from; i < to; i += 5.2, n++) {
      if (latticeNoise(n, salt) < chance) cars.push({ i, j: front + 6.7, color: cycle(clothColours, 5 * n + shift) });
    }
  }
  return cars;
}

/** The ground of both streets in front of the site. */
export function drawJunction(scene: SiteScene, corner: StreetCorner) {
  // Roads come first, or they would cover their own markings.
  drawRoads(scene, corner);
  fillPolygons(scene, roadMarkings(scene, corner), scene.byNight(siteColors.markings));
  drawPavements(scene, corner);
}

/** What stands along the main street, on the site's side. */
export function drawRoadside(scene: SiteScene, corner: StreetCorner) {
  const { kerb, front } = corner;
  for (const { i, j, color } of parkedCars(corner)) drawParkedCar(scene, i, j, color);
  // Green here, while the light beyond the side street is drawn red.
  drawTrafficLight(scene, kerb - 0.8, front + 5.4, true);
}

/** Between the site's gate and the main street. */
export const driveway = ({ kerb }: StreetCorner) => ({ from: kerb - 10, to: kerb - 4 });

export function drawSiteDriveway(scene: SiteScene, corner: StreetCorner) {
  const { byNight, sitePalette } = scene;
  const { from, to } = driveway(corner);
  const [gate, street] = [corner.front - 0.3, corner.front + 6];
  const middle = (from + to) / 2;
  // At 0.15 it lies just above the pavement at 0.14 and the walkway at 0.06, and has to be laid
  // after both. The ruts follow at 0.16.
  layGround(scene, [from, gate, to, street, 0.15], sitePalette.conc, ['conc', 3, 0.9]);
  drawWheelRuts(
    scene,
    [
      [middle, gate],
      [middle, street],
    ],
    0.95,
    0.16,
  );
  // Covers the pavement's kerb across the driveway, up to the slightly higher edge.
  fillFaceY(scene, street, from, to, 0, 0.15, byNight(siteColors.kerb));
}
