import type { Point } from '../../../render/common/canvas.ts';

/** Points around a middle, one for each of `count` equal angles. */
export const closedRing = (count: number, at: (angle: number) => Point): Point[] =>
  Array.from({ length: count }, (_, i) => at((i / count) * 2 * Math.PI));

/** The value at `t`, from 0 to 1, on the curve from `b` to `c`; `a` and `d` are their neighbours. */
const between = (a: number, b: number, c: number, d: number, t: number) =>
  0.5 * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3);

/** A smooth line through all points, with `steps` points for each stretch (Catmull-Rom). */
export function smoothLine(points: readonly Point[], steps = 6): Point[] {
  const smooth = points.slice(0, -1).flatMap((from, i) => {
    const to = points[i + 1] as Point;
    const [before, after] = [points[i - 1] ?? from, points[i + 2] ?? to];
    return Array.from({ length: steps }, (_, step) => ({
      x: between(before.x, from.x, to.x, after.x, step / steps),
      y: between(before.y, from.y, to.y, after.y, step / steps),
    }));
  });
  return [...smooth, ...points.slice(-1)];
}
