import { cycle } from '../../base/lookup.ts';
import { clamp, roundHalfUp, sum, toHundredths } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { currentLanguage, inLanguage, type Lang } from '../../i18n/language.ts';
import { isFemaleName, joinName } from '../../i18n/names.ts';
import { translate } from '../../i18n/translate.ts';
import { departments, departmentWeights } from '../../sim/departments.ts';
import { scaleKeys } from '../../sim/project-scales.ts';
import type { Dept, Scales } from '../../sim/records/project.ts';
import type { StaffMember } from '../records/company.ts';
import { firstNames, surnames } from '../tables/people.ts';

const departmentKeys = Object.keys(departments) as Dept[];

/** Where rivals have their stars: in the departments that every developer has. */
const starDepartments: readonly Dept[] = ['pm', 'design', 'qc', 'pto', 'sales'];

/** Skills of somebody new. Five draws. */
export function rollSkills(rng: Rng, dept: Dept, level: number): Scales {
  const base = 8 + 13 * level;
  const skill = (weight = 0) => clamp(roundHalfUp(base * (0.55 + 1.6 * weight)) + rng.int(-5, 5), 3, 100);
  const weights = departmentWeights[dept];
  return { q: skill(weights.q), p: skill(weights.p), c: skill(weights.c), t: skill(weights.t), d: skill(weights.d) };
}

export const skillSum = ({ st }: Pick<StaffMember, 'st'>): number => sum(scaleKeys.map((scale) => st[scale]));

/** Skills that make a star, all added up, on top of the first ones. */
const skillsPerStar = 65;
const skillsBelowStars = 40;

/** One to five stars. Whatever changes the skills works the level out anew. */
export const starLevel = (member: Pick<StaffMember, 'st'>): number =>
  clamp(roundHalfUp((skillSum(member) - skillsBelowStars) / skillsPerStar), 1, 5);

/** The way from the present star to the next one, 0 to 1. */
export function starProgress(member: Pick<StaffMember, 'st' | 'lvl'>): number {
  if (member.lvl >= 5) return 1;
  const reached = skillsBelowStars + skillsPerStar * (member.lvl - 0.5);
  return clamp((skillSum(member) - reached) / skillsPerStar, 0, 1);
}

/** Tells apart people who are made within one millisecond. */
let madeSoFar = 0;

function newId(rng: Rng): string {
  const id = `e${Date.now().toString(36)}${madeSoFar.toString(36)}${rng.int(0, 999)}`;
  madeSoFar += 1;
  return id;
}

/** Given name and surname are those of the tables. */
export function personName(given: string, surname: string): string {
  const first = translate(given);
  return joinName(first, translate(surname) + (isFemaleName(first) ? translate('а') : ''));
}

const sourceNames = new Map<Lang, ReadonlyMap<string, string>>();

/** What somebody is called in Russian: the same in every language. A name that is in no table stays as it is. */
export function sourceName(shown: string): string {
  const language = currentLanguage();
  let names = sourceNames.get(language);
  if (!names) {
    const allNames = () => firstNames.flatMap((first) => surnames.map((surname) => personName(first, surname)));
    const inRussian = inLanguage('ru', allNames);
    names = new Map(allNames().map((name, i) => [name, inRussian[i] as string]));
    sourceNames.set(language, names);
  }
  return names.get(shown) ?? shown;
}

/** Two draws. Whoever would be a namesake has the next surname of the table instead. */
function newName(rng: Rng, known: readonly StaffMember[]): string {
  const given = rng.pick(firstNames);
  const first = surnames.indexOf(rng.pick(surnames));
  const names = surnames.map((_, i) => personName(given, cycle(surnames, first + i)));
  return names.find((name) => known.every((one) => one.name !== name)) ?? (names[0] as string);
}

/** Somebody new, with skills as of `level`; the stars follow from what was rolled. Nine draws. */
export function generateMember(
  rng: Rng,
  dept: Dept,
  level: number,
  star = false,
  known: readonly StaffMember[] = [],
): StaffMember {
  // Each line draws, in this order.
  const name = newName(rng, known);
  const id = newId(rng);
  const st = rollSkills(rng, dept, level);
  const spd = toHundredths(0.9 + 0.2 * rng());
  return { id, name, dept, lvl: starLevel({ st }), st, spd, perks: [], star, trained: false, busy: 0 };
}

/** People who apply, none of them a namesake of those who are `known`. Eleven draws each. */
export function rollCandidates(
  rng: Rng,
  count = 4,
  lowest = 1,
  highest = 2,
  known: readonly StaffMember[] = [],
): StaffMember[] {
  const candidates: StaffMember[] = [];
  while (candidates.length < count) {
    const dept = rng.pick(departmentKeys);
    candidates.push(generateMember(rng, dept, rng.int(lowest, highest), false, [...known, ...candidates]));
  }
  return candidates;
}

/** Whom a company begins with. */
export const startingTeam = (rng: Rng): StaffMember[] => [
  generateMember(rng, 'pm', 2),
  generateMember(rng, 'design', 1),
  generateMember(rng, 'qc', 1),
];

/** The best people of a rival. Eleven draws each. */
export function rollStars(rng: Rng, count = 2): StaffMember[] {
  return Array.from({ length: count }, () => {
    const dept = rng.pick(starDepartments);
    return generateMember(rng, dept, rng.int(4, 5), true);
  });
}
