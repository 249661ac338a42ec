import { ownRow } from '../../base/lookup.ts';
import { departmentWeights } from '../departments.ts';
import { focusModes } from '../focus-modes.ts';
import { scaleKeys } from '../project-scales.ts';
import type { Dept, Project, Scales, TeamEntry } from '../records/project.ts';
import { defaultStack } from '../software/catalogue.ts';
import { fx } from '../software/effects.ts';
import { stageIndex } from '../stages.ts';
import { designCombo } from './design.ts';

const standardDepartments: readonly Dept[] = ['pm', 'design', 'qc', 'pto', 'sales'];

/** The people of a developer that employs nobody: equally good at everything. */
export const standardTeam = (skill = 30): TeamEntry[] =>
  standardDepartments.map((dept) => ({ dept, st: { q: skill, p: skill, c: skill, t: skill, d: skill }, spd: 1 }));

/** What each stage has to offer, from pit to landscaping; 1 where a scale is missing. */
const stageScaleMults: readonly Partial<Scales>[] = [
  { t: 1.4, d: 1.4, c: 1.1 },
  { q: 1.4, d: 1.2 },
  { q: 1.5, t: 1.1 },
  { q: 1.2, c: 1.3 },
  { p: 1.6, t: 1.2 },
  { c: 1.5, p: 1.4 },
];
const lastStage = stageScaleMults.length - 1;

/** How a department works on a scale that is not its business. */
const besideTheJob = 0.05;
/** With this skill a month of work adds exactly its weight. */
const plainSkill = 25;

/** Missing acts are this likely when they are kept on paper. */
const paperMissingChance = 0.35;

/** What the software of a project does to the work on each scale. */
export function softwareScaleFactors(project: Project): Scales {
  const documents = fx(project, 'sod');
  const { rating = 0 } = fx(project, 'handover');
  const { missingChance = paperMissingChance } = fx(project, 'id');
  const isBim = project.plan.designer === 'bim';
  const hasSchedule = project.plan.tools.ksp !== defaultStack.ksp;
  const hasQuickApprovals = (documents.approve ?? Infinity) < 1.2;
  return {
    q: 1 + 0.25 * (fx(project, 'qc').detect ?? 0) + 1.5 * (fx(project, 'mobile').detect ?? 0),
    p: 1 + 0.15 * rating,
    c: 1 + 0.3 * rating,
    t:
      1 +
      0.25 * (documents.catchCollisions ?? 0) +
      0.5 * (fx(project, 'ai').catchCollisions ?? 0) +
      (isBim ? 0.3 : 0) +
      (hasSchedule ? 0.05 : 0),
    d: 1 + 0.5 * Math.max(0, paperMissingChance - missingChance) + (hasQuickApprovals ? 0.08 : 0),
  };
}

/**
 * What software and design do to the work on each scale. Taken once for a house, from the products as they are that
 * month; a player who comes back to it takes today's.
 */
function fixedFactors(project: Project): Scales {
  const factors = softwareScaleFactors(project);
  const { stat } = designCombo(project.plan);
  for (const scale of scaleKeys) factors[scale] *= stat[scale] ?? 1;
  return factors;
}

/** How much a month brings on each scale, whoever works. */
function monthFactors(project: Project, work: number): Scales {
  project._tm ??= fixedFactors(project);
  const factors = { ...project._tm };
  const stage = stageScaleMults[Math.min(lastStage, stageIndex(project))] as Partial<Scales>;
  const focus = ownRow(focusModes, project.focus)?.weights;
  for (const scale of scaleKeys) factors[scale] *= work * (stage[scale] ?? 1) * (focus?.[scale] ?? 1);
  return factors;
}

/** Months that somebody on a course will still be missing. `month` is the last one that was worked. */
export const monthsAway = ({ busy = 0 }: Pick<TeamEntry, 'busy'>, month: number): number => Math.max(0, busy - month);

/** Adds a month of the team's work to the scales of the house. `work` is the share of a normal month that was done. */
export function teamContribution(project: Project, work: number): void {
  project.stats ??= { q: 0, p: 0, c: 0, t: 0, d: 0 };
  const factors = monthFactors(project, work);
  for (const { id, dept, st, spd, busy, mul } of project.team) {
    if (busy && busy >= project.month) continue;
    const weights = departmentWeights[dept];
    const own = id === undefined ? undefined : contributionOf(project, id);
    for (const scale of scaleKeys) {
      const weight = (weights[scale] ?? besideTheJob) * (mul?.[scale] ?? 1);
      const gain = (st[scale] / plainSkill) * spd * weight * factors[scale];
      project.stats[scale] += gain;
      if (own) own[scale] = (own[scale] ?? 0) + gain;
    }
  }
}

function contributionOf(project: Project, id: string): Partial<Scales> {
  project.contrib ??= {};
  project.contrib[id] ??= {};
  return project.contrib[id];
}
