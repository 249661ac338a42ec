import { clamp, sum } from '../../../base/numbers.ts';
import { type FacilityKey, type OfficeLevel, officeLevels } from '../../../world/tables/office.ts';
import type {
  DeskIsland,
  DeskSeat,
  FloorRoom,
  Level,
  OfficeData,
  OfficeLayout,
  Span,
  WallFacility,
} from '../kit/records.ts';
import { depthToY, farScale, heightToY, wallH } from '../kit/shapes.ts';
import { levelThemes } from './level-themes.ts';

/** Width of a column of two facing seats, gap between islands of a row, half the depth of an island with its chairs. */
export const deskColW = 92;
export const islandGap = 64;
export const islandHalfD = 122;
/** Between two rows of islands. */
export const rowGap = 72;
/** Strip along the back wall that desks never take. */
export const backMargin = 88;
/** Of a seat from the middle line of its island. */
export const seatOffset = 65;
/** Pixels: on a smaller canvas there is nothing to see, and its room would be endless. */
export const smallestCanvas = 40;

const top = 8;
/** From the corners of the room to the first facility and to the zones. */
const corner = 30;
const facilityGap = 26;
/** Right end of the back wall on level 4. */
const staircaseW = 230;
const roomGap = 70;

type RoomKey = FloorRoom['k'];
type Size = readonly [width: number, depth: number];
const roomSizes = {
  meeting: [220, 230],
  training: [200, 240],
  lounge: [230, 190],
  model: [160, 150],
  boss: [220, 225],
} as const satisfies Partial<Record<RoomKey, Size>>;

// They take the left and the right side in turn, in this order.
const wallKinds = ['coffee', 'library', 'plotter', 'server'] as const satisfies FacilityKey[];
const floorKinds = ['meeting', 'model', 'lounge', 'training'] as const satisfies FacilityKey[];

function facilityWidth(k: (typeof wallKinds)[number], lvl: number): number {
  if (k === 'coffee') return lvl >= 3 ? 230 : lvl === 2 ? 190 : 150;
  if (k === 'library') return 84 * lvl + 10;
  if (k === 'server') return 66 * lvl + 10;
  return 130 + 48 * lvl;
}

const sides = <T>(list: readonly T[]) =>
  [list.filter((_, i) => i % 2 === 0), list.filter((_, i) => i % 2 === 1)] as const;

const zoneWidth = (kinds: readonly (keyof typeof roomSizes)[]) =>
  kinds.length > 0 ? Math.max(...kinds.map((k) => roomSizes[k][0])) + 20 : 50;

/** What the grid of desks has to leave room for. */
interface Needs {
  lvl: Level;
  seats: number;
  /** Widths of both zones, of all that stands against the back wall, and the depth of the fuller zone. */
  zones: number;
  wall: number;
  rooms: number;
}

/** Rows of islands, islands a row, columns an island. */
interface Grid {
  rows: number;
  Bc: number;
  c: number;
  k: number;
  /** Of the desk block. */
  width: number;
  /** From the back wall to the front edge. */
  depth: number;
}

const wallOnScreen = wallH * heightToY * farScale;
/** Pixels that a unit of depth takes at scale 1, averaged from the back wall to the front edge. */
const depthOnScreen = (depthToY * (1 + farScale)) / 2;

function tryGrid(rows: number, c: number, needs: Needs, W: number, H: number): (Grid & { score: number }) | null {
  const seatsEach = 2 * c;
  const Bc = Math.ceil(Math.ceil(needs.seats / seatsEach) / rows);
  const islands = Bc * rows;
  const oneTooMany = islands > 1 && (islands - 1) * seatsEach >= needs.seats;
  if (Bc > 4 || oneTooMany) return null;

  const width = Bc * c * deskColW + (Bc - 1) * islandGap;
  const depth = Math.max(
    backMargin + 70 + rows * 2 * islandHalfD + (rows - 1) * rowGap + 40,
    backMargin + 60 + needs.rooms,
  );
  const k = Math.min(
    (H - top) / (wallOnScreen + depthOnScreen * depth),
    (0.98 * W) / Math.max(width + needs.zones + 100, needs.wall),
    H / 390,
  );
  const emptyIslands = (islands * seatsEach - needs.seats) / seatsEach;
  return { rows, Bc, c, k, width, depth, score: k * (1 - 0.025 * emptyIslands) * (1 - 0.02 * islands) };
}

/** The desks as large as the canvas allows, with few islands and few empty seats. */
function bestGrid(needs: Needs, W: number, H: number): Grid {
  const [mostRows, columns] = needs.lvl === 1 ? [1, [2]] : [4, [1, 2, 3, 4, 5, 6]];
  let best: (Grid & { score: number }) | null = null;
  for (let rows = 1; rows <= mostRows; rows++) {
    for (const c of columns) {
      const grid = tryGrid(rows, c, needs, W, H);
      if (grid && (!best || grid.score > best.score)) best = grid;
    }
  }
  if (!best) throw new Error(`No grid of desks seats ${needs.seats} people.`);
  return best;
}

/** From the fullest front row to the back; then sorted from back to front. */
function layIslands({ rows, Bc, c }: Grid, seats: number, deskL: number, extraD: number): DeskIsland[] {
  const islands: DeskIsland[] = [];
  let left = seats;
  for (let r = rows - 1; r >= 0; r--) {
    for (let b = 0; b < Bc && left > 0; b++) {
      const n = Math.min(left, 2 * c);
      left -= n;
      const cols = Math.ceil(n / 2);
      islands.push({
        r,
        b,
        D: backMargin + 70 + extraD / 2 + islandHalfD + r * (2 * islandHalfD + rowGap),
        X: deskL + b * (c * deskColW + islandGap) + (c * deskColW) / 2,
        n,
        cols,
        w: cols * deskColW + 10,
        seats: [],
      });
    }
  }
  return islands.sort((one, other) => one.D - other.D || one.X - other.X);
}

/** In pairs, far and near, column by column; fills the islands' own lists too. */
function laySeats(islands: readonly DeskIsland[]): DeskSeat[] {
  const seats: DeskSeat[] = [];
  for (const isl of islands) {
    for (let i = 0; i < isl.n; i++) {
      const back = i % 2 === 0;
      const lx = (-isl.cols * deskColW) / 2 + deskColW * (Math.floor(i / 2) + 0.5);
      const D = isl.D + (back ? -seatOffset : seatOffset);
      const seat = { isl, back, lx, X: isl.X + lx, D, idx: seats.length };
      seats.push(seat);
      isl.seats.push(seat);
    }
  }
  return seats;
}

/** From both ends of the wall toward its middle. */
function layFacilities(facilities: readonly Omit<WallFacility, 'X'>[], [start, end]: Span) {
  let [left, right] = [start, end];
  const wallItems = facilities.map((facility, i): WallFacility => {
    const step = facility.w + facilityGap;
    if (i % 2 === 0) left += step;
    else right -= step;
    return { ...facility, X: i % 2 === 0 ? left - step + facility.w / 2 : right + step - facility.w / 2 };
  });
  return { wallItems, wallFree: [left, right] as Span };
}

function layRooms(
  kinds: readonly (keyof typeof roomSizes)[],
  zone: Span,
  extraD: number,
  levelOf: (k: FacilityKey) => number,
) {
  let D = backMargin + 80 + 0.2 * extraD;
  return kinds.map((k): FloorRoom => {
    const [w, d] = roomSizes[k];
    const room = { k, X: (zone[0] + zone[1]) / 2, D: D + d / 2, w, d };
    D += d + roomGap + 0.15 * extraD;
    return k === 'boss' ? room : { ...room, lvl: levelOf(k) };
  });
}

/** Who and what stands where, on a canvas of this size in pixels of the page. No chance is involved. */
export function planOfficeLayout(data: OfficeData, width: number, height: number): OfficeLayout {
  const [W, H] = [Math.max(smallestCanvas, width), Math.max(smallestCanvas, height)];
  const lvl = clamp(Math.floor(data.officeLvl ?? 1) || 1, 1, 7) as Level;
  const o = officeLevels[lvl - 1] as OfficeLevel;

  const levelOf = (k: FacilityKey) => data.items?.[k] ?? 0;
  const isThere = (k: FacilityKey) => levelOf(k) > 0;
  const [leftRooms, otherRooms] = sides(floorKinds.filter(isThere));
  const rightRooms = ['boss', ...otherRooms] as const;
  const facilities = wallKinds.filter(isThere).map((k) => ({ k, lvl: levelOf(k), w: facilityWidth(k, levelOf(k)) }));
  const stairs = lvl === 4 ? staircaseW : 0;

  const [leftW, rightW] = [zoneWidth(leftRooms), zoneWidth(rightRooms)];
  const depthOf = (kinds: readonly (keyof typeof roomSizes)[]) => sum(kinds.map((k) => roomSizes[k][1] + roomGap));
  const grid = bestGrid(
    {
      lvl,
      seats: o.seats,
      zones: leftW + rightW,
      wall: sum(facilities.map(({ w }) => w + facilityGap)) + 2 * corner + stairs,
      rooms: Math.max(depthOf(leftRooms), depthOf(rightRooms)),
    },
    W,
    H,
  );

  const { k } = grid;
  const [cx, fy0] = [W / 2, top + wallOnScreen * k];
  const [roomD, roomW] = [(H - fy0) / (depthOnScreen * k), W / k];
  const extraD = Math.max(0, roomD - grid.depth);
  const sAt = (D: number) => farScale + ((1 - farScale) * D) / roomD;
  const yAt = (D: number) => fy0 + depthToY * k * (farScale * D + ((1 - farScale) * D ** 2) / (2 * roomD));
  const proj = (x: number, D: number): [number, number, number] => [cx + x * k * sAt(D), yAt(D), k * sAt(D)];

  const [start, end] = [corner - roomW / 2, roomW / 2 - corner];
  const zoneL: Span = [start, start + leftW];
  const zoneR: Span = [end - rightW, end];
  const deskL = (zoneL[1] + zoneR[0] - grid.width) / 2;
  const islands = layIslands(grid, o.seats, deskL, extraD);
  const right = layRooms(rightRooms, zoneR, extraD, levelOf);

  return {
    lvl,
    o,
    N: o.seats,
    T: levelThemes[lvl],
    k,
    W,
    H,
    cx,
    fy0,
    TOP: top,
    roomD,
    roomW,
    sAt,
    yAt,
    proj,
    islands,
    seats: laySeats(islands),
    ...layFacilities(facilities, [start, end - stairs]),
    floorItems: [...layRooms(leftRooms, zoneL, extraD, levelOf), ...right],
    boss: right[0] as FloorRoom,
    zoneL,
    zoneR,
    deskL,
    deskR: deskL + grid.width,
    extraD,
    Bc: grid.Bc,
    c: grid.c,
  };
}

/** Where a person sits, in pixels: in the frame and at the scale of the island, as the chair does. */
export function seatPlace(layout: OfficeLayout, { isl, lx, back }: DeskSeat): [x: number, y: number, s: number] {
  const [x, y, s] = layout.proj(isl.X, isl.D);
  const side = back ? -seatOffset : seatOffset;
  return [x + (lx - (back ? 4 : 8)) * s, y + side * depthToY * s, s];
}
