/*
 * Follows contracts that a company takes between houses: from the quality of a department and the
 * offers, through taking one and its months, to the settlement. The world holds all state, with
 * the offers in gigs, the contract under way in gigRun and the number finished in gigsDone. Thus
 * takeGig has to come before gigMonth, and settleGig clears the run. Most tests start from
 * worldOffering, which puts one known contract in front.
 */
import { expect, test } from 'vitest';
import type { GigOffer } from '../../src/world/records/company.ts';
import type { World } from '../../src/world/records/world.ts';
import { gigMonth, gigOffers, gigQuality, gigTable, settleGig, takeGig } from '../../src/world/side-contracts.ts';
import { cityById } from '../../src/world/tables/cities.ts';
import { person, sampleCompany, sampleWorld } from './company/sample-company.ts';
import { formerHouse } from './releases/finished-house.ts';

/**
 * One person for each contract's department, with the department as id, so a test can find the qc
 * or pm person by it.
 */
const everybody = Object.values(gigTable).map(({ dept }) => person(dept, dept, 60));

/** A world whose first offer is this contract, in any city, on plain terms. */
function worldOffering(k: keyof typeof gigTable, player: Partial<World['player']> = {}, month = 0): World {
  // The people are cloned because a contract teaches them, and the next test needs them at 60
  // again. The player's fields are spread last, so a test can replace the staff or the offers.
  const gigs = [{ k, city: 'novo', mult: 1 }];
  return sampleWorld({ staff: everybody.map((one) => structuredClone(one)), gigs, gigsAt: 0, ...player }, { month });
}

test('a department is as good as its people, and a little better together', () => {
  // Only the contract's own department counts, so a pm adds nothing to supervision. A skill of 30
  // gives 0.5 whatever the level says, a second person at 30 lifts that to 0.54, and two at 60
  // stop at 1.
  const quality = (...staff: ReturnType<typeof person>[]) => gigQuality(sampleCompany({ staff }), 'supervision');
  expect(quality()).toBe(0);
  expect(quality(person('a', 'pm', 90))).toBe(0);
  expect(quality(person('a', 'qc', 90, { skills: { q: 30 } }))).toBe(0.5);
  expect(quality(person('a', 'qc', 30), person('b', 'qc', 30))).toBeCloseTo(0.54, 10);
  expect(quality(person('a', 'qc', 60), person('b', 'qc', 60))).toBe(1);
});

test('three offers stay until a house or a contract is finished', () => {
  const world = sampleWorld({ staff: everybody });
  const keys = () => gigOffers(world).map(({ k, city, mult }) => [k, city, mult].join());
  const first = keys();
  // The three offers have to be of different kinds.
  expect(new Set(gigOffers(world).map(({ k }) => k)).size).toBe(3);
  for (const { city, mult } of gigOffers(world)) {
    expect(cityById(city)).toBeDefined();
    expect(mult).toBeGreaterThanOrEqual(0.85);
    expect(mult).toBeLessThanOrEqual(1.2);
  }
  world.month = 5;
  expect(keys()).toEqual(first);
  // Time alone changes nothing, as month 5 showed. The count of finished contracts does, and so
  // does a house added to the history below.
  world.player.gigsDone = 1;
  const second = keys();
  expect(second).not.toEqual(first);
  world.player.history.push(formerHouse());
  world.month = 9;
  expect(keys()).not.toEqual(second);
  // A damaged file may have lost them all.
  world.player.gigs = [];
  expect(keys()).toHaveLength(3);
});

test('an offer pays for months, costs and quality', () => {
  // Three sales people's months; the idle company costs 0.14 a month.
  const staff = [person('a', 'sales', 30)];
  const [offer] = gigOffers(worldOffering('agency', { staff }, 24));
  const idle = 0.14;
  expect(offer).toMatchObject({ q: 0.5, chance: 0.85, can: true, why: '' });
  // 3 × (3.4 + 1.15 × 0.14) × 1.03 is about 11.0, and with zero digits asked for, the pay may be
  // off by less than a half.
  expect(offer?.pay).toBeCloseTo(3 * (3.4 + 1.15 * idle) * 1.03, 0);

  // Without people the offer is still shown with pay and chance, but it cannot be taken, and why
  // names the department that is missing.
  const [without] = gigOffers(worldOffering('agency', { staff: [] }));
  expect(without).toMatchObject({ q: 0, pay: 6.1, chance: 0.72, can: false });
  expect(without?.why).toContain('Продажи и маркетинг');
});

// Month 164 plus three is 167, still inside the career of 168 months. From 165 the contract would
// end exactly at 168, and that is already refused.
test.each<[string, Partial<World['player']>, number, boolean]>([
  ['time enough', {}, 164, true],
  ['as many months left as it takes', {}, 165, false],
  ['a plot of one’s own waits', { active: { id: 'p', name: '', plot: null, plotPrice: 0 } }, 0, false],
  ['the career is over', { over: true }, 0, false],
])('a contract of three months: %s', (_, player, month, isTaken) => {
  const world = worldOffering('techclient', player, month);
  expect(takeGig(world, 0) !== null).toBe(isTaken);
  expect(!!world.player.gigRun).toBe(isTaken);
});

test('one contract at a time, and only one that is offered', () => {
  const world = worldOffering('finmodel');
  // Only one contract is on offer, so index 1 finds nothing and must leave the company free to
  // take index 0.
  expect(takeGig(world, 1)).toBeNull();
  expect(takeGig(world, 0)).toMatchObject({ o: { k: 'finmodel', can: true }, m: 0 });
  expect(takeGig(world, 0)).toBeNull();
});

test('the world goes on during a contract, and the department learns', () => {
  const world = worldOffering('supervision');
  takeGig(world, 0);
  // Supervision takes two months, and the second call reports that the contract is done.
  expect([gigMonth(world), gigMonth(world)]).toEqual([false, true]);
  expect(world.month).toBe(2);
  const [inspector, manager] = ['qc', 'pm'].map((id) => world.player.staff.find((one) => one.id === id)?.st);
  // 60 + 0.7, then a little less
  expect(inspector).toMatchObject({ q: 61.39, d: 60 });
  expect(manager).toMatchObject({ q: 60 });
  // With no contract under way there is nothing to wait for, so the answer is true at once.
  expect(gigMonth(sampleWorld())).toBe(true);
});

test('the last month of the career ends the contract, which is still paid', () => {
  const world = worldOffering('techclient', {}, 164);
  takeGig(world, 0);
  // Jumps to the last month: one step more makes it 168 and ends the career, although the contract
  // has not run its three months.
  world.month = 167;
  expect(gigMonth(world)).toBe(true);
  expect(world.player.over).toBe(true);
  expect(settleGig(world)).not.toBeNull();
});

test.each<[string, number, Partial<ReturnType<typeof settleGig>>, Partial<World['player']>, string]>([
  [
    'a content customer',
    1,
    { ok: true, pay: 8.3, rpGot: 2, rep: 1 },
    { cash: 608.3, rp: 2, rep: 31, gigEarned: 8.3 },
    'Проба: подряд «Стройконтроль на чужой площадке» в г. Новоградск сдан, +8,3 млн Ŧ',
  ],
  [
    'a customer with remarks',
    0,
    { ok: false, pay: 3.3, rpGot: 0.5, rep: -1 },
    { cash: 603.3, rp: 0.5, rep: 29, gigEarned: 3.3 },
    'Проба: подряд «Стройконтроль на чужой площадке» в г. Новоградск сдан с замечаниями, +3,3 млн Ŧ',
  ],
])('%s', (_, chance, result, player, text) => {
  const world = worldOffering('supervision');
  const [offer] = gigOffers(world);
  // The run is written straight into the player with both months done. A chance of 1 or 0 settles
  // the outcome whatever is drawn. The cash starts at 600 and the reputation at 30, so a good
  // result gives 608.3 and 31.
  world.player.gigRun = { o: { ...(offer as GigOffer), pay: 8.3, chance }, m: 2 };
  expect(settleGig(world)).toMatchObject({ k: 'supervision', ...result });
  expect(world.player).toMatchObject({ ...player, gigsDone: 1 });
  expect(world.player.gigRun).toBeFalsy();
  expect(world.newsQ).toEqual([{ m: 0, kind: 'staff', text, mine: true }]);
  // The first settlement cleared the run, so a second one pays nothing and gives null.
  expect(settleGig(world)).toBeNull();
});
