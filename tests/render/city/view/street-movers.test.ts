/*
 * Runs single frames of the street traffic and checks both results: the shares `t` moved on in the
 * walkers themselves, and the draw items that come back. A city's moving lists are swapped for a
 * few hand-made figures, so their places can be worked out by hand. Elapsed time defaults to zero,
 * which keeps everybody in place.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import type { Car, CityMapScene, Walker } from '../../../../src/render/city/kit/scene.ts';
import { drawStreetMovers } from '../../../../src/render/city/view/street-movers.ts';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import { cityOf } from '../layout/cities.ts';

const noCountry = { movers: () => {} };

/** A city whose streets are empty but for these. */
function streets(id: CityId, movers: { walkers?: Walker[]; cars?: Car[] }): CityMapScene {
  // The given lists are spread last, so they replace the empty ones.
  return Object.assign(cityOf(id), { walkers: [], cars: [], shoppers: [], storeCarParkCars: [], ...movers });
}

/**
 * By default the figure stands at -50 + 0.5 × 100 = 0, halfway along its path.
 */
const walker = (more: Partial<Walker>): Walker => ({
  alongX: true,
  line: 0,
  lo: -50,
  len: 100,
  t: 0.5,
  v: 0.001,
  col: '#d0452f',
  dog: false,
  pv: 4,
  bike: false,
  ...more,
});

const move = (scene: CityMapScene, elapsed = 0) => drawStreetMovers(scene, 1000, elapsed, noCountry);

test('everybody moves with the time that has passed, cyclists 2.8 times as fast', () => {
  const walkers = [walker({}), walker({ bike: true }), walker({ v: -0.001 })];
  const scene = streets('novo', { walkers });
  move(scene, 0);
  expect(walkers.map(({ t }) => t)).toEqual([0.5, 0.5, 0.5]);
  // Speed is a share of the path per second, elapsed time is in milliseconds: 0.001 × 2 = 0.002,
  // and for the bike 0.001 × 2 × 2.8 = 0.0056.
  move(scene, 2000);
  expect(walkers.map(({ t }) => t)).toEqual([0.502, 0.5056, 0.498].map((t) => expect.closeTo(t, 9)));
  scene.reducedMotion = true;
  move(scene, 2000);
  expect(walkers[0]?.t).toBeCloseTo(0.502, 9);
});

test('people vanish where their pavement leads into the lake, not on a bridge', () => {
  const { lakeBox } = cityOf('ozer');
  const { cx, cy } = lakeBox;
  // A path without length pins the figure to one spot.
  const at = (line: number, alongX: boolean) => walker({ alongX, line, lo: (alongX ? cx : cy) - 0.6, len: 0, t: 0 });
  expect(move(streets('ozer', { walkers: [at(cx, false)] }))).toEqual([]);
  expect(move(streets('ozer', { walkers: [at(cy, true)] }))).toHaveLength(1);
});

test('a car on a bridge drives over the lake and all that swims there', () => {
  const { lakeBox } = cityOf('ozer');
  const { cx, cy, x0, y0 } = lakeBox;
  const car = (x: number, bus = false): Car => ({ ...walker({ line: cy + 0.07, lo: x, len: 0 }), bus });
  const [onBridge, onLand, bus] = move(streets('ozer', { cars: [car(cx), car(x0 - 1), car(x0 - 1, true)] })) as [
    DrawItem,
    DrawItem,
    DrawItem,
  ];
  // Depth is x + y + 0.6, and the line lies 0.07 beyond the middle of the lake, hence 0.67. On the
  // bridge there is no footprint, so the depth alone has to exceed that of the corner x0:y0.
  expect(onBridge.d).toBeCloseTo(cx + cy + 0.67, 9);
  expect(onBridge.d).toBeGreaterThan(x0 + y0);
  expect(onBridge.fp).toBeUndefined();
  const lengthOf = ({ fp = [0, 0, 0, 0] }: DrawItem) => fp[2] - fp[0];
  expect(lengthOf(onLand)).toBeCloseTo(0.28, 9);
  expect(lengthOf(bus)).toBeCloseTo(0.5, 9);
});

test('a dog walks ahead of its owner, whichever way', () => {
  // The first item is the owner at 0, the second the dog, 0.11 further on in the direction given
  // by the sign of `v`.
  const footprints = [0.001, -0.001].map((v) =>
    move(streets('novo', { walkers: [walker({ dog: true, v })] })).map(({ fp }) => fp?.[0]),
  );
  expect(footprints).toEqual([
    [0, expect.closeTo(0.11, 9)],
    [0, expect.closeTo(-0.11, 9)],
  ]);
});

test('who is out of the picture costs no painting', () => {
  const scene = cityOf('novo');
  const all = move(scene).length;
  // Enlarges four times and puts the point 352:282 into the upper left corner.
  scene.viewTransform = [4, 0, 0, 4, -4 * 352, -4 * 282];
  const near = move(scene).length;
  expect(near).toBeGreaterThan(0);
  expect(near).toBeLessThan(all / 3);
});
