import type { Decision, OptionKind } from '../records/decision.ts';

/** What stands above an option of a situation. */
const optionKindLabels: Readonly<Record<OptionKind, string>> = {
  pay: 'Потратиться',
  save: 'Сэкономить',
  trick: 'Схитрить',
  game: 'Разобраться самому',
};

/** Whoever saves on guards pays for the cable again and again: more than the guards would cost. */
const dearSaving = 'theft';

/** The same for one option, as it turns out. */
export const optionKindLabel = ({ id }: Decision, kind: OptionKind): string =>
  id === dearSaving && kind === 'save' ? 'Оставить как есть' : optionKindLabels[kind];

/** What an answer to a plain situation costs or saves counts this many times. */
export const situationSeverity = 1.5;

/** A dilemma of the site itself: neither the inspection between two stages nor an order that came back. */
export const isPlainSituation = (decision: Decision): boolean =>
  Boolean(decision.situation) && decision.gate === undefined && !decision.followup;
