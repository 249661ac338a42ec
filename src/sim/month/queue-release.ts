import { sum } from '../../base/numbers.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { writeLog } from '../project/log.ts';
import type { Project } from '../records/project.ts';
import { escrowShare, plotSides } from '../rules.ts';
import { queueShare } from '../stages.ts';

/**
 * Puts every queue that has just been finished into service: the bank lets go of its buyers' money, which repays
 * the loan first. The last queue waits for the house as a whole.
 */
export function releaseQueues(project: Project): void {
  const queues = project.phases;
  for (let i = 0; i < queues.length - 1; i++) {
    const queue = queues[i] as Project['phases'][number];
    if (queue.rel || queueShare(project, queue) < 1) continue;

    queue.rel = project.month;
    const side = plotSides[queue.spot];
    const allSides = sum(queues.map(({ spot }) => plotSides[spot].mult));
    const amount = ((project.planValue * side.mult) / allSides) * escrowShare;
    const repaid = Math.min(project.debt, amount);
    project.released += amount;
    project.debt -= repaid;
    project.cash += amount - repaid;
    const news =
      project.debt > 0
        ? 'Очередь {0} ({1}) введена: банк раскрыл эскроу, {2} млн Ŧ ушли в погашение кредита'
        : 'Очередь {0} ({1}) введена: банк раскрыл эскроу, {2} млн Ŧ, кредита не осталось';
    writeLog(project, translate(news, [i + 1, translate(side.name), formatInt(amount)]));
  }
}
