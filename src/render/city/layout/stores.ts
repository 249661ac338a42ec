import { seededHash } from '../../../base/hash.ts';
import { cycle, ownRow } from '../../../base/lookup.ts';
import type { CitySize } from '../../../sim/records/plan.ts';
import { storeCarColors } from '../../common/town-colors.ts';
import type { ShopBrand, StoreKind } from '../kit/kinds.ts';
import { blockPitch } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { type Cell, cellKey, isHousing } from './blocks.ts';
import { isCoreCell, outlineValue } from './outline.ts';
import { streetLine, streetRunAt } from './streets.ts';

const smallStoreCounts: Record<CitySize, number> = { big: 13, mid: 10, small: 7 };

/** Small stores open in this order. */
const smallStores: readonly ShopBrand[] = [
  'shest',
  'coffee',
  'apteka',
  'bakery',
  'clinic',
  'perenos',
  'shest',
  'coffee',
  'flowers',
  'vet',
  'bakery',
  'shest',
  'flowers',
  'coffee',
];

/** Where customers go in, as a share of the block; how many come; the chance that one leaves with a bag. */
interface Entrance {
  door: readonly [a: number, b: number];
  customers: number;
  bag: number;
}
const usualEntrance: Entrance = { door: [0.71, 0.68], customers: 2, bag: 0.8 };
const entrances: Partial<Record<ShopBrand, Entrance>> = {
  coffee: { ...usualEntrance, door: [0.28, 0.68] },
  bakery: { ...usualEntrance, door: [0.36, 0.68], customers: 1 },
  clinic: { door: [0.5, 0.64], customers: 2, bag: 0.1 },
  vet: { ...usualEntrance, bag: 0.5 },
};

/** To the nearest of some cells, in cells. */
const nearest = ({ c, r }: Cell, cells: readonly Cell[]) =>
  Math.min(...cells.map((other) => Math.hypot(c - other.c, r - other.r)));

/** The first one where two are equally good. */
function best(cells: readonly Cell[], score: (cell: Cell) => number): Cell | undefined {
  let found: Cell | undefined;
  let highest = Number.NEGATIVE_INFINITY;
  for (const cell of cells) {
    const value = score(cell);
    if (value <= highest) continue;
    found = cell;
    highest = value;
  }
  return found;
}

/** An ordinary house that is no store yet. */
const isStoreCandidate = (scene: CityMapScene, cell: Cell) =>
  isHousing(scene, cell) && !scene.storeCells.has(cellKey(cell.c, cell.r));

function placeStore(scene: CityMapScene, { c, r }: Cell, kind: StoreKind, brand: ShopBrand) {
  scene.blockKinds.set(cellKey(c, r), kind);
  scene.storeCells.set(cellKey(c, r), { b: brand });
}

/** Customers who come along the pavement before the store, go in and leave again. */
function addShoppers(scene: CityMapScene, { c, r }: Cell, b: ShopBrand, { door, customers, bag }: Entrance) {
  const street = streetLine(r + 1);
  const west = c * blockPitch;
  const run = streetRunAt(scene, true, street, west + 0.5) ?? { lo: west - 0.5, hi: west + 1.5 };
  for (let i = 0; i < customers; i++) {
    scene.shoppers.push({
      dx: west + door[0],
      dy: r * blockPitch + door[1],
      sy: street - 0.12,
      lo: run.lo + 0.15,
      hi: run.hi - 0.15,
      P: 34 + 16 * seededHash(7 * c + i, 3 * r + 1),
      off: seededHash(c + 5 * i, r + 77),
      s: (31 * c + 17 * r + 13 * i) & 1023,
      b,
      bag,
    });
  }
}

/**
 * The row of places before a large store, and between two of them one that stays free: the first one and the way to the
 * next, seconds of a visit, chance salts.
 */
interface CarPark {
  cars: number;
  place: readonly [a: number, b: number];
  step: number;
  visit: readonly [least: number, more: number];
  salt: number;
  color: number;
}

function addCars({ storeCarParkCars, citySeed }: CityMapScene, { c, r }: Cell, park: CarPark) {
  for (let i = 0; i < park.cars; i++) {
    storeCarParkCars.push({
      x: c * blockPitch + park.place[0] + park.step * i,
      y: r * blockPitch + park.place[1],
      ry: r * blockPitch + 1.24,
      P: park.visit[0] + park.visit[1] * seededHash(citySeed + i, park.salt),
      off: seededHash(citySeed + i, park.salt + 1),
      col: cycle(storeCarColors, park.color * i + citySeed),
    });
  }
}

/** The big store takes two blocks at the back of the city: itself, and its car park to the east. */
function placeBigStore(scene: CityMapScene, candidates: readonly Cell[]): Cell[] {
  const keys = new Set(candidates.map(({ c, r }) => cellKey(c, r)));
  const places = candidates.filter(({ c, r }) => !isCoreCell(c, r, 1) && keys.has(cellKey(c + 1, r)));
  const store = best(places, ({ c, r }) => {
    const chance = seededHash(c + scene.citySeed, r + 61);
    return outlineValue(scene, c, r) + outlineValue(scene, c + 1, r) - 0.035 * (c + r) + 0.1 * chance;
  });
  if (!store) return [];
  const carPark = { c: store.c + 1, r: store.r };
  placeStore(scene, store, 'ykea', 'ykea');
  placeStore(scene, carPark, 'ykeaPark', 'ykea');
  addShoppers(scene, store, 'ykea', { door: [0.82, 0.74], customers: 3, bag: 0.9 });
  addCars(scene, carPark, { cars: 3, place: [0.14, 0.78], step: 0.29, visit: [48, 40], salt: 91, color: 3 });
  return [store, carPark];
}

/** Near the rim as well, but well away from the big one. */
function placeSecondStore(scene: CityMapScene, candidates: readonly Cell[], taken: readonly Cell[]): Cell[] {
  const places = candidates.filter((cell) => isStoreCandidate(scene, cell) && !isCoreCell(cell.c, cell.r));
  const store = best(places, (cell) => {
    const chance = seededHash(cell.c + scene.citySeed, cell.r + 62);
    const tooNear = Math.max(0, 5 - nearest(cell, taken));
    return -Math.abs(outlineValue(scene, cell.c, cell.r) - 0.7) - 0.2 * tooNear + 0.08 * chance;
  });
  if (!store) return [];
  placeStore(scene, store, 'perenos', 'perenos');
  addShoppers(scene, store, 'perenos', { door: [0.5, 0.44], customers: 2, bag: 0.9 });
  addCars(scene, store, { cars: 3, place: [0.16, 0.85], step: 0.34, visit: [40, 36], salt: 93, color: 5 });
  return [store];
}

/** One after the other, each as far as it can from those before it. */
function placeSmallStores(scene: CityMapScene, candidates: readonly Cell[], taken: Cell[]) {
  const count = ownRow(smallStoreCounts, scene.initialState.size) ?? smallStoreCounts.small;
  for (let k = 0; k < count; k++) {
    const free = candidates.filter((cell) => isStoreCandidate(scene, cell));
    const store = best(free, (cell) => {
      const room = taken.length > 0 ? nearest(cell, taken) : 9 - 0.5 * Math.hypot(cell.c - 3, cell.r - 2);
      return room + 0.6 * seededHash(cell.c + 3 * scene.citySeed, cell.r + k);
    });
    if (!store) return;
    const brand = cycle(smallStores, k);
    placeStore(scene, store, 'store', brand);
    addShoppers(scene, store, brand, entrances[brand] ?? usualEntrance);
    taken.push(store);
  }
}

/** Turns houses into stores. Only larger cities have the big one. */
export function openStores(scene: CityMapScene) {
  const candidates = scene.blockList.filter((cell) => isStoreCandidate(scene, cell));
  const isLarge = scene.initialState.size !== 'small';
  const taken = isLarge ? placeBigStore(scene, candidates) : [];
  taken.push(...placeSecondStore(scene, candidates, taken));
  placeSmallStores(scene, candidates, taken);
}
