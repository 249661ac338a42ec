import { html, type Markup } from '../../../base/markup.ts';
import { translate } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import { catalogue } from '../../../sim/software/catalogue.ts';
import { skinOf } from '../../../software/kit/frame.ts';
import { type ScreenSlot, softSkins } from '../../../software/kit/skins.ts';
import { slotNames } from '../../../world/tables/unlock-levels.ts';
import { companyTier } from '../../common/player-company.ts';
import { bringIntoSight } from '../../common/widgets/bring-into-sight.ts';
import { tabState } from '../../common/widgets/tab-state.ts';
import { drawSituationsTab } from '../decisions/situations-tab.ts';
import { drawSalesTab } from '../panels/sales.ts';
import { drawSiteFeed } from '../panels/site-feed.ts';
import {
  drawActsPanel,
  drawDocsPanel,
  drawPhonePanel,
  drawQcPanel,
  drawSchedulePanel,
} from '../panels/software-tabs.ts';
import { chooseTab, type TabPanel, tabPanels } from '../panels/tabs.ts';

/** Each draws what stands behind a tab, when it can be seen. The feed itself belongs to every refresh of the screen. */
const tabDrawings = [
  drawSituationsTab,
  drawSalesTab,
  drawDocsPanel,
  drawSchedulePanel,
  drawQcPanel,
  drawActsPanel,
  drawPhonePanel,
];

/** Brings the open tab up to date. */
export function drawOpenTab(): void {
  for (const draw of tabDrawings) draw();
}

interface SoftwareTab {
  id: TabPanel;
  title: string;
  icon: string;
  skin: number;
  isLocked?: boolean;
}

function softwareTabs({ plan }: Project): SoftwareTab[] {
  const slots = Object.keys(softSkins) as ScreenSlot[];
  const tabs: SoftwareTab[] = slots.flatMap((slot) => skinOf(slot, plan.tools[slot], catalogue) ?? []);
  // Without a product for it, the tab of the monitoring says what to buy.
  if (!tabs.some(({ id }) => id === 'phone')) {
    tabs.push({ id: 'phone', title: translate(slotNames.mobile), icon: '🔒', skin: 0, isLocked: true });
  }
  return tabs;
}

const softwareTab = ({ id, title, icon, skin, isLocked }: SoftwareTab): Markup =>
  html`<button type="button" role="tab" ${tabState(false)} class="dtab s${skin}${isLocked && ' tlock'}" data-tab="${id}"
    ><span class="ic">${icon}</span> ${title}</button>`;

function softwareGroup(project: Project): Markup {
  return html`<span class="softtabs" title="${translate('Софт проекта')}"
    ><span class="muted">${translate('💻 Софт')}</span>${softwareTabs(project).map(softwareTab)}</span
  >`;
}

const hasSales = (): boolean => companyTier() >= 1;

/** With every month the company may reach the level that opens sales. It never takes an open tab away again. */
export function revealSalesTab(): void {
  const tab = document.querySelector<HTMLElement>('.feedpanel [data-tab="sales"]');
  if (tab && hasSales()) tab.hidden = false;
}

/** News, situations, sales and the screens of the bought software, one at a time. */
export const feedPanel = (project: Project): Markup =>
  html`<section class="panel feedpanel">
    <div class="seg tabs" role="tablist" aria-label="${translate('Что происходит на стройке')}">
      <button type="button" role="tab" ${tabState(true)} data-tab="feed">${translate('Лента{0}', [''])}</button>
      <button type="button" role="tab" ${tabState(false)} data-tab="mg">${translate('Ситуации')}</button>
      <button type="button" role="tab" ${tabState(false)} ${!hasSales() && html`hidden`} data-tab="sales">${translate('Продажи')}</button>
      ${softwareGroup(project)}
    </div>
    ${Object.entries(tabPanels).map(
      ([id, look]) => html`<div class="${look}" id="${id}" ${id !== 'feed' && html`hidden`}></div>`,
    )}
  </section>`;

const lowWindow = 750;

/** Sales and the screens of the software want some height. In a low window the panel gets it at the top of the page. */
function makeRoomFor(id: TabPanel): void {
  if (innerHeight >= lowWindow || id === 'feed' || id === 'mg') return;
  bringIntoSight(document.querySelector('.feedpanel'), 'start');
}

export function wireFeedTabs(): void {
  for (const tab of document.querySelectorAll<HTMLElement>('.feedpanel [data-tab]')) {
    tab.onclick = () => {
      const id = tab.dataset.tab as TabPanel;
      chooseTab(id);
      drawSiteFeed();
      drawOpenTab();
      makeRoomFor(id);
    };
  }
}
