import type { BuildingModel, QueueEntry } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { streetCorner } from '../kit/street-corner.ts';
import { drawSecondCrane } from '../machines/second-crane.ts';
import { drawSiteOffice } from './cabins.ts';
import { containerSize, drawContainer } from './containers.ts';
import { drawFloodlight, drawGenerator, drawToilet, drawWheelWash } from './equipment.ts';
import { drawSiteFence } from './hoarding.ts';
import { drawLandscaping } from './landscaping.ts';
import { drawSalesBanner } from './sales-banner.ts';
import { drawBackStores, drawCornerStores, drawFrontStores, storesStart } from './stores.ts';

/** What the yard goes by: all queues of the house, shown or not. */
export function yardProgress(queues: readonly QueueEntry[]) {
  const unfinished = queues.filter(({ fin }) => !fin);
  const land = Math.min(...queues.map(({ L }) => L.land));
  return {
    /** Of the unfinished queue that is least far; 6 when there is none. */
    stage: Math.min(6, ...unfinished.map(({ L }) => L.i)),
    /** Landscaping where it is least far. */
    land,
    hasFinished: unfinished.length < queues.length,
    /** Whether anything is still stored before the houses. */
    hasStores: unfinished.length > 0 && land < 0.15,
  };
}

/** Two on each other beside the last house, and a short one where the site is deep enough. */
function drawContainers(scene: SiteScene, { Ly }: BuildingModel, totalX: number) {
  const { byNight } = scene;
  const { length, shortLength, height } = containerSize;
  const i = totalX + 9.6;
  drawContainer(scene, i, 3.4, length, 0, byNight(siteColors.containerRust));
  drawContainer(scene, i, 3.9, length, height, byNight(siteColors.containerSand));
  if (Ly + 6.2 > 13.2) drawContainer(scene, i, 10.1, shortLength, 0, byNight(siteColors.containerGreen));
}

/**
 * Everything on the site but houses, pits and what moves. The stores change when the last queue reaches the next stage;
 * path, playground and trees come when the stores before the houses are gone.
 */
export function drawSiteYard(scene: SiteScene, model: BuildingModel, totalX: number) {
  const { Ly, list } = model;
  const { stage, land, hasFinished, hasStores } = yardProgress(list);
  const isBuilding = stage < 6;
  const corner = streetCorner(model, totalX);
  const { kerb: right, front } = corner;
  const floodlight = (i: number, j: number, height?: number) => drawFloodlight(scene, i, j, height, corner);

  if (isBuilding) {
    drawSiteFence(scene, 'y', -8, right - 1.6, -7);
    drawSiteFence(scene, 'x', -7, front, -8);
    floodlight(-6.2, -5.4);
    floodlight(totalX + 10, -5.4);
    if (list.length === 1) drawSecondCrane(scene, model, list[0] as QueueEntry);
    drawCornerStores(scene, model, stage);
    drawBackStores(scene, model, stage, right - 9);
    drawSiteOffice(scene, right - 3);
    drawToilet(scene, right - 9, 2);
    drawToilet(scene, right - 9, 3.3);
    drawGenerator(scene, right - 7.4, 2.3);
    if (hasStores) drawFrontStores(scene, model, totalX, stage);
    floodlight(-6.6, Ly + 9.6);
  }
  const share = hasFinished && !hasStores ? 1 : land;
  // In the end it reaches the car park.
  const pathEnd = isBuilding ? Math.min(share * totalX, hasStores ? storesStart(totalX) : totalX) : totalX + 4;
  if (share > 0) drawLandscaping(scene, model, totalX, share, pathEnd);
  if (!isBuilding) return;

  drawContainers(scene, model, totalX);
  drawWheelWash(scene, right - 1.8, front - 1.5);
  floodlight(totalX + 12.1, 2.3, 8);
  drawSalesBanner(scene, model);
}
