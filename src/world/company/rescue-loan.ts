import { roundHalfUp } from '../../base/numbers.ts';
import type { Company } from '../records/company.ts';
import type { World } from '../records/world.ts';
import { careerMonths } from '../tables/economy.ts';

/** Millions now, millions to pay back out of later profits, and what it does to the company's name. */
export const rescueTerms = { cash: 500, repay: 650, rep: -15 } as const;

/** Once in a career somebody still believes in a bankrupt company. */
export const rescueAvailable = ({ player, month }: World): boolean =>
  player.bankrupt && !player.rescued && month < careerMonths;

export function takeRescue(world: World): boolean {
  if (!rescueAvailable(world)) return false;
  const { player } = world;
  player.cash += rescueTerms.cash;
  player.rescueDebt = rescueTerms.repay;
  player.rescued = true;
  player.bankrupt = false;
  player.over = false;
  player.rep = Math.max(0, player.rep + rescueTerms.rep);
  return true;
}

/** The loan that saved the company is paid back out of profits, never out of losses. Returns what was paid. */
export function repayRescue(player: Company, profit: number): number {
  const repaid = Math.min(player.rescueDebt ?? 0, Math.max(0, roundHalfUp(profit)));
  if (repaid <= 0) return 0;
  player.cash -= repaid;
  player.rescueDebt = (player.rescueDebt ?? 0) - repaid;
  return repaid;
}
