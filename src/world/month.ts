import { roundHalfUp, toHundredths } from '../base/numbers.ts';
import { makeRng, type Rng } from '../base/random.ts';
import { decimalComma } from '../i18n/formats.ts';
import { isWoman } from '../i18n/names.ts';
import { translate } from '../i18n/translate.ts';
import { departments } from '../sim/departments.ts';
import type { Project } from '../sim/records/project.ts';
import type { Slot } from '../sim/records/software.ts';
import { topProduct } from '../sim/software/products.ts';
import { companyLevel } from './company/levels.ts';
import { idleMonthCost, salary } from './company/payroll.ts';
import { growStaff } from './company/training.ts';
import { softwareUnlockLevel } from './company/unlocks.ts';
import { currentWageIndex } from './economy/indices.ts';
import { centralBankEvent, marketCycleStep } from './economy/market-cycle.ts';
import { newListings } from './economy/plots-for-sale.ts';
import { postHalfYearDigest } from './news/digest.ts';
import { lumoraReleaseNews } from './news/market-articles.ts';
import { closeMonthCollector, openMonthCollector, postNews } from './news/sink.ts';
import { normsMonth } from './norms/enforcement.ts';
import type { ReviewMaker } from './records/news.ts';
import type { World } from './records/world.ts';
import { rivalReview } from './releases/reviews.ts';
import { tailSalesMonth } from './releases/unsold-flats.ts';
import { rivalMonth } from './rivals/month.ts';
import { rivalStarLeaves } from './rivals/poaching.ts';
import { slotProducts } from './software-market/catalogue.ts';
import { softwareMarketStep } from './software-market/month.ts';
import { careerMonths, inflationRates, marketEventChance } from './tables/economy.ts';
import { releaseMonths } from './tables/software-market.ts';

const starLeavesChance = 0.025;
const monthsBetweenDigests = 6;

/**
 * One month of everything but the player's own house, which the construction screen moves itself and hands in.
 * The same world and the same calls give the same month.
 */
export function worldMonth(
  world: World,
  onRivalRelease: ReviewMaker = rivalReview,
  activeBuild?: Project | null,
): World {
  world.rs = (Math.imul(world.rs, 1103515245) + 12345) >>> 0;
  const rng = makeRng(world.rs);
  world.month += 1;

  openMonthCollector(world);
  try {
    runMonth(world, rng, onRivalRelease, activeBuild);
  } finally {
    closeMonthCollector();
  }
  if (world.month % monthsBetweenDigests === 0) postHalfYearDigest(world);
  return world;
}

/** A month in which the company builds nothing of its own. The last one ends the career. */
export function idleMonth(world: World): void {
  worldMonth(world);
  if (world.month >= careerMonths) world.player.over = true;
}

/** The order of the steps is the order of the draws, and so part of what a seed means. */
function runMonth(world: World, rng: Rng, onRivalRelease: ReviewMaker, activeBuild?: Project | null): void {
  const isBuilding = !!activeBuild && !activeBuild.done;
  marketCycleStep(world, activeBuild);
  // A newcomer that joins in the middle of the list has its month, too.
  for (const rival of world.rivals) rivalMonth(world, rival, rng, onRivalRelease);
  newListings(world, rng);
  announceProducts(world);
  // Of its own: whatever else happens in the country, the market of a seed develops alike.
  softwareMarketStep(world, makeRng((world.seed ^ 0x5f3759df) + world.month * 7919));
  if (rng() < marketEventChance) centralBankEvent(world, rng, activeBuild);
  normsMonth(world, activeBuild);
  tailSalesMonth(world, isBuilding);
  if (rng() < starLeavesChance) rivalStarLeaves(world, rng);
  if (isBuilding) reportGrowth(world, rng);
  world.player.wageIndex = currentWageIndex(world);
  if (!activeBuild) payIdleMonth(world);
}

/** The products that come on the market this month. What was there from the beginning is no news. */
function announceProducts(world: World): void {
  const released = Object.keys(releaseMonths).filter((id) => releaseMonths[id] === world.month);
  if (released.length === 0) return;
  const level = companyLevel(world);
  for (const product of released) {
    const [slot, key] = product.split(':') as [Slot, string];
    const name = translate(slotProducts(slot)[key]?.name ?? key);
    const opens = softwareUnlockLevel(slot, key);
    if (key === topProduct) {
      const { text, ...article } = lumoraReleaseNews(world, name, opens, level);
      postNews(world, 'product', text, { ...article, product });
      continue;
    }
    const remark = opens > level ? translate('(откроется на ур. {0})', [opens]) : translate('(можно внедрять)');
    postNews(world, 'product', translate('Новый софт: {0} {1}', [name, remark]), { product, minor: true });
  }
}

/** People learn on the company's own site, and whoever gains a star asks for more. */
function reportGrowth(world: World, rng: Rng): void {
  const { player } = world;
  for (const member of growStaff(player, rng)) {
    const text = isWoman(member.name)
      ? '{0} ({1}) выросла до уровня {2}, прибавка +{3}%: {4} млн Ŧ в месяц'
      : '{0} ({1}) вырос до уровня {2}, прибавка +{3}%: {4} млн Ŧ в месяц';
    const department = translate(departments[member.dept].short);
    const raise = roundHalfUp(inflationRates.raise * 100);
    const values = [member.name, department, member.lvl, raise, decimalComma(salary(player, member))];
    postNews(world, 'staff', translate(text, values), { minor: true, mine: true });
  }
}

/** Between two houses the company lives on what it has. */
function payIdleMonth({ player }: World): void {
  if (player.active || player.over) return;
  const cost = idleMonthCost(player);
  if (cost <= 0) return;
  player.cash = toHundredths(player.cash - cost);
  player.idleCost = toHundredths((player.idleCost ?? 0) + cost);
}
