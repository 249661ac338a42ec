import { ownRow } from '../../../base/lookup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { punchList } from '../../../sim/stages.ts';

/** What keeps the crews waiting, by the cause of the delay. Source texts. */
const reasons: Readonly<Record<string, string>> = {
  gp: 'подвёл ГП',
  supply: 'ждём материалы',
  weather: 'непогода',
  gsn: 'проверка ГСН',
  collisions: 'переделка',
  legal: 'суд',
  approve: 'ждём согласования',
  permits: 'ждём согласования',
  situations: 'заминка на площадке',
  fines: 'устраняем нарушение',
  sanctions: 'устраняем нарушение',
  regs: 'новые нормы',
};

/** From so many lost months on the next one brings hardly anything. */
const standstill = 0.5;

/** Why the house gets no further. Nothing while the work goes on. */
export function standstillNote({ done, phase, delay, delayCause = '', idMissing }: Project): string | undefined {
  if (phase === punchList && idMissing) return translate('нет актов ИД: +{0} мес.', [idMissing]);
  if (done || phase || delay < standstill) return undefined;
  const reason = ownRow(reasons, delayCause);
  return reason ? translate('стоим: {0}', [translate(reason)]) : translate('работы стоят');
}
