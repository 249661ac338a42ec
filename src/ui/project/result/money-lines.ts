import { roundHalfUp } from '../../../base/numbers.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { reworkShare } from '../../../sim/month/clashes.ts';
import { isFinished } from '../../../sim/project/under-construction.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG, locationClasses } from '../../../sim/rules.ts';
import { type RoundState, session } from '../../common/session.ts';
import { bookedLines, type MoneyLine } from './bills.ts';

/**
 * Who is compared by profit, the best first: everybody in a single round; in a career those who have handed over
 * a house just now.
 */
export function profitRanking({ devs = [], player, world } = session.round): Project[] {
  const isRecent = (house: Project) => !world || house === player || (house._wm ?? 0) >= world.month - 1;
  return devs
    .filter(isFinished)
    .filter(isRecent)
    .sort((a, b) => (b.profit ?? 0) - (a.profit ?? 0));
}

/** The winner stood on a better plot. */
function placeLine(house: Project, best?: Project): MoneyLine | undefined {
  if (!best?.plot || !house.plot || best === house) return undefined;
  const [own, other] = [locationClasses[house.plot.loc], locationClasses[best.plot.loc]];
  const gap = other.mult - own.mult;
  if (gap <= 0) return undefined;
  return [
    -house.area * CFG.basePriceM2 * CFG.classMult[house.plan.cls] * gap,
    translate('Место дешевле, чем у лидера. Ваше: {0}, ×{1}. Его: {2}, ×{3}.{4}', [
      translate(own.name),
      decimalComma(own.mult),
      translate(other.name),
      decimalComma(other.mult),
      house.gotLeftover ? translate(' Все лоты ушли соперникам.') : '',
    ]),
  ];
}

function caughtLine({ clashesCaught = 0, buildCost }: Project): MoneyLine | undefined {
  if (clashesCaught === 0) return undefined;
  const clashes = plural(clashesCaught, 'коллизию', 'коллизии', 'коллизий');
  return [clashesCaught * reworkShare * buildCost, translate('Софт поймал ещё до бетона: {0}.', [clashes])];
}

/** What may be paid above the start price before it counts as too much. */
const fairPrice = 1.3;

/** Millions that the plot cost above its start price, where that is worth a line. */
const overpaid = ({ plot, plotPrice }: Project): number =>
  plot && plotPrice > fairPrice * plot.startPrice ? plotPrice - plot.startPrice : 0;

function overpaidLine(house: Project): MoneyLine | undefined {
  const amount = overpaid(house);
  if (amount === 0) return undefined;
  const percent = roundHalfUp((amount / (house.plotPrice - amount)) * 100);
  return [-amount, translate('Участок обошёлся на {0}% дороже стартовой цены.', [percent])];
}

type Lines = readonly (MoneyLine | undefined)[];

/** The greatest loss first, the greatest gain last. */
const inOrder = (lines: Lines): MoneyLine[] => lines.filter((line) => line !== undefined).sort(([a], [b]) => a - b);

/** What has been paid for the house beyond its plan. */
export const paidLines = (house: Project): MoneyLine[] => inOrder([...bookedLines(house), overpaidLine(house)]);

/** What the house has missed or been spared: no money that was ever paid. */
export const comparedLines = (house: Project, round: RoundState): MoneyLine[] =>
  inOrder([placeLine(house, profitRanking(round)[0]), caughtLine(house)]);
