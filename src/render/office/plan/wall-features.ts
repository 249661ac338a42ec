import { clamp } from '../../../base/numbers.ts';
import type { OfficeLayout, Span, WallFacility } from '../kit/records.ts';

// Built into the back wall. Painters draw them, everything else keeps clear of them.

/** Right end of the workshop's wall that the table with the kettle takes, where both it and the door have room. */
export function kettleSpan({ lvl, wallFree: [left, right] }: OfficeLayout): Span | null {
  return lvl === 1 && right - left >= 440 ? [right - 104, right - 16] : null;
}

/** The workshop's door to the street, none where the wall is full. The mat before it is as wide. */
export function rollerDoor(layout: OfficeLayout): { X: number; w: number } | null {
  const { lvl, wallFree } = layout;
  const free = wallFree[1] - wallFree[0];
  if (lvl !== 1 || free < 100) return null;
  const [X, w] = [(wallFree[0] + wallFree[1]) / 2 + 0.12 * free, Math.min(300, 0.45 * free)];
  // Its frame ends before the kettle.
  const [left, right] = [X - w / 2, Math.min(X + w / 2, (kettleSpan(layout)?.[0] ?? wallFree[1]) - 14)];
  return { X: (left + right) / 2, w: right - left };
}

/** Width of the panel of slats or stone in the middle of the wall, levels 6 and 7; 0 on the others. */
export function featurePanelWidth({ lvl, roomW }: OfficeLayout): number {
  if (lvl === 6) return Math.min(520, 0.34 * roomW);
  if (lvl === 7) return Math.min(560, 0.36 * roomW);
  return 0;
}

/** Of the pictures at both ends of a panel, which is twice `half` wide; 0 where there is no room for them. */
export const flankingPictureW = (half: number) => (half > 200 ? Math.min(110, half - 150) : 0);

/** Half of the width that pictures, or on level 5 the windows, leave for the company's name. */
function halfOfName(layout: OfficeLayout): number {
  const panel = featurePanelWidth(layout) / 2;
  if (!panel) return 104;
  return panel > 200 ? panel - 22 - flankingPictureW(panel) - 10 : panel - 16;
}

/** As high as a window, or as the company's name. */
const isTall = ({ k, lvl }: WallFacility) => k === 'library' || k === 'server' || (k === 'coffee' && lvl >= 2);

/** Whether tall furniture stands before a part of the wall. */
export const isBehindFurniture = ({ wallItems }: OfficeLayout, [left, right]: Span) =>
  wallItems.some((item) => isTall(item) && item.X + item.w / 2 + 14 > left && item.X - item.w / 2 - 14 < right);

/** Width of the kitchen without its fridge. */
export const kitchenWidth = ({ lvl, w }: Pick<WallFacility, 'lvl' | 'w'>) => (lvl >= 3 ? w - 70 : w);

/** Right end of the cupboards that hang over the kitchen, in the left corner of the wall; the corner without them. */
export function cupboardsEnd({ roomW, wallItems }: OfficeLayout): number {
  const kitchen = wallItems.find(({ k, lvl }) => k === 'coffee' && lvl >= 2);
  return kitchen ? kitchen.X - kitchen.w / 2 + kitchenWidth(kitchen) : -roomW / 2;
}

/**
 * Where the company's name is written, from level 5 on: in the middle of the wall, but not behind tall furniture. The
 * panel of the upper levels keeps its place; on level 5 the windows make room.
 */
export function nameSpan(layout: OfficeLayout): Span {
  const { lvl, roomW, wallFree, wallItems } = layout;
  const middle = (wallFree[0] + wallFree[1]) / 2;
  let [left, right] = [-roomW / 2, roomW / 2];
  for (const { X, w } of wallItems.filter(isTall)) {
    if (X < middle) left = Math.max(left, X + w / 2 + 6);
    else right = Math.min(right, X - w / 2 - 6);
  }
  const half = halfOfName(layout);
  const isNarrow = right - left < 2 * half;
  const centre = lvl > 5 ? 0 : isNarrow ? (left + right) / 2 : clamp(0, left + half, right - half);
  return [Math.max(left, centre - half), Math.min(right, centre + half)];
}

/** The part of the wall that belongs to the name: the panel and so much beside it, or the wall between the windows. */
export function nameWall(layout: OfficeLayout, beside: number): Span {
  const [left, right] = nameSpan(layout);
  const [middle, half] = layout.lvl === 5 ? [(left + right) / 2, 130] : [0, featurePanelWidth(layout) / 2 + beside];
  return [middle - half, middle + half];
}

/** The way up, level 4. */
export const staircaseSpan = ({ lvl, roomW }: OfficeLayout): Span | null =>
  lvl === 4 ? [roomW / 2 - 260, roomW / 2] : null;
