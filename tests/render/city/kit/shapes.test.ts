import { expect, test } from 'vitest';
import { shadeColor } from '../../../../src/base/colours.ts';
import { chamferBox, type Footprint, footprintEdges } from '../../../../src/render/city/kit/footprints.ts';
import { materials } from '../../../../src/render/city/kit/materials.ts';
import { isoBox } from '../../../../src/render/city/kit/shapes.ts';
import { buildingBlock } from '../../../../src/render/city/kit/structures/plain-building.ts';
import { drawRoof } from '../../../../src/render/city/kit/structures/roofs.ts';
import { windowRows } from '../../../../src/render/city/kit/structures/windows.ts';
import type { RoofKind } from '../../../../src/render/common/city-styles.ts';
import { testScene } from '../painting.ts';

const grey = '#808080';
const shades = (...factors: number[]) => factors.map((factor) => shadeColor(grey, factor));
const colours = (scene: ReturnType<typeof testScene>) => scene.ctx.marks.map(({ colour }) => colour);

test('light falls on a box from the upper left', () => {
  const scene = testScene();
  isoBox(scene, [0, 0, 1, 1], 0, 10, grey);
  expect(new Set(colours(scene))).toEqual(new Set(shades(0.86, 0.7, 1.06)));
});

test('an open box has two faces, in the shades that it is given', () => {
  const scene = testScene();
  isoBox(scene, [0, 0, 1, 1], 0, 10, grey, { lk: 1, rk: 0.5, noTop: true });
  expect(new Set(colours(scene))).toEqual(new Set(shades(1, 0.5)));
});

test('a round corner turns from the light in steps', () => {
  const house: Footprint = Object.assign([0, 0, 1, 1] as [number, number, number, number], { ch: 0.2 });
  expect(footprintEdges(house)).toHaveLength(5);
  expect(footprintEdges(house).at(0)).toEqual({ a: { x: 0, y: 1 }, b: { x: 0.8, y: 1 } });
  expect(footprintEdges(house).at(-1)?.a.y).toBeCloseTo(0.8);
  const scene = testScene();
  chamferBox(scene, house, 0, 10, grey);
  const [, ...faces] = colours(scene);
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
  const front = scene.ctx.marks.find(({ colour }) => colour === grey || colour === shadeColor(grey, 1));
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
  expect(colours(scene)).toContain(shadeColor(materials.tile, 0.6));
});

test('a plain house on a podium keeps its shop on the street', () => {
  const scene = testScene({ day: true });
  buildingBlock(scene, [0, 0, 1, 1], { floors: 2, colour: grey, seed: 1, z0: 50, shopfront: true });
  const shop = scene.ctx.marks.filter(({ colour }) => colour === materials.glass[0]);
  expect(shop).toHaveLength(2);
  expect(Math.max(...shop.map(({ box }) => box?.[3] ?? 0))).toBeGreaterThan(320);
});

/** Share of lit panes over many houses. */
function litShare(day: boolean, lived: boolean, work: boolean, paneOf: readonly string[]) {
  const scene = testScene({ day });
  for (let house = 0; house < 400; house++) {
    windowRows(scene, [0, 0, 1, 1], 0, [house, 3], '#101010', lived, { work });
  }
  const panes = colours(scene);
  return panes.filter((colour) => paneOf.includes(colour)).length / panes.length;
}

test('who lives there has light: many windows by night, few by day, none in an empty house', () => {
  expect(litShare(false, true, false, materials.litHome)).toBeCloseTo(0.45, 1);
  expect(litShare(true, true, false, materials.litHome)).toBeCloseTo(0.08, 1);
  expect(litShare(false, false, false, materials.litHome)).toBe(0);
  expect(litShare(false, false, true, materials.workLight)).toBeCloseTo(0.2, 1);
});

test('a short wall still has two windows', () => {
  const scene = testScene();
  windowRows(scene, [0, 0, 0.1, 0.1], 0, [1, 1], '#101010', false);
  expect(scene.ctx.marks).toHaveLength(4);
});
