import { forecastProject } from '../../../sim/forecast.ts';
import { strangersOf } from '../../../sim/project/contractors.ts';
import { priceResponse, scoreValueFactor } from '../../../sim/project/flat-price.ts';
import type { HouseClass } from '../../../sim/records/plan.ts';
import type { RiskForecast } from '../../../sim/records/project.ts';
import { type RoundState, session } from '../../common/session.ts';
import { type Estimate, estimatePlan } from './estimate.ts';

/** Trial houses behind every forecast of a plan. */
export const forecastRuns = 20;

/** The last forecasts, for as long as nothing changes that they were made of: a drawing asks for each several times. */
const kept = new Map<string, RiskForecast | undefined>();
/** The plan as it stands, and the same house in the other class. */
const mostKept = 2;

/** Everything that can change the outcome. */
function forecastKey({ player, plan, gpOffers, mods }: RoundState): string {
  const { stepDone, stepFloors, ...house } = plan ?? {};
  const { plot, plotPrice } = player ?? {};
  return JSON.stringify([plot?.city, plot?.id, plotPrice, house, gpOffers, mods, mods?.designerCost?.('mid')]);
}

/** Builds the planned house twenty times over: how long it takes and what it brings. Nothing where that fails. */
export function riskForecast(round: RoundState = session.round): RiskForecast | undefined {
  const { player, plan, gpOffers, mods } = round;
  if (!player?.plot || !plan || !gpOffers) return undefined;
  const key = forecastKey(round);
  if (!kept.has(key)) {
    const [oldest = ''] = kept.keys();
    if (kept.size === mostKept) kept.delete(oldest);
    kept.set(key, undefined);
    try {
      const strangers = strangersOf(gpOffers);
      kept.set(key, forecastProject(player.plot, plan, strangers, mods, forecastRuns, player.plotPrice));
    } catch (error) {
      // The estimate then speaks for itself.
      console.error(error);
    }
  }
  return kept.get(key);
}

/** What the flats will probably be sold for, at the chosen price and the score that such a house gets. */
export function expectedValue({ value }: Estimate): number {
  const { score } = riskForecast() ?? {};
  if (!score) return value;
  return value * scoreValueFactor(score) * priceResponse(session.round.plan?.price ?? 0, score);
}

/** What the plan lacks; less where the first queues pay for the last ones. */
export const expectedLoan = ({ loan }: Estimate): number => Math.min(loan, riskForecast()?.loan ?? loan);

/** What the house will probably earn: the one profit that every step shows. */
export const expectedProfit = ({ value, total }: Estimate, round?: RoundState): number =>
  riskForecast(round)?.p[1] ?? value - total;

/** The same for the planned house in a class of the player's choice. */
export function profitInClass(cls: HouseClass): number {
  const { round } = session;
  const other = { ...round, plan: round.plan && { ...round.plan, cls } };
  return expectedProfit(estimatePlan(other), other);
}
