/*
 * Paints the windows of the back wall and the town behind them. drawWindow lays down a rim, clips
 * to the glass and lets drawCityView fill it from far to near: sky, clouds, skyline, houses,
 * building site, ground and trees. Glare and blinds follow inside the same clip; frame, bars and
 * radiator come after it. Horizontal places count from the middle of the room, not of the window,
 * so that clouds and crane can run on behind the wall. radiatorUnder only computes and needs no
 * canvas.
 */
import { clamp, roundHalfUp } from '../../../base/numbers.ts';
import { makeRng, pickOne } from '../../../base/random.ts';
import { fillEllipse } from '../../common/canvas.ts';
import { interior, light, lines, outside } from '../kit/palettes.ts';
import type { OfficeLayout, OfficeWindow, WindowKind } from '../kit/records.ts';
import { fillPolygon, fillRect, fullTurn, strokeLine, strokePolyline, tintColor, verticalFade } from '../kit/shapes.ts';
import { wallY } from '../kit/wall-frames.ts';

type Ctx = CanvasRenderingContext2D;

/** The town stands lower than the office: its ground lies at this height of the wall. */
const horizon = wallY(120);

/**
 * What is seen through one window, in the space of the back wall. Every window of an office draws the same numbers, so
 * that skyline and crane go on from one to the next.
 */
function drawCityView(ctx: Ctx, layout: OfficeLayout, x0: number, x1: number, yTop: number, yBottom: number) {
  const random = makeRng(977 + layout.lvl);
  const [left, right] = [-layout.roomW / 2, layout.roomW / 2];
  const isSeen = (x: number, width: number) => x + width > x0 && x < x1;
  const [zenith, middle, haze] = outside.sky;
  fillRect(ctx, x0, yTop, x1 - x0, yBottom - yTop, verticalFade(ctx, yTop, yBottom, zenith, [0.65, middle], haze));

  drawClouds(ctx, left, right);

  for (let x = left; x < right; ) {
    const [width, height] = [30 + 60 * random(), 20 + 80 * random()];
    // Width and height are drawn before this test, so a building out of sight uses up as many
    // numbers as one in sight. The extra 200 carries it below the horizon, where the ground
    // painted later hides its lower end.
    if (isSeen(x, width)) fillRect(ctx, x, horizon - height, width, height + 200, outside.skyline);
    x += width + 8 * random();
  }

  // Has to stay ahead of the houses: their loop uses more or fewer numbers depending on what is
  // seen, and after it the crane would get another place in each window.
  const siteX = visibleSite(layout, left + layout.roomW * (0.3 + 0.4 * random()));

  for (let x = left; x < right; ) {
    const [width, height] = [40 + 70 * random(), 25 + 105 * random()];
    const color = pickOne(random, outside.houses);
    if (isSeen(x, width)) {
      const top = horizon - height;
      fillRect(ctx, x, top, width, height + 200, color);
      ctx.fillStyle = outside.panes;
      for (let y = top + 8; y < horizon + 60; y += 12) {
        // A house 40 wide gets three columns, at 6, 16 and 26; about three panes in ten are left
        // out.
        for (let pane = x + 6; pane < x + width - 6; pane += 10) if (random() < 0.7) ctx.fillRect(pane, y, 5, 6);
      }
      fillRect(ctx, x, top, 0.3 * width, height + 200, outside.shadedSide);
    }
    x += width + 6 + 30 * random();
  }

  drawBuildingSite(ctx, siteX);
  fillRect(ctx, x0, horizon + 30, x1 - x0, 300, outside.ground);
  // The trees stand 14 apart but reach 12 to either side, so they overlap and cover the upper edge
  // of the ground.
  for (let x = x0; x < x1; x += 14) {
    fillEllipse(ctx, x, horizon + 30, 12, 9, random() < 0.5 ? outside.trees : '#86927a');
  }
}

/** In sight of the nearest window: behind the wall nobody would see the town grow. */
function visibleSite({ wins = [] }: OfficeLayout, x: number): number {
  // At its scale of 0.48 the site reaches 70 * 0.48 = 33.6 to the left and 110 * 0.48 = 52.8 to
  // the right, so 36 and 55 keep it whole. In a window narrower than 91 the two limits would
  // cross; there the left one wins.
  const places = wins.map(([x0, x1]) => clamp(x, x0 + 36, Math.max(x0 + 36, x1 - 55)));
  // Of two places equally near, the earlier window keeps the site. An office without windows gets
  // x back unchanged.
  return places.reduce((best, place) => (Math.abs(place - x) < Math.abs(best - x) ? place : best), places[0] ?? x);
}

function drawClouds(ctx: Ctx, left: number, right: number) {
  ctx.beginPath();
  for (let x = left + 50, i = 0; x < right; x += 150, i++) {
    const y = horizon - 84 + 13 * (i % 3);
    for (const [across, up, rx, ry] of [
      [-15, 0, 15, 4.5],
      [0, -4, 13, 7],
      [14, 0, 16, 5],
    ] as const) {
      // Starts at the rightmost point, where the ellipse begins; otherwise a line would join it to
      // the one before.
      ctx.moveTo(x + across + rx, y + up);
      ctx.ellipse(x + across, y + up, rx, ry, 0, 0, fullTurn);
    }
  }
  ctx.fillStyle = 'rgba(255,255,255,0.5)';
  // One fill for the whole path: filled singly, the half-transparent ellipses would show brighter
  // where they overlap.
  ctx.fill();
}

/** A crane over a house of which six storeys stand in their scaffold. */
function drawBuildingSite(ctx: Ctx, x: number) {
  ctx.save();
  ctx.translate(x, horizon + 30);
  ctx.scale(0.48, 0.48);
  fillRect(ctx, 20, -150, 90, 150, '#e6dccb');
  for (let storey = 0; storey < 6; storey++) {
    // The sixth storey ends at -40 - 110 = -150, level with the top of the house.
    const y = -40 - 22 * storey;
    for (let opening = 27; opening < 100; opening += 21) fillRect(ctx, opening, y + 6, 13, 11, '#93a2ae');
    ctx.strokeStyle = 'rgba(110,90,70,0.6)';
    ctx.lineWidth = 1.5;
    ctx.strokeRect(20, y, 90, 22);
  }
  const { crane } = outside;
  fillRect(ctx, 0, -230, 4, 230, crane);
  fillRect(ctx, -70, -230, 150, 4, crane);
  fillRect(ctx, -70, -226, 18, 8, crane);
  strokePolyline(ctx, [-60, -230, 2, -250, 70, -230], crane, 1);
  strokeLine(ctx, 45, -226, 45, -180, crane, 1);
  fillRect(ctx, 0, -252, 4, 22, crane);
  ctx.restore();
}

/** How many panes stand side by side. */
function panesOf(kind: WindowKind, width: number): number {
  if (kind === 'small') return 2;
  // A ribbon 300 wide gives 300 / 80 = 3.75 and so four panes; a narrow one still gets two.
  return Math.max(2, roundHalfUp(width / (kind === 'full' ? 110 : 80)));
}

export function drawWindow(ctx: Ctx, layout: OfficeLayout, [x0, x1, sill, head, kind]: OfficeWindow) {
  const { lvl, T } = layout;
  const [top, bottom] = [wallY(head), wallY(sill)];
  const [w, h] = [x1 - x0, bottom - top];
  const isBroad = kind === 'ribbon' || kind === 'blinds';
  // The frame painted later covers 5 of these 6, or 3 at a full window, so a rim of 1 or 3 stays
  // in sight.
  fillRect(ctx, x0 - 6, top - 6, w + 12, h + 12, tintColor(T.wall, -0.18));

  ctx.save();
  ctx.beginPath();
  ctx.rect(x0, top, w, h);
  ctx.clip();
  drawCityView(ctx, layout, x0, x1, top, bottom);
  fillPolygon(ctx, [x0, top, x0 + 0.35 * w, top, x0, top + 0.6 * h], light.glare);
  if (kind === 'blinds') {
    for (let y = top; y < top + 0.4 * h; y += 5) fillRect(ctx, x0, y, w, 3.4, 'rgba(236,228,214,0.9)');
  }
  // The clip must end before the frame, which lies outside the glass and would be cut away.
  ctx.restore();

  const frame = lvl < 5 ? '#f1ece4' : interior.graphite;
  const t = kind === 'full' ? 3 : 5;
  fillRect(ctx, x0 - t, top - t, w + 2 * t, t, frame);
  fillRect(ctx, x0 - t, bottom, w + 2 * t, t, frame);
  fillRect(ctx, x0 - t, top, t, h, frame);
  fillRect(ctx, x1, top, t, h, frame);
  const panes = panesOf(kind, w);
  // Bars sit centred on the inner divisions only: four panes in a width of 300 put them at 75, 150
  // and 225.
  for (let i = 1; i < panes; i++) fillRect(ctx, x0 + (w * i) / panes - t / 2, top, t, h, frame);

  const radiator = radiatorUnder([x0, x1, sill, head, kind]);
  if (radiator) drawRadiator(ctx, radiator, lvl >= 5);
  if (isBroad) {
    fillRect(ctx, x0, top + 0.3 * h, w, 0.7 * t, frame);
    fillRect(ctx, x0 - 10, bottom + t, w + 20, 5, tintColor(T.wall, 0.4));
    fillRect(ctx, x0 - 10, bottom + t + 5, w + 20, 3, lines.wallShadow);
  }
  if (kind === 'full') fillRect(ctx, x0 - t, bottom + t, w + 2 * t, 3, tintColor(interior.graphite, 0.25));
}

interface Radiator {
  x: number;
  w: number;
  /** Of its upper edge above the floor. */
  height: number;
}

/** Where a window has one. */
export function radiatorUnder([x0, x1, sill, , kind]: OfficeWindow): Radiator | null {
  // A sill above 60 also keeps the height above 46, well over the foot at 24. A sill of 80 gives a
  // height of 66; from 92 on it stays at 78.
  if ((kind !== 'ribbon' && kind !== 'blinds') || sill <= 60) return null;
  return { x: x0 + 8, w: Math.min(x1 - x0 - 16, 150), height: Math.min(sill - 14, 78) };
}

function drawRadiator(ctx: Ctx, { x, w, height }: Radiator, isDark: boolean) {
  const [top, foot] = [wallY(height), wallY(24)];
  fillRect(ctx, x + 3, top + 3, w, foot - top, lines.wallShadow);
  fillRect(ctx, x, top, w, foot - top, isDark ? interior.gunmetal : interior.enamel);
  for (let fin = x + 4; fin < x + w - 2; fin += 6) fillRect(ctx, fin, top + 2, 2, foot - top - 4, 'rgba(0,0,0,0.09)');
  fillRect(ctx, x + w - 2, foot - 4, 8, 3, isDark ? interior.gunmetal : interior.enamelFront);
}
