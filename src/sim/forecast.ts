import { makeRng, type Rng } from '../base/random.ts';
import { monthStep } from './month/step.ts';
import { createProject, newDeveloper } from './project/create.ts';
import type { DecisionRule } from './records/decision.ts';
import type { Offer, Plan, Plot, ProjectOptions } from './records/plan.ts';
import type { Project, RiskForecast } from './records/project.ts';
import { punchList } from './stages.ts';

const longestTrial = 90;

/** Answers in a trial: the careful option of every situation, the first of everything else, and keys after a month. */
const trialRule: DecisionRule = (project, { id, kinds }) => {
  if (id === punchList) return (project.punchMonths ?? 0) >= 1 ? 1 : 0;
  return kinds ? 1 : 0;
};

/** One that takes too long has only cost money. */
export const profitSoFar = ({ profit, spent }: Project): number => profit ?? -spent;

/** Builds a house that nobody will see, and returns its profit. */
export function trialProfit(project: Project, rng: Rng): number {
  for (let month = 0; month < longestTrial && !project.done; month++) monthStep(project, rng, trialRule);
  return profitSoFar(project);
}

/** The 15th, 50th and 85th percentile. */
export function spread(values: readonly number[]): [number, number, number] {
  const sorted = values.toSorted((a, b) => a - b);
  const at = (q: number) => sorted[Math.floor(q * (sorted.length - 1))] as number;
  return [at(0.15), at(0.5), at(0.85)];
}

/** Whoever knows the contractors gives them as they are; otherwise each run may bring other people. */
type Offers = readonly Offer[] | ((run: number) => readonly Offer[]);

type Trial = [plot: Plot, plan: Plan, offers: Offers, options?: ProjectOptions, runs?: number, plotPrice?: number];

/** Builds the house many times over, always with the same fortunes. */
export function trialHouses(...[plot, plan, offers, options = {}, runs = 24, plotPrice = 0]: Trial): Project[] {
  return Array.from({ length: runs }, (_, run) => {
    const builders = typeof offers === 'function' ? offers(run) : offers;
    const project = createProject({ ...newDeveloper('f', 'f'), plot, plotPrice }, plan, builders, options);
    trialProfit(project, makeRng(9001 + 7919 * run));
    return project;
  });
}

/** How long such a house takes, how good it gets, what has to be borrowed for it, and what it brings. */
export function forecastProject(...trial: Trial): RiskForecast {
  const houses = trialHouses(...trial);
  const [, score] = spread(houses.map((house) => house.score ?? 0));
  const [, loan] = spread(houses.map(({ debt, debtPeak = 0 }) => Math.max(debt, debtPeak)));
  return { m: spread(houses.map(({ month }) => month)), p: spread(houses.map(profitSoFar)), score, loan };
}
