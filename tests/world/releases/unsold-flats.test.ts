/*
 * Checks the monthly sale of flats left over after a handover. Each call of tailSalesMonth sells
 * one instalment of every tail and changes the world in place, so the tests call it repeatedly and
 * read the cash after each month. Its flag tells whether a house is under construction, which
 * decides where the money goes. The remaining tests cover the discount on the last flats and its
 * wording.
 */
import { expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { markers } from '../../../src/i18n/markers.ts';
import type { Tail } from '../../../src/world/records/company.ts';
import { tailSalesMonth } from '../../../src/world/releases/unsold-flats.ts';
import { sampleWorld } from '../company/sample-company.ts';

const flats = (fields: Partial<Tail> = {}): Tail => ({
  jk: 'ЖК «Проба»',
  left: 100,
  total: 100,
  per: 25,
  months: 4,
  disc: 1,
  ...fields,
});

test('the last flats bring their money month by month, then the papers write about it', () => {
  const world = sampleWorld({ cash: 600, tails: [flats(), flats({ per: 50, months: 2 })] });
  const cash = [1, 2, 3, 4].map(() => {
    tailSalesMonth(world, false);
    return world.player.cash;
  });
  // Both tails pay in the first two months, 25 + 50 each time; then the second is sold out and the
  // first goes on alone with 25.
  expect(cash).toEqual([675, 750, 775, 800]);
  expect(world.player.tails).toEqual([]);
  expect(world.news).toHaveLength(2);
  expect(world.news[0]).toMatchObject({ kind: 'release', mine: true, tone: 'good' });
});

test('while a house is being built the money waits', () => {
  const world = sampleWorld({ cash: 600, tailCash: 5, tails: [flats({ left: 25 })] });
  tailSalesMonth(world, true);
  // The instalment of 25 joins the 5 already waiting in tailCash, and the cash itself is not
  // touched.
  expect([world.player.cash, world.player.tailCash]).toEqual([600, 30]);
  expect(world.news[0]?.impact).toContain('придут на счёт, когда');
});

test('of a poorer house the last third goes at a discount, which is said once', () => {
  const world = sampleWorld({ cash: 0, tails: [flats({ per: 20, months: 5, disc: 0.85 })] });
  const cash = [1, 2, 3, 4, 5].map(() => {
    tailSalesMonth(world, false);
    return world.player.cash;
  });
  // A third of 100 is about 33. The third month still opens with 40 left and brings the full 20;
  // the fourth opens with 20 left and brings 20 × 0.85 = 17.
  expect(cash).toEqual([20, 40, 60, 77, 94]);
  expect(world.newsQ).toEqual([
    { m: 0, kind: 'market', text: 'ЖК «Проба»: последние квартиры отдаём со скидкой 15%', mine: true },
  ]);
});

test('a discount reads as bad news in every language', () => {
  for (const { id } of languages) {
    inLanguage(id, () => {
      // With 30 of 100 left the discount applies from the first month, so one call is enough to
      // produce the news.
      const world = sampleWorld({ tails: [flats({ left: 30, disc: 0.93 })] });
      tailSalesMonth(world, false);
      const [{ text } = { text: '' }] = world.newsQ ?? [];
      // The patterns are fetched inside inLanguage because they belong to the current language.
      // The text is compared with itself just so that a failure shows the phrase.
      expect([text, markers.marketWorsens().test(text), markers.marketImproves().test(text)]).toEqual([
        text,
        true,
        false,
      ]);
    });
  }
});
