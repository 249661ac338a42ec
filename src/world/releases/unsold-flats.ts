import { roundHalfUp, sum, toTenths } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import type { Project } from '../../sim/records/project.ts';
import { tailSoldNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import type { Company, Tail } from '../records/company.ts';
import type { World } from '../records/world.ts';

/** A house with a poorer score has to give its last flats away for less. */
export function lastFlatsFactor(score: number): number {
  if (score < 5) return 0.85;
  return score < 6.5 ? 0.93 : 1;
}

/** What the flats that nobody has bought by the handover will bring, and how long that takes. */
export function unsoldFlats({ rep }: Company, project: Project): Tail {
  const { jk = '', value = 0, score = 5, mkt = 0, phases, priceKEff = 0 } = project;
  const demand = Math.min(0.95, 0.78 + 0.008 * mkt + 0.012 * score);
  const sold = Math.max(0.5, demand - 0.04 * (phases.length - 1) - 0.5 * priceKEff);
  const total = Math.max(0, value * (1 - sold));
  const months = Math.max(2, roundHalfUp((2 + 0.8 * score) * (1.15 - rep / 300)));
  return { jk, left: total, total, per: total / months, months, disc: lastFlatsFactor(score) };
}

/** Millions that the last flats of finished houses still have to bring. */
export const pendingTailSales = ({ tails }: Pick<Company, 'tails'>): number => sum(tails.map(({ left }) => left));

/** What is left below this share goes at a discount, where the house is not a good one. */
const lastShare = 0.3;

/** Millions that nobody will miss. */
const nothing = 0.01;

/** Millions that a whole tail brings, with its last months at a discount. */
function tailIncome({ total, months, disc }: Tail): number {
  const cheapMonths = months - Math.floor((1 - lastShare) * months);
  return total * (1 - (1 - disc) * (cheapMonths / months));
}

/** Sells a month's worth of flats and returns the money. */
function sellFlats(world: World, tail: Tail): number {
  const sold = Math.min(tail.per, tail.left);
  tail.left -= sold;
  if (tail.disc >= 1 || tail.left >= lastShare * tail.total) return sold;
  if (!tail.discSaid) {
    tail.discSaid = true;
    const values = [tail.jk, roundHalfUp((1 - tail.disc) * 100)];
    const text = translate('{0}: последние квартиры отдаём со скидкой {1}%', values);
    postNews(world, 'market', text, { minor: true, mine: true });
  }
  return sold * tail.disc;
}

/** A month of the flats that were unsold at the handover. While a house is being built, their money waits. */
export function tailSalesMonth(world: World, building: boolean): void {
  const { player } = world;
  for (const tail of player.tails) {
    if (tail.left <= 0) continue;
    const money = sellFlats(world, tail);
    if (building) player.tailCash = (player.tailCash ?? 0) + money;
    else player.cash = toTenths(player.cash + money);
    if (tail.left > nothing) continue;
    const { text, ...article } = tailSoldNews(world, tail.jk, tailIncome(tail), building);
    postNews(world, 'release', text, { ...article, mine: true, tone: 'good' });
  }
  player.tails = player.tails.filter(({ left }) => left > nothing);
}
