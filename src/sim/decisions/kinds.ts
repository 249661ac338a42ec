import type { Decision, OptionKind } from '../records/decision.ts';

/** What stands above an option of a situation. */
export const optionKindLabels: Readonly<Record<OptionKind, string>> = {
  pay: 'Потратиться',
  save: 'Сэкономить',
  trick: 'Схитрить',
  game: 'Разобраться самому',
};

/** What an answer to a plain situation costs or saves counts this many times. */
export const situationSeverity = 1.5;

/** A dilemma of the site itself: neither the inspection between two stages nor an order that came back. */
export const isPlainSituation = (decision: Decision): boolean =>
  Boolean(decision.situation) && decision.gate === undefined && !decision.followup;
