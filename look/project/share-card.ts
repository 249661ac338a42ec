/*
 * Lets a career run without a player until rivals have finished houses, and makes the cards of the
 * best and the worst of them by profit. `cardOf` gathers the texts and figures of a house, and
 * `mapOf` paints its city on a canvas for the card. The variants in `draw` replace single fields
 * of such a card to reach cases that the houses may not offer. The cards are made only when their
 * tiles are painted.
 */
import { decimalComma, formatMoney, formatNumber } from '../../src/i18n/formats.ts';
import { joinNames } from '../../src/i18n/joining.ts';
import { translate } from '../../src/i18n/translate.ts';
import { mapHeight, mapWidth } from '../../src/render/city/kit/projection.ts';
import { deadline } from '../../src/sim/project/ledger.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { starString } from '../../src/ui/common/widgets/people.ts';
import { drawResultCard, type ResultCard } from '../../src/ui/project/result/share-card-picture.ts';
import { worldMonth } from '../../src/world/month.ts';
import { newCareer } from '../../src/world/new-career.ts';
import { houseRating, houseScore } from '../../src/world/releases/house-score.ts';
import { residentReviews } from '../../src/world/releases/reviews.ts';
import { cityById, cityName } from '../../src/world/tables/cities.ts';
import { cityScene, openingCamera, paintCity } from '../city/city-picture.ts';
import type { Look } from '../sheets.ts';
import { tiles } from '../tiles.ts';

/** The houses that rivals have finished in the first years. */
function finishedHouses(): Project[] {
  // A fixed seed, and no save is read. The loop relies on `worldMonth` to move the month on, and
  // stops at month 42.
  const world = newCareer(undefined, 7);
  while (world.month < 42) worldMonth(world);
  return Object.values(world.cities).flatMap(({ built }) => built);
}

/**
 * The canvas has twice the pixels of the map in each direction. After `scale(2, 2)` everything is
 * still placed in the units of the map, only finer.
 */
function mapOf(house: Project, look: Look): HTMLCanvasElement {
  const canvas = Object.assign(document.createElement('canvas'), { width: 2 * mapWidth, height: 2 * mapHeight });
  const ctx = canvas.getContext('2d');
  const city = cityById(house.plot?.city ?? '');
  if (!ctx || !city) throw new Error('There is nothing to paint the city on, or no city.');
  ctx.scale(2, 2);
  const scene = cityScene(ctx, city, look);
  const { middle, scale } = openingCamera(scene, mapWidth);
  // Keeps the middle of the opening view but comes half as near again: a scale of 0.8 becomes 1.2.
  paintCity(scene, mapWidth, mapHeight, { middle, scale: 1.5 * scale });
  return canvas;
}

function cardOf(house: Project, look: Look): ResultCard {
  // Fields that a house may lack get a neutral value, so a card can always be filled. A profit of
  // exactly 0 counts as good, and a quality of 0.876 is shown as 88%.
  const { jk = '', plot, totalFloors, profit = 0, month, quality = 0 } = house;
  const rating = houseRating(house);
  return {
    cityCanvas: mapOf(house, look),
    company: house.name,
    subtitle: translate('{0}{1}, {2} эт.', [joinNames([jk, '']), cityName(plot?.city ?? ''), totalFloors]),
    title: translate('Оценка дома {0} из 10', [formatNumber(houseScore(house), 1)]),
    big: formatMoney(profit, { sign: true }),
    bigGood: profit >= 0,
    rows: [
      [translate('Срок'), translate('{0} мес. из {1}', [month, deadline(house)])],
      [translate('Качество'), translate('{0}%', [Math.round(100 * quality)])],
      [translate('Дольщики'), `${starString(rating)} ${decimalComma(rating)}`],
      [translate('Софт'), 'Lumora CDE, Lumora CPM, Lumora SS, Lumora Handover, Lumora Mobile'],
    ],
    quote: residentReviews(house, 17)[0],
  };
}

const longName = 'Northern Riverside Development & Sons';

/** The card in full size: of a good house, of one that lost money, with long names, without map and review. */
export default function draw(host: HTMLElement, look: Look) {
  // From the highest profit to the lowest; a missing profit counts as 0. `flatMap` has made a new
  // array, so sorting leaves the world as it was.
  const houses = finishedHouses().sort((a, b) => (b.profit ?? 0) - (a.profit ?? 0));
  // With a single house both are the same one.
  const [best, worst] = [houses[0], houses.at(-1)];
  // Both are undefined only when the list is empty.
  if (!best || !worst) throw new Error('Nobody has finished a house yet.');
  const cards: Record<string, () => ResultCard> = {
    'a good house': () => cardOf(best, look),
    'a loss': () => ({ ...cardOf(worst, look), big: formatMoney(-48), bigGood: false }),
    'long names': () => {
      // Takes the finished card first, because the long subtitle is put in front of the real one.
      const card = cardOf(best, look);
      const big = formatMoney(1234567, { sign: true });
      return { ...card, company: longName, subtitle: `${longName}, ${card.subtitle}`, title: longName, big };
    },
    'no map, no review': () => ({ ...cardOf(best, look), cityCanvas: undefined, quote: undefined }),
  };
  const painters = Object.entries(cards).map(([name, card]) => {
    // The finished card is copied in its own size, without scaling, so the tile below has to be as
    // large as the card.
    const paint = (ctx: CanvasRenderingContext2D) => ctx.drawImage(drawResultCard(card()), 0, 0);
    return [name, paint] as const;
  });
  tiles(host, look, { width: 1200, height: 630 }, Object.fromEntries(painters));
}
