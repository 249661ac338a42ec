/*
 * Renders the acts of a house in one of four looks, chosen by the tier of the plan's product. Data
 * runs one way: actsMarkup takes tier and features from appOf, has actsRegister work out the
 * register once and hands it to the look, so the figures on a screen agree with each other. Rows
 * of single acts come from listedActs, newest first and without those still to come, and are cut
 * to a few. Features add or leave out parts and change the wording.
 */
import { html, type Markup } from '../../base/markup.ts';
import { joinSentences } from '../../i18n/joining.ts';
import { markers } from '../../i18n/markers.ts';
import { plural, pluralWord, translate } from '../../i18n/translate.ts';
import { frameName, stageWithinLine } from '../../sim/stages.ts';
import type { Act, Features, ScreenContext } from '../kit/context.ts';
import { appOf, complexName, newVersionBanner, softScreen, versionLabel } from '../kit/frame.ts';
import {
  appHeader,
  barWidth,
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
import { ACT_STATUSES, type ActsRegister, actKind, actsRegister, listedActs } from './acts-register.ts';

const statusLabel = (status: Act['st']): string => translate(ACT_STATUSES[status].label);

// One act

function metaLine(act: Act, feats: Features, { date }: ScreenFormats): string {
  // A part that doesn't apply is false or undefined and is filtered out before joining, so no
  // stray dots appear. The month is compared with undefined because month 0 is a real date that a
  // plain truth test would drop. With no parts the result is an empty string, which the callers
  // test before they add the line.
  const parts = [
    act.m !== undefined && date(act.m),
    feats.has('templates') && actKind(act),
    feats.has('auto_from_ksp') && act.auto && translate('из КСП'),
  ];
  return parts.filter(Boolean).join(' · ');
}

/** Signed electronically. */
const signatureMark = ({ st }: Act, feats: Features): Markup | false =>
  st === 'ok' &&
  feats.has('esign') &&
  html`<span class="i-es" title="${translate('Электронная подпись')}">${translate('ЭП')}</span>`;

const statusPill = ({ st }: Act): Markup => statePill(statusLabel(st), ACT_STATUSES[st].state);

function actRow(act: Act, feats: Features, formats: ScreenFormats): Markup {
  const meta = metaLine(act, feats, formats);
  return html`<div class="i3-row ${act.st}" data-key="${act.n}"><div><b title="${act.n}">${act.n}</b>${meta && html`<small>${meta}</small>`}</div>
    ${signatureMark(act, feats)}${statusPill(act)}</div>`;
}

/**
 * The delay is a piece of text with its own leading space, left empty when there is none, so the
 * sentence closes well either way. Two lost acts and a delay of 1 give «Не хватает 2 актов: ввод
 * задержится на 1 мес.»
 */
function lostNote({ c, lostDelay }: ActsRegister): string {
  return translate('Не хватает {0} {1}: ввод задержится{2}', [
    c.lost,
    pluralWord(c.lost, 'акта', 'актов', 'актов'),
    lostDelay > 0 ? translate(' на {0} мес.', [lostDelay]) : '',
  ]);
}

// s1: a paper folder

function folder(context: ScreenContext, register: ActsRegister): Markup {
  const { name, c } = register;
  const acts = listedActs(register);
  // Listed acts never have the status wait. Its empty word is there so that every status has an
  // entry.
  const words = { ok: translate('подшит'), sign: translate('на подпись'), lost: translate('нет в папке'), wait: '' };
  // Lines are numbered from the oldest act, though the newest stands on top: with 14 acts the
  // first line says 14 and the eleventh, the last one shown, says 4.
  const line = (act: Act, place: number) =>
    html`<div class="q1-line ${act.st}" data-key="${act.n}"><span>${acts.length - place}</span>
      <span class="hw">${act.n.replace(markers.concealedWorksPrefix(), translate('акт '))}</span><span class="hw">${words[act.st]}</span></div>`;
  return html`<div class="dsh s1 i1">
    <div class="q1-cover">${translate('Акты · {0}', [complexName(context)])}${versionLabel(context, 'id')}</div>
    ${newVersionBanner(context, 'id')}
    <div class="q1-page">${acts.slice(0, 11).map(line)}${
      acts.length === 0 &&
      html`<div class="q1-line"><span></span><span class="hw">${translate('в папке пусто')}</span></div>`
    }</div>
    <div class="d1-foot"><b>${name}</b>${c.lost > 0 && translate(': пропало актов {0}', [c.lost])}</div>
  </div>`;
}

// s2: a register

/** Three shares, each with its word. */
function completeness({ issued, total, endPct }: ActsRegister): Markup {
  // The divisor is at least 1, so an empty register gives 0 and not NaN. With 20 acts, 14 issued
  // and 12 of them signed, the shares are 70%, 60% and 60%, as the last two both read endPct.
  const shares: [number, string][] = [
    [issued / Math.max(1, total), translate('выдано')],
    [endPct, translate('подписано')],
    [endPct, translate('собрано')],
  ];
  return html`<div class="i2-set"><span>${translate('Комплект')}</span>${shares.map(
    ([share, word]) => html`<span><b class="mono">${percentText(share)}</b> ${word}</span>`,
  )}</div>`;
}

function registerTable(context: ScreenContext, register: ActsRegister, feats: Features): Markup {
  const { name, c, issued } = register;
  const formats = formatsOf(context);
  const listed = listedActs(register);
  // The full list is kept beside the cut one because restNote needs both lengths.
  const acts = listed.slice(0, 12);
  const row = (act: Act) => {
    const meta = metaLine(act, feats, formats);
    return html`<tr data-key="${act.n}"><td><div class="nm">${act.n}</div>${meta && html`<div class="meta">${meta}</div>`}</td>
      <td>${statusPill(act)}${signatureMark(act, feats)}</td></tr>`;
  };
  // The closing note is put together from two halves, each worded by its own feature, so all four
  // combinations must read as one sentence.
  const headings = feats.has('templates')
    ? translate('Шапки актов из шаблонов')
    : translate('Шапки актов пишут вручную');
  const gaps = feats.has('completeness') ? translate('видно по шкале') : translate('приходится считать вручную');
  const tag = plural(issued, 'акт', 'акта', 'актов');
  return html`<div class="dsh s2">
    ${appHeader(name, versionLabel(context, 'id'), tag, c.lost > 0 ? 'bad' : '')}
    ${newVersionBanner(context, 'id')}
    <div>${translate('Подписано {0}, на подписи {1}, потеряно {2}', [c.ok, c.sign, c.lost])}</div>
    ${feats.has('completeness') && completeness(register)}
    <table class="a2-tab">
      <thead><tr><th>${translate('Акт')}</th><th>${translate('Статус')}</th></tr></thead>
      <tbody>${acts.map(row)}${acts.length === 0 && html`<tr><td class="muted" colspan="2">${translate('Актов пока нет')}</td></tr>`}</tbody>
    </table>
    ${restNote(listed.length, acts.length)}
    <div class="dsh-note">${translate('{0}, а чего не хватает, {1}.', [headings, gaps])}</div>
  </div>`;
}

// s3: the set, stage by stage

/** A smaller share of kept acts is a worry. */
const soundShare = 0.95;

/** Where no act has been issued yet, there is none to lose. */
const keptText = ({ issued, nowPct }: ActsRegister): string => (issued > 0 ? percentText(nowPct) : '—');
/**
 * With nothing issued the register sets nowPct to 1. The bar and the ring would then be full
 * beside a dash, so they get 0 here.
 */
const keptShare = ({ issued, nowPct }: ActsRegister): number => (issued > 0 ? nowPct : 0);

function setBars(register: ActsRegister): Markup {
  const { nowPct, endPct, c, total } = register;
  // The limit itself still counts as good: 1 lost of 20 issued is 0.95 and stays good, 2 lost are
  // 0.9 and turn bad. A register without issued acts has nowPct 1 and so is good as well.
  const state = nowPct < soundShare ? 'bad' : 'good';
  return html`<div class="i3-set">
    <span>${translate('В наличии')} <b class="mono ${state}">${keptText(register)}</b></span>
    <span class="bar${state === 'bad' && ' bad'}"><i style="width:${barWidth(keptShare(register))}"></i></span>
    <span>${translate('Комплект к вводу')}</span>
    <span class="mono">${translate('{0} из {1}', [c.ok, total])}</span>
    <span class="bar"><i style="width:${barWidth(endPct)}"></i></span>
  </div>`;
}

/** Most acts shown of the frame, and of any other stage. */
const [mostOfFrame, mostOfStage] = [5, 3];

function stageGroups(register: ActsRegister, feats: Features, formats: ScreenFormats): Markup {
  const listed = listedActs(register);
  // The stages are copied first because reverse works in place and the register must keep its
  // order of building. The latest stage then comes first. Returning an empty array makes flatMap
  // drop a stage that has no act to list.
  const groups = [...register.stages].reverse().flatMap((stage) => {
    const own = listed.filter((act) => act.stage === stage);
    if (own.length === 0) return [];
    // Counted over all acts, with those still to come. A frame with 9 acts issued of 12 reads 9/12
    // and shows the newest 5.
    const all = register.acts.filter((act) => act.stage === stage).length;
    const most = stage === frameName ? mostOfFrame : mostOfStage;
    return html`<div data-key="${stage}"><div class="f3-h">${translate(stage)}<small class="mono">${own.length}/${all}</small></div>
      ${own.slice(0, most).map((act) => actRow(act, feats, formats))}</div>`;
  });
  return html`<div>${groups}${groups.length === 0 && html`<div class="dsh-none">${translate('Первые акты появятся после котлована')}</div>`}</div>`;
}

function documentSet(context: ScreenContext, register: ActsRegister, feats: Features): Markup {
  const { name, c } = register;
  const isElectronic = feats.has('esign');
  // The tiles always appear, while the bars need their feature and the hint needs a lost act. With
  // esign the register turns no signed act back to waiting for its signature, so the second tile
  // is 0 unless acts supplied in the context have that status.
  return html`<div class="dsh s3">
    ${dashboardHeader(name, versionLabel(context, 'id'), complexName(context))}
    ${newVersionBanner(context, 'id')}
    <div class="dsh-kpis k3">
      ${kpiTile(statusLabel('ok'), c.ok, isElectronic ? translate('с ЭП') : translate('на бумаге'), 'good')}
      ${kpiTile(translate('Подпись'), c.sign, isElectronic ? translate('за минуты') : translate('ждут неделями'), c.sign > 0 ? 'warn' : '')}
      ${kpiTile(statusLabel('lost'), c.lost, c.lost > 0 ? translate('восстановить') : translate('всё на месте'), c.lost > 0 ? 'bad' : '')}
    </div>
    ${feats.has('completeness') && setBars(register)}
    ${c.lost > 0 && hintBox(lostNote(register), 'bad')}
    ${stageGroups(register, feats, formatsOf(context))}
  </div>`;
}

// s4: the whole set at a glance

function keptRing(register: ActsRegister): Markup {
  const share = keptText(register);
  const color = register.nowPct < soundShare ? 'var(--dw)' : 'var(--dg)';
  // The share becomes an angle for the style: 0.9 gives 324 degrees. Text and angle use the same
  // pair of helpers as the bars, so with nothing issued the ring is empty around a dash.
  return html`<div class="i4-ring" role="img" aria-label="${translate('Не потеряно из выданных актов: {0}', [share])}" style="--deg:${keptShare(register) * 360}deg;--c:${color}"
    ><b>${share}</b><small>${translate('не потеряно')}</small></div>`;
}

function fourTiles(register: ActsRegister, feats: Features): Markup {
  const { c, total, endPct, lostDelay, stages, acts } = register;
  // A stage is closed when all its acts are signed; one that is lost, waiting or on its way keeps
  // it open. Stages are collected from the acts themselves, so none passes merely for having no
  // acts.
  const closed = stages.filter((stage) => acts.every((act) => act.stage !== stage || act.st === 'ok'));
  // A lost act shows a delay of at least one month here. The register's own figure can be 0 when
  // the acts are supplied in the context without a number of missing ones.
  return html`<div class="dsh-kpis i4-k">
    ${kpiTile(translate('К вводу'), html`${c.ok}<small>/${total}</small>`, `${percentText(endPct)} ${translate('подписано')}`, 'acc')}
    ${kpiTile(
      statusLabel('sign'),
      c.sign,
      feats.has('esign') ? translate('ЭП за минуты') : translate('ждут неделями'),
      c.sign > 0 ? 'warn' : 'good',
    )}
    ${kpiTile(
      statusLabel('lost'),
      c.lost,
      c.lost > 0 ? translate('ввод +{0} мес.', [Math.max(1, lostDelay)]) : translate('всё на месте'),
      c.lost > 0 ? 'bad' : 'good',
    )}
    ${kpiTile(translate('Этапы'), `${closed.length}/${stages.length}`, translate('закрыты'))}
  </div>`;
}

/**
 * The arrow is put before each step but the first, so the chain neither begins nor ends with one.
 */
const flowLine = (feats: Features): Markup =>
  html`<div class="i4-flow">${[
    translate('КСП: этап закрыт'),
    translate('акт по шаблону'),
    feats.has('esign') ? translate('ЭП') : translate('подпись'),
    translate('реестр'),
  ].map((step, i) => html`${i > 0 && '›'}<b>${step}</b>`)}</div>`;

/** A cell for each act, a row for each stage: a gap shows at once. */
function matrix({ stages, acts }: ActsRegister): Markup {
  // The status serves as the class both here and in the legend, so a colour means the same in
  // both. Cells come from the full list of acts, so those still to come are shown too.
  const cell = ({ n, st }: Act) => html`<i class="${st}" title="${n}: ${statusLabel(st)}"></i>`;
  return html`<div class="i4-mx">
    ${stages.map((stage) => {
      const name = translate(stage);
      const own = acts.filter((act) => act.stage === stage);
      return html`<div class="i4-r" data-key="${stage}"><span title="${name}">${name}</span><div>${own.map(cell)}</div></div>`;
    })}
    <div class="dsh-leg">${(['ok', 'sign', 'lost', 'wait'] as const).map(
      (status) => html`<span><i class="${status}"></i>${stageWithinLine(statusLabel(status))}</span>`,
    )}</div>
  </div>`;
}

function advice(register: ActsRegister, feats: Features): Markup {
  const { c } = register;
  // The worst state wins: lost acts hide the advice on open signatures, and the good news appears
  // only when both counts are 0. With 1 lost and 2 to sign, only the loss is mentioned.
  if (c.lost > 0) {
    return hintBox(joinSentences(lostNote(register), translate('Их придётся восстановить до выдачи ключей.')), 'bad');
  }
  if (c.sign > 0) {
    const what = pluralWord(c.sign, 'акт ждёт', 'акта ждут', 'актов ждут');
    return hintBox(translate('{0} {1} подписи. До ввода она нужна на каждом.', [c.sign, what]), 'warn');
  }
  // Carries its own leading space, so the sentence has no gap before the colon when the feature is
  // absent.
  const source = feats.has('auto_from_ksp') ? translate(' из графика') : '';
  return hintBox(translate('Комплект ИД собирается сам{0}: к вводу ничего не потеряется.', [source]), 'good');
}

function platform(context: ScreenContext, register: ActsRegister, feats: Features): Markup {
  const formats = formatsOf(context);
  const hasRing = feats.has('completeness');
  const listed = listedActs(register);
  const shown = listed.slice(0, 4);
  const live = livePill(feats.has('esign') ? translate('ЭП') : translate('онлайн'));
  const subtitle = translate('{0} · исполнительная документация к вводу', [complexName(context)]);
  // Without the completeness feature the ring is left out and the top block gets an extra class.
  // The matrix shows every act, so the list below it can stop at the newest four.
  return html`<div class="dsh s4">
    ${platformHeader(register.name, subtitle, [versionLabel(context, 'id'), live])}
    ${newVersionBanner(context, 'id')}
    <div class="i4-top${!hasRing && ' nr'}">${hasRing && keptRing(register)}${fourTiles(register, feats)}</div>
    ${feats.has('auto_from_ksp') && flowLine(feats)}
    ${matrix(register)}
    <div>${shown.map((act) => actRow(act, feats, formats))}${restNote(listed.length, shown.length)}</div>
    ${advice(register, feats)}
  </div>`;
}

/**
 * The keys are the tiers. The looks are called with the same three arguments, and folder simply
 * ignores the features; a new look has to accept them in this order.
 */
const looks = { 1: folder, 2: registerTable, 3: documentSet, 4: platform } as const;

/** The as-built acts of the house, as the plan's product for them shows them. */
export function actsMarkup(context: ScreenContext): Markup {
  const { tier, feats } = appOf(context, 'id');
  // The register gets the same tier and features as the look. They decide which signatures count
  // as open, so a register built with others would not match the wording on the screen.
  return looks[tier](context, actsRegister(context, feats, tier), feats);
}

export const renderActsScreen = softScreen(actsMarkup);
