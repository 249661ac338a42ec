import { mixColor } from '../../../base/colors.ts';
import { fillEllipse, roundRectPath } from '../../common/canvas.ts';

// Everything is painted around an anchor: the caller has moved the origin there and scaled by the depth. Inside, a
// point `x` across, `depth` toward the viewer and `height` above the floor lies at (x, obliqueY(depth, height)).

export const depthToY = 0.5;
export const heightToY = 0.85;
/** Scale at the back wall; 1 at the front edge of the floor. */
export const farScale = 0.86;
export const wallH = 258;
export const fullTurn = 2 * Math.PI;

export const obliqueY = (depth: number, height: number) => depth * depthToY - height * heightToY;

type Ctx = CanvasRenderingContext2D;
export type Fill = string | CanvasGradient;

const light = '#fffaf2';
// A warm red-brown: skin and blond hair would turn grey with a neutral one.
const dark = '#341a1e';

const tints = new Map<string, string>();
const mostTints = 4000;

/** Toward the light for a positive share, toward the dark for a negative one. Takes and gives six-digit colours. */
export function tintColor(color: string, share: number): string {
  const key = `${color}|${share}`;
  const known = tints.get(key);
  if (known !== undefined) return known;
  if (tints.size > mostTints) tints.clear();
  const tint = mixColor(color, share < 0 ? dark : light, Math.abs(share));
  tints.set(key, tint);
  return tint;
}

export function fillRect(ctx: Ctx, x: number, y: number, w: number, h: number, color: Fill) {
  ctx.fillStyle = color;
  ctx.fillRect(x, y, w, h);
}

/** A flat mark on a thing (strip, seam, handle, label), its upper edge at a height. `w` and `h` as on the canvas. */
export const drawMark = (ctx: Ctx, x: number, depth: number, height: number, w: number, h: number, color: Fill) =>
  fillRect(ctx, x, obliqueY(depth, height), w, h, color);

export function fillRoundRect(ctx: Ctx, x: number, y: number, w: number, h: number, r: number, color: Fill) {
  roundRectPath(ctx, x, y, w, h, r);
  ctx.fillStyle = color;
  ctx.fill();
}

/** The whole outline, or from one angle to another, clockwise from the right. */
export function strokeEllipse(
  ctx: Ctx,
  x: number,
  y: number,
  rx: number,
  ry: number,
  color: Fill,
  width: number,
  from = 0,
  to = fullTurn,
) {
  ctx.beginPath();
  ctx.ellipse(x, y, Math.abs(rx), Math.abs(ry), 0, from, to);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

function tracePoints(ctx: Ctx, points: readonly number[]) {
  ctx.beginPath();
  for (let i = 0; i + 1 < points.length; i += 2) ctx.lineTo(points[i] as number, points[i + 1] as number);
}

/** Through x0, y0, x1, y1 and so on. */
export function fillPolygon(ctx: Ctx, points: readonly number[], color: Fill) {
  tracePoints(ctx, points);
  ctx.closePath();
  ctx.fillStyle = color;
  ctx.fill();
}

/** Whatever comes next stays within the polygon, until the caller's `restore`. */
export function clipToPolygon(ctx: Ctx, points: readonly number[]) {
  tracePoints(ctx, points);
  ctx.closePath();
  ctx.clip();
}

/** An open line through x0, y0, x1, y1 and so on. */
export function strokePolyline(ctx: Ctx, points: readonly number[], color: Fill, width: number) {
  tracePoints(ctx, points);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

export const strokeLine = (ctx: Ctx, x0: number, y0: number, x1: number, y1: number, color: Fill, width: number) =>
  strokePolyline(ctx, [x0, y0, x1, y1], color, width);

/** From one point to another, bent toward a third. */
export function strokeCurve(
  ctx: Ctx,
  [x0, y0]: readonly [number, number],
  [bendX, bendY]: readonly [number, number],
  [x1, y1]: readonly [number, number],
  color: Fill,
  width: number,
) {
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.quadraticCurveTo(bendX, bendY, x1, y1);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

/** A streak of light or damp: it has no edge on its left and right. */
export function fillStreak(ctx: Ctx, x: number, y: number, w: number, h: number, color: Fill) {
  ctx.save();
  ctx.globalAlpha *= 0.22;
  for (let i = 0; i < 5; i++) fillRect(ctx, x + 0.08 * i * w, y, w * (1 - 0.16 * i), h, color);
  ctx.restore();
}

/** Top and front of a box; a missing colour leaves its face out. The sides are never seen. */
export function drawObliqueBox(
  ctx: Ctx,
  x0: number,
  x1: number,
  dFar: number,
  dNear: number,
  hBottom: number,
  hTop: number,
  topFill: Fill | null,
  frontFill: Fill | null,
) {
  const [yBack, yFront, yBottom] = [obliqueY(dFar, hTop), obliqueY(dNear, hTop), obliqueY(dNear, hBottom)];
  if (topFill) fillRect(ctx, x0, yBack, x1 - x0, yFront - yBack, topFill);
  if (frontFill) fillRect(ctx, x0, yFront, x1 - x0, yBottom - yFront, frontFill);
}

/** The soft shade under everything that stands. */
export function drawContactShadow(ctx: Ctx, x: number, y: number, rx: number, ry: number, alpha = 0.22) {
  if (rx <= 0 || ry <= 0) return;
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(1, ry / rx);
  const shade = ctx.createRadialGradient(0, 0, 0.15 * rx, 0, 0, rx);
  shade.addColorStop(0, `rgba(45,28,16,${alpha})`);
  shade.addColorStop(0.6, `rgba(45,28,16,${0.55 * alpha})`);
  shade.addColorStop(1, 'rgba(45,28,16,0)');
  fillEllipse(ctx, 0, 0, rx, rx, shade);
  ctx.restore();
}

type Stop = string | readonly [place: number, color: string];

/** A gradient down the canvas; colours without a place are spread evenly. */
export function verticalFade(ctx: Ctx, y0: number, y1: number, ...stops: readonly Stop[]): CanvasGradient {
  return withStops(ctx.createLinearGradient(0, y0, 0, y1), stops);
}

/** A gradient around a point, from radius `r0` to `r1`. */
export function roundFade(
  ctx: Ctx,
  x: number,
  y: number,
  r0: number,
  r1: number,
  ...stops: readonly Stop[]
): CanvasGradient {
  return withStops(ctx.createRadialGradient(x, y, r0, x, y, r1), stops);
}

function withStops(gradient: CanvasGradient, stops: readonly Stop[]): CanvasGradient {
  stops.forEach((stop, i) => {
    const [place, color] = typeof stop === 'string' ? ([i / Math.max(1, stops.length - 1), stop] as const) : stop;
    gradient.addColorStop(place, color);
  });
  return gradient;
}

// Outlines of heads and hair are filled for everybody in every frame: each text is parsed once.
const paths = new Map<string, Path2D>();

export function cachedPath(outline: string): Path2D {
  let path = paths.get(outline);
  if (!path) {
    path = new Path2D(outline);
    paths.set(outline, path);
  }
  return path;
}

export function fillPath(ctx: Ctx, outline: string, color: Fill) {
  ctx.fillStyle = color;
  ctx.fill(cachedPath(outline));
}

/** A circle as outline text. It runs counter-clockwise, as all outlines that are joined with others. */
export const circlePath = (x: number, y: number, r: number) =>
  `M${x - r},${y} A${r},${r} 0 1 0 ${x + r},${y} A${r},${r} 0 1 0 ${x - r},${y} Z`;
