import { ownRow } from '../../base/lookup.ts';
import { clamp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { translate } from '../../i18n/translate.ts';
import { ask, rollSituation, runFollowups } from '../decisions/engine.ts';
import { markStaffDecisions, withStaffDecisions } from '../decisions/staff.ts';
import { focusModes } from '../focus-modes.ts';
import { occupancyMonth } from '../handover/move-in-month.ts';
import { contractorTraits } from '../project/contractors.ts';
import { payInterest, payStaff, spend } from '../project/ledger.ts';
import { writeLog } from '../project/log.ts';
import { missingActs } from '../project/missing-acts.ts';
import { teamContribution } from '../project/team.ts';
import type { DecisionRule } from '../records/decision.ts';
import type { Project, StageRecord } from '../records/project.ts';
import { CFG } from '../rules.ts';
import { fx } from '../software/effects.ts';
import { punchList, stageOf, stageWithinLine } from '../stages.ts';
import { surfaceCollision } from './clashes.ts';
import { findDefects, makeDefects } from './defects.ts';
import { rollEvent } from './event-roll.ts';
import { gateInspection, gateLabels } from './gates.ts';
import { punchListMonth } from './punch-list.ts';
import { releaseQueues } from './queue-release.ts';
import { seasonEffect } from './winter-heating.ts';

/** A delay takes the whole month at most; time gained gives back half a month at most. */
const mostLost = 1;
const mostGained = 0.5;
const contractorLapse = 0.5;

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
