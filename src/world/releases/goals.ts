import { roundHalfUp, toTenths } from '../../base/numbers.ts';
import { decimalComma, formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { deadlineFor } from '../../sim/project/ledger.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Goal } from '../records/company.ts';
import type { World } from '../records/world.ts';

/** What a goal that was met adds to reputation and research points. */
export const goalReward = { rep: 3, rp: 4 } as const;

type GoalKind = Goal['kind'];

/** In turn, from the second house on. */
const turns = ['record', 'score', 'clean', 'time'] as const satisfies GoalKind[];

const shortestDeadline = 12;

const reached: Readonly<Record<GoalKind, (project: Project, target: number) => boolean>> = {
  time: ({ month }, target) => month <= target,
  record: ({ profit = 0 }, target) => profit >= target,
  score: ({ score = 0 }, target) => score >= target,
  clean: ({ courts = 0, lateDefects = 0 }, target) => courts === 0 && lateDefects <= target,
};

/** What the board expects of the company's next house; it allows more time for one with several queues. */
export function chooseGoal({ player }: World, project?: { phases: { length: number } } | null): Goal {
  const houses = player.history.length;
  const allowed = deadlineFor(project?.phases.length ?? 1);
  if (houses === 0) {
    const target = Math.max(shortestDeadline, allowed + 3);
    return { kind: 'time', target, text: translate('Сдать первый дом за {0} мес. или быстрее', [target]) };
  }
  const kind = turns[(houses - 1) % turns.length] as GoalKind;
  switch (kind) {
    case 'record': {
      const best = Math.max(0, ...player.history.map(({ profit }) => profit));
      const target = Math.max(200, roundHalfUp((1.1 * best) / 10) * 10);
      return { kind, target, text: translate('Побить свой рекорд прибыли: от {0} млн Ŧ', [formatInt(target)]) };
    }
    case 'score': {
      const target = Math.min(8.5, toTenths(6 + 0.4 * houses));
      return { kind, target, text: translate('Характеристики дома не ниже {0}', [decimalComma(target)]) };
    }
    case 'clean':
      return { kind, target: 3, text: translate('Не больше {0} дефектов после выдачи ключей и ни одного суда', [3]) };
    case 'time': {
      const target = Math.max(shortestDeadline, allowed - 2);
      return { kind, target, text: translate('Сдать дом с запасом: за {0} мес.', [target]) };
    }
  }
}

/** A goal before a full stop: some end with an abbreviated month, which brings its own. */
export const goalBeforeStop = ({ text }: Goal): string => text.replace(/\.$/, '');

export const checkGoal = ({ kind, target }: Goal, project: Project): boolean => reached[kind](project, target);
