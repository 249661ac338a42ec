/*
 * Checks what people cost a company and how they come, move and go. The pay figures come first,
 * because the hiring tests build on them: the fee of 3 for the beginner returns when that beginner
 * is hired. The functions that hire, search and dismiss change the company in place and answer
 * false when they refuse. Hiring and searching take a reserve as an argument, here 200, that must
 * stay in cash.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import {
  dismissMember,
  hireCandidate,
  hireFee,
  moveMember,
  runHiringChannel,
} from '../../../src/world/company/hiring.ts';
import { baseSalary, idleMonthCost, monthlyStaffCost, payroll, salary } from '../../../src/world/company/payroll.ts';
import { poachBonus, poachChance } from '../../../src/world/rivals/poaching.ts';
import { person, sampleCompany } from './sample-company.ts';

const beginner = person('beginner', 'pm', 30);
const star = person('star', 'qc', 60, { star: true, perks: ['acceptor', 'coach'], payRaise: 1.1 });

test('pay follows skills, perks, fame, raises and the wages of the country', () => {
  expect([baseSalary(beginner), baseSalary(star)]).toEqual([0.19, 0.49]);
  const company = sampleCompany({ staff: [beginner, star], wageIndex: 1.5, officeLvl: 4 });
  // Single salaries are rounded: 0.19 × 1.5 = 0.285 becomes 0.29, and 0.49 × 1.5 = 0.735 becomes
  // 0.74.
  expect([salary(company, beginner), salary(company, star)]).toEqual([0.29, 0.74]);
  // The payroll adds up unrounded pay, 0.285 + 0.735 = 1.02, while the rounded salaries would make
  // 1.03.
  expect(payroll(company)).toBeCloseTo(1.02, 12);
  // The first figure is the payroll plus 2, the second is half the payroll, 0.51, plus the same 2.
  expect([monthlyStaffCost(company), idleMonthCost(company)]).toEqual([3.02, 2.51]);
  expect(payroll(sampleCompany({ staff: [beginner] }))).toBe(0.19);
});

test('a lounge makes hiring and poaching cheaper', () => {
  const [plain, cosy] = [sampleCompany(), sampleCompany({ items: { lounge: 2 } })];
  // The second level of the lounge takes 30% off: 15 becomes 10.5, and below 15.8 becomes 11 after
  // rounding.
  expect([hireFee(plain, beginner), hireFee(plain, star), hireFee(cosy, star)]).toEqual([3, 15, 10.5]);
  expect([poachBonus(plain, star), poachBonus(cosy, star)]).toEqual([15.8, 11]);
});

test('stars come to a company with a name and a good office, but never for certain', () => {
  const best = person('best', 'pm', 73);
  expect(poachChance(sampleCompany({ rep: 50, officeLvl: 3 }), best)).toBeCloseTo(0.4, 12);
  // Even with this reputation and office the chance is 0.8, so an offer can still fail.
  expect(poachChance(sampleCompany({ rep: 100, officeLvl: 7 }), star)).toBe(0.8);
});

test('a candidate is hired when there is a chair and enough money stays', () => {
  const hire = (cash: number, seatsTaken: number, id = 'beginner') => {
    const staff = Array.from({ length: seatsTaken }, (_, i) => person(`${i}`, 'pm', 30));
    const company = sampleCompany({ cash, staff, cands: [star, beginner] });
    const fee = hireCandidate(company, id, 200);
    return [fee, company.cash, company.staff.length, company.cands.length];
  };
  // Exactly the reserve may remain: 203 − 3 = 200 passes, while 202.9 would leave 199.9. The third
  // chair is the last one here, so three people already there mean a refusal. Success also takes
  // the candidate off the list.
  expect(hire(203, 2)).toEqual([3, 200, 3, 1]);
  expect(hire(202.9, 2)).toEqual([false, 202.9, 2, 2]);
  expect(hire(600, 3)).toEqual([false, 600, 3, 2]);
  expect(hire(600, 0, 'nobody')).toEqual([false, 600, 0, 2]);
});

test('a search replaces the candidates, or changes nothing', () => {
  const company = sampleCompany({ cash: 208, cands: [beginner] });
  for (const key of ['brand', 'constructor', 'pigeon'])
    expect(runHiringChannel(company, key, makeRng(1), 200)).toBe(false);
  // None of the refused searches may touch the cash or the list, so the next search starts from
  // the same 208.
  expect([company.cash, company.cands]).toEqual([208, [beginner]]);
  // The price of 8 leaves exactly the reserve of 200.
  expect(runHiringChannel(company, 'hunter', makeRng(1), 200)).toBe(8);
  expect([company.cash, company.cands.length, company.cands.includes(beginner)]).toEqual([200, 3, false]);
});

test('whoever is let go takes a month of pay along, even the last money', () => {
  const company = sampleCompany({ cash: 0.1, staff: [beginner, star], wageIndex: 2 });
  expect(dismissMember(company, 'nobody')).toBe(false);
  expect(dismissMember(company, 'beginner')).toBe(true);
  // The cash may fall below zero: 0.1 − 0.19 = −0.09. The sum paid equals the beginner's base
  // salary, although the wage index is 2.
  expect(company.cash).toBeCloseTo(-0.09, 12);
  expect(company.staff).toEqual([star]);
});

test('people change departments, not skills', () => {
  const mover = person('mover', 'pm', 30, { perks: ['lean'] });
  const company = sampleCompany({ staff: [mover] });
  moveMember(company, 'mover', 'toString');
  moveMember(company, 'nobody', 'fin');
  // An inherited name such as toString is no department, and an unknown id is passed over without
  // an error.
  expect(mover.dept).toBe('pm');
  moveMember(company, 'mover', 'fin');
  // Comparing with a person made afresh in the new department shows that skills, stars and perks
  // stayed as they were.
  expect(mover).toEqual(person('mover', 'fin', 30, { perks: ['lean'] }));
});
