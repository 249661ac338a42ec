/*
 * Draws the building site and connects its controls. The panels are built once as markup, placed
 * in one of three orders to suit the window, and written to the screen area in one go. Everything
 * that looks up elements, such as the map, the tabs and the view buttons, comes after that write.
 * The project is taken from the round at the start of a draw and kept by the view buttons'
 * handlers. The chosen arrangement is stored in the round, which also says whether a career is
 * running.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { write } from '../../../base/write.ts';
import { translate } from '../../../i18n/translate.ts';
import type { MapRequest } from '../../../render/city/kit/scene.ts';
import type { Project } from '../../../sim/records/project.ts';
import { area } from '../../common/areas.ts';
import { aimMap, mountCityMap } from '../../common/city-map.ts';
import { windowArrangement } from '../../common/compact-layout.ts';
import { mapToolbar } from '../../common/map-toolbar.ts';
import { setAct } from '../../common/round-act.ts';
import { screens } from '../../common/screens.ts';
import { type RoundState, session } from '../../common/session.ts';
import { mountBuildOffice, officePanel } from '../panels/office.ts';
import { ownProject } from '../site-data/own-project.ts';
import { showResultSoon } from './clock.ts';
import { feedPanel, wireFeedTabs } from './feed-tabs.ts';
import { buildSectionBar, wireBuildSectionBar } from './section-bar.ts';

type Arrangement = NonNullable<RoundState['arrangement']>;

type View = 'all' | 'me' | 'site';

/**
 * The button for 'me' starts checked because the map is first mounted with that view; change the
 * two together. A title of false leaves the attribute out.
 */
const viewButton = (view: View, label: string, title: string | false = false): Markup =>
  html`<button type="button" role="radio" aria-checked="${String(view === 'me')}" data-view="${view}"
    ${title && html`title="${title}"`}>${label}</button>`;

const viewSwitch = (): Markup =>
  html`<div class="seg" role="radiogroup" aria-label="${translate('Что показывать')}">
    ${viewButton('all', translate('Район'), translate('Весь район'))}${viewButton('me', translate('Мой участок'))}${viewButton(
      'site',
      translate('🔍 Площадка'),
      translate('Выйти на площадку: дом крупно, этажи и люди'),
    )}
  </div>`;

/** The city around the house. In a career the sections of the headquarters open in the same panel. */
const cityPanel = ({ jk }: Project, isCareer: boolean, isUsual: boolean): Markup =>
  html`<section class="panel citypanel">
    ${isCareer && buildSectionBar()}
    <div id="bproj">
      <div class="row between phead">
        <h2>${jk || translate('Ваш дом')}</h2>
        ${viewSwitch()}
      </div>
      ${mapToolbar(isUsual)} ${isUsual && html`<div id="tools"></div>`}
    </div>
    ${isCareer && html`<div id="bhq" hidden></div>`}
  </section>`;

/**
 * These pieces hold ids that are looked up on the page, so an arrangement must place each of them
 * exactly once. They contain no text to translate and can be built on loading.
 */
const meters = html`<div id="meters"></div>`;
const money = html`<div id="money"></div><div id="mbar"></div>`;
const houseScales = html`<div id="pstats"></div>`;
const speedRow = html`<div class="speedrow"></div>`;
const statusLine = html`<div class="statusline"><span id="goalline" hidden></span><span id="gpinfo"></span></div>`;
const phaseBox = html`<section class="panel" id="phasebox" hidden></section>`;

const controlPanel = html`<section class="panel stack controls">${meters}${speedRow}${statusLine}</section>`;

/**
 * A function, unlike the pieces above, so that the text is translated at each draw and not once on
 * loading.
 */
const moneyHeading = (): string => translate('Деньги и характеристики дома');

const moneyPanel = (): Markup =>
  html`<section class="panel stack"><h2>${moneyHeading()}</h2>${money}${houseScales}</section>`;

/** Where the window is small it shows and hides the figures around it; elsewhere they need no fold. */
const figuresFold = (): Markup => html`<details class="fold"><summary>${moneyHeading()}</summary></details>`;

/**
 * Holds the 'tools' box for the low and compact arrangements. In the usual one the city panel has
 * it, so the id stays unique.
 */
const softwareFold = (): Markup =>
  html`<details class="panel fold softfold"><summary>${translate('Софт проекта')}</summary><div id="tools"></div></details>`;

/** The same panels, in the order that suits the window. */
const arrangements: Readonly<Record<Arrangement, (site: Markup, feed: Markup) => Markup>> = {
  usual: (site, feed) =>
    html`<section class="panel dash">${meters}${money}${houseScales}${speedRow}${figuresFold()}${statusLine}</section>
      ${phaseBox}${site}${feed}`,
  low: (site, feed) =>
    html`${site}<div class="sidecol">${controlPanel}${phaseBox}${feed}${moneyPanel()}${softwareFold()}</div>`,
  compact: (site, feed) => html`${controlPanel}${phaseBox}${site}${feed}${moneyPanel()}${softwareFold()}`,
};

function constructionStage(project: Project, isCareer: boolean, arrangement: Arrangement): Markup {
  const site = html`<div class="maincol">
    ${cityPanel(project, isCareer, arrangement === 'usual')}${isCareer && officePanel()}
  </div>`;
  return html`<div class="stage build">${arrangements[arrangement](site, feedPanel(project))}</div>`;
}

/** What the map looks at: the own plot from near, or everything. */
const mapViews = ({ plot }: Project): Readonly<Record<Exclude<View, 'site'>, MapRequest>> => ({
  me: { focus: plot, zoom: 1.5, zoomLift: 55 },
  all: { focus: null, zoom: 1, zoomLift: 40 },
});

function showView(view: View, project: Project): void {
  for (const button of document.querySelectorAll<HTMLElement>('[data-view]')) {
    button.setAttribute('aria-checked', String(button.dataset.view === view));
  }
  // 'site' has no entry in mapViews: it opens a view of its own and leaves the map's aim as it
  // was.
  if (view === 'site') {
    screens.openSiteView();
    return;
  }
  // Also runs on a change between 'all' and 'me', when no site view need be open.
  screens.closeSiteView();
  aimMap(mapViews(project)[view]);
}

const endedDelay = 300;

/** The building site, while a house is being built. */
export function drawConstructionScreen(): void {
  const { round } = session;
  const project = ownProject(round);
  if (!project) throw new Error('Nothing is being built: startBuild begins a house.');
  // Stores the entry from the screens registry, not this function directly.
  round.screen = screens.drawConstructionScreen;
  round.arrangement = windowArrangement();
  setAct(2);
  // Replaces the markup of the whole screen, so handlers set on earlier buttons are gone and the
  // wiring below is needed after every draw.
  write(area('screen'), constructionStage(project, round.world !== undefined, round.arrangement));

  mountCityMap(mapViews(project).me);
  if (round.world) mountBuildOffice();
  wireBuildSectionBar();
  wireFeedTabs();
  for (const button of document.querySelectorAll<HTMLElement>('[data-view]')) {
    button.onclick = () => showView(button.dataset.view as View, project);
  }
  // What the company has is in the house from here on.
  screens.buildHeaderBar();
  // The new markup has its headquarters box hidden and empty, so a section that was open before
  // the redraw is opened again.
  if (round.overlaySection) screens.openHeadquartersOverlay(round.overlaySection);
  screens.refreshBuildPanels();
  // A build that had already ended gets its result from here, after 300 ms. The type is tested,
  // not the truth of the value, so that month 0 would count as an end too.
  if (typeof round.doneAt === 'number') showResultSoon(endedDelay);
}
