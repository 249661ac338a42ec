import { clamp01, lerp, mod, smoothstep } from '../../../base/numbers.ts';
import { glowSprite } from '../kit/marks.ts';
import type { BuildingModel } from '../kit/model.ts';
import { type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clothColours, glowColors } from '../kit/site-colors.ts';
import type { Mover } from '../street/in-depth.ts';
import { type Crossing, traffic } from '../street/traffic.ts';
import { isFlashOn } from './beacon.ts';
import { drawSiteCar } from './site-car.ts';
import { drawDumpTruck, drawFlatbed, drawMixerTruck } from './trucks.ts';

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
/** The share in which its load is uncovered, and covered again. */
const uncovering = 0.06;

/**
 * Where it is unloaded: beside the pump with its legs out, before what waits for the crane, and short of the people who
 * pass along the fence.
 */
const stand = { i: 8.75, j: 10.4 };
/** From there into the street, until its front is at the far kerb. */
const way = 8.4;

function distanceFromStand(u: number): number {
  if (u < arrived) return way * (1 - smoothstep(u / arrived));
  return u < leaves ? 0 : way * smoothstep((u - leaves) / (1 - leaves));
}

const shareOfCycle = (time: number) => mod(time, deliveryMs) / deliveryMs;

/** The truck as the cars in the street see it: it stands in their way when it turns back. */
export const truckCrossing = ({ Ly }: BuildingModel, totalX: number): Crossing => ({
  i: totalX + stand.i,
  half: 4.3,
  at: (time) => Ly + stand.j + distanceFromStand(shareOfCycle(time)),
});

/** Half the truck. */
const [long, wide] = [4.3, 1.2];

function deliveryTruck(scene: SiteScene, model: BuildingModel, totalX: number, stage: number): Mover {
  const u = scene.reducedMotion ? 0.5 : shareOfCycle(scene.siteClock);
  const [i, j] = [totalX + stand.i, model.Ly + stand.j + distanceFromStand(u)];
  return {
    ground: [i - wide, j - long, i + wide, j + long],
    paint: () => drawDeliveryTruck(scene, model, stage, u, [i, j]),
  };
}

function drawDeliveryTruck(scene: SiteScene, model: BuildingModel, stage: number, u: number, [i, j]: Place) {
  // Under way it is covered. Earth fills it by the middle of the cycle; pallets are taken off until it leaves.
  const covered = clamp01(Math.max(1 - (u - arrived) / uncovering, 1 - (leaves - u) / uncovering));
  const [from, to] = [arrived + uncovering, leaves - uncovering];
  const stay = (end: number) => clamp01((u - from) / (end - from));
  if (stage === 0) drawDumpTruck(scene, i, j, 'y', lerp(0.15, 0.9, stay(0.5)), 1, covered);
  else if (stage <= 2) drawMixerTruck(scene, i, j);
  else drawFlatbed(scene, i, j, model, 3 * (1 - stay(to)), covered);
  if (u >= arrived || !isFlashOn(scene, 400)) return;
  const { x, y } = sitePoint(scene, i, j + long, 1.3);
  glowSprite(scene, x, y, 1.2 * scene.viewScale, glowColors.beacon, 0.5);
}

/** Cars in both streets, and the truck that brings what the queue furthest behind needs. */
export function deliveries(scene: SiteScene, model: BuildingModel, totalX: number): Mover[] {
  const open = model.list.filter(({ fin }) => !fin);
  if (open.length === 0) return traffic(scene, model, totalX, null);
  return [
    ...traffic(scene, model, totalX, truckCrossing(model, totalX)),
    deliveryTruck(scene, model, totalX, Math.min(...open.map(({ L }) => L.i))),
  ];
}

/** The residents' cars, once nothing is built any more. */
export function drawResidentsCars(scene: SiteScene, { Ly, list }: BuildingModel, totalX: number) {
  if (list.some(({ fin }) => !fin)) return;
  parkingBays.forEach(([i, j], bay) => {
    drawSiteCar(scene, totalX + i, Ly + j, clothColours[bay + 2] as string, { parked: true });
  });
}
