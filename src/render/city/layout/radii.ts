import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';

// A closed line around a city is a list of distances from its middle, on rays that part the full turn evenly.

/** Lets the line out to the farthest of each ray and so many neighbours on either side. */
export const widened = (radii: readonly number[], by: number) =>
  radii.map((_, i) => Math.max(...Array.from({ length: 2 * by + 1 }, (_, k) => cycle(radii, i + k - by))));

export const smoothed = (radii: readonly number[]) =>
  radii.map((radius, i) => (cycle(radii, i - 1) + 2 * radius + cycle(radii, i + 1)) / 4);

/** How far away the line is at an angle. */
export function radiusAt(radii: readonly number[], angle: number): number {
  const ray = (angle / (2 * Math.PI)) * radii.length;
  const first = Math.floor(ray);
  return lerp(cycle(radii, first), cycle(radii, first + 1), ray - first);
}
