import { pickOne, type Rng } from '../../base/random.ts';
import type { Slot } from '../../sim/records/software.ts';
import { softwareSlots, topProduct } from '../../sim/software/products.ts';
import type { World } from '../records/world.ts';
import { marketRates } from '../tables/software-market.ts';
import { ensureMarket, isReleased, rebuildCatalogue } from './catalogue.ts';
import { overtake, productUpdate, readyChallengers, topVendorResponse } from './product-changes.ts';

/** The top vendor needs up to this many months, not included, to answer a rival. */
const answerWithin = 3;

/** Where an answer is on its way already, no second one follows, and no number is drawn. */
function queueAnswer(world: World, slot: Slot, rng: Rng): void {
  world.softQ ??= [];
  if (world.softQ.some((answer) => answer.slot === slot)) return;
  world.softQ.push({ slot, at: world.month + Math.floor(rng() * answerWithin) });
}

function giveDueAnswers(world: World, rng: Rng): void {
  const waiting: typeof world.softQ = [];
  for (const answer of world.softQ ?? []) {
    if (answer.at <= world.month && isReleased(world, answer.slot, topProduct)) {
      topVendorResponse(world, answer.slot, rng);
    } else {
      waiting.push(answer);
    }
  }
  world.softQ = waiting;
}

/** An overtake in one slot, or else one update among all products, or a quiet month. */
function changeProducts(world: World, rng: Rng): void {
  const slot = pickOne(rng, softwareSlots);
  if (rng() < marketRates.pSwap * softwareSlots.length && overtake(world, slot, rng)) {
    queueAnswer(world, slot, rng);
    return;
  }
  const updates = softwareSlots
    .flatMap((slot) => readyChallengers(world, slot, marketRates.cooldown).map((key) => ({ slot, key })))
    .filter(() => rng() < marketRates.pUpdate);
  if (updates.length === 0) return;
  const update = pickOne(rng, updates);
  productUpdate(world, update.slot, update.key, rng);
  queueAnswer(world, update.slot, rng);
}

/** A month of the software market. What it changes is on sale at once. */
export function softwareMarketStep(world: World, rng: Rng): void {
  ensureMarket(world);
  giveDueAnswers(world, rng);
  changeProducts(world, rng);
  rebuildCatalogue(world);
}
