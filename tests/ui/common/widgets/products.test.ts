/*
 * Checks the words shown about software products: descriptions, ratings, vendor badges, platform
 * summaries, ready-made stacks and the guide. They are read from the shared catalogue, which is
 * first built from a sample career so that its products exist. Most stacks are written as
 * differences from defaultStack and completed by withProducts.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chooseLanguage } from '../../../../src/i18n/language.ts';
import type { Slot, Stack } from '../../../../src/sim/records/software.ts';
import { catalogue, defaultStack } from '../../../../src/sim/software/catalogue.ts';
import { softwareSlots } from '../../../../src/sim/software/products.ts';
import { presetStack, stackPresets } from '../../../../src/sim/software/stack-presets.ts';
import { softwareGuide } from '../../../../src/ui/common/guide/software.ts';
import { session } from '../../../../src/ui/common/session.ts';
import {
  platformSummary,
  productDescription,
  ratingBars,
  vendorBadge,
} from '../../../../src/ui/common/widgets/products.ts';
import { rebuildCatalogue } from '../../../../src/world/software-market/catalogue.ts';
import { sampleWorld } from '../../../world/company/sample-company.ts';
import { wordsOf } from '../../words.ts';

// All products of a whole career.
beforeAll(() => {
  chooseLanguage('en');
  rebuildCatalogue(sampleWorld());
});
afterAll(() => {
  rebuildCatalogue();
});

const withProducts = (products: Partial<Stack>): Stack => ({ ...defaultStack, ...products });

test('every product says what it does, and every paid one has its marks', () => {
  const products = softwareSlots.flatMap((slot) =>
    Object.entries(catalogue[slot]).map(([key, row]) => ({ slot, key, row })),
  );
  for (const { slot, key, row } of products) {
    // The slot and key are passed as the message, since a failure inside the loop would not tell
    // which product it was.
    expect(productDescription(slot, key), `${slot}:${key}`).toMatch(/\w{3}/);
    expect(Boolean(ratingBars(slot, key)), `${slot}:${key}`).toBe(row.cost > 0);
  }
  // Plain objects inherit a constructor property, so a bare lookup by key would find something
  // that is no product.
  expect(productDescription('sod', 'constructor')).toBeUndefined();
});

test('a line about a product goes when the market has made it untrue', () => {
  const { plandok } = catalogue.sod;
  const { sam } = catalogue.qc;
  if (!plandok || !sam) throw new Error('A product is missing.');
  expect(productDescription('sod', 'tsifra')).toContain('more often than PlanDoc');
  // The row is changed in place, and the description follows at once: the comparison with PlanDoc
  // is made from current figures, not kept as fixed text.
  plandok.catchCollisions = 0.3;
  expect(productDescription('sod', 'tsifra')).not.toContain('more often than PlanDoc');
  sam.app = true;
  expect(productDescription('qc', 'sam')).toContain('phone');
  // The edited rows belong to the catalogue that later tests read too, so it is built again.
  rebuildCatalogue(sampleWorld());
});

/**
 * One module is listed without a bonus, two of one vendor give 5% and four give 15%. DocAI comes
 * before SiteOutline because its first slot, sod, precedes qc.
 */
const stacks: [what: string, stack: Partial<Stack>, summary: string][] = [
  ['nothing that was paid for', {}, 'No modules that strengthen each other yet.'],
  ['a product that stands alone', { ksp: 'grafik' }, 'No modules that strengthen each other yet.'],
  ['one module', { id: 'plandok' }, 'PlanDoc: As-built'],
  ['four of one vendor', { sod: 'orvix', ksp: 'orvix', qc: 'orvix', ai: 'orvix' }, 'Lumora: CDE, CPM, SS, AI · +15%'],
  [
    'two vendors, in the order of the slots',
    { sod: 'dokii', qc: 'kontur', ai: 'dokii' },
    'DocAI: CDE, AI · +5% SiteOutline: SS',
  ],
];
test.each(stacks)('the platforms of a stack with %s', (_, stack, summary) => {
  expect(wordsOf(platformSummary(withProducts(stack)))).toBe(summary);
});

/**
 * The words "with it" appear when the product is not yet in the stack: dokii in sod alone is one
 * module, and adding ai makes it 2 of 2.
 */
const badges: [slot: Slot, key: string, stack: Partial<Stack>, badge: string][] = [
  ['ai', 'none', {}, ''],
  ['qc', 'sam', {}, 'stands alone, no links'],
  ['ai', 'dokii', { sod: 'dokii', ai: 'dokii' }, 'DocAI: 2 of 2 modules · +5%'],
  ['ai', 'dokii', { sod: 'dokii' }, 'DocAI: with it, 2 of 2 modules · +5%'],
  // It takes the place of the slot's present product.
  ['sod', 'plandok', { sod: 'dokii', ai: 'dokii' }, 'PlanDoc: with it, 1 of 3 modules'],
];
test.each(badges)('the badge of %s:%s beside %o', (slot, key, stack, badge) => {
  expect(wordsOf(vendorBadge(withProducts(stack), slot, key))).toBe(badge);
});

test('a ready-made stack takes all of its vendor, and free products elsewhere', () => {
  // The order of the presets is checked as well. The first vendor fills all seven slots, so
  // nothing of defaultStack is left; the last preset is defaultStack itself.
  expect(stackPresets.map(({ vendor }) => presetStack(vendor))).toEqual([
    { sod: 'orvix', ksp: 'orvix', qc: 'orvix', id: 'orvix', handover: 'orvix', mobile: 'orvix', ai: 'orvix' },
    withProducts({ sod: 'plandok', ksp: 'plandok', id: 'plandok' }),
    withProducts({ qc: 'kontur', handover: 'kontur', mobile: 'kontur' }),
    withProducts({ sod: 'dokii', ai: 'dokii' }),
    defaultStack,
  ]);
});

test('the guide names the next product to come, until all of them are there', () => {
  const guideIn = (month: number, stack: Partial<Stack>) => {
    // The guide is handed only the stack; the month reaches it through session.career, which must
    // be set before the call.
    session.career = sampleWorld({}, { month });
    return wordsOf(softwareGuide(withProducts(stack)));
  };
  expect(guideIn(5, {})).toMatch(/: 0 of 7 .* Next on the market: Lumora CPM, year 1, mo\. 9\. Start with /);
  // The lookbehind rejects the line about the next product anywhere before the closing advice, so
  // by month 64 it must be gone.
  expect(guideIn(64, { sod: 'orvix' })).toMatch(/: 1 of 7 .*(?<!Next on the market.*) From here on, /);
});
