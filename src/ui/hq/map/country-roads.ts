import type { Rng } from '../../../base/random.ts';
import type { Point } from '../../../render/common/canvas.ts';
import type { City } from '../../../world/tables/cities.ts';
import { distance, mainlandCities, mapPlace, nearestCities } from './city-places.ts';

export interface Road {
  from: Point;
  /** Draws the road to its side. */
  bend: Point;
  to: Point;
  isHighway: boolean;
}

const roadsPerCity = 2;

/** Every city is joined to the two nearest ones, by highway where a big city and no small one is concerned. */
export function layRoads(rng: Rng): Road[] {
  const laid = new Set<string>();
  return mainlandCities.flatMap((city) =>
    nearestCities(city)
      .slice(0, roadsPerCity)
      .flatMap((other) => {
        const pair = [city.id, other.id].sort().join();
        if (laid.has(pair)) return [];
        laid.add(pair);
        return [layRoad(city, other, rng)];
      }),
  );
}

function layRoad(city: City, other: City, rng: Rng): Road {
  const [from, to] = [mapPlace(city), mapPlace(other)];
  const length = distance(from, to);
  const aside = (rng() - 0.5) * length * 0.18;
  const bend = {
    x: (from.x + to.x) / 2 - ((to.y - from.y) / length) * aside,
    y: (from.y + to.y) / 2 + ((to.x - from.x) / length) * aside,
  };
  const sizes = [city.size, other.size];
  return { from, bend, to, isHighway: sizes.includes('big') && !sizes.includes('small') };
}
