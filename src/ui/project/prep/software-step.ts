/*
 * Draws the software step and the line about regulations that the summary borrows. What may be
 * chosen is decided in offeredProducts alone, which both the cards here and settlePlan rely on, so
 * a waiting plan is corrected by the same rule that the player sees. A career offers few products
 * and shows a guide, while a single round offers the catalogue and whole presets. Cards and chips
 * only carry data attributes, which the preparation screen turns into changes of the plan.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { millions, oneDecimal, withSign } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Plan } from '../../../sim/records/plan.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { CFG } from '../../../sim/rules.ts';
import { catalogue, defaultStack, productRow } from '../../../sim/software/catalogue.ts';
import { softwareSlots, topVendor } from '../../../sim/software/products.ts';
import { presetStack, stackPresets } from '../../../sim/software/stack-presets.ts';
import type { EconomyContext } from '../../../world/economy/building-terms.ts';
import { softwareGuide } from '../../common/guide/software.ts';
import { session } from '../../common/session.ts';
import { moduleNames } from '../../common/widgets/product-texts.ts';
import {
  featureMarks,
  platformSummary,
  productDescription,
  ratingBars,
  vendorBadge,
} from '../../common/widgets/products.ts';
import { optionCard, optionGrid } from './option-cards.ts';

/** What a house may be built with: all that is on the market, or what the company has rolled out. */
export function offeredProducts(slot: Slot): string[] {
  const { world } = session.round;
  // The Set leaves one entry where the company still uses the default product. The order matters:
  // settlePlan takes the last entry as the replacement for a product no longer offered, which in a
  // career is the company's own.
  return world ? [...new Set([defaultStack[slot], world.player.stack[slot]])] : Object.keys(catalogue[slot]);
}

/**
 * Whether a price is shown depends on the catalogue cost, but the amount shown is the fee of this
 * company. The group "tool:" plus the slot has no entry among the recommended picks, so these
 * cards carry no beginner's hint.
 */
function productCard(slot: Slot, key: string, { tools }: Plan): Markup {
  const { world, mods } = session.round;
  const { name, cost, vendor } = productRow(slot, key);
  // The terms of the company may lower the fee. Without them the catalogue cost holds, fee equals
  // cost, and the discount line drops out.
  const fee = mods?.toolCost?.(slot, key) ?? cost;
  const description = productDescription(slot, key);
  return optionCard({
    group: `tool:${slot}`,
    current: tools[slot],
    value: key,
    label: translate(name),
    price: cost > 0 ? millions(fee) : '0',
    lines: [
      description && html`<span class="does">${description}</span>`,
      ratingBars(slot, key),
      world && featureMarks(slot, key),
      vendorBadge(tools, slot, key),
      fee < cost && translateMarkup('<em class="goodt">Уже внедрён: −30%</em>'),
    ],
    isTop: vendor === topVendor,
  });
}

const slotField = (slot: Slot, plan: Plan): Markup =>
  html`<div class="field" data-key="${slot}">
    <div class="field-head"><b>${translate(moduleNames[slot])}</b></div>
    ${optionGrid(
      translate(moduleNames[slot]),
      offeredProducts(slot).map((key) => productCard(slot, key, plan)),
      'modules',
    )}
  </div>`;

/** Whole stacks at one press, for a round in which nothing has to be rolled out. */
function presetChips({ tools }: Plan): Markup {
  const chips = stackPresets.map(({ vendor = '', label }) => {
    const stack = presetStack(vendor);
    // A preset counts as chosen only while every slot matches, so changing a single module
    // switches its chip off.
    const isOn = softwareSlots.every((slot) => stack[slot] === tools[slot]);
    return html`<button type="button" class="chip${isOn && ' on'}" aria-pressed="${String(isOn)}"
      data-preset="${vendor}">${translate(label)}</button>`;
  });
  return html`<div class="row presets">${translateMarkup(
    '<span class="muted">Готовые наборы</span><span class="chips">{0}</span>',
    [html`${chips}`],
  )}</div>`;
}

/** The third step: which of the products that cost money are worth it for this house. */
export function softwareStepBody(): Markup {
  const { plan, world } = session.round;
  if (!plan) return html``;
  // The "pairs" layout fits a career, where offeredProducts returns at most two products for a
  // slot.
  return html`<h2>${translate('Софт проекта')}</h2>
    <p class="hint">${translate(
      'Софт стоит денег сразу, а окупается, только если на стройке что-то пойдёт не так. Модули одной платформы работают на общих данных: каждый следующий модуль той же платформы делает остальные на {0}% сильнее.',
      [roundHalfUp(CFG.synergy * 100)],
    )}</p>
    ${world ? softwareGuide(world.player.stack) : presetChips(plan)}
    ${platformSummary(plan.tools)}
    <div class="modulelist${world && ' pairs'}">${softwareSlots.map((slot) => slotField(slot, plan))}</div>`;
}

/** How far the company meets the norms in force, and what the gaps do to this house. */
export function regulationsLine({ regs }: EconomyContext): Markup {
  // Without regulations the list is empty, nothing is missing, and the line reports that all norms
  // are met.
  const { list = [], fine = 0, months = 0, rate = 0, build = 0 } = regs ?? {};
  // A norm is met from k = 1 on; anything below counts as a gap. Values of 1, 1, 0.6 and 0 give 2
  // gaps out of 4.
  const missing = list.filter(({ k }) => k < 1).length;
  if (missing === 0) return translateMarkup('<span class="goodt">все действующие нормы выполнены</span>');
  // Only effects above zero are named. The fine and the months are shown as they are, while rate
  // and build are shares: a rate of 0.015 becomes 1.5 percentage points.
  const effects = [
    fine > 0 && translate('штраф {0} млн Ŧ', [oneDecimal(fine)]),
    months > 0 && translate('{0} мес.', [withSign(months, oneDecimal)]),
    rate > 0 && translate('ставка {0} п.п.', [withSign(rate * 100, oneDecimal)]),
    build > 0 && translate('стройка {0}%', [withSign(build * 100, oneDecimal)]),
  ].filter((effect) => effect !== false);
  const gaps = translate('не выполнено {0} из {1}', [missing, list.length]);
  // Gaps that have no effect on this house are still reported, just without a list after them.
  const line = effects.length > 0 ? translate('{0}: {1}', [gaps, joinNames(effects)]) : gaps;
  return html`<span class="warnt">${line}</span>`;
}
