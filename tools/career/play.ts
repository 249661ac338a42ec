import { makeRng } from '../../src/base/random.ts';
import { takeRescue } from '../../src/world/company/rescue-loan.ts';
import { listedPlots } from '../../src/world/economy/land.ts';
import { worldMonth } from '../../src/world/month.ts';
import { newCareer } from '../../src/world/new-career.ts';
import type { World } from '../../src/world/records/world.ts';
import { gigMonth, gigOffers, settleGig, takeGig } from '../../src/world/side-contracts.ts';
import { careerMonths } from '../../src/world/tables/economy.ts';
import { runHeadquarters } from './headquarters.ts';
import { bidFor, type Deal, findDeals, type Habits } from './land.ts';
import { buildHouse } from './site.ts';

/** From one who reckons everything through to one who buys the first plot at any price and leaves the rest to chance. */
export const players = {
  shrewd: { plots: 99, queues: 5 },
  ordinary: { plots: 5, queues: 2 },
  careless: null,
} as const satisfies Record<string, Habits | null>;

export type PlayerKind = keyof typeof players;

interface CareerOptions {
  player?: PlayerKind;
  /** Called after every month, between two steps of the world. */
  onMonth?(world: World): void;
}

/** A month without a house: of work for others when there is some, else of waiting. */
function passMonths(world: World, { onMonth }: CareerOptions): void {
  const { player } = world;
  const offers = gigOffers(world);
  const best = offers.filter(({ can }) => can).sort((a, b) => b.pay * b.chance - a.pay * a.chance)[0];
  if (!best || !takeGig(world, offers.indexOf(best))) {
    worldMonth(world);
    onMonth?.(world);
    return;
  }
  while (player.gigRun) {
    if (gigMonth(world)) settleGig(world);
    onMonth?.(world);
  }
}

/** One try to get a plot and to build on it. */
function tryToBuild(world: World, options: CareerOptions): boolean {
  const habits = players[options.player ?? 'shrewd'];
  if (habits) runHeadquarters(world);
  const deal = habits ? findDeals(world, habits)[0] : anyDeal(world);
  const developer = deal && bidFor(world, deal.plot, deal.bid);
  if (!developer) return false;
  buildHouse(world, developer, deal.plan, { isCareless: !habits, onMonth: options.onMonth });
  return true;
}

function anyDeal(world: World): Deal | undefined {
  const plots = listedPlots(world);
  if (plots.length === 0) return undefined;
  const plot = makeRng(world.rs).pick(plots);
  const { stack } = world.player;
  const plan = { cls: 'comfort', floors: 9, designer: 'cheap', gpIndex: 0, tools: stack } as const;
  return { plot, plan, bid: 2 * plot.startPrice, monthly: 0, months: 0 };
}

/** Plays a career to its end, by bankruptcy or in its last month, as a player would: no rule is bent. */
export function playCareer(seed: number, options: CareerOptions = {}): World {
  return continueCareer(newCareer(undefined, seed), options);
}

function continueCareer(world: World, options: CareerOptions = {}): World {
  const { player } = world;
  while (!player.over || takeRescue(world)) {
    if (tryToBuild(world, options)) continue;
    passMonths(world, options);
    if (world.month >= careerMonths) player.over = true;
  }
  return world;
}
