import { latticeNoise } from '../../../base/hash.ts';
import { floorHeight } from '../../common/house.ts';
import type { BuildingModel } from '../kit/model.ts';
import { isBoxOnCanvas } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { type StreetCorner, streetCorner } from '../kit/street-corner.ts';
import { drawSiteTree } from '../kit/trees.ts';
import { drawBusShelter, drawStreetLamp } from '../street/furniture.ts';
import { drawBlock, drawShopHouse, drawShopStrip } from './blocks.ts';
import { drawCubeHouses, drawDetachedHouses, drawTownHouses, drawWalkUp } from './houses.ts';
import { type Lot, lotOf } from './lot.ts';
import { frontHeightCap, layOutParcels, type Parcel } from './parcels.ts';
import { drawPark } from './parks.ts';
import { type ParcelKind, regionRow } from './region-styles.ts';

const parcelPainters: Readonly<Record<ParcelKind, (lot: Lot) => void>> = {
  park: drawPark,
  plaza: drawPark,
  walkup: drawWalkUp,
  shophouse: drawShopHouse,
  pub: drawShopHouse,
  brick: drawShopHouse,
  row: drawTownHouses,
  fach: drawTownHouses,
  cubeHouses: drawCubeHouses,
  villa: drawDetachedHouses,
  jhouse: drawDetachedHouses,
  shopStrip: drawShopStrip,
  slab: drawBlock,
  tower: drawBlock,
  vacant: () => {},
};

/** What a kind needs at least, in storeys, and what stands there instead. */
const smaller: Readonly<Partial<Record<ParcelKind, readonly [least: number, instead: ParcelKind]>>> = {
  walkup: [3, 'shophouse'],
  row: [2, 'vacant'],
  fach: [2, 'vacant'],
};

/** Builds on one parcel, no higher than `cap`. In a shadow pass it only adds shadows. */
export function paintParcel(scene: SiteScene, parcel: Parcel, cap: number) {
  const lot = lotOf(scene, parcel, cap);
  const [least, instead] = smaller[parcel.kind] ?? [0, parcel.kind];
  const kind = lot.most < least ? instead : parcel.kind;
  parcelPainters[kind]({ ...lot, kind });
}

/** Below this, only parks and squares leave the site in sight. */
const leastCap = 2.2 * floorHeight;

function fittingKind({ kind, sd }: Parcel, cap: number): ParcelKind {
  if (cap >= leastCap || kind === 'vacant' || kind === 'plaza') return kind;
  return sd % 3 === 0 ? 'plaza' : 'park';
}

/** Trees and lamps along the far pavement of the main street, and along the side street beyond it. */
function drawPavements(scene: SiteScene, { kerb, front }: StreetCorner) {
  let k = 0;
  for (let i = -40; i < kerb + 40; i += 6.5, k++) {
    const isCrossing = i > kerb - 12 && i < kerb + 8;
    const isBusStop = i > -12.5 && i < -5;
    if (isCrossing || isBusStop) continue;
    if (k % 3 === 1) drawStreetLamp(scene, i, front + 12.7);
    else drawSiteTree(scene, i, front + 12.7, 0.95 + 0.25 * latticeNoise(k, 441), 900 + k);
  }
  k = 0;
  for (let j = front + 15; j < front + 44; j += 6.5, k++) {
    if (k % 2 === 1) drawStreetLamp(scene, kerb + 6.2, j);
    else drawSiteTree(scene, kerb + 6.4, j, 1, 950 + k);
  }
  drawBusShelter(scene, -12, front + 11.6);
}

/** Roofs, masts and trees above the walls. */
const aboveWalls = 12;

/** Whether any of a parcel can be seen, or of the shadows that it casts. */
function isInSight(scene: SiteScene, { x0, y0, x1, y1 }: Parcel, cap: number): boolean {
  const reach = scene.shadowPass ? cap : 0;
  return isBoxOnCanvas(scene, [x0, y0 - 0.3 * reach, x1 + 0.42 * reach, y1], 0, cap + aboveWalls, scene.viewScale);
}

/** The quarter before and beside the site. In a shadow pass it only adds shadows. */
export function paintNeighbourhood(scene: SiteScene, model: BuildingModel, totalX: number) {
  const corner = streetCorner(model, totalX);
  if (!scene.shadowPass) drawPavements(scene, corner);
  for (const parcel of layOutParcels(corner, model.Ly, regionRow(scene), scene.sitePalette.th.tower)) {
    const cap = frontHeightCap(parcel, corner);
    if (isInSight(scene, parcel, cap)) paintParcel(scene, { ...parcel, kind: fittingKind(parcel, cap) }, cap);
  }
}
