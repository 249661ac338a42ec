/*
 * Checks details of schools and clock towers by searching the recorded marks for a text or an
 * exact colour. Each test builds its own scene, paints one block and reads the first matching mark
 * or asks whether one exists.
 */
import { expect, test } from 'vitest';
import { shadeColor } from '../../../../src/base/colors.ts';
import { boxShades } from '../../../../src/render/city/kit/shapes.ts';
import { monumentPainters } from '../../../../src/render/city/painters/monuments.ts';
import { civicPainters } from '../../../../src/render/city/painters/public-buildings.ts';
import { townColors } from '../../../../src/render/common/town-colors.ts';
import type { Region } from '../../../../src/world/tables/cities.ts';
import { paint, testScene } from '../painting.ts';

test('schools are numbered from 1 to 40', () => {
  // One for each remainder of the seed, most of them below zero.
  const numbers = Array.from({ length: 40 }, (_, i) => {
    // Zoom 3 switches on both levels of detail in the scene; the canvas itself has to be scaled
    // separately.
    const scene = testScene({ zoom: 3 });
    scene.ctx.scale(3, 3);
    paint(scene, civicPainters.school ?? (() => {}), i - 40, 1);
    const sign = scene.ctx.marks.find(({ kind }) => kind === 'text')?.text ?? '';
    // A sign without digits, or no sign at all, gives NaN and so fails the comparison below.
    return Number(/\d+/.exec(sign)?.[0]);
  });
  expect(numbers.toSorted((a, b) => a - b)).toEqual(Array.from({ length: 40 }, (_, i) => i + 1));
});

test.each<[Region, boolean]>([
  ['arab', true],
  ['eu', false],
  ['ru', false],
])('the clock tower of %s has a dome: %s', (region, expected) => {
  const scene = testScene({ region });
  paint(scene, monumentPainters.clock ?? (() => {}));
  // The mast on top of it.
  expect(scene.ctx.marks.some(({ color }) => color === townColors.finial[1])).toBe(expected);
});

test('the clock tower has a dial on both walls that one sees, as light by night as by day', () => {
  const face = '#f4f1e2';
  for (const day of [true, false]) {
    const scene = testScene({ day });
    paint(scene, monumentPainters.clock ?? (() => {}));
    // The left wall has the plain face colour, the right one the same colour dimmed by the ratio
    // of the two wall shades. Night shading would change both colours, and neither dial would be
    // found.
    const dials = [1, boxShades.rk / boxShades.lk].map(
      (light) => scene.ctx.marks.find(({ kind, color }) => kind === 'fill' && color === shadeColor(face, light))?.box,
    );
    const [left, right] = dials;
    expect(left?.[2]).toBeLessThan(right?.[0] ?? 0);
    expect(left?.[1]).toBeCloseTo(right?.[1] ?? 0);
  }
});
