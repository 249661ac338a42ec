import { makeRng } from '../../../base/random.ts';
import { contractorOffers } from '../../../sim/project/contractors.ts';
import type { Plan } from '../../../sim/records/plan.ts';
import { defaultStack } from '../../../sim/software/catalogue.ts';
import { softwareSlots } from '../../../sim/software/products.ts';
import { playerEconomyContext } from '../../../world/economy/building-terms.ts';
import { type RoundState, session } from '../../common/session.ts';
import { floorOptions, normaliseDesign } from './allowed-design.ts';
import { currentDeadline } from './estimate.ts';
import { riskForecast } from './risk.ts';
import { offeredProducts } from './software-step.ts';

/** The terms of the company and the market, which follow its people and the software of the plan. */
export function refreshTerms(round: RoundState): void {
  const { world, player, plan } = round;
  if (world) round.mods = playerEconomyContext(world, player?.plot, plan?.tools);
}

const usualPlan = (round: RoundState): Plan => ({
  cls: 'comfort',
  floors: floorOptions(round).at(-1) ?? 0,
  designer: 'mid',
  gpIndex: 1,
  phases: 1,
  order: null,
  style: 'duo',
  price: 0,
  tools: { ...(round.world?.player.stack ?? defaultStack) },
});

/** A plan that has waited may want software that the company has replaced, or a height that nobody offers. */
function settlePlan(plan: Plan, round: RoundState): void {
  const options = floorOptions(round);
  if (!options.includes(plan.floors)) {
    plan.floors = options.findLast((floors) => floors < plan.floors) ?? (options[0] as number);
  }
  for (const slot of softwareSlots) {
    const offered = offeredProducts(slot);
    if (!offered.includes(plan.tools[slot])) plan.tools[slot] = offered.at(-1) ?? defaultStack[slot];
  }
  normaliseDesign(plan);
}

/** The first house is planned only as high as it can be finished in time. Done once; then the player decides. */
export function firstProjectFloors(round: RoundState = session.round): void {
  const { plan, world } = round;
  if (!plan || plan.stepDone || (world && world.player.history.length > 0)) return;
  plan.stepDone = true;
  for (const floors of floorOptions(round).reverse()) {
    plan.floors = floors;
    const forecast = riskForecast(round);
    if (!forecast || forecast.m[1] <= currentDeadline(round)) break;
  }
  plan.stepFloors = plan.floors;
}

/** Brings everything into the round that a house is planned with. What is there already stays. */
export function beginPlanning(round: RoundState): void {
  refreshTerms(round);
  round.gpOffers ??= contractorOffers(round.r ?? makeRng((round.seed ?? 0) + 5));
  round.plan ??= usualPlan(round);
  settlePlan(round.plan, round);
  firstProjectFloors(round);
}
