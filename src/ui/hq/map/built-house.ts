/*
 * Shows a finished house as a card in a dialog and points the city map at it while the card is
 * open. The card draws on two records: the project itself, and the last release in the world's
 * list with the same name and city, which supplies the date and, if it has one, the score. Small
 * helpers turn both into markup. The exported function opens the dialog and gives the map its
 * former aim back when the button is clicked.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { dateAfterIn, decimalComma, millions } from '../../../i18n/formats.ts';
import { joinNames, sentenceGap } from '../../../i18n/joining.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project, Queue } from '../../../sim/records/project.ts';
import { plotSides } from '../../../sim/rules.ts';
import type { World } from '../../../world/records/world.ts';
import { houseRating } from '../../../world/releases/house-score.ts';
import { residentReviews } from '../../../world/releases/reviews.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { aimMap, mapRequest } from '../../common/city-map.ts';
import { developerName } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { closeDialog, showDialog } from '../../common/widgets/dialog.ts';
import { starString } from '../../common/widgets/people.ts';
import { houseBars, reviewList } from '../../project/result/house-panel.ts';

/** The card shows so many of the residents' reviews. */
const shownReviews = 3;

/**
 * The last resort for the score, used when neither the release nor the house carries one.
 */
const usualScore = 5;

const cell = (label: string, figure: Markup | string, note: string | false = false): Markup =>
  html`<div><span class="label">${label}</span><b class="num">${figure}</b>${note && html`<small class="muted">${note}</small>`}</div>`;

/**
 * A house that lacks these figures still gets a full grid: profit counts as 0 and quality as 1,
 * which reads 100%. The rating is worked out once and shown twice, as stars and as a number.
 */
function figures(house: Project, score: number): Markup {
  const { profit = 0, month, quality = 1, plan, totalFloors, phases } = house;
  // Empty for a single phase. With 9 floors and three phases the cell reads 9 floors followed by
  // ×3.
  const queues = phases.length > 1 ? ` ×${phases.length}` : '';
  const cls = plan.cls === 'business' ? translate('бизнес') : translate('комфорт');
  const rating = houseRating(house);
  return html`<div class="sumgrid keep">
    ${cell(translate('Оценка'), decimalComma(score), translate('из {1}', { 1: 10 }))}
    ${cell(translate('Прибыль'), millions(profit))}
    ${cell(translate('Срок'), translate('{0} мес.', [month]))}
    ${cell(translate('Дом'), translate('{0} эт.{1}', [totalFloors, queues]), cls)}
    ${cell(translate('Качество'), translate('{0}%', [roundHalfUp(quality * 100)]))}
    ${cell(translate('Дольщики'), html`<span class="stars">${starString(rating)}</span>`, decimalComma(rating))}
  </div>`;
}

/**
 * The place comes from map and counts from 0, so the first queue is numbered 1. The months are
 * added when rel is above 0.
 */
function queueText({ spot, rel }: Queue, place: number): string {
  const name = `${place + 1}. ${translate(plotSides[spot].name)}`;
  return rel > 0 ? name + sentenceGap() + translate('(введена на {0} мес.)', [rel]) : name;
}

/**
 * Without a matching release the date falls back to the present month and the score to the house's
 * own. The number handed to the reviews depends on the plot's id alone, so it stays the same at
 * every opening: id 3 gives (3 + 1) × 977 = 3908, and a house without a plot gives 977.
 */
function card(world: World, house: Project): Markup {
  const { plot, jk = '', phases, stats } = house;
  const city = plot?.city ?? '';
  const release = world.releases.findLast((one) => one.jk === jk && one.city === city);
  const place = [developerName(house), cityName(city), plot?.title ?? '', dateAfterIn(release?.m ?? world.month)];
  const reviews = residentReviews(house, ((plot?.id ?? 0) + 1) * 977).slice(0, shownReviews);
  return html`<div class="panel built" role="dialog" aria-modal="true" aria-label="${jk}">
    <span class="label">${translate('{0} · {1}, {2} · сдан в {3}', place)}</span>
    <h2>${jk}</h2>
    ${figures(house, release?.score ?? house.score ?? usualScore)}
    ${phases.length > 1 && html`<p class="muted">${translate('Очереди: {0}', [joinNames(phases.map(queueText))])}</p>`}
    ${stats && houseBars(stats)}
    ${reviewList(reviews)}
    <div class="row"><button type="button" class="primary" data-close>${translate('Закрыть')}</button></div>
  </div>`;
}

/** Everything about a finished house. While it is read, the city map behind it looks at the house. */
export function builtHouseCard(house: Project): void {
  const { career } = session;
  if (!career) return;
  // Kept to be compared by identity on closing. The values are copied separately, before the map
  // is aimed, so they survive even if this very object is changed.
  const request = mapRequest;
  const before = { ...request };
  aimMap({ focus: house.plot, zoom: 1.6, zoomLift: 40 });

  const dialog = showDialog(card(career, house));
  playCue('open');
  // The button takes the focus, so the card can be closed from the keyboard at once.
  const button = dialog.querySelector<HTMLElement>('[data-close]');
  button?.focus();
  button?.addEventListener('click', () => {
    closeDialog();
    playCue('close');
    // Another screen may have brought its own.
    if (mapRequest === request) aimMap({ focus: null, ...before });
  });
}
