import type { Point } from '../../common/canvas.ts';
import { type Axis, faceXCorners, faceYCorners, topCorners } from './projection.ts';
import type { SiteScene } from './scene.ts';

export type Fill = string | CanvasGradient | CanvasPattern;

/** Adds a line through the points to the path under way. */
export function tracePoints(ctx: CanvasRenderingContext2D, points: readonly Point[]) {
  points.forEach(({ x, y }, n) => {
    if (n === 0) ctx.moveTo(x, y);
    else ctx.lineTo(x, y);
  });
}

/** The path under way, filled and then outlined, each only where a colour is given. */
export function paintPath(
  { siteCtx: ctx }: SiteScene,
  fill: Fill | null | undefined,
  stroke: string | null | undefined,
  width: number,
) {
  if (fill) {
    ctx.fillStyle = fill;
    ctx.fill();
  }
  if (stroke) {
    ctx.strokeStyle = stroke;
    ctx.lineWidth = width;
    ctx.stroke();
  }
}

/** Through points of the screen; filled and then outlined, each only where a colour is given. */
export function fillPolygon(
  scene: SiteScene,
  points: readonly Point[],
  fill?: Fill | null,
  stroke?: string | null,
  width = 1,
) {
  const { siteCtx: ctx } = scene;
  ctx.beginPath();
  tracePoints(ctx, points);
  ctx.closePath();
  paintPath(scene, fill, stroke, width);
}

/** Many of one colour at the price of one: panes, joints, treads. Where they overlap, they must run the same way round. */
export function fillPolygons({ siteCtx: ctx }: SiteScene, polygons: readonly (readonly Point[])[], fill: Fill) {
  if (polygons.length === 0) return;
  ctx.beginPath();
  for (const points of polygons) {
    tracePoints(ctx, points);
    ctx.closePath();
  }
  ctx.fillStyle = fill;
  ctx.fill();
}

/** Lines of one colour, each through two or more points, all in one stroke: lattices, rails, meshes. */
export function strokeLines(
  { siteCtx: ctx }: SiteScene,
  lines: readonly (readonly Point[])[],
  color: string,
  width: number,
) {
  if (lines.length === 0) return;
  ctx.beginPath();
  for (const points of lines) tracePoints(ctx, points);
  ctx.strokeStyle = color;
  ctx.lineWidth = width;
  ctx.stroke();
}

export const strokePolyline = (scene: SiteScene, points: readonly Point[], color: string, width: number) =>
  strokeLines(scene, [points], color, width);

export const strokeSegment = (scene: SiteScene, from: Point, to: Point, color: string, width = 1) =>
  strokeLines(scene, [[from, to]], color, width);

export const fillTop = (scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h: number, fill: Fill) =>
  fillPolygon(scene, topCorners(scene, i0, j0, i1, j1, h), fill);

/** Only where something is left of it. */
export function fillTopIfAny(scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h: number, fill: Fill) {
  if (i1 > i0 && j1 > j0) fillTop(scene, i0, j0, i1, j1, h, fill);
}

/** A wall at constant i, lower right on the screen. */
export const fillFaceX = (scene: SiteScene, i: number, j0: number, j1: number, h0: number, h1: number, fill: Fill) =>
  fillPolygon(scene, faceXCorners(scene, i, j0, j1, h0, h1), fill);

/** A wall at constant j, lower left on the screen. */
export const fillFaceY = (scene: SiteScene, j: number, i0: number, i1: number, h0: number, h1: number, fill: Fill) =>
  fillPolygon(scene, faceYCorners(scene, j, i0, i1, h0, h1), fill);

/** The wall at constant j on axis `y`, else the one at constant i; `b0` to `b1` runs along it. */
export const fillFaceOnAxis = (
  scene: SiteScene,
  axis: Axis,
  a: number,
  b0: number,
  b1: number,
  h0: number,
  h1: number,
  fill: Fill,
) => (axis === 'y' ? fillFaceY : fillFaceX)(scene, a, b0, b1, h0, h1, fill);
