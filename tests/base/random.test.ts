/*
 * Pins the random generator and the hashes to exact results. Several tests run two generators from
 * one seed side by side: if both give the same next number, the code under test has used exactly
 * as many draws as expected. That count matters as much as the values, since one draw more or less
 * changes everything drawn after it.
 */
import { expect, test } from 'vitest';
import { hashString, intHash, latticeNoise, seededHash } from '../../src/base/hash.ts';
import { makeRng, shuffle, weightedPick } from '../../src/base/random.ts';

test('a seed replays the same sequence for ever', () => {
  // Saved careers depend on these very numbers.
  const rng = makeRng(1);
  expect([rng(), rng(), rng()]).toEqual([0.6270739405881613, 0.002735721180215478, 0.5274470399599522]);
  // A seed counts modulo 2 ** 32 and without its fraction, so 2 ** 32 + 5 is the same seed as 5.
  expect(makeRng(2 ** 32 + 5)()).toBe(makeRng(5)());
  expect(makeRng(7.9)()).toBe(makeRng(7)());
  const draws = makeRng(42);
  expect([draws.int(3, 5), draws.pick(['a', 'b', 'c']), draws.poisson(2.5)]).toEqual([4, 'b', 3]);
});

test('a count for mean 0 still draws once, so that the order of draws holds', () => {
  const [a, b] = [makeRng(3), makeRng(3)];
  expect(a.poisson(0)).toBe(0);
  // Makes up for the one draw that poisson(0) must have used; without it the two generators would
  // be out of step.
  b();
  expect(a()).toBe(b());
});

test('shuffling keeps every entry and draws once for each but the first', () => {
  const [a, b] = [makeRng(9), makeRng(9)];
  expect(shuffle([1, 2, 3, 4, 5], a).toSorted()).toEqual([1, 2, 3, 4, 5]);
  // Five entries take four draws, because the last one left has nothing to change places with.
  for (let i = 0; i < 4; i++) b();
  expect(a()).toBe(b());
});

test('weights decide, and a key without weight is passed over', () => {
  // A roll of 0 falls on the very first key, so its zero weight has to be skipped explicitly.
  expect(weightedPick({ none: 0, low: 3, high: 1 }, 0)).toBe('low');
  // 0.75 of the total weight 4 is 3, just what 'low' covers; the boundary belongs to the next key.
  expect(weightedPick({ low: 3, high: 1 }, 0.75)).toBe('high');
  // Without any weight at all the last key is the answer, not undefined.
  expect(weightedPick({ a: 0, b: 0 }, 0.5)).toBe('b');
});

test('hashes are fixed and stay in range for any input', () => {
  expect(hashString('')).toBe(2166136261);
  expect(hashString('Morvane')).toBe(368974309);
  expect([seededHash(0), seededHash(3, 4)]).toEqual([0.8594147567637265, 0.8903013409581035]);
  // Fractions are dropped, so 3.9 and 0.5 fall on the same lattice point as 3 and 0.
  expect([latticeNoise(3), latticeNoise(3.9, 0.5)]).toEqual([0.5335709871724248, 0.5335709871724248]);
  // Negative, fractional and beyond the signed 32-bit range: the inputs where integer arithmetic
  // could leave the range from 0 to 1.
  for (const value of [-1e9, -3.5, 0, 2 ** 31, 4e9]) {
    for (const hash of [intHash(value), seededHash(value, value), latticeNoise(value, -value)]) {
      expect(hash).toBeGreaterThanOrEqual(0);
      expect(hash).toBeLessThan(1);
    }
  }
});
