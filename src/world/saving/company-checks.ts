/*
 * Builds the checks that a saved company and its rivals have to pass, out of small checks for
 * single values. A check answers undefined where the value fits, and anything else is a fault. The
 * smaller records here go into `rival` and `company`, which other modules use, while plots, plans
 * and houses come from house-checks.ts. Everything is put together while the module loads, so a
 * record has to stand above the ones that use it. How a field is wrapped decides whether a fault
 * there costs the field, an entry or more.
 */
import { projectScales } from '../../sim/project-scales.ts';
import type {
  ActiveSnapshot,
  BuildStats,
  ChatMessage,
  Company,
  GigOffer,
  Goal,
  PhotoFeed,
  PhotoItem,
  ProgressSnapshot,
  Settlement,
  SiteDoc,
  StaffMember,
  Tail,
} from '../records/company.ts';
import type { Rival } from '../records/rival.ts';
import { rivalArchetypes } from '../rivals/archetypes.ts';
import { gigTable } from '../side-contracts.ts';
import { gameConstants } from '../tables/economy.ts';
import {
  amount,
  anew,
  between,
  count,
  dictionary,
  flag,
  isRecord,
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
import {
  city,
  dept,
  developer,
  offer,
  plan,
  plotReference,
  project,
  release,
  releaseFields,
  scales,
  stack,
} from './house-checks.ts';

/**
 * One range for both sides, but with different starts: a rival goes on with 40, the company with
 * `gameConstants.startRep`.
 */
const reputation = between(0, 100);
const rivalsReputation = 40;

/**
 * Only `id`, `name` and `dept` are required. `normalizeMember` fills in skills, speed, perks and
 * `busy` where they are missing, and works out `lvl` anew. `trained` is either false or a text,
 * hence its own check.
 */
const member = record<StaffMember>({
  id: text,
  name: text,
  dept,
  lvl: spare(whole(1, 5)),
  st: spare(scales),
  spd: spare(positive),
  perks: spare(sifted(text)),
  star: spare(flag),
  trained: spare((value) => (value === false ? undefined : text(value))),
  busy: spare(count),
  payRaise: spare(positive),
  tried: spare(month),
});

/**
 * A house in `active` that doesn't fit gives way to null, so that a rival's fault doesn't end the
 * player's career. `next` holds a reference to its plot, not the plot.
 */
export const rival = record<Rival>({
  id: text,
  ai: keyOf(rivalArchetypes),
  name: text,
  full: anew(text, ''),
  cash: amount,
  rep: anew(reputation, rivalsReputation),
  active: anew(orNull(project), null),
  history: anew(sifted(release), []),
  out: anew(flag, false),
  stars: spare(sifted(member)),
  idle: spare(month),
  next: spare(orNull(record<{ plot: unknown; price: number }>({ plot: plotReference, price: amount }))),
});

const tail = record<Tail>({
  jk: text,
  left: amount,
  total: amount,
  per: positive,
  months: count,
  disc: share,
  discSaid: spare(flag),
});

/**
 * Stricter than the entries of `gigs` in `company`, where `k` may be any text: this offer is
 * running, and its `k` has to be in `gigTable`. In `text,` the field has the same name as its
 * check.
 */
const gigOffer = record<GigOffer>({
  k: keyOf(gigTable),
  city,
  mult: positive,
  name: text,
  dept,
  stat: keyOf(projectScales),
  months: whole(1, 12),
  base: amount,
  rp: amount,
  text,
  q: share,
  pay: amount,
  chance: share,
  can: flag,
  why: text,
});

/**
 * An entry of `repParts` is a pair of a text and an amount. The `??` goes on to the amount only
 * where the text fits; `||` would also pass over a fault that is told as ''.
 */
const settlement = record<Settlement>({
  rec: release,
  rd: amount,
  rpGain: amount,
  repParts: list((value) => (Array.isArray(value) ? (text(value[0]) ?? amount(value[1])) : '')),
  soft: flag,
  tail: amount,
  tailMonths: count,
  cashNow: amount,
  earlier: amount,
  repaid: amount,
  goal: record<Goal>({ kind: oneOf('time', 'record', 'score', 'clean'), target: amount, text }),
  goalOk: flag,
});

const progress = record<ProgressSnapshot>({
  lv: count,
  m: month,
  cash: amount,
  profit: amount,
  revenue: spare(amount),
  houses: count,
  score: amount,
  staff: count,
  staffLv: amount,
  rep: amount,
  office: count,
  rank: count,
  of: count,
  leader: text,
  leaderCash: amount,
  rivalLv: amount,
});

// What the construction screen keeps of a running house

const counter = anew(count, 0);

/**
 * Each number has its own start: where only `fixed` is missing, it becomes 0 and the other two
 * stay.
 */
const buildStats = record<BuildStats>({
  fixed: counter,
  // Below 0 in older careers, where an inspection had repaired more than was found.
  disputed: anew(whole(-100_000, 100_000), 0),
  hiddenNew: counter,
});

const siteDocument = record<SiteDoc>({
  id: count,
  name: text,
  st: oneOf('up', 'review', 'rem', 'ok', 'lost'),
  m0: month,
  age: amount,
  approvedAge: spare(amount),
});

const photo = record<PhotoItem>({
  id: count,
  d: text,
  fl: amount,
  kv: amount,
  sec: amount,
  m: month,
  st: oneOf('open', 'disp', 'done'),
  video: flag,
  seed: amount,
  x: amount,
  y: amount,
});

/**
 * Month and day are checked apart from each other, so day 31 in month 2 passes.
 */
const chatMessage = record<ChatMessage>({
  who: oneOf('me', 'gp', 'tech', 'sys'),
  text,
  name: spare(text),
  time: spare(text),
  photo: spare(
    record<NonNullable<ChatMessage['photo']>>({
      seed: amount,
      kind: text,
      month: spare(whole(1, 12)),
      day: spare(whole(1, 31)),
    }),
  ),
});

const photoFeed = record<PhotoFeed>({
  items: sifted(photo),
  chat: sifted(chatMessage),
  found: count,
  seq: count,
  recent: sifted(text),
  offline: spare(flag),
  r: spare(never),
});

/**
 * Only `act` is required. The offers come as exactly three or not at all, which matches `gpIndex`
 * in a plan, from 0 to 2.
 */
const snapshot = record<ActiveSnapshot>({
  plan: spare(plan),
  gpOffers: spare(list(offer, 3, 3)),
  act: whole(1, 3),
  prepStep: spare(count),
  stats: spare(buildStats),
  docs: spare(sifted(siteDocument)),
  docSeq: spare(count),
  kspFact: spare(dictionary(record<{ a?: number; b?: number }>({ a: spare(month), b: spare(month) }))),
  ph: spare(photoFeed),
  speed: spare(oneOf(1, 2, 4)),
});

/**
 * `workMonths` tells a house under construction from a developer who has only a plot: with it the
 * value has to pass `project`, without it the shorter `developer`.
 */
const isStarted = (value: unknown) => isRecord(value) && value.workMonths !== undefined;

/**
 * Unlike a rival's, the player's `active` has no start to fall back on: it may be missing or null,
 * but a damaged house is a fault of the company. `regsFrom` keeps null apart from missing, because
 * `normalizeCareer` sets only a missing one. `office` takes any values, as `updateCompany` asks
 * only whether they are truthy.
 */
export const company = record<Company>({
  id: oneOf('p'),
  company: text,
  cash: amount,
  rep: anew(reputation, gameConstants.startRep),
  rp: anew(between(0, 1e6), 0),
  skills: anew(dictionary(month), {}),
  officeLvl: spare(whole(1, 7)),
  items: spare(dictionary(whole(1, 3))),
  office: spare(dictionary(() => undefined)),
  staff: spare(sifted(member)),
  cands: spare(sifted(member)),
  wageIndex: spare(positive),
  idleCost: spare(amount),
  stack: spare(stack),
  owned: spare(dictionary(mark)),
  migratedAt: spare(dictionary(month)),
  active: orMissing(orNull((value) => (isStarted(value) ? project(value) : developer(value)))),
  activeG: spare(orNull(snapshot)),
  result: spare(orNull(settlement)),
  history: anew(
    sifted(record<Company['history'][number]>({ ...releaseFields, rd: anew(amount, 0), rpGain: anew(amount, 0) })),
    [],
  ),
  tails: spare(sifted(tail)),
  tailCash: spare(amount),
  regsFrom: spare(orNull(month)),
  goalsDone: spare(count),
  gigs: spare(sifted(record<{ k: string; city: string; mult: number }>({ k: text, city, mult: positive }))),
  gigsAt: spare(count),
  gigRun: spare(orNull(record<{ o: GigOffer; m: number }>({ o: gigOffer, m: count }))),
  gigsDone: spare(count),
  gigEarned: spare(amount),
  rescued: spare(flag),
  rescueDebt: spare(amount),
  bankrupt: anew(flag, false),
  over: anew(flag, false),
  lostBids: spare(count),
  lvlLog: spare(sifted(progress)),
  softHelp: spare(flag),
});
