import { describe, expect, test } from 'vitest';
import { makeRng } from '../../../../src/base/random.ts';
import { makePlotGrid } from '../../../../src/sim/project/single-round-plots.ts';
import type { Developer } from '../../../../src/sim/records/project.ts';
import { bidScale, placeOnScale, usualBid } from '../../../../src/ui/hq/auction/bid-scale.ts';
import { lotStrip } from '../../../../src/ui/hq/auction/lot-choice.ts';
import { estimateLotProfit, knownRanges, lotKey, lotRangeAtBid } from '../../../../src/ui/hq/auction/lot-estimate.ts';
import { lotOutlook, quickBids } from '../../../../src/ui/hq/auction/outlook.ts';
import { rivalBidCorridors, rivalBidRange } from '../../../../src/ui/hq/auction/rival-bids.ts';
import { playerEconomyContext } from '../../../../src/world/economy/building-terms.ts';
import { listedPlots } from '../../../../src/world/economy/plots-for-sale.ts';
import { newCareer } from '../../../../src/world/new-career.ts';
import type { Company } from '../../../../src/world/records/company.ts';
import type { Character } from '../../../../src/world/records/rival.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { rivalArchetypes } from '../../../../src/world/rivals/archetypes.ts';
import { biddingRivals } from '../../../../src/world/rivals/auction.ts';
import { affordableBid } from '../../../../src/world/rivals/bids.ts';
import { readCareer } from '../../../../src/world/saving/read.ts';
import { writeCareer } from '../../../../src/world/saving/write.ts';
import { plainPlot } from '../../../sim/sample-house.ts';
import { cityPlot, countryOf, houseOf, sampleRival } from '../../../world/rivals/sample-rival.ts';
import { savesOf } from '../../../world/saving/careers.ts';

const careers = (): World[] => [newCareer('Проба', 3), newCareer('Проба', 7), ...savesOf(3, [40, 150]).map(readCareer)];

test('no two plots of the strip are called the same', () => {
  for (const world of careers()) {
    const lots = listedPlots(world);
    const strip = lotStrip(lots, lots[0] as (typeof lots)[number]).text;
    const names = [...strip.matchAll(/<b>(.+?)<\/b>.+?<span>([^<]+)<\/span><\/button>/gs)].map(([, ...name]) =>
      name.join(),
    );
    expect(names.length).toBe(lots.length);
    expect(new Set(names).size).toBe(lots.length);
  }
});

test('no rival ever bids more than the rumours say, on every plot of several careers', () => {
  for (const world of careers()) {
    for (const plot of listedPlots(world)) {
      const { beatAll } = lotOutlook(world, plot);
      for (const rival of biddingRivals(world)) {
        const range = rivalBidRange(rival, plot);
        const bids = Array.from({ length: 60 }, (_, seed) => affordableBid(rival, plot, makeRng(seed))).filter(
          (bid) => bid !== null,
        );
        if (bids.length === 0) continue;
        expect(Math.max(...bids)).toBeLessThanOrEqual(range?.hi ?? 0);
        expect(Math.max(...bids)).toBeLessThan(beatAll);
        // The last fortieth of luck isn't rumoured.
        expect(Math.min(...bids)).toBeGreaterThanOrEqual((range?.lo ?? 0) - 1 - plot.startPrice / 40);
      }
    }
  }
});

test('the slider of every plot can be drawn, however little money there is', () => {
  const tooDear: number[] = [];
  for (const world of careers()) {
    for (const cash of [world.player.cash, 300, -50]) {
      world.player.cash = cash;
      for (const plot of listedPlots(world)) {
        const outlook = lotOutlook(world, plot);
        const { least, most } = outlook.scale;
        expect([least, most >= least]).toEqual([plot.startPrice, true]);
        if (most === least) tooDear.push(least);
        const { rivals, preset, top, beatAll } = outlook;
        const places = [preset, ...rivals.flatMap(({ range }) => (range ? [range.lo, range.hi] : []))];
        for (const place of places.map((amount) => placeOnScale(outlook.scale, amount))) {
          expect(place >= 0 && place <= 100).toBe(true);
        }
        expect(beatAll % 5).toBe(0);
        expect(beatAll - top > 0 && beatAll - top <= 5).toBe(true);
        for (const { amount } of quickBids(plot, outlook)) expect(amount >= least && amount <= most).toBe(true);
      }
    }
  }
  expect(tooDear.length).toBeGreaterThan(0);
  expect([100, 200, 300].map((bid) => placeOnScale(bidScale(200, 0), bid))).toEqual([0, 0, 100]);
});

describe('a company', () => {
  /** By a park, from 200: `premium` offers up to 320, `mass` up to 240. */
  const outlookOf = (
    company: Partial<Company>,
    rivals = [sampleRival('premium'), sampleRival('mass')],
    cityMult = 1,
  ) => {
    const plot = cityPlot(0, { loc: 'park', startPrice: 200, cityMult });
    const world = countryOf(rivals, [plot]);
    Object.assign(world.player, { cash: 600, history: [], ...company });
    const outlook = lotOutlook(world, plot);
    return { ...outlook, quick: quickBids(plot, outlook).map(({ amount }) => amount) };
  };
  const house = {} as Company['history'][number];

  test.each<[string, Partial<Company>, { isFirst: boolean; preset: number; quick: number[] }]>([
    ['is told to beat all for its first plot', {}, { isFirst: true, preset: 325, quick: [200, 220, 250, 325] }],
    ['not again after a lost auction', { lostBids: 1 }, { isFirst: false, preset: 220, quick: [200, 220, 250, 325] }],
    ['nor with a house', { history: [house] }, { isFirst: false, preset: 220, quick: [200, 220, 250, 325] }],
    ['nor when it can’t', { cash: 315 }, { isFirst: false, preset: 220, quick: [200, 220, 250] }],
  ])('%s', (_, company, expected) => {
    expect(outlookOf(company)).toMatchObject({ ...expected, beatAll: 325 });
  });

  test('is not told to overpay where its first house may lose by it', () => {
    expect(outlookOf({}, undefined, 0.7)).toMatchObject({ isFirst: false, preset: 220, beatAll: 325 });
  });

  test('bids the start price when nobody else can', () => {
    const busy = sampleRival('premium', { active: houseOf('premium', { progress: 0.2 }) });
    expect(outlookOf({}, [busy])).toMatchObject({
      rivals: [],
      top: 0,
      isFirst: false,
      preset: 200,
      quick: [200, 220, 250],
    });
    // It may bid, but has no money: everybody is still warned of it.
    const poor = sampleRival('premium', { cash: -300 });
    expect(outlookOf({}, [poor])).toMatchObject({ rivals: [{ range: null }], top: 0, isFirst: false, preset: 220 });
  });
});

test.each<[string, ai: Character, loc: 'park' | 'ordinary', cash: number, range: object | null]>([
  ['a range', 'premium', 'park', 1000, { lo: 262, hi: 320, p: 1 }],
  ['only as far as the money goes', 'premium', 'park', -110, { lo: 262, hi: 290, p: 0.5 }],
  ['no range', 'premium', 'park', -200, null],
  ['no range elsewhere', 'premium', 'ordinary', 1000, null],
  ['a higher top after a coin', 'chaotic', 'ordinary', 1000, { lo: 203, hi: 300, p: 0.8 }],
  ['the same bid, now and then', 'tech', 'ordinary', 1000, { lo: 220, hi: 220, p: 0.3 }],
])('a rival has %s', (_, ai, loc, cash, range) => {
  expect(rivalBidRange(sampleRival(ai, { cash }), cityPlot(0, { loc, startPrice: 200 }))).toEqual(range);
});

test('the profit of a plot is worked out once, and follows the bid', () => {
  const world = newCareer('Проба', 7);
  const [plot] = listedPlots(world);
  if (!plot) throw new Error('Nothing is on sale.');
  const isEstimated = (of = world) => knownRanges(of).has(lotKey(plot));
  expect(isEstimated()).toBe(false);
  const atStart = lotRangeAtBid(world, plot, plot.startPrice);
  expect(isEstimated()).toBe(true);
  expect(atStart.hi).toBeGreaterThan(atStart.lo);
  const dearer = lotRangeAtBid(world, plot, plot.startPrice + 100);
  expect([atStart.lo - dearer.lo, atStart.hi - dearer.hi]).toEqual([expect.closeTo(115), expect.closeTo(115)]);

  // Another company, another team, another office, another month: another house.
  expect(isEstimated(readCareer(writeCareer(world)))).toBe(false);
  world.player.staff = [];
  expect(isEstimated()).toBe(false);
  expect(lotRangeAtBid(world, plot, plot.startPrice)).not.toEqual(atStart);
  plot.maxFloors = 20;
  world.player.officeLvl = 5;
  expect(lotRangeAtBid(world, plot, plot.startPrice).floors).toBe(playerEconomyContext(world).maxFloors);
  world.month += 1;
  expect(isEstimated()).toBe(false);
});

describe('in a single round', () => {
  const plots = makePlotGrid(makeRng(5));

  test('every plot has an expected profit, 1.15 million less for each million of the bid', () => {
    for (const plot of plots) {
      const atStart = estimateLotProfit({ seed: 5 }, plot, plot.startPrice);
      expect(Number.isFinite(atStart)).toBe(true);
      expect(atStart - estimateLotProfit({ seed: 5 }, plot, plot.startPrice + 20)).toBeCloseTo(23);
    }
  });

  test('a house that is never finished has only cost money', () => {
    const profit = estimateLotProfit({ seed: 6, mods: { monthsMult: 40 } }, plainPlot(), usualBid(200));
    expect(profit).toBeLessThan(-200);
  });

  test('the rumours name whoever would bid, and could', () => {
    const rivals = (['greedy', 'tech', 'state'] as const).map(
      (key): Developer => ({ id: key, name: key, plot: null, plotPrice: 0, ai: rivalArchetypes[key] }),
    );
    const developers = [{ id: 'p', name: 'Вы', plot: null, plotPrice: 0 }, ...rivals];
    const plot = plainPlot({ loc: 'ordinary', startPrice: 200 });
    expect(rivalBidCorridors(developers, plot)).toEqual(['greedy 211–239', 'tech 220', 'state 205–223']);
    Object.assign(rivals[0] ?? {}, { plot: plots[0] });
    expect(rivalBidCorridors(developers, plot)).toEqual(['tech 220', 'state 205–223']);
    expect(rivalBidCorridors(developers, { ...plot, loc: 'metro' })).toEqual(['tech 232–287']);
  });
});
