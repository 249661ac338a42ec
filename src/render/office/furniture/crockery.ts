/*
 * Paints a mug and a kettle from a few ellipses and polygons. In both, handle and spout come
 * before the body, which then hides the ends where they join it. Both leave their stroke colour
 * and line width set on the canvas.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { lines } from '../kit/palettes.ts';
import { fillPolygon, fullTurn, obliqueY, tintColor } from '../kit/shapes.ts';
import { drawTin } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/** A mug with its handle; the coffee in it is seen from above. */
export function drawMug(ctx: Ctx, x: number, depth: number, height: number, size: number, color: string) {
  // `height` is that of the rim, not the foot: a mug of size 8 at height 103 stands at 95.
  const [r, top] = [size / 2, obliqueY(depth, height)];
  ctx.beginPath();
  // The ring is centred on the mug's right edge, so the body covers its inner half.
  ctx.ellipse(x + r, top + 0.5 * size, 0.3 * size, 0.28 * size, 0, 0, fullTurn);
  ctx.strokeStyle = tintColor(color, -0.15);
  ctx.lineWidth = 0.16 * size;
  ctx.stroke();
  drawTin(ctx, x, depth, r, height - size, height, color);
  fillEllipse(ctx, x, top, 0.75 * r, 0.2 * r, '#4a2c1c');
}

/** Around its middle, with lid, spout and handle. */
export function drawKettle(ctx: Ctx, x: number, y: number, rx: number, ry: number, color: string) {
  const dark = tintColor(color, -0.45);
  fillPolygon(
    ctx,
    [x - 0.7 * rx, y - 0.2 * ry, x - 1.5 * rx, y - 0.7 * ry, x - 1.2 * rx, y - 0.8 * ry, x, y - 0.5 * ry],
    color,
  );
  ctx.beginPath();
  // Half an ellipse, from the top round the right side to the bottom.
  ctx.ellipse(x + 0.9 * rx, y - 0.15 * ry, 0.6 * rx, 0.55 * ry, 0, -0.5 * Math.PI, 0.5 * Math.PI);
  ctx.strokeStyle = dark;
  ctx.lineWidth = 0.2 * rx;
  ctx.stroke();
  fillEllipse(ctx, x, y, rx, ry, color);
  fillEllipse(ctx, x - 0.4 * rx, y - 0.25 * ry, 0.16 * rx, 0.4 * ry, lines.edge);
  fillEllipse(ctx, x, y - 0.88 * ry, 0.5 * rx, 0.12 * ry, dark);
  fillEllipse(ctx, x, y - 1.02 * ry, 0.16 * rx, 0.1 * ry, dark);
}
