/*
 * Checks which questions the staff settles without the player and how its answers get into the
 * log. withStaffDecisions wraps a rule: the rule answers first, and where it returns undefined
 * staffDecision may supply a pick, otherwise undefined goes on to the player. The project carries
 * the state between calls: lastPop, the month of the last question put to the player, _auto, the
 * staff answers waiting for a signature, and heatDecided. The order within a month matters: pick,
 * then answerLine, then markStaffDecisions.
 */
import { afterEach, expect, test } from 'vitest';
import { answerLine } from '../../../src/sim/decisions/engine.ts';
import {
  markStaffDecisions,
  type StaffLike,
  setStaffSource,
  staffDecision,
  staffSigner,
  withStaffDecisions,
} from '../../../src/sim/decisions/staff.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { always, askPlayer, lastLine, question, site } from './site.ts';

/**
 * Борис and Вера tie at level 4, so the list order decides between them, and Глеб has no level at
 * all. There is nobody from the legal department.
 */
const staff: StaffLike[] = [
  { dept: 'pm', lvl: 2, name: 'Анна' },
  { dept: 'pm', lvl: 4, name: 'Борис' },
  { dept: 'pm', lvl: 4, name: 'Вера' },
  { dept: 'qc', name: 'Глеб' },
];

afterEach(() => setStaffSource(null));

test('the best member of a department signs, or whoever is on duty', () => {
  // With no source at all an invited specialist signs, just as for a department that the staff
  // lacks.
  expect(staffSigner('pm')).toBe('приглашённый РП');
  setStaffSource(() => staff);
  expect(staffSigner('pm')).toBe('РП Борис');
  expect(staffSigner('qc')).toBe('инженер СК Глеб');
  expect(staffSigner('legal')).toBe('приглашённый юрист');
});

test('the player hears of the first question, then of none for four months', () => {
  const project = site();
  const rule = withStaffDecisions(askPlayer);
  // True means that the question went through to the player. The calls share one project and a
  // passed question moves lastPop, so the order of the months is part of the test: 10 is asked, 11
  // and 13 are too soon, 14 is four months on and asked, 15 is too soon, and 18 is four months
  // after 14.
  const asked = (month: number) => {
    project.month = month;
    return rule(project, question()) === undefined;
  };
  expect([10, 11, 13, 14, 15, 18].map(asked)).toEqual([true, false, false, true, false, true]);
});

test("the staff's answer is signed in the log at the end of the month", () => {
  setStaffSource(() => staff);
  // The site is in month 10, so a question put in month 9 keeps the next one from the player and
  // leaves it to the staff.
  const project = site({ lastPop: 9 });
  // This older line starts with the same word as the question. It must stay unsigned, so the
  // beginning of the text is not enough to find the staff's answer.
  project.log.push({ m: 9, text: 'Вопрос, который уже был' });
  const pick = withStaffDecisions(askPlayer)(project, question()) as number;
  answerLine(project, question(), pick, 'готово');
  expect(lastLine(project)).toBe('Вопрос → Да: готово');

  markStaffDecisions(project);
  expect(project.log.map(({ text }) => text)).toEqual([
    'Вопрос, который уже был',
    '🗂 РП Борис решил без вас: Вопрос → Да: готово',
  ]);
  // null means signed and emptied, as opposed to undefined on a project where the staff has not
  // answered.
  expect(project._auto).toBeNull();
});

test('a woman signs as a woman', () => {
  setStaffSource(() => [{ dept: 'pm', name: 'Вера Морозова' }]);
  const project = site({ lastPop: 9 });
  // Without a result the line ends after the option, with no colon.
  answerLine(project, question(), withStaffDecisions(askPlayer)(project, question()) as number, undefined);
  markStaffDecisions(project);
  expect(lastLine(project)).toBe('🗂 РП Вера Морозова решила без вас: Вопрос → Да');
});

test('a rule that answers by itself is never overruled, and nobody signs for it', () => {
  const project = site({ lastPop: 9 });
  expect(withStaffDecisions(always(1))(project, question())).toBe(1);
  // The staff would pick 1 for this id as well, so the number cannot tell who answered; the
  // untouched _auto below does.
  expect(withStaffDecisions(always(1))(project, question({ id: 'supply' }))).toBe(1);
  expect(project._auto).toBeUndefined();
});

test('daily business never reaches the player', () => {
  const late = { month: 28, progress: 0.5 };
  // None of these sites has a lastPop, so a pick comes from the id of the question and not from a
  // recent one. Being late turns the answer to supply and speedup from 1 to 0.
  const cases: [id: string, change: Partial<Project>, pick: number][] = [
    ['supply', {}, 1],
    ['supply', late, 0],
    ['speedup', {}, 1],
    ['speedup', late, 0],
    ['crew_moved', late, 0],
    ['tu_change', {}, 1],
    ['dispute', late, 0],
    ['steel_lock', {}, 0],
    ['archeo', {}, 0],
    ['blogger', {}, 0],
  ];
  for (const [id, change, pick] of cases) {
    expect(staffDecision(site(change), question({ id })), id).toMatchObject({ pick });
  }
});

test('situations always reach the player', () => {
  const project = site({ lastPop: 9 });
  // A question was put only a month ago, and still the situation goes to the player. As a
  // follow-up it falls to the staff.
  expect(staffDecision(project, question({ situation: true }))).toBeUndefined();
  expect(staffDecision(project, question({ situation: true, followup: true }))).toMatchObject({ pick: 0 });
});

test('the staff inspects a stage itself once it would find two defects in five', () => {
  const gate = question({ situation: true, gate: 4 });
  // 0.1 and six tenths of the 0.1 of a foreman with a notepad, the rest from the department.
  const pick = (qcBonus: number) => staffDecision(site({ lastPop: 9, qcBonus }), gate)?.pick;
  // The fixed part is 0.16, so 0.23 gives 0.39 and stays short of 0.4, while 0.2401 gives 0.4001
  // and passes it.
  expect(pick(0.23)).toBe(0);
  expect(pick(0.2401)).toBe(1);
  // Unlike other situations a gate can be left to the staff, but not here, where no recent
  // question stands in the way of asking the player.
  expect(staffDecision(site(), gate)).toBeUndefined();
});

test('the question of heating is put once; after that the staff keeps to the answer', () => {
  const winter: Decision = question({ id: 'winter' });
  const asked = site();
  expect(withStaffDecisions(askPlayer)(asked, winter)).toBeUndefined();
  expect(asked.heatDecided).toBe(true);
  // Month 22 is a year after the question, far beyond the four quiet months, so the staff answers
  // because heatDecided is set. Its pick then follows heat: 1 without heating, 0 with it.
  Object.assign(asked, { month: 22, heat: false });
  expect(withStaffDecisions(askPlayer)(asked, winter)).toBe(1);
  asked.heat = true;
  expect(withStaffDecisions(askPlayer)(asked, winter)).toBe(0);

  const busy = site({ lastPop: 9 });
  expect(staffDecision(busy, winter)).toEqual({ who: 'приглашённый финансист', pick: 0 });
  // An answer by the staff settles the matter too, so the player will not be asked about it later.
  expect(busy.heatDecided).toBe(true);
});
