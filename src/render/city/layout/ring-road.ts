import { lerp, mod } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import { blockPitch, coreCols, coreRows } from '../kit/projection.ts';
import type { CityMapScene, RingRoad, Run } from '../kit/scene.ts';
import { longestRun } from './streets.ts';

const rays = 120;

/** The middle of the core. */
const centre: Readonly<Point> = { x: (coreCols * blockPitch + 1) / 2, y: (coreRows * blockPitch + 1) / 2 };

/** How far the road runs from the last houses. */
const clearance = 0.62;

/** Radii of a soft line that touches no house. */
function traceRing({ edgeDistance }: CityMapScene): number[] {
  const angles = Array.from({ length: rays }, (_, i) => (2 * Math.PI * i) / rays);
  const nearest = angles.map((angle) => {
    let radius = 2;
    while (
      radius < 60 &&
      edgeDistance(centre.x + radius * Math.cos(angle), centre.y + radius * Math.sin(angle)) < clearance
    ) {
      radius += 0.2;
    }
    return radius;
  });
  const near = (list: readonly number[], i: number) => list[mod(i, rays)] as number;
  const wide = nearest.map((_, i) => Math.max(...[-3, -2, -1, 0, 1, 2, 3].map((step) => near(nearest, i + step))));
  return wide.map((radius, i) => (near(wide, i - 1) + 2 * radius + near(wide, i + 1)) / 4);
}

/** A street farther from the ring than this ends where the city ends. */
const longestStub = 6.5;

/** The road around a round city, and the pieces that join every second street to it. */
export function buildRingRoad(scene: CityMapScene): RingRoad {
  const radii = traceRing(scene);

  const surrounds: RingRoad['surrounds'] = (x, y, beyond) => {
    const ray = mod((Math.atan2(y - centre.y, x - centre.x) / (2 * Math.PI)) * rays, rays);
    const [before, after] = [Math.floor(ray), Math.ceil(ray)].map((i) => radii[i % rays] as number) as [number, number];
    return Math.hypot(x - centre.x, y - centre.y) < lerp(before, after, ray % 1) + beyond;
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
      return { x: centre.x + radius * Math.cos(angle), y: centre.y + radius * Math.sin(angle) };
    },
    surrounds,
    stubs,
  };
}
