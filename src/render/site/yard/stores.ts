import type { BuildingModel } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import { drawDrumMixer, drawSkip } from './equipment.ts';
import {
  drawCableDrum,
  drawHeap,
  drawPallet,
  drawPipeStack,
  drawRebarRack,
  drawSheetStack,
  drawSlabStack,
  drawTimberStack,
} from './materials.ts';

// Stages: 0 pit, 1 foundation, 2 frame, 3 walls, 4 facade, 5 landscaping.

const facadeColor = (scene: SiteScene, { st }: BuildingModel) => scene.byNight(st.face);

/** In the back left corner, between fence and house. */
export function drawCornerStores(scene: SiteScene, model: BuildingModel, stage: number) {
  const { Ly } = model;
  if (stage >= 4) drawSlabStack(scene, -7.4, -1.8, 4, 3.6, 1.3, facadeColor(scene, model), 'conc');
  else if (stage > 0) drawTimberStack(scene, -7.4, -1.6);
  drawSkip(scene, -7.2, 0.28 * Ly);
  // Nearer to the skip, the drum would look like its wheel.
  if (stage === 0) return drawCableDrum(scene, -5.2, Math.max(0.62 * Ly, 0.28 * Ly + 5.8));

  const middle = 0.58 * Ly;
  if (stage < 3) {
    drawSlabStack(scene, -7.4, middle, 3, 3.4, 1.3, scene.sitePalette.form, 'ply');
  } else {
    drawPallet(scene, -7.3, middle);
    drawPallet(scene, -5.9, middle, 'brick');
    drawPallet(scene, -7.3, middle + 1.3, 'bag');
  }
  drawHeap(scene, -5.2, Ly + 0.6, 1.9, 1.3, scene.byNight(siteColors.sandHeap));
}

const rackLength = 7;

/** Along the back fence, as far as the cabins. */
export function drawBackStores(scene: SiteScene, { Lx }: BuildingModel, stage: number, cabins: number) {
  if (stage === 0) return drawSheetStack(scene, 1.5, -6.2);
  if (stage > 3) return;
  drawPipeStack(scene, 1.2, -6.6);
  drawRebarRack(scene, Math.min(0.5 * Lx, cabins - rackLength - 0.5), -6.3, rackLength);
}

/** Things that lie together before the houses, from `from` to `to` along the row of stores. */
interface StoreGroup {
  from: number;
  to: number;
  /** Only on a site where the row may be so long. */
  needs?: number;
  /** `i` is the group's left end, `j` the row's far edge. */
  paint(scene: SiteScene, i: number, j: number, model: BuildingModel): void;
}

const pitStores: StoreGroup[] = [
  {
    from: 0,
    to: 6.2,
    paint: (scene, i, j) => drawHeap(scene, i + 3, j + 6.2, 3.2, 2.4, scene.byNight(siteColors.soilHeap)),
  },
  {
    from: 8,
    to: 16,
    paint(scene, i, j) {
      const { byNight } = scene;
      drawSheetStack(scene, i, j + 4.3, 8);
      drawCableDrum(scene, i + 1, j + 7.6);
      drawHeap(scene, i + 5, j + 7.4, 1.5, 1.1, byNight(siteColors.gravelHeap), 'gravel');
      drawHeap(scene, i + 5.4, j + 10.2, 1.4, 1, byNight(siteColors.sandHeap));
      drawDrumMixer(scene, i + 2.7, j + 10);
    },
  },
  {
    from: 16.5,
    to: 22.5,
    needs: 23,
    paint(scene, i, j) {
      drawRebarRack(scene, i, j + 4.3, 6);
      drawRebarRack(scene, i, j + 5.9, 6);
    },
  },
];

const foundationStores: StoreGroup[] = [
  {
    from: 0,
    to: 7,
    paint(scene, i, j) {
      drawRebarRack(scene, i, j + 4, 7);
      drawRebarRack(scene, i, j + 5.6, 7);
      drawHeap(scene, i + 4, j + 8.2, 1.8, 1.3, scene.byNight(siteColors.sandHeap));
      for (const along of [0.4, 1.8]) drawPallet(scene, i + along, j + 9.6, 'bag');
    },
  },
  {
    from: 7.2,
    to: 12,
    paint(scene, i, j) {
      // A welder works behind it.
      drawHeap(scene, i + 2.8, j + 8, 1.9, 1.4, scene.byNight(siteColors.gravelHeap), 'gravel');
      drawDrumMixer(scene, i, j + 8.7);
    },
  },
  {
    from: 12.6,
    to: 16.6,
    needs: 17,
    paint(scene, i, j) {
      drawTimberStack(scene, i, j + 4.2);
      drawPallet(scene, i + 0.4, j + 8.6, 'bag');
    },
  },
];

const threePallets = [0, 1.5, 3];
const frameStores: StoreGroup[] = [
  {
    from: 0,
    to: 6,
    paint(scene, i, j) {
      for (const along of threePallets) drawPallet(scene, i + along, j + 4.3);
      drawPallet(scene, i + 4.5, j + 4.3, 'bag');
      for (const along of threePallets) drawPallet(scene, i + along, j + 5.6);
      drawPipeStack(scene, i + 1, j + 7.4);
      drawTimberStack(scene, i + 1, j + 9.4);
    },
  },
  {
    from: 7,
    to: 13.2,
    paint(scene, i, j) {
      drawRebarRack(scene, i, j + 4.2, 6);
      for (const along of threePallets) drawPallet(scene, i + along, j + 6.1, 'brick');
      for (const along of [0, 1.5]) drawPallet(scene, i + along, j + 7.5, 'bag');
      drawDrumMixer(scene, i + 4.6, j + 9.4);
    },
  },
  { from: 13.2, to: 16.8, needs: 17, paint: (scene, i, j) => drawTimberStack(scene, i, j + 4.2, 3.6) },
];

const facadeStores: StoreGroup[] = [
  {
    from: 0,
    to: 8,
    paint(scene, i, j, model) {
      drawSlabStack(scene, i, j + 4.2, 4, 3.6, 1.3, facadeColor(scene, model), 'conc');
      drawSlabStack(scene, i + 4.4, j + 4.2, 3, 3.6, 1.3, scene.sitePalette.glass, 'conc');
      drawCableDrum(scene, i + 2, j + 7.6, 0.75);
    },
  },
  {
    from: 9,
    to: 13.2,
    paint(scene, i, j) {
      drawPallet(scene, i, j + 4.4, 'bag');
      for (const along of [1.5, 3]) drawPallet(scene, i + along, j + 4.4);
    },
  },
];

const frontStores = [pitStores, foundationStores, frameStores, frameStores, facadeStores, facadeStores];

/** The barriers before a house stand where the first row of stores would be. */
const behindBarriers = 0.7;
/** Measured from the end of a house: there stand its concrete pump and what waits for its crane. */
const [craneFrom, craneTo, nextHouse] = [1.5, 10.4, 9];

/** Where the row of stores begins. */
export const storesStart = (totalX: number) => Math.max(2, 0.12 * totalX);

/** Before the houses. Groups that would lie in the way of a crane move along the row. */
export function drawFrontStores(scene: SiteScene, model: BuildingModel, totalX: number, stage: number) {
  const { Lx, Ly } = model;
  const start = storesStart(totalX);
  let free = 2;
  for (const { from, to, needs = 0, paint } of frontStores[stage] ?? []) {
    if (start + needs >= totalX + 4) continue;
    const length = to - from;
    const place = Math.max(free, start + from);
    let i = place;
    for (let end = Lx; end < totalX; end += nextHouse + Lx) {
      if (i >= end + craneTo || i + length <= end + craneFrom) continue;
      const before = end + craneFrom - length;
      i = before >= free ? before : end + craneTo;
    }
    // There is no pump yet beside a pit.
    if ((i > place || stage > 0) && i + length > totalX + craneFrom) continue;
    paint(scene, i, Ly + behindBarriers, model);
    free = i + length;
  }
}
