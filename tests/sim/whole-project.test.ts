/*
 * Plays whole houses from random plans to settlement and checks what must hold for each of them.
 * randomHouse makes the house and buildToTheEnd carries it through, calling back with the same
 * live object as it goes. The later tests run a seed twice and compare, so chance may come from
 * nothing but the seed and the state kept in the house.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../src/sim/records/project.ts';
import { oddPlaces } from '../plain-data.ts';
import { buildToTheEnd, randomHouse } from './random-house.ts';

const houses = 300;

const counts = ['hiddenDefects', 'foundDefects', 'fixedDefects', 'disputed', 'collisions', 'badSub', 'month'] as const;

test('any house gets from plan to settlement, with books that add up', () => {
  for (let seed = 0; seed < houses; seed++) {
    const house = randomHouse(seed);
    let progress = 0;
    buildToTheEnd(house, seed, (now) => {
      expect(now.progress, `seed ${seed}`).toBeGreaterThanOrEqual(progress);
      progress = now.progress;
    });
    expect(house.done, `seed ${seed} is still building in month ${house.month}`).toBe(true);
    expect(oddPlaces(house), `seed ${seed}`).toEqual([]);
    const booked = Object.values(house.costs).reduce((sum, cost) => sum + cost, 0);
    expect(booked, `seed ${seed}`).toBeCloseTo(house.spent, 6);
    expect(house.profit, `seed ${seed}`).toBeCloseTo((house.value ?? 0) - house.spent, 6);
    // The smaller of the two is enough: if it is not negative, neither is the other.
    expect(Math.min(house.cash, house.debt), `seed ${seed}`).toBeGreaterThanOrEqual(0);
    for (const count of counts) {
      expect(Number.isInteger(house[count]) && house[count] >= 0, `seed ${seed}: ${count} = ${house[count]}`).toBe(
        true,
      );
    }
  }
});

test('a seed with the same answers replays the same house, month for month', () => {
  for (let seed = 0; seed < 20; seed++) {
    const months: Project[] = [];
    // The house goes on changing after the callback, so without a clone all the entries would show
    // its last month.
    buildToTheEnd(randomHouse(seed), seed, (house) => months.push(structuredClone(house)));
    let month = 0;
    buildToTheEnd(randomHouse(seed), seed, (house) => expect(house).toEqual(months[month++]));
    // Catches a replay that ends too early, which the comparison month by month would not notice.
    expect(month).toBe(months.length);
  }
});

test('a house that is saved and loaded every month goes on as if nothing had happened', () => {
  for (let seed = 0; seed < 20; seed++) {
    const [through, saved] = [randomHouse(seed), randomHouse(seed)];
    buildToTheEnd(through, seed);
    buildToTheEnd(saved, seed, (house) => {
      const copy = JSON.parse(JSON.stringify(house));
      // The house is emptied and refilled in place because the running simulation holds this very
      // object. Deleting first also removes fields that JSON leaves out, such as undefined ones.
      for (const key of Object.keys(house)) delete (house as unknown as Record<string, unknown>)[key];
      Object.assign(house, copy);
    });
    expect(JSON.stringify(saved)).toBe(JSON.stringify(through));
  }
});
