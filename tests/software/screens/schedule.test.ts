/*
 * Checks the schedule screen on two levels: the figures worked out from a project, and the markup
 * of the tiles, table, chart and advice drawn from them. Each case builds a context with contextOf
 * or sampleOf, changes the month, progress, facts or deadline, and then reads numbers from
 * scheduleFigures or searches the rendered text with patterns. The second argument to contextOf
 * picks the product, which decides the layout and whether facts from the site are shown. The late
 * filter is shared module state, so it is put back after each test.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { sampleOf } from '../../../look/software/sample-context.ts';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import type { ScreenContext } from '../../../src/software/kit/context.ts';
import { screenFilters } from '../../../src/software/kit/frame.ts';
import { renderGantt, renderStageTable } from '../../../src/software/screens/gantt.ts';
import { scheduleMarkup } from '../../../src/software/screens/schedule.ts';
import { scheduleFigures, todayRow } from '../../../src/software/screens/schedule-figures.ts';
import { scheduleStages } from '../../../src/ui/project/site-data/stage-facts.ts';
import type { StageFacts } from '../../../src/world/records/company.ts';

/** A house of 20 months of work in its 10th month, a fifth behind. */
function contextOf(key: string, change: Partial<Project> = {}, facts: StageFacts = {}, deadline = 30): ScreenContext {
  // The change is spread last, so it wins over the defaults, and the stages are worked out from
  // the changed project to keep plan and house in step. Facts are keyed by the Russian name of the
  // stage.
  const context = sampleOf('first', 'ksp', key);
  const p: Project = { ...context.p, workMonths: 20, month: 10, progress: 0.4, delay: 0, ...change };
  return { ...context, p, G: { ...context.G, kspFact: facts }, ksp: { stages: scheduleStages(p), deadline } };
}

// The filter outlives a render. Without this reset the test that sets it to late would leave later
// tables short of rows.
afterEach(() => {
  screenFilters.ksp = 'all';
});

test('lag and forecast', () => {
  const figures = (change: Partial<Project>) => scheduleFigures(contextOf('orvix', change));
  // Month 10 of 20 plans 0.5 and the fact is 0.4, so the house is 0.1 × 20 = 2 months behind. In
  // month 8 the plan is 0.4 as well. The forecast adds up: 20 months of work + 1.5 of delay + 2 of
  // lag = 23.5.
  expect(figures({}).lag).toBeCloseTo(2);
  expect(figures({ month: 8 }).lag).toBeCloseTo(0);
  expect(figures({ delay: 1.5 }).finish).toBeCloseTo(23.5);
  // The shell stands still a hair short of 1 while its remarks are being fixed.
  expect(figures({ month: 25, progress: 0.9999, phase: 'punch' })).toMatchObject({ lag: 0, factPct: 1, finish: 25 });
});

test('half a month late is still on schedule', () => {
  // Progress stays at 0.4, which is the plan of month 8, so months 8.5 and 8.6 mean lags of 0.5
  // and 0.6. The limit itself still counts as good.
  const tag = (month: number) => scheduleMarkup(contextOf('grafik', { month })).text.match(/class="tag (\w+)/)?.[1];
  expect([tag(8.5), tag(8.6)]).toEqual(['good', 'bad']);
});

// The tile uses the same tolerance: a lag of 0.5 in month 8.5 reads as zero, and one of 1 in month
// 9 is named.
test.each([
  [8, 'ноль', 'по графику'],
  [8.5, 'ноль', 'по графику'],
  [9, '1 мес.', 'от плана'],
])('in month %d the lag beside plan and fact is %s', (month, lag, note) => {
  const [tile] = scheduleMarkup(contextOf('plandok', { month })).text.match(/<span>Отставание.*?<\/div>/s) ?? [];
  // Tags turn into spaces first, so that words of neighbouring elements do not run together; then
  // runs of blanks, non-breaking ones included, shrink to one. A missing tile stays undefined and
  // fails the comparison.
  expect(
    tile
      ?.replace(/<[^>]*>/g, ' ')
      .replace(/[\s\u00a0]+/g, ' ')
      .trim(),
  ).toBe(`Отставание ${lag} ${note}`);
});

// The fact is 40 percent. Month 8.4 plans 42 and passes, month 8.5 plans 42.5 and warns. One
// product shows this on a tile, the other by the class of its bar, so both are checked.
test.each([
  [8.4, 'good'],
  [8.5, 'warn'],
])('in month %d the fact is %s: it warns from two points behind the plan', (month, state) => {
  expect(scheduleMarkup(contextOf('orvix', { month })).text).toContain(`dsh-kpi ${state}"><span>Факт<`);
  expect(scheduleMarkup(contextOf('plandok', { month })).text).toContain(
    state === 'warn' ? 'class="fc bad"' : 'class="fc"',
  );
});

test.each([
  ['before the deadline', 29, 'good', 'Работы закончены'],
  ['after it', 32, 'bad', 'Работы закончены, срок прошёл'],
])('a house whose works have ended %s is not called on schedule', (_, month, state, words) => {
  // The progress stays just under 1 in this phase, so the end of the works has to be told by the
  // phase and not by a full 1. The deadline is the default of 30, which puts months 29 and 32 on
  // either side of it.
  const built = { month, progress: 0.9999, phase: 'punch' } as const;
  expect(scheduleMarkup(contextOf('grafik', built)).text).toContain(`class="tag ${state}">${words}<`);
  for (const key of ['plandok', 'orvix']) {
    const [first] = scheduleMarkup(contextOf(key, built)).text.match(/dsh-kpi \w+"><span>Работы.*?<\/div>/) ?? [];
    expect(first, key).toContain(`dsh-kpi ${state}`);
  }
  // Nor does anybody forecast when they will.
  expect(scheduleMarkup(contextOf('orvix')).text).toMatch(/прогноз/i);
  expect(scheduleMarkup(contextOf('orvix', built)).text).not.toMatch(/прогноз/i);
});

test('bars have their width in every language', () => {
  // The pattern takes whole percents only: a width written in the manner of a language, with a
  // decimal comma for instance, would not match. The fact bar may carry a further class, since
  // this house is behind.
  for (const { id } of languages) {
    const { text } = inLanguage(id, () => scheduleMarkup(contextOf('plandok')));
    expect(text.match(/class="(?:pl|fc[^"]*)" style="width:\d+%"/g), id).toHaveLength(2);
  }
});

test('a stage runs, falls behind and ends late', () => {
  // The stages are replaced by a single one planned from month 0 to 6, so the expected deviations
  // can be read off directly.
  const state = (month: number, f: { a?: number; b?: number }) => {
    const context = contextOf('orvix', { month }, { Котлован: f });
    const [pit] = scheduleFigures({
      ...context,
      ksp: { stages: [{ n: 'Котлован', a: 0, b: 6, pa: 0, pb: 0.3 }], deadline: 30 },
    }).rows;
    return [pit?.state, pit?.dev];
  };
  // Without a recorded start the stage waits, even in month 6. Started and not ended, it is 1
  // month late in month 7. Once it has ended, the recorded end counts and not the current month: 7
  // − 6 = 1, and 6 − 6 = 0.
  expect([
    state(6, {}),
    state(6, { a: 0 }),
    state(7, { a: 0 }),
    state(9, { a: 0, b: 7 }),
    state(9, { a: 0, b: 6 }),
  ]).toEqual([
    ['wait', 0],
    ['run', 0],
    ['late', 1],
    ['lated', 1],
    ['done', 0],
  ]);
});

test('the site reports by itself to a product of the same vendor, or to one that has learnt it', () => {
  // The features of the sample are replaced as a whole, and only if the case gives some; otherwise
  // those of the sample stay.
  const live = (ksp: string, mobile: string, feat?: ScreenContext['feat']) => {
    const context = sampleOf('early', 'ksp', ksp, { tools: { mobile } });
    return scheduleFigures({ ...context, ...(feat && { feat }) }).live;
  };
  expect([live('orvix', 'orvix'), live('orvix', 'kontur'), live('excel', 'chat')]).toEqual([true, false, false]);
  // The learnt feature makes up for a foreign mobile product with orvix, but does nothing for
  // excel.
  expect([live('orvix', 'chat', { ksp: ['auto_fact'] }), live('excel', 'chat', { ksp: ['auto_fact'] })]).toEqual([
    true,
    false,
  ]);
});

test('recorded stages are found in every language', () => {
  const context = sampleOf('middle', 'ksp', 'orvix');
  const started = () => scheduleFigures(context).rows.filter((row) => row.started).length;
  // Equal counts would also pass if neither language found a stage, hence the minimum below. The
  // German word proves that the markup was really drawn in the other language.
  expect(inLanguage('de', started)).toBe(inLanguage('ru', started));
  expect(started()).toBeGreaterThan(2);
  expect(inLanguage('de', () => scheduleMarkup(context).text)).toContain('Bauüberwachung');
});

describe('chart', () => {
  const facts = { Котлован: { a: 0, b: 2 }, Фундамент: { a: 1 } };
  const chart = (context: ScreenContext, feats: string[] = []) =>
    renderGantt(scheduleFigures(context), context, 'g4', new Set(feats), { dev: true }).text;
  /** Left edges of the bars of a kind, in months. */
  const starts = (text: string, kind: string, span: number) =>
    [...text.matchAll(new RegExp(`class="${kind}(?: late)?" style="left:([\\d.]+)%`, 'g'))].map(
      ([, left]) => Math.round((Number(left) / 100) * span * 10) / 10,
    );

  test('has a line every 3, 6 or 12 months', () => {
    // The first mark is skipped and the next two show the step: 6 months for deadlines of 24 and
    // 46, 12 from 47 on. With a deadline of 46 the last mark is 48, so the scale runs on past the
    // deadline.
    const ticks = (deadline: number) =>
      [...chart(contextOf('orvix', { month: 1 }, {}, deadline)).matchAll(/<span style="[^"]*">(\d+)<\/span>/g)].map(
        ([, month]) => Number(month),
      );
    expect([ticks(24).slice(1, 3), ticks(46).slice(1, 3), ticks(47).slice(1, 3)]).toEqual([
      [6, 12],
      [6, 12],
      [12, 24],
    ]);
    expect(ticks(46).at(-1)).toBe(48);
  });

  test('moves what has not begun by as much as the house is behind', () => {
    // The house is 2 months behind. The first two stages have a recorded start and keep their
    // planned place; the others move by 2. Without the baseline feature nothing moves. Both sides
    // are rounded to a tenth of a month, because the edges come back from percents.
    const context = contextOf('orvix', {}, facts);
    const text = chart(context, ['baseline']);
    const { span, stages } = scheduleFigures(context);
    const planned = stages.map(({ a }) => Math.round(a * 10) / 10);
    expect(starts(text, 'gx-base', span)).toEqual(planned);
    expect(starts(text, 'gx-plan', span)).toEqual(planned.map((a, i) => (i < 2 ? a : Math.round((a + 2) * 10) / 10)));
    expect(starts(chart(context), 'gx-plan', span)).toEqual(planned);
  });

  test('shows facts only to a product that sees the site', () => {
    expect(chart(contextOf('orvix', {}, facts)).match(/gx-fact/g)).toHaveLength(2);
    expect(chart(contextOf('excel', {}, facts))).not.toContain('gx-fact');
  });

  test('grows for a forecast beyond its end', () => {
    // The finish is about 20 + 30 + 2 = 52 months. The axis then has to reach the next whole month
    // and one more, so that the mark stands inside the chart instead of on its edge.
    const context = contextOf('orvix', { delay: 30 }, facts);
    const { finish, span } = scheduleFigures(context);
    expect(finish).toBeGreaterThan(span);
    const [, place] = chart(context, ['forecast']).match(/gx-fc[^>]*--x:([\d.]+)%/) ?? [];
    expect(Number(place)).toBeCloseTo((finish / (Math.ceil(finish) + 1)) * 100);
  });
});

test('the line "today" stands before the first stage that is still to come', () => {
  const feats = new Set(['today_line']);
  // Rows are counted by their keys in the markup before the line, and must agree with todayRow. If
  // the line were not drawn, the split would return the whole table and month 0 would count too
  // many.
  const rowsBefore = (month: number) => {
    const context = contextOf('orvix', { month });
    const figures = scheduleFigures(context);
    const [before = ''] = renderStageTable(figures, context, feats).text.split('class="now"');
    expect(before.match(/data-key/g)).toHaveLength(todayRow(figures, context.p));
    return todayRow(figures, context.p);
  };
  expect([rowsBefore(0), rowsBefore(40)]).toEqual([1, 8]);
});

test('a file that does not see the site has question marks where facts should be', () => {
  // The facts are there in the context, so the question marks come from the product and not from
  // missing data.
  const plain = scheduleMarkup(contextOf('excel', {}, { Котлован: { a: 0, b: 2 } })).text;
  expect(plain.match(/<td class="n">\?<\/td>/g)).toHaveLength(5);
  const context = { ...contextOf('excel'), tier: 4 as const };
  expect(scheduleMarkup(context).text).toContain('факт с площадки сюда не приходит');
});

test('the filter for late stages keeps those that ended late; advice names only those still running', () => {
  // The pit ended late and the foundation has started but not ended. The filter keeps both rows,
  // while the advice passes over the pit, where nothing can be caught up any more.
  const facts = { Котлован: { a: 0, b: 9 }, Фундамент: { a: 1 } };
  screenFilters.ksp = 'late';
  const rows = scheduleMarkup(contextOf('plandok', {}, facts)).text.match(/gx-row/g);
  expect(rows).toHaveLength(2);
  const { text } = scheduleMarkup(contextOf('orvix', {}, facts));
  expect(text).toMatch(/<span>Фундамент отстаёт на [\d,]+ мес\. Это критический путь/);
});

test('a reserve or an overrun of half a month decides the colour of the forecast', () => {
  // The forecast is 23.5. A deadline of 30 leaves 6.5 months, 23 is overrun by 0.5 and still good,
  // 22 by 1.5 and warns.
  const advice = (deadline: number) =>
    scheduleMarkup(contextOf('orvix', { delay: 1.5 }, {}, deadline)).text.match(
      /dsh-hint (\w+)"><i>i<\/i><span>([^<]+)/,
    );
  expect(advice(30)?.slice(1)).toEqual(['good', expect.stringContaining('6,5 мес.')]);
  expect(advice(23)?.[1]).toBe('good');
  expect(advice(22)?.[1]).toBe('warn');
});
