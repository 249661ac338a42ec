import { latticeNoise } from '../../../base/hash.ts';
import { clamp01, lerp, smoothstep } from '../../../base/numbers.ts';
import { type WalkPlan, walkCycle } from '../../common/motion.ts';
import { tracePoints } from '../kit/faces.ts';
import type { BuildingModel, SiteLayout } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { type StreetCorner, streetCorner } from '../kit/street-corner.ts';
import { drawSiteWorker } from '../kit/worker.ts';
import { deliveries, drawResidentsCars } from '../machines/deliveries.ts';
import { busGround, busLane, busPlace, drawCityBus } from './bus.ts';
import { busStopSpan } from './bus-stop.ts';
import { walkAcross } from './crossing-walk.ts';
import { nearLamps } from './front.ts';
import { drawLampPost } from './furniture.ts';
import { drawGroundCrew } from './ground-crew.ts';
import { type Mover, paintInDepth, standingAt } from './in-depth.ts';
import { driveway, parkedCars, pavementHeight } from './junction.ts';
import { parkedCarOutlines } from './parked-car.ts';
import { drawBirds, drawCloudShadows } from './sky-life.ts';
import { type Crossing, isInHaze, sideTraffic } from './traffic.ts';

interface Stroll extends WalkPlan {
  seed: number;
  h: number;
  carry?: string;
  /** Where somebody is after this much of the way. */
  at(k: number): [i: number, j: number];
}

function stroller(
  scene: SiteScene,
  stroll: Stroll,
  { k, step, walk, dir } = walkCycle(scene.siteClock, scene.reducedMotion, stroll),
): Mover {
  const { seed, h, carry, at } = stroll;
  const [i, j] = at(k);
  return standingAt(i, j, () =>
    drawSiteWorker(scene, i, j, h, { seed, kind: 'res', walk, step, face: dir, ...(carry && { carry }) }),
  );
}

const six = [0, 1, 2, 3, 4, 5];

/** On the far pavement of the side street. They pass the bus stop between its bench and the kerb. */
function residents(scene: SiteScene, model: BuildingModel, { kerb, front }: StreetCorner): Mover[] {
  const [from, to] = busStopSpan(model);
  // The pavement ends at the main street.
  const end = front + 5;
  return six.map((n) => {
    const lane = kerb + 5.55 + 0.6 * (n % 2);
    const distance = Math.min(26, end + 10 - 2 * n);
    return stroller(scene, {
      seed: 300 + n,
      distance,
      speed: 0.9 + 0.2 * (n % 3),
      wait: 1 + n,
      phase: latticeNoise(n, 55),
      h: pavementHeight,
      at(k) {
        const j = -10 + distance * k + 2 * n;
        const away = Math.max(from - 0.4 - j, j - to - 0.4);
        return [lerp(kerb + 5.12, lane, smoothstep(clamp01(away / 1.4))), j];
      },
    });
  });
}

/** How far one walks along the site from a place on: while trucks come and go, nobody crosses the driveway. */
function wayAlongSite({ list }: BuildingModel, corner: StreetCorner, from: number, distance: number): number {
  return list.every(({ fin }) => fin) ? distance : Math.min(distance, driveway(corner).from - 0.6 - from);
}

/** On the walkway along the front of the site. */
function onlookers(scene: SiteScene, model: BuildingModel, corner: StreetCorner): Mover[] {
  const from = -10;
  const distance = wayAlongSite(model, corner, from, corner.kerb + 4);
  return Array.from({ length: 5 }, (_, n) =>
    stroller(scene, {
      seed: 400 + n,
      distance,
      speed: 0.8 + 0.3 * (n % 2),
      wait: 2 + n,
      phase: latticeNoise(n, 66),
      h: 0.06,
      ...(n === 2 && { carry: '#c0392b' }),
      at: (k) => [from + distance * k, corner.front + 2.9 + 0.5 * (n % 2)],
    }),
  );
}

/** On either side of the main street; those with an even number on the site's. They let cars of the side street pass. */
function mainStreetWalker(
  scene: SiteScene,
  model: BuildingModel,
  corner: StreetCorner,
  cars: readonly Crossing[],
  n: number,
): Mover {
  const from = -30 + 3 * n;
  const isFar = n % 2 === 1;
  const whole = corner.kerb + 40;
  const distance = isFar ? whole : wayAlongSite(model, corner, from, whole);
  const j = corner.front + (isFar ? 11.45 : 5.1 + 0.2 * (n % 3));
  const stroll: Stroll = {
    seed: 700 + n,
    distance,
    speed: 0.8 + 0.25 * (n % 3),
    wait: 1.5 + n,
    phase: latticeNoise(n, 88),
    h: pavementHeight,
    ...(n === 3 && { carry: '#e0a84a' }),
    at: (k) => [from + distance * k, j],
  };
  const way = { from, line: j, kerbs: [corner.kerb - 0.4, corner.kerb + 5.4] } as const;
  const walker = stroller(scene, stroll, walkAcross(scene, stroll, way, cars));
  return isFar ? walker : { ...walker, paint: () => behindParkedCars(scene, corner, walker.paint) };
}

/** Paints only what the cars along the main street leave free: they are in the still picture already. */
function behindParkedCars(scene: SiteScene, corner: StreetCorner, paint: () => void) {
  const { siteCtx: ctx, canvasW, canvasH } = scene;
  const cars = parkedCars(corner).map(({ i, j }) => parkedCarOutlines(scene, i, j));
  ctx.save();
  for (const part of [0, 1] as const) {
    ctx.beginPath();
    ctx.rect(0, 0, canvasW, canvasH);
    for (const outlines of cars) {
      tracePoints(ctx, outlines[part]);
      ctx.closePath();
    }
    ctx.clip();
  }
  paint();
  ctx.restore();
}

const lampPosts = (scene: SiteScene, corner: StreetCorner): Mover[] =>
  nearLamps(corner).map(([i, j]) => standingAt(i, j, () => drawLampPost(scene, i, j)));

function cityBus(scene: SiteScene, model: BuildingModel, totalX: number): Mover[] {
  const [i, j] = [busLane(totalX), busPlace(model, scene.siteClock, scene.reducedMotion)];
  return isInHaze(j, model.Ly) ? [] : [{ ground: busGround(i, j), paint: () => drawCityBus(scene, i, j) }];
}

/** Whatever drives and walks; while something is built also the crew on the ground, birds and the shadows of clouds. */
export function drawSiteLife(scene: SiteScene, { K: model, show, gap, totalX }: SiteLayout) {
  const { reducedMotion, siteNight, sitePalette } = scene;
  const corner = streetCorner(model, totalX);
  const cars = sideTraffic(model, totalX);
  drawResidentsCars(scene, model, totalX);
  paintInDepth([
    ...deliveries(scene, model, totalX),
    ...cityBus(scene, model, totalX),
    ...residents(scene, model, corner),
    ...onlookers(scene, model, corner),
    ...lampPosts(scene, corner),
    ...six.map((n) => mainStreetWalker(scene, model, corner, cars, n)),
  ]);

  const place = show.findIndex(({ started, fin }) => started && !fin);
  const queue = show[place];
  if (!queue) return;
  drawGroundCrew(scene, model, queue, place * (model.Lx + gap), totalX);
  if (reducedMotion || sitePalette.rain) return;
  drawBirds(scene);
  if (!siteNight && !sitePalette.snow) drawCloudShadows(scene, model, totalX);
}
