import { ownRow } from '../../base/lookup.ts';
import { isFemaleName } from '../../i18n/names.ts';
import { translate } from '../../i18n/translate.ts';
import { departmentTitles } from '../departments.ts';
import type { Decision, DecisionRule } from '../records/decision.ts';
import type { Dept, Project } from '../records/project.ts';
import { punchList } from '../stages.ts';
import { decisionCards, staffRules } from './cards.ts';
import { isPlainSituation } from './kinds.ts';
import { ownDetection, ownForcesShare } from './measures.ts';

/** A member of the company's staff, as far as decisions care. */
export interface StaffLike {
  dept: Dept;
  lvl?: number;
  name?: string;
}

/** Months of peace between two questions to the player; situations wait for their end. */
export const popupGap = 4;

/** The question whether to heat the concrete. */
const winterQuestion = 'winter';

/** Daily business: these events never reach the player. */
const staffDecidedEvents: ReadonlySet<string> = new Set(Object.keys(staffRules));

type StaffSource = () => readonly StaffLike[] | undefined;

let source: StaffSource | null = null;

/** Names the place where the company's staff is found; null: there is none. Called once at start-up. */
export function setStaffSource(newSource: StaffSource | null): void {
  source = newSource;
}

/** The company's people; undefined outside a career. */
export const companyStaff = (): readonly StaffLike[] | undefined => source?.();

/** The department's member of the highest level; the first among equals. */
export function bestOf(people: readonly StaffLike[], dept: Dept): StaffLike | undefined {
  let best: StaffLike | undefined;
  for (const person of people) {
    if (person.dept === dept && (!best || (person.lvl ?? 0) > (best.lvl ?? 0))) best = person;
  }
  return best;
}

/** "РП Анна"; the title alone for people without a name. */
export const titleAndName = ({ dept, name }: StaffLike): string =>
  [translate(departmentTitles[dept]), name].filter(Boolean).join(' ');

/** Whether the name behind a signer's title is a woman's. */
export const signsAsWoman = (signer: string) => signer.split(' ').some((word) => isFemaleName(word));

/**
 * Who stands for the department's decision: its best member, or somebody from outside where it has none. The same people
 * sign for every house, whoever works on it.
 */
export function staffSigner(dept: Dept): string {
  const person = bestOf(companyStaff() ?? [], dept);
  return person ? titleAndName(person) : translate('приглашённый {0}', [translate(departmentTitles[dept])]);
}

export const popupGapPassed = (project: Project): boolean => project.month - (project.lastPop ?? -99) >= popupGap;

interface StaffDecision {
  who: string;
  pick: number;
}

/** Who would decide in the player's absence, and what. Nothing: the question is not for the staff. */
export function staffDecision(project: Project, decision: Decision): StaffDecision | undefined {
  const signed = (by: Dept, pick: number) => ({ who: staffSigner(by), pick });
  const card = ownRow(decisionCards, decision.id);
  const dept = card?.dept ?? 'pm';
  if (staffDecidedEvents.has(decision.id)) return signed(dept, card?.pick?.(project) ?? 0);

  const isWinter = decision.id === winterQuestion;
  if (isWinter && project.heatDecided) return signed('pm', project.heat ? 0 : 1);
  if (isPlainSituation(decision) || popupGapPassed(project)) return undefined;

  if (decision.gate !== undefined) return signed('qc', ownDetection(project) >= ownForcesShare ? 1 : 0);
  if (isWinter) {
    project.heatDecided = true;
    return signed('fin', 0);
  }
  return signed(dept, 0);
}

/** Lets the staff answer in place of a rule that would ask the player, wherever the question is the staff's to answer. */
export function withStaffDecisions(rule: DecisionRule): DecisionRule {
  return (project, decision) => {
    if (!decision.options?.length || decision.id === punchList) return rule(project, decision);

    const answer = staffDecision(project, decision);
    if (!answer) {
      project.lastPop = project.month;
      if (decision.id === winterQuestion) project.heatDecided = true;
      return rule(project, decision);
    }
    // Rivals and trial runs decide for themselves, and nobody signs for them.
    const own = rule(project, decision);
    if (own !== undefined) return own;

    project._auto ??= [];
    project._auto.push({ text: translate(decision.text), who: answer.who, from: project.log.length });
    return answer.pick;
  };
}

/** Puts the signers into the month's log lines. */
export function markStaffDecisions(project: Project): void {
  if (!project._auto) return;
  for (const { text, who, from } of project._auto) {
    const line = project.log.find((candidate, place) => place >= from && candidate.text.includes(text));
    if (!line) continue;
    line.text = signsAsWoman(who)
      ? translate('🗂 {0} решила без вас: {1}', [who, line.text])
      : translate('🗂 {0} решил без вас: {1}', [who, line.text]);
  }
  project._auto = null;
}
