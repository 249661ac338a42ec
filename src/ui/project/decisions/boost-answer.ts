import { toHundredths, toTenths } from '../../../base/numbers.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { writeLog } from '../../../sim/project/log.ts';
import type { BoostOffer } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { boostId, boostWindow } from './stage-boost.ts';

/** Floors of the tower that count; each takes one per cent off what is left of the stage. */
export const mostFloors = 50;

/** What the tower came to: floors placed, floors that count, months saved. */
export interface TowerResult {
  floors: number;
  counted: number;
  saved: number;
}

const floorsOf = (count: number) => plural(count, 'этаж', 'этажа', 'этажей');

/** For the log. A low tower saves less than a tenth of a month, and says nothing about months. */
function resultWords({ counted, saved }: TowerResult): string {
  if (counted === 0) return translate('ни одного этажа, без эффекта');
  const values = [floorsOf(counted), counted, oneDecimal(saved)];
  return toTenths(saved) > 0
    ? translate('{0}, этап быстрее на {1}% (−{2} мес.)', values)
    : translate('{0}, этап быстрее на {1}%', values);
}

/** For the player, who has just come down from the tower. */
export function towerSentence({ floors, counted, saved }: TowerResult): string {
  if (counted === 0) return translate('Башня не выросла, этап идёт в прежнем темпе.');
  const over = floors > counted ? translate(' (засчитано {0})', [counted]) : '';
  const values = [floorsOf(floors), over, oneDecimal(saved)];
  return toTenths(saved) > 0
    ? translate('В башне {0}{1}. Этап закончится на {2} мес. раньше.', values)
    : translate('В башне {0}{1}. Выигрыш небольшой, но он ваш.', values);
}

/** Either answer is the last: a house is asked once. */
function closeOffer(project: Project, line: string): void {
  project.pending = null;
  project.boostUsed = true;
  writeLog(project, line);
}

export const refuseBoost = (project: Project, { text }: BoostOffer): void =>
  closeOffer(project, translate('{0} → нет, оставили как есть', [text]));

/** Takes the floors off the delay, like any time gained, and tells what they were worth. */
export function settleTower(project: Project, { text }: BoostOffer, floors: number): TowerResult {
  const counted = Math.min(mostFloors, floors);
  const result = { floors, counted, saved: toHundredths((boostWindow(project).left * counted) / 100) };
  project.delay -= result.saved;
  closeOffer(project, translate('{0} → сыграли в «Башню»: {1}', [text, resultWords(result)]));
  project.sits ??= [];
  project.sits.push({ m: project.month, id: boostId, kind: 'game' });
  return result;
}
