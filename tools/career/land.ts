import { makeRng, shuffle } from '../../src/base/random.ts';
import { forecastProject } from '../../src/sim/forecast.ts';
import { contractorOffers } from '../../src/sim/project/contractors.ts';
import { createProject, newDeveloper } from '../../src/sim/project/create.ts';
import type { Offer, Plan, Plot } from '../../src/sim/records/plan.ts';
import type { Developer } from '../../src/sim/records/project.ts';
import { bidBeyond } from '../../src/ui/hq/auction/bid-scale.ts';
import { costOfBid } from '../../src/ui/hq/auction/lot-estimate.ts';
import { usualBids } from '../../src/ui/hq/auction/rival-bids.ts';
import { type EconomyContext, playerEconomyContext } from '../../src/world/economy/building-terms.ts';
import { listedPlots } from '../../src/world/economy/plots-for-sale.ts';
import type { World } from '../../src/world/records/world.ts';
import { biddingRivals, isOpenTo, placeBid } from '../../src/world/rivals/auction.ts';
import { careerMonths } from '../../src/world/tables/economy.ts';

/** How a player looks for land. */
export interface Habits {
  /** Plots looked at, of all that are for sale. */
  plots: number;
  /** Most queues that the player dares to build. */
  queues: number;
}

/** With fewer months left nothing can be finished. */
const shortestHouse = 18;

/** Plans that are looked at closely, and trial runs for each of them. */
const shortList = 4;
const trials = 4;

export interface Deal {
  plot: Plot;
  plan: Plan;
  bid: number;
  /** Millions for every month that the house takes. */
  monthly: number;
  months: number;
}

/** Tops whatever is usual. To be quite sure of a plot costs more than to lose one now and then. */
function winningBid(world: World, plot: Plot): number {
  const bids = biddingRivals(world).flatMap((rival) => usualBids(rival, plot));
  return Math.max(plot.startPrice, bidBeyond(Math.max(0, ...bids)));
}

/** What the company could build on a plot, leaving out what hardly changes the result. */
function plansFor(world: World, plot: Plot, { maxFloors = 12, maxPhases = 1, business }: EconomyContext): Plan[] {
  const { stack } = world.player;
  const floors = Math.min(maxFloors, plot.maxFloors);
  const classes = business ? (['comfort', 'business'] as const) : (['comfort'] as const);
  return classes.flatMap((cls) =>
    Array.from({ length: maxPhases }, (_, i) => i + 1).map((phases) => ({
      cls,
      floors,
      designer: 'mid' as const,
      gpIndex: 1,
      tools: { ...stack },
      phases,
    })),
  );
}

/** Value less cost for every month of work: a rough sum that needs no trial run. */
function roughWorth(
  plot: Plot,
  plan: Plan,
  offers: readonly Offer[],
  terms: EconomyContext,
  monthsLeft: number,
): number {
  const developer = { ...newDeveloper('p', ''), plot, plotPrice: plot.startPrice };
  const house = createProject(developer, plan, offers, terms);
  return house.workMonths > monthsLeft ? 0 : (house.planValue - house.planCost) / house.workMonths;
}

/** The best deals on the market, the most profitable for its time first. None when nothing would earn anything. */
export function findDeals(world: World, { plots, queues }: Habits): Deal[] {
  const monthsLeft = careerMonths - world.month;
  if (monthsLeft < shortestHouse) return [];
  const rng = makeRng(world.rs);
  const offers = contractorOffers(rng);
  return shuffle(listedPlots(world).filter(isOpenTo(world)), rng)
    .slice(0, plots)
    .flatMap((plot) => {
      const terms = playerEconomyContext(world, plot);
      return plansFor(world, plot, terms)
        .filter(({ phases = 1 }) => phases <= queues)
        .map((plan) => ({ plot, plan, terms, worth: roughWorth(plot, plan, offers, terms, monthsLeft) }));
    })
    .sort((a, b) => b.worth - a.worth)
    .slice(0, shortList)
    .map(({ plot, plan, terms }) => {
      const { m, p } = forecastProject(plot, plan, offers, terms, trials, plot.startPrice);
      const bid = winningBid(world, plot);
      const profit = p[1] - costOfBid(plot, bid);
      return { plot, plan, bid, monthly: profit / m[1], months: m[1] };
    })
    .filter(({ monthly, months }) => monthly > 0 && months <= monthsLeft)
    .sort((a, b) => b.monthly - a.monthly);
}

/** Goes to the auction. A plot that is won waits in the company for its plan. */
export function bidFor(world: World, plot: Plot, bid: number): Developer | undefined {
  const { won } = placeBid(world, plot, bid);
  if (won) world.player.active = won;
  return won;
}
