import { html, type Markup } from '../../../base/markup.ts';

// Style sheets know whatever is chosen by `aria-checked`; for screen readers a tab is `aria-selected`.

/** The attributes of a tab that is open, or isn't. */
export const tabState = (isOpen: boolean): Markup =>
  html`aria-checked="${String(isOpen)}" aria-selected="${String(isOpen)}"`;

export function markTab(tab: HTMLElement, isOpen: boolean): void {
  tab.ariaChecked = String(isOpen);
  tab.ariaSelected = String(isOpen);
}
