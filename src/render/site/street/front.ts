import { latticeNoise } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import type { Pair } from '../../common/theme.ts';
import { strokeLines, tracePoints } from '../kit/faces.ts';
import type { BuildingModel } from '../kit/model.ts';
import { type Place, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clothColours, siteColors } from '../kit/site-colors.ts';
import { type StreetCorner, streetCorner } from '../kit/street-corner.ts';
import { clearLand } from '../quarter/backdrop.ts';
import { layGround } from '../yard/ground.ts';
import { busStopSpan, drawBusStop } from './bus-stop.ts';
import { drawLampLight, drawLampPost, drawSeat, drawStreetBush, drawTrafficLight } from './furniture.ts';
import { drawJunction, drawRoadside, drawSiteDriveway, driveway, pavementHeight } from './junction.ts';
import { drawParkedCar } from './parked-car.ts';
import { drawStreetPlayground, layPlayground } from './playground.ts';

/** Of the side street. */
function layFarPavement(scene: SiteScene, { kerb, front }: StreetCorner) {
  const [edge, from, to] = [kerb + 5, -13, front + 6];
  layGround(scene, [edge, from, edge + 1.6, to, pavementHeight], scene.sitePalette.walk, ['paver', 2, 0.9]);
  // Its kerb is turned away from the viewer, who sees the upper side of the stones.
  layGround(scene, [edge, from, edge + 0.12, to, pavementHeight], scene.byNight(siteColors.kerb));
}

const bayWidth = 1.4;
const bayLine: Pair = ['#eceee8', '#7a8086'];

function drawCarPark(scene: SiteScene, Ly: number, { kerb }: StreetCorner) {
  const [from, to] = [0.05 * Ly, 0.62 * Ly];
  layGround(scene, [kerb + 6.8, from, kerb + 12.8, to, 0.02], scene.sitePalette.conc2, ['asph', 4, 0.8]);
  const lines = [];
  for (let j = from; j < to + 0.001; j += bayWidth) {
    lines.push([sitePoint(scene, kerb + 9.4, j, 0.03), sitePoint(scene, kerb + 12, j, 0.03)]);
  }
  strokeLines(scene, lines, scene.byNight(bayLine), Math.max(0.8, 0.05 * scene.viewScale));
  let isTaken = false;
  for (let n = 0, j = from + bayWidth / 2; j < to - 0.5; n++, j += bayWidth) {
    // Cars are wider than a bay: the one beside them stays free.
    isTaken = !isTaken && latticeNoise(n, 91) < 0.7;
    if (isTaken) drawParkedCar(scene, kerb + 10.7, j, cycle(clothColours, 3 * n));
  }
}

/** Along the front of the site, across the lawn. */
function layWalkway(scene: SiteScene, { kerb, front }: StreetCorner) {
  const near = front + 2.2;
  layGround(scene, [-14, near, kerb - 1.4, near + 1.5, 0.06], scene.sitePalette.walk, ['paver', 1.6, 0.85]);
}

/** Whether a piece of the walkway's edge lies beside the driveway and the side street. */
function isFree(corner: StreetCorner, from: number, to: number): boolean {
  const gate = driveway(corner);
  return to < corner.kerb - 1.4 && (to < gate.from - 0.3 || from > gate.to + 0.3);
}

/** Beside the walkway: a bench every few steps, and a bush or a lamp after each. None in the driveway. */
function furnishWalkway(scene: SiteScene, corner: StreetCorner) {
  const near = corner.front + 2.2;
  for (let n = 0, i = -10; i < corner.kerb - 2; n++, i += 7) {
    if (isFree(corner, i, i + 1.4)) drawSeat(scene, i, near + 1.7, i + 1.4, near + 2.1);
    if (n % 2 === 0 && isFree(corner, i + 2.6, i + 4.4)) drawStreetBush(scene, i + 3.5, near + 2.2);
  }
}

/** Between the walkway and the main street, in two rows. Benches and bushes stand between them. */
export function nearLamps(corner: StreetCorner): Place[] {
  const { kerb, front } = corner;
  const lamps: Place[] = [];
  for (let i = 0.5; i < kerb; i += 14) if (isFree(corner, i - 0.9, i + 0.9)) lamps.push([i, front + 4]);
  for (let i = -36; i < kerb - 12; i += 14) lamps.push([i, front + 4.5]);
  return lamps;
}

/** Of the far pavement. One that would stand in the bus stop stands before it. */
function farLamps(model: BuildingModel, { front }: StreetCorner): number[] {
  const [from, to] = busStopSpan(model);
  const places = [];
  for (let j = -10; j < front + 4; j += 8) places.push(j > from - 0.5 && j < to + 0.5 ? from - 0.8 : j);
  return places;
}

const farLampAt = ({ kerb }: StreetCorner) => kerb + 6.2;
const playgroundAt = ({ Ly }: BuildingModel, { kerb }: StreetCorner): Place => [kerb + 7, 0.7 * Ly];

/** Farther out the streets lie in the backdrop already, and fade with it. */
function drawClearJunction(scene: SiteScene, model: BuildingModel, totalX: number) {
  const { siteCtx: ctx } = scene;
  ctx.save();
  ctx.beginPath();
  tracePoints(ctx, topCorners(scene, ...clearLand(model, totalX), 0));
  ctx.clip();
  drawJunction(scene, streetCorner(model, totalX));
  ctx.restore();
}

/**
 * The streets around the site, and what stands along them, but for the near lamps: people pass before and behind these.
 * All ground comes first, or it would cut off signs.
 */
export function drawStreetFront(scene: SiteScene, model: BuildingModel, totalX: number) {
  const corner = streetCorner(model, totalX);
  drawClearJunction(scene, model, totalX);
  layFarPavement(scene, corner);
  layWalkway(scene, corner);
  drawSiteDriveway(scene, corner);

  drawCarPark(scene, model.Ly, corner);
  layPlayground(scene, ...playgroundAt(model, corner));
  for (const j of farLamps(model, corner)) drawLampLight(scene, farLampAt(corner), j);
  for (const [i, j] of nearLamps(corner)) drawLampLight(scene, i, j);
  furnishWalkway(scene, corner);
  drawRoadside(scene, corner);
}

/** What stands beyond the side street: bus, cars and people pass behind it, so it opens the front layer. */
export function drawFarPavement(scene: SiteScene, model: BuildingModel, totalX: number) {
  const corner = streetCorner(model, totalX);
  const [stop] = busStopSpan(model);
  const lamps = farLamps(model, corner);
  for (const j of lamps) if (j < stop) drawLampPost(scene, farLampAt(corner), j);
  drawBusStop(scene, corner, stop);
  for (const j of lamps) if (j > stop) drawLampPost(scene, farLampAt(corner), j);
  drawStreetPlayground(scene, ...playgroundAt(model, corner));
  drawTrafficLight(scene, corner.kerb + 5.6, corner.front + 11.6, false);
}
