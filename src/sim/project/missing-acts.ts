import type { Rng } from '../../base/random.ts';
import { plural, translate } from '../../i18n/translate.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx } from '../software/effects.ts';
import { payInterest, payStaff, spend } from './ledger.ts';
import { writeLog } from './log.ts';

/** Months that the missing as-built acts will cost at the end. Drawn once, when the papers start to pile up. */
export function missingActs(project: Project, rng: Rng): number {
  const { missingChance = 0, missingMonths = [0, 0] } = fx(project, 'id');
  const chance = missingChance * (fx(project, 'mobile').idMult ?? 1) * project.fxm.id;
  return rng() < chance ? rng.int(...missingMonths) : 0;
}

/** Nobody moves in before the last act is signed: each month of missing ones is a month of the finished house. */
export function restoreActs(project: Project): void {
  const months = project.idMissing ?? 0;
  if (months === 0) return;
  writeLog(
    project,
    translate('Не хватает актов ИД: готовый дом ждёт {0}, пока их подпишут заново', [
      plural(months, 'месяц', 'месяца', 'месяцев'),
    ]),
  );
  for (let i = 0; i < months; i++) {
    payInterest(project);
    spend(project, CFG.idRestore, 'id');
    payStaff(project);
  }
  project.month += months;
  project.delays.id = months;
}
