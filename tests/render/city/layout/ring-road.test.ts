import { expect, test } from 'vitest';
import { cities, cityOf, layOut } from './cities.ts';

test('only the round city has a ring road, and no island', () => {
  expect(cities.filter(([, { ringRoad }]) => ringRoad).map(([id]) => id)).toEqual(['novo']);
  expect(layOut({ city: 'novo', style: 'cy' }).ringRoad).toBeNull();
});

test('the ring touches no street but those that lead on to it, and these end in it', () => {
  const { ringRoad, edgeDistance } = cityOf('novo');
  if (!ringRoad) throw new Error('no ring road');
  const ring = Array.from({ length: ringRoad.N }, (_, ray) => ringRoad.pt(ray, 0));
  for (const { x, y } of ring) expect(edgeDistance(x, y)).toBeGreaterThan(0.3);
  // Both ends of 22 streets: the longest way to the ring is that of the westmost one.
  expect(ringRoad.stubs).toHaveLength(44);
  for (const [axis, at, from, to] of ringRoad.stubs) {
    const ends = [from, to].map((end) => (axis === 'x' ? { x: at, y: end } : { x: end, y: at }));
    const ways = ends.map((end) => Math.min(...ring.map(({ x, y }) => Math.hypot(x - end.x, y - end.y))));
    // Half the way between two rays at most.
    expect(Math.min(...ways)).toBeLessThan(0.45);
  }
});
