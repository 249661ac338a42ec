/*
 * Paints small stores for each brand and checks their draw order, sign and outdoor items. storeOf
 * wraps smallStore as a block painter that first enters the brand in the scene, so the same store
 * can go through checkPainter or be called directly to inspect its items.
 */
import { expect, test } from 'vitest';
import { type BlockPainter, blockAt } from '../../../../src/render/city/kit/blocks.ts';
import { inDepthOrder } from '../../../../src/render/city/kit/draw-list.ts';
import type { ShopBrand } from '../../../../src/render/city/kit/kinds.ts';
import { shopBrands } from '../../../../src/render/city/layout/shop-brands.ts';
import { smallStore } from '../../../../src/render/city/painters/stores/small.ts';
import { checkPainter, paint, testScene, type Weather } from '../painting.ts';

const storeOf =
  (b: ShopBrand): BlockPainter =>
  (scene, block) => {
    // The brand is filed under the column and row of the block and must be there before smallStore
    // runs.
    scene.storeCells.set(`${block.c}:${block.r}`, { b });
    smallStore(scene, block);
  };

test.each(Object.keys(shopBrands) as ShopBrand[])('%s can open anywhere, in every light and season', (brand) => {
  checkPainter(storeOf(brand));
});

test.each(Object.keys(shopBrands) as ShopBrand[])('no wall of %s hides what stands before it', (brand) => {
  const scene = testScene();
  storeOf(brand)(scene, blockAt(scene, 1, 1));
  // The item pushed first must also be drawn first, or it would cover things that stand before it.
  expect(inDepthOrder(scene.drawList)[0]).toBe(scene.drawList[0]);
});

test('a store without a brand is a grocery', () => {
  const scene = testScene();
  scene.ctx.scale(3, 3);
  // No store cell is entered here, so the painter has to fall back on its default.
  paint(scene, smallStore);
  expect(scene.ctx.marks.find(({ kind }) => kind === 'text')?.text).toBe('Шестаков');
});

test('the café serves outside unless it is cold; its tables stay', () => {
  const itemsIn = (weather: Weather) => {
    const scene = testScene(weather);
    storeOf('coffee')(scene, blockAt(scene, 1, 1));
    return scene.drawList.length;
  };
  // The count in the cold is exact, while guests add more than two items on top of it.
  const houseAndTables = 4;
  expect(itemsIn({ region: 'ru', season: 'winter' })).toBe(houseAndTables);
  expect(itemsIn({ region: 'ie', season: 'winter' })).toBe(houseAndTables);
  expect(itemsIn({ region: 'arab', season: 'winter' })).toBeGreaterThan(houseAndTables + 2);
  expect(itemsIn({ region: 'ru', season: 'autumn' })).toBeGreaterThan(houseAndTables + 2);
});
