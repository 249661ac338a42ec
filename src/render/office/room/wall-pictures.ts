/*
 * Paints the screen and the two framed pictures of the back wall. Each painter starts at the upper
 * left corner of its piece and builds it up in layers. The pictures themselves know nothing of
 * frames or lamps: `framed` wraps them, so both get the same surround for the level of the office.
 * Nothing here draws on `random`, so the result depends only on size and layout.
 */
import { fillEllipse } from '../../common/canvas.ts';
import { gone, interior, pictures } from '../kit/palettes.ts';
import type { DecorPainter } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect, strokePolyline, verticalFade } from '../kit/shapes.ts';
import { drawHangingShadow } from '../kit/wall-frames.ts';
import { drawFramed } from './wall-papers.ts';

const figureColors = ['#58e07a', '#f2b84b', '#5ab0ff'] as const;

/** The company's figures on a screen. */
export const drawDashboard: DecorPainter = (ctx, w, h) => {
  drawHangingShadow(ctx, 0, 0, w, h);
  fillRoundRect(ctx, -3, -3, w + 6, h + 6, 3, interior.soot);
  fillRect(ctx, 0, 0, w, h, interior.dashboard);
  fillRect(ctx, 0, 0, w, 8, '#2a3846');
  fillRect(ctx, 3, 2.5, 3, 3, interior.player);
  fillRect(ctx, 9, 3, 26, 2, 'rgba(255,255,255,0.55)');

  figureColors.forEach((color, i) => {
    const x = 4 + 22 * i;
    fillRect(ctx, x, 11, 19, 13, '#2a3846');
    fillRect(ctx, x + 2, 13, 10, 3, color);
    // The share filled differs by tile: 10.5, 7.5 and 12.75 of 15 units.
    fillRect(ctx, x + 2, 19, 15 * ([0.7, 0.5, 0.85][i] as number), 2, 'rgba(255,255,255,0.35)');
  });

  const [chartW, chartH] = [0.55 * w, h - 32];
  // Seven points spread evenly over chartW. The shares count downward, so the fall from 0.8 to 0.2
  // is a rising curve.
  const curve = [0.8, 0.65, 0.7, 0.45, 0.5, 0.3, 0.2].flatMap((y, i) => [4 + (chartW * i) / 6, 28 + chartH * y]);
  // Adds the two corners on the base line to close the area under the curve. That line is h - 4,
  // where the bars stand too.
  fillPolygon(ctx, [4, 28 + chartH, ...curve, 4 + chartW, 28 + chartH], 'rgba(90,176,255,0.25)');
  strokePolyline(ctx, curve, '#5ab0ff', 1.4);
  for (let i = 0; i < 5; i++) {
    // Fixed, uneven heights: 0.3, 0.67, 0.44, 0.81 and 0.58 of the chart.
    const height = chartH * (0.3 + ((37 * i) % 60) / 100);
    fillRect(ctx, 0.62 * w + 8 * i, h - 4 - height, 5, height, i === 4 ? interior.player : figureColors[0]);
  }
  fillPolygon(ctx, [0, 0, 0.4 * w, 0, 0, 0.8 * h], 'rgba(255,255,255,0.06)');
  // Sits in the lower rim of the casing, which reaches 3 below the screen.
  fillEllipse(ctx, w - 4, h + 1.5, 1, 1, '#58e07a');
};

const abstract: DecorPainter = (ctx, w, h) => {
  fillRect(ctx, 0, 0, w, h, pictures.canvas);
  fillEllipse(ctx, 0.68 * w, 0.38 * h, 0.24 * h, 0.24 * h, pictures.disc);
  fillRect(ctx, 0.08 * w, 0.55 * h, 0.5 * w, 0.35 * h, '#34506b');
  // Overlaps the block painted before it, so their order decides which is in front.
  fillRect(ctx, 0.4 * w, 0.2 * h, 0.12 * w, 0.7 * h, pictures.bar);
  ctx.beginPath();
  ctx.moveTo(0.1 * w, 0.3 * h);
  ctx.bezierCurveTo(0.4 * w, 0.05 * h, 0.6 * w, 0.9 * h, 0.92 * w, 0.7 * h);
  ctx.strokeStyle = '#2b2522';
  ctx.lineWidth = 2;
  ctx.stroke();
};

const landscape: DecorPainter = (ctx, w, h) => {
  fillRect(ctx, 0, 0, w, h, verticalFade(ctx, 0, h, ...pictures.sky));
  // Pairs of x and y, both as shares; even places are scaled by w, odd ones by h. The first and
  // last pairs are the lower corners, which close the shape.
  const hills = [0, 1, 0.3, 0.45, 0.55, 0.75, 0.8, 0.35, 1, 0.6, 1, 1];
  fillPolygon(
    ctx,
    hills.map((share, i) => share * (i % 2 ? h : w)),
    pictures.hills,
  );
  fillEllipse(ctx, 0.75 * w, 0.2 * h, 5, 5, pictures.sun);
};

const pictureLight = 'rgba(255,240,205,0.3)';

/** Framed, and from level 6 with a lamp of its own. */
const framed =
  (paint: DecorPainter): DecorPainter =>
  (ctx, w, h, random, layout) => {
    const { lvl } = layout;
    // Has to come before `paint`, since it fills the whole face.
    drawFramed(ctx, 0, 0, w, h, 3, lvl === 7 ? interior.brass : '#2a2c30', pictures.canvas);
    paint(ctx, w, h, random, layout);
    if (lvl < 6) return;
    // Light falls from just above the frame and widens to 0.6 of the width. It goes over picture
    // and frame alike, and the lamp is painted on top of it.
    const glow = ctx.createRadialGradient(w / 2, -6, 2, w / 2, 10, 0.6 * w);
    glow.addColorStop(0, pictureLight);
    glow.addColorStop(1, gone(pictureLight));
    fillRect(ctx, -10, -10, w + 20, 0.8 * h, glow);
    fillRoundRect(ctx, w / 2 - 14, -12, 28, 4, 1, interior.brass);
  };

/**
 * Wrapped once on loading; the level is read at each call, so one painter serves all offices.
 */
export const drawAbstract = framed(abstract);
export const drawLandscape = framed(landscape);
