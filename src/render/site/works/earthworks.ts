import { latticeNoise } from '../../../base/hash.ts';
import { clamp01, mod, smoothstep } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { walkCycle } from '../../common/motion.ts';
import { strokeLines, tracePoints } from '../kit/faces.ts';
import { type BuildingModel, type QueueEntry, queueSeed } from '../kit/model.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox } from '../kit/textured.ts';
import { drawSiteWorker } from '../kit/worker.ts';
import { digsOf, type RaisedPlace } from '../machines/dig-pose.ts';
import { drawExcavator } from '../machines/excavator.ts';
import { drawPumpTruck } from '../machines/pump-truck.ts';
import { drawDumpTruck } from '../machines/trucks.ts';
import { drawFloorCrew } from './crew.ts';
import { pouredShare, slabTop } from './foundation.ts';
import { drawBackRail, drawNearRails, pitDepth, pitOpening, rimHeight } from './pit.ts';

/** The rim before the pit hides what stands deep in it; whatever rises out of it is seen whole. */
function behindNearEdge(scene: SiteScene, model: BuildingModel, i0: number, paint: () => void) {
  const { siteCtx: ctx } = scene;
  const [left, back, right, front] = pitOpening(model, i0);
  const corners = [
    [left, front],
    [right, front],
    [right, back],
  ] as const;
  const edge = corners.map(([i, j]) => sitePoint(scene, i, j, rimHeight)) as [Point, Point, Point];
  const sky = Math.min(0, ...edge.map(({ y }) => y));
  ctx.save();
  ctx.beginPath();
  tracePoints(ctx, [...edge, { x: edge[2].x, y: sky }, { x: edge[0].x, y: sky }]);
  ctx.clip();
  try {
    paint();
  } finally {
    ctx.restore();
  }
}

function drawForeman(scene: SiteScene, { Lx }: BuildingModel, i0: number, seed: number) {
  const plan = { distance: 3, speed: 0.5, wait: 5, phase: latticeNoise(seed, 3) };
  const { k, walk, step, dir } = walkCycle(scene.siteClock, scene.reducedMotion, plan);
  const place = i0 + 0.25 * Lx + 3 * k;
  drawSiteWorker(scene, place, -3, 0, { seed: seed + 3, hat: '#ffffff', vest: 2, walk, step, face: dir });
}

/** With a level on its tripod, beside the pit. */
function drawSurveyor(scene: SiteScene, { Lx, Ly }: BuildingModel, i0: number, seed: number) {
  const [i, j] = [i0 + Lx + 3.2, 0.4 * Ly];
  const legs = [
    [-0.4, -0.3],
    [0.4, -0.2],
    [0, 0.45],
  ].map(([di = 0, dj = 0]) => [sitePoint(scene, i, j, 1.4), sitePoint(scene, i + di, j + dj)]);
  strokeLines(scene, legs, scene.byNight(siteColors.board), Math.max(0.8, 0.06 * scene.viewScale));
  texturedBox(scene, i - 0.15, j - 0.12, i + 0.15, j + 0.12, 1.4, 0.3, '#e8b020', { sh: false, snow: false });
  drawSiteWorker(scene, i + 0.3, j + 0.9, 0, { seed: seed + 9, hat: '#f2c230', vest: 1, tool: true, face: -1 });
}

/** So many buckets fill the truck behind the pit. */
const bucketsToFill = 5;
/** The shares of a dig in which the bucket is emptied, and in which a tarpaulin is drawn over a full load. */
const [emptied, covering] = [0.6, 0.2];

/** A full truck is covered; the one that is uncovered next is empty. */
function truckBehindPit(scene: SiteScene, seed: number): { load: number; covered: number } {
  const buckets = mod(digsOf(scene, seed), bucketsToFill);
  if (scene.reducedMotion) return { load: (Math.floor(buckets) + 1) / bucketsToFill, covered: 0 };
  const share = buckets % 1;
  const load = (Math.floor(buckets) + smoothstep(clamp01((share - emptied) / 0.1))) / bucketsToFill;
  const fromChange = Math.min(buckets, bucketsToFill - buckets);
  return { load, covered: clamp01(1.2 - fromChange / covering) };
}

/** Machines and people in the pit of one queue, whose origin is (i0, 0). */
export function drawEarthworks(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  if (scene.shadowPass) return;
  const { Lx, Ly } = model;
  const { pit, found } = queue.L;
  const seed = queueSeed(queue);
  const depth = pitDepth(queue);
  const digging = pit < 1 && found <= 0;
  const poured = pouredShare(found);
  /** Just above the rim of the truck that waits behind the pit. */
  const truck: RaisedPlace = [i0 + 0.55 * Lx, -4.15, 2.45];

  if (digging && depth > 0.3) {
    const { load, covered } = truckBehindPit(scene, seed);
    drawDumpTruck(scene, truck[0], truck[1], 'x', load, 1, covered);
    drawBackRail(scene, model, i0);
  }
  const inSight = (paint: () => void) => behindNearEdge(scene, model, i0, paint);
  inSight(() => {
    const kind = poured > 0 ? 'pour' : 'slabRebar';
    if (found > 0) drawFloorCrew(scene, i0, slabTop - depth, { kind, count: 5, seed, Lx, Ly });
    if (pit < 1 || found < 0.2) {
      drawExcavator(scene, i0 + 0.55 * Lx, 1.6, -depth, seed, digging ? truck : null, digging);
    }
  });
  if (depth > 0.05) drawNearRails(scene, model, i0);
  if (digging) {
    drawForeman(scene, model, i0, seed);
    drawSurveyor(scene, model, i0, seed);
  }
  if (poured > 0 && poured < 1) drawPumpTruck(scene, model, i0, Lx * poured, slabTop - depth, inSight);
}
