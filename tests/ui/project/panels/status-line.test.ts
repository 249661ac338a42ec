/*
 * Covers the small status texts above a building site: season, meters, contractor, the board's
 * goal and the line about neighbours still building. Each test puts a sample house into a state,
 * draws one piece and compares its words, its tone or its raw markup. Where a forecast is needed
 * it is either computed from the house or, for the goals, replaced by fixed figures, so that the
 * limits can be tested exactly.
 */
import { expect, test } from 'vitest';
import type { Markup } from '../../../../src/base/markup.ts';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { addDelay } from '../../../../src/sim/project/ledger.ts';
import type { Flat } from '../../../../src/sim/records/handover.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { type ProjectForecast, projectForecast } from '../../../../src/ui/project/panels/forecast.ts';
import {
  contractorLine,
  goalLine,
  goalStatus,
  meters,
  seasonChip,
  waitingLine,
} from '../../../../src/ui/project/panels/status-line.ts';
import type { Goal } from '../../../../src/world/records/company.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { wordsOf } from '../../words.ts';

/** A house of thirty months' time in the given state. */
const house = (state: Partial<Project>): Project => Object.assign(sampleHouse(), state);

/**
 * Takes a function and not finished markup, because the texts must be made while English is
 * switched on.
 */
const shown = (draw: () => Markup) => inLanguage('en', () => wordsOf(draw()));

/**
 * Calendar month 0 is January, so the month of the project is also the month of the year in the
 * cases below.
 */
const january = { cal0: 0, month: 0 };
// While building, the chip also shows the factor on the pace: heating lifts winter from 0.6 to
// 0.85, but only to 0.8 at progress 0.93. From progress 1 on the factor is gone and the season
// follows the month, whatever curSeason still says: month 3 is spring, month 5 summer.
test.each([
  [{ progress: 0 }, '❄ winter ×0.6'],
  [{ progress: 0, heat: true }, '❄ winter ×0.85'],
  [{ progress: 0.93, heat: true }, '❄ winter ×0.8'],
  [{ progress: 0, warm: true }, '🌧 spring ×0.8'],
  [{ progress: 1, phase: 'punch', month: 3, curSeason: 'winter' }, '🌧 spring'],
  [{ progress: 1, phase: 'occupancy', month: 5, curSeason: 'winter' }, '☀ summer'],
  [{ progress: 1, done: true, month: 9 }, '🍂 fall'],
] as const)('the season on the site %o', (state, expected) => {
  expect(shown(() => seasonChip(house({ ...january, ...state })))).toBe(expected);
});

test('the calendar tells the season', () => {
  // Starting at 10, November, the months 1 to 4 are December to March, so the count has to wrap
  // around the end of the year.
  const seasons = [1, 2, 3, 4].map((month) => shown(() => seasonChip(house({ cal0: 10, month }))));
  expect(seasons.map((chip) => chip.split(' ')[1])).toEqual(['winter', 'winter', 'winter', 'spring']);
});

test('the month warns before the deadline, and turns red after it', () => {
  const tones = [27, 28, 30, 31].map((month) => {
    const project = house({ month });
    return meters(project, projectForecast(project)).text.match(/class="meter (\w*)"/)?.[1];
  });
  // The deadline is month 30: 27 is still calm, 28 and the deadline month itself warn, and 31 is
  // too late.
  expect(tones).toEqual(['', 'warnt', 'warnt', 'badt']);
});

test('only who looks for defects knows how many there are', () => {
  const defects = (qc: string, qcPower: number) => {
    const project = house({ foundDefects: 14, hiddenDefects: 20, qcPower });
    project.plan.tools.qc = qc;
    return shown(() => meters(project, projectForecast(project))).split('Defects ')[1];
  };
  // With neither software nor any supervision power even the number is withheld. A power of 0.2
  // shows the 14 found with a caveat, and the software alone shows them plainly. The 20 hidden
  // ones never appear.
  expect(defects('none', 0)).toBe('? unseen without supervision');
  expect(defects('none', 0.2)).toMatch(/^14 few seen/);
  expect(defects('sam', 0)).toBe('14 found by supervision');
});

test('a site that stands still says why', () => {
  const readiness = (state: Partial<Project>) => {
    const project = house({ progress: 0.4, ...state });
    return shown(() => meters(project, projectForecast(project))).split('Profit')[0];
  };
  const waiting = house({ progress: 0.4 });
  // The delay is entered by the ledger's own function, and its two fields are then copied into
  // other houses, so the test needn't know how a cause is stored.
  addDelay(waiting, 1.5, 'permits');
  const { delay, delayCause } = waiting;
  expect(readiness({ delay, delayCause })).toContain('40% on hold: approvals');
  expect(readiness({ delay })).toContain('40% work is on hold');
  // A remainder of 0.2 months is too short to be called standing still, and on the punch list a
  // delay isn't reported this way at all.
  expect(readiness({ delay: 0.2, delayCause })).not.toContain('hold');
  expect(readiness({ delay, delayCause, phase: 'punch' })).not.toContain('hold');
  expect(readiness({ idMissing: 2, phase: 'punch' })).toContain('certificates missing: +2 mo.');
});

test('whoever is finished first in a single round reads for whom the results wait', () => {
  const [own, fast, slow] = [house({ done: true }), house({ done: true }), house({ name: 'Olympus' })];
  const line = (project: Project, ...neighbours: Project[]) => waitingLine(project, [project, ...neighbours]);
  expect(shown(() => line(own, fast, slow) as Markup)).toContain('Still under construction: Olympus');
  // The line appears only if the own house is done and another isn't: with all done there is
  // nothing to wait for, and an unfinished own house has no results to wait for yet.
  expect(line(own, fast)).toBeUndefined();
  expect(line(slow, fast, house({}))).toBeUndefined();
});

/**
 * Values chosen to lie between a limit and its rounding. A finish at 17.4 is shown as month 17 but
 * misses a target of 17, so the comparison uses the unrounded number; 7.25 is shown as 7.3 yet
 * fails only against 7.4.
 */
const figures = { finishAt: 17.4, forecast: 240, score: 7.25 } as ProjectForecast;
test.each<[Goal['kind'], number, string, string]>([
  ['time', 18, 'goodt', 'on time, handover ≈ month 17'],
  ['time', 17, 'badt', 'too late, handover ≈ month 17'],
  ['record', 240, 'goodt', 'forecast: Ŧ240M'],
  ['record', 250, 'badt', 'forecast: Ŧ240M'],
  ['score', 7.2, 'goodt', 'now ≈7.3'],
  ['score', 7.4, 'badt', 'not there yet: ≈7.3'],
  ['clean', 3, 'warnt', 'found and still open: 0'],
])('the board’s goal "%s", %d', (kind, target, tone, text) => {
  // More fixed than found would give 2 − 5 = −3; the text must stop at 0.
  const project = house({ foundDefects: 2, fixedDefects: 5 });
  project.plan.tools.qc = 'sam';
  const status = inLanguage('en', () => goalStatus({ kind, target, text: '' }, project, figures));
  expect(status).toEqual([tone, text]);
  // A finished house has no status left to report, whatever the kind of goal.
  expect(goalStatus({ kind, target, text: '' }, house({ done: true }), figures)).toBeNull();
});

// 24 found minus 18 fixed leaves 6, but never more than are still hidden in the house, so with
// hiddenDefects 2 the answer is 2. On the punch list punchOpen is counted instead, and during
// occupancy lateDefects.
test.each<[string, Partial<Project>, string]>([
  ['while it is being built', {}, '6'],
  ['when the same two are disputed month after month', { hiddenDefects: 2 }, '2'],
  ['on the punch list', { phase: 'punch', punchOpen: 4 }, '4'],
  ['once the buyers are in', { phase: 'occupancy', lateDefects: 0 }, '0'],
])('the goal of few defects counts those that the house is known to have: %s', (_, story, open) => {
  const project = house({ foundDefects: 24, fixedDefects: 18, hiddenDefects: 9, ...story });
  project.plan.tools.qc = 'sam';
  expect(goalStatus({ kind: 'clean', target: 3, text: '' }, project, figures)?.[1]).toMatch(new RegExp(`: ${open}$`));
});

test('names of a loaded career are no mark-up', () => {
  const project = house({});
  project.gp = { ...project.gp, name: '<img src=x>' };
  expect(contractorLine(project).text).not.toContain('<img');
  // The text has to appear with its brackets escaped, not merely be left out.
  expect(goalLine({ kind: 'time', target: 18, text: '<b>' }, project, figures).text).toContain('&lt;b&gt;');
});

test('a goal that forbids lawsuits counts them while the buyers move in', () => {
  const status = (...states: Flat['st'][]) => {
    const flats = states.map((st): Flat => ({ st, defects: 1, buyer: 'normal' }));
    const project = house({ phase: 'occupancy', lateDefects: 1, flats });
    return inLanguage('en', () => goalStatus({ kind: 'clean', target: 3, text: '' }, project, figures));
  };
  expect(status('ok', 'claim')).toEqual(['warnt', 'defects left: 1']);
  // One late defect is well within the target of 3, so it is the two flats in court that turn the
  // tone bad. A flat with a mere claim adds nothing.
  expect(status('court', 'ok', 'court')).toEqual(['badt', 'defects left: 1, 2 lawsuits']);
});
