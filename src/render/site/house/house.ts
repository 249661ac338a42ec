import { floorHeight } from '../../common/house.ts';
import type { Pair } from '../../common/theme.ts';
import { plainBox } from '../kit/boxes.ts';
import { fillPolygon } from '../kit/faces.ts';
import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import { faceXCorners, faceYCorners, isBoxOnCanvas, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { texturedFace } from '../kit/textured.ts';
import { drawTowerCrane } from '../machines/tower-crane.ts';
import { drawEarthworks } from '../works/earthworks.ts';
import { drawHoist, drawScaffolding } from '../works/scaffolding.ts';
import { drawSteps } from './entrance.ts';
import { type House, houseOf, storeyOf } from './progress.ts';
import { drawRoof } from './roof.ts';
import { drawStorey } from './storey.ts';
import { drawWings } from './wings.ts';

const outlineColor: Pair = ['#6d757b', '#9aa0a6'];
const stakeColor = '#f07a24';

/** A house that nobody has begun: its plan, staked out on the earth. */
function drawStakes(scene: SiteScene, { Lx, Ly }: BuildingModel, i0: number) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const corners = topCorners(scene, i0, 0, i0 + Lx, Ly, 0);
  ctx.setLineDash([0.6 * s, 0.4 * s]);
  fillPolygon(scene, corners, null, byNight(outlineColor), Math.max(1, 0.12 * s));
  ctx.setLineDash([]);
  ctx.fillStyle = stakeColor;
  for (const { x, y } of corners) ctx.fillRect(x - 0.1 * s, y - 1.2 * s, 0.2 * s, 1.2 * s);
}

function drawPlinth(scene: SiteScene, house: House) {
  const { i0, done } = house;
  const { Lx, Ly } = house.model;
  const [i1, j1, foot] = [i0 + Lx + 0.4, Ly + 0.4, -0.6];
  plainBox(scene, i0 - 0.4, -0.4, i1, j1, foot, 0.6, scene.sitePalette.conc2);
  texturedFace(scene, faceYCorners(scene, j1, i0 - 0.4, i1, foot, 0), 'conc', 'y', 3, [i0 - 0.4, j1, foot], 0.8);
  texturedFace(scene, faceXCorners(scene, i1, -0.4, j1, foot, 0), 'conc', 'x', 3, [i1, -0.4, foot], 0.8);
  if (done) drawSteps(scene, house, foot);
}

/** A hoist needs so much room on a step of the house. */
const leastStep = 3;

/** Scaffold, hoist and crane, as long as the stages need them. */
function drawAccess(scene: SiteScene, house: House, queue: QueueEntry) {
  const { model, i0, seed, built } = house;
  const { floors, Ly, KF = [] } = model;
  const { walls, facade, found } = queue.L;
  const first = Math.floor(built.facade);
  const storey = KF[Math.min(floors - 1, first)] ?? model;
  // Both end at a setback above the facade, and stand on the one below it.
  const reach = Math.min(floors, Math.ceil(built.walls) + 1);
  const foot = Math.max(0, KF.indexOf(storey));
  const step = KF.findIndex((other, f) => f >= first && other !== storey);
  const top = step < 0 ? reach : Math.min(reach, step);

  if (walls > 0.03 && facade < 1) drawScaffolding(scene, i0, storey, { first, top, foot }, seed);
  if (walls > 0 && facade < 0.98) {
    const isRoomy = foot === 0 || (KF[foot - 1]?.Lx ?? 0) - storey.Lx >= leastStep;
    const stand = isRoomy ? { x: storey.Lx, foot } : { x: model.Lx, foot: 0 };
    drawHoist(scene, i0, { ...stand, j: 0.22 * Ly, top: reach }, seed);
  }
  if (found >= 1 && facade < 0.97) drawTowerCrane(scene, model, queue, i0);
}

/** One queue's house at its stage, with whatever works on it. Its origin is (i0, 0). */
export function drawSiteHouse(scene: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number) {
  if (!queue.started) return drawStakes(scene, model, i0);
  if (queue.L.found < 1) return drawEarthworks(scene, model, queue, i0);

  const house = houseOf(scene, model, queue, i0);
  const { built, done } = house;
  drawPlinth(scene, house);
  if (model.wing) drawWings(scene, house, model.wing);
  const count = Math.min(model.floors, Math.ceil(built.frame));
  // So far its balconies stand out, and the glass of a lobby reaches down.
  const around = floorHeight * scene.viewScale;
  for (let f = 0; f < count; f++) {
    const storey = storeyOf(house, f);
    const { K, h } = storey;
    if (isBoxOnCanvas(scene, [i0, 0, i0 + K.Lx, K.Ly], h, h + 5, around)) drawStorey(scene, storey);
  }
  if (built.frame >= model.floors) drawRoof(scene, house);
  if (!done) drawAccess(scene, house, queue);
}
