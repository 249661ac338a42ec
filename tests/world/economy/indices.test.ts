/*
 * Checks how prices drift with the months, with finished houses and with market events. Land,
 * building, flats and wages have rates of their own, and land also reacts to the houses in its
 * city. Passing events are added up only while they last.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../../src/sim/records/project.ts';
import {
  activeModifiers,
  buildIndex,
  cityHeat,
  currentPhase,
  currentWageIndex,
  landIndex,
  valueIndex,
} from '../../../src/world/economy/indices.ts';
import { marketPhases } from '../../../src/world/tables/economy.ts';
import { sampleWorld } from '../company/sample-company.ts';

/**
 * The list of houses has a length but no elements, so city heat may depend on their number only.
 */
const withHouses = (count: number, month = 0) =>
  sampleWorld({}, { month, cities: { novo: { id: 'novo', map: [], built: Array<Project>(count) } } });

// Growth is linear, not compound: 18 months bring one and a half times the rise of 12, so land
// goes from 1.04 to 1.06.
test.each([
  [0, [1, 1, 1, 1]],
  [12, [1.04, 1.02, 1.015, 1.05]],
  [18, [1.06, 1.03, 1.0225, 1.075]],
])('in month %d land, building, flats and wages cost %o', (month, indices) => {
  const world = withHouses(0, month);
  expect([landIndex(world, 'novo'), buildIndex(world), valueIndex(world), currentWageIndex(world)]).toEqual(indices);
});

test('finished houses make the land of their city dearer, up to a bound', () => {
  // A house adds 0.06, so three give 0.18; from ten on it stays at 0.6.
  expect([0, 3, 10, 20].map((count) => cityHeat(withHouses(count), 'novo'))).toEqual([0, 0.18, 0.6, 0.6]);
  // Objects inherit a constructor property, which must not be taken for a city.
  expect(cityHeat(withHouses(3), 'constructor')).toBe(0);
  expect(landIndex(withHouses(10, 12), 'novo')).toBeCloseTo(1.04 * 1.6, 12);
});

test('a market event counts until the month in which it ends', () => {
  const mods = [
    { rate: 0.01, until: 10 },
    { rate: 0.01, until: 11 },
    { value: -0.04, until: 12 },
  ];
  // The first event ends in month 10 and no longer counts. A kind without events is 0, so callers
  // can add it unchecked.
  expect(activeModifiers(sampleWorld({}, { month: 10, mods }))).toEqual({ rate: 0.01, value: -0.04, build: 0 });
});

test('a country without a market record is in its normal phase', () => {
  expect(currentPhase(sampleWorld())).toBe(marketPhases.norm);
});
