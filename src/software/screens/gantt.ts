/*
 * Draws the stages of a schedule in two ways: as bars on a shared time axis, and as a plain table
 * for products that can't draw. Both take finished schedule figures and decide from the feature
 * set what to add, such as the baseline, the critical path, today's line or the forecast. In the
 * chart, positions in months go through one conversion to percent, so bars, grid lines and flags
 * line up. The legend is a separate call and has to get the same features as the chart it
 * explains.
 */
import { html, type Markup } from '../../base/markup.ts';
import { translate } from '../../i18n/translate.ts';
import type { Features, ScreenContext } from '../kit/context.ts';
import { barWidth, formatsOf, statePill } from '../kit/widgets.ts';
import {
  CRITICAL_PATH,
  type ScheduleFigures,
  type ScheduleRow,
  STAGE_STATES,
  todayRow,
  tolerance,
} from './schedule-figures.ts';

/**
 * With nothing passed, the chart shows every row, has no deviation column and labels today's line
 * with a word instead of a date.
 */
interface GanttOptions {
  /** Which stages are shown; all unless told otherwise. */
  rows?: (row: ScheduleRow) => boolean;
  /** A column with the deviation from the plan. */
  dev?: boolean;
  /** Today's line says the date. */
  date?: boolean;
}

/** Months between two lines of the grid. */
function tickStep(span: number): number {
  // Both limits belong to the finer grid: a span of 24 still has a line every 3 months, 25 to 48
  // every 6, and 49 every 12.
  if (span > 48) return 12;
  return span > 24 ? 6 : 3;
}

/**
 * The bars and the table both ask here, so a stage is marked in both or in neither.
 */
const isCritical = (feats: Features, { n }: ScheduleRow): boolean => feats.has('critical_path') && CRITICAL_PATH.has(n);

/** The stages as bars: the plan, how it was at first, and what really happened. */
export function renderGantt(
  figures: ScheduleFigures,
  context: ScreenContext,
  look: 'g3' | 'g4',
  feats: Features,
  { rows: isShown = () => true, dev = false, date = false }: GanttOptions = {},
): Markup {
  const { see, deadline, finish, lag } = figures;
  const { month } = context.p;
  const formats = formatsOf(context);
  const hasForecast = feats.has('forecast');
  const hasBaseline = feats.has('baseline');
  // The forecast may lie beyond the planned span, so the axis grows to keep its flag inside: with
  // a span of 24 and a finish at 25.3 it becomes 27.
  const span = hasForecast ? Math.max(figures.span, Math.ceil(finish) + 1) : figures.span;
  // Negative months are drawn as 0, but nothing is cut off at the right end. The span has to be
  // above zero.
  const percent = (months: number) => `${(Math.max(0, months) / span) * 100}%`;
  const step = tickStep(span);
  // The line at 0 is counted too: a span of 26 has a step of 6 and gives 0, 6, 12, 18 and 24.
  const ticks = Array.from({ length: Math.floor(span / step) + 1 }, (_, i) => i * step);

  const bar = (kind: string, from: number, length: number) =>
    html`<i class="${kind}" style="left:${percent(from)};width:${percent(length)}"></i>`;

  // Only a delay above the tolerance is given as a number. A stage that ended early or on time
  // gets the tick, and one still running without such a delay gets 0.
  const deviation = (row: ScheduleRow) => {
    const state = row.late ? 'bad' : row.started && 'good';
    const text = row.dev > tolerance ? `+${formats.r1(row.dev)}` : row.ended ? '✓' : '0';
    return html`<b class="gx-d ${state}">${see && row.started && text}</b>`;
  };

  const chartRow = (row: ScheduleRow) => {
    const { n, a, b, started, late, fa = 0, fb = 0 } = row;
    const name = translate(n);
    const isOnPath = isCritical(feats, row);
    // What hasn't begun moves away from its first plan, as far as the house is behind.
    const moved = hasBaseline && lag > tolerance && !started ? lag : 0;
    // The baseline bar stays at the planned start while the plan bar moves by the lag: for months
    // 10 to 14 and a lag of 2, the plan is drawn from 12 to 16. The bar of real work is at least
    // 0.3 months wide, so a stage that has just begun remains visible.
    return html`<div class="gx-row${isOnPath && ' cp'}" data-key="${n}">
      <span class="gx-n" title="${isOnPath ? translate('{0}, критический путь', [name]) : name}">${name}</span>
      <div class="gx-t">${hasBaseline && bar('gx-base', a, b - a)}${bar('gx-plan', a + moved, b - a)}${
        see && started && bar(late ? 'gx-fact late' : 'gx-fact', fa, Math.max(0.3, fb - fa))
      }</div>${dev && deviation(row)}
    </div>`;
  };

  const flag = (kind: string, at: number, text: string | number) =>
    html`<i class="${kind}" style="--x:${percent(at)}"><span>${text}</span></i>`;
  // The forecast flag gets its own class when it comes close to the deadline: on a span of 30 that
  // means less than 3.6 months, before or after it.
  const isLow = Math.abs(finish - deadline) < span * 0.12;

  // The ticks are written twice, as numbers in the axis and as lines in the overlay, and must use
  // the same list. With the deviation column on, the axis gets an empty cell to match the one at
  // the end of each row, and the overlay a class of its own.
  return html`<div class="gx ${look}${hasBaseline && ' bl'}${hasForecast && ' fcast'}">
    <div class="gx-axis"><div>${ticks.map((tick) => html`<span style="--x:${percent(tick)}">${tick}</span>`)}</div>${dev && html`<b></b>`}</div>
    ${figures.rows.filter(isShown).map(chartRow)}
    <div class="gx-ov${dev && ' dv'}">
      ${ticks.map((tick) => html`<i style="--x:${percent(tick)}"></i>`)}
      ${feats.has('today_line') && flag('gx-now', month, date ? formats.date(month) : translate('сегодня'))}
      ${flag('gx-dl', deadline, deadline)}
      ${hasForecast && flag(isLow ? 'gx-fc lo' : 'gx-fc', finish, translate('прогноз {2}', { 2: formats.r1(finish) }))}
    </div>
  </div>`;
}

export function ganttLegend(feats: Features, hasDeadline = true): Markup {
  const entry = (swatch: string, text: string) => html`<span><i class="${swatch}"></i>${text}</span>`;
  return html`<div class="dsh-leg">
    ${entry('gl-plan', translate('план'))}
    ${feats.has('baseline') && entry('gl-base', translate('первый план'))}
    ${feats.has('critical_path') && entry('gl-cp', translate('критический путь'))}
    ${feats.has('today_line') && entry('acc line', translate('сегодня'))}
    ${hasDeadline && entry('bad line', translate('срок'))}
    ${feats.has('forecast') && entry('gl-fc', translate('конец работ'))}
  </div>`;
}

/** The same stages for a product that can't draw. */
export function renderStageTable(figures: ScheduleFigures, context: ScreenContext, feats: Features): Markup {
  const { rows, see } = figures;
  const { r1, date } = formatsOf(context);
  // This is the index of the row that today's line precedes. The length of the list puts it after
  // the last row, and -1 matches neither case, so no line appears.
  const today = feats.has('today_line') ? todayRow(figures, context.p) : -1;
  const todayLine = html`<tr class="now"><td colspan="4">${translate('сегодня · {0}', [date(context.p.month)])}</td></tr>`;
  // When the figures may not be seen, the status becomes a question mark and the progress bar
  // stays at 0.
  const stageRow = (row: ScheduleRow) => {
    const { label, state } = STAGE_STATES[row.state];
    return html`<tr class="${isCritical(feats, row) && 'cp'}" data-key="${row.n}">
      <td>${translate(row.n)}</td>
      <td class="mono">${r1(row.a)}-${r1(row.b)}</td>
      <td>${see ? statePill(translate(label), state) : statePill('?', 'n')}</td>
      <td><span class="bar${row.late && ' bad'}"><i style="width:${barWidth(see ? row.frac : 0)}"></i></span></td>
    </tr>`;
  };
  return html`<table class="a2-tab k2">
    <thead><tr><th>${translate('Этап')}</th><th>${translate('План')}</th><th>${translate('Статус')}</th><th>${translate('Готово')}</th></tr></thead>
    <tbody>${rows.map((row, i) => [i === today && todayLine, stageRow(row)])}${today === rows.length && todayLine}</tbody>
  </table>`;
}
