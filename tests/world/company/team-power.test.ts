/*
 * Checks how a company's people, their perks and its facilities turn into the multipliers and
 * bonuses that its houses are built with. The tests go from the neutral figures of an empty
 * company, through one mixed staff, to the bounds that a very large staff runs into. The last test
 * follows the team that a house receives, and trains the company afterwards to see whether the
 * house notices.
 */
import { expect, test } from 'vitest';
import type { Dept } from '../../../src/sim/records/project.ts';
import { projectTeam, teamPower } from '../../../src/world/company/team-power.ts';
import { growStaff } from '../../../src/world/company/training.ts';
import { person, sampleCompany } from './sample-company.ts';

/**
 * Ids are positions within one call, so a second call gives out the same ids again.
 */
const team = (members: readonly (readonly [dept: Dept, lvl: number, ...perks: string[]])[]) =>
  members.map(([dept, lvl, ...perks], i) => person(`${i}`, dept, 30, { lvl, perks }));

test('a company without people changes nothing', () => {
  // The rate is compared with closeTo because toMatchObject tells minus zero from zero.
  expect(teamPower(sampleCompany())).toMatchObject({
    power: { pm: 0, design: 0, qc: 0, pto: 0, sales: 0, legal: 0, fin: 0 },
    delay: 1,
    months: 1,
    collision: 1,
    id: 1,
    mkt: 1,
    claim: 1,
    ownBim: false,
    qcBonus: 0,
    punch: 0,
    value: 0,
    legal: 0,
    rate: expect.closeTo(0),
  });
});

test('departments, perks and facilities work together', () => {
  const staff = team([
    ['pm', 3, 'negotiator', 'lean'],
    ['pm', 2, 'crisis'],
    ['design', 4],
    ['qc', 5, 'acceptor'],
    ['pto', 2, 'estimator'],
    ['sales', 3, 'premium'],
    ['legal', 2, 'fz214'],
    ['fin', 5],
  ]);
  const company = sampleCompany({ staff, items: { meeting: 2, model: 3, plotter: 1 } });
  const { power, perk, ...figures } = teamPower(company);
  // Levels add up within a department: 3 and 2 make 5 in pm.
  expect(power).toEqual({ pm: 5, design: 4, qc: 5, pto: 2, sales: 5, legal: 2, fin: 5 });
  expect(perk.delay).toBe(-0.04);
  const expected = {
    delay: 0.85 * 0.96,
    months: 0.95 * 0.985,
    collision: 0.6,
    ownBim: true,
    qcBonus: 0.15,
    punch: 1,
    id: 0.84 * 0.92,
    value: 0.015,
    mkt: 1.65,
    claim: 0.9,
    legal: 0.14,
    qcOwn: 0.06,
    build: -0.007,
    event: -0.05,
    rate: -0.005,
  };
  // Comparing the keys first makes a figure without an expected value fail; the loop below would
  // simply pass over it.
  expect(Object.keys(figures).sort()).toEqual(Object.keys(expected).sort());
  for (const [key, value] of Object.entries(expected)) {
    const figure = figures[key as keyof typeof figures];
    expect(figure, key).toEqual(typeof value === 'number' ? expect.closeTo(value, 10) : value);
  }
});

test('no department is worth more than its limit', () => {
  // Spreading Array(6) fills its holes, which map would skip. Six members of level 5 bring 30
  // points to a department.
  const everywhere = (['pm', 'design', 'qc', 'pto', 'sales', 'legal', 'fin'] as const).flatMap((dept) =>
    team([...Array(6)].map(() => [dept, 5] as const)),
  );
  expect(teamPower(sampleCompany({ staff: everywhere }))).toMatchObject({
    delay: 0.7,
    months: 0.9,
    collision: 0.4,
    qcBonus: 0.25,
    punch: 10,
    id: expect.closeTo(0.3, 10),
    value: 0.04,
    claim: 0.6,
    legal: 0.3,
    rate: -0.015,
  });
});

test('a house sees its people grow, and a later perk outdoes an earlier one', () => {
  const member = person('a', 'pto', 30, { perks: ['idpro', 'premium', 'coach'], busy: 2, spd: 1.1 });
  const company = sampleCompany({ staff: [member, person('b', 'fin', 30)] });
  const entries = projectTeam(company);
  expect(entries).toEqual([
    { id: 'a', dept: 'pto', st: member.st, spd: 1.1, busy: 2, mul: { d: 1.3, p: 1.3 } },
    { id: 'b', dept: 'fin', st: expect.anything(), spd: 1, busy: 0, mul: {} },
  ]);
  growStaff(company, () => 0);
  // The entry shares the member's skill record, so growth after projectTeam shows in it: 30 + 1.1
  // × 1.1 (coach) × 0.75 (for a skill of 30) is 30.9075, kept as 30.91.
  expect(entries[0]?.st.d).toBe(30.91);
});
