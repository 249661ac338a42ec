import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp, toHundredths } from '../../../base/numbers.ts';
import { decimalComma, formatInt } from '../../../i18n/formats.ts';
import { sentenceGap } from '../../../i18n/joining.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { scoreValueFactor } from '../../../sim/project/flat-price.ts';
import { projectScales, scaleKeys, statColours } from '../../../sim/project-scales.ts';
import type { Project, Scales } from '../../../sim/records/project.ts';
import type { Review } from '../../../world/records/news.ts';
import { pendingTailSales } from '../../../world/releases/unsold-flats.ts';
import type { RoundState } from '../../common/session.ts';
import { starString } from '../../common/widgets/people.ts';
import { flatsBoard } from '../panels/flats-board.ts';
import { diary } from '../panels/occupancy.ts';
import { accountOf } from './account.ts';

/** The five scales of a finished house. The strongest fills its bar: houses of every size can be read. */
export function houseBars(stats: Scales): Markup {
  const largest = Math.max(1, ...scaleKeys.map((key) => stats[key]));
  return html`<div class="pbars">${scaleKeys.map(
    (key) =>
      html`<span>${translate(projectScales[key])}</span
        ><span class="pbar"
          ><i style="width: ${Math.min(100, (stats[key] / largest) * 100)}%; background: ${statColours[key]}"></i></span
        ><b class="num">${roundHalfUp(stats[key])}</b>`,
  )}</div>`;
}

/** What the residents say, each with their stars and name. */
export const reviewList = (reviews: readonly Review[]): Markup =>
  html`<ul class="reviews">${reviews.map(
    ({ stars, text, name }) =>
      html`<li><span class="stars">${starString(stars)}</span> ${text} <span class="muted">${name}</span></li>`,
  )}</ul>`;

/** Money on its way for flats of this house and of earlier ones. */
function unsoldNote(house: Project, { world, settlement }: RoundState): string {
  const newest = world?.player.tails.at(-1);
  if (!world || !settlement || !newest) return '';
  // What this house alone will bring stands in its account.
  const earlier = pendingTailSales(world.player) - settlement.tail;
  if (roundHalfUp(earlier) <= 0) return '';
  // Of this house as its account shows it: two roundings could differ by a million.
  const values = [formatInt(earlier + accountOf(house, settlement).unsold), newest.months];
  return `${sentenceGap()}${translate('За квартиры придёт ещё {0} млн Ŧ, последние деньги через {1} мес.', values)}`;
}

/** Two scores of one house stand on the screen: what the other one counts. */
const scoreNote = ({ settlement }: RoundState): Markup | undefined =>
  settlement &&
  html`<p class="hint">${translate(
    'Оценка дома {0} складывается не только из характеристик: в ней ещё качество, жильцы, прибыль и срок.',
    [decimalComma(settlement.rec.score)],
  )}</p>`;

const scales = (house: Project, stats: Scales, score: number, round: RoundState): Markup =>
  html`<div>
    <div class="row between">
      <h2>${translate('Характеристики дома')}</h2>
      ${translateMarkup(
        '<span class="num" title="Характеристики против ожиданий рынка; итоговая оценка выше учитывает и сдачу">характеристики <b>{0}</b> / 10 · цена квартир ×{1}</span>',
        [decimalComma(score), decimalComma(toHundredths(scoreValueFactor(score)))],
      )}
    </div>
    ${houseBars(stats)}${scoreNote(round)}
    <p class="hint">${translate(
      'Характеристики набирала команда за месяцы стройки. Планка рынка растёт с каждым годом: чтобы держать оценку, команда должна расти.{0}',
      [unsoldNote(house, round)],
    )}</p>
  </div>`;

const residents = (rating: number, reviews: readonly Review[]): Markup =>
  html`<div>
    <div class="row between">
      <h2>${translate('Что говорят жильцы')}</h2>
      <span title="${translate('Оценка жильцов: {0} из 5', [decimalComma(rating)])}"
        ><span class="stars">${starString(rating)}</span> <b class="num">${decimalComma(rating)}</b></span>
    </div>
    ${reviewList(reviews)}
  </div>`;

/** The last of it was on the screen for a moment only. */
const moveIn = ({ occLog = [] }: Project): Markup | false =>
  occLog.length > 0 &&
  html`<details class="fold"><summary>${translate('Как прошло заселение')}</summary>${diary(occLog)}</details>`;

/** The house itself: what it is worth to the market, to those who live in it, and flat by flat. */
export function housePanel(house: Project, round: RoundState): Markup {
  const { stats, score = 5, flats = [], phases } = house;
  const { rating = 0, reviews = [] } = round.result ?? {};
  return html`<section class="panel two">
    ${stats && scales(house, stats, score, round)}${residents(rating, reviews)}${
      flats.length > 0 &&
      html`<div class="facade ${phases.length > 1 && 'wide'}"><h2>${translate('Квартиры')}</h2>${flatsBoard(house, false)}${moveIn(house)}</div>`
    }
  </section>`;
}
