/*
 * Says what plots, plans, contractors' offers and houses have to look like in a saved career, and
 * lends its smaller checks to company-checks.ts. A house is described once, in `houseFields`, and
 * used twice. For `project` the wrapper returns each check unchanged and ignores the start value,
 * so a fault in such a field counts. For `finishedHouse` the wrapper is `anew`, which gets the
 * start value as well: a broken `progress` is then a fault in a house under construction, but 1 in
 * a finished one. Fields outside the wrapper follow the same rule in both.
 */
import { departments } from '../../sim/departments.ts';
import { buyerTypes } from '../../sim/handover/buyers.ts';
import { contractorTraits } from '../../sim/project/contractors.ts';
import { mostQueues } from '../../sim/project/queues.ts';
import type { AskedQuestion } from '../../sim/records/decision.ts';
import type { Flat, OccDay, OccLog } from '../../sim/records/handover.ts';
import type { Offer, Plan, Plot } from '../../sim/records/plan.ts';
import type { Developer, LogLine, Project, Queue, Scales, TeamEntry } from '../../sim/records/project.ts';
import type { Stack } from '../../sim/records/software.ts';
import { designers, locationClasses, plotSides } from '../../sim/rules.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import type { Release } from '../records/news.ts';
import { cityById } from '../tables/cities.ts';
import {
  amount,
  anew,
  between,
  type Check,
  count,
  dictionary,
  flag,
  growing,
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
  type Spare,
  share,
  sifted,
  spare,
  text,
  whole,
} from './checks.ts';

// What a saved house has to look like. Where the game can do without a thing, a fault in it is not worth a career.

export const city: Check = (value) => (typeof value === 'string' && cityById(value) ? undefined : '');
/**
 * Shared by staff, team entries and side contracts. `normalizeMember` rolls missing skills by
 * department, so a member needs one that the table knows.
 */
export const dept = keyOf(departments);

/** Numbers from 0, each once. */
const permutation: Check = (value) =>
  Array.isArray(value) && value.toSorted().every((entry, place) => entry === place) ? undefined : '';

/** "city:place" in place of the plot itself. */
export const plotReference = record<{ ref: string }>({ ref: text });

/**
 * All five are required wherever scales are given. A member may lack them altogether and the
 * `stats` of a house may be null, but a team entry can't do without them.
 */
export const scales = record<Scales>({ q: amount, p: amount, c: amount, t: amount, d: amount });

/** Fields that each have a value to begin with. */
function beginningWith<T extends object>(inner: Check, start: T): Check {
  // Turns each field of `start` into a check with that field's own value behind it, so one broken
  // field doesn't take its neighbours along. With a start of { delay: 1, legal: 0 }, a saved {
  // delay: 1.3 } keeps its 1.3 and gets 0 for `legal`. The keys of `start` are also the list of
  // what is checked: a field that is missing there gets no check.
  const fields = Object.entries(start).map(([name, value]) => [name, anew(inner, value)]);
  return record<T>(Object.fromEntries(fields));
}

/**
 * Takes its fields from `defaultStack`, so a new kind of program there is covered here without a
 * change. The values only have to be texts; whether the catalogue has such a product is not asked.
 */
export const stack = beginningWith<Stack>(text, defaultStack);

/**
 * Four columns by three rows make twelve places, hence ids from 0 to 11. That `id` agrees with `x`
 * and `y` is not checked. `owner` has to be there, if only as null; `settleOwnership` later sets
 * it right by the houses that stand or are planned.
 */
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

/**
 * `order` has to name each place once: [2, 0, 1] passes, as sorted it is 0, 1, 2, while [0, 0, 1]
 * fails at its second entry. Its length is not compared with `phases`. `tools` is guarded twice: a
 * single missing program gets its default, and where there is no usable stack at all, the whole of
 * `defaultStack` steps in.
 */
export const plan = record<Plan>({
  cls: oneOf('comfort', 'business'),
  floors: whole(1, 100),
  designer: keyOf(designers),
  gpIndex: anew(whole(0, 2), 0),
  tools: anew(stack, defaultStack),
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

/**
 * The two texts can be lost without harm and become ''. The numbers and the trait have no start of
 * their own, but in a finished house the whole offer can give way to `forgottenContractor`, whose
 * values have to pass this check's rules, too: its factor and its months are 1, since 0 is not
 * positive.
 */
export const offer = record<Offer>({
  name: anew(text, ''),
  priceMult: positive,
  months: positive,
  subRisk: amount,
  subs: anew(text, ''),
  trait: keyOf(contractorTraits),
});

/**
 * `len` begins at 0.001, so that no queue has a length of 0. A house has at most `mostQueues` of
 * them, and `asked.q` counts them from 0, which is why it ends at `mostQueues - 1`.
 */
const queue = record<Queue>({
  spot: keyOf(plotSides),
  slot: whole(0, 4),
  s: share,
  len: between(0.001, 1),
  rel: month,
});

/**
 * The team is a `list`, not `sifted`: one entry that doesn't fit is a fault of the whole team. A
 * house under construction can't pass with it, a finished one goes on with an empty team.
 */
const teamEntry = record<TeamEntry>({
  id: spare(text),
  dept,
  st: scales,
  spd: positive,
  busy: spare(count),
  mul: spare(dictionary(amount)),
});

/**
 * Lines of the log are sifted, as a house can do without one of them.
 */
const logLine = record<LogLine>({ m: month, text, rd: spare(mark) });

/**
 * `claim` may be null as well as missing, so null stands among its allowed values. The list of
 * flats may be absent from a house under construction, but if it is there, each flat in it has to
 * fit.
 */
const flat = record<Flat>({
  st: oneOf('wait', 'ok', 'remarks', 'claim', 'court'),
  defects: count,
  buyer: keyOf(buyerTypes),
  claim: spare(oneOf('claim', 'court', null)),
  just: spare(flag),
  flood: spare(flag),
  outcome: spare(oneOf('won', 'lost')),
});

/**
 * `flat` is a number here, not the record above. `kind` may be any text, while `tone` is limited
 * to three words.
 */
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

/**
 * A plain object and not yet a record, because `houseFields` spreads it: a field added here
 * belongs to a developer with a bare plot and to every house. The plot is only a reference, so
 * that it isn't saved a second time within the house.
 */
const developerFields = {
  id: text,
  name: anew(text, ''),
  plot: plotReference,
  plotPrice: anew(amount, 0),
  enoughBid: spare(amount),
  ai: spare(never),
  gotLeftover: spare(flag),
  jk: spare(text),
  started: spare(month),
};

/** With a plot, and still without a plan. */
export const developer = record<Developer>(developerFields);

/**
 * For `valueMult`, a factor that starts at 1 and has to stay above 0. The sum below may be
 * negative and starts at 0; its bound of 2000 is as much as 2000 months at a full share of 1 can
 * add up to.
 */
const growingFactor = growing(between(0.001, 1e6), 1e6);
/** Of one share a month, up or down. */
const sumOfShares = growing(between(-2000, 2000), 2000);

/** Nobody can tell any more who built the house. */
const forgottenContractor: Offer = { name: '', priceMult: 1, months: 1, subRisk: 1, subs: '', trait: 'solid' };

/**
 * The starts differ, 1 for some fields and 0 for others, so a new modifier needs the value that
 * fits its own use. `fxm` uses this object twice: for single missing fields, and as a whole where
 * nothing usable was saved.
 */
const noModifiers: Project['fxm'] = {
  defect: 1,
  delay: 1,
  punchFix: 0,
  claim: 1,
  event: 1,
  id: 1,
  legal: 0,
  staff: 0,
};

/** The fields of a house. `whileBuilding` says what becomes of those that matter only until the keys are handed over. */
const houseFields = (whileBuilding: (check: Check, start: unknown) => Check | Spare) => ({
  ...developerFields,
  plan,
  gp: whileBuilding(offer, forgottenContractor),
  _wm: spare(month),
  first: anew(flag, false),
  team: whileBuilding(list(teamEntry), []),
  focus: anew(text, 'balance'),

  month: whileBuilding(month, 0),
  progress: whileBuilding(share, 1),
  workMonths: whileBuilding(positive, 1),
  prepShare: whileBuilding(positive, 0.1),
  finishShare: whileBuilding(positive, 0.1),
  phases: list(queue, mostQueues),
  phaseT: spare(positive),
  phase: spare(oneOf('punch', 'occupancy')),
  done: whileBuilding(flag, true),
  delay: whileBuilding(amount, 0),
  delays: spare(dictionary(amount)),
  delayCause: spare(text),
  cal0: whileBuilding(whole(0, 11), 0),
  curSeason: spare(oneOf('winter', 'spring', 'summer', 'autumn')),
  warm: anew(flag, false),
  heat: anew(flag, false),
  heatAsked: spare(count),
  marketMonth: whileBuilding(amount, 0),
  stage: anew(orNull(text), null),

  area: positive,
  totalFloors: whole(1, 100),
  calcErr: whileBuilding(share, 0),
  sodBroken: anew(flag, false),
  gpRevealed: anew(flag, false),
  badSub: anew(count, 0),

  ownFunds: whileBuilding(amount, 0),
  cash: whileBuilding(amount, 0),
  debt: whileBuilding(amount, 0),
  rate: whileBuilding(between(-1, 10), 0),
  buildCost: whileBuilding(positive, 1),
  planCost: whileBuilding(amount, 0),
  planValue: whileBuilding(amount, 0),
  spent: whileBuilding(amount, 0),
  interestPaid: anew(amount, 0),
  released: whileBuilding(amount, 0),
  costs: spare(dictionary(amount)),
  debtPeak: spare(amount),
  valueMult: whileBuilding(growingFactor, 1),
  priceK: whileBuilding(between(-1, 1), 0),
  priceSum: whileBuilding(sumOfShares, 0),
  priceN: whileBuilding(count, 0),

  stats: spare(orNull(scales)),
  contrib: spare(dictionary(dictionary(amount))),
  hiddenDefects: whileBuilding(count, 0),
  foundDefects: anew(count, 0),
  fixedDefects: anew(count, 0),
  disputed: anew(count, 0),
  collisions: whileBuilding(count, 0),
  surfaced: spare(count),
  clashesCaught: spare(count),
  photos: anew(count, 0),
  qcBonus: whileBuilding(amount, 0),
  qcPower: whileBuilding(amount, 0),
  idMissing: spare(whole(0, 100)),
  gatesDone: spare(dictionary(mark)),
  fxm: anew(beginningWith(amount, noModifiers), noModifiers),
  _tm: spare(never),

  pending: spare(oneOf(null)),
  asked: spare(
    record<AskedQuestion>({
      id: text,
      q: spare(whole(0, mostQueues - 1)),
      o: spare(count),
      v: spare(oneOf('', 'ok', 'caught')),
    }),
  ),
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
  cameOut: spare(count),
  heatDecided: spare(flag),
  steelLock: spare(flag),
  gpExtraM: spare(month),
  ratingAdj: spare(amount),
  repAdj: spare(amount),
  boostUsed: spare(flag),
  _auto: spare(oneOf(null)),
  _peek: spare(never),
  log: anew(sifted(logLine), []),

  mkt: spare(amount),
  mktReady: spare(dictionary(amount)),
  rep: whileBuilding(amount, 0),

  punchOpen: spare(count),
  punchFixed: spare(count),
  punchMonths: spare(count),
  punchIdle: spare(count),
  punchLast: spare(record<NonNullable<Project['punchLast']>>({ found: count, fixed: count })),
  handoverAsked: spare(flag),

  flats: whileBuilding(orMissing(list(flat)), undefined),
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
  fcScore: spare(positive),
  fcLoss: spare(share),
  fcGain: spare(amount),
});

/** A house that is being built, or was a moment ago. */
export const project = record<Project>(houseFields((check) => check));

/** A house that people live in: most of what it once needed is only remembered. */
export const finishedHouse = record<Project>(houseFields(anew));

/**
 * Left as a plain object so that the company's history can add `rd` and `rpGain` to it.
 * `satisfies` makes the type check fail when `Release` gets a field that has no check here. `m`,
 * `who`, `profit` and `score` have no start: an entry without its score is a fault, one without
 * its floors goes on with 1.
 */
export const releaseFields = {
  m: month,
  who: text,
  dev: anew(text, ''),
  jk: anew(text, ''),
  city: anew(text, ''),
  title: anew(text, ''),
  floors: anew(count, 1),
  cls: anew(oneOf('comfort', 'business'), 'comfort'),
  months: anew(count, 0),
  profit: amount,
  revenue: anew(amount, 0),
  quality: anew(amount, 0),
  rating: anew(amount, 0),
  score: amount,
  overdue: anew(count, 0),
} satisfies Record<keyof Release, Check | Spare>;

/**
 * For a rival's history and for the `rec` of a settlement. In the history a bad release costs only
 * its own entry; in a settlement `rec` is required, so there it is a fault of the settlement.
 */
export const release = record<Release>(releaseFields);
