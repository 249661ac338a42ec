/*
 * Draws the pause, speed and fast-forward buttons and turns presses into changes of the round.
 * Each handler writes the round first; where the pace changes, the clock is started after that,
 * and the panels are refreshed last. The redraw wires the buttons anew.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, type Speed, session, speeds } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { fastForwardSpeed, headquartersSpeed, startClock, stopFastForward } from './clock.ts';

/** The header has the same buttons: they press these. */
const speedButtons = ({ paused = false, ff = false, speed, overlaySection }: RoundState): Markup =>
  html`<button type="button" id="pause" class="pace ${paused && 'primary'}">
      ${paused ? translate('▶ Продолжить') : translate('❚❚ Пауза')}
    </button>
    ${speeds.map(
      (factor) =>
        html`<button type="button" data-speed="${factor}" aria-label="${translate('Скорость ×{0} (клавиша {1})', [factor, factor])}"
          class="pace ${!paused && !ff && factor === speed && 'primary'}">×${factor}</button>`,
    )}
    <button type="button" id="ff" class="pace ${ff && 'primary'}"
      title="${translate('Быстро до следующего события, на событии игра встанет на паузу')}">${translate('▶▶ До события')}</button>
    ${
      overlaySection &&
      !paused &&
      !ff &&
      html`<small class="muted" title="${translate('Пока открыт раздел штаба, стройка идёт вдвое медленнее')}"
        >×${decimalComma(headquartersSpeed)}</small>`
    }`;

/**
 * Leaves the speed and fast-forward as they are, so play goes on at the same pace after the pause.
 */
function togglePause(): void {
  const { round } = session;
  round.paused = !round.paused;
  playCue(round.paused ? 'pause' : 'speed');
  screens.refreshBuildPanels();
}

/**
 * Also ends a pause and a fast-forward. The remembered speed is dropped with it, since the new
 * choice replaces it.
 */
function chooseSpeed(speed: Speed): void {
  playCue('speed');
  Object.assign(session.round, { ff: false, ffBack: null, paused: false, speed });
  startClock();
  screens.refreshBuildPanels();
}

function toggleFastForward(): void {
  const { round } = session;
  if (round.ff) {
    stopFastForward();
    return;
  }
  // The right-hand side is read before anything is assigned, so ffBack keeps the player's speed
  // and not the fast one: at ×2 it holds 2 while speed becomes the fast-forward value.
  Object.assign(round, { ff: true, ffBack: round.speed, paused: false, speed: fastForwardSpeed });
  startClock();
  screens.refreshBuildPanels();
}

/** Shows how fast time goes, on the construction screen. */
export function drawSpeedRow(): void {
  const host = document.querySelector<HTMLElement>('.speedrow');
  if (!host) return;
  renew(host, speedButtons(session.round));
  for (const button of host.querySelectorAll('button')) {
    // Attributes are text, so the factors are compared as text: "2" finds 2. The pause and
    // fast-forward buttons have no such attribute, match nothing and are told apart by id.
    const speed = speeds.find((factor) => String(factor) === button.dataset.speed);
    if (speed) button.onclick = () => chooseSpeed(speed);
    else button.onclick = button.id === 'ff' ? toggleFastForward : togglePause;
  }
}
