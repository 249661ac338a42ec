import type { Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { refreshLevelChip } from '../../common/header/level-popup.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { keepFocus } from '../../common/widgets/keep-focus.ts';
import { openLayer, watchBackdrop } from '../../common/widgets/layer.ts';
import { drawStaffPanel } from '../../project/panels/office.ts';
import { redrawPreparation } from '../../project/prep/preparation.ts';
import { refreshSummary } from '../summary.ts';

/** All people of the company; one of them, who may lie on top. */
type SheetKind = 'staffsheet' | 'psheet';

const find = (kind: SheetKind) => document.querySelector<HTMLElement>(`body > .${kind}`);

const closers = '[data-sclose], [data-close]';

/** Where the focus was before a sheet took it. */
const openers = new WeakMap<Element, Element | null>();

/**
 * Shows a sheet over the page. One that is open keeps its place, its focus and its folds, and shows the new content.
 * Controls inside are wired through `onclick`: they outlive a drawing.
 */
export function drawSheet(kind: SheetKind, label: string, content: Markup): HTMLElement {
  const open = find(kind);
  const sheet = open ?? openLayer(`modal ${kind}`, content);
  sheet.role = 'dialog';
  sheet.ariaModal = 'true';
  sheet.ariaLabel = label;
  if (open) {
    keepFocus(() => renew(sheet, content));
    // What the sheet has changed can be seen beside it.
    refreshLevelChip();
    refreshSummary();
  } else {
    const isBeside = watchBackdrop(sheet);
    sheet.addEventListener('click', (event) => {
      if (isBeside(event) || (event.target instanceof Element && event.target.closest(closers))) closeSheet(kind);
    });
    openers.set(sheet, document.activeElement);
  }
  // What was pressed may be gone with all that is like it.
  if (!open || document.activeElement === document.body) {
    // Together with the drawing: asked for at once, it would lay out the whole sheet an extra time.
    requestAnimationFrame(() => sheet.querySelector<HTMLElement>(closers)?.focus({ preventScroll: true }));
  }
  return sheet;
}

/** Whatever a sheet uncovers may show people and money as they were. */
function refreshAfterSheet(): void {
  const { overlaySection } = session.round;
  if (find('staffsheet')) screens.openStaffSheet();
  else if (overlaySection) screens.openHeadquartersOverlay(overlaySection);
  else if (document.getElementById('bstaff')) drawStaffPanel();
  else if (document.getElementById('stepbody')) redrawPreparation();
  else if (document.querySelector('.hqtop')) screens.showHeadquarters();
  // A question of the building site may have waited for this.
  if (document.getElementById('meters')) screens.refreshBuildPanels();
}

export function closeSheet(kind: SheetKind, cue: 'close' | 'drop' = 'close'): void {
  const sheet = find(kind);
  if (!sheet) return;
  playCue(cue);
  sheet.remove();
  const opener = openers.get(sheet);
  if (opener instanceof HTMLElement && opener.isConnected) opener.focus({ preventScroll: true });
  refreshAfterSheet();
}
