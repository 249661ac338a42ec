/*
 * Checks what a norm does to a house under way and which news a month of norms brings. The lower
 * half of the checks goes through `applyRegulationPenalty`, which changes the project it is given
 * and returns a summary or nothing. The upper half goes through `normsMonth`, which compares the
 * month of the world with the announcement and due months of its timetable, charges the sites and
 * writes the news. News goes either straight into `news` or into the queue `newsQ`, and `newsOf`
 * hands back both.
 */
import { expect, test } from 'vitest';
import { inLanguage, languages } from '../../../src/i18n/language.ts';
import { type Marker, markers } from '../../../src/i18n/markers.ts';
import type { Project } from '../../../src/sim/records/project.ts';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { applyRegulationPenalty, needLevel, normsMonth } from '../../../src/world/norms/enforcement.ts';
import type { Company } from '../../../src/world/records/company.ts';
import type { NewsItem } from '../../../src/world/records/news.ts';
import type { RegEntry } from '../../../src/world/records/world.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { type Need, type Norm, regulationById, regulationTable } from '../../../src/world/tables/norms.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { person, sampleWorld } from '../company/sample-company.ts';
import { sampleRival } from '../rivals/sample-rival.ts';

const norm = (id: string) => regulationById[id] as Norm;

/**
 * Each call gives a new house, because a penalty writes into the project. Half of the building is
 * still to be done and the whole costs 1000, which keeps the sums below easy to follow. The given
 * fields come last and so override these values.
 */
const site = (fields: Partial<Project> = {}) => {
  const project = sampleHouse({ plot: { city: 'novo' } });
  return Object.assign(project, { jk: 'ЖК «Проба»', month: 9, progress: 0.5, buildCost: 1000, ...fields });
};

const unprepared = { tools: defaultStack, style: 0 };

test.each<[string, Need, number]>([
  ['the cheapest product with the function', { f: 'photo' }, 2],
  ['the top vendor alone', { f: 'eds', slot: 'qc' }, 5],
  ['a product of later years', { f: 'edo' }, 11],
  ['what no product can do', { f: 'xml' }, 99],
  ['any product of the slot', { slot: 'mobile' }, 7],
  ['a skill', { skill: 'cim' }, 26],
  ['a skill that nobody knows', { skill: 'alchemy' }, 1],
  ['a facility', { item: 'server' }, 12],
  ['an office', { office: 4 }, 10],
  ['people', { dept: 'fin', p: 3 }, 1],
])('%s', (_, need, level) => {
  // `needLevel` reads a catalogue shared by the whole module, so the catalogue is filled from a
  // world first and reset afterwards; otherwise the products of one case would still be there for
  // the next.
  rebuildCatalogue(sampleWorld());
  expect(needLevel(need)).toBe(level);
  resetCatalogue();
});

// With a tenth left to build, the delay is 1.5 × 0.25 × 0.1 = 0.0375 months. That is 0,0 at one
// decimal, so summary and log leave it out, while the project still carries it. The money is 2.5 +
// 0.25 = 2.75, shown as 2,8.
test('what rounds to nothing is not reported', () => {
  const project = site({ progress: 0.9 });
  expect(applyRegulationPenalty(norm('bim'), project, unprepared, true)).toBe('ЖК «Проба» −2,8 млн Ŧ');
  expect(project.delay).toBeGreaterThan(0);
  expect(project.log.at(-1)?.text).toBe('Норма «Проект вместе с моделью», −2,8 млн Ŧ');
});

test('a new norm costs a house under way money, time and credit on what is left to build', () => {
  const project = site();
  // Taken before the call, since the penalty changes the project in place.
  const before = { spent: project.spent, debt: project.debt, cash: project.cash };
  // A quarter of the penalties; those on the building and on time only for the second half of it.
  const summary = applyRegulationPenalty(norm('bim'), project, unprepared, true);
  // The 3.75 consists of a fine, a quarter of 10, and of a building part, a quarter of 1% of 1000
  // for the half still to be built: 2.5 + 1.25. The delay is a quarter of 1.5 months, halved in
  // the same way: 0.1875. The sum goes to the debt and leaves the cash alone.
  expect(summary).toBe('ЖК «Проба» −3,8 млн Ŧ и +0,2 мес. к сроку');
  expect(project).toMatchObject({
    spent: before.spent + 3.75,
    debt: before.debt + 3.75,
    cash: before.cash,
    costs: { regs: 3.75 },
    delay: 0.1875,
    delays: { regs: 0.1875 },
    log: [{ m: 9, text: 'Норма «Проект вместе с моделью», −3,8 млн Ŧ, +0,2 мес.' }],
  });

  // With `false` as the last argument the house pays just the same, here a quarter of a fine of 5,
  // but no summary comes back.
  expect(applyRegulationPenalty(norm('waste'), project, unprepared, false)).toBeUndefined();
  expect(project.costs.regs).toBeCloseTo(3.75 + 1.25, 12);

  const { rate } = project;
  // This norm touches nothing but the interest rate. Neither money nor time is lost, so there is
  // no summary even though one is asked for.
  expect(applyRegulationPenalty(norm('escrow'), project, unprepared, true)).toBeUndefined();
  expect(project.rate).toBeCloseTo(rate + 0.002, 12);
  // Three norms have been applied, but they leave only two entries.
  expect(project.log).toHaveLength(2);
});

// Every row must return nothing and leave the project untouched. The last column replaces the
// unprepared company where a case needs another one; `style: 1` stands for a company that meets
// whatever is not software.
test.each<[string, Norm, Project | null, object?]>([
  ['no house', norm('photo'), null],
  ['a finished house', norm('photo'), site({ done: true })],
  ['a house on its punch list', norm('photo'), site({ phase: 'punch' })],
  ['a small town', norm('bim'), site({ plot: { ...(site().plot as NonNullable<Project['plot']>), city: 'carr' } })],
  ['a prepared company', norm('waste'), site(), { ...unprepared, style: 1 }],
  ['a norm without penalties', norm('bim_fast'), site()],
])('%s is left alone', (_, row, project, context = unprepared) => {
  // Compared as text, because a reference to the same object would change along with it. A missing
  // house passes through as "null".
  const before = JSON.stringify(project);
  expect(applyRegulationPenalty(row, project, { ...unprepared, ...context }, true)).toBeUndefined();
  expect(JSON.stringify(project)).toBe(before);
});

// The markers are patterns that recognise events by their wording. If a log entry about a norm
// matched one of them, the norm would read as that event, so every title is tried in every
// language.
test('in no language does the title of a norm sound like an event on the site', () => {
  const events: Marker[] = ['concrete', 'keyRate', 'extraPay', 'speedUp', 'stateInspection', 'designError', 'badLine'];
  for (const { id } of languages) {
    inLanguage(id, () => {
      for (const row of regulationTable) {
        // A new house for every norm keeps the log down to the entries of that norm.
        const project = site();
        applyRegulationPenalty(row, project, unprepared, false);
        for (const { text } of project.log) {
          // The text stands on both sides only so that a failure shows which entry matched.
          expect([text, events.filter((event) => markers[event]().test(text))]).toEqual([text, []]);
        }
      }
    });
  }
});

/** The news of one month for a company of level 4, whose small news wait for the digest. */
function newsOf(month: number, regs: RegEntry[], build?: Project, player: Partial<Company> = {}) {
  // `regsFrom: -999` puts the company's first month with norms long before any of them, so the
  // dates of the timetable hold unchanged. `player` comes last, and a test can set another first
  // month.
  const world = sampleWorld({ gigsDone: 20, regsFrom: -999, ...player }, { month, regs });
  normsMonth(world, build);
  return { world, news: world.news, small: (world.newsQ ?? []).map(({ text }) => text) };
}

/**
 * Keeps the fields that decide how an item is presented and drops the wording, which is checked
 * separately.
 */
const told = ({ kind, reg, mine, tone }: NewsItem) => ({ kind, reg, mine, tone });

// Only "photo" is told in month 20. "video" is announced a month later, and "cyber" stays out of
// both the news and the queue although its month has come.
test('a norm is announced to a company that could do something about it', () => {
  const { news, small } = newsOf(20, [
    { id: 'photo', ann: 20, at: 26 },
    { id: 'cyber', ann: 20, at: 26 },
    { id: 'video', ann: 21, at: 27 },
  ]);
  expect(news.map(told)).toEqual([{ kind: 'reg', reg: 'photo', mine: undefined, tone: undefined }]);
  expect(news[0]?.impact).toContain('Софт с функцией «Фото с геометкой», Служба контроля: сила от 2');
  expect(small).toEqual([]);
});

test('two months ahead the company is warned, in large print when a house is at stake', () => {
  const regs = [{ id: 'photo', ann: 20, at: 26 }];
  // Month 24 is two before the norm is due. With a house under way the warning is an item of its
  // own, marked as the player's and as bad; without one it waits in the queue for the digest.
  const mine = newsOf(24, regs, site());
  expect(mine.news.map(told)).toEqual([{ kind: 'reg', reg: 'photo', mine: true, tone: 'bad' }]);
  expect(mine.news[0]?.impact).toContain('Софт с функцией «Фото с геометкой», Служба контроля: сила от 2');
  const early = newsOf(24, [{ id: 'lab', ann: 20, at: 26 }], site()).news[0]?.impact;
  expect(early).toContain('Навык «Своя лаборатория бетона» (с ур. 10), Навык «Входной контроль материалов», ');

  // The norm asks for software and for people in quality control. This one person covers the
  // second need, hence 50%; with nobody the wording changes instead of showing 0%.
  const idle = newsOf(24, regs, undefined, { staff: [person('a', 'qc', 73)] });
  expect([idle.news, idle.small]).toEqual([[], ['За 2 мес. до нормы «Фото скрытых работ с места» готовность 50%']]);
  expect(newsOf(24, regs).small).toEqual(['За 2 мес. до нормы «Фото скрытых работ с места» ничего не готово']);

  // Announced in this very month, without penalties, or already met.
  const silent = newsOf(
    24,
    [
      { id: 'bim_fast', ann: 20, at: 26 },
      { id: 'waste', ann: 20, at: 26 },
    ],
    site(),
    { staff: [person('a', 'pm', 73)] },
  );
  expect([silent.news, silent.small]).toEqual([[], []]);
  expect(newsOf(24, [{ id: 'cyber', ann: 24, at: 26 }], site()).small).toEqual([]);
});

test('a norm comes into force on every site', () => {
  const regs = [{ id: 'photo', ann: 20, at: 26 }];
  const build = site();
  // Month 26 is the due month itself, so the charge falls at once: a quarter of the fine of 6 is
  // 1.5.
  const { news } = newsOf(26, regs, build);
  expect(news.map(told)).toEqual([{ kind: 'reg', reg: 'photo', mine: true, tone: 'bad' }]);
  expect(news[0]?.impact).toContain('ЖК «Проба» −1,5 млн Ŧ');
  expect(build.costs.regs).toBe(1.5);

  // Without a site there is nothing to charge and only a small item remains. Its ending depends on
  // whether the needs are met.
  const idle = newsOf(26, regs);
  expect(idle.small).toEqual(['Вступила в силу норма «Фото скрытых работ с места», а мы ещё не готовы']);
  const ready = newsOf(26, [{ id: 'waste', ann: 20, at: 26 }], undefined, { staff: [person('a', 'pm', 73)] });
  expect(ready.small).toEqual(['Вступила в силу норма «Путь строительного мусора»']);
});

// A rival's character decides how much of the penalty is left: 0.8 for the greedy one and 0.1 for
// the technical one. Of a fine of 5 they pay 1 and 0.125. The player is below level 4, gets no
// first month and hears nothing, yet the rivals are charged.
test('rivals pay too, according to their character, even while the player is too small for norms', () => {
  const rivals = (['greedy', 'tech'] as const).map((ai) => sampleRival(ai, { active: site() }));
  const world = sampleWorld({}, { month: 26, regs: [{ id: 'waste', ann: 20, at: 26 }], rivals });
  normsMonth(world);
  const [greedy, tech] = rivals.map(({ active }) => active?.costs.regs);
  expect(greedy).toBeCloseTo(5 * 0.8 * 0.25, 12);
  expect(tech).toBeCloseTo(5 * 0.1 * 0.25, 12);
  expect([world.player.regsFrom, world.news]).toEqual([undefined, []]);
});

test('a company that the regulator notices hears once of all that others have heard before', () => {
  const regs = [
    { id: 'photo', ann: 4, at: 10 },
    { id: 'bim', ann: 27, at: 36 },
    { id: 'waste', ann: 30, at: 36 },
    { id: 'ojr', ann: 31, at: 37 },
  ];
  // A first month of `null` is filled with the present one, 30. The norm "photo", due in month 10,
  // is thereby put off to 36, and it alone carries the wording for latecomers; the other two keep
  // their date of 36.
  const { world, news } = newsOf(30, regs, undefined, { regsFrom: null });
  expect(news.map(({ reg }) => reg)).toEqual(['photo', 'bim', 'waste']);
  expect(news.map(({ text }) => text.includes('коснётся и вас'))).toEqual([true, false, false]);
  // Six months of grace for the oldest one; the other has three of its nine behind it.
  expect(news.map(({ impact }) => impact?.match(/\d+/)?.[0])).toEqual(['6', '6', '6']);
  // The same world goes on for a month. New items are appended, so whatever follows the first
  // three belongs to month 31, and the old norms must not come up again.
  world.month = 31;
  normsMonth(world);
  expect(world.news.slice(3).map(({ reg }) => reg)).toEqual(['ojr']);
});

// The first month is written once, when it is still `null`; a later run must not move it, or the
// grace would start anew.
test('the grace of a company begins with its fourth level', () => {
  expect(newsOf(30, [], undefined, { regsFrom: null }).world.player.regsFrom).toBe(30);
  expect(newsOf(30, [], undefined, { regsFrom: 12 }).world.player.regsFrom).toBe(12);
});
