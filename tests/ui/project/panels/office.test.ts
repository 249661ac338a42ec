/*
 * Pins down what the office panel says about people: the sentence for one person at a given stage
 * of the house, and how those sentences are gathered into one line per department. The expected
 * texts are English, so the language, which all tests here share, is set before the first one and
 * put back to Russian after the last. The test over several languages therefore has to return to
 * English itself.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chooseLanguage, type Lang } from '../../../../src/i18n/language.ts';
import { departments } from '../../../../src/sim/departments.ts';
import type { Dept, Project } from '../../../../src/sim/records/project.ts';
import { officeNow, staffList } from '../../../../src/ui/project/panels/office.ts';
import { staffActivity } from '../../../../src/ui/project/panels/staff-activity.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { person } from '../../../world/company/sample-company.ts';

beforeAll(() => chooseLanguage('en'));
afterAll(() => chooseLanguage('ru'));

const house = (now: Partial<Project> = {}): Project => Object.assign(sampleHouse(), now);
/** The last character decides who is a stage ahead: "a" is 97, "c" is 99. */
const [plain, ahead] = ['xa', 'xc'].map((id) => ({ id, dept: 'qc', busy: 0 }) as const);

test('people do what the stage asks for, some of them a stage ahead', () => {
  const at = (now: Partial<Project>) =>
    [plain, ahead].map((person) => person && staffActivity(person, house(now)).text);
  // Both people see the same house, so the two texts differ only through the id: "xc" already
  // speaks of the stage after the one "xa" is busy with.
  expect(at({})).toEqual(['checking sheet piles and the pit floor', 'approving the rebar of the slab']);
  expect(at({ progress: 0.5 })).toEqual(['testing the concrete on floor 5', 'looking for gaps in the masonry']);
  const finished = "working through the buyers' remarks";
  // With the house done there is no next stage, so both give the same answer.
  expect(at({ progress: 1, done: true })).toEqual([finished, finished]);
});

test('whoever is in training says how long', () => {
  // Here busy is the month in which the training ends: 10 − 7 leaves 3 months, and in month 10
  // itself the person is back at work.
  const person = { id: 'xa', dept: 'pm', busy: 10 } as const;
  expect(staffActivity(person, house({ month: 7 }))).toEqual({ text: 'in training, 3 mo. left', class: 'away' });
  expect(staffActivity(person, house({ month: 10 })).class).toBe('');
});

test('one line for each department, told by whoever joined it first', () => {
  const staff = [person('xa', 'qc', 30), person('b', 'pm', 30), person('xc', 'qc', 30)];
  const { text } = officeNow(staff, house());
  // Both "xa" and "xc" are in qc, yet the department appears once, in the place and with the words
  // of "xa", who comes first in the list.
  expect([...text.matchAll(/data-key="(\w+)"/g)].map(([, dept]) => dept)).toEqual(['qc', 'pm']);
  expect(text).toContain('checking sheet piles and the pit floor');
  expect(staffList([], house()).text).toContain('data-bhire');
});

test.each<Lang>(['en', 'zh', 'de', 'ja'])('every department has its work at every stage: %s', (language) => {
  chooseLanguage(language);
  const texts = (Object.keys(departments) as Dept[]).flatMap((dept) =>
    [0, 0.12, 0.5, 0.93, 0.96, 0.9999].map(
      (progress) => staffActivity({ id: 'xa', dept, busy: 0 }, house({ progress })).text,
    ),
  );
  // Switched back before the expectations, so that a failing one does not leave the next test in
  // another language.
  chooseLanguage('en');
  // Catches a missing text, a placeholder such as {0} that was not filled in, and Russian left
  // untranslated.
  expect(texts.join()).not.toMatch(/undefined|\{\d\}|[а-яё]/i);
  expect(new Set(texts).size).toBeGreaterThan(30);
});
