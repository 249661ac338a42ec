/*
 * Paints single city blocks through the painter table and the dispatcher. One test takes each
 * painter through the shared soundness check, one relies on the fallback for a cell without a
 * kind, and the last compares summer with winter by looking for a telltale colour among many
 * blocks.
 */
import { expect, test } from 'vitest';
import type { BlockKind } from '../../../../src/render/city/kit/kinds.ts';
import { blockPainters, paintBlock } from '../../../../src/render/city/painters/dispatch.ts';
import { townColors } from '../../../../src/render/common/town-colors.ts';
import { checkPainter, paint, testScene } from '../painting.ts';

// The cases come from the table itself, so a newly registered painter is covered without a change
// here.
test.each(Object.entries(blockPainters))('%s can be painted anywhere, in every light and season', (_, painter) => {
  checkPainter(painter);
});

test('a cell that the layout left open gets the block of its place', () => {
  const scene = testScene();
  paintBlock(scene, 12, 9);
  expect(scene.ctx.marks.length).toBeGreaterThan(0);
});

// Found somewhere among many blocks of the kind in summer, and nowhere once snow lies.
test.each<[string, BlockKind, string]>([
  ['pools freeze', 'villa', townColors.pool[0]],
  ['fountains are turned off', 'fountain', 'rgba(240,250,255,0.85)'],
  ['clay courts are white', 'ballcourt', townColors.clayCourt],
  ['blue courts are white', 'ballcourt', townColors.blueCourt],
  ['running tracks are white', 'school', townColors.clayCourt],
  ['playgrounds lose their sand', 'playground', townColors.sand[0]],
  ['roof gardens lie under snow', 'block', townColors.greenRoof[0]],
])('%s in winter', (_, kind, summerColor) => {
  const isSeen = (season: 'summer' | 'winter') =>
    Array.from({ length: 40 }, (_, i) => {
      const scene = testScene({ season, day: true });
      // Kinds are keyed by column and row. The entry has to be set before painting, or the
      // dispatcher would choose a block by itself.
      scene.blockKinds.set(`${i}:3`, kind);
      paint(scene, () => paintBlock(scene, i, 3));
      return scene.ctx.marks.some(({ color }) => color === summerColor);
    }).some(Boolean);
  // The summer half guards the winter half: a colour that no block ever used would be absent in
  // winter too.
  expect([isSeen('summer'), isSeen('winter')]).toEqual([true, false]);
});
