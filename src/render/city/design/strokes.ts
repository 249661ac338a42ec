/*
 * Turns places on the plot into SVG elements, returned as strings. Every shape goes through
 * `pairOf`, the one projection, so walls, roofs and ground fit together. Nothing is kept between
 * calls; the caller joins the strings, and their order decides what covers what.
 */
import { lerp } from '../../../base/numbers.ts';
import type { Point, Rect } from '../../common/canvas.ts';
import type { Edge } from '../kit/footprints.ts';
import type { Pane } from '../kit/structures/walls.ts';

// Elements of a small drawing. Places are shares of the plot, raised by a height; a unit is about a pixel.

export type Spot = readonly [place: Point, z: number];

/**
 * Moving along x goes right and down, along y left and down; height is subtracted because y grows
 * downwards in SVG. The ground at x 1, y 0 becomes "40.0", "16.0", and ten units higher "40.0",
 * "6.0".
 */
const pairOf = ([{ x, y }, z]: Spot) => [(40 * (x - y)).toFixed(1), (20 * (x + y) - z - 4).toFixed(1)] as const;

export const polygon = (spots: readonly Spot[], fill: string) =>
  `<polygon points="${spots.map((spot) => pairOf(spot).join()).join(' ')}" fill="${fill}"/>`;

export function line(from: Spot, to: Spot, stroke: string, width: number | string, dashes?: string): string {
  const [[x1, y1], [x2, y2]] = [pairOf(from), pairOf(to)];
  const dashed = dashes ? ` stroke-dasharray="${dashes}"` : '';
  return `<line x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}" stroke="${stroke}" stroke-width="${width}"${dashed}/>`;
}

export function circle(spot: Spot, radius: number, fill: string): string {
  const [x, y] = pairOf(spot);
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
}

export const groundPolygon = ([x0, y0, x1, y1]: Rect, fill: string) =>
  polygon(
    [
      [{ x: x0, y: y0 }, 0],
      [{ x: x1, y: y0 }, 0],
      [{ x: x1, y: y1 }, 0],
      [{ x: x0, y: y1 }, 0],
    ],
    fill,
  );

/** The place at a share of a wall. */
export const along = ({ a, b }: Edge, t: number): Point => ({ x: lerp(a.x, b.x, t), y: lerp(a.y, b.y, t) });

/**
 * The closing Z matters to `outlined`, whose last side would otherwise have no stroke.
 */
const outline = (corners: readonly Spot[]) => `M${corners.map((corner) => pairOf(corner).join()).join('L')}Z`;

export const surface = (corners: readonly Spot[], fill: string) => `<path d="${outline(corners)}" fill="${fill}"/>`;

export const outlined = (corners: readonly Spot[], stroke: string, width: number) =>
  `<path d="${outline(corners)}" fill="none" stroke="${stroke}" stroke-width="${width}"/>`;

/** Many parts of one wall in one colour: a single element. */
export function patches(edge: Edge, parts: readonly Pane[], fill: string): string {
  // Callers may find nothing to draw, such as balconies on a box with only a ground storey.
  if (parts.length === 0) return '';
  const path = parts.map(([t0, t1, z0, z1]) =>
    outline([
      [along(edge, t0), z0],
      [along(edge, t1), z0],
      [along(edge, t1), z1],
      [along(edge, t0), z1],
    ]),
  );
  // Each part is a closed subpath, so separate windows can share one element.
  return `<path d="${path.join('')}" fill="${fill}"/>`;
}

/** As drawn. */
export const lengthOf = ({ a, b }: Edge) => Math.hypot(40 * (b.x - a.x - b.y + a.y), 20 * (b.x - a.x + b.y - a.y));
