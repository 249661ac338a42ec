/*
 * Checks the order of the league, the hints on its tab and the initials of company names, without
 * a browser. leagueRows() and renderLeagueTab() take no arguments: they read the shared session,
 * which leagueOf() fills and afterEach clears. Since the session holds the very world that
 * leagueOf() returns, a test can change that world and simply ask again. Rendering also notes the
 * places of the month, so the number and order of renders matter where movements are checked.
 */
import { afterEach, expect, test } from 'vitest';
import { inLanguage } from '../../../../src/i18n/language.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import { leagueRows } from '../../../../src/ui/common/league-rows.ts';
import { session } from '../../../../src/ui/common/session.ts';
import { companyInitials, renderLeagueTab } from '../../../../src/ui/hq/tabs/league.ts';
import { newCareer } from '../../../../src/world/new-career.ts';
import type { Company } from '../../../../src/world/records/company.ts';
import type { World } from '../../../../src/world/records/world.ts';
import { wordsOf } from '../../words.ts';

/** A league of three: the player and two rivals of the given money. All else that counts is the same for them. */
function leagueOf(player: Partial<Company>, ...cash: [number, number]): World {
  const world = newCareer('Мой дом', 7);
  // Cut to two before the money is handed out, as there are just two amounts.
  world.rivals = world.rivals.slice(0, 2);
  world.rivals.forEach((rival, i) => {
    Object.assign(rival, { cash: cash[i], rep: 0, active: null });
  });
  Object.assign(world.player, { rep: 0, ...player });
  // Career and round share one world object, so changes a test makes to it later show up in both.
  session.career = world;
  session.round = { mode: 'company', world };
  return world;
}

// The session outlives a test. Left as it is, the next one would start with this league.
afterEach(() => {
  session.career = undefined;
  session.round = { mode: 'company' };
});

/**
 * The fields in own come last and win. The cast hides that the rest of a project is absent, so
 * code under test may rely only on what is given here.
 */
const house = (own: object = {}) => ({ jk: 'Бор', plot: { city: 'novo' }, progress: 0.4, ...own }) as Project;

const words = () => wordsOf(renderLeagueTab());

test('who has left the game stands below everybody, by value as well', () => {
  const world = leagueOf({ cash: 700, bankrupt: true }, 300, 900);
  // The player's 700 lies between 300 and 900, yet bankruptcy puts it last. Once the richer rival
  // is out too, value decides among those who left: 900 stands above 700, and the poorer one
  // leads.
  const [poor, rich] = world.rivals.map(({ id }) => id);
  expect(leagueRows().map(({ id }) => id)).toEqual([rich, poor, 'p']);
  Object.assign(world.rivals[1] as object, { out: true });
  expect(leagueRows().map(({ id }) => id)).toEqual([poor, rich, 'p']);
  expect(words()).toContain('Ваша компания выбыла');
});

test('equals keep their order; the house on the site counts before the one in the books', () => {
  const world = leagueOf({ cash: 500, active: house({ jk: 'Старый' }) }, 500, 500);
  expect(leagueRows().map(({ id }) => id)).toEqual(['p', ...world.rivals.map(({ id }) => id)]);
  const houseShown = () => leagueRows()[0]?.act?.jk;
  expect(houseShown()).toBe('Старый');
  // In act 2 the house of the round is shown. In act 3 it is done, so the one in the company's
  // books counts again, and without a plot that one isn't shown either.
  session.round = { mode: 'company', world, act: 2, player: house({ jk: 'Новый' }) };
  expect(houseShown()).toBe('Новый');
  session.round = { mode: 'company', world, act: 3, player: house({ jk: 'Новый', done: true }) };
  expect(houseShown()).toBe('Старый');
  world.player.active = house({ plot: null });
  expect(houseShown()).toBeUndefined();
});

test('places are told against the last month in which somebody looked', () => {
  const world = leagueOf({ cash: 600 }, 500, 700);
  // The first look finds nothing to compare with, but it notes the places: 700, 600, 500. With 800
  // a month later the player rises by one and the rival with 700 falls by one.
  expect(words()).not.toMatch(/▲|▼|=/);
  world.month += 1;
  Object.assign(world.player, { cash: 800 });
  const climb = renderLeagueTab().text;
  expect(climb).toContain('title="Поднялись на 1 строчку с прошлого месяца">▲1<');
  expect(climb).toContain('title="Опустились на 1 строчку с прошлого месяца">▼1<');
  // Looking twice in a month changes nothing; a newcomer has no earlier place.
  Object.assign(world.rivals[0] as object, { id: 'n1' });
  expect(renderLeagueTab().text).toContain('Новый участник лиги');
  // The last look was in month 1, shown as year 1, mo. 2. After a gap of several months the tab
  // names that month instead of saying "last month".
  world.month += 5;
  expect(renderLeagueTab().text).toContain('с прошлого раза (год 1, мес. 2)');
});

// The next place up is held by 700. At 670 and 620 the gaps are 30 and 80, and finishing the house
// is advised; from a gap of 81 the advice is to build on, with the progress of 0.4 as 40%. The
// leader at 900 is 200 ahead and has no house, so a plot is suggested.
test.each<[what: string, player: Partial<Company>, expected: string[]]>([
  ['first', { cash: 900 }, ['Вы лидер: отрыв 200 млн Ŧ', 'Вы: 900 млн Ŧ · следом', 'Купите участок на карте']],
  ['near the next place', { cash: 670, active: house() }, ['До 1-го места 30 млн Ŧ', 'Сдайте Бор с оценкой выше 7']],
  ['80 below', { cash: 620, active: house() }, ['80 млн Ŧ', 'Сдайте Бор']],
  ['81 below', { cash: 619, active: house() }, ['81 млн Ŧ', 'Достройте Бор: готово 40%']],
])('the way to the next place: %s', (_, player, expected) => {
  leagueOf(player, 300, 700);
  for (const text of expected) expect(words()).toContain(text);
});

test('alone in the league, a company reads its value with one unit', () => {
  // The rivals are removed after the setup, so nobody is left to compare with. The lookahead fails
  // if the unit is written twice.
  leagueOf({ cash: 900 }, 300, 700).rivals = [];
  expect(words()).toMatch(/Вы: 900 млн Ŧ (?!млн)/);
});

test('names from a file are text', () => {
  const world = leagueOf({ company: '<i>ООО</i> "A"', cash: 600 }, 500, 700);
  Object.assign(world.rivals[0] as object, { name: '<img src=x>' });
  const { text } = renderLeagueTab();
  expect(text).not.toMatch(/<img|<i>ООО/);
  expect(text).toContain('&lt;img src=x&gt;');
});

// Words for the kind of company are left out, hyphens and spaces separate words, and a single word
// gives its first two letters. A name without letters still gets a sign, the question mark.
test.each([
  ['ru', 'ГК «Фундамент»', 'ФУ'],
  ['ru', 'ГК «Мой дом»', 'МД'],
  ['en', "Group 'North-West'", 'NW'],
  ['de', 'Mein-Haus-Gruppe', 'MH'],
  ['zh', '平米地产', '平米'],
  ['de', 'Seeland & Söhne', 'SS'],
  ['ru', '«»', '?'],
] as const)('%s: %s is known by %s', (language, name, initials) => {
  expect(inLanguage(language, () => companyInitials(name))).toBe(initials);
});
