import { roundHalfUp } from '../../../base/numbers.ts';
import { makeRng } from '../../../base/random.ts';
import { trialProfit } from '../../../sim/forecast.ts';
import { contractorOffers } from '../../../sim/project/contractors.ts';
import { createProject, newDeveloper } from '../../../sim/project/create.ts';
import type { Plan, Plot, ProjectOptions } from '../../../sim/records/plan.ts';
import type { Stack } from '../../../sim/records/software.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { playerEconomyContext } from '../../../world/economy/building-terms.ts';
import type { World } from '../../../world/records/world.ts';
import type { RoundState } from '../../common/session.ts';

/** What every million above the start price costs in the end, with its interest. */
const costOfMillion = 1.15;

/** How much less a house earns when its plot is bought at `bid`, and not at the start price. */
export const costOfBid = ({ startPrice }: Plot, bid: number): number => costOfMillion * (bid - startPrice);

/** The house by which plots are compared: an ordinary one, as high as it may be. */
const standardPlan = (floors: number, tools: Readonly<Stack>): Plan => ({
  cls: 'comfort',
  floors,
  designer: 'mid',
  gpIndex: 1,
  tools: { ...tools },
  style: 'duo',
  phases: 1,
  order: null,
  price: 0,
});

/** Builds the house on the plot several times over, bought at the start price. Profits, the lowest first. */
function trialProfits(plot: Plot, plan: Plan, options: ProjectOptions, runs: number): number[] {
  const profits = Array.from({ length: runs }, (_, run) => {
    const rng = makeRng(4242 + 131 * run + 7 * plot.id);
    const developer = { ...newDeveloper('e', 'e'), plot, plotPrice: plot.startPrice };
    return trialProfit(createProject(developer, plan, contractorOffers(rng), options), rng);
  });
  return profits.sort((a, b) => a - b);
}

// The single round

const singleRuns = 6;
const medians = new Map<string, number>();

/** What an ordinary house is expected to earn on a plot of the single round that is bought at `bid`. */
export function estimateLotProfit({ seed, mods }: Pick<RoundState, 'seed' | 'mods'>, plot: Plot, bid: number): number {
  const key = `${seed}:${plot.id}`;
  let median = medians.get(key);
  if (median === undefined) {
    const profits = trialProfits(plot, standardPlan(plot.maxFloors, defaultStack), mods ?? {}, singleRuns);
    median = ((profits[2] as number) + (profits[3] as number)) / 2;
    medians.set(key, median);
  }
  return median - costOfBid(plot, bid);
}

// The career

interface LotRange {
  /** Of the house that was tried. */
  floors: number;
  lo: number;
  hi: number;
}

const careerRuns = 8;

/** What is known about each plot, and on which terms it was found out. */
const estimates = new WeakMap<World, { terms: string; ranges: Map<string, LotRange> }>();

export const lotKey = ({ city, id }: Plot): string => `${city}:${id}`;

/**
 * The ranges that have been worked out already, by `lotKey`: that takes a moment each. All are forgotten with the
 * month, and with whatever else changes what the company can do and pay.
 */
export function knownRanges(world: World): Map<string, LotRange> {
  const { stack } = world.player;
  const context = playerEconomyContext(world, null, stack);
  const terms = JSON.stringify([stack, context, context.designerCost?.('mid')]);
  let known = estimates.get(world);
  if (known?.terms !== terms) {
    known = { terms, ranges: new Map() };
    estimates.set(world, known);
  }
  return known.ranges;
}

/** Between which profits an ordinary house mostly ends on a plot that is bought at the start price. */
export function estimateLotRange(world: World, plot: Plot): LotRange {
  const known = knownRanges(world);
  const key = lotKey(plot);
  let range = known.get(key);
  if (!range) {
    const { stack } = world.player;
    const options = playerEconomyContext(world, plot, stack);
    const floors = Math.min(plot.maxFloors, options.maxFloors ?? 99);
    const profits = trialProfits(plot, standardPlan(floors, stack), options, careerRuns);
    const at = (share: number) => roundHalfUp(careerRuns * share);
    range = { floors, lo: profits[at(0.15)] as number, hi: profits[at(0.85) - 1] as number };
    known.set(key, range);
  }
  return range;
}

/** The same for a plot that is bought at `bid`. */
export function lotRangeAtBid(world: World, plot: Plot, bid: number): LotRange {
  const { floors, lo, hi } = estimateLotRange(world, plot);
  const cost = costOfBid(plot, bid);
  return { floors, lo: lo - cost, hi: hi - cost };
}
