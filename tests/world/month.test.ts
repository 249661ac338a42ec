/*
 * Runs worldMonth on whole careers and reads the effects back from the world, which it changes in
 * place: random state, news, staff and money. The house under construction is handed in as the
 * third argument, apart from world.player.active, and several tests depend on that difference.
 * News may land in the feed, under another entry or in the digest queue, so the tests look for
 * headlines in all three places. The software catalogue is kept outside the world and has to be
 * reset after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { worldMonth } from '../../src/world/month.ts';
import { newCareer } from '../../src/world/new-career.ts';
import { postNews } from '../../src/world/news/sink.ts';
import type { World } from '../../src/world/records/world.ts';
import { resetCatalogue } from '../../src/world/software-market/catalogue.ts';
import { sampleHouse } from '../sim/sample-house.ts';
import { person } from './company/sample-company.ts';
import { finishedHouse } from './releases/finished-house.ts';
import { sampleRival } from './rivals/sample-rival.ts';

afterEach(resetCatalogue);

/** A career without rivals, so that nobody else fills the papers. */
function quietCountry(month = 0): World {
  const world = newCareer('Проба', 3);
  return Object.assign(world, { month, rivals: [], regs: [], news: [], newsQ: [] });
}

/**
 * The order is feed entries, each followed by the items merged under it, and then the digest
 * queue. A test can thus find a headline without knowing where it was filed.
 */
const headlines = ({ news, newsQ = [] }: World) => [
  ...news.flatMap(({ text, more = [] }) => [text, ...more.map((item) => item.text)]),
  ...newsQ.map(({ text }) => text),
];

test('the running state takes 32-bit steps', () => {
  const world = newCareer('Проба', 999_999_999);
  let state = BigInt(world.seed);
  for (let month = 1; month <= 5; month++) {
    worldMonth(world);
    // BigInt is needed because the product can reach about 2^62, beyond the 2^53 up to which a
    // Number is exact. The check also shows that a month moves the stored state by exactly one
    // step, however many events it brings.
    state = (state * 1103515245n + 12345n) % 2n ** 32n;
    expect(world).toMatchObject({ month, rs: Number(state) });
  }
});

test('products come on the market with a line in the digest, those of the top vendor with an article', () => {
  const world = quietCountry(4);
  worldMonth(world);
  expect(headlines(world)).toContain('Новый софт: ПланДок КСП (откроется на ур. 9)');

  // worldMonth raises the month before it looks for releases, so setting 7 here plays month 8.
  world.month = 7;
  worldMonth(world);
  const news = world.news.flatMap((item) => [item, ...(item.more ?? [])]);
  expect(news.find(({ text }) => text === 'Lumora выпустил модуль КСП')).toMatchObject({ kind: 'product' });

  // With a staff like this the company has reached level 9.
  const staff = Array.from({ length: 12 }, (_, i) => person(`s${i}`, 'qc', 73));
  const known = quietCountry(4);
  known.player.staff = staff;
  worldMonth(known);
  expect(headlines(known)).toContain('Новый софт: ПланДок КСП (можно внедрять)');
});

test('a rival hands over, and one of the residents is quoted', () => {
  const world = quietCountry();
  world.rivals = [sampleRival('premium', { active: finishedHouse() })];
  worldMonth(world);
  expect(headlines(world)).toEqual([expect.stringMatching(/ сдал .+ мес\. «.+» \([1-5]★\)$/)]);
});

test('people learn only while the company builds, and whoever gains a star is in the news', () => {
  // A function, because worldMonth changes the staff in place. The comparison below needs fresh
  // objects that the month has not touched.
  const nearlyThere = () => [
    { ...person('1', 'qc', 53.4), name: 'Анна Белова' },
    { ...person('2', 'qc', 53.4), name: 'Илья Белов' },
  ];
  const world = quietCountry();
  world.player.staff = nearlyThere();
  world.player.active = sampleHouse();
  // The house is only in player.active here and is not passed as an argument, so nobody learns.
  // The loop below passes one, and three such months carry 53.4 over the limit of level 4.
  worldMonth(world);
  expect(world.player.staff).toEqual(nearlyThere());

  for (let i = 0; i < 3; i++) worldMonth(world, undefined, sampleHouse());
  expect(world.player.staff.map(({ lvl, payRaise }) => [lvl, payRaise])).toEqual([
    [4, 1.1],
    [4, 1.1],
  ]);
  const [anna, ilya] = ['Анна Белова', 'Илья Белов'].map((name) =>
    headlines(world).find((text) => text.startsWith(name)),
  );
  expect(anna).toMatch(/^Анна Белова \(СК\) выросла до уровня 4, прибавка \+10%: 0,\d\d? млн Ŧ в месяц$/);
  expect(ilya).toMatch(/^Илья Белов \(СК\) вырос до уровня 4/);
});

test('without a house the company pays half its people and the rent', () => {
  const cases = [
    { active: null, over: false, pays: true },
    { active: sampleHouse(), over: false, pays: false },
    { active: null, over: true, pays: false },
  ];
  for (const { active, over, pays } of cases) {
    const world = quietCountry();
    Object.assign(world.player, {
      active,
      over,
      officeLvl: 2,
      staff: [person('1', 'qc', 100), person('2', 'pm', 100)],
    });
    worldMonth(world);
    worldMonth(world);
    const { cash, idleCost = 0 } = world.player;
    expect(idleCost > 0).toBe(pays);
    // idleCost adds up over both months, so the starting 600 less that sum is what remains. In the
    // cases that do not pay, it stays 0 and the cash is untouched.
    expect(cash).toBeCloseTo(600 - idleCost, 6);
  }
});

test('the money of last flats waits while a house is being built', () => {
  const tails = () => [{ jk: 'Свет', left: 10, total: 10, per: 4, months: 3, disc: 1 }];
  const world = quietCountry();
  world.player.tails = tails();
  worldMonth(world, undefined, sampleHouse());
  expect(world.player).toMatchObject({ cash: 600, tailCash: 4 });
  // Two payments of 4 have come in by now. One has reached the cash, 600 + 4 = 604, and the other
  // still waits in tailCash.
  worldMonth(world, undefined, { ...sampleHouse(), done: true });
  expect(world.player).toMatchObject({ cash: 604, tailCash: 4 });
});

test('the papers of a month are one entry, and a month that fails does not keep them', () => {
  const world = newCareer('Проба', 4);
  for (let i = 0; i < 60; i++) worldMonth(world);
  const months = world.news.filter(({ kind }) => kind !== 'digest').map(({ m }) => m);
  // A month may leave one ordinary entry at most, so no month number may occur twice. Digests are
  // left out because they stand beside that entry.
  expect(new Set(months).size).toBe(months.length);
  expect(world.news.filter(({ kind }) => kind === 'digest').map(({ m }) => m)).toEqual(
    Array.from({ length: 10 }, (_, i) => 6 * (i + 1)),
  );

  // Without cities the month throws halfway. If its collector stayed open after that, 'Два' would
  // hang under 'Раз' and not get an entry of its own.
  Object.assign(world, { cities: null });
  expect(() => worldMonth(world)).toThrow();
  const before = world.news.length;
  postNews(world, 'staff', 'Раз');
  postNews(world, 'staff', 'Два');
  expect(world.news.slice(before).map(({ text, more }) => [text, more])).toEqual([
    ['Раз', undefined],
    ['Два', undefined],
  ]);
});
