/*
 * Checks the incidents after the keys are handed over. handoverIncidents draws in a fixed order:
 * the flat of the expert if someone is picky, the number of incidents, then for each its kind by
 * weight and, for a leak, the flat. The scripted draws follow that order, so another draw in
 * between shifts the meaning of all later ones. Results are read from occLog, the spending, the
 * rating and the flats.
 */
import { expect, test } from 'vitest';
import { handoverIncidents } from '../../../src/sim/handover/incidents.ts';
import type { Flat } from '../../../src/sim/records/handover.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Stack } from '../../../src/sim/records/software.ts';
import { draws } from '../decisions/site.ts';
import { sampleHouse } from '../sample-house.ts';

/** A house that cost 1000 to build, with a gold client and a picky owner who has a remark. */
function livedIn(tools: Partial<Stack> = {}): { house: Project; flats: Flat[] } {
  const flats: Flat[] = [
    { st: 'ok', defects: 0, buyer: 'gold' },
    { st: 'remarks', defects: 1, buyer: 'picky' },
  ];
  const house = sampleHouse({ plan: { tools: tools as Stack } });
  const buyerCount = { gold: 1, gold2: 0, normal: 0, picky: 1, shady: 0 };
  // The house gets the very array that is returned, so a test sees changes to a flat, or makes
  // them, through flats. The zero spending and empty costs let the cost of an incident be read
  // directly.
  Object.assign(house, { flats, buyerCount, buildCost: 1000, lateDefects: 4, spent: 0, costs: {}, occMonth: 1 });
  return { house, flats };
}

/**
 * One draw settles how many incidents come: 0.9 gives one, while 0.1 further down gives two.
 */
const oneIncident = 0.9;

/** Weights: queue 3 on paper and 1.5 without, leak 1.6, heating and elevator 0.8, expert 1.2, gold and company 1. */
const cases: [kind: string, tools: Partial<Stack>, place: number, tone: string, cost: number, rating: number][] = [
  ['queue', {}, 2.9 / 9.4, 'bad', 0, -0.05],
  ['leak', {}, 3.1 / 9.4, 'bad', 1.5, -0.03],
  ['heating', {}, 4.7 / 9.4, 'bad', 1, -0.04],
  ['elevator', {}, 6.1 / 9.4, 'bad', 0.5, -0.04],
  ['expert', {}, 6.3 / 9.4, 'bad', 0, 0],
  ['gold', {}, 7.5 / 9.4, 'good', 0, 0],
  ['uk', {}, 0.99, 'bad', 0.5, -0.03],
  ['queue', { handover: 'kontur' }, 1.4 / 7.9, 'good', 0, 0.03],
  ['leak', { handover: 'kontur' }, 1.6 / 7.9, 'bad', 1.2, -0.03],
  ['uk', { handover: 'kontur' }, 0.99, 'good', 0, 0.02],
];
test.each(cases)('%s with %o', (kind, tools, place, tone, cost, rating) => {
  const { house, flats } = livedIn(tools);
  const handed = flats.map((flat, index) => ({ flat, index }));
  // The expert's flat, how many incidents, which one, and the flat that leaks.
  const rng = draws(0, oneIncident, place, ...(kind === 'leak' ? [0.9] : []));
  handoverIncidents(house, rng, handed);
  expect(rng.left()).toBe(0);
  expect(house.occLog).toMatchObject([{ m: 1, kind, tone }]);
  expect(house.spent).toBeCloseTo(cost);
  // An incident that does not touch the rating may leave the field unset, which counts as 0.
  expect(house.ratingAdj ?? 0).toBeCloseTo(rating);
  expect(house.valueMult).toBe(kind === 'gold' ? 1.004 : 1);
  expect(flats[1]?.st).toBe(kind === 'expert' ? 'claim' : 'remarks');
});

test('the month after the keys there is no queue, any flat may be hit, and nothing happens twice', () => {
  const { house } = livedIn();
  // First the leak, in the second flat; what was the leak's place is now the heating's.
  handoverIncidents(house, draws(0, 0.1, 0, 0.9, 0), []);
  expect(house.occLog).toMatchObject([{ kind: 'leak', flat: 1 }, { kind: 'heating' }]);
});

test('the management company takes over once; drawn again, it changes nothing', () => {
  const { house } = livedIn();
  handoverIncidents(house, draws(0, oneIncident, 0.99), []);
  // The log is copied before the second call, otherwise an entry added to the same array would go
  // unnoticed in the comparison.
  const [{ spent, ratingAdj }, log] = [house, [...(house.occLog ?? [])]];
  handoverIncidents(house, draws(0, oneIncident, 0.99), []);
  expect(log).toMatchObject([{ kind: 'uk' }]);
  expect(house).toMatchObject({ spent, ratingAdj, occLog: log });
});

test('an expert who finds nothing is good for the house', () => {
  const { house, flats } = livedIn();
  Object.assign(flats[1] as Flat, { st: 'ok', defects: 0 });
  // Without the queue the weights come to 6.4, and 0.55 of that is 3.52, inside the expert's
  // stretch from 3.2 to 4.4.
  handoverIncidents(house, draws(0, oneIncident, 0.55), []);
  expect(house.occLog).toMatchObject([{ kind: 'expert', tone: 'good', flat: 1 }]);
  expect(house.ratingAdj).toBe(0.02);
});

test('where nobody is picky no expert is drawn for', () => {
  const { house, flats } = livedIn();
  for (const flat of flats) flat.buyer = 'normal';
  // There is no value for the expert's flat. If it were drawn for, the two values would be used up
  // too early and the next draw would throw. The buyers of the flats decide this, as buyerCount
  // still names one picky owner.
  const rng = draws(oneIncident, 0.99);
  handoverIncidents(house, rng, []);
  expect(rng.left()).toBe(0);
});
