import { clamp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project, StageRecord } from '../../../sim/records/project.ts';
import { punchList } from '../../../sim/stages.ts';
import { builtStoreys } from '../../common/house.ts';
import { frameSteps, type QueueEntry } from '../kit/model.ts';

function frameStep(share: number): string {
  if (share < frameSteps.columns) return translate('бетонируют колонны');
  if (share < frameSteps.formwork) return translate('собирают опалубку перекрытия');
  return share < frameSteps.rebar ? translate('вяжут арматуру перекрытия') : translate('заливают перекрытие бетоном');
}

/** What the crews of a queue are seen doing, in one sentence. */
function worksCaption(dev: Pick<Project, 'done' | 'phase'>, L: StageRecord, floors: number): string {
  if (dev.done) return translate('Дом готов, в окнах уже свет');
  if (dev.phase === punchList) return translate('Бригады устраняют замечания стройконтроля');
  if (dev.phase) return translate('Жильцы принимают квартиры и заезжают');

  /** The storey on which a stage works, counted from 1. */
  const storey = (share: number) => {
    const built = builtStoreys(floors, share);
    return translate('{0} этаж', [clamp(Math.floor(built) + 1, 1, floors)]);
  };
  switch (L.i) {
    case 0:
      return translate('Экскаватор роет котлован');
    case 1:
      return L.found < 0.5
        ? translate('Вяжут арматуру фундаментной плиты')
        : translate('Заливают фундаментную плиту бетоном');
    case 2:
      return translate('Монолит, {0}: {1}', [storey(L.frame), frameStep(builtStoreys(floors, L.frame) % 1)]);
    case 3:
      return translate('Возводят стены, {0}', [storey(L.walls)]);
    case 4:
      return translate('Фасад, {0}; внутри штукатурка и стяжка', [storey(L.facade)]);
    default:
      return translate('Мостят дорожки и сажают деревья');
  }
}

/** How far a queue is, in a word or two. */
export function queueStage({ fin, started, L }: QueueEntry): string {
  if (fin) return translate('готова');
  return started ? (L.stage ?? '') : translate('не начата');
}

/** The works of one queue: it may be finished while the next is being built. */
export function queueWorks(dev: Project, { fin, started, L }: QueueEntry, floors: number): string {
  return started ? worksCaption({ ...dev, done: fin }, L, floors) : translate('Работы ещё не начались');
}
