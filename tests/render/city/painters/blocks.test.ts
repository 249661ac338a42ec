import { expect, test } from 'vitest';
import { blockPainters, paintBlock } from '../../../../src/render/city/painters/dispatch.ts';
import { checkPainter, testScene } from '../painting.ts';

test.each(Object.entries(blockPainters))('%s can be painted anywhere, in every light and season', (_, painter) => {
  checkPainter(painter);
});

test('a cell that the layout left open gets the block of its place', () => {
  const scene = testScene();
  paintBlock(scene, 12, 9);
  expect(scene.ctx.marks.length).toBeGreaterThan(0);
});
