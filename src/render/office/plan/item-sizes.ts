import type { FloorPlantKey, ItemKey, PlantKind } from '../kit/records.ts';

/** In units of the room: across, from back to front, and up. */
export interface ItemSize {
  w: number;
  d: number;
  /** As drawn, where windows or desks may stand behind it. */
  h?: number;
  /** Hides what hangs on the wall behind it. */
  tall?: true;
}

export const itemSizes: Readonly<Record<ItemKey, ItemSize>> = {
  workbench: { w: 156, d: 50, h: 106 },
  fridge: { w: 62, d: 50, h: 154, tall: true },
  bike: { w: 112, d: 20, h: 94 },
  ladder: { w: 54, d: 30, h: 206, tall: true },
  reel: { w: 44, d: 30 },
  cans: { w: 56, d: 30 },
  boxes: { w: 76, d: 52, h: 66 },
  bucket: { w: 34, d: 34, h: 40 },
  toolbox: { w: 52, d: 28, h: 34 },
  printer: { w: 62, d: 46 },
  mfp: { w: 78, d: 56 },
  coat: { w: 44, d: 40, h: 175, tall: true },
  plantT: { w: 52, d: 40, h: 150, tall: true },
  cabinet: { w: 92, d: 40 },
  bin: { w: 26, d: 26 },
  lockers: { w: 126, d: 46, h: 204, tall: true },
  vending: { w: 72, d: 56, h: 184, tall: true },
  recycle: { w: 74, d: 34 },
  kitchenette: { w: 164, d: 56, h: 205, tall: true },
  pod: { w: 116, d: 92, h: 232, tall: true },
  bar: { w: 200, d: 84, h: 216, tall: true },
  sculpt: { w: 54, d: 50, h: 152, tall: true },
  reception: { w: 200, d: 64 },
  armchair: { w: 76, d: 70, h: 162, tall: true },
  lounge2: { w: 214, d: 120, h: 84, tall: true },
};

/** Plants that stand free on the floor. */
export const floorPlants: Readonly<Record<FloorPlantKey, PlantKind>> = {
  plantF: 'fig',
  plantC: 'cactus',
  plantM: 'monstera',
  plantO: 'olive',
};

export const floorPlantSizes: Readonly<Record<FloorPlantKey, ItemSize>> = {
  plantF: { w: 52, d: 50, h: 130 },
  plantC: { w: 52, d: 50, h: 100 },
  plantM: { w: 52, d: 50, h: 90 },
  plantO: { w: 80, d: 50, h: 175 },
};
