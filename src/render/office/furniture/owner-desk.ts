/*
 * Paints the owner's workplace on a 2D canvas, from back to front. Nothing is sorted by depth:
 * drawOwnerDesk calls the chair, the worker, the desk and then the things on it, and each later
 * call covers what it overlaps. The level picks the furniture, with a folding table and a laptop
 * at 1, a wooden desk and a monitor otherwise, and more or richer things as it rises.
 */
import { translate } from '../../../i18n/translate.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines, woodColors } from '../kit/palettes.ts';
import type { OfficeLayout, SeatedOptions } from '../kit/records.ts';
import {
  depthToY,
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRoundRect,
  heightToY,
  obliqueY,
  strokeLine,
  tintColor,
} from '../kit/shapes.ts';
import { ownerLook } from '../people/look.ts';
import { drawSeatedWorker } from '../people/seated.ts';
import { fillCentredText, signFont } from '../room/lettering.ts';
import { drawDeskClutter } from './desk-clutter.ts';
import { drawMonitorBack } from './screens.ts';
import { shadeEnd } from './solids.ts';

type Ctx = CanvasRenderingContext2D;

/**
 * The desk's far edge is at -34 or -36, so the owner sits behind it. The chair has its own -62
 * written out in drawChair; move both together or the owner leaves the seat.
 */
const seatDepth = -60;

function drawChair(ctx: Ctx, color: string, isExecutive: boolean) {
  // The height counts up from the floor; the length is drawn straight down the canvas from there
  // and is not scaled.
  const [height, length] = isExecutive ? [138, 74] : [120, 58];
  const top = obliqueY(-62, height);
  drawMark(ctx, -2.5, -62, 44, 5, 36, interior.graphite);
  fillEllipse(ctx, 0, obliqueY(-62, 0), 22, 7, interior.graphite);
  fillRoundRect(ctx, -23, top, 46, length, 9, color);
  fillRoundRect(ctx, -19, top + 3, 38, 5, 2.5, tintColor(color, 0.25));
  if (!isExecutive) return;
  for (const x of [-12, 0, 12]) fillEllipse(ctx, x, obliqueY(-62, 108), 1.3, 1.3, tintColor(color, -0.3));
}

function drawFoldingTable(ctx: Ctx, front: string) {
  const steel = '#8a8f94';
  // Each leg gains 4 to the right on its way up, so the feet at -70 and 66 meet the table top at
  // -66 and 70.
  for (const x of [-70, 66]) {
    for (const depth of [-30, 30]) {
      strokeLine(ctx, x, obliqueY(depth, 0), x + 4, obliqueY(depth, 72), steel, 2.4);
    }
  }
  drawObliqueBox(ctx, -76, 76, -34, 34, 72, 76, '#e2ddd4', front);
  drawMark(ctx, -76, -34, 76, 152, 1, lines.edge);
}

function drawPedestal(ctx: Ctx, x0: number, x1: number, wood: string, handle: string) {
  drawObliqueBox(ctx, x0, x1, -30, 30, 0, 72, tintColor(wood, 0.06), wood);
  shadeEnd(ctx, x1, 30, 0, 72, 4);
  for (let drawer = 0; drawer < 3; drawer++) {
    const top = 70 - 23 * drawer;
    if (drawer > 0) drawMark(ctx, x0, 30, top, x1 - x0, 1, 'rgba(20,10,5,0.35)');
    drawMark(ctx, (x0 + x1) / 2 - 4, 30, top - 7, 8, 2, handle);
  }
}

function drawWoodenDesk(ctx: Ctx, [top, body, edge]: readonly string[], isExecutive: boolean) {
  const handle = isExecutive ? interior.brass : '#e8dcc6';
  drawObliqueBox(ctx, -48, 48, 24, 28, 14, 72, null, tintColor(body as string, -0.12));
  drawPedestal(ctx, -80, -48, body as string, handle);
  drawPedestal(ctx, 48, 80, body as string, handle);
  drawMark(ctx, -80, 30, 72, 160, 3, 'rgba(20,10,5,0.28)');
  drawObliqueBox(ctx, -86, 86, -36, 36, 72, 79, top as string, edge as string);
  drawMark(ctx, -86, -36, 79, 172, 1.2, lines.edgeFaint);
  // Marks take their size in canvas units, so a pad 26 deep must be scaled here; it covers depths
  // -10 to 16.
  if (isExecutive) drawMark(ctx, -60, -10, 79, 70, 26 * depthToY, '#2a2626');
}

function drawLaptop(ctx: Ctx) {
  drawObliqueBox(ctx, 14, 46, -16, -13, 78, 100, '#4a4d52', '#5a5e66');
  drawMark(ctx, 11, -13, 78, 38, 2, '#8a8f94');
  fillEllipse(ctx, 30, obliqueY(-13, 89), 2, 2, '#c8ccd0');
}

/** Who sits here, for visitors. */
function drawNameplate(ctx: Ctx, lvl: number) {
  const [top, front, ink] = lvl >= 5 ? ['#d9c08a', interior.brass, '#3a2a1a'] : [interior.label, '#d8d0c3', '#5a4638'];
  drawObliqueBox(ctx, -24, 24, 27, 33, 79, 87, top, front);
  const text = translate(lvl === 1 ? 'Основатель' : 'Директор').toUpperCase();
  ctx.font = signFont(6);
  fillCentredText(ctx, text, 0, obliqueY(33, 83) + 0.4, ink);
}

function drawPennant(ctx: Ctx) {
  const at = (x: number, height: number) => [x, obliqueY(-20, height)] as const;
  // The pole hangs down 33 from its tip at 112 and so ends on the desk top at 79.
  drawMark(ctx, 73.4, -20, 112, 1.2, 33 * heightToY, '#8a8f94');
  fillPolygon(ctx, [...at(74.6, 112), ...at(92, 106), ...at(74.6, 100)], interior.player);
}

/** The owner at work: chair, owner, desk and all on it. */
export function drawOwnerDesk(ctx: Ctx, { lvl, T }: OfficeLayout, options: SeatedOptions) {
  const isExecutive = lvl >= 5;
  const wood = woodColors(lvl);
  drawChair(ctx, isExecutive ? '#3b2a22' : T.chair, isExecutive);
  // The call below is given no place, so the origin moves to the seat first; without the restore
  // the desk would shift too.
  ctx.save();
  ctx.translate(0, seatDepth * depthToY);
  drawSeatedWorker(ctx, ownerLook, options);
  ctx.restore();

  if (lvl === 1) drawFoldingTable(ctx, wood[1]);
  else drawWoodenDesk(ctx, wood, isExecutive);
  if (lvl === 1) drawLaptop(ctx);
  else drawMonitorBack(ctx, 34, -8, T);
  if (lvl >= 4) drawMonitorBack(ctx, -26, -14, T);

  // Fixed numbers instead of a random source keep the clutter the same at every repaint.
  if (lvl >= 2) drawDeskClutter(ctx, 'lamp', -70, -18, () => 0.5);
  drawDeskClutter(ctx, 'papers', -40, 14, () => 0.3);
  if (lvl >= 3) drawObliqueBox(ctx, 54, 68, 4, 14, 79, 82, '#d9c08a', '#a98a4a');
  drawDeskClutter(ctx, 'mug', 62, 16, () => 0.1);
  drawNameplate(ctx, lvl);
  if (lvl >= 6) drawPennant(ctx);
}
