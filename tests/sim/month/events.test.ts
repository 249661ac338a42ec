import { describe, expect, test } from 'vitest';
import { sum } from '../../../src/base/numbers.ts';
import { oneDecimal } from '../../../src/i18n/formats.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../src/i18n/markers.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { answerLine, carryOut } from '../../../src/sim/decisions/engine.ts';
import { rollEvent } from '../../../src/sim/month/event-roll.ts';
import { randomEvents } from '../../../src/sim/month/events.ts';
import { winterQuestion } from '../../../src/sim/month/winter-heating.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { siteLabelRules } from '../../../src/ui/project/site-data/label-rules.ts';
import { always, askPlayer, draws, lastLine, site } from '../decisions/site.ts';

const event = (id: string) => randomEvents.find((one) => one.id === id) as Decision;
const isPossible = (id: string, project: Project) => event(id).when?.(project) !== false;

/** What an event changes, and what it says. */
function happen(id: string, project: Project, option = 0, ...values: number[]) {
  const { spent } = project;
  const result = event(id).apply?.(project, draws(...values), option);
  return { result, money: project.spent - spent, delay: project.delay };
}

test('a state inspection finds half of what is hidden, halves rounded up', () => {
  const worse = site({ hiddenDefects: 7 });
  expect(happen('gsn', worse)).toMatchObject({ money: 10, delay: 0.5 });
  expect(worse).toMatchObject({ hiddenDefects: 3, fixedDefects: 4 });
  expect(worse.costs.gsnFix).toBe(10);
  expect(happen('gsn', site({ hiddenDefects: 6 }))).toMatchObject({ money: 7.5, delay: 0 });
  expect(happen('gsn', site())).toMatchObject({ money: 0, result: 'нарушений нет, инспектор ушёл разочарованным' });
});

test('a locked price of steel protects the rest of the construction', () => {
  const project = site({ progress: 0.3 });
  expect(happen('metal_price', project).money).toBeCloseTo(0.024 * 700);
  expect(isPossible('steel_lock', project)).toBe(true);
  expect(happen('steel_lock', project)).toMatchObject({ money: 7, result: 'цена металла зафиксирована' });
  expect(isPossible('steel_lock', project)).toBe(false);
  expect(happen('metal_price', project).money).toBe(0);

  expect(happen('steel_lock', site({ progress: 0.3 }), 1, 0.44)).toMatchObject({
    money: expect.closeTo(24.5),
    result: 'металл подорожал, переплата 24,5 млн Ŧ',
  });
  expect(happen('steel_lock', site({ progress: 0.3 }), 1, 0.45).money).toBe(0);
});

test('the contractor asks for more once in eight months, a greedy one for half as much again', () => {
  const project = site();
  expect(isPossible('gp_extra', project)).toBe(true);
  expect(happen('gp_extra', project)).toMatchObject({ money: 30 });
  expect(isPossible('gp_extra', { ...project, month: 17 })).toBe(false);
  expect(isPossible('gp_extra', { ...project, month: 18 })).toBe(true);

  const greedy = () => site({ gp: { ...project.gp, trait: 'greedy' } });
  expect(happen('gp_extra', greedy()).money).toBe(45);
  expect(happen('gp_extra', greedy(), 1, 0.74)).toMatchObject({ delay: 1.5, result: 'ГП замедлился' });
  expect(happen('gp_extra', site(), 1, 0.5)).toMatchObject({ delay: 0, result: undefined });

  const captions = [site(), greedy()].map((house) => event('gp_extra').optionsFor?.(house));
  expect(captions.map((options) => options?.[0])).toEqual(['Доплатить 3%', 'Доплатить 4,5%']);
});

test('a bad subcontractor is replaced in half the time with the right software', () => {
  expect(happen('bad_sub', site())).toMatchObject({ delay: 0.5, result: 'новую бригаду искали две недели' });
  expect(happen('bad_sub', site({}, { qc: 'orvix' }))).toMatchObject({
    delay: 0.25,
    result: 'Lumora СК подобрал проверенную бригаду за неделю',
  });
  const project = site();
  happen('bad_sub', project, 1);
  expect(project.badSub).toBe(5);
  expect(isPossible('bad_sub', project)).toBe(false);
});

test.each<[id: string, option: number, draws: number[], money: number, after: Partial<Project>]>([
  ['supply', 0, [], 6, {}],
  ['supply', 1, [], 0, { delay: 0.7, delays: { supply: 0.7 } }],
  // Time that is bought or won is booked to no cause.
  ['speedup', 0, [], 20, { delay: -1, delays: {} }],
  ['speedup', 1, [], 0, {}],
  ['dispute', 0, [], 0, { delay: 0.5, delays: { gp: 0.5 } }],
  ['dispute', 1, [], 0, { hiddenDefects: 2 }],
  ['bad_weather', 0, [], 0, { delay: 0.5, delays: { weather: 0.5 } }],
  ['key_rate', 0, [], 0, { rate: 0.08 }],
  // Without a document product one approval takes a month and a half.
  ['reapproval', 0, [], 4, { delay: 1.5, delays: { permits: 1.5 } }],
  ['crew_moved', 0, [], 15, {}],
  ['crew_moved', 1, [], 0, { delay: 1, delays: { gp: 1 } }],
  ['sub_quit', 0, [], 0, { delay: 0.75, delays: { gp: 0.75 } }],
  ['neighbors', 0, [], 3, {}],
  ['neighbors', 1, [0.49], 0, { delay: 1, delays: { legal: 1 } }],
  ['neighbors', 1, [0.5], 0, {}],
  ['tu_change', 0, [], 4, {}],
  ['tu_change', 1, [], 0, { delay: 0.8, delays: { approve: 0.8 } }],
  ['archeo', 0, [], 3, { delay: 0.3, delays: { permits: 0.3 } }],
  ['archeo', 1, [], 0, { delay: 1, delays: { permits: 1 } }],
  ['fast_month', 0, [], 0, { delay: -0.3, delays: {} }],
  ['subsidy', 0, [], -4, {}],
  ['blogger', 0, [], 1, { mkt: 3 }],
  ['blogger', 1, [0.39], 0, { ratingAdj: -0.1 }],
  ['blogger', 1, [0.4], 0, {}],
  ['good_press', 0, [], 0, { valueMult: 1.01 }],
])('what %s does to a house (option %i, draws %j)', (id, option, values, money, after) => {
  const untouched = { delay: 0, hiddenDefects: 0, rate: 0.06, mkt: 0, ratingAdj: 0 };
  const project = site(untouched);
  expect(happen(id, project, option, ...values).money).toBe(money);
  expect(project).toMatchObject({ ...untouched, ...after });
});

test('some events only strike a house that gives them reason to', () => {
  expect(isPossible('dispute', site())).toBe(false);
  expect(isPossible('dispute', site({ foundDefects: 1 }))).toBe(true);
  expect(isPossible('sod_crash', site())).toBe(false);

  const homeMade = site({}, { sod: 'svoy' });
  expect(isPossible('sod_crash', homeMade)).toBe(true);
  happen('sod_crash', homeMade);
  expect(isPossible('sod_crash', homeMade)).toBe(false);

  expect(happen('inspector', site({ idMissing: 1 }))).toMatchObject({ delay: 0.3 });
  expect(happen('inspector', site({ idMissing: 0 }))).toMatchObject({ delay: 0 });
});

test('a result that names a time tells what the company made of it', () => {
  const { fxm } = site();
  const slow = () => site({ idMissing: 1, fxm: { ...fxm, delay: 2 } });
  expect(happen('inspector', slow())).toMatchObject({
    delay: 0.6,
    result: 'нашёл пробелы в актах, +0,6 мес.',
  });
  expect(happen('neighbors', slow(), 1, 0).result).toBe('суд остановил работы, +2 мес.');
  expect(happen('inspector', site({ idMissing: 1 })).result).toBe('нашёл пробелы в актах, +0,3 мес.');
});

describe('the roll', () => {
  /** Where each event that can strike the site begins and ends on a scale from 0 to 1, in the order of the table. */
  function spans(project: Project): { id: string; from: number; to: number }[] {
    const possible = randomEvents.filter(({ id }) => isPossible(id, project));
    const widths = possible.map((one) => one.weight?.(project) ?? 1);
    const total = sum(widths);
    return possible.map(({ id }, i) => ({
      id,
      from: sum(widths.slice(0, i)) / total,
      to: sum(widths.slice(0, i + 1)) / total,
    }));
  }
  const middle = (project: Project, id: string) => {
    const { from, to } = spans(project).find((span) => span.id === id) as { from: number; to: number };
    return (from + to) / 2;
  };

  test('falls on the events in their order, each as wide as its weight', () => {
    const late = (change: Partial<Project> = {}) => site({ progress: 0.97, gpExtraM: 10, ...change });
    const rolled = (draw: number, project = late()) => {
      rollEvent(project, draws(draw, 0.9), always(1));
      return project.lastEv;
    };
    const hair = 1e-6;
    const [first, second] = spans(late());
    for (const { id, from, to } of spans(late())) expect([rolled(from + hair), rolled(to - hair)]).toEqual([id, id]);
    expect([rolled(0), rolled(0, late({ lastEv: first?.id }))]).toEqual([first?.id, second?.id]);
  });

  test('writes down what was answered, and leaves the rest to the player', () => {
    const project = site({ progress: 0.97 });
    rollEvent(project, draws(middle(project, 'supply')), always(1));
    expect(lastLine(project)).toMatch(/домино → Ждать \(≈0,7 мес\.\)$/);
    rollEvent(project, draws(0), askPlayer);
    expect(lastLine(project)).toMatch(/^Арматура/);

    const asked = site({ progress: 0.97 });
    rollEvent(asked, draws(middle(asked, 'supply')), askPlayer);
    expect(asked.pending?.id).toBe('supply');
    expect(asked.log).toEqual([]);
  });
});

/** The labels whose words a line holds. */
const labelsIn = (line: string): Marker[] =>
  siteLabelRules.flatMap(({ marker }) => (markers[marker]().test(line) ? [marker] : []));

/** Words that give a line a meaning which no event has. */
const foreign: Marker[] = ['goodLine', 'badLine', 'lawsuit', 'moveIn', 'punchListLine', 'newStage', 'badOutcome'];

/** Every line that an event can leave in the log, in the current language. */
function* linesOf(one: Decision): Generator<string> {
  const houses = [site({}, { qc: 'orvix' }), site({ idMissing: 1, hiddenDefects: 9, steelLock: true })];
  for (const option of one.options?.keys() ?? [0]) {
    for (const house of houses) {
      for (const draw of [0, 0.999]) {
        const result = one.apply?.(structuredClone(house), draws(draw), option);
        yield [translate(one.text), translate(one.options?.[option] ?? ''), result].join(' → ');
      }
    }
  }
}

test.each(languages.map(({ id }) => id))('every event can be told by its words (%s)', (language) => {
  for (const one of randomEvents) {
    const own = inLanguage('ru', () => labelsIn(translate(one.text)));
    inLanguage(language, () => {
      for (const line of linesOf(one)) {
        expect(labelsIn(line), line).toEqual(own);
        expect(
          foreign.filter((marker) => markers[marker]().test(line)),
          line,
        ).toEqual([]);
      }
    });
  }
});

test('no label tells of two events, unless the state inspects the site', () => {
  const eventsOf = (marker: Marker) =>
    randomEvents.filter(({ text }) => labelsIn(translate(text)).includes(marker)).map(({ id }) => id);
  const shared = siteLabelRules.map(({ marker }) => eventsOf(marker)).filter(({ length }) => length > 1);
  expect(shared).toEqual([['gsn', 'inspector']]);
});

test.each(languages.map(({ id }) => id))('whatever time an event costs or wins stands in its line (%s)', (language) => {
  inLanguage(language, () => {
    const late = site({ idMissing: 1, hiddenDefects: 9 }, { qc: 'orvix' });
    late.fxm.delay = 0.8;
    for (const one of randomEvents) {
      for (const option of one.options?.keys() ?? [0]) {
        const project = structuredClone(late);
        carryOut(project, draws(0, 0.9, 0.9), one, option);
        if (project.delay === 0) continue;
        // "0.4 mo."
        const months = translate('+{0} мес.', [oneDecimal(Math.abs(project.delay))]).slice(1);
        expect(lastLine(project)).toContain(months);
      }
    }
  });
});

test.each(languages.map(({ id }) => id))(
  'a cold winter is no failed delivery, whoever answers for it (%s)',
  (language) => {
    inLanguage(language, () => {
      const project = site();
      const [first, later] = [winterQuestion(project), winterQuestion({ ...project, heatDecided: true, heat: true })];
      for (const [winter, option] of [first, later].flatMap((one) => [[one, 0] as const, [one, 1] as const])) {
        answerLine(project, winter, option, winter.apply?.(project, draws(), option));
        const line = lastLine(project) as string;
        for (const told of [line, translate('🗂 {0} решил без вас: {1}', ['РП', line])]) {
          expect(labelsIn(told), told).toEqual(['frost']);
        }
      }
    });
  },
);
