/*
 * These tests pin what winning a rival's star does to both companies, and what happens when one
 * leaves unasked. They build a one-rival world, call the function with scripted draws in place of
 * chance, then read cash, staff, candidates, news and the rival's own list. The functions change
 * the world in place, so a test can keep hold of the rival and look at it afterwards.
 */
import { expect, test } from 'vitest';
import type { Company, StaffMember } from '../../../src/world/records/company.ts';
import { poachStar, rivalStarLeaves } from '../../../src/world/rivals/poaching.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { person, sampleCompany } from '../company/sample-company.ts';
import { countryOf, sampleRival } from './sample-rival.ts';

const star = (id: string, fields: Partial<StaffMember> = {}) => person(id, 'qc', 73, { star: true, ...fields });

/**
 * The default stars are made anew for every call, so a star lost in one test is still there in the
 * next.
 */
function market(player: Partial<Company> = {}, stars = [star('Анна Белова'), star('Глеб Титов')]) {
  const rival = sampleRival('mass', { full: 'ДСК «Монолит»', stars });
  return { world: countryOf([rival], [], { player: sampleCompany(player) }), rival };
}

// At reputation 30 a star of level 5 comes with a chance of 0.24.
test('a star that is won over costs the approach and a bonus, and brings itself along', () => {
  const { world, rival } = market();
  const [anna] = rival.stars;
  const result = poachStar(world, 'mass', 'Анна Белова', scriptedRng(0.2399));
  const cost = result?.cost ?? 0;
  expect([result?.ok, cost > 10, world.player.cash]).toEqual([true, true, 600 - cost]);
  expect(world.player.staff).toEqual([anna]);
  // The very same object moves over, not a copy.
  expect(world.player.staff[0]).toBe(anna);
  expect(rival.stars.map(({ id }) => id)).toEqual(['Глеб Титов']);
  expect(world.news).toMatchObject([
    { kind: 'staff', mine: true, tone: 'good', text: 'Проба переманила звезду: Анна Белова, раньше ДСК «Монолит»' },
  ]);
});

// Two names, because the Russian verb must agree with the star: "отказалась" for Анна, "отказался"
// for Глеб.
test.each([
  ['Анна Белова', 'Анна Белова отказалась уходить из ДСК «Монолит»'],
  ['Глеб Титов', 'Глеб Титов отказался уходить из ДСК «Монолит»'],
])('a refusal costs the approach, and %s is left alone for the month', (id, text) => {
  const { world, rival } = market();
  expect(poachStar(world, 'mass', id, scriptedRng(0.2401))).toEqual({ ok: false, cost: 2 });
  expect(world.news).toMatchObject([{ kind: 'staff', mine: true, tone: 'bad', text }]);
  // A draw of 0 would win the star, so it is the refusal of this month that stops the second try.
  // It costs nothing either: cash stays at 600 - 2 = 598 until the month changes.
  expect(poachStar(world, 'mass', id, scriptedRng(0))).toBeUndefined();
  expect([world.player.cash, rival.stars.length]).toEqual([598, 2]);
  world.month += 1;
  expect(poachStar(world, 'mass', id, scriptedRng(0))?.ok).toBe(true);
});

// The draw is 0 in each case, so luck can't be the reason. The word "constructor" is inherited by
// plain objects and must not be found as a rival or a star. A purse of 210 would pay the approach
// of 2, yet the attempt isn't even begun.
test.each<[string, Partial<Company>, rival: string, star: string]>([
  ['an unknown rival', {}, 'constructor', 'Анна Белова'],
  ['an unknown star', {}, 'mass', 'constructor'],
  ['a full office', { staff: ['a', 'b', 'c'].map((id) => person(id, 'pm', 30)) }, 'mass', 'Анна Белова'],
  ['an empty purse', { cash: 210 }, 'mass', 'Анна Белова'],
])('%s: nothing happens', (_, player, rivalId, starId) => {
  const { world } = market(player);
  const before = structuredClone(world);
  expect(poachStar(world, rivalId, starId, scriptedRng(0))).toBeUndefined();
  expect(world).toEqual(before);
});

test('a star that leaves by itself stands first among at most six candidates', () => {
  const cands = ['1', '2', '3', '4', '5', '6'].map((id) => person(id, 'pm', 30));
  const { world, rival } = market({ cands });
  // Neither a rival without stars nor one that is out may lose anybody, though both stand before
  // the one that can.
  world.rivals.unshift(sampleRival('tech'), sampleRival('state', { out: true, stars: [star('Олег')] }));
  rivalStarLeaves(world, scriptedRng(0, 0.999));
  // Six candidates and the newcomer make seven, so the last one, "6", drops off.
  expect(world.player.cands.map(({ id }) => id)).toEqual(['Глеб Титов', '1', '2', '3', '4', '5']);
  expect(rival.stars.map(({ id }) => id)).toEqual(['Анна Белова']);
  expect(world.news[0]).toMatchObject({ kind: 'staff' });
  expect(world.news[0]?.body).toContain('Глеб Титов (служба контроля, уровень 5)');
});

test('where nobody has stars nobody leaves, and nothing is drawn', () => {
  const { world } = market({}, []);
  const rng = scriptedRng(0.987);
  rivalStarLeaves(world, rng);
  // The scripted number is still waiting, which shows that no draw was used up.
  expect([rng(), world.news]).toEqual([0.987, []]);
});
