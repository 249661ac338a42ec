import { rebuildCatalogue, resetCatalogue } from '../../world/software-market/catalogue.ts';
import { flushAutosave, foldActiveProject } from './autosave.ts';
import { screens } from './screens.ts';
import { type Mode, type RoundState, session, stopRound } from './session.ts';
import { closeDialog } from './widgets/dialog.ts';

/** Ends what the round has on screen, its clock and its mini-game, and keeps it until its mode returns. */
function putRoundAside(): void {
  if (session.tourOpen) screens.closeTour(false);
  stopRound();
  closeDialog();
  // Only the present round finds its way into the career.
  foldActiveProject(false);
  flushAutosave();
  session.modeStash[session.mode] = session.round;
}

/** Time goes on, and a question that was left open is asked again: at once, or by the clock when a tip is in its way. */
function resumeBuild({ act, doneAt, player, ...round }: RoundState): void {
  if (act !== 2 || !('timer' in round) || typeof doneAt === 'number') return;
  screens.startClock();
  const isAsked = player && 'pending' in player && player.pending;
  if (isAsked && !session.tourOpen && !session.supportOpen) screens.openDecisionDialog();
}

/** The body carries the mode for the style sheet; only the buttons inside it can be checked. */
function checkModeButtons(mode: Mode | null): void {
  for (const button of document.querySelectorAll<HTMLElement>('body [data-mode]')) {
    button.setAttribute('aria-checked', String(button.dataset.mode === mode));
  }
}

function enterAnew(mode: Mode): void {
  if (mode === 'single') screens.openSingleMode();
  else if (!session.career) screens.showCompanyIntro();
  else if (!screens.resumeActiveProject()) screens.showHeadquarters();
}

export function switchMode(mode: 'company' | 'single'): void {
  if (mode === session.mode) return;
  screens.closeNewsPanels();
  putRoundAside();
  session.mode = mode;
  document.body.dataset.mode = mode;
  if (mode === 'company' && session.career) rebuildCatalogue(session.career);
  else resetCatalogue();
  checkModeButtons(mode);

  const round = session.modeStash[mode];
  session.round = round ?? { mode };
  if (round?.screen) {
    round.screen();
    resumeBuild(round);
  } else {
    enterAnew(mode);
  }
  screens.buildHeaderBar();
}

export function goHome(): void {
  resetCatalogue();
  if (session.mode !== 'home') putRoundAside();
  session.mode = 'home';
  checkModeButtons(null);
  screens.showHomeScreen();
}
