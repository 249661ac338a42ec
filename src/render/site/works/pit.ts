import { shadeColor } from '../../../base/colors.ts';
import { fillEllipse, type Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { fillFaceX, fillFaceY, fillPolygon, fillTop, strokeLines, strokePolyline, tracePoints } from '../kit/faces.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import { bezierPoints, faceXCorners, faceYCorners, type Place, sitePoint, topCorners } from '../kit/projection.ts';
import { strokeRound } from '../kit/round-lines.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { texturedBox, texturedFace } from '../kit/textured.ts';
import { drawPuddle, drawWheelRuts } from '../yard/ground-marks.ts';
import { drawFoundation } from './foundation.ts';
import { drawPitRail } from './pit-rail.ts';

/** When it is finished. */
const fullDepth = 6;
export const pitDepth = ({ L }: QueueEntry) => fullDepth * L.pit;

/** The opening, a little larger than the house: its back corner and its front one. */
export const pitOpening = ({ Lx, Ly }: Pick<BuildingModel, 'Lx' | 'Ly'>, i0: number) =>
  [i0 - 2, -2, i0 + Lx + 2, Ly + 2] as const;

/** The viewer looks at the two walls behind; the ground before the pit hides the other two. */
interface Pit {
  scene: SiteScene;
  i0: number;
  Lx: number;
  Ly: number;
  depth: number;
  opening: ReturnType<typeof pitOpening>;
  pit: number;
  found: number;
}

function drawPitPuddle({ scene, depth, opening }: Pit, i: number, j: number, rx: number, ry: number, angle: number) {
  const [, , right, front] = opening;
  drawPuddle(scene, i, j, rx, ry, 0.03 - depth, angle);
  // The ground before the pit hides it, and would be where the rain leaves its rings.
  if (i + depth > right || j + depth > front) scene.sitePuddles.pop();
}

function drawFloor(work: Pit) {
  const { scene, i0, Lx, Ly, depth, opening, pit, found } = work;
  const [left, back, right, front] = opening;
  const corner = [left, back, -depth] as const;
  fillTop(scene, ...opening, -depth, scene.sitePalette.dirt2);
  texturedFace(scene, topCorners(scene, ...opening, -depth), 'grain', 't', 3, corner, 0.95);
  if (found < 0.2) {
    for (const k of [0, 1, 2]) {
      const j = (0.3 + 0.22 * k) * Ly;
      const path: Place[] = [
        [left + 2, j + k],
        [i0 + 0.5 * Lx, j - 0.5],
        [right - 2, j + 0.3],
      ];
      drawWheelRuts(scene, path, 1.15, 0.02 - depth);
    }
  }
  // Lean concrete covers them later: the rain must not find them there.
  if (pit > 0.4 && found === 0) {
    drawPitPuddle(work, i0 + 0.2 * Lx, 0.82 * Ly, 2, 1.1, 0.3);
    drawPitPuddle(work, i0 + 0.75 * Lx, 0.15 * Ly, 1.2, 0.7, -0.4);
  }
  texturedFace(scene, topCorners(scene, left, back, left + 1.8, front, -depth), 'ao', 't', 1.8, corner);
  texturedFace(scene, topCorners(scene, left, back, right, back + 1.8, -depth), 'aov', 't', 1.8, corner);
}

function drawWalls({ scene, depth, opening }: Pit) {
  const [left, back, right, front] = opening;
  const corner = [left, back, -depth] as const;
  const color = scene.byNight(siteColors.sheetWall);
  const foot = Math.min(depth, 1.5);
  fillFaceX(scene, left, back, front, -depth, 0, shadeColor(color, 0.72));
  texturedFace(scene, faceXCorners(scene, left, back, front, -depth, 0), 'corr', 'x', 1.6, corner);
  texturedFace(scene, faceXCorners(scene, left, back, front, -depth, foot - depth), 'aov', 'x', foot, corner, 0.9);
  fillFaceY(scene, back, left, right, -depth, 0, shadeColor(color, 0.9));
  texturedFace(scene, faceYCorners(scene, back, left, right, -depth, 0), 'corr', 'y', 1.6, corner);
  texturedFace(scene, faceYCorners(scene, back, left, right, -depth, foot - depth), 'aov', 'y', foot, corner, 0.9);
  texturedFace(scene, faceYCorners(scene, back, left, left + 2, -depth, 0), 'ao', 'y', 2, corner, 0.8);
}

const bracket = '#9aa0a6';

/** A ring of beams that holds the sheets, with its brackets and a strut across the corner. */
function drawWaler({ scene, opening }: Pit, z: number) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const [left, back, right, front] = opening;
  const color = byNight(siteColors.waler);
  const plain = { ao: false, sh: false };
  texturedBox(scene, left, back, right, back + 0.4, z - 0.45, 0.45, color, plain);
  texturedBox(scene, left, back, left + 0.4, front, z - 0.45, 0.45, color, plain);
  const bare = { ...plain, snow: false };
  const bolt = Math.max(1, 0.07 * s);
  for (let i = left + 2.5; i < right - 1; i += 3) {
    texturedBox(scene, i - 0.18, back + 0.4, i + 0.18, back + 0.52, z - 0.4, 0.35, bracket, bare);
    const { x, y } = sitePoint(scene, i, back + 0.53, z - 0.22);
    fillEllipse(ctx, x, y, bolt, bolt, byNight(siteColors.iron));
  }
  for (let j = back + 2.5; j < front - 1; j += 3) {
    texturedBox(scene, left + 0.4, j - 0.18, left + 0.52, j + 0.18, z - 0.4, 0.35, bracket, bare);
  }
  const strut = (h: number) => [sitePoint(scene, left + 0.4, back + 5, h), sitePoint(scene, left + 5, back + 0.4, h)];
  strokeRound(scene, strut(z - 0.22), color, Math.max(2, 0.38 * s));
  strokeRound(scene, strut(z - 0.1), 'rgba(255,255,255,0.25)', Math.max(0.6, 0.06 * s));
}

const rampRut: Pair = ['rgba(110,80,50,0.28)', 'rgba(24,16,20,0.3)'];

/** Earth left standing for the trucks, from the front edge down to the floor. */
function drawRamp({ scene, depth, opening }: Pit) {
  const { siteCtx: ctx, viewScale: s, sitePalette, byNight } = scene;
  const [left, back, , front] = opening;
  const [near, far] = [left + 1.5, left + 5.5];
  const foot = front - Math.min(front - back - 4, 1.8 * depth);
  const at = (i: number, j: number, h: number) => sitePoint(scene, i, j, h);
  const cut = [at(far, front, 0), at(far, foot, -depth), at(far, front, -depth)];
  fillPolygon(scene, cut, shadeColor(sitePalette.dirt, 0.68));
  texturedFace(scene, cut, 'strata', 'x', 3, [far, back, -depth]);
  const surface = [at(near, front, 0), at(far, front, 0), at(far, foot, -depth), at(near, foot, -depth)];
  fillPolygon(scene, surface, sitePalette.dirt);
  texturedFace(scene, surface, 'grain', 't', 3, [near, front, 0], 0.9);
  ctx.setLineDash([0.15 * s, 0.2 * s]);
  const ruts = [near + 1, far - 1].map((i) => [at(i, front, 0.01), at(i, foot, 0.01 - depth)]);
  strokeLines(scene, ruts, byNight(rampRut), Math.max(1, 0.4 * s));
  ctx.setLineDash([]);
}

/** Height of the ring that the sheets leave standing above the ground. */
export const rimHeight = 0.35;

/** The pump stands at this share of the house along j; its hose leaves the pit so far behind it. */
const [pumpShare, hoseReach] = [0.4, 2.6];

const hoseWidth = ({ viewScale }: SiteScene) => Math.max(1, 0.16 * viewScale);

const basinWater: Pair = ['#8fb4cc', '#3c4460'];

/** It keeps the floor dry; its hose climbs the wall. */
function drawDewateringPump({ scene, Ly, depth, opening: [left] }: Pit) {
  const [i, j] = [left + 0.9, pumpShare * Ly];
  const path = bezierPoints([i, j], [left + 1.2, j - hoseReach / 2], [left + 0.1, j - hoseReach]);
  const hose = path.map((place, k) =>
    sitePoint(scene, ...place, 0.5 - depth + (depth + rimHeight - 0.5) * (k / (path.length - 1)) ** 2),
  );
  texturedBox(scene, i, j, i + 0.6, j + 0.6, -depth, 0.55, scene.byNight(siteColors.machine), { sh: false });
  strokeRound(scene, hose, townColors.tyre, hoseWidth(scene));
}

/** The rest of the hose: over the rim, and into the basin where the water settles. */
function drawHoseEnd({ scene, Ly, opening: [left] }: Pit) {
  const j = pumpShare * Ly - hoseReach;
  const basin = [left - 2.2, j - 0.6, left - 1.1, j + 0.6] as const;
  texturedBox(scene, ...basin, 0, 0.6, scene.byNight(siteColors.machine), { snow: false });
  fillTop(scene, basin[0] + 0.15, basin[1] + 0.15, basin[2] - 0.15, basin[3] - 0.15, 0.61, scene.byNight(basinWater));
  const hose = [
    [left + 0.1, -0.15],
    [left + 0.05, rimHeight + 0.1],
    [left - 0.15, rimHeight + 0.15],
    [left - 1, 0.85],
    [left - 1.5, 0.65],
  ].map(([i = 0, h = 0]) => sitePoint(scene, i, j, h));
  strokeRound(scene, hose, townColors.tyre, hoseWidth(scene));
}

function drawRim({ scene, opening }: Pit) {
  const { byNight, viewScale } = scene;
  const [left, back, right, front] = opening;
  const color = byNight(siteColors.pole);
  const top = rimHeight;
  fillFaceX(scene, left, back, front, 0, top, shadeColor(color, 0.72));
  texturedFace(scene, faceXCorners(scene, left, back, front, 0, top), 'corr', 'x', 1.6, [left, back, 0], 0.6);
  fillFaceY(scene, back, left, right, 0, top, shadeColor(color, 0.9));
  fillFaceY(scene, front, left, right, 0, top, shadeColor(color, 0.86));
  texturedFace(scene, faceYCorners(scene, front, left, right, 0, top), 'corr', 'y', 1.6, [left, front, 0], 0.6);
  fillFaceX(scene, right, back, front, 0, top, shadeColor(color, 0.7));
  const [nw, ne, se, sw] = topCorners(scene, ...opening, top) as [Point, Point, Point, Point];
  const width = Math.max(0.6, 0.05 * viewScale);
  strokePolyline(scene, [sw, nw, ne], 'rgba(255,255,255,0.3)', width);
  strokePolyline(scene, [sw, se, ne], shadeColor(color, 0.5), width);
}

/** Corners of the guard rails, a step outside the opening. */
function railCorners(model: Pick<BuildingModel, 'Lx' | 'Ly'>, i0: number) {
  const [left, back, right, front] = pitOpening(model, i0);
  const [west, north, east, south] = [left - 0.6, back - 0.6, right + 0.6, front + 0.6];
  return { nw: [west, north], ne: [east, north], se: [east, south], sw: [west, south] } as const;
}

/** The two before the pit. Whatever moves in it is drawn later, and they stand before that, too. */
export function drawNearRails(scene: SiteScene, model: Pick<BuildingModel, 'Lx' | 'Ly'>, i0: number) {
  const { ne, se, sw } = railCorners(model, i0);
  drawPitRail(scene, sw, se);
  drawPitRail(scene, ne, se);
}

/** The one behind the pit: it stands before the truck that waits there. */
export function drawBackRail(scene: SiteScene, model: Pick<BuildingModel, 'Lx' | 'Ly'>, i0: number) {
  const { nw, ne } = railCorners(model, i0);
  drawPitRail(scene, nw, ne);
}

function drawRails(scene: SiteScene, model: BuildingModel, i0: number) {
  const { nw, sw } = railCorners(model, i0);
  drawPitRail(scene, sw, nw);
  drawBackRail(scene, model, i0);
  drawNearRails(scene, model, i0);
}

function drawPit(pit: Pit) {
  const { depth, found } = pit;
  drawFloor(pit);
  drawWalls(pit);
  const walers = depth > 3.4 ? [-0.9, -0.6 * depth] : [-0.9];
  if (depth > 1.4) for (const z of walers) drawWaler(pit, z);
  // It stands behind the ramp.
  if (pit.pit > 0.5) drawDewateringPump(pit);
  if (found < 0.12 && depth > 1.2) drawRamp(pit);
}

/** Everything inside it is seen through the opening alone. */
function throughOpening({ scene, opening }: Pit, paint: () => void) {
  const { siteCtx: ctx } = scene;
  ctx.save();
  ctx.beginPath();
  tracePoints(ctx, topCorners(scene, ...opening, 0));
  ctx.clip();
  try {
    paint();
  } finally {
    ctx.restore();
  }
}

/** Pit and foundation of one queue, standing still; its origin is (i0, 0). */
export function drawPitAndFoundation(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  if (scene.shadowPass) return;
  const { Lx, Ly } = model;
  const { pit, found } = queue.L;
  const depth = pitDepth(queue);
  const work: Pit = { scene, i0, Lx, Ly, depth, opening: pitOpening(model, i0), pit, found };
  if (depth > 0.05) {
    throughOpening(work, () => drawPit(work));
    drawRim(work);
    if (pit > 0.5) drawHoseEnd(work);
    drawRails(scene, model, i0);
  }
  if (found > 0) throughOpening(work, () => drawFoundation(scene, model, found, i0, -depth));
}
