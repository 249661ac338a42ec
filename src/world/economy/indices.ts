import { ownRow } from '../../base/lookup.ts';
import type { Modifier, World } from '../records/world.ts';
import { inflationRates, marketPhases, type PhaseRow } from '../tables/economy.ts';

/** Since the career began, with the months as a fraction. */
export const yearsElapsed = (world: World): number => world.month / 12;

/** What the finished houses of a city add to the price of its land. */
export function cityHeat(world: World, cityId: string): number {
  const houses = ownRow(world.cities, cityId)?.built.length ?? 0;
  return Math.min(inflationRates.heatMax, inflationRates.heat * houses);
}

export const landIndex = (world: World, cityId: string): number =>
  (1 + inflationRates.land * yearsElapsed(world)) * (1 + cityHeat(world, cityId));

export const buildIndex = (world: World): number => 1 + inflationRates.build * yearsElapsed(world);

export const valueIndex = (world: World): number => 1 + inflationRates.value * yearsElapsed(world);

export const currentWageIndex = (world: World): number => 1 + inflationRates.wage * yearsElapsed(world);

export const currentPhase = (world: World): PhaseRow =>
  ownRow(marketPhases, world.marketCycle?.phase) ?? marketPhases.norm;

/** The sum of all market events that still count. */
export function activeModifiers(world: World): Required<Omit<Modifier, 'until'>> {
  const sum = { rate: 0, value: 0, build: 0 };
  for (const { until, rate = 0, value = 0, build = 0 } of world.mods) {
    if (until <= world.month) continue;
    sum.rate += rate;
    sum.value += value;
    sum.build += build;
  }
  return sum;
}
