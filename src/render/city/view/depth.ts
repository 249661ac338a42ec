import { clamp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import { type DrawItem, inDepthOrder } from '../kit/draw-list.ts';
import { type Bounds, isoPoint, tileHeight, tileWidth } from '../kit/projection.ts';

const unmeasured = { bounds: null };
const origin = isoPoint(unmeasured, 0, 0);

/** Ground that two things may share and still stand one behind the other. */
const slack = 0.004;

/** 1: a lies beyond b towards the viewer, −1: behind it, 0: beside it. */
const orderAlong = (a0: number, a1: number, b0: number, b1: number) => {
  if (a0 >= b1 - slack) return 1;
  return a1 <= b0 + slack ? -1 : 0;
};

/** 1: a stands in front of b; −1: behind it; 0: their footprints don't tell. */
export const footprintOrder = (a: Readonly<Rect>, b: Readonly<Rect>) =>
  Math.sign(orderAlong(a[0], a[2], b[0], b[2]) + orderAlong(a[1], a[3], b[1], b[3]));

/** Whether a still thing hides a moving one where they meet on the screen. */
export function inFrontOf(still: Readonly<Bounds>, moving: Readonly<Bounds>): boolean {
  // Asked thousands of times a frame: no lists are made for it.
  const order =
    orderAlong(still[4], still[6], moving[4], moving[6]) + orderAlong(still[5], still[7], moving[5], moving[7]);
  if (order !== 0) return order > 0;
  return still[4] + still[5] + still[6] + still[7] > moving[4] + moving[5] + moving[6] + moving[7];
}

/** A box on the screen, whatever a list says after it. */
export type Box = readonly [left: number, top: number, right: number, bottom: number, ...more: number[]];

export const rectsMeet = (a: Box, b: Box) => a[0] <= b[2] && b[0] <= a[2] && a[1] <= b[3] && b[1] <= a[3];

/** The box on the screen of whatever stands on this footprint, a little wider. */
export function boxOver([x0, y0, x1, y1]: Readonly<Rect>, height: number): Rect {
  const around = 3;
  return [
    isoPoint(unmeasured, x0, y1).x - around,
    isoPoint(unmeasured, x0, y0).y - height,
    isoPoint(unmeasured, x1, y0).x + around,
    isoPoint(unmeasured, x1, y1).y + around,
  ];
}

/** For each place in the list, the places that have to be painted before it. */
function listRules(items: readonly DrawItem[]): number[][] | null {
  const standing = items.flatMap(({ fp, fh = 12 }, place) => (fp ? [{ place, fp, box: boxOver(fp, fh) }] : []));
  const before: number[][] = items.map(() => []);
  let hasRules = false;
  standing.forEach((a, i) => {
    for (let j = i + 1; j < standing.length; j++) {
      const b = standing[j] as typeof a;
      const order = rectsMeet(a.box, b.box) ? footprintOrder(a.fp, b.fp) : 0;
      if (order === 0) continue;
      hasRules = true;
      if (order > 0) before[a.place]?.push(b.place);
      else before[b.place]?.push(a.place);
    }
  });
  return hasRules ? before : null;
}

/**
 * Moving things from back to front. Their depth alone would let a long bus jump in front of a house as it passes;
 * where two of them meet on the screen, their footprints decide.
 */
export function orderDynamicItems(unordered: readonly DrawItem[]): DrawItem[] {
  const items = inDepthOrder(unordered);
  const before = listRules(items);
  if (!before) return items;

  const waiting = new Set(items.keys());
  const isFree = (place: number) => !before[place]?.some((other) => waiting.has(other));
  const ordered: DrawItem[] = [];
  while (waiting.size > 0) {
    // Rules may form a circle: then the farthest begins.
    let next = waiting.values().next().value as number;
    for (const place of waiting) {
      if (!isFree(place)) continue;
      next = place;
      break;
    }
    waiting.delete(next);
    ordered.push(items[next] as DrawItem);
  }
  return ordered;
}

/**
 * Whether a box on the screen meets the body that stands on a footprint, which is closer to what a house covers than
 * the box around it: above its sides that box is empty.
 */
export function prismOverlaps(body: Readonly<Bounds>, [left, top, right, bottom]: Box): boolean {
  const [sx0, sy0, sx1, , x0, y0, x1, y1] = body;
  // On the ground u runs to the right of the screen and v towards the viewer.
  const [perU, perV] = [tileWidth / 2, tileHeight / 2];
  const height = origin.y + (x0 + y0) * perV - sy0;
  const overhang = Math.max(0, (sx1 - sx0 - (x1 - y0 - (x0 - y1)) * perU) / 2);
  const uFrom = Math.max((left - overhang - origin.x) / perU, x0 - y1);
  const uTo = Math.min((right + overhang - origin.x) / perU, x1 - y0);
  if (uFrom > uTo) return false;

  const vTop = (top - origin.y) / perV;
  const vBottom = (bottom - origin.y + height) / perV;
  const meetsAt = (place: number) => {
    const u = clamp(place, uFrom, uTo);
    const near = Math.min(2 * x1 - u, 2 * y1 + u);
    const far = Math.max(2 * x0 - u, 2 * y0 + u);
    return far <= near + 1e-6 && vTop <= near && vBottom >= far;
  };
  return meetsAt(uFrom) || meetsAt(uTo) || meetsAt(x1 - y1) || meetsAt(x0 - y0) || meetsAt((uFrom + uTo) / 2);
}
