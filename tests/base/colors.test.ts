/*
 * Pins how colour texts are read, changed and written back, including the values at the edge of a
 * channel's range.
 */
import { expect, test } from 'vitest';
import { blendColor, hexToRgb, hslColor, mixColor, rgbaText, scaleColor, shadeColor } from '../../src/base/colors.ts';

// Only six hex digits are read, with or without '#'; anything else, even '#fff' or a missing text,
// becomes middle grey.
test.each([
  ['#ff8000', [255, 128, 0]],
  ['FF8000', [255, 128, 0]],
  ['#fff', [128, 128, 128]],
  ['rgb(1,2,3)', [128, 128, 128]],
  [undefined, [128, 128, 128]],
])('%s reads as %j', (text, channels) => {
  expect(hexToRgb(text)).toEqual(channels);
});

test('colours are shaded and mixed within their range, in the form that their readers expect', () => {
  // 128 × 2 is 256, one more than a channel holds, so it stops at 255.
  expect(scaleColor('#808080', 2)).toBe('rgb(255,255,255)');
  expect(shadeColor('rgb(100,50,10)', 0.5)).toBe('rgb(50,25,5)');
  expect(shadeColor('rgb(100,50,10)', 0.5)).toBe('rgb(50,25,5)');
  // Unlike mixColor, which answers in hex, this one answers in the rgb() form, and it reads both
  // forms.
  expect(blendColor('#000000', 'rgb(255, 255, 255)', 0.5)).toBe('rgb(128,128,128)');
  expect(mixColor('#000000', '#ffffff', 0.5)).toBe('#808080');
  expect(mixColor('#102030', '#ffffff', 0)).toBe('#102030');
  expect(hslColor(0, 1, 0.5)).toBe('#ff0000');
  // A hue goes round the circle: 480 is 120, green.
  expect(hslColor(480, 1, 0.25)).toBe('#008000');
  expect(rgbaText('#ff8000', 0.5)).toBe('rgba(255,128,0,0.5)');
});
