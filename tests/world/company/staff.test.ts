/*
 * Checks how people are made from random draws: their names, skills, stars and ids. Generators
 * with a fixed seed or a script make each draw predictable, so the tests can tell which draw
 * decides what. The number and order of draws matter, because whatever is drawn later from the
 * same generator shifts with them.
 */
import { expect, test } from 'vitest';
import { makeRng, type Rng, rngFrom } from '../../../src/base/random.ts';
import { inLanguage } from '../../../src/i18n/language.ts';
import { generateMember, rollCandidates, rollStars, skillSum, startingTeam } from '../../../src/world/company/staff.ts';
import type { StaffMember } from '../../../src/world/records/company.ts';
import { firstNames, surnames } from '../../../src/world/tables/people.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';

/** How often a generator is asked. */
function drawsOf(work: (rng: Rng) => unknown): number {
  let count = 0;
  // Real draws are passed on, so the work takes its usual course while the wrapper counts.
  const draw = makeRng(7);
  work(
    rngFrom(() => {
      count += 1;
      return draw();
    }),
  );
  return count;
}

test('new people take a fixed number of draws, on which all later chances of a career depend', () => {
  // Three people take nine draws each: two for the name, one for the id, five for the skills and
  // one for the speed.
  expect(drawsOf(startingTeam)).toBe(27);
  expect(drawsOf(rollCandidates)).toBe(44);
  // That is 22 draws for each of the seven calls.
  expect(drawsOf((rng) => Array.from({ length: 7 }, () => rollStars(rng)))).toBe(154);
});

/**
 * The half aims at the middle of the name's share of the range, so rounding cannot slip to a
 * neighbour. For the third of ten names it gives 0.25.
 */
const nameDraw = (list: readonly string[], name: string) => (list.indexOf(name) + 0.5) / list.length;

test('name, id, five skills and speed are drawn in this order', () => {
  const [lowest, middle, highest] = [0, 0.5, 0.999];
  const draws = [nameDraw(firstNames, 'Глеб'), nameDraw(surnames, 'Титов'), 0.1234];
  // The five skills are drawn in the order q, p, c, t, d. The lowest draw thus falls on q and the
  // highest on c, which ends at 24 while p and t, with middle draws, get 19. The 0.1234 shows up
  // as 123 at the end of the id.
  const rng = scriptedRng(...draws, lowest, middle, highest, middle, middle, 0.75);
  // An engineer at level 2: 34 points as a base, 0.8 of the weight on quality and 0.2 on documents.
  expect(generateMember(rng, 'qc', 2, true)).toEqual({
    id: expect.stringMatching(/^e[0-9a-z]+123$/),
    name: 'Глеб Титов',
    dept: 'qc',
    st: { q: 57, p: 19, c: 24, t: 19, d: 30 },
    lvl: 2,
    spd: 1.05,
    perks: [],
    star: true,
    trained: false,
    busy: 0,
  });
});

test('stars follow from the skills that were rolled, not from the level that was asked for', () => {
  // Both ask for level 2 with the same script, so just the department differs. A sum of 133 earns
  // one star and 149 two.
  const average = (dept: 'fin' | 'pm') => generateMember(scriptedRng(), dept, 2);
  expect([average('fin'), average('pm')].map((member) => [skillSum(member), member.lvl])).toEqual([
    [133, 1],
    [149, 2],
  ]);
  const everybody = rollCandidates(makeRng(3), 300, 1, 5).flatMap(({ st }) => Object.values(st));
  // Skills stay between 3 and 100, and among 300 people the upper bound is really reached.
  expect([Math.min(...everybody) >= 3, Math.max(...everybody)]).toEqual([true, 100]);
});

test('only a woman adds an ending to her surname, and only in Russian', () => {
  const named = (first: string) =>
    generateMember(scriptedRng(nameDraw(firstNames, first), nameDraw(surnames, 'Морозов')), 'pm', 1).name;
  // Никита ends like many women's names but is a man's, so the last letter cannot decide about the
  // ending.
  expect([named('Ирина'), named('Никита'), named('Виктор')]).toEqual([
    'Ирина Морозова',
    'Никита Морозов',
    'Виктор Морозов',
  ]);
  expect(inLanguage('en', () => named('Ирина'))).toBe('Irene Morozov');
  expect(inLanguage('zh', () => named('Ирина'))).toBe('艾琳·莫罗佐夫');
});

test('nobody who applies is a namesake of somebody else, and the dice fall as they would have', () => {
  const [first] = rollCandidates(makeRng(3), 1) as [StaffMember];
  // The same seed would make the same person again, and the list of people already there forces
  // another name. Everything but name and id must match, so avoiding a namesake must not disturb
  // the later draws.
  const [second] = rollCandidates(makeRng(3), 1, 1, 2, [first]) as [StaffMember];
  expect(second.name).not.toBe(first.name);
  expect(second).toEqual({ ...first, id: second.id, name: second.name });
  expect(new Set(rollCandidates(makeRng(3), 60).map(({ name }) => name)).size).toBe(60);
});

test('people made in the same moment can be told apart', () => {
  // The same seed each time gives the same draws, so the ids need something besides chance to
  // differ. Thirty teams of three make 90.
  const crowd = Array.from({ length: 30 }, () => startingTeam(makeRng(5))).flat();
  expect(new Set(crowd.map(({ id }) => id)).size).toBe(90);
});
