/*
 * Runs the market through many careers and checks its phases, forecasts and events. A step is
 * taken once per month, after the month has moved on, and it leaves forecasts and changes in the
 * news. The phases draw from a seed of their own, so they repeat whatever else uses the world's
 * random state. Events of the central bank are separate: they add a modifier with an end month and
 * a news item.
 */
import { expect, test } from 'vitest';
import { centralBankEvent, marketCycleStep } from '../../../src/world/economy/market-cycle.ts';
import type { MarketPhase, World } from '../../../src/world/records/world.ts';
import { marketEvents, marketPhases } from '../../../src/world/tables/economy.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { sampleWorld } from '../company/sample-company.ts';

/** A country whose market has run for so many months. */
function marketAfter(months: number, seed: number): World {
  const world = sampleWorld({}, { seed, rs: seed });
  while (world.month < months) {
    // The month goes up first because the step works on the month that has just begun.
    world.month += 1;
    marketCycleStep(world);
  }
  return world;
}

/**
 * The keys are also the complete list of allowed changes: boom and crisis never follow each other
 * directly.
 */
const tones: Record<string, string> = {
  'norm boom': 'good',
  'norm crisis': 'bad',
  'boom norm': 'bad',
  'crisis norm': 'good',
};

test('phases follow one another as forecast, six months ahead', () => {
  const seen = new Set<string>();
  // Forty careers of 168 months are run so that all four changes occur; the last line of the test
  // depends on it.
  for (let seed = 1; seed <= 40; seed++) {
    const { news, marketCycle } = marketAfter(168, seed);
    let phase: MarketPhase = 'norm';
    let since = 0;
    // News comes in pairs of forecast and change. A forecast whose change has not come yet is left
    // over at the end and skipped.
    for (let i = 0; i + 1 < news.length; i += 2) {
      const [forecast, change] = [news[i], news[i + 1]];
      const next = change?.cycle as MarketPhase;
      const tone = tones[`${phase} ${next}`];
      expect(forecast).toMatchObject({ kind: 'market', m: (change?.m ?? 0) - 6, cycle: next, tone });
      expect(change).toMatchObject({ kind: 'market', tone });
      // The first phase has a length of its own, 20 to 30 months, and is recognised by its start
      // in month 0.
      const [shortest, longest] = since === 0 ? [20, 30] : marketPhases[phase].len;
      expect((change?.m ?? 0) - since).toBeGreaterThanOrEqual(shortest);
      expect((change?.m ?? 0) - since).toBeLessThanOrEqual(longest);
      seen.add(`${phase} ${next}`);
      [phase, since] = [next, change?.m ?? 0];
    }
    expect(marketCycle).toMatchObject({ phase, since });
  }
  expect([...seen].sort()).toEqual(Object.keys(tones).sort());
});

test('the market of a career does not depend on what else happens in it', () => {
  const world = marketAfter(30, 5);
  const { marketCycle, marketSeed } = world;
  // The xor gives a signed 32-bit number, negative here; the shift by 0 makes it unsigned.
  expect(marketSeed).toBe((5 ^ 0x9e3779b9) >>> 0);
  const restless = sampleWorld({}, { rs: 5 });
  while (restless.month < 30) {
    restless.month += 1;
    marketCycleStep(restless);
    // Overwritten after the step, so that the first step still derives the market seed from 5;
    // later steps must not look at this state.
    restless.rs = restless.month * 7919;
  }
  expect([restless.marketCycle, restless.marketSeed]).toEqual([marketCycle, marketSeed]);
});

test.each([
  [0, { rate: 0.01, until: 22 }, { ev: 'rate', tone: 'bad' }],
  [1, { rate: -0.01, until: 22 }, { ev: 'rate', tone: 'good' }],
  [2, { value: 0.04, until: 22 }, { ev: 'value', tone: 'good' }],
  [3, { value: -0.04, until: 22 }, { ev: 'value', tone: 'bad' }],
  [4, { build: 0.04, until: 16 }, { ev: 'build', tone: 'bad' }],
])('market event %d changes the terms for a while', (row, modifier, item) => {
  const world = sampleWorld({}, { month: 10 });
  // Half a row is added to aim at the middle of that row's share of the draws, clear of rounding
  // at its edges.
  centralBankEvent(world, scriptedRng((row + 0.5) / marketEvents.length));
  // Month 10 plus twelve gives 22 for rates and flat prices; building costs change for six months
  // only.
  expect(world.mods).toEqual([modifier]);
  expect(world.news).toMatchObject([{ kind: 'market', ...item }]);
});

test('the same event twice is told as a repeat and counts twice', () => {
  const cut = () => scriptedRng(0.3);
  const body = (mods: World['mods']) => {
    const world = sampleWorld({}, { month: 10, mods });
    centralBankEvent(world, cut());
    return world.news[0]?.body;
  };
  // The old cut runs until month 11 and still counts, so the new one brings the rate from 11% to
  // 10%.
  expect(body([{ rate: -0.01, until: 11 }])).toMatch(/^Снова\. .*10%/);
  // A cut that ends in the current month is over: there is no repeat, and the rate is 11%.
  expect(body([{ rate: -0.01, until: 10 }])).toMatch(/^Центробанк.*11%/);
  // A rise still in force does not make a cut a repeat, since the direction must match.
  expect(body([{ rate: 0.01, until: 11 }])).toMatch(/^Центробанк/);
});
