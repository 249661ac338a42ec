/*
 * Lays out the step in which the plan gets its designer and its contractor. The step's body reads
 * the plan from the current round, asks for one estimate and hands it on, so all contractor cards
 * are priced from the same figures. Each card names a group, "designer" or "gp", and a value;
 * those are the pairs that `planChange` turns into a change of the plan. Which terms a card shows
 * depends on the company: its modifiers can replace a designer's cost and delay, and a company at
 * tier 0 isn't offered the choice of designer.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { decimalComma, millions } from '../../../i18n/formats.ts';
import { withCapital } from '../../../i18n/initials.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { contractorName } from '../../../sim/project/contractors.ts';
import type { Offer, Plan } from '../../../sim/records/plan.ts';
import { designers } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { topProduct } from '../../../sim/software/products.ts';
import { companyTier, isWithinReach } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { constructionCost, type Estimate, estimatePlan } from './estimate.ts';
import { optionCard, optionGrid } from './option-cards.ts';

type DesignerKey = Plan['designer'];

/** The company's own people work under the name of the bureau that they replace. */
export const designerName = (key: DesignerKey): string =>
  key === 'bim' && session.round.mods?.ownBim ? translate('Свой BIM-отдел') : translate(designers[key].name);

function clashes(rating: number): string {
  // Ratings needn't be whole: 2.5 still counts as occasional, and anything under 2 as few.
  if (rating >= 3) return translate('много');
  return rating >= 2 ? translate('бывают') : translate('мало');
}

function designerCard(key: DesignerKey, current: DesignerKey): Markup {
  const { mods = {} } = session.round;
  const { cost, collisions, prep } = designers[key];
  // The company's own terms win over the table, and only a missing one falls back to it: a delay
  // of 0 months from the company is kept and leads to the line that promises no delay.
  const months = mods.designerPrep?.(key) ?? prep;
  return optionCard({
    group: 'designer',
    current,
    value: key,
    label: designerName(key),
    price: millions(mods.designerCost?.(key) ?? cost),
    lines: [
      translate('Коллизии: {0}', [clashes(collisions)]),
      months > 0 ? translate('Подготовка дольше на {0} мес.', [months]) : translate('Подготовку не задержит.'),
      key === 'bim' && translate('Материалы считает точнее всех.'),
    ],
  });
}

function designerField({ designer }: Plan): Markup {
  const keys = Object.keys(designers) as DesignerKey[];
  return html`<div class="field">
    <div class="field-head">${translateMarkup('<span>Проектировщик</span><b>{0}</b>', [designerName(designer)])}</div>
    ${optionGrid(
      translate('Проектировщик'),
      keys.map((key) => designerCard(key, designer)),
      'three',
    )}
    <p class="hint">${translate('Коллизии в проекте всплывут на площадке переделками и задержками.')}</p>
  </div>`;
}

/** What contractors are like shows only on the site, and sooner to whoever has the right software. */
function characterHint(): string {
  // Both variants begin with a space because the sentence they are put into has none before its
  // placeholder.
  const sooner = isWithinReach('qc')
    ? translate(' {0} раскроет его раньше.', [translate(productRow('qc', topProduct).name)])
    : translate(' Лучший софт стройконтроля раскроет его раньше.');
  return translate('Характер генподрядчика видно только на стройке.{0}', [sooner]);
}

function disruptions(risk: number): string {
  // The factor 1 is the ordinary risk: 0.8 reads as rare, 1.2 as frequent.
  if (risk === 1) return translate('иногда');
  return risk > 1 ? translate('часто') : translate('редко');
}

function contractorCard(offer: Offer, value: number, current: number, estimate: Estimate): Markup {
  const { priceMult, months, subs, subRisk } = offer;
  const pace = months === 1 ? '' : translate(' · срок ×{0}', [decimalComma(months)]);
  // The estimate is made with the contractor now in the plan, so his factor is divided out before
  // this offer's own goes in: 110 at ×1.1 is 100 without a factor and 95 at ×0.95. The chosen card
  // thus shows the very cost that the budget does.
  return optionCard({
    group: 'gp',
    current,
    value,
    label: contractorName(offer),
    price: millions((constructionCost(estimate) / estimate.gp.priceMult) * priceMult),
    lines: [
      translate('Цена ×{0}{1}', [decimalComma(priceMult), pace]),
      withCapital(subs),
      html`<span>${translateMarkup('Срывы из-за субподрядчиков: <b>{0}</b>', [disruptions(subRisk)])}</span>`,
    ],
  });
}

function contractorField({ gpIndex }: Plan, estimate: Estimate): Markup {
  // An offer is known by its place in this list. The index becomes the card's value and then
  // `gpIndex`, so the order mustn't change while a plan points into it.
  const { gpOffers = [] } = session.round;
  return html`<div class="field">
    <div class="field-head">${translateMarkup('<span>Генподрядчик</span><b>{0}</b>', [contractorName(estimate.gp)])}</div>
    ${optionGrid(
      translate('Генподрядчик'),
      gpOffers.map((offer, i) => contractorCard(offer, i, gpIndex, estimate)),
      'three',
    )}
    <p class="hint">${characterHint()}</p>
  </div>`;
}

/** The second step: whose drawings, and whose hands. */
export function buildersStepBody(): Markup {
  const { plan } = session.round;
  // This has to come before the estimate, which throws where there is no plan.
  if (!plan) return html``;
  const estimate = estimatePlan();
  const isWhole = companyTier() > 0;
  return html`<h2>${isWhole ? translate('Кто проектирует и строит') : translate('Кто строит')}</h2>
    ${isWhole && designerField(plan)}
    ${contractorField(plan, estimate)}`;
}
