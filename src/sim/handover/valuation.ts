import { roundHalfUp } from '../../base/numbers.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { projectScore } from '../project/buyers-score.ts';
import { marketingFactor, marketValue, priceResponse, scoreValueFactor } from '../project/flat-price.ts';
import { deadline, spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { Flat } from '../records/handover.ts';
import type { Plot } from '../records/plan.ts';
import type { Project } from '../records/project.ts';
import { CFG, firstProjectFactor } from '../rules.ts';
import { fx } from '../software/effects.ts';

/** What a defect that reaches its owner takes off the value of the house, and the least that is left of it. */
const lossPerDefect = 0.004;
const leastQuality = 0.75;

/** What a defect costs once its owner has the keys: good handover software makes it cheaper. */
export const lateFixPrice = (house: Project): number => CFG.fixLate * (fx(house, 'handover').lateFix ?? 1);

/** The defects that reach their owners: what it costs to mend them, and the share of its value that the house keeps. */
function defectToll(project: Project): { repairs: number; quality: number } {
  const defects = project.lateDefects ?? project.hiddenDefects;
  const { lateFix = 1 } = fx(project, 'handover');
  return {
    repairs: defects * CFG.fixLate * lateFix,
    quality: Math.max(leastQuality, 1 - lossPerDefect * defects * lateFix),
  };
}

export const flatsIn = ({ flats = [] }: Project, state: Flat['st']): number =>
  flats.filter(({ st }) => st === state).length;

const claimBill = (project: Project): number =>
  flatsIn(project, 'claim') * CFG.claimCost + flatsIn(project, 'court') * CFG.lawsuitCost;

/** What defects and claims will take from a house of this value, as known while its buyers move in. */
export function moveInLoss(project: Project, value: number): number {
  const { repairs, quality } = defectToll(project);
  return repairs + value * (1 - quality) + claimBill(project);
}

/** The last reckoning of a house that is lived in: what is still to pay, what it is worth, what is left. */
export function finalValuation(project: Project): void {
  const { repairs, quality } = defectToll(project);
  project.lateDefects ??= project.hiddenDefects;
  spend(project, repairs, 'fixLate');
  settleClaims(project);
  payPenalty(project);

  const score = projectScore(project);
  const priceKEff = project.priceN > 0 ? project.priceSum / project.priceN : project.priceK;
  project.score = score;
  project.quality = quality;
  project.priceKEff = priceKEff;
  project.priceRev = priceResponse(priceKEff, score);
  project.value = saleValue(project, project.priceRev * scoreValueFactor(score) * quality);
  project.profit = project.value - project.spent;
  project.done = true;
  writeLog(
    project,
    translate('Сдан на {0} мес., оценка {1} млн Ŧ, прибыль {2} млн Ŧ', [
      project.month,
      formatInt(project.value),
      formatInt(project.profit),
    ]),
  );
}

function settleClaims(project: Project): void {
  const claims = flatsIn(project, 'claim');
  const courts = flatsIn(project, 'court');
  project.claims = claims;
  project.courts = courts;
  spend(project, claimBill(project), 'courts');
  if (courts === 0) return;
  writeLog(
    project,
    claims > 0
      ? translate('Дольщики подали в суд: исков {0}, претензий без суда {1}', [courts, claims])
      : translate('Дольщики подали в суд: исков {0}', [courts]),
  );
}

/** Whole months by which a house that is finished in this month misses its deadline. */
const monthsLate = (project: Pick<Project, 'phases'>, finish: number): number =>
  Math.max(0, roundHalfUp(finish - deadline(project)));

/** What the buyers are owed for a house that is finished in this month. */
export const latePenalty = (project: Pick<Project, 'phases' | 'first'>, finish: number): number =>
  monthsLate(project, finish) * CFG.latePenalty * (project.first ? firstProjectFactor : 1);

function payPenalty(project: Project): void {
  project.overdue = monthsLate(project, project.month);
  spend(project, latePenalty(project, project.month), 'penalty');
}

/** What all flats together are sold for; `appeal` is what the buyers make of the house itself. */
export const saleValue = (project: Project, appeal: number): number =>
  appeal *
  marketingFactor(project) *
  marketValue(project.area, project.plot as Plot, project.plan.cls, project.valueMult);
