/*
 * Checks where each city has its lake, which streets cross it and what lies in it. The place is
 * the first column and row of a square of four blocks, and the mode says which streets are carried
 * over the water. Later tests then ask single points whether they are water or road, which must be
 * opposites at the places tried.
 */
import { expect, test } from 'vitest';
import { inLakeBox, onLakeRoad, onLakeWater } from '../../../../src/render/city/layout/lake.ts';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import { cities, cityOf, layOut } from './cities.ts';

test.each([
  ['novo', 7, 3, 0],
  ['prim', 7, -1, 2],
  ['longj', 2, -3, 0],
  ['luna', 7, 1, 1],
  ['ozer', -3, 1, 2],
  ['gulz', 2, -3, 2],
  ['yasn', 7, 1, 0],
  ['strug', 7, 3, 1],
  ['holz', 1, 5, 2],
  ['carr', 7, -1, 0],
  ['thal', -3, 1, 1],
] satisfies [CityId, number, number, number][])('the lake of %s lies at %i:%i, bridges %i', (id, c0, r0, bridges) => {
  const { lakeBlock, lakeMode } = cityOf(id);
  expect([lakeBlock, lakeMode]).toEqual([{ c0, r0 }, bridges]);
});

// `constructor` is a name that plain objects inherit, so it must not pass for a known city.
test.each([undefined, 'atlantis', 'constructor'])('city %s is unknown, and has a lake all the same', (city) => {
  const { lakeBlock, lakeMode } = layOut({ city });
  expect([lakeBlock, lakeMode]).toEqual([{ c0: 7, r0: 3 }, 0]);
});

test('the shore stays within its four blocks, and the water within the shore', () => {
  for (const [id, scene] of cities) {
    const outside = scene.lakeOutline(1, 72).filter(({ x, y }) => !inLakeBox(scene, x, y));
    expect(outside, id).toEqual([]);
    const { cx, cy } = scene.lakeBox;
    const widths = [1, 0.9].map((scale) => scene.lakeOutline(scale).map(({ x, y }) => Math.hypot(x - cx, y - cy)));
    // Points are compared one by one, so both outlines need the same number of points in the same
    // directions. Each inner point then lies at 0.9 of the way from the centre to the shore.
    expect(widths[1], id).toEqual(widths[0]?.map((width) => expect.closeTo(0.9 * width, 9)));
  }
});

test.each([
  ['yasn', 'both streets', [false, false, false, true]],
  ['luna', 'the street at constant x', [false, false, true, true]],
  ['ozer', 'the street at constant y', [false, true, false, true]],
] satisfies [CityId, string, boolean[]][])('in %s %s can be walked across the lake', (id, _, water) => {
  const scene = cityOf(id);
  const { cx, cy } = scene.lakeBox;
  // The centre, a place on the street at constant x, one on the street at constant y, and one
  // beside both. Mode 0 (yasn) carries both streets, mode 1 (luna) the first and mode 2 (ozer) the
  // second, so the last place is water in all three.
  const places = [
    [cx, cy],
    [cx, cy + 0.6],
    [cx + 0.6, cy],
    [cx + 0.6, cy + 0.6],
  ] as const;
  expect(places.map(([x, y]) => onLakeWater(scene, x, y))).toEqual(water);
  expect(places.map(([x, y]) => onLakeRoad(scene, x, y))).toEqual(water.map((isWater) => !isWater));
});

test('what lies in a lake follows from region and city', () => {
  expect(cityOf('carr').lakeDecorations.slice(0, 2)).toEqual(['rocks', 'boats']);
  for (const [id, { citySeed, lakeDecorations }] of cities) {
    // An even seed gives two different things, an odd one three.
    expect(new Set(lakeDecorations).size, id).toBe(citySeed % 2 === 0 ? 2 : 3);
  }
});
