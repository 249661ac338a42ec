import { roundHalfUp } from '../../base/numbers.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { deadline } from '../project/ledger.ts';
import type { Project, Season } from '../records/project.ts';
import { CFG } from '../rules.ts';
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

/**
 * What a search for hidden defects brings. How many there are comes out only in the search: nothing that is shown
 * before may depend on it. `severity` multiplies all that is paid.
 */
export function searchOutlook(cost: number, share: number, severity = 1): string {
  const found = translate('≈{0}% скрытых дефектов найдут и исправят, по {1} млн Ŧ за каждый', [
    roundHalfUp(100 * share),
    oneDecimal(severity * CFG.fixEarly),
  ]);
  return cost > 0 ? `${translate('−{0} млн Ŧ', [oneDecimal(severity * cost)])} · ${found}` : found;
}

/** Whether the house, at its present pace, would be handed over too close to the deadline. */
export function behindSchedule(project: Project): boolean {
  const finish = project.month + project.delay + (1 - project.progress) * project.workMonths;
  return finish > deadline(project) - scheduleMargin;
}
