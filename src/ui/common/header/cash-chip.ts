import { html, type Markup } from '../../../base/markup.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { currentProject } from '../player-company.ts';
import { session } from '../session.ts';

/** The money that the chip shows; missing until it has shown any. */
let lastCash: number | undefined;

const label = (cash: number) => translate('Капитал: {0} млн Ŧ', [formatInt(cash)]);

/** The company's money stays what it was until the keys are handed over; meanwhile the house may spend it. */
const tiedUp = (): Markup =>
  html` <small class="tied" title="${translate(
    'Весь капитал компании отдан этому дому. Сколько ещё не потрачено, видно в деньгах проекта, а прибыль придёт после сдачи.',
  )}">${translate('на этот дом')}</small>`;

/** The company's money as a counter. Drawn anew it never rolls: only a change that happens meanwhile does. */
export function cashChipMarkup(): Markup | undefined {
  if (!session.career) return undefined;
  const { cash } = session.career.player;
  lastCash = cash;
  return html`<span class="cashchip ${cash < 0 && 'neg'}" role="img" title="${translate('Капитал компании')}" aria-label="${label(cash)}"
    ><b>${formatInt(cash)}</b> <small>${translate(' млн Ŧ').trim()}</small>${currentProject() && tiedUp()}</span>`;
}

/** Shows money that came or went since the bar was drawn. */
export function pollCash(): void {
  const chip = document.querySelector('.cashchip');
  if (!chip || !session.career) return;
  const { cash } = session.career.player;
  if (cash === lastCash) return;
  const before = lastCash;
  lastCash = cash;

  const figure = chip.querySelector('b');
  if (figure) figure.textContent = formatInt(cash);
  chip.classList.toggle('neg', cash < 0);
  chip.setAttribute('aria-label', label(cash));
  if (before === undefined) return;
  chip.classList.remove('dn', 'upc');
  // The animation begins anew only if the page has seen the chip without it.
  chip.getBoundingClientRect();
  chip.classList.add(cash < before ? 'dn' : 'upc');
}
