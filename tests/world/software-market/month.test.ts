/*
 * Runs the software market month by month and checks both the long course and the single changes.
 * The step may update a product, let one overtake another and queue an answer of the top vendor in
 * softQ, which is carried out in this or a later step. Whole careers use seeded numbers and are
 * checked for rules that hold throughout. Single changes use scripted draws, given in the order in
 * which the code takes them, so a change in that order breaks these tests.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import type { Slot } from '../../../src/sim/records/software.ts';
import { catalogue } from '../../../src/sim/software/catalogue.ts';
import { softwareSlots } from '../../../src/sim/software/products.ts';
import type { MarketRecord } from '../../../src/world/records/market.ts';
import type { World } from '../../../src/world/records/world.ts';
import { ensureMarket, releaseMonth, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { softwareMarketStep } from '../../../src/world/software-market/month.ts';
import {
  nextVersion,
  overtake,
  productUpdate,
  topVendorResponse,
} from '../../../src/world/software-market/product-changes.ts';
import { marketTargets } from '../../../src/world/tables/software-market.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { sampleWorld } from '../company/sample-company.ts';

afterEach(resetCatalogue);

/**
 * Hands out the live record, not a copy: a test can prepare a product through it and see later
 * changes in it.
 */
const recordOf = (world: World, product: string) => ensureMarket(world)[product] as MarketRecord;

/** A market on which nothing has happened yet. */
function marketIn(month: number): World {
  const world = sampleWorld({}, { month });
  ensureMarket(world);
  return world;
}

function career(seed: number, months: number, look?: (world: World) => void): World {
  const world = sampleWorld({}, { seed });
  for (; world.month < months; world.month++) {
    // The seed is built from the career and the month, so the draws of a month do not depend on
    // how many numbers earlier months used up.
    softwareMarketStep(world, makeRng((seed ^ 1597463007) + world.month * 7919));
    // Called after the step and before the month moves on, so the observer sees the month in which
    // the changes were made.
    look?.(world);
  }
  return world;
}

test('the same career brings the same market', () => {
  expect(career(5, 100)).toEqual(career(5, 100));
  expect(career(5, 100).soft).not.toEqual(career(6, 100).soft);
});

test('products grow up, and the top vendor stays ahead of all of them', () => {
  // Counts the kinds of change over all careers, to make sure at the end that the market really
  // moves.
  const kinds: Record<string, number> = {};
  const careers = 30;
  for (let seed = 1; seed <= careers; seed++) {
    const world = career(seed, 168, ({ softQ = [], month }) => {
      // A slot has at most one answer waiting, however many changes its rivals have made.
      expect(new Set(softQ.map(({ slot }) => slot)).size).toBe(softQ.length);
      // Answers come within two months, unless the top vendor has nothing to sell there yet.
      expect(softQ.every(({ slot, at }) => at > month - 1 || releaseMonth(slot, 'orvix') > month)).toBe(true);
    });
    // The in-house system takes no part in the market and still has its first version and price
    // after 168 months.
    expect(recordOf(world, 'sod:svoy')).toMatchObject({ ver: '1.0', cost: 6 });
    for (const [product, record] of Object.entries(world.soft ?? {})) {
      const [slot, key] = product.split(':') as [Slot, string];
      const top = recordOf(world, `${slot}:orvix`);
      const [release, first] = record.hist;
      expect(release?.kind).toBe('release');
      expect(record.hist.length).toBeLessThanOrEqual(20);
      // A history of 20 entries may have lost its oldest changes, and its second entry would then
      // not be the first change. Shorter ones show that a product rests for at least six months
      // after its release.
      if (key !== 'orvix' && first && record.hist.length < 20) {
        expect(first.m - releaseMonth(slot, key)).toBeGreaterThanOrEqual(6);
      }
      for (const { kind } of record.hist.slice(1)) kinds[kind] = (kinds[kind] ?? 0) + 1;
      if (key === 'orvix') continue;
      // Being equal is not enough: level and price of the top vendor have to be strictly higher.
      // The product's name is compared only so that a failure shows it.
      expect([product, record.lvl < top.lvl, record.cost < top.cost]).toEqual([product, true, true]);
      for (const [parameter, { direction }] of Object.entries(marketTargets[slot])) {
        // Nobody disputes where nobody supervises.
        if (product === 'qc:none' && parameter === 'dispute') continue;
        // The direction turns the sign where less is better: 0.2 against a rival's 0.3 is -0.1,
        // times -1 a lead of 0.1. A positive number means that the top vendor is ahead.
        const lead = ((top.params[parameter] ?? 0) - (record.params[parameter] ?? 0)) * direction;
        expect([product, parameter, lead > 0]).toEqual([product, parameter, true]);
      }
    }
  }
  // More than two overtakings and fifty updates per career on average, counted from histories that
  // keep no more than 20 entries each.
  expect(kinds.swap).toBeGreaterThan(2 * careers);
  expect(kinds.update).toBeGreaterThan(50 * careers);
});

test('in the first half-year nothing changes', () => {
  // The six steps are those of months 0 to 5. The news queue is not even created, so nothing was
  // announced.
  for (let seed = 1; seed <= 200; seed++) expect(career(seed, 6).newsQ).toBeUndefined();
});

test('a change is on sale in the month in which it happens', () => {
  const world = marketIn(20);
  // Slot, no overtake, every product ready, the last of them is taken, step, price, answer at once.
  softwareMarketStep(world, scriptedRng(0, 0.9, ...Array(11).fill(0), 0.99, 0.5, 0, 0));
  expect(recordOf(world, 'mobile:kontur').ver).toBe('2.0');
  // No rebuild is called here, so the step itself has to bring the new price into the shared
  // catalogue.
  expect(catalogue.mobile.kontur?.cost).toBe(6);
  expect(world.softQ).toEqual([{ slot: 'mobile', at: 20 }]);
});

test('an answer waits until the top vendor sells something in the slot', () => {
  const world = sampleWorld({}, { month: 7, softQ: [{ slot: 'ksp', at: 5 }] });
  // High draws keep the other products from changing, so only the waiting answer can act.
  const quiet = () => scriptedRng(...Array(40).fill(0.99));
  softwareMarketStep(world, quiet());
  // The answer was due in month 5, but it stays in the queue through month 7 and is given in month
  // 8, when the queue empties.
  expect(world.softQ).toHaveLength(1);
  world.month = 8;
  softwareMarketStep(world, quiet());
  expect([world.softQ, recordOf(world, 'ksp:orvix').at]).toEqual([[], 8]);
});

// The two parts are whole numbers and not a decimal, so 1.9 is followed by 1.10. A big step raises
// the first part and sets the second back to 0.
test.each([
  ['1.9', false, '1.10'],
  ['1.10', true, '2.0'],
  ['3.4', true, '4.0'],
])('after %s, big step %s, comes %s', (version, isMajor, next) => {
  expect(nextVersion(version, isMajor)).toBe(next);
});

test('an update closes a part of the gap, teaches a feature and moves the price', () => {
  const world = marketIn(12);
  // The first draw sets how far the gap closes, the second moves the price, here from 3 to 4. The
  // aim is 0.804, and a start of 0.92 gives 0.92 − 0.28 × 0.116 = 0.8875, stored as 0.888. The new
  // feature makes it a big step, so 2.0 follows 1.0.
  productUpdate(world, 'ksp', 'grafik', scriptedRng(0.5, 0.3));
  // One module, so the aim is 1 − 0.2 × 0.98; 28% of the way there.
  expect(recordOf(world, 'ksp:grafik')).toEqual({
    ver: '2.0',
    lvl: 3,
    cost: 4,
    params: { delayMult: 0.888 },
    feats: ['table', 'gantt', 'today_line'],
    hist: [
      { m: 0, ver: '1.0', note: 'На рынке', cost: 3, kind: 'release' },
      {
        m: 12,
        ver: '2.0',
        note: 'линия «сегодня» показывает, где стройка должна быть',
        cost: 4,
        kind: 'update',
        feat: 'today_line',
      },
    ],
    at: 12,
  });
  const text = 'ГрафикПро КСП 2.0: линия «сегодня» показывает, где стройка должна быть. Цена 4 млн Ŧ (было 3 млн Ŧ).';
  expect(world.newsQ).toEqual([{ m: 12, kind: 'product', text, product: 'ksp:grafik' }]);
});

// The rows sit at the edges of the draw: 0.44 still raises by one, 0.45 to 0.64 cut by one, and
// from 0.65 the price stays. Both moves have a limit, one below the top vendor's price and one at
// 1.
test.each<[string, number, number, number]>([
  ['a raise stops below the top vendor', 16, 0.44, 16],
  ['a raise', 12, 0.44, 13],
  ['a cut', 12, 0.45, 11],
  ['a cut never gives anything away', 1, 0.64, 1],
  ['mostly nothing happens', 12, 0.65, 12],
])('price of an update: %s', (_, cost, draw, expected) => {
  const world = marketIn(12);
  recordOf(world, 'sod:plandok').cost = cost;
  productUpdate(world, 'sod', 'plandok', scriptedRng(0, draw));
  expect(recordOf(world, 'sod:plandok').cost).toBe(expected);
});

test('the last feature is out of reach for rivals; without one the step is a small one', () => {
  const world = marketIn(12);
  // With the top vendor at level 5, a rival at 4 cannot learn another feature without drawing
  // level. The update gives 1.1, and its note speaks of a better result instead of a feature.
  Object.assign(recordOf(world, 'id:orvix'), { lvl: 5 });
  Object.assign(recordOf(world, 'id:akto'), { lvl: 4 });
  productUpdate(world, 'id', 'akto', scriptedRng());
  expect(recordOf(world, 'id:akto')).toMatchObject({ lvl: 4, ver: '1.1' });
  expect(recordOf(world, 'id:akto').hist.at(-1)).toMatchObject({ note: 'акты теряются реже', kind: 'update' });
});

test('after 25 updates the history holds the release and the 19 latest', () => {
  const world = marketIn(1);
  // One update in each month from 1 to 25. The release of month 0 is kept for good, and the months
  // 7 to 25 are the 19 latest, which makes 20 entries.
  for (; world.month <= 25; world.month++) productUpdate(world, 'sod', 'plandok', scriptedRng());
  const months = recordOf(world, 'sod:plandok').hist.map(({ m }) => m);
  expect(months).toEqual([0, ...Array.from({ length: 19 }, (_, i) => i + 7)]);
});

test('who overtakes takes the better price and half of the way that is left', () => {
  const world = marketIn(12);
  // Drawn: the second of sam and kontur, then the only one left.
  expect(overtake(world, 'qc', scriptedRng(0.9, 0))).toBe(true);
  const [sam, kontur] = [recordOf(world, 'qc:sam'), recordOf(world, 'qc:kontur')];
  expect(sam).toMatchObject({ ver: '2.0', lvl: 3, cost: 14, at: 12 });
  // All three numbers now beat those of kontur, which are 0.4, 0.35 and 0.65: sam finds more and
  // has fewer disputes.
  expect(sam.params).toEqual({ detect: 0.525, dispute: 0.235, punchFind: 0.735 });
  expect(sam.hist.at(-1)).toEqual({
    m: 12,
    ver: '2.0',
    note: 'большое обновление, обогнал СтройКонтур СК; появились предписания подрядчикам',
    cost: 14,
    kind: 'swap',
    over: 'kontur',
    feat: 'prescriptions',
  });
  // The prices change places, 14 for sam and 8 for kontur. The loser keeps its version and gets no
  // at, since a new price is not a change of the product, but its history tells of it.
  expect(kontur).toMatchObject({ ver: '1.0', cost: 8, lvl: 3 });
  expect(kontur.at).toBeUndefined();
  expect(kontur.hist.at(-1)).toMatchObject({
    kind: 'price',
    cost: 8,
    note: 'впереди теперь СтройСам СК, отсюда и цена',
  });
  // Both price changes are told in a single news item.
  expect(world.newsQ?.map(({ text }) => text)).toEqual([
    'СтройСам СК 2.0: большое обновление, СтройКонтур СК теперь позади; появились предписания подрядчикам. ' +
      'Цена 14 млн Ŧ (было 8 млн Ŧ), СтройКонтур СК теперь стоит 8 млн Ŧ.',
  ]);
});

test('of two equals the second one drawn climbs; one alone overtakes nobody', () => {
  const world = marketIn(12);
  // With the same numbers on both sides neither is weaker, so the order of drawing decides: sam is
  // drawn first and kontur climbs.
  recordOf(world, 'qc:sam').params = { ...recordOf(world, 'qc:kontur').params };
  overtake(world, 'qc', scriptedRng(0, 0));
  expect([recordOf(world, 'qc:sam').at, recordOf(world, 'qc:kontur').at]).toEqual([undefined, 12]);
  // The in-house system never takes part, so a slot with one more product is a slot with one.
  expect(overtake(world, 'sod', scriptedRng())).toBe(false);
  // In this slot kontur has just changed, so no pair is left in the same month.
  expect(overtake(world, 'qc', scriptedRng())).toBe(false);
});

test('the top vendor answers by being better, and dearer, than everybody', () => {
  const world = marketIn(12);
  const rival = recordOf(world, 'sod:plandok');
  // This rival asks 18, and the answer has to go above it, to 19. It also has to beat the rival's
  // numbers: 0.69 against 0.7 and 0.522 against 0.1.
  Object.assign(rival, { cost: 18, params: { approve: 0.7, catchCollisions: 0.1 } });
  // The rivals are far behind with their features: a draw decides whether a new one comes.
  topVendorResponse(world, 'sod', scriptedRng(0.5, 0.5, 0.9));
  // Taken once and read again after the second answer, which works because the record is changed
  // in place.
  const top = recordOf(world, 'sod:orvix');
  expect(top).toMatchObject({ cost: 19, ver: '1.1', lvl: 6, params: { approve: 0.69, catchCollisions: 0.522 } });

  // Now a rival at 5 is right behind the top vendor's 6, and a feature comes: level 7 and version
  // 2.0. The price rises to 20 although the rival still asks 18.
  rival.lvl = 5;
  topVendorResponse(world, 'sod', scriptedRng(0.5, 0.39));
  expect(top).toMatchObject({ cost: 20, ver: '2.0', lvl: 7 });
  expect(world.newsQ?.at(-1)?.text).toBe(
    'Lumora СОД 2.0: ответ конкурентам, сводка показывает, у кого на столе застрял документ. ' +
      'Цена 20 млн Ŧ (было 19 млн Ŧ).',
  );
  // An answer changes the top vendor's product in its own slot and in no other.
  expect(softwareSlots.filter((slot) => recordOf(world, `${slot}:orvix`).at === 12)).toEqual(['sod']);
});
