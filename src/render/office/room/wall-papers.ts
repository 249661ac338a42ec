/*
 * Paints the papers and boards of the back wall, and supplies the frame that other wall pieces use
 * as well. A painter here starts with the origin at the upper left corner of its piece and draws
 * the shadow first, then the face, then what is on it. Many of the small parts have fixed sizes,
 * so they suit the widths listed in wallDecorWidths and do not stretch with `w`.
 */
import { cycle } from '../../../base/lookup.ts';
import { pickOne } from '../../../base/random.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { drawHardHat } from '../kit/hard-hat.ts';
import { interior, lines } from '../kit/palettes.ts';
import type { DecorPainter } from '../kit/records.ts';
import { fillPolygon, fillRect, strokePolyline } from '../kit/shapes.ts';
import { drawHangingShadow } from '../kit/wall-frames.ts';
import { fitFont } from './lettering.ts';

type Ctx = CanvasRenderingContext2D;

/** A board or sheet with its frame, `edge` wide, and its shadow. */
export function drawFramed(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  edge: number,
  frame: string,
  face: string,
) {
  // Here w and h measure the face alone. The frame is a larger rectangle under it, so a face 30
  // wide with an edge of 2 takes up 34.
  drawHangingShadow(ctx, x, y, w, h);
  fillRect(ctx, x - edge, y - edge, w + 2 * edge, h + 2 * edge, frame);
  fillRect(ctx, x, y, w, h, face);
}

/** Lines of writing too small to read. */
function drawWriting(ctx: Ctx, x: number, y: number, step: number, widths: readonly number[], color: string, h = 1) {
  // One line for each entry of `widths`, `step` apart.
  widths.forEach((width, i) => {
    fillRect(ctx, x, y + step * i, width, h, color);
  });
}

/**
 * The pin board reads one colour for each of its five notes by plain index, so this list must not
 * get shorter than that.
 */
const noteColors = ['#fbf6ea', '#f7e27a', '#bfe0f2', '#cfe3b8', '#f3b7a5'] as const;
const pinColors = ['#d13b2b', '#2b6fd1', '#29a35a'] as const;

export const drawPinBoard: DecorPainter = (ctx, w, h, random) => {
  drawFramed(ctx, 0, 0, w, h, 3, interior.shelfOak, '#c69c6d');
  // Specks, notes and pins draw from one generator in turn. One more call here would change all
  // the notes after it.
  for (let i = 0; i < 40; i++) {
    const [x, y] = [random() * w, random() * h];
    fillRect(ctx, x, y, 1.4, 1.4, 'rgba(110,70,35,0.35)');
  }
  for (let i = 0; i < 5; i++) {
    // Three notes in the upper row, two in the lower, each pushed off its place by less than 4
    // across and 3 down.
    const x = 6 + 28 * (i % 3) + 4 * random();
    const y = 4 + 26 * Math.floor(i / 3) + 3 * random();
    ctx.save();
    // Moves the origin to (10, 10) of the note and back, so that it turns about a point near its
    // middle, by at most 0.15 radians either way.
    ctx.translate(x + 10, y + 10);
    ctx.rotate(0.3 * (random() - 0.5));
    ctx.translate(-10, -10);
    fillRect(ctx, 1.2, 1.6, 20, 22, lines.wallShadow);
    fillRect(ctx, 0, 0, 20, 22, noteColors[i] as string);
    drawWriting(ctx, 3, 5, 5, [14, 11, 8], 'rgba(60,60,60,0.35)');
    fillEllipse(ctx, 10, 1, 2, 2, pickOne(random, pinColors));
    ctx.restore();
  }
};

export const drawSafetyPoster: DecorPainter = (ctx, w, h) => {
  drawHangingShadow(ctx, 0, 0, w, h);
  fillRect(ctx, 0, 0, w, h, interior.label);
  ctx.save();
  ctx.beginPath();
  ctx.rect(0, 0, w, 8);
  ctx.clip();
  // Slanted stripes, each with its foot 8 to the left of its top. The loop goes one stripe past
  // the width for that reason: at w = 46 the last, k = 6, starts at 48 above but covers 40 to 46
  // at the foot. The clip cuts the rest.
  for (let k = 0; 8 * k - 8 < w; k++) {
    fillPolygon(ctx, [8 * k, 0, 8 * k + 8, 0, 8 * k, 8, 8 * k - 8, 8], k % 2 ? '#2b2522' : '#f0c23a');
  }
  ctx.restore();
  // Needs the clip lifted, since the hat lies below the strip of 8.
  drawHardHat(ctx, w / 2, 30, interior.signal);
  fillRect(ctx, 6, 38, w - 12, 5, interior.rust);
  drawWriting(ctx, 6, 47, 4, [w - 12, w - 18], 'rgba(40,30,25,0.5)', 1.5);
};

export const drawCalendar: DecorPainter = (ctx, w, h) => {
  drawHangingShadow(ctx, 0, 0, w, h);
  fillRect(ctx, 0, 0, w, h, '#fbf8f2');
  fillRect(ctx, 0, 0, w, 9, interior.rust);
  for (let day = 0; day < 20; day++) {
    fillRect(ctx, 3 + 6 * (day % 5), 13 + 7 * Math.floor(day / 5), 3.5, 3.5, 'rgba(90,80,72,0.4)');
  }
  ctx.strokeStyle = '#d13b2b';
  ctx.lineWidth = 1;
  // Rings the third day of the second week: its square starts at (15, 20), one unit inside the
  // ring.
  ctx.strokeRect(14, 19, 6, 6);
};

const stickyColors = ['#f7e27a', '#f3b7a5', '#bfe0f2', '#cfe3b8', '#f7e27a', '#f3b7a5'] as const;
const markerColors = ['#c4572b', '#2d5d8e', '#29a35a'] as const;

/** The plan of a flat, and what is still to be done. */
export const drawPlanBoard: DecorPainter = (ctx, w, h) => {
  drawFramed(ctx, 0, 0, w, h, 3, '#b9bec2', interior.label);
  // A sheen on the board, laid down before the drawing so that it does not pale the ink.
  fillPolygon(ctx, [0.5 * w, 0, 0.75 * w, 0, 0.45 * w, h, 0.2 * w, h], 'rgba(255,255,255,0.5)');

  const [planW, planH] = [0.55 * w, h - 16];
  // Turns shares of the flat into board units with a margin of 8: the share 1 in height lands at h
  // - 8.
  const at = (x: number, y: number) => [8 + x * planW, 8 + y * planH] as const;
  const ink = '#2d5d8e';
  strokePolyline(ctx, [...at(0, 0), ...at(1, 0), ...at(1, 1), ...at(0, 1), ...at(0, 0)], ink, 1.3);
  strokePolyline(ctx, [...at(0.4, 0), ...at(0.4, 0.55)], ink, 1.3);
  strokePolyline(ctx, [...at(0, 0.55), ...at(1, 0.55)], ink, 1.3);
  strokePolyline(ctx, [...at(0.7, 0.55), ...at(0.7, 1)], ink, 1.3);
  ctx.beginPath();
  ctx.arc(...at(0.4, 0.55), 7, -Math.PI / 2, 0);
  ctx.strokeStyle = '#c4572b';
  ctx.stroke();
  const area = translate('54 м²');
  // The text starts at x = 12, so this limit ends 2 units before the inner wall. At w = 132 the
  // wall is at about 37 and the limit at about 35. A translation may be longer than the original,
  // hence the fitting.
  fitFont(ctx, area, 7.5, 0.4 * planW - 6);
  ctx.fillStyle = ink;
  ctx.fillText(area, 12, 18);

  stickyColors.forEach((color, i) => {
    // Two columns and three rows, right of the plan: at w = 132 the plan ends at about 81 and the
    // notes begin at about 84.
    const [x, y] = [0.64 * w + 20 * (i % 2), 6 + 20 * Math.floor(i / 2)];
    fillRect(ctx, x, y, 16, 15, color);
    fillRect(ctx, x, y + 13, 16, 2, 'rgba(0,0,0,0.08)');
    drawWriting(ctx, x + 3, y + 5, 3, [10, 7], 'rgba(60,60,60,0.35)');
  });

  // The tray hangs below the frame, which takes the 3 units under the board; the markers rest on
  // its upper edge.
  fillRect(ctx, 10, h + 3, w - 20, 3, '#9aa0a3');
  markerColors.forEach((color, i) => {
    fillRect(ctx, cycle([20, 34, 46], i), h + 0.8, 10, 2.4, color);
  });
};

export const drawCertificates: DecorPainter = (ctx, _w, h, _random, { lvl }) => {
  for (let i = 0; i < 2; i++) {
    // The second hangs a little lower.
    const [x, y] = [36 * i, 0.85 * 8 * i];
    // Two sheets of 30 with a pitch of 36 fill exactly the 66 listed for diplomas; `w` is not
    // used.
    drawFramed(ctx, x, y, 30, h, 2, lvl >= 5 ? '#2a2c30' : interior.shelfOak, '#fbf6ea');
    const ink = 'rgba(60,50,40,0.45)';
    fillRect(ctx, x + 5, y + 6, 20, 2, ink);
    drawWriting(ctx, x + 5, y + 12, 4, [20, 17, 14], ink);
    fillEllipse(ctx, x + 22, y + h - 7, 4, 4, '#c4572b');
  }
};
