import { html, type Markup } from '../../../base/markup.ts';
import { clamp, roundHalfUp, toTenths } from '../../../base/numbers.ts';
import { formatInt, millions, oneDecimal, signedInt } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { renewPart } from '../../common/areas.ts';
import { session } from '../../common/session.ts';
import { toneOf } from '../../common/widgets/profit-text.ts';
import { designerName } from './builders-step.ts';
import { constructionCost, type Estimate, estimatePlan } from './estimate.ts';
import { expectedLoan, expectedProfit, expectedValue } from './risk.ts';
import { preparationSteps } from './steps.ts';

interface BudgetRow {
  label: string;
  amount: number;
  color: string;
}

/** What the total is made of: all of it, so that the bill adds up. */
export function budgetRows(estimate: Estimate): BudgetRow[] {
  const { player, plan } = session.round;
  const { des, toolCost, staff, regFine } = estimate;
  const rows: (BudgetRow | false)[] = [
    { label: translate('Участок'), amount: player?.plotPrice ?? 0, color: 'var(--muted)' },
    { label: designerName(plan?.designer ?? 'mid'), amount: des, color: 'var(--metro)' },
    (toolCost > 0 || preparationSteps().includes(3)) && {
      label: translate('Софт'),
      amount: toolCost,
      color: 'var(--violet)',
    },
    { label: translate('Стройка'), amount: constructionCost(estimate), color: 'var(--ink)' },
    staff > 0 && { label: translate('Команда'), amount: staff, color: 'var(--park)' },
    regFine > 0 && { label: translate('Штрафы по нормам'), amount: regFine, color: 'var(--bad)' },
  ];
  return rows.filter((row) => row !== false);
}

/** Room to the right of whatever reaches furthest. */
const scaleMargin = 1.02;

/** A sum on the scale of the budget. Its label turns to the side where there is room. */
const mark = (name: string, share: number, label: string): Markup =>
  html`<i class="mark ${name}${share > 50 && ' far'}" style="left: ${toTenths(share)}%"><span>${label}</span></i>`;

/** All costs in a row, with what the company has itself and what the flats should bring. */
function budgetBar(estimate: Estimate): Markup {
  const { total } = estimate;
  const value = expectedValue(estimate);
  const own = session.round.mods?.ownFunds ?? 0;
  const scale = Math.max(total, value) * scaleMargin;
  const share = (amount: number) => clamp((amount / scale) * 100, 0, 100);
  const segments = budgetRows(estimate).map(({ label, amount, color }) =>
    translateMarkup('<span style="width:{0}%;background:{1}" title="{2}: {3} млн Ŧ"></span>', [
      toTenths(share(amount)),
      color,
      label,
      formatInt(amount),
    ]),
  );
  return html`<div class="bb-track">${segments}</div>
    ${mark('own', Math.min(99, share(own)), translate('свои деньги {0}', [millions(own)]))}
    ${mark('val', Math.min(99.5, share(value)), translate('дом продастся за {0}', [millions(value)]))}`;
}

function profitFigure(estimate: Estimate): Markup {
  const profit = expectedProfit(estimate);
  return html`<b class="num ${toneOf(profit)}">${signedInt(profit)}</b>`;
}

/** What a forecast knows beyond the plan, so that the figures above the profit lead to it. */
function luckRow(value: number, total: number, profit: number): Markup {
  const luck = roundHalfUp(profit) - (roundHalfUp(value) - roundHalfUp(total));
  return html`<p>${translate('Проценты и сюрпризы')}<b class="num">${signedInt(luck)}</b></p>`;
}

function budgetList(estimate: Estimate): Markup {
  const value = expectedValue(estimate);
  return html`${budgetRows(estimate).map(
    ({ label, amount, color }) =>
      html`<p><i style="background: ${color}"></i>${label}<b class="num">${formatInt(amount)}</b></p>`,
  )}
    <p class="sum">${translate('Всего')}<b class="num">${millions(estimate.total)}</b></p>
    <p>${translate('Кредит под {0}%', [oneDecimal(estimate.rate * 100)])}<b class="num">${formatInt(expectedLoan(estimate))}</b></p>
    <p>${translate('Дом продастся за')}<b class="num">${formatInt(value)}</b></p>
    ${luckRow(value, estimate.total, expectedProfit(estimate))}
    <p class="sum">${translate('Прибыль с рисками')}${profitFigure(estimate)}</p>
    <p class="hint">${translate('Это прогноз: проценты банку и обычные сюрпризы стройки уже вычтены.')}</p>`;
}

/** What the house costs, who pays for it and what should be left. */
export function drawBudget(): void {
  const estimate = estimatePlan();
  renewPart('budgetbar', budgetBar(estimate));
  renewPart('budget', budgetList(estimate));
  // Only on small windows, where the rest is above.
  renewPart(
    'minimargin',
    translateMarkup('Прибыль {0} при затратах {1}', [profitFigure(estimate), millions(estimate.total)]),
  );
}
