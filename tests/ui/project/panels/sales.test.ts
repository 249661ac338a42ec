/*
 * Follows the sales figures from the house to the screen. salesRecord turns a project into prices,
 * campaigns and buyers, and salesMarkup draws that record, so some tests check the record, others
 * the finished markup, and one compares an offer with what runCampaign really yields. Expected
 * texts are English, hence the language set around the whole run.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { sampleContext } from '../../../../look/software/sample-context.ts';
import { chooseLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import type { SalesRecord } from '../../../../src/software/kit/context.ts';
import { salesMarkup } from '../../../../src/software/screens/sales.ts';
import { salesRecord } from '../../../../src/ui/project/panels/sales.ts';
import { runCampaign } from '../../../../src/world/company/advertising.ts';
import { campaigns } from '../../../../src/world/tables/campaigns.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';

beforeAll(() => chooseLanguage('en'));
afterAll(() => chooseLanguage('ru'));

const house = (now: Partial<Project> = {}): Project => Object.assign(sampleHouse(), now);
const campaign = (record: SalesRecord, key: string) => record.camps.find((one) => one.key === key);

test('a campaign brings what its button says, once its time, its level and the house allow it', () => {
  const project = house({ mkt: 30, month: 4 });
  // The offer is taken before the campaign runs, because running it changes the project: the same
  // house asked again afterwards has to wait 3 months.
  const offer = campaign(salesRecord(project, 1.3, 6), 'target');
  expect(offer).toMatchObject({ ready: true, ok: true, need: 0 });
  expect(runCampaign(project, 'target', 1.3)).toBe(offer?.pts);
  expect(campaign(salesRecord(project, 1, 6), 'target')).toMatchObject({ ready: false, wait: 3 });

  // The last argument is the company's level. At 5 the campaign names the level it needs, 6; at 6
  // and above need is 0.
  expect(campaign(salesRecord(project, 1, 5), 'target')).toMatchObject({ ok: false, need: 6 });
  // Level 20 is plenty, so need is 0, yet the house itself is not far enough; with progress 0.7
  // the same campaign is allowed.
  expect(campaign(salesRecord(project, 1, 20), 'fest')).toMatchObject({ ok: false, need: 0 });
  expect(campaign(salesRecord(house({ progress: 0.7 }), 1, 20), 'fest')).toMatchObject({ ok: true });
});

test('the price of a square metre is that of place and class, whatever this house is worth', () => {
  const { base } = salesRecord(house({ valueMult: 1 }));
  expect(salesRecord(house({ valueMult: 1.3 })).base).toBe(base);
});

test('outside a career no campaign waits for a level', () => {
  // No level is passed here, and that must not be read as level zero, which would lock campaigns.
  expect(salesRecord(house()).camps.map(({ need }) => need)).toEqual(Object.keys(campaigns).map(() => 0));
});

/**
 * Without a record nothing is spread over the sample context, so the key is left out rather than
 * set to undefined.
 */
const screenOf = (sales?: SalesRecord) => salesMarkup({ ...sampleContext('first'), ...(sales && { sales }) }).text;
/**
 * Matches opening tags only, which is enough to see whether a button is disabled.
 */
const buttons = (screen: string, kind: string) => screen.match(new RegExp(`<button[^>]*data-${kind}[^>]*>`, 'g')) ?? [];

test('each price says what it brings, as long as it can still be chosen', () => {
  const record = salesRecord(house({ priceK: 0.1 }), 1, 20);
  const steps = [
    { k: 0, rv: 1 },
    { k: 0.2, rv: 0.9 },
  ];
  // Made-up steps keep the expectation independent of the real price table: k 0.2 must read as
  // +20% and rv 0.9 as ×0.9, marked bad because it lies below 1.
  const open = screenOf({ ...record, steps, priceK: 0.2, score: 5 });
  expect(open).toMatch(/aria-pressed="true"[^>]*>\+20%<small class="bad">×0\.9</);
  expect(buttons(open, 'price').some((button) => button.includes('disabled'))).toBe(false);

  // On the punch list prices are fixed, so their effects vanish and their buttons are disabled,
  // while at least one campaign can still be run.
  const settled = screenOf(salesRecord(house({ phase: 'punch', progress: 1 }), 1, 20));
  expect(settled).not.toMatch(/<small class="(good|bad)">/);
  expect(buttons(settled, 'price').every((button) => button.includes('disabled'))).toBe(true);
  expect(buttons(settled, 'camp').some((button) => !button.includes('disabled'))).toBe(true);

  // After handover no campaign is left to press, but a level that is still missing is named all
  // the same.
  const sold = screenOf(salesRecord(house({ done: true, score: 7, phase: 'occupancy' }), 1, 5));
  expect(buttons(sold, 'camp').every((button) => button.includes('disabled'))).toBe(true);
  expect(sold).toContain('level 6');
});

test('the shares of the buyers close the circle; without a record the screen stays whole', () => {
  const mix = { gold: 0.05, normal: 0.52, picky: 0.22, shady: 0.21 };
  const degrees = screenOf({ ...salesRecord(house(), 1, 1), mix }).match(/[\d.]+(?=deg)/g);
  // Each share starts where the one before ended: 0.05 × 360 = 18, then 187.2 more makes 205.2,
  // 79.2 more makes 284.4, and the last 75.6 reach 360.
  expect(degrees?.map(Number)).toEqual([0, 18, 18, 205.2, 205.2, 284.4, 284.4, 360]);
  expect(screenOf()).toContain('×1</b>');
  expect(screenOf()).not.toMatch(/NaN|undefined|\{\d\}|[а-яё]/i);
});
