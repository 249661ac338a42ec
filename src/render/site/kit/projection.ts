import { roundHalfUp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { SiteScene } from './scene.ts';

/** A place on the ground. */
export type Place = readonly [i: number, j: number];

export const sitePoint = ({ viewScale: s, viewOrigin: [ox, oy] }: SiteScene, i: number, j: number, h = 0): Point => ({
  x: ox + (i - j) * s,
  y: oy + ((i + j) * s) / 2 - h * s,
});

/** The axis along which a wall runs, or a vehicle drives: `x` is i, `y` is j. */
export type Axis = 'x' | 'y';

/** `a` along i and `b` along j, or the other way round on axis `y`. */
export const pointOnAxis = (scene: SiteScene, axis: Axis, a: number, b: number, h: number): Point =>
  axis === 'y' ? sitePoint(scene, b, a, h) : sitePoint(scene, a, b, h);

export const topCorners = (scene: SiteScene, i0: number, j0: number, i1: number, j1: number, h: number): Point[] => [
  sitePoint(scene, i0, j0, h),
  sitePoint(scene, i1, j0, h),
  sitePoint(scene, i1, j1, h),
  sitePoint(scene, i0, j1, h),
];

/** Of a wall that looks toward greater i, lower right on the screen. */
export const faceXCorners = (scene: SiteScene, i: number, j0: number, j1: number, h0: number, h1: number): Point[] => [
  sitePoint(scene, i, j0, h0),
  sitePoint(scene, i, j1, h0),
  sitePoint(scene, i, j1, h1),
  sitePoint(scene, i, j0, h1),
];

/** Of a wall that looks toward greater j, lower left on the screen. */
export const faceYCorners = (scene: SiteScene, j: number, i0: number, i1: number, h0: number, h1: number): Point[] => [
  sitePoint(scene, i0, j, h0),
  sitePoint(scene, i1, j, h0),
  sitePoint(scene, i1, j, h1),
  sitePoint(scene, i0, j, h1),
];

/** The ground or a top; a wall at constant i; a wall at constant j. */
export type Plane = 't' | 'x' | 'y';

/** The pixels of one unit along both axes of a plane, as a canvas transform takes them. Walls: along, and up. */
export function planeAxes(plane: Plane, s: number): [a: number, b: number, c: number, d: number] {
  if (plane === 't') return [s, s / 2, -s, s / 2];
  return plane === 'x' ? [-s, s / 2, 0, -s] : [s, s / 2, 0, -s];
}

/** Points of a curve from the first place to the last, bent toward the second. */
export const bezierPoints = (p0: Place, p1: Place, p2: Place, n = 14): Place[] =>
  Array.from({ length: n + 1 }, (_, k) => {
    const t = k / n;
    const [from, bend, to] = [(1 - t) ** 2, 2 * t * (1 - t), t ** 2];
    return [from * p0[0] + bend * p1[0] + to * p2[0], from * p0[1] + bend * p1[1] + to * p2[1]];
  });

/** Where the windows of a wall begin and end. */
export function windowSpans(length: number): [from: number, to: number][] {
  const count = Math.max(2, roundHalfUp(length / 3.4));
  const step = length / count;
  return Array.from({ length: count }, (_, k) => [(k + 0.28) * step, (k + 0.72) * step]);
}

/** The door of a house, in the middle of its front: between two windows, or in place of the middle one. */
export function entranceSpan(length: number): [from: number, to: number] {
  const spans = windowSpans(length);
  const middle = (spans.length - 1) / 2;
  const [left, right] = [spans[Math.floor(middle)], spans[Math.ceil(middle)]] as [[number, number], [number, number]];
  return left === right ? left : [left[1] + 0.2, right[0] - 0.2];
}

/** Whether any of a box can be seen, with so many pixels of room around the canvas. */
export function isBoxOnCanvas(
  scene: SiteScene,
  [i0, j0, i1, j1]: readonly [i0: number, j0: number, i1: number, j1: number],
  h0: number,
  h1: number,
  around = 0,
): boolean {
  const { canvasW, canvasH } = scene;
  if (sitePoint(scene, i1, j0).x < -around || sitePoint(scene, i0, j1).x > canvasW + around) return false;
  return sitePoint(scene, i1, j1, h0).y >= -around && sitePoint(scene, i0, j0, h1).y <= canvasH + around;
}
