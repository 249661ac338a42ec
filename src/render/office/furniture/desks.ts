import { makeRng, pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, lines } from '../kit/palettes.ts';
import type { DeskIsland, DeskSeat, LevelTheme, ScreenRects } from '../kit/records.ts';
import {
  depthToY,
  drawContactShadow,
  drawMark,
  drawObliqueBox,
  fillRect,
  fillRoundRect,
  heightToY,
  obliqueY,
  tintColor,
} from '../kit/shapes.ts';
import { clutterKinds } from '../plan/department-looks.ts';
import { deskColW, seatOffset } from '../plan/layout.ts';
import { drawDeskClutter } from './desk-clutter.ts';
import { drawMonitorBack, drawMonitorFront } from './screens.ts';

// An island is painted in three layers around its middle on the floor. Far people sit between the first and the second,
// near ones between the second and the third.

type Ctx = CanvasRenderingContext2D;

const deskHeight = 76;

/** Whatever stands on the floor at a seat, around it. */
function atSeat(ctx: Ctx, x: number, depth: number, paint: () => void) {
  ctx.save();
  ctx.translate(x, depth * depthToY);
  paint();
  ctx.restore();
}

/** `front`: with the cushion toward the viewer. */
function drawDeskChair(ctx: Ctx, { chair }: LevelTheme, d: number, front: boolean) {
  if (front) {
    const top = obliqueY(d, 98);
    fillRoundRect(ctx, -18, top, 36, 52, 7, chair);
    fillRoundRect(ctx, -15, top + 2, 30, 46, 6, tintColor(chair, 0.18));
    return;
  }
  const foot = obliqueY(d - 10, 0);
  drawMark(ctx, -2.5, d - 12, 44, 5, 36, interior.graphite);
  fillEllipse(ctx, 0, foot, 21, 6.5, interior.graphite);
  for (const x of [-19, -9, 9, 19]) fillEllipse(ctx, x, foot + (Math.abs(x) < 10 ? 5 : 1), 2.6, 2.2, '#1d1e20');
  const top = obliqueY(d, 94);
  fillRoundRect(ctx, -18, top, 36, 52, 7, chair);
  fillRoundRect(ctx, 12, top + 4, 5, 44, 2.5, tintColor(chair, -0.25));
  fillRoundRect(ctx, -16, top + 1.6, 32, 4, 2, tintColor(chair, 0.18));
}

function drawKeyboard(ctx: Ctx, x0: number, x1: number, dFar: number, dNear: number) {
  drawObliqueBox(ctx, x0, x1, dFar, dNear, deskHeight, deskHeight + 2, interior.enamel, '#c9c2b6');
  for (const row of [0.2, 0.46, 0.72]) {
    drawMark(ctx, x0 + 2, dFar + row * (dNear - dFar), deskHeight + 2, 22, 0.9, 'rgba(70,60,55,0.3)');
  }
}

function drawWasteBin(ctx: Ctx, x: number, lvl: number) {
  const color = lvl >= 5 ? interior.gunmetal : '#8a9096';
  const [foot, top] = [obliqueY(26, 0), obliqueY(26, 26)];
  fillEllipse(ctx, x + 2, foot, 10, 3.4, 'rgba(40,25,15,0.2)');
  fillRoundRect(ctx, x - 7, top, 14, foot - top + 1.4, 1.6, tintColor(color, -0.15));
  fillRect(ctx, x - 7, top, 8, foot - top, color);
  fillEllipse(ctx, x, top, 7, 2.6, tintColor(color, -0.4));
  fillRect(ctx, x - 2.4, top - 3.6, 5, 5, interior.label);
}

function drawLegs(ctx: Ctx, { cols, w }: DeskIsland, leg: string) {
  const x0 = -w / 2;
  const draw = (x: number, depth: number, width: number, color: string) =>
    drawMark(ctx, x, depth, 74, width, 74 * heightToY, color);
  for (const x of [x0 + 8, w / 2 - 12]) draw(x, -30, 4, tintColor(leg, -0.25));
  for (let i = 2; i < cols; i += 2) draw(x0 + 5 + deskColW * i, 38, 4, leg);
  for (const x of [x0 + 3, w / 2 - 8]) draw(x, 38, 5, leg);
}

/** Desks, and the chairs and keyboards on their far side. */
export function drawDeskIsland(ctx: Ctx, island: DeskIsland, theme: LevelTheme, lvl: number) {
  const { cols, w, seats } = island;
  const x0 = -w / 2;
  const farSeats = seats.filter(({ back }) => back);
  for (const { lx } of farSeats) {
    atSeat(ctx, lx - 4, -seatOffset, () => drawDeskChair(ctx, theme, -20, true));
  }
  drawContactShadow(ctx, 10, 6, 0.62 * w, 34, 0.26);
  // Close to the desk: people pass beside it.
  drawWasteBin(ctx, w / 2 + 9, lvl);
  drawLegs(ctx, island, theme.leg);
  drawObliqueBox(ctx, x0 + 10, w / 2 - 10, 30, 34, 18, 74, null, theme.panel);
  drawMark(ctx, x0 + 10, 34, 72, w - 20, 3, 'rgba(40,25,15,0.3)');

  drawObliqueBox(ctx, x0, w / 2, -40, 40, 72, deskHeight, theme.deskTop, theme.desk);
  drawMark(ctx, x0, -40, deskHeight, w, 1.2, lines.edgeFaint);
  drawMark(ctx, x0, 0, deskHeight, w, 1, lines.seam);
  for (let i = 1; i < cols; i++) {
    drawMark(ctx, x0 + 5 + deskColW * i - 0.5, -40, deskHeight, 1, 80 * depthToY, lines.seam);
  }
  for (const { lx } of farSeats) {
    drawKeyboard(ctx, lx - 18, lx + 8, -34, -24);
    fillEllipse(ctx, lx + 22, obliqueY(-28, deskHeight + 1), 3, 1.8, '#c9c2b6');
  }
}

/** Two kinds are drawn for every seat, though a near one shows the first alone: the next seat goes on from there. */
function drawSeatClutter(ctx: Ctx, { back, lx }: DeskSeat, random: () => number) {
  const [first, second] = [pickOne(random, clutterKinds), pickOne(random, clutterKinds)];
  if (!back) return drawDeskClutter(ctx, first, lx + 40, 22, random);
  drawDeskClutter(ctx, first, lx - 34, -22, random);
  if (random() < 0.5) drawDeskClutter(ctx, second, lx + 40, -30, random);
}

/** All that stands on the desks. `screens` learns where the near monitors are, in the island's frame. */
export function drawSeat(ctx: Ctx, island: DeskIsland, theme: LevelTheme, lvl: number, screens: ScreenRects) {
  const random = makeRng(7 * island.X + 3 * island.D + 11);
  for (const { lx, back } of island.seats) if (back) drawMonitorBack(ctx, lx + 16, -12, theme);
  for (const { lx, back, idx } of island.seats) {
    if (back) continue;
    screens[idx] = drawMonitorFront(ctx, lx + 14, 14, theme);
    if (lvl >= 5 && idx % 3 === 0) screens[`${idx}:2`] = drawMonitorFront(ctx, lx - 32, 16, theme);
    drawKeyboard(ctx, lx - 22, lx + 6, 22, 30);
  }
  for (const seat of island.seats) drawSeatClutter(ctx, seat, random);
}

/** The chairs of the near side, before the people on them. */
export function drawFrontChairBacks(ctx: Ctx, { seats }: DeskIsland, theme: LevelTheme) {
  for (const { lx, back } of seats) {
    if (!back) atSeat(ctx, lx - 8, seatOffset, () => drawDeskChair(ctx, theme, 22, false));
  }
}
