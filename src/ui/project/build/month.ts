import { makeRng, type Rng } from '../../../base/random.ts';
import { monthStep } from '../../../sim/month/step.ts';
import { isFinished, isUnderConstruction } from '../../../sim/project/under-construction.ts';
import type { LogLine, Project } from '../../../sim/records/project.ts';
import { isActLost } from '../../../software/screens/acts-register.ts';
import { followHouse } from '../../../world/own-house.ts';
import type { Archetype } from '../../../world/records/rival.ts';
import type { World } from '../../../world/records/world.ts';
import { archetypeOf } from '../../../world/rivals/archetypes.ts';
import { cityDevelopers } from '../../common/player-company.ts';
import type { RoundState } from '../../common/session.ts';
import { stepDocumentFlow } from '../site-data/document-flow.ts';
import { ownProject } from '../site-data/own-project.ts';
import { stepPhotoFeed } from '../site-data/photo-feed.ts';
import { finishedStoreys, recordStageFacts } from '../site-data/stage-facts.ts';

/** What a month has brought on one site: the labels over its plot tell it. */
export interface SiteMonth {
  project: Project;
  isMine: boolean;
  /** Storeys that now stand, numbered from 1. The act of a storey may be lost. */
  storeys: { number: number; isActLost: boolean }[];
  /** Defects of the month; what the contractor disputes stays in the house. */
  fixed: number;
  disputed: number;
  hiddenNew: number;
  lines: LogLine[];
}

/** What has happened on these sites so far is no news any more: the labels over their plots begin with the next month. */
export function skipOldNews(developers: RoundState['devs'] = []): void {
  for (const developer of developers) if ('log' in developer) developer.seenLog = developer.log.length;
}

function newStoreys(project: Project, before: number): SiteMonth['storeys'] {
  const { idMissing = 0, totalFloors } = project;
  return Array.from({ length: Math.max(0, finishedStoreys(project) - before) }, (_, i) => {
    const number = before + i + 1;
    return { number, isActLost: isActLost(number, totalFloors, idMissing) };
  });
}

/** The character by which a rival decides. A career that was loaded knows it by the company alone. */
function characterOf(project: Project, world?: World): Archetype | undefined {
  const rival = world?.rivals.find(({ active }) => active === project);
  return rival ? archetypeOf(rival) : (project.ai as Archetype | undefined);
}

/** In a career a rival's luck begins with the first month in which its site is on the screen. */
function streamOf({ id }: Project, { streams = {}, seed = 0, world }: RoundState): Rng {
  streams[id] ??= makeRng(seed + 977 * id.length + (world?.month ?? 0));
  return streams[id];
}

function stepSite(project: Project, round: RoundState): SiteMonth {
  const { world, player } = round;
  const isMine = project === player;
  // The world's own month comes after this one, and must not move the house again.
  if (world && !isMine) project._wm = world.month + 1;
  const { hiddenDefects, fixedDefects, disputed } = project;
  const storeys = finishedStoreys(project);
  const seen = project.seenLog ?? 0;

  const rng = streamOf(project, round);
  const character = isMine ? undefined : characterOf(project, world);
  monthStep(project, rng, (house, decision) => character?.choose(house, decision, rng));

  project.seenLog = project.log.length;
  const fixed = project.fixedDefects - fixedDefects;
  return {
    project,
    isMine,
    storeys: newStoreys(project, storeys),
    fixed,
    disputed: project.disputed - disputed,
    hiddenNew: Math.max(0, project.hiddenDefects - hiddenDefects + fixed),
    lines: project.log.slice(seen),
  };
}

const keptMonths = 12;

/** Adds a month of the player's site to the round's counters. */
function countMonth({ stats, qcHist }: RoundState, foundBefore: number, month: SiteMonth): void {
  const { project, fixed, disputed, hiddenNew } = month;
  if (stats) {
    stats.fixed += fixed;
    stats.disputed += disputed;
    stats.hiddenNew += hiddenNew;
  }
  qcHist?.push({ m: project.month, found: project.foundDefects - foundBefore, fixed, disp: disputed });
  qcHist?.splice(0, qcHist.length - keptMonths);
}

/** The country catches up with the player's house. */
function passWorldMonths(round: RoundState, world: World, project: Project): void {
  const { month, plot } = project;
  Array.from(followHouse(world, project, round.lastMonth ?? month - 1));
  round.lastMonth = month;

  const before = round.devs ?? [];
  round.devs = cityDevelopers(plot?.city ?? '', project);
  skipOldNews(round.devs.filter((developer) => !before.includes(developer)));
}

/**
 * A month for everybody: the sites of the round, in a career the country too. Nothing of it touches the page.
 * `doneAt` is set in the month that ends the build: the player's own house in a career, the last of all otherwise.
 */
export function passMonth(round: RoundState): SiteMonth[] {
  const { world, devs = [] } = round;
  const player = ownProject(round);
  if (!player) throw new Error('Nothing is being built: beginBuild makes the project.');
  const { spent, foundDefects } = player;

  const months = devs.filter(isUnderConstruction).map((project) => stepSite(project, round));
  const own = months.find(({ isMine }) => isMine);
  if (own) countMonth(round, foundDefects, own);
  if (world) passWorldMonths(round, world, player);
  stepDocumentFlow(player, round);
  recordStageFacts(player, round);
  stepPhotoFeed(player, round);

  round.lastDelta = player.spent - spent;
  if (world ? player.done : devs.every(isFinished)) round.doneAt = player.month;
  return months;
}
