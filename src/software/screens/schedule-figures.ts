import { ownRow } from '../../base/lookup.ts';
import { clamp01 } from '../../base/numbers.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Product } from '../../sim/records/software.ts';
import type { ScheduleStage, ScreenContext, StateClass } from '../kit/context.ts';
import { builtShare, type PlanProduct, productOf } from '../kit/frame.ts';

type StageState = 'wait' | 'run' | 'late' | 'done' | 'lated';

export const STAGE_STATES: Readonly<Record<StageState, { label: string; state: StateClass }>> = {
  wait: { label: 'Не начат', state: 'n' },
  run: { label: 'Идёт', state: 'acc' },
  late: { label: 'Отстаёт', state: 'bad' },
  done: { label: 'Готов', state: 'good' },
  lated: { label: 'Опоздал', state: 'warn' },
};

/** A month lost here is lost for the whole house. The walls alone go up beside the others. */
export const CRITICAL_PATH: ReadonlySet<string> = new Set([
  'Котлован',
  'Фундамент',
  'Монолит',
  'Фасад',
  'Благоустройство',
  'Стройконтроль',
  'Заселение',
]);

/** Half a month is no delay yet. */
export const tolerance = 0.5;

/** A stage with what has really become of it. Months count from the start of the project. */
export interface ScheduleRow extends ScheduleStage {
  f: { a?: number; b?: number };
  fa?: number;
  started: boolean;
  ended: boolean;
  /** When it ended, or today while it runs. */
  fb?: number;
  /** Months past the planned end. */
  dev: number;
  late: boolean;
  frac: number;
  state: StageState;
}

export interface ScheduleFigures extends PlanProduct {
  /** Whether the product knows what happens on the site. */
  see: boolean;
  mob?: Product;
  /** The site reports by itself. */
  live: boolean;
  stages: readonly ScheduleStage[];
  /** Planned months of work. */
  W: number;
  deadline: number;
  /** Months that a chart has to show. */
  span: number;
  /** Months behind the plan; negative: ahead of it. */
  lag: number;
  rows: readonly ScheduleRow[];
  /** The works have ended: there is no lag any more, only a deadline. */
  isBuilt: boolean;
  /** Months past the deadline of a house whose works have ended. */
  overdue: number;
  /** When the works end at this pace. Handover comes later. */
  finish: number;
  planPct: number;
  factPct: number;
  /** Stages that have ended. */
  done: number;
}

function shareOf(stage: ScheduleStage, built: number, month: number, { a: start, b: end }: ScheduleRow['f']): number {
  if (end !== undefined) return 1;
  if (start === undefined) return 0;
  const { a, b, pa = 0, pb } = stage;
  // What follows the construction is measured in months.
  if (pb === undefined) return clamp01((month - start) / Math.max(0.5, b - a));
  return clamp01((built - pa) / Math.max(1e-6, pb - pa));
}

function stateOf(started: boolean, ended: boolean, late: boolean): StageState {
  if (!started) return 'wait';
  if (ended) return late ? 'lated' : 'done';
  return late ? 'late' : 'run';
}

function scheduleRow(stage: ScheduleStage, f: ScheduleRow['f'], project: Project): ScheduleRow {
  const { month } = project;
  const started = f.a !== undefined;
  const ended = f.b !== undefined;
  const fb = started ? (f.b ?? month) : undefined;
  const dev = fb === undefined ? 0 : fb - stage.b;
  const late = started && dev > tolerance;
  return {
    ...stage,
    f,
    ...(f.a !== undefined && { fa: f.a }),
    started,
    ended,
    ...(fb !== undefined && { fb }),
    dev,
    late,
    frac: shareOf(stage, builtShare(project), month, f),
    state: stateOf(started, ended, late),
  };
}

export function scheduleFigures(context: ScreenContext): ScheduleFigures {
  const { p, G, TOOLS, ksp } = context;
  const product = productOf(context, 'ksp');
  const { vendor } = product.T;
  const mob = ownRow(TOOLS.mobile, p.plan.tools?.mobile);
  const see = context.fx(p, 'ksp').see === true;
  const isOneVendor = vendor !== undefined && mob?.vendor === vendor;
  const stages = ksp.stages ?? [];
  const W = p.workMonths || 1;
  const deadline = ksp.deadline ?? Math.ceil(W + 3);
  const { month, phase, done, delay = 0 } = p;
  const built = builtShare(p);
  const isBuilt = done || phase !== undefined;
  const rows = stages.map((stage) => scheduleRow(stage, ownRow(G.kspFact ?? {}, stage.n) ?? {}, p));
  return {
    ...product,
    see,
    ...(mob && { mob }),
    live: ksp.live ?? (see && (isOneVendor || (context.feat?.ksp ?? []).includes('auto_fact'))),
    stages,
    W,
    deadline,
    span: Math.max(deadline + 2, month + 2, ...stages.map(({ b }) => b + 1)),
    lag: isBuilt ? 0 : month - Math.min(W, built * W),
    isBuilt,
    overdue: isBuilt ? Math.max(0, month - deadline) : 0,
    rows,
    finish: done ? month : month + W * (1 - built) + Math.max(0, delay),
    planPct: Math.min(1, month / W),
    factPct: built,
    done: rows.filter(({ ended }) => ended).length,
  };
}

/** The first stage that isn't due yet: the line "today" stands before it. */
export function todayRow({ rows }: Pick<ScheduleFigures, 'rows'>, { month }: Pick<Project, 'month'>): number {
  const index = rows.findIndex(({ a }) => a > month);
  return index < 0 ? rows.length : index;
}
