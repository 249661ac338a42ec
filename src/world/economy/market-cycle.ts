import { makeRng, type Rng } from '../../base/random.ts';
import type { Project } from '../../sim/records/project.ts';
import { centralBankNews, cycleForecastNews, cycleSwitchNews, referenceProject } from '../news/market-articles.ts';
import { postNews } from '../news/sink.ts';
import type { MarketPhase, Modifier, World } from '../records/world.ts';
import { marketEvents, marketPhases } from '../tables/economy.ts';
import { loanRate } from './loan-rate.ts';

/** Months between the forecast of a phase and its beginning. */
const warningLead = 6;

/** What a change means for developers: a boom and the end of a crisis are good. */
function changeTone(from: MarketPhase, to: MarketPhase): 'good' | 'bad' {
  const isGood = to === 'norm' ? from === 'crisis' : to === 'boom';
  return isGood ? 'good' : 'bad';
}

/** A month of the market: the next phase is forecast half a year ahead, then it begins. */
export function marketCycleStep(world: World, activeBuild?: Project | null): void {
  const { month } = world;
  world.marketSeed ??= (world.rs ^ 0x9e3779b9) >>> 0;
  // Its own generator, made afresh every month: nothing that happens elsewhere moves the market.
  const rng = makeRng(world.marketSeed + month * 977);

  world.marketCycle ??= { phase: 'norm', since: 0, until: rng.int(20, 30), next: null };
  const cycle = world.marketCycle;

  if (!cycle.next && month >= cycle.until - warningLead) {
    cycle.next = cycle.phase === 'norm' ? (rng() < 0.5 ? 'boom' : 'crisis') : 'norm';
    const { text, ...article } = cycleForecastNews(world, cycle.next, warningLead);
    postNews(world, 'market', text, { ...article, cycle: cycle.next, tone: changeTone(cycle.phase, cycle.next) });
  }

  if (cycle.next && month >= cycle.until) {
    const before = cycle.phase;
    const phase = cycle.next;
    world.marketCycle = { phase, since: month, until: month + rng.int(...marketPhases[phase].len), next: null };
    const { text, ...article } = cycleSwitchNews(world, phase, marketPhases[phase], referenceProject(activeBuild));
    postNews(world, 'market', text, { ...article, cycle: phase, tone: changeTone(before, phase) });
  }
}

const sameShift = (a: Omit<Modifier, 'until'>, b: Omit<Modifier, 'until'>) =>
  a.rate === b.rate && a.value === b.value && a.build === b.build;

/** The central bank, the state's mortgage programme or the price of materials moves for a while. */
export function centralBankEvent(world: World, rng: Rng, activeBuild?: Project | null): void {
  const { month } = world;
  const event = rng.pick(marketEvents);
  const isRepeat = world.mods.some((modifier) => modifier.until > month && sameShift(modifier, event.mod));
  world.mods.push({ ...event.mod, until: month + event.len });

  const { text, ...article } = centralBankNews(world, event, referenceProject(activeBuild), loanRate(world), isRepeat);
  const { rate = 0, value = 0 } = event.mod;
  const [ev] = Object.keys(event.mod) as ('rate' | 'value' | 'build')[];
  postNews(world, 'market', text, { ...article, ev, tone: rate < 0 || value > 0 ? 'good' : 'bad' });
}
