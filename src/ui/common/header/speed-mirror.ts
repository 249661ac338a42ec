/*
 * Repeats the pause, speed and fast-forward buttons of the construction screen in a slot of the
 * header while a house is being built. The state of the round decides which button is highlighted,
 * and a press is passed on as a click on the original. Nothing here watches the round, so the
 * mirror has to be called again whenever that state may have changed.
 */
import { html } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { translate } from '../../../i18n/translate.ts';
import { isFinished } from '../../../sim/project/under-construction.ts';
import { type RoundState, type Speed, session, speeds } from '../session.ts';
import { keepFocus } from '../widgets/keep-focus.ts';

type Shown = 'ff' | 'p' | `${Speed}`;

/**
 * Fast-forward outranks pause, and pause outranks the speed: with `ff` and `paused` both set the
 * result is 'ff', and with neither set and no speed it is '1'.
 */
const shownState = ({ ff, paused, speed = 1 }: RoundState): Shown => {
  if (ff) return 'ff';
  return paused ? 'p' : (String(speed) as Shown);
};

/** The button of the construction screen that a mirrored one stands for. */
const originalOf = (key: string) => {
  if (key === 'p') return '#pause';
  return key === 'ff' ? '#ff' : `#screen [data-speed="${key}"]`;
};

const isBuilding = ({ act, player }: RoundState) =>
  act === 2 && player && !isFinished(player) && document.getElementById('pause') !== null;

/** The speed buttons of the building site once more, in the bar that never scrolls away. They only press the others. */
export function mirrorSpeedButtons(): void {
  const slot = document.getElementById('nbsp');
  if (!slot) return;
  if (!isBuilding(session.round)) {
    slot.replaceChildren();
    return;
  }
  const shown = shownState(session.round);
  // Emptying the slot leaves `data-shown` behind, so the state alone isn't enough: a slot emptied
  // at '2' and needed again at '2' would stay blank without the look at its first child.
  if (slot.dataset.shown === shown && slot.firstChild) return;
  slot.dataset.shown = shown;

  const button = (key: Shown, title: string, label: string) =>
    html`<button type="button" data-nb="${key}" class="${key === shown && 'primary'}" title="${title}"
      aria-label="${title}">${label}</button>`;
  const isPaused = shown === 'p';
  keepFocus(() =>
    write(
      slot,
      html`${button('p', isPaused ? translate('Продолжить (пробел)') : translate('Пауза (пробел)'), isPaused ? '▶' : '❚❚')}
        ${speeds.map((speed) => button(`${speed}`, translate('Скорость ×{0} (клавиша {1})', [speed, speed]), `${speed}`))}
        ${button('ff', translate('Быстро до следующего события, на событии игра встанет на паузу'), '⏩')}`,
    ),
  );
  for (const mirror of slot.querySelectorAll<HTMLElement>('[data-nb]')) {
    mirror.addEventListener('click', () => {
      // The original is looked up at the press, not when the mirror is drawn, so a construction
      // screen that was redrawn in between is still reached.
      document.querySelector<HTMLElement>(originalOf(mirror.dataset.nb ?? ''))?.click();
    });
  }
}
