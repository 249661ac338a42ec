/*
 * Draws the quality-control product in one of four looks, picked by its tier: a notebook, a
 * checklist app, a tracker with filters and a platform with analytics. The entry function computes
 * the figures once and passes them with the features to the chosen look, which puts its page
 * together from shared pieces for the checklist, the contractor and single remarks. Two sets of
 * numbers run through the looks: counts of the remarks in the feed, and counters for the whole
 * project. They can differ, so a change must keep track of which one a label means.
 */
import { html, type Markup } from '../../base/markup.ts';
import { clamp, roundHalfUp } from '../../base/numbers.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { joinNames } from '../../i18n/joining.ts';
import { pluralWord, translate, translateMarkup } from '../../i18n/translate.ts';
import { stageWithinLine } from '../../sim/stages.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { Features, ScreenContext, StateClass } from '../kit/context.ts';
import { appOf, complexName, newVersionBanner, screenFilters, softScreen, versionLabel } from '../kit/frame.ts';
import { defectTile } from '../kit/photo-tiles.ts';
import { belowGround, belowGroundName, calendarMonth } from '../kit/site-remarks.ts';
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
  restNote,
  type ScreenFormats,
  statePill,
} from '../kit/widgets.ts';
import { type CheckPoint, type QualityFigures, qualityFigures } from './quality-figures.ts';

/**
 * The state sets the tone of a pill and is also the class of a segment in the status bar.
 */
const PUNCH_STATUSES: Readonly<Record<PhotoItem['st'], { label: string; state: StateClass }>> = {
  open: { label: 'Открыто', state: 'warn' },
  done: { label: 'Устранено', state: 'good' },
  disp: { label: 'Оспорено', state: 'bad' },
};

const statusLabel = (status: PhotoItem['st']): string => translate(PUNCH_STATUSES[status].label);
/**
 * Takes a source text and translates it first. Checklist points arrive translated already, so the
 * notebook skips this helper for them.
 */
const withinLine = (source: string): string => stageWithinLine(translate(source));

// The list of points

const isChecked = ({ st }: CheckPoint): boolean => st === 'ok';
/**
 * Only confirmed points count; a failed one is treated like one still waiting. With two confirmed,
 * one failed and one waiting, the result is 2.
 */
const checkedCount = ({ chk }: QualityFigures): number => chk.filter(isChecked).length;
/**
 * The keys are also used as class names. A waiting point keeps its empty mark, so the element is
 * there in every state.
 */
const checkMarks = { ok: '✓', bad: '!', wait: '' } as const;

/**
 * The modifier is an extra class; the tracker uses it for the list inside its fold.
 */
function checklistBlock(figures: QualityFigures, modifier = ''): Markup {
  const { chk, stage } = figures;
  const title = translate('Чек-лист: {0}, {1} из {2}', [withinLine(stage), checkedCount(figures), chk.length]);
  return html`<div class="q-chk ${modifier}"><b>${title}</b>${chk.map(
    ({ text, st }) => html`<p class="${st}"><i>${checkMarks[st]}</i>${text}</p>`,
  )}</div>`;
}

// The contractor

/** Its stars stand in a column of their own. */
const contractorLabel = ({ gp }: QualityFigures): string => translate('ГП {0} {1}', [gp, '']).trim();

/**
 * Five stars make 100 percent, so a rating of 4.6 fills 92. The stars have no text of their own,
 * which is why the number goes into the label for screen readers.
 */
const ratingStars = (value: number): Markup =>
  html`<span class="q-stars" role="img" aria-label="${oneDecimal(value)}" style="--v:${clamp(value, 0, 5) * 20}%"></span>`;

/**
 * Once the contractor's character is known, its word and the remark about it replace the
 * statistics. Until then the line gives the share of disputes: 2 disputed out of 8 found reads as
 * 25 percent. With nothing found, a share would say nothing, so both texts have a wording of their
 * own for that case.
 */
function contractorRatingLine(figures: QualityFigures): Markup {
  const { tr, found, share, rating } = figures;
  const known =
    found > 0 ? translate('спорит в {0}% случаев', [roundHalfUp(share * 100)]) : translate('пока не проявил себя');
  const remarks =
    found > 0
      ? translate('по {0} {1}', [found, pluralWord(found, 'замечанию', 'замечаниям', 'замечаниям')])
      : translate('Замечаний пока нет');
  const basis = tr ? translate('по характеру, который уже раскрыт') : remarks;
  return html`<div class="q-gp"><b>${contractorLabel(figures)} · <small>${tr ? translate(tr.word) : known}</small></b>
    ${ratingStars(rating)}<b class="mono">${oneDecimal(rating)}</b><small>${basis}</small></div>`;
}

// One remark

const numberLabel = ({ id }: PhotoItem, feats: Features): string =>
  feats.has('prescriptions') ? translate('№ {0}', [id]) : String(id);

/**
 * Only open remarks have a date to keep, and only in products that handle deadlines; otherwise the
 * tag is an empty string that fits into the line unnoticed. A remark of month 7 is due in month 8
 * and becomes overdue in month 9. The text shows the calendar month, while the tooltip is made
 * from the project month. The space after the tag separates it from the place.
 */
function dueTag(item: PhotoItem, { due, overdue }: QualityFigures, feats: Features, context: ScreenContext) {
  if (!feats.has('deadlines') || item.st !== 'open') return '';
  const isOverdue = overdue(item);
  const text = isOverdue ? translate('просрочено') : translate('до мес. {0}', [calendarMonth(context, due(item))]);
  return html`<em class="q-due${isOverdue && ' od'}" title="${formatsOf(context).date(due(item))}">${text}</em> `;
}

/** Photo, what and where, state: the inside of a row. */
function remark(
  item: PhotoItem,
  side: number,
  figures: QualityFigures,
  feats: Features,
  context: ScreenContext,
): Markup {
  const { fl, kv, m, st } = item;
  const due = dueTag(item, figures, feats, context);
  const date = formatsOf(context).date(m);
  // The tag may be markup, so the line is put together as markup and not as a string. The numbers
  // of the keys must match the placeholders in the text.
  const place =
    fl === belowGround
      ? html`${due}${belowGroundName()} · ${date}`
      : translateMarkup('{2}эт. {3}, кв. {4} · {5}', { 2: due, 3: fl, 4: kv, 5: date });
  // Without the photo feature the first cell is missing, and the callers add a class to the row to
  // make up for it.
  return html`${feats.has('photos') && defectTile(item, side, side, calendarMonth(context, m))}
    <div><b>${feats.has('prescriptions') && `${numberLabel(item, feats)} `}${translate(item.d)}</b
      ><small>${place}</small></div>
    ${statePill(statusLabel(st), PUNCH_STATUSES[st].state)}`;
}

/**
 * Relies on the list being oldest first. The slice is a copy, so reversing it doesn't disturb the
 * figures. The limit must be above zero, since a slice from -0 returns the whole list.
 */
const newestFirst = ({ items }: QualityFigures, most: number): PhotoItem[] => items.slice(-most).reverse();

// What a product says of itself and of the phase

const rolloutText = ({ name }: QualityFigures): string =>
  translate('{0} ещё внедряется: дефекты начнут искать после запуска.', [name]);

/**
 * Yields false once the product is running, so it can be placed in a template without a condition.
 */
const rolloutHint = (figures: QualityFigures): Markup | false =>
  figures.rollout && hintBox(rolloutText(figures), 'warn');

/**
 * Three open remarks still count as good during acceptance; the fourth turns the hint into a
 * warning.
 */
const manyOpen = 3;

/**
 * These numbers come from the project's own acceptance counters and not from the remarks in the
 * feed. Missing counters read as 0.
 */
function punchPhaseHint({ punch }: QualityFigures, { p }: ScreenContext): Markup | false {
  const { punchOpen = 0, punchFixed = 0 } = p;
  const text = translate('Идёт приёмка. Замечаний открыто: {0}, устранено: {1}.', [punchOpen, punchFixed]);
  return punch && hintBox(text, punchOpen > manyOpen ? 'warn' : 'good');
}

/**
 * For the two middle looks. The notebook shows only the version banner, and the platform reports
 * the rollout in its status pill and its advice instead.
 */
const notices = (context: ScreenContext, figures: QualityFigures): Markup =>
  html`${newVersionBanner(context, 'qc')}${rolloutHint(figures)}${punchPhaseHint(figures, context)}`;

// s1: a paper notebook

function notebookLine(item: PhotoItem, feats: Features, context: ScreenContext): Markup {
  const { id, st, m, fl, d } = item;
  // An open remark gets a dash, which needs no translation; the other two marks are words.
  const marks = { open: '—', done: translate('готово'), disp: translate('ГП не согл.') };
  // The notebook has no pictures: a product with photos only adds a word to the entry.
  const photo = feats.has('photos') ? translate(' (фото)') : '';
  const what = withinLine(d);
  const entry = fl === belowGround ? `${what}${photo}` : translate('эт.{2} {3}{4}', { 2: fl, 3: what, 4: photo });
  return html`<div class="q1-line ${st}" data-key="${id}"><span>${numberLabel(item, feats)}</span>
    <span class="q1-d" title="${formatsOf(context).date(m)}">${translate('м. {0}', [calendarMonth(context, m)])}</span>
    <span class="hw">${entry}</span>
    <span class="hw">${marks[st]}</span></div>`;
}

function notebook(context: ScreenContext, figures: QualityFigures, feats: Features): Markup {
  const { chk, stage, name, found, disp } = figures;
  // Up to ten remarks from the feed, while the foot of the page gives totals for the whole
  // project, so the lines needn't add up to it.
  const lines = newestFirst(figures, 10).map((item) => notebookLine(item, feats, context));
  // What the language puts between two names.
  const gap = joinNames(['', '']);
  // Confirmed points are struck through and therefore markup, so the list can't be joined as plain
  // strings. The separator goes before every point but the first.
  const points = chk.map((point, i) => {
    const text = stageWithinLine(point.text);
    return html`${i > 0 && gap}${isChecked(point) ? html`<s>${text}</s>` : text}`;
  });
  return html`<div class="dsh s1 q1">
    <div class="q1-cover">${translate('Журнал обхода · {0}', [complexName(context)])}${versionLabel(context, 'qc')}</div>
    ${newVersionBanner(context, 'qc')}
    <div class="q1-page">
      <div class="q1-line q1-th"><span>${translate('№')}</span><span>${translate('дата')}</span><span>${translate('что нашли')}</span><span>${translate('отм.')}</span></div>
      ${lines}${lines.length === 0 && html`<div class="q1-line"><span></span><span></span><span class="hw">${translate('замечаний не записано')}</span></div>`}
      ${
        feats.has('checklist') &&
        html`<div class="q1-line" data-key="round"><span class="hw wide">${translateMarkup('обход: {0} — {1}', [withinLine(stage), html`${points}`])}</span></div>`
      }
    </div>
    <div class="d1-foot">${translate('{0}: спорных {1}, всего найдено {2}.', [name, disp, found])}</div>
  </div>`;
}

// s2: a checklist

function checklistApp(context: ScreenContext, figures: QualityFigures, feats: Features): Markup {
  const { name, n, chk, rating } = figures;
  // The eight newest. The note under the list gets the full number along with the number shown.
  const shown = newestFirst(figures, 8);
  // The tag counts open remarks in the whole feed, not just those listed, and turns good only at
  // zero.
  const tag = translate('{4} открыто', { 4: n.open });
  return html`<div class="dsh s2">
    ${appHeader(name, versionLabel(context, 'qc'), tag, n.open === 0 ? 'good' : '')}
    ${notices(context, figures)}
    ${
      feats.has('checklist') &&
      html`${checklistBlock(figures)}<span class="bar"><i style="width:${barWidth(checkedCount(figures) / chk.length)}"></i></span>`
    }
    ${
      feats.has('gp_rating') &&
      html`<div class="q-gp"><b>${contractorLabel(figures)}</b>${ratingStars(rating)}<b class="mono">${oneDecimal(rating)}</b></div>`
    }
    <div class="q-list">${shown.map(
      (item) =>
        html`<div class="q-row${!feats.has('photos') && ' nt'}" data-key="${item.id}">${remark(item, 34, figures, feats, context)}</div>`,
    )}</div>
    ${restNote(figures.items.length, shown.length)}
    ${shown.length === 0 && html`<div class="dsh-none">${translate('Замечаний пока нет')}</div>`}
    <div class="dsh-note">${
      feats.has('prescriptions')
        ? translate('Предписания с номерами и фото, но без сроков и аналитики: кто тянет, видно только по памяти.')
        : translate('Замечания по чек-листу, без номеров предписаний.')
    }</div>
  </div>`;
}

// s3 and s4

function remarkRow(item: PhotoItem, figures: QualityFigures, feats: Features, context: ScreenContext): Markup {
  // Both classes bring their own leading space because they are attached directly to the fixed
  // ones; without it the names would run together.
  const states = `${feats.has('photos') ? '' : ' nt'}${figures.overdue(item) ? ' od' : ''}`;
  return html`<div class="p3-row q4r${states}" data-key="${item.id}">${remark(item, 40, figures, feats, context)}</div>`;
}

/**
 * Only open remarks can be overdue, so a fixed or disputed one drops out however old it is.
 */
const overdueCount = ({ items, overdue }: QualityFigures): number => items.filter(overdue).length;

/**
 * Stands under a tile that already shows the number of open remarks. Without deadlines it
 * therefore adds only the noun, in the form that agrees with that number.
 */
const openNote = (figures: QualityFigures, feats: Features): string =>
  feats.has('deadlines')
    ? translate('{0} просрочено', [overdueCount(figures)])
    : pluralWord(figures.n.open, 'замечание', 'замечания', 'замечаний');

function statusBar({ items, n }: QualityFigures): Markup {
  // The order here is the order of the segments, and states without remarks get none.
  const shown = (['done', 'open', 'disp'] as const).filter((status) => n[status] > 0);
  // Widths are shares of the same list that was counted, so they fill the bar: 6, 3 and 1 of 10
  // remarks give 60, 30 and 10 percent.
  return html`<div class="dsh-stack" role="img" aria-label="${translate('Замечания по статусам')}">${shown.map(
    (status) =>
      html`<i class="${PUNCH_STATUSES[status].state}" style="width:${(n[status] / Math.max(1, items.length)) * 100}%"></i>`,
  )}</div>`;
}

function tracker(context: ScreenContext, figures: QualityFigures, feats: Features): Markup {
  const { name, stage, items, n, fixed, disp, known, chk } = figures;
  const filter = screenFilters.qc;
  // The filter holds either "all" or a status. Any other value lets nothing through, and the list
  // shows its empty text.
  const passing = items.filter(({ st }) => filter === 'all' || st === filter);
  // The limit comes after the filter, so the ten newest of the chosen state appear even when they
  // are older than remarks of other states.
  const shown = passing.slice(-10).reverse();
  // The numbers on the chips count the whole feed and don't change with the filter.
  const chips = chipRow(
    'qc',
    [
      ['all', translate('Все'), items.length],
      ['open', statusLabel('open'), n.open],
      ['disp', translate('Спорные'), n.disp],
      ['done', statusLabel('done'), n.done],
    ],
    filter,
  );
  // The open tile counts the feed, while the fixed and disputed tiles use the project's counters.
  // The note about this appears only if the two sets differ, for example with 12 fixed on the
  // project and 5 in the feed. The note below the list compares with the filtered remarks, not
  // with all of them.
  return html`<div class="dsh s3">
    ${dashboardHeader(name, versionLabel(context, 'qc'), translate(stage))}
    ${notices(context, figures)}
    <div class="dsh-kpis k3">
      ${kpiTile(statusLabel('open'), n.open, openNote(figures, feats), n.open > 0 ? 'warn' : '')}
      ${kpiTile(statusLabel('done'), fixed, translate('найдено: {0}', [known]), 'good')}
      ${kpiTile(statusLabel('disp'), disp, translate('ГП не согласен'), disp > 0 ? 'bad' : '')}
    </div>
    ${statusBar(figures)}${feats.has('gp_rating') && contractorRatingLine(figures)}${chips}
    ${
      (n.done !== fixed || n.disp !== disp) &&
      html`<div class="dsh-note">${translate('Устранённые и спорные сверху посчитаны за всю стройку. В список попадает только часть замечаний.')}</div>`
    }
    <div class="a3-list">${shown.map((item) => remarkRow(item, figures, feats, context))}${
      shown.length === 0 && html`<div class="dsh-none">${translate('Пусто')}</div>`
    }${restNote(passing.length, shown.length)}</div>
    ${
      feats.has('checklist') &&
      html`<details class="q-fold"><summary>${translate('Чек-лист: {0} из {1}', [checkedCount(figures), chk.length])}</summary>${checklistBlock(figures, 'flat')}</details>`
    }
  </div>`;
}

/** What waits undiscovered, as a range. */
function hiddenText({ hidden }: QualityFigures): string {
  if (hidden <= 0) return translate('Скрытых дефектов пока нет');
  // A hidden count of 10 gives the range 7–14, and a count of 1 gives 1–2. Adding one at the top
  // keeps the two ends apart even for small counts.
  const [least, most] = [Math.max(0, roundHalfUp(hidden * 0.7)), roundHalfUp(hidden * 1.3) + 1];
  return translate('Ещё не найдено дефектов: {0}–{1}', [least, most]);
}

function monthlyBars(figures: QualityFigures, { date }: ScreenFormats): Markup {
  const { hist } = figures;
  // Found and fixed share one scale, so their bars can be compared across months: with a top of 8,
  // two fixed defects reach 25 percent. The floor of 1 prevents a division by zero when the months
  // hold no defects.
  const top = Math.max(1, ...hist.flatMap(({ found, fixed }) => [found, fixed]));
  const height = (count: number) => `${(count / top) * 100}%`;
  return html`<div>
    <div class="f3-h">${hiddenText(figures)}</div>
    <div class="q-bars">${hist.map(
      ({ m, found, fixed }) =>
        html`<div data-key="${m}" title="${translate('{0}: найдено {1}, устранено {2}', [date(m), found, fixed])}"><i class="f" style="height:${height(found)}"></i><i style="height:${height(fixed)}"></i><small>${m}</small></div>`,
    )}</div>
    <small class="muted">${translate('найдено и устранено по месяцам')}</small>
  </div>`;
}

/**
 * The first case that applies wins, so the order is the priority: rollout, overdue remarks,
 * disputes, acceptance, and only then the general state. An overdue remark is thus mentioned even
 * while acceptance is going on.
 */
function advice(figures: QualityFigures, { p }: ScreenContext): string {
  const { rollout, n, punch, known, fixPct, gp } = figures;
  const late = overdueCount(figures);
  if (rollout) return rolloutText(figures);
  if (late > 0) {
    const what = pluralWord(late, 'предписание просрочено', 'предписания просрочены', 'предписаний просрочено');
    return translate('{0} {1}: ГП {2} тянет. Удержите из оплаты или эскалируйте.', [late, what, gp]);
  }
  // One dispute isn't enough for this advice. The platform uses the same limit for the tone of the
  // hint, so the two should change together.
  if (n.disp > 1) return translate('Спорных замечаний: {0}. Фото и номер предписания решают такие споры.', [n.disp]);
  if (punch) return translate('До ключей осталось закрыть замечаний: {0}.', [p.punchOpen ?? 0]);
  // Has to come before the last case: with no known defects the fixed share is 0, and the text
  // would report 0 percent fixed where there was nothing to fix.
  if (known === 0) return translate('Пока ничего не найдено. Обходы продолжаются.');
  return translate('Просроченных нет. Из найденного устранено {0}.', [percentText(fixPct)]);
}

function fourTiles(figures: QualityFigures, feats: Features): Markup {
  const { n, fixPct, fixed, disp, known, chk, stage } = figures;
  // The tone when nothing is overdue. Overdue remarks override it with the worst one, which leaves
  // three steps: none open, some open, some late.
  const openState = n.open > 0 ? 'warn' : 'good';
  // The fixed tile belongs to the project: 6 fixed of 8 known read as 75 percent. The disputed
  // tile shows the feed's count, with the project's total in the note below.
  return html`<div class="dsh-kpis k4">
    ${kpiTile(statusLabel('open'), n.open, openNote(figures, feats), overdueCount(figures) > 0 ? 'bad' : openState)}
    ${kpiTile(statusLabel('done'), percentText(fixPct), translate('{0} из {1}', [fixed, known]), 'good')}
    ${kpiTile(translate('Спорных'), n.disp, translate('всего {0}', [disp]), n.disp > 0 ? 'bad' : '')}
    ${kpiTile(translate('Чек-лист'), `${checkedCount(figures)}/${chk.length}`, withinLine(stage), 'acc')}
  </div>`;
}

function platform(context: ScreenContext, figures: QualityFigures, feats: Features): Markup {
  const { name, chk, rollout, n } = figures;
  const shown = newestFirst(figures, 6);
  const live = livePill(rollout ? translate('внедрение') : translate('на объекте'), rollout);
  // Sets only the tone of the advice at the bottom. It doesn't look at the rollout, whose text
  // comes first in the advice whatever the tone.
  const isAlarming = overdueCount(figures) > 0 || n.disp > 1;
  return html`<div class="dsh s4">
    ${platformHeader(name, translate('{0} · обходы и приёмка', [complexName(context)]), [versionLabel(context, 'qc'), live])}
    ${newVersionBanner(context, 'qc')}
    ${fourTiles(figures, feats)}
    ${feats.has('gp_rating') && contractorRatingLine(figures)}
    ${feats.has('analytics') && monthlyBars(figures, formatsOf(context))}
    ${
      feats.has('checklist') &&
      html`<div class="q-steps">${chk.map(({ text, st }) => html`<span class="${st}"><i>${checkMarks[st]}</i>${text}</span>`)}</div>`
    }
    <div>${shown.map((item) => remarkRow(item, figures, feats, context))}${
      shown.length === 0 &&
      html`<div class="dsh-none muted">${translate('Замечаний пока нет: дом чистый или обход ещё не начался')}</div>`
    }${restNote(figures.items.length, shown.length)}</div>
    ${hintBox(advice(figures, context), isAlarming ? 'warn' : 'good')}
  </div>`;
}

/**
 * The keys are the tiers. The four looks take the same arguments in the same order, which allows
 * the direct call below; a further tier needs its entry here.
 */
const looks = { 1: notebook, 2: checklistApp, 3: tracker, 4: platform } as const;

/** Remarks, rounds and the contractor, as the plan's quality-control product shows them. */
export function qualityMarkup(context: ScreenContext): Markup {
  // Tier and features are read here, and the looks get the features as an argument of their own
  // beside the figures.
  const { tier, feats } = appOf(context, 'qc');
  return looks[tier](context, qualityFigures(context), feats);
}

export const renderQualityScreen = softScreen(qualityMarkup);
