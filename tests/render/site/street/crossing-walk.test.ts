/*
 * Sends one walker over the side street for fifteen minutes of site time in steps of 100 ms, and
 * compares his place with that of each car at the same moment. It collects collisions, counts
 * crossings and keeps the longest step, so a walker who waits forever or leaps across fails as
 * well.
 */
import { expect, test } from 'vitest';
import { streetCorner } from '../../../../src/render/site/kit/street-corner.ts';
import { walkAcross } from '../../../../src/render/site/street/crossing-walk.ts';
import { sideTraffic } from '../../../../src/render/site/street/traffic.ts';
import { testSite } from '../painting.ts';

test.each([{}, { plan: { phases: 3 } }] as const)('nobody is run over at the crossing: %j', (house) => {
  const { K, totalX } = testSite(house).layout;
  const { kerb, front } = streetCorner(K, totalX);
  const cars = sideTraffic(K, totalX);
  // The walk leads from i = -27 to i = kerb + 13, along a line of constant j.
  const [from, distance, line] = [-27, kerb + 40, front + 11.45];
  const way = { from, line, kerbs: [kerb - 0.4, kerb + 5.4] } as const;
  const accidents: number[] = [];
  let [crossed, longestStep, last] = [0, 0, from];
  for (let siteClock = 0; siteClock < 900_000; siteClock += 100) {
    const plan = { distance, speed: 1.05, wait: 2.5, phase: 0 };
    const i = from + distance * walkAcross({ siteClock, reducedMotion: false }, plan, way, cars).k;
    // A hit needs both at once: within 1.1 units across the lane, and within the car's half length
    // plus 0.2 along it.
    if (cars.some((car) => Math.abs(car.i - i) < 1.1 && Math.abs(car.at(siteClock) - line) < car.half + 0.2)) {
      accidents.push(siteClock);
    }
    if (last <= kerb && i > kerb) crossed++;
    longestStep = Math.max(longestStep, Math.abs(i - last));
    last = i;
  }
  expect(accidents).toEqual([]);
  expect(crossed).toBeGreaterThan(3);
  // A tenth of a second: he may hurry, but never jumps.
  expect(longestStep).toBeLessThan(0.25);
});
