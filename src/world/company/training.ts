import { ownRow } from '../../base/lookup.ts';
import { toHundredths, toTenths } from '../../base/numbers.ts';
import { departmentWeights } from '../../sim/departments.ts';
import { scaleKeys } from '../../sim/project-scales.ts';
import type { Scale, Scales } from '../../sim/records/project.ts';
import type { Company, StaffMember, TeamPower } from '../records/company.ts';
import { type Course, type GainTarget, perkTable, trainingCourses } from '../tables/staff.ts';
import { facilityLevel, facilityShare } from './office.ts';
import { starLevel } from './staff.ts';

export const mostPerks = 2;
const topSpeed = 1.35;

/** Raises a skill: the better it is, the less. In hundredths, or rounding would swallow what speeds a month's lesson up. */
export function addSkill(member: Pick<StaffMember, 'st'>, scale: Scale, points: number): void {
  const old = member.st[scale] ?? 0;
  const gained = old + points * Math.max(0.3, 1 - old / 120);
  member.st[scale] = Math.min(100, toHundredths(gained));
}

const weightsOf = (member: StaffMember): Partial<Scales> => ownRow(departmentWeights, member.dept) ?? {};

/** The scales that a target of a course stands for, as the member's skills are now. */
function gainTargets(member: StaffMember): Partial<Record<GainTarget, readonly Scale[]>> {
  const weights = weightsOf(member);
  return {
    all: scaleKeys,
    main: scaleKeys.filter((scale) => (weights[scale] ?? 0) >= 0.3),
    weak: scaleKeys.toSorted((a, b) => member.st[a] - member.st[b]).slice(0, 2),
  };
}

export const coursePrice = (company: Company, key: string): number =>
  toTenths((ownRow(trainingCourses, key)?.cost ?? 0) * (1 - facilityShare(company, 'training')));

/** How often the points of a course count: once, or for each level of the room that it takes place in. */
export const courseLessons = (company: Company, { needItem }: Pick<Course, 'needItem'>): number =>
  needItem ? facilityLevel(company, needItem) : 1;

function teach(company: Company, member: StaffMember, course: Course): void {
  const lessons = courseLessons(company, course);
  const targets = gainTargets(member);
  for (const [target, points] of Object.entries(course.gain) as [GainTarget, number][]) {
    for (const scale of targets[target] ?? [target as Scale]) addSkill(member, scale, points * lessons);
  }
  if (course.spd) member.spd = Math.min(topSpeed, toHundredths((member.spd ?? 1) + course.spd));
  member.lvl = starLevel(member);
}

/** The member as a course would leave them: a copy. */
export function afterCourse(company: Company, member: StaffMember, key: string): StaffMember {
  const pupil = structuredClone(member);
  const course = ownRow(trainingCourses, key);
  if (course) teach(company, pupil, course);
  return pupil;
}

/** Sends a member on a course, once between two houses, and returns the price, which may be 0. */
export function trainMember(company: Company, id: string, key: string, reserve: number): number | false {
  const member = company.staff.find((one) => one.id === id);
  const course = ownRow(trainingCourses, key);
  if (!member || !course || member.trained) return false;
  const price = coursePrice(company, key);
  if (courseLessons(company, course) === 0 || company.cash - price < reserve) return false;

  company.cash -= price;
  member.trained = key;
  member.busy = course.busy;
  teach(company, member, course);
  return price;
}

/** Whether the member may learn the perk and the company has the research points. Money is another matter. */
export function canLearnPerk(company: Company, member: StaffMember, key: string): boolean {
  const perk = ownRow(perkTable, key);
  if (!perk || member.perks.includes(key) || member.perks.length >= mostPerks) return false;
  return (!perk.dept || perk.dept === member.dept) && company.rp >= perk.rp;
}

export function learnPerk(company: Company, id: string, key: string, reserve: number): boolean {
  const member = company.staff.find((one) => one.id === id);
  const perk = ownRow(perkTable, key);
  if (!member || !perk || !canLearnPerk(company, member, key) || company.cash - perk.cost < reserve) return false;
  company.rp -= perk.rp;
  company.cash -= perk.cost;
  member.perks.push(key);
  return true;
}

/** What the perks of all people bring the company together. */
export function perkEffects(company: Company): Required<TeamPower['perk']> {
  const sum = { qcOwn: 0, delay: 0, months: 0, build: 0, legal: 0, mkt: 0, event: 0, xp: 0 };
  for (const key of company.staff.flatMap(({ perks }) => perks)) {
    for (const [effect, amount] of Object.entries(ownRow(perkTable, key)?.fx ?? {})) {
      sum[effect as keyof typeof sum] += amount;
    }
  }
  return sum;
}

/**
 * The scale that a month of work teaches: mostly what the department is there for. One draw; unlike in `weightedPick`,
 * a rest of exactly 0 stays with the scale that it falls on.
 */
function practisedScale(member: StaffMember, random: () => number): Scale {
  const weights = Object.entries(weightsOf(member)) as [Scale, number][];
  let left = random() * weights.reduce((sum, [, weight]) => sum + weight, 0);
  for (const [scale, weight] of weights) {
    left -= weight;
    if (left <= 0) return scale;
  }
  return 'q';
}

/** A month of construction teaches everybody something. Whoever gains a star gets a raise and is returned. */
export function growStaff(company: Company, random: () => number): StaffMember[] {
  const growth = (1 + facilityShare(company, 'coffee')) * (1 + perkEffects(company).xp);
  const risen: StaffMember[] = [];
  for (const member of company.staff) {
    const before = member.lvl;
    addSkill(member, practisedScale(member, random), 1.1 * growth);
    member.lvl = starLevel(member);
    if (member.lvl <= before) continue;
    member.payRaise = toHundredths((member.payRaise ?? 1) * 1.1);
    risen.push(member);
  }
  return risen;
}
