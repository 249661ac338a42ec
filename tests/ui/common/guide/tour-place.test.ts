/*
 * Checks with plain rectangles, and no browser page, where a tip and the frame around its target
 * go. Sizes and positions are pixels of the window, so a target that has scrolled away has a
 * negative top.
 */
import { expect, test } from 'vitest';
import {
  frameAround,
  placeAlone,
  placeBeside,
  widthAlone,
  widthsBeside,
} from '../../../../src/ui/common/guide/tour-place.ts';

/**
 * The top 40 pixels belong to the bars: with a margin of 8, a tip beside a target starts at 48 or
 * lower.
 */
const view = { top: 40, width: 1200, height: 800 };
const tip = { width: 380, height: 240 };

// Sideways the gap is 14 (100 + 400 + 14 = 514), above and below 12; the lowest top is 800 − 240 −
// 8 = 552.
test.each([
  ['right of it', { left: 100, top: 300, width: 400, height: 50 }, { left: 514, top: 300 }],
  ['right of it, inside the window', { left: 100, top: 700, width: 400, height: 50 }, { left: 514, top: 552 }],
  ['left of it', { left: 700, top: 300, width: 480, height: 50 }, { left: 306, top: 300 }],
  ['below it', { left: 0, top: 100, width: 1200, height: 50 }, { left: 8, top: 162 }],
  ['below the bars, once it has scrolled away', { left: 0, top: -500, width: 1200, height: 50 }, { left: 8, top: 48 }],
  ['above it', { left: 0, top: 600, width: 1200, height: 150 }, { left: 8, top: 348 }],
  ['below it, as low as the window goes', { left: 0, top: 100, width: 1200, height: 450 }, { left: 8, top: 552 }],
  ['at the edge, where it hides least of it', { left: 377, top: 80, width: 815, height: 700 }, { left: 8, top: 80 }],
  ['over it, where it fills the window', { left: 0, top: -200, width: 1200, height: 2000 }, { left: 8, top: 48 }],
])('a tip stands %s', (_, target, place) => {
  expect(placeBeside(target, tip, view)).toEqual(place);
});

test('a tip without a target stands in the middle, and fits into a narrow window', () => {
  expect(placeAlone({ width: widthAlone(view), height: 200 }, view)).toEqual({ left: 400, top: 300 });
  const narrow = { width: 360, height: 640 };
  // Both widths shrink to 360 − 2 × 8, and just one is left to try beside a target.
  expect([widthAlone(narrow), ...widthsBeside(narrow)]).toEqual([344, 344]);
});

test('the frame keeps inside the window, and vanishes with its target', () => {
  // Six pixels wider on each side, but cut off at 796, four above the window's lower edge.
  expect(frameAround({ left: 20, top: 700, width: 100, height: 400 }, view)).toEqual({
    left: 14,
    top: 694,
    width: 112,
    height: 102,
  });
  expect(frameAround({ left: 20, top: 900, width: 100, height: 40 }, view).height).toBe(0);
});
