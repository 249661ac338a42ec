import type { Point } from '../../../render/common/canvas.ts';
import type { CitySize } from '../../../sim/records/plan.ts';
import { type City, cityTable } from '../../../world/tables/cities.ts';

export const islandCities = cityTable.filter(({ island }) => island);
export const mainlandCities = cityTable.filter(({ island }) => !island);

/** Where a city lies on the country map, which is 100 units wide and high. */
export const mapPlace = ({ x, y }: City): Point => ({ x: 100 * x, y: 100 * y });

export const cityRadius: Readonly<Record<CitySize, number>> = { big: 3.6, mid: 2.6, small: 1.9 };

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The mainland's cities from near to far, without the city itself. */
export function nearestCities(city: City): City[] {
  const place = mapPlace(city);
  const away = (other: City) => distance(place, mapPlace(other));
  return mainlandCities.filter((other) => other !== city).sort((a, b) => away(a) - away(b));
}
