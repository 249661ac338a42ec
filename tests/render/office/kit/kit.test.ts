/*
 * Checks the basic shapes of the office by the boxes that their marks cover on the canvas, after
 * moving and scaling, and the tinting of colours by its end points.
 */
import { expect, test } from 'vitest';
import {
  circlePath,
  drawContactShadow,
  drawObliqueBox,
  fillPath,
  tintColor,
} from '../../../../src/render/office/kit/shapes.ts';
import { recordingContext } from '../../recording-context.ts';

test('a tint ends in the warm light and the warm dark', () => {
  expect([-1, 0, 1].map((share) => tintColor('#4F7CFF', share))).toEqual(['#341a1e', '#4f7cff', '#fffaf2']);
});

test('a box shows its top above its front', () => {
  const ctx = recordingContext();
  ctx.translate(100, 100);
  // Depth counts half and height 0.85 on the canvas: 34 becomes 17, 76 becomes 64.6 and 72 becomes
  // 61.2. The front therefore runs from 117 - 64.6 = 52.4 to 117 - 61.2 = 55.8.
  drawObliqueBox(ctx, -50, 50, -34, 34, 72, 76, '#ffffff', '#000000');
  const [top, front] = ctx.marks;
  expect(top?.box).toEqual([50, 100 - 17 - 64.6, 150, expect.closeTo(100 + 17 - 64.6)]);
  expect(front?.box).toEqual([50, expect.closeTo(52.4), 150, expect.closeTo(55.8)]);
});

test('a shadow without a size is none', () => {
  const ctx = recordingContext();
  drawContactShadow(ctx, 0, 0, 0, 5);
  drawContactShadow(ctx, 0, 0, 5, -1);
  expect(ctx.marks).toEqual([]);
});

test('an outline covers its place, wherever the origin is', () => {
  const ctx = recordingContext();
  ctx.translate(100, 50);
  ctx.scale(2, 2);
  // From left to right: 100 + 2 × (3 - 5) = 96 to 100 + 2 × (3 + 5) = 116.
  fillPath(ctx, circlePath(3, -4, 5), '#ffffff');
  fillPath(ctx, 'M0,0 L10,0 Q10,10 0,10 Z', '#ffffff');
  expect(ctx.marks.map(({ box }) => box?.map(Math.round))).toEqual([
    [96, 32, 116, 52],
    [100, 50, 120, 70],
  ]);
  // The last point lacks its y, and such a path is refused aloud.
  expect(() => fillPath(ctx, 'M0,0 L10', '#ffffff')).toThrow('no outline');
});
