import { roundHalfUp } from '../../../base/numbers.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { eachStage, punchList, sharesOf, stageNames, stageOf } from '../../../sim/stages.ts';
import type { ScheduleStage } from '../../../software/kit/context.ts';
import { builtShare } from '../../../software/kit/frame.ts';
import { session } from '../../common/session.ts';

/** A stage counts as begun or ended a hair early, so that rounding never holds it up. */
const hair = 1e-6;

/** How many storeys such a share of a stage makes. */
export const storeysOf = ({ totalFloors }: Pick<Project, 'totalFloors'>, share: number): number =>
  roundHalfUp(share * totalFloors);

/** Storeys whose frame is complete, over all queues: none before the frame rises. Each of them has its act. */
export const finishedStoreys = (project: Project): number =>
  Math.floor(sharesOf(project, project.progress).frame * project.totalFloors);

/** Those of the queue that is being built, to the nearest. A site has one to speak of from the first day. */
export const builtStoreys = (project: Project): number => Math.max(1, storeysOf(project, stageOf(project).frame));

type Planned = Pick<Project, 'prepShare' | 'finishShare' | 'workMonths'>;

/** The six stages of construction as planned, then the punch list and the move-in. */
export function scheduleStages(project: Planned): ScheduleStage[] {
  const W = project.workMonths;
  const spans = eachStage(project, null, (from, length) => [from, from + length] as const);
  return [
    ...Object.values(spans).map(([pa, pb], i) => ({ n: stageNames[i] as string, a: pa * W, b: pb * W, pa, pb })),
    { n: 'Стройконтроль', a: W, b: W + 1, post: punchList },
    { n: 'Заселение', a: W + 1, b: W + 1 + CFG.occupancyMonths, post: 'occupancy' },
  ];
}

function hasBegun(project: Project, { pa = 0, post }: ScheduleStage): boolean {
  if (!post) return builtShare(project) > pa + hair;
  return project.done || project.phase === 'occupancy' || project.phase === post;
}

function hasEnded(project: Project, { pb = 1, post }: ScheduleStage): boolean {
  if (!post) return builtShare(project) >= pb - hair;
  return project.done || (post === punchList && project.phase === 'occupancy');
}

/** Notes the months in which the clock first sees a stage begun and ended. What is noted never changes. */
export function recordStageFacts(project: Project, { kspFact } = session.round): void {
  if (!kspFact) return;
  for (const stage of scheduleStages(project)) {
    if (!hasBegun(project, stage)) continue;
    kspFact[stage.n] ??= {};
    const fact = kspFact[stage.n] as { a?: number; b?: number };
    fact.a ??= project.month - 1;
    if (hasEnded(project, stage)) fact.b ??= project.month;
  }
}
