import { roundHalfUp } from '../../base/numbers.ts';
import { type Rng, shuffle } from '../../base/random.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { monthStep } from '../../sim/month/step.ts';
import { contractorOffers } from '../../sim/project/contractors.ts';
import { createProject, newDeveloper } from '../../sim/project/create.ts';
import { queueSides } from '../../sim/project/queues.ts';
import type { Plan, Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Stack } from '../../sim/records/software.ts';
import { plotSides } from '../../sim/rules.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import { softwareSlots } from '../../sim/software/products.ts';
import { rivalEconomyContext } from '../economy/contexts.ts';
import { listedPlots } from '../economy/land.ts';
import { rivalDealNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import { companyName, formatNumber } from '../news/wording.ts';
import type { ReviewMaker } from '../records/news.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { recordRelease } from '../releases/house-rating.ts';
import { isAvailable } from '../software-market/catalogue.ts';
import { cityName } from '../tables/cities.ts';
import { gameConstants } from '../tables/economy.ts';
import { type Character, houseNameStems, rivalPhasePlan } from '../tables/rivals.ts';
import { archetypeOf } from './archetypes.ts';
import { goBankrupt } from './bankruptcy.ts';
import { affordableBid } from './bids.ts';

/** What a company keeps of a house's profit. Losses it bears in full. */
const rivalProfitShare = 0.35;

/** Months without a house after which a company looks for a plot outside the auctions. */
const patience = 2;
const searchChance = 0.5;

/** A month of a rival: it builds, hands over, fails or finds a new plot. */
export function rivalMonth(world: World, rival: Rival, rng: Rng, onRelease?: ReviewMaker): void {
  if (rival.out) return;
  advanceProject(world, rival, rng);
  if (rival.active?.done) settleHouse(world, rival, rng, onRelease);
  if (!rival.active) takeUpQueuedPlot(world, rival, rng);
  if (!rival.active && !rival.out) lookForPlot(world, rival, rng);
}

/** The construction screen moves the houses that it shows itself, and marks them with the month to come. */
function advanceProject({ month }: World, rival: Rival, rng: Rng): void {
  const { active } = rival;
  if (!active || active.done || active._wm === month) return;
  const { choose } = archetypeOf(rival);
  monthStep(active, rng, (project, decision) => choose(project, decision, rng));
  active._wm = month;
}

/** A finished house goes to its owners, its profit or loss to the company, which may not survive it. */
export function settleHouse(world: World, rival: Rival, rng: Rng, onRelease?: ReviewMaker): void {
  const house = rival.active as Project;
  const profit = house.profit ?? 0;
  rival.cash = roundHalfUp(rival.cash + profit * (profit > 0 ? rivalProfitShare : 1));
  const release = recordRelease(world, rival, house);
  rival.history.push(release);
  rival.active = null;
  rival.idle = 0;

  const review = onRelease?.(house, rng);
  const { city, jk, score } = release;
  const text = translate('{0} сдал {1} (г. {2}): {3}/10, прибыль {4} млн Ŧ, {5} мес.{6}', [
    translate('Девелопер {0}', [companyName(rival.name)]),
    jk,
    cityName(city),
    formatNumber(score, 1),
    formatInt(release.profit),
    house.month,
    review ? translate(' «{0}» ({1}★)', [review.text, review.stars]) : '',
  ]);
  postNews(world, 'release', text, { city, score, minor: true, who: rival.name });

  if (rival.cash < gameConstants.bankrupt) goBankrupt(world, rival, rng, jk);
}

/** Starts on the plot that was won while another house was being built. A bankrupt company gives it back. */
function takeUpQueuedPlot(world: World, rival: Rival, rng: Rng): void {
  const { next } = rival;
  if (!next) return;
  rival.next = null;
  if (rival.out) {
    next.plot.owner = null;
    next.plot.listed = true;
    return;
  }
  rivalStartProject(world, rival, next.plot, next.price, rng);
}

function lookForPlot(world: World, rival: Rival, rng: Rng): void {
  rival.idle = (rival.idle ?? 0) + 1;
  if (rival.idle < patience || rng() >= searchChance) return;
  // Every plot is offered, and so every rule draws, before one is chosen.
  const offers = listedPlots(world).flatMap((plot) => {
    const price = affordableBid(rival, plot, rng);
    return price === null ? [] : [{ plot, price }];
  });
  if (offers.length === 0) return;
  const { plot, price } = rng.pick(offers);
  rivalStartProject(world, rival, plot, price, rng);
}

/** The name of the next residential complex, whoever builds it. The second round of names is numbered from 2. */
export function nextHouseName(world: World): string {
  const round = 1 + Math.floor(world.jk / houseNameStems.length);
  const stem = translate(houseNameStems[world.jk % houseNameStems.length] as string);
  world.jk += 1;
  return round === 1 ? translate('ЖК «{0}»', [stem]) : translate('ЖК «{0} {1}»', [stem, round]);
}

/** What of the wished software can be had today; the free products stand in for the rest. */
export const availableTools = (world: World, tools: Stack): Stack =>
  Object.fromEntries(
    softwareSlots.map((slot) => [slot, isAvailable(world, slot, tools[slot]) ? tools[slot] : defaultStack[slot]]),
  ) as Stack;

/** Queues take experience and money. */
const queuesFromMonth = 18;
const queuesFromCash = 900;

function planQueues({ month }: World, { ai, cash }: Rival, plot: Plot, rng: Rng): Pick<Plan, 'phases' | 'order'> {
  const habit = rivalPhasePlan[ai as Character];
  if (!habit || month < queuesFromMonth || cash < queuesFromCash) return {};
  const phases = rng.int(1, habit.queues);
  const sides = queueSides(plot, phases).map((side, place) => ({ place, ...plotSides[side] }));
  if (habit.order === 'any') shuffle(sides, rng);
  if (habit.order === 'fast') sides.sort((a, b) => a.work - b.work);
  if (habit.order === 'value') sides.sort((a, b) => b.mult - a.mult);
  return { phases, order: sides.map(({ place }) => place) };
}

/** The rival takes the plot and begins to build. "beat": it has just outbid the player. */
export function rivalStartProject(
  world: World,
  rival: Rival,
  plot: Plot,
  price: number,
  rng: Rng,
  reason?: 'beat',
): Project {
  const ai = archetypeOf(rival);
  const jk = nextHouseName(world);
  const developer = { ...newDeveloper(rival.id, rival.name), ai, plot, plotPrice: price, jk, started: world.month };
  plot.owner = rival.id;
  plot.listed = false;

  const wish = ai.plan(plot, rng);
  const tools = availableTools(world, wish.tools);
  const plan = { ...wish, tools, ...planQueues(world, rival, plot, rng) };
  const terms = rivalEconomyContext(world, rival, tools, plot);
  const project = createProject(developer, plan, contractorOffers(rng), terms);
  rival.active = project;
  // The plot is paid from the project's money and comes back with its profit.
  announceStart(world, rival, project, reason);
  return project;
}

function announceStart(world: World, rival: Rival, project: Project, reason?: 'beat'): void {
  const { plot, plotPrice: price, phases } = project;
  const { city = '', title = '' } = plot ?? {};
  const jk = project.jk ?? '';
  if (reason) {
    const { text, ...article } = rivalDealNews(world, rival, title, cityName(city), price, jk, reason, phases.length);
    postNews(world, 'rival', text, { ...article, city, tone: 'bad' });
    return;
  }
  const queues = phases.length > 1 ? translate(', очередей: {0}', [phases.length]) : '';
  const values = [rival.name, jk, cityName(city), formatInt(price), queues];
  const text = translate('{0}: {1} в г. {2}, участок за {3} млн Ŧ{4}', values);
  postNews(world, 'rival', text, { city, minor: true, price, who: rival.name });
}
