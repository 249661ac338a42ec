/*
 * Samples the moving things around a city at chosen moments and checks their number, their
 * progress and when they are absent. A helper sets up one scene, keeps its movers and returns a
 * sampler; each sample collects draw items, runs their paint callbacks and sorts them by footprint
 * height. Tests call the same sampler repeatedly, so state inside the movers carries over from one
 * moment to the next.
 */
import { expect, test } from 'vitest';
import type { DrawItem } from '../../../../src/render/city/kit/draw-list.ts';
import { createOutskirts } from '../../../../src/render/city/outskirts/outskirts.ts';
import type { Season } from '../../../../src/sim/records/project.ts';
import type { CityId } from '../../../../src/world/tables/cities.ts';
import { cityOf } from '../layout/cities.ts';

interface Conditions {
  season?: Season;
  still?: boolean;
}

/** Asks for everything that moves at a moment, wherever it is: the scene has no view yet. */
function moversOf(id: CityId, { season = 'summer', still = false }: Conditions = {}) {
  const scene = cityOf(id);
  scene.season = season;
  scene.reducedMotion = still;
  const { movers } = createOutskirts(scene);
  // The returned function keeps one set of movers, so successive calls continue the same traffic.
  // Tests that jump ahead by more than a frame can pass the matching elapsed time; otherwise it
  // stays at 16.
  return (clock: number, elapsed = 16) => {
    const items: DrawItem[] = [];
    movers(clock, elapsed, items);
    // Running each callback lets an error while painting fail the test, even where just counts are
    // compared.
    for (const item of items) item.f();
    // Height is the sole mark of identity here: 6 is a car, 9 a bus, 8 a piece of the train, and
    // items without a height fall into others. An item of a different height would be in no group.
    const ofHeight = (height?: number) => items.filter(({ fh }) => fh === height);
    return { cars: ofHeight(6), buses: ofHeight(9), train: ofHeight(8), others: ofHeight(undefined) };
  };
}

const places = (items: readonly DrawItem[]) => items.map(({ fp }) => fp);

test('six vehicles on each highway, one of them a bus, keep driving and stay on the road', () => {
  const at = moversOf('novo');
  const first = at(0);
  // 25 cars and 5 buses make 30 vehicles, which is five highways with six each.
  expect([first.cars.length, first.buses.length]).toEqual([25, 5]);
  const next = at(1000, 1000);
  first.cars.forEach((car, i) => {
    const [a, b] = [car.fp, next.cars[i]?.fp] as [number[], number[]];
    const way = Math.hypot((b[0] as number) - (a[0] as number), (b[1] as number) - (a[1] as number));
    // 0.35 to 0.65 units a second, unless the car has just begun anew at the other end.
    expect(way > 0.34 && way < 0.66 ? 'drives' : way > 5 ? 'begins anew' : way).toMatch(/drives|begins/);
  });
  // Thirty samples, 20 seconds apart, show that the count stays at 25 while cars leave at one end
  // and begin again at the other.
  for (let clock = 0; clock < 600_000; clock += 20_000) expect(at(clock, 20_000).cars).toHaveLength(25);
});

test('a train comes into the country, crosses it and leaves the line empty for a while', () => {
  const at = moversOf('sever');
  const lengths = Array.from({ length: 120 }, (_, second) => at(1000 * second).train.length);
  expect(Math.max(...lengths)).toBe(7);
  // The search starts at sample 10, so an empty line in the first ten seconds is not taken for the
  // gap after the train.
  const first = lengths.indexOf(0, 10);
  expect(first).toBeGreaterThan(20);
  expect(lengths.slice(first, first + 9)).toEqual(Array(9).fill(0));
  expect(lengths.slice(first + 9)).toContain(7);
});

test('harvester and boat follow the season', () => {
  // The harvester works in summer and autumn, the boat sails until there is ice.
  const others = (season: Season) => moversOf('novo', { season })(5000).others.length;
  expect((['spring', 'summer', 'autumn', 'winter'] as const).map(others)).toEqual([1, 2, 2, 0]);
  expect(moversOf('novo', { season: 'winter' })(5000).cars).toHaveLength(25);
  // Nothing to harvest among sheep.
  expect(moversOf('carr')(5000).others).toHaveLength(1);
});

test('with reduced motion cars and harvester stand, train and boat stay away', () => {
  const at = moversOf('novo', { still: true });
  // The second sample comes 20 seconds later from the same movers, long enough for a driving car
  // to show a different place.
  const [now, later] = [at(40_000), at(60_000, 20_000)];
  expect(places(later.cars)).toEqual(places(now.cars));
  expect(now.others.map(({ d }) => d)).toEqual(later.others.map(({ d }) => d));
  // The single item left in summer is the harvester; the boat would make it two.
  expect([now.others.length, now.train.length, later.train.length]).toEqual([1, 0, 0]);
});

test('nothing drives around an island', () => {
  const { cars, buses, train, others } = moversOf('thal')(5000);
  expect([cars, buses, train, others].flat()).toEqual([]);
});
