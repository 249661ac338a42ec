/*
 * Checks how ordinary buildings are chosen, how high they get and in which order their parts are
 * painted. A fixed grid of cells is turned into lots, and the set of house types found on them is
 * compared with what a region should offer. The order tests build a house, which just queues its
 * parts in the scene, and compare the queue with its depth order.
 */
import { expect, test } from 'vitest';
import { blockAt } from '../../../../../src/render/city/kit/blocks.ts';
import { inDepthOrder } from '../../../../../src/render/city/kit/draw-list.ts';
import type { BlockKind, HouseType } from '../../../../../src/render/city/kit/kinds.ts';
import { paintFacade } from '../../../../../src/render/city/painters/housing/fronts.ts';
import {
  houseLot,
  houseTypeOf,
  paintGenericBuilding,
} from '../../../../../src/render/city/painters/housing/generic.ts';
import { houseTypes } from '../../../../../src/render/city/painters/housing/house-types.ts';
import { regions } from '../../../../../src/render/common/city-styles.ts';
import type { Region } from '../../../../../src/world/tables/cities.ts';
import { checkPainter, testScene } from '../../painting.ts';

const types = Object.keys(houseTypes) as HouseType[];
/**
 * 15 columns by 10 rows: the first cell is -4, -2 and the last 10, 7, so negative positions are
 * included.
 */
const cells = Array.from({ length: 150 }, (_, i) => [(i % 15) - 4, Math.floor(i / 15) - 2] as const);

const lots = (region: Region, low: boolean) => {
  const scene = testScene({ region });
  return cells.map(([c, r]) => houseLot(scene, blockAt(scene, c, r), low));
};
/**
 * Duplicates are removed and the rest sorted by character code, which puts L and U before names in
 * lower case. Expected lists have to be written in that order.
 */
const typesIn = (region: Region, kind: BlockKind, low = false) =>
  [...new Set(lots(region, low).map((lot) => houseTypeOf(lot, kind)))].sort();

test.each(types)('%s can be built anywhere, in every light and season', (type) => {
  checkPainter((scene, block) => houseTypes[type](houseLot(scene, block, block.outer)));
});

test.each<[string, Region, BlockKind, boolean, HouseType[]]>([
  ['towers where the region has them', 'us', 'tower', false, ['glass', 'podium', 'slabTower', 'tower', 'twin']],
  ['a slab where it has none', 'eu', 'tower', false, ['slab']],
  ['of tall houses only complex and podium', 'ru', 'block', false, ['L', 'U', 'complex', 'court', 'podium', 'slab']],
  ['the low houses of the region', 'jp', 'tower', true, ['row', 'villas']],
  ['the usual low houses', 'ru', 'low', true, ['L', 'cubes', 'row']],
])('a block gets %s', (_, region, kind, low, expected) => {
  // The match is exact, so it fails for a type that should not occur and also for one that none of
  // the 150 cells happens to choose.
  expect(typesIn(region, kind, low)).toEqual(expected);
});

test('no region builds lower than its house types need', () => {
  for (const lot of regions.flatMap((region) => lots(region, false))) {
    // The bound of 8 lies below the requested minimum of 10, which allows regions to build
    // somewhat lower, whereas the middle heights may not fall under the 5 they ask for.
    expect(lot.tallFloors(10, 18)).toBeGreaterThanOrEqual(8);
    expect(lot.midFloors(5, 11)).toBeGreaterThanOrEqual(5);
  }
});

test('single windows give way to bands above 14 storeys', () => {
  const unlit = (floors: number) => {
    const scene = testScene();
    paintFacade(scene, [0, 0, 0.5, 0.5], 0, floors, '#808080', 'grid', 1);
    // The colour of the first mark tells the two styles apart: 14 floors still give single
    // windows, 15 are the first to give bands.
    return scene.ctx.marks[0]?.color;
  };
  expect([unlit(14), unlit(15)]).toEqual(['#1f2a33', '#2a384e']);
});

/** In the order in which they were queued: what is painted first, second, … */
test.each<[string, HouseType, Region, number[]]>([
  ['both wings, then the trees before them', 'L', 'ru', [0, 1, 2, 3]],
  ['back wings, the yard with its trees, the front wing', 'U', 'ru', [0, 1, 3, 4, 2]],
  ['lawn, back wings, tree, front wings', 'court', 'eu', [0, 1, 2, 5, 3, 4]],
  ['the house, then the tree before it', 'terrace', 'cy', [0, 1]],
])('%s are painted from back to front', (_, type, region, expected) => {
  for (const [c, r] of cells) {
    const scene = testScene({ region });
    houseTypes[type](houseLot(scene, blockAt(scene, c, r), false));
    // Each number is a position in the queue, listed in painting order. For the U shape, 0, 1, 3,
    // 4, 2 means that the front wing was queued third but is painted last, over the yard and its
    // trees.
    expect(inDepthOrder(scene.drawList).map((item) => scene.drawList.indexOf(item))).toEqual(expected);
  }
});

test('towers stand on their podium, never behind it', () => {
  for (const [c, r] of cells) {
    const scene = testScene({ region: 'us' });
    houseTypes.podium(houseLot(scene, blockAt(scene, c, r), false));
    // Here the queue must already be in depth order, so sorting may not move any part.
    expect(inDepthOrder(scene.drawList)).toEqual(scene.drawList);
  }
});

test('nothing is painted before the view asks for it', () => {
  const scene = testScene();
  paintGenericBuilding(scene, blockAt(scene, 1, 1), 'block', false);
  // Painting a building just queues it; marks appear once the items are run.
  expect(scene.ctx.marks).toEqual([]);
});
