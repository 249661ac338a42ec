import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { addDelay, rateHit, realDelay, spend } from '../project/ledger.ts';
import type { FollowUp } from '../records/decision.ts';
import type { Project } from '../records/project.ts';

/** Does something to a project and tells what, in the language of the game. */
export type Effect = NonNullable<FollowUp['fx']>;

/** Something that comes back months later, as a line in the log. */
export const followupEntry = (
  p: FollowUp['p'],
  text: string,
  fx: Effect,
  hint?: string,
  window: [number, number] = [1, 3],
): FollowUp => ({ p, in: window, text, fx, hint });

/** An inspector who comes back months later; nobody comes twice for a trick that was caught at once. */
export function orderFollowup(who: string, what: string, fine: number, chance = 0.45): { ok: FollowUp; caught: null } {
  const ok: FollowUp = {
    p: chance,
    in: [1, 3],
    order: { who, what, fine },
    // Put together when it is read: the tables are built before the language is known.
    get hint() {
      return translate('через 1–3 мес. возможна проверка ({0}) с предписанием', [translate(who)]);
    },
  };
  return { ok, caught: null };
}

export const delayEffect =
  (months: number, cause = 'situations'): Effect =>
  (project) => {
    addDelay(project, months, cause);
    const size = Math.abs(realDelay(project, months, cause));
    return translate(months < 0 ? '−{0} мес.' : '+{0} мес.', [oneDecimal(size)]);
  };

/** Money spent, in millions; a negative amount comes back to the project. */
export const moneyEffect =
  (amount: number | ((project: Project) => number), category = 'situations'): Effect =>
  (project) => {
    const millions = typeof amount === 'function' ? amount(project) : amount;
    spend(project, millions, category);
    return translate(millions < 0 ? 'вернулось {0} млн Ŧ' : 'расходы {0} млн Ŧ', [oneDecimal(Math.abs(millions))]);
  };

export const defectEffect =
  (count: number): Effect =>
  (project) => {
    project.hiddenDefects += count;
    return count === 1 ? translate('+1 скрытый дефект') : translate('+{0} скрытых дефекта', [count]);
  };

export const ratingEffect =
  (change: number): Effect =>
  (project) => {
    rateHit(project, change);
    return translate(change < 0 ? 'оценка жильцов −{0}' : 'оценка жильцов +{0}', [oneDecimal(Math.abs(change))]);
  };

/** Several effects, one after the other. */
export const allEffects =
  (...effects: Effect[]): Effect =>
  (project, rng) =>
    effects.map((effect) => effect(project, rng)).join(', ');
