import { ownRow } from '../../base/lookup.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Stack } from '../../sim/records/software.ts';
import { companyLevel } from '../company/levels.ts';
import { teamPower } from '../company/team-power.ts';
import { slotOpen } from '../company/unlocks.ts';
import type { RegEntry, World } from '../records/world.ts';
import { cityById } from '../tables/cities.ts';
import { type Norm, regulationById } from '../tables/norms.ts';
import { sectionLevels } from '../tables/unlock-levels.ts';
import { type ComplianceContext, complianceShare } from './needs.ts';
import { type RegEffects, regulationEffects } from './timetable.ts';

/** The company level from which the regulator takes notice. */
export const regLevel = sectionLevels.regs;

/** Months that a company is left alone after it has reached that level. */
const regGrace = 6;
/** Norms that came before fall due one after another, so many months apart. */
const monthsBetweenOldNorms = 2;

/** `tools`: the software of a plan, where it differs from the company's. */
export function playerComplianceContext(world: World, tools?: Partial<Stack>): ComplianceContext {
  const { player } = world;
  return {
    tools: tools ?? player.stack,
    skills: player.skills,
    power: teamPower(player).power,
    items: player.items,
    officeLvl: player.officeLvl,
    open: (slot) => slotOpen(world, slot),
  };
}

/** The timetable as it holds for the player: nothing at first, then what is past in small portions. */
export function playerRegSchedule(world: World): RegEntry[] {
  if (companyLevel(world) < regLevel) return [];
  const start = world.player.regsFrom ?? world.month;
  let postponed = 0;
  return world.regs.map((entry) => {
    if (entry.at >= start + regGrace) return entry;
    const at = start + regGrace + monthsBetweenOldNorms * postponed;
    postponed += 1;
    return { ...entry, ann: Math.max(entry.ann, start), at };
  });
}

/** Whether others follow the norm already: a young company is spared for a while. */
export const isInForceForOthers = ({ regs, month }: World, id: string): boolean =>
  regs.some((entry) => entry.id === id && entry.at <= month);

/** What the norms do to a house that the player starts now. */
export function playerRegEffects(world: World, plot?: Pick<Plot, 'city'> | null, tools?: Partial<Stack>): RegEffects {
  const size = cityById(plot?.city ?? '')?.size;
  return regulationEffects(playerRegSchedule(world), world.month, playerComplianceContext(world, tools), size);
}

/** The norms that the player has heard of, the next to come into force first. */
export const announcedRegs = (world: World): RegEntry[] =>
  playerRegSchedule(world)
    .filter(({ ann }) => ann <= world.month)
    .sort((a, b) => a.at - b.at);

export const hasPenalties = ({ pen }: Norm): boolean => Object.keys(pen).length > 0;

/** How many announced norms would cost the company something. */
export function regsBadgeCount(world: World): number {
  const context = playerComplianceContext(world);
  return announcedRegs(world).filter(({ id }) => {
    const norm = ownRow(regulationById, id);
    return norm && hasPenalties(norm) && complianceShare(norm, context) < 1;
  }).length;
}
