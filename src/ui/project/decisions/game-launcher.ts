import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { markers } from '../../../i18n/markers.ts';
import { translate } from '../../../i18n/translate.ts';
import { resolvePending } from '../../../sim/decisions/engine.ts';
import { writeLog } from '../../../sim/project/log.ts';
import type { Decision } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { cityMapController } from '../../common/city-map.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { closeDialog } from '../../common/widgets/dialog.ts';
import { explainGame, type MiniGame, miniGames } from '../games/catalogue.ts';
import { chooseTab } from '../panels/tabs.ts';
import { ownLuck, ownProject } from '../site-data/own-project.ts';
import { drawSituationsTab } from './situations-tab.ts';

function gamePanel({ text }: Decision, game: MiniGame): Markup {
  const name = translate('Мини-игра {0}', [translate(game.title)]);
  return html`<div class="play">
    <b>${translate(text)}</b>
    <div class="row between">
      <span>${name}</span>
      <button type="button" class="ghost" id="mgquit">${translate('Не получается, ждать')}</button>
    </div>
    <p class="hint">${explainGame(game)}</p>
    <div class="playroom"><canvas class="mgcanvas" role="img" aria-label="${name}" tabindex="0"></canvas></div>
  </div>`;
}

/** Whoever plays in vain has waited, and lives with what waiting brings. */
function waitInstead(project: Project, decision: Decision): void {
  project.pending = decision;
  resolvePending(project, ownLuck(), decision.kinds?.indexOf('save') ?? 0);
}

/** Settles the question by what the player has reached; false when that was nothing. */
function settleByGame(project: Project, decision: Decision, game: MiniGame, result: number): boolean {
  const outcome = game.apply(project, result);
  if (markers.noEffect().test(outcome)) {
    waitInstead(project, decision);
    return false;
  }
  project.pending = null;
  project.sits ??= [];
  project.sits.push({ m: project.month, id: decision.id, kind: 'game' });
  writeLog(project, translate('{0} → разобрались сами: {1}', [translate(decision.text), outcome]));
  return true;
}

/** Plays the mini-game of a situation in place of its tab. The question stays open until the game is over. */
export function launchSituationGame(decision: Decision): void {
  // First, while the question still covers the page: the refresh that follows would ask it again.
  screens.closeHeadquartersOverlay();
  closeDialog();
  chooseTab('mg');

  const { round } = session;
  const project = ownProject(round);
  const panel = document.getElementById('mg');
  const game = decision.game && miniGames[decision.game];
  if (!project || !panel || !game) throw new Error(`"${decision.id}" has no game, or the screen no place for it.`);
  write(panel, gamePanel(decision, game));
  const canvas = panel.querySelector('canvas') as HTMLCanvasElement;

  const end = (settle: () => void) => {
    round.mg?.destroy();
    round.mg = null;
    settle();
    scheduleAutosave();
    drawSituationsTab();
    // The keyboard goes on where the game was, and on no button: a last Space would press it.
    panel.tabIndex = -1;
    panel.focus({ preventScroll: true });
    screens.refreshBuildPanels();
  };
  round.mg = game.make(canvas, (result) =>
    end(() => {
      const isSettled = settleByGame(project, decision, game, result);
      if (project.plot) cityMapController?.emit(project.plot.id, `${translate(game.title)} ✓`, 'good');
      playCue(isSettled ? 'coin' : 'lose');
    }),
  );
  const quit = panel.querySelector<HTMLElement>('#mgquit');
  const giveUp = () => {
    // What was reached by the end counts.
    if (!round.mg?.isOver?.()) end(() => waitInstead(project, decision));
  };
  if (quit) quit.onclick = giveUp;
  canvas.focus();
}
