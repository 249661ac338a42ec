/*
 * Follows a rival through its month: a finished house is handed over, a running one moves on, and
 * an idle company looks for a plot. rivalMonth changes the rival and the world in place, so the
 * tests prepare one situation, call it and read cash, plots and news. Bankruptcy is tested
 * together with the newcomers that replace those who leave. The last tests take the steps behind a
 * new house one by one: its queues, its software and its name.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { inLanguage } from '../../../src/i18n/language.ts';
import { translate } from '../../../src/i18n/translate.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { houseNameStems, nextHouseName } from '../../../src/world/house-names.ts';
import type { Character, Rival } from '../../../src/world/records/rival.ts';
import { rivalMonth } from '../../../src/world/rivals/month.ts';
import { availableTools, rivalStartProject } from '../../../src/world/rivals/new-house.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { replacementRivals } from '../../../src/world/tables/rivals.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { sampleWorld } from '../company/sample-company.ts';
import { cityPlot, countryOf, houseOf, sampleRival } from './sample-rival.ts';

afterEach(resetCatalogue);

/**
 * Everything a handover needs except the profit, which each test adds for itself.
 */
const finished = { done: true, month: 24, progress: 1, planCost: 500, quality: 0.8, value: 900 };

// A profit is credited at 35 percent and a loss in full, and the cash is rounded to whole
// millions: 100.4 brings 35, while −300.4 leaves 699.6, which becomes 700.
test.each([
  [100.4, 1035],
  [-300.4, 700],
  [0, 1000],
])('a profit of %d leaves a company of 1000 with %d', (profit, cash) => {
  // The negative idle count ends at 1, so the handover resets the counter instead of adding to it.
  const rival = sampleRival('premium', { active: houseOf('premium', { ...finished, profit }), idle: -3 });
  const world = countryOf([rival]);
  rivalMonth(world, rival, makeRng(1));
  expect(rival).toMatchObject({ cash, active: null, idle: 1, out: false });
  expect(rival.history).toEqual(world.releases);
  expect(world.cities.novo?.built).toHaveLength(1);
  const { score } = rival.history[0] as Rival['history'][number];
  expect(world.newsQ).toMatchObject([{ kind: 'release', score, who: 'premium' }]);
  // The handover of a rival goes into the queue of short news and must not take up a full article.
  expect(world.news).toEqual([]);
});

test('the residents have a word in the news of a handover', () => {
  const rival = sampleRival('premium', { active: houseOf('premium', { ...finished, profit: -12 }) });
  const world = countryOf([rival]);
  // The last argument supplies the quote: it receives the house and returns a text with its stars,
  // which are put at the end of the news.
  rivalMonth(world, rival, makeRng(1), ({ jk }) => ({ text: `${jk}: сойдёт`, stars: 3 }));
  // The score is left open as two digits with a decimal comma, while the loss, the months and the
  // quote are fixed.
  expect(world.newsQ?.[0]?.text).toMatch(
    /^Девелопер «premium» сдал ЖК «Проба» \(г\. Новоградск\): \d,\d\/10, прибыль −12 млн Ŧ, 24 мес\. «ЖК «Проба»: сойдёт» \(3★\)$/,
  );
});

test('a house moves once a month, whoever moves it', () => {
  const rival = sampleRival('premium', { active: houseOf('premium') });
  const world = countryOf([rival]);
  // Both calls fall into the same month of the world, so the second must do nothing. The field _wm
  // holds the month in which the house last moved.
  for (let i = 0; i < 2; i++) rivalMonth(world, rival, makeRng(1));
  expect(rival.active).toMatchObject({ month: 1, _wm: 10 });
  // The construction screen has already stepped it for the month to come.
  Object.assign(rival.active ?? {}, { _wm: 11 });
  world.month = 11;
  rivalMonth(world, rival, makeRng(1));
  // With _wm already at 11 the house counts as moved for month 11 and stays at 1.
  expect(rival.active?.month).toBe(1);
});

test('a plot won in the meantime is built on right after the handover', () => {
  const plot = cityPlot(3, { owner: 'premium', listed: false });
  const active = houseOf('premium', { ...finished, profit: 100 });
  const rival = sampleRival('premium', { active, next: { plot, price: 321 } });
  rivalMonth(countryOf([rival], [plot]), rival, makeRng(1));
  // The new house starts in the month of the handover, with its own month at 0, and its price is
  // the one stored with the plot. The company is not idle in between.
  expect(rival).toMatchObject({ next: null, idle: 0, active: { plotPrice: 321, month: 0, started: 10 } });
  expect(rival.active?.plot).toBe(plot);
});

test('a company below 200 leaves the game, gives its plot back and makes room for another', () => {
  const plot = cityPlot(3, { owner: 'premium', listed: false, startPrice: 445 });
  // The loss is counted in full: 1000 − 801 = 199, one below the limit.
  const active = houseOf('premium', { ...finished, profit: -801 });
  const rival = sampleRival('premium', { active, next: { plot, price: 321 } });
  const world = countryOf([rival, sampleRival('mass')], [plot]);
  rivalMonth(world, rival, scriptedRng(0.999, 0.3));
  expect(rival).toMatchObject({ cash: 199, out: true, active: null, next: null });
  // The plot returns to the market at its original start price of 445, not at the 321 that the
  // company paid.
  expect(plot).toMatchObject({ owner: null, listed: true, startPrice: 445 });
  // The company that left stays in the list, so the newcomer is appended behind the two others, at
  // index 2, and is called n2.
  expect(world.rivals[2]).toEqual({
    ...sampleRival('tech', { id: 'n2', name: 'Фундамент', full: 'ГК «Фундамент»' }),
    cash: 850,
    rep: 30,
  });
  expect(world.news).toMatchObject([{ kind: 'bankrupt' }]);

  // Out for good.
  rivalMonth(world, rival, makeRng(1));
  // A living company without a house would have counted this month as idle.
  expect(rival.idle).toBe(0);
});

test('newcomers come in turn, none twice, and after the fifth nobody does', () => {
  const world = countryOf([]);
  for (let i = 0; i < 7; i++) {
    const active = houseOf('premium', { ...finished, profit: -1000 });
    // The latest arrival is ruined each time. In the first round the list is still empty, so a
    // company is made and added by hand.
    const rival = world.rivals.at(-1) ?? sampleRival('premium');
    if (i === 0) world.rivals.push(rival);
    rival.active = active;
    rival.cash = 0;
    // The player may have changed the language in the meantime.
    inLanguage(i % 2 ? 'de' : 'ru', () => rivalMonth(world, rival, makeRng(i)));
  }
  // A newcomer is named in the language current when it arrives, so the expected names change
  // language in step with the rounds above.
  const names = replacementRivals.map(({ full }, i) => inLanguage(i % 2 ? 'de' : 'ru', () => translate(full)));
  // The first company and five newcomers make six. The sixth round ruins the last of them without
  // a successor, and the seventh meets a company that is already out.
  expect(world.rivals.map(({ full }) => full)).toEqual(['premium', ...names]);
});

test('an idle company waits two months, then buys a plot that it likes and can pay', () => {
  // Boutique has no interest in the metro, and 900 is beyond a company with 500 in cash, so only
  // the last plot remains.
  const plots = [
    cityPlot(0, { loc: 'metro' }),
    cityPlot(1, { loc: 'park', startPrice: 900 }),
    cityPlot(2, { loc: 'park' }),
  ];
  const rival = sampleRival('boutique', { cash: 500, idle: 0 });
  const world = countryOf([rival], plots);
  const rng = scriptedRng(0.4999, 0.5, 0.5, 0.999);
  rivalMonth(world, rival, rng);
  expect([rival.idle, rival.active]).toEqual([1, null]);
  rivalMonth(world, rival, rng);
  // The price is 1.35 times the start price of 200, as boutique bids at a draw of 0.5.
  expect(rival.active).toMatchObject({ plotPrice: 270, id: 'boutique', jk: 'ЖК «Северный»' });
  expect(plots.map(({ owner, listed }) => [owner, listed])).toEqual([
    [null, true],
    [null, true],
    ['boutique', false],
  ]);
  const text = 'boutique: ЖК «Северный» в г. Новоградск, участок за 270 млн Ŧ';
  expect(world.newsQ).toEqual([{ m: 10, kind: 'rival', text, price: 270, who: 'boutique' }]);
  // Buying the plot does not touch the cash; the result of a house is booked at its handover.
  expect(rival.cash).toBe(500);
});

// Several queues need month 18 and 900 in cash, so month 17 or 899 alone rules them out. An order
// of null means that queues were not considered at all, whereas [0] is the outcome of a draw that
// settled on one.
test.each<[string, Character, month: number, cash: number, draws: number[], order: number[] | null]>([
  ['one queue at first', 'state', 17, 2000, [0.999], null],
  ['one queue without money', 'state', 18, 899, [0.999], null],
  ['one queue by habit', 'premium', 18, 2000, [0.999], null],
  ['one queue by chance', 'state', 18, 900, [0.4], [0]],
  // Plot 1 offers a side to the yard and one to the road: the road is quicker, the yard is dearer.
  ['the quickest first', 'state', 18, 900, [0.999], [1, 0]],
  ['the dearest first', 'tech', 18, 900, [0.999], [0, 1]],
  ['in any order', 'mass', 18, 900, [0.999, 0, 0], [1, 2, 0]],
])('%s', (_, ai, month, cash, draws, order) => {
  const rival = sampleRival(ai, { cash });
  const world = countryOf([rival], [], { month });
  const { plan, phases } = rivalStartProject(world, rival, cityPlot(1), 200, scriptedRng(...draws));
  // Without an order there is still one phase, because a house is always built in at least one.
  expect([plan.order, phases.length]).toEqual([order, order?.length ?? 1]);
});

test('only software that is on the market is used', () => {
  // At month 0 tsifra is not yet sold, and constructor is no product but a name that every object
  // inherits. Both fall back to the default stack, while kontur stays.
  const wish = { ...defaultStack, sod: 'tsifra', qc: 'kontur', ai: 'constructor' };
  expect(availableTools(sampleWorld({}, { month: 0 }), wish)).toEqual({ ...defaultStack, qc: 'kontur' });
  expect(availableTools(sampleWorld({}, { month: 167 }), wish).sod).toBe('tsifra');
});

test('complexes are named in turn, and numbered from the second round on', () => {
  const world = sampleWorld();
  const count = houseNameStems.length;
  // Two full rounds and one name more, so that the step into the second and into the third round
  // can both be seen.
  const names = Array.from({ length: 2 * count + 1 }, () => nextHouseName(world));
  const [first, last] = [houseNameStems[0], houseNameStems.at(-1)];
  expect([0, count - 1, count, 2 * count - 1, 2 * count].map((i) => names[i])).toEqual([
    `ЖК «${first}»`,
    `ЖК «${last}»`,
    `ЖК «${first} 2»`,
    `ЖК «${last} 2»`,
    `ЖК «${first} 3»`,
  ]);
  // The counter in the world grows by one per name, which keeps names apart even when different
  // companies ask for them.
  expect(world.jk).toBe(names.length);
});
