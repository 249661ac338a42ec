import { ownRow } from '../../base/lookup.ts';
import { clamp, clamp01, roundHalfUp } from '../../base/numbers.ts';
import { markers } from '../../i18n/markers.ts';
import { translate } from '../../i18n/translate.ts';
import { contractorTraits } from '../../sim/project/contractors.ts';
import { knownDefects } from '../../sim/project/known-defects.ts';
import type { Offer } from '../../sim/records/plan.ts';
import { frameName, punchList, stageNames } from '../../sim/stages.ts';
import type { PhotoItem } from '../../world/records/company.ts';
import type { QcMonth, ScreenContext } from '../kit/context.ts';
import { builtShare, type PlanProduct, productOf } from '../kit/frame.ts';
import { remarkCounts, siteRemarks } from '../kit/site-remarks.ts';

type Points = readonly [string, string, string, string];

/** What an engineer looks at in each stage, by its Russian name. */
export const STAGE_CHECKLISTS: Readonly<Record<string, Points>> = {
  Котлован: ['Отметка дна котлована', 'Крепление откосов', 'Водоотлив', 'Грунт под подошвой'],
  Фундамент: ['Гидроизоляция подошвы', 'Армирование плиты', 'Закладные и выпуски', 'Кубы бетона в лабораторию'],
  Монолит: ['Армирование перекрытия', 'Опалубка без щелей', 'Защитный слой', 'Прочность до снятия стоек'],
  Стены: ['Перевязка кладки', 'Сетка в рядах', 'Перемычки над проёмами', 'Вертикальность стен'],
  Фасад: ['Крепёж утеплителя', 'Швы облицовки', 'Примыкания окон', 'Окраска без пропусков'],
  Благоустройство: ['Уклон от дома', 'Плитка и бордюры', 'Детская площадка', 'Свет во дворе'],
  Стройконтроль: ['Обход квартир', 'Инженерные системы', 'Места общего пользования', 'Кровля и подвал'],
  Заселение: ['Ключи по списку', 'Приборы учёта', 'Лифты под нагрузкой', 'Чистые подъезды'],
};

const acceptance = 'Стройконтроль';
const settlement = 'Заселение';

/** In the order in which a label is searched for them. */
export const QC_STAGES: readonly string[] = [...stageNames, acceptance, settlement];

/** How a contractor is rated once its character is known. */
const CONTRACTOR_RATINGS: Readonly<Record<Offer['trait'], { word: string; rating: number }>> = {
  solid: { word: contractorTraits.solid.name, rating: 4.6 },
  greedy: { word: contractorTraits.greedy.name, rating: 3.4 },
  late: { word: contractorTraits.late.name, rating: 2.8 },
  saver: { word: contractorTraits.saver.name, rating: 2.1 },
};

export interface CheckPoint {
  /** In the current language. */
  text: string;
  st: 'ok' | 'bad' | 'wait';
}

export interface QualityFigures extends PlanProduct {
  items: readonly PhotoItem[];
  /** Remarks of the feed, by state. They don't add up to the counters of the project, which follow. */
  n: Readonly<Record<PhotoItem['st'], number>>;
  /** Every find counts, also of a defect that was disputed before: it goes with `disp`. */
  found: number;
  fixed: number;
  disp: number;
  /** Defects that have come to light. */
  known: number;
  /** Russian name. */
  stage: string;
  chk: readonly CheckPoint[];
  /** The month in which a remark has to be fixed. */
  due(item: PhotoItem): number;
  overdue(item: PhotoItem): boolean;
  hist: readonly QcMonth[];
  /** Of the contractor, 1 to 5; with its character once that is known. */
  rating: number;
  tr?: { word: string; rating: number };
  /** Disputed share of what was found. */
  share: number;
  /** The contractor's bare name. */
  gp: string;
  punch: boolean;
  /** The product is still being introduced. */
  rollout: boolean;
  hidden: number;
  /** Of the known ones. */
  fixPct: number;
}

const isLabelOf = (label: string, stage: string): boolean =>
  label.toLowerCase().includes(translate(stage).toLowerCase());

/** The stage that supervision is busy with, as its Russian name. */
export function qualityStage({ p, bim, ksp, stage: given }: ScreenContext): string {
  if (p.phase === punchList) return acceptance;
  if (p.phase || p.done) return settlement;
  const label = given ?? bim.stage ?? '';
  const built = builtShare(p);
  return (
    QC_STAGES.find((stage) => isLabelOf(label, stage)) ??
    ksp.stages.find(({ pb = 0 }) => pb > built)?.n ??
    (QC_STAGES[0] as string)
  );
}

const monthsOfAcceptance = 3;
/** For a stage that the schedule doesn't know. */
const usualShare = 0.4;

/** How far the rounds of a stage have got, 0 to 1. */
function checkedShare({ p, ksp }: ScreenContext, stage: string): number {
  if (p.phase === punchList) return Math.min(1, (p.punchMonths ?? 0) / monthsOfAcceptance);
  const planned = ksp.stages.find(({ n, pb }) => n === stage && pb !== undefined);
  if (!planned) return usualShare;
  const { pa = 0, pb = 1 } = planned;
  return clamp01((builtShare(p) - pa) / Math.max(1e-6, pb - pa));
}

function checklist(context: ScreenContext, stage: string, items: readonly PhotoItem[]): CheckPoint[] {
  const points = ownRow(STAGE_CHECKLISTS, stage) ?? (STAGE_CHECKLISTS[frameName] as Points);
  const checked = roundHalfUp(checkedShare(context, stage) * points.length);
  const hasNews = items.some(({ m, st }) => m === context.p.month && st !== 'done');
  return points.map((text, i) => {
    const next = i === checked && hasNews ? 'bad' : 'wait';
    return { text: translate(text), st: i < checked ? 'ok' : next };
  });
}

const shownMonths = 8;

/** Month by month: as it was noted, else as the remarks tell it. */
function history({ p, qc }: ScreenContext, items: readonly PhotoItem[]): QcMonth[] {
  if (qc.hist.length > 0) return qc.hist.slice(-shownMonths);
  const first = Math.max(0, p.month - shownMonths + 1);
  return Array.from({ length: p.month - first + 1 }, (_, i) => {
    const own = items.filter(({ m }) => m === first + i);
    const { done: fixed, disp } = remarkCounts(own);
    return { m: first + i, found: own.length, fixed, disp };
  });
}

const bestUnknown = 4.8;

export function qualityFigures(context: ScreenContext): QualityFigures {
  const { p, qc } = context;
  const product = productOf(context, 'qc');
  const items = siteRemarks(context);
  const n = remarkCounts(items);
  const { foundDefects: found = 0, fixedDefects: fixed = 0, disputed: disp = 0, hiddenDefects: hidden = 0 } = p;
  const share = found > 0 ? disp / found : 0;
  const known = knownDefects(p);
  const tr = p.gpRevealed ? ownRow(CONTRACTOR_RATINGS, p.gp?.trait) : undefined;
  const stage = qc.stage ?? qualityStage(context);
  const due = ({ m }: PhotoItem) => m + 1;
  return {
    ...product,
    items,
    n,
    found,
    fixed,
    disp,
    known,
    stage,
    chk: checklist(context, stage, items),
    due,
    overdue: (item) => item.st === 'open' && due(item) < p.month,
    hist: history(context, items),
    rating: tr?.rating ?? clamp(bestUnknown - 6 * share - 0.1 * n.open, 1, 5),
    ...(tr && { tr }),
    share,
    gp: (p.gp?.name || translate('подрядчик')).replace(markers.contractorName(), ''),
    punch: p.phase === punchList,
    rollout: p.month < (product.T.rollout ?? 0),
    hidden,
    fixPct: known > 0 ? fixed / known : 0,
  };
}
