import { coreCentre } from '../kit/projection.ts';
import type { CityMapScene, RingRoad, Run } from '../kit/scene.ts';
import { radiusAt, smoothed, widened } from './radii.ts';
import { longestRun } from './streets.ts';

const rays = 120;

/** How far the road runs from the last houses. */
const clearance = 0.62;

/** Radii of a soft line that touches no house. */
function traceRing({ edgeDistance }: CityMapScene): number[] {
  const angles = Array.from({ length: rays }, (_, i) => (2 * Math.PI * i) / rays);
  const nearest = angles.map((angle) => {
    let radius = 2;
    while (
      radius < 60 &&
      edgeDistance(coreCentre.x + radius * Math.cos(angle), coreCentre.y + radius * Math.sin(angle)) < clearance
    ) {
      radius += 0.2;
    }
    return radius;
  });
  return smoothed(widened(nearest, 3));
}

/** A street farther from the ring than this ends where the city ends. */
const longestStub = 6.5;

/** The road around a round city, and the pieces that join every second street to it. */
export function buildRingRoad(scene: CityMapScene): RingRoad {
  const radii = traceRing(scene);

  const surrounds: RingRoad['surrounds'] = (x, y, beyond) => {
    const [dx, dy] = [x - coreCentre.x, y - coreCentre.y];
    return Math.hypot(dx, dy) < radiusAt(radii, Math.atan2(dy, dx)) + beyond;
  };
  /** From the end of a street straight on to the middle of the ring. */
  const wayToRing = (x: number, y: number, dx: number, dy: number): number => {
    let way = 0;
    while (way < longestStub && surrounds(x + dx * way, y + dy * way, 0)) way += 0.05;
    return way;
  };

  const stubs: RingRoad['stubs'] = [];
  const join = (axis: 'x' | 'y', lines: readonly number[], runs: readonly Run[][]) => {
    for (const [i, at] of lines.entries()) {
      const { lo, hi } = longestRun(runs[i]);
      if (i % 2 === 1 || hi - lo < 3) continue;
      const before = axis === 'x' ? wayToRing(at, lo, 0, -1) : wayToRing(lo, at, -1, 0);
      const after = axis === 'x' ? wayToRing(at, hi, 0, 1) : wayToRing(hi, at, 1, 0);
      if (before < longestStub) stubs.push([axis, at, lo - before, lo]);
      if (after < longestStub) stubs.push([axis, at, hi, hi + after]);
    }
  };
  join('x', scene.streetLinesX, scene.streetRunsX);
  join('y', scene.streetLinesY, scene.streetRunsY);

  return {
    N: rays,
    pt(ray, offset) {
      const angle = (2 * Math.PI * ray) / rays;
      const radius = (radii[ray] as number) + offset;
      return { x: coreCentre.x + radius * Math.cos(angle), y: coreCentre.y + radius * Math.sin(angle) };
    },
    surrounds,
    stubs,
  };
}
