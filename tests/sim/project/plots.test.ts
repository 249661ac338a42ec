/*
 * Follows the plots of a single round: a grid is made, three of its plots go to auction, sealed
 * bids are resolved, and whoever is left without land is given a plot. A sale is recorded on both
 * sides, as the plot's owner and as the developer's plot and price, and later steps read these
 * marks to skip what is taken. Chance comes only from the generator passed in, so a seed repeats
 * its result.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { newDeveloper } from '../../../src/sim/project/create.ts';
import { queueSides } from '../../../src/sim/project/queues.ts';
import {
  assignLeftoverPlots,
  pickAuctionPlots,
  resolveSealedBids,
} from '../../../src/sim/project/single-round-auction.ts';
import { makePlotGrid } from '../../../src/sim/project/single-round-plots.ts';
import type { Developer } from '../../../src/sim/records/project.ts';
import { locationClasses } from '../../../src/sim/rules.ts';
import { plainPlot } from '../sample-house.ts';

const developers = (...ids: string[]): Developer[] => ids.map((id) => newDeveloper(id, id));

test('a round has twelve plots, each priced as its location is', () => {
  const grid = makePlotGrid(makeRng(5));
  // Ids run row by row, four plots wide: id 6 lies at x 2, y 1.
  expect(grid.map(({ id, x, y }) => [id, x, y])).toEqual(
    Array.from({ length: 12 }, (_, id) => [id, id % 4, Math.floor(id / 4)]),
  );
  expect(
    grid
      .map(({ loc }) => loc)
      .sort()
      .join(' '),
  ).toBe('industry industry industry metro metro ordinary ordinary ordinary ordinary park park park');
  for (const { loc, startPrice, maxFloors, owner } of grid) {
    const [low, high] = locationClasses[loc].price;
    expect(startPrice).toBeGreaterThanOrEqual(low);
    expect(startPrice).toBeLessThanOrEqual(high);
    expect([9, 12, 16]).toContain(maxFloors);
    expect(owner).toBeNull();
  }
  // The same seed must give the same grid.
  expect(makePlotGrid(makeRng(5))).toEqual(grid);
});

test('a plot offers its sides in turn, and repeats them when the house has more queues', () => {
  expect(queueSides({ id: 0 }, 3)).toEqual(['water', 'park', 'corner']);
  expect(queueSides({ id: 1 }, 3)).toEqual(['yard', 'road', 'water']);
  // No plot counts as plot 0, and after five sides the sixth queue is back at water.
  expect(queueSides(null, 6)).toEqual(['water', 'park', 'corner', 'yard', 'road', 'water']);
  // A single queue gets the yard here and also on plot 0 in the plain house, although longer rows
  // on plot 0 begin with water.
  expect(queueSides({ id: 7 }, 1)).toEqual(['yard']);
});

test('three different plots are auctioned', () => {
  const grid = makePlotGrid(makeRng(1));
  const picked = pickAuctionPlots(grid, makeRng(2));
  // A Set compares objects by identity, so this proves three distinct plots, not three different
  // contents.
  expect(new Set(picked).size).toBe(3);
  expect(picked.every((plot) => grid.includes(plot))).toBe(true);
});

test('the highest valid bid wins and is paid in full', () => {
  const [rich, poor, passing, owner] = developers('rich', 'poor', 'passing', 'owner') as [
    Developer,
    Developer,
    Developer,
    Developer,
  ];
  const earlier = plainPlot({ id: 4 });
  owner.plot = earlier;
  const plot = plainPlot({ startPrice: 200 });
  // None of these may win: 199 is below the start price of 200, null is a pass, and the owner
  // already has a plot, so even 900 does not count.
  const bids = [
    { dev: poor, amount: 199 },
    { dev: passing, amount: null },
    { dev: owner, amount: 900 },
  ];
  expect(resolveSealedBids(plot, bids, makeRng(1))).toBeNull();
  expect(plot.owner).toBeNull();

  const winner = resolveSealedBids(plot, [...bids, { dev: poor, amount: 200 }, { dev: rich, amount: 250 }], makeRng(1));
  expect(winner?.dev).toBe(rich);
  // The price is the winner's own 250, not the next valid bid of 200.
  expect(rich).toMatchObject({ plot, plotPrice: 250 });
  expect(plot.owner).toBe('rich');
  expect(owner.plot).toBe(earlier);
});

test('equal bids are settled by lot', () => {
  const winners = new Set<string>();
  for (let seed = 0; seed < 40; seed++) {
    const run = () => {
      // Resolving writes to the developers and the plot, so each run needs new ones; otherwise the
      // first winner would be barred from the second run.
      const bids = developers('a', 'b').map((dev) => ({ dev, amount: 300 }));
      return resolveSealedBids(plainPlot(), bids, makeRng(seed))?.dev.id as string;
    };
    const winner = run();
    expect(run()).toBe(winner);
    winners.add(winner);
  }
  expect([...winners].sort()).toEqual(['a', 'b']);
});

test('who won nothing gets the cheapest plot by the industrial zone, then the cheapest of all', () => {
  const plots = [
    plainPlot({ id: 0, loc: 'park', startPrice: 300 }),
    plainPlot({ id: 1, loc: 'industry', startPrice: 140 }),
    plainPlot({ id: 2, loc: 'ordinary', startPrice: 100 }),
    plainPlot({ id: 3, loc: 'industry', startPrice: 120, owner: 'x' }),
  ];
  const [holder, first, second] = developers('h', 'a', 'b') as [Developer, Developer, Developer];
  holder.plot = plots[3] as (typeof plots)[number];
  assignLeftoverPlots(plots, [holder, first, second]);
  // The industrial plot at 120 is cheaper but taken, so the first developer in the list gets the
  // one at 140.
  expect(first).toMatchObject({ plot: plots[1], plotPrice: 140, gotLeftover: true });
  // No free industrial plot remains, so price alone decides: 100 beats 300.
  expect(second).toMatchObject({ plot: plots[2], plotPrice: 100, gotLeftover: true });
  expect(holder).not.toHaveProperty('gotLeftover');
  expect(plots.map(({ owner }) => owner)).toEqual([null, 'a', 'b', 'x']);
});
