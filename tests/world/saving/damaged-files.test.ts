/*
 * These tests feed damaged saves to the reader and check that it either refuses them with a reason
 * or returns a career that can be played. One real save of month 40 is the source: a test parses
 * it, spoils something, turns it back into text and reads that. What can be done without is
 * dropped or replaced, while a fault in the company's own money or current house refuses the whole
 * file. Careers that get through are mostly played for four months, because some faults would show
 * only then. The last test spoils random places instead of chosen ones.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng, type Rng } from '../../../src/base/random.ts';
import { resolvePending } from '../../../src/sim/decisions/engine.ts';
import { monthStep } from '../../../src/sim/month/step.ts';
import { catalogue } from '../../../src/sim/software/catalogue.ts';
import { playerEconomyContext } from '../../../src/world/economy/building-terms.ts';
import { valueLeague } from '../../../src/world/league.ts';
import { worldMonth } from '../../../src/world/month.ts';
import type { World } from '../../../src/world/records/world.ts';
import { project } from '../../../src/world/saving/house-checks.ts';
import { readCareer } from '../../../src/world/saving/read.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { gigOffers } from '../../../src/world/side-contracts.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { regulationTable } from '../../../src/world/tables/norms.ts';
import { characters } from '../../../src/world/tables/rivals.ts';
import { oddPlaces } from '../../plain-data.ts';
import { buildToTheEnd, randomHouse } from '../../sim/random-house.ts';
import { savesOf } from './careers.ts';

// The catalogue is shared by all tests here, so it is put back after each, whatever a loaded
// career did to it.
afterEach(resetCatalogue);

/**
 * The career must have a house under construction in this month. Many changes go to "player.active
 * ?? {}", and without a house they would land in a throwaway object and spoil nothing.
 */
const [save = ''] = savesOf(3, [40]);

/**
 * Parses the save anew each time, so no change reaches another case.
 */
const changed = (change: (world: World) => unknown): string => {
  const world = JSON.parse(save);
  change(world);
  return JSON.stringify(world);
};

/**
 * Written as text and put in by replacing a placeholder, since turning a real nest of this depth
 * into JSON could itself exhaust the stack.
 */
const nest = '['.repeat(100_000) + ']'.repeat(100_000);

const cutShort = /файл пуст, обрывается/;
const noCareer = /не сохранение Morvane/;
/**
 * A text given to toThrow needs only to be part of the message, but the brackets fix the whole
 * place: "(cities.novo)" doesn't match "(cities.novo.map)".
 */
const damaged = (place: string) => `сохранение повреждено (${place})`;

// Each reason names the place at fault. Words such as "toString" and "__proto__" are tried as keys
// and references because a plain lookup would find something inherited under them. The "__proto__"
// key is put into the finished text, as assigning it to an object would set the prototype and
// leave nothing to write. An amount of 1e300 is a finite number, so a check for finiteness alone
// would let it pass.
test.each<[string, string, string | RegExp]>([
  ['an empty file', '', cutShort],
  ['a picture', '\x89PNG\r\n', cutShort],
  ['half a career', save.slice(0, save.length / 2), cutShort],
  ['nothing', 'null', noCareer],
  ['a number', '2', noCareer],
  ['a list', '[]', noCareer],
  ['an empty record', '{}', noCareer],
  ['another version', changed((world) => Object.assign(world, { v: 1 })), noCareer],
  ['no company', changed((world) => Object.assign(world, { player: null })), noCareer],
  ['a company that is a text', changed((world) => Object.assign(world, { player: 'p' })), damaged('player')],
  [
    'money that is a text',
    changed(({ player }) => Object.assign(player, { cash: '<b>600</b>' })),
    damaged('player.cash'),
  ],
  ['endless money', changed(({ player }) => Object.assign(player, { cash: 1e300 })), damaged('player.cash')],
  ['a plot too few', changed(({ cities }) => cities.novo?.map.pop()), damaged('cities.novo.map')],
  ['a plot in the wrong place', changed(({ cities }) => cities.novo?.map.reverse()), damaged('cities.novo')],
  [
    'a city that is nowhere',
    changed(({ cities }) => Object.assign(cities, { toString: cities.novo })),
    damaged('cities.toString'),
  ],
  [
    'a house in the air',
    changed(({ player }) => Object.assign(player.active ?? {}, { plot: { ref: 'novo:12' } })),
    damaged('novo:12'),
  ],
  [
    'a house on an inherited word',
    changed(({ player }) => Object.assign(player.active ?? {}, { plot: { ref: '__proto__:0' } })),
    damaged('__proto__:0'),
  ],
  [
    'a house under construction without its money',
    changed(({ player }) => Object.assign(player.active ?? {}, { cash: null })),
    damaged('player.active.cash'),
  ],
  [
    'a key that makes another prototype',
    changed(({ player }) => Object.assign(player.items, { key: 0 })).replace('"key":0', '"__proto__":1'),
    damaged('__proto__'),
  ],
  [
    'an endless nest',
    changed(({ player }) => Object.assign(player.items, { key: 0 })).replace('"key":0', `"key":${nest}`),
    damaged('0'),
  ],
  [
    'a house worth more than all money',
    changed(({ player }) => Object.assign(player.active ?? {}, { valueMult: -1e9 })),
    damaged('player.active.valueMult'),
  ],
])('%s is refused, with a reason', (_, text, reason) => {
  const products = structuredClone(catalogue);
  expect(() => readCareer(text)).toThrow(reason);
  // A refused file must leave no trace in the shared catalogue, even if the fault is found late.
  expect(catalogue).toEqual(products);
});

test('what the game can do without is left out of a damaged career', () => {
  const world = readCareer(
    changed((career) => {
      // Both bad entries go between good ones, so the reader has to drop them singly and keep the
      // order of the rest.
      career.news.splice(1, 0, 7 as never, { kind: 'staff' } as never);
      Object.assign(career.soft?.['qc:sam'] ?? {}, { cost: 'free' });
      Object.assign(career, { marketCycle: { phase: 'panic' }, regs: 'none' });
      Object.assign(career.player, { activeG: { act: 9 }, tails: [null], gigRun: 5 });
    }),
  );
  expect(world.news).toEqual(JSON.parse(save).news);
  expect(world.soft?.['qc:sam']).toMatchObject({ ver: '1.0' });
  expect(world.regs).toHaveLength(regulationTable.length);
  expect(world.player).toMatchObject({ tails: [] });
  expect([world.marketCycle, world.player.activeG, world.player.gigRun]).toEqual([undefined, undefined, undefined]);
});

// A question that can't be restored is dropped and the house kept, with nothing pending. Otherwise
// the house would wait for an answer to something that nobody can ask.
test.each([
  ['that nobody knows', { id: 'toString' }],
  ['without an answer', { id: 'metal_price' }],
  ['about a stage that has no inspection', { id: 'gate:3', q: 0 }],
  ['about a card that is none', { id: 'order:__proto__', o: 1, v: 'ok' }],
  ['that is none', 7],
])('a house with a question %s waits for nobody', (_, asked) => {
  const world = readCareer(changed(({ player }) => Object.assign(player.active ?? {}, { asked })));
  expect(world.player.active).toMatchObject({ pending: null });
  expect(() => playOn(world)).not.toThrow();
});

test('a finished house needs little to stand; one beyond repair leaves its plot to the next', () => {
  const built = JSON.parse(save).cities as World['cities'];
  const houses = Object.values(built).flatMap((city) => city.built);
  const isOwn = (house: { id: string }) => house.id === 'p';
  const [own, rivals] = [houses.filter(isOwn), houses.filter((house) => !isOwn(house))];
  // Without houses of both kinds the comparisons below would hold for empty lists and prove
  // nothing.
  expect([own.length, rivals.length].every((count) => count > 0)).toBe(true);

  // With these fields alone a finished house is still kept, even when its list of flats holds only
  // null.
  const keptFields = ['id', 'plot', 'plan', 'phases', 'area', 'totalFloors'];
  const bare = readCareer(
    changed(({ cities }) => {
      for (const house of Object.values(cities).flatMap((city) => city.built)) {
        for (const field of Object.keys(house)) if (!keptFields.includes(field)) delete house[field as never];
        Object.assign(house, { flats: [null] });
      }
    }),
  );
  expect(Object.values(bare.cities).flatMap((city) => city.built)).toHaveLength(houses.length);
  expect(() => playOn(bare)).not.toThrow();

  const emptied = readCareer(
    changed(({ cities, rivals }) => {
      // A plan without floors is beyond repair, so these houses go. The rivals' current houses go
      // too, for want of cash.
      for (const house of Object.values(cities).flatMap((city) => city.built))
        Object.assign(house.plan, { floors: null });
      for (const { active } of rivals) if (active) Object.assign(active, { cash: null });
    }),
  );
  expect(Object.values(emptied.cities).flatMap((city) => city.built)).toEqual([]);
  const plots = Object.values(emptied.cities).flatMap(({ map }) => map);
  const { plot } = emptied.player.active ?? {};
  // After that a plot may have an owner only if the player builds on it or a rival has it as its
  // next one. The search compares objects, so these references must lead to the plots on the map
  // themselves, not to copies.
  const taken = [plot, ...emptied.rivals.map(({ next }) => next?.plot)].filter((place) => !!place);
  expect(plots.filter(({ owner }) => owner)).toEqual(plots.filter((place) => taken.includes(place)));
  expect(() => playOn(emptied)).not.toThrow();
});

test('another company takes the place of a rival beyond repair', () => {
  // Again an inherited word, which must not pass for a known character.
  const world = readCareer(changed(({ rivals }) => Object.assign(rivals[2] ?? {}, { ai: 'constructor' })));
  expect(world.rivals).toHaveLength(characters.length);
  expect(() => playOn(world)).not.toThrow();
});

test('a career with figures at their limit plays on, and can be read again', () => {
  const world = readCareer(
    changed((career) => {
      // These values must still be accepted: a valueMult of 1e6 is read here, while -1e9 is
      // refused above.
      const largest = {
        cash: -1e9,
        debt: 1e9,
        valueMult: 1e6,
        priceSum: -2000,
        spent: 1e9,
        delay: 1e9,
        month: 2000,
        priceN: 100_000,
      };
      Object.assign(career, { month: 2000 });
      Object.assign(career.player.active ?? {}, largest);
    }),
  );
  playOn(world);
  const again = readCareer(writeCareer(world));
  // Four months of play from month 2000 must not carry the career or its house past what the
  // reader accepts; both read back as 2000.
  expect([again.month, again.player.active]).toMatchObject([2000, { debt: 1e9, month: 2000 }]);
});

// Lists of 100,000 entries are dropped whole, not shortened. The phases of the current house can't
// be dropped like that, so too many of them refuse the file.
test('endless lists are no part of a career', () => {
  const many = <T>(entry: T) => Array.from({ length: 100_000 }, () => entry);
  const world = readCareer(
    changed((career) =>
      Object.assign(career, {
        softQ: many({ slot: 'qc', at: 41 }),
        newsQ: many({ m: 41, kind: 'staff', text: '' }),
      }),
    ),
  );
  expect([...(world.softQ ?? []), ...(world.newsQ ?? [])]).toEqual([]);
  const longHouse = changed(({ player: { active } }) => {
    if (active && 'phases' in active) active.phases = Array(6).fill(active.phases[0]);
  });
  expect(() => readCareer(longHouse)).toThrow(damaged('player.active.phases'));
});

// Guards the checks against being too strict: random houses are tested in months 1, 5, 9 and so
// on, and when done.
test('no house that can be built is taken for a damaged one', () => {
  for (let seed = 0; seed < 60; seed++) {
    buildToTheEnd(randomHouse(seed), seed, (house) => {
      if (house.month % 4 !== 1 && !house.done) return;
      const { ai, _tm, ...fields } = house;
      // Brings the house into its stored form, where the plot is only a reference of city and
      // index.
      const text = JSON.stringify({ ...fields, plot: { ref: 'novo:1' }, pending: null });
      const stored = JSON.parse(text);
      expect(project(stored), `seed ${seed}, month ${house.month}`).toBeUndefined();
      // The check may also change what it is given, so an unchanged text shows that it took
      // nothing away from a sound house.
      expect(JSON.stringify(stored) === text, `seed ${seed}, month ${house.month}`).toBe(true);
    });
  }
});

// Reading neither escapes nor shortens a name; it comes back character for character.
test('texts are kept as they are, whatever they hold', () => {
  const name = '"><img src=x onerror=alert(1)>{0}</script>';
  const world = readCareer(changed(({ player }) => Object.assign(player, { company: name })));
  expect(world.player.company).toBe(name);
});

const junk: readonly unknown[] = [
  null,
  -1,
  0,
  1.5,
  1e300,
  1e6,
  true,
  '',
  '__proto__',
  '<img src=x>',
  [],
  [null],
  {},
  { toString: 1 },
];

/** Puts something else in a random place, or takes it out. */
function damage(career: Record<string, unknown>, rng: Rng): string {
  let record = career;
  for (let path = ''; ; ) {
    const key = rng.pick(Object.keys(record));
    const value = record[key];
    path += `.${key}`;
    const isDeep = value !== null && typeof value === 'object' && Object.keys(value).length > 0;
    if (isDeep && rng() < 0.9) {
      record = value as Record<string, unknown>;
      continue;
    }
    const other = rng.pick(junk);
    if (rng() < 0.1) delete record[key];
    else record[key] = other;
    return `${path} = ${JSON.stringify(other)}`;
  }
}

/** Some months, with the house that is being built and what the headquarters show. */
function playOn(world: World): void {
  const rng = makeRng(1);
  const { active } = world.player;
  const house = active && 'workMonths' in active ? active : undefined;
  for (let month = 0; month < 4; month++) {
    if (house) monthStep(house, rng, () => undefined);
    // Questions are answered with the first option until none is left, so the world's month never
    // begins with one open.
    while (house?.pending) resolvePending(house, rng, 0);
    worldMonth(world, undefined, house);
  }
  // The results don't matter here; the calls only have to get through without an error.
  gigOffers(world);
  valueLeague(world);
  playerEconomyContext(world);
}

test('a file with any fault is refused with a reason, or plays on', () => {
  let refused = 0;
  for (let seed = 0; seed < 200; seed++) {
    const career = JSON.parse(save);
    const fault = damage(career, makeRng(seed));
    let world: World;
    try {
      world = readCareer(JSON.stringify(career));
    } catch (error) {
      // An accidental error inside the reader, such as a TypeError, has another message and fails
      // here instead of counting as a refusal.
      expect((error as Error).message, fault).toMatch(/^сохранение повреждено \(.+\)$|не сохранение Morvane/);
      refused++;
      continue;
    }
    expect(() => playOn(world), fault).not.toThrow();
    const odd = oddPlaces(world).filter((place) => !place.includes('.ai.'));
    expect(odd, fault).toEqual([]);
  }
  // Both bounds keep the test meaningful: a reader that refuses nearly everything, or nearly
  // nothing, would otherwise pass.
  expect(refused).toBeGreaterThan(40);
  expect(refused).toBeLessThan(160);
});
