/*
 * Draws the tab on building regulations: which have been announced, how far the company fulfils
 * them and what falling short costs. The renderer reads the career from the session, works out one
 * compliance context and hands it down, so that the cards judge the company by the same facts. A
 * card passes it on to the lines for its needs and to the sum of its share, and that share decides
 * between a folded line and an open panel. Parts that don't apply reach the templates as false or
 * undefined. Nothing here changes the world.
 */
import { ownRow } from '../../../base/lookup.ts';
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { oneDecimal, withSign } from '../../../i18n/formats.ts';
import { joinNames, sentenceGap } from '../../../i18n/joining.ts';
import { plural, translate, translateMarkup } from '../../../i18n/translate.ts';
import {
  type ComplianceContext,
  complianceShare,
  needLabel,
  needMet,
  needWaived,
  productsForNeed,
} from '../../../world/norms/needs.ts';
import {
  announcedRegs,
  hasPenalties,
  isInForceForOthers,
  playerComplianceContext,
  playerRegSchedule,
} from '../../../world/norms/player-standing.ts';
import { effectSize, penaltyStrength } from '../../../world/norms/timetable.ts';
import type { RegEntry, World } from '../../../world/records/world.ts';
import { citySizeNames } from '../../../world/tables/cities.ts';
import { type Need, type Norm, type NormEffects, regulationById } from '../../../world/tables/norms.ts';
import { session } from '../../common/session.ts';

const signedSize = (value: number) => withSign(value, oneDecimal);
/**
 * Takes a fraction, not a percentage: 0.05 becomes 5 before the sign and the decimal are added.
 */
const signedPercent = (share: number) => signedSize(share * 100);
/**
 * Here the fraction loses its decimals and gets no sign, because the texts that use it bring their
 * own plus: 0.25 is written as 25.
 */
const wholePercent = (share: number) => String(roundHalfUp(share * 100));

/** What is said of each effect, and how its size is written there. */
const effectTexts: Readonly<Record<keyof NormEffects, readonly [text: string, write: (size: number) => string]>> = {
  build: ['стройка {0}%', signedPercent],
  months: ['{0} мес.', signedSize],
  rate: ['ставка {0} п.п.', signedPercent],
  value: ['цена квартир {0}%', signedPercent],
  fine: ['штраф {0} млн Ŧ', oneDecimal],
  claim: ['претензий +{0}%', wholePercent],
  defect: ['дефектов +{0}%', wholePercent],
  id: ['акты ИД теряются чаще на {0}%', wholePercent],
  event: ['неприятностей +{0}%', wholePercent],
};

/** The effects of a norm in words; usually the penalties that a company pays when it meets none of the needs. */
export function regEffectLine(effects: NormEffects, strength = penaltyStrength): string {
  // The parts stand in the order in which the effects object lists its keys. The cast gives back
  // the key type that Object.entries widens to string, which the lookup in effectTexts needs.
  const parts = (Object.entries(effects) as [keyof NormEffects, number][]).map(([key, value]) => {
    const [text, write] = effectTexts[key];
    // The strength is applied before the number is written, so the text shows the effect as it is
    // felt and not the raw value from the table.
    return translate(text, [write(effectSize(key, value, strength))]);
  });
  return joinNames(parts);
}

/** Effects inside a sentence, which brings a full stop: "−0.4 mo." leaves its own out. */
const effectsInSentence = (effects: NormEffects, strength?: number): string =>
  regEffectLine(effects, strength).replace(/\.$/, '');

/**
 * One need as a list item. An unmet one can carry two remarks at once: that it is waived for now,
 * and which products would meet it.
 */
function needLine(need: Need, context: ComplianceContext): Markup {
  // Only a plain true counts as met; whatever else needMet returns gets the cross.
  const isMet = needMet(need, context) === true;
  // A met need gets no suggestions, so the search for products is skipped and the empty list also
  // hides the remark below.
  const products = isMet ? [] : productsForNeed(need, session.career);
  return html`<li class="${isMet ? 'met' : 'unmet'}">${isMet ? '✓' : '✗'} ${needLabel(need)}${
    needWaived(need, context) &&
    translateMarkup(' <small class="muted">пока не требуется: модуль откроется с ростом компании</small>')
  }${products.length > 0 && html` <small class="muted">${translate('Подойдёт: {0}', [joinNames(products)])}</small>`}</li>`;
}

/**
 * Says how much is fulfilled and what meeting none of it would cost. With a share of 0.5 it writes
 * 50% beside the penalties, which are those of the norm as a whole and aren't reduced by the half
 * already done.
 */
function verdict({ pen }: Norm, share: number): Markup {
  if (share === 1) return html`<p class="verdict">${translate('Выполнено полностью.')}</p>`;
  const penalties = html`<b>${effectsInSentence(pen)}</b>`;
  const values = [roundHalfUp(share * 100), penalties];
  return html`<p class="verdict">${translateMarkup('Сейчас выполнено {0}%. Без выполнения: {1}.', values)}</p>`;
}

function dateChip(world: World, { id, at }: RegEntry): Markup {
  // A regulation due in month 14 shows 2 in month 12. From month 14 on the difference is zero or
  // less, and the chip says that it is in force.
  const monthsLeft = at - world.month;
  if (monthsLeft <= 0) return html`<span class="chip">${translate('действует')}</span>`;
  // The date may be the player's own, later than that of the others, and then the text says so.
  const text = isInForceForOthers(world, id) ? 'для вас через {0} мес.' : 'через {0} мес.';
  return html`<span class="chip on">${translate(text, [monthsLeft])}</span>`;
}

/**
 * Head and terms are built once and put into one of two frames: a closed fold when everything is
 * met, an open panel otherwise.
 */
function normCard(world: World, norm: Norm, entry: RegEntry, context: ComplianceContext): Markup {
  const share = complianceShare(norm, context);
  const head = html`<h3>${translate(norm.title)}</h3> ${dateChip(world, entry)}`;
  const terms = html`<p class="muted">${translate(norm.text)}${
    norm.scope &&
    html`${sentenceGap()}<small>${translate('Где действует: {0}', [joinNames(norm.scope.map((size) => translate(citySizeNames[size])))])}</small>`
  }</p>
    <ul class="needs">${norm.need.map((need) => needLine(need, context))}</ul>
    ${hasPenalties(norm) && verdict(norm, share)}
    ${
      norm.bonus &&
      translateMarkup('<small class="goodt">При полном выполнении: {0}.</small>', [effectsInSentence(norm.bonus, 1)])
    }`;
  // What is met steps back to a line: the eye belongs to the rest.
  if (share === 1) return html`<details class="panel fold reg ok"><summary>${head}</summary>${terms}</details>`;
  // Reached only with a share below 1, so a norm in force is marked as bad and one still to come
  // as a warning. The comparison has to agree with the one in dateChip, or colour and chip would
  // contradict each other.
  const state = entry.at <= world.month ? 'bad' : 'soon';
  return html`<article class="panel reg ${state}"><div class="row between">${head}</div>${terms}</article>`;
}

/** What the regulator and the banks have announced, the next to come into force first. */
export function renderRegsTab(): Markup {
  const { career: world } = session;
  if (!world) return html``;
  const context = playerComplianceContext(world);
  const announced = announcedRegs(world);
  // Announced entries are taken from the whole schedule: with 9 planned and 4 announced the hint
  // promises 5 more, and at 0 it is left out.
  const toCome = playerRegSchedule(world).length - announced.length;
  const card = (entry: RegEntry) => {
    // An entry whose id has no row in the table gives undefined, and so no card, instead of an
    // error.
    const norm = ownRow(regulationById, entry.id);
    return norm && normCard(world, norm, entry, context);
  };
  return html`<div class="stage regs">
    <section class="panel">
      <h2>${translate('Нормы и требования')}</h2>
      <p class="muted">${translate('Регулятор и банки вводят новые требования. Их закрывают модули софта, навыки, отделы и офис. Каждое выполненное условие снижает штраф. Штраф применяется к проектам, которые стартуют после вступления нормы в силу, а у идущей стройки бьёт по остатку работ.')}</p>
      ${announced.length === 0 && html`<p class="empty">${translate('Пока вас никто не проверяет: регулятор замечает компании, которые подросли.')}</p>`}
    </section>
    ${announced.map(card)}
    ${
      toCome > 0 &&
      html`<p class="hint">${translate('Ещё {0} за время игры.', [
        plural(toCome, 'норма появится', 'нормы появятся', 'норм появится'),
      ])}</p>`
    }
  </div>`;
}
