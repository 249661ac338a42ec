/*
 * Lays out the step in which the house itself is chosen, and keeps its slider and one late line up
 * to date. The markup is made from the round's plan and a single estimate. Two things happen only
 * once it is in the page: `drawOutlook` fills the place left on the business card, and
 * `wireHouseStep` finds the slider and attaches its handlers. Dragging writes the floors straight
 * into the plan and renews just the heading, the fill and the ticks, while the full redraw is left
 * to the caller's function on release.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { renew } from '../../../base/renew.ts';
import { decimalComma, formatInt, oneDecimal } from '../../../i18n/formats.ts';
import { withCapital } from '../../../i18n/initials.ts';
import { joinSentences } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { billOfMaterials } from '../../../sim/project/design.ts';
import type { HouseClass, Plan } from '../../../sim/records/plan.ts';
import { CFG, designers } from '../../../sim/rules.ts';
import { afterPaint } from '../../common/after-paint.ts';
import { companyTier } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { floorOptions } from './allowed-design.ts';
import { optionField } from './design-field.ts';
import { currentDeadline, type Estimate, estimatePlan } from './estimate.ts';
import { optionCard, optionGrid } from './option-cards.ts';
import { queueBlock, queueLimit } from './queues-field.ts';
import { profitInClass, riskForecast } from './risk.ts';

/**
 * The table is in millions for a square metre and the label in thousands, so 0.09 is shown as 90.
 */
const classPrice = (cls: HouseClass): string =>
  translate('стройка {0} тыс. Ŧ/м²', [formatInt(CFG.buildCostM2[cls] * 1000)]);

/** Says what the forecast will show as soon as the card of the business class is chosen. */
export function businessOutlook(): Markup {
  const profit = profitInClass('business');
  // Comfort is the yardstick, not zero: a business house that earns 50 where comfort would earn 60
  // still gets the warning.
  if (profit < profitInClass('comfort')) {
    return translateMarkup('<em class="warnt">В этой локации окупается хуже</em>');
  }
  // Where business does no worse than comfort but earns nothing, as with −10 against −20, neither
  // sentence would be true and none is shown.
  return html`${profit > 0 && translate('В этой локации окупается.')}`;
}

function showOutlook(): void {
  // The place exists only while the business card is on the page and open, so a locked card or a
  // company at tier 0 ends here quietly.
  const place = document.getElementById('outlook');
  // Whoever has just left may have another round by then.
  if (place && session.round.plan) renew(place, businessOutlook());
}

/**
 * Fills the last line of that card. It takes a forecast of its own, as long as everything else about a press: a line
 * that stands already follows once the new figures are on the screen.
 */
export function drawOutlook(): void {
  // `:empty` matches only an element without any child, even a space, so the span on the business
  // card must stay written with nothing between its tags. Where there is no such span, the second
  // branch runs and finds nothing to fill.
  if (document.querySelector('#outlook:empty')) showOutlook();
  else afterPaint(showOutlook);
}

function businessCard(plan: Plan): Markup {
  const { mods } = session.round;
  const label = withCapital(translate('бизнес'));
  // Only an explicit false locks the class; with no modifiers, or none about this, the card is
  // open. The locked one is plain markup without a group or a value for `planChange`.
  if (mods?.business === false) {
    return html`<div class="opt locked" data-key="class business"
      ><span class="opt-head"><b>${label}</b><span>🔒</span></span
      ><span>${translate('Квартиры дороже, покупатели требовательнее.')}</span
      ><span>${translate('Откроется с офисом 4 уровня.')}</span></div>`;
  }
  return optionCard({
    group: 'class',
    current: plan.cls,
    value: 'business',
    label,
    price: classPrice('business'),
    lines: [
      translate('Оценка ×{0}', [decimalComma(CFG.classMult.business)]),
      translate('От вида и комфорта ждут большего.'),
      html`<span id="outlook" data-drawing="outlook"></span>`,
    ],
  });
}

function classCards(plan: Plan): Markup {
  const comfort = optionCard({
    group: 'class',
    current: plan.cls,
    value: 'comfort',
    label: withCapital(translate('комфорт')),
    price: classPrice('comfort'),
    lines: [translate('Строить дешевле, продавать проще.'), translate('Мелкие огрехи покупатели прощают.')],
  });
  return optionGrid(translate('Класс дома'), companyTier() > 0 ? [comfort, businessCard(plan)] : [comfort], 'two');
}

const floorsHead = ({ floors }: Plan, { area }: Estimate): Markup =>
  translateMarkup('<span>Этажность</span><b class="num">{0} эт. · {1} м²</b>', [floors, formatInt(area)]);

/** Where the slider stands, for its filled part. */
const floorsShare = (place: number, count: number): string => `${(100 * place) / (count - 1)}%`;

function floorsHint(estimate: Estimate): Markup {
  const { mods, player } = session.round;
  const deadline = currentDeadline();
  // The forecast's month is preferred; the estimate, which knows nothing of luck, serves where
  // there is no forecast.
  const finish = riskForecast()?.m[1] ?? estimate.months;
  const { maxFloors = 99 } = mods ?? {};
  // The second sentence is for a company that could build higher on this plot: a limit of 12 on a
  // plot for 20 floors shows it, on a plot for 12 it doesn't.
  const isHeldBack = maxFloors < (player?.plot?.maxFloors ?? 0);
  const values = [finish, deadline, oneDecimal(estimate.floorMonths)];
  // Finishing in the very month of the deadline is still in time, so 24 of 24 gives no warning and
  // 25 does.
  return html`<p class="hint${finish > deadline && ' warnt'}">${joinSentences(
    translate('Сдача через ≈{0} мес., срок {1} мес. Каждый этаж добавляет около {2} мес.', values),
    isHeldBack ? translate('Выше {0} этажей — с офисом побольше.', [maxFloors]) : '',
  )}</p>`;
}

function floorsField(plan: Plan, estimate: Estimate): Markup {
  const options = floorOptions();
  // The slider counts places in the list, not floors: with 9, 12 and 16 it runs from 0 to 2, and
  // place 1 fills it by 50%. A single option gets no slider, which also keeps `floorsShare` from
  // dividing by zero.
  const place = options.indexOf(plan.floors);
  return html`<div class="field">
    <div class="field-head" id="floorshead">${floorsHead(plan, estimate)}</div>
    ${
      options.length > 1 &&
      html`<input type="range" id="floors" min="0" max="${options.length - 1}" value="${place}"
          style="--fill: ${floorsShare(place, options.length)}" aria-label="${translate('Этажность')}"
          aria-valuetext="${plan.floors}">
        <div class="ticks num">${options.map((floors, i) => html`<span class="tick${i === place && ' on'}">${floors}</span>`)}</div>`
    }
    ${floorsHint(estimate)}
  </div>`;
}

/**
 * The error is a share, so 0.08 becomes 8. A designer who isn't in the table is taken for the
 * middle one.
 */
const errorPercent = (designer: string): number =>
  roundHalfUp((ownRow(designers, designer) ?? designers.mid).calcErr * 100);

/** What the house will be made of, as exactly as the designer can tell. */
function materialsFold(plan: Plan, { area }: Estimate): Markup {
  return html`<details class="field fold">
    <summary>${translate('Ведомость материалов, ±{0}%', [errorPercent(plan.designer)])}</summary>
    <ul class="bill">${billOfMaterials(plan, area).map(
      ([name, quantity, unit]) => html`<li>${name}<b class="num">${formatInt(quantity)} ${unit}</b></li>`,
    )}</ul>
    <p class="hint">${translate(
      'Расчёт делает проектировщик. Ошибся — на стройке не хватит бетона или арматуры. BIM-бюро считает точнее всех (±{0}%).',
      [errorPercent('bim')],
    )}</p>
  </details>`;
}

/** The first step: what is built. A young company has fewer things to decide. */
export function houseStepBody(): Markup {
  const { plan } = session.round;
  if (!plan) return html``;
  // The estimate comes before any card is made because it also normalises the plan in place: the
  // cards then mark a design that this house can have.
  const estimate = estimatePlan();
  // At tier 0 the roof, the balconies and the bill of materials are left out, but the queues still
  // appear if more than one is possible.
  const isWhole = companyTier() > 0;
  return html`<h2>${translate('Что строим?')}</h2>
    ${classCards(plan)}
    ${floorsField(plan, estimate)}
    ${optionField(
      plan,
      'style',
      translate('Фасад'),
      isWhole && translate('Вверху видно, как меняется цена стройки, внизу — что получит сам дом.'),
    )}
    ${optionField(
      plan,
      'arch',
      translate('Форма дома'),
      translate('От формы зависят двор, свет в окнах и силуэт дома на карте.'),
    )}
    ${isWhole && html`${optionField(plan, 'crown', translate('Кровля'))}${optionField(plan, 'balc', translate('Балконы'))}`}
    ${(isWhole || queueLimit() > 1) && queueBlock(estimate)}
    ${isWhole && materialsFold(plan, estimate)}`;
}

/** While the slider moves, the budget and the map follow it; the cards with their pictures wait until it is let go. */
export function wireHouseStep(follow: () => void, redraw: () => void): void {
  const slider = document.querySelector<HTMLInputElement>('#floors');
  const head = document.getElementById('floorshead');
  const { plan } = session.round;
  // Having no slider is normal, since a plot or an office that allows one height gets none.
  if (!slider || !head || !plan) return;
  const options = floorOptions();
  // Once a slider has been moved, the browser no longer lets its `value` attribute set the
  // position, so the property is set here to match the plan.
  slider.value = String(options.indexOf(plan.floors));
  // Assigned as a property, so wiring the same slider again replaces the handler instead of adding
  // another. The handler keeps the plan and the options of this moment; another plan or another
  // list needs new wiring.
  slider.oninput = () => {
    const place = Number(slider.value);
    // The plan changes first: the estimate for the heading and whatever `follow` draws are worked
    // out from it. A place outside the list leaves the floors as they were.
    plan.floors = options[place] ?? plan.floors;
    slider.style.setProperty('--fill', floorsShare(place, options.length));
    slider.ariaValueText = String(plan.floors);
    for (const [i, tick] of document.querySelectorAll('.tick').entries()) tick.classList.toggle('on', i === place);
    renew(head, floorsHead(plan, estimatePlan()));
    follow();
  };
  // The browser sends `change` when the slider is let go, and `input` all along the way, so the
  // costly redraw happens once for a drag.
  slider.onchange = redraw;
}
