import type { Rng } from '../../base/random.ts';
import type { Offer, Plan } from '../../sim/records/plan.ts';
import type { Dept, Developer, Project, Scale, Scales } from '../../sim/records/project.ts';
import type { Slot, Stack } from '../../sim/records/software.ts';
import type { Release } from './news.ts';

/** The player's company. Saved. */
export interface Company {
  id: 'p';
  company: string; // typed name
  cash: number;
  rep: number; // 0..100
  rp: number; // research points, one decimal
  skills: Record<string, number>; // skill to month learned
  officeLvl: number; // 1..7
  items: Record<string, number>; // facility to level 1..3, in order of buying
  office: Record<string, unknown>; // older careers only
  staff: StaffMember[];
  cands: StaffMember[]; // six at most
  wageIndex?: number;
  idleCost?: number;
  stack: Stack;
  owned: Record<string, true>; // "slot:key"
  migratedAt?: Partial<Record<Slot, number>>; // month of the last switch
  active?: Developer | Project | null; // a bare developer with its plot until the build starts: test `workMonths`
  activeG?: ActiveSnapshot | null;
  result?: Settlement | null; // of the last house, until the player has left its result
  history: (Release & { rd: number; rpGain: number })[];
  tails: Tail[];
  tailCash?: number; // came in while a house was being built
  regsFrom?: number | null; // month from which norms apply; null in a new career
  goalsDone?: number;
  gigs?: { k: string; city: string; mult: number }[];
  gigsAt?: number; // houses x 1000 + gigsDone when they were drawn
  gigRun?: { o: GigOffer; m: number } | null;
  gigsDone?: number;
  gigEarned?: number;
  rescued?: boolean;
  rescueDebt?: number;
  bankrupt: boolean;
  over: boolean;
  lostBids?: number;
  lvlLog?: ProgressSnapshot[];
  softHelp?: boolean; // the software guide was shown
}

/** Saved: staff, candidates, rivals' stars. */
export interface StaffMember {
  id: string;
  name: string;
  dept: Dept;
  lvl: number; // 1..5, follows from the skills
  st: Scales; // 3..100
  spd: number; // 0.9..1.35
  perks: string[]; // two at most
  star?: boolean;
  trained?: string | false; // course since the last house
  busy: number; // first months of the next project spent on it
  payRaise?: number; // 1
  tried?: number; // a rival's star: month of the last attempt
}

/** Saved: flats still to sell after the end of a house. */
export interface Tail {
  jk: string;
  left: number;
  total: number;
  per: number;
  months: number;
  disc: number;
  discSaid?: boolean;
}

/** What a finished house has brought the company. Saved until the player has seen it. */
export interface Settlement {
  rec: Release;
  rd: number;
  rpGain: number;
  repParts: [label: string, points: number][];
  soft: boolean; // first house: bad marks at half
  tail: number;
  tailMonths: number;
  cashNow: number;
  earlier: number; // came in meanwhile for flats of earlier houses
  repaid: number; // of the loan that saved the company
  goal: Goal;
  goalOk: boolean;
}

/** What the board expects of a house. Made afresh. */
export interface Goal {
  kind: 'time' | 'record' | 'score' | 'clean';
  target: number;
  text: string;
}

/** Saved: the company when it reached a level. */
export interface ProgressSnapshot {
  lv: number;
  m: number;
  cash: number;
  profit: number;
  revenue?: number;
  houses: number;
  score: number;
  staff: number;
  staffLv: number;
  rep: number;
  office: number;
  rank: number;
  of: number;
  leader: string;
  leaderCash: number;
  rivalLv: number;
}

/** What a side contract asks for, and what it brings. */
export interface Gig {
  name: string;
  /** Who does the work, and the scale on which it shows. */
  dept: Dept;
  stat: Scale;
  months: number;
  /** Millions a month, before the company's own costs. */
  base: number;
  /** Research points, when the customer is content. */
  rp: number;
  text: string;
}

/** Side contract as offered; saved while it runs. */
export interface GigOffer extends Gig {
  k: string;
  city: string;
  mult: number;
  q: number;
  pay: number;
  chance: number;
  can: boolean;
  why: string;
}

/** Saved. Everything else of the round starts anew after a load. */
export interface ActiveSnapshot {
  plan?: Plan; // this and the next are missing until the preparation was first shown
  gpOffers?: Offer[];
  act: number; // 1 preparation, 2 construction, 3 result
  prepStep?: number;
  stats?: BuildStats;
  docs?: SiteDoc[];
  docSeq?: number;
  kspFact?: StageFacts;
  ph?: Omit<PhotoFeed, 'r' | 'offline'>;
  speed?: number; // the speed before fast-forward, never 8
}

export interface BuildStats {
  fixed: number;
  disputed: number;
  hiddenNew: number;
}

export interface SiteDoc {
  id: number;
  name: string;
  st: 'up' | 'review' | 'rem' | 'ok' | 'lost';
  m0: number; // month it came in
  age: number; // months on its way
  approvedAge?: number;
}

export type StageFacts = Record<string, { a?: number; b?: number }>; // stage (Russian source text) to first and last month
export interface PhotoFeed {
  items: PhotoItem[]; // 30 at most
  chat: ChatMessage[]; // 40 at most
  found: number; // defects known last month
  seq: number;
  recent: string[]; // scenes and lines lately used, 60 at most
  offline?: boolean; // no signal before the foundation stands
  r?: Rng; // never saved
}

export interface PhotoItem {
  id: number;
  d: string; // name of the defect (Russian source text)
  fl: number;
  kv: number;
  sec: number; // floor, flat, section
  m: number;
  st: 'open' | 'disp' | 'done';
  video: boolean;
  seed: number; // 0..999999
  x: number;
  y: number; // the marked spot, 0..1
}

export interface ChatMessage {
  who: 'me' | 'gp' | 'tech' | 'sys';
  text: string;
  name?: string; // supervisors only
  time?: string;
  photo?: { seed: number; kind: string; month?: number; day?: number }; // month of the year, 1 to 12
}

export interface TeamPower {
  power: Record<Dept, number>;
  perk: Partial<Record<'qcOwn' | 'delay' | 'months' | 'build' | 'legal' | 'mkt' | 'event' | 'xp', number>>;
  delay: number;
  months: number;
  collision: number;
  id: number;
  mkt: number;
  claim: number; // factors
  ownBim: boolean;
  qcBonus: number;
  punch: number;
  value: number;
  legal: number;
  qcOwn: number;
  build: number;
  event: number;
  rate: number; // added
}

export interface LevelProgress {
  lv: number;
  xp: number;
  cur: number;
  next: number;
  pct: number;
  parts: { houses: number; staff: number; skills: number; gigs: number; total: number };
}
