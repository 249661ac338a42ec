/** Finds a control again after its screen was drawn anew: by its id, or by what it does. */
function selectorOf({ id, attributes }: Element): string | undefined {
  if (id) return `#${CSS.escape(id)}`;
  const [purpose] = [...attributes].filter(({ name }) => name.startsWith('data-'));
  return purpose && `[${purpose.name}="${CSS.escape(purpose.value)}"]`;
}

/** Draws a screen anew without taking the focus from the control that somebody is using. */
export function keepFocus(draw: () => void): void {
  const held = document.activeElement;
  const selector = held && selectorOf(held);
  draw();
  // Something else may have taken it: a dialog, for example.
  if (!selector || held.isConnected || document.activeElement !== document.body) return;
  document.querySelector<HTMLElement | SVGElement>(selector)?.focus({ preventScroll: true });
}
