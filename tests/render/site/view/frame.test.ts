/*
 * Builds sample sites with testSite, paints them on a recording context and checks the list of
 * marks instead of comparing pixels. frameOf paints one whole frame and hands back its scene, from
 * which siteLayout tells which queues are shown and which stand in the yard. fallen leaves the
 * frame out and paints the weather alone. The selected queue, the puddles and the palette have to
 * be set on the scene before the painting call.
 */
import { expect, test } from 'vitest';
import type { SiteWish } from '../../../../look/site/sample-site.ts';
import { drawSiteFrame, siteLayout, siteSceneKey } from '../../../../src/render/site/view/frame.ts';
import { drawSiteWeather } from '../../../../src/render/site/view/weather.ts';
import type { RecordingContext } from '../../recording-context.ts';
import { type SiteWeather, testSite } from '../painting.ts';

/** What lies on the canvas after one frame: the kept pictures count as one mark each. */
function frameOf(house: SiteWish, weather: SiteWeather = {}, queue = -1) {
  const { scene } = testSite(house, weather);
  Object.assign(scene.mainCtx.canvas, { isConnected: true, clientWidth: 760, clientHeight: 520 });
  scene.selectedQueue = queue;
  // The watch starts before the painting and is read after it, so an empty list means that the
  // frame left behind nothing that the watch reports.
  const leftovers = scene.siteCtx.watch();
  drawSiteFrame(scene);
  expect(leftovers()).toEqual([]);
  return { scene, marks: scene.siteCtx.marks };
}

test.each<[SiteWish, SiteWeather]>([
  [{ stage: 'pit' }, {}],
  [
    { stage: 'found', share: 0.8 },
    { day: true, season: 'autumn' },
  ],
  [{ stage: 'frame', share: 0.8, queue: 1, plan: { phases: 3 } }, { season: 'winter' }],
  [{ stage: 'done' }, { still: true }],
])('a frame of %j lies between two kept pictures', (house, weather) => {
  const { marks } = frameOf(house, weather);
  // A kept picture is known by its width: 950 is 1.25 times the 760 of the canvas, so images of
  // other widths are not counted. Each match gives its place in the painting order.
  const layers = marks.flatMap(({ kind, box }, n) => (kind === 'image' && box && box[2] - box[0] === 950 ? [n] : []));
  expect(layers).toHaveLength(2);
  expect(layers[0]).toBe(0);
  // An index above 30 means at least 30 marks between the two pictures; a missing second picture
  // becomes 0 and fails.
  expect((layers[1] ?? 0) > 30).toBe(true);
});

test('a queue beyond the last one is the last one', () => {
  const house: SiteWish = { stage: 'walls', queue: 1, plan: { phases: 3 } };
  const shown = (queue: number) => siteLayout(frameOf(house, {}, queue).scene)?.show.map(({ j }) => j);
  expect([-1, 0, 2, 7].map(shown)).toEqual([[0, 1, 2], [0], [2], [2]]);
});

test('a queue that is looked at alone, finished or not, stands in the yard of all of them', () => {
  const house: SiteWish = { stage: 'walls', queue: 1, plan: { phases: 3 } };
  const unfinished = (queue: number) => siteLayout(frameOf(house, {}, queue).scene)?.K.list.filter(({ fin }) => !fin);
  // One of the three queues is finished and two are not. The count stays 2 whichever is selected,
  // because K.list is not narrowed as show is.
  expect([-1, 0, 1].map((queue) => unfinished(queue)?.length)).toEqual([2, 2, 2]);
});

test('a house looks finished as soon as people move in', () => {
  const { scene } = testSite({ stage: 'punch' });
  const state = scene.getSiteState();
  const isFinished = () => siteLayout(scene)?.show.every(({ fin }) => fin);
  expect(isFinished()).toBe(false);
  if (state.dev) state.dev.phase = 'occupancy';
  expect(isFinished()).toBe(true);
});

test('the kept pictures are renewed when the yard changes, also by a queue that is not shown', () => {
  const keyAt = (house: SiteWish) => {
    const { scene } = testSite({ ...house, plan: { phases: 3, floors: 6 } });
    scene.selectedQueue = 1;
    const layout = siteLayout(scene);
    return layout && siteSceneKey(scene, layout);
  };
  const pit = keyAt({ queue: 2, stage: 'pit', share: 0.9 });
  // The key is coarser than the share: 0.9 and 0.901 give the same one, so a small step of
  // progress does not renew the pictures.
  expect(keyAt({ queue: 2, stage: 'pit', share: 0.901 })).toBe(pit);
  expect(keyAt({ queue: 2, stage: 'found', share: 0.9 })).not.toBe(pit);
});

const fallen = (weather: SiteWeather, change = {}): RecordingContext => {
  const { scene } = testSite({}, weather);
  scene.sitePuddles = [[2, 5, 0.04, 1.5]];
  Object.assign(scene.sitePalette, change);
  drawSiteWeather(scene);
  return scene.siteCtx;
};

test('snow falls where it lies, or else rain with rings on the puddles', () => {
  const flakes = fallen({ season: 'winter' }, { rain: true }).marks;
  expect(flakes.map(({ kind }) => kind)).toEqual([...Array(90).fill('fill'), ...Array(70).fill('image')]);
  const rain = fallen({ season: 'autumn' }).marks;
  expect(rain.map(({ kind }) => kind)).toEqual(['stroke', 'stroke']);
  expect(fallen({ season: 'summer' }).marks).toEqual([]);
  expect(fallen({ season: 'winter', still: true }).marks).toEqual([]);
});

test('what falls stands still with the clock, and fills the picture at any time', () => {
  const at = (clock: number) => fallen({ season: 'winter', clock }).marks;
  expect(at(70_000)).toEqual(at(70_000));
  expect(at(70_000)).not.toEqual(at(70_033));
  for (const clock of [0, 70_000, 9e6]) {
    for (const { box } of at(clock)) {
      // A mark without a box turns into NaN, for which every comparison is false, so it fails
      // instead of slipping through.
      const [x0, y0, x1, y1] = box ?? [NaN, NaN, NaN, NaN];
      expect(x1 > -30 && x0 < 790 && y1 > -30 && y0 < 550).toBe(true);
    }
  }
});
