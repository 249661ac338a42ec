import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { focusModes } from '../../../sim/focus-modes.ts';
import type { Project } from '../../../sim/records/project.ts';
import { scheduleAutosave } from '../autosave.ts';
import { playCue } from '../sound.ts';

/** One chip for each thing that the team can put first. In a plan the choice goes with the others of the plan. */
export const focusChips = (focus?: string, attribute: 'data-focus' | 'data-pfocus' = 'data-focus'): Markup =>
  html`<div class="chips focus" role="group" aria-label="${translate('На что налегает команда')}">${Object.entries(
    focusModes,
  ).map(
    ([key, { name, text }]) =>
      html`<button type="button" class="chip${key === focus && ' on'}" aria-pressed="${String(key === focus)}" data-key="${key}"
        ${attribute}="${key}" title="${translate(text)}">${translate(name)}</button>`,
  )}</div>`;

/** Lets the player choose what the team of a house puts first. `redraw` shows the choice. */
export function wireFocusChips(host: Element, project: Project, redraw: () => void): void {
  for (const chip of host.querySelectorAll<HTMLElement>('[data-focus]')) {
    chip.onclick = () => {
      project.focus = chip.dataset.focus ?? project.focus;
      playCue('select');
      scheduleAutosave();
      redraw();
    };
  }
}
