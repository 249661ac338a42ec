import { countSuccesses, type Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { contractorTraits } from '../project/contractors.ts';
import { spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { coldDefects } from '../seasons.ts';
import { fx } from '../software/effects.ts';

const defectsStart = 0.05;
const badSubFactor = 2;
const mostDetected = 0.9;
const usualDispute = 0.3;
/** Months that a contractor needs to show its character. */
const characterMonth = 3;

/** Whoever builds makes mistakes; nobody sees them yet. */
export function makeDefects(project: Project, rng: Rng, work: number, isCold: boolean): void {
  if (project.progress <= defectsStart || project.progress >= 1) return;
  project.hiddenDefects += rng.poisson(
    CFG.defectRate *
      contractorTraits[project.gp.trait].defect *
      work *
      (project.badSub > 0 ? badSubFactor : 1) *
      project.fxm.defect *
      (isCold ? coldDefects : 1),
  );
}

/** The month's round of site supervision. What it finds is mended at once, unless the contractor disputes it. */
export function findDefects(project: Project, rng: Rng): void {
  if (project.hiddenDefects <= 0) return;
  const control = fx(project, 'qc');
  if (project.month < (control.rollout ?? 0)) return;
  const app = fx(project, 'mobile');
  const appDetect = app.detect ?? 0;
  const chance = (control.detect ?? 0) + project.qcBonus + appDetect;
  if (chance <= 0) return;

  // All finds are drawn before the first dispute.
  const found = countSuccesses(rng, project.hiddenDefects, Math.min(mostDetected, chance));
  const dispute = (control.dispute || usualDispute * (1 - 10 * appDetect)) * (app.dispute ?? 1);
  const disputed = countSuccesses(rng, found, dispute);
  const fixed = found - disputed;
  if (app.cost) project.photos += found;
  project.foundDefects += found;
  project.fixedDefects += fixed;
  project.disputed += disputed;
  // What the contractor disputes stays in the house.
  project.hiddenDefects -= fixed;
  spend(project, fixed * CFG.fixEarly, 'fixEarly');

  if (control.revealsGp && !project.gpRevealed && project.month >= characterMonth) {
    project.gpRevealed = true;
    writeLog(
      project,
      translate('Lumora СК: ГП как на ладони — {0}', [translate(contractorTraits[project.gp.trait].name)]),
    );
  }
}
