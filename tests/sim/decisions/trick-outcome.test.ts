/*
 * Checks the course of a trick: the gain comes first, then up to two draws decide how it ends. The
 * first asks whether the own supervision sees the defects, the second whether others catch the
 * company. An early catch means the work is redone, a later one brings the penalties, and
 * otherwise the defects stay hidden in the house. trickOutcome writes the result to the project
 * and returns the text for the log.
 */
import { expect, test } from 'vitest';
import { trickOutcome } from '../../../src/sim/decisions/trick-outcome.ts';
import type { TrickTerms } from '../../../src/sim/records/decision.ts';
import { draws, site } from './site.ts';

const thinnerSteel: TrickTerms = { gain: 3, caught: 0.35, fine: 12, delay: 0.5, rep: 4, defects: 4 };

test('a trick that nobody notices leaves its defects in the house', () => {
  const project = site();
  const spent = project.spent;
  // Both draws lie exactly on their limits, 0.06 for the own supervision and 0.35 for being
  // caught. A draw has to be below the limit to count, so neither does.
  const rng = draws(0.06, 0.35);
  expect(trickOutcome(project, rng, { ...thinnerSteel, rating: 0.1 })).toBe('никто не заметил');
  expect(project).toMatchObject({ spent: spent - 3, hiddenDefects: 4, ratingAdj: -0.1, tricks: 1, delay: 0 });
  expect(project.costs.trickGain).toBe(-3);
  expect(project.caught).toBeUndefined();
  expect(rng.left()).toBe(0);
});

test('own supervision has the work done again and keeps the saving', () => {
  const project = site();
  const spent = project.spent;
  // Without a product one defect in ten is seen, and tricks a little worse.
  const result = trickOutcome(project, draws(0.0599), thinnerSteel);
  expect(result).toBe('сэкономили 3 млн Ŧ, но свой стройконтроль заметил и заставил переделать');
  // The saving of 3 is kept, but redoing 4 defects costs 1.5 apiece: −3 + 6 leaves the trick 3
  // dearer than honest work.
  expect(project.spent).toBe(spent - 3 + 4 * 1.5);
  expect(project).toMatchObject({ hiddenDefects: 0, tricks: 1 });
  expect(project.caught).toBeUndefined();

  const withoutGain = trickOutcome(site(), draws(0), { ...thinnerSteel, gain: 0 });
  expect(withoutGain).toBe('свой стройконтроль заметил и заставил переделать');
});

test('whoever is caught pays the fine, the delay and the good name', () => {
  const project = site();
  const result = trickOutcome(project, draws(0.06, 0.34), thinnerSteel);
  expect(result).toBe('попались: ГСН, штраф 12 млн Ŧ, +0,5 мес., репутация −4');
  // The rating falls by 0.04 per point of reputation, so 4 points cost 0.16. The defects do not
  // remain in the house, and the gain of 3 is booked beside the fine, not set off against it.
  expect(project).toMatchObject({ caught: 1, delay: 0.5, repAdj: -4, ratingAdj: -0.16, hiddenDefects: 0 });
  expect(project.costs).toMatchObject({ trickGain: -3, fines: 12 });
  expect(project.delays).toEqual({ sanctions: 0.5 });
});

test('a trick without defects has nothing to find: one draw, and the time gained at once', () => {
  const project = site();
  const windy: TrickTerms = { delay0: 0.4, caught: 0.2, fine: 15, rep: 8, who: 'технадзор', ok: 'пронесло' };
  expect(trickOutcome(project, draws(0.2), windy)).toBe('пронесло');
  expect(project.delay).toBe(-0.4);
  // The same project is used again, and 0.1 is below 0.2. These terms have no delay, so the text
  // names no months.
  expect(trickOutcome(project, draws(0.1), windy)).toBe('попались: технадзор, штраф 15 млн Ŧ, репутация −8');
});
