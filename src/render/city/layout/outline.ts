import { seededHash } from '../../../base/hash.ts';
import { ownRow } from '../../../base/lookup.ts';
import type { CitySize } from '../../../sim/records/plan.ts';
import type { CityId } from '../../../world/tables/cities.ts';
import type { CityOutline } from '../kit/kinds.ts';
import { blockPitch, coreCols, coreRows, roadWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { inLakeBlock } from './lake.ts';

const outlineOfCity: Partial<Record<CityId, CityOutline>> = {
  novo: 'ring',
  sakura: 'bay',
  luna: 'bay',
  ozer: 'oval',
  zarech: 'oval',
  yasn: 'oval',
  gulz: 'oval',
  holz: 'river',
  longj: 'river',
  strug: 'river',
  kamen: 'river',
  carr: 'coast',
  mizu: 'coast',
  sahra: 'coast',
  fjord: 'coast',
  verkh: 'coast',
  prim: 'grid',
  creek: 'grid',
};

/** Length by width, factor on both, height of the waves in the edge. */
const outlines: Record<CityOutline, { aspect: number; scale: number; roughness: number }> = {
  ring: { aspect: 1, scale: 1, roughness: 0.035 },
  oval: { aspect: 1.4, scale: 1, roughness: 0.045 },
  river: { aspect: 1.9, scale: 1, roughness: 0.07 },
  coast: { aspect: 1.75, scale: 1.1, roughness: 0.08 },
  bay: { aspect: 1.6, scale: 1.1, roughness: 0.07 },
  grid: { aspect: 1.2, scale: 0.92, roughness: 0.08 },
  blob: { aspect: 1.15, scale: 1, roughness: 0.13 },
};

/** Cells from the middle to the edge. */
const radii: Record<CitySize, number> = { big: 10.5, mid: 8.7, small: 7.3 };

const cityShapeOf = (city: string): CityOutline => ownRow(outlineOfCity, city) ?? 'blob';

/** Measures how far out a cell lies: 0 in the middle of the city, 1 on its edge. Takes its distance from the middle. */
function cityOutline({ cityShape, citySeed, initialState }: CityMapScene): (x: number, y: number) => number {
  const chance = (salt: number) => seededHash(citySeed, salt);
  const { aspect, scale, roughness } = outlines[cityShape];
  const radius = (ownRow(radii, initialState.size) ?? radii.small) * scale;
  const [rx, ry] = [radius * Math.sqrt(aspect), radius / Math.sqrt(aspect)];
  const turn = -Math.PI / 4 + (chance(801) - 0.5) * 0.8;
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
  const bend = 6 * chance(840);
  const waves = [2, 3, 4, 5, 7].map((frequency, i) => ({
    frequency,
    height: (roughness * (0.4 + 0.9 * chance(810 + i))) / Math.sqrt(i + 1),
    phase: 7 * chance(820 + i),
  }));

  return (x, y) => {
    const u = x * cos + y * sin;
    let v = -x * sin + y * cos;
    if (cityShape === 'river') v -= 0.4 * ry * Math.sin((3.2 * u) / rx + bend);
    const power = cityShape === 'grid' ? 4 : 2;
    let distance = (Math.abs(u / rx) ** power + Math.abs(v / ry) ** power) ** (1 / power);
    // Beyond the coast everything lies outside, the farther the more.
    if (cityShape === 'coast' && v < -0.6 * ry) distance = Math.max(distance, 1.01 + (-v - 0.6 * ry) * 0.1);

    const angle = Math.atan2(v, u);
    let edge = 1;
    for (const { frequency, height, phase } of waves) edge += height * Math.sin(frequency * angle + phase);
    if (cityShape === 'bay') {
      const fromBay = angle > Math.PI / 2 ? angle - 1.5 * Math.PI : angle + Math.PI / 2;
      edge *= 1 - 0.55 * Math.exp(-((fromBay / 0.6) ** 2));
    }
    return distance / edge;
  };
}

/** Among the twelve plots; `around`: so many cells more on every side. */
export const isCoreCell = (c: number, r: number, around = 0) =>
  c >= -around && c <= coreCols + around && r >= -around && r <= coreRows + around;

/** The mask of the city reaches so many cells from cell 0:0, every way. */
const reach = 40;
const side = 2 * reach + 1;
const placeOf = (c: number, r: number) => (r + reach) * side + c + reach;
const isOnMask = (c: number, r: number) => Math.abs(c) <= reach && Math.abs(r) <= reach;

export const isCityCell = ({ cityMask }: CityMapScene, c: number, r: number) =>
  isOnMask(c, r) && cityMask[placeOf(c, r)] === 1;

/** 0 in the middle of the city, 1 on its edge, more beyond. */
export const outlineValue = ({ outlineValues }: CityMapScene, c: number, r: number) =>
  isOnMask(c, r) ? (outlineValues[placeOf(c, r)] ?? 0) : 9;

const sides = [1, -1, side, -side];

/** The core with its plots and the shores of the lake are built up, whatever the outline. */
function alwaysBuilt(scene: CityMapScene): number[] {
  const places: number[] = [];
  for (let r = -reach; r <= reach; r++) {
    for (let c = -reach; c <= reach; c++) {
      if (isCoreCell(c, r, 1) || inLakeBlock(scene, c, r, 1)) places.push(placeOf(c, r));
    }
  }
  return places;
}

/** Takes off single cells that stick out, and fills the gaps between others. */
function smooth(mask: Uint8Array): Uint8Array {
  const smoothed = mask.slice();
  for (let r = 1 - reach; r < reach; r++) {
    for (let c = 1 - reach; c < reach; c++) {
      const place = placeOf(c, r);
      let neighbours = 0;
      for (const step of sides) neighbours += mask[place + step] as number;
      if (neighbours <= 1) smoothed[place] = 0;
      else if (neighbours >= 3) smoothed[place] = 1;
    }
  }
  return smoothed;
}

/** Only what hangs together with one cell, side by side. */
function connected(mask: Uint8Array, start: number): Uint8Array {
  const reached = new Uint8Array(mask.length);
  const next = [start];
  for (let place = next.pop(); place !== undefined; place = next.pop()) {
    if (reached[place] || !mask[place]) continue;
    reached[place] = 1;
    next.push(...sides.map((step) => place + step));
  }
  return reached;
}

function boundsOf(scene: CityMapScene): CityMapScene['cityBounds'] {
  let [minC, maxC, minR, maxR] = [0, 0, 0, 0];
  for (let r = -reach; r <= reach; r++) {
    for (let c = -reach; c <= reach; c++) {
      if (!isCityCell(scene, c, r)) continue;
      [minC, maxC, minR, maxR] = [Math.min(minC, c), Math.max(maxC, c), Math.min(minR, r), Math.max(maxR, r)];
    }
  }
  const [start, end] = [(place: number) => place * blockPitch - roadWidth, (place: number) => (place + 1) * blockPitch];
  return { minC, maxC, minR, maxR, minX: start(minC), maxX: end(maxC), minY: start(minR), maxY: end(maxR) };
}

/** The middle of the core. */
const [middleC, middleR] = [coreCols / 2, coreRows / 2];

/** Settles which cells are built up: one piece, always with the core and the lake in it. */
export function traceCity(scene: CityMapScene) {
  scene.cityShape = cityShapeOf(scene.cityId);
  const valueAt = cityOutline(scene);
  let mask: Uint8Array = new Uint8Array(side * side);
  scene.outlineValues = new Float32Array(side * side);
  for (let r = -reach; r <= reach; r++) {
    for (let c = -reach; c <= reach; c++) {
      const value = valueAt(c - middleC, r - middleR);
      scene.outlineValues[placeOf(c, r)] = value;
      mask[placeOf(c, r)] = value < 1 ? 1 : 0;
    }
  }
  const forced = alwaysBuilt(scene);
  for (const place of forced) mask[place] = 1;
  for (let pass = 0; pass < 2; pass++) {
    mask = smooth(mask);
    for (const place of forced) mask[place] = 1;
  }
  scene.cityMask = connected(mask, placeOf(middleC, middleR));
  scene.cityBounds = boundsOf(scene);
}
