import { glows } from '../../common/town-colors.ts';
import { pushItem } from '../kit/draw-list.ts';
import { chamferBox } from '../kit/footprints.ts';
import { drawLightPool } from '../kit/light.ts';
import { isoPoint, storeyHeight } from '../kit/projection.ts';
import type { CityMapScene, PlotAnchor } from '../kit/scene.ts';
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
import { craneTop, drawCraneStock, drawDigger, drawDigging, drawHouseWorks, drawPumpTruck } from './works.ts';

/** What lies under a section on a site: bare earth that shines by night, or the lawn of one that is handed over. */
export function drawSectionGround(scene: CityMapScene, { part, xAt, yAt, finished }: HouseSection) {
  const { palette, dark } = scene;
  fillGround(scene, [xAt(0.05), yAt(0.08), xAt(0.95), yAt(0.92)], finished ? palette.grass2 : palette.dirt);
  if (finished || !dark) return;
  const radius = 28 * (part[2] - part[0] + part[3] - part[1]);
  drawLightPool(scene, isoPoint(scene, xAt(0.5), yAt(0.55)), radius, radius / 2, glows.site);
}

/** Under all volumes; under a single one it follows a round corner. */
const drawPlinth = (scene: CityMapScene, { footprints, mainFootprint, box }: HouseSection) =>
  chamferBox(scene, footprints.length === 1 ? mainFootprint : box, 0, 0.8, scene.byNight(concrete), { tk: 1 });

/** Storeys from one to before another, each at its stage: facade, walls, or frame. */
function drawStoreys(scene: CityMapScene, section: HouseSection, from: number, to: number) {
  const { cladStoreys, walledStoreys, framedStoreys, deckZ, isRising } = section;
  const draw = (k: number) =>
    k < cladStoreys ? drawFinishedStorey : k < walledStoreys ? drawWalledStorey : drawFrameStorey;
  for (let index = from; index < to; index++) {
    volumesAt(section, index).forEach(([volume, footprint], i) => {
      const storey: Storey = { index, volume, footprint, isFirst: i === 0 };
      draw(index)(scene, section, storey);
    });
    if (isRising && index === framedStoreys - 1) drawEdgeRails(scene, footprintAt(section, index + 1), deckZ, false);
  }
}

/** What crowns a house under way: rails around the deck, or a bare edge on the last wall. */
function drawOpenTop(scene: CityMapScene, section: HouseSection) {
  const { framedStoreys, deckZ, walledStoreys, storeyCount, mainFootprint, isRising } = section;
  if (isRising) drawEdgeRails(scene, footprintAt(section, framedStoreys), deckZ, true);
  if (walledStoreys >= storeyCount)
    chamferBox(scene, mainFootprint, storeyCount * storeyHeight, 1.2, scene.byNight(concrete));
}

function pushFinishedHouse(scene: CityMapScene, section: HouseSection, depth: number) {
  const { project, preview, begunStoreys, look } = section;
  const hasPlinth = preview || ('done' in project && project.done);
  const paint = () => {
    if (hasPlinth) drawPlinth(scene, section);
    if (!preview) drawCourtyard(scene, section);
    drawStoreys(scene, section, 0, begunStoreys);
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
  const { progress, frameStoreys, begunStoreys, walledStoreys, look } = section;
  const still = (paint: () => void) => pushItem(scene, depth, paint, { still: look });
  const moving = (paint: () => void) => pushItem(scene, depth, paint);

  const lower = Math.min(walledStoreys, begunStoreys);
  const hasScaffold = isScaffolded(section);
  still(() => {
    drawSiteOffice(scene, section);
    drawFloodlight(scene, section);
    if (progress.found < 1) {
      drawPit(scene, section);
      drawDigger(scene, section);
    } else if (frameStoreys > 0) drawPlinth(scene, section);
    drawStoreys(scene, section, 0, lower);
    drawBlockPallets(scene, section);
  });
  moving(() => {
    if (progress.found < 1) drawDigging(scene, section);
    drawWorkLights(scene, section);
    drawMason(scene, section);
  });
  if (frameStoreys > 0) {
    still(() => {
      drawStoreys(scene, section, lower, begunStoreys);
      drawOpenTop(scene, section);
      if (hasScaffold) drawScaffoldDecks(scene, section);
    });
  }
  if (hasScaffold) moving(() => drawScaffoldCrew(scene, section));
  if (progress.found >= 1) {
    still(() => {
      if (hasScaffold) drawMapScaffold(scene, section);
      drawCraneStock(scene, section);
      if (progress.land > 0) drawLandscaping(scene, section);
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
export function drawMapHouse(scene: CityMapScene, section: HouseSection): PlotAnchor {
  const { finished, box, frameStoreys, mainX, mainY } = section;
  const push = finished ? pushFinishedHouse : pushHouseUnderWay;
  push(scene, section, box[2] + box[3] + 0.01);
  const height = Math.max(frameStoreys, 0.5) * storeyHeight + (finished ? 14 : 22);
  return { ...isoPoint(scene, mainX + 0.1, mainY + 0.1, height), craneTop: craneTop(scene, section) };
}
