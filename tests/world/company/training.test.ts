/*
 * Checks how staff improve: through courses that are paid for, through perks bought with research
 * points and money, and through ordinary months of work. Skill points from courses and from work
 * shrink as a skill rises, and the number of stars follows from the skills. The functions change
 * the member and the company in place, so the tests build new people for a comparison or look at
 * the same object before and after a call. Refusals must leave everything as it was.
 */
import { expect, test } from 'vitest';
import {
  addSkill,
  afterCourse,
  canLearnPerk,
  coursePrice,
  growStaff,
  learnPerk,
  perkEffects,
  trainMember,
} from '../../../src/world/company/training.ts';
import type { Company, StaffMember } from '../../../src/world/records/company.ts';
import { person, sampleCompany } from './sample-company.ts';

// The rows fit a gain of points × (1 − old / 120), with the factor never under 0.3: 30 takes 6 ×
// 0.75 = 4.5, and 84 takes 10 × 0.3 = 3. At 99 the same 3 points are cut off at 100.
test.each([
  [0, 6, 6],
  [30, 6, 34.5],
  [60, 1.1, 60.55],
  [84, 10, 87],
  [96, 10, 99],
  [99, 10, 100],
  [100, 10, 100],
])('a skill of %d with %d points becomes %d', (old, points, expected) => {
  const pupil = person('pupil', 'pm', old);
  addSkill(pupil, 'c', points);
  // A second, untouched person supplies the other scales, so a change to any scale but comfort
  // fails here.
  expect(pupil.st).toEqual({ ...person('pupil', 'pm', old).st, c: expected });
});

/** One member's skills after a course, with what it cost. */
function after(course: string, pupil: StaffMember, company: Partial<Company> = {}) {
  // The last argument is the money that must remain after paying, not a price. The pupil passed in
  // is changed, which callers may rely on.
  const cost = trainMember(sampleCompany({ ...company, staff: [pupil] }), pupil.id, course, 200);
  // The array follows the order in which the keys of st were created, so reordering them would
  // break the expected rows.
  return [cost, Object.values(pupil.st)];
}

test('a course trains the main scales, the weakest ones, or all', () => {
  // Scales in the order quality, looks, comfort, technology, documents; 30 and 6 points make 34.5.
  expect(after('courses', person('a', 'legal', 30))).toEqual([2, [30, 34.5, 30, 30, 34.5]]);
  expect(after('courses', person('a', 'fin', 30))).toEqual([2, [30, 30, 30, 30, 34.5]]);
  // With all scales equal, the two weakest are taken from the front of the order.
  expect(after('rotate', person('a', 'pm', 30))).toEqual([1, [34.5, 34.5, 30, 30, 30]]);
  // The weakest two are found by value here: quality 30 gains 4.5, and documents 24 gain 6 × 0.8 =
  // 4.8.
  expect(after('rotate', person('a', 'pm', 60, { skills: { q: 30, d: 24 } }))).toEqual([1, [34.5, 60, 60, 60, 28.8]]);
  expect(after('mba', person('a', 'qc', 30))).toEqual([12, [34.5, 34.5, 34.5, 34.5, 34.5]]);
  expect(after('conf', person('a', 'qc', 0))).toEqual([3, [0, 3, 0, 4, 2]]);
});

// Success costs 0 and a refusal returns false, so a caller must compare with false and not test
// for a falsy result. The gain is 3 points for each library level shown: 1 gives 3, and 3 gives 9.
test('an evening with the regulations is free, needs a library, and a bigger one teaches more', () => {
  expect(after('norms', person('a', 'pto', 0))).toEqual([false, [0, 0, 0, 0, 0]]);
  expect(after('norms', person('a', 'pto', 0), { items: { library: 1 } })).toEqual([0, [0, 0, 0, 0, 3]]);
  expect(after('norms', person('a', 'pto', 0), { items: { library: 3 } })).toEqual([0, [0, 0, 0, 0, 9]]);
});

test.each(['courses', 'rotate', 'yoga', 'norms'])('what %s would bring is what it then does', (course) => {
  const pupil = person('a', 'pm', 66, { spd: 1.33 });
  const company = sampleCompany({ staff: [pupil], items: { library: 2 } });
  const { st, spd, lvl } = afterCourse(company, pupil, course);
  // This has to stand before trainMember, which changes the pupil; it shows that the preview
  // worked on a copy.
  expect(pupil).toEqual(person('a', 'pm', 66, { spd: 1.33 }));
  trainMember(company, 'a', course, 0);
  expect(pupil).toMatchObject({ st, spd, lvl });
});

test('a member learns once between two houses, and the stars follow', () => {
  const pupil = person('pupil', 'sales', 34, { spd: 1.3 });
  const company = sampleCompany({ staff: [pupil], cash: 211, items: { training: 1 } });
  // The training facility takes a fifth off: the mba costs 12 without it and 9.6 with it.
  expect([coursePrice(company, 'mba'), coursePrice(company, 'yoga')]).toEqual([9.6, 1.2]);
  expect(trainMember(company, 'nobody', 'yoga', 200)).toBe(false);
  // Plain objects inherit valueOf, so a bare lookup in the course table would find something for
  // this key.
  expect(trainMember(company, 'pupil', 'valueOf', 200)).toBe(false);
  // 211 − 202 leaves 9, less than the price of 9.6; with 200 to keep, the 11 left over is enough.
  expect(trainMember(company, 'pupil', 'mba', 202)).toBe(false);
  expect(pupil).toEqual(person('pupil', 'sales', 34, { spd: 1.3 }));

  expect(trainMember(company, 'pupil', 'mba', 200)).toBe(9.6);
  expect(pupil).toMatchObject({ trained: 'mba', busy: 3, lvl: 2, spd: 1.3 });
  // Nothing has to be kept back now, so the refusal comes from the trained mark and not from
  // money.
  expect(trainMember(company, 'pupil', 'yoga', 0)).toBe(false);
  // Clearing the mark by hand makes the member free for another course, as between two houses.
  pupil.trained = false;
  expect(trainMember(company, 'pupil', 'yoga', 0)).toBe(1.2);
  expect(pupil.spd).toBe(1.35);

  // A missing speed counts as 1, so the 0.05 of a vacation gives 1.05.
  const veteran = person('veteran', 'pm', 30, { spd: undefined });
  after('vacation', veteran);
  expect(veteran.spd).toBe(1.05);
});

test('a perk takes the right department, a free place, research points and money', () => {
  const learn = (key: string, own: Partial<StaffMember> = {}, means: Partial<Company> = {}) => {
    // The means are spread last so that a case can replace the research points or the cash. Lean
    // takes 6 points and 4 of money, coach 4 points and 2 of money.
    const company = sampleCompany({ rp: 6, cash: 204, staff: [person('a', 'pm', 30, own)], ...means });
    const learned = learnPerk(company, 'a', key, 200);
    return [learned, company.rp, company.cash, company.staff[0]?.perks];
  };
  expect(learn('lean')).toEqual([true, 0, 200, ['lean']]);
  expect(learn('coach', { perks: ['lean'] })).toEqual([true, 2, 202, ['lean', 'coach']]);
  expect(learn('lean', {}, { rp: 5.9 })).toEqual([false, 5.9, 204, []]);
  // 203 − 4 would leave 199, under the 200 to be kept, so neither points nor money are taken.
  expect(learn('lean', {}, { cash: 203 })).toEqual([false, 6, 203, []]);
  expect(learn('bimc')).toEqual([false, 6, 204, []]);
  expect(learn('lean', { perks: ['lean'] })).toEqual([false, 6, 204, ['lean']]);
  // Two perks fill the places; the points and the money would have been enough.
  expect(learn('coach', { perks: ['lean', 'crisis'] })).toEqual([false, 6, 204, ['lean', 'crisis']]);
  expect(canLearnPerk(sampleCompany({ rp: 99 }), person('a', 'pm', 30), 'hasOwnProperty')).toBe(false);
});

test('perks of all people add up', () => {
  const staff = [
    person('a', 'pm', 30, { perks: ['lean', 'coach'] }),
    person('b', 'pm', 30, { perks: ['lean', 'idpro'] }),
    person('c', 'sales', 30, { perks: ['premium', 'gone'] }),
  ];
  // Two lean perks give 2 × −0.015. The unknown perk 'gone' is passed over, idpro leaves no trace
  // in these sums, and effects that nobody has are still present as 0.
  expect(perkEffects(sampleCompany({ staff }))).toEqual({
    qcOwn: 0,
    delay: 0,
    months: -0.03,
    build: 0,
    legal: 0,
    mkt: 0.1,
    event: 0,
    xp: 0.1,
  });
});

test('a month of work teaches what the department does', () => {
  // A manager's comfort, quality and documents weigh 0.5, 0.3 and 0.2.
  const taught = (draw: number, dept = 'pm') => {
    // The cast lets a department through that the types do not know; catering then falls back to
    // quality.
    const member = person('a', dept as 'pm', 0);
    growStaff(sampleCompany({ staff: [member] }), () => draw);
    // Only scales above zero are kept, so a second scale raised by mistake would make the array
    // longer.
    return Object.entries(member.st).flatMap(([scale, value]) => (value ? [scale, value] : []));
  };
  // The weights are added up in order to 0.5, 0.8 and 1, and a draw of exactly 0.5 still belongs
  // to the first scale.
  expect([0, 0.5, 0.51, 0.79, 0.81, 0.999].map((draw) => taught(draw)[0])).toEqual(['c', 'c', 'q', 'q', 'd', 'd']);
  expect(taught(0.5)).toEqual(['c', 1.1]);
  expect(taught(0.5, 'catering')).toEqual(['q', 1.1]);
});

test('good coffee and a coach speed people up; a new star brings a raise', () => {
  // 137 points: half a point more makes the second star.
  const rising = person('rising', 'qc', 27, { skills: { q: 29 }, perks: ['coach'], payRaise: 1.21 });
  const steady = person('steady', 'qc', 0);
  const company = sampleCompany({ staff: [rising, steady], items: { coffee: 3 } });
  // Only members who gained a star are returned; steady grew too but is not among them.
  expect(growStaff(company, () => 0)).toEqual([rising]);
  // The raise multiplies by 1.1 and rounds to hundredths: 1.21 becomes 1.331, then 1.33. Quality
  // gains about 1.75 × (1 − 29 / 120), or 1.33.
  expect([rising.lvl, rising.payRaise, rising.st.q]).toEqual([2, 1.33, 30.33]);
  // The coach's bonus reaches colleagues as well, and at a skill of 0 the gain of 1.75 arrives
  // undiminished.
  expect([steady.st.q, steady.payRaise]).toEqual([1.75, undefined]);
});
