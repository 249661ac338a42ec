import { html } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { translate } from '../../../i18n/translate.ts';
import { playCue } from '../sound.ts';

interface TwoTapOptions {
  /** True while the action can't be taken: the button then says so, and still takes the second press. */
  no?(button: HTMLElement): boolean;
}

/** Takes every question back. */
function takeBack(): void {
  for (const button of document.querySelectorAll('.armed')) {
    button.classList.remove('armed');
    button.querySelector(':scope > .arm')?.remove();
  }
}

/** The cards that have made room for a question below them. */
const roomy = new Set<HTMLElement>();

function closeRoom(): void {
  for (const card of roomy) card.style.marginBottom = '';
  roomy.clear();
}

/** Puts every button that waits for its second press back as it was. */
function disarmAll(): void {
  takeBack();
  closeRoom();
}

/** Whether the player sees the whole height of it: a window, a list or a bar at the top may end before. */
function isInSight(cover: HTMLElement): boolean {
  const { left, top, bottom, width } = cover.getBoundingClientRect();
  return [top + 2, bottom - 2].every((y) => cover.contains(document.elementFromPoint(left + width / 2, y)));
}

/** A card and its neighbours stay readable: the question hangs below it, and what follows moves down for it. */
function openRoom(button: HTMLElement, cover: HTMLElement): void {
  const hangsBelow = cover.offsetTop >= button.clientHeight;
  if (!hangsBelow) return;
  button.style.marginBottom = `${cover.offsetHeight}px`;
  roomy.add(button);
  if (!isInSight(cover)) cover.scrollIntoView({ block: 'nearest' });
}

/** A label that is longer than its button reaches beyond it, but not out of the window. */
function makeRoom(cover: HTMLElement): void {
  const label = cover.firstElementChild as HTMLElement;
  if (label.scrollWidth <= label.clientWidth && label.scrollHeight <= label.clientHeight) return;
  cover.classList.add('wide');
  cover.classList.toggle('left', cover.getBoundingClientRect().right > document.documentElement.clientWidth);
}

/** Covers the button with what the second press will do. A button can hold no buttons: the parts are plain elements. */
function arm(button: HTMLElement, label: string, isImpossible: boolean): void {
  const cover = document.createElement('span');
  cover.className = isImpossible ? 'arm no' : 'arm';
  write(cover, html`<b>${label}</b><i title="${translate('Отмена')}">✕</i>`);
  button.classList.add('armed');
  button.append(cover);
  makeRoom(cover);
  openRoom(button, cover);
  playCue('select');
}

/**
 * Buttons whose action costs something: the first press shows `prompt`'s label, the second one acts.
 * A prompt that answers false refuses the first press.
 */
export function armTwoTapButtons(
  selector: string,
  prompt: (button: HTMLElement) => string | false,
  action: (button: HTMLElement) => void,
  options: TwoTapOptions = {},
): void {
  for (const button of document.querySelectorAll<HTMLElement>(selector)) {
    // A property, not a listener: a screen that wires its buttons again replaces the action.
    button.onclick = (event) => {
      if (!button.classList.contains('armed')) {
        disarmAll();
        const label = prompt(button);
        if (label !== false) arm(button, label, options.no?.(button) ?? false);
        return;
      }
      const part = event.target instanceof Element ? event.target.closest('.arm > *') : null;
      if (part?.matches('i')) {
        event.stopPropagation();
        disarmAll();
        playCue('cancel');
      } else if (part || event.detail === 0) {
        // Enter and Space press the button itself, without a place and with detail 0.
        disarmAll();
        playCue('confirm');
        action(button);
      }
    };
  }
}

/** A press anywhere else takes the question back, before the pressed control does anything of its own. */
export function disarmOnOutsidePress(): void {
  document.addEventListener(
    'pointerdown',
    ({ target }) => {
      if (!(target instanceof Element && target.closest('.armed'))) takeBack();
    },
    { capture: true },
  );
  // The room closes after the click: nothing may slip away from under the pointer before.
  for (const end of ['pointerup', 'pointercancel']) {
    document.addEventListener(end, () => setTimeout(() => !document.querySelector('.armed') && closeRoom()), {
      capture: true,
    });
  }
}
