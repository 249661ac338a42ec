/*
 * Follows cars, the bus and the delivery truck over time and checks that their ways never clash.
 * The places come from carPlaces, busPlace and the truck's own at(), each asked for the same
 * clock, so the tests need no canvas. One test looks at the still picture, one samples fifteen
 * minutes for collisions, and one compares neighbouring moments for vehicles that pop up or
 * disappear.
 */
import { expect, test } from 'vitest';
import type { BuildingModel } from '../../../../src/render/site/kit/model.ts';
import { truckCrossing } from '../../../../src/render/site/machines/deliveries.ts';
import { busLane, busPlace } from '../../../../src/render/site/street/bus.ts';
import { carPlaces } from '../../../../src/render/site/street/traffic.ts';
import { testSite } from '../painting.ts';

/**
 * Half is half the length along the lane, measured from the middle of the vehicle.
 */
type Vehicle = Pick<ReturnType<typeof carPlaces>[number], 'i' | 'j' | 'axis'> & { half: number };

/** Whether two in the same lane are less than a unit apart. */
const isAnybodyTooNear = (vehicles: readonly Vehicle[]) =>
  vehicles.some(({ i, j, axis, half }, n) =>
    vehicles.slice(n + 1).some((other) => {
      // Lanes count as the same only if their coordinates are exactly equal. Two cars with a half
      // of 2.1 need 5.2 units between their middles, a car and the bus 8.1.
      const [aside, along] = axis === 'x' ? [other.j - j, other.i - i] : [other.i - i, other.j - j];
      return other.axis === axis && aside === 0 && Math.abs(along) < half + other.half + 1;
    }),
  );

const busAt = (model: BuildingModel, totalX: number, clock: number, isStill = false): Vehicle => ({
  i: busLane(totalX),
  j: busPlace(model, clock, isStill),
  axis: 'y',
  half: 5,
});

test('in the picture without motion nobody stands in anybody', () => {
  const { K, totalX } = testSite().layout;
  const cars = carPlaces({ siteClock: 0, reducedMotion: true }, K, totalX, truckCrossing(K, totalX));
  const bus = busAt(K, totalX, 0, true);
  // An empty street would pass the next check without proving anything.
  expect(cars.length).toBeGreaterThan(3);
  expect(isAnybodyTooNear([...cars.map((car) => ({ ...car, half: 2.1 })), bus])).toBe(false);
});

test.each([{ stage: 'frame' }, { stage: 'frame', plan: { phases: 3 } }] as const)(
  'nobody drives through anybody where the ways cross: %j',
  (house) => {
    const { K, totalX } = testSite(house).layout;
    const truck = truckCrossing(K, totalX);
    let seen = 0;
    const meetings: number[] = [];
    const overtaking: number[] = [];
    for (let siteClock = 0; siteClock < 900_000; siteClock += 100) {
      const cars = carPlaces({ siteClock, reducedMotion: false }, K, totalX, truck);
      const bus = busAt(K, totalX, siteClock);
      // Everything that moves across the main street: cars of the side street, the bus and the
      // truck. They are tested against the main street's cars, not against each other.
      const crossing = [
        ...cars.filter(({ axis }) => axis === 'y').map(({ i, j }) => ({ i, j, half: 2.1 })),
        bus,
        { i: truck.i, j: truck.at(siteClock), half: truck.half },
      ];
      const main = cars.filter(({ axis }) => axis === 'x');
      seen += main.length;
      // Both distances must be small at once: under 3.3 along i, and along j under 2.95 for a car
      // or 5.85 for the bus.
      const touches = main.some(({ i, j }) =>
        crossing.some((other) => Math.abs(i - other.i) < 2.1 + 1.2 && Math.abs(j - other.j) < other.half + 0.85),
      );
      if (touches) meetings.push(siteClock);

      if (isAnybodyTooNear([...cars.map((car) => ({ ...car, half: 2.1 })), bus])) overtaking.push(siteClock);
    }
    expect(meetings).toEqual([]);
    expect(overtaking).toEqual([]);
    // And the street stays busy.
    expect(seen / 9000).toBeGreaterThan(2.5);
  },
);

test.each(['x', 'y'] as const)('nobody appears or vanishes in sight: along %s', (axis) => {
  // Vehicles outside this window are dropped, so they may come and go there unseen.
  const { K, totalX } = testSite().layout;
  // Between the haze at both ends of the street.
  const [start, end] = [-58, (axis === 'x' ? totalX : K.Ly) + 98];
  // Either axis is reduced to a lane and a place along it, which lets one comparison serve for
  // both. No truck is passed here.
  const places = (clock: number) =>
    [...carPlaces({ siteClock: clock, reducedMotion: false }, K, totalX, null), busAt(K, totalX, clock)]
      .filter((one) => one.axis === axis)
      .map(({ i, j }) => (axis === 'x' ? { lane: j, at: i } : { lane: i, at: j }))
      .filter(({ at }) => at > start && at < end);
  // A vehicle is new if none in its lane was within 2 units of it 100 ms away. The outer 2 units
  // of the window are left out, since vehicles drive in and out there.
  const isNew = (before: ReturnType<typeof places>, { lane, at }: (typeof before)[number]) =>
    at > start + 2 && at < end - 2 && !before.some((one) => one.lane === lane && Math.abs(one.at - at) < 2);
  for (let clock = 0; clock < 70_000; clock += 100) {
    const [before, after] = [places(clock), places(clock + 100)];
    expect(
      after.filter((one) => isNew(before, one)),
      `appear at ${clock}`,
    ).toEqual([]);
    // The same test with the moments swapped finds those that vanish.
    expect(
      before.filter((one) => isNew(after, one)),
      `vanish at ${clock}`,
    ).toEqual([]);
  }
});
