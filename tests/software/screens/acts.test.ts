/*
 * Checks the register of site acts and the screens that show it. contextOf builds a project of ten
 * floors from a sample, actsRegister turns it into acts with a state, totals and delay, and
 * actsMarkup renders them in the look of the chosen product. The same project is varied in phase,
 * progress, missing acts, features and tier. Most checks count states, while the last ones search
 * the rendered text.
 */
import { describe, expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Act, ScreenContext, Tier } from '../../../src/software/kit/context.ts';
import { actsMarkup } from '../../../src/software/screens/acts.ts';
import { actKind, actsRegister, STAGE_ACTS } from '../../../src/software/screens/acts-register.ts';

const none: ReadonlySet<string> = new Set();
const esign: ReadonlySet<string> = new Set(['esign']);

/**
 * The change comes after totalFloors, so a test can override the ten floors too. The id record is
 * replaced whole, which leaves no acts from the sample in it.
 */
function contextOf(change: Partial<Project> = {}, missing = 0, key = 'plandok'): ScreenContext {
  const context = sampleOf('middle', 'id', key);
  return { ...context, p: { ...context.p, totalFloors: 10, ...change }, id: { missing } };
}

const storeys = (acts: readonly Act[]) => acts.filter(({ stage }) => stage === 'Монолит');

test.each([
  [1, [5, 10]],
  [3, [2, 4, 6, 8, 10]],
  [0, []],
])('with %i acts missing those of the floors %j are lost', (missing, lost) => {
  const { acts, lostDelay } = actsRegister(contextOf({ phase: 'punch' }, missing), esign, 4);
  // The index plus one is the floor, as the acts of this stage come one per floor from the bottom
  // up.
  expect(storeys(acts).flatMap(({ st }, i) => (st === 'lost' ? [i + 1] : []))).toEqual(lost);
  // The delay follows the missing number, not the count of lost acts: 1 missing costs two floor
  // acts but a single month.
  expect(lostDelay).toBe(missing);
});

describe('signatures', () => {
  const signing = (tier: Tier, feats = none, change: Partial<Project> = {}) =>
    actsRegister(contextOf(change), feats, tier).c.sign;

  test('the newest are on their way, unless they are electronic or the house is finished', () => {
    // The first two tiers keep two acts at the signature stage, the higher two only one.
    expect([1, 2, 3, 4].map((tier) => signing(tier as Tier))).toEqual([2, 2, 1, 1]);
    expect([signing(2, esign), signing(2, none, { done: true })]).toEqual([0, 0]);
  });

  test('wait on the latest acts', () => {
    // The months are out of order on purpose. Tier 2 has two acts waiting, and they must be those
    // of months 9 and 5, not the last two in the list.
    const acts: Act[] = [5, 2, 9].map((m) => ({ n: `Акт ${m}`, stage: 'Фасад', st: 'ok', m }));
    const register = actsRegister({ ...contextOf(), id: { missing: 0, acts } }, none, 2);
    expect(register.acts.map(({ st }) => st)).toEqual(['sign', 'ok', 'sign']);
    // The register must work on copies: the acts handed in keep their state.
    expect(acts.every(({ st }) => st === 'ok')).toBe(true);
  });
});

test('the shell stands still a hair short of 1, and its last acts are signed all the same', () => {
  // Electronic signatures keep any act from waiting for a signature, so at 0.9999 the full total
  // must be complete.
  const { c, total } = actsRegister(contextOf({ progress: 0.9999, phase: 'punch' }), esign, 4);
  expect([c.ok, c.wait]).toEqual([total, 0]);
});

test('before the first act nothing is lost and nothing complete', () => {
  const register = actsRegister(contextOf({ progress: 0, month: 0 }), none, 2);
  // With nothing issued the present share is 1 rather than a division by zero, while the share of
  // the whole house is 0.
  expect(register).toMatchObject({ issued: 0, nowPct: 1, endPct: 0 });
  const empty = (key: string) => actsMarkup(contextOf({ progress: 0, month: 0 }, 0, key)).text;
  expect(empty('paper')).toContain('в папке пусто');
  expect(empty('akto')).toContain('Актов пока нет');
});

test('without a schedule the floors alone have acts', () => {
  const context = contextOf();
  // An empty schedule leaves one act for each of the ten floors.
  const { stages, total } = actsRegister({ ...context, ksp: { stages: [], deadline: 30 } }, none, 2);
  expect([stages, total]).toEqual([['Монолит'], 10]);
});

test('an act is told by its name, in every language', () => {
  /** For each act the first one of its kind. */
  const kinds = languages.map(({ id }) =>
    inLanguage(id, () => {
      const names = actsRegister(contextOf(), esign, 4).acts.map(actKind);
      // Each name is replaced by the position of the first equal one, so names a, a, b give 0, 0,
      // 2. This pattern can be compared between languages where the names themselves cannot.
      return names.map((name) => names.indexOf(name));
    }),
  );
  for (const own of kinds) expect(own).toEqual(kinds[0]);
  // If every act had the same kind, the comparison above would pass without proving anything.
  expect(new Set(kinds[0]).size).toBeGreaterThan(1);
});

test('acts belong to stages that the schedule has', () => {
  const planned = contextOf().ksp.stages.map(({ n }) => n);
  // The keys must match the schedule's stage names letter for letter; the failing ones are listed.
  expect(Object.keys(STAGE_ACTS).filter((stage) => !planned.includes(stage))).toEqual([]);
});

test('the paper folder numbers its acts from the bottom and drops the official beginning of their names', () => {
  const { text } = actsMarkup(contextOf({}, 0, 'paper'));
  const numbers = [...text.matchAll(/data-key="[^"]*"><span>(\d+)</g)].map(([, number]) => Number(number));
  // Each number must be one less than that before it, whatever the first one is.
  expect(numbers).toEqual(numbers.map((_, i) => (numbers[0] as number) - i));
  expect(text).toContain('>акт перекрытие 1 эт.<');
});

test('lost acts alarm every look; without them the platform is calm', () => {
  const lost = (key: string) => actsMarkup(contextOf({ phase: 'punch' }, 1, key)).text;
  expect(lost('paper')).toContain('нет в папке');
  expect(lost('akto')).toContain('class="tag bad"');
  expect(lost('plandok')).toContain('Не хватает 2 актов: ввод задержится на 1 мес.');
  expect(lost('orvix')).toMatch(/--deg:\d+(\.\d+)?deg;--c:var\(--dw\)/);
  const calm = actsMarkup(contextOf({ phase: 'punch' }, 0, 'orvix')).text;
  // A full ring of 360 degrees in the other colour is the counterpart of the alarm above.
  expect(calm).toContain('--deg:360deg;--c:var(--dg)');
  expect(calm).toContain('dsh-hint good');
});
