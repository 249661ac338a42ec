/*
 * Puts the whole plan on one page: rows for each decision, then deadline, loan and profit, then
 * warnings and the last settings. summaryStepBody makes one estimate and asks for one forecast,
 * and hands them to the cells. Where a forecast exists, its middle outcome takes precedence;
 * without one the cells fall back to the estimate and the deadline warnings stay away. Rows with
 * data-step lead back to their step, and the focus and price buttons change the plan, through the
 * press handler of the preparation screen.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { formatInt, oneDecimal, signedInt, signedMillions, withSign } from '../../../i18n/formats.ts';
import { withSmallInitial } from '../../../i18n/initials.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import { focusModes } from '../../../sim/focus-modes.ts';
import { contractorName } from '../../../sim/project/contractors.ts';
import { facadeOptions, shapeOptions } from '../../../sim/project/design-options.ts';
import { basePricePerM2, priceResponse } from '../../../sim/project/flat-price.ts';
import type { Plan } from '../../../sim/records/plan.ts';
import type { RiskForecast } from '../../../sim/records/project.ts';
import { CFG, priceSteps } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { softwareSlots } from '../../../sim/software/products.ts';
import { currentPhase } from '../../../world/economy/indices.ts';
import type { World } from '../../../world/records/world.ts';
import { chooseGoal, goalBeforeStop, goalReward } from '../../../world/releases/goals.ts';
import { careerMonths } from '../../../world/tables/economy.ts';
import { companyTier } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { focusChips } from '../../common/widgets/focus-chips.ts';
import { toneOf } from '../../common/widgets/profit-text.ts';
import { designerName } from './builders-step.ts';
import { constructionCost, currentDeadline, type Estimate, estimatePlan } from './estimate.ts';
import { expectedLoan, expectedProfit, riskForecast } from './risk.ts';
import { signedPercent } from './signed-percent.ts';
import { regulationsLine } from './software-step.ts';
import { preparationSteps, type Step } from './steps.ts';

/** One line of the plan. Where it comes from a step, a press leads back there. */
function row(step: Step | undefined, content: Markup): Markup {
  // The comparison with undefined is needed because the first step is number 0, which a plain
  // truth test would take for no step. A step that is closed at present gives a row without a
  // button, so no press can lead to it.
  return step !== undefined && preparationSteps().includes(step)
    ? html`<li><button type="button" class="sumrow" data-step="${step}">${content}</button></li>`
    : html`<li><div class="sumrow">${content}</div></li>`;
}

const labelled = (label: string, text: string): Markup => html`<span>${label}</span><span>${text}</span>`;

/**
 * The default covers a style or shape that ownRow doesn't find: the text then has an empty place
 * instead of failing.
 */
const smallName = (name = ''): string => withSmallInitial(translate(name));

function houseText({ cls, floors, style, arch }: Plan, { PP, area }: Estimate): string {
  // A single building adds nothing to the text; two add " × 2 корпуса" right after the number of
  // floors.
  const queues = PP.N > 1 ? translate(' × {0}', [plural(PP.N, 'корпус', 'корпуса', 'корпусов')]) : '';
  return translate('{0}, {1}, {2}, {3} эт.{4}, {5} м²', [
    cls === 'business' ? translate('бизнес') : translate('комфорт'),
    smallName(ownRow(facadeOptions, style)?.name),
    smallName(ownRow(shapeOptions, arch)?.name),
    floors,
    queues,
    formatInt(area),
  ]);
}

function softwareText({ tools }: Plan, { toolCost }: Estimate): string {
  // What counts as paid is judged by the catalogue cost, not by the fee of this company, so a
  // product with a discount is still named.
  const paid = softwareSlots.map((slot) => productRow(slot, tools[slot])).filter(({ cost }) => cost > 0);
  if (paid.length === 0) return translate('только бесплатный');
  const names = joinNames(paid.map(({ name }) => translate(name)));
  // The sum comes from the estimate and can be 0 although paid products are listed; then the names
  // stand alone.
  return toolCost > 0 ? translate('{0}, всего {1} млн Ŧ', [names, formatInt(toolCost)]) : names;
}

/** What the company and the world bring into the plan. */
function careerRows(world: World, { PP, staff }: Estimate): Markup {
  const { mods = {} } = session.round;
  const phase = currentPhase(world);
  // One deviation is enough: a market phase that moves only the rate or only the flat prices still
  // gets its row.
  const isUnusual = phase.rate !== 0 || phase.value !== 0;
  // The planned house has only a number of queues and no list of phases, so an object with just
  // that length is passed on.
  const goal = chooseGoal(world, { phases: { length: PP.N } });
  // These rows have no step, so they can't be pressed. The norms get a row only when the list
  // isn't empty, which keeps the message that all norms are met away from a company that has none
  // to meet.
  return html`${row(
    undefined,
    translateMarkup('<span>Команда</span><span>{0} чел., зарплаты и аренда ≈{1} млн Ŧ за проект</span>', [
      world.player.staff.length,
      formatInt(staff),
    ]),
  )}${
    mods.regs &&
    mods.regs.list.length > 0 &&
    row(undefined, translateMarkup('<span>Нормы</span><span>{0}</span>', [regulationsLine(mods)]))
  }${
    isUnusual &&
    row(
      undefined,
      translateMarkup(
        '<span>Рынок</span><span><span class="ic">{0}</span> {1}: ставка {2} п.п., квартиры {3}%</span>',
        [
          phase.icon,
          withSmallInitial(translate(phase.name)),
          withSign(phase.rate * 100, oneDecimal),
          signedInt(phase.value * 100),
        ],
      ),
    )
  }${row(
    undefined,
    translateMarkup('<span>Цель совета</span><span>{0}. Награда: репутация +{1}, очки исследований +{2}</span>', [
      goalBeforeStop(goal),
      goalReward.rep,
      goalReward.rp,
    ]),
  )}`;
}

function planRows(plan: Plan, estimate: Estimate): Markup {
  const { world } = session.round;
  // The order in both arrays follows the placeholders of the texts below: first the name, then the
  // money.
  const designer = [designerName(plan.designer), formatInt(estimate.des)];
  const contractor = [contractorName(estimate.gp), formatInt(constructionCost(estimate))];
  // The software row is left out altogether while its step is closed; row on its own would still
  // draw it, only without a link.
  return html`<ul class="summary">
    ${row(0, labelled(translate('Дом'), houseText(plan, estimate)))}
    ${row(2, labelled(translate('Проектировщик'), translate('{0}, {1} млн Ŧ', designer)))}
    ${row(2, labelled(translate('Генподрядчик'), translate('{0}, стройка {1} млн Ŧ', contractor)))}
    ${preparationSteps().includes(3) && row(3, labelled(translate('Софт'), softwareText(plan, estimate)))}
    ${world && careerRows(world, estimate)}
  </ul>`;
}

/**
 * A plan without a focus is shown as balanced, and the same default marks the pressed chip.
 */
function focusField({ focus = 'balance' }: Plan): Markup {
  const current = ownRow(focusModes, focus);
  return html`<div class="field">
    <div class="field-head">${translateMarkup('<span>Упор команды</span><b>{0}</b>', [translate(current?.name ?? '')])}</div>
    ${focusChips(focus, 'data-pfocus')}
    <p class="hint">${translate('{0}. Можно менять и во время стройки.', [translate(current?.text ?? '')])}</p>
  </div>`;
}

function deadlineCell({ months }: Estimate, forecast?: RiskForecast): Markup {
  const deadline = currentDeadline();
  // The three months are the early, the middle and the late outcome. Without a forecast all three
  // are the months of the estimate, so late isn't above early and no range is shown.
  const [early, median, late] = forecast?.m ?? [months, months, months];
  // Bad if even the middle outcome misses the deadline, a warning if only the late one does. With
  // a deadline of 20, outcomes of 17, 19 and 22 give the warning. deadlineWarning uses the same
  // two comparisons, so both must change together.
  const tone = median > deadline ? 'badt' : late > deadline ? 'warnt' : '';
  const range = late > early && html`<small class="muted">${translate('обычно {0}–{1} мес.', [early, late])}</small>`;
  // The tone is used only with a forecast: the months of a bare estimate stay uncoloured.
  return translateMarkup('<span class="label">Срок с сезонами и сдачей</span><b class="num {0}">{1}</b>{2}', [
    forecast ? tone : '',
    translate('{0} из {1} мес.', [median, deadline]),
    html`${range}`,
  ]);
}

function loanCell(estimate: Estimate): Markup {
  const { rate } = estimate;
  const loan = expectedLoan(estimate);
  // The test is on the rounded loan, so 0.3 counts as no loan and the cell doesn't go on to speak
  // of interest.
  if (roundHalfUp(loan) === 0) {
    // The estimate knows what the plan lacks before any queue pays in. If it says 120 while the
    // expected loan rounds to 0, the first queues cover the gap; if it rounds to 0 as well, the
    // company's own money is enough.
    const isEnough = roundHalfUp(estimate.loan) === 0;
    return html`<span class="label">${translate('Кредит')}</span><b class="num">0</b>
      <small class="muted">${translate(isEnough ? 'своих денег хватает' : 'остальное дадут первые очереди')}</small>`;
  }
  // The rate is a yearly share, hence the division by 12: a loan of 240 at 0.15 costs 240 × 0.15 /
  // 12 = 3 a month.
  return translateMarkup(
    '<span class="label">Кредит</span><b class="num">{0} млн Ŧ</b><small class="muted">{1}%: ≈{2} млн Ŧ процентов в месяц</small>',
    [formatInt(loan), oneDecimal(rate * 100), oneDecimal((loan * rate) / 12)],
  );
}

/**
 * The profit is passed in, since it exists even without a forecast. The range needs one and takes
 * the outer two of its three outcomes; expectedProfit uses the middle one.
 */
function profitCell(profit: number, forecast?: RiskForecast): Markup {
  const figure = html`<b class="num ${toneOf(profit)}">${signedMillions(profit)}</b>`;
  const range = forecast && translate('обычно от {0} до {1}', [forecast.p[0], forecast.p[2]].map(signedInt));
  return translateMarkup('<span class="label">Прибыль с рисками</span>{0}', [
    html`${figure}${range && html`<small class="muted">${range}</small>`}`,
  ]);
}

/** What may go wrong with the deadline. Nothing without a forecast. */
function deadlineWarning(forecast?: RiskForecast): Markup | false {
  const deadline = currentDeadline();
  // Zeros stand in for a missing forecast: they don't exceed the deadline, so neither warning
  // appears.
  const [, median, late] = forecast?.m ?? [0, 0, 0];
  if (median > deadline) {
    // The remark about half the penalty is added only when the company's terms mark this house as
    // the first.
    const remark = session.round.mods?.first ? translate(' За первый дом берут половину.') : '';
    const text = translate('Скорее всего, за {0} мес. дом не сдать. Месяц просрочки стоит {1} млн Ŧ.{2}', [
      deadline,
      CFG.latePenalty,
      remark,
    ]);
    return html`<p class="badt">${text}</p>`;
  }
  // Reached only when the middle outcome keeps the deadline, so the two warnings can't appear
  // together. With a deadline of 20 and a late outcome of 22 this one is shown; at 20 exactly
  // there is none.
  return (
    late > deadline &&
    html`<p class="warnt">${translate('Запаса по сроку мало: при плохой зиме или срывах ГП можно не успеть к {0} мес.', [deadline])}</p>`
  );
}

/** A house may outlast the career. */
function lateHouseNote({ months }: Estimate, forecast?: RiskForecast): Markup | false {
  const { world } = session.round;
  // The middle outcome of the forecast if there is one, otherwise the months of the estimate, as
  // in the deadline cell.
  const finish = forecast?.m[1] ?? months;
  // Without a world there is no career to outlast. The comparison is strict: if a career had 120
  // months, a house begun in month 110 would bring the note at 11 months but not at 10.
  return (
    world !== undefined &&
    world.month + finish > careerMonths &&
    html`<p class="hint">${translate('Дом, начатый сейчас, можно достроить и после конца карьеры: итоги подведут, когда он будет сдан.')}</p>`
  );
}

/**
 * The step is a share of the market price: 0.05 is labelled as plus 5 per cent, and 0 gets a word
 * instead of a number.
 */
const stepLabel = (step: number): string =>
  step === 0 ? translate('рынок') : translate('{0}%', [signedInt(step * 100)]);

/** How far above or below the market the flats are sold. */
function priceSegmentField({ cls, price: step = 0 }: Plan): Markup {
  const { player } = session.round;
  // The step is applied to the market price of the chosen class on this plot: 200 at a step of 0.1
  // gives 220. Without a plot the field shows 0.
  const price = player?.plot ? basePricePerM2(player.plot, cls) * (1 + step) : 0;
  // A button is marked by strict equality, so the plan must hold the price as a number taken from
  // priceSteps; text or a value in between would leave all buttons unmarked. The percentages in
  // the folded hint are worked out by priceResponse for a fixed markup of 20%, whatever step is
  // chosen.
  return html`<div class="field pricefield">
    <div class="field-head">${translateMarkup('<span>Цена квартир</span><b class="num">{0} тыс. Ŧ/м²</b>', [formatInt(price)])}</div>
    <div class="seg priceseg" role="radiogroup" aria-label="${translate('Цена квартир')}">${priceSteps.map(
      (one) =>
        html`<button type="button" role="radio" aria-checked="${String(one === step)}" data-price="${one}"
          >${stepLabel(one)}</button>`,
    )}</div>
    <p class="hint">${translate('Дорого продаётся только хороший дом (оценка 7 и выше).')}</p>
    <details class="fold">
      <summary>${translate('Как цена меняет выручку')}</summary>
      <p class="hint">${translate(
        'Наценка отпугивает часть покупателей, и чем слабее дом, тем больше их уходит. Наценка 20% при оценке 5 меняет выручку на {0}%, при оценке 8 на {1}%. Пока дом строится, цену можно менять каждый месяц: считается средняя.',
        [5, 8].map((score) => signedPercent(priceResponse(0.2, score))),
      )}</p>
    </details>
  </div>`;
}

/** The last step: the whole plan, what it will probably come to, and what could still be changed. */
export function summaryStepBody(): Markup {
  const { plan, world } = session.round;
  if (!plan) return html``;
  const estimate = estimatePlan();
  const forecast = riskForecast();
  // expectedProfit asks for the forecast itself. The plan hasn't changed since the line above, so
  // it gets the kept result and no trial houses are built again.
  const profit = expectedProfit(estimate);
  // At tier 0 both the focus and the price are hidden. The price also needs a world, so a single
  // round doesn't show it at any tier.
  const isWhole = companyTier() > 0;
  // The closing warning about a loss tests the rounded profit, so a loss of 0.4 brings none.
  return html`<h2>${translate('План целиком')}</h2>
    ${planRows(plan, estimate)}
    ${isWhole && focusField(plan)}
    <div class="sumgrid keep">
      <div>${deadlineCell(estimate, forecast)}</div>
      <div>${loanCell(estimate)}</div>
      <div>${profitCell(profit, forecast)}</div>
    </div>
    ${deadlineWarning(forecast)}${lateHouseNote(estimate, forecast)}
    ${world && isWhole && priceSegmentField(plan)}
    ${
      roundHalfUp(profit) < 0 &&
      html`<p class="badt">${translate('Проект в минусе ещё на бумаге. Попробуйте комфорт-класс или меньше этажей.')}</p>`
    }`;
}
