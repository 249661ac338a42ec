/*
 * Checks the parts that all the software screens share: the look and abilities of a product, news
 * about versions, figures, chips and photo tiles. The look comes from vendor and price within the
 * market handed in, and the features follow from the look or, in a career, from what the product
 * has learnt. The texts go straight into the page, so several tests check that foreign characters
 * arrive escaped. The sample contexts replace a running game, and the last test makes sure that
 * they are filled.
 */
import { expect, test } from 'vitest';
import { sampleContext, sampleOf } from '../../../look/software/sample-context.ts';
import { catalogue } from '../../../src/sim/software/catalogue.ts';
import { laterProducts, startingProducts } from '../../../src/sim/software/products.ts';
import { stageNames } from '../../../src/sim/stages.ts';
import { appOf, featuresOf, newVersionBanner, skinOf, tierOf, versionInfo } from '../../../src/software/kit/frame.ts';
import { defectTile, placeholderPhoto } from '../../../src/software/kit/photo-tiles.ts';
import { softSkins, tierFeatures } from '../../../src/software/kit/skins.ts';
import { chipRow, formatsOf, kpiTile, percentText } from '../../../src/software/kit/widgets.ts';
import { softwareFeatures } from '../../../src/world/tables/software-features.ts';

const slots = Object.keys(softSkins) as (keyof typeof softSkins)[];

test('free products have no tab, the top vendor always has the platform', () => {
  const paid = slots.flatMap((slot) =>
    Object.keys(startingProducts[slot]).map((key) => [`${slot}:${key}`, skinOf(slot, key, startingProducts)?.skin]),
  );
  expect(Object.fromEntries(paid)).toMatchObject({ 'sod:excel': undefined, 'sod:svoy': 1, 'qc:none': undefined });
  for (const slot of slots) expect(skinOf(slot, 'orvix', startingProducts)?.skin).toBe(4);
  // A key that each object inherits must not pass for a product, even when free ones are asked
  // for.
  expect(skinOf('sod', 'constructor', startingProducts, { free: true })).toBeUndefined();
});

test('a newcomer looks as dear as it is among all paid products of its slot', () => {
  const market = { ...startingProducts, sod: { ...startingProducts.sod, ...laterProducts.sod } };
  // Puts a newcomer with this price and vendor into a copy of the market, leaving the shared
  // tables as they are.
  const withPrice = (cost: number, vendor = 'new') => ({
    ...market,
    sod: { ...market.sod, newcomer: { name: 'Новая СОД', cost, vendor } },
  });
  // Six paid products: the cheapest third is a plain tool.
  const tiers = [5, 7, 10, 12, 14, 20].map((cost) => skinOf('sod', 'newcomer', withPrice(cost))?.skin);
  expect(tiers).toEqual([1, 1, 2, 2, 3, 3]);
  // At the same price of 5 the vendor "new" gets 1, so here the vendor decides before the price
  // does.
  expect(skinOf('sod', 'newcomer', withPrice(5, 'x'))?.skin).toBe(4);
  expect(skinOf('sod', 'newcomer', withPrice(0))).toBeUndefined();
  // Where skinOf finds no look, tierOf still answers with 1. A tier set in the context goes before
  // both, even for a free product.
  expect(tierOf({ TOOLS: withPrice(0) }, 'sod', 'newcomer')).toBe(1);
  expect(tierOf({ TOOLS: market, tier: 3 }, 'sod', 'excel')).toBe(3);
});

test('without a market the look decides what a product can do; in a career it is what it has learnt', () => {
  for (const slot of slots) {
    const known = Object.keys(softwareFeatures[slot]);
    for (const features of tierFeatures[slot]) expect(known).toEqual(expect.arrayContaining(features));
  }
  // Looks count from 1 and the table from 0, so entry 3 belongs to look 4.
  expect(appOf(sampleOf('first', 'qc', 'orvix'), 'qc').feats).toEqual(new Set(tierFeatures.qc[3]));
  const career = appOf(sampleOf('first', 'mobile', 'kontur', { isCareer: true }), 'mobile');
  expect([...career.feats]).toEqual(['photos', 'geotag', 'defects_on_plan']);
  // An empty list means that nothing has been learnt yet. It must not fall back to the features of
  // look 4.
  expect(featuresOf({ feat: { qc: [] } }, 'qc', 4).size).toBe(0);
});

test('a version is news for three months, and its note can bring no mark-up', () => {
  const context = sampleContext('first');
  const info = (now: number, events: [m: number, note: string][]) => {
    // Versions are numbered by their place in the list, so the first event is 1.0 and the second
    // 1.1.
    const hist = events.map(([m, note], i) => ({ m, note, ver: `1.${i}`, cost: 1, kind: 'update' }));
    return { ...context, now, ver: { sod: { ver: '2.0', hist } } };
  };
  const fresh = (now: number, ...events: [number, string][]) => versionInfo(info(now, events), 'sod')?.fresh?.ver;
  // An update of month 5 is unknown in month 4, news from 5 up to and including 8, and old in 9.
  expect([4, 5, 8, 9].map((now) => fresh(now, [5, 'статусы']))).toEqual([undefined, '1.0', '1.0', undefined]);
  // Of two updates in the same month the later entry wins, and the order of the list does not let
  // an older one take over.
  expect(fresh(5, [5, 'раньше'], [5, 'позже'], [2, 'давно'])).toBe('1.1');
  // The newest update has no note, so there is no news; the older one does not step in, although
  // its month would still count.
  expect(fresh(5, [3, 'есть'], [5, ''])).toBeUndefined();
  expect(versionInfo(context, 'sod')).toBeUndefined();
  expect(newVersionBanner(info(5, [[5, '<img src=x>']]), 'sod').text).toContain('&lt;img src=x&gt;');
});

test('figures and chips', () => {
  // Values outside 0 to 1 are held at the ends, so a bar never runs out of its frame.
  expect([0.456, -0.2, 1.7].map(percentText)).toEqual(['46%', '0%', '100%']);
  const plain = formatsOf({});
  // Halves are rounded up, and thousands are parted by a space that does not break.
  expect([plain.dec(2.5), plain.fmt(1234567.5), plain.r1(0.25)]).toEqual(['2,5', '1\u00a0234\u00a0568', '0,3']);
  const marked = (current: string | number) => chipRow('floor', [[3, '3', 0]], current).text.includes('dsh-chip on');
  // Chips compare strictly: a filter kept as the text '3' does not mark the chip whose value is
  // the number 3.
  expect([marked(3), marked('3')]).toEqual([true, false]);
  expect(kpiTile('<b>', 1).text).toBe('<div class="dsh-kpi "><span>&lt;b&gt;</span><b>1</b></div>');
});

test('a placeholder is the same every time; its tile names the photo to come', () => {
  // Seed 0 gives the same picture as seed 1.
  expect(placeholderPhoto(0).text).toBe(placeholderPhoto(1).text);
  expect(placeholderPhoto(7, 'site').text).not.toBe(placeholderPhoto(7).text);
  // The text lands inside an attribute, so the quotation mark has to be escaped as well as the
  // angle brackets.
  expect(defectTile({ seed: 5, d: '"><script>' }, 40, 40).text).toContain('data-kind="d:&quot;&gt;&lt;script&gt;"');
});

test('the sample house is a real one', () => {
  const { p, G, ksp, bim, phone } = sampleOf('middle', 'qc', 'kontur');
  expect(G.docs?.length).toBeGreaterThan(10);
  expect(G.ph?.items.length).toBeGreaterThan(0);
  expect(G.kspFact?.[stageNames[0]]).toEqual({ a: 0, b: expect.any(Number) });
  // The plan on screen ends three months after the building work does.
  expect(ksp.stages.map(({ b }) => b).at(-1)).toBe(p.workMonths + 3);
  expect([bim.floors, phone.flatsPerFloor, phone.floors > 1]).toEqual([12, 4, true]);
  expect(Object.keys(catalogue.qc)).toContain(p.plan.tools.qc);
});
