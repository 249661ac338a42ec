import { clamp01 } from '../base/numbers.ts';
import { currentLanguage } from '../i18n/language.ts';
import { translate } from '../i18n/translate.ts';
import type { Project, Queue, StageRecord } from './records/project.ts';

/** The six stages of construction. Saved careers use these texts as keys. */
export const stageNames = ['Котлован', 'Фундамент', 'Монолит', 'Стены', 'Фасад', 'Благоустройство'] as const;

/** The stage in which the storeys rise: its place among them, and its name. */
export const frameStage = 2;
export const frameName = stageNames[frameStage];

/** The phase between the finished shell and the keys, in which remarks are found and fixed. */
export const punchList = 'punch';

const afterConstruction = { punch: 'Стройконтроль', occupancy: 'Заселение' } as const;
const finished = 'Сдан';

/** A stage label as it stands inside a sentence. German nouns keep their capital. */
export const stageWithinLine = (label: string) => (currentLanguage() === 'de' ? label : label.toLowerCase());

type Built = Partial<Pick<Project, 'progress' | 'done' | 'phase' | 'phases' | 'prepShare' | 'finishShare'>>;

/** How much of one queue stands, 0 to 1. */
export function queueShare(project: Built, queue: Pick<Queue, 's' | 'len'>): number {
  // With the shell finished every queue is; before that, rounding must not leave the last one a hair short.
  if (project.done || project.phase) return 1;
  const share = clamp01(((project.progress ?? 0) - queue.s) / queue.len);
  return share > 1 - 1e-9 ? 1 : share;
}

function stageName(project: Built, index: number): string {
  // A finished house keeps the phase in which it was finished.
  const phase = project.done ? undefined : project.phase;
  return translate(phase ? afterConstruction[phase] : (stageNames[index] ?? finished));
}

/** What has to stand, in this order, before the landscaping. */
const parts = ['pit', 'found', 'frame', 'walls', 'facade'] as const;

type Shares = Omit<StageRecord, 'stage' | 'q'>;

/**
 * Makes something of every stage's stretch of the work, on a house or on one of its queues. Walls and facade rise
 * behind the frame, before it is finished.
 */
export function eachStage<T>(
  project: Built,
  queue: Pick<Queue, 'len'> | null | undefined,
  make: (from: number, length: number) => T,
) {
  const stretch = queue ? 1 / queue.len : 1;
  const prep = Math.min(0.4, (project.prepShare ?? 0.15) * stretch);
  const finish = Math.min(0.3, (project.finishShare ?? 0.12) * stretch);
  const end = 1 - finish;
  return {
    pit: make(0, 0.55 * prep),
    found: make(0.55 * prep, 0.45 * prep),
    frame: make(prep, end - prep),
    walls: make(prep + 0.1, end - prep - 0.1 + 0.25 * finish),
    facade: make(prep + 0.22, end - prep - 0.22 + 0.6 * finish),
    land: make(end + 0.6 * finish, 0.4 * finish),
  };
}

/** The stages of a house, or of one of its queues, of which the share `built` stands. */
export function sharesOf(project: Built, built: number, queue?: Pick<Queue, 'len'> | null): Shares {
  const shares = eachStage(project, queue, (from, length) =>
    // What is finished is finished in every part, whatever rounding makes of the last stretch.
    built >= 1 ? 1 : clamp01((built - from) / length),
  );
  if (project.done) return Object.assign(shares, { i: 6 });
  const unfinished = parts.findIndex((part) => shares[part] < 1);
  return Object.assign(shares, { i: unfinished < 0 ? parts.length : unfinished });
}

/** The first queue that is not complete; nothing in a house of one queue, or in a finished one. */
function presentQueue(project: Built): number | undefined {
  const queues = project.phases ?? [];
  if (queues.length < 2 || project.done) return undefined;
  return Math.max(
    0,
    queues.findIndex((queue) => queueShare(project, queue) < 1),
  );
}

function presentShares(project: Built, q: number | undefined): Shares {
  const queue = q === undefined ? undefined : project.phases?.[q];
  if (queue) return sharesOf(project, queueShare(project, queue), queue);
  return sharesOf(project, project.done ? 1 : (project.progress ?? 0));
}

/** The same with the label of the stage. */
export function stageShares(project: Built, built: number, queue?: Pick<Queue, 'len'> | null): StageRecord {
  const shares: StageRecord = sharesOf(project, built, queue);
  shares.stage = stageName(project, shares.i);
  return shares;
}

/** What is being built now: in a house of several queues, the first that is not complete. */
export function stageOf(project: Built): StageRecord {
  const q = presentQueue(project);
  const record: StageRecord = presentShares(project, q);
  record.stage = stageName(project, record.i);
  if (q === undefined) return record;
  record.q = q;
  if (!project.phase) record.stage = translate('Очередь {0}: {1}', [q + 1, record.stage]);
  return record;
}

/** The same without labels, for pictures that are painted in every frame. */
export const sharesNow = (project: Built): Shares => presentShares(project, presentQueue(project));

/** The index alone, for rules that run every month and have no use for a label. */
export const stageIndex = (project: Built): number => sharesNow(project).i;
