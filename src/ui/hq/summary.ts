/*
 * Turns the career into a grid of labelled figures. Each cell function reads the world and gives
 * one cell, or false where there is nothing to show yet. The cells are then drawn in the order of
 * one list. The first drawing and the later refresh both go through cellsOf, so they can't differ
 * in what they show.
 */
import { ownRow } from '../../base/lookup.ts';
import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { renew } from '../../base/renew.ts';
import { formatInt, millions, oneDecimal } from '../../i18n/formats.ts';
import { withSmallInitial } from '../../i18n/initials.ts';
import { translate, translateMarkup } from '../../i18n/translate.ts';
import { CFG } from '../../sim/rules.ts';
import { levelProgress } from '../../world/company/levels.ts';
import { officeRow } from '../../world/company/office.ts';
import { monthlyStaffCost } from '../../world/company/payroll.ts';
import { playerEconomyContext } from '../../world/economy/building-terms.ts';
import { currentPhase, yearsElapsed } from '../../world/economy/indices.ts';
import type { World } from '../../world/records/world.ts';
import { pendingTailSales } from '../../world/releases/unsold-flats.ts';
import { gameConstants, inflationRates, marketPhases } from '../../world/tables/economy.ts';
import { topCompanyLevel } from '../../world/tables/unlock-levels.ts';
import { buildUnderway, currentProject, freeCapital } from '../common/player-company.ts';
import { session } from '../common/session.ts';

/**
 * One field of the grid. Where share, title or isWord is missing, the bar, the tooltip or the
 * class for words is left out.
 */
interface Cell {
  label: string;
  figure: Markup | string;
  note: Markup | string;
  /** What grows is shown as lit windows as well, from 0 to 1. */
  share?: number;
  title?: string;
  /** A word in place of a number. */
  isWord?: boolean;
}

/**
 * From a share to whole per cent: 0.347 becomes 35.
 */
const percent = (share: number): number => roundHalfUp(share * 100);

/**
 * The order matters: a building under way is asked about first, and only then a project of any
 * kind. The last note is for a company with no project at all.
 */
function capitalNote(): string {
  if (buildUnderway()) return translate('без этого дома');
  return currentProject() ? translate('осталось после участка') : translate('свои деньги на проект');
}

const capital = ({ player }: World): Cell => ({
  label: translate('Капитал'),
  figure: html`<span class="till">${formatInt(freeCapital(player))}</span><small>${translate(' млн Ŧ').trim()}</small>`,
  note: capitalNote(),
});

/**
 * The bar takes reputation on a scale to 100, so 62 fills it to 0.62. A reputation exactly at
 * metroRep already counts as open.
 */
function reputation({ player: { rep } }: World): Cell {
  const { metroRep } = gameConstants;
  return {
    label: translate('Репутация'),
    figure: formatInt(rep),
    share: rep / 100,
    note: rep < metroRep ? translate('участки у метро: с {0}', [metroRep]) : translate('метро открыто'),
  };
}

/**
 * Left out until the player's history has its first entry. Points are rounded down, so 12.9 shows
 * as 12 and no point appears before it is complete.
 */
const research = ({ player }: World): Cell | false =>
  player.history.length > 0 && {
    label: translate('Очки исследований'),
    figure: formatInt(Math.floor(player.rp)),
    note: translate('копятся на стройке'),
  };

const sign = (icon: string): Markup => html`<span class="ic">${icon}</span>`;

function market(world: World): Cell {
  const { icon, name, tip } = currentPhase(world);
  const cycle = world.marketCycle;
  // Without a known next phase, the note falls back to the tip of the current one, and the months
  // left aren't used.
  const coming = ownRow(marketPhases, cycle?.next);
  // Never below one month: a change due in month 30 is 2 months away in month 28, and still 1 away
  // in month 30 itself.
  const left = Math.max(1, (cycle?.until ?? 0) - world.month);
  return {
    label: translate('Рынок'),
    figure: html`${sign(icon)} ${translate(name)}`,
    isWord: true,
    note: coming
      ? translateMarkup('через {0} мес.: {1} {2}', [left, sign(coming.icon), withSmallInitial(translate(coming.name))])
      : translate(tip),
    title: translate('Цены и ставка, с которыми начнётся следующий проект'),
  };
}

/** What a year has added to prices, for as long as the career has lasted. */
function sinceTheStart(world: World): Cell | false {
  // The order of this array is that of the placeholders: land is {0}, build {1}, value {2} and
  // wage {3}. Figure and note get the same array and each picks its own numbers.
  const { land, build, value, wage } = inflationRates;
  // Growth is simple, not compound: a rate of 0.05 gives 15 per cent after 3 years.
  const growth = [land, build, value, wage].map((rate) => roundHalfUp(100 * rate * yearsElapsed(world)));
  return (
    world.month >= 12 && {
      label: translate('Рынок к старту'),
      figure: translate('земля +{0}%', growth),
      isWord: true,
      note: translate('стройка +{1}%, квартиры +{2}%, зарплаты +{3}%', growth),
      title: translate(
        'Насколько всё подорожало с первого месяца карьеры. Участок сохраняет цену того дня, когда его выставили на торги.',
      ),
    }
  );
}

/**
 * Where the player's terms name no rate, the base rate stands in. A rate of 0.125 shows as 12.5
 * per cent, with one decimal.
 */
const loanRate = (world: World): Cell => ({
  label: translate('Ставка кредита'),
  figure: translate('{0}%', [oneDecimal((playerEconomyContext(world).rate ?? CFG.baseRate) * 100)]),
  note: translate('базовая {0}%', [percent(CFG.baseRate)]),
});

/**
 * Once nothing is left to come in, the cell disappears from the grid.
 */
function tailSales({ player }: World): Cell | false {
  const left = pendingTailSales(player);
  return (
    left > 0 && {
      label: translate('Продажи сданных ЖК'),
      figure: millions(left),
      note: translate('придут по мере продаж'),
    }
  );
}

/**
 * The values of the note are keyed by number because its text begins at {1}, not at {0}.
 */
const team = ({ player }: World): Cell => ({
  label: translate('Команда'),
  figure: translate('{0} чел.', [player.staff.length]),
  note: translate('{1}, {2} млн Ŧ/мес', {
    1: translate(officeRow(player).name),
    2: oneDecimal(monthlyStaffCost(player)),
  }),
});

/**
 * At the top level there is no next threshold to name, so other words replace the count of
 * experience.
 */
function level(world: World): Cell {
  const { lv, xp, next, pct } = levelProgress(world);
  return {
    label: translate('Уровень компании'),
    figure: html`${lv} <small>${translate('из {1}', { 1: topCompanyLevel })}</small>`,
    share: pct,
    note:
      lv === topCompanyLevel ? translate('выше некуда') : translate('опыт {0} / {1}', [formatInt(xp), formatInt(next)]),
  };
}

/**
 * The order here is the order on the page. A new figure needs only a function that takes the world
 * and returns a cell or false, and a place in this list.
 */
const cells = [capital, reputation, research, market, sinceTheStart, loanRate, tailSales, team, level];

/**
 * The share is compared with undefined and not just tested, so that a share of 0 still draws its
 * empty bar.
 */
const cellMarkup = ({ label, figure, note, share, title, isWord }: Cell): Markup =>
  html`<div ${title && html`title="${title}"`}>
    <span class="label">${label}</span>
    <b class="num ${isWord && 'txt'}">${figure}</b>
    ${share !== undefined && html`<span class="xpbar"><i style="width: ${percent(share)}%"></i></span>`}
    <small class="muted">${note}</small>
  </div>`;

/**
 * A cell that is false becomes an empty array, which flatMap drops, so absent figures leave no
 * gap.
 */
const cellsOf = (world: World): Markup => html`${cells.flatMap((cell) => cell(world) || []).map(cellMarkup)}`;

/** The company in nine figures, or as many as there are yet. */
export function summaryGrid(): Markup {
  // Without a career, the result is empty markup and not an empty grid, so refreshSummary finds
  // nothing to fill.
  const { career, headquarters } = session;
  if (!career) return html``;
  return html`<div class="sumgrid ${headquarters.summaryOpen && 'open'}" title="${translate('Компания сегодня')}">
    ${cellsOf(career)}
  </div>`;
}

/** Brings the figures up to date where they are on the page. */
export function refreshSummary(): void {
  // Only the cells are handed on. The grid's own element, with the class that tells whether it is
  // open, isn't built again here.
  const grid = document.querySelector('.sumgrid');
  if (grid && session.career) renew(grid, cellsOf(session.career));
}
