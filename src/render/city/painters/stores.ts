import type { Painters } from '../kit/blocks.ts';
import type { StoreKind } from '../kit/kinds.ts';
import { bigStore, bigStoreCarPark, secondStore } from './stores/large.ts';
import { smallStore } from './stores/small.ts';

/** The large shops, and the small ones with a whole house above them. */
export const storePainters: Painters<StoreKind> = {
  store: smallStore,
  perenos: secondStore,
  ykea: bigStore,
  ykeaPark: bigStoreCarPark,
};
