/*
 * Shows the company's headquarters, or whatever has to take its place: the intro without a career,
 * the staff sheet, the overlay while a house is being built, or the results of a finished career.
 * For the page itself the unfinished project is folded away, a new round is put into the session,
 * and the markup is written before its buttons are wired. Tabs and sub-tabs call showHeadquarters
 * again, so a change of section draws the page anew. The open section and the viewed city are kept
 * in session.headquarters, because the round does not outlive a redraw.
 */
import { html, type Markup } from '../../base/markup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { makeRng } from '../../base/random.ts';
import { write } from '../../base/write.ts';
import { dateLabel } from '../../i18n/formats.ts';
import { plural, translate } from '../../i18n/translate.ts';
import { isFinished } from '../../sim/project/under-construction.ts';
import { stageOf } from '../../sim/stages.ts';
import { playerEconomyContext } from '../../world/economy/building-terms.ts';
import { regsBadgeCount } from '../../world/norms/player-standing.ts';
import type { World } from '../../world/records/world.ts';
import { careerMonths } from '../../world/tables/economy.ts';
import { area } from '../common/areas.ts';
import { foldActiveProject, saveAfterPaint } from '../common/autosave.ts';
import { isCompactLayout } from '../common/compact-layout.ts';
import { checkLevelUp } from '../common/header/level-up.ts';
import { leagueRows, notePlaces } from '../common/league-rows.ts';
import {
  buildUnderway,
  cityDevelopers,
  currentProject,
  isSectionLocked,
  recentSoftwareReleases,
  shortCompanyName,
} from '../common/player-company.ts';
import { screens } from '../common/screens.ts';
import { hqSections } from '../common/sections.ts';
import { type HqSection, type RoundState, session, stopRound } from '../common/session.ts';
import { playCue } from '../common/sound.ts';
import { keepFocus } from '../common/widgets/keep-focus.ts';
import { signed } from '../common/widgets/signed-text.ts';
import { wireSubTabs } from '../common/widgets/sub-tabs.ts';
import { tabState } from '../common/widgets/tab-state.ts';
import { isOverlayDue, openHeadquartersOverlay, removeOverlay } from './build-overlay.ts';
import { showBankruptcyDialog, showCareerResults } from './career-end.ts';
import { wireSection, withLockBanners } from './lock-banners.ts';
import { mapTab, wireMapTab } from './map/tab.ts';
import { type PageSection, type SectionContent, sectionContents } from './section-contents.ts';
import { summaryGrid } from './summary.ts';
import { stopOfficeScene } from './tabs/office.ts';

/**
 * The map entry stands after the spread, so it wins over one of the same key there. The overlay
 * builds its own table with another map panel.
 */
const contents: Readonly<Record<PageSection, SectionContent>> = {
  ...sectionContents,
  map: { draw: mapTab, wire: wireMapTab },
};

/** People have no page of their own: their sheet opens over whatever is there. */
function showPeople(): void {
  const { headquarters: memory } = session;
  // A remembered staff section would make each call without an argument open the sheet instead of
  // a page.
  if (memory.currentSection === 'staff') memory.currentSection = 'map';
  // On an empty screen the map is drawn first, so that the sheet has a page beneath it. The
  // section passed is not staff, so the call does not come back here.
  if (area('screen').childElementCount === 0) showHeadquarters('map');
  screens.openStaffSheet();
}

/** The house that was being planned or built waits in the career until the player comes back. */
function leaveProject(): void {
  const { act, player } = session.round;
  const isUnfinished = (act === 1 || act === 2) && !isFinished(player);
  // Folding comes before stopRound, while the round that holds the house is still in place. A
  // finished house is not folded.
  if (isUnfinished) foldActiveProject(false);
  stopRound();
  stopOfficeScene();
}

/** Owner, date, place and time left, in the header. */
function drawStatusLine(world: World): void {
  const league = leagueRows();
  notePlaces(world, league);
  const place = league.findIndex(({ me }) => me) + 1;
  // The last house may run past the end: three months over would give -3, and 0 is used instead.
  // At 0 the header speaks of the last house if one is under way, and of no months left otherwise.
  const monthsLeft = Math.max(0, careerMonths - world.month);
  write(
    area('acts'),
    html`<span class="owner">${shortCompanyName(world.player)}</span>
      <span class="date">${dateLabel(world.month)}</span>
      <button type="button" data-goto-rating>${translate('{0}-е место из {1}', [place, league.length])}</button>
      <span>${
        monthsLeft === 0 && buildUnderway()
          ? translate('последний дом')
          : translate('до конца: {0}', [plural(monthsLeft, 'месяц', 'месяца', 'месяцев')])
      }</span>`,
  );
  // The button was only just written, so the listener has to be attached after the write, at each
  // drawing.
  area('acts')
    .querySelector('[data-goto-rating]')
    ?.addEventListener('click', () => screens.showHeadquarters('rating'));
}

/**
 * A locked section keeps its tab and can still be pressed; only the icon and the class differ. The
 * data-hq attribute is what wire reads to learn the target.
 */
function sectionTab(world: World, { key, icon, label }: (typeof hqSections)[number]): Markup {
  const isLocked = isSectionLocked(key);
  const isNew = key === 'soft' && recentSoftwareReleases().length > 0;
  const waiting = key === 'regs' ? regsBadgeCount(world) : 0;
  return html`<button type="button" role="tab" class="${isLocked && 'tlock'}" data-hq="${key}"
    ${tabState(key === session.headquarters.currentSection)}>
    <span class="ic">${isLocked ? '🔒' : icon}</span> ${translate(label)}${isNew && '\u00a0•'}
    ${waiting > 0 && html`<b class="count">${waiting}</b>`}
  </button>`;
}

/**
 * Only a project that is already being built has workMonths, and that decides between the two
 * labels. The banner below carries the same data-backproj attribute, so wire serves both buttons
 * in one loop.
 */
function backTab(): Markup | false {
  const project = currentProject();
  if (!project) return false;
  return html`<button type="button" role="tab" data-backproj title="${translate('Вернуться к текущему проекту')}">
    ${'workMonths' in project ? translate('🏗 Стройка') : translate('🏗 Проект')}
  </button>`;
}

const topPanel = (world: World): Markup =>
  html`<div class="hqtop">
    ${summaryGrid()}
    <div class="seg hqtabs" role="tablist" aria-label="${translate('Разделы штаба')}">
      ${backTab()}${hqSections.map((section) => sectionTab(world, section))}
    </div>
  </div>`;

/** Reminds of the house that waits while its owner is in the headquarters. */
function currentProjectBanner(): Markup | false {
  const project = currentProject();
  if (!project) return false;
  const name = project.jk || translate('Ваш проект');
  const isBuilding = 'workMonths' in project;
  // Progress is a fraction: 0.426 becomes 43 percent. For a project still being planned this is
  // false, and neither branch that prints it is reached.
  const share = isBuilding && roundHalfUp(project.progress * 100);
  const state = isBuilding
    ? translate('{0}, месяц {1} (по плану {2}), готово {3}%', [
        stageOf(project).stage,
        project.month,
        roundHalfUp(project.workMonths),
        share,
      ])
    : translate('подготовка проекта');
  return html`<section class="panel waiting">
    <div>
      <h2>${signed(translate('🏗️ {0}', [name]))}</h2>
      <p class="muted">${translate('{1} · пока вы в штабе, стройка на паузе', { 1: state })}</p>
    </div>
    ${isBuilding && html`<span class="xpbar"><i style="width: ${share}%"></i></span>`}
    <button type="button" class="primary" data-backproj>
      ${isBuilding ? translate('Вернуться на стройку') : translate('Вернуться к подготовке')}
    </button>
  </section>`;
}

/** To the house under way; to the map when there is none any more. */
function backToProject(): void {
  playCue('tab');
  screens.closeNewsPanels();
  // Clears the overlay's section in the round; if the map is shown next, isOverlayDue would
  // otherwise still find it set.
  removeOverlay();
  // A false result means there was no project to go back to.
  if (!screens.resumeActiveProject()) screens.showHeadquarters('map');
  scrollTo(0, 0);
}

/** Unfolds the figures where the window has no room for all of them. */
function toggleSummary({ currentTarget }: Event): void {
  if (!isCompactLayout()) return;
  const { headquarters: memory } = session;
  // Kept in the session as well as in the class, since the element itself is replaced at the next
  // drawing.
  memory.summaryOpen = !memory.summaryOpen;
  (currentTarget as Element).classList.toggle('open', memory.summaryOpen);
}

function wire(section: PageSection): void {
  const screen = area('screen');
  for (const button of screen.querySelectorAll('[data-backproj]')) button.addEventListener('click', backToProject);
  for (const button of screen.querySelectorAll<HTMLElement>('[data-hq]')) {
    button.addEventListener('click', () => {
      const target = button.dataset.hq as HqSection;
      playCue('tab');
      // Pressing the tab that is already open redraws it without losing the reading position.
      if (target !== section) scrollTo(0, 0);
      screens.showHeadquarters(target);
    });
  }
  screen.querySelector('.sumgrid')?.addEventListener('click', toggleSummary);
  // Without an argument the current section is drawn again; showHeadquarters has stored it before
  // the page was drawn.
  wireSubTabs(() => screens.showHeadquarters(), screen);
  wireSection(section, contents[section].wire);
}

/**
 * Wiring comes last because it looks up elements that the write has just created.
 */
function draw(world: World, section: PageSection): void {
  drawStatusLine(world);
  write(
    area('screen'),
    html`${topPanel(world)}${currentProjectBanner()}${withLockBanners(section, contents[section].draw())}`,
  );
  wire(section);
}

/**
 * In milliseconds, counted from the drawing of the page.
 */
const celebrationDelay = 400;

function showPage(world: World, section: PageSection): void {
  const { currentCity } = session.headquarters;
  // A city without an entry gives an empty map, and so no lots on sale either.
  const { map = [] } = world.cities[currentCity] ?? {};
  const project = currentProject();
  // The seed depends on the world and its month, so redrawing within a month starts the same
  // random sequence. The project is passed to cityDevelopers only if its plot lies in the viewed
  // city. Lots are the listed plots that have no owner.
  const round: RoundState = {
    mode: 'company',
    // Called without a section, so a redraw follows the one that is current then, not the one this
    // round was made for.
    screen: () => screens.showHeadquarters(),
    act: -1,
    world,
    r: makeRng(world.rs + world.month),
    map,
    devs: cityDevelopers(currentCity, project?.plot?.city === currentCity ? project : null),
    lots: map.filter(({ listed, owner }) => listed && !owner),
    mods: playerEconomyContext(world),
  };
  session.round = round;
  keepFocus(() => draw(world, section));

  setTimeout(() => {
    // By then the player may have moved on. Another round in the session means this page is gone,
    // and the check is left to whatever replaced it.
    if (session.round === round) checkLevelUp();
  }, celebrationDelay);
  // Comes after the drawing, so the dialog opens over a finished page and can take the focus.
  if (world.player.bankrupt) showBankruptcyDialog();
  saveAfterPaint();
  screens.buildHeaderBar();
}

/** The company between two houses: its figures, and one of its sections. While a house rises, they open over it. */
export function showHeadquarters(section: HqSection = session.headquarters.currentSection): void {
  const { career: world, headquarters: memory } = session;
  if (!world) {
    screens.showCompanyIntro();
    return;
  }
  // Handled before the section is stored, so staff does not become the current one here.
  if (section === 'staff') {
    showPeople();
    return;
  }
  if (section !== memory.currentSection) screens.closeNewsPanels();
  // False means that no house is being built after all, and the page is drawn as usual. When the
  // overlay does open, the remembered section stays unchanged.
  if (isOverlayDue() && openHeadquartersOverlay(section)) return;

  // Has to come before showPage, which replaces the round whose act and player are examined here.
  leaveProject();
  memory.currentSection = section;
  // A bankrupt company goes to showPage even when its career is over: the dialog opened there
  // leads on to the results.
  if (world.player.over && !world.player.bankrupt) showCareerResults();
  else showPage(world, section);
}
