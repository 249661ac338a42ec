import { expect, test } from 'vitest';
import type { BlockKind } from '../../../../src/render/city/kit/kinds.ts';
import { blockPainters, paintBlock } from '../../../../src/render/city/painters/dispatch.ts';
import { materials } from '../../../../src/render/common/materials.ts';
import { checkPainter, paint, testScene } from '../painting.ts';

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
  ['pools freeze', 'villa', materials.pool[0]],
  ['fountains are turned off', 'fountain', 'rgba(240,250,255,0.85)'],
  ['clay courts are white', 'ballcourt', materials.clayCourt],
  ['blue courts are white', 'ballcourt', materials.blueCourt],
  ['running tracks are white', 'school', materials.clayCourt],
  ['playgrounds lose their sand', 'playground', materials.sand[0]],
  ['roof gardens lie under snow', 'block', materials.greenRoof[0]],
])('%s in winter', (_, kind, summerColour) => {
  const isSeen = (season: 'summer' | 'winter') =>
    Array.from({ length: 40 }, (_, i) => {
      const scene = testScene({ season, day: true });
      scene.blockKinds.set(`${i}:3`, kind);
      paint(scene, () => paintBlock(scene, i, 3));
      return scene.ctx.marks.some(({ colour }) => colour === summerColour);
    }).some(Boolean);
  expect([isSeen('summer'), isSeen('winter')]).toEqual([true, false]);
});
