import { shadeColor } from '../../../base/colors.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { growBounds, isoPoint } from './projection.ts';
import type { CityMapScene } from './scene.ts';

// All shapes draw at once, set the colours that they need, and report what they cover. Points are pixels of the map,
// rectangles stand on the ground, heights are pixels.

type Fill = string | CanvasGradient;

function reportPoints(scene: CityMapScene, points: readonly Point[], around: number) {
  if (!scene.bounds) return;
  for (const { x, y } of points) growBounds(scene, x - around, y - around, x + around, y + around);
}

/** Filled and then outlined, each only where a colour is given. */
export function fillPoly(
  scene: CityMapScene,
  points: readonly Point[],
  fill?: Fill | null,
  stroke?: string | null,
  width = 1,
) {
  const { ctx } = scene;
  reportPoints(scene, points, stroke ? width / 2 : 0);
  ctx.beginPath();
  for (const { x, y } of points) ctx.lineTo(x, y);
  if (fill) {
    ctx.fillStyle = fill;
    ctx.fill();
  }
  if (stroke) {
    ctx.closePath();
    ctx.strokeStyle = stroke;
    ctx.lineWidth = width;
    ctx.stroke();
  }
}

export function drawLine(scene: CityMapScene, from: Point, to: Point, color: string, width: number) {
  const { ctx } = scene;
  reportPoints(scene, [from, to], width / 2);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.beginPath();
  ctx.moveTo(from.x, from.y);
  ctx.lineTo(to.x, to.y);
  ctx.stroke();
}

/** Lines through two or more points each, all in one stroke. */
export function drawLines(scene: CityMapScene, lines: readonly (readonly Point[])[], color: string, width: number) {
  const { ctx } = scene;
  ctx.beginPath();
  for (const line of lines) {
    reportPoints(scene, line, width / 2);
    line.forEach(({ x, y }, i) => {
      if (i === 0) ctx.moveTo(x, y);
      else ctx.lineTo(x, y);
    });
  }
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

/** An upright rectangle, from its upper left corner. */
export function fillRect(scene: CityMapScene, x: number, y: number, width: number, height: number, color: Fill) {
  growBounds(scene, x, y, x + width, y + height);
  scene.ctx.fillStyle = color;
  scene.ctx.fillRect(x, y, width, height);
}

/** Part of an ellipse, clockwise from the right, in radians. */
type Arc = readonly [from: number, to: number];
const wholeEllipse: Arc = [0, 2 * Math.PI];
/** Parasols, domes, hoods; rims and bowls. */
export const upperHalf: Arc = [Math.PI, 2 * Math.PI];
export const lowerHalf: Arc = [0, Math.PI];

function tracePart({ ctx }: CityMapScene, { x, y }: Point, rx: number, ry: number, [from, to]: Arc) {
  ctx.beginPath();
  ctx.ellipse(x, y, rx, ry, 0, from, to);
}

function reportPart(scene: CityMapScene, { x, y }: Point, rx: number, ry: number, arc: Arc, around: number) {
  const above = arc === lowerHalf ? 0 : ry;
  const below = arc === upperHalf ? 0 : ry;
  growBounds(scene, x - rx - around, y - above - around, x + rx + around, y + below + around);
}

/** An ellipse on the screen, or a half of one. Radii in pixels. */
export function fillEllipse(
  scene: CityMapScene,
  centre: Point,
  rx: number,
  ry: number,
  color: Fill,
  arc: Arc = wholeEllipse,
) {
  reportPart(scene, centre, rx, ry, arc, 0);
  tracePart(scene, centre, rx, ry, arc);
  scene.ctx.fillStyle = color;
  scene.ctx.fill();
}

export function strokeEllipse(
  scene: CityMapScene,
  centre: Point,
  rx: number,
  ry: number,
  color: string,
  width: number,
  arc: Arc = wholeEllipse,
) {
  reportPart(scene, centre, rx, ry, arc, width / 2);
  tracePart(scene, centre, rx, ry, arc);
  scene.ctx.strokeStyle = color;
  scene.ctx.lineWidth = width;
  scene.ctx.stroke();
}

export const fillDisc = (scene: CityMapScene, centre: Point, radius: number, color: Fill) =>
  fillEllipse(scene, centre, radius, radius, color);

/** The four corners of a rectangle on the ground, or at a height. */
export const groundQuad = (scene: CityMapScene, [x0, y0, x1, y1]: Rect, z = 0): Point[] => [
  isoPoint(scene, x0, y0, z),
  isoPoint(scene, x1, y0, z),
  isoPoint(scene, x1, y1, z),
  isoPoint(scene, x0, y1, z),
];

export const fillGround = (scene: CityMapScene, rect: Rect, color: Fill, z = 0) =>
  fillPoly(scene, groundQuad(scene, rect, z), color);

/** The whole block whose far corner this is, but for a margin. */
export const fillCell = (scene: CityMapScene, x: number, y: number, color: Fill, inset = 0) =>
  fillGround(scene, [x + inset, y + inset, x + 1 - inset, y + 1 - inset], color);

/** Round on the ground, radii in units of the ground. */
export function groundEllipse(
  scene: CityMapScene,
  x: number,
  y: number,
  rx: number,
  ry: number,
  fill: Fill | null,
  { z = 0, stroke = '', width = 1, corners = 22 } = {},
) {
  const points = Array.from({ length: corners }, (_, i) => {
    const angle = (2 * Math.PI * i) / corners;
    return isoPoint(scene, x + Math.cos(angle) * rx, y + Math.sin(angle) * ry, z);
  });
  fillPoly(scene, points, fill, stroke, width);
}

/** Factors on the colour of the left face, the right face and the top. The light comes from the upper left. */
export interface BoxOptions {
  lk?: number;
  rk?: number;
  tk?: number;
  noTop?: boolean;
}
export const boxShades = { lk: 0.86, rk: 0.7, tk: 1.06 };

/** A box on a rectangle of the ground, from height `z`, `h` pixels tall. */
export function isoBox(scene: CityMapScene, rect: Rect, z: number, h: number, color: string, options: BoxOptions = {}) {
  const [x0, y0, x1, y1] = rect;
  const { lk = boxShades.lk, rk = boxShades.rk, tk = boxShades.tk, noTop } = options;
  const [left, front, right] = [isoPoint(scene, x0, y1, z), isoPoint(scene, x1, y1, z), isoPoint(scene, x1, y0, z)];
  const top = groundQuad(scene, rect, z + h) as [Point, Point, Point, Point];
  const [farTop, rightTop, frontTop, leftTop] = top;
  // The right face reaches under the others: no background shines through where they meet.
  const upper = noTop ? [rightTop, frontTop, leftTop] : [rightTop, farTop, leftTop];
  fillPoly(scene, [left, front, right, ...upper], shadeColor(color, rk));
  if (lk !== rk) fillPoly(scene, [left, front, frontTop, leftTop], shadeColor(color, lk));
  if (!noTop) fillPoly(scene, top, shadeColor(color, tk));
}
