import { smoothstep } from '../../../base/numbers.ts';
import { glowSprite } from '../kit/marks.ts';
import { clothColours, glowColours, streetCarColours } from '../kit/materials.ts';
import type { BuildingModel } from '../kit/model.ts';
import { isBoxOnCanvas, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { isFlashOn } from './beacon.ts';
import { drawSiteCar } from './site-car.ts';
import { drawDumpTruck, drawFlatbed, drawMixerTruck } from './trucks.ts';

/** A car that crosses its street again and again: milliseconds for one way, and how far ahead of the clock it is. */
interface StreetCar {
  colour: string;
  cycle: number;
  ahead: number;
  /** With 1 toward greater i or j. */
  dir: 1 | -1;
}

const sideCars: StreetCar[] = [
  { colour: streetCarColours[0], cycle: 11_000, ahead: 0, dir: -1 },
  { colour: streetCarColours[1], cycle: 13_300, ahead: 4000, dir: 1 },
  { colour: streetCarColours[2], cycle: 15_600, ahead: 8000, dir: -1 },
];
const mainCars: StreetCar[] = [
  { colour: '#f2c230', cycle: 13_000, ahead: 0, dir: 1 },
  { colour: streetCarColours[3], cycle: 16_100, ahead: 5200, dir: -1 },
  { colour: streetCarColours[4], cycle: 19_200, ahead: 10_400, dir: 1 },
];

/** How far along the street, from its smaller end. */
function wayOf({ siteClock, reducedMotion }: SiteScene, { cycle, ahead, dir }: StreetCar, still: number): number {
  const u = reducedMotion ? still : ((siteClock + ahead) % cycle) / cycle;
  return dir > 0 ? u : 1 - u;
}

const reach = 2.5;

function drawTraffic(scene: SiteScene, { Ly }: BuildingModel, totalX: number) {
  const isSeen = (i: number, j: number) =>
    isBoxOnCanvas(scene, [i - reach, j - reach, i + reach, j + reach], 0, 2, 2 * scene.viewScale);
  for (const car of sideCars) {
    const [i, j] = [totalX + (car.dir > 0 ? 17.6 : 15.4), -16 + wayOf(scene, car, 0.3) * (Ly + 62)];
    if (isSeen(i, j)) drawSiteCar(scene, i, j, car.colour, { fl: car.dir });
  }
  for (const car of mainCars) {
    const [i, j] = [-50 + wayOf(scene, car, 0.6) * (totalX + 114), Ly + (car.dir > 0 ? 22.15 : 20.7)];
    if (isSeen(i, j)) drawSiteCar(scene, i, j, car.colour, { fl: car.dir, axis: 'x' });
  }
}

/** In the yard of a finished house, by its place from the end of the row of houses. */
const parkingBays = [
  [9, 2],
  [6.8, 4.4],
  [9, 6.8],
  [6.8, 9.2],
] as const;

const deliveryMs = 26_000;
/** Until then the truck backs in; from then on it leaves. */
const [arrived, leaves] = [0.18, 0.78];

/**
 * Where it is unloaded: beside the pump with its legs out, before what waits for the crane, and short of the people who
 * pass along the fence.
 */
const stand = { i: 8.75, j: 10.4 };
/** From there to the street. */
const way = 10.6;

function distanceFromStand(u: number): number {
  if (u < arrived) return way * (1 - smoothstep(u / arrived));
  return u < leaves ? 0 : way * smoothstep((u - leaves) / (1 - leaves));
}

function drawDeliveryTruck(scene: SiteScene, model: BuildingModel, totalX: number, stage: number) {
  const { siteClock, reducedMotion, viewScale } = scene;
  const u = reducedMotion ? 0.5 : (siteClock % deliveryMs) / deliveryMs;
  const [i, j] = [totalX + stand.i, model.Ly + stand.j + distanceFromStand(u)];
  // It comes nearly empty, and leaves with spoil.
  if (stage === 0) drawDumpTruck(scene, i, j, 'y', u < 0.5 ? 0.15 : 0.9);
  else if (stage <= 2) drawMixerTruck(scene, i, j);
  else drawFlatbed(scene, i, j, model);
  if (u >= arrived || !isFlashOn(scene, 400)) return;
  const { x, y } = sitePoint(scene, i, j + 4.3, 1.3);
  glowSprite(scene, x, y, 1.2 * viewScale, glowColours.beacon, 0.5);
}

/** Cars in both streets, and the truck that brings what the queue furthest behind needs. */
export function drawDeliveries(scene: SiteScene, model: BuildingModel, totalX: number) {
  if (scene.shadowPass) return;
  drawTraffic(scene, model, totalX);
  const open = model.list.filter(({ fin }) => !fin);
  if (open.length > 0) return drawDeliveryTruck(scene, model, totalX, Math.min(...open.map(({ L }) => L.i)));
  parkingBays.forEach(([i, j], bay) => {
    drawSiteCar(scene, totalX + i, model.Ly + j, clothColours[bay + 2] as string, { parked: true });
  });
}
