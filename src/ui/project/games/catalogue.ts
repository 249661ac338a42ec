import { oneDecimal } from '../../../i18n/formats.ts';
import { joinSentences } from '../../../i18n/joining.ts';
import { plural, translate } from '../../../i18n/translate.ts';
import { spend } from '../../../sim/project/ledger.ts';
import type { Project } from '../../../sim/records/project.ts';
import { CFG } from '../../../sim/rules.ts';
import { actsGame } from './acts.ts';
import { actsGoal } from './acts-rules.ts';
import { craneGame } from './crane.ts';
import { craneGoal } from './crane-rules.ts';
import { defectsGame } from './defects.ts';
import type { MakeGame } from './life.ts';

export type GameKey = 'crane' | 'defects' | 'acts';

export interface MiniGame {
  /** Source texts, like the next two. */
  title: string;
  rule: string;
  reward: string;
  make: MakeGame;
  /** Changes the house and tells what came of it. Only a lost game is "without effect". */
  apply(project: Project, result: number): string;
}

/** How a game is played, and what for. */
export const explainGame = ({ rule, reward }: MiniGame): string => joinSentences(translate(rule), translate(reward));

/** Months that a stack of slabs takes off the delay. */
function monthsSaved(slabs: number): number {
  if (slabs >= craneGoal) return 0.6;
  return slabs >= 8 ? 0.4 : 0;
}

function makeUpTime(project: Project, slabs: number): string {
  const months = monthsSaved(slabs);
  if (months === 0) return translate('плит мало, без эффекта');
  project.delay -= months;
  return translate('перекрытия догнали график, −{0} мес.', [oneDecimal(months)]);
}

/** What was found is put right at once, at the price of an early repair. */
function mendDefects(project: Project, found: number): string {
  const mended = Math.min(found, project.hiddenDefects);
  if (mended > 0) {
    const cost = mended * CFG.fixEarly;
    project.hiddenDefects -= mended;
    project.fixedDefects += mended;
    spend(project, cost, 'fixEarly');
    const defects = plural(mended, 'дефект', 'дефекта', 'дефектов');
    const outcome = [oneDecimal(cost), defects];
    return found > mended
      ? translate('+{0} млн Ŧ, устранили {1}: больше в доме ничего не скрывалось', outcome)
      : translate('+{0} млн Ŧ, нашли и устранили {1}', outcome);
  }
  return found > 0
    ? translate('в самом доме скрытых дефектов не оказалось')
    : translate('ничего не нашли, без эффекта');
}

function restoreAct(project: Project, points: number): string {
  if (points < actsGoal) return translate('собрали мало, без эффекта');
  if (!project.idMissing) return translate('потерянные акты нашлись, восстанавливать нечего');
  project.idMissing -= 1;
  return translate('акт восстановлен');
}

/** With which game the player can settle a situation. */
export const miniGames: Readonly<Record<GameKey, MiniGame>> = {
  crane: {
    title: 'Кран',
    rule: 'Нажмите на поле или пробел, и плита ляжет. Что свисает, отломится.',
    reward: '8 плит сэкономят 0,4 месяца, все 12 — 0,6.',
    make: craneGame,
    apply: makeUpTime,
  },
  defects: {
    title: 'Найди дефекты',
    rule: 'Нажмите на пять окон с дефектом. Ошибка стоит секунду.',
    reward: 'За каждую находку в доме сразу устранят один скрытый дефект, если они там есть.',
    make: defectsGame,
    apply: mendDefects,
  },
  acts: {
    title: 'Собери акты',
    rule: 'Ловите белые листы, красные пропускайте: ведите по полю в любом месте или жмите ←\u00a0→.',
    reward: '10 очков вернут один акт.',
    make: actsGame,
    apply: restoreAct,
  },
};
