import { html } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { write } from '../../../base/write.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { locationClasses } from '../../../sim/rules.ts';
import { productRow } from '../../../sim/software/catalogue.ts';
import { softwareSlots } from '../../../sim/software/products.ts';
import { joinNames } from '../../../world/news/wording.ts';
import { houseRating } from '../../../world/releases/house-rating.ts';
import { settleProject } from '../../../world/releases/settlement.ts';
import { saveCareer } from '../../../world/saving/storage.ts';
import { cityName } from '../../../world/tables/cities.ts';
import { area } from '../../common/areas.ts';
import { mapToolbar, mountCityMap } from '../../common/city-map.ts';
import { shortCompanyName } from '../../common/player-company.ts';
import { isOffered, screens } from '../../common/screens.ts';
import { type RoundState, session, setAct, stopRound } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { canvasToPng, type ExportStatus, exportToFile } from '../../common/widgets/file-export.ts';
import { starString } from '../../common/widgets/people.ts';
import { ownProject } from '../site-data/own-project.ts';
import { finishedRivals } from './money-lines.ts';
import { residentReviews } from './reviews.ts';
import { drawResultCard, type ResultCard } from './share-card.ts';
import { resultPanels } from './summary-panels.ts';

/** The house goes into the career, once: whatever is drawn again later finds the settlement. */
function settle(round: RoundState, house: Project): void {
  const { world } = round;
  if (!world || round.applied) return;
  round.applied = true;
  round.settlement = settleProject(world, house);
  saveCareer(world);
}

const goodScore = 7;

/** How the house is greeted: heard once, and a success may be followed by the support prompt. */
function greet({ world, settlement, result }: RoundState, { profit = 0 }: Project): void {
  const { place = 0 } = result ?? {};
  const isGood = settlement ? settlement.rec.score >= goodScore : place <= 2;
  if (profit > 0) playCue(isGood ? 'win' : 'coin');
  else playCue('lose');
  const isSuccess = settlement ? isGood && !world?.player.over : place === 1;
  if (profit > 0 && isSuccess && isOffered('requestSupportPrompt')) screens.requestSupportPrompt('emo');
}

function goOn(): void {
  screens.showHeadquarters('map');
  scrollTo(0, 0);
}

function wireResult(): void {
  const screen = area('screen');
  const press = (selector: string, action: () => void) => {
    for (const button of screen.querySelectorAll<HTMLElement>(selector)) button.onclick = action;
  };
  press('#next, [data-next]', goOn);
  press('#again', () => screens.openSingleMode());
  press('#card', () => void exportResultCard());
}

/** What became of the player's house. In a career the first drawing settles it. */
export function showResult(): void {
  const { round } = session;
  const house = ownProject(round);
  if (!house?.done) return;
  stopRound();
  const isFirst = !round.result;
  settle(round, house);
  round.result = {
    place: finishedRivals(round).indexOf(house) + 1,
    rating: houseRating(house),
    reviews: residentReviews(house, (round.seed ?? 0) + 17),
  };
  round.screen = screens.showResult;
  setAct(3);
  screens.buildHeaderBar();

  write(
    area('screen'),
    html`<div class="stage final">
      <section class="panel finalmap">${mapToolbar(false)}</section>
      <div class="stack">${resultPanels(house, round)}</div>
    </div>`,
  );
  wireResult();
  mountCityMap({ focus: house.plot, zoom: 1.2, zoomLift: 50 });
  scrollTo(0, 0);
  if (isFirst) greet(round, house);
}

function softwareNames({ plan }: Project): string {
  const products = softwareSlots.map((slot) => productRow(slot, plan.tools[slot])).filter(({ cost }) => cost > 0);
  return products.length > 0 ? joinNames(products.map(({ name }) => translate(name))) : translate('без софта');
}

function cardTitle({ settlement, result, ...round }: RoundState): string {
  if (settlement) return translate('Оценка дома {0} из 10', [decimalComma(settlement.rec.score.toFixed(1))]);
  if (result?.place === 1) return translate('Первое место по прибыли');
  return translate('{0}-е место из {1}', [result?.place, finishedRivals(round).length]);
}

/** What the picture of the finished house says. */
function cardOf(house: Project, round: RoundState): Omit<ResultCard, 'cityCanvas'> {
  const { world, result } = round;
  const { jk = '', plot, totalFloors, profit = 0, month, quality = 0 } = house;
  const { rating = 0, reviews = [] } = result ?? {};
  const complex = world ? joinNames([jk, cityName(plot?.city ?? ''), '']) : '';
  const place = translate(locationClasses[plot?.loc ?? 'ordinary'].name);
  const gain = roundHalfUp(profit);
  return {
    company: world ? shortCompanyName(world.player) : translate('Один раунд'),
    subtitle: translate('{0}{1}, {2} эт.', [complex, place, totalFloors]),
    title: cardTitle(round),
    big: translate('{0}{1} млн Ŧ прибыли', [gain < 0 ? '−' : '+', Math.abs(gain)]),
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

async function saveCard(house: Project, round: RoundState): Promise<ExportStatus> {
  try {
    // A canvas waits for no font.
    await document.fonts.ready;
    const cityCanvas = document.querySelector<HTMLCanvasElement>('canvas#city') ?? undefined;
    return await exportToFile(cardFile, await canvasToPng(drawResultCard({ ...cardOf(house, round), cityCanvas })));
  } catch {
    return 'failed';
  }
}

/** Gives the player a picture of the house to show around. */
async function exportResultCard(): Promise<void> {
  const { round } = session;
  const house = ownProject(round);
  if (!house?.done) return;
  const status = await saveCard(house, round);
  const hint = document.getElementById('cardhint');
  const words = { saved: translate('Карточка сохранена'), declined: '', failed: translate('Не получилось сохранить') };
  if (hint) hint.textContent = words[status];
}
