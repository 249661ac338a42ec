/*
 * Paints a hard hat directly in pixels, from brim to dome, ridge and highlight, each over the one
 * before.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { lines } from './palettes.ts';
import { fillRect, tintColor } from './shapes.ts';

/** Seen from the front, standing on (x, y) of the canvas. */
export function drawHardHat(ctx: CanvasRenderingContext2D, x: number, y: number, color: string) {
  fillEllipse(ctx, x, y, 13, 3, tintColor(color, -0.25));
  ctx.beginPath();
  // With y pointing down, π to 2π is the upper half; the fill closes it along the bottom.
  ctx.ellipse(x, y - 1, 10, 11, 0, Math.PI, 2 * Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
  fillRect(ctx, x - 1.5, y - 12, 3, 11, tintColor(color, 0.35));
  ctx.beginPath();
  ctx.ellipse(x - 4, y - 7, 2.4, 3.4, -0.5, 0, 2 * Math.PI);
  ctx.fillStyle = lines.edgeStrong;
  ctx.fill();
}
