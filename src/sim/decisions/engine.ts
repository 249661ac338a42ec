import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { oneDecimal } from '../../i18n/formats.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import { addDelay, rateHit, realDelay, repHit, spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import type { AskedQuestion, Card, Decision, DecisionRule, FollowUp } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { fx } from '../software/effects.ts';
import { decisionCards } from './cards.ts';
import { isPlainSituation, situationSeverity } from './kinds.ts';
import { namedCost, realCost } from './real-cost.ts';
import { situations } from './situations.ts';
import { popupGapPassed } from './staff.ts';

/** Chance that a month brings a situation. */
const situationChance = 0.14;
/** Whoever pays hears less of the matter later. */
const payFollowupFactor = 0.7;
const followupWindow = [1, 3] as const;

/** Wrong quantities: the better the designer counts, the rarer they are. */
const estimateSituations: ReadonlySet<string> = new Set(['rebar_short', 'concrete_short']);

/** Has the option's effect and returns what came of it. */
export function applyOption(project: Project, rng: Rng, decision: Decision, option: number): string | undefined {
  const { delay } = project;
  const costs = { ...project.costs };
  const result = decision.apply?.(project, rng, option);
  if (isPlainSituation(decision)) {
    surcharge(project, costs);
    const extraDelay = (project.delay - delay) * (situationSeverity - 1);
    project.delay += extraDelay;
    if (extraDelay > 0) project.delays.situations = (project.delays.situations ?? 0) + extraDelay;
  }
  return result;
}

/** Each sum grows where it stands in the books: a fine is there as high as it was told. Savings come in first. */
function surcharge(project: Project, before: Readonly<Project['costs']>): void {
  const extras = Object.entries(project.costs)
    .map(([category, amount]) => ({ category, extra: (amount - (before[category] ?? 0)) * (situationSeverity - 1) }))
    .filter(({ extra }) => extra !== 0)
    .sort((a, b) => a.extra - b.extra);
  for (const { category, extra } of extras) spend(project, extra, category);
}

type Variant = '' | 'ok' | 'caught';
type Entry = NonNullable<Card['fu']>[number];

const hasVariants = (entry: NonNullable<Entry>): entry is Exclude<NonNullable<Entry>, FollowUp> => 'ok' in entry;

const entryOf = (cardId: string, option: number): Entry => ownRow(decisionCards, cardId)?.fu?.[option] ?? null;

/** What the option of a card may bring back; of two variants the one for a trick that went well, unless told otherwise. */
export function followupOf(cardId: string, option: number, variant: Variant = 'ok'): FollowUp | null {
  const entry = entryOf(cardId, option);
  if (!entry || !hasVariants(entry)) return entry;
  return variant === 'caught' ? entry.caught : entry.ok;
}

/** Has the option's effect and draws whether it will come back. */
export function applyWithFollowup(project: Project, rng: Rng, decision: Decision, option: number): string | undefined {
  const caughtBefore = project.caught ?? 0;
  const result = applyOption(project, rng, decision, option);

  const entry = entryOf(decision.id, option);
  const outcome = (project.caught ?? 0) > caughtBefore ? 'caught' : 'ok';
  const variant = entry && hasVariants(entry) ? outcome : '';
  const followup = followupOf(decision.id, option, variant);
  if (!followup) return result;

  const chance = typeof followup.p === 'function' ? followup.p(project) : followup.p;
  if (rng() < chance * (decision.kinds?.[option] === 'pay' ? payFollowupFactor : 1)) {
    const [earliest, latest] = followup.in ?? followupWindow;
    const at = project.month + earliest + rng.int(0, latest - earliest);
    project.fuQ ??= [];
    // A caught trick is known, whatever comes back of it.
    project.fuQ.push({ at, id: decision.id, o: option, v: outcome === 'caught' ? outcome : variant });
  }
  return result;
}

/** Writes the question, the answer and what came of it into the log. */
export function answerLine(project: Project, decision: Decision, option: number, result: string | undefined): void {
  const label = decision.options?.[option];
  const answer = label === undefined ? '' : ` → ${translate(label)}`;
  writeLog(project, translate(decision.text) + answer + (result ? `: ${result}` : ''));
}

/** Shares of the contract say little: the log names the money and the months that neither answer nor result names. */
function untoldCost({ options }: Decision, option: number, money: number, months: number, result = ''): string {
  const told = translate(options?.[option] ?? '') + result;
  const name = result ? realCost : namedCost;
  // An inspection names its own price, but not that of the repairs.
  const isMoneyTold = told.includes(translate('{0} млн Ŧ', [oneDecimal(Math.abs(money))]));
  return name(isMoneyTold ? 0 : money, markers.months().test(told) ? 0 : months);
}

/** Has the option's effect and writes it into the log; returns what came of it. */
export function carryOut(project: Project, rng: Rng, decision: Decision, option: number): string | undefined {
  const { spent, delay, caught } = project;
  const result = applyWithFollowup(project, rng, decision, option);
  if (decision.followup && project.caught === caught) project.cameOut = (project.cameOut ?? 0) + 1;
  // Situations and orders tell all of it themselves.
  const isTold = decision.situation && decision.gate === undefined;
  const cost = isTold ? '' : untoldCost(decision, option, project.spent - spent, project.delay - delay, result);
  answerLine(project, decision, option, (result ?? '') + cost);
  return result;
}

/**
 * Puts a question to the rule, and returns the answer once it is carried out. Without one the question waits for the
 * player, and so does one that is to be settled in a mini-game.
 */
export function ask(project: Project, rng: Rng, decision: Decision, rule: DecisionRule): number | undefined {
  const option = rule(project, decision);
  if (option === undefined || decision.kinds?.[option] === 'game') {
    project.pending = decision;
    return undefined;
  }
  carryOut(project, rng, decision, option);
  return option;
}

/** Keeps the answer for the record of situations. */
function recordAnswer(project: Project, decision: Decision, option: number): void {
  const kind = decision.kinds?.[option];
  if (!decision.situation || !kind) return;
  project.sits ??= [];
  project.sits.push({ m: project.month, id: decision.id, kind });
}

const isTrick = ({ id, o }: NonNullable<Project['fuQ']>[number]): boolean =>
  situations.find((situation) => situation.id === id)?.kinds?.[o] === 'trick';

const payFine: DecisionRule = () => 0;

/** Brings back what is due. With `askNobody` fines are paid without a question. */
export function runFollowups(project: Project, rng: Rng, rule: DecisionRule, askNobody = false): void {
  if (!project.fuQ?.length) return;
  const due = project.fuQ.filter((entry) => entry.at <= project.month);
  for (const entry of due) {
    const followup = followupOf(entry.id, entry.o, entry.v);
    // Inspectors are due within the player's months of peace: one who didn't wait would always find the staff alone.
    const isPlayerBusy = project.pending || (!askNobody && !popupGapPassed(project));
    if (followup?.order && isPlayerBusy) {
      entry.at += 1;
      continue;
    }
    project.fuQ.splice(project.fuQ.indexOf(entry), 1);
    if (!followup) continue;
    const order = orderFrom(project, entry);
    if (!order) {
      const isWorse = comeBack(project, rng, entry.id, followup);
      if (isWorse && entry.v !== 'caught' && isTrick(entry)) project.cameOut = (project.cameOut ?? 0) + 1;
      continue;
    }
    // While it waits for the player, the rest of what is due waits for a later month.
    if (ask(project, rng, order, askNobody ? payFine : rule) === undefined) return;
  }
}

/** Figures that nobody wants to see grow. */
const burdens = (project: Project) => [
  project.spent,
  project.delay,
  project.hiddenDefects,
  project.rate,
  -(project.ratingAdj ?? 0),
  -(project.mkt ?? 0),
];

/** Returns whether it was bad news. */
function comeBack(project: Project, rng: Rng, cardId: string, followup: FollowUp): boolean {
  const before = burdens(project);
  const effect = followup.fx?.(project, rng);
  // Good news may find nothing left to improve: only what got worse is a warning.
  const isWorse = burdens(project).some((burden, i) => burden > (before[i] as number));
  const title = translate(ownRow(decisionCards, cardId)?.title ?? '');
  const story = translate(followup.text ?? '') + (effect ? ` (${effect})` : '');
  writeLog(project, `↩ ${isWorse ? '⚠' : '👍'} ${title}: ${story}`);
  return isWorse;
}

/** With what an inspector comes back to the matter of a card. */
export const orderText = (cardId: string, { who, what }: NonNullable<FollowUp['order']>): string =>
  translate('Проверка вернулась к делу «{0}» ({1}): {2}', [
    translate(ownRow(decisionCards, cardId)?.title ?? ''),
    translate(who),
    translate(what),
  ]);

/** The order that an answer brings back, if that is what it brings. */
export function orderFrom(project: Project, { id, o = 0, v }: AskedQuestion): Decision | undefined {
  const order = followupOf(id, o, v)?.order;
  return order && { ...inspectionOrder(project, id, order), asked: { id: `order:${id}`, o, v } };
}

/** An inspector comes back to an old trick. */
export function inspectionOrder(project: Project, cardId: string, order: NonNullable<FollowUp['order']>): Decision {
  const fine = Math.max(3, order.fine);
  const records = project.idMissing ? 0 : 0.1;
  const cancelChance = 0.3 + Math.min(0.4, project.fxm.legal + 0.3 * (fx(project, 'qc').detect ?? 0) + records);
  const millions = (factor: number) => oneDecimal(factor * fine);

  const pay = (debtor: Project) => {
    spend(debtor, fine, 'sanctions');
    addDelay(debtor, 0.3, 'fines');
    const paid = translate('штраф {0} млн Ŧ уплачен, нарушение убрали', [millions(1)]);
    return paid + realCost(0, realDelay(debtor, 0.3, 'fines'));
  };
  const goToCourt = (debtor: Project, rng: Rng) => {
    if (rng() < cancelChance) {
      spend(debtor, 1, 'fines');
      return translate('суд отменил предписание, юристы 1 млн Ŧ');
    }
    debtor.caught = (debtor.caught ?? 0) + 1;
    spend(debtor, 1.6 * fine, 'sanctions');
    addDelay(debtor, 0.6, 'sanctions');
    repHit(debtor, -2);
    const lost = oneDecimal(realDelay(debtor, 0.6, 'sanctions'));
    return translate('суд проигран: {0} млн Ŧ, +{1} мес., репутация −2', [millions(1.6), lost]);
  };
  const ignore = (debtor: Project, rng: Rng) => {
    if (rng() < 0.5) {
      debtor.caught = (debtor.caught ?? 0) + 1;
      spend(debtor, 2.2 * fine, 'sanctions');
      repHit(debtor, -5);
      rateHit(debtor, -0.2);
      return translate('попались на повторной проверке: штраф {0} млн Ŧ, репутация −5', [millions(2.2)]);
    }
    debtor.hiddenDefects += 3;
    return translate('инспектор сменил работу, а нарушение осталось в доме');
  };

  return {
    id: `order:${cardId}`,
    src: cardId,
    situation: true,
    followup: true,
    text: orderText(cardId, order),
    kinds: ['pay', 'save', 'trick'],
    options: [
      translate('Заплатить штраф ({0} млн Ŧ)', [millions(1)]),
      translate('Оспорить через юристов'),
      translate('Положить предписание под стопку бумаг'),
    ],
    odds: [null, translate('≈{0}% отменят', [roundHalfUp(cancelChance * 100)]), translate('≈50% повторная проверка')],
    apply(debtor, rng, option) {
      if (option === 1) return goToCourt(debtor, rng);
      return option === 2 ? ignore(debtor, rng) : pay(debtor);
    },
  };
}

/** Rolls the month's situation: at most one, and each only once in a project. */
export function rollSituation(project: Project, rng: Rng, rule: DecisionRule): void {
  if (project.pending || !popupGapPassed(project) || rng() >= situationChance) return;

  const candidates = situations.filter(
    ({ id, when }) =>
      !project.sitSeen?.[id] &&
      when?.(project) !== false &&
      // Drawn for these two alone, and only when their time has come.
      (!estimateSituations.has(id) || rng() < 0.5 + 4 * (project.calcErr ?? 0.08)),
  );
  if (candidates.length === 0) return;
  const situation = rng.pick(candidates);
  project.sitSeen ??= {};
  project.sitSeen[situation.id] = true;

  const option = ask(project, rng, situation, rule);
  if (option !== undefined) recordAnswer(project, situation, option);
}

/** Answers the question that waits for the player. */
export function resolvePending(project: Project, rng: Rng, option: number): string | undefined {
  const decision = project.pending;
  if (!decision) return undefined;
  project.pending = null;
  const result = carryOut(project, rng, decision, option);
  recordAnswer(project, decision, option);
  return result;
}
