/*
 * Opens a playable round with the running game and lays one question over it, then works the
 * dialog through its DOM as a player would. The words of `--only` choose the question and the
 * clicks. Order matters: the round must be open before a decision is put on its project, the
 * decision must be set before the dialog opens, and each click waits until the earlier dialog has
 * had time to appear.
 */
import { followupOf, inspectionOrder } from '../../src/sim/decisions/engine.ts';
import { situations } from '../../src/sim/decisions/situations.ts';
import { randomEvents } from '../../src/sim/month/events.ts';
import { gateInspection } from '../../src/sim/month/gates.ts';
import { winterQuestion } from '../../src/sim/month/winter-heating.ts';
import type { Decision, FollowUp } from '../../src/sim/records/decision.ts';
import type { Project } from '../../src/sim/records/project.ts';
import { keepWindow } from '../page.ts';
import type { Look } from '../sheets.ts';
import { openRound } from './open-round.ts';

type Order = NonNullable<FollowUp['order']>;

/**
 * Questions that have to be made for a project, so they can't be looked up by id in a list. They
 * are functions because the project exists only once the round is open.
 */
const special: Record<string, (project: Project) => Decision> = {
  gate: (project) => gateInspection(project, 4),
  winter: winterQuestion,
  order: (project) => inspectionOrder(project, 'rebar_short', followupOf('rebar_short', 2)?.order as Order),
};

/**
 * A special name wins over an id from the lists, wherever the two stand among the words.
 * Situations are searched before random events. Words such as `play` match nothing and do no harm;
 * if no word matches, the first situation is shown.
 */
function questionNamed(project: Project, names: readonly string[]): Decision {
  const name = names.find((one) => Object.hasOwn(special, one));
  const found = name && special[name]?.(project);
  const listed = [...situations, ...randomEvents].find(({ id }) => names.includes(id));
  return found || listed || (situations[0] as Decision);
}

/**
 * Waits by the clock, not by frames.
 */
const soon = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * A question over the building site: by the id of a situation or an event, or `gate`, `winter`, `order`, `offer`.
 * `play` takes its last option, which may be a mini-game; `offer play stop` gives up the tower;
 * `tab` shows the record of situations instead.
 */
export async function question(_: HTMLElement, look: Look): Promise<void> {
  // Whole words count here, so an id with an underscore such as `crane_slow` stays in one piece.
  const names = look.only.split(' ');
  const round = await openRound(look, 'building', { month: 12, answer: ({ kinds }) => (kinds?.length ? 2 : 0) });
  const project = round.player as Project;
  keepWindow();
  const { screens } = await import('../../src/ui/common/screens.ts');
  // Returns before any decision is set, so `tab` wins over every other word.
  if (names.includes('tab')) {
    document.querySelector<HTMLElement>('[data-tab="mg"]')?.click();
    return;
  }
  if (names.includes('offer')) {
    const { checkStageBoost } = await import('../../src/ui/project/decisions/stage-boost.ts');
    checkStageBoost(project);
  } else project.pending = questionNamed(project, names);
  screens.openDecisionDialog();
  await soon(400);
  if (names.includes('play')) {
    const options = [...document.querySelectorAll<HTMLElement>('#modal .opt')];
    // The offer is accepted with its first option, other questions are answered with their last.
    (names.includes('offer') ? options[0] : options.at(-1))?.click();
    await soon(600);
  }
  if (names.includes('stop')) {
    // Without a running game there is no such button, and the click is skipped.
    document.getElementById('stackstop')?.click();
    await soon(1800);
  }
}
