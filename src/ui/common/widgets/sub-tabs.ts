import { html, type Markup } from '../../../base/markup.ts';
import { isCompactLayout } from '../compact-layout.ts';
import { session } from '../session.ts';
import { tabState } from './tab-state.ts';

interface SubTab {
  id: string;
  label: string;
  content: Markup;
  locked?: boolean;
}

/**
 * The parts of a section: all of them where there is room, one after the other; on small windows one at a time,
 * behind tabs. `key` names the strip, so that its choice outlives a redraw.
 */
export function subTabStrip(key: string, tabs: readonly SubTab[]): Markup {
  if (!isCompactLayout()) return html`${tabs.map(({ content }) => content)}`;
  const { subTabChoice } = session.headquarters;
  const chosen = tabs.find(({ id }) => id === subTabChoice[key]) ?? tabs[0];
  return html`<div class="seg subtabs" role="tablist" data-subkey="${key}">
      ${tabs.map(
        ({ id, label, locked }) =>
          html`<button type="button" role="tab" data-sub="${id}" ${tabState(id === chosen?.id)}>
            ${locked && '🔒 '}${label}
          </button>`,
      )}
    </div>
    ${chosen?.content}`;
}

/** Brings every strip inside to life; the screen is drawn again with the chosen part, from its top. */
export function wireSubTabs(
  redraw: () => void,
  host: ParentNode = document,
  scroller: Pick<Element, 'scrollTo'> = window,
): void {
  for (const button of host.querySelectorAll<HTMLElement>('.subtabs [data-sub]')) {
    // Not a listener: in a sheet the button outlives the drawing.
    button.onclick = () => {
      const key = button.closest<HTMLElement>('.subtabs')?.dataset.subkey;
      if (!key) return;
      session.headquarters.subTabChoice[key] = button.dataset.sub ?? '';
      redraw();
      scroller.scrollTo(0, 0);
    };
  }
}
