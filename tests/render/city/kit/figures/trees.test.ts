/*
 * The choice of a tree's crown, its colours and its sway are checked over many seeds, because a
 * single seed says nothing about a mixture. Crown shares come straight from crownOf, while colours
 * and movement are read from the marks that drawTree leaves on a test scene. Region and season
 * decide which crowns and colours may appear. The scene's clock and wind strength drive the sway,
 * which must stay inside the bounds collected while painting.
 */
import { expect, test } from 'vitest';
import { crownOf, drawTree } from '../../../../../src/render/city/kit/figures/trees.ts';
import { newBounds } from '../../../../../src/render/city/kit/projection.ts';
import { cityStyles } from '../../../../../src/render/common/city-styles.ts';
import type { Region } from '../../../../../src/world/tables/cities.ts';
import { testScene, type Weather } from '../../painting.ts';

const seeds = Array.from({ length: 600 }, (_, i) => i);

/** Share of each crown among many trees, in percent. */
function crowns(weather: Weather): Record<string, number> {
  const scene = testScene(weather);
  const shares: Record<string, number> = {};
  for (const seed of seeds) {
    const crown = crownOf(scene, scene.styleRow.tree, seed);
    // Each of the 600 trees adds a sixth of a percent, so the shares of a region sum up to 100.
    shares[crown] = (shares[crown] ?? 0) + 100 / seeds.length;
  }
  return shares;
}

// In winter leafy crowns count as bare while conifers stay as they are: ru keeps its 25 percent of
// conifers, and its 75 round ones turn bare. In ie the round crowns keep their leaves.
test.each([
  ['ru', 'summer', { round: 75, conifer: 25 }],
  ['ru', 'winter', { bare: 75, conifer: 25 }],
  ['nordic', 'summer', { round: 30, conifer: 70 }],
  ['de', 'summer', { round: 60, conifer: 40 }],
  ['by', 'summer', { birch: 53, round: 35, conifer: 12 }],
  ['uz', 'summer', { round: 69, column: 22, conifer: 9 }],
  ['uz', 'winter', { bare: 88, conifer: 12 }],
  ['cy', 'winter', { palm: 40, column: 32, pine: 28 }],
  ['bl', 'autumn', { palm: 100 }],
  ['ie', 'winter', { round: 75, conifer: 25 }],
] as const)('in %s in %s the trees are %o', (region, season, expected) => {
  const shares = crowns({ region, season });
  // Comparing the names first catches a crown that should not occur at all. The shares may then
  // differ by less than 6 points, since they come from a finite sample.
  expect(Object.keys(shares).toSorted()).toEqual(Object.keys(expected).toSorted());
  for (const [crown, share] of Object.entries(expected)) expect(Math.abs((shares[crown] ?? 0) - share)).toBeLessThan(6);
});

/** Colours of fills and lines, once each, of trees that differ only by their seed. */
function colors(weather: Weather): Set<string> {
  // It is day unless the given weather says otherwise, so that the colours are not dimmed.
  const scene = testScene({ day: true, ...weather });
  for (const seed of seeds.slice(0, 60)) drawTree(scene, 0, 0, 1, seed);
  return new Set(scene.ctx.marks.map(({ color }) => color));
}

test('leaves turn in autumn, except where it is always warm', () => {
  expect(colors({ region: 'ru', season: 'autumn' })).toContain('#d9822b');
  expect(colors({ region: 'ru', season: 'summer' })).not.toContain('#d9822b');
  // The warm regions are taken from the style table, so one that is added there is tested as well.
  const warm = (Object.keys(cityStyles) as Region[]).filter((region) => cityStyles[region].warm);
  for (const region of warm) {
    expect(colors({ region, season: 'autumn' })).toEqual(colors({ region, season: 'summer' }));
  }
});

test('cherry trees bloom where they are at home, whatever species is asked for', () => {
  const bloom = '#e89bb0';
  expect(colors({ region: 'jp' })).toContain(bloom);
  // The default scene has no cherry trees, and naming the species outright must not bring them in.
  const elsewhere = testScene({ day: true });
  for (const seed of seeds) drawTree(elsewhere, 0, 0, 1, seed, 'sakura');
  expect(elsewhere.ctx.marks.map(({ color }) => color)).not.toContain(bloom);
});

/** The crown at two moments of a windy day. */
function movesInWind(prepare: (scene: ReturnType<typeof testScene>) => void): boolean {
  const pictures = [400, 2900].map((time) => {
    const scene = testScene();
    prepare(scene);
    scene.mapClock = time;
    drawTree(scene, 0, 0, 1, 3);
    return JSON.stringify(scene.ctx.marks);
  });
  return pictures[0] !== pictures[1];
}

test('trees sway, but not in the still picture, nor for those who asked for less motion', () => {
  // This case shows that the two moments differ at all; without it, the two expectations of
  // stillness would prove nothing.
  expect(movesInWind(() => {})).toBe(true);
  expect(movesInWind((scene) => Object.assign(scene, { paintingLayer: true }))).toBe(false);
  expect(movesInWind((scene) => Object.assign(scene, { reducedMotion: true }))).toBe(false);
});

test('the strongest wind bends no crown out of the box that was measured', () => {
  for (const region of ['ru', 'bl', 'cy', 'uz', 'by'] as const) {
    for (const seed of seeds.slice(0, 80)) {
      const scene = testScene({ region, zoom: 3 });
      // The clock differs from seed to seed, so the crowns are caught at many points of their
      // swing. Setting bounds switches the measuring on, and the shapes then report their extent
      // while they are painted.
      Object.assign(scene, { windStrength: 1.15, mapClock: 517 * seed, bounds: newBounds() });
      drawTree(scene, 0, 0, 1.3, seed);
      const [x0, y0, x1, y1] = scene.bounds ?? newBounds();
      const [left, top, right, bottom] = scene.ctx.painted ?? [0, 0, 0, 0];
      // This is the largest overhang on any of the four sides. It is negative where the paint
      // stays inside, and less than half a pixel is tolerated.
      expect(Math.max(x0 - left, y0 - top, right - x1, bottom - y1)).toBeLessThan(0.5);
    }
  }
});
