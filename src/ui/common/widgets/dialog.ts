import type { Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { area } from '../areas.ts';
import { topLayer } from './layer.ts';

/** Where the focus was before the dialog took it. */
let before: Element | null = null;

/**
 * Shows something over the page, in the one dialog that all screens share, and returns it for its controls.
 * A dialog that is shown while another one is open takes its place. `stackmodal` gives it the height of the window.
 */
export function showDialog(content: Markup, kind: 'modal' | 'stackmodal' = 'modal'): HTMLElement {
  const dialog = area('modal');
  const isNew = dialog.hidden;
  if (isNew) before = document.activeElement;
  dialog.className = kind;
  write(dialog, content);
  dialog.hidden = false;
  dialog.scrollTop = 0;
  // Also where no control of the dialog asks for the focus, the page behind has to lose it.
  if (isNew) dialog.focus();
  return dialog;
}

export const isDialogOpen = (): boolean => !area('modal').hidden;

/** Whether anything that wants an answer lies over the page: the shared dialog, or a layer of its own. */
export const isPageCovered = (): boolean => topLayer() !== undefined;

export function closeDialog(): void {
  const dialog = area('modal');
  if (dialog.hidden) return;
  dialog.hidden = true;
  dialog.replaceChildren();
  if (before instanceof HTMLElement && before.isConnected) before.focus();
  before = null;
}
