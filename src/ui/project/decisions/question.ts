/*
 * Builds the markup of the dialog that puts a waiting decision to the player. questionPanel turns
 * the options into labels once and hands them to the advice and to the answer cards, so that both
 * refer to an answer by its place in that list. An advisor card, when there is one, adds the
 * scene, the tips and the consequences; an inspection adds the block on the team's own control.
 * Nothing here changes the project or listens to clicks: dialog.ts finds the elements by class and
 * data attribute and wires them.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { joinNames } from '../../../i18n/joining.ts';
import { currentLanguage } from '../../../i18n/language.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { optionKindLabel } from '../../../sim/decisions/kinds.ts';
import { signsAsWoman } from '../../../sim/decisions/staff.ts';
import type { AdvisorCard, Decision, OptionKind } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { defaultStack, productRow } from '../../../sim/software/catalogue.ts';
import { focusChips } from '../../common/widgets/focus-chips.ts';
import { explainGame, miniGames } from '../games/catalogue.ts';

type Tip = AdvisorCard['tips'][number];
type Consequences = NonNullable<AdvisorCard['cons']>[number];

/** What an answer stands for, where nobody can work out what it costs. */
const kindHints: Readonly<Record<OptionKind, string>> = {
  pay: '💰 решает вопрос деньгами',
  save: '⏳ бережёт деньги, но просит времени или качества',
  trick: '🆓 почти бесплатно · ⚠ могут поймать: штраф и репутация',
  game: '🎮 мини-игра: как сыграете, так и будет',
};

/** The answers in the language of the game. */
const optionLabels = (project: Project, { options = [], optionsFor }: Decision): string[] =>
  (optionsFor?.(project) ?? options).map((label) => translate(label));

/**
 * The order matters: a follow-up is named as such even if it also carries a gate or a situation.
 */
function subjectOf({ followup, gate, situation }: Decision): string {
  if (followup) return translate('последствия решения');
  // Compared with undefined because a gate may be number 0, which a plain truth test would take
  // for no gate.
  if (gate !== undefined) return translate('проверка этапа');
  return situation ? translate('ситуация') : translate('событие');
}

/** When and about what: the small line over a question. */
export const questionLabel = ({ month }: Project, subject: string): Markup =>
  translateMarkup('<span class="label">Месяц {0} · {1}</span>', [month, subject]);

/** A caption without its price: "Греть бетон". */
const bareCaption = (label = '') => label.replace(/\s*[(（].*$/s, '');
/**
 * A price is a Ŧ anywhere, or a bracket that opens with ≈ or −. "Греть бетон (−5)" matches and can
 * be cut to "Греть бетон"; "Греть бетон (5)" doesn't and stays whole.
 */
const namesPrice = (label: string) => label.includes('Ŧ') || /[(（][≈−]/.test(label);

/**
 * One tip as a sentence: who speaks, for which answer, how sure, and why. The tip's o is the place
 * of the answer, good for both kinds and labels.
 */
function adviser({ who, o, text, sure }: Tip, decision: Decision, labels: readonly string[]): Markup {
  const kind = decision.situation && decision.kinds?.[o];
  const option = kind ? translate(optionKindLabel(decision, kind)) : bareCaption(labels[o]);
  // The comma is part of the phrase, since {2} follows the closing quotation mark without a space.
  // The form agrees with the adviser's gender.
  const doubt = signsAsWoman(who) ? translate(', не уверена') : translate(', не уверен');
  // Russian puts the full stop behind the quotation mark.
  const stop = currentLanguage() === 'ru' && text.endsWith('.') ? '.' : '';
  // In the order of the placeholders {0} to {3}. In Russian a text "Да." goes in as "Да", and its
  // full stop is put back after the mark.
  const words = [who, option, sure ? '' : doubt, stop ? text.slice(0, -1) : text];
  return html`<p>
    ${translateMarkup('<b>{0}</b> <span class="muted">за «{1}»{2}:</span> «{3}»', words)}${stop}
  </p>`;
}

function story(
  { who, scene, stake, tips, noStaff }: AdvisorCard,
  decision: Decision,
  labels: readonly string[],
): Markup {
  // The line about missing staff needs both conditions: with no tips but noStaff unset, nothing is
  // said about advice.
  return html`<p class="scene">${translateMarkup('<b>{0}.</b> {1}', [who, scene])}</p>
    ${stake && html`<p class="muted stake">${translateMarkup('<b>На кону.</b> {0}', [stake])}</p>`}
    ${tips.length > 0 && html`<div class="tips">${tips.map((tip) => adviser(tip, decision, labels))}</div>`}
    ${
      tips.length === 0 &&
      noStaff &&
      html`<p class="muted tips">${translate('Посоветовать некому: в компании пока нет сотрудников.')}</p>`
    }`;
}

/** Who looks for defects on this site, and how many of them they would see. */
function ownForces(project: Project, ownShare: number): Markup {
  const { qcPower, plan } = project;
  const people = qcPower > 0 ? oneDecimal(qcPower) : translate('нет');
  // A slot counts as software once its product differs from the default stack; with both at their
  // defaults the line says "нет".
  const tools = (['qc', 'mobile'] as const).filter((slot) => plan.tools[slot] !== defaultStack[slot]);
  const names = tools.map((slot) => translate(productRow(slot, plan.tools[slot]).name));
  // The share is a fraction and shown as a whole percentage: 0.4 becomes ≈40%.
  return translateMarkup(
    'Сила своего контроля: <b>{0}</b> · софт: <b>{1}</b> · сами увидим <b>≈{2}%</b> скрытых дефектов',
    [people, names.length > 0 ? joinNames(names) : translate('нет'), roundHalfUp(ownShare * 100)],
  );
}

/**
 * The class gatefocus is what dialog.ts looks for to wire the chips and to redraw them after a
 * choice, so the two must be renamed together.
 */
const gateBlock = (project: Project, ownShare: number): Markup =>
  html`<div class="gate">
    <p class="muted">${ownForces(project, ownShare)}</p>
    <div class="row">
      <span class="label">${translate('Дальше команда налегает на')}</span>
      <div class="gatefocus">${focusChips(project.focus)}</div>
    </div>
  </div>`;

function consequenceLines(consequences: Consequences | undefined, fallback: string): Markup {
  // Without worked-out consequences the general hint stands in; an event that is no situation has
  // an empty hint and gets no line at all.
  if (!consequences) return html`${fallback && html`<span>${fallback}</span>`}`;
  const { main, risk, fu } = consequences;
  return html`<span>${main}</span>
    ${risk && html`<span class="warnt">${risk}</span>`}${fu && html`<i class="muted">↩ ${fu}</i>`}`;
}

/** A mini-game is explained here, too: once it is open, its clock runs. */
function optionCard(label: string, place: number, decision: Decision, consequences?: Consequences): Markup {
  // Kinds count for situations alone. For other decisions this is falsy, and with it go the kind
  // label, the hint and the game's explanation.
  const kind = decision.situation && decision.kinds?.[place];
  // The caption names plain months, and a plus for what is spent: the consequences know this company, and say it here.
  const caption = consequences && namesPrice(label) ? bareCaption(label) : label;
  // data-o carries the place back to the click handler, which resolves the decision by it. Without
  // a kind, the first answer is styled as pay and the others as save.
  return html`<button type="button" class="opt k-${kind || (place === 0 ? 'pay' : 'save')}" data-o="${place}">
    ${kind && html`<span class="kind">${translate(optionKindLabel(decision, kind))}</span>`}
    <b>${caption}</b>
    ${consequenceLines(consequences, kind ? translate(kindHints[kind]) : '')}
    ${kind === 'game' && decision.game && html`<span>${explainGame(miniGames[decision.game])}</span>`}
  </button>`;
}

function note({ gate, situation }: Decision): string {
  // An inspection is tested first, so its note wins over the one for situations.
  if (gate !== undefined) {
    return translate('Найденные дефекты исправят сразу: это дешевле, чем после сдачи.');
  }
  return situation
    ? translate(
        '«Схитрить» экономит деньги или время, но могут поймать: штраф, срок и минус к репутации. Решения возвращаются через 1–3 месяца: ↩ в ленте. Мелочи между окнами команда решает сама.',
      )
    : '';
}

/** A question to the player. Without a card it stands alone, and each answer says only what it stands for. */
export function questionPanel(project: Project, decision: Decision, card?: AdvisorCard): Markup {
  // Kinds, consequences, tips and data-o all go by the place in this list. Filtering or sorting
  // the labels would tie answers to the wrong outcomes.
  const labels = optionLabels(project, decision);
  const text = translate(decision.text);
  const hint = note(decision);
  // The tabindex of -1 lets dialog.ts focus the panel itself, found by its class decision, instead
  // of a button. A card without a scene tells no story, yet its consequences still reach the
  // answers.
  return html`<section class="panel decision barrier" role="dialog" aria-modal="true" aria-label="${text}" tabindex="-1">
    ${questionLabel(project, subjectOf(decision))}
    <h2>${text}</h2>
    ${card?.scene && story(card, decision, labels)}
    ${decision.ownShare && gateBlock(project, decision.ownShare(project))}
    <div class="opts choices">
      ${labels.map((label, place) => optionCard(label, place, decision, card?.cons?.[place]))}
    </div>
    ${hint && html`<p class="hint">${hint}</p>`}
  </section>`;
}
