import { departments } from '../../sim/departments.ts';
import { buyerTypes } from '../../sim/handover/buyers.ts';
import { contractorTraits } from '../../sim/project/contractors.ts';
import type { Flat, OccDay, OccLog } from '../../sim/records/handover.ts';
import type { Offer, Plan, Plot } from '../../sim/records/plan.ts';
import type { Developer, LogLine, Project, Queue, Scales, TeamEntry } from '../../sim/records/project.ts';
import type { Stack } from '../../sim/records/software.ts';
import { designers, locationClasses, plotSides } from '../../sim/rules.ts';
import type { Release } from '../records/news.ts';
import { cityById } from '../tables/cities.ts';
import {
  amount,
  between,
  type Check,
  count,
  dictionary,
  flag,
  keyOf,
  list,
  mark,
  month,
  never,
  oneOf,
  orMissing,
  orNull,
  positive,
  record,
  share,
  sifted,
  spare,
  text,
  whole,
} from './checks.ts';

// What a saved house has to look like. Where the game can do without a thing, a fault in it is not worth a career.

export const city: Check = (value) => (typeof value === 'string' && cityById(value) ? undefined : '');
export const dept = keyOf(departments);

/** Numbers from 0, each once. */
const permutation: Check = (value) =>
  Array.isArray(value) && value.toSorted().every((entry, place) => entry === place) ? undefined : '';

/** "city:place" in place of the plot itself. */
export const plotReference = record<{ ref: string }>({ ref: text });

export const scales = record<Scales>({ q: amount, p: amount, c: amount, t: amount, d: amount });

export const stack = record<Stack>({
  sod: text,
  ksp: text,
  qc: text,
  id: text,
  handover: text,
  mobile: text,
  ai: text,
});

export const plot = record<Plot>({
  id: whole(0, 11),
  x: whole(0, 3),
  y: whole(0, 2),
  loc: keyOf(locationClasses),
  startPrice: between(0, 1e6),
  maxFloors: whole(1, 100),
  owner: orNull(text),
  city,
  cityMult: spare(positive),
  title: spare(text),
  listed: spare(flag),
  listedAt: spare(month),
  basePrice: spare(positive),
});

export const plan = record<Plan>({
  cls: oneOf('comfort', 'business'),
  floors: whole(1, 100),
  designer: keyOf(designers),
  gpIndex: whole(0, 2),
  tools: stack,
  style: spare(text),
  arch: spare(text),
  archV: spare(text),
  crown: spare(text),
  balc: spare(text),
  phases: spare(whole(1, 5)),
  order: spare(orNull(permutation)),
  price: spare(between(-1, 1)),
  focus: spare(text),
  stepDone: spare(flag),
  stepFloors: spare(count),
});

export const offer = record<Offer>({
  name: text,
  priceMult: positive,
  months: positive,
  subRisk: amount,
  subs: text,
  trait: keyOf(contractorTraits),
});

const queue = record<Queue>({
  spot: keyOf(plotSides),
  slot: whole(0, 4),
  s: share,
  len: between(0.001, 1),
  rel: month,
});

const teamEntry = record<TeamEntry>({
  id: spare(text),
  dept,
  st: scales,
  spd: positive,
  busy: spare(count),
  mul: spare(dictionary(amount)),
});

const logLine = record<LogLine>({ m: month, text, rd: spare(mark) });

const flat = record<Flat>({
  st: oneOf('wait', 'ok', 'remarks', 'claim', 'court'),
  defects: count,
  buyer: keyOf(buyerTypes),
  claim: spare(oneOf('claim', 'court', null)),
  just: spare(flag),
  flood: spare(flag),
  outcome: spare(oneOf('won', 'lost')),
});

const diaryEntry = record<OccLog>({
  m: month,
  kind: text,
  text,
  tone: spare(oneOf('good', 'info', 'bad')),
  flat: spare(count),
});

const diaryMonth = record<OccDay>({
  m: month,
  month,
  keys: count,
  viewings: count,
  remarks: count,
  lost: count,
  claims: count,
  ok: count,
  total: count,
});

const developerFields = {
  id: text,
  name: text,
  plot: plotReference,
  plotPrice: amount,
  ai: spare(never),
  gotLeftover: spare(flag),
  jk: spare(text),
  started: spare(month),
};

/** With a plot, and still without a plan. */
export const developer = record<Developer>(developerFields);

export const project = record<Project>({
  ...developerFields,
  plan,
  gp: offer,
  _wm: spare(month),
  first: flag,
  team: list(teamEntry),
  focus: text,

  month,
  progress: share,
  workMonths: positive,
  prepShare: positive,
  finishShare: positive,
  phases: list(queue),
  phaseT: spare(positive),
  phase: spare(oneOf('punch', 'occupancy')),
  done: flag,
  delay: amount,
  delays: spare(dictionary(amount)),
  cal0: whole(0, 11),
  curSeason: spare(oneOf('winter', 'spring', 'summer', 'autumn')),
  warm: flag,
  heat: flag,
  heatAsked: spare(count),
  marketMonth: amount,
  stage: orNull(text),

  area: positive,
  totalFloors: whole(1, 100),
  calcErr: share,
  sodBroken: flag,
  gpRevealed: flag,
  badSub: count,

  ownFunds: amount,
  cash: amount,
  debt: amount,
  rate: between(-1, 10),
  buildCost: positive,
  planCost: amount,
  planValue: amount,
  spent: amount,
  interestPaid: amount,
  released: amount,
  costs: spare(dictionary(amount)),
  valueMult: amount,
  priceK: between(-1, 1),
  priceSum: amount,
  priceN: count,

  stats: spare(orNull(scales)),
  contrib: spare(dictionary(dictionary(amount))),
  hiddenDefects: count,
  foundDefects: count,
  fixedDefects: count,
  disputed: count,
  collisions: count,
  surfaced: spare(count),
  photos: count,
  qcBonus: amount,
  qcPower: amount,
  idMissing: spare(whole(0, 100)),
  gatesDone: spare(dictionary(mark)),
  fxm: record<Project['fxm']>({
    defect: amount,
    delay: amount,
    punchFix: amount,
    claim: amount,
    event: amount,
    id: amount,
    legal: amount,
    staff: amount,
  }),
  _tm: spare(never),

  pending: spare(oneOf(null)),
  lastEv: spare(text),
  lastPop: spare(month),
  fuQ: spare(
    sifted(
      record<NonNullable<Project['fuQ']>[number]>({ at: month, id: text, o: count, v: oneOf('', 'ok', 'caught') }),
    ),
  ),
  sitSeen: spare(dictionary(mark)),
  sits: spare(
    sifted(
      record<NonNullable<Project['sits']>[number]>({
        m: month,
        id: text,
        kind: oneOf('pay', 'save', 'trick', 'game'),
      }),
    ),
  ),
  tricks: spare(count),
  caught: spare(count),
  heatDecided: spare(flag),
  steelLock: spare(flag),
  gpExtraM: spare(month),
  ratingAdj: spare(amount),
  repAdj: spare(amount),
  boostUsed: spare(flag),
  _auto: spare(oneOf(null)),
  _peek: spare(never),
  log: sifted(logLine),

  mkt: spare(amount),
  mktReady: spare(dictionary(amount)),
  rep: amount,

  punchOpen: spare(count),
  punchFixed: spare(count),
  punchMonths: spare(count),
  punchIdle: spare(count),
  punchLast: spare(record<NonNullable<Project['punchLast']>>({ found: count, fixed: count })),
  handoverAsked: spare(flag),

  flats: orMissing(list(flat)),
  occMonth: spare(count),
  occLog: spare(sifted(diaryEntry)),
  occDay: spare(sifted(diaryMonth)),
  viewings: spare(list(count)),
  buyerCount: spare(
    record<NonNullable<Project['buyerCount']>>({
      gold: count,
      gold2: count,
      normal: count,
      picky: count,
      shady: count,
    }),
  ),
  flood: spare(count),

  lateDefects: spare(count),
  claims: spare(count),
  courts: spare(count),
  score: spare(amount),
  quality: spare(amount),
  overdue: spare(count),
  value: spare(amount),
  profit: spare(amount),
  priceKEff: spare(amount),
  priceRev: spare(amount),

  seenLog: spare(count),
  fcK: spare(positive),
});

export const releaseFields = {
  m: month,
  who: text,
  dev: text,
  jk: text,
  city: text,
  title: text,
  floors: count,
  cls: oneOf('comfort', 'business'),
  months: count,
  profit: amount,
  revenue: amount,
  quality: amount,
  rating: amount,
  score: amount,
  overdue: count,
} satisfies Record<keyof Release, Check>;

export const release = record<Release>(releaseFields);
