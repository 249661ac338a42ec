/*
 * Checks what settling a finished house does to the company and the world. The helpers build a
 * world and a house, settleProject changes the world in place and returns the figures, and the
 * tests read both sides. The first test follows one settlement through cash, reputation, history
 * and news; the later ones vary a single input to pin a limit, such as the caps on reputation, the
 * share of unsold flats or the cash below which the company is bankrupt.
 */
import { expect, test } from 'vitest';
import type { Project } from '../../../src/sim/records/project.ts';
import type { Company } from '../../../src/world/records/company.ts';
import { settleProject } from '../../../src/world/releases/settlement.ts';
import { person } from '../company/sample-company.ts';
import { finishedHouse, formerHouse, worldWith } from './finished-house.ts';

test('the first house goes back to the company', () => {
  const house = finishedHouse({ mkt: 5 });
  const world = worldWith({ active: house, activeG: { act: 3 }, tailCash: 12, rep: 30 });
  const settlement = settleProject(world, house);

  // Sold by the handover: 0.78 + 0.04 for advertising + 0.096 for the score.
  expect(settlement.tail).toBeCloseTo(1200 * 0.084, 6);
  expect(settlement).toMatchObject({ tailMonths: 9, cashNow: 711, rd: 23, rpGain: 8, soft: true, goalOk: true });
  // The parts add up to rd: 8 + 6 + 6 + 3 = 23. The reputation of 30 given above therefore ends at
  // 53.
  expect(settlement.repParts).toEqual([
    ['Срок', 8],
    ['Дефекты у жильцов', 6],
    ['Оценка жильцов', 6],
    ['Цель совета', 3],
  ]);

  const { player } = world;
  expect(player).toMatchObject({ active: null, activeG: null, cash: 711, tailCash: 0, rep: 53, rp: 8, goalsDone: 1 });
  // The unsold 0.084 of 1200 is 100.8, paid out over 9 months at 11.2 each. At the start left and
  // total are equal, and disc 1 means full price.
  expect(player.tails).toEqual([
    { jk: 'ЖК «Проба»', left: settlement.tail, total: settlement.tail, per: settlement.tail / 9, months: 9, disc: 1 },
  ]);
  // The company's own history keeps the gains in reputation and points next to the record; the
  // list of releases in the world gets the bare record.
  expect(player.history).toEqual([{ ...settlement.rec, rd: 23, rpGain: 8 }]);
  expect(player.cands).toHaveLength(4);
  expect(world.releases).toEqual([settlement.rec]);
  expect(world.cities.novo?.built).toEqual([house]);
  expect(world.news.at(-1)).toMatchObject({ kind: 'release', city: 'novo', score: 7.9, mine: true, tone: 'good' });
  expect([player.bankrupt, player.over]).toEqual([false, false]);
});

test('near the top, a house brings only the reputation that still has room', () => {
  const world = worldWith({ rep: 88 });
  // From 88 there are 12 points left to 100, so rd is the gain actually booked, and the history
  // has to show the same number.
  expect(settleProject(world, finishedHouse()).rd).toBe(12);
  expect([world.player.rep, world.player.history.at(-1)?.rd]).toEqual([100, 12]);
});

test('what the company spent while it was building stays spent', () => {
  // The house has taken 600 of the company's own funds, so any cash other than 600 stands for
  // money moved during construction. With 480 left the result is 600 − 480 = 120 lower, and with
  // −40 it is 640 lower.
  const settled = (cash: number) => settleProject(worldWith({ cash }), finishedHouse({ ownFunds: 600 })).cashNow;
  const undisturbed = settled(600);
  expect(settled(480)).toBe(undisturbed - 120);
  expect(settled(-40)).toBe(undisturbed - 640);
});

test.each<[string, Partial<Project>, number, number]>([
  ['a poor house sells slowly and cheaply', { score: 4 }, 0.172, 0.85],
  ['a fair one', { score: 6 }, 0.148, 0.93],
  ['no advertising sells everything', { mkt: 40 }, 0.05, 1],
  ['every further queue leaves more', { phases: Array(3).fill({}) }, 0.204, 1],
  ['high prices leave more, up to half', { priceKEff: 1 }, 0.5, 1],
])('unsold flats: %s', (_, result, share, disc) => {
  const world = worldWith();
  const { tail } = settleProject(world, finishedHouse(result));
  expect(tail).toBeCloseTo(1200 * share, 6);
  expect(world.player.tails[0]?.disc).toBe(disc);
});

test('cheap flats sell out', () => {
  const world = worldWith();
  expect(settleProject(world, finishedHouse({ mkt: 40, priceKEff: -0.1 })).tail).toBe(0);
  // Nothing unsold means no entry at all, rather than one with zero left in it.
  expect(world.player.tails).toEqual([]);
});

const trouble = { overdue: 3, lateDefects: 6, courts: 2, repAdj: -2.4 };

test('a first house is forgiven half of everything', () => {
  const parts = (history: Company['history']) =>
    settleProject(worldWith({ history }), finishedHouse({ ...trouble, month: 40 })).repParts;
  // 4.7 − 1.32 − 1.05 − 0.5 + 0.3 = 2.1 stars
  expect(parts([formerHouse()]).map(([, points]) => points)).toEqual([-15, -6, -6, -4, -2, 3]);
  // Every loss is halved and an odd one is rounded in the company's favour: −15 becomes −7, −6
  // becomes −3. The gain of 3 from the list above does not appear here.
  expect(parts([]).map(([, points]) => points)).toEqual([-7, -3, -3, -2, -1]);
});

test('reputation ends at 0 and at 100, headquarters help it', () => {
  const world = worldWith({ rep: 95, officeLvl: 7 });
  expect(settleProject(world, finishedHouse()).repParts).toContainEqual(['Навыки и офис', 2]);
  expect(world.player.rep).toBe(100);
  // One former house in the history takes away the leniency of a first house, so the full losses
  // meet a reputation of 4 and have to stop at 0.
  const ruined = worldWith({ rep: 4, history: [formerHouse()] });
  settleProject(ruined, finishedHouse({ ...trouble, profit: -10 }));
  expect(ruined.player.rep).toBe(0);
  expect(ruined.news.at(-1)?.tone).toBe('bad');
});

test('the rescue loan is paid back out of profits alone', () => {
  const settled = (rescueDebt: number, profit: number) => {
    const world = worldWith({ rescueDebt });
    // A value of 0 leaves no unsold flats, so the cash depends on profit and debt alone.
    const { cashNow } = settleProject(world, finishedHouse({ profit, value: 0 }));
    return [cashNow, world.player.rescueDebt];
  };
  // The repayment is the smaller of debt and profit. Of a profit of 200 all goes towards a debt of
  // 650, leaving 450; a debt of 120 takes 120 and leaves the company 80 more. After a loss the
  // debt stays as it was.
  expect(settled(650, 200)).toEqual([600, 450]);
  expect(settled(120, 200)).toEqual([680, 0]);
  expect(settled(650, -100)).toEqual([500, 650]);
});

test('people come back from their courses', () => {
  const world = worldWith({ staff: [person('a', 'pm', 30, { trained: 'mba', busy: 3 })] });
  settleProject(world, finishedHouse());
  // Settling ends a course even with 3 months still to go, and clears both fields together.
  expect(world.player.staff).toMatchObject([{ trained: false, busy: 0 }]);
});

test('norms begin with the house that lifts the company to level 4', () => {
  const settled = (player: Partial<Company>) => {
    const world = worldWith({ regsFrom: null, ...player });
    // Both norms lie in the past by the time of the settlement, so they are due as soon as norms
    // apply to the company.
    world.regs = ['photo', 'waste'].map((id, i) => ({ id, ann: 4 + i, at: 10 + i }));
    settleProject(world, finishedHouse());
    const norms = world.news.filter(({ kind }) => kind === 'reg');
    // An item of news carries further norms in more, so 1 + more.length counts the norms under one
    // headline.
    return [world.player.regsFrom, norms.map(({ more = [] }) => 1 + more.length)];
  };
  expect(settled({})).toEqual([null, []]);
  // Both under one headline.
  expect(settled({ history: [formerHouse()] })).toEqual([26, [2]]);
  // A company that already has a starting month keeps it and is not told again.
  expect(settled({ history: [formerHouse()], regsFrom: 9 })).toEqual([9, []]);
});

// The company needs 200 after the settlement: 400 − 200 just suffices, 399 − 200 = 199 does not.
// In the second row 300 − 100 reaches 200 only with the money of the unsold flats counted in.
// Month 168 is 14 × 12 and ends the game with or without bankruptcy.
test.each<[string, Partial<Company>, Partial<Project>, number, [bankrupt: boolean, over: boolean]]>([
  ['enough left', { cash: 400 }, { profit: -200 }, 26, [false, false]],
  ['the last flats would save it', { cash: 300 }, { profit: -100, value: 500 }, 26, [false, false]],
  ['one million short', { cash: 399 }, { profit: -200 }, 26, [true, true]],
  ['the fourteen years are over', {}, {}, 168, [false, true]],
  ['broke in the last month', { cash: 0 }, { profit: -100 }, 168, [true, true]],
])('the end of the game: %s', (_, player, result, month, ending) => {
  const world = worldWith(player, { month });
  settleProject(world, finishedHouse({ value: 0, ...result }));
  expect([world.player.bankrupt, world.player.over]).toEqual(ending);
});
