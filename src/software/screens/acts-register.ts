import { ownRow } from '../../base/lookup.ts';
import { roundHalfUp } from '../../base/numbers.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import { frameName } from '../../sim/stages.ts';
import type { Act, Features, ScheduleStage, ScreenContext, StateClass, Tier } from '../kit/context.ts';
import { appOf, builtShare, type PlanProduct, productOf } from '../kit/frame.ts';

export const ACT_STATUSES: Readonly<Record<Act['st'], { label: string; state: StateClass }>> = {
  ok: { label: 'Подписан', state: 'good' },
  sign: { label: 'На подписи', state: 'warn' },
  lost: { label: 'Потерян', state: 'bad' },
  wait: { label: 'Будет', state: 'n' },
};

/** What is signed when a stage ends, by its Russian name. The frame has an act for each storey. */
export const STAGE_ACTS: Readonly<Record<string, readonly string[]>> = {
  Котлован: ['Акт разбивки осей', 'Исполнительная схема котлована'],
  Фундамент: ['АОСР: гидроизоляция', 'АООК: фундаментная плита'],
  Стены: ['АОСР: армирование кладки'],
  Фасад: ['АОСР: утепление фасада', 'АОСР: крепление облицовки'],
  Благоустройство: ['Исполнительная схема наружных сетей', 'Акт приёмки двора'],
};

/** Its name tells what an act certifies. */
export function actKind({ n }: Act): string {
  if (markers.surveyDrawing().test(n)) return translate('съёмка');
  if (markers.criticalStructures().test(n)) return translate('несущие конструкции');
  if (markers.concealedWorks().test(n)) return translate('скрытые работы');
  return translate('прочее');
}

export interface ActsRegister extends PlanProduct {
  acts: readonly Act[];
  c: Readonly<Record<Act['st'], number>>;
  /** All but those that are still to come. */
  issued: number;
  total: number;
  /** Share of the issued acts that is not lost. */
  nowPct: number;
  /** Share of all acts that is signed. */
  endPct: number;
  /** Months by which the lost acts delay commissioning. */
  lostDelay: number;
  /** Russian names, in the order of building. */
  stages: readonly string[];
}

/** Which storeys' acts get lost in a house that misses so many. */
export const isActLost = (floor: number, floors: number, missing: number): boolean =>
  missing > 0 && floor % Math.max(2, Math.floor(floors / (2 * missing))) === 0;

function storeyActs(context: ScreenContext, missing: number, stage?: ScheduleStage): Act[] {
  const { p, id } = context;
  const floors = Math.max(1, p.totalFloors || 1);
  const finished = id.floors ?? Math.floor(builtShare(p) * floors);
  return Array.from({ length: floors }, (_, i) => {
    const floor = i + 1;
    return {
      n: translate('АОСР: перекрытие {0} эт.', [floor]),
      stage: frameName,
      st: floor > finished ? 'wait' : isActLost(floor, floors, missing) ? 'lost' : 'ok',
      ...(stage && { m: roundHalfUp(stage.a + (floor / floors) * (stage.b - stage.a)) }),
    };
  });
}

function stageActs({ n, b, pb }: ScheduleStage, built: number): Act[] {
  const isClosed = pb !== undefined && built >= pb - 1e-6;
  return (ownRow(STAGE_ACTS, n) ?? []).map((name) => ({
    n: translate(name),
    stage: n,
    st: isClosed ? 'ok' : 'wait',
    m: roundHalfUp(b),
    auto: true,
  }));
}

const monthOf = ({ m = 0 }: Act): number => m;

/** The last signatures are still on their way, unless they are electronic. */
function withOpenSignatures(acts: readonly Act[], tier: Tier): Act[] {
  const signed = acts.filter(({ st }) => st === 'ok').sort((a, b) => monthOf(a) - monthOf(b));
  const waiting = new Set(signed.slice(tier > 2 ? -1 : -2));
  return acts.map((act) => (waiting.has(act) ? { ...act, st: 'sign' } : act));
}

/** The acts of a house, worked out from its progress. */
export function actsRegister(context: ScreenContext, feats: Features, tier: Tier): ActsRegister {
  const { p, id, ksp } = context;
  const missing = id.missing ?? p.idMissing ?? 0;
  const ofStage = (stage: ScheduleStage) =>
    stage.n === frameName ? storeyActs(context, missing, stage) : stageActs(stage, builtShare(p));
  const raised = id.acts ?? (ksp.stages.length > 0 ? ksp.stages.flatMap(ofStage) : storeyActs(context, missing));
  const acts = p.done || feats.has('esign') ? raised : withOpenSignatures(raised, tier);

  const count = (status: Act['st']) => acts.filter(({ st }) => st === status).length;
  const c = { ok: count('ok'), sign: count('sign'), lost: count('lost'), wait: count('wait') };
  const issued = c.ok + c.sign + c.lost;
  return {
    ...productOf(context, 'id'),
    acts,
    c,
    issued,
    total: acts.length,
    nowPct: issued > 0 ? (c.ok + c.sign) / issued : 1,
    endPct: acts.length > 0 ? c.ok / acts.length : 0,
    lostDelay: c.lost > 0 ? missing : 0,
    stages: [...new Set(acts.map(({ stage }) => stage))],
  };
}

/** The acts as the plan's own product for them counts them. */
export function planRegister(context: ScreenContext): ActsRegister {
  const { tier, feats } = appOf(context, 'id');
  return actsRegister(context, feats, tier);
}

/** Those that exist by now, newest first. */
export const listedActs = ({ acts }: Pick<ActsRegister, 'acts'>): Act[] =>
  acts.filter(({ st }) => st !== 'wait').sort((a, b) => monthOf(b) - monthOf(a));
