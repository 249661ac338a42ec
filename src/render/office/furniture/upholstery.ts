import { drawMark, fillRoundRect, obliqueY, tintColor } from '../kit/shapes.ts';

type Ctx = CanvasRenderingContext2D;

/** Half of its width (for the arms: inner and outer edge), then depths and heights. */
export interface SofaSize {
  back: readonly [half: number, dFar: number, dNear: number, hBottom: number, hTop: number];
  seat: readonly [half: number, dFar: number, dNear: number, hTop: number];
  arm: readonly [inner: number, outer: number, dFar: number, dNear: number, hTop: number];
}

/** A soft box: lighter above, with round corners. */
export function drawCushion(
  ctx: Ctx,
  x0: number,
  x1: number,
  dFar: number,
  dNear: number,
  hBottom: number,
  hTop: number,
  color: string,
  topShare: number,
  frontShare = 0,
  r = 3.5,
) {
  const [back, front, foot] = [obliqueY(dFar, hTop), obliqueY(dNear, hTop), obliqueY(dNear, hBottom)];
  fillRoundRect(ctx, x0, back, x1 - x0, foot - back, r, tintColor(color, topShare));
  fillRoundRect(ctx, x0, front, x1 - x0, foot - front, r, frontShare ? tintColor(color, frontShare) : color);
}

/** A sofa or an armchair that faces the viewer. */
export function drawSofa(ctx: Ctx, x: number, color: string, { back, seat, arm }: SofaSize) {
  const [backHalf, ...backBox] = back;
  const [seatHalf, seatFar, seatNear, seatTop] = seat;
  const [inner, outer, armFar, armNear, armTop] = arm;
  for (const foot of [x - outer + 3, x + outer - 6]) drawMark(ctx, foot, armNear, 3, 3, 4, '#3a2a22');
  drawCushion(ctx, x - backHalf, x + backHalf, ...backBox, color, 0.15);
  drawCushion(ctx, x - seatHalf, x + seatHalf, seatFar, seatNear, 0, seatTop, color, 0.22, -0.2, 2);
  // The seat cushion lies on the base.
  drawCushion(ctx, x - inner, x + inner, seatFar, seatNear, seatTop - 14, seatTop, color, 0.22, -0.04, 3);
  for (const [x0, x1] of [
    [x - outer, x - inner],
    [x + inner, x + outer],
  ] as const) {
    drawCushion(ctx, x0, x1, armFar, armNear, 0, armTop, color, 0.15, -0.1);
  }
}

/** Leans on the back of a sofa. */
export function drawPillow(ctx: Ctx, x: number, depth: number, height: number, size: number, color = '#e6cfa6') {
  const y = obliqueY(depth, height);
  ctx.save();
  ctx.translate(x + size / 2, y + size / 2);
  ctx.rotate(-0.06);
  fillRoundRect(ctx, 1 - size / 2, 1.5 - size / 2, size, size, 4, 'rgba(40,25,15,0.16)');
  fillRoundRect(ctx, -size / 2, -size / 2, size, size, 4, color);
  fillRoundRect(ctx, -size / 2, -size / 2, size, 0.32 * size, 4, tintColor(color, 0.4));
  ctx.restore();
}
