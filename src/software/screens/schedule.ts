/*
 * Shows the stages of a project against their plan, in one of four looks chosen by the tier of the
 * scheduling product. `scheduleMarkup` computes the figures once and passes them with the context
 * and the features to the look, so the tiles, charts and advice of a screen rest on the same
 * numbers. Features decide which parts appear, such as the Gantt chart in place of a table, or a
 * forecast. The stage filter is shared state in `screenFilters.ksp`, which only the tier 3
 * dashboard reads here.
 */
import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { withCapital } from '../../i18n/initials.ts';
import { joinNames, joinSentences, sentenceGap } from '../../i18n/joining.ts';
import { translate, translateMarkup } from '../../i18n/translate.ts';
import type { Features, ScreenContext } from '../kit/context.ts';
import { appOf, complexName, newVersionBanner, screenFilters, softScreen, versionLabel } from '../kit/frame.ts';
import {
  appHeader,
  barWidth,
  chipRow,
  dashboardHeader,
  formatsOf,
  hintBox,
  kpiTile,
  livePill,
  percentText,
  platformHeader,
  type ScreenFormats,
} from '../kit/widgets.ts';
import { ganttLegend, renderGantt, renderStageTable } from './gantt.ts';
import {
  CRITICAL_PATH,
  type ScheduleFigures,
  type ScheduleRow,
  scheduleFigures,
  todayRow,
  tolerance,
} from './schedule-figures.ts';

/**
 * Exactly half a month is still on schedule, 0.6 is behind. The lag is set to 0 once the works
 * have ended, so a built house is never behind in this sense.
 */
const isBehind = ({ lag }: ScheduleFigures): boolean => lag > tolerance;
/**
 * The two halves never hold together: the lag counts while the works go on, the overdue months
 * only after they have ended.
 */
const isLate = (figures: ScheduleFigures): boolean => isBehind(figures) || figures.overdue > 0;
const isRunning = ({ started, ended }: ScheduleRow): boolean => started && !ended;

function lagText(figures: ScheduleFigures, { r1 }: ScreenFormats): string {
  // The lag has to be ruled out first: the last line takes whatever isn't built to be on schedule.
  if (isBehind(figures)) return translate('{0} мес. отставания', [r1(figures.lag)]);
  if (figures.overdue > 0) return translate('Работы закончены, срок прошёл');
  return figures.isBuilt ? translate('Работы закончены') : translate('Идём по графику');
}

/** Where the facts come from, in the middle of a sentence. */
function factText({ live, mob }: ScheduleFigures): string {
  if (!live) return translate('факт вносят вручную раз в неделю');
  // The site can report without a known mobile product, when the context sets `live` itself. A
  // general phrase then stands in for the name.
  return translate('факт присылает {0}', [mob ? translate(mob.name) : translate('мобильное приложение')]);
}

// s1: a spreadsheet

/** Fact and comment of a stage. */
function sheetCells({ see }: ScheduleFigures, row: ScheduleRow, month: number, { r1 }: ScreenFormats): Markup {
  const cells = (fact: string, comment: string, isBad = false) =>
    html`<td class="n">${fact}</td><td class="${isBad && 'bad'}">${comment}</td>`;
  // Without facts from the site the sheet can only ask: stages due to have begun get a question
  // mark, later ones stay empty.
  if (!see) return row.a <= month ? cells('?', translate('уточнить')) : cells('', '');
  if (!row.started) return cells('', '');
  // A running stage has no end yet, so dots take the place of the month.
  const fact = row.f.b === undefined ? '…' : r1(row.f.b);
  // Lateness is tested before the end, so a stage planned to end in month 6 and finished in month
  // 8 shows a delay of 2, not that it was handed over.
  if (row.late) return cells(fact, translate('опоздание {0}', [r1(row.dev)]), true);
  return cells(fact, row.ended ? translate('сдан') : translate('идёт'));
}

/**
 * The formula bar imitates a spreadsheet and calculates nothing. The line for today goes before
 * the others. With 7 stages the range ends at row 8, because row 1 holds the titles.
 */
function formula({ see, rows }: ScheduleFigures, hasToday: boolean, today: string): string {
  if (hasToday) return translate('=СЕГОДНЯ() → {0}', [today]);
  return see ? translate('=ФАКТ(B2:D{0})', [rows.length + 1]) : translate('=СУММ(B2:B9)');
}

function spreadsheet(context: ScreenContext, figures: ScheduleFigures, feats: Features): Markup {
  const { name, see, rows } = figures;
  const { month } = context.p;
  const formats = formatsOf(context);
  const { r1, date } = formats;
  const hasToday = feats.has('today_line');
  // The index -1 matches no row, so nothing is marked without the feature. Nothing is marked
  // either when all stages were due to start by now, as the index is then one past the last row.
  const today = hasToday ? todayRow(figures, context.p) : -1;
  const titles = [
    translate('Этап'),
    translate('Начало'),
    translate('Конец'),
    translate('Факт'),
    translate('Комментарий'),
  ];
  // Row numbers start at 2: the index counts from 0, and the titles take row 1.
  return html`<div class="dsh s1 k1">
    <div class="k1-bar"><i>▦</i><b>${translate('График_стройки_v7_итог.xlsx')}</b>
      <span class="ver">${see ? translate('с фактом') : translate('сохранён во вторник')}</span>${versionLabel(context, 'ksp')}</div>
    ${newVersionBanner(context, 'ksp')}
    <div class="k1-fx">${formula(figures, hasToday, date(month))}</div>
    <div class="k1-wrap"><table class="k1-sheet"><tbody>
      <tr><th></th>${['A', 'B', 'C', 'D', 'E'].map((letter) => html`<th>${letter}</th>`)}</tr>
      <tr><th>1</th>${titles.map((title) => html`<td><b>${title}</b></td>`)}</tr>
      ${rows.map(
        (row, i) =>
          html`<tr class="${i === today && 'now'}"><th>${i + 2}</th><td>${translate(row.n)}</td><td class="n">${r1(row.a)}</td><td class="n">${r1(row.b)}</td>${sheetCells(figures, row, month, formats)}</tr>`,
      )}
    </tbody></table></div>
    <div class="d1-foot">${
      see
        ? translateMarkup('<b>{0}</b>: {1}. {2}.', [name, factText(figures), lagText(figures, formats)])
        : translate('Что сделано на самом деле, файлу никто не сказал.')
    }</div>
  </div>`;
}

// s2: a simple app

function simpleApp(context: ScreenContext, figures: ScheduleFigures, feats: Features): Markup {
  const { name, see, deadline, finish } = figures;
  const formats = formatsOf(context);
  const fact = see ? translate('{0}.', [withCapital(factText(figures))]) : translate('Факт здесь не отслеживают.');
  // Brings its own gap in front, because the text is attached directly to the sentence about the
  // deadline. Without a forecast no stray space is left.
  const forecast = feats.has('forecast') ? sentenceGap() + translate('Прогноз: {0} мес.', [formats.r1(finish)]) : '';
  // The colour of the header follows `isLate`, which covers both bad cases of `lagText`, so the
  // words and the colour change together.
  return html`<div class="dsh s2">
    ${appHeader(name, versionLabel(context, 'ksp'), lagText(figures, formats), isLate(figures) ? 'bad' : 'good')}
    ${newVersionBanner(context, 'ksp')}
    ${
      feats.has('gantt')
        ? html`${renderGantt(figures, context, 'g3', feats)}${ganttLegend(feats)}`
        : renderStageTable(figures, context, feats)
    }
    <div class="dsh-note">${translate('{0} Срок сдачи: {1} мес.{2}', [fact, deadline, forecast])}</div>
  </div>`;
}

// s3: plan and fact

const rowFilters: Readonly<Record<string, (row: ScheduleRow) => boolean>> = {
  run: isRunning,
  // Includes stages that ended late, unlike the advice on the platform, which names only those
  // still running.
  late: ({ late }) => late,
};

/**
 * Takes text as well as numbers, so callers can pass months that are already formatted.
 */
const inMonths = (months: string | number): string => translate('{0} мес.', [months]);

/** How long is left, where there is no forecast. */
const toDeadline = ({ deadline }: ScheduleFigures, month: number): string =>
  inMonths(Math.max(0, roundHalfUp(deadline - month)));

/** How far the works are behind; once they have ended, how far the house is past its deadline. */
function paceTile(
  figures: ScheduleFigures,
  { r1 }: ScreenFormats,
  words: { label: string; none: string; behind: string },
): Markup {
  // The words differ between the two screens that use this tile. They apply only while the works
  // go on; afterwards the tile speaks of finished works and the deadline.
  const { lag, isBuilt, overdue, deadline } = figures;
  if (isBehind(figures)) return kpiTile(words.label, inMonths(r1(lag)), words.behind, 'bad');
  if (!isBuilt) return kpiTile(words.label, words.none, translate('по графику'), 'good');
  // There is no tolerance for the deadline: 0.2 of a month past it already turns the tile bad.
  return overdue > 0
    ? kpiTile(translate('Работы'), translate('закончены'), translate('срок прошёл: +{0} мес.', [r1(overdue)]), 'bad')
    : kpiTile(translate('Работы'), translate('закончены'), translate('срок {0}', [deadline]), 'good');
}

/**
 * Positive when the works end past the deadline, negative when time is left. For an end at 14.5
 * and a deadline of 14 it is 0.5, which callers still accept because they compare with
 * `tolerance`.
 */
const overrunOf = ({ finish, deadline }: ScheduleFigures): number => finish - deadline;

// The plan moves in whole months, the site doesn't: two points apart are still together.
const isFactBehind = ({ planPct, factPct }: ScheduleFigures): boolean => factPct + 0.02 < planPct;

function planAndFact(figures: ScheduleFigures): Markup {
  const { planPct, factPct } = figures;
  // The space before "bad" matters: it is added straight to another class name. With a plan of
  // 50%, a fact of 47% turns the bar bad, while 49% doesn't.
  return html`<div class="pf">${translate('План {0}', [percentText(planPct)])}
    <span><i class="pl" style="width:${barWidth(planPct)}"></i><i class="fc${isFactBehind(figures) && ' bad'}" style="width:${barWidth(factPct)}"></i></span>
    <div>${translate('Факт')} <b class="mono">${percentText(factPct)}</b></div>
  </div>`;
}

function dashboard(context: ScreenContext, figures: ScheduleFigures, feats: Features): Markup {
  const { name, live, done, rows, finish, deadline } = figures;
  const formats = formatsOf(context);
  const { r1 } = formats;
  const due = translate('срок {0}', [deadline]);
  // The value "all", an unset filter and any other value without an entry let all stages through.
  const shown = rowFilters[String(screenFilters.ksp)] ?? (() => true);
  // The numbers on the chips come from all stages, not from the filtered ones, so choosing one
  // chip doesn't change the others.
  const chips = chipRow(
    'ksp',
    [
      ['all', translate('Все этапы')],
      ['run', translate('Идут'), rows.filter(isRunning).length],
      ['late', translate('Отстают'), rows.filter(({ late }) => late).length],
    ],
    screenFilters.ksp,
  );
  // Chips and filter belong to the chart only. The table gets no filter, so a choice made earlier
  // can't hide stages where there are no chips to undo it.
  return html`<div class="dsh s3">
    ${dashboardHeader(name, versionLabel(context, 'ksp'), live ? translate('автоматически') : translate('ручной ввод'))}
    ${newVersionBanner(context, 'ksp')}
    <div class="dsh-kpis k3">
      ${paceTile(figures, formats, {
        label: translate('Отставание'),
        none: translate('ноль'),
        behind: translate('от плана'),
      })}
      ${kpiTile(translate('Этапы'), `${done}/${rows.length}`, translate('завершено'))}
      ${
        feats.has('forecast')
          ? kpiTile(translate('Прогноз'), inMonths(r1(finish)), due, overrunOf(figures) > tolerance ? 'bad' : '')
          : kpiTile(translate('До срока'), toDeadline(figures, context.p.month), due)
      }
    </div>
    ${planAndFact(figures)}
    ${
      feats.has('gantt')
        ? html`${chips}${renderGantt(figures, context, 'g3', feats, { rows: shown })}${ganttLegend(feats)}`
        : renderStageTable(figures, context, feats)
    }
  </div>`;
}

// s4: the site against its plan

function lateStagesText(late: readonly ScheduleRow[], feats: Features, { r1 }: ScreenFormats): string {
  // The warning needs both the feature and at least one late stage on the critical path. Names are
  // compared before translation, because the set holds them in the source language.
  const isCritical = feats.has('critical_path') && late.some(({ n }) => CRITICAL_PATH.has(n));
  // One number stands for all the stages named: delays of 0.8 and 2 give 2. The list must not be
  // empty, or the maximum would be minus infinity; `advice` checks this first.
  return translate('{0} {1} на {2} мес. {3}', [
    joinNames(late.map(({ n }) => translate(n))),
    late.length > 1 ? translate('отстают') : translate('отстаёт'),
    r1(Math.max(...late.map(({ dev }) => dev))),
    isCritical
      ? translate('Это критический путь: вместе с ним сдвинется и сдача.')
      : translate('Догоняйте, пока из-за этого не встали другие этапы.'),
  ]);
}

function advice(context: ScreenContext, figures: ScheduleFigures, feats: Features): string {
  const { see, live, rows, isBuilt } = figures;
  const formats = formatsOf(context);
  // Must come first: without facts from the site the comparisons below would have nothing to stand
  // on.
  if (!see) return translate('Сравнить план не с чем: факт с площадки сюда не приходит.');
  // A stage that has ended late can't be hurried any more, so only running ones are named.
  const late = rows.filter((row) => row.late && isRunning(row));
  if (late.length > 0) return lateStagesText(late, feats, formats);

  const overrun = overrunOf(figures);
  // Reached only when no running stage is late. The works as a whole can still end too late, and
  // the wording depends on whether they have ended already.
  if (overrun > tolerance) {
    const months = [formats.r1(overrun)];
    return isBuilt
      ? translate('Работы закончены, но срок сдачи уже прошёл: +{0} мес.', months)
      : translate('Работы закончатся позже срока сдачи: +{0} мес. Ускорьте этап или отложите деньги на штраф.', months);
  }
  // The overrun is at most half a month here. One of -1.5 gives a reserve of 1.5, while 0.3 gives
  // 0, so that no negative reserve is shown.
  const reserve = [formats.r1(Math.max(0, -overrun))];
  // The second sentence is empty when facts are entered by hand, so only the reserve is reported.
  return joinSentences(
    isBuilt
      ? translate('Работы закончены. Запас до срока сдачи: {0} мес.', reserve)
      : translate('Работы успеют к сроку сдачи, запас: {0} мес. После них приёмка и заселение.', reserve),
    live ? translate('Фактическую готовность площадка присылает сама.') : '',
  );
}

function fourTiles(context: ScreenContext, figures: ScheduleFigures, feats: Features): Markup {
  const { planPct, factPct, finish, deadline, done, rows } = figures;
  const formats = formatsOf(context);
  const { r1 } = formats;
  const due = translate('срок {0}', [deadline]);
  // The fact tile compares shares of the work, the pace tile compares months. They have different
  // tolerances, so one can warn while the other is still good.
  return html`<div class="dsh-kpis k4">
    ${kpiTile(translate('Факт'), percentText(factPct), translate('план {0}', [percentText(planPct)]), isFactBehind(figures) ? 'warn' : 'good')}
    ${paceTile(figures, formats, { label: translate('Задержка'), none: '0', behind: translate('отстаём') })}
    ${
      feats.has('forecast')
        ? kpiTile(
            translate('Прогноз'),
            translateMarkup('{0}<small> мес.</small>', [r1(finish)]),
            due,
            overrunOf(figures) > tolerance ? 'bad' : '',
          )
        : kpiTile(translate('До срока'), toDeadline(figures, context.p.month), due)
    }
    ${kpiTile(translate('Этапы'), `${done}/${rows.length}`, translate('завершено'), 'acc')}
  </div>`;
}

function platform(context: ScreenContext, figures: ScheduleFigures, feats: Features): Markup {
  const { name, live, rows } = figures;
  // Repeats the two conditions under which `advice` warns once it has facts. Change them together,
  // or the colour of the hint will no longer fit its text.
  const needsHaste = rows.some((row) => row.late && isRunning(row)) || overrunOf(figures) > tolerance;
  const source = live ? translate('автоматически') : translate('ручной ввод');
  // The flag of the pill is the opposite of `live`, so facts entered by hand get the other
  // appearance.
  const right = [versionLabel(context, 'ksp'), livePill(live ? translate('вживую') : translate('вручную'), !live)];
  return html`<div class="dsh s4">
    ${platformHeader(name, translate('{0} · план против факта, {1}', [complexName(context), source]), right)}
    ${newVersionBanner(context, 'ksp')}
    ${fourTiles(context, figures, feats)}
    ${
      feats.has('gantt')
        ? html`${renderGantt(figures, context, 'g4', feats, { dev: true, date: true })}${ganttLegend(feats)}`
        : renderStageTable(figures, context, feats)
    }
    ${hintBox(advice(context, figures, feats), needsHaste ? 'warn' : 'good')}
  </div>`;
}

/**
 * The keys are the tiers. All four looks take the same arguments in the same order, which lets
 * `scheduleMarkup` call any of them without knowing which one it is.
 */
const looks = { 1: spreadsheet, 2: simpleApp, 3: dashboard, 4: platform } as const;

/** The stages against their plan, as the plan's scheduling product shows them. */
export function scheduleMarkup(context: ScreenContext): Markup {
  const { tier, feats } = appOf(context, 'ksp');
  const figures = scheduleFigures(context);
  // Works that have ended need no forecast.
  const shown = figures.isBuilt ? new Set([...feats].filter((one) => one !== 'forecast')) : feats;
  // The forecast is removed from a copy, so the product's own features stay as they were. Each
  // look then takes its ordinary path without a forecast: the simple app drops the sentence, while
  // the dashboard and the platform show the time to the deadline.
  return looks[tier](context, figures, shown);
}

/**
 * The stage filter is read while the markup is built, so a changed filter shows only after the
 * screen is drawn again.
 */
export const renderScheduleScreen = softScreen(scheduleMarkup);
