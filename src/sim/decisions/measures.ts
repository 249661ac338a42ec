import { deadline } from '../project/ledger.ts';
import type { Project, Season } from '../records/project.ts';
import { fx } from '../software/effects.ts';

/** With less than this to spare before the deadline, a project counts as late already. */
const scheduleMargin = 1.5;

/** A share of what the construction costs, in millions. */
export const buildCostShare = (project: Project, share: number): number => share * project.buildCost;

/** True from one share of the construction, included, to another, excluded. */
export const progressWindow = (from: number, to: number) => (project: Project) =>
  project.progress >= from && project.progress < to;

/** The same, in these seasons alone, and nowhere where winters are warm. */
export const coldWindow = (from: number, to: number, ...seasons: Season[]) => {
  const isInWindow = progressWindow(from, to);
  return (project: Project) =>
    isInWindow(project) && !project.warm && project.curSeason !== undefined && seasons.includes(project.curSeason);
};

/** From this share of defects found on, the player's own people inspect a stage alone. */
export const ownForcesShare = 0.4;

/** The share of a stage's defects that the player's own people would find at an inspection. */
export function ownDetection(project: Project): number {
  const software = 0.6 * (fx(project, 'qc').detect ?? 0) + 2 * (fx(project, 'mobile').detect ?? 0);
  return Math.min(0.85, 0.1 + software + (project.qcBonus ?? 0) + 0.03 * (project.qcPower ?? 0));
}

/** Whether the house, at its present pace, would be handed over too close to the deadline. */
export function behindSchedule(project: Project): boolean {
  const finish = project.month + project.delay + (1 - project.progress) * project.workMonths;
  return finish > deadline(project) - scheduleMargin;
}
