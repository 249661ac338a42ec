import type { Rng } from '../../../base/random.ts';
import type { ItemKey, ItemPainter, OfficeLayout } from '../kit/records.ts';
import { drawBarCounter } from './bar.ts';
import { loungeItems } from './lounge-items.ts';
import { machines } from './machines.ts';
import { storageItems } from './storage-items.ts';
import { workshopItems } from './workshop-items.ts';

const bar: ItemPainter = (ctx, random, layout, free) => {
  ctx.save();
  ctx.scale(0.84, 1);
  drawBarCounter(ctx, random, layout, free);
  ctx.restore();
};

/** What furnishes an office by its level. All items of a pass share a generator: each goes on where the last one ended. */
export const officeItems: Readonly<Record<ItemKey, ItemPainter>> = {
  ...workshopItems,
  ...storageItems,
  ...machines,
  ...loungeItems,
  bar,
};

/** The origin lies in the middle of the item. `free`: on the floor, not against the wall. */
export function drawOfficeItem(
  ctx: CanvasRenderingContext2D,
  k: ItemKey,
  random: Rng,
  layout: OfficeLayout,
  free = false,
) {
  officeItems[k](ctx, random, layout, free);
}
