import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { write } from '../../base/write.ts';
import { translate } from '../../i18n/translate.ts';
import { isUnderConstruction } from '../../sim/project/under-construction.ts';
import type { Project } from '../../sim/records/project.ts';
import { stageOf } from '../../sim/stages.ts';
import { regsBadgeCount } from '../../world/norms/player-standing.ts';
import { saveAtOnce } from '../common/autosave.ts';
import { isSectionLocked } from '../common/player-company.ts';
import { screens } from '../common/screens.ts';
import { hqSections } from '../common/sections.ts';
import { type HqSection, session } from '../common/session.ts';
import { playCue } from '../common/sound.ts';
import { keepFocus } from '../common/widgets/keep-focus.ts';
import { profitLabel, toneOf } from '../common/widgets/profit-text.ts';
import { wireSubTabs } from '../common/widgets/sub-tabs.ts';
import { tabState } from '../common/widgets/tab-state.ts';
import { projectForecast } from '../project/panels/forecast.ts';
import { wireSection, withLockBanners } from './lock-banners.ts';
import { overlayMapPanel, wireCityMarkers } from './map/tab.ts';
import { type PageSection, type SectionContent, sectionContents } from './section-contents.ts';
import { stopOfficeScene } from './tabs/office.ts';

/** The construction screen's own place for a section. */
const slot = () => document.getElementById('bhq');

/** Where that screen has none, the section takes the whole page. */
const floatingLayer = () => document.getElementById('hqover');

const contents: Readonly<Record<PageSection, SectionContent>> = {
  ...sectionContents,
  map: { draw: overlayMapPanel, wire: () => wireCityMarkers(host(), () => openHeadquartersOverlay('map')) },
};

/** The career's house, as long as it is being built. */
function liveProject(): Project | undefined {
  const { mode, act, world, player, applied } = session.round;
  const isOnSite = mode === 'company' && act === 2 && world && !applied;
  return isOnSite && isUnderConstruction(player) ? player : undefined;
}

/** Whether a section has to open over the building site instead of taking its place. */
export const isOverlayDue = (): boolean =>
  Boolean(session.round.overlaySection) || (liveProject() !== undefined && slot() !== null);

function host(): HTMLElement {
  const present = slot() ?? floatingLayer();
  if (present) return present;
  const layer = document.createElement('div');
  layer.id = 'hqover';
  layer.className = 'hqover';
  document.body.append(layer);
  return layer;
}

/** Takes the section off the page, and leaves the clock alone. */
export function removeOverlay(): void {
  session.round.overlaySection = null;
  floatingLayer()?.remove();
  document.body.classList.remove('overon');
}

function overlaySectionStrip(open: PageSection): Markup {
  const { career } = session;
  const waiting = career ? regsBadgeCount(career) : 0;
  return html`<div class="seg hqtabs" role="tablist" aria-label="${translate('Разделы штаба')}">
    <button type="button" role="tab" ${tabState(false)} data-over="build">${translate('🏗 Стройка')}</button>
    ${hqSections.map(
      ({ key, icon, label }) =>
        html`<button type="button" role="tab" class="${isSectionLocked(key) && 'tlock'}" data-over="${key}"
          ${tabState(key === open)}>
          <span class="ic">${isSectionLocked(key) ? '🔒' : icon}</span> ${translate(label)}
          ${key === 'regs' && waiting > 0 && html`<b class="count">${waiting}</b>`}
        </button>`,
    )}
  </div>`;
}

/** How the house is getting on while its owner looks at something else. */
function overlayProgressBar(): Markup {
  const project = liveProject();
  if (!project) return html``;
  const { paused, ff } = session.round;
  const { month, workMonths, progress } = project;
  const planned = roundHalfUp(workMonths);
  const share = roundHalfUp(progress * 100);
  const { forecast } = projectForecast(project);
  const values = [project.jk || translate('Ваш дом'), stageOf(project).stage, month, planned];
  return html`<span
      >${translate('{0} · {1} · месяц {2} (по плану {3})', values)}
      ${month > planned && html`<b class="warnt">${translate('дольше плана')}</b>`}
      <b class="num ${toneOf(forecast)}">${profitLabel(forecast)}</b>
      <span class="muted">${paused ? translate(' · на паузе') : !ff && translate(' · в штабе ×0,5')}</span></span
    ><span class="xpbar"><i style="width: ${share}%"></i></span><b class="num">${translate('{0}%', [share])}</b
    ><button type="button" class="primary" data-over="build">${translate('На стройку')}</button>`;
}

function wireOverlayButtons(root: ParentNode): void {
  for (const button of root.querySelectorAll<HTMLElement>('[data-over]')) {
    button.addEventListener('click', () => {
      playCue('tab');
      const target = button.dataset.over as HqSection | 'build';
      if (target === 'build') closeHeadquartersOverlay();
      else openHeadquartersOverlay(target);
    });
  }
}

function draw(section: PageSection): void {
  const place = host();
  const page = html`<div class="overbar">${overlayProgressBar()}</div>
    ${withLockBanners(section, contents[section].draw())}`;
  if (place === slot()) {
    write(place, page);
    place.hidden = false;
    screens.showBuildSection(section);
  } else {
    write(place, html`${overlaySectionStrip(section)}<div>${page}</div>`);
    document.body.classList.add('overon');
  }
  wireOverlayButtons(place);
  wireSubTabs(() => openHeadquartersOverlay(section), place);
  wireSection(section, contents[section].wire);
}

/** Opens a section over the building site, where work goes on at half speed. False when nothing is being built. */
export function openHeadquartersOverlay(section: HqSection): boolean {
  const { round, headquarters: memory } = session;
  // A mini-game is played where the section would open, and its seconds run.
  if (round.mg) return true;
  if (section === 'staff') {
    screens.openStaffSheet();
    return true;
  }
  const before = round.overlaySection;
  if (section !== before) screens.closeNewsPanels();
  const project = liveProject();
  if (!project) {
    removeOverlay();
    return false;
  }
  round.overlaySection = section;
  // The markers of the map choose other cities: only who comes from elsewhere begins at the house.
  if (section === 'map' && before !== 'map') memory.currentCity = project.plot?.city ?? memory.currentCity;
  stopOfficeScene();
  keepFocus(() => draw(section));

  if (!before) {
    if (round.ff) screens.stopFastForward();
    if (round.timer) screens.startClock();
  }
  saveAtOnce();
  return true;
}

/** Back to the building site, at the speed that was chosen there. */
export function closeHeadquartersOverlay(): void {
  const { round } = session;
  screens.closeNewsPanels();
  const wasOpen = Boolean(round.overlaySection);
  removeOverlay();
  if (wasOpen && round.timer) screens.startClock();
  stopOfficeScene();
  const place = slot();
  if (place) {
    place.hidden = true;
    place.replaceChildren();
    screens.showBuildSection('build');
  }
  // Its tip would explain what is out of sight, and time would wait for that.
  if (wasOpen) screens.closeTour(false);
  screens.refreshBuildPanels();
}

/** Called with every change on the building site. */
export function refreshOverlayBar(): void {
  const bar = document.querySelector('.overbar');
  if (!bar) return;
  keepFocus(() => write(bar, overlayProgressBar()));
  wireOverlayButtons(bar);
}
