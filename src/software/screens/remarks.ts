/*
 * Turns recorded site remarks into one of two screens: tier 4 gets the platform, other tiers get
 * the dashboard. Both take the same figures and context, build rows and status tiles with shared
 * helpers, and show the end of the item list first. The floor filter is shared state in
 * `screenFilters.floor`; it is only read here, and it counts only while that floor has remarks.
 * Without the `defects_on_plan` feature both screens list remarks from all floors together.
 */
import { html, type Markup } from '../../base/markup.ts';
import { clamp, roundHalfUp, toTenths } from '../../base/numbers.ts';
import { withCapital } from '../../i18n/initials.ts';
import { pluralWord, translate, translateMarkup } from '../../i18n/translate.ts';
import { topVendor } from '../../sim/software/products.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { ScreenContext } from '../kit/context.ts';
import { complexName, newVersionBanner, productOf, screenFilters, versionLabel } from '../kit/frame.ts';
import { belowGround, belowGroundName } from '../kit/site-remarks.ts';
import {
  anyValue,
  type Chip,
  chipRow,
  dashboardHeader,
  formatsOf,
  hintBox,
  kpiTile,
  livePill,
  platformHeader,
  restNote,
} from '../kit/widgets.ts';
import {
  groupsBy,
  type MonitoringFigures,
  REMARK_STATUSES,
  remarkLine,
  remarkPhoto,
  remarkPill,
} from './monitoring-figures.ts';

/**
 * Distinct floors, highest first. The sort works on the fresh array made from the set, so the
 * items keep their order, which the lists and pin numbers rely on.
 */
const floorsOf = (items: readonly PhotoItem[]): number[] =>
  [...new Set(items.map(({ fl }) => fl))].sort((a, b) => b - a);

/** The floor of the filter, as long as it has remarks. */
const chosenFloor = ({ items }: MonitoringFigures): number | undefined =>
  items.find(({ fl }) => fl === screenFilters.floor)?.fl;

const floorName = (floor: number): string =>
  floor === belowGround ? withCapital(belowGroundName()) : translate('Этаж {0}', [floor]);

/**
 * The key is the remark's id, so it stays with the remark when rows shift. Only the platform
 * passes a badge, to tie a row to its pin on the plan.
 */
const remarkRow = (
  item: PhotoItem,
  side: number,
  figures: MonitoringFigures,
  context: ScreenContext,
  badge?: Markup,
): Markup =>
  html`<div class="p3-row" data-key="${item.id}">${badge}${remarkPhoto(item, figures, side)}
    <div><b>${translate(item.d)}</b><small>${remarkLine(item, figures, context)}</small></div>${remarkPill(item)}</div>`;

/**
 * The caller picks the colour of the open tile, since the screens judge it differently: the
 * dashboard warns from the first open remark, the platform turns bad only above `manyOpen`. The
 * disputed tile turns bad from one.
 */
const statusTiles = ({ n }: MonitoringFigures, openState: 'warn' | 'bad' | ''): Markup =>
  html`${kpiTile(translate(REMARK_STATUSES.open.label), n.open, pluralWord(n.open, 'замечание', 'замечания', 'замечаний'), openState)}
    ${kpiTile(translate(REMARK_STATUSES.done.label), n.done, translate('с фото'), 'good')}
    ${kpiTile(translate('Оспорено'), n.disp, translate('ГП не согласен'), n.disp > 0 ? 'bad' : '')}`;

// s3: a list, floor by floor

const mostListed = 12;
/**
 * The cut comes after sorting from the top down, so the highest floors keep their chips: with
 * remarks on floors 1 to 9, the chips run from 9 to 3.
 */
const mostFloorChips = 7;

function floorChips({ items }: MonitoringFigures, floor: number | undefined): Markup {
  const floors = floorsOf(items).slice(0, mostFloorChips);
  const chips: Chip[] = [
    [anyValue, translate('Все этажи'), items.length],
    ...floors.map((fl): Chip => [fl, floorName(fl)]),
  ];
  // An undefined floor means that nothing is filtered, so the chip for all floors is the selected
  // one.
  return chipRow('floor', chips, floor ?? anyValue);
}

function dashboard(figures: MonitoringFigures, context: ScreenContext): Markup {
  const { name, feats, items, n } = figures;
  const hasPlan = feats.has('defects_on_plan');
  // Without the plan no floor chips are drawn, so a floor left in the filter must not hide rows
  // here.
  const floor = hasPlan ? chosenFloor(figures) : undefined;
  const passing = items.filter(({ fl }) => floor === undefined || fl === floor);
  // Takes the end of the list and turns it round: of 15 passing remarks, numbers 15 down to 4 are
  // shown.
  const shown = passing.slice(-mostListed).reverse();
  const rows = (list: readonly PhotoItem[]) => list.map((item) => remarkRow(item, 44, figures, context));
  // Groups are made from the cut list, so the number beside a floor counts the rows under it, not
  // all remarks of that floor.
  const groups = groupsBy(shown, ({ fl }) => fl).map(
    ([fl, own]) =>
      html`<div data-key="${fl}"><div class="f3-h">${floorName(fl)}<small>${own.length}</small></div>${rows(own)}</div>`,
  );
  return html`<div class="dsh s3">
    ${dashboardHeader(name, versionLabel(context, 'mobile'))}
    ${newVersionBanner(context, 'mobile')}
    <div class="dsh-kpis k3">${statusTiles(figures, n.open > 0 ? 'warn' : '')}</div>
    ${hasPlan && floorChips(figures, floor)}
    <div>${hasPlan ? groups : rows(shown)}${
      shown.length === 0 && html`<div class="dsh-none">${translate('Замечаний пока нет')}</div>`
    }${restNote(passing.length, mostListed)}</div>
    <div class="dsh-note">${
      hasPlan
        ? translate('У каждого замечания есть место на плане.')
        : translate('Замечания с фото и датой, синхронизация со стройконтролем. Привязки к плану этажа пока нет.')
    }</div>
  </div>`;
}

// s4: the plan of a floor, months, advice

/** More open remarks than a site keeps up with. */
const manyOpen = 4;

function connection({ feats, items, isOffline }: MonitoringFigures, { p }: ScreenContext): Markup {
  if (!isOffline) return livePill(translate('онлайн'));
  // This month's remarks plus one, at most 5: two remarks give 3, seven give 5, and none still
  // gives 1, so the queue never reads as empty.
  const waiting = Math.min(5, items.filter(({ m }) => m === p.month).length + 1);
  return livePill(feats.has('offline') ? translate('офлайн · {0} в очереди', [waiting]) : translate('нет связи'), true);
}

function fourTiles(figures: MonitoringFigures, { p }: ScreenContext): Markup {
  const { n, items, feats } = figures;
  const videos = items.filter(({ video }) => video).length;
  const note = feats.has('video') ? translate('{0} видео', [videos]) : translate('с площадки');
  // A photo count of zero falls back to the number of remarks, as a missing one does; that is why
  // `||` stands here and not `??`.
  return html`<div class="dsh-kpis k4">
    ${statusTiles(figures, n.open > manyOpen ? 'bad' : 'warn')}
    ${kpiTile(translate('Фото'), p.photos || items.length, note, 'acc')}
  </div>`;
}

/** What the site reports to a schedule of the same vendor. */
function scheduleLine(context: ScreenContext): Markup | false {
  const { p, bim, phone } = context;
  // Returning false leaves the line out of the platform when the schedule comes from another
  // vendor.
  if (productOf(context, 'ksp').T.vendor !== topVendor) return false;
  const today = formatsOf(context).date(p.month);
  // A storey counts once half of it stands; `phone.floors` never says 0.
  const stands = roundHalfUp(bim.frame * p.totalFloors) > 0;
  return html`<div class="x-fact">${
    stands
      ? translateMarkup('График: этажей стоит <b>{0} из {1}</b>, {2}', [phone.floors, p.totalFloors, today])
      : translate('График: этажей пока нет, {0}', [today])
  }</div>`;
}

const mostPlanChips = 6;

function floorPlan(floor: number, remarks: readonly PhotoItem[], figures: MonitoringFigures, flats: number): Markup {
  // Flats are numbered through the house from floor 1: with 4 flats a floor, floor 3 has 8 before
  // it and shows 9 to 12.
  const before = (floor - 1) * flats;
  // There is no chip for all floors, because a plan shows exactly one. The selected floor is the
  // one drawn, even if it came from the latest remark and not from the filter.
  const chips = chipRow(
    'floor',
    floorsOf(figures.items)
      .slice(0, mostPlanChips)
      .map((fl): Chip => [fl, fl === belowGround ? '−1' : fl]),
    floor,
  );
  // Below ground there are no flats to number or to place pins by. The chips stay, so that one can
  // go back to another floor.
  if (floor === belowGround) {
    return html`<div class="x-plan"><div class="x-planh"><b>${floorName(floor)}</b>${chips}</div></div>`;
  }
  const pin = ({ id, d, kv, st, x, y }: PhotoItem, i: number) => {
    // The flat's place on this floor, from 0: flat 11 with 8 before it gives column 2. The clamp
    // keeps a number from another floor inside the drawing.
    const column = clamp(kv - before - 1, 0, flats - 1);
    // For x from 0 up, the pin sits between 0.2 and 0.8 of its column, so it doesn't slip over a
    // neighbour. Column 2 of 4 with x = 0.3 gives 2.5 × 100 / 4 = 62.5%.
    const left = ((column + 0.2 + (x % 0.6)) * 100) / flats;
    // Pins count from the start of the list. The badges in `platform` count down to match, so both
    // must use the same list.
    return html`<span class="pin ${st}" data-key="${id}" title="${translate(d)}" style="left:${toTenths(left)}%;top:${toTenths(8 + 52 * y)}px">${i + 1}</span>`;
  };
  return html`<div class="x-plan">
    <div class="x-planh">${translateMarkup('<b>План {0} этажа</b>{1}', [floor, chips])}</div>
    <div class="x-floor" data-key="${floor}">
      <div class="x-flats">${Array.from({ length: flats }, (_, i) => html`<span>${translate('кв. {0}', [before + i + 1])}</span>`)}</div>
      <div class="x-cor">${translate('коридор')}</div>
      ${remarks.map(pin)}
    </div>
  </div>`;
}

const shownMonths = 12;

function monthlyBars({ items }: MonitoringFigures, context: ScreenContext): Markup {
  const { month } = context.p;
  // At month 20 the window starts at 9 and holds 12 bars; at month 5 it starts at 0 and holds 6.
  // The current month is included.
  const first = Math.max(0, month - shownMonths + 1);
  const months = Array.from({ length: month - first + 1 }, (_, i) => {
    // Counts remarks of every floor: the floor filter doesn't touch the bars.
    const own = items.filter(({ m }) => m === first + i);
    return { m: first + i, count: own.length, hasOpen: own.some(({ st }) => st === 'open') };
  });
  // The tallest bar is the full height, and 3 remarks beside a top of 4 reach 75%. The 1 prevents
  // a division by zero when no month has remarks.
  const top = Math.max(1, ...months.map(({ count }) => count));
  return html`<div>
    <div class="f3-h">${translate('Замечания по месяцам')}</div>
    <div class="x-tl">${months.map(
      ({ m, count, hasOpen }) =>
        html`<div data-key="${m}" title="${formatsOf(context).date(m)}: ${count}"><i class="${hasOpen && 'o'}" style="height:${toTenths((count / top) * 100)}%"></i><small>${m}</small></div>`,
    )}</div>
  </div>`;
}

function advice({ feats, n, isOffline }: MonitoringFigures): Markup {
  // A lost connection comes before the counts: whatever the number of open remarks, the advice is
  // then about the connection.
  if (isOffline) {
    const text = feats.has('offline')
      ? translate('На площадке нет связи. Фото ждут в телефоне и уйдут сами, как только она появится.')
      : translate('На площадке нет связи, пока не готов фундамент. Что там сейчас, узнаете потом.');
    return hintBox(text, 'warn');
  }
  // Four open remarks are still fine, five bring the warning. The open tile changes at the same
  // limit, so tile and advice agree.
  if (n.open <= manyOpen) return hintBox(translate('Всё в порядке: площадка успевает за замечаниями.'), 'good');
  return hintBox(
    translate('Открытых замечаний: {0}. Закройте их до отделки, потом придётся вскрывать.', [n.open]),
    'warn',
  );
}

const mostRows = 6;

function platform(figures: MonitoringFigures, context: ScreenContext): Markup {
  const { name, feats, items } = figures;
  const hasPlan = feats.has('defects_on_plan');
  // Without a usable filter the plan opens on the floor of the last remark. The floor is undefined
  // only when there are no remarks, and then no plan is drawn.
  const floor = chosenFloor(figures) ?? items.at(-1)?.fl;
  const listed = hasPlan ? items.filter(({ fl }) => fl === floor) : items;
  // Rows run backwards, so the number does too: with 9 remarks the first row gets 9 and the sixth
  // gets 4, the same as their pins. Without a plan there are no pins to match and the id is shown.
  const badge = ({ id, st }: PhotoItem, row: number) =>
    html`<span class="pnum ${st}">${hasPlan ? listed.length - row : id}</span>`;
  const subtitle = translate('{0} · замечания с фото{1}{2}', [
    complexName(context),
    feats.has('video') ? translate(' и видео') : '',
    hasPlan ? translate(', на плане') : '',
  ]);
  // The plan gets the whole list of the floor, the rows only its last six. Older remarks therefore
  // keep a pin without having a row.
  return html`<div class="dsh s4">
    ${platformHeader(name, subtitle, [versionLabel(context, 'mobile'), connection(figures, context)])}
    ${newVersionBanner(context, 'mobile')}
    ${fourTiles(figures, context)}
    ${scheduleLine(context)}
    ${hasPlan && floor !== undefined && floorPlan(floor, listed, figures, context.phone.flatsPerFloor)}
    ${monthlyBars(figures, context)}
    <div>${listed
      .slice(-mostRows)
      .reverse()
      .map((item, row) => remarkRow(item, 40, figures, context, badge(item, row)))}${
      listed.length === 0 &&
      html`<div class="dsh-none">${translate('Замечаний пока нет: стройконтроль ещё не обходил этажи')}</div>`
    }${restNote(listed.length, mostRows)}</div>
    ${advice(figures)}
  </div>`;
}

/** What supervision has found, as a dashboard or on the top vendor's platform. */
export const remarksView = (figures: MonitoringFigures, context: ScreenContext): Markup =>
  (figures.tier === 4 ? platform : dashboard)(figures, context);
