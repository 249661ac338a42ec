import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import { countSuccesses } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { ownDetection, searchOutlook } from '../decisions/measures.ts';
import { spend } from '../project/ledger.ts';
import type { Decision } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { CFG } from '../rules.ts';

/** What has just been finished, by the number of the stage that begins. */
export const gateLabels: Readonly<Record<number, string>> = {
  2: 'Фундамент готов',
  4: 'Каркас и стены готовы',
  5: 'Фасад готов',
};

/** The share of the hidden defects that an outside company finds. */
const outsideShare = 0.5;
/** Points of the quality scale for each defect found, and for the inspection itself. */
const pointsPerDefect = 0.8;
const outsidePoints = 2;
const ownPoints = 1;

const inspectionCost = (project: Project) => toTenths(3 + 0.4 * project.totalFloors);

/** The same of a later queue, which has gone on meanwhile: it was built beside the first, and is inspected after it. */
const laterGateLabels: Readonly<Record<number, string>> = {
  2: 'Фундамент, очередь {0}',
  4: 'Каркас и стены, очередь {0}',
  5: 'Фасад, очередь {0}',
};

/** The question as it stands in the log. Queues count from 0. */
export function gateText(gate: number, queue = 0): string {
  const labels = queue > 0 ? laterGateLabels : gateLabels;
  return translate('{0}: дефектовка перед следующим этапом', [translate(labels[gate] ?? '', [queue + 1])]);
}

/** The question how to inspect a finished stage before the next one covers it up. */
export function gateInspection(project: Project, gate: number, queue = 0): Decision {
  const cost = inspectionCost(project);
  const id = `gate:${gate}`;
  return {
    id,
    asked: { id, q: queue },
    gate,
    situation: true,
    text: gateText(gate, queue),
    kinds: ['pay', 'save', 'trick'],
    options: [
      translate('Внешняя компания ({0} млн Ŧ)', [oneDecimal(cost)]),
      translate('Своими силами'),
      translate('Подписать не глядя'),
    ],
    ownShare: ownDetection,
    outlook: (site) => [searchOutlook(cost, outsideShare), searchOutlook(0, ownDetection(site))],
    apply(site, rng, option) {
      if (option === 2) return translate('следующий слой уже кладут');
      const isOutside = option === 0;
      if (isOutside) spend(site, cost, 'gates');
      const share = isOutside ? outsideShare : ownDetection(site);

      const found = countSuccesses(rng, site.hiddenDefects, share);
      site.hiddenDefects -= found;
      site.fixedDefects += found;
      site.foundDefects += found;
      spend(site, found * CFG.fixEarly, 'fixEarly');
      if (site.stats) site.stats.q += pointsPerDefect * found + (isOutside ? outsidePoints : ownPoints);

      const ownEyes = isOutside ? '' : translate(' (своими силами видим ~{0}%)', [roundHalfUp(share * 100)]);
      if (found === 0) return translate('дефектов не найдено{0}', [ownEyes]);
      const values = [plural(found, 'дефект', 'дефекта', 'дефектов'), ownEyes];
      return found === 1
        ? translate('найден и устранён {0}{1}', values)
        : translate('найдено и устранено {0}{1}', values);
    },
  };
}
