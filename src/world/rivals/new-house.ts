/*
 * Gives a rival its next house, whether the plot was won at auction, kept waiting until the last
 * house was finished, or found outside the auctions. The wish of the archetype is fitted to the
 * software that can be had and may be split into queues; from it, the developer, the contractors
 * and the terms comes the project that goes into `rival.active`, and then the news is posted.
 * Every draw comes from the one `rng` handed in, so moving a step that draws changes what follows.
 */
import { type Rng, shuffle } from '../../base/random.ts';
import { formatInt } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { contractorOffers } from '../../sim/project/contractors.ts';
import { createProject, newDeveloper } from '../../sim/project/create.ts';
import { queueSides } from '../../sim/project/queues.ts';
import type { Plan, Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Stack } from '../../sim/records/software.ts';
import { plotSides } from '../../sim/rules.ts';
import { defaultStack } from '../../sim/software/catalogue.ts';
import { softwareSlots } from '../../sim/software/products.ts';
import { rivalEconomyContext } from '../economy/building-terms.ts';
import { nextHouseName } from '../house-names.ts';
import { rivalDealNews } from '../news/company-articles.ts';
import { postNews } from '../news/sink.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { isAvailable } from '../software-market/catalogue.ts';
import { cityName } from '../tables/cities.ts';
import { rivalPhasePlan } from '../tables/rivals.ts';
import { archetypeOf } from './archetypes.ts';

/** What of the wished software can be had today; the free products stand in for the rest. */
export const availableTools = (world: World, tools: Stack): Stack =>
  Object.fromEntries(
    softwareSlots.map((slot) => [slot, isAvailable(world, slot, tools[slot]) ? tools[slot] : defaultStack[slot]]),
  ) as Stack;

/** Queues take experience and money. */
const queuesFromMonth = 18;
const queuesFromCash = 900;

/**
 * An empty result leaves the wished plan as it is and draws nothing. Month 18 with 900 millions in
 * cash is just enough.
 */
function planQueues({ month }: World, { ai, cash }: Rival, plot: Plot, rng: Rng): Pick<Plan, 'phases' | 'order'> {
  const habit = rivalPhasePlan[ai];
  if (!habit || month < queuesFromMonth || cash < queuesFromCash) return {};
  const phases = rng.int(1, habit.queues);
  // `place` remembers the index from before the sorting, as the order is returned in indexes:
  // sides with work 3, 1, 2 give 1, 2, 0 under 'fast'.
  const sides = queueSides(plot, phases).map((side, place) => ({ place, ...plotSides[side] }));
  if (habit.order === 'any') shuffle(sides, rng);
  if (habit.order === 'fast') sides.sort((a, b) => a.work - b.work);
  if (habit.order === 'value') sides.sort((a, b) => b.mult - a.mult);
  return { phases, order: sides.map(({ place }) => place) };
}

/** The rival takes the plot and begins to build. */
export function rivalStartProject(
  world: World,
  rival: Rival,
  plot: Plot,
  price: number,
  rng: Rng,
  hasOutbidPlayer = false,
): Project {
  const ai = archetypeOf(rival);
  const jk = nextHouseName(world);
  const developer = { ...newDeveloper(rival.id, rival.name), ai, plot, plotPrice: price, jk, started: world.month };
  plot.owner = rival.id;
  plot.listed = false;

  const wish = ai.plan(plot, rng);
  const tools = availableTools(world, wish.tools);
  // Later parts win: the available tools replace the wished ones, and queues, if planned, replace
  // those of the wish.
  const plan = { ...wish, tools, ...planQueues(world, rival, plot, rng) };
  const terms = rivalEconomyContext(world, rival, tools, plot);
  const project = createProject(developer, plan, contractorOffers(rng), terms);
  // This overwrites whatever stood here, so callers come only when the rival has no active house;
  // `takePlot` queues the plot otherwise.
  rival.active = project;
  // The plot is paid from the project's money and comes back with its profit.
  announceStart(world, rival, project, hasOutbidPlayer);
  return project;
}

function announceStart(world: World, rival: Rival, project: Project, hasOutbidPlayer: boolean): void {
  const { plot, plotPrice: price, phases } = project;
  const { city = '', title = '' } = plot ?? {};
  const jk = project.jk ?? '';
  // Set for a plot won at auction with no house under way: that makes a full article in a bad
  // tone, other starts just a minor line.
  if (hasOutbidPlayer) {
    const deal = { plot: title, city: cityName(city), price };
    const { text, ...article } = rivalDealNews(world, rival, deal, { jk, queues: phases.length });
    postNews(world, 'rival', text, { ...article, city, tone: 'bad' });
    return;
  }
  const queues = phases.length > 1 ? translate(', очередей: {0}', [phases.length]) : '';
  const values = [rival.name, jk, cityName(city), formatInt(price), queues];
  const text = translate('{0}: {1} в г. {2}, участок за {3} млн Ŧ{4}', values);
  postNews(world, 'rival', text, { city, minor: true, price, who: rival.name });
}
