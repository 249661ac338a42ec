import type { Buyer } from '../../sim/records/handover.ts';
import type { Developer, Project, StageRecord } from '../../sim/records/project.ts';
import type { Slot, SoftwareEffect } from '../../sim/records/software.ts';
import type { ProductTable } from '../../sim/software/products.ts';
import type { BuildStats, PhotoFeed, SiteDoc, StageFacts } from '../../world/records/company.ts';
import type { MarketRecord } from '../../world/records/market.ts';
import type { World } from '../../world/records/world.ts';

/** Also the id of the screen's place on the page. */
export type ScreenKey = 'docs' | 'ksp' | 'phone' | 'qc' | 'idd' | 'sales';

/** Plain tool, simple app, dashboard, platform of the top vendor. */
export type Tier = 1 | 2 | 3 | 4;

/** What a product can do, by key. Whatever isn't in the set is left out of its screen. */
export type Features = ReadonlySet<string>;

/** Classes by which every screen shows a state; "n" has not begun, the empty one is no state at all. */
export type StateClass = 'good' | 'warn' | 'bad' | 'acc' | 'n' | '';

/** A month of site supervision. Twelve at most are kept; they start anew after a load. */
export interface QcMonth {
  m: number;
  found: number;
  fixed: number;
  disp: number;
}

/** A stage of the schedule. Months count from the start of the project. */
export interface ScheduleStage {
  n: string; // Russian source text: key of the recorded facts, translated when shown
  a: number;
  b: number; // planned start and end
  pa?: number;
  pb?: number; // the same as shares of the construction; missing in what comes after it
  post?: 'punch' | 'occupancy';
}

/** An as-built act, worked out afresh for every drawing. */
export interface Act {
  n: string; // its name in the current language
  stage: string; // Russian source text of the stage
  st: 'ok' | 'sign' | 'lost' | 'wait';
  m?: number;
  auto?: true; // raised by the schedule
}

/** The fields of the round that the screens read; the round fits as it is. */
interface ScreenFeeds {
  docs?: SiteDoc[];
  docSeq?: number;
  kspFact?: StageFacts;
  ph?: PhotoFeed;
  qcHist?: QcMonth[];
  stats?: BuildStats;
  world?: World;
  player?: Developer | Project;
}

export type BuyerKind = Exclude<Buyer, 'gold2'>;

export interface SalesCampaign {
  key: string;
  name: string;
  cost: number;
  pts: number;
  cd: number; // months between two runs
  ready: boolean;
  ok: boolean; // the company may run it
  need: number; // level that it still lacks, or 0
  wait: number; // months until it is ready
}

export interface SalesRecord {
  base: number; // thousands of Ŧ for a square metre
  priceK: number; // chosen step
  steps: { k: number; rv: number }[]; // each with its factor on the revenue
  score: number;
  live: boolean;
  done: boolean;
  mkt: number;
  jk?: string;
  rep: number;
  mult: number;
  mix: Record<BuyerKind, number>;
  names: Record<BuyerKind, string>;
  camps: SalesCampaign[];
}

/** All that a screen knows. Built for every drawing; a screen changes nothing in it. */
export interface ScreenContext {
  p: Project;
  G: ScreenFeeds;
  TOOLS: ProductTable;
  fx(project: Pick<Project, 'plan'>, slot: Slot): SoftwareEffect;
  feat?: Partial<Record<Slot, string[]>>; // career only, like the next
  ver?: Partial<Record<Slot, Pick<MarketRecord, 'ver' | 'hist'>>>;
  now: number; // world month; project month outside a career
  qc: { hist: QcMonth[]; stage?: string }; // stage: Russian source text
  id: { missing: number; acts?: Act[]; floors?: number }; // floors: storeys whose frame is finished
  bim: Omit<StageRecord, 'i' | 'q'> & { done: boolean; floors: number; sections: number };
  helpers?: { dec?(value: number): string; fmt?(value: number): string; dateStr?(month: number): string }; // of a project month
  ksp: { stages: ScheduleStage[]; deadline: number; live?: boolean };
  phone: { floors: number; flatsPerFloor: number }; // storeys whose frame stands, 1 at least
  sales?: SalesRecord;
  onPrice?(step: number): void;
  onCamp?(key: string): void;
  after?(host: HTMLElement): void; // run after a filter has redrawn the screen

  // The game sets none of these, nor `qc.stage`, `id.acts`, `ksp.live`: picture sheets and tests do.
  tier?: Tier;
  broken?: boolean; // the document system is down
  stage?: string; // label of the present stage, as `stageOf` writes it
}

/** A tab of the construction screen. Skin 0: locked. */
export interface TabRecord {
  id: ScreenKey;
  title: string;
  icon: string;
  skin: 0 | Tier;
  lock?: true;
}
