import { expect, test } from 'vitest';
import type { QueueEntry } from '../../../../src/render/site/kit/model.ts';
import { digCycleMs } from '../../../../src/render/site/machines/dig-pose.ts';
import { drawEarthworks } from '../../../../src/render/site/works/earthworks.ts';
import { drawPitAndFoundation } from '../../../../src/render/site/works/pit.ts';
import { type SiteWeather, testSite } from '../painting.ts';

function paint(painter: typeof drawEarthworks, L: Partial<QueueEntry['L']>, weather: SiteWeather = {}) {
  const { scene, layout } = testSite({ stage: 'pit' }, weather);
  const queue = layout.K.list[0] as QueueEntry;
  painter(scene, layout.K, { ...queue, L: { ...queue.L, found: 0, ...L } }, 0);
  return scene.siteCtx.marks;
}

const waler = '#8a5c34';
const blanket = '#3f5873';
const earth = '#57463a';

test.each([
  [0.005, 0],
  [0.2, 0],
  [0.3, 1],
  [0.6, 2],
])('at %d of its depth, %i rings of beams hold the pit', (pit, rings) => {
  // Of each ring the tops of two beams, and a strut.
  const marks = paint(drawPitAndFoundation, { pit });
  expect(marks.filter(({ color }) => color === waler)).toHaveLength(3 * rings);
  expect(marks.length > 0).toBe(pit > 0.01);
});

test('in frost, fresh concrete lies under blankets', () => {
  const hasBlanket = (found: number, weather: SiteWeather) =>
    paint(drawPitAndFoundation, { pit: 1, found }, weather).some(({ color }) => color === blanket);
  expect(hasBlanket(0.9, { season: 'winter' })).toBe(true);
  expect(hasBlanket(0.5, { season: 'winter' }), 'too fresh to walk on').toBe(false);
  expect(hasBlanket(0.9, { season: 'summer' })).toBe(false);
});

test('the ground before a deep pit hides what is deep in it', () => {
  // The near edge of the opening, on the screen: nothing of the excavator may be painted below its lowest corner.
  const { scene, layout } = testSite({ stage: 'pit' });
  const { Lx, Ly } = layout.K;
  const lowest = scene.viewOrigin[1] + ((Lx + 2 + Ly + 2) * scene.viewScale) / 2;
  const tracks = paint(drawEarthworks, { pit: 1, found: 0.1 }).filter(({ color }) => color === '#5d6166');
  expect(tracks.length).toBeGreaterThan(0);
  for (const { box } of tracks) if (box) expect(box[3]).toBeLessThanOrEqual(lowest + 0.01);
});

test('five buckets fill the truck behind the pit, also where nothing moves', () => {
  const heights = [0, 1, 2, 3, 4, 5].map((digs) => {
    const marks = paint(drawEarthworks, { pit: 0.5 }, { still: true, clock: digs * digCycleMs });
    return Math.min(...marks.map(({ color, box }) => (color === earth && box ? box[1] : 9999)));
  });
  // From the first bucket in an empty truck on, each heap is higher on the screen than the one before.
  const first = heights.indexOf(Math.max(...heights));
  const filling = [...heights.slice(first, 5), ...heights.slice(0, first)];
  expect(new Set(filling).size).toBe(5);
  expect(filling).toEqual(filling.toSorted((a, b) => b - a));
  expect(heights[5]).toBe(heights[0]);
});

test('rain leaves rings in a pit only where one sees water', () => {
  const rings = (pit: number, found = 0) => {
    const { scene, layout } = testSite({ stage: 'pit' }, { season: 'autumn' });
    const queue = layout.K.list[0] as QueueEntry;
    drawPitAndFoundation(scene, layout.K, { ...queue, L: { ...queue.L, pit, found } }, 0);
    return scene.sitePuddles.map(([, , h]) => Math.round(h));
  };
  // The ground before a deep pit hides the nearer puddle, lean concrete covers both.
  expect([rings(0.3), rings(0.5), rings(1), rings(1, 0.1)]).toEqual([[], [-3, -3], [-6], []]);
});
