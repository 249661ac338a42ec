import { beforeAll, expect, test } from 'vitest';
import { registerScreens } from '../../../../src/ui/common/screens.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { resolveSingleLot } from '../../../../src/ui/hq/auction/single-round.ts';
import { newSingleRound } from '../../../../src/ui/hq/start/single-intro.ts';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

beforeAll(() => registerScreens({ showSingleAuction() {} }));

/** Who owns the three lots after these bids. */
function playLots(seed: number, bids: (number | null)[]): (string | null)[] {
  session.round = newSingleRound(seed);
  for (const bid of bids) resolveSingleLot(bid);
  return (session.round.lots ?? []).map(({ owner }) => owner);
}

test('the same seed and the same bids give the same owners, and nobody gets two plots', () => {
  for (let seed = 0; seed < 200; seed++) {
    // What comes after the third lot changes nothing.
    const owners = playLots(seed, [null, 300, null, 300]);
    expect(owners).toEqual(playLots(seed, [null, 300, null]));
    const sold = owners.filter(Boolean);
    expect(new Set(sold).size).toBe(sold.length);
  }
});

/** The single round in the page, as it begins. */
async function openRound(seed: number) {
  const page = await browser.open({ storage: { 'morvane.lang': 'en', 'morvane.muted': '1' } });
  const game = {
    state: await page.load<typeof import('../../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    table: await page.load<typeof import('../../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts'),
    start: await page.load<typeof import('../../../../src/ui/hq/start/single-intro.ts')>(
      'src/ui/hq/start/single-intro.ts',
    ),
  };
  await page.evaluate(
    ({ state: { session }, table: { registerScreens, screens }, start: { newSingleRound }, seed }) => {
      registerScreens({ showPreparation() {} });
      session.mode = 'single';
      session.round = newSingleRound(seed);
      screens.showSingleAuction();
    },
    { ...game, seed },
  );
  const textsOf = (selector: string) =>
    page
      .locator(selector)
      .evaluateAll((found) => found.map(({ textContent }) => (textContent ?? '').trim().replace(/\s+/g, ' ')));
  return { page, state: game.state, textsOf };
}

test('a player who wins nothing gets what is left, and drawing it again changes nothing', async () => {
  const { page, state, textsOf } = await openRound(8);
  expect(await textsOf('.lothead > .label')).toEqual(['Lot 1 of 3']);
  await page.click('.lottable tbody tr:last-child');
  expect(await textsOf('.lottable .on > td:first-child')).toEqual(['3']);
  // Another plot is looked at, but the same one is still on sale.
  expect(await textsOf('.lottable .me > td:first-child')).toEqual(['1 ▶']);
  // A double click passes on one plot, not on two.
  await page.dblclick('#skip');
  expect(await textsOf('.lothead > .label, .lastbids > h3')).toEqual(['Lot 2 of 3', 'Bids on lot 1']);
  await page.click('#skip');
  expect(await textsOf('.bidpanel > .hint:last-child')).toEqual([expect.stringContaining('This is the last lot.')]);
  await page.click('#skip');

  const result = await textsOf('.lothead > *');
  expect(result).toEqual([
    'Auction result',
    expect.stringMatching(/^Your plot: by the industrial zone, up to \d+ floors$/),
    expect.stringMatching(/^Bought for Ŧ\d+M\. All lots went to rivals, and you got what was left\.$/),
  ]);
  await state.evaluate(({ redrawScreen }) => redrawScreen());
  expect(await textsOf('.lothead > *')).toEqual(result);
  expect(await page.isEnabled('#next')).toBe(true);
});

test('a lot that nobody wanted did not go to a rival', async () => {
  const { page, textsOf } = await openRound(7);
  for (let lot = 0; lot < 3; lot++) await page.click('#skip');
  expect((await textsOf('.lothead > p'))[0]).toMatch(/\. You bought nothing at the auction and got what was left\.$/);
});

test('a high bid ends the auction at once, and everybody else gets a plot, too', async () => {
  const { page, state, textsOf } = await openRound(7);
  await page.focus('#bid');
  await page.keyboard.press('End');
  const [bid = ''] = await textsOf('#bidv');
  await page.click('#dobid');
  const [, , price = ''] = await textsOf('.lothead > *');
  expect(price).toMatch(/^Bought for Ŧ\d+M, \d+% above the starting price\.$/);
  expect(price).toContain(bid);
  expect(await textsOf('.lastbids > .win > span')).toEqual(['You']);
  const owners = await state.evaluate(({ session: { round } }) =>
    round.devs?.map(({ plot, gotLeftover }) => [!!plot, !!gotLeftover]),
  );
  expect(owners).toEqual([
    [true, false],
    [true, true],
    [true, true],
    [true, true],
  ]);
});
