import { roundHalfUp } from '../../../base/numbers.ts';
import { createProject, newDeveloper } from '../../../sim/project/create.ts';
import { deadline, deadlineFor } from '../../../sim/project/ledger.ts';
import { queueLayout } from '../../../sim/project/queues.ts';
import type { Offer, Plot } from '../../../sim/records/plan.ts';
import type { QueueLayout } from '../../../sim/records/project.ts';
import { CFG, locationClasses } from '../../../sim/rules.ts';
import { type RoundState, session } from '../../common/session.ts';
import { ownProject } from '../site-data/own-project.ts';
import { normaliseDesign } from './allowed-design.ts';

/** What the plan comes to, before any luck. Millions and months. */
export interface Estimate {
  area: number;
  gp: Offer;
  build: number; // before the company's own factor
  toolCost: number;
  des: number;
  total: number;
  value: number;
  months: number;
  floorMonths: number; // what one more floor adds
  staff: number;
  regFine: number;
  loan: number;
  rate: number; // yearly interest on it
  PP: QueueLayout;
}

/** What the planned house costs, how long it takes and what it is worth, as the simulation itself begins it. */
export function estimatePlan({ player, plan, gpOffers, mods = {} }: RoundState = session.round): Estimate {
  if (!player?.plot || !plan || !gpOffers) throw new Error('There is no plan yet: showPreparation makes it.');
  normaliseDesign(plan);
  const { plot, plotPrice } = player;
  const house = createProject({ ...newDeveloper('e', 'e'), plot, plotPrice }, plan, gpOffers, mods);
  const { area, gp, buildCost, planCost, planValue, rate, costs, phases, totalFloors } = house;
  const { workMonths, prepShare, finishShare } = house;
  const { buildCostMult = 1, monthsMult = 1, ownFunds = CFG.ownFunds } = mods;

  // The contractor's pace shows in the forecast.
  const ownMonths = workMonths / gp.months;
  const staff = house.fxm.staff * (ownMonths / monthsMult + 1 + CFG.occupancyMonths);
  const total = planCost + staff;
  return {
    area,
    gp,
    build: buildCost / buildCostMult,
    toolCost: costs.tools ?? 0,
    des: costs.design ?? 0,
    total,
    value: planValue,
    months: roundHalfUp(ownMonths + 1 + CFG.occupancyMonths),
    // The shares are those of the plain months, before company and contractor change them.
    floorMonths: (workMonths * (1 - (prepShare + finishShare) * monthsMult * gp.months)) / totalFloors,
    staff,
    regFine: costs.regs ?? 0,
    loan: Math.max(0, total - ownFunds),
    rate,
    PP: queueLayout(plot, phases.length, plan.order),
  };
}

/** What the construction itself will be paid, with everything that the company and the market change about it. */
export const constructionCost = ({ build }: Estimate, { mods }: RoundState = session.round): number =>
  build * (mods?.buildCostMult ?? 1);

/** The month by which the house has to be handed over: the planned one, or the one that is being built. */
export function currentDeadline(round: RoundState = session.round): number {
  const house = ownProject(round);
  return house ? deadline(house) : deadlineFor(round.plan?.phases ?? 1);
}

const goodLocation = 1.1;

/** Whether flats sell dear enough there for the business class to earn what it costs. */
export const isGoodForBusiness = (plot?: Plot | null): boolean =>
  locationClasses[plot?.loc ?? 'ordinary'].mult >= goodLocation;
