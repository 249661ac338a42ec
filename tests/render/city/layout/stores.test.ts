/*
 * Checks the shops that the layout spreads over the cities, and the customers who visit them.
 * `storesOf` joins two maps by their cell: `storeCells` knows the brand, `blockKinds` the kind of
 * building. The later tests compare these places with the paths in `shoppers`.
 */
import { expect, test } from 'vitest';
import { isCoreCell } from '../../../../src/render/city/layout/outline.ts';
import { shopBrands } from '../../../../src/render/city/layout/shop-brands.ts';
import { cities, cityOf } from './cities.ts';

const storesOf = ({ blockKinds, storeCells }: (typeof cities)[number][1]) =>
  [...storeCells].map(([cell, { b }]) => {
    const [c, r] = cell.split(':').map(Number) as [number, number];
    return { c, r, b, kind: blockKinds.get(cell) };
  });

test('larger cities have the big store beside its car park; every city has the second one, outside the core', () => {
  for (const [id, scene] of cities) {
    const stores = storesOf(scene);
    const [big, carPark] = ['ykea', 'ykeaPark'].map((kind) => stores.find((store) => store.kind === kind));
    // Without the pair the other branch would compare an undefined column with 1, so a larger city
    // that lacks both fails too.
    if (scene.initialState.size === 'small') expect([big, carPark], id).toEqual([undefined, undefined]);
    else expect([carPark?.c, carPark?.r], id).toEqual([(big?.c ?? 0) + 1, big?.r]);
    // The single `false` checks two things at once: there is exactly one such store, and it is not
    // in the core.
    const second = stores.filter(({ kind }) => kind === 'perenos');
    expect(
      second.map(({ c, r }) => isCoreCell(c, r)),
      id,
    ).toEqual([false]);
    const small = stores.filter(({ kind }) => kind === 'store');
    expect(small.length, id).toBe({ big: 13, mid: 10, small: 7 }[scene.initialState.size ?? 'mid']);
  }
});

test('customers come along the pavement before their store', () => {
  for (const [id, scene] of cities) {
    const doors = storesOf(scene).map(({ c, r }) => [1.34 * c, 1.34 * r] as const);
    for (const { dx, dy, sy, lo, hi, b } of scene.shoppers) {
      // Blocks start every 1.34 and are 1 wide, so the door has to lie within the block of a
      // store.
      const door = doors.find(([x, y]) => dx > x && dx < x + 1 && dy > y && dy < y + 1);
      expect(door, `${id} ${b}`).toBeDefined();
      // The path runs 0.05 in front of the block, on the edge of the street, and the next check
      // makes it pass the door on both sides.
      expect(sy - (door?.[1] ?? 0), `${id} ${b}`).toBeCloseTo(1.05);
      expect(lo < dx && dx < hi, `${id} ${b}`).toBe(true);
      expect(shopBrands).toHaveProperty(b);
    }
  }
});

test('a large store has customers on foot and by car', () => {
  const { shoppers, storeCarParkCars } = cityOf('novo');
  expect(shoppers.filter(({ b }) => b === 'ykea')).toHaveLength(3);
  expect(storeCarParkCars).toHaveLength(3 + 3);
  expect(shoppers.filter(({ b }) => b === 'clinic').map(({ bag }) => bag)).toEqual([0.1, 0.1]);
});
