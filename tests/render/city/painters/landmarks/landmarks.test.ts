/*
 * Paints single landmark blocks on a recording canvas and compares the recorded marks between two
 * clock values, four seasons or two cells. marksOf builds a new scene for each call, so the marks
 * of one run never mix with another's, and shows asks whether one exact colour is among them. The
 * last test builds its scene by hand, because it has to change the style row before painting.
 */
import { describe, expect, test } from 'vitest';
import type { BlockPainter } from '../../../../../src/render/city/kit/blocks.ts';
import { farmlandPainters } from '../../../../../src/render/city/painters/landmarks/farmland.ts';
import { industryPainters } from '../../../../../src/render/city/painters/landmarks/industry.ts';
import { sightPainters } from '../../../../../src/render/city/painters/landmarks/sights.ts';
import { paintLandmark } from '../../../../../src/render/city/painters/landmarks/square.ts';
import { townColors } from '../../../../../src/render/common/town-colors.ts';
import type { Season } from '../../../../../src/sim/records/project.ts';
import { paint, testScene, type Weather } from '../../painting.ts';

/**
 * The tables are merged by name, and a name found in two of them would keep the painter spread
 * last.
 */
const sights: Record<string, BlockPainter> = { ...sightPainters, ...industryPainters, ...farmlandPainters };

function marksOf(painter: BlockPainter, weather: Weather = {}, { clock = 0, c = 1, r = 1 } = {}) {
  const scene = testScene(weather);
  // The clock has to be set before painting, since marks are recorded while the painter runs.
  scene.mapClock = clock;
  paint(scene, painter, c, r);
  return scene.ctx.marks;
}
const shows = (painter: BlockPainter, color: string, weather: Weather) =>
  marksOf(painter, weather).some((mark) => mark.color === color);

describe('motion', () => {
  const moving = [
    'wheel',
    'factory',
    'headframe',
    'port',
    'farm',
    'castle',
    'windmill',
    'turbines',
    'beach',
    'pumpjack',
  ];

  test.each(Object.entries(sights))('%s stands still for those who want no motion', (name, painter) => {
    const marksAt = (clock: number, still: boolean) => marksOf(painter, { still }, { clock });
    expect(marksAt(12_345, true)).toEqual(marksAt(0, true));
    // Only the names listed above must also differ between the two clock values; a new sight that
    // moves has to be added there to be held to it.
    if (moving.includes(name)) expect(marksAt(12_345, false)).not.toEqual(marksAt(0, false));
  });

  test.each([
    ['turns by night', {}, true],
    ['is out by day', { day: true }, false],
    ['is out where nothing may move', { still: true }, false],
  ])('the beam of the lighthouse %s', (_, weather, isOn) => {
    // The sight comes from the style of the region, so nordic is what brings the lighthouse; an
    // empty weather means night with motion allowed.
    expect(shows(paintLandmark, townColors.lighthouseBeam, { region: 'nordic', ...weather })).toBe(isOn);
  });
});

const { orchard, cotton, terraces, vineyard } = farmlandPainters;

test.each<[string, BlockPainter, string, Weather, Season[]]>([
  ['fruit hangs', orchard, '#d0312d', {}, ['summer', 'autumn']],
  ['cotton is ripe', cotton, '#fbf8f0', { region: 'uz' }, ['summer', 'autumn']],
  ['cotton is ripe without snow', cotton, '#fbf8f0', { region: 'latin' }, ['summer', 'autumn', 'winter']],
  ['rice stands under water', terraces, 'rgba(255,255,255,0.5)', { region: 'bl' }, ['spring']],
  ['vineyards lie white', vineyard, '#f4f3ef', { region: 'md' }, ['winter']],
  ['vineyards lie white in a mild climate', vineyard, '#f4f3ef', { region: 'ie' }, ['winter']],
  ['vineyards lie white in the south', vineyard, '#f4f3ef', { region: 'cy' }, []],
])('%s in its season', (_, painter, color, weather, expected) => {
  const seasons: Season[] = ['spring', 'summer', 'autumn', 'winter'];
  // filter keeps the order from spring to winter, so the expected seasons must be listed in that
  // order. Daylight keeps the colours free of night shading.
  expect(seasons.filter((season) => shows(painter, color, { ...weather, season, day: true }))).toEqual(expected);
});

test('two ports of a city have their own containers, wherever they lie', () => {
  // Boxes are left out of the comparison, as they differ between two cells in any case.
  const colors = (c: number, r: number) => marksOf(industryPainters.port, {}, { c, r }).map(({ color }) => color);
  expect(colors(-12, -30)).not.toEqual(colors(-11, -30));
});

test('a region without a landmark still has its square', () => {
  const scene = testScene();
  // The rest pattern copies the row without its landmark, so the original row stays whole.
  const { landmark, ...plain } = scene.styleRow;
  expect(landmark).toBe('church');
  scene.styleRow = plain;
  paint(scene, paintLandmark);
  // Three trees and four people.
  expect(scene.drawList).toHaveLength(7);
});
