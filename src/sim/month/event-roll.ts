import { sum } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { ask, carryOut } from '../decisions/engine.ts';
import type { Decision, DecisionRule } from '../records/decision.ts';
import type { Project } from '../records/project.ts';
import { randomEvents } from './events.ts';

/** The events that may happen now; never the same one twice in a row. */
const candidatesFor = (project: Project) =>
  randomEvents.filter((event) => event.id !== project.lastEv && event.when?.(project) !== false);

/** One draw; a rest of exactly 0 stays with the event that it falls on. */
function drawEvent(project: Project, rng: Rng): Decision {
  const candidates = candidatesFor(project);
  const weights = candidates.map((event) => event.weight?.(project) ?? 1);
  let left = rng() * sum(weights);
  let i = 0;
  while (i < candidates.length - 1) {
    left -= weights[i] as number;
    if (left <= 0) break;
    i += 1;
  }
  return candidates[i] as Decision;
}

/** An event as it is put to the player of this house. */
export const eventAt = (project: Project, event: Decision): Decision =>
  event.optionsFor ? { ...event, options: event.optionsFor(project) } : event;

/** Something happens on the site: it is drawn, answered and written into the log, or it waits for the player. */
export function rollEvent(project: Project, rng: Rng, rule: DecisionRule): void {
  const event = eventAt(project, drawEvent(project, rng));
  project.lastEv = event.id;

  if (event.options) ask(project, rng, event, rule);
  else carryOut(project, rng, event, 0);
}
