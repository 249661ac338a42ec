import { renewPart } from '../../common/areas.ts';
import { windowArrangement } from '../../common/compact-layout.ts';
import { mirrorSpeedButtons } from '../../common/header/speed-mirror.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { askWaitingQuestion } from '../decisions/dialog.ts';
import { projectForecast } from '../panels/forecast.ts';
import { drawPhaseBox } from '../panels/handover-box.ts';
import { drawHouseCharacteristics } from '../panels/house-scales.ts';
import { drawMoneyPanel } from '../panels/money.ts';
import { drawSiteFeed } from '../panels/site-feed.ts';
import { softwareTiles } from '../panels/software-tiles.ts';
import { drawContractorLine, drawGoalLine, drawMeters } from '../panels/status-line.ts';
import { ownProject } from '../site-data/own-project.ts';
import { revealSalesTab } from './feed-tabs.ts';
import { drawSectionBar } from './section-bar.ts';
import { drawSpeedRow } from './speed-row.ts';

function drawSoftwareTiles(): void {
  const project = ownProject();
  const { stats } = session.round;
  if (project && stats) renewPart('tools', softwareTiles(project, stats));
}

/**
 * Brings the construction screen up to date. Called last by whoever has changed the house, the clock or what lies over
 * the screen: a question that had to wait opens as soon as nothing is in its way.
 */
export function refreshBuildPanels(): void {
  const { round } = session;
  const project = ownProject(round);
  if (!project || !document.getElementById('meters')) return;
  if (round.overlaySection && project.done) {
    // Closing it comes back here.
    round.overlaySection = null;
    screens.closeHeadquartersOverlay();
    return;
  }
  if (round.overlaySection) screens.refreshOverlayBar();
  if (!round.mg && round.arrangement !== windowArrangement()) {
    screens.drawConstructionScreen();
    return;
  }
  const forecast = projectForecast(project);
  drawMeters(forecast);
  drawMoneyPanel(forecast);
  drawGoalLine(project, forecast);
  drawSectionBar();
  revealSalesTab();
  drawSpeedRow();
  mirrorSpeedButtons();
  drawContractorLine();
  drawSoftwareTiles();
  drawHouseCharacteristics();
  drawPhaseBox();
  drawSiteFeed();
  askWaitingQuestion();
}
