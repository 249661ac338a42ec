/*
 * Checks the rules that decide what is painted over what. Two footprints on the ground are
 * compared first; orderDynamicItems uses such comparisons for things that meet on the screen and
 * falls back on their depth d for the rest. For a house and a person, prismOverlaps tells whether
 * they meet on the screen, and inFrontOf whether the house is the nearer one; both must hold for
 * the house to hide the person.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import { type Bounds, isoPoint } from '../../../../src/render/city/kit/projection.ts';
import { footprintOrder, inFrontOf, orderDynamicItems, prismOverlaps } from '../../../../src/render/city/view/depth.ts';
import type { Rect } from '../../../../src/render/common/canvas.ts';

// A footprint is x0, y0, x1, y1, and larger values are nearer to the viewer. The last row overlaps
// by 0.003 and still counts as touching.
test.each<[string, Rect, Rect, number]>([
  ['beyond it along x', [2, 0, 3, 1], [0, 0, 1, 1], 1],
  ['behind it along y', [0, 0, 1, 1], [0.5, 1, 1, 2], -1],
  ['beyond on one side, behind on the other', [2, 0, 3, 1], [0, 2, 1, 3], 0],
  ['one within the other', [0, 0, 3, 3], [1, 1, 2, 2], 0],
  ['touching', [1, 0, 2, 1], [0, 0, 1.003, 1], 1],
])('footprints: %s', (_, a, b, order) => {
  expect(footprintOrder(a, b)).toBe(order);
  // Swapping the two turns the sign. A sum is compared because toBe tells 0 from -0.
  expect(footprintOrder(b, a) + order).toBe(0);
});

const item = (name: string, d: number, fp?: Rect): DrawItem & { name: string } => ({
  name,
  d,
  f: () => {},
  ...(fp && { fp, fh: 40 }),
});
const order = (...items: DrawItem[]) => orderDynamicItems(items).map((one) => (one as ReturnType<typeof item>).name);

test('a long bus stays behind the car that stands wholly before it, whatever their depths', () => {
  const car = item('car', 2.9, [1.2, 0.5, 1.4, 0.6]);
  // The bus ends at x 1.1 and the car begins at 1.2, so the car is in front although its depth is
  // smaller.
  const bus = item('bus', 3.1, [0.4, 0.5, 1.1, 0.6]);
  expect(order(car, bus)).toEqual(['bus', 'car']);
});

test('things that do not meet on the screen, or have no footprint, go by their depth', () => {
  expect(order(item('b', 12, [0, 0, 1, 1]), item('a', 3, [9, 9, 9.5, 9.5]), item('bird', 5))).toEqual([
    'a',
    'bird',
    'b',
  ]);
});

test('people so close that their rules form a circle are all painted, the farthest first', () => {
  const crowd = ['a', 'b', 'c'].map((name, i) => item(name, i, [0.003 * i, 0.003 * i, 0.003 * i, 0.003 * i]));
  expect(order(...crowd)).toEqual(['a', 'c', 'b']);
});

/** What a house measures that stands on a footprint. */
function houseOn([x0, y0, x1, y1]: Rect, height: number): Bounds {
  const at = (x: number, y: number, z = 0) => isoPoint({ bounds: null }, x, y, z);
  // Left, top, right and bottom on the screen come from four different corners; the top is the far
  // corner raised by the height. The footprint follows.
  return [at(x0, y1).x, at(x0, y0, height).y, at(x1, y0).x, at(x1, y1).y, x0, y0, x1, y1];
}
/** A person on the ground. */
function personAt(x: number, y: number): { box: Rect; bounds: Bounds } {
  const foot = isoPoint({ bounds: null }, x, y);
  const box: Rect = [foot.x - 3, foot.y - 10, foot.x + 3, foot.y];
  return { box, bounds: [...box, x, y, x, y] };
}

test('a house hides who passes behind it, not who passes before or beside it', () => {
  const house = houseOn([0, 0, 1, 1], 60);
  const hides = (x: number, y: number) => {
    const { box, bounds } = personAt(x, y);
    return prismOverlaps(house, box) && inFrontOf(house, bounds);
  };
  expect(hides(-0.2, 0.5)).toBe(true);
  expect(hides(0.5, -0.2)).toBe(true);
  expect(hides(1.2, 0.5)).toBe(false);
  expect(hides(0.5, 1.2)).toBe(false);
  // Within the box around the house on the screen, but above its slanting roof line.
  const { box } = personAt(-1.46, -0.62);
  expect(box[0] > house[0] && box[2] < house[2] && box[3] > house[1]).toBe(true);
  expect(prismOverlaps(house, box)).toBe(false);
});
