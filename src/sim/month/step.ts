import { ownRow } from '../../base/lookup.ts';
import { clamp } from '../../base/numbers.ts';
import { countSuccesses, type Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { ask, rollSituation, runFollowups } from '../decisions/engine.ts';
import { markStaffDecisions, withStaffDecisions } from '../decisions/staff.ts';
import { focusModes } from '../focus-modes.ts';
import { occupancyMonth } from '../handover/move-in-month.ts';
import { contractorTraits } from '../project/contractors.ts';
import { addDelay, approvalTime, payInterest, payStaff, spend, workingDocuments } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import { teamContribution } from '../project/team.ts';
import type { DecisionRule } from '../records/decision.ts';
import type { Project, StageRecord } from '../records/project.ts';
import type { Product } from '../records/software.ts';
import { CFG } from '../rules.ts';
import { coldDefects } from '../seasons.ts';
import { fx } from '../software/effects.ts';
import { topVendor } from '../software/products.ts';
import { punchList, stageOf, stageWithinLine } from '../stages.ts';
import { rollEvent } from './event-roll.ts';
import { gateInspection, gateLabels } from './gates.ts';
import { punchListMonth } from './punch-list.ts';
import { releaseQueues } from './queue-release.ts';
import { seasonEffect } from './season.ts';

/** A delay takes the whole month at most; time gained gives back half a month at most. */
const mostLost = 1;
const mostGained = 0.5;
const contractorLapse = 0.5;

const collisionChance = 0.35;
/** From here on the drawings hold no more surprises. */
const collisionsEnd = 0.6;
const caughtCollisionCost = 1;
/** What a clash that comes up on site costs, as a share of the construction. */
export const reworkShare = 0.015;

const defectsStart = 0.05;
const badSubFactor = 2;
const mostDetected = 0.9;
const usualDispute = 0.3;
/** Months that a contractor needs to show its character. */
const characterMonth = 3;

/** Shell finished; rounding never lets the progress stop a hair short of it. */
const finishedProgress = 0.9999;

/** Moves the project on by one month. A question that the rule leaves open waits in `pending`. */
export function monthStep(project: Project, rng: Rng, rule: DecisionRule = () => 0): void {
  if (project.done) return;
  const answer = withStaffDecisions(rule);
  if (project.phase === punchList) punchListMonth(project, rng, answer);
  else if (project.phase) occupancyMonth(project, rng);
  else constructionMonth(project, rng, answer);
}

/** The order of the steps is the order of the draws, and so part of every replay. */
function constructionMonth(project: Project, rng: Rng, rule: DecisionRule): void {
  project.month += 1;
  project.priceSum += project.priceK;
  project.priceN += 1;
  project.idMissing ??= missingActs(project, rng);
  payStaff(project);
  payInterest(project);

  let work = 1 - settleDelay(project);
  if (contractorLapses(project, rng)) work = Math.max(0, work - contractorLapse);
  const season = seasonEffect(project, rng, rule);
  work *= season.factor;
  build(project, work);
  releaseQueues(project);
  const stage = stageOf(project);
  teamContribution(project, work);
  noteStage(project, stage);

  surfaceCollision(project, rng);
  makeDefects(project, rng, work, season.isCold);
  if (project.badSub > 0) project.badSub -= 1;
  findDefects(project, rng);

  if (rng() < CFG.eventChance * project.fxm.event) rollEvent(project, rng, rule);
  inspectStage(project, rng, rule, stage);
  rollSituation(project, rng, rule);
  runFollowups(project, rng, rule);
  markStaffDecisions(project);

  if (project.progress >= finishedProgress) startPunchList(project);
}

/** Months that the missing as-built acts will cost at the end. Drawn once, when the papers start to pile up. */
function missingActs(project: Project, rng: Rng): number {
  const { missingChance = 0, missingMonths = [0, 0] } = fx(project, 'id');
  const chance = missingChance * (fx(project, 'mobile').idMult ?? 1) * project.fxm.id;
  return rng() < chance ? rng.int(...missingMonths) : 0;
}

/** The share of this month that goes to old delays; below zero when there is time in hand. */
function settleDelay(project: Project): number {
  const lost = clamp(project.delay, -mostGained, mostLost);
  project.delay -= lost;
  return lost;
}

function contractorLapses(project: Project, rng: Rng): boolean {
  const { delay } = contractorTraits[project.gp.trait];
  const chance = delay && delay * (fx(project, 'ksp').delayMult ?? 1) * project.fxm.delay;
  // Drawn even at chance 0: the order of draws is part of the replay.
  if (rng() >= chance) return false;
  // Lost on the spot, so it is booked by cause but not left to be lost again.
  project.delays.gp = (project.delays.gp ?? 0) + contractorLapse;
  return true;
}

function build(project: Project, work: number): void {
  const before = project.progress;
  const { speed } = ownRow(focusModes, project.focus) ?? { speed: 1 };
  project.progress = Math.min(1, before + (work * speed) / project.workMonths);
  spend(project, project.buildCost * (project.progress - before), 'construction');
}

/** With the last queue complete the view falls back to the first one, where people live already. */
const isLeftover = (project: Project, { q }: StageRecord) => q === 0 && project.progress >= 1;

function noteStage(project: Project, view: StageRecord): void {
  const { stage = '' } = view;
  if (stage === project.stage || isLeftover(project, view)) return;
  if (project.stage !== null) writeLog(project, translate('Этап: {0}', [stageWithinLine(stage)]));
  project.stage = stage;
}

/** The top vendor's product has a line of its own, by which the map knows it. */
const caughtLine = ({ name, vendor }: Product) =>
  vendor === topVendor
    ? translate('Lumora СОД поймал коллизию в модели ещё до заливки')
    : translate('{0} поймал коллизию прямо в модели', [translate(name)]);

const highlightedLine = ({ name }: Product) =>
  translate('{0} подсветил коллизию в чертежах, до площадки она не дошла', [translate(name)]);

/** A clash in the drawings comes to light: in the model, if the software is up to it, or else in concrete. */
function surfaceCollision(project: Project, rng: Rng): void {
  if (project.collisions <= 0 || project.progress >= collisionsEnd || rng() >= collisionChance) return;
  project.collisions -= 1;

  const assistant = fx(project, 'ai');
  const documents = workingDocuments(project);
  const isHighlighted = !!assistant.catchCollisions && rng() < assistant.catchCollisions;
  // Drawn even when the assistant has been faster.
  const isCaught = !!documents && rng() < (documents.catchCollisions ?? 0);
  if (isCaught || isHighlighted) {
    spend(project, caughtCollisionCost, 'collisions');
    writeLog(project, isCaught ? caughtLine(documents) : highlightedLine(assistant));
    return;
  }
  project.surfaced = (project.surfaced ?? 0) + 1;
  spend(project, reworkShare * project.buildCost, 'collisions');
  addDelay(project, approvalTime(project) / 2, 'collisions');
  writeLog(project, translate('Коллизия всплыла на площадке: переделка'));
}

function makeDefects(project: Project, rng: Rng, work: number, isCold: boolean): void {
  if (project.progress <= defectsStart || project.progress >= 1) return;
  project.hiddenDefects += rng.poisson(
    CFG.defectRate *
      contractorTraits[project.gp.trait].defect *
      work *
      (project.badSub > 0 ? badSubFactor : 1) *
      project.fxm.defect *
      (isCold ? coldDefects : 1),
  );
}

function findDefects(project: Project, rng: Rng): void {
  if (project.hiddenDefects <= 0) return;
  const control = fx(project, 'qc');
  if (project.month < (control.rollout ?? 0)) return;
  const app = fx(project, 'mobile');
  const appDetect = app.detect ?? 0;
  const chance = (control.detect ?? 0) + project.qcBonus + appDetect;
  if (chance <= 0) return;

  // All finds are drawn before the first dispute.
  const found = countSuccesses(rng, project.hiddenDefects, Math.min(mostDetected, chance));
  const dispute = (control.dispute || usualDispute * (1 - 10 * appDetect)) * (app.dispute ?? 1);
  const disputed = countSuccesses(rng, found, dispute);
  const fixed = found - disputed;
  if (app.cost) project.photos += found;
  project.foundDefects += found;
  project.fixedDefects += fixed;
  project.disputed += disputed;
  // What the contractor disputes stays in the house.
  project.hiddenDefects -= fixed;
  spend(project, fixed * CFG.fixEarly, 'fixEarly');

  if (control.revealsGp && !project.gpRevealed && project.month >= characterMonth) {
    project.gpRevealed = true;
    writeLog(
      project,
      translate('Lumora СК: ГП как на ладони — {0}', [translate(contractorTraits[project.gp.trait].name)]),
    );
  }
}

/** A stage that has just begun opens the gate behind it: the finished one is inspected, once in every queue. */
function inspectStage(project: Project, rng: Rng, rule: DecisionRule, view: StageRecord): void {
  if (isLeftover(project, view)) return;
  const { i, q = 0 } = view;
  const key = `${q}:${i}`;
  if (!gateLabels[i] || project.gatesDone[key] || project.gatesDone[i] || project.pending) return;
  project.gatesDone[key] = true;
  ask(project, rng, gateInspection(project, i, q), rule);
}

function startPunchList(project: Project): void {
  project.phase = punchList;
  project.punchOpen = 0;
  project.punchFixed = 0;
  project.punchMonths = 0;
  project.punchIdle = 0;
  writeLog(project, translate('Коробка готова: стройконтроль начинает обход, замечания копятся'));
}
