import { sum } from '../../../base/numbers.ts';
import { makeRng, type Rng } from '../../../base/random.ts';
import { profitSoFar, spread, trialHouses } from '../../../sim/forecast.ts';
import { moveInLoss } from '../../../sim/handover/valuation.ts';
import { contractorOffers, strangersOf } from '../../../sim/project/contractors.ts';
import { createProject } from '../../../sim/project/create.ts';
import type { Offer, Plan, ProjectOptions } from '../../../sim/records/plan.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { playerEconomyContext } from '../../../world/economy/building-terms.ts';
import { siteRng } from '../../../world/own-house.ts';
import type { Archetype } from '../../../world/records/rival.ts';
import type { RoundState } from '../../common/session.ts';
import { projectForecast } from '../panels/forecast.ts';
import { forecastRuns } from '../prep/risk.ts';
import { skipOldNews } from './month.ts';

type Feeds = Required<Pick<RoundState, 'stats' | 'qcHist' | 'docs' | 'docSeq' | 'docR' | 'kspFact' | 'ph'>>;

/** The counters, papers and photos of a building site on which nothing has happened yet. */
export const emptyFeeds = (seed: number): Feeds => ({
  stats: { fixed: 0, disputed: 0, hiddenNew: 0 },
  qcHist: [],
  docs: [],
  docSeq: 0,
  docR: makeRng(seed + 99),
  kspFact: {},
  ph: { items: [], chat: [], found: 0, seq: 0, recent: [], r: makeRng(seed + 77) },
});

const longestStretch = 1.6;

/** The share of its value that a finished house has lost to what its owners found. */
function valueLost(house: Project): number {
  const { value = 0, quality = 1 } = house;
  const flawless = value / quality;
  return flawless > 0 ? moveInLoss(house, flawless) / flawless : 0;
}

/**
 * How much longer than planned such a house takes, how good it gets and what it brings: the forecast on screen begins
 * with the profit that the preparation has shown.
 */
function calibrateDeadline(project: Project, plan: Plan, offers: readonly Offer[], mods: ProjectOptions): void {
  project.fcK = 1;
  if (!project.plot) return;
  try {
    const houses = trialHouses(project.plot, plan, strangersOf(offers), mods, forecastRuns, project.plotPrice);
    const [, months] = spread(houses.map(({ month }) => month));
    const stretch = (months - 1 - CFG.occupancyMonths) / Math.max(1, project.workMonths);
    project.fcK = Math.min(longestStretch, Math.max(1, stretch));
    const scores = houses.flatMap(({ score = [] }) => score);
    if (scores.length > 0) project.fcScore = spread(scores)[1];
    project.fcLoss = sum(houses.map(valueLost)) / houses.length;
    project.fcGain = spread(houses.map(profitSoFar))[1] - projectForecast(project).forecast;
  } catch (error) {
    // The forecast is then as good as the plan.
    console.error(error);
  }
}

/** The player's own house, from the plan of the preparation. */
function beginOwnHouse({ player, plan, gpOffers, mods = {} }: RoundState): Project {
  if (!player || !plan || !gpOffers) throw new Error('There is nothing to build: the preparation makes the plan.');
  const project = createProject(player, plan, gpOffers, mods);
  calibrateDeadline(project, plan, gpOffers, mods);
  return project;
}

/** Draws the contractors first, then the plan. */
function beginRivalHouse(rival: Developer, r: Rng, calMonth: number): void {
  const offers = contractorOffers(r);
  if (!rival.plot) throw new Error(`${rival.name} has no plot: the auction leaves nobody without one.`);
  createProject(rival, (rival.ai as Archetype).plan(rival.plot, r), offers, { calMonth });
}

/** Turns the planned round into one that is being built. Draws nothing on the screen and starts no clock. */
export function beginBuild(round: RoundState): void {
  const { world, player, devs = [], r } = round;
  const seed = round.seed ?? world?.rs ?? 0;
  if (world) round.mods = playerEconomyContext(world, player?.plot, round.plan?.tools);
  const { cal0 } = beginOwnHouse(round);
  if (!world && r) {
    // Neighbours share one winter: that of the player's plot.
    for (const rival of devs.filter((developer) => developer !== player)) beginRivalHouse(rival, r, cal0);
  }
  skipOldNews(devs);
  const streams = world
    ? { p: siteRng(world) }
    : Object.fromEntries(devs.map(({ id }, i) => [id, makeRng(seed * 31 + i)]));
  Object.assign(round, {
    ...emptyFeeds(seed),
    seed,
    streams,
    applied: false,
    timer: null,
    paused: false,
    ff: false,
    ffBack: null,
    doneAt: null,
    lastMonth: undefined,
    lastDelta: 0,
  } satisfies Partial<RoundState>);
}
