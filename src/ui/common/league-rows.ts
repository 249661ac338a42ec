import { roundHalfUp } from '../../base/numbers.ts';
import { isFinished } from '../../sim/project/under-construction.ts';
import type { Developer, Project } from '../../sim/records/project.ts';
import { companyLevel, rivalLevel } from '../../world/company/levels.ts';
import { valueLeague } from '../../world/league.ts';
import type { World } from '../../world/records/world.ts';
import { shortCompanyName } from './player-company.ts';
import { session } from './session.ts';

export interface LeagueRow {
  id: string;
  name: string;
  cash: number;
  value: number;
  lvl: number;
  avg: number; // average score of its finished houses, 0 without any
  n: number; // how many these are
  act?: Developer | Project | null; // house under way
  out: boolean;
  me: boolean;
}

/** The player's house under way: the one on the building site, before it is folded into the career. */
function playerProject(world: World): Developer | Project | null {
  const { player, act = -1 } = session.round;
  const isLive = session.mode === 'company' && act >= 2 && player && !isFinished(player);
  const project = isLive ? player : world.player.active;
  return project?.plot ? project : null;
}

/**
 * For whoever shows the league: keeps the places of this month in the career, and those of the last month before it in
 * which somebody looked, so that moves can be shown.
 */
export function notePlaces(world: World, rows: readonly LeagueRow[]): void {
  if (!Number.isFinite(world.month)) return;
  const places = Object.fromEntries(rows.map(({ id }, place) => [id, place]));
  const last = world.rankLog?.cur;
  const prev = last && last.m !== world.month ? last : world.rankLog?.prev;
  world.rankLog = { cur: { m: world.month, r: places }, ...(prev && { prev }) };
}

/** All developers of the career in the order of today. */
export function leagueRows(): LeagueRow[] {
  const world = session.round.world ?? session.career;
  if (!world) return [];
  return valueLeague(world).map(({ id, name, value, avg, n, me = false, out = false }): LeagueRow => {
    const common = { id, name, value, avg, n, me, out };
    if (me) {
      const { player } = world;
      return {
        ...common,
        name: shortCompanyName(player),
        cash: roundHalfUp(player.cash),
        lvl: companyLevel(world),
        act: playerProject(world),
      };
    }
    const rival = world.rivals.find((one) => one.id === id);
    return {
      ...common,
      cash: roundHalfUp(rival?.cash ?? 0),
      lvl: rival ? rivalLevel(rival) : 1,
      act: rival?.active?.plot ? rival.active : null,
    };
  });
}
