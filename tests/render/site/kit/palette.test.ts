/*
 * Checks the colours and weather flags that a scene takes from its region, season, time of day and
 * city. Each table row names just the entries that matter to it, and the rest of the palette is
 * left unchecked. The last test compares the cab colour before and after the city behind the scene
 * changes.
 */
import { expect, test } from 'vitest';
import { sampleSite } from '../../../../look/site/sample-site.ts';
import { siteCabColor } from '../../../../src/render/site/kit/palette.ts';
import { type SiteWeather, testSite } from '../painting.ts';

/**
 * An empty first argument keeps the sample house, so the rows differ by weather alone.
 */
const paletteOf = (weather: SiteWeather) => testSite({}, weather).scene.sitePalette;

test.each<[string, SiteWeather, Record<string, unknown>]>([
  [
    'snow covers lawn and earth',
    { season: 'winter', day: true },
    { snow: true, rain: false, ground: '#e9eef3', dirt2: '#cfcdc8' },
  ],
  [
    'a warm city sees none',
    { season: 'winter', day: true, warm: true },
    { snow: false, rain: false, ground: '#b7d6a2' },
  ],
  ['nor does a mild region: it rains', { season: 'winter', region: 'ie' }, { snow: false, rain: true }],
  ['a dry summer even there', { season: 'summer', region: 'ie' }, { rain: false }],
  ['autumn is wet everywhere', { season: 'autumn', day: true }, { rain: true, ground: '#cdb98a' }],
  [
    'a region has its own ground',
    { region: 'uz', day: true },
    { tk: 'uz', ground: '#c8d69a', dirt: '#e0c99a', dirt2: 'rgb(202,181,139)', walk: '#dccdb8' },
  ],
  ['darker by night', { region: 'uz' }, { walk: 'rgb(92,86,77)', ground: 'rgb(84,90,65)' }],
  [
    'under snow only its streets stay',
    { region: 'jp', season: 'winter', day: true },
    { road: '#8f979c', ground: '#e9eef3' },
  ],
  ['its lawn turns halfway in autumn', { region: 'us', season: 'autumn', day: true }, { ground: '#bac781' }],
])('%s', (_, weather, colors) => {
  // Derived colours are rounded per channel: dirt2 of the uz region is its dirt times 0.9, 224 *
  // 0.9 = 201.6 giving 202. At night its walk is scaled by 0.42, from 220 to 92.
  expect(paletteOf(weather)).toMatchObject(colors);
});

test('the city gives its style, and its colour to the trucks', () => {
  const scene = testSite({ city: 'fjord' }).scene;
  expect(scene.sitePalette.tk).toBe('nordic');
  const color = siteCabColor(scene);
  // Only the state getter is replaced and the palette stays as it was, so a new colour proves that
  // the cab reads the city at each call.
  scene.getSiteState = () => ({ dev: sampleSite({ city: 'novo' }), season: 'summer', warm: false, paused: false });
  expect(siteCabColor(scene)).not.toBe(color);
});
