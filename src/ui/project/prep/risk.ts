import { forecastProject } from '../../../sim/forecast.ts';
import { strangersOf } from '../../../sim/project/contractors.ts';
import type { RiskForecast } from '../../../sim/records/project.ts';
import { type RoundState, session } from '../../common/session.ts';
import type { Estimate } from './estimate.ts';

const runs = 20;

/** The last forecast, for as long as nothing changes that it was made of: a drawing asks for it several times. */
let last: { key: string; forecast: RiskForecast | undefined } | undefined;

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
  if (last?.key !== key) {
    last = { key, forecast: undefined };
    try {
      last.forecast = forecastProject(player.plot, plan, strangersOf(gpOffers), mods, runs, player.plotPrice);
    } catch (error) {
      // The estimate then speaks for itself.
      console.error(error);
    }
  }
  return last.forecast;
}

/** What the house will probably earn: the one profit that every step shows. */
export const expectedProfit = ({ value, total }: Estimate): number => riskForecast()?.p[1] ?? value - total;
