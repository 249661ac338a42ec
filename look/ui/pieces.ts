/*
 * Builds a gallery of the small interface parts and writes it into the host as one grid of panels.
 * The helpers return markup and touch nothing in the page; `draw` collects it and does the single
 * write. Option cards, people and the lock label come from the game's own functions, while
 * buttons, chips and bars are spelled out by hand with the class names of the style sheet. A class
 * renamed there has to be renamed here too.
 */
import { html, type Markup } from '../../src/base/markup.ts';
import { makeRng } from '../../src/base/random.ts';
import { write } from '../../src/base/write.ts';
import { translate } from '../../src/i18n/translate.ts';
import { personChip } from '../../src/ui/common/widgets/people.ts';
import { optionCard } from '../../src/ui/project/prep/option-cards.ts';
import { rollCandidates } from '../../src/world/company/staff.ts';
import { levelLockLabel } from '../../src/world/company/unlocks.ts';

/**
 * The label speaks to the reader of the sheet and stays English, whereas the parts mostly show
 * translated text.
 */
const piece = (label: string, content: Markup): Markup => html`<p class="label">${label}</p>${content}`;

/** As a button looks between its two presses; see two-tap.ts. */
const armed = (label: string, question: string, isImpossible = false): Markup =>
  html`<button type="button" class="armed" style="width: 208px">
    ${label}<span class="arm${isImpossible && ' no'}"><b>${question}</b><i>✕</i></span>
  </button>`;

function buttons(): Markup {
  const [yes, no, bid] = [translate('Да'), translate('Отмена'), translate('Сделать ставку')];
  // A still picture has neither focus nor pointer, so inline styles imitate both. They do not
  // follow when the real rules for these states change.
  return html`${piece(
    'The next step; plain; quiet; dangerous',
    html`<div class="row">
      <button type="button" class="primary">${yes}</button>
      <button type="button">${bid}</button>
      <button type="button" class="ghost">${no}</button>
      <button type="button" class="danger">${translate('Уволить')}</button>
    </div>`,
  )}
  ${piece(
    'In focus; under the pointer; off; an icon',
    html`<div class="row">
      <button type="button" style="outline: 2px solid var(--ink); outline-offset: 2px">${bid}</button>
      <button type="button" style="background: var(--hover)">${bid}</button>
      <button type="button" disabled>${bid}</button>
      <button type="button" class="iconbtn">?</button>
    </div>`,
  )}
  ${piece('Pressed once; the same when it can’t be done', html`${armed(yes, bid)} ${armed(yes, bid, true)}`)}
  ${piece('The way into something new', html`<button type="button" class="primary big">${translate('Новая компания')}</button>`)}`;
}

function choices(): Markup {
  // The same three words serve the segments, the chips and the fold. Index 1, the second, is the
  // selected one in both rows.
  const parts = ['Команда', 'Найм', 'Офис'].map((text) => translate(text));
  // `aria-checked` needs the word "false" on a radio that is not chosen, so the boolean is turned
  // into text first.
  return html`${piece(
    'One of a few',
    html`<div class="seg" role="radiogroup">${parts.map(
      (text, i) => html`<button type="button" role="radio" aria-checked="${String(i === 1)}">${text}</button>`,
    )}</div>`,
  )}
  ${piece(
    'Chips',
    html`<div class="chips">${parts.map(
      (text, i) => html`<button type="button" class="chip${i === 1 && ' on'}">${text}</button>`,
    )}</div>`,
  )}
  ${piece('A line to write in', html`<input type="text" value="Juniper Homes" aria-label="Juniper Homes">`)}
  ${piece(
    'More, for those who ask',
    html`<details class="fold"><summary>${parts[0]}</summary><p class="hint">${parts.join(', ')}</p></details>`,
  )}`;
}

/** Chosen, free, of the top vendor, locked. */
function optionCards(): Markup {
  // `current` is the same for all cards, so the one whose value is "chosen" is the selected one.
  // The value is also printed as the card's line and tells the reader which state it is.
  const card = (value: string, isTop: boolean) =>
    optionCard({
      group: 'piece',
      current: 'chosen',
      value,
      label: translate('Офис'),
      price: '+4%',
      lines: [value],
      isTop,
    });
  // The locked card is written by hand and does not go through `optionCard`; just its label comes
  // from the game, here for level 6.
  return html`<div class="opts two" role="radiogroup">
    ${card('chosen', false)}${card('free', false)}${card('top vendor', true)}
    <div class="opt locked">
      <span class="opt-head"><b>${translate('Офис')}</b><span>🔒</span></span><span>locked</span>
      <span class="lockt">${levelLockLabel(6)}</span>
    </div>
  </div>`;
}

/** What grows, what lasts, what costs. */
const bars = (): Markup =>
  html`<span class="xpbar big"><i style="width: 62%"></i></span>
    <i class="tape" style="--m: 9; --of: 19; margin: 12px 0"></i>
    <div class="mbar">
      <span style="width: 28%; background: var(--accent)"></span>
      <span style="width: 9%; background: var(--warn)"></span>
      <span class="rest" style="width: 43%"></span>
      <i style="left: 97%"></i>
    </div>`;

/**
 * The generator is made anew with a fixed seed on each call, so the roll starts from the same
 * state and two pictures of this sheet can be compared.
 */
const people = (): Markup =>
  html`${rollCandidates(makeRng(7), 2, 2, 4).map((person) => personChip(person, html``, translate('Найм')))}`;

/** The small parts that every screen is made of, in all their states. */
export default function draw(host: HTMLElement): void {
  // As many columns as fit at 320 pixels or more: a host 1000 wide has 968 inside its padding,
  // which makes two columns of 476, since three would need 992.
  host.style.cssText =
    'display:grid;grid-template-columns:repeat(auto-fit,minmax(320px,1fr));gap:16px;align-items:start;padding:16px';
  const panels = [
    buttons(),
    choices(),
    html`${piece('Option cards', optionCards())}${piece('Bars', bars())}`,
    piece('People', people()),
  ];
  // All panels are built before anything is written, so an error in one of them leaves the host
  // without any.
  write(host, html`${panels.map((panel) => html`<section class="panel stack">${panel}</section>`)}`);
}
