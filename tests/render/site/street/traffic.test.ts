import { expect, test } from 'vitest';
import { truckCrossing } from '../../../../src/render/site/machines/deliveries.ts';
import { busLane, busPlace } from '../../../../src/render/site/street/bus.ts';
import { carPlaces } from '../../../../src/render/site/street/traffic.ts';
import { testSite } from '../painting.ts';

test.each([{ stage: 'frame' }, { stage: 'frame', plan: { phases: 3 } }] as const)(
  'nobody drives through anybody where the ways cross: %j',
  (house) => {
    const { K, totalX } = testSite(house).layout;
    const truck = truckCrossing(K, totalX);
    let seen = 0;
    const meetings: number[] = [];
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
    }
    expect(meetings).toEqual([]);
    // And the street stays busy.
    expect(seen / 9000).toBeGreaterThan(2.5);
  },
);
