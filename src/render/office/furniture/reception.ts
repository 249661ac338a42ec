/*
 * Paints a reception counter in two sizes, a compact one fitted to the level and a long one with
 * fixed measures. Both build up from the floor shadow through body, seams, slab and stripe to the
 * greeting, and only then set a monitor, a bell and a plant on the slab, since later paint covers
 * earlier paint. The helpers for monitor, bell and greeting are shared, so a change there shows on
 * both.
 */
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines } from '../kit/palettes.ts';
import { drawPottedPlant, drawSimplePlant } from '../kit/plants.ts';
import type { ItemPainter } from '../kit/records.ts';
import {
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRoundRect,
  heightToY,
  obliqueY,
} from '../kit/shapes.ts';
import { fillCentredText, fitFont } from '../room/lettering.ts';
import { drawBlock, drawOnTop, shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * The slab, the bell and the plant follow this height, but drawMonitor has its heights written out
 * and must be moved by hand.
 */
const counterTop = 106;

function drawMonitor(ctx: Ctx, x: number) {
  const top = obliqueY(0, 128);
  drawMark(ctx, x + 12, 0, 110, 6, 5, '#3a3d46');
  drawMark(ctx, x + 8, 2, 107, 14, 1.6, '#3a3d46');
  fillRoundRect(ctx, x, top, 30, 20, 2, interior.soot);
  // Two canvas units below the top edge, turned back into a height because a mark is placed by
  // height; the 26 by 16 picture then keeps a border of 2 inside the 30 by 20 frame.
  drawMark(ctx, x + 2, 0, 128 - 2 / heightToY, 26, 16, '#5d86b0');
  fillPolygon(ctx, [x + 2, top + 2, x + 16, top + 2, x + 2, top + 15], 'rgba(255,255,255,0.18)');
}

function drawBell(ctx: Ctx, x: number) {
  const y = obliqueY(10, counterTop);
  fillEllipse(ctx, x, y, 7, 2.2, '#3a332e');
  ctx.beginPath();
  ctx.ellipse(x, y - 0.6, 6, 4.6, 0, Math.PI, 2 * Math.PI);
  ctx.fillStyle = interior.brass;
  ctx.fill();
  fillEllipse(ctx, x, y - 0.6, 6, 1.6, interior.brass);
  drawMark(ctx, x - 1, 10, counterTop + 8, 2, 3, interior.brass);
  fillEllipse(ctx, x - 2, y - 2.8, 1.6, 1, lines.edgeStrong);
}

function drawWelcome(ctx: Ctx, depth: number, height: number, size: number, room: number, color: string) {
  const welcome = translate('Добро пожаловать').toUpperCase();
  // Translations differ in length, so the font is fitted to the room before the text is centred.
  fitFont(ctx, welcome, size, room);
  fillCentredText(ctx, welcome, 0, obliqueY(depth, height), color);
}

export const reception: ItemPainter = (ctx, _random, { lvl }) => {
  const half = lvl === 5 ? 75 : 100;
  const [front, ink] = lvl === 5 ? ['#cf9f72', '#5a3b28'] : ['#ece4d6', '#6b4a35'];
  drawContactShadow(ctx, 8, 10, half + 10, 22);
  drawBlock(ctx, -half, half, -10, 24, 0, 100, front);
  shadeEnd(ctx, half, 24, 0, 100, 10);
  // Seams at a quarter, half and three quarters of the width: -50, 0 and 50 when half is 100.
  for (const share of [-0.5, 0, 0.5]) drawMark(ctx, share * half, 24, 100, 0.8, 100 * heightToY, 'rgba(70,40,30,0.1)');
  drawMark(ctx, -half, 24, 5, 2 * half, 5 * heightToY, 'rgba(50,30,22,0.45)');
  drawObliqueBox(ctx, -half - 4, half + 4, -14, 28, 100, counterTop, '#6e4c34', '#54382a');
  drawMark(ctx, -half - 4, 28, counterTop, 2 * half + 8, 1, lines.edgeFaint);
  drawMark(ctx, -half, 24, 97, 2 * half, 3, lines.wallShadow);
  drawMark(ctx, -half, 24, 46, 2 * half, 3, interior.player);
  // 17 stays free at each end, which leaves 116 at level 5 and 166 otherwise.
  drawWelcome(ctx, 24, 70, 12, 2 * half - 34, ink);

  drawMonitor(ctx, -30);
  drawBell(ctx, 30);
  drawOnTop(ctx, counterTop, () => drawPottedPlant(ctx, half - 22, 4, 0.5, 'cactus'));
};

/** The top office receives its guests across the whole middle of the wall. */
export function drawLongCounter(ctx: Ctx) {
  drawContactShadow(ctx, 8, 6, 140, 30);
  drawObliqueBox(ctx, -130, 130, -20, 30, 0, 100, '#efe8da', '#e1d8c9');
  shadeEnd(ctx, 130, 30, 0, 100, 12);
  for (const x of [-65, 0, 65]) drawMark(ctx, x, 30, 100, 0.8, 100 * heightToY, 'rgba(70,40,30,0.1)');
  drawMark(ctx, -130, 30, 5, 260, 5 * heightToY, 'rgba(50,30,22,0.4)');
  drawObliqueBox(ctx, -134, 134, -24, 34, 100, counterTop, '#94673f', '#6e4c34');
  drawMark(ctx, -134, 34, counterTop, 268, 1, lines.edge);
  drawMark(ctx, -130, 30, 97, 260, 3, lines.wallShadow);
  drawMark(ctx, -130, 30, 40, 260, 3, interior.player);
  drawWelcome(ctx, 30, 68, 13, 220, '#6b4a35');

  drawMonitor(ctx, -40);
  drawBell(ctx, 34);
  drawOnTop(ctx, counterTop, () => drawSimplePlant(ctx, 112, -8, 0.6, 1));
}
