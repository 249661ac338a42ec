import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import { regsBadgeCount } from '../../../world/norms/player-standing.ts';
import { isSectionLocked } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { hqSections } from '../../common/sections.ts';
import { type HqSection, session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { markTab, tabState } from '../../common/widgets/tab-state.ts';
import { drawSpeedRow } from './speed-row.ts';

const buildSections = ['staff', 'map', 'skills', 'soft', 'regs', 'rating', 'office'] as const satisfies HqSection[];

/** It has a panel of its own beside the building site, and a tab only while it is open. */
const isGuest = (key: string | undefined): boolean => key === 'office';

const isInBar = (section: string): boolean => (buildSections as readonly string[]).includes(section);

function sectionButton(key: (typeof buildSections)[number]): Markup {
  const { icon = '', label = '' } = hqSections.find((section) => section.key === key) ?? {};
  const isLocked = isSectionLocked(key);
  const { career } = session;
  const waiting = key === 'regs' && career ? regsBadgeCount(career) : 0;
  return html`<button type="button" role="tab" ${tabState(false)} ${isGuest(key) && html`hidden`} class="${isLocked && 'tlock'}" data-btab="${key}">
    <span class="ic">${isLocked ? '🔒' : icon}</span> ${translate(label)}
    ${waiting > 0 && html`<b class="count">${waiting}</b>`}
  </button>`;
}

/** The building site and the sections of the headquarters that open over it. */
export const buildSectionBar = (): Markup =>
  html`<nav class="seg tabs sections" role="tablist" aria-label="${translate('Разделы штаба')}">
    <button type="button" role="tab" ${tabState(true)} data-btab="build"><span class="ic">🏗</span> ${translate('Стройка')}</button>
    ${buildSections.map(sectionButton)}
  </nav>`;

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

/** Makes room on the construction screen for a section, or shows the building site again. */
export function showBuildSection(section: HqSection | 'build'): void {
  const shown = isInBar(section) ? section : 'build';
  for (const button of document.querySelectorAll<HTMLElement>('[data-btab]')) {
    const isShown = button.dataset.btab === shown;
    markTab(button, isShown);
    button.hidden = isGuest(button.dataset.btab) && !isShown;
  }
  const isSite = section === 'build';
  const site = document.getElementById('bproj');
  if (site) site.hidden = !isSite;
  document.querySelector('.stage.build')?.classList.toggle('hqopen', !isSite);
  drawSpeedRow();
}
