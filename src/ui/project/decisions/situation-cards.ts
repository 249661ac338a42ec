import { ownRow } from '../../../base/lookup.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import { decisionCards } from '../../../sim/decisions/cards.ts';
import { followupOf, orderText } from '../../../sim/decisions/engine.ts';
import { situations } from '../../../sim/decisions/situations.ts';
import { gateText } from '../../../sim/month/gates.ts';
import { mostQueues } from '../../../sim/project/queues.ts';
import type { Decision, OptionKind } from '../../../sim/records/decision.ts';
import type { LogLine, Project } from '../../../sim/records/project.ts';
import { boostId, boostTexts } from './stage-boost.ts';

/** What became of a situation, or came back of it. */
export interface SituationCard {
  /** Its place in the log. */
  key: number;
  month: number;
  kind: OptionKind | 'fu';
  tone: 'good' | 'bad' | '';
  title: string;
  decision: string;
  result: string;
}

const mostShown = 10;

type Parts = Pick<SituationCard, 'title' | 'decision' | 'result'>;

/** A line, taken apart at its arrow and its first colon. */
function partsOf(text: string): Parts {
  const [, title, decision = '', result = ''] = markers.decisionLine().exec(text) ?? [];
  return title === undefined ? { title: decision, decision: '', result } : { title, decision, result };
}

const arrow = ' → ';
const colon = ': ';

function answeredCard(
  { m, text }: LogLine,
  key: number,
  question: Decision,
  sits: Project['sits'] = [],
): SituationCard {
  const parts = partsOf(text);
  const answer = text.slice(parts.title.length + arrow.length);
  const captions = (question.options ?? []).map((caption) => translate(caption));
  const option = captions.findIndex((caption) => answer === caption || answer.startsWith(caption + colon));
  const caption = captions[option];
  // It may have a colon of its own.
  if (caption) Object.assign(parts, { decision: caption, result: answer.slice(caption.length + colon.length) });

  const recorded = sits.find((one) => one.m === m && one.id === question.id)?.kind;
  const played = markers.settledOurselves().test(parts.decision) ? 'game' : undefined;
  return {
    ...parts,
    key,
    month: m,
    kind: recorded ?? played ?? question.kinds?.[option] ?? 'pay',
    tone: markers.badOutcome().test(parts.result) ? 'bad' : '',
  };
}

function followUpCard({ m, text }: LogLine, key: number): SituationCard {
  const tone = markers.goodFollowUp().test(text) ? 'good' : 'bad';
  return { key, month: m, kind: 'fu', tone, ...partsOf(text.replace(markers.followUpSign(), '')) };
}

/** What an answer on record was given to, unless that is a situation: the ways in which it may have been asked. */
function otherTexts(id: string): string[] {
  const [matter, of = ''] = id.split(':');
  if (matter === boostId) return Object.values(boostTexts).map((text) => translate(text));
  if (matter === 'gate') return Array.from({ length: mostQueues }, (_, queue) => gateText(Number(of), queue));
  if (matter !== 'order') return [];
  const orders = (ownRow(decisionCards, of)?.fu ?? []).map((_, option) => followupOf(of, option)?.order);
  return orders.flatMap((order) => (order ? [orderText(of, order)] : []));
}

/** The last decisions about the site and what came back of them, the newest first, as the log of the house tells them. */
export function situationCards({ log, sits = [] }: Pick<Project, 'log' | 'sits'>): SituationCard[] {
  const questions = situations.map((question) => ({ question, text: translate(question.text) }));
  // Inspections, orders and the tower are counted with the situations, and told with them.
  const others = sits.flatMap(({ m, id }) => otherTexts(id).map((text) => ({ m, question: { id, text } })));
  const cards = log.flatMap((line, key) => {
    if (markers.followUp().test(line.text)) return [followUpCard(line, key)];
    const asked =
      questions.find(({ text }) => line.text.includes(text)) ??
      others.find(({ m, question }) => m === line.m && line.text.startsWith(question.text + arrow));
    return asked ? [answeredCard(line, key, asked.question, sits)] : [];
  });
  return cards.slice(-mostShown).reverse();
}
