/*
 * Fills the sales tab with the prices and campaigns open to the player's house and carries out
 * what is chosen there. Drawing gathers a record from the project and passes it to the sales
 * screen with two handlers. A handler changes the project and then goes through one common step
 * that schedules a save and draws again. The record is a snapshot, so a change to the project
 * shows only after that redraw.
 */
import { ownRow } from '../../../base/lookup.ts';
import { decimalComma } from '../../../i18n/formats.ts';
import { translate } from '../../../i18n/translate.ts';
import { buyerMix, buyerTypes } from '../../../sim/handover/buyers.ts';
import { basePricePerM2, priceResponse } from '../../../sim/project/flat-price.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Project } from '../../../sim/records/project.ts';
import { priceSteps } from '../../../sim/rules.ts';
import type { SalesCampaign, SalesRecord } from '../../../software/kit/context.ts';
import { renderSalesScreen } from '../../../software/screens/sales.ts';
import { campaignPoints, runCampaign } from '../../../world/company/advertising.ts';
import { campaignUnlockLevel } from '../../../world/company/unlocks.ts';
import { campaigns } from '../../../world/tables/campaigns.ts';
import { scheduleAutosave } from '../../common/autosave.ts';
import { cityMapController } from '../../common/city-map.ts';
import { openLevel } from '../../common/player-company.ts';
import { screens } from '../../common/screens.ts';
import { session } from '../../common/session.ts';
import { playCue } from '../../common/sound.ts';
import { dashboardContext } from '../site-data/dashboard-context.ts';
import { ownProject } from '../site-data/own-project.ts';
import { scoreEstimate } from './forecast.ts';
import { shownPanel } from './tabs.ts';

/** The advertising that the company can do for this house, and what holds the rest back. */
const campaignList = (project: Project, multiplier: number, level: number): SalesCampaign[] =>
  Object.entries(campaigns).map(([key, campaign]) => {
    // Months left until the campaign can run again: ready in month 9, now month 7, gives 2. One
    // that has never run counts from 0, so it doesn't wait.
    const wait = (ownRow(project.mktReady ?? {}, key) ?? 0) - project.month;
    const gate = campaignUnlockLevel(key);
    // The wait plays no part in `ok`. When `ok` is false and `need` is 0, the level is high enough
    // and the campaign's own condition is what holds it back.
    return {
      key,
      name: translate(campaign.name),
      cost: campaign.cost,
      pts: campaignPoints(project, campaign, multiplier),
      cd: campaign.cd,
      ready: wait <= 0,
      ok: level >= gate && (campaign.when?.(project) ?? true),
      need: level < gate ? gate : 0,
      wait,
    };
  });

/** What the sales screen shows of a house. The price counts as long as its shell is being built. */
export function salesRecord(project: Project, multiplier = 1, level = openLevel()): SalesRecord {
  // One estimate serves both the score shown and the response to each price step, so the two
  // agree.
  const score = scoreEstimate(project);
  const { gold, normal, picky, shady } = buyerTypes;
  return {
    base: basePricePerM2(project.plot as Plot, project.plan.cls),
    priceK: project.priceK ?? 0,
    steps: priceSteps.map((k) => ({ k, rv: priceResponse(k, score) })),
    score,
    live: !project.done && !project.phase,
    done: project.done,
    mkt: project.mkt ?? 0,
    ...(project.jk && { jk: project.jk }),
    rep: project.rep,
    mult: multiplier,
    mix: buyerMix(project),
    names: {
      gold: translate(gold.name),
      normal: translate(normal.name),
      picky: translate(picky.name),
      shady: translate(shady.name),
    },
    camps: campaignList(project, multiplier, level),
  };
}

/**
 * Called after the project has changed, since both redraws read it anew.
 */
function settleChoice(): void {
  scheduleAutosave();
  drawSalesTab();
  screens.refreshBuildPanels();
}

function choosePrice(project: Project, step: number): void {
  project.priceK = step;
  playCue('tab');
  settleChoice();
}

function advertise(project: Project, key: string, multiplier: number): void {
  // The list is built again at the click, so the level and the condition are those of this moment,
  // not of the last drawing.
  const isOpen = campaignList(project, multiplier, openLevel()).some((one) => one.key === key && one.ok);
  const points = isOpen && runCampaign(project, key, multiplier);
  // Compared strictly with false: a campaign that ran and brought 0 points still gets its sound,
  // save and redraw.
  if (points === false) return;
  playCue('money');
  if (project.plot) cityMapController?.emit(project.plot.id, translate('реклама +{0}', [decimalComma(points)]), 'info');
  settleChoice();
}

/** Price and advertising of the player's flats, in the tab of the construction screen. */
export function drawSalesTab(): void {
  // Without a host there is nothing to draw, so settleChoice can call this whichever tab is open.
  const host = shownPanel('sales');
  const project = ownProject();
  if (!host || !project) return;
  // The same multiplier goes into the record and the handler, so a campaign runs with the one its
  // points were shown with.
  const multiplier = session.round.mods?.mktMult ?? 1;
  renderSalesScreen(host, {
    ...dashboardContext(project),
    sales: salesRecord(project, multiplier),
    // Both handlers hold on to the project of this drawing.
    onPrice: (step) => choosePrice(project, step),
    onCamp: (key) => advertise(project, key, multiplier),
  });
}
