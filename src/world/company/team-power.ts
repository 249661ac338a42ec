import { ownRow } from '../../base/lookup.ts';
import { departments } from '../../sim/departments.ts';
import type { Dept, TeamEntry } from '../../sim/records/project.ts';
import type { Company, TeamPower } from '../records/company.ts';
import { perkTable } from '../tables/staff.ts';
import { facilityLevel, facilityShare } from './office.ts';
import { perkEffects } from './training.ts';

/** The stars of a department, added up. Its people count while they are away on a course, too. */
function departmentPower(company: Company, dept: Dept): number {
  const stars = company.staff.reduce((sum, member) => sum + (member.dept === dept ? member.lvl : 0), 0);
  return stars + (dept === 'sales' ? facilityLevel(company, 'meeting') : 0);
}

/** What the company's people are worth to a house. */
export function teamPower(company: Company): TeamPower {
  const power = Object.fromEntries(
    (Object.keys(departments) as Dept[]).map((dept) => [dept, departmentPower(company, dept)]),
  ) as Record<Dept, number>;
  const perk = perkEffects(company);
  return {
    power,
    perk,
    delay: (1 - Math.min(0.3, 0.03 * power.pm)) * (1 + perk.delay),
    months: (1 - Math.min(0.1, 0.01 * power.pm)) * (1 + perk.months),
    collision: 1 - Math.min(0.6, 0.1 * power.design),
    ownBim: power.design >= 4,
    qcBonus: Math.min(0.25, 0.03 * power.qc),
    punch: Math.floor(power.qc / 3),
    id: (1 - Math.min(0.7, 0.08 * power.pto)) * (1 - facilityShare(company, 'plotter')),
    value: Math.min(0.04, 0.003 * power.sales),
    mkt: 1 + 0.05 * power.sales + facilityShare(company, 'model') + perk.mkt,
    claim: 1 - Math.min(0.4, 0.05 * power.legal),
    legal: Math.min(0.3, 0.04 * power.legal) + perk.legal,
    qcOwn: perk.qcOwn,
    build: perk.build,
    event: perk.event,
    rate: -Math.min(0.015, 0.001 * power.fin),
  };
}

/** The people as a project knows them. They share their skills with it, so that it sees them grow. */
export const projectTeam = (company: Company): TeamEntry[] =>
  company.staff.map(({ id, dept, st, spd, busy, perks }) => ({
    id,
    dept,
    st,
    spd: spd ?? 1,
    busy: busy ?? 0,
    mul: Object.assign({}, ...perks.map((key) => ownRow(perkTable, key)?.mul)),
  }));
