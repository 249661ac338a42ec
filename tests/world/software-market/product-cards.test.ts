/*
 * Checks how software products are scored, ranked within a slot and shown on cards, both inside a
 * career and with `null` in place of a world. Each test builds its own sample world, then moves
 * `world.month` or edits the records that `ensureMarket` returns, and asks again. That works
 * because those records are the ones that rankings and cards read, so an edit shows in the next
 * call.
 */
import { expect, test } from 'vitest';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { softwareSlots, startingProducts } from '../../../src/sim/software/products.ts';
import { ensureMarket } from '../../../src/world/software-market/catalogue.ts';
import {
  marketHistory,
  productCard,
  productScore,
  slotRanking,
} from '../../../src/world/software-market/product-cards.ts';
import { sampleWorld } from '../company/sample-company.ts';

test('the score is the way from the free product to what the market can reach', () => {
  // The expected figures fit a straight line from 1 down to 0.7: (1 − 0.8) / (1 − 0.7) = 2/3, and
  // 0.7 itself gives the full 1.
  expect(productScore('ksp', { delayMult: 0.8 })).toBeCloseTo(2 / 3, 10);
  expect(productScore('ksp', { delayMult: 0.7 })).toBeCloseTo(1, 10);
  expect(productScore('ksp', {})).toBe(0);
  // A parameter that is missing has not moved; an unsupervised site starts with an average number of disputes.
  expect(productScore('qc', { dispute: 0.32 })).toBeCloseTo(0.5 / 3, 10);
});

test('the top vendor leads every slot, and whoever does without a product comes last', () => {
  const world = sampleWorld({}, { month: 100 });
  for (const slot of softwareSlots) {
    for (const ranking of [slotRanking(world, slot), slotRanking(null, slot)]) {
      expect([ranking[0], ranking.at(-1)]).toEqual(['orvix', defaultStack[slot]]);
    }
    // Compared as sets, since only membership matters here: without a career each starting product
    // of the slot is ranked, and nothing else.
    expect(new Set(slotRanking(null, slot))).toEqual(new Set(Object.keys(startingProducts[slot])));
  }
  // In the first month the top vendor's is still to come.
  expect(slotRanking(sampleWorld(), 'ksp')[0]).toBe('grafik');
});

test('of two equal products the dearer one stands first', () => {
  const world = sampleWorld({}, { month: 20 });
  const records = ensureMarket(world);
  // The spread gives the second product its own copy of the parameters, so both score the same
  // without sharing one object.
  Object.assign(records['sod:dokii'] ?? {}, { params: { ...records['sod:plandok']?.params } });
  // A function, so that the ranking is asked for anew after the price changes; the filter keeps
  // the ranking's order.
  const equals = () => slotRanking(world, 'sod').filter((key) => ['plandok', 'dokii'].includes(key));
  expect(equals()).toEqual(['plandok', 'dokii']);
  // Only the price changes between the two expectations, so the swap can come from nothing else.
  Object.assign(records['sod:dokii'] ?? {}, { cost: 12 });
  expect(equals()).toEqual(['dokii', 'plandok']);
});

test('a card shows the product of today', () => {
  const world = sampleWorld({}, { month: 39 });
  const awaited = productCard(world, 'qc', 'tnadzor');
  expect(awaited).toMatchObject({
    name: 'ТехНадзор СК',
    vendor: 'tnadzor',
    ver: '1.0',
    lvl: 4,
    app: true,
    isX: false,
    free: false,
    out: false,
    hist: [],
    rank: undefined,
  });
  // Month 40 is when this product comes out: at 39 it is still awaited, with no rank and no
  // history.
  world.month = 40;
  Object.assign(ensureMarket(world)['qc:tnadzor'] ?? {}, { ver: '2.0', cost: 19 });
  const card = productCard(world, 'qc', 'tnadzor');
  // `of` grows by one because the product now counts among those it is ranked with.
  expect(card).toMatchObject({ ver: '2.0', cost: 19, out: true, rank: 2, of: (awaited?.of ?? 0) + 1 });
  expect(card?.hist).toHaveLength(1);
  expect(card?.featNames).toEqual([
    'Чек-лист обхода',
    'Фото к замечаниям',
    'Предписания подрядчикам',
    'Мобильное приложение',
  ]);

  // Without a career a product is what it was when it came out.
  expect(productCard(null, 'qc', 'orvix')).toMatchObject({ cost: 21, lvl: 6, out: true, rank: 1, isX: true, hist: [] });
  expect(productCard(null, 'id', 'paper')).toMatchObject({ free: true, lvl: 1, app: undefined });
  // `constructor` is found on the prototype of any plain object, so a lookup that takes inherited
  // names would return something here.
  for (const key of ['constructor', 'domoy']) expect(productCard(world, 'qc', key)).toBeUndefined();
});

test('the history of the market begins with what comes out later', () => {
  const world = sampleWorld();
  // The market is set up before the month moves, so what is there from the start stays out of the
  // history.
  ensureMarket(world);
  expect(marketHistory(world)).toEqual([]);
  world.month = 13;
  // The newest entry comes first: months 13, 11, 8.
  const history = () => marketHistory(world, 3).map(({ m, slot, key, name }) => [m, slot, key, name]);
  expect(history()).toEqual([
    [13, 'mobile', 'orvix', 'Lumora Мобайл'],
    [11, 'mobile', 'kontur', 'СтройКонтур Мобайл'],
    [8, 'ksp', 'orvix', 'Lumora КСП'],
  ]);
});
