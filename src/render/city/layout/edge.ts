import { clamp, lerp } from '../../../base/numbers.ts';
import { blockPitch, roadWidth } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { isCityCell } from './outline.ts';

// Distances are sampled on a grid that reaches far into the country, and read between its points.
const spacing = 0.5;
const reach = 32;
/** More steps than any grid has. */
const farAway = 1e4;

interface Grid {
  x0: number;
  y0: number;
  nx: number;
  ny: number;
}

/** Points on a block of the city or on a street around it. */
function markBuilt(scene: CityMapScene, { x0, y0, nx, ny }: Grid): Uint8Array {
  const built = new Uint8Array(nx * ny);
  const { minC, maxC, minR, maxR } = scene.cityBounds;
  // A point exactly on the edge counts, however the division rounds.
  const first = (place: number, start: number) => Math.ceil((place * blockPitch - roadWidth - start) / spacing - 1e-6);
  const last = (place: number, start: number) => Math.floor(((place + 1) * blockPitch - start) / spacing + 1e-6);
  for (let r = minR; r <= maxR; r++) {
    for (let c = minC; c <= maxC; c++) {
      if (!isCityCell(scene, c, r)) continue;
      for (let j = first(r, y0); j <= last(r, y0); j++) {
        built.fill(1, j * nx + first(c, x0), j * nx + last(c, x0) + 1);
      }
    }
  }
  return built;
}

/** Steps to the nearest such mark in the same column, squared. */
function squaredSteps(marks: Uint8Array, mark: 0 | 1, { nx }: Grid): Float64Array {
  const steps = new Float64Array(marks.length);
  for (let i = 0; i < marks.length; i++) {
    const above = i < nx ? farAway : (steps[i - nx] as number);
    steps[i] = marks[i] === mark ? 0 : above + 1;
  }
  for (let i = marks.length - nx - 1; i >= 0; i--) {
    steps[i] = Math.min(steps[i] as number, (steps[i + nx] as number) + 1);
  }
  for (let i = 0; i < steps.length; i++) steps[i] = (steps[i] as number) ** 2;
  return steps;
}

/**
 * Squared distance of every point to the nearest such mark, in steps of the grid. Along a row, each column asks for
 * (way to the column)² + (steps inside it)²: a parabola. Only the lowest ones count; they are found from left to right,
 * together with the places where one takes over from another.
 */
function squaredDistances(marks: Uint8Array, mark: 0 | 1, grid: Grid): Float64Array {
  const { nx, ny } = grid;
  const heights = squaredSteps(marks, mark, grid);
  const distances = new Float64Array(heights.length);
  const lowest = new Int32Array(nx);
  const takeover = new Float64Array(nx + 1);
  for (let j = 0; j < ny; j++) {
    const row = heights.subarray(j * nx, (j + 1) * nx);
    const crossing = (left: number, right: number) =>
      ((row[right] as number) - (row[left] as number) + right * right - left * left) / (2 * (right - left));

    let last = 0;
    lowest[0] = 0;
    takeover[0] = Number.NEGATIVE_INFINITY;
    for (let i = 1; i < nx; i++) {
      let at = crossing(lowest[last] as number, i);
      while (at <= (takeover[last] as number)) at = crossing(lowest[--last] as number, i);
      lowest[++last] = i;
      takeover[last] = at;
    }
    takeover[last + 1] = Number.POSITIVE_INFINITY;

    let place = 0;
    for (let i = 0; i < nx; i++) {
      while ((takeover[place + 1] as number) < i) place++;
      const column = lowest[place] as number;
      distances[j * nx + i] = (i - column) ** 2 + (row[column] as number);
    }
  }
  return distances;
}

/** How far a point is from the edge of the built city: below 0 inside, above 0 outside. */
export function measureEdge(scene: CityMapScene): CityMapScene['edgeDistance'] {
  const { minX, maxX, minY, maxY } = scene.cityBounds;
  const points = (length: number) => Math.ceil((length + 2 * reach) / spacing) + 1;
  const grid = { x0: minX - reach, y0: minY - reach, nx: points(maxX - minX), ny: points(maxY - minY) };
  const { x0, y0, nx, ny } = grid;
  const built = markBuilt(scene, grid);
  const toBuilt = squaredDistances(built, 1, grid);
  const toOpen = squaredDistances(built, 0, grid);
  const signed = new Float32Array(built.length);
  for (let i = 0; i < signed.length; i++) {
    const squared = (built[i] ? toOpen : toBuilt)[i] as number;
    const distance = (Math.sqrt(squared) - 0.5) * spacing;
    signed[i] = built[i] ? -distance : distance;
  }

  return (x, y) => {
    const column = (x - x0) / spacing;
    const row = (y - y0) / spacing;
    const fx = clamp(column, 0, nx - 1.001);
    const fy = clamp(row, 0, ny - 1.001);
    const i = Math.floor(fx);
    const j = Math.floor(fy);
    const corner = j * nx + i;
    const upper = lerp(signed[corner] as number, signed[corner + 1] as number, fx - i);
    const lower = lerp(signed[corner + nx] as number, signed[corner + nx + 1] as number, fx - i);
    // Beyond the grid the way to its border comes on top.
    return lerp(upper, lower, fy - j) + Math.hypot(column - fx, row - fy) * spacing;
  };
}
