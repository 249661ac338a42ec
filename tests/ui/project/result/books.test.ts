/*
 * Checks that the books of a finished house balance, both in the data and in the figures on the
 * screen. Rounds are played to the end by `singleRound` or `careerRound` with different habits of
 * answering, and `resultOf` then settles them and draws the panels. `expectBalancedBooks` works on
 * exact amounts, while `expectSumAsShown` reads the rounded figures back out of the markup, as a
 * player would add them up. `expectReadable` looks for broken or untranslated text in the same
 * markup.
 */
import { expect, test } from 'vitest';
import { roundHalfUp, sum } from '../../../../src/base/numbers.ts';
import { inLanguage, type Lang, languages } from '../../../../src/i18n/language.ts';
import type { Plan } from '../../../../src/sim/records/plan.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { accountOf } from '../../../../src/ui/project/result/account.ts';
import { bookedLines, plannedCost } from '../../../../src/ui/project/result/bills.ts';
import { paidLines } from '../../../../src/ui/project/result/money-lines.ts';
import { resultPanels } from '../../../../src/ui/project/result/summary-panels.ts';
import { houseRating } from '../../../../src/world/releases/house-score.ts';
import { residentReviews } from '../../../../src/world/releases/reviews.ts';
import { settleProject } from '../../../../src/world/releases/settlement.ts';
import { type BuildingRound, careerRound, singleRound, type Wish } from '../rounds.ts';

/** Everything of the result but the page: the career has the house, and the screen its mark-up. */
function resultOf(round: BuildingRound): string {
  const { player, world } = round;
  // Only a career has a company to settle with. This changes its cash and must come before the
  // panels are drawn, as they are given the round with its settlement.
  if (world) round.settlement = settleProject(world, player);
  round.result = { place: 1, rating: houseRating(player), reviews: residentReviews(player, 17) };
  return resultPanels(player, round).text;
}

function expectBalancedBooks({ player }: { player: Project }): void {
  const { value = 0, profit = 0, spent } = player;
  // Whatever was spent must be the whole difference between value and profit, to within rounding
  // of the floating-point sums.
  expect(value - spent).toBeCloseTo(profit, 6);
  // Booked lines hold costs as negative amounts, so the sign is turned to add them to the planned
  // cost.
  const unplanned = sum(bookedLines(player).map(([amount]) => -amount));
  // Less than half a million is no line.
  expect(Math.abs(plannedCost(player) + unplanned - spent)).toBeLessThan(0.5);
}

/** Adds up what the screen shows, in any language: what was paid and what was planned are all that the house cost. */
function expectSumAsShown(markup: string, { value = 0, profit = 0 }: Project): void {
  // If the list or the hint after it is missing, both parts stay empty and the final check fails,
  // as no figure is found.
  const [, lines = '', rest = ''] = /<ul class="bill">(.*?)<\/ul>\s*<p class="hint">(.*?)<\/p>/s.exec(markup) ?? [];
  // Drops separators and signs alike, so '−1 234' becomes 1234. The sign has to come from the
  // class of the figure instead.
  const whole = (text: string) => Number(text.replace(/\D/g, ''));
  const paid = [...lines.matchAll(/<b class="num cost ([^"]*)">([^<]*)</g)];
  const unplanned = sum(paid.map(([, sign, figure = '']) => (sign === 'plus' ? -1 : 1) * whole(figure)));
  // Rounds value and profit separately, as the screen does. With a value of 1300, a profit of 200
  // and unplanned costs of 80, the hint must name 1300 − 200 − 80 = 1020.
  const cost = roundHalfUp(value) - roundHalfUp(profit);
  expect([...rest.matchAll(/\d(?:[\d.,\s]*\d)?/g)].map(([figure]) => whole(figure))).toContain(cost - unplanned);
}

/** What a player would take for a fault of the game. */
const faults = /NaN|undefined|null|Infinity|\[object|\{\w+\}|[−-]−|\+−|\.\.| ,/;

function expectReadable(markup: string, language: Lang): void {
  const text = markup.replace(/<[^>]*>/g, ' ').replace(/ (?= )/g, '');
  // Up to 60 characters before the fault are matched too, so that a failure shows where it stands.
  expect(text.match(new RegExp(`.{0,60}(?:${faults.source})`))?.[0]).toBeUndefined();
  // Searches the markup with its tags, so an untranslated hint in an attribute is found as well.
  if (language !== 'ru') expect(markup.match(/.{0,40}[а-яё]/i)?.[0]).toBeUndefined();
}

/**
 * Each habit picks an option by its position: the first, the second or the last one offered.
 */
const answers: Record<string, Wish['answer']> = {
  pays: () => 0,
  waits: () => 1,
  tricks: ({ options = [] }) => options.length - 1,
};
const plans: Partial<Plan>[] = [
  { cls: 'comfort', designer: 'cheap', gpIndex: 0, price: 0.2 },
  { cls: 'business', designer: 'mid', gpIndex: 1 },
  { cls: 'comfort', designer: 'bim', gpIndex: 2, price: -0.1 },
];

/**
 * Five numbers of queues times three habits make 15 houses. Plan and habit share an index, while
 * the language moves on with the queues, so a habit is not tied to one language. For three queues
 * and the last habit the seed is 10 × 3 + 2 = 32, and no two houses share one.
 */
const houses = [1, 2, 3, 4, 5].flatMap((queues) =>
  Object.entries(answers).map(([habit, answer], i) => ({
    name: `${queues} ${habit}`,
    language: (languages[(queues + i) % languages.length] as (typeof languages)[number]).id,
    wish: { seed: 10 * queues + i, queues, answer, plan: plans[i] } satisfies Wish,
  })),
);

test.each(houses)('a single round adds up and can be read: $name, $language', ({ wish, language }) => {
  inLanguage(language, () => {
    const round = singleRound('done', wish);
    const result = resultOf(round);
    expectReadable(result, language);
    expectSumAsShown(result, round.player);
    expectBalancedBooks(round);
  });
});

test.each(houses)('a career adds up with the company’s cash: $name, $language', ({ wish, language }) => {
  inLanguage(language, () => {
    const round = careerRound('done', { ...wish, company: 'new' });
    const { player } = round.world ?? {};
    if (!player) throw new Error('A career has a company.');
    // Half a million is lost in rounding, whatever the company had before.
    player.cash = roundHalfUp(player.cash);
    // An unsold remainder and an old debt from earlier, set before the settlement so that the
    // account has to deal with both.
    player.tailCash = 12.4;
    player.rescueDebt = 150;
    // Taken after the rounding and before `resultOf`, which settles the house and changes the
    // cash.
    const before = player.cash;
    expectReadable(resultOf(round), language);
    expectBalancedBooks(round);

    const account = accountOf(round.player, round.settlement as NonNullable<typeof round.settlement>);
    expect([account.before, account.now]).toEqual([before, player.cash]);
    // Compared exactly, without tolerance: the figures a player sees must lead from the old cash
    // to the new one.
    expect(before + account.profit + account.earlier - account.unsold - account.repaid).toBe(player.cash);
    // The unsold part may stray from the settlement's own figure by less than 2, which leaves room
    // for rounding while the sum above stays exact.
    expect(Math.abs(account.unsold - (round.settlement?.tail ?? 0))).toBeLessThan(2);
  });
});

test('a grown company and a house of five queues', () => {
  inLanguage('en', () => {
    const round = careerRound('done', { queues: 5 });
    expectReadable(resultOf(round), 'en');
    expectBalancedBooks(round);
    const amounts = paidLines(round.player).map(([amount]) => amount);
    // Costs are negative, so rising order puts the dearest first. The list is copied because
    // `sort` would reorder the original and the check would compare it with itself.
    expect(amounts).toEqual([...amounts].sort((a, b) => a - b));
    // `careerRound` makes its round the current one, and drawing the result must not replace it.
    expect(session.round).toBe(round);
  });
});
