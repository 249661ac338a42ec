/*
 * Puts the offer to hurry a stage to the player and carries out the answer. A refusal is settled
 * at once; an acceptance opens the tower game, whose floor count is settled, announced and shown
 * on a result card. The rules of the reward live in the answer module, while this one handles
 * dialogs, sound, saving and redrawing. On both ways the house is changed before the autosave is
 * scheduled and the panels are refreshed, so both see the answered offer.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import type { BoostOffer } from '../../../sim/records/decision.ts';
import type { Project } from '../../../sim/records/project.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { cityMapController } from '../../common/city-map.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { closeDialog, showDialog } from '../../common/widgets/dialog.ts';
import { towerGame } from '../games/tower.ts';
import { ownProject } from '../site-data/own-project.ts';
import { mostFloors, refuseBoost, settleTower, type TowerResult, towerSentence } from './boost-answer.ts';
import { questionLabel } from './question.ts';

/**
 * Picks the reason by the kind of offer. A rivals offer that names no rival falls through to the
 * last, general sentence. Progress is a share, so 0.426 is shown as 43%.
 */
function reasonLine(project: Project, { boost, rival, finishAt }: BoostOffer): Markup {
  if (boost === 'rivals' && rival) {
    const own = roundHalfUp(project.progress * 100);
    return translateMarkup('<b>{0}</b>: готово {1}%. Ваш дом: {2}%.', [rival.name, rival.pr, own]);
  }
  if (boost === 'late') {
    return translateMarkup('Плановая сдача — мес. <b>{0}</b>, по прогнозу сдадите на мес. <b class="badt">{1}</b>.', [
      deadline(project),
      finishAt,
    ]);
  }
  return translateMarkup('Бригады вошли в ритм, кран не простаивает. Самое время нарастить этажи раньше графика.');
}

/**
 * The accepting button must stay before the declining one: they are told apart by their order when
 * they are wired.
 */
const offerPanel = (project: Project, offer: BoostOffer): Markup =>
  html`<section class="panel decision barrier" role="dialog" aria-modal="true" aria-label="${offer.text}" tabindex="-1">
    ${questionLabel(project, translate('ускорение этапа'))}
    <h2>${offer.text}</h2>
    <p class="scene">${reasonLine(project, offer)}</p>
    <p class="muted stake">
      ${translate(
        'Этап «{0}»: осталось {1} мес. работы. Каждый этаж башни сокращает срок на 1%, самое большее на {2}%.',
        [offer.stage, oneDecimal(offer.months), mostFloors],
      )}
    </p>
    <div class="opts choices">
      <button type="button" class="opt k-game" data-b="1">
        <span class="kind">${translate('Ускорить')}</span>
        <b>${translate('Сыграть в «Башню»')}</b>
        <span>${translate('мини-игра: ставьте этажи ровно')}</span>
      </button>
      <button type="button" class="opt k-save" data-b="0">
        <span class="kind">${translate('Ждать')}</span>
        <b>${translate('Нет')}</b>
        <span>${translate('оставить всё как есть')}</span>
      </button>
    </div>
  </section>`;

/**
 * The dialog is closed before the refresh, because the refresh ends by asking any question that
 * still waits and needs a free screen for it.
 */
function refuse(project: Project, offer: BoostOffer): void {
  refuseBoost(project, offer);
  closeDialog();
  playCue('cancel');
  scheduleAutosave();
  screens.refreshBuildPanels();
}

/** Asks whether the player wants to hurry the stage. */
export function showBoostOffer(offer: BoostOffer): void {
  const project = ownProject();
  if (!project) return;
  const dialog = showDialog(offerPanel(project, offer));
  const [accept, decline] = dialog.querySelectorAll<HTMLElement>('[data-b]');
  if (accept) accept.onclick = () => playTowerBoost(offer);
  if (decline) decline.onclick = () => refuse(project, offer);
  dialog.querySelector<HTMLElement>('.decision')?.focus({ preventScroll: true });
  playCue('event');
}

/**
 * The stop button sits outside the canvas, so the game can be ended without a floor being missed.
 */
const towerPanel = ({ stage }: BoostOffer): Markup =>
  html`<section class="panel" role="dialog" aria-modal="true" aria-label="${translate('Мини-игра Башня')}" tabindex="-1">
    <div class="row between">
      <p><span class="label">${translate('Ускорение этапа')}</span> <b>${stage}</b></p>
      <button type="button" class="ghost" id="stackstop">${translate('Забрать результат')}</button>
    </div>
    <canvas id="stackcanvas" role="img" aria-label="${translate('Мини-игра Башня')}"></canvas>
  </section>`;

/**
 * The heading uses the floors that count, one per cent each: 60 placed floors are announced as
 * 50%, and the sentence below mentions both numbers.
 */
const resultCard = ({ stage }: BoostOffer, result: TowerResult): Markup =>
  html`<section class="panel decision" role="dialog" aria-modal="true" aria-label="${translate('Ускорение этапа')}" tabindex="-1">
    <span class="label">${translate('Ускорение этапа')}</span>
    <h2>
      ${
        result.counted > 0
          ? translate('Этап «{0}» быстрее на {1}%', [stage, result.counted])
          : translate('Без ускорения')
      }
    </h2>
    <p>${towerSentence(result)}</p>
    <div class="row"><button type="button" class="primary" id="boostok" data-close>${translate('На стройку')}</button></div>
  </section>`;

function showTowerResult(offer: BoostOffer, result: TowerResult): void {
  const dialog = showDialog(resultCard(offer, result));
  const close = dialog.querySelector<HTMLElement>('#boostok');
  if (close) {
    // The panels are refreshed once more on closing, so that a question held back by this card can
    // open now.
    close.onclick = () => {
      closeDialog();
      screens.refreshBuildPanels();
    };
  }
  // Not to the button: the last Space of the game would press it.
  dialog.querySelector<HTMLElement>('.decision')?.focus({ preventScroll: true });
}

/** Plays the tower over the whole page. The offer stays open until the last floor is counted. */
function playTowerBoost(offer: BoostOffer): void {
  // The round is kept for the whole game, so the finish clears the game on the same round that
  // began it.
  const { round } = session;
  const project = ownProject(round);
  const dialog = showDialog(towerPanel(offer), 'stackmodal');
  const canvas = dialog.querySelector('canvas');
  const stop = dialog.querySelector<HTMLElement>('#stackstop');
  if (!project || !canvas || !stop) return;

  // The game is taken off the round first, since the panel refresh puts off a change of window
  // arrangement while one is set. Then the floors are settled: with 3 months of the stage left, 12
  // floors take 3 × 12 / 100 = 0.36 months off the delay. The result card opens before the
  // refresh, so it is already in place when waiting questions are considered.
  const finish = (floors: number) => {
    round.mg?.destroy();
    round.mg = null;
    const result = settleTower(project, offer, floors);
    // With no floor counted there is nothing to announce over the plot.
    if (result.counted > 0 && project.plot) {
      cityMapController?.emit(project.plot.id, translate('этап быстрее на {0}%', [result.counted]), 'good');
    }
    playCue(result.counted > 0 ? 'good' : 'lose');
    scheduleAutosave();
    showTowerResult(offer, result);
    screens.refreshBuildPanels();
  };
  round.mg = towerGame(canvas, finish, { max: mostFloors });
  // Looks the game up at the moment of the press; once the finish has cleared it, a press does
  // nothing.
  stop.onclick = () => round.mg?.stop?.();
  dialog.querySelector<HTMLElement>('.panel')?.focus();
}
