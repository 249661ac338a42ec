/*
 * Paints park blocks and judges them by their colours or by the ground their items touch. colorsOf
 * reduces one painted block to its set of colours, while the picnic test runs the items itself to
 * measure them one by one. The ball court and picnic tests go through all sample cells, since the
 * look of a block varies with its cell.
 */
import { expect, test } from 'vitest';
import { blockAt } from '../../../../src/render/city/kit/blocks.ts';
import type { ParkKind } from '../../../../src/render/city/kit/kinds.ts';
import { newBounds } from '../../../../src/render/city/kit/projection.ts';
import { parkPainters } from '../../../../src/render/city/painters/dispatch.ts';
import { townColors } from '../../../../src/render/common/town-colors.ts';
import { paint, testScene, type Weather } from '../painting.ts';

/** In half of them the seed is below zero. */
const cells = Array.from({ length: 60 }, (_, i) => [(i % 10) - 14, Math.floor(i / 10) - 9 + 5 * (i % 2)] as const);

function colorsOf(kind: ParkKind, cell: readonly [c: number, r: number], weather: Weather = {}) {
  const scene = testScene(weather);
  paint(scene, parkPainters[kind] ?? (() => {}), ...cell);
  return new Set(scene.ctx.marks.map(({ color }) => color));
}

test.each<[string, ParkKind, Weather, string, string]>([
  ['a pond has lilies in summer', 'pond', {}, townColors.lilyPad[1], townColors.ice[1]],
  ['a pond freezes in winter', 'pond', { season: 'winter' }, townColors.ice[1], townColors.lilyPad[1]],
  ['a pavilion pond freezes too', 'pavilion', { season: 'winter' }, townColors.ice[1], townColors.lilyPad[1]],
  [
    'nothing freezes in the south',
    'pond',
    { season: 'winter', region: 'cy' },
    townColors.lilyPad[1],
    townColors.ice[1],
  ],
])('%s', (_, kind, weather, expected, missing) => {
  const colors = colorsOf(kind, [1, 1], weather);
  expect(colors).toContain(expected);
  expect(colors).not.toContain(missing);
});

test('a ball court is for tennis or for basketball, never for both', () => {
  const games = cells.map((cell) => {
    const colors = colorsOf('ballcourt', cell, { day: true });
    const [clay, net] = [colors.has(townColors.clayCourt), colors.has('rgba(240,240,240,0.55)')];
    // Net and clay must come together, and blue exactly when clay is absent, so a court with both
    // or neither fails.
    expect(net).toBe(clay);
    expect(colors.has(townColors.blueCourt)).toBe(!clay);
    return clay;
  });
  // Both games must turn up among the cells, or the checks above would have covered only one of
  // them.
  expect(new Set(games)).toEqual(new Set([true, false]));
});

test('no tree stands in the clearing where people picnic', () => {
  let count = 0;
  for (const [c, r] of cells) {
    const scene = testScene();
    const block = blockAt(scene, c, r);
    parkPainters.picnic?.(scene, block);
    for (const item of scene.drawList) {
      // New bounds for each item keep its extent apart from that of the items before it.
      scene.bounds = newBounds();
      item.f();
      // A tree touches the ground with one point; people do as well, but are half as high.
      const [, top, , bottom, x, y, x1, y1] = scene.bounds;
      if (x !== x1 || y !== y1 || bottom - top < 18) continue;
      count++;
      // The larger of the two distances makes the clearing a square around the middle of the
      // block. A tree 0.7 and 0.6 from the corner is 0.2 away, just over the limit of 0.199, which
      // leaves room for rounding.
      const fromMiddle = Math.max(Math.abs(x - block.x - 0.5), Math.abs(y - block.y - 0.5));
      expect(fromMiddle).toBeGreaterThan(0.199);
    }
  }
  expect(count).toBeGreaterThan(5 * cells.length);
});
