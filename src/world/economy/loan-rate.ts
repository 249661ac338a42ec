import { sum } from '../../base/numbers.ts';
import { CFG } from '../../sim/rules.ts';
import { officeRow } from '../company/office.ts';
import { skillEffects } from '../company/skills.ts';
import { teamPower } from '../company/team-power.ts';
import type { RegEffects } from '../norms/timetable.ts';
import type { World } from '../records/world.ts';
import { activeModifiers, currentPhase } from './indices.ts';

/** No discount goes below this. */
const lowestRate = 0.04;

/** What a bank asks today, as a share a year. `own`: what the borrower adds to the rate of the market or takes off it. */
export const loanRate = (world: World, own: readonly number[] = []): number =>
  Math.max(lowestRate, sum([CFG.baseRate, activeModifiers(world).rate, ...own, currentPhase(world).rate]));

/** Banks like a good name. */
function reputationDiscount(reputation: number): number {
  if (reputation >= 70) return 0.02;
  return reputation >= 40 ? 0.01 : 0;
}

/** What it asks of the player's company for a house to which these norms apply. */
export const playerLoanRate = (world: World, norms: Pick<RegEffects, 'rate'>): number => {
  const { player } = world;
  return loanRate(world, [
    -reputationDiscount(player.rep),
    teamPower(player).rate,
    -officeRow(player).rateCut,
    skillEffects(player).rate,
    norms.rate,
  ]);
};
