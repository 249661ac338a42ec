/*
 * Builds the list from the simulation's own tables, so a situation or event added there is covered
 * without a change here. Inspections, the winter question and returning orders are made for the
 * project passed in. Situations come first in the result.
 */
import { followupOf, inspectionOrder } from '../../../../src/sim/decisions/engine.ts';
import { situations } from '../../../../src/sim/decisions/situations.ts';
import { randomEvents } from '../../../../src/sim/month/events.ts';
import { gateInspection, gateLabels } from '../../../../src/sim/month/gates.ts';
import { winterQuestion } from '../../../../src/sim/month/winter-heating.ts';
import type { Decision } from '../../../../src/sim/records/decision.ts';
import type { Project } from '../../../../src/sim/records/project.ts';

/** Every question that can reach the player on this site: situations, events, inspections, and orders that come back. */
export function allQuestions(project: Project): Decision[] {
  // A follow-up is looked up by situation id and option index; an option without an order behind
  // it adds nothing.
  const orders = situations.flatMap(({ id, options = [] }) =>
    options.flatMap((_, option) => {
      const order = followupOf(id, option)?.order;
      return order ? [inspectionOrder(project, id, order)] : [];
    }),
  );
  const events = randomEvents
    .filter(({ options }) => options)
    // As the month draws them.
    .map((event) => (event.optionsFor ? { ...event, options: event.optionsFor(project) } : event));
  // Object.keys gives strings, so each gate is turned back into a number.
  const gates = Object.keys(gateLabels).map((gate) => gateInspection(project, Number(gate)));
  return [...situations, ...events, winterQuestion(project), ...gates, ...orders];
}
