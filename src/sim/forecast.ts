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

/** Builds a house that nobody will see, and returns its profit. One that takes too long has only cost money. */
export function trialProfit(project: Project, rng: Rng): number {
  for (let month = 0; month < longestTrial && !project.done; month++) monthStep(project, rng, trialRule);
  return project.profit ?? -project.spent;
}

/** The 15th, 50th and 85th percentile. */
function spread(values: readonly number[]): [number, number, number] {
  const sorted = values.toSorted((a, b) => a - b);
  const at = (q: number) => sorted[Math.min(sorted.length - 1, Math.floor(q * (sorted.length - 1)))] as number;
  return [at(0.15), at(0.5), at(0.85)];
}

/** Whoever knows the contractors gives them as they are; otherwise each run may bring other people. */
type Offers = readonly Offer[] | ((run: number) => readonly Offer[]);

/** Builds the house many times over, always with the same fortunes, and tells how long it takes and what it brings. */
export function forecastProject(
  plot: Plot,
  plan: Plan,
  offers: Offers,
  options: ProjectOptions = {},
  runs = 24,
  plotPrice = 0,
): RiskForecast {
  const months: number[] = [];
  const profits: number[] = [];
  for (let run = 0; run < runs; run++) {
    const builders = typeof offers === 'function' ? offers(run) : offers;
    const project = createProject({ ...newDeveloper('f', 'f'), plot, plotPrice }, plan, builders, options);
    profits.push(trialProfit(project, makeRng(9001 + 7919 * run)));
    months.push(project.month);
  }
  return { m: spread(months), p: spread(profits) };
}
