import type { AskedQuestion, Decision, OptionKind, TrickTerms } from './decision.ts';
import type { Buyer, Flat, OccDay, OccLog } from './handover.ts';
import type { Offer, Plan, Plot } from './plan.ts';

// The names here are those of saved careers, so none can change. A new field also gets a line in
// `world/saving/house-checks.ts`, where `anew` says how it starts in an older career. A field that has had its day
// leaves both places, and its name is not used again: older files still hold it.

export type Scale = 'q' | 'p' | 'c' | 't' | 'd'; // quality, looks, comfort, technology, documentation; always in this order
export type Scales = Record<Scale, number>;
export type Dept = 'pm' | 'design' | 'qc' | 'pto' | 'sales' | 'legal' | 'fin';
export type Season = 'winter' | 'spring' | 'summer' | 'autumn';

export interface Developer {
  id: string; // "p" is the player
  name: string;
  plot: Plot | null;
  plotPrice: number;
  enoughBid?: number; // would have won the plot, too; missing in older careers
  ai?: object; // a rival's character (`Archetype`, known to the world only); never saved
  gotLeftover?: boolean; // got a plot that nobody wanted
  jk?: string; // name of the complex; career only, like the next
  started?: number; // world month in which the plot was taken up
}

/** Saved. */
export interface Queue {
  spot: 'water' | 'park' | 'corner' | 'yard' | 'road';
  slot: number; // place on the plot
  s: number; // progress at which it starts
  len: number; // its share of the whole progress
  rel: number; // month in which it went into service, 0 before
}

/** Saved; `st` is the staff member's own record. */
export interface TeamEntry {
  id?: string; // missing in a standard team
  dept: Dept;
  st: Scales;
  spd: number;
  busy?: number; // away on a course until this project month
  mul?: Partial<Scales>; // from perks
}

/** Saved. */
export interface LogLine {
  m: number;
  text: string;
  rd?: 1; // read
}

/** The developer record after `createProject`. Saved, but for the fields marked otherwise. */
export interface Project extends Developer {
  plan: Plan;
  gp: Offer;
  _wm?: number; // rival: world month in which it was last advanced
  first: boolean;
  team: TeamEntry[];
  focus: string;

  // time
  month: number;
  progress: number; // 0..1; stands at 0.9999 or more once `phase` is set
  workMonths: number;
  prepShare: number;
  finishShare: number; // shares of workMonths
  phases: Queue[]; // in order of building
  phaseT: number; // length of all queues, one queue = 1
  phase?: 'punch' | 'occupancy'; // missing while the shell is built
  done: boolean;
  delay: number; // months still to lose; negative: gained
  delays: Record<string, number>; // gp supply weather gsn collisions legal approve permits situations id fines sanctions regs
  delayCause?: string; // of the latest delay: a key of `delays`
  cal0: number; // calendar month 0..11 of the start
  curSeason?: Season;
  warm: boolean;
  heat: boolean; // concrete is heated this winter
  heatAsked?: number; // number of the winter, may be 0
  marketMonth: number;
  stage: string | null; // last label written to the log; the present one comes from `stageOf`

  // house
  area: number; // m²
  totalFloors: number;
  calcErr: number;
  sodBroken: boolean;
  gpRevealed: boolean;
  badSub: number; // months left with a bad subcontractor

  // money
  ownFunds: number;
  cash: number;
  debt: number;
  debtPeak?: number; // the most that was ever owed; missing in older careers
  rate: number;
  buildCost: number;
  planCost: number;
  planValue: number;
  spent: number;
  interestPaid: number;
  released: number; // escrow money so far
  costs: Record<string, number>; // plot design tools regs staff interest construction winterHeat collisions fixEarly gsnFix id
  // courts other steel contractor situations fines sanctions trickGain gates fixLate penalty mkt
  valueMult: number;
  priceK: number; // price step now
  priceSum: number;
  priceN: number; // for its average

  // quality
  stats: Scales | null; // null only in careers older than the scales
  contrib?: Record<string, Partial<Scales>>; // by staff id, since the office last showed it
  hiddenDefects: number;
  foundDefects: number;
  fixedDefects: number;
  disputed: number;
  collisions: number; // left in the drawings
  surfaced?: number; // collisions that came up on site
  clashesCaught?: number; // and those that software found before; missing in older careers
  photos: number;
  qcBonus: number;
  qcPower: number;
  idMissing?: number; // months of missing acts, drawn in the first month
  gatesDone: Record<string, true>;
  fxm: {
    defect: number;
    delay: number;
    punchFix: number;
    claim: number;
    event: number;
    id: number;
    legal: number;
    staff: number;
  };
  _tm?: Scales | null; // never saved: what software and design do to the scales

  // decisions
  pending: Decision | null; // written as null
  asked?: AskedQuestion; // only in a saved house: what `pending` is made of
  lastEv?: string;
  lastPop?: number; // month of the last question; missing counts as -99
  fuQ?: { at: number; id: string; o: number; v: '' | 'ok' | 'caught' }[]; // what will come back
  sitSeen?: Record<string, true>;
  sits?: { m: number; id: string; kind: OptionKind }[];
  tricks?: number;
  caught?: number;
  cameOut?: number; // tricks that were found out without being caught
  heatDecided?: boolean;
  steelLock?: boolean;
  gpExtraM?: number; // month of the last extra demand
  ratingAdj?: number;
  repAdj?: number;
  boostUsed?: boolean;
  _auto?: { text: string; who: string; from: number }[] | null; // empty between months
  _peek?: TrickTerms[]; // only on the copy that a preview works on: tricks are noted, not played
  log: LogLine[];

  // sales
  mkt: number; // marketing points
  mktReady?: Record<string, number>; // campaign: first month in which it may run again
  rep: number;

  // punch list
  punchOpen?: number;
  punchFixed?: number;
  punchMonths?: number;
  punchIdle?: number;
  punchLast?: { found: number; fixed: number };
  handoverAsked?: boolean;

  // move-in
  flats?: Flat[]; // number of a flat = place + 1
  occMonth?: number;
  occLog?: OccLog[];
  occDay?: OccDay[];
  viewings?: number[]; // one for each move-in month
  buyerCount?: Record<Buyer, number>;
  flood: number;

  // last reckoning
  lateDefects?: number;
  claims?: number;
  courts?: number;
  score?: number; // 1..10
  quality?: number; // 0..1
  overdue?: number; // whole months
  value?: number;
  profit?: number;
  priceKEff?: number; // average price step
  priceRev?: number; // factor on the value that follows from it

  // written by the construction screen
  seenLog?: number; // log lines that already have labels
  fcK?: number; // 1..1.6, stretches the forecast
  fcScore?: number; // score that trial runs came to; missing in older careers
  fcLoss?: number; // and the share of its value that defects then took; likewise
  fcGain?: number; // and what they earned beyond the first forecast; likewise
}

/** What is being built now. Made afresh by `stageOf` and `stageShares`. */
export interface StageRecord {
  pit: number;
  found: number;
  frame: number;
  walls: number;
  facade: number;
  land: number; // 0..1
  i: number; // 0 pit, 1 foundation, 2 frame, 3 walls, 4 facade, 5 landscaping, 6 finished
  stage?: string; // label
  q?: number; // queue shown, only in a house of several queues that is not done
}

/** How a house of N queues is laid out; order and factors of the queues. Made afresh. */
export interface QueueLayout {
  spots: string[];
  order: number[];
  N: number;
  ws: number[];
  phaseT: number;
  spotAvg: number;
}

/** 15th, 50th and 85th percentile of months and profits; of the rest the median. */
export interface RiskForecast {
  m: [number, number, number];
  p: [number, number, number];
  score: number;
  loan: number; // the most that is ever owed
}
