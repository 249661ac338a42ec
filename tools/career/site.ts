import type { Rng } from '../../src/base/random.ts';
import { resolvePending } from '../../src/sim/decisions/engine.ts';
import { previewOption } from '../../src/sim/decisions/preview.ts';
import { forecastProject } from '../../src/sim/forecast.ts';
import { defendClaim } from '../../src/sim/handover/claims.ts';
import { monthStep } from '../../src/sim/month/step.ts';
import { contractorOffers } from '../../src/sim/project/contractors.ts';
import { createProject } from '../../src/sim/project/create.ts';
import type { Decision, DecisionRule } from '../../src/sim/records/decision.ts';
import type { Offer, Plan, Plot } from '../../src/sim/records/plan.ts';
import type { Developer, Project } from '../../src/sim/records/project.ts';
import { designers } from '../../src/sim/rules.ts';
import { punchList } from '../../src/sim/stages.ts';
import { runCampaign } from '../../src/world/company/advertising.ts';
import { companyLevel } from '../../src/world/company/levels.ts';
import { campaignUnlockLevel } from '../../src/world/company/unlocks.ts';
import { playerEconomyContext } from '../../src/world/economy/building-terms.ts';
import { followHouse, planningRng, siteRng } from '../../src/world/own-house.ts';
import type { World } from '../../src/world/records/world.ts';
import { settleProject } from '../../src/world/releases/settlement.ts';
import { campaigns } from '../../src/world/tables/campaigns.ts';

/** Millions that a month, a defect, a star of the rating and a point of reputation are worth to the player. */
const worth = { month: 8, defect: 3, rating: 20, rep: 3 } as const;

/** What an option costs all in all, in good luck and in bad. */
function burden(project: Project, decision: Decision, option: number): number {
  if (decision.kinds?.[option] === 'game') return Number.POSITIVE_INFINITY;
  const lucks = [0.999, 0.001].map((draw) => {
    const { money, months, defects, rate, rep, peek } = previewOption(project, decision, option, draw);
    const trick = peek ? peek.caught * (peek.fine + worth.rep * (peek.rep ?? 0)) - (peek.gain ?? 0) : 0;
    return money + worth.month * months + worth.defect * defects - worth.rating * rate - worth.rep * rep + trick;
  });
  return lucks.reduce((sum, luck) => sum + luck, 0);
}

/** Whatever costs least. */
function sensibleAnswer(project: Project, decision: Decision): number {
  const burdens = (decision.options ?? []).map((_, option) => burden(project, decision, option));
  return burdens.indexOf(Math.min(...burdens));
}

/** Settles on a designer and a contractor, by trial runs. */
function choosePlan(world: World, plot: Plot, price: number, plan: Plan, offers: readonly Offer[]): Plan {
  const variants = (Object.keys(designers) as Plan['designer'][]).flatMap((designer) =>
    offers.map((_, gpIndex) => ({ ...plan, designer, gpIndex })),
  );
  const terms = playerEconomyContext(world, plot, plan.tools);
  const profits = variants.map((variant) => forecastProject(plot, variant, offers, terms, 4, price).p[1]);
  return variants[profits.indexOf(Math.max(...profits))] ?? plan;
}

function advertise(world: World, project: Project): void {
  const level = companyLevel(world);
  for (const key of ['outdoor', 'target', 'reels', 'posts']) {
    if (project.mkt > 25 || campaignUnlockLevel(key) > level || !campaigns[key]) continue;
    runCampaign(project, key, playerEconomyContext(world).mktMult);
  }
}

function disputeClaims(project: Project, rng: Rng): void {
  project.flats?.forEach(({ just }, flat) => {
    if (!just) defendClaim(project, flat, rng);
  });
}

/** Hands over as soon as nothing is left to fix; all other questions wait until the month is over. */
const handOverInTime: DecisionRule = (project, { id }) => {
  if (id !== punchList) return undefined;
  return project.punchOpen === 0 || (project.punchMonths ?? 0) >= 3 ? 1 : 0;
};

/**
 * Builds on the plot that the company has won, month by month as the construction screen does, and settles the house.
 * A careless player takes whatever comes: no trial runs, no advertising, any answer.
 */
export function* buildHouse(world: World, developer: Developer, wish: Plan, isCareless: boolean): Generator<World> {
  const { player } = world;
  const rng = siteRng(world);
  const offers = contractorOffers(planningRng(world));
  const plot = developer.plot as Plot;
  const plan = isCareless ? wish : choosePlan(world, plot, developer.plotPrice, wish, offers);
  const project = createProject(developer, plan, offers, playerEconomyContext(world, plot, plan.tools));
  player.active = project;
  // With this a save from here goes on in the construction screen.
  player.activeG = { act: 2, plan, gpOffers: offers, speed: 1 };

  while (!project.done) {
    const { month } = project;
    monthStep(project, rng, handOverInTime);
    while (project.pending) {
      const { pending } = project;
      const answer = isCareless ? rng.int(0, (pending.options?.length ?? 1) - 1) : sensibleAnswer(project, pending);
      resolvePending(project, rng, pending.kinds?.[answer] === 'game' ? 0 : answer);
    }
    if (!isCareless) {
      advertise(world, project);
      disputeClaims(project, rng);
    }
    yield* followHouse(world, project, month);
  }
  settleProject(world, project);
  // The player has read it.
  world.player.result = null;
}
