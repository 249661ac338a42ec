/*
 * Values the same large house for the player and for a rival in the same world, and compares the
 * results with a product written out by hand. Both must meet in the common factors, and only the
 * player gets the extras of skills and sales people. This guards the way from building terms
 * through the house to its final valuation, where a factor could be applied at both ends.
 */
import { expect, test } from 'vitest';
import { finalValuation } from '../../../src/sim/handover/valuation.ts';
import type { ProjectOptions } from '../../../src/sim/records/plan.ts';
import { playerEconomyContext, rivalEconomyContext } from '../../../src/world/economy/building-terms.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { person, sampleWorld } from '../company/sample-company.ts';
import { sampleRival } from '../rivals/sample-rival.ts';

const place = { loc: 'park', city: 'sahra', cityMult: 1.3, maxFloors: 20 } as const;

/** Twenty floors of business class in two queues, one at the water and one at the park. */
function finished(options: ProjectOptions) {
  const house = sampleHouse({ plot: place, plan: { cls: 'business', floors: 20, phases: 2 }, options });
  // These fields must be set before the valuation, which writes value, cost and profit into the
  // house.
  Object.assign(house, { stats: null, mkt: 10 });
  finalValuation(house);
  return house;
}

test('in a house of later years every advantage and every cost counts once', () => {
  const world = sampleWorld(
    {
      cash: 20_000,
      officeLvl: 5,
      skills: { marketing: 1, mortgage: 2, tender: 3 },
      staff: [person('a', 'sales', 73), person('b', 'sales', 73)],
    },
    { month: 120 },
  );
  const squareMetres = 20 * 1000 * 2;
  const [sides, oneMoreQueue] = [(1.12 + 1.06) / 2, 0.93];
  const [score, advertising] = [0.88 + 0.025 * 5, 1.01];
  // The second 1.15 is ten years of rising flat prices, 1 + 10 × 0.015.
  const value = squareMetres * 0.22 * 1.15 * 1.3 * 1.45 * sides * oneMoreQueue * 1.15 * score * advertising;
  // 40,000 m² × 0.21 × 1.18 × 1.2 makes 11,894.4; the 1.2 is ten years at 0.02.
  const building = squareMetres * 0.21 * (1 + 0.6 * 0.3) * 1.2;

  const own = finished(playerEconomyContext(world, place));
  expect(own.value).toBeCloseTo(value * 1.06 * 1.03, 6);
  expect(own.buildCost).toBeCloseTo(building * 0.97, 6);
  expect(own.profit).toBeCloseTo((own.value ?? 0) - 200 - 30, 6);

  // The rival reads the same world, so the player's staff and skills would show here if they
  // leaked into its terms.
  const rivals = finished(rivalEconomyContext(world, sampleRival('tech'), {}, place));
  expect(rivals.value).toBeCloseTo(value, 6);
  expect(rivals.buildCost).toBeCloseTo(building, 6);
});
