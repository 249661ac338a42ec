import type { Markup } from '../../base/markup.ts';
import type { Rng } from '../../base/random.ts';
import type { CitySize, Offer, Plan, Plot } from '../../sim/records/plan.ts';
import type { Developer, Project } from '../../sim/records/project.ts';
import type { QcMonth } from '../../software/kit/context.ts';
import type { EconomyContext } from '../../world/economy/building-terms.ts';
import type { BuildStats, PhotoFeed, Settlement, SiteDoc, StageFacts } from '../../world/records/company.ts';
import type { Review } from '../../world/records/news.ts';
import type { World } from '../../world/records/world.ts';

/** The speeds that the player can choose; fast-forward has its own. */
export const speeds = [1, 2, 4] as const;
export type Speed = (typeof speeds)[number];

export type Mode = 'home' | 'company' | 'single';
/** None under way, auction, preparation, construction, result. */
export type Act = -1 | 0 | 1 | 2 | 3;
export type HqSection = 'map' | 'staff' | 'office' | 'skills' | 'soft' | 'regs' | 'rating';

export interface GameController {
  destroy(): void;
  /** Whether its result is about to be reported. */
  isOver?(): boolean;
  stop?(): void;
}

/**
 * What the player is doing right now. A screen that begins something new replaces the whole record.
 * Never saved as such: what has to last is folded into the company's `active` and `activeG`.
 */
export interface RoundState {
  mode: Mode;
  screen?(): void; // draws the present screen again
  act?: Act;
  seed?: number;
  r?: Rng;
  world?: World; // career only
  map?: Plot[];
  lots?: Plot[];
  lotIdx?: number;
  lastBids?: Markup; // what everybody offered for the last lot
  player?: Developer | Project;
  devs?: (Developer | Project)[]; // the player first
  mods?: EconomyContext;
  plan?: Plan;
  gpOffers?: Offer[];
  prepStep?: 0 | 2 | 3 | 4;
  style?: string; // this and the next: map of the home screen
  size?: CitySize;
  slide?: number; // this and the next: founding a company
  cname?: string;

  speed?: Speed | 8; // 8 only in fast-forward
  paused?: boolean;
  ff?: boolean;
  ffBack?: number | null;
  timer?: ReturnType<typeof setInterval> | null; // the missing key means: this round has no clock
  doneAt?: number | null; // month in which the build ended; no clock from then on
  lastMonth?: number;
  lastDelta?: number;
  stats?: BuildStats;
  qcHist?: QcMonth[];
  docs?: SiteDoc[];
  docSeq?: number;
  docR?: Rng;
  kspFact?: StageFacts;
  ph?: PhotoFeed;
  streams?: Record<string, Rng>; // by developer id
  mg?: GameController | null;
  ofv?: 'room' | 'staff';
  arrangement?: 'usual' | 'low' | 'compact'; // of the construction screen, when it was last drawn
  overlaySection?: HqSection | null; // headquarters section open over the building site

  applied?: boolean; // settled into the career: never settle twice
  settlement?: Settlement;
  result?: { place?: number; rating?: number; reviews?: Review[]; careerPlace?: number };
}

/** What the headquarters remember of a company from one round to the next. Never saved. */
interface HeadquartersMemory {
  /** The section last shown, and the city on its map. */
  currentSection: HqSection;
  currentCity: string;
  /** On small windows: whether all figures of the summary are shown. */
  summaryOpen: boolean;
  /** Chosen sub-tab, by strip. */
  subTabChoice: Record<string, string>;
  /** Level of the office that the player looks at without owning it; 0 for the own one. */
  previewLevel: number;
}

interface Session {
  mode: Mode;
  round: RoundState;
  /** The career in memory; none before a company is founded or loaded. */
  career?: World;
  /** The round last left in each mode. */
  modeStash: Partial<Record<Mode, RoundState>>;
  headquarters: HeadquartersMemory;
  tourOpen: boolean;
  supportOpen: boolean;
}

const openingMemory = (): HeadquartersMemory => ({
  currentSection: 'map',
  currentCity: 'novo',
  summaryOpen: false,
  subTabChoice: {},
  previewLevel: 0,
});

/** The one place where the page remembers what it shows. */
export const session: Session = {
  mode: 'company',
  round: { mode: 'company' },
  modeStash: {},
  headquarters: openingMemory(),
  tourOpen: false,
  supportOpen: false,
};

/** Puts a company in place of the present one, or none. What the page remembers of the old one goes with it. */
export function changeCompany(career?: World): void {
  session.career = career;
  session.headquarters = openingMemory();
  session.modeStash.company = undefined;
}

/** Time stands still while the game is paused and while a tip or the support prompt is on screen. */
export const clockBlocked = (): boolean => Boolean(session.round.paused) || session.tourOpen || session.supportOpen;

/** Ends what runs by itself in the present round: its clock and its mini-game. */
export function stopRound(): void {
  const { round } = session;
  if (round.timer) {
    clearInterval(round.timer);
    round.timer = null;
  }
  if (round.mg) {
    round.mg.destroy();
    round.mg = null;
  }
}

export function redrawScreen(): void {
  session.round.screen?.();
}
