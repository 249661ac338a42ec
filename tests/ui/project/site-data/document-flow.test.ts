/*
 * Lets months of paperwork pass on a sample house and checks how its papers change state, age and
 * disappear. Each pass raises the project's month, runs one step of the flow and can hand the
 * states from before that step to a callback. Shares of transitions are measured over many months,
 * while the other tests compare single papers, their names and the length of the list.
 */
import { expect, test } from 'vitest';
import { inLanguage, languages } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { defaultStack } from '../../../../src/sim/software/catalogue.ts';
import type { RoundState } from '../../../../src/ui/common/session.ts';
import { emptyFeeds } from '../../../../src/ui/project/build/new-build.ts';
import { stepDocumentFlow } from '../../../../src/ui/project/site-data/document-flow.ts';
import type { SiteDoc } from '../../../../src/world/records/company.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';

type Papers = RoundState & { docs: SiteDoc[]; docSeq: number };

/** A site with this document product, and a way to let months of paperwork pass on it. */
function paperwork(sod: string, house: Partial<Project> = {}, phases = 1) {
  const project = Object.assign(sampleHouse({ plan: { tools: { ...defaultStack, sod }, phases } }), house);
  // Every site gets its feeds from the same seed, whatever its product or house.
  const round: Papers = { mode: 'single', player: project, ...emptyFeeds(3) };
  const pass = (months: number, look?: (before: Map<number, SiteDoc['st']>) => void) => {
    for (let i = 0; i < months; i++) {
      // Copies the states, because the papers themselves may change during the step. Papers that
      // arrive in this step are missing from the map.
      const before = new Map(round.docs.map(({ id, st }) => [id, st]));
      project.month += 1;
      stepDocumentFlow(project, round);
      look?.(before);
    }
  };
  return { project, round, pass };
}

/** Of all papers that were in this state, the share that is in the other one a month later. */
function monthlyShare(sod: string, from: SiteDoc['st'], to: SiteDoc['st']): number {
  const { round, pass } = paperwork(sod);
  let [all, moved] = [0, 0];
  pass(1500, (before) => {
    for (const { id, st } of round.docs) {
      // A paper that is new this month has no earlier state, so it is skipped here too and does
      // not lower the share.
      if (before.get(id) !== from) continue;
      all += 1;
      if (st === to) moved += 1;
    }
  });
  return moved / all;
}

// The shares are products of separate chances. For plandok it is (0.35 + 0.4706 * 0.55) * 0.3,
// about 0.183; for excel 0.94 * 0.45 is 0.423, where 0.94 is what a loss of 0.06 leaves.
test.each<[string, SiteDoc['st'], SiteDoc['st'], number]>([
  ['orvix', 'up', 'review', 0.87],
  ['orvix', 'review', 'ok', 0.77 * 0.88],
  ['orvix', 'rem', 'review', 0.77],
  ['plandok', 'review', 'rem', (0.35 + (0.4 / 0.85) * 0.55) * 0.3],
  ['excel', 'review', 'lost', 0.06],
  ['excel', 'up', 'review', 0.94 * 0.45],
  ['excel', 'lost', 'lost', 1],
])('with %s, papers go from "%s" to "%s" in %f of all months', (sod, from, to, share) => {
  expect(Math.abs(monthlyShare(sod, from, to) - share)).toBeLessThan(0.03);
});

test('while the company’s own system is not there, papers pile up and only get older', () => {
  const { project, round, pass } = paperwork('svoy');
  pass(2);
  const states = () => new Set(round.docs.map(({ st }) => st));
  expect(states()).toEqual(new Set(['up']));
  // A paper from month 2 must have age 1, one from month 1 age 2: nothing but time has passed.
  expect(round.docs.map(({ m0, age }) => m0 + age)).toEqual(round.docs.map(() => 3));
  pass(2);
  expect(states().size).toBeGreaterThan(1);
  const before = structuredClone(round.docs.map(({ st }) => st));
  project.sodBroken = true;
  pass(1);
  // Papers that arrive during the breakdown stand behind the old ones, so only the first part is
  // compared.
  expect(round.docs.map(({ st }) => st).slice(0, before.length)).toEqual(before);
});

test('an approval keeps the months that it took', () => {
  const { round, pass } = paperwork('dokii');
  pass(12);
  const approved = round.docs.filter(({ st }) => st === 'ok');
  pass(3);
  expect(approved.length).toBeGreaterThan(5);
  // Three more months have passed since these were picked; the two ages agree only if ageing stops
  // with the approval.
  for (const { approvedAge, age } of approved) expect(approvedAge).toBe(age);
  expect(round.docs.every(({ st, approvedAge }) => (st === 'ok') === (approvedAge !== undefined))).toBe(true);
});

test('old papers are thrown away once they are settled, open ones never', () => {
  const { round, pass } = paperwork('orvix');
  pass(100, (before) => {
    const left = new Set(round.docs.map(({ id }) => id));
    expect(left.size).toBeLessThanOrEqual(140);
    for (const [id, st] of before) {
      const isSettled = st === 'ok' || st === 'lost';
      // The last 60 numbers stay even when settled: at a docSeq of 200, every id above 140 must
      // still be there.
      if (!isSettled || id > round.docSeq - 60) expect(left).toContain(id);
    }
  });
  // With more than 200 papers made and 140 allowed, some must have been thrown away, so the limit
  // was really tested.
  expect(round.docSeq).toBeGreaterThan(200);
});

test.each(languages.map(({ id }) => id))('a sheet has its number: %s', (language) => {
  inLanguage(language, () => {
    const { round, pass } = paperwork('orvix');
    pass(20);
    const names = round.docs.map(({ name }) => name);
    const sheets = names.filter((name) => /лист|sheet|图纸|Blatt|シート/.test(name));
    expect(sheets.length).toBeGreaterThan(3);
    for (const name of sheets) expect(name).toMatch(/ \d+$/);
  });
});

test('a house of several queues has papers about concrete until its shell stands', () => {
  const one = paperwork('orvix');
  const several = paperwork('orvix', {}, 2);
  // Cuts off the sheet numbers, so that all sheets of one kind count as one name.
  const names = ({ round, pass }: typeof one) => {
    pass(12);
    return new Set(round.docs.map(({ name }) => name.replace(/ \d+$/, '')));
  };
  expect(names(one)).toEqual(
    new Set(['РД котлована, лист', 'Разрешение на земляные работы', 'Отчёт геологов', 'Схема водоотлива']),
  );
  expect(names(several)).toContain('Протокол испытаний бетона');
  several.project.phase = 'punch';
  // Empties the list in place, so that the next twelve months alone supply the names.
  several.round.docs.length = 0;
  expect(names(several)).toContain('Ведомость замечаний');
});
