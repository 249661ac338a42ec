import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import { standardTeam } from '../../sim/project/team.ts';
import type { Plot, ProjectOptions } from '../../sim/records/plan.ts';
import type { Slot, Stack } from '../../sim/records/software.ts';
import { designers } from '../../sim/rules.ts';
import { productRow } from '../../sim/software/catalogue.ts';
import { facilityShare, officeFloorLimit, officeQueueLimit, officeRow } from '../company/office.ts';
import { monthlyStaffCost } from '../company/payroll.ts';
import { skillEffects } from '../company/skills.ts';
import { projectTeam, teamPower } from '../company/team-power.ts';
import { rivalComplianceContext } from '../norms/needs.ts';
import { playerRegEffects } from '../norms/player-standing.ts';
import { type RegEffects, regulationEffects } from '../norms/timetable.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { cityById, cityStyle, warmStyles } from '../tables/cities.ts';
import { gameConstants } from '../tables/economy.ts';
import { archetypeTeamLevel } from '../tables/rivals.ts';
import { activeModifiers, buildIndex, currentPhase, valueIndex } from './indices.ts';
import { loanRate, playerLoanRate } from './loan-rate.ts';

/**
 * The options of a project and what screens read beside them. Never saved.
 * It is the round's `mods`; the single round sets only ownFunds, business, maxFloors and metroLocked.
 */
export interface EconomyContext extends ProjectOptions {
  ownBim?: boolean;
  migrMult?: number;
  mktMult?: number;
  regs?: RegEffects;
  business?: boolean; // the business class is allowed
  maxFloors?: number;
  metroLocked?: boolean;
}

type Place = Pick<Plot, 'city'> | null | undefined;

/** What the player pays for a product in each project, as a share of its list price. */
export const softwarePriceShare = 0.7;

/** What the product costs in a project of a company that has rolled it out. */
export const softwareFee = (slot: Slot, key: string): number =>
  roundHalfUp(productRow(slot, key).cost * softwarePriceShare);

const cityOf = (plot: Place) => cityById(plot?.city ?? '');

const isWarm = (plot: Place) => !!plot?.city && warmStyles.includes(cityStyle(plot.city));

/**
 * The terms on which the player builds today; a project keeps those of the month in which it began.
 * Without a plot: in no particular city. `tools`: the software of a plan, where it differs from the company's.
 */
export function playerEconomyContext(world: World, plot?: Place, tools?: Partial<Stack>): EconomyContext {
  const { player, month } = world;
  const skills = skillEffects(player);
  const team = teamPower(player);
  const regs = playerRegEffects(world, plot, tools);
  const market = activeModifiers(world);
  const phase = currentPhase(world);

  const valueMult =
    (1 + skills.value) *
    (1 + market.value) *
    (1 + team.value) *
    (1 + regs.value) *
    valueIndex(world) *
    (1 + phase.value);
  const buildCostMult =
    (1 + skills.build) *
    (1 + market.build) *
    (1 + regs.build) *
    (1 + team.build) *
    buildIndex(world) *
    (cityOf(plot)?.build ?? 1);

  return {
    // time and place
    calMonth: month % 12,
    marketMonth: month,
    warm: isWarm(plot),

    // money
    ownFunds: Math.max(0, player.cash),
    rate: playerLoanRate(world, regs),
    valueMult,
    buildCostMult,
    toolCost: softwareFee,
    staffCost: monthlyStaffCost(player),
    migrMult: 1 - facilityShare(player, 'server'),

    // design: people of one's own take over half of what a BIM bureau does
    ownBim: team.ownBim,
    designerCost: (designer) => {
      const { cost } = designerRow(team.ownBim && designer === 'bim' ? 'mid' : designer);
      return Math.max(5, cost + skills.design);
    },
    designerPrep: (designer) => (team.ownBim && designer === 'bim' ? 0 : designerRow(designer).prep),
    collisionMult: team.collision,

    // norms
    regs,
    regFine: toTenths(regs.fine),
    prepAdd: regs.months,

    // the work
    team: projectTeam(player),
    qcPower: team.power.qc + 33 * team.qcOwn,
    qcBonus: team.qcBonus,
    punchFixAdd: skills.punch + team.punch,
    legal: team.legal,
    monthsMult: Math.max(0.6, (1 + skills.months) * team.months),
    defectMult: Math.max(0.3, (1 + skills.defect) * regs.defect),
    delayMult: Math.max(0.3, (1 + skills.delay) * team.delay),
    eventMult: Math.max(0.3, (1 + skills.event) * regs.event * (1 + team.event)),
    claimMult: Math.max(0.2, (1 + skills.claim) * team.claim * regs.claim),
    idMult: team.id * regs.id,

    // the company
    rep: player.rep,
    mktMult: team.mkt,
    first: player.history.length === 0,

    // what it may build
    business: officeRow(player).business,
    maxFloors: officeFloorLimit(player),
    maxPhases: officeQueueLimit(player),
    metroLocked: player.rep < gameConstants.metroRep,
  };
}

const designerRow = (designer: string) => ownRow(designers, designer) ?? designers.mid;

/** No rival builds with less money of its own. */
const rivalOwnFunds = 300;

/** Rivals learn with the years, and from their stars, but only so far. */
const rivalTeamLevel = ({ ai, stars }: Rival, month: number) =>
  Math.min(60, (ownRow(archetypeTeamLevel, ai) ?? 28) + month / 8 + 3 * (stars?.length ?? 0));

/** The terms for the house that a rival starts on this plot. What is missing is as in any other project. */
export function rivalEconomyContext(world: World, rival: Rival, tools: Partial<Stack>, plot?: Place): ProjectOptions {
  const { month } = world;
  const context = rivalComplianceContext(rival.ai, tools);
  const regs = regulationEffects(world.regs, month, context, cityOf(plot)?.size);
  const market = activeModifiers(world);
  const phase = currentPhase(world);
  return {
    calMonth: month % 12,
    marketMonth: month,
    warm: isWarm(plot),
    ownFunds: Math.max(rivalOwnFunds, rival.cash),
    rate: loanRate(world, [regs.rate]),
    valueMult: (1 + market.value) * (1 + regs.value) * valueIndex(world) * (1 + phase.value),
    buildCostMult: (1 + market.build) * (1 + regs.build) * buildIndex(world) * (cityOf(plot)?.build ?? 1),
    prepAdd: regs.months,
    regFine: regs.fine,
    defectMult: regs.defect,
    claimMult: regs.claim,
    idMult: regs.id,
    eventMult: regs.event,
    rep: rival.rep,
    team: standardTeam(rivalTeamLevel(rival, month)),
  };
}
