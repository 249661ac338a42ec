import { fillEllipse } from '../../common/canvas.ts';
import { gone, interior, light, lines } from '../kit/palettes.ts';
import {
  drawMark,
  drawObliqueBox,
  fillPolygon,
  fillRect,
  fullTurn,
  heightToY,
  obliqueY,
  roundFade,
  tintColor,
} from '../kit/shapes.ts';

// Shapes that much of the furniture is made of. Places are in the frame of the thing, as everywhere here.

type Ctx = CanvasRenderingContext2D;

/** A box of one colour, lighter on top. Shares below 0 darken. */
export const drawBlock = (
  ctx: Ctx,
  x0: number,
  x1: number,
  dFar: number,
  dNear: number,
  hBottom: number,
  hTop: number,
  color: string,
  topShare = 0.15,
  frontShare = 0,
) =>
  drawObliqueBox(
    ctx,
    x0,
    x1,
    dFar,
    dNear,
    hBottom,
    hTop,
    tintColor(color, topShare),
    frontShare ? tintColor(color, frontShare) : color,
  );

/** The windows are on the left: the right end of a front lies in shade. */
export const shadeEnd = (ctx: Ctx, x1: number, depth: number, hBottom: number, hTop: number, width: number) =>
  drawMark(ctx, x1 - width, depth, hTop, width, (hTop - hBottom) * heightToY, 'rgba(70,40,30,0.1)');

/** Round and upright: a tin, a cup, a column. */
export function drawTin(
  ctx: Ctx,
  x: number,
  depth: number,
  r: number,
  hBottom: number,
  hTop: number,
  color: string,
  topColor = tintColor(color, 0.2),
) {
  const [top, foot, ry] = [obliqueY(depth, hTop), obliqueY(depth, hBottom), 0.3 * r];
  ctx.beginPath();
  ctx.ellipse(x, top, r, ry, 0, Math.PI, fullTurn);
  ctx.ellipse(x, foot, r, ry, 0, 0, Math.PI);
  ctx.fillStyle = color;
  ctx.fill();
  ctx.beginPath();
  ctx.moveTo(x + 0.35 * r, top);
  ctx.lineTo(x + r, top);
  ctx.ellipse(x, foot, r, ry, 0, 0, 0.38 * Math.PI);
  ctx.fillStyle = 'rgba(70,40,30,0.14)';
  ctx.fill();
  fillEllipse(ctx, x, top, r, ry, topColor);
}

/** Light around a lamp. */
export const drawGlow = (ctx: Ctx, x: number, y: number, r: number, color: string) =>
  fillRect(ctx, x - r, y - r, 2 * r, 2 * r, roundFade(ctx, x, y, 1, r, color, gone(color)));

/** A lamp on a pole, with a shade as wide as told below. */
export function drawFloorLamp(ctx: Ctx, x: number, depth: number, pole: number, width: number) {
  const shade = '#f0e2c0';
  const [low, high] = [obliqueY(depth, pole - 10), obliqueY(depth, pole + width / 2)];
  fillEllipse(ctx, x, obliqueY(depth, 0), 7, 2.4, '#2b2522');
  drawMark(ctx, x - 0.8, depth, pole, 1.6, pole * heightToY, '#2b2522');
  drawGlow(ctx, x, low + 8, 40, light.floorLampGlow);
  fillPolygon(ctx, [x - 6, high, x + 6, high, x + width / 2, low, x - width / 2, low], shade);
  fillPolygon(ctx, [x + 2, high, x + 6, high, x + width / 2, low, x + 0.18 * width, low], tintColor(shade, -0.08));
  fillRect(ctx, x - width / 2, low - 1.4, width, 1.4, light.strip);
}

/** Whatever `paint` puts on the floor stands on something of this height instead. */
export function drawOnTop(ctx: Ctx, height: number, paint: () => void) {
  ctx.save();
  ctx.translate(0, obliqueY(0, height));
  paint();
  ctx.restore();
}

/** A sheet with a few lines on it, turned a little where it lies. */
export function drawSheet(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  turn: number,
  color: string = interior.label,
) {
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(turn);
  fillRect(ctx, 0.8, 1, w, h, lines.wallShadow);
  fillRect(ctx, 0, 0, w, h, color);
  for (let line = 1; 3 * line < h - 1; line++) {
    fillRect(ctx, 0.14 * w, 3 * line, w * (line % 2 ? 0.7 : 0.5), 0.8, 'rgba(60,50,45,0.35)');
  }
  ctx.restore();
}
