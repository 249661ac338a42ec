import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import { strokeLines } from './faces.ts';
import type { SiteScene } from './scene.ts';

/** A line with round ends and corners: hoses, chutes, struts. */
export function strokeRound(scene: SiteScene, points: readonly Point[], color: string, width: number) {
  const { siteCtx: ctx } = scene;
  const { lineCap, lineJoin } = ctx;
  ctx.lineCap = 'round';
  ctx.lineJoin = 'round';
  strokeLines(scene, [points], color, width);
  ctx.lineCap = lineCap;
  ctx.lineJoin = lineJoin;
}

export const shiftUp = (points: readonly Point[], pixels: number): Point[] =>
  points.map(({ x, y }) => ({ x, y: y - pixels }));

/** The arm of a machine: a dark rim, its body, and a light line along the upper edge. Width in pixels. */
export function strokeBeam(
  scene: SiteScene,
  points: readonly Point[],
  color: string,
  width: number,
  light = shadeColor(color, 1.28),
) {
  strokeRound(scene, points, shadeColor(color, 0.55), width + 2);
  strokeRound(scene, points, color, width);
  strokeRound(scene, shiftUp(points, 0.28 * width), light, Math.max(0.8, 0.26 * width));
}
