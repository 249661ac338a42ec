import { html, type Markup } from '../../../base/markup.ts';
import { renew } from '../../../base/renew.ts';
import { translate } from '../../../i18n/translate.ts';
import { regsBadgeCount } from '../../../world/norms/player-standing.ts';
import { isSectionLocked } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { hqSections } from '../../common/sections.ts';
import { type HqSection, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { keepFocus } from '../../common/widgets/keep-focus.ts';
import { tabState } from '../../common/widgets/tab-state.ts';
import { drawSpeedRow } from './speed-row.ts';

/**
 * On the building site people come first. The office comes last: it has a panel of its own there, and a tab only while
 * it is open.
 */
const places: Partial<Record<HqSection, number>> = { staff: -1, office: 1 };
const placeOf = ({ key }: { key: HqSection }): number => places[key] ?? 0;
const buildSections = hqSections.toSorted((a, b) => placeOf(a) - placeOf(b));

function sectionButton({ key, icon, label }: (typeof hqSections)[number]): Markup {
  const { career, round } = session;
  const isOpen = key === round.overlaySection;
  const isLocked = isSectionLocked(key);
  const waiting = key === 'regs' && career ? regsBadgeCount(career) : 0;
  return html`<button type="button" role="tab" ${tabState(isOpen)} ${key === 'office' && !isOpen && html`hidden`}
    class="${isLocked && 'tlock'}" data-key="${key}" data-btab="${key}">
    <span class="ic">${isLocked ? '🔒' : icon}</span> ${translate(label)}
    ${waiting > 0 && html`<b class="count">${waiting}</b>`}
  </button>`;
}

const sectionTabs = (): Markup =>
  html`<button type="button" role="tab" ${tabState(!session.round.overlaySection)} data-key="build" data-btab="build"
      ><span class="ic">🏗</span> ${translate('Стройка')}</button>
    ${buildSections.map(sectionButton)}`;

/** The building site and the sections of the headquarters that open over it. */
export const buildSectionBar = (): Markup =>
  html`<nav class="seg tabs sections" role="tablist" aria-label="${translate('Разделы штаба')}">${sectionTabs()}</nav>`;

/** Brings the panel with the sections to the top of the window; the style sheet leaves room for the news bar. */
const scrollToPanel = (): void => document.querySelector('.citypanel')?.scrollIntoView();

export function wireBuildSectionBar(): void {
  for (const button of document.querySelectorAll<HTMLElement>('[data-btab]')) {
    button.onclick = () => {
      playCue('tab');
      const section = button.dataset.btab as HqSection | 'build';
      if (section === 'build') screens.closeHeadquartersOverlay();
      else screens.openHeadquartersOverlay(section);
      scrollToPanel();
    };
  }
}

/** With every month the company may reach a level that opens a section, and meet more of the regulations or fewer. */
export function drawSectionBar(): void {
  const bar = document.querySelector('.sections');
  if (!bar) return;
  keepFocus(() => renew(bar, sectionTabs()));
  wireBuildSectionBar();
}

/** Makes room on the construction screen for a section, or shows the building site again. */
export function showBuildSection(section: HqSection | 'build'): void {
  drawSectionBar();
  const isSite = section === 'build';
  const site = document.getElementById('bproj');
  if (site) site.hidden = !isSite;
  document.querySelector('.stage.build')?.classList.toggle('hqopen', !isSite);
  drawSpeedRow();
}
