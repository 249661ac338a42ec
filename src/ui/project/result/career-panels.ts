/*
 * Renders two panels of the result as markup: the settlement of the house with its money and
 * reputation, and the company with the button that leads on. The settlement panel works out one
 * account and hands it to its cells and lines, so that each figure of the money comes from the
 * same rounding. The small helpers return a piece of markup, or false where a line has nothing to
 * say. Everything is read from the house, the settlement and the world, and nothing here changes
 * them.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../../base/numbers.ts';
import { dateLabel, decimalComma, formatInt, formatNumber, signedInt, signedMillions } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { Settlement } from '../../../world/records/company.ts';
import type { World } from '../../../world/records/world.ts';
import { goalBeforeStop, goalReward } from '../../../world/releases/goals.ts';
import { lastFlatsFactor } from '../../../world/releases/unsold-flats.ts';
import { shortCompanyName } from '../../common/player-company.ts';
import { toneOf } from '../../common/widgets/profit-text.ts';
import { type Account, accountOf } from './account.ts';

/** Below this amount, in millions, nothing is worth selling later. */
const nothingUnsold = 1;

/** Revenue − cost = profit. */
function sumLine({ value = 0, profit = 0 }: Project): Markup {
  // Both are rounded before the cost is taken as their difference, so the three numbers add up as
  // shown. A value of 100.4 and a profit of 20.6 give 100 − 79 = 21; rounding the true cost of
  // 79.8 by itself would show 80 and break the sum.
  const [revenue, gain] = [roundHalfUp(value), roundHalfUp(profit)];
  return html`<div class="sumline">
    <span><small>${translate('Выручка')}</small><b>${formatInt(revenue)}</b></span>
    <i>−</i>
    <span><small>${translate('Расходы')}</small><b>${formatInt(revenue - gain)}</b></span>
    <i>=</i>
    <span class="profit"><small>${translate('Прибыль, млн Ŧ')}</small><b class="${toneOf(gain)}">${signedInt(gain)}</b></span>
  </div>`;
}

const accountCell = ({ now, before }: Account): Markup =>
  html`<div>${translateMarkup(
    '<span class="label">На счёт сейчас</span><b class="num">{0} млн Ŧ</b><small class="muted">было {1}</small>',
    [formatInt(now), formatInt(before)],
  )}</div>`;

/**
 * The amount shown is the balance of the rounded account, not the rounded tail, and the two can
 * differ slightly. With 100 in cash, a profit of 20.6 and a tail of 10.3 the account had 90
 * before, so 90 + 21 − 100 leaves 11 to come.
 */
function unsoldCell({ unsold }: Account, { tail, tailMonths }: Settlement, { score = 5 }: Project): Markup {
  // Goes by the exact tail: at one million or less the cell says that all is sold, whatever the
  // rounded balance is.
  const isLeft = tail > nothingUnsold;
  // A factor of 0.93 makes a discount of 7%. One that rounds to nothing gets the shorter text,
  // without a word on cheaper flats.
  const discount = roundHalfUp((1 - lastFlatsFactor(score)) * 100);
  const terms =
    discount > 0
      ? translate('придут за {0} мес., последние квартиры уйдут на {1}% дешевле', [tailMonths, discount])
      : translate('придут за {0} мес.', [tailMonths]);
  return html`<div>
    <span class="label">${translate('Ещё придёт за квартиры')}</span>
    <b class="num">${isLeft ? signedMillions(unsold) : '0'}</b>
    <small class="muted">${isLeft ? terms : translate('всё продано')}</small>
  </div>`;
}

function deadlineCell(house: Project): Markup {
  const { month, overdue = 0 } = house;
  // Rounded for display only. Colour and caption follow the overdue months and don't compare the
  // month with this number.
  const allowed = roundHalfUp(deadline(house));
  return html`<div>
    <span class="label">${translate('Срок')}</span>
    <b class="num ${overdue > 0 ? 'badt' : 'goodt'}">${month} <small>${translate('из {1} мес.', { 1: allowed })}</small></b>
    <small class="muted">${overdue > 0 ? translate('срыв {0} мес.', [overdue]) : translate('успели')}</small>
  </div>`;
}

/**
 * The change is a fraction: 0.05 reads as +5%. One that rounds to zero, such as 0.004, gives false
 * and so no line. The text names the score {2} before the factor {1}, so the order of the
 * arguments is not the order of reading.
 */
function priceLine({ priceKEff = 0, priceRev = 1, score = 0 }: Project): Markup | false {
  const percent = roundHalfUp(priceKEff * 100);
  return (
    percent !== 0 &&
    html`<li>${translate('Цена квартир {0}%. При характеристиках {2} из 10 это дало ×{1} к выручке.', [
      signedInt(percent),
      decimalComma(toHundredths(priceRev)),
      decimalComma(score),
    ])}</li>`
  );
}

/**
 * The score is added only to a goal that is about the score; other goals stand with their own
 * text.
 */
function goalLine({ score = 0 }: Project, { goal, goalOk }: Settlement, isOver: boolean): Markup {
  // The board goes by the stats, not by the score of the press.
  const reached = goal.kind === 'score' ? translate(' (вышло {0})', [decimalComma(score)]) : '';
  if (goalOk) {
    const reward = translate(': репутация +{0}, очки +{1}', [goalReward.rep, goalReward.rp]);
    return html`<li class="goodt">${translate('🎯 Цель совета выполнена')} · ${goal.text}${reached}${reward}</li>`;
  }
  // After the end of a career there is no next project, so the promise of a new goal is left out.
  const comfort = isOver ? '' : translate('. Штрафа нет, в следующем проекте будет новая цель.');
  return html`<li class="muted">${translate('🎯 Цель совета не выполнена')} · ${goalBeforeStop(goal)}${reached}${comfort}</li>`;
}

/**
 * The sign is up to the caller, since it sets both tone and prefix: a repaid loan has to come in
 * negated.
 */
const amountLine = (text: string, amount: number): Markup =>
  html`<li>${text}<b class="num ${toneOf(amount)}">${signedMillions(amount)}</b></li>`;

const pointsLine = ([label, points]: Settlement['repParts'][number]): Markup =>
  html`<li>${label}<b class="num ${toneOf(points)}">${signedInt(points)}</b></li>`;

/**
 * Decides only when the hint appears. Nothing here limits the reputation itself.
 */
const highestReputation = 100;

/** What the house has brought the company: money, and a name. */
export function settlementPanel(house: Project, settlement: Settlement, { player }: World): Markup {
  // The heading writes the sign of the change apart from its absolute amount, so no change at all
  // reads as +0. The hint on the first house needs both the soft settlement and at least one
  // negative mark; without such a mark there was nothing to halve.
  const { rd, repParts, soft } = settlement;
  const account = accountOf(house, settlement);
  return html`<section class="panel settle">
    <h2>${house.jk}</h2>
    ${sumLine(house)}
    <div class="sumgrid keep">${accountCell(account)}${unsoldCell(account, settlement, house)}${deadlineCell(house)}</div>
    <ul class="parts">
      ${account.earlier > 0 && amountLine(translate('Продажи прошлых домов за время стройки'), account.earlier)}
      ${account.repaid > 0 && amountLine(translate('Вернули по экстренному кредиту'), -account.repaid)}
      ${priceLine(house)}${goalLine(house, settlement, player.over)}
    </ul>
    <h3>${translateMarkup('<span class="label">Репутация</span><b class="num {0}">{1} ({2}{3})</b>', [
      toneOf(rd),
      formatInt(player.rep),
      rd < 0 ? '−' : '+',
      formatInt(Math.abs(rd)),
    ])}</h3>
    <ul class="parts">${repParts.map(pointsLine)}</ul>
    ${player.rep >= highestReputation && html`<p class="hint">${translate('Выше {0} репутация не растёт.', [highestReputation])}</p>`}
    ${soft && repParts.some(([, points]) => points < 0) && html`<p class="hint">${translate('Первый дом прощают: плохие отметки стоили вполовину меньше.')}</p>`}
  </section>`;
}

/** Where the button at the end of the result leads. */
export const nextCaption = ({ player }: World): string =>
  player.over && !player.bankrupt ? translate('К итогам карьеры') : translate('В штаб');

/** The company after the house, and the way back to it. Its money and its name stand with what has changed them. */
export function companyPanel({ rec, rpGain }: Settlement, world: World): Markup {
  // Research points are rounded down, so 12.9 shows as 12 and a point counts only once it is
  // whole. A missing rescue debt counts as zero, which drops the sentence about it.
  const { player, month } = world;
  const { rescueDebt = 0 } = player;
  return html`<section class="panel next">
    <div class="sumgrid keep">
      <div>
        <span class="label">${shortCompanyName(player)}</span>
        <b class="num">${formatNumber(rec.score, 1)} <small>/ 10</small></b>
        <small class="muted">${translate('оценка дома')}</small>
      </div>
      <div>
        <span class="label">${translate('Очки исследований')}</span>
        <b class="num">${formatInt(Math.floor(player.rp))} <small class="goodt">${signedInt(rpGain)}</small></b>
        <small class="muted">${translate('тратят в штабе')}</small>
      </div>
    </div>
    <button type="button" data-next>${nextCaption(world)} →</button>
    <p>${dateLabel(month)} · ${rescueDebt > 0 && html`${translate('Долг по экстренному кредиту: {0} млн Ŧ, гасится из прибыли.', [formatInt(rescueDebt)])} `}${translateMarkup(
      '<span class="muted" style="font-size:.85rem">Разбор ниже: деньги, отзывы, характеристики, советы.</span>',
    )}</p>
  </section>`;
}
