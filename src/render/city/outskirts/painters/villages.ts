/*
 * Paints the buildings, gardens, hay bales and grazing animals of the countryside. A building is
 * put together from back to front: a box for the walls, then the roof, then windows or doors on
 * the front wall. Houses and the barn share drawGableRoof and frontWall, and a house draws its
 * variety from one seed, so it looks the same on every redraw. Each function paints at once, so
 * callers must call them in order of depth.
 */
import { shadeColor } from '../../../../base/colors.ts';
import { hashPick, seededHash } from '../../../../base/hash.ts';
import type { Point, Rect } from '../../../common/canvas.ts';
import { at, type Place } from '../../kit/blocks.ts';
import { countryTreeColors, farmColors, landColors, snowyLand, villageColors } from '../../kit/country-colors.ts';
import { type Edge, edgeFace } from '../../kit/footprints.ts';
import { isoPoint } from '../../kit/projection.ts';
import {
  drawLine,
  fillEllipse,
  fillGround,
  fillPoly,
  fillRect,
  groundQuad,
  isoBox,
  upperHalf,
} from '../../kit/shapes.ts';
import {
  type Country,
  countryNight,
  type Farmstead,
  groundColor,
  type VillageHouse,
  type VillageKind,
} from '../country.ts';

const desertWalls = ['#e6d2a8', '#ecd8b0', '#d9c08e'];
/**
 * Kinds without an entry, and houses without a kind, get usualWalls in drawVillageHouse; roofsOf
 * falls back to usualRoofs in the same way.
 */
const wallsOf: Partial<Record<VillageKind, readonly string[]>> = {
  flat: desertWalls,
  log: ['#8a5a34', '#9a6a40', '#7a5030'],
  minka: ['#f0e6d4', '#b08a62'],
  cabin: ['#a8322a', '#f0ece2', '#e0b84a'],
  ranch: ['#f4efe4', '#c9a07c'],
};
const usualWalls = [...villageColors.walls, '#b8d0b0', '#e0b8a8'];

const [redTiles, brownTiles] = villageColors.roofs;
const roofsOf: Partial<Record<VillageKind, readonly string[]>> = {
  minka: ['#5f7694'],
  cabin: ['#4f5a66'],
  izba: ['#5a7a8a', '#8a5a44', '#5f8a6a', '#a8624a'],
};
const usualRoofs = [redTiles as string, '#5a6a7a', brownTiles as string, '#3f6a4a', '#b5523b'];

interface GableRoof {
  /** The walls that it rests on, and how far it reaches over them. */
  rect: Rect;
  over: number;
  /** Pixels. */
  eaves: number;
  /**
   * Like the eaves, measured from the ground and not from the top of the walls.
   */
  ridge: number;
  color: string;
  wall: string;
  /** Factor on the wall in the right gable. */
  shade: number;
}

/** Slopes and gable from back to front; the ridge runs along the longer side, along x on a square. */
function drawGableRoof({ scene }: Country, { rect, over, eaves, ridge, color, wall, shade }: GableRoof) {
  const [x0, y0, x1, y1] = rect;
  const [left, right, back, front] = [x0 - over, x1 + over, y0 - over, y1 + over];
  const [x, y] = [(x0 + x1) / 2, (y0 + y1) / 2];
  /** Two corners at the eaves, then one or two of the ridge. */
  const face = (low: readonly Place[], high: readonly Place[], fill: string) => {
    // The low corners go one way and the ridge must come back the other way, hence `[to, from]` in
    // the calls; in the same direction the face would cross itself.
    const corners = [
      ...low.map(([px, py]) => isoPoint(scene, px, py, eaves)),
      ...high.map(([px, py]) => isoPoint(scene, px, py, ridge)),
    ];
    fillPoly(scene, corners, fill);
  };
  // Sides of equal length may differ in their last digit.
  if (x1 - x0 >= y1 - y0 - 1e-9) {
    const [from, to] = [at(left, y), at(right, y)];
    face([at(left, back), at(right, back)], [to, from], shadeColor(color, 1.12));
    // The right gable goes between the slopes, so the front slope, painted after it, covers their
    // common edge.
    face([at(x1, y0), at(x1, y1)], [to], shadeColor(wall, shade));
    face([at(left, front), at(right, front)], [to, from], color);
    return;
  }
  // With the ridge along y the gable faces left, so it takes the fixed 0.86, and `shade` has no
  // effect.
  const [from, to] = [at(x, back), at(x, front)];
  face([at(left, back), at(left, front)], [to, from], shadeColor(color, 1.12));
  face([at(x0, y1), at(x1, y1)], [to], shadeColor(wall, 0.86));
  face([at(right, back), at(right, front)], [to, from], shadeColor(color, 0.85));
}

/** The left one of the two walls that are seen. */
const frontWall = ([x0, , x1, y1]: Rect): Edge => ({ a: { x: x0, y: y1 }, b: { x: x1, y: y1 } });

function drawWindows(country: Country, rect: Rect, kind: VillageKind | undefined) {
  const { scene } = country;
  const frame = countryNight(country, kind === 'log' ? '#9fd0e4' : villageColors.frame);
  const pane = countryNight(country, villageColors.pane);
  // Shares of the front wall from its left end: the windows span 0.22 to 0.38 and 0.62 to 0.78.
  // Within the loop `at` is this number and hides the imported function. The pane is painted over
  // the frame and leaves a rim on all sides.
  for (const at of [0.22, 0.62]) {
    edgeFace(scene, frontWall(rect), at, at + 0.16, 1.4, 4.2, frame);
    edgeFace(scene, frontWall(rect), at + 0.03, at + 0.13, 1.8, 3.8, pane);
  }
}

/** One house; `along` is the axis of its long side. */
export function drawVillageHouse(
  country: Country,
  x: number,
  y: number,
  seed: number,
  along: 'x' | 'y',
  kind?: VillageKind,
) {
  const { scene, style } = country;
  // Each salt gives a separate number from the same seed, so width, depth and height vary
  // independently. Changing a salt changes the look of existing houses.
  const chance = (salt: number) => seededHash(seed, salt);
  // The shorter side is cut to 0.8. With both chances at 0.5 and `along` 'x', the halves are 0.16
  // and 0.13 * 0.8 = 0.104. The roof is not told `along`; it finds its direction from the
  // rectangle.
  const halfX = (0.13 + 0.06 * chance(1)) * (along === 'y' ? 0.8 : 1);
  const halfY = (0.11 + 0.04 * chance(2)) * (along === 'x' ? 0.8 : 1);
  const height = 5 + 3 * chance(3);
  const rect: Rect = [x - halfX, y - halfY, x + halfX, y + halfY];
  const isFlat = style.desert || kind === 'flat';
  // Null without snow, so that `??` falls through to the roof's own colour. It is already adapted
  // to the night and must not go through countryNight again.
  const snow = scene.snowy() ? scene.byNight(snowyLand.roof) : null;

  const walls = isFlat ? desertWalls : ((kind && wallsOf[kind]) ?? usualWalls);
  const wall = countryNight(country, hashPick(walls, seed, 4));
  isoBox(scene, rect, 0, height, wall);
  // A desert style makes every house flat, whatever its kind. The second box is a slab of height 1
  // on top of the walls, and no gable follows.
  if (isFlat) {
    isoBox(scene, rect, height, 1, snow ?? shadeColor(wall, 1.05));
    return drawWindows(country, rect, kind);
  }

  const tiles = hashPick((kind && roofsOf[kind]) ?? usualRoofs, seed, 4);
  const color = snow ?? countryNight(country, tiles);
  const [over, rise] = kind === 'minka' ? [0.03, 8] : [0, 4];
  // A wall height of 6.5 and a chance of 0.5 put the ridge at 6.5 + 4 + 1 = 11.5, or at 15.5 for
  // 'minka'.
  const ridge = height + rise + 2 * chance(6);
  drawGableRoof(country, { rect, over, eaves: height, ridge, color, wall, shade: 0.72 });
  drawWindows(country, rect, kind);
}

/** A garden with three beds and a fence. */
export function drawHouseYard(country: Country, { x, y }: VillageHouse) {
  const { scene, style } = country;
  const [snowy, desert] = [scene.snowy(), style.desert];
  const ground = groundColor(country, desert ? '#d9c49a' : landColors.garden, snowyLand.ground);
  fillGround(scene, [x - 0.3, y - 0.3, x + 0.3, y + 0.3], ground);
  // Under snow, or in the desert, the yard is bare ground without beds or fence.
  if (snowy || desert) return;

  const soil = countryNight(country, farmColors.soil);
  for (let i = 0; i < 3; i++) {
    const row = y + 0.08 + 0.07 * i;
    drawLine(scene, isoPoint(scene, x - 0.24, row), isoPoint(scene, x + 0.24, row), soil, 1);
  }
  const fence = style.vill === 'log' ? soil : countryNight(country, farmColors.fence);
  // The null leaves the inside unfilled, so the beds stay visible within the outline.
  fillPoly(scene, groundQuad(scene, [x - 0.29, y - 0.29, x + 0.29, y + 0.29]), null, fence, 0.8);
}

/** A barn and its silo. */
export function drawFarmstead(country: Country, { x, y }: Farmstead) {
  const { scene, style } = country;
  const wall = countryNight(country, style.desert ? '#d8b48c' : '#b5523b');
  const roof = scene.snowy() ? scene.byNight(snowyLand.roof) : countryNight(country, '#5a636b');
  const barn: Rect = [x - 0.45, y - 0.3, x + 0.1, y + 0.1];
  isoBox(scene, barn, 0, 10, wall);
  // The barn is 0.55 by 0.4, so its ridge runs along x and the gable at the right takes the 0.7.
  drawGableRoof(country, { rect: barn, over: 0, eaves: 10, ridge: 17, color: roof, wall, shade: 0.7 });
  edgeFace(scene, frontWall(barn), 0.35, 0.65, 0, 6.5, countryNight(country, '#f0ece2'));
  edgeFace(scene, frontWall(barn), 0.38, 0.62, 0, 6, shadeColor(wall, 0.8));

  const silo = isoPoint(scene, x + 0.35, y - 0.2);
  const steel = countryNight(country, '#c9cfd4');
  // The whole body is painted in shade and its left half again in the lighter steel, which makes
  // it look round. The ellipses then close the top: a full one for the rim and an upper half for
  // the dome.
  fillRect(scene, silo.x - 4, silo.y - 22, 8, 22, shadeColor(steel, 0.85));
  fillRect(scene, silo.x - 4, silo.y - 22, 4, 22, steel);
  fillEllipse(scene, { x: silo.x, y: silo.y - 22 }, 4, 2, steel);
  fillEllipse(scene, { x: silo.x, y: silo.y - 23 }, 4, 2.6, steel, upperHalf);
}

export function drawHayBale(country: Country, x: number, y: number) {
  const { scene } = country;
  const place = isoPoint(scene, x, y);
  fillEllipse(scene, { x: place.x + 1, y: place.y }, 4, 1.4, countryTreeColors.shadow);
  fillRect(scene, place.x - 3.5, place.y - 5, 6, 5, countryNight(country, farmColors.straw));
  // Centred on the right edge of the body, -3.5 + 6 = 2.5, so the round end covers the straight
  // side.
  const end = { x: place.x + 2.5, y: place.y - 2.5 };
  fillEllipse(scene, end, 1.8, 2.6, countryNight(country, farmColors.baleEnd));
}

function drawSheep(country: Country, { x, y }: Point) {
  const { scene } = country;
  const dark = countryNight(country, farmColors.sheepHead);
  fillEllipse(scene, { x, y: y - 2.6 }, 3, 2.1, countryNight(country, farmColors.sheep));
  fillRect(scene, x + 2.2, y - 3.6, 1.6, 1.8, dark);
  // The legs begin above the lower edge of the body, so no gap shows between them.
  for (const leg of [-1.6, 1]) fillRect(scene, x + leg, y - 0.8, 0.7, 0.9, dark);
}

function drawCow(country: Country, { x, y }: Point, isSpotted: boolean) {
  // Takes a place on the screen, at the animal's feet, as drawSheep does; drawGrazer has already
  // projected it.
  const { scene } = country;
  const coat = countryNight(country, isSpotted ? farmColors.sheep : '#5a4a3a');
  fillRect(scene, x - 2.6, y - 4, 5.2, 2.6, coat);
  for (const leg of [-2.4, 1.6]) fillRect(scene, x + leg, y - 1.6, 0.8, 1.6, coat);
  fillRect(scene, x + 2.2, y - 5, 1.8, 1.8, coat);
  if (isSpotted) fillRect(scene, x - 1, y - 4, 1.4, 1.2, countryNight(country, '#2b2b2b'));
}

/** A sheep or a cow; every second cow of a herd has a spot. */
export function drawGrazer(country: Country, x: number, y: number, isSheep: boolean, k: number) {
  const place = isoPoint(country.scene, x, y);
  // The shadow is painted first, so that the legs stand on it. For a sheep `k` plays no part.
  fillEllipse(country.scene, place, 3.4, 1, 'rgba(0,0,0,0.12)');
  if (isSheep) drawSheep(country, place);
  else drawCow(country, place, k % 2 === 1);
}
