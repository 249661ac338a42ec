import { offscreenContext } from '../../common/canvas.ts';
import type { OfficeLayout, Sprite } from '../kit/records.ts';

type Ctx = CanvasRenderingContext2D;

/** Left, top, right and bottom, in pixels of the page. */
export type Area = readonly [x0: number, y0: number, x1: number, y1: number];

/** Between two pictures, in pixels of the screen: none sees the edge of its neighbour. */
const gap = 1;

export interface Album {
  pages: HTMLCanvasElement[];
  /** Keeps a part of the office. `paint` works as on the whole canvas, in pixels of the page. */
  keep(area: Area, paint: (ctx: Ctx) => void): Sprite;
}

/** Pictures that stand still, side by side: a canvas for each would cost more than the painting. */
export function newAlbum({ W, H }: OfficeLayout, ratio: number): Album {
  const [width, height] = [Math.ceil(W * ratio), Math.ceil(H * ratio)];
  let page = offscreenContext(width, height);
  const pages = [page.canvas];
  let [x, y, rowHeight] = [0, 0, 0];

  /** The next free place, from left to right, row by row. */
  function placeFor(w: number, h: number) {
    if (x + w > width) [x, y, rowHeight] = [0, y + rowHeight + gap, 0];
    if (y + h > height) {
      page = offscreenContext(width, height);
      pages.push(page.canvas);
      [x, y, rowHeight] = [0, 0, 0];
    }
    const place = { x, y, w, h };
    [x, rowHeight] = [x + w + gap, Math.max(rowHeight, h)];
    return place;
  }

  return {
    pages,
    keep([x0, y0, x1, y1], paint) {
      // Whole pixels of the screen: between them it would blur.
      const [left, top] = [Math.max(0, Math.floor(x0 * ratio)), Math.max(0, Math.floor(y0 * ratio))];
      const right = Math.min(width, Math.ceil(x1 * ratio));
      const bottom = Math.min(height, Math.ceil(y1 * ratio));
      const from = placeFor(Math.max(1, right - left), Math.max(1, bottom - top));
      const to = { x: left / ratio, y: top / ratio, w: from.w / ratio, h: from.h / ratio };
      page.save();
      page.setTransform(ratio, 0, 0, ratio, from.x - left, from.y - top);
      page.beginPath();
      page.rect(to.x, to.y, to.w, to.h);
      page.clip();
      paint(page);
      page.restore();
      return { canvas: page.canvas, from, to };
    },
  };
}

export const drawSprite = (ctx: Ctx, { canvas, from, to }: Sprite) =>
  ctx.drawImage(canvas, from.x, from.y, from.w, from.h, to.x, to.y, to.w, to.h);
