/*
 * Checks how the timetable of norms is drawn and what the norms in force add up to.
 * `scheduleRegulations` gives each norm a month of announcement and a due month;
 * `regulationEffects` then takes those already due, weighs each by the share of its needs that is
 * met and joins them into one set of effects.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { defaultStack, topVendorStack } from '../../../src/sim/software/catalogue.ts';
import { regulationEffects, scheduleRegulations } from '../../../src/world/norms/timetable.ts';
import { regulationById, regulationTable } from '../../../src/world/tables/norms.ts';

test('all norms come in the course of a career, one about every five months', () => {
  for (let seed = 0; seed < 60; seed++) {
    // Two generators with the same seed: one is used by the schedule, the other is moved on by 59
    // steps. If their next numbers agree, the schedule has drawn exactly 59. One draw more or less
    // would shift all later chance in a career.
    const [rng, counter] = [makeRng(seed), makeRng(seed)];
    const schedule = scheduleRegulations(rng, 168);
    for (let i = 0; i < 59; i++) counter();
    expect(rng()).toBe(counter());

    expect(new Set(schedule.map(({ id }) => id)).size).toBe(regulationTable.length);
    schedule.forEach(({ id, ann, at }, i) => {
      // Each norm has its own window of four months: 3 to 6 for the first, 8 to 11 for the second.
      // The windows do not overlap, so the order is kept.
      expect(ann).toBeGreaterThanOrEqual(3 + 5 * i);
      expect(ann).toBeLessThanOrEqual(6 + 5 * i);
      // An unknown id gives NaN, which no month equals.
      expect(at).toBe(ann + (regulationById[id]?.grace ?? Number.NaN));
      expect(at).toBeLessThanOrEqual(163);
    });
  }
});

const inForce = (...ids: string[]) => ids.map((id) => ({ id, ann: 0, at: 10 }));
const unprepared = { tools: defaultStack, style: 0 };
const perfect = { tools: topVendorStack, style: 1 };
/**
 * Sums start from 0 and factors from 1.
 */
const neutral = { build: 0, months: 0, rate: 0, value: 0, fine: 0, claim: 1, defect: 1, id: 1, event: 1, list: [] };

test('a norm counts from its month on, and unknown ones never', () => {
  expect(regulationEffects(inForce('photo'), 9, unprepared)).toEqual(neutral);
  expect(regulationEffects(inForce('constructor'), 10, unprepared)).toEqual(neutral);
  expect(regulationEffects(inForce('photo'), 10, unprepared)).toMatchObject({ fine: 3, list: [{ id: 'photo', k: 0 }] });
});

test('who meets nothing pays half, who meets a part pays less, who meets all gets the bonus', () => {
  const defects = (tools: typeof defaultStack) => regulationEffects(inForce('photo'), 10, { tools, style: 0 }).defect;
  // Half of a 10% penalty gives 1.05; with one of two needs met, half of that remains, 1.025.
  expect(defects(defaultStack)).toBeCloseTo(1.05, 12);
  expect(defects({ ...defaultStack, qc: 'sam' })).toBeCloseTo(1.025, 12);

  // Months lost count at half once more; months gained do not.
  expect(regulationEffects(inForce('bim'), 10, unprepared)).toMatchObject({ months: 0.375, build: 0.005, fine: 5 });
  expect(regulationEffects(inForce('bim'), 10, perfect)).toEqual({
    ...neutral,
    months: -0.4,
    list: [{ id: 'bim', k: 1 }],
  });
  expect(regulationEffects(inForce('bim_fast', 'ai_fast'), 10, unprepared)).toMatchObject({
    ...neutral,
    list: [{}, {}],
  });
});

test('factors of several norms multiply, shares add up', () => {
  const sum = regulationEffects(inForce('video', 'permits', 'energy', 'edo'), 10, unprepared);
  expect(sum.event).toBeCloseTo(1.05 * 1.05, 12);
  expect(sum.build).toBeCloseTo(0.0085, 12);
});

test('some norms are for bigger cities only', () => {
  const norms = (size?: 'big' | 'mid' | 'small') =>
    regulationEffects(inForce('bim', 'twin', 'ojr'), 10, unprepared, size).list.map(({ id }) => id);
  // Without a size nothing is filtered out.
  expect([norms('big'), norms('mid'), norms('small'), norms()]).toEqual([
    ['bim', 'twin', 'ojr'],
    ['twin', 'ojr'],
    ['ojr'],
    ['bim', 'twin', 'ojr'],
  ]);
});
