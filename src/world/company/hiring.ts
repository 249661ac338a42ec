import { ownRow } from '../../base/lookup.ts';
import { toTenths } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { departments } from '../../sim/departments.ts';
import type { Dept } from '../../sim/records/project.ts';
import type { Company, StaffMember } from '../records/company.ts';
import { hiringChannels } from '../tables/staff.ts';
import { facilityShare, officeRow } from './office.ts';
import { baseSalary } from './payroll.ts';
import { rollCandidates } from './staff.ts';

export const hireFee = (company: Company, candidate: StaffMember): number =>
  toTenths((1 + candidate.lvl) * (candidate.star ? 3 : 1) * (1 - facilityShare(company, 'lounge')));

/** Hires somebody who applied and returns the fee. `reserve` must be left in cash. */
export function hireCandidate(company: Company, id: string, reserve: number): number | false {
  const candidate = company.cands.find((one) => one.id === id);
  if (!candidate || company.staff.length >= officeRow(company).seats) return false;
  const fee = hireFee(company, candidate);
  if (company.cash - fee < reserve) return false;
  company.cash -= fee;
  company.staff.push(candidate);
  company.cands = company.cands.filter((one) => one !== candidate);
  return fee;
}

/** Looks for new people in place of the present candidates and returns what it cost. */
export function runHiringChannel(company: Company, key: string, rng: Rng, reserve: number): number | false {
  const channel = ownRow(hiringChannels, key);
  if (!channel || company.cash - channel.cost < reserve) return false;
  company.cash -= channel.cost;
  company.cands = rollCandidates(rng, channel.n, channel.lo, channel.hi, company.staff);
  return channel.cost;
}

/** Lets somebody go with a month's base salary, even if the company has no money left for it. */
export function dismissMember(company: Company, id: string): boolean {
  const member = company.staff.find((one) => one.id === id);
  if (!member) return false;
  company.staff = company.staff.filter((one) => one !== member);
  company.cash -= baseSalary(member);
  return true;
}

export function moveMember(company: Company, id: string, dept: string): void {
  const member = company.staff.find((one) => one.id === id);
  if (member && Object.hasOwn(departments, dept)) member.dept = dept as Dept;
}
