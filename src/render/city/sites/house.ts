import type { Point } from '../../common/canvas.ts';
import { glows } from '../../common/materials.ts';
import { pushItem } from '../kit/draw-list.ts';
import { chamferBox } from '../kit/footprints.ts';
import { drawLightPool } from '../kit/light.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillGround } from '../kit/shapes.ts';
import { drawBlockPallets, drawGroundCrew, drawMason, drawWorkLights } from './crews.ts';
import { concrete, drawEdgeRails } from './deck-works.ts';
import { drawCourtyard, drawFinishedStorey, type Storey } from './finished-house.ts';
import { drawFinishedRoof } from './finished-roof.ts';
import { drawLandscaping, drawYoungTrees } from './landscaping.ts';
import { drawPit } from './pit.ts';
import { drawFrameStorey, drawWalledStorey } from './raw-storeys.ts';
import { drawHoistCage, drawMapScaffold, drawScaffoldCrew, drawScaffoldDecks, isScaffolded } from './scaffold.ts';
import { footprintAt, type HouseSection, usesPump, volumesAt } from './section.ts';
import { drawFloodlight, drawSiteOffice } from './site-office.ts';
import { drawCraneStock, drawDigger, drawDigging, drawHouseWorks, drawPumpTruck } from './works.ts';

/** What lies under a section on a site: bare earth that shines by night, or the lawn of one that is handed over. */
export function drawSectionGround(scene: CityMapScene, { r, sx, sy, finished }: HouseSection) {
  const { palette, dark } = scene;
  fillGround(scene, [sx(0.05), sy(0.08), sx(0.95), sy(0.92)], finished ? palette.grass2 : palette.dirt);
  if (finished || !dark) return;
  const radius = 28 * (r[2] - r[0] + r[3] - r[1]);
  drawLightPool(scene, isoPoint(scene, sx(0.5), sy(0.55)), radius, radius / 2, glows.site);
}

/** Under all volumes; under a single one it follows a round corner. */
const drawPlinth = (scene: CityMapScene, { W, M, box }: HouseSection) =>
  chamferBox(scene, W.length === 1 ? M : box, 0, 0.8, scene.byNight(concrete), { tk: 1 });

/** Storeys from one to before another, each at its stage: facade, walls, or frame. */
function drawStoreys(scene: CityMapScene, section: HouseSection, from: number, to: number) {
  const { Cn, Wn, Ff, zt, isRising } = section;
  const draw = (k: number) => (k < Cn ? drawFinishedStorey : k < Wn ? drawWalledStorey : drawFrameStorey);
  for (let k = from; k < to; k++) {
    volumesAt(section, k).forEach(([volume, W], i) => {
      const storey: Storey = { k, volume, W, isFirst: i === 0 };
      draw(k)(scene, section, storey);
    });
    if (isRising && k === Ff - 1) drawEdgeRails(scene, footprintAt(section, k + 1), zt, false);
  }
}

/** What crowns a house under way: rails around the deck, or a bare edge on the last wall. */
function drawOpenTop(scene: CityMapScene, section: HouseSection) {
  const { Ff, zt, Wn, N, M, isRising } = section;
  if (isRising) drawEdgeRails(scene, footprintAt(section, Ff), zt, true);
  if (Wn >= N) chamferBox(scene, M, N * storeyHeight, 1.2, scene.byNight(concrete));
}

function pushFinishedHouse(scene: CityMapScene, section: HouseSection, depth: number) {
  const { project, preview, Fc, look } = section;
  const hasPlinth = preview || ('done' in project && project.done);
  const paint = () => {
    if (hasPlinth) drawPlinth(scene, section);
    if (!preview) drawCourtyard(scene, section);
    drawStoreys(scene, section, 0, Fc);
    drawFinishedRoof(scene, section);
    if (!preview) drawYoungTrees(scene, section);
  };
  pushItem(scene, depth, paint, { still: look });
}

/**
 * What stays until next month and what moves take turns, from back to front: storeys with walls, the mason, the frame
 * above him, people on the scaffold, its tubes, people before the house, and machines.
 */
function pushHouseUnderWay(scene: CityMapScene, section: HouseSection, depth: number) {
  const { P, F, Fc, Wn, look } = section;
  const still = (paint: () => void) => pushItem(scene, depth, paint, { still: look });
  const moving = (paint: () => void) => pushItem(scene, depth, paint);

  const lower = Math.min(Wn, Fc);
  const hasScaffold = isScaffolded(section);
  still(() => {
    drawSiteOffice(scene, section);
    drawFloodlight(scene, section);
    if (P.found < 1) {
      drawPit(scene, section);
      drawDigger(scene, section);
    } else if (F > 0) drawPlinth(scene, section);
    drawStoreys(scene, section, 0, lower);
    drawBlockPallets(scene, section);
  });
  moving(() => {
    if (P.found < 1) drawDigging(scene, section);
    drawWorkLights(scene, section);
    drawMason(scene, section);
  });
  if (F > 0) {
    still(() => {
      drawStoreys(scene, section, lower, Fc);
      drawOpenTop(scene, section);
      if (hasScaffold) drawScaffoldDecks(scene, section);
    });
  }
  if (hasScaffold) moving(() => drawScaffoldCrew(scene, section));
  if (P.found >= 1) {
    still(() => {
      if (hasScaffold) drawMapScaffold(scene, section);
      drawCraneStock(scene, section);
      if (P.land > 0) drawLandscaping(scene, section);
      drawYoungTrees(scene, section);
    });
  }
  moving(() => {
    if (hasScaffold) drawHoistCage(scene, section);
    drawGroundCrew(scene, section);
  });
  if (usesPump(section)) still(() => drawPumpTruck(scene, section));
  moving(() => drawHouseWorks(scene, section));
}

/** Queues one section at its stage; returns a place just above it. */
export function drawMapHouse(scene: CityMapScene, section: HouseSection): Point {
  const { finished, box, F, mcx, mcy } = section;
  const push = finished ? pushFinishedHouse : pushHouseUnderWay;
  push(scene, section, box[2] + box[3] + 0.01);
  return isoPoint(scene, mcx + 0.1, mcy + 0.1, Math.max(F, 0.5) * storeyHeight + (finished ? 14 : 22));
}
