import { lines } from './palettes.ts';
import type { OfficeLayout, Side } from './records.ts';
import { clipToPolygon, type Fill, fillPolygon, fillRect, heightToY, obliqueY, wallH } from './shapes.ts';

type Ctx = CanvasRenderingContext2D;

/** Where a height lies on the back wall, in its own space. */
export const wallY = (height: number) => obliqueY(0, height);

/** Patterns start a little above the wall: its upper edge cuts them. */
export const patternTop = wallY(wallH) - 20;

/**
 * Puts the origin at the foot of the back wall, in its middle, and makes a unit of the room the unit there. Stands
 * between `save` and `restore` of the caller.
 */
export function enterBackWallSpace(ctx: Ctx, layout: OfficeLayout) {
  const [x, y, s] = layout.proj(0, 0);
  ctx.translate(x, y);
  ctx.scale(s, s);
}

/** A point of a side wall, in pixels of the page. */
export function sideWallPoint(layout: OfficeLayout, side: Side, D: number, height: number): [x: number, y: number] {
  const [x, y, s] = layout.proj((side * layout.roomW) / 2, D);
  return [x, y - height * heightToY * s];
}

const sideWallCorners = (layout: OfficeLayout, side: Side, D0: number, D1: number, h0: number, h1: number) => [
  ...sideWallPoint(layout, side, D0, h0),
  ...sideWallPoint(layout, side, D1, h0),
  ...sideWallPoint(layout, side, D1, h1),
  ...sideWallPoint(layout, side, D0, h1),
];

export const drawSideWallQuad = (
  ctx: Ctx,
  layout: OfficeLayout,
  side: Side,
  D0: number,
  D1: number,
  h0: number,
  h1: number,
  color: Fill,
) => fillPolygon(ctx, sideWallCorners(layout, side, D0, D1, h0, h1), color);

/** Whatever `draw` paints stays within a part of a side wall; it is told the box around it. */
export function clipSideWallQuad(
  ctx: Ctx,
  layout: OfficeLayout,
  side: Side,
  D0: number,
  D1: number,
  h0: number,
  h1: number,
  draw: (left: number, top: number, width: number, height: number) => void,
) {
  const corners = sideWallCorners(layout, side, D0, D1, h0, h1);
  const [xs, ys] = [corners.filter((_, i) => i % 2 === 0), corners.filter((_, i) => i % 2 === 1)];
  const [left, top] = [Math.min(...xs), Math.min(...ys)];
  ctx.save();
  clipToPolygon(ctx, corners);
  draw(left, top, Math.max(...xs) - left, Math.max(...ys) - top);
  ctx.restore();
}

/** The joints of a brick wall; the bricks are the wall behind them. */
export function drawBrickCourses(
  ctx: Ctx,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  courseHeight: number,
  color: string,
) {
  const [joint, brick] = [Math.max(0.6, 0.1 * courseHeight), 2.6 * courseHeight];
  ctx.fillStyle = color;
  for (let row = 0; y0 + row * courseHeight < y1; row++) {
    const y = y0 + row * courseHeight;
    ctx.fillRect(x0, y, x1 - x0, joint);
    for (let x = x0 - ((row % 2) * brick) / 2; x < x1; x += brick) ctx.fillRect(x, y, joint, courseHeight);
  }
}

/** Under whatever hangs on the back wall, from its upper left corner. */
export const drawHangingShadow = (ctx: Ctx, x: number, y: number, w: number, h: number) =>
  fillRect(ctx, x + 3, y + 4, w, h, lines.wallShadow);
