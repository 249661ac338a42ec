/*
 * Draws boxes, roofs, houses and windows on a recording scene and checks the colours and places of
 * the marks they leave. Most tests read `scene.ctx.marks` after the drawing calls and derive the
 * expected shades from one grey through `shadeColor`. The window tests go another way:
 * `countWindows` replaces `rect` and `fill` on the context to learn how many windows went into
 * each fill. A scene is by night unless `day` is set, and several of the expected colours depend
 * on that.
 */
import { expect, test, vi } from 'vitest';
import { shadeColor } from '../../../../src/base/colors.ts';
import { chamferBox, type Footprint, footprintEdges } from '../../../../src/render/city/kit/footprints.ts';
import { isoBox } from '../../../../src/render/city/kit/shapes.ts';
import { buildingBlock } from '../../../../src/render/city/kit/structures/plain-building.ts';
import { drawRoof } from '../../../../src/render/city/kit/structures/roofs.ts';
import { windowRows, workLights } from '../../../../src/render/city/kit/structures/windows.ts';
import type { Rect } from '../../../../src/render/common/canvas.ts';
import type { RoofKind } from '../../../../src/render/common/city-styles.ts';
import { townColors } from '../../../../src/render/common/town-colors.ts';
import { testScene } from '../painting.ts';

const grey = '#808080';
const shades = (...factors: number[]) => factors.map((factor) => shadeColor(grey, factor));
const colors = (scene: ReturnType<typeof testScene>) => scene.ctx.marks.map(({ color }) => color);

test('light falls on a box from the upper left', () => {
  const scene = testScene();
  isoBox(scene, [0, 0, 1, 1], 0, 10, grey);
  // Sets are compared, so neither the order of the faces nor a repeated colour matters.
  expect(new Set(colors(scene))).toEqual(new Set(shades(0.86, 0.7, 1.06)));
});

test('an open box has two faces, in the shades that it is given', () => {
  const scene = testScene();
  isoBox(scene, [0, 0, 1, 1], 0, 10, grey, { lk: 1, rk: 0.5, noTop: true });
  expect(new Set(colors(scene))).toEqual(new Set(shades(1, 0.5)));
});

test('a round corner turns from the light in steps', () => {
  const house: Footprint = Object.assign([0, 0, 1, 1] as [number, number, number, number], { ch: 0.2 });
  expect(footprintEdges(house)).toHaveLength(5);
  expect(footprintEdges(house).at(0)).toEqual({ a: { x: 0, y: 1 }, b: { x: 0.8, y: 1 } });
  expect(footprintEdges(house).at(-1)?.a.y).toBeCloseTo(0.8);
  const scene = testScene();
  chamferBox(scene, house, 0, 10, grey);
  // The first mark is set aside. Five edges and the top leave six: the long walls keep the 0.86
  // and 0.7 of a plain box, and the three short edges of the corner step down between them.
  const [, ...faces] = colors(scene);
  expect(faces).toEqual(shades(0.86, 0.84, 0.78, 0.72, 0.7, 1.06));
});

test.each([
  ['pitch', 288 - 9],
  ['steep', 288 - 17],
  ['pagoda', 288 - 7],
  // Capped, both of them.
  ['hip', 293.3 - 12],
  ['thatch', 293.3 - 17],
] as [RoofKind, number][])('the ridge of a %s roof lies at %d', (kind, ridge) => {
  const scene = testScene({ day: true });
  drawRoof(scene, [0, 0, 0.5, 0.5], 0, kind, grey);
  // Screen y falls with height, so `box[1]` is the top of the front slope, and 288 - 9 means 9
  // pixels above y 288. By day the roof colour is not dimmed, which lets the slope be found by it.
  const front = scene.ctx.marks.find(({ color }) => color === grey || color === shadeColor(grey, 1));
  expect(front?.box?.[1]).toBeCloseTo(ridge, 1);
});

test('a flat roof is left to the painter', () => {
  const scene = testScene();
  drawRoof(scene, [0, 0, 1, 1], 0, 'flat', grey);
  drawRoof(scene, [0, 0, 1, 1], 0, undefined, grey);
  expect(scene.ctx.marks).toEqual([]);
});

test('roofs take their colour of the day, and are tiled without one', () => {
  const scene = testScene();
  drawRoof(scene, [0, 0, 1, 1], 0, 'pitch');
  expect(colors(scene)).toContain(shadeColor(townColors.tile, 0.6));
});

test('a plain house on a podium keeps its shop on the street', () => {
  const scene = testScene({ day: true });
  buildingBlock(scene, [0, 0, 1, 1], { floors: 2, color: grey, seed: 1, z0: 50, shopfront: true });
  const shop = scene.ctx.marks.filter(({ color }) => color === townColors.glass[0]);
  expect(shop).toHaveLength(2);
  // On the ground the front corner of this house lies at y 330, on a podium of 50 it would be near
  // 280. A lower edge beyond 320 shows that the shop did not rise with the house.
  expect(Math.max(...shop.map(({ box }) => box?.[3] ?? 0))).toBeGreaterThan(320);
});

/** How many windows of each colour such houses have on one storey. */
function countWindows(houses: number, rect: Rect, day: boolean, lived: boolean, work = false): Record<string, number> {
  const scene = testScene({ day });
  const counts: Record<string, number> = {};
  let traced = 0;
  // Windows are traced one by one and painted together, so their colour is known only at the fill.
  // The fill books all rectangles since the last one under the current colour; without the reset
  // they would count again for the next colour.
  vi.spyOn(scene.ctx, 'rect').mockImplementation(() => void traced++);
  vi.spyOn(scene.ctx, 'fill').mockImplementation(() => {
    const color = String(scene.ctx.fillStyle);
    counts[color] = (counts[color] ?? 0) + traced;
    traced = 0;
  });
  for (let house = 0; house < houses; house++) {
    if (work) workLights(scene, rect, house, [3, 4]);
    else windowRows(scene, rect, 0, [house, 3], grey, lived);
  }
  return counts;
}

test.each([
  ['by night, many windows are lit', false, true, false, townColors.litHome[1], 0.45],
  ['by day, few of them', true, true, false, townColors.litHome[0], 0.08],
  ['in an empty house, none', false, false, false, townColors.litHome[1], 0],
  ['some where people work', false, false, true, townColors.workLight[1], 0.2],
])('%s', (_, day, lived, work, color, share) => {
  const counts = countWindows(400, [0, 0, 1, 1], day, lived, work);
  // At 18 windows per house there are 7200 in all. One decimal place allows an error of 0.05, so a
  // share of 0.45 accepts about 2880 to 3600 lit windows.
  expect((counts[color] ?? 0) / (400 * 18)).toBeCloseTo(share, 1);
});

test('a short wall still has two windows', () => {
  // Two windows on each of two walls give 4. No other key may appear, so unlit windows must all
  // take the grey that was passed in.
  expect(countWindows(1, [0, 0, 0.1, 0.1], false, false)).toEqual({ [grey]: 4 });
});
