import { clickable } from './controls.ts';

const isControl = (target: EventTarget | null) => target instanceof Element && target.closest(clickable) !== null;

/**
 * Texts can be selected and copied, but not by a press that meant something else. The second half of a double click may
 * land on the next screen, and whatever it selects there would stay marked for as long as nobody presses a text.
 */
export function watchSelection(): void {
  let first: EventTarget | null = null;
  let isStray = false;
  const listen = { capture: true };

  const press = ({ target, detail }: MouseEvent) => {
    if (detail <= 1) first = target;
    isStray = detail > 1 && (target !== first || isControl(target));
  };
  const release = () => {
    isStray = false;
  };
  document.addEventListener('mousedown', press, listen);
  document.addEventListener('mouseup', release, listen);
  document.addEventListener('selectstart', (event) => isStray && event.preventDefault(), listen);

  // Before the control does its work: a field that it opens may have its text selected.
  document.addEventListener('click', ({ target }) => isControl(target) && getSelection()?.removeAllRanges(), listen);
}
