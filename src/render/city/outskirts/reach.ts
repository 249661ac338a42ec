import type { Country } from './country.ts';

/** How far the land reaches behind the city, into the foot of the mountains. */
export const farEdge = 9.5;
/** How far towards the viewer cars and trains go. */
const nearEdge = 27;
/** Roads, rails and the river go on: farther than anybody can look. */
export const outOfSight = 53;

/** The bounds of the city across whatever runs on this axis. */
export const cityAcross = ({ scene: { cityBounds } }: Pick<Country, 'scene'>, ax: 'x' | 'y') =>
  ax === 'x' ? ([cityBounds.minX, cityBounds.maxX] as const) : ([cityBounds.minY, cityBounds.maxY] as const);

/** The bounds of the city along it. */
export const cityAlong = (country: Pick<Country, 'scene'>, ax: 'x' | 'y') =>
  cityAcross(country, ax === 'x' ? 'y' : 'x');

/** Where things move on a road, the railway or the river of this axis. */
export function runOf(country: Country, ax: 'x' | 'y'): [from: number, to: number] {
  const [low, high] = cityAlong(country, ax);
  return [low - farEdge, high + nearEdge];
}
