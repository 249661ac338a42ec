/*
 * Brings the game to life behind a menu that is already drawn. Importing the module runs it: the
 * table of screens is filled, listeners and storage callbacks are put in place, the home screen is
 * shown, and only then is the page released for input. Later parts reach the screens through that
 * table, and a screen wrapped in `followed` is paired with a callback that offers its tour. The
 * order of the calls matters, since page input and storage events need their handlers ready.
 */
import { onKept } from '../base/stored.ts';
import { followTheme } from '../render/common/theme.ts';
import { setStaffSource } from '../sim/decisions/staff.ts';
import { flushAutosave, saveWhenLeaving, storageWarning } from '../ui/common/autosave.ts';
import { watchLayout } from '../ui/common/compact-layout.ts';
import { openAbout } from '../ui/common/guide/about.ts';
import { openHelp } from '../ui/common/guide/help.ts';
import { requestSupportPrompt, startSupportClock } from '../ui/common/guide/support.ts';
import { closeTour, startTour, watchTour } from '../ui/common/guide/tour.ts';
import type { TourKey } from '../ui/common/guide/tour-steps.ts';
import { buildHeaderBar, startHeader } from '../ui/common/header/bar.ts';
import { closeNewsPanels } from '../ui/common/header/news-drawer.ts';
import { goHome } from '../ui/common/modes.ts';
import { tellOfOtherWindow } from '../ui/common/other-window.ts';
import { followed, registerScreens } from '../ui/common/screens.ts';
import { session } from '../ui/common/session.ts';
import { requestSaveService } from '../ui/common/widgets/file-export.ts';
import { disarmOnOutsidePress } from '../ui/common/widgets/two-tap.ts';
import { showLotAuction } from '../ui/hq/auction/career.ts';
import { showSingleAuction } from '../ui/hq/auction/single-round.ts';
import { closeHeadquartersOverlay, openHeadquartersOverlay, refreshOverlayBar } from '../ui/hq/build-overlay.ts';
import { showHeadquarters } from '../ui/hq/headquarters.ts';
import { openPersonSheet } from '../ui/hq/people/person-sheet.ts';
import { closeStaffSheet, openStaffSheet } from '../ui/hq/people/staff-sheet.ts';
import { offerSectionTour } from '../ui/hq/section-tour.ts';
import { catchUpWithDisk, showStorageTurn } from '../ui/hq/start/career-on-disk.ts';
import { showCompanyIntro } from '../ui/hq/start/company-intro.ts';
import { showHomeScreen } from '../ui/hq/start/home.ts';
import { openSingleMode } from '../ui/hq/start/single-intro.ts';
import { startClock, stopFastForward } from '../ui/project/build/clock.ts';
import { drawConstructionScreen } from '../ui/project/build/construction.ts';
import { monthTick } from '../ui/project/build/month-tick.ts';
import { refreshBuildPanels } from '../ui/project/build/panel-refresh.ts';
import { resumeActiveProject } from '../ui/project/build/resume.ts';
import { showBuildSection } from '../ui/project/build/section-bar.ts';
import { closeSiteView, openSiteView } from '../ui/project/build/site-overlay.ts';
import { startBuild } from '../ui/project/build/start.ts';
import { openDecisionDialog } from '../ui/project/decisions/dialog.ts';
import { drawHouses } from '../ui/project/prep/design-field.ts';
import { showPreparation } from '../ui/project/prep/preparation.ts';
import { showResult } from '../ui/project/result/result.ts';
import { noteSetting } from '../world/saving/settings.ts';
import { onSaveFailure, onStorageTurn } from '../world/saving/storage.ts';
import { onTakeover } from '../world/saving/takeover.ts';
import { wirePageControls } from './controls.ts';
import { wireKeyboard } from './keyboard.ts';
import { wireRadioGroups } from './radio-groups.ts';
import { prepareRotatePrompt } from './rotate-prompt.ts';
import { watchSelection } from './selection.ts';

/** For a screen that is known by something on it: whoever asks for the screen may have been led elsewhere. */
const tourOf = (key: TourKey, landmark: string) => () => {
  // The landmark is looked up when the returned function runs, not when the table is built. If it
  // is missing, another screen came up instead, and a tour that is still open is closed rather
  // than left pointing at things that are gone.
  if (document.querySelector(landmark)) startTour(key);
  else closeTour(false);
};

/** A section that is open over the building site has just offered its own. */
const offerSiteTour = () => {
  // The landmark alone would not do here: `.stage.build` also matches while the section is open,
  // so the site's tour would be started over the one just offered. In that case nothing is started
  // and nothing closed.
  if (!document.querySelector('.stage.build.hqopen')) tourOf('build', '.stage.build')();
};

/**
 * The start of the game, in its fixed order; the menu stands already (`menu.ts`). What a new part of the game needs at
 * start-up becomes a line here; its screens go into the table. A screen with a tour is registered as
 * `followed(showIt, offerItsTour)`.
 */
function startGame(): void {
  // Not awaited: the rest of the start goes on whatever becomes of the request.
  void requestSaveService();

  // Filled before `goHome()`, so that whoever asks for a screen from then on finds it. Both
  // auctions share one tour, because both are known by `.yourbid`.
  registerScreens({
    showHomeScreen: followed(showHomeScreen, () => closeTour(false)),
    showCompanyIntro,
    openSingleMode,
    showHeadquarters: followed(showHeadquarters, offerSectionTour),
    openHeadquartersOverlay: followed(openHeadquartersOverlay, offerSectionTour),
    closeHeadquartersOverlay,
    refreshOverlayBar,
    showLotAuction: followed(showLotAuction, tourOf('auction', '.yourbid')),
    showSingleAuction: followed(showSingleAuction, tourOf('auction', '.yourbid')),
    showPreparation: followed(showPreparation, tourOf('prep', '.stage.prep')),
    showResult: followed(showResult, tourOf('final', '.stage.final')),
    buildHeaderBar,
    closeNewsPanels,
    openStaffSheet: followed(openStaffSheet, tourOf('hq-staff', '.staffsheet')),
    closeStaffSheet,
    openPersonSheet,
    startBuild,
    drawConstructionScreen: followed(drawConstructionScreen, offerSiteTour),
    resumeActiveProject,
    startClock,
    monthTick,
    stopFastForward,
    refreshBuildPanels,
    showBuildSection,
    openDecisionDialog,
    openSiteView,
    closeSiteView,
    closeTour,
    openHelp,
    openAbout,
    requestSupportPrompt,
  });

  disarmOnOutsidePress();
  prepareRotatePrompt();
  watchLayout();
  startHeader();
  // A function instead of the value: `session.round` and its world may be replaced, and each call
  // reads the current ones. Without a world it gives undefined.
  setStaffSource(() => session.round.world?.player.staff);
  // This and the next three callbacks are in place before `catchUpWithDisk()` is set off below.
  onKept(noteSetting);
  onSaveFailure(storageWarning);
  onStorageTurn(showStorageTurn);
  onTakeover(tellOfOtherWindow, flushAutosave);
  saveWhenLeaving();
  watchTour();
  startSupportClock();
  // The drawings of `designThumbnail` have their colours written into the markup, so another theme
  // means drawing anew.
  followTheme(() => drawHouses(document));
  wirePageControls();
  watchSelection();
  goHome();
  // Runs on beside the lines below; the page is released without waiting for it.
  void catchUpWithDisk();
  // Listens on the document, so groups drawn later are covered too. Listeners on one node run in
  // the order they were added, so this comes before `wireKeyboard()`.
  wireRadioGroups();
  wireKeyboard();
  // Takes back what `menu.ts` set. It stays last: a press must not arrive before its handlers, and
  // a step that throws above leaves the page inert.
  document.body.inert = false;
}

// A module is evaluated once, so importing it again does not wire the listeners twice.
startGame();
