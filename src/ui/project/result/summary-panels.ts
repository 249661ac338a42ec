/*
 * Builds the result screen of a finished house as markup, without changing the house or the round.
 * The entry point puts the standings first, then the house, the money and the advice, and ends
 * with the buttons. Whether the round has a world and a settlement decides between the career
 * panels and the ranking of a single round. Money arrives as pairs of amount and text, and the
 * sentence under the bill is computed from the same rounded amounts as its rows.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, sum } from '../../../base/numbers.ts';
import { formatInt, signedInt } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { RoundState } from '../../common/session.ts';
import type { MoneyLine } from './bills.ts';
import { companyPanel, nextCaption, settlementPanel } from './career-panels.ts';
import { hindsightAdvice } from './hindsight.ts';
import { housePanel } from './house-panel.ts';
import { comparedLines, paidLines, profitRanking } from './money-lines.ts';
import { careerStandings, roundStandings } from './standings.ts';

/** As it is shown. */
const wholeMillions = ([amount]: MoneyLine): number => Math.sign(amount) * roundHalfUp(Math.abs(amount));

function billLine(line: MoneyLine): Markup {
  // Rounded before the sign is tested, so an amount of 0.4 or -0.4 counts as zero and gets a dash,
  // not a signed 0.
  const whole = wholeMillions(line);
  return html`<li>${line[1]}<b class="num cost ${whole > 0 && 'plus'}">${whole === 0 ? '—' : signedInt(whole)}</b></li>`;
}

/** What the lines above leave out, and what remained in the end. All figures add up as they are shown. */
function balance({ value = 0, profit = 0 }: Project, paid: readonly MoneyLine[]): string {
  // Worked backwards from the rounded sale and profit, so that sale minus cost gives the shown
  // profit: 100.4 and 20.6 make 100 - 21 = 79.
  const cost = roundHalfUp(value) - roundHalfUp(profit);
  // Expenses are negative in `paid`, so adding them takes out what the rows already name. With a
  // cost of 79 and rows of -3.4 and -2.6, shown as -3 and -3, 73 is left. Summing the raw amounts
  // could miss the rows by a million.
  const plan = formatInt(cost + sum(paid.map(wholeMillions)));
  const result = roundHalfUp(Math.abs(profit));
  // A profit of exactly zero takes the first sentence, with 0 left over.
  return profit >= 0
    ? translate(
        'Ещё {0} млн Ŧ ушло по смете: участок, проект, софт и сама стройка. Дом продали за {1} млн Ŧ: осталось {2} млн Ŧ прибыли.',
        [plan, formatInt(value), formatInt(result)],
      )
    : translate(
        'Ещё {0} млн Ŧ ушло по смете: участок, проект, софт и сама стройка. Дом продали за {1} млн Ŧ, до нуля не хватило {2} млн Ŧ.',
        [plan, formatInt(value), formatInt(result)],
      );
}

function moneyPanel(house: Project, round: RoundState): Markup {
  // One `paid` list feeds both the rows and the balance, so they can't disagree. The compared
  // lines stay out of the balance, and their heading appears only if there are some.
  const [paid, compared] = [paidLines(house), comparedLines(house, round)];
  return html`<section class="panel">
    <h2>${translate('Куда ушли деньги, млн Ŧ')}</h2>
    <ul class="bill">${paid.map(billLine)}</ul>
    <p class="hint">${balance(house, paid)}</p>
    ${
      compared.length > 0 &&
      html`<h3>${translate('Мимо кассы: потеряли или сберегли')}</h3>
        <ul class="bill">${compared.map(billLine)}</ul>`
    }
  </section>`;
}

function advicePanel(advice: readonly MoneyLine[]): Markup {
  if (advice.length === 0) {
    return html`<section class="panel">
      <h2>${translate('Что окупилось бы')}</h2>
      <p>${translate('Советовать нечего: земля, сроки и качество сошлись. Теперь повторите то же с домом побольше.')}</p>
    </section>`;
  }
  // The plus sign is fixed text here, so the amounts have to be gains already.
  return html`<section class="panel">
    <h2>${translate('Что окупилось бы')}</h2>
    <ul class="why">${advice.map(
      ([amount, text]) => html`<li><b class="num">≈+${formatInt(amount)}</b><span>${text}</span></li>`,
    )}</ul>
    <p class="hint">${translate('Суммы примерные и не складываются: один и тот же месяц может стоять в двух советах.')}</p>
  </section>`;
}

/** Everything that is told about the player's finished house, from the profit down to the last flat. */
export function resultPanels(house: Project, round: RoundState): Markup {
  const { world, settlement } = round;
  // The career panels need both records; a world without a settlement still falls back to the
  // standings of the round. The button below depends on the world alone.
  const summary =
    world && settlement
      ? html`${settlementPanel(house, settlement, world)}${careerStandings(world, house, settlement)}${companyPanel(settlement, world)}`
      : roundStandings(profitRanking(round), house);
  const next = world
    ? html`<button type="button" class="primary" id="next">${nextCaption(world)}</button>`
    : html`<button type="button" class="primary" id="again">${translate('Ещё раунд')}</button>`;
  return html`${summary}${housePanel(house, round)}${moneyPanel(house, round)}
    ${advicePanel(hindsightAdvice(house))}
    <div class="panel row onward">
      ${next}
      <button type="button" class="ghost" id="card">${translate('Скачать карточку результата')}</button>
      <span class="hint" id="cardhint" role="status"></span>
    </div>`;
}
