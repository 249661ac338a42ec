import { roundHalfUp } from '../../base/numbers.ts';
import type { Rng } from '../../base/random.ts';
import { formatInt, formatNumber } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import { monthStep } from '../../sim/month/step.ts';
import type { Project } from '../../sim/records/project.ts';
import { listedPlots } from '../economy/plots-for-sale.ts';
import { postNews } from '../news/sink.ts';
import type { ReviewMaker } from '../records/news.ts';
import type { Rival } from '../records/rival.ts';
import type { World } from '../records/world.ts';
import { recordRelease } from '../releases/house-score.ts';
import { cityName } from '../tables/cities.ts';
import { gameConstants } from '../tables/economy.ts';
import { archetypeOf } from './archetypes.ts';
import { goBankrupt } from './bankruptcy.ts';
import { affordableBid } from './bids.ts';
import { rivalStartProject } from './new-house.ts';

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
  const text = translate('Девелопер «{0}» сдал {1} (г. {2}): {3}/10, прибыль {4} млн Ŧ, {5} мес.{6}', [
    rival.name,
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
