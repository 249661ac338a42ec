/*
 * Gathers store and square painters into named subjects and hands them to a sheet. Every brand
 * becomes a small store of its own; the other painters go in under their kind.
 */
import type { ShopBrand } from '../../src/render/city/kit/kinds.ts';
import { cellKey } from '../../src/render/city/layout/blocks.ts';
import { shopBrands } from '../../src/render/city/layout/shop-brands.ts';
import { squarePainters } from '../../src/render/city/painters/squares.ts';
import { smallStore } from '../../src/render/city/painters/stores/small.ts';
import { storePainters } from '../../src/render/city/painters/stores.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject, variantSheet } from './sheet.ts';

const small = (Object.keys(shopBrands) as ShopBrand[]).map((b): [string, Subject] => [
  `small ${b}`,
  {
    paint: (scene, block) => {
      // smallStore gets no brand as an argument, so the cell must carry it before the call.
      scene.storeCells.set(cellKey(block.c, block.r), { b });
      smallStore(scene, block);
    },
  },
]);
/**
 * The kind store is left out here, since the small ones above cover it brand by brand.
 */
const large = Object.entries({ ...storePainters, ...squarePainters }).filter(([kind]) => kind !== 'store');
const subjects: Record<string, Subject> = Object.fromEntries([
  ...small,
  ...large.map(([kind, paint]): [string, Subject] => [kind, { paint }]),
]);

/** All stores and squares; with `--only` also in the other light, in every season and size. */
export default (host: HTMLElement, look: Look) => (look.only ? variantSheet : blockSheet)(host, look, subjects);
