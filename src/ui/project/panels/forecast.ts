import { clamp01 } from '../../../base/numbers.ts';
import { latePenalty, moveInLoss, saleValue } from '../../../sim/handover/valuation.ts';
import { projectScore } from '../../../sim/project/buyers-score.ts';
import { priceResponse, scoreValueFactor } from '../../../sim/project/flat-price.ts';
import { scaleKeys } from '../../../sim/project-scales.ts';
import type { Project, Scales } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { fx } from '../../../sim/software/effects.ts';
import { punchList } from '../../../sim/stages.ts';
import { builtShare } from '../../../software/kit/frame.ts';

/** How a house under way is expected to end. Of a finished one all costs are 0, and the rest is final. */
export interface ProjectForecast {
  restBuild: number;
  monthsLeft: number;
  finishAt: number; // project month
  restInterest: number;
  penalty: number;
  value: number;
  forecast: number; // profit
  score: number;
  handover: number;
  hiddenRisk: number;
}

/** What nobody can know yet, as it usually comes. */
const forecastConstants = {
  /** Months of interest from the finished shell to the last key. */
  handoverMonths: 3.3,
  /** Share of the value that is lost to defects which nobody finds in time, of a house that began without trial runs. */
  hiddenDefects: 0.052,
  /** Share of the punch list that is found without any system. */
  punchFind: 0.35,
  /** Share of the remaining work that troubles on site add to its cost. */
  buildRisk: 0.06,
} as const;

/** Found in the punch list at best. */
const mostFound = 0.95;

/** Of a house that began without trial runs. */
const usualScore = 6;
const unknownScore = 5;
/** From this share of the work on, what the team has done says it all. */
const tellingShare = 0.4;

/** The score that the house will probably have: first that of its trial runs, later what the scales grow to. Not rounded. */
export function scoreEstimate(project: Project): number {
  const { done, score, stats, fcScore = usualScore } = project;
  if (done && score !== undefined) return score;
  if (!stats) return unknownScore;
  const built = builtShare(project);
  const weight = clamp01(built / tellingShare);
  if (weight === 0) return fcScore;
  const growth = 1 / built;
  const grown = Object.fromEntries(scaleKeys.map((scale) => [scale, stats[scale] * growth])) as Scales;
  return fcScore * (1 - weight) + weight * projectScore({ ...project, stats: grown });
}

/** Buyers go by the average price of all months of construction: this one, if it stays as it is now. */
function expectedPremium({ priceK = 0, priceSum = 0, priceN = 0 }: Project, monthsLeft: number): number {
  const months = priceN + monthsLeft;
  return months > 0 ? (priceSum + priceK * monthsLeft) / months : priceK;
}

/** Money for defects and troubles. Once the buyers move in nothing is hidden any more. */
function riskReserve(project: Project, value: number, restBuild: number): number {
  if (project.phase === 'occupancy') return moveInLoss(project, value);
  const { hiddenDefects, punchFind, buildRisk } = forecastConstants;
  // The company's own inspectors come on top: what they find is a pleasant surprise.
  const missed = 1 - Math.min(mostFound, fx(project, 'qc').punchFind ?? punchFind);
  return (project.fcLoss ?? hiddenDefects * missed) * value + buildRisk * restBuild;
}

const finalFigures = ({ month, value = 0, profit = 0, score = 0 }: Project): ProjectForecast => ({
  restBuild: 0,
  monthsLeft: 0,
  finishAt: month,
  restInterest: 0,
  penalty: 0,
  value,
  forecast: profit,
  score,
  handover: 0,
  hiddenRisk: 0,
});

/** Before the keys there is at least one month of the punch list, and lost papers that are known by then hold them up. */
function monthsAfterShell({ phase, occMonth = 0, idMissing = 0 }: Project): number {
  if (phase === 'occupancy') return Math.max(0, CFG.occupancyMonths - occMonth);
  return 1 + CFG.occupancyMonths + (phase === punchList ? idMissing : 0);
}

/** What the house will bring, after everything that is still to be paid for it. */
export function projectForecast(project: Project): ProjectForecast {
  if (project.done) return finalFigures(project);
  const { month, workMonths, buildCost, cash, debt, rate, spent, fcK = 1, fcGain = 0 } = project;
  const left = 1 - builtShare(project);
  const restBuild = buildCost * left;

  // A delay that the finished shell has left behind holds nobody up any more.
  const delay = left > 0 ? Math.max(0, project.delay) : 0;
  const monthsLeft = workMonths * left + delay;
  const afterwards = monthsAfterShell(project);
  const finishAt = month + workMonths * left * fcK + delay + afterwards;

  const uncovered = Math.max(0, restBuild - cash);
  // Wages come on top, and earlier queues repay the loan: the trial runs know what both make of it.
  const restInterest = (monthsLeft * (debt + uncovered / 2) * rate) / 12 - fcGain * left;
  const untilKeys = Math.max(0, forecastConstants.handoverMonths - (left > 0 ? 0 : (project.punchMonths ?? 0)));
  const carried = project.phase === 'occupancy' ? afterwards : untilKeys;
  const handover = (carried * (debt + uncovered) * rate) / 12;
  const penalty = latePenalty(project, finishAt);

  const score = scoreEstimate(project);
  const premium = expectedPremium(project, monthsLeft);
  const value = saleValue(project, scoreValueFactor(score) * priceResponse(premium, score));
  const hiddenRisk = riskReserve(project, value, restBuild);
  const forecast = value - spent - restBuild - restInterest - penalty - handover - hiddenRisk;
  return { restBuild, monthsLeft, finishAt, restInterest, penalty, value, forecast, score, handover, hiddenRisk };
}
