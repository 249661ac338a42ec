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

/** A picture that the page never shows by itself. */
export function offscreenContext(width: number, height: number): CanvasRenderingContext2D {
  const ctx = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d');
  if (!ctx) throw new Error(`The browser gives no canvas of ${width} × ${height}.`);
  return ctx;
}

/**
 * A picture for each key, painted when somebody first needs it. A graphics driver that restarts, as some do after sleep,
 * takes along whatever was painted: then it is painted again.
 */
export function paintedOnce<K>(paint: (key: K) => HTMLCanvasElement): (key: K) => HTMLCanvasElement {
  const pictures = new Map<K, HTMLCanvasElement>();
  return (key) => {
    const known = pictures.get(key);
    if (known) return known;
    const picture = paint(key);
    picture.addEventListener('contextlost', () => pictures.delete(key));
    pictures.set(key, picture);
    return picture;
  };
}

/** The browser paints only when somebody wants to see. Asking for one pixel as a picture costs the least by far. */
export function paintNow(canvas: HTMLCanvasElement) {
  void createImageBitmap(canvas, 0, 0, 1, 1).then((pixel) => pixel.close());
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

/** Radii along x and y. */
export function fillEllipse(
  ctx: CanvasRenderingContext2D,
  x: number,
  y: number,
  rx: number,
  ry: number,
  color: string | CanvasGradient,
) {
  ctx.beginPath();
  ctx.ellipse(x, y, Math.abs(rx), Math.abs(ry), 0, 0, 2 * Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
}
