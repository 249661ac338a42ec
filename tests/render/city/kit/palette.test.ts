/*
 * Ground and water colours are checked for combinations of region, season and time of day. A test
 * scene works out its palette from these, and the expected values are built with the same colour
 * functions and tables. Without settings, the scene is a night one.
 */
import { expect, test } from 'vitest';
import { blendColor, shadeColor } from '../../../../src/base/colors.ts';
import { waterColor } from '../../../../src/render/city/kit/palette.ts';
import { ground, snowyGround } from '../../../../src/render/common/town-colors.ts';
import { testScene } from '../painting.ts';

const palette = (weather: Parameters<typeof testScene>[0]) => testScene(weather).palette;

test('it is night while the page is dark', () => {
  expect(testScene().dark).toBe(true);
  expect(testScene({ day: true }).dark).toBe(false);
  expect(palette({}).grass).toBe('#2c4a35');
});

test('a region brings its own ground, dimmed by night, and a second lawn out of the first', () => {
  expect(palette({ region: 'latin', day: true })).toMatchObject({
    grass: '#b5d99a',
    grass2: shadeColor('#b5d99a', 0.94),
    asphalt: ground.asphalt[0],
  });
  // The order counts: the lawn is dimmed first, and the second lawn is then shaded from the dimmed
  // colour.
  const night = shadeColor('#b5d99a', 0.42);
  expect(palette({ region: 'latin' })).toMatchObject({ grass: night, grass2: shadeColor(night, 0.94) });
});

test('snow covers all but the streets, in regions that know it', () => {
  // The tables hold pairs, the day colour first and the night colour second. This scene is dark,
  // hence index 1.
  const snow = Object.fromEntries(Object.entries(snowyGround).map(([name, pair]) => [name, pair[1]]));
  expect(palette({ season: 'winter' })).toMatchObject({ ...snow, asphalt: ground.asphalt[1] });
  const mild = palette({ region: 'ie', season: 'winter', day: true });
  // Without snow, the winter lawn moves 0.3 of the way towards a dry tone, and the pavement keeps
  // its normal day colour.
  expect(mild.grass).toBe(blendColor('#7cc486', '#c9c9a0', 0.3));
  expect(mild.walk).toBe(ground.walk[0]);
});

test('lawns turn in autumn', () => {
  expect(palette({ season: 'autumn', day: true }).grass).toBe(blendColor('#b5d69b', '#d9c27c', 0.45));
});

test.each([
  ['arab', '#1d5a66'],
  ['nordic', '#1b3f5a'],
  ['ru', '#1f4b68'],
] as const)('the water of %s by night', (region, color) => {
  expect(waterColor(testScene({ region }))).toBe(color);
});
