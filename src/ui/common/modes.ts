import { rebuildCatalogue, resetCatalogue } from '../../world/software-market/catalogue.ts';
import { screens } from './screens.ts';
import { type Mode, session, stopRound } from './session.ts';

/** Ends the clock and the mini-game of the round and keeps it until its mode returns. */
function putRoundAside(): void {
  stopRound();
  session.modeStash[session.mode] = session.round;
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
    const isDone = round.player && 'done' in round.player && round.player.done;
    if (round.act === 2 && 'timer' in round && !isDone) screens.startClock();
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
