import { renew } from '../../../base/renew.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import { resolvePending } from '../../../sim/decisions/engine.ts';
import { advisorCard } from '../../../sim/decisions/preview.ts';
import type { AdvisorCard, Decision, OptionKind } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { cityMapController } from '../../common/city-map.ts';
import { screens } from '../../common/screens.ts';
import { clockBlocked, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { closeDialog, isPageCovered, showDialog } from '../../common/widgets/dialog.ts';
import { focusChips, wireFocusChips } from '../../common/widgets/focus-chips.ts';
import { ownLuck, ownProject } from '../site-data/own-project.ts';
import { showBoostOffer } from './boost-dialog.ts';
import { launchSituationGame } from './game-launcher.ts';
import { questionPanel } from './question.ts';
import { drawSituationsTab } from './situations-tab.ts';
import { isBoostOffer } from './stage-boost.ts';

function adviceOn(project: Project, decision: Decision): AdvisorCard | undefined {
  try {
    return advisorCard(project, decision);
  } catch (error) {
    // The question can be answered without advice.
    console.error(error);
    return undefined;
  }
}

/** A word over the plot on how a situation ended. */
function reportOverPlot({ plot }: Project, result: string, kind?: OptionKind): void {
  if (!plot) return;
  if (markers.caught().test(result)) cityMapController?.emit(plot.id, translate('попались!'), 'bad');
  else cityMapController?.emit(plot.id, kind === 'trick' ? translate('схитрили') : translate('решили'), 'info');
}

function answer(project: Project, decision: Decision, option: number): void {
  const kind = decision.situation ? decision.kinds?.[option] : undefined;
  if (kind === 'game') {
    launchSituationGame(decision);
    return;
  }
  const result = resolvePending(project, ownLuck(), option);
  if (decision.situation && result) reportOverPlot(project, result, kind);
  closeDialog();
  scheduleAutosave();
  drawSituationsTab();
  screens.refreshBuildPanels();
}

/** Asks the question that waits for the player, whatever is on screen. */
export function openDecisionDialog(): void {
  const project = ownProject();
  const decision = project?.pending;
  if (!project || !decision) return;
  if (isBoostOffer(decision)) {
    showBoostOffer(decision);
    return;
  }
  const dialog = showDialog(questionPanel(project, decision, adviceOn(project, decision)));
  for (const option of dialog.querySelectorAll<HTMLElement>('[data-o]')) {
    option.onclick = () => answer(project, decision, Number(option.dataset.o));
  }
  const focusRow = dialog.querySelector('.gatefocus');
  // Whatever is then answered: what the team puts first can be changed at an inspection.
  if (focusRow) wireFocusChips(focusRow, project, () => renew(focusRow, focusChips(project.focus)));
  // Never to an answer: a Space that was meant for the pause would give it.
  dialog.querySelector<HTMLElement>('.decision')?.focus({ preventScroll: true });
  playCue('event');
}

/** Asks the question as soon as nothing is in its way. Whoever clears the way calls this. */
export function askWaitingQuestion(): void {
  const isWaiting = Boolean(ownProject()?.pending);
  if (isWaiting && !session.round.mg && !clockBlocked() && !isPageCovered()) openDecisionDialog();
}
