import type { OfficeLayout, Span } from '../kit/records.ts';

// Built into the back wall. Painters draw them, everything else keeps clear of them.

/** The workshop's door to the street, none where the wall is full. The mat before it is as wide. */
export function rollerDoor({ lvl, wallFree: [left, right] }: OfficeLayout): { X: number; w: number } | null {
  const free = right - left;
  if (lvl !== 1 || free < 100) return null;
  return { X: (left + right) / 2 + 0.12 * free, w: Math.min(300, 0.45 * free) };
}

/** Width of the panel of slats or stone in the middle of the wall, levels 6 and 7; 0 on the others. */
export function featurePanelWidth({ lvl, roomW }: OfficeLayout): number {
  if (lvl === 6) return Math.min(520, 0.34 * roomW);
  if (lvl === 7) return Math.min(560, 0.36 * roomW);
  return 0;
}

/** The way up, level 4. */
export const staircaseSpan = ({ lvl, roomW }: OfficeLayout): Span | null =>
  lvl === 4 ? [roomW / 2 - 260, roomW / 2] : null;
