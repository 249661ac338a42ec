/*
 * Draws single trees and workers on a test scene and judges them by the marks they leave on its
 * canvas. Trees are picked by seed: the kind follows from the region and the seed, so the tests
 * try many seeds to learn what grows where or to find one of the wanted kind. Season and figure
 * tests then look for telltale colours, and the height test measures the boxes around the marks.
 */
import { expect, test } from 'vitest';
import { drawSiteTree, type SiteTree, treeKindFor } from '../../../../src/render/site/kit/trees.ts';
import { drawSiteWorker, type FigureOptions } from '../../../../src/render/site/kit/worker.ts';
import { type SiteWeather, testSite } from '../painting.ts';

const seeds = Array.from({ length: 200 }, (_, n) => n);

test.each<[SiteWeather['region'], SiteTree[]]>([
  ['ru', ['birch', 'round']],
  ['uz', ['plane']],
  ['cy', ['cypress', 'olive']],
  ['de', ['conifer', 'round']],
  ['us', ['round']],
  ['bl', ['palm', 'round']],
])('in %s grow %j', (region, kinds) => {
  const { scene } = testSite({}, { region: region as 'ru' });
  // Sorting makes the result independent of which seed meets a kind first, so the kinds in the
  // table must stand in alphabetical order.
  expect([...new Set(seeds.map((seed) => treeKindFor(scene, seed)))].sort()).toEqual(kinds);
});

/** The colours of a tree of this kind. */
function tree(kind: SiteTree, weather: SiteWeather): string {
  const { scene } = testSite({}, { day: true, ...weather });
  // A kind cannot be passed to the drawing call, so the first seed that yields it in this region
  // stands for it.
  const seed = seeds.find((one) => treeKindFor(scene, one) === kind) as number;
  drawSiteTree(scene, 0, 0, 1, seed);
  return scene.siteCtx.marks.map(({ color }) => color).join(' ');
}

test('trees follow the season of their region', () => {
  expect(tree('sakura', { region: 'jp', season: 'spring' })).toContain('#f4b6c8');
  expect(tree('sakura', { region: 'jp', season: 'summer' })).toContain('#5fa35a');
  // Shadow, trunk and branches; in a mild winter too, though no snow lies.
  expect(tree('round', { season: 'winter' }).split(' ')).toHaveLength(3);
  // Counting by spaces works as long as no colour contains one, as in rgba(6,9,22,0.3).
  expect(tree('round', { region: 'ie', season: 'winter' }).split(' ')).toHaveLength(3);
  expect(tree('round', { season: 'winter', warm: true })).toContain('#5fa35a');
  expect(tree('round', { region: 'latin', season: 'winter' })).toContain('#5fa35a');
  expect(tree('conifer', { region: 'nordic', season: 'winter' })).toContain('#eaf2fa');
  expect(tree('conifer', { region: 'nordic' })).not.toContain('#eaf2fa');
});

const figure = (options: FigureOptions, weather: SiteWeather = {}) => {
  const { scene } = testSite({}, weather);
  drawSiteWorker(scene, 0, 0, 0, options);
  return scene.siteCtx.marks;
};

test('a welder throws sparks, unless his arms are full or nothing may move', () => {
  // The options come after the default task, so a case could replace it.
  const sparks = (options: FigureOptions, weather?: SiteWeather) =>
    figure({ tk: 'weld', ...options }, weather).some(({ color }) => color === '#ffe9a0');
  expect([
    sparks({ tool: true }),
    sparks({ tool: true, carry: '#ffffff' }),
    sparks({ tool: true }, { still: true }),
  ]).toEqual([true, false, false]);
});

test('from afar a figure stays as tall as ten pixels', () => {
  const heights = [1, 4, 40].map((scale) => {
    const boxes = figure({}, { scale }).flatMap(({ box }) => (box ? [box] : []));
    // The y axis points down: the largest lower edge minus the smallest upper edge is the height
    // in pixels. Marks without a box were dropped before.
    return Math.round(Math.max(...boxes.map((box) => box[3])) - Math.min(...boxes.map((box) => box[1])));
  });
  // Scales 1 and 4 both fall below the smallest size, so a fourfold zoom changes nothing there,
  // while scale 40 draws the figure at its real size.
  expect(heights[0]).toBe(heights[1]);
  expect(heights[0]).toBeGreaterThanOrEqual(9);
  expect(heights[2]).toBeGreaterThan(65);
});
