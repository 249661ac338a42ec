import { expect, test } from 'vitest';
import { truckCrossing } from '../../../../src/render/site/machines/deliveries.ts';
import { busLane, busPlace } from '../../../../src/render/site/street/bus.ts';
import { carPlaces } from '../../../../src/render/site/street/traffic.ts';
import { testSite } from '../painting.ts';

type Vehicle = Pick<ReturnType<typeof carPlaces>[number], 'i' | 'j' | 'axis'> & { half: number };

/** Whether two in the same lane are less than a unit apart. */
const isAnybodyTooNear = (vehicles: readonly Vehicle[]) =>
  vehicles.some(({ i, j, axis, half }, n) =>
    vehicles.slice(n + 1).some((other) => {
      const [aside, along] = axis === 'x' ? [other.j - j, other.i - i] : [other.i - i, other.j - j];
      return other.axis === axis && aside === 0 && Math.abs(along) < half + other.half + 1;
    }),
  );

test('in the picture without motion nobody stands in anybody', () => {
  const { K, totalX } = testSite().layout;
  const cars = carPlaces({ siteClock: 0, reducedMotion: true }, K, totalX, truckCrossing(K, totalX));
  const bus = { i: busLane(totalX), j: busPlace(K, 0, true), half: 5, axis: 'y' as const };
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
      const crossing = [
        ...cars.filter(({ axis }) => axis === 'y').map(({ i, j }) => ({ i, j, half: 2.1 })),
        { i: busLane(totalX), j: busPlace(K, siteClock), half: 5 },
        { i: truck.i, j: truck.at(siteClock), half: truck.half },
      ];
      const main = cars.filter(({ axis }) => axis === 'x');
      seen += main.length;
      const touches = main.some(({ i, j }) =>
        crossing.some((other) => Math.abs(i - other.i) < 2.1 + 1.2 && Math.abs(j - other.j) < other.half + 0.85),
      );
      if (touches) meetings.push(siteClock);

      const bus = { i: busLane(totalX), j: busPlace(K, siteClock), half: 5, axis: 'y' as const };
      if (isAnybodyTooNear([...cars.map((car) => ({ ...car, half: 2.1 })), bus])) overtaking.push(siteClock);
    }
    expect(meetings).toEqual([]);
    expect(overtaking).toEqual([]);
    // And the street stays busy.
    expect(seen / 9000).toBeGreaterThan(2.5);
  },
);
