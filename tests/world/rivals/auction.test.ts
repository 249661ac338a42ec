/*
 * Checks who may bid for a plot, who wins it and what happens to the plot afterwards.
 * biddingRivals filters the companies, resolveAuction collects the bids and settles a rival's win,
 * and placeBid wraps it for the player, adding the player's own project or a lost bid to the
 * count. Scripted draws fix the offers, so the tests can place the player one million above or
 * below a rival.
 */
import { expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import type { Rival } from '../../../src/world/records/rival.ts';
import { biddingRivals, placeBid, resolveAuction } from '../../../src/world/rivals/auction.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { cityPlot, countryOf, houseOf, sampleRival } from './sample-rival.ts';

// Progress has to be more than half, so 0.5 is still too early and 0.51 is enough. A house marked
// done counts as finished whatever its progress says.
test.each<[string, Partial<Rival>, boolean]>([
  ['without a house', {}, true],
  ['in the first half of a house', { active: houseOf('mass', { progress: 0.5 }) }, false],
  ['in the second half', { active: houseOf('mass', { progress: 0.51 }) }, true],
  ['with a finished house', { active: houseOf('mass', { done: true, progress: 0 }) }, true],
  ['with a plot in hand', { next: { plot: cityPlot(), price: 1 } }, false],
  ['out of the game', { out: true }, false],
])('a company %s', (_, fields, bids) => {
  expect(biddingRivals(countryOf([sampleRival('mass', fields)]))).toHaveLength(bids ? 1 : 0);
});

/** Draws at which `premium` offers 290 for a plot of 200 by a park, `mass` 228 and `boutique` 270. */
const draws = [0.5, 0.5, 0.5];

test('the highest bid takes the plot, and everybody sees what the others offered', () => {
  const rivals = (['premium', 'mass', 'greedy', 'boutique'] as const).map((ai) => sampleRival(ai));
  const plot = cityPlot(0, { loc: 'park' });
  const world = countryOf(rivals, [plot]);
  // Three draws serve four rivals, because greedy has no interest in a park and takes none. The
  // player's 289 lies just one below the offer of premium.
  const { bids, win } = resolveAuction(world, plot, 289, scriptedRng(...draws));
  // The player comes first and the rivals follow in the order of the world. A company that passes
  // is listed too, with null for its amount.
  expect(bids.map(({ who, name, amount }) => [who, name, amount])).toEqual([
    ['p', 'Вы', 289],
    ['premium', 'premium', 290],
    ['mass', 'mass', 228],
    ['greedy', 'greedy', null],
    ['boutique', 'boutique', 270],
  ]);
  // The winner is the very entry from the list, not a copy of it.
  expect(win).toBe(bids[1]);
  expect(win?.rv?.active).toMatchObject({ plotPrice: 290, jk: 'ЖК «Северный»' });
  expect(plot).toMatchObject({ owner: 'premium', listed: false });
  expect(world.news).toMatchObject([{ kind: 'rival', city: 'novo', tone: 'bad' }]);
  expect(world.news[0]?.body).toContain('ЖК «Северный»');
});

test('a plot that the player wins is left to the player', () => {
  const plot = cityPlot(0, { loc: 'park' });
  const world = countryOf([sampleRival('premium')], [plot]);
  expect(resolveAuction(world, plot, 291, scriptedRng(...draws)).win).toEqual({ who: 'p', name: 'Вы', amount: 291 });
  // Here resolveAuction leaves the plot unowned and still listed. Taking it over for the player is
  // up to placeBid, tested further down.
  expect([plot.owner, plot.listed, world.news]).toEqual([null, true, []]);
});

// With −110 in cash premium can just pay its 290, so its credit reaches 400. At −111 it does not
// lower its offer but drops out, and the player wins with 200. A bid of 199 lies below the start
// price of 200 and counts for nothing, and null means that the player does not bid.
test.each<[string, cash: number, player: number | null, winner: string | undefined]>([
  ['a rival offers no more than it can borrow', -111, 200, 'p'],
  ['but that in full', -110, 200, 'premium'],
  ['less than the start price is no bid', -111, 199, undefined],
  ['nobody wants it', -111, null, undefined],
])('%s', (_, cash, player, winner) => {
  const plot = cityPlot(0, { loc: 'park' });
  const { win } = resolveAuction(countryOf([sampleRival('premium', { cash })]), plot, player, scriptedRng(...draws));
  expect(win?.who).toBe(winner);
});

test('equal bids draw lots, one number each', () => {
  const winner = (...lots: number[]) => {
    // Boutique offers 270, the same as the player. Premium would offer 290, but with −200 in cash
    // it cannot pay that and stays out of the tie.
    const rivals = [sampleRival('boutique'), sampleRival('premium', { cash: -200 })];
    const plot = cityPlot(0, { loc: 'park' });
    const rng = scriptedRng(0.5, 0.5, ...lots, 0.987);
    const { win } = resolveAuction(countryOf(rivals), plot, 270, rng);
    // If the player wins, the next number must be the end mark, which proves that just two lots
    // were drawn. A winning rival goes on to draw for its new house, so its generator is not
    // checked.
    return [win?.who, win?.who === 'p' ? rng() : 'builds'];
  };
  // Exchanging the two lots exchanges the winner, so neither side is favoured by its place in the
  // list.
  expect([winner(0.2, 0.3), winner(0.3, 0.2)]).toEqual([
    ['boutique', 'builds'],
    ['p', 0.987],
  ]);
});

test('a busy winner keeps the plot for later', () => {
  const active = houseOf('premium', { progress: 0.8 });
  const rival = sampleRival('premium', { active });
  const plot = cityPlot(0, { loc: 'park' });
  const world = countryOf([rival], [plot]);
  resolveAuction(world, plot, 200, scriptedRng(...draws));
  expect(rival.active).toBe(active);
  expect(rival.next).toEqual({ plot, price: 290 });
  // The plot in hand must be the same object as the one in the city, or later changes of owner
  // would not reach the map.
  expect(rival.next?.plot).toBe(plot);
  // The counter of names stays at 0, because a house gets its name when it is started and not when
  // the plot is won.
  expect([plot.owner, plot.listed, world.jk]).toEqual(['premium', false, 0]);
  expect(world.news).toMatchObject([{ kind: 'rival', city: 'novo', tone: 'bad' }]);
  expect(world.news[0]?.body).toContain('ЖК «Проба»');
});

test('a finished house is paid for before its builder starts another, or cannot', () => {
  const bidder = (profit: number) =>
    sampleRival('premium', { active: houseOf('premium', { done: true, profit, planCost: 500 }) });
  const sound = bidder(100);
  const world = countryOf([sound]);
  const plot = cityPlot(0, { loc: 'park' });
  resolveAuction(world, plot, 200, makeRng(1));
  // Of the profit of 100 the company keeps 35, hence 1035. Its old house moves to the history
  // before the new plot becomes active.
  expect([sound.cash, sound.history.length, sound.active?.plot]).toEqual([1035, 1, plot]);

  const broke = bidder(-900);
  // The loss of 900 leaves 100, too little to go on, so the rival is out before it can bid and the
  // player is left alone.
  const { win } = resolveAuction(countryOf([broke]), cityPlot(0, { loc: 'metro', startPrice: 190 }), 900, makeRng(1));
  expect([broke.out, broke.active, win?.who]).toEqual([true, null, 'p']);
});

test('the company has the plot that it wins, and counts the auctions that it loses', () => {
  const plot = cityPlot(0, { loc: 'park' });
  const world = countryOf([sampleRival('premium')], [plot]);
  const { won, win } = placeBid(world, plot, 900);
  expect(won).toMatchObject({ id: 'p', plot, plotPrice: 900 });
  // The count of lost bids does not exist until the first loss, which is why undefined is expected
  // here and 1 after the next auction.
  expect([win?.who, plot.owner, world.player.lostBids]).toEqual(['p', 'p', undefined]);

  const other = cityPlot(1, { loc: 'park' });
  expect(placeBid(world, other, 200).won).toBeUndefined();
  expect([other.owner, world.player.lostBids]).toEqual(['premium', 1]);
});
