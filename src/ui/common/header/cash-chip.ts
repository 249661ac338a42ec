import { html, type Markup } from '../../../base/markup.ts';
import { formatInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { buildUnderway, currentProject, freeCapital } from '../player-company.ts';
import { session } from '../session.ts';

/** The money that the chip shows; missing until it has shown any. */
let lastCash: number | undefined;

const label = (cash: number) => translate('Капитал: {0} млн Ŧ', [formatInt(cash)]);

/**
 * While a house is planned, only its plot is taken off. Once it is being built, the company's money stays what it was
 * until the keys are handed over; meanwhile the house may spend it.
 */
function purpose(): Markup {
  const [title, text] = buildUnderway()
    ? [
        translate(
          'Здесь появится прибыль дома, когда вы его сдадите. До тех пор он тратит этот капитал: сколько осталось, видно в деньгах проекта. Найм и офис тоже оплачивают из капитала, но денег у стройки от этого не убывает.',
        ),
        translate('без этого дома'),
      ]
    : [translate('Капитал компании без цены участка'), translate('свободно')];
  return html` <small class="tied" title="${title}">${text}</small>`;
}

/** The company's money as a counter. Drawn anew it never rolls: only a change that happens meanwhile does. */
export function cashChipMarkup(): Markup | undefined {
  if (!session.career) return undefined;
  const cash = freeCapital(session.career.player);
  lastCash = cash;
  return html`<span class="cashchip ${cash < 0 && 'neg'}" role="img" title="${translate('Капитал компании')}" aria-label="${label(cash)}"
    ><b>${formatInt(cash)}</b> <small>${translate(' млн Ŧ').trim()}</small>${currentProject() && purpose()}</span>`;
}

/** Shows money that came or went since the bar was drawn. */
export function pollCash(): void {
  const chip = document.querySelector('.cashchip');
  if (!chip || !session.career) return;
  const cash = freeCapital(session.career.player);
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
