import { makeRng, type Rng } from '../../base/random.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { newDeveloper } from '../../sim/project/create.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Developer } from '../../sim/records/project.ts';
import { playerEconomyContext } from '../economy/building-terms.ts';
import { nextHouseName } from '../house-names.ts';
import { rivalDealNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { cityName } from '../tables/cities.ts';
import { affordableBid } from './bids.ts';
import { settleHouse } from './month.ts';
import { rivalStartProject } from './new-house.ts';

export interface AuctionBid {
  /** "p" for the player. */
  who: string;
  name: string;
  /** Millions; null for a pass. */
  amount: number | null;
  rv?: Rival;
}

/** Whoever has more than half of a house behind it thinks of the next one. */
const mayBid = ({ out, next, active }: Rival) => !out && !next && (!active || active.done || active.progress > 0.5);

export const biddingRivals = (world: World): Rival[] => world.rivals.filter(mayBid);

/** Which plots the player's company may bid on. Whoever has no name yet gets none by the metro. */
export function isOpenTo(world: World): (plot: Plot) => boolean {
  const { metroLocked } = playerEconomyContext(world);
  return ({ loc }) => !(metroLocked && loc === 'metro');
}

/** The rivals' bids follow from the month and the plot: to leave an auction and return changes nothing. */
const auctionRng = ({ rs }: World, { id }: Plot): Rng => makeRng(rs ^ ((id + 1) * 7919));

/** The highest bid; equal ones draw lots, one number each. */
function highestBid(bids: readonly AuctionBid[], startPrice: number, rng: Rng): AuctionBid | null {
  const valid = bids.filter(({ amount }) => amount !== null && amount >= startPrice);
  const top = Math.max(...valid.map(({ amount }) => amount ?? 0));
  const [first = null, ...others] = valid.filter(({ amount }) => amount === top);
  if (others.length === 0) return first;
  const lots = [first, ...others].map((bid) => ({ bid, lot: rng() }));
  return lots.reduce((best, one) => (one.lot > best.lot ? one : best)).bid;
}

interface AuctionResult {
  /** Of everybody who came, the player's first. */
  bids: AuctionBid[];
  win: AuctionBid | null;
}

/** One sealed round. A rival that wins takes the plot at once; for the player, `placeBid` does. */
export function resolveAuction(world: World, plot: Plot, playerBid: number | null, rng: Rng): AuctionResult {
  // Normally the month that finishes a house settles it. Whoever goes bankrupt over it bids no more.
  for (const rival of biddingRivals(world)) if (rival.active?.done) settleHouse(world, rival, rng);

  const bids: AuctionBid[] = [
    { who: 'p', name: translate('Вы'), amount: playerBid },
    ...biddingRivals(world).map((rv) => ({ who: rv.id, name: rv.name, amount: affordableBid(rv, plot, rng), rv })),
  ];
  const win = highestBid(bids, plot.startPrice, rng);
  if (win?.rv) takePlot(world, win.rv, plot, win.amount ?? 0, rng);
  return { bids, win };
}

function takePlot(world: World, rival: Rival, plot: Plot, price: number, rng: Rng): void {
  if (!rival.active) {
    rivalStartProject(world, rival, plot, price, rng, true);
    return;
  }
  rival.next = { plot, price };
  plot.owner = rival.id;
  plot.listed = false;
  const { city = '', title = '' } = plot;
  const deal = { plot: title, city: cityName(city), price };
  const { text, ...article } = rivalDealNews(world, rival, deal, { finishing: rival.active.jk ?? '' });
  postNews(world, 'rival', text, { ...article, city, tone: 'bad' });
}

/** The player's company takes the plot that it has won. It is paid when the project begins. */
export function buyPlot(world: World, plot: Plot, price: number): Developer {
  const { player, month } = world;
  const { city = '', title } = plot;
  plot.owner = player.id;
  plot.listed = false;
  const headline = translate('{0} купила участок {1} в г. {2} за {3} млн Ŧ.', [
    player.company,
    title,
    cityName(city),
    formatInt(price),
  ]);
  postNews(world, 'lot', headline, { mine: true, city, tone: 'good' });
  const jk = nextHouseName(world);
  return { ...newDeveloper(player.id, translate('Вы')), plot, plotPrice: price, jk, started: month };
}

/** The player's company bids. What it wins waits as `won` for its plan; lost auctions are counted. */
export function placeBid(world: World, plot: Plot, bid: number): AuctionResult & { won?: Developer } {
  const { player } = world;
  const result = resolveAuction(world, plot, bid, auctionRng(world, plot));
  if (result.win?.who === player.id) return { ...result, won: buyPlot(world, plot, bid) };
  player.lostBids = (player.lostBids ?? 0) + 1;
  return result;
}
