import { toHundredths } from '../../base/numbers.ts';
import type { Company, StaffMember } from '../records/company.ts';
import { officeRow } from './office.ts';
import { skillSum } from './staff.ts';

/** A month's pay before wages in the country have risen. */
export function baseSalary(member: StaffMember): number {
  const share = 0.06 + (0.55 * skillSum(member)) / 1000 + 0.02 * member.perks.length + (member.star ? 0.08 : 0);
  return toHundredths(share * 1.3 * (member.payRaise ?? 1));
}

export const salary = (company: Company, member: StaffMember): number =>
  toHundredths(baseSalary(member) * (company.wageIndex ?? 1));

export const payroll = (company: Company): number =>
  company.staff.reduce((sum, member) => sum + baseSalary(member) * (company.wageIndex ?? 1), 0);

/** People and office in a month of construction. */
export const monthlyStaffCost = (company: Company): number => toHundredths(payroll(company) + officeRow(company).rent);

/** The same while nothing is being built: people work half-time. */
export const idleMonthCost = (company: Company): number => toHundredths(payroll(company) / 2 + officeRow(company).rent);
