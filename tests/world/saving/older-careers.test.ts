/*
 * These tests check how careers saved by older versions of the game are brought up to date when
 * read. Most take a new career, set it to month 20, remove or change fields in its JSON and read
 * the text back through the normal reader. What comes out must have the missing parts filled in,
 * while choices already stored stay as they were. The last test calls the repair of a single staff
 * member directly, to control its draws.
 */
import { afterEach, expect, test } from 'vitest';
import { rngFrom } from '../../../src/base/random.ts';
import { newCareer } from '../../../src/world/new-career.ts';
import type { StaffMember } from '../../../src/world/records/company.ts';
import type { World } from '../../../src/world/records/world.ts';
import { normalizeMember } from '../../../src/world/saving/older-careers.ts';
import { readCareer } from '../../../src/world/saving/read.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { cityTable } from '../../../src/world/tables/cities.ts';
import { characters } from '../../../src/world/tables/rivals.ts';
import { scriptedRng } from '../../sim/scripted-rng.ts';
import { person } from '../company/sample-company.ts';

afterEach(resetCatalogue);

/** Loads a career of the 20th month after something was taken from it. */
function loadWithout(change: (world: World) => unknown): World {
  const world = JSON.parse(writeCareer({ ...newCareer('Проба', 21), month: 20 }));
  change(world);
  return readCareer(JSON.stringify(world));
}

test('a new city joins with two plots for sale, a new rival with its money and its stars', () => {
  const world = loadWithout(({ cities, rivals }) => {
    delete cities.novo;
    rivals.splice(3, 1);
  });
  expect(Object.keys(world.cities)).toHaveLength(cityTable.length);
  expect(world.cities.novo?.map).toHaveLength(12);
  expect(world.cities.novo?.map.filter(({ listed }) => listed)).toHaveLength(2);
  expect(world.rivals).toHaveLength(characters.length);
  // The removed rival stood fourth, but its replacement is added at the end.
  expect(world.rivals.at(-1)).toMatchObject({ id: 'mass', ai: 'mass', cash: 1300, rep: 40, out: false });
  expect(world.rivals.at(-1)?.stars).toHaveLength(2);
});

test('rivals get the capital of today once', () => {
  const old = loadWithout((world) => {
    delete world.richV25;
    for (const rival of world.rivals) rival.cash = 600;
  });
  // All start from 600 and end with different sums; the fourth gets 1300, as much as when it joins
  // anew.
  const cash = old.rivals.map((rival) => rival.cash);
  expect(cash).toEqual([1000, 1600, 700, 1300, 800, 2400, 2000]);
  // The second reading must not raise the money again, so the mark deleted above has to be back in
  // the written career.
  expect(readCareer(writeCareer(old)).rivals.map((rival) => rival.cash)).toEqual(cash);
});

test('a plot that the company has left alone goes back to auction', () => {
  const world = loadWithout(({ cities }) => {
    // The plot belongs to the player's company, but no house refers to it.
    Object.assign(cities.novo?.map[4] ?? {}, { owner: 'p', listed: false });
  });
  expect(world.cities.novo?.map[4]).toMatchObject({ owner: null, listed: true });
});

test('a plot that waits for its rival is not for sale', () => {
  const world = loadWithout(({ cities, rivals }) => {
    // The reference means index 4 on the map of "novo". The rival's plan outweighs what the plot
    // says of itself, so it gets an owner and leaves the auction.
    Object.assign(rivals[0] ?? {}, { next: { plot: { ref: 'novo:4' }, price: 300 } });
    Object.assign(cities.novo?.map[4] ?? {}, { owner: null, listed: true });
  });
  expect(world.cities.novo?.map[4]).toMatchObject({ owner: 'greedy', listed: false });
});

test('a company without people, office or norms gets what its time had', () => {
  const world = loadWithout((career) => {
    const { player } = career;
    for (const field of ['staff', 'cands', 'items', 'officeLvl', 'owned', 'stack', 'regsFrom'] as const) {
      delete (player as Partial<typeof player>)[field];
    }
    // The older form of an office: the level 4 and the library of 2 expected below must be worked
    // out from these three entries.
    player.office = { bim: 1, hq: 1, archive: 1 };
    delete (career as Partial<World>).regs;
    delete (career as Partial<World>).mods;
  });
  const { player, regs, mods } = world;
  expect(player.staff.map(({ dept }) => dept)).toEqual(['pm', 'design', 'qc', 'design']);
  expect(player).toMatchObject({ officeLvl: 4, items: { library: 2 }, owned: {}, stack: { sod: 'excel' } });
  expect(player.cands).toHaveLength(4);
  expect(mods).toEqual([]);
  // Norms start at least three months after month 20, so none is announced for the past.
  expect(regs.every(({ ann }) => ann >= 23)).toBe(true);
});

test('norms have always applied to a strong company of older days, not to one that has just grown', () => {
  const strong = (regsFrom: number | null | undefined) =>
    loadWithout(({ player }) => {
      player.staff = Array.from({ length: 12 }, (_, i) => person(`s${i}`, 'qc', 73));
      // JSON leaves out undefined but keeps null. The first call therefore gives a save without
      // the field, which becomes -999, earlier than any month; null and 17 are stored answers and
      // stay, however strong the company is.
      Object.assign(player, { regsFrom });
    }).player.regsFrom;
  expect(strong(undefined)).toBe(-999);
  expect(strong(null)).toBe(null);
  expect(strong(17)).toBe(17);
});

test('a loaded member gets what an older career did not know', () => {
  // The surname follows the gender of the first name, and "Никита" and "Илья" show that a final
  // vowel doesn't decide it. Names in Latin letters are left alone.
  const rename = (name: string) => normalizeMember(person('a', 'pm', 30, { name }), scriptedRng()).name;
  expect(['Никита Морозова', 'Илья Ильина', 'Ирина Морозова', 'Никита Морозов', 'Nick Morozova'].map(rename)).toEqual([
    'Никита Морозов',
    'Илья Ильин',
    'Ирина Морозова',
    'Никита Морозов',
    'Nick Morozova',
  ]);

  const old = { id: 'a', name: 'Глеб Титов', dept: 'qc', lvl: 4, busy: 0 } as StaffMember;
  // The member is completed in place and returned, so references to it stay valid. Its level is
  // worked out again from the new skills, from 4 down to 3.
  expect(normalizeMember(old, scriptedRng())).toBe(old);
  expect(old).toMatchObject({ st: { q: 100, p: 33, c: 33, t: 33, d: 52 }, spd: 1, perks: [], lvl: 3 });
  // A draw would change all later chances of the career.
  const noDraw = rngFrom(() => {
    throw new Error('Whoever has skills needs no luck.');
  });
  // The stored level 1 gives way to 5, the level that skills of 73 stand for.
  expect(normalizeMember(person('b', 'pm', 73, { lvl: 1 }), noDraw).lvl).toBe(5);
});
