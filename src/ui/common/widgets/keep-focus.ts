/** By this a control is found again after its screen was drawn anew: what it does, and to what. A key says neither. */
const purposeOf = ({ attributes }: Element) =>
  [...attributes].find(({ name }) => name.startsWith('data-') && name !== 'data-key');

function selectorOf(control: Element): string | undefined {
  if (control.id) return `#${CSS.escape(control.id)}`;
  const purpose = purposeOf(control);
  return purpose && `[${purpose.name}="${CSS.escape(purpose.value)}"]`;
}

type Control = HTMLElement | SVGElement;

/** All controls that do the same to something else, and can be pressed. */
function controlsLike(control: Element): Control[] {
  const purpose = purposeOf(control);
  return purpose ? [...document.querySelectorAll<Control>(`[${purpose.name}]:enabled`)] : [];
}

/** Draws a screen anew without taking the focus from the control that somebody is using. */
export function keepFocus(draw: () => void): void {
  const held = document.activeElement;
  const selector = held && selectorOf(held);
  const place = held ? controlsLike(held).indexOf(held as Control) : -1;
  draw();
  // Something else may have taken it: a dialog, for example.
  if (!selector || held.isConnected || document.activeElement !== document.body) return;
  document.querySelector<Control>(selector)?.focus({ preventScroll: true });
  if (document.activeElement !== document.body || place < 0) return;
  // What was learned or hired can't be pressed again: its neighbour takes over.
  const others = controlsLike(held);
  (others[place] ?? others.at(-1))?.focus({ preventScroll: true });
}
