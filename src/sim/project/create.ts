import { cycle, ownRow } from '../../base/lookup.ts';
import { roundHalfUp, sum } from '../../base/numbers.ts';
import type { Offer, Plan, Plot, ProjectOptions } from '../records/plan.ts';
import type { Developer, Project, Queue, QueueLayout } from '../records/project.ts';
import { CFG, designers, queueOverlap, queueRateAdd } from '../rules.ts';
import { defaultStack } from '../software/catalogue.ts';
import { constructionCost, upfrontCosts } from './building-costs.ts';
import { defaultShape, designCombo, optionAvailable } from './design.ts';
import { facadeOptions, shapeOptions } from './design-options.ts';
import { marketValue } from './flat-price.ts';
import { mostQueues, queueLayout } from './queues.ts';
import { standardTeam } from './team.ts';

export const newDeveloper = (id: string, name: string): Developer => ({ id, name, plot: null, plotPrice: 0 });

const standardSkill = 30;
const standardReputation = 40;
const standardMarketMonth = 24;
const leastCalcErr = 0.01;
/** Each further queue finds this share more clashes between the drawings. */
const collisionsPerQueue = 0.3;

/** A bureau that nobody knows works like the middle one. */
const designerOf = (plan: Plan) => ownRow(designers, plan.designer) ?? designers.mid;

/** Which open facade a house wears whose plan names none that suits its class. */
function fallbackFacade(developer: Developer, plot: Plot, plan: Plan): string {
  const suitable = Object.keys(facadeOptions).filter((key) => optionAvailable(facadeOptions, key, plan.cls, 1));
  return cycle(suitable, plot.id * 7 + developer.id.charCodeAt(0));
}

/** The developer's own copy of the plan, with everything in it that was left open. */
function settledPlan(developer: Developer, plot: Plot, plan: Plan): Plan {
  const { arch, ...rest } = plan;
  const shape = optionAvailable(shapeOptions, arch, plan.cls) ? arch : undefined;
  return {
    ...rest,
    floors: Math.min(plan.floors, plot.maxFloors),
    style: optionAvailable(facadeOptions, plan.style, plan.cls) ? plan.style : fallbackFacade(developer, plot, plan),
    ...(shape && { arch: shape }),
    archV: shape ?? defaultShape,
    tools: { ...defaultStack, ...plan.tools },
    order: plan.order ? [...plan.order] : null,
  };
}

/** The queues in the order of building, each with its stretch of the whole progress. The last one ends at 1. */
function layQueues({ spots, order, ws, phaseT }: QueueLayout & { spots: Queue['spot'][] }): Queue[] {
  let start = 0;
  return order.map((slot, k) => {
    const work = ws[k] as number;
    const queue = { spot: spots[slot] as Queue['spot'], slot, s: start / phaseT, len: work / phaseT, rel: 0 };
    start += queueOverlap * work;
    return queue;
  });
}

/** What the company and the market change in every month of the project. */
const modifiers = (options: ProjectOptions): Project['fxm'] => ({
  defect: options.defectMult ?? 1,
  delay: options.delayMult ?? 1,
  punchFix: options.punchFixAdd ?? 0,
  claim: options.claimMult ?? 1,
  event: options.eventMult ?? 1,
  id: options.idMult ?? 1,
  legal: options.legal ?? 0,
  staff: options.staffCost ?? 0,
});

/**
 * Turns a developer that holds a plot into a project ready for its first month. Draws nothing: the same arguments
 * give the same project. The plan is copied, because forecasts build from one plan many times.
 */
export function createProject(
  developer: Developer,
  wish: Plan,
  offers: readonly Offer[],
  options: ProjectOptions = {},
): Project {
  const { plot } = developer;
  if (!plot) throw new Error(`createProject: ${developer.name} holds no plot`);

  const plan = settledPlan(developer, plot, wish);
  const layout = queueLayout(plot, Math.min(plan.phases ?? 1, options.maxPhases ?? mostQueues), plan.order);
  const designer = designerOf(plan);
  const gp = offers[plan.gpIndex] as Offer;
  const design = designCombo(plan);
  const area = plan.floors * CFG.floorArea * layout.N;

  const costs = upfrontCosts(developer.plotPrice, plan, designer, options);
  const upfront = sum(Object.values(costs));
  const ownFunds = options.ownFunds ?? CFG.ownFunds;

  const buildCost = constructionCost(plan, plot, area, gp, options);

  const prep = Math.max(
    1,
    CFG.prepMonths + (options.designerPrep?.(plan.designer) ?? designer.prep) + (options.prepAdd ?? 0),
  );
  const shellMonths = plan.floors * CFG.monthsPerFloor * layout.phaseT * design.months;
  const workMonths = (prep + shellMonths + CFG.finishMonths) * (options.monthsMult ?? 1) * gp.months;

  const valueMult = (options.valueMult ?? 1) * layout.spotAvg * design.value;
  const planValue = marketValue(area, plot, plan.cls, valueMult);

  // All in one literal: forecasts build thousands of houses, and parts spread into it cost a fifth of their time.
  return Object.assign(developer, {
    plan,
    gp,
    first: options.first ?? false,
    team: options.team ?? standardTeam(standardSkill),
    focus: plan.focus ?? 'balance',

    month: 0,
    progress: 0,
    workMonths,
    prepShare: prep / workMonths,
    finishShare: CFG.finishMonths / workMonths,
    phases: layQueues(layout),
    phaseT: layout.phaseT,
    done: false,
    delay: 0,
    delays: {},
    cal0: options.calMonth ?? (plot.id * 5 + 2) % 12,
    warm: options.warm ?? false,
    heat: false,
    marketMonth: options.marketMonth ?? standardMarketMonth,
    stage: null,

    area,
    totalFloors: plan.floors,
    calcErr: Math.max(leastCalcErr, designer.calcErr),
    sodBroken: false,
    gpRevealed: false,
    badSub: 0,

    ownFunds,
    cash: Math.max(0, ownFunds - upfront),
    debt: Math.max(0, upfront - ownFunds),
    rate: (options.rate ?? CFG.baseRate) + queueRateAdd * (layout.N - 1),
    buildCost,
    planCost: upfront + buildCost,
    planValue,
    spent: upfront,
    interestPaid: 0,
    released: 0,
    costs,
    valueMult,
    priceK: plan.price ?? 0,
    priceSum: 0,
    priceN: 0,

    stats: { q: 0, p: 0, c: 0, t: 0, d: 0 },
    hiddenDefects: 0,
    foundDefects: 0,
    fixedDefects: 0,
    disputed: 0,
    photos: 0,
    qcBonus: options.qcBonus ?? 0,
    qcPower: options.qcPower ?? 0,
    gatesDone: {},
    fxm: modifiers(options),
    _tm: null,

    pending: null,
    log: [],

    mkt: 0,
    rep: options.rep ?? standardReputation,
    flood: 0,

    collisions: roundHalfUp(
      designer.collisions * (options.collisionMult ?? 1) * (1 + collisionsPerQueue * (layout.N - 1)),
    ),
  } satisfies Omit<Project, keyof Developer>);
}
