import { ownRow } from '../../../base/lookup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { translate } from '../../../i18n/translate.ts';
import { focusModes } from '../../../sim/focus-modes.ts';
import { deadline } from '../../../sim/project/ledger.ts';
import { isUnderConstruction } from '../../../sim/project/under-construction.ts';
import type { BoostOffer, Decision } from '../../../sim/records/decision.ts';
import type { Developer, Project } from '../../../sim/records/project.ts';
import { frameStage, stageIndex, stageOf } from '../../../sim/stages.ts';
import { session } from '../../common/session.ts';
import { projectForecast } from '../panels/forecast.ts';

/** Where the present stage begins and ends, as shares of the whole work. */
interface BoostWindow {
  a: number;
  b: number;
  left: number; // months of work
  frac: number; // share of the stage that is done
}

/** Marks the offer, and the game in the record of situations. */
export const boostId = 'boost';

const leastMonths = 1;
/** Without a better reason the frame has to stand so far. */
const freeFrom = 0.35;
/** How far ahead a rival has to be, as a share of the work. */
const rivalLead = 0.01;
/** Months after the deadline that nobody notices. */
const grace = 0.25;

export const boostTexts: Readonly<Record<BoostOffer['boost'], string>> = {
  rivals: 'Соперник впереди. Догоняем?',
  late: 'К сроку не успеваем. Нагоняем?',
  free: 'Каркас растёт. Прибавим темп?',
};

const step = 0.002;

/** Feels its way from the present progress to both ends of the stage. */
export function boostWindow(project: Project): BoostWindow {
  const { phases, phase, prepShare, finishShare, workMonths, focus, progress = 0 } = project;
  const stageAt = (at: number) => {
    const { q = 0, i } = stageOf({ phases, phase, prepShare, finishShare, done: false, progress: at });
    return `${q}:${i}`;
  };
  const present = stageAt(progress);

  let a = progress;
  while (a > 0 && stageAt(Math.max(0, a - step)) === present) a = Math.max(0, a - step);
  let b = progress;
  while (b < 1 && stageAt(b) === present) b = Math.min(1, b + step);

  const speed = ownRow(focusModes, focus)?.speed ?? 1;
  return { a, b, left: ((b - progress) * workMonths) / speed, frac: b > a ? (progress - a) / (b - a) : 0 };
}

/** The house that is furthest ahead of the player's. One that stands already can't be caught up with. */
function leader(own: Project, devs: readonly (Developer | Project)[]): Project | undefined {
  const ahead = devs
    .filter(isUnderConstruction)
    .filter((house) => house !== own && !house.phase && house.progress > own.progress + rivalLead)
    .sort((one, other) => other.progress - one.progress);
  return ahead[0];
}

function offerFor(project: Project, devs: readonly (Developer | Project)[]): BoostOffer | undefined {
  const { left, frac } = boostWindow(project);
  if (left < leastMonths) return undefined;
  const rival = leader(project, devs);
  const { finishAt } = projectForecast(project);
  const isLate = finishAt > deadline(project) + grace;
  const boost = (rival && 'rivals') || (isLate && 'late') || (frac >= freeFrom && 'free');
  if (!boost) return undefined;
  return {
    id: boostId,
    boost,
    text: translate(boostTexts[boost]),
    stage: stageOf(project).stage ?? '',
    options: [translate('Сыграть в «Башню»'), translate('Нет (оставить всё как есть)')],
    rival: rival ? { name: rival.jk || rival.name, pr: roundHalfUp(rival.progress * 100) } : false,
    finishAt: Math.ceil(finishAt),
    months: left,
  };
}

export const isBoostOffer = (decision: Decision): decision is BoostOffer => 'boost' in decision;

/** Offers to hurry the frame, once in the life of a house. The offer waits like any question. */
export function checkStageBoost(project: Project, { devs = [] } = session.round): void {
  if (project.boostUsed || project.pending || project.phase || !isUnderConstruction(project)) return;
  if (stageIndex(project) !== frameStage) return;
  const offer = offerFor(project, devs);
  if (offer) project.pending = offer;
}
