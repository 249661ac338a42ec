/*
 * Builds the model of a house from a sample site and checks the measures and progress that follow
 * from it. The plan decides the length of each storey, the wings behind the house and how many
 * queues share the plot. The stage and the queue under construction decide how far each entry of
 * the list has come. Finally the layout step picks the entries to show from that list and gives
 * their total length.
 */
import { expect, test } from 'vitest';
import { type SiteWish, sampleSite } from '../../../../look/site/sample-site.ts';
import { buildSiteModel, layOutQueues } from '../../../../src/render/site/kit/model.ts';

const modelOf = (wish: SiteWish) => buildSiteModel(sampleSite(wish));

test.each<[string, SiteWish['plan'], number, number, number[]]>([
  [
    'a terraced house steps back',
    { floors: 9, style: 'brick', arch: 'terrace' },
    19,
    10,
    [19, 19, 19, 19, 19, 14, 14, 14, 10],
  ],
  ['a low one has two steps', { floors: 4, style: 'brick', arch: 'terrace' }, 19, 10, [19, 19, 14, 14]],
  ['a lower one has none', { floors: 3, style: 'brick', arch: 'terrace' }, 19, 10, [19, 19, 19]],
  ['a tower stands on its podium', { floors: 5, style: 'podium', arch: 'bar' }, 20, 17, [20, 20, 12, 12, 12]],
  ['an angle has none, but a slim top', { floors: 4, style: 'podium', arch: 'lshape' }, 12, 10, [12, 12, 7, 7]],
  ['a slab is one block', { floors: 3, style: 'panel' }, 15, 14, [15, 15, 15]],
  ['queues share the plot', { floors: 3, style: 'panel', phases: 2 }, 8, 14, [8, 8, 8]],
])('%s', (_, plan, Lx, Ly, storeys) => {
  const model = modelOf({ plan: { ...plan } });
  // Storeys are listed from the ground up, and LxMin must be the shortest of them. For the terrace
  // of nine floors that is 10, the length of its single top storey.
  expect([model.Lx, model.Ly, model.KF?.map((storey) => storey.Lx), model.LxMin]).toEqual([
    Lx,
    Ly,
    storeys,
    Math.min(...storeys),
  ]);
});

test('wings stand behind the house, lower ones at both ends', () => {
  // Two wings stop at 6 storeys beside a house of 9, but a house of 2 limits them to 2. The single
  // wing of an angle is as high as the house.
  expect(modelOf({ plan: { floors: 9, arch: 'ushape' } }).wing).toMatchObject({ n: 6, two: true, D: 6 });
  expect(modelOf({ plan: { floors: 2, arch: 'ushape' } }).wing).toMatchObject({ n: 2 });
  expect(modelOf({ plan: { floors: 9, arch: 'lshape' } }).wing).toMatchObject({ n: 9, two: false });
  expect(modelOf({}).wing).toBeUndefined();
});

test('each queue is as far as the simulation has brought it', () => {
  const wish: SiteWish = { stage: 'frame', queue: 1, plan: { phases: 3, floors: 6 } };
  // Work overlaps: while the queue with index 1 has its frame built, the one before it is further
  // on but not finished, and the one after it has already started.
  const { list } = modelOf(wish);
  expect(list.map(({ fin, started, L }) => [fin, started, L.i])).toEqual([
    [false, true, 5],
    [false, true, 2],
    [false, true, 0],
  ]);
  expect(modelOf({ ...wish, queue: 0 }).list[2]).toMatchObject({ started: false, L: { pit: 0 } });
  const later = modelOf({ ...wish, queue: 2, stage: 'walls' }).list;
  expect(later[0]).toMatchObject({ fin: true, L: { land: 1, i: 6 } });
  expect(modelOf({ stage: 'done', plan: { phases: 3 } }).list.every(({ fin }) => fin)).toBe(true);
  // Even with no share of the pit done, the queue counts as started.
  expect(modelOf({ stage: 'pit', share: 0 }).list).toMatchObject([{ started: true, fin: false }]);
});

test('all queues stand side by side, or the one that is selected alone', () => {
  const model = modelOf({ plan: { phases: 3 } });
  // Three houses side by side take 18 units more than their own lengths.
  expect(layOutQueues(model, -1)).toMatchObject({ show: model.list, totalX: 3 * model.Lx + 18 });
  expect(layOutQueues(model, 1)).toMatchObject({ show: [model.list[1]], totalX: model.Lx });
  // An index past the end falls back to the last queue, so a selection that is too high still
  // shows a house.
  expect(layOutQueues(model, 7).show).toEqual([model.list[2]]);
  const single = modelOf({});
  expect(layOutQueues(single, 2).show).toEqual(single.list);
});
