import { makeRng } from '../../src/base/random.ts';
import { isFinished } from '../../src/sim/project/under-construction.ts';
import { takeRescue } from '../../src/world/company/rescue-loan.ts';
import { listedPlots } from '../../src/world/economy/plots-for-sale.ts';
import { idleMonth } from '../../src/world/month.ts';
import { newCareer } from '../../src/world/new-career.ts';
import type { World } from '../../src/world/records/world.ts';
import { settleProject } from '../../src/world/releases/settlement.ts';
import { gigMonth, gigOffers, settleGig, takeGig } from '../../src/world/side-contracts.ts';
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

/** A month without a house: of work for others when there is some, else of waiting. */
function* passMonths(world: World): Generator<World> {
  const { player } = world;
  const offers = gigOffers(world);
  const best = offers.filter(({ can }) => can).sort((a, b) => b.pay * b.chance - a.pay * a.chance)[0];
  if (!best || !takeGig(world, offers.indexOf(best))) {
    idleMonth(world);
    yield world;
    return;
  }
  while (player.gigRun) {
    if (gigMonth(world)) settleGig(world);
    yield world;
  }
}

function anyDeal(world: World): Pick<Deal, 'plot' | 'plan' | 'bid'> | undefined {
  const plots = listedPlots(world);
  if (plots.length === 0) return undefined;
  const plot = makeRng(world.rs).pick(plots);
  const { stack } = world.player;
  const plan = { cls: 'comfort', floors: 9, designer: 'cheap', gpIndex: 0, tools: stack } as const;
  return { plot, plan, bid: 2 * plot.startPrice };
}

/**
 * A career month by month, to its end by bankruptcy or in its last month, as a player would play it: no rule is bent.
 * Whoever has seen enough may leave.
 */
export function* playMonths(seed: number, kind: PlayerKind): Generator<World, World> {
  const world = newCareer(undefined, seed);
  const { player } = world;
  const habits = players[kind];
  while (!player.over || takeRescue(world)) {
    if (habits) runHeadquarters(world);
    const deal = habits ? findDeals(world, habits)[0] : anyDeal(world);
    const developer = deal && bidFor(world, deal.plot, deal.bid);
    if (developer) {
      yield* buildHouse(world, developer, deal.plan, !habits);
      continue;
    }
    yield* passMonths(world);
  }
  return world;
}

interface CareerOptions {
  player?: PlayerKind;
  /** Called after every month, between two steps of the world. */
  onMonth?(world: World): void;
}

/** A whole career. */
export function playCareer(seed: number, { player = 'shrewd', onMonth }: CareerOptions = {}): World {
  const months = playMonths(seed, player);
  let month = months.next();
  for (; !month.done; month = months.next()) onMonth?.(month.value);
  return month.value;
}

/** A career up to the first month that is wanted. */
export function playUntil(seed: number, isWanted: (world: World) => boolean, player: PlayerKind = 'shrewd'): World {
  for (const world of playMonths(seed, player)) if (isWanted(world)) return world;
  throw new Error(`Career ${seed} of the ${player} player never comes to such a month.`);
}

/** The career of a good player who has just handed over a house, after so many months at least. */
export function playToHandover(seed: number, month: number): World {
  const world = playUntil(seed, ({ month: now, player }) => now >= month && isFinished(player.active));
  const { active } = world.player;
  if (isFinished(active)) settleProject(world, active);
  world.player.result = null;
  return world;
}
