/*
 * Paints the company's name in two forms: large letters straight on the wall with a small house
 * above them, and a board drawn in a box of `w` by `h` from its own corner. Both take their text
 * from one helper, cut it to a length of their own and let `fitFont` shrink it to the room there
 * is. `fitFont` leaves its font set on the canvas, so measuring and lettering have to come after
 * it.
 */
import { clamp, sum } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines, upperLevels } from '../kit/palettes.ts';
import type { DecorPainter, OfficeLayout } from '../kit/records.ts';
import { fillPolygon, fillRect, fillRoundRect } from '../kit/shapes.ts';
import { drawHangingShadow, wallY } from '../kit/wall-frames.ts';
import { nameSpan, nameWall } from '../plan/wall-features.ts';
import { fillCentredText, fitFont } from './lettering.ts';

type Ctx = CanvasRenderingContext2D;

/** A long name is cut; the word that stands for none is not. */
const companyName = ({ company }: OfficeLayout, longest: number) =>
  company ? String(company).slice(0, longest).trimEnd() : translate('Девелопер');

/** The company's name, large on the wall, from level 5 on. */
export function drawCompanySign(ctx: Ctx, layout: OfficeLayout) {
  const { lvl } = layout;
  const name = companyName(layout, 22);
  const y = wallY(190);
  const fullSize = lvl === 5 ? 24 : 30;
  const [start, end] = nameSpan(layout);
  const size = fitFont(ctx, name, fullSize, end - start);
  const width = ctx.measureText(name).width;
  // Centred over the name's own wall, then pushed inside the span so that half the width fits on
  // either side: with a span of 0 to 400 and a width of 300, the middle stays between 150 and 250.
  const middle = clamp(sum(nameWall(layout, 0)) / 2, start + width / 2, end - width / 2);
  if (lvl === 5) fillRoundRect(ctx, middle - width / 2 - 26, y - 26, width + 52, 52, 6, '#3f4d5a');

  // The house stands on the name without touching its letters.
  const [left, foot] = [middle - width / 2 - 2, y - 0.62 * size];
  const roof = [left, foot - 14, left + 14, foot - 28, left + 28, foot - 14];
  // Goes on from the right eave and runs back to the left, so roof and walls close into one
  // outline; in another order the polygon would cross itself.
  const walls = [left + 24, foot - 14, left + 24, foot, left + 4, foot, left + 4, foot - 14];
  fillPolygon(ctx, [...roof, ...walls], interior.player);

  fillCentredText(ctx, name, middle + 2, y + 3, 'rgba(0,0,0,0.25)');
  fillCentredText(ctx, name, middle, y, lvl === 6 ? '#f3e7d3' : upperLevels.signText);
  fillRect(ctx, middle - width / 2, y + 0.62 * size, 0.35 * width, 3, interior.player);
}

/** Painted by hand on a piece of plywood. */
const drawPlywoodSign: DecorPainter = (ctx, w, h, _random, layout) => {
  fillRect(ctx, 0, 0, w, h, '#d8b98d');
  for (const y of [4, 10, 16, 22, 28, 34]) fillRect(ctx, 0, y, w, 1, 'rgba(140,95,50,0.25)');
  ctx.save();
  ctx.translate(w / 2, h / 2 + 3);
  // Turned about the middle of the board, since the origin has just been moved there. The nails
  // come after the restore and stay straight.
  ctx.rotate(-0.04);
  const name = companyName(layout, 16);
  fitFont(ctx, name, 11, w - 20, (size) => `700 ${size}px 'Segoe UI', sans-serif`);
  ctx.textAlign = 'center';
  ctx.fillStyle = '#2b2522';
  ctx.fillText(name, 0, 0);
  fillRect(ctx, -0.35 * w, 4, 0.4 * w, 2, '#c4572b');
  ctx.restore();
  for (const x of [6, w - 6]) fillEllipse(ctx, x, 4, 1.6, 1.6, '#7d8286');
};

/** The small sign among the other things on the wall. */
export const drawNameBoard: DecorPainter = (ctx, w, h, random, layout) => {
  const { lvl } = layout;
  drawHangingShadow(ctx, 0, 0, w, h);
  if (lvl === 1) return drawPlywoodSign(ctx, w, h, random, layout);
  fillRoundRect(ctx, 0, 0, w, h, 4, lvl >= 4 ? interior.navy : interior.rust);
  fillRect(ctx, 2, 2, w - 4, 3, lines.edgeFaint);

  const ink = lvl >= 4 ? '#f3ede4' : upperLevels.signText;
  const top = h / 2 - 9;
  fillPolygon(ctx, [8, top + 9, 17, top, 26, top + 9], ink);
  fillRect(ctx, 11, top + 9, 12, 9, ink);

  const name = companyName(layout, 16);
  // The letters start at 32, so 42 less than the width leaves 10 free on the right.
  fitFont(ctx, name, 12, w - 42);
  ctx.save();
  ctx.textBaseline = 'middle';
  ctx.fillStyle = ink;
  ctx.fillText(name, 32, h / 2);
  ctx.restore();

  const screws = [
    [4, 4],
    [w - 4, 4],
    [4, h - 4],
    [w - 4, h - 4],
  ] as const;
  screws.forEach(([x, y], i) => {
    fillEllipse(ctx, x, y, 1.4, 1.4, i < 3 ? '#b9bec2' : '#9aa0a3');
  });
};
