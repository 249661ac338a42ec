import { roundHalfUp } from '../../../src/base/numbers.ts';
import { makeRng } from '../../../src/base/random.ts';
import { resolvePending } from '../../../src/sim/decisions/engine.ts';
import { setStaffSource } from '../../../src/sim/decisions/staff.ts';
import { contractorOffers } from '../../../src/sim/project/contractors.ts';
import { assignLeftoverPlots } from '../../../src/sim/project/single-round-auction.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Plan, Plot } from '../../../src/sim/records/plan.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { punchList } from '../../../src/sim/stages.ts';
import { cityDevelopers } from '../../../src/ui/common/player-company.ts';
import { type RoundState, session } from '../../../src/ui/common/session.ts';
import { listedLots } from '../../../src/ui/hq/auction/career.ts';
import { newSingleRound } from '../../../src/ui/hq/start/single-intro.ts';
import { passMonth } from '../../../src/ui/project/build/month.ts';
import { beginBuild } from '../../../src/ui/project/build/new-build.ts';
import { ownLuck } from '../../../src/ui/project/site-data/own-project.ts';
import { officeQueueLimit } from '../../../src/world/company/office.ts';
import { playerEconomyContext } from '../../../src/world/economy/building-terms.ts';
import { newCareer } from '../../../src/world/new-career.ts';
import type { World } from '../../../src/world/records/world.ts';
import { buyPlot } from '../../../src/world/rivals/auction.ts';
import { importCareer } from '../../../src/world/saving/storage.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { playToHandover } from '../../../tools/career/play.ts';

type Wanted = Required<Pick<RoundState, 'plan' | 'gpOffers' | 'mods' | 'devs' | 'map'>>;
/** A plot is won, and its house is being planned. */
export type PlannedRound = RoundState & Wanted;
/** The house is under way or finished. */
export type BuildingRound = PlannedRound &
  Required<Pick<RoundState, 'stats' | 'qcHist' | 'docs' | 'kspFact' | 'ph' | 'streams'>> & { player: Project };

/** Where a build is stopped, with no question open. */
const moments = {
  building: ({ player }: BuildingRound, { month = 9 }: Wish) => player.month >= month,
  punchList: ({ player }: BuildingRound) => (player.punchOpen ?? 0) > 0,
  moveIn: ({ player }: BuildingRound) => player.phase === 'occupancy' && (player.occMonth ?? 0) >= 1,
  done: ({ doneAt }: BuildingRound) => typeof doneAt === 'number',
} as const;
export type Moment = keyof typeof moments | 'question';

export interface Wish {
  seed?: number;
  /** In a career: some years old, with people and software, unless it was founded today. */
  company?: 'new' | 'grown';
  queues?: number;
  /** What differs from an ordinary house as high as allowed. */
  plan?: Partial<Plan>;
  /** Of `building`: months under way, at least. */
  month?: number;
  /** Of `punchList`: defects that the house still hides when its shell is finished. Most houses have none or one. */
  defects?: number;
  /** Of `question`: which one, `({ gate }) => gate !== undefined` for example. All others before it are answered. */
  question?(decision: Decision): boolean;
  /** How the player answers on the way: the first option unless told otherwise. */
  answer?(decision: Decision): number;
}

const grownMonth = 72;
const grown = new Map<number, string>();

/** The career of a good player who has just handed over a house: another copy every time. */
function grownCareer(seed: number): World {
  const save = grown.get(seed) ?? writeCareer(playToHandover(seed, grownMonth));
  grown.set(seed, save);
  return importCareer(save);
}

/** The round as the session's own, as all screens and panels read it. */
function enter(round: RoundState): void {
  session.mode = round.mode;
  session.round = round;
  setStaffSource(() => session.round.world?.player.staff);
}

/** Products of every look, for a round without a company. */
const mixedStack = { ...defaultStack, sod: 'orvix', ksp: 'grafik', qc: 'kontur', mobile: 'kontur', handover: 'klyuch' };

const usualPlan = (wish: Wish, tools: Plan['tools'], floors: number): Plan => ({
  cls: 'comfort',
  floors,
  designer: 'mid',
  gpIndex: 1,
  phases: wish.queues ?? 1,
  order: null,
  style: 'duo',
  price: 0,
  tools: { ...tools },
  ...wish.plan,
});

/** A career that has just won a plot. The career is the session's, too. */
export function plannedCareer(wish: Wish = {}): PlannedRound {
  const { seed = 7, queues = 1, company = 'grown' } = wish;
  const world = company === 'grown' ? grownCareer(seed) : newCareer('Juniper Homes', seed);
  session.career = world;
  rebuildCatalogue(world);

  const [plot] = listedLots().sort((a, b) => b.maxFloors - a.maxFloors);
  if (!plot) throw new Error(`Nothing is for sale in the career of seed ${seed}.`);
  const player = buyPlot(world, plot, roundHalfUp(1.1 * plot.startPrice));
  // Only a large office may build so much at once.
  while (officeQueueLimit(world.player) < queues) world.player.officeLvl += 1;
  const mods = playerEconomyContext(world, plot);
  const { maxFloors = plot.maxFloors } = mods;

  const { city = '' } = plot;
  const r = makeRng(world.rs + 5);
  const round: PlannedRound = {
    ...{ mode: 'company', act: 1, world, seed: world.rs, r, map: world.cities[city]?.map ?? [plot], lots: [] },
    ...{ player, devs: cityDevelopers(city, player), mods, speed: 1, timer: null, paused: false },
    ...{ plan: usualPlan(wish, world.player.stack, Math.min(maxFloors, plot.maxFloors)) },
    ...{ gpOffers: contractorOffers(r), prepStep: 0 },
  };
  world.player.active = player;
  enter(round);
  return round;
}

/** A single round after its auction: the player has the first lot, the rivals what their characters took. */
export function plannedSingle(wish: Wish = {}): PlannedRound {
  resetCatalogue();
  const round = newSingleRound(wish.seed ?? 7);
  const { r, player, map = [], lots = [], devs = [], mods = {} } = round;
  const [plot] = lots;
  if (!r || !player || !plot) throw new Error('A single round begins with lots and a player.');
  plot.owner = player.id;
  Object.assign(player, { plot, plotPrice: roundHalfUp(1.1 * plot.startPrice) });
  assignLeftoverPlots(map, devs);
  const floors = Math.min(mods.maxFloors ?? plot.maxFloors, plot.maxFloors);
  const planned: PlannedRound = {
    ...{ ...round, map, devs, mods, act: 1, lots: [] as Plot[] },
    ...{ gpOffers: contractorOffers(r), plan: usualPlan(wish, mixedStack, floors), prepStep: 0 },
  };
  enter(planned);
  return planned;
}

/** No house takes longer. */
const longestBuild = 150;

function buildUntil(round: PlannedRound, moment: Moment, wish: Wish): BuildingRound {
  const { answer = () => 0, question = () => true, defects = 24 } = wish;
  beginBuild(round);
  round.act = 2;
  const building = round as BuildingRound;
  const { player } = building;
  for (let month = 0; month < longestBuild; month++) {
    passMonth(building);
    while (player.pending) {
      if (moment === 'question' && question(player.pending)) return building;
      resolvePending(player, ownLuck(building), answer(player.pending));
    }
    if (moment === 'punchList' && player.phase === punchList && !player.punchMonths) player.hiddenDefects = defects;
    if (moment !== 'question' && moments[moment](building, wish)) return building;
    player.handoverAsked = (player.punchMonths ?? 0) >= 2;
    if (typeof building.doneAt === 'number') break;
  }
  throw new Error(`The house was finished without "${moment}": choose another seed, or ask for less.`);
}

/** A house of the career, built by the real simulation up to the moment. The round is the session's. */
export const careerRound = (moment: Moment, wish: Wish = {}): BuildingRound =>
  buildUntil(plannedCareer(wish), moment, wish);

/** The same in a single round, with three rivals next door. */
export const singleRound = (moment: Moment, wish: Wish = {}): BuildingRound =>
  buildUntil(plannedSingle(wish), moment, wish);
