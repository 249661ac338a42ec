/*
 * Follows one shopper and one parked car through a visit by asking for the items at chosen
 * moments. The helper at builds a new scene for each moment, so the results depend on the clock
 * alone and not on earlier calls. Shopper and car are told apart by their footprint: a person's
 * has no width.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import type { ParkedCar, Shopper } from '../../../../src/render/city/kit/scene.ts';
import { shopBrands } from '../../../../src/render/city/layout/shop-brands.ts';
import { animateShoppers } from '../../../../src/render/city/painters/shoppers.ts';
import { testScene } from '../painting.ts';

const shopper: Shopper = { dx: 2, dy: 1.7, sy: 2.4, lo: 0, hi: 4, P: 100, off: 0, s: 5, b: 'coffee', bag: 1 };
const car: ParkedCar = { x: 2, y: 1.5, ry: 2.5, P: 100, off: 0, col: '#3d6fd1' };

/** The scene and its items at a share of the first visit. */
function at(share: number, still = false) {
  const scene = testScene({ still });
  scene.shoppers = [shopper];
  scene.storeCarParkCars = [car];
  const items: DrawItem[] = [];
  // With P at 100 a visit lasts 100,000 on the clock, so a share of 0.28 is clock 28,000.
  animateShoppers(scene, share * 100_000, items);
  const placeOf = (item: DrawItem | undefined) => item?.fp && [item.fp[0], item.fp[1], item.fp[2], item.fp[3]];
  return { scene, items, placeOf };
}

/** Somebody on foot takes no room on the ground. */
const isOnFoot = ({ fp }: DrawItem) => fp?.[0] === fp?.[2];

test('a customer comes along the pavement, goes in, stays, and goes home', () => {
  const place = (share: number) => at(share).items.find(isOnFoot)?.fp?.slice(0, 2) as [number, number] | undefined;
  const [startX, startY] = place(0.001) ?? [];
  expect(startY).toBe(shopper.sy);
  expect(Math.abs((startX ?? 0) - shopper.dx)).toBeGreaterThan(1.5);
  // Here the shopper has reached the spot on the pavement in front of the door; from there only y
  // changes, from 2.4 to about 1.74.
  expect(place(0.28)).toEqual([shopper.dx, shopper.sy]);
  expect(place(0.34)?.[1]).toBeCloseTo(shopper.dy + 0.04);
  // Between 0.35 and 0.69 the shopper is indoors and has no item at all.
  expect(place(0.35)).toBeUndefined();
  expect(place(0.69)).toBeUndefined();
  expect(place(0.7)?.[1]).toBeCloseTo(shopper.dy + 0.04);
  expect(place(0.76)?.[1]).toBeCloseTo(shopper.sy);
  const [endX, endY] = place(0.999) ?? [];
  expect(endY).toBe(shopper.sy);
  expect(Math.abs((endX ?? 0) - shopper.dx)).toBeGreaterThan(1.5);
});

test('only those who leave carry a bag, and nobody leaves the canvas changed', () => {
  const hasBag = (share: number) => {
    const { scene, items } = at(share);
    const leftovers = scene.ctx.watch();
    items.find(isOnFoot)?.f();
    expect(leftovers()).toEqual([]);
    // The bag is recognised by the accent colour of the brand.
    return scene.ctx.marks.some(({ color }) => color === shopBrands.coffee.acc);
  };
  expect(hasBag(0.02)).toBe(false);
  expect(hasBag(0.3)).toBe(false);
  expect(hasBag(0.72)).toBe(true);
  expect(hasBag(0.99)).toBe(true);
});

// The car starts near ry, 2.5, and parks at y, 1.5. At 0.76 it is halfway out, (1.5 + 2.5) / 2 =
// 2, and by 0.81 it is gone.
test.each([
  [0.001, 2.486],
  [0.07, 1.5],
  [0.5, 1.5],
  [0.76, 2],
  [0.81, undefined],
])('after %f of a visit the car stands at %s', (share, y) => {
  const box = at(share).items.find((item) => !isOnFoot(item))?.fp;
  if (y === undefined) expect(box).toBeUndefined();
  else expect(((box?.[1] ?? 0) + (box?.[3] ?? 0)) / 2).toBeCloseTo(y, 2);
});

test('nobody moves for those who want a still picture, nor out of sight', () => {
  expect(at(0.2, true).items).toEqual([]);
  const { scene } = at(0.2);
  // This shifts the view 5000 pixels sideways. The clock is the same as for a share of 0.2, when
  // the car is parked, so only the view can empty the list.
  scene.viewTransform = [1, 0, 0, 1, 5000, 0];
  const items: DrawItem[] = [];
  animateShoppers(scene, 20_000, items);
  expect(items).toEqual([]);
});
