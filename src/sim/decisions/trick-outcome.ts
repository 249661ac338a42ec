import type { Rng } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { addDelay, rateHit, realDelay, repHit, spend } from '../project/ledger.ts';
import type { TrickTerms } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx } from '../software/effects.ts';
import { leastShown } from './real-cost.ts';

/** However good the supervision, it overlooks some of what is hidden from it. */
const bestDetection = 0.6;
/** The chance to find a trick among one's own works, as a share of the chance to find a defect. */
const ownCatchShare = 0.6;
/** Stars that the house loses together with the company's reputation. */
export const starsLost = (reputation: number): number => 0.04 * reputation;

/** Who catches a trick when its terms name nobody. */
export const defaultInspector = 'ГСН';

/**
 * Plays a trick: money or time is gained at once; then somebody notices, or the house keeps the defects. Whoever counts
 * money and months several times over says so: the result names what it comes to.
 */
export function trickOutcome(project: Project, rng: Rng, terms: TrickTerms, severity = 1): string {
  if (project._peek) {
    project._peek.push(terms);
    return '';
  }
  const { gain = 0, delay0 = 0, delay = 0, rep = 0, defects = 0, rating = 0 } = terms;
  project.tricks = (project.tricks ?? 0) + 1;
  if (gain) spend(project, -gain, 'trickGain');
  project.delay -= delay0;

  if (defects && rng() < ownCatchShare * supervision(project)) {
    spend(project, defects * CFG.fixEarly, 'fixEarly');
    project.cameOut = (project.cameOut ?? 0) + 1;
    const saved = gain ? translate('сэкономили {0} млн Ŧ, но ', [oneDecimal(severity * gain)]) : '';
    return translate('{0}свой стройконтроль заметил и заставил переделать', [saved]);
  }

  if (rng() < terms.caught) {
    const lost = severity * realDelay(project, delay, 'sanctions');
    project.caught = (project.caught ?? 0) + 1;
    spend(project, terms.fine, 'fines');
    if (delay) addDelay(project, delay, 'sanctions');
    repHit(project, -rep);
    rateHit(project, -starsLost(rep));
    return translate('попались: {0}, штраф {1} млн Ŧ{2}, репутация −{3}', [
      translate(terms.who ?? defaultInspector),
      oneDecimal(severity * terms.fine),
      lost >= leastShown ? translate(', +{0} мес.', [oneDecimal(lost)]) : '',
      rep,
    ]);
  }

  project.hiddenDefects += defects;
  if (rating) rateHit(project, -rating);
  return translate(terms.ok ?? 'никто не заметил');
}

const supervision = (project: Project) =>
  Math.min(bestDetection, (fx(project, 'qc').detect ?? 0) + (project.qcBonus ?? 0));
