import { shadeColor } from '../../../base/colors.ts';
import { clamp01, lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import { isoPoint } from './projection.ts';
import type { CityMapScene } from './scene.ts';
import { type BoxOptions, boxShades, fillPoly, isoBox } from './shapes.ts';

/** Ground plan of a building. `ch` is the radius of its front corner, in units of the ground. */
export type Footprint = Rect & { ch?: number };

/** One visible side of a building, between two places on the ground. */
export interface Edge {
  a: Point;
  b: Point;
}

/** The front corner rounded off in three steps: the left side, the steps, the right side. */
export function chamferEdges([x0, y0, x1, y1]: Rect, radius: number): Edge[] {
  const [cx, cy] = [x1 - radius, y1 - radius];
  const steps = [60, 30, 0].map((degrees) => {
    const angle = (degrees * Math.PI) / 180;
    return { x: cx + radius * Math.cos(angle), y: cy + radius * Math.sin(angle) };
  });
  const corners = [{ x: x0, y: y1 }, { x: cx, y: y1 }, ...steps, { x: x1, y: y0 }];
  return corners.slice(1).map((b, i) => ({ a: corners[i] as Point, b }));
}

/** The visible sides from left to right: without a round corner the one at y1, then the one at x1. */
export function footprintEdges(footprint: Footprint): Edge[] {
  if (footprint.ch) return chamferEdges(footprint, footprint.ch);
  const [x0, y0, x1, y1] = footprint;
  const front = { x: x1, y: y1 };
  return [
    { a: { x: x0, y: y1 }, b: front },
    { a: front, b: { x: x1, y: y0 } },
  ];
}

/** How far a side has turned from the light: 0 on the left wall, 1 on the right one, between them around a corner. */
export const edgeTurn = ({ a, b }: Edge) => clamp01(Math.atan2(a.y - b.y, b.x - a.x) / (Math.PI / 2));

export const edgeLength = ({ a, b }: Edge) => Math.hypot(b.x - a.x, b.y - a.y);

/** The place at a share of a side, raised by `z` pixels. */
export const edgePoint = (scene: CityMapScene, { a, b }: Edge, t: number, z: number): Point =>
  isoPoint(scene, lerp(a.x, b.x, t), lerp(a.y, b.y, t), z);

/** Part of a wall: between two shares of a side and two heights. */
export function edgeFace(
  scene: CityMapScene,
  edge: Edge,
  t0: number,
  t1: number,
  z0: number,
  z1: number,
  color: string | CanvasGradient,
) {
  const corners = [
    edgePoint(scene, edge, t0, z0),
    edgePoint(scene, edge, t1, z0),
    edgePoint(scene, edge, t1, z1),
    edgePoint(scene, edge, t0, z1),
  ];
  fillPoly(scene, corners, color);
}

/** A square on the ground that reaches so far to each side of a place. */
export const squareAround = ({ x, y }: Point, half: number): Rect => [x - half, y - half, x + half, y + half];

/** The same plan drawn in on all sides, or let out where `by` is negative. */
export const insetRect = ([x0, y0, x1, y1]: Rect, by: number): Rect => [x0 + by, y0 + by, x1 - by, y1 - by];

/** `isoBox` for a plan that may have a round corner. */
export function chamferBox(
  scene: CityMapScene,
  footprint: Footprint,
  z: number,
  h: number,
  color: string,
  options: BoxOptions = {},
) {
  if (!footprint.ch) return isoBox(scene, footprint, z, h, color, options);
  const { lk, rk, tk, noTop } = { ...boxShades, ...options };
  const edges = footprintEdges(footprint);
  const [x0, y0, x1] = footprint;
  const corners = [...edges.map(({ a }) => a), { x: x1, y: y0 }];
  const at = (height: number) => corners.map(({ x, y }) => isoPoint(scene, x, y, height));
  // All walls as one, so that no background shines through where they meet.
  fillPoly(scene, [...at(z), ...at(z + h).reverse()], shadeColor(color, rk));
  for (const edge of edges) {
    // In steps of 1/50, so that the shades already mixed serve again.
    edgeFace(scene, edge, 0, 1, z, z + h, shadeColor(color, roundHalfUp(lerp(lk, rk, edgeTurn(edge)) * 50) / 50));
  }
  if (!noTop) fillPoly(scene, [isoPoint(scene, x0, y0, z + h), ...at(z + h)], shadeColor(color, tk));
}
