import { ownRow } from '../../../base/lookup.ts';
import { makeRng } from '../../../base/random.ts';
import type {
  FloorPlantKey,
  FloorProp,
  FloorRoom,
  ItemKey,
  Level,
  OfficeLayout,
  Span,
  ViewProp,
  WallProp,
} from '../kit/records.ts';
import { heightToY } from '../kit/shapes.ts';
import { floorPlantSizes, floorPlants, type ItemSize, itemSizes } from './item-sizes.ts';
import { islandHalfD } from './layout.ts';
import { viewProps } from './view-props.ts';
import { rollerDoor, staircaseSpan } from './wall-features.ts';

// What an office is furnished with by its level alone. Each thing looks for its own place, in this order, and stays
// away where none is left.

const wallLists: Readonly<Record<Level, readonly ItemKey[]>> = {
  1: ['fridge', 'workbench', 'bike', 'reel', 'ladder', 'cans'],
  2: ['printer', 'coat', 'plantT', 'cabinet', 'bin'],
  3: ['lockers', 'vending', 'coat', 'mfp', 'plantT', 'recycle'],
  4: ['kitchenette', 'lockers', 'vending', 'mfp', 'coat', 'plantT', 'recycle'],
  5: ['reception', 'pod', 'vending', 'lockers', 'mfp', 'coat', 'plantT', 'recycle'],
  6: ['reception', 'bar', 'pod', 'mfp', 'sculpt', 'coat', 'plantT'],
  7: ['bar', 'pod', 'pod', 'sculpt', 'vending', 'plantT', 'coat'],
};

const floorLists: Readonly<Record<Level, readonly (ItemKey | FloorPlantKey)[]>> = {
  1: ['workbench', 'fridge', 'bike', 'cans', 'toolbox', 'bucket', 'boxes'],
  2: ['plantF', 'boxes', 'plantC'],
  3: ['armchair', 'plantF', 'plantM'],
  4: ['armchair', 'plantF', 'plantM', 'plantC'],
  5: ['lounge2', 'pod', 'plantF', 'plantM', 'plantO'],
  6: ['pod', 'lounge2', 'bar', 'plantO', 'sculpt', 'plantF'],
  7: ['bar', 'pod', 'lounge2', 'pod', 'plantO', 'sculpt', 'plantF'],
};

/** Nobody has two of these: one at the wall is enough. */
const single: ReadonlySet<string> = new Set<ItemKey>(['bike', 'fridge', 'workbench', 'bar']);

const isApart = (l: number, r: number, [left, right]: Span) => r < left || l > right;

/** What no thing at the wall may stand before. */
function blockedWall(layout: OfficeLayout): Span[] {
  const blocked: Span[] = [];
  for (const [x0, x1, sill] of layout.wins ?? []) if (sill > 40 && sill < 110) blocked.push([x0 - 10, x1 + 10]);
  const stairs = staircaseSpan(layout);
  if (stairs) blocked.push(stairs);
  for (const { X, w } of layout.wallItems) blocked.push([X - w / 2 - 14, X + w / 2 + 14]);
  for (const { X, w } of viewProps(layout)) if (w) blocked.push([X - w / 2, X + w / 2]);
  return blocked;
}

/** Where the middle of a thing may be tried: the reception in the middle only, the others from both ends in turn. */
function wallPlaces(k: ItemKey, place: number, { wallFree, roomW }: OfficeLayout): number[] {
  if (k === 'reception') return [0];
  const { w } = itemSizes[k];
  const from = Math.max(wallFree[0], 24 - roomW / 2) + w / 2;
  const to = Math.min(wallFree[1], roomW / 2 - 24) - w / 2;
  const count = Math.max(0, Math.floor((to - from) / 10) + 1);
  return Array.from({ length: count }, (_, i) => (place % 2 === 0 ? from + 10 * i : to - 10 * i));
}

/**
 * Lines things up along the back wall. `occupied` begins with the windows, in the order of `layout.wins`; tall things
 * keep clear of what is in it and join it.
 */
export function placeWallProps(layout: OfficeLayout, occupied: Span[]) {
  const { lvl, roomW, wins = [], zoneR, items } = layout;
  const blocked = blockedWall(layout);
  const door = rollerDoor(layout);
  const doorSpan: Span | null = door && [door.X - door.w / 2 - 16, door.X + door.w / 2 + 16];

  const keepsDoorFree = (k: ItemKey, l: number, r: number) => {
    // The bicycle leans on the door: whoever leaves takes it along.
    if (k === 'bike') return doorSpan !== null && l > doorSpan[0] + 20 && r < doorSpan[1] - 20;
    return !doorSpan || isApart(l, r, doorSpan);
  };
  const hidesNothing = (l: number, r: number, height: number) => {
    const isOutside = r <= zoneR[0] - 10 || l >= zoneR[1];
    return isOutside && occupied.every((span, i) => isApart(l, r, span) || isOpenAbove(i, height));
  };
  const isOpenAbove = (place: number, height: number) => {
    const window = wins[place];
    return window !== undefined && window[2] > height;
  };

  const props: WallProp[] = [];
  const list = wallLists[lvl].filter((k) => !(k === 'kitchenette' && items?.coffee));
  list.forEach((k, place) => {
    const { w, h = 200, tall } = itemSizes[k];
    const X = wallPlaces(k, place, layout).find((x) => {
      const [l, r] = [x - w / 2, x + w / 2];
      const isInRoom = l >= 20 - roomW / 2 && r <= roomW / 2 - 20;
      return (
        isInRoom &&
        blocked.every((span) => isApart(l, r, span)) &&
        keepsDoorFree(k, l, r) &&
        (!tall || hidesNothing(l, r, h))
      );
    });
    if (X === undefined) return;
    props.push({ k, X, w });
    blocked.push([X - w / 2 - 12, X + w / 2 + 12]);
    if (tall) occupied.push([X - w / 2 - 14, X + w / 2 + 14]);
  });
  layout.props = props;
}

type Box = readonly [x0: number, x1: number, y0: number, y1: number];
const overlap = (a: Box, b: Box) => a[1] > b[0] && a[0] < b[1] && a[3] > b[2] && a[2] < b[3];

/** What a thing hides on the canvas. Low things may stand before a `soft` one. */
type Picture = { box: Box; soft?: true };

function pictureOf({ proj }: OfficeLayout, x0: number, x1: number, far: number, near: number, height: number): Box {
  const [, y, s] = proj(x0, far);
  return [proj(x0, near)[0], proj(x1, near)[0], y - heightToY * height * s, proj(x0, near)[1]];
}

/** Floor around what the level brings along. */
function floorOf({ k, X, D }: ViewProp): Box {
  if (k === 'tires') return [X - 50, X + 60, D - 40, D + 30];
  return [X - 50, X + 55, D - 60, D + 80];
}

/** On the floor, as boxes of x and depth. */
function blockedFloor(layout: OfficeLayout): Box[] {
  const { islands, floorItems, zoneR, boss } = layout;
  return [
    ...islands.map(({ X, D, w }): Box => [X - w / 2 - 50, X + w / 2 + 50, D - islandHalfD - 30, D + islandHalfD + 40]),
    ...floorItems.map(({ X, D, w, d }): Box => [X - w / 2 - 24, X + w / 2 + 24, D - d / 2 - 30, D + d / 2 + 40]),
    ...viewProps(layout)
      .filter(({ w }) => !w)
      .map(floorOf),
    [zoneR[0] - 20, zoneR[1] + 30, boss.D - 130, boss.D + 300],
  ];
}

const roomHeights: Readonly<Partial<Record<FloorRoom['k'], number>>> = {
  meeting: 160,
  training: 200,
  lounge: 110,
  model: 170,
};

/** On the canvas: desks and people are painted over whatever stands on the floor. */
function takenPictures(layout: OfficeLayout): Picture[] {
  const { islands, floorItems, boss, wallItems, props = [] } = layout;
  const picture = (x: number, half: number, far: number, near: number, height: number) =>
    pictureOf(layout, x - half, x + half, far, near, height);
  return [
    ...islands.map(({ X, D, w }) => ({
      box: picture(X, w / 2 + 30, D - islandHalfD - 10, D + islandHalfD + 20, 150),
    })),
    ...floorItems
      .filter(({ k }) => k !== 'boss')
      .map(({ k, X, D, w, d }) => ({
        box: picture(X, w / 2, D - d / 2, D + d / 2, roomHeights[k] ?? 150),
        soft: true as const,
      })),
    { box: picture(boss.X, 130, boss.D - 100, boss.D + 60, 170) },
    ...[...wallItems, ...props].map(({ X, w }) => ({ box: picture(X, w / 2 + 10, 0, 70, 230) })),
  ];
}

/** Rows from the front to the back, each from the left or from the right. */
function* floorPlaces({ w, d }: ItemSize, place: number, { roomW, roomD }: OfficeLayout): Generator<[number, number]> {
  const row: number[] = [];
  for (let x = w / 2 + 34 - roomW / 2; x < roomW / 2 - w / 2 - 34; x += 20) row.push(x);
  if (place % 2) row.reverse();
  for (let D = roomD - d / 2 - 8; D > 148; D -= 18) for (const x of row) yield [x, D];
}

/** Furnishes the floor: nothing stands in anything, nor hides it. Runs after `placeWallProps`. */
export function placeFloorProps(layout: OfficeLayout) {
  const { lvl, roomW, roomD, props = [] } = layout;
  const random = makeRng(9173 * lvl + 5);
  const [floor, pictures] = [blockedFloor(layout), takenPictures(layout)];
  const atWall = new Set<string>(props.map(({ k }) => k));

  const placed: FloorProp[] = [];
  floorLists[lvl].forEach((k, place) => {
    if (single.has(k) && atWall.has(k)) return;
    const plant = ownRow(floorPlants, k);
    const size = plant ? floorPlantSizes[k as FloorPlantKey] : itemSizes[k as ItemKey];
    const { w, d, h = 80 } = size;
    for (const [X, D] of floorPlaces(size, place, layout)) {
      const [l, r, far, near] = [X - w / 2, X + w / 2, D - d / 2, D + d / 2];
      if (l < 30 - roomW / 2 || r > roomW / 2 - 30 || far < 128 || near > roomD - 6) continue;
      if (floor.some((box) => overlap([l, r, far, near], box))) continue;
      const box = pictureOf(layout, l, r, far, near, h);
      if (pictures.some((other) => !(other.soft && h <= 120) && overlap(box, other.box))) continue;

      placed.push({ k, X, D, ...(plant && { plant }), p: Math.floor(5 * random()) });
      pictures.push({ box });
      floor.push([l - 20, r + 20, far - 20, near + 20]);
      break;
    }
  });
  layout.fprops = placed.sort((one, other) => one.D - other.D);
}
