import type { Project } from '../../../sim/records/project.ts';
import { playerEconomyContext } from '../../../world/economy/building-terms.ts';
import { planningRng, siteRng } from '../../../world/own-house.ts';
import type { ActiveSnapshot } from '../../../world/records/company.ts';
import type { World } from '../../../world/records/world.ts';
import { cityDevelopers } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session } from '../../common/session.ts';
import { type Step, stepNames } from '../prep/steps.ts';
import { isOffline } from '../site-data/photo-feed.ts';
import { usualSpeed } from './clock.ts';
import { skipOldNews } from './month.ts';
import { emptyFeeds } from './new-build.ts';
import { openSite } from './start.ts';

const isStep = (step = -1): step is Step => Object.hasOwn(stepNames, step);

/** The plot and the plan, as the career keeps them. */
function keptRound(
  world: World,
  player: NonNullable<World['player']['active']>,
  snapshot: ActiveSnapshot | null,
): RoundState {
  const { plot } = player;
  const city = plot?.city ?? '';
  const month = 'month' in player ? player.month : 0;
  const { plan, gpOffers, prepStep, speed } = snapshot ?? {};
  return {
    mode: 'company',
    act: 1,
    world,
    seed: world.rs,
    r: planningRng(world, month),
    map: world.cities[city]?.map ?? (plot ? [plot] : []),
    player,
    devs: cityDevelopers(city, player),
    lots: [],
    speed: usualSpeed(speed),
    timer: null,
    paused: false,
    mods: playerEconomyContext(world, plot, plan?.tools),
    plan,
    gpOffers,
    prepStep: isStep(prepStep) ? prepStep : 0,
  };
}

/** The building site goes on where it was left: with its papers and counters, and luck of its own for the rest. */
function keptSite(project: Project, world: World, snapshot: ActiveSnapshot | null): Partial<RoundState> {
  const { stats, docs, docSeq, kspFact, ph } = snapshot ?? {};
  const feeds = emptyFeeds(world.rs + project.month);
  return {
    ...feeds,
    stats: stats ?? feeds.stats,
    docs: docs ?? feeds.docs,
    docSeq: docSeq ?? feeds.docSeq,
    kspFact: kspFact ?? feeds.kspFact,
    ph: { ...feeds.ph, ...ph, offline: isOffline(project) },
    streams: { p: siteRng(world, project.month) },
    applied: false,
    // The house may need several months for the next step: the country must not miss any of them.
    lastMonth: project.month,
    doneAt: project.done ? project.month : null,
  };
}

/** The last house with its result, if the player has not left that yet. */
function reopenResult(world: World): boolean {
  const { result: settlement } = world.player;
  const house = settlement && world.cities[settlement.rec.city]?.built.findLast(({ id }) => id === world.player.id);
  if (!house) return false;
  session.round = { ...keptRound(world, house, null), applied: true, settlement };
  screens.showResult();
  return true;
}

/** Opens the house that the company has under way, or its result, as it was left. False when there is neither. */
export function resumeActiveProject(): boolean {
  const { career: world } = session;
  const { active, activeG: snapshot = null } = world?.player ?? {};
  if (!world) return false;
  if (!active?.plot) return reopenResult(world);
  const round = keptRound(world, active, snapshot);
  session.round = round;
  if (!('workMonths' in active && active.workMonths)) {
    screens.showPreparation();
    return true;
  }
  // The software may have changed meanwhile.
  active._tm = null;
  skipOldNews(round.devs);
  Object.assign(round, keptSite(active, world, snapshot));
  openSite();
  return true;
}
