/*
 * Draws a framed board on the back wall with one of four pictures on it. drawWallBoard paints the
 * frame, moves the origin to the corner of the board and calls the painter listed for its kind.
 * The painters work from (0, 0) to (w, h), mostly in shares of that size, so they fit boards of
 * different sizes.
 */
import { cycle } from '../../../base/lookup.ts';
import type { Rng } from '../../../base/random.ts';
import { interior } from '../kit/palettes.ts';
import type { BoardKind } from '../kit/records.ts';
import { fillRect, strokeLine, strokePolyline, verticalFade } from '../kit/shapes.ts';
import { drawFramed } from './wall-papers.ts';

type Ctx = CanvasRenderingContext2D;
/**
 * A painter does not clip, so it has to keep within w and h by itself. It may ignore `random`, as
 * all but the chart do.
 */
type BoardPainter = (ctx: Ctx, w: number, h: number, random: Rng) => void;

const chalk = 'rgba(230,240,255,0.75)';

/** A house of five storeys, seen from the street. */
const blueprint: BoardPainter = (ctx, w, h) => {
  fillRect(ctx, 0, 0, w, h, '#2f5a86');
  ctx.strokeStyle = chalk;
  ctx.lineWidth = 1.2;
  // Storeys share their edges: five of 0.13 * h from 0.2 * h down end at 0.85 * h.
  for (let i = 0; i < 5; i++) ctx.strokeRect(0.2 * w, 0.2 * h + 0.13 * h * i, 0.6 * w, 0.13 * h);
  strokePolyline(ctx, [0.2 * w - 4, 0.2 * h, 0.5 * w, 0.08 * h, 0.8 * w + 4, 0.2 * h], chalk, 1.2);
  fillRect(ctx, 4, h - 8, 0.4 * w, 2, 'rgba(230,240,255,0.6)');
};

const plan: BoardPainter = (ctx, w, h) => {
  fillRect(ctx, 0, 0, w, h, '#efe8da');
  const ink = '#4a4038';
  ctx.strokeStyle = ink;
  ctx.lineWidth = 1.6;
  ctx.strokeRect(6, 6, w - 12, h - 12);
  strokeLine(ctx, 0.45 * w, 6, 0.45 * w, 0.6 * h, ink, 1);
  strokeLine(ctx, 6, 0.55 * h, w - 6, 0.55 * h, ink, 1);
  strokeLine(ctx, 0.7 * w, 0.55 * h, 0.7 * w, h - 6, ink, 1);
  ctx.beginPath();
  // A quarter circle from straight up to the right, centred on the lower end of the upright wall:
  // the swing of a door.
  ctx.arc(0.45 * w, 0.6 * h, 8, -Math.PI / 2, 0);
  ctx.strokeStyle = interior.rust;
  ctx.stroke();
};

const skyline: BoardPainter = (ctx, w, h) => {
  fillRect(ctx, 0, 0, w, h, verticalFade(ctx, 0, h, '#a9c8dc', '#e8dcc6'));
  // Left edge, top and width as shares. The height (1 - y) * h carries each tower down to the
  // lower edge.
  for (const [x, y, width] of [
    [0.15, 0.3, 0.22],
    [0.45, 0.15, 0.25],
    [0.74, 0.45, 0.18],
  ] as const)
    fillRect(ctx, x * w, y * h, width * w, (1 - y) * h, '#5a7286');
  for (let i = 0; i < 12; i++) {
    // Three columns and four rows, all on the middle tower: they span 0.47 to 0.65 of the width,
    // the tower 0.45 to 0.7.
    const [x, y] = [0.47 + 0.07 * (i % 3), 0.2 + 0.15 * Math.floor(i / 3)];
    fillRect(ctx, x * w, y * h, 0.04 * w, 0.06 * h, '#f6e2ae');
  }
};

const barColors = ['#c4572b', '#e0a84a', '#5f8f80', '#4b6a8a'] as const;

const chart: BoardPainter = (ctx, w, h, random) => {
  fillRect(ctx, 0, 0, w, h, interior.label);
  // Leaves 8 at both sides: w = 116 gives steps of 20 and bars of 16.
  const step = (w - 16) / 5;
  for (let i = 0; i < 5; i++) {
    const height = h * (0.2 + 0.55 * random());
    fillRect(ctx, 8 + i * step, h - 6 - height, step - 4, height, cycle(barColors, i));
  }
};

const boards: Readonly<Record<BoardKind, BoardPainter>> = { blueprint, plan, photo: skyline, chart };

/** A framed board on the back wall, its upper left corner at (x, y). */
export function drawWallBoard(
  ctx: Ctx,
  x: number,
  y: number,
  width: number,
  height: number,
  kind: BoardKind,
  random: Rng,
) {
  // Comes before the translate because it takes x and y in the caller's space.
  drawFramed(ctx, x, y, width, height, 3, interior.shelfOak, interior.label);
  ctx.save();
  ctx.translate(x, y);
  boards[kind](ctx, width, height, random);
  ctx.restore();
}
