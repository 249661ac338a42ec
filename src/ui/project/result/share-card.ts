/*
 * Turns the player's finished house into a PNG picture. The export reads the current round,
 * gathers the texts from the house and its round result, adds a picture of the city around the
 * plot, has both drawn on one canvas and hands the file over. The outcome comes back as a status,
 * which ends as a short message on the page. Place, rating and reviews are read from the round
 * result, so that has to be stored before the export starts.
 */
import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma, formatNumber } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { translate } from '../../../i18n/translate.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { locationClasses } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { softwareSlots } from '../../../sim/software/products.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { takeCityPicture } from '../../common/city-map.ts';
import { shortCompanyName } from '../../common/player-company.ts';
import { type RoundState, session } from '../../common/session.ts';
import { canvasToPng, type ExportStatus, exportToFile } from '../../common/widgets/file-export.ts';
import { starString } from '../../common/widgets/people.ts';
import { profitFigure } from '../../common/widgets/profit-text.ts';
import { ownProject } from '../site-data/own-project.ts';
import { profitRanking } from './money-lines.ts';
import { cardHeight, drawResultCard, mapWidth, type ResultCard } from './share-card-picture.ts';

/**
 * Looks up the chosen product of each slot and drops those that cost nothing; if none remains, a
 * fixed phrase fills the row instead of an empty list.
 */
function softwareNames({ plan }: Project): string {
  const products = softwareSlots.map((slot) => productRow(slot, plan.tools[slot])).filter(({ cost }) => cost > 0);
  return products.length > 0 ? joinNames(products.map(({ name }) => translate(name))) : translate('без софта');
}

/**
 * A settlement wins over the place: a settled house shows its score, any other its rank by profit,
 * such as place 3 of 5.
 */
function cardTitle(round: RoundState): string {
  const { settlement, result } = round;
  if (settlement) return translate('Оценка дома {0} из 10', [formatNumber(settlement.rec.score, 1)]);
  if (result?.place === 1) return translate('Первое место по прибыли');
  return translate('{0}-е место из {1}', [result?.place, profitRanking(round).length]);
}

/** What the picture of the finished house says. */
function cardOf(house: Project, round: RoundState): Omit<ResultCard, 'cityCanvas'> {
  // Without a result the rating counts as 0 and there is no first review, so the card is drawn
  // without a quote.
  const { world, result } = round;
  const { jk = '', plot, totalFloors, profit = 0, month, quality = 0 } = house;
  const { rating = 0, reviews = [] } = result ?? {};
  // With a comma behind it, for the place that follows.
  const complex = world ? joinNames([jk, cityName(plot?.city ?? ''), '']) : '';
  const place = translate(locationClasses[plot?.loc ?? 'ordinary'].name);
  // A profit of exactly 0 still counts as good and gets the green figure. Quality is a share: 0.87
  // is written as 87%.
  return {
    company: world ? shortCompanyName(world.player) : translate('Один раунд'),
    subtitle: translate('{0}{1}, {2} эт.', [complex, place, totalFloors]),
    title: cardTitle(round),
    big: translate('{0} млн Ŧ прибыли', [profitFigure(profit)]),
    bigGood: profit >= 0,
    rows: [
      [translate('Срок'), translate('{0} мес. из {1}', [month, roundHalfUp(deadline(house))])],
      [translate('Качество'), translate('{0}%', [roundHalfUp(quality * 100)])],
      [translate('Дольщики'), `${starString(rating)} ${decimalComma(rating)}`],
      [translate('Софт'), softwareNames(house)],
    ],
    quote: reviews[0],
  };
}

const cardFile = 'morvane-result.png';

/** The highest house fits onto the card, with its name above it. */
const houseZoom = 2;

async function saveCard(house: Project, round: RoundState): Promise<ExportStatus> {
  try {
    // A canvas waits for no font.
    await document.fonts.ready;
    // Taken at the size of the card's map area, so that the drawing has nothing to stretch or
    // crop.
    const cityCanvas = await takeCityPicture({ focus: house.plot, zoom: houseZoom }, mapWidth, cardHeight);
    return await exportToFile(cardFile, await canvasToPng(drawResultCard({ ...cardOf(house, round), cityCanvas })));
  } catch {
    // Whatever throws above, a missing canvas context included, becomes a status: the button's
    // handler doesn't wait for the promise and could not catch a rejection.
    return 'failed';
  }
}

/** Gives the player a picture of the house to show around. */
export async function exportResultCard(): Promise<void> {
  const { round } = session;
  const house = ownProject(round);
  if (!house?.done) return;
  const status = await saveCard(house, round);
  // Looked up only after the wait, as the screen may have been redrawn or left by then; with no
  // such element the message is dropped.
  const hint = document.getElementById('cardhint');
  const words = { saved: translate('Карточка сохранена'), declined: '', failed: translate('Не получилось сохранить') };
  if (hint) hint.textContent = words[status];
}
