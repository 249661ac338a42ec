import { clamp } from '../../base/numbers.ts';

/** On the canvas in pixels, on the ground in units of the world. */
export interface Point {
  x: number;
  y: number;
}
export type Rect = [x0: number, y0: number, x1: number, y1: number];

const pageAgrees = (condition: string) => globalThis.matchMedia?.(condition).matches ?? false;

/** Canvas pixels for one pixel of the page. Phones and tablets have the sharpest screens and the least power. */
export function pixelRatio(): number {
  const most = pageAgrees('(pointer: coarse)') ? 1.5 : 2;
  return Math.min(most, globalThis.devicePixelRatio || 1);
}

export const prefersReducedMotion = () => pageAgrees('(prefers-reduced-motion: reduce)');

/** Begins a path and traces a box with round corners; the caller fills or strokes it. */
export function roundRectPath(
  ctx: CanvasRenderingContext2D,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
) {
  const r = clamp(radius, 0, Math.min(width, height) / 2);
  const [right, bottom] = [x + width, y + height];
  ctx.beginPath();
  ctx.moveTo(x + r, y);
  ctx.arcTo(right, y, right, bottom, r);
  ctx.arcTo(right, bottom, x, bottom, r);
  ctx.arcTo(x, bottom, x, y, r);
  ctx.arcTo(x, y, right, y, r);
  ctx.closePath();
}
