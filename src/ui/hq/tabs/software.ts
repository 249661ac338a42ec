/*
 * Lets the player choose one software product for each slot of the company's stack and pays for
 * the switch. The render function returns markup built from the career world in the session. The
 * wiring then looks up the buttons in the document, so it has to run once that markup is on the
 * page. A button names its product in data-soft, and a confirmed tap changes the world and asks
 * for the headquarters again at this tab. Without a career the markup is empty and nothing is
 * wired.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { withArticle } from '../../../i18n/company-names.ts';
import { dateLabel, decimalComma } from '../../../i18n/formats.ts';
import { joinSentences, nativeSigns } from '../../../i18n/joining.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { catalogue, productRow } from '../../../sim/software/catalogue.ts';
import { slotLabels, softwareSlots } from '../../../sim/software/products.ts';
import { canAffordSoftware, rolloutCharge, switchSoftware } from '../../../world/company/software-stack.ts';
import { slotOpen, slotUnlockLevel, softwareUnlockLevel } from '../../../world/company/unlocks.ts';
import { softwarePriceShare } from '../../../world/economy/building-terms.ts';
import { postNews } from '../../../world/news/sink.ts';
import type { World } from '../../../world/records/world.ts';
import { rolloutShare, switchPrice } from '../../../world/software-market/catalogue.ts';
import { marketHistory, productCard } from '../../../world/software-market/product-cards.ts';
import { isCompactLayout } from '../../common/compact-layout.ts';
import {
  offerSoftwareHelp,
  postponeSoftwareHelp,
  softwareHelpButton,
  wireSoftwareHelp,
} from '../../common/guide/software.ts';
import { careerLevel } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { moduleHelp, moduleNames } from '../../common/widgets/product-texts.ts';
import { paidModules, platformSummary } from '../../common/widgets/products.ts';
import { subTabStrip } from '../../common/widgets/sub-tabs.ts';
import { armTwoTapButtons } from '../../common/widgets/two-tap.ts';
import { eventPrice, isRolledOut, softwareCard } from './product-card.ts';

const digestLength = 5;

/** The latest that happened on the software market. */
function marketDigest(world: World): Markup | undefined {
  const events = marketHistory(world, digestLength);
  // The summary takes its date from the first entry, so the list has to come newest first. With no
  // history the whole fold is left out.
  const [latest] = events;
  if (!latest) return undefined;
  return html`<details class="fold market">
    <summary>${translate('Новости рынка софта: {0}', [dateLabel(latest.m)])}</summary>
    <ul>${events.map(
      (event) =>
        html`<li><span class="muted">${dateLabel(event.m)}</span> <b>${event.name} ${event.ver}</b>${nativeSigns(': ')}${event.note}${eventPrice(event)}</li>`,
    )}</ul>
  </details>`;
}

function slotCards(world: World, slot: Slot): Markup {
  // A closed slot gets one line with its level in place of the cards, so it offers no product to
  // tap.
  if (!slotOpen(world, slot)) {
    return html`<p class="opt locked">${translate('🔒 Модуль откроется на уровне {0}', [slotUnlockLevel(slot)])}</p>`;
  }
  const level = careerLevel();
  // A product can still be locked inside an open slot: the card gets both the level that the
  // product needs and the level reached so far.
  const cards = Object.keys(catalogue[slot]).map((key) =>
    softwareCard(slot, key, { gate: softwareUnlockLevel(slot, key), level }),
  );
  return html`<div class="opts products">${cards}</div>`;
}

function slotField(world: World, slot: Slot): Markup {
  const { who, does, when } = moduleHelp[slot];
  const current = translate(productRow(slot, world.player.stack[slot]).name);
  return html`<section class="panel field soft">
    <div class="field-head">
      <b>${translate(moduleNames[slot])}</b>
      ${isCompactLayout() && html`<span>${translate('сейчас: {0}', [current])}</span>`}
      <span>${joinSentences(translate(who), translate(does))}</span>
      <span>⏱ ${translate(when)}</span>
    </div>
    ${slotCards(world, slot)}
  </section>`;
}

/**
 * Rounding also removes floating-point dust: 0.07 * 100 gives 7.000000000000001, which is shown as
 * 7.
 */
const inPercent = (share: number) => roundHalfUp(share * 100);

export function renderSoftwareTab(): Markup {
  const { career: world } = session;
  if (!world) return html``;
  const { stack } = world.player;
  // The order counts: these values fill {0} to {3} in the sentence about the terms.
  const terms = [paidModules(stack), softwareSlots.length, inPercent(rolloutShare), inPercent(softwarePriceShare)];
  // Drawn again, every module has its height at once: a guessed one above the window would move the page.
  const isRedrawn = document.querySelector('.softtab') !== null;
  return html`<div class="stage softtab ${isRedrawn && 'whole'}">
    <section class="panel">
      <div class="row between softguide">
        <h2>${translate('Софт компании')}</h2>
        ${softwareHelpButton()}
      </div>
      <p class="muted">${translate('Платных модулей: {0} из {1}. Внедрение стоит {2}% цены продукта, каждый проект — ещё {3}%.', terms)}</p>
      ${platformSummary(stack)}
      <p class="hint">${translate('Цветная полоса отмечает Lumora: это единственная платформа со всеми семью модулями.')}</p>
      ${marketDigest(world)}
    </section>
    ${subTabStrip(
      'soft',
      softwareSlots.map((slot) => ({
        id: slot,
        label: translate(slotLabels[slot]),
        content: slotField(world, slot),
        locked: !slotOpen(world, slot),
      })),
    )}
  </div>`;
}

/**
 * Splits "slot:key" into its two halves. The cast checks nothing at run time, so this is meant for
 * elements matched by [data-soft].
 */
const productOf = (button: HTMLElement) => (button.dataset.soft ?? '').split(':') as [Slot, string];

function switchTo(world: World, slot: Slot, key: string): void {
  const paid = switchSoftware(world, slot, key);
  // Compared with false itself, because 0 is a valid result: a free switch has succeeded, and a
  // plain falsy test would treat it as refused.
  if (paid === false) {
    playCue('bad');
    return;
  }
  playCue(paid > 0 ? 'money' : 'tab');
  // Only a switch that cost something makes the news; a free one just plays the quieter 'tab' cue
  // and redraws.
  if (paid > 0) {
    const values = [
      withArticle(world.player.company, 'Die'),
      translate(productRow(slot, key).name),
      decimalComma(paid),
    ];
    postNews(world, 'skill', translate('{0} перешла на {1}: внедрение {2} млн Ŧ.', values), { mine: true });
  }
  screens.showHeadquarters('soft');
  postponeSoftwareHelp();
}

/**
 * Names the list price, and the company's own charge too if that is lower. With a list price of 12
 * and a charge of 9 both appear; with 12 and 12 only the one price does.
 */
function rolloutQuestion(world: World, slot: Slot, key: string): string {
  const prices = [switchPrice(slot, key), rolloutCharge(world, slot, key)] as const;
  const [list, own] = prices;
  return own < list
    ? translate('Внедрить · {0} млн Ŧ, со скидкой — {1} млн Ŧ', prices.map(decimalComma))
    : translate('Внедрить · {0} млн Ŧ', [decimalComma(list)]);
}

export function wireSoftwareTab(): void {
  const { career: world } = session;
  if (!world) return;
  armTwoTapButtons(
    '[data-soft]',
    (button) => {
      const [slot, key] = productOf(button);
      const card = productCard(world, slot, key);
      // A product without a card falls through to the price question, so the free wording needs
      // both a card and a finished rollout.
      return card && isRolledOut(world, card) ? translate('Перейти бесплатно') : rolloutQuestion(world, slot, key);
    },
    (button) => switchTo(world, ...productOf(button)),
    { no: (button) => !canAffordSoftware(world, ...productOf(button)) },
  );
  // The folds lie inside the cards: opening one doesn't choose the product.
  for (const fold of document.querySelectorAll('[data-soft] .fold')) {
    // Stops the click before it reaches the card around the fold. The fold still opens, since the
    // default action is not prevented.
    fold.addEventListener('click', (event) => event.stopPropagation());
  }
  wireSoftwareHelp();
  offerSoftwareHelp();
}
