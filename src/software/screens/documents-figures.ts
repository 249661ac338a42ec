import { roundHalfUp, sum } from '../../base/numbers.ts';
import { translate } from '../../i18n/translate.ts';
import type { Project } from '../../sim/records/project.ts';
import type { SiteDoc } from '../../world/records/company.ts';
import type { ScreenContext, StateClass } from '../kit/context.ts';
import { type PlanProduct, productOf } from '../kit/frame.ts';

export type DocStatus = SiteDoc['st'];

interface StatusRow {
  /** Of a column, a pill, a legend. */
  label: string;
  /** In the last column of a plain list. */
  word: string;
  state: StateClass;
}

/** In the order of the road that a document takes. */
export const DOC_STATUSES: Readonly<Record<DocStatus, StatusRow>> = {
  up: { label: 'Загружено', word: 'новый', state: 'n' },
  review: { label: 'На проверке', word: 'на проверке', state: 'warn' },
  rem: { label: 'Замечания', word: 'возвращён', state: 'bad' },
  ok: { label: 'Согласовано', word: 'согласован', state: 'good' },
  lost: { label: 'Потерян в почте', word: 'потерян', state: 'bad' },
};

// One document

/** Who has to agree, one after the other. Words that Russian doesn't decline. */
export const APPROVAL_ROUTE = ['Бюро', 'ОТК', 'ГАП'] as const;

/** From then on a document under review lies with the last of them, in a new version. */
const slowReview = 2;
const slowApproval = 3;

/** The step at which a document stands; 3: all have agreed. */
export function routeStep({ st, age }: SiteDoc): number {
  if (st === 'ok') return APPROVAL_ROUTE.length;
  if (st === 'review') return age > slowReview ? 2 : 1;
  return st === 'rem' ? 1 : 0;
}

/** What a step of the route shows for a document. */
export function routeMark(doc: SiteDoc, step: number): 'ok' | 'rem' | 'cur' | '' {
  const reached = routeStep(doc);
  if (step < reached) return 'ok';
  if (step > reached || doc.st === 'lost') return '';
  return doc.st === 'rem' ? 'rem' : 'cur';
}

/** How many versions a document has, the present one included. */
export function docVersions({ id, st, age, approvedAge = 0 }: SiteDoc): number {
  const isRevised =
    st === 'rem' || (st === 'review' && age > slowReview) || (st === 'ok' && approvedAge > slowApproval);
  return 1 + Number(id % 3 === 0) + Number(isRevised);
}

export function docComments({ id, st }: SiteDoc): number {
  if (st === 'rem') return 1 + (id % 4);
  if (st === 'review') return id % 2;
  return st === 'ok' ? id % 3 : 0;
}

export const isModelLinked = ({ id }: SiteDoc): boolean => id % 3 === 0;

/** A month on the way is shown as so many days. */
const daysPerMonth = 7;

/** Months that an approved document took, or that another one has been on its way. */
export const monthsOnTheWay = ({ approvedAge, age }: SiteDoc): number => approvedAge ?? age ?? 0;

export const daysOnTheWay = (doc: SiteDoc): number => monthsOnTheWay(doc) * daysPerMonth;

// All of them

export interface DocsFigures extends PlanProduct {
  /** Papers travel by mail, and some get lost. */
  mail: boolean;
  /** The system is down: `why` says for what reason. */
  broken: boolean;
  why: string;
  docs: readonly SiteDoc[];
  n: Readonly<Record<DocStatus, number>>;
  /** Average time of an approval; 0 while there is none. */
  days: number;
  /** Name of the assistant, if the plan has one. */
  ai?: string;
  /** Approved share of those that are not lost. */
  okPct: number;
  active: number;
  /** Collisions caught in the model. */
  caught: number;
}

/**
 * Whether papers stand still: the company's own system has to be written first, and may break down. A bought one takes
 * them from the first day, though it saves no time before it is rolled out.
 */
export const isSystemDown = (
  { sodBroken, month }: Pick<Project, 'sodBroken' | 'month'>,
  { k, T }: Pick<PlanProduct, 'k' | 'T'>,
): boolean => sodBroken || (k === 'svoy' && month < (T.rollout ?? 0));

export function docsFigures(context: ScreenContext): DocsFigures {
  const { p, G, broken } = context;
  const product = productOf(context, 'sod');
  const assistant = productOf(context, 'ai');
  const docs = G.docs ?? [];
  const count = (status: DocStatus) => docs.filter(({ st }) => st === status).length;
  const n = { up: count('up'), review: count('review'), rem: count('rem'), ok: count('ok'), lost: count('lost') };
  const approvals = docs.flatMap(({ approvedAge = 0 }) => (approvedAge > 0 ? [approvedAge] : []));
  return {
    ...product,
    mail: product.k === 'excel',
    broken: broken ?? isSystemDown(p, product),
    why: p.sodBroken
      ? translate('Своя система упала: согласования стоят, пока её не поднимут.')
      : translate('Систему ещё внедряют: документы копятся и ждут.'),
    docs,
    n,
    days: approvals.length > 0 ? roundHalfUp((sum(approvals) / approvals.length) * daysPerMonth) : 0,
    ...(assistant.k !== 'none' && { ai: assistant.name }),
    okPct: n.ok / Math.max(1, docs.length - n.lost),
    active: n.up + n.review + n.rem,
    caught: p.clashesCaught ?? 0,
  };
}

/** Whether a document stays on the screen under the chosen filter. */
function docsFilter({ mail }: Pick<DocsFigures, 'mail'>, filter: unknown): (doc: SiteDoc) => boolean {
  if (filter === 'all') return () => true;
  if (filter === 'work') return ({ st }) => st === 'up' || st === 'review';
  const status = filter === 'end' ? (mail ? 'lost' : 'ok') : filter;
  return ({ st }) => st === status;
}

/** The newest that pass the filter, newest first. */
export const docsPick = (figures: DocsFigures, filter: unknown, most: number): readonly SiteDoc[] =>
  figures.docs.filter(docsFilter(figures, filter)).slice(-most).reverse();
