/*
 * Checks that a career survives being written and read: the text stays identical, play goes on
 * alike, and a waiting question comes back with the same answers. Saves from several ages of one
 * career are made once and read anew by each test, so no test sees the changes of another.
 * Equality of text alone would miss broken links between objects, so some tests compare by
 * reference, and others replay months with a fixed seed. The last test looks at the saved text
 * itself and at the world that was saved.
 */
import { afterEach, expect, test } from 'vitest';
import { makeRng } from '../../../src/base/random.ts';
import { resolvePending } from '../../../src/sim/decisions/engine.ts';
import { advisorCard } from '../../../src/sim/decisions/preview.ts';
import { monthStep } from '../../../src/sim/month/step.ts';
import { isUnderConstruction } from '../../../src/sim/project/under-construction.ts';
import type { Decision } from '../../../src/sim/records/decision.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { worldMonth } from '../../../src/world/month.ts';
import type { World } from '../../../src/world/records/world.ts';
import { settleProject } from '../../../src/world/releases/settlement.ts';
import { rivalArchetypes } from '../../../src/world/rivals/archetypes.ts';
import { readCareer } from '../../../src/world/saving/read.ts';
import { writeCareer } from '../../../src/world/saving/write.ts';
import { resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { playUntil } from '../../../tools/career/play.ts';
import { savesOf } from './careers.ts';

afterEach(resetCatalogue);

/**
 * Tests below pick saves by index: saves[3] must have a house under construction, with a log and a
 * team.
 */
const saves = savesOf(11, [1, 14, 30, 61, 96, 131, 167]);

/**
 * An active record may be no more than a plot that waits for its project. Only a house under way
 * has workMonths, so the cast holds behind this check.
 */
const runningHouse = ({ player: { active } }: World) =>
  active && 'workMonths' in active ? (active as Project) : undefined;

/** Plays on and saves every month. People who are made on the way have ids from the clock. */
function monthsAfter(save: string, months: number): string[] {
  const world = readCareer(save);
  // The seed is fixed, so two runs over the same save draw the same numbers and may differ only
  // through what reading gave them.
  const rng = makeRng(1);
  return Array.from({ length: months }, () => {
    // Asked again each month, because a finished house is settled below and the world may then
    // have none.
    const house = runningHouse(world);
    if (house) {
      monthStep(house, rng, () => undefined);
      // An answer can leave another question waiting, so the first option is taken until nothing
      // is pending; only then does the month of the world pass.
      while (house.pending) resolvePending(house, rng, 0);
    }
    worldMonth(world, undefined, house);
    // Settlement comes after the month of the world, which still receives the finished house.
    if (house?.done) settleProject(world, house);
    return writeCareer(world).replace(/"id":"e[0-9a-z]{9,}"/g, '"id":""');
  });
}

test('a career that is loaded twice plays on alike, month for month', () => {
  expect(saves).toHaveLength(7);
  // Without enough saves that have a running house, the comparison would hardly touch
  // construction.
  expect(saves.filter((save) => runningHouse(readCareer(save))).length).toBeGreaterThan(3);
  for (const save of saves) {
    const [one, other] = [monthsAfter(save, 9), monthsAfter(save, 9)];
    // Gives the index of the first month that differs, or -1 when all nine are alike, so a failure
    // tells when the two runs parted.
    expect(other.findIndex((text, month) => text !== one[month])).toBe(-1);
  }
});

function kindOf({ id, gate, followup, situation, text }: Decision): string {
  // The order of the checks matters: a gate is recognised before anything else, and its text tells
  // whether it belongs to a later queue. What matches no case counts as an event.
  if (gate !== undefined) return text.includes('очередь') ? 'later gate' : 'gate';
  if (followup) return 'order';
  if (situation) return 'situation';
  return id === 'winter' ? id : 'event';
}

/** All that the player reads, and the house after each answer. A mini-game makes its own. */
function questionAt(house: Project) {
  const { pending, ...site } = house;
  const { text, kinds, options = [] } = pending as Decision;
  const answers = options.map((_, option) => {
    if (kinds?.[option] === 'game') return '';
    // Each option is tried on its own clone, so the effects of one answer do not reach the next.
    // The fields ai and _tm are blanked because a save leaves them out, and the two sides would
    // differ in them for that reason alone.
    const answered = { ...structuredClone({ ...site, ai: undefined, _tm: null }), pending };
    // Seeding by the option number gives the loaded and the unsaved house the same draws for the
    // same answer. Both the result and the changed house are compared.
    return [resolvePending(answered, makeRng(option), option), answered];
  });
  return { text, options, advice: advisorCard(house, pending as Decision), answers };
}

test('a question that waits is asked again in a loaded career, and its answers do the same', () => {
  // A house of several queues, where winters are cold.
  const hasQueues = ({ player: { active } }: World) =>
    isUnderConstruction(active) && !active.phase && active.phases.length > 1;
  const save = writeCareer(playUntil(11, hasQueues, 'ordinary'));
  const kinds = ['event', 'gate', 'later gate', 'order', 'situation', 'winter'];
  const asked = new Set<string>();
  // As many houses as it takes for every kind to come up.
  for (let seed = 0; seed < 6 || (seed < 60 && asked.size < kinds.length); seed++) {
    const world = readCareer(save);
    const house = runningHouse(world) as Project;
    // The house starts over from nothing. With cal0 running through 0 to 11, seed 14 starts at 2,
    // so the houses do not all begin at the same point of the year.
    Object.assign(house, { progress: 0, gatesDone: {}, cal0: seed % 12, heatDecided: false, warm: false });
    const rng = makeRng(seed);
    while (house.phase !== 'occupancy') {
      monthStep(house, rng, () => undefined);
      if (!house.pending) continue;
      asked.add(kindOf(house.pending));
      // The world is saved while the question is still open, and the comparison is made before the
      // real answer below changes the house.
      const loaded = runningHouse(readCareer(writeCareer(world))) as Project;
      expect(questionAt(loaded)).toEqual(questionAt(house));
      // Tricks bring back inspectors.
      resolvePending(house, rng, (house.pending.options?.length ?? 0) - 1);
    }
  }
  // The list of kinds is compared with a sorted one, so it must itself stay in alphabetical order.
  expect([...asked].sort()).toEqual(kinds);
});

test('a loaded career gives the same text again', () => {
  for (const save of saves) expect(writeCareer(readCareer(save)) === save).toBe(true);
});

// A direction mark inside a name is taken out and the rest stays; a name made of nothing but
// zero-width spaces leaves nothing to show and becomes the default one.
test.each([
  ['Дом\u202e и двор', 'Дом и двор'],
  ['\u200b\u200b', 'ГК «Мой дом»'],
  ['', 'ГК «Мой дом»'],
])('a company that a file calls %j is %j, in its news as well', (company, name) => {
  const world = readCareer(saves[0] as string);
  world.player.company = company;
  world.news = world.news.slice(0, 1).map((item) => ({ ...item, text: `${company}: 1 2 3` }));
  const { player, news } = readCareer(writeCareer(world));
  expect([player.company, news[0]?.text]).toEqual([name, `${company && name}: 1 2 3`]);
});

test('figures of the company may have a decimal, and disputes may fall below zero', () => {
  const world = readCareer(saves[3] as string);
  const stats = { fixed: 4, disputed: -2, hiddenNew: 1 };
  const level = { lv: 2, m: 9, cash: 640, profit: 40, houses: 1, score: 6.5, staff: 3, staffLv: 1.3, rep: 41 };
  const league = { office: 1, rank: 6, of: 8, leader: 'ГК «Вертикаль»', leaderCash: 2400, rivalLv: 2.4 };
  world.player.lvlLog = [{ ...level, ...league }];
  world.player.activeG = { act: 2, stats };
  const { lvlLog, activeG } = readCareer(writeCareer(world)).player;
  // Values such as a score of 6.5 or -2 disputes must come back exactly; a reader that rounds them
  // or lifts them to zero fails here.
  expect([lvlLog, activeG]).toEqual([world.player.lvlLog, world.player.activeG]);
});

test('houses stand on the plots of the map, rivals have their character back, and people learn on the site', () => {
  const world = readCareer(saves[3] as string);
  const { cities, rivals, player } = world;
  // A Set finds objects by reference, so a house passes only if its plot is the very object on the
  // map. An equal copy would let house and map drift apart.
  const plots = new Set(Object.values(cities).flatMap(({ map }) => map));
  const house = runningHouse(world) as Project;
  const rivalsHouses = rivals.flatMap(({ active }) => active ?? []);
  expect(rivalsHouses.length).toBeGreaterThan(2);
  for (const { plot, ai, id } of rivalsHouses) {
    expect(plots.has(plot as never)).toBe(true);
    // The character is looked up by the id of the rival's house and must be the shared archetype
    // itself.
    expect(ai).toBe(rivalArchetypes[id as keyof typeof rivalArchetypes]);
  }
  expect(plots.has(house.plot as never)).toBe(true);
  expect(house.log.length).toBeGreaterThan(0);
  expect(house.team.map(({ st }) => st)).toEqual(player.staff.map(({ st }) => st));
  // Equal values are not enough: st has to be one object for the team and the staff, or what
  // people learn on the site would not reach the company.
  expect(house.team.every(({ st }, i) => st === player.staff[i]?.st)).toBe(true);
});

test('saving leaves the career as it is, and leaves out what is made again', () => {
  const world = readCareer(saves[3] as string);
  const house = runningHouse(world) as Project;
  const question = { id: 'winter', text: 'Греть?' };
  // Puts in a waiting question and a _tm record, to see what the writer does with each.
  Object.assign(house, { pending: question, _tm: { q: 1, p: 1, c: 1, t: 1, d: 1 } });
  // Rivals and cities are left out of the comparison on both sides; the rest is cloned, so that a
  // change made by the writer would show.
  const before = structuredClone({ ...world, rivals: [], cities: {} });
  const text = writeCareer(world);
  expect({ ...world, rivals: [], cities: {} }).toEqual(before);
  expect(house.pending).toBe(question);
  // The question is still the same object in the world, while the saved text has the winter
  // question without its wording, which reading has to restore.
  expect(text).not.toMatch(/"_tm"|"ai":\{|winter","text/);

  const stored = JSON.parse(text);
  // The plot is stored as a reference made of city and plot id, which lets the reader link the
  // house to the map again.
  expect(stored.player.active.plot).toEqual({ ref: `${house.plot?.city}:${house.plot?.id}` });
  const others = [
    ...stored.rivals,
    ...Object.values<{ built: Project[] }>(stored.cities).flatMap(({ built }) => built),
  ];
  // Rivals have the log inside their active house, built projects have their own, so the default
  // covers both shapes and a rival without a house. Logs of other companies are saved empty.
  for (const { active, log = active?.log ?? [] } of others) expect(log).toEqual([]);
});
