import { ownRow } from '../../base/lookup.ts';
import { orderFrom } from '../decisions/engine.ts';
import { situations } from '../decisions/situations.ts';
import type { AskedQuestion, Decision } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { eventAt } from './event-roll.ts';
import { randomEvents } from './events.ts';
import { gateInspection, gateLabels } from './gates.ts';
import { winterQuestion } from './winter-heating.ts';

/**
 * Makes the question with which a house was saved. It was drawn back then, so nothing is drawn here. Nothing where the
 * game has no such question: the offer to hurry the frame comes again by itself.
 */
export function askedAgain(project: Project, { id, q, o, v }: AskedQuestion): Decision | undefined {
  const [matter, of = ''] = id.split(':');
  if (matter === 'order') return orderFrom(project, { id: of, o, v });
  if (matter === 'gate') return ownRow(gateLabels, of) ? gateInspection(project, Number(of), q) : undefined;
  // Only the first winter waits for an answer, and since it was asked it counts as decided.
  if (id === 'winter') return winterQuestion({ ...project, heatDecided: false });
  const event = randomEvents.find((one) => one.id === id && one.options);
  return event ? eventAt(project, event) : situations.find((one) => one.id === id);
}
