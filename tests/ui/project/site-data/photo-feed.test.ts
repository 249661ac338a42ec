/*
 * Checks the photo remarks and the site chat that grow out of a simulated house. Most tests build
 * a site, change the project's counters or month by hand and then run one step of the feed; others
 * let the simulation build whole houses and look at each new remark while the project is still in
 * the month of its photo. The feed under test is the round's own object, so every step shows in it
 * at once. The last tests cover the season, the photo month and the language in which things are
 * saved or said.
 */
import { expect, test } from 'vitest';
import { makeRng, rngFrom } from '../../../../src/base/random.ts';
import { inLanguage } from '../../../../src/i18n/language.ts';
import { monthStep } from '../../../../src/sim/month/step.ts';
import type { Project } from '../../../../src/sim/records/project.ts';
import type { Stack } from '../../../../src/sim/records/software.ts';
import { defaultStack } from '../../../../src/sim/software/catalogue.ts';
import { stageOf } from '../../../../src/sim/stages.ts';
import { calendarMonth } from '../../../../src/software/kit/site-remarks.ts';
import type { RoundState } from '../../../../src/ui/common/session.ts';
import { emptyFeeds } from '../../../../src/ui/project/build/new-build.ts';
import { dashboardContext } from '../../../../src/ui/project/site-data/dashboard-context.ts';
import { chatContext, stepPhotoFeed } from '../../../../src/ui/project/site-data/photo-feed.ts';
import type { PhotoFeed, PhotoItem } from '../../../../src/world/records/company.ts';
import { sampleHouse } from '../../../sim/sample-house.ts';
import { careerRound } from '../rounds.ts';

/**
 * Tools and house fields given here win over the defaults. Unlike the simulation, pass does not
 * move the month or find defects; the caller must change the project first.
 */
function site(tools: Partial<Stack> = {}, house: Partial<Project> = {}, seed = 1) {
  const plan = { tools: { ...defaultStack, qc: 'kontur', mobile: 'orvix', ...tools } };
  const project = Object.assign(sampleHouse({ plan, offer: { name: 'Nordbau' } }), house);
  const round: RoundState & { ph: PhotoFeed } = { mode: 'single', player: project, ...emptyFeeds(seed) };
  return { project, round, feed: round.ph, pass: () => stepPhotoFeed(project, round) };
}

test('supervision takes four photos a month at most, and never makes up for the rest', () => {
  const { project, feed, pass } = site({}, { month: 9, progress: 0.6, foundDefects: 7 });
  pass();
  // Seven defects were found, but only four get a photo.
  expect(feed.items.map(({ id, m, st }) => [id, m, st])).toEqual([1, 2, 3, 4].map((id) => [id, 9, 'open']));
  pass();
  expect(feed.items).toHaveLength(4);
  // One more defect gives exactly one more photo. The three left over from the seven are
  // forgotten, not queued.
  project.foundDefects += 1;
  pass();
  expect(feed.items.map(({ id }) => id)).toEqual([1, 2, 3, 4, 5]);
});

test('a remark takes its draws in a fixed order, and the chat speaks between the first and the second', () => {
  const { feed, pass } = site({}, { month: 9, progress: 1, phase: 'punch', foundDefects: 2 });
  const draws = [0.5, 0.95, 0.3, 0.7, 0.2, 0.123456, 0.5, 1];
  let drawn = 0;
  // Replaces the feed's random source with the list above, then 0.1 for ever. The draw 0.123456
  // becomes the first seed, 123456, and the filler gives the second, 100000.
  feed.r = rngFrom(() => draws[drawn++] ?? 0.1);
  pass();
  const [first, second] = feed.items;
  expect(first).toMatchObject({ fl: 7, d: 'Нет гидроизоляции', kv: 28, sec: 2, video: true, seed: 123456 });
  expect([first?.x, first?.y]).toEqual([0.5, 0.8]);
  expect(second).toMatchObject({ fl: 2, kv: 5, sec: 1, seed: 100000 });
  // Two remarks of eight draws each would use 16; whatever goes beyond that belongs to the chat.
  expect(drawn).toBeGreaterThan(16);
  expect(feed.chat.length).toBeGreaterThan(1);
});

/** Lets a whole house be built, and shows each remark on the day of its photo. */
function buildHouse(seed: number, look: (item: PhotoItem, project: Project, feed: PhotoFeed) => void) {
  const { project, feed, pass } = site({}, {}, seed);
  const rng = makeRng(seed);
  while (!project.done) {
    monthStep(project, rng);
    const before = feed.seq;
    pass();
    // Ids above the old counter are this month's remarks. Looking at them later would compare them
    // with a house that has grown since.
    for (const item of feed.items) if (item.id > before) look(item, project, feed);
    const count = (status: PhotoItem['st']) => feed.items.filter(({ st }) => st === status).length;
    // The feed may show fewer repairs and disputes than the simulation has counted, but never
    // more.
    expect([count('done') <= project.fixedDefects, count('disp') <= project.disputed]).toEqual([true, true]);
    expect(feed.items.length).toBeLessThanOrEqual(30);
    expect(feed.chat.length).toBeLessThanOrEqual(40);
  }
  return { project, feed };
}

test('no defect is older than what it is found on', () => {
  const found = new Set<string>();
  for (let seed = 1; seed <= 60; seed++) {
    buildHouse(seed, ({ d, fl }, project) => {
      const { facade, walls, frame } = stageOf(project);
      // Half a storey of tolerance: with 10 storeys and a share of 0.55, storey 6 counts as
      // standing and storey 7 does not.
      const stands = (share: number) => share * project.totalFloors + 0.5 >= fl;
      found.add(d);
      if (/фасад|окн/.test(d)) expect(stands(facade), `${d}, storey ${fl}`).toBe(true);
      if (/кладк|стен|стяжк|стояк|гидро/.test(d)) expect(stands(walls), `${d}, storey ${fl}`).toBe(true);
      // Storey 1 is exempt, as remarks can be made there before any frame stands.
      if (fl > 1) expect(stands(frame)).toBe(true);
    });
  }
  // All ten kinds of defect must turn up, or the checks above could pass without meeting some of
  // them.
  expect(found.size).toBe(10);
});

test('a flat lies in one section only', () => {
  const sections = new Map<number, number>();
  for (let seed = 1; seed <= 10; seed++) {
    buildHouse(seed, ({ kv, sec }) => {
      // A flat seen for the first time is compared with itself and passes. The map outlives the
      // single house, so the rule holds across all ten seeds.
      expect(sections.get(kv) ?? sec, `flat ${kv}`).toBe(sec);
      sections.set(kv, sec);
    });
  }
  expect(new Set(sections.values())).toEqual(new Set([1, 2]));
});

test('remarks are settled one by one; only a contractor whom nobody can prove wrong disputes many', () => {
  const disputed = (tools: Partial<Stack>) => {
    const { feed, project, pass } = site(tools, { month: 9, progress: 0.6 }, 5);
    // Remembers each remark's first settled state, even after the feed has dropped the remark, and
    // so also shows that it never changes again.
    const settled = new Map<number, PhotoItem['st']>();
    for (let month = 0; month < 600; month++) {
      project.foundDefects += 2;
      pass();
      for (const { id, st } of feed.items) {
        if (settled.has(id)) expect(st).toBe(settled.get(id));
        if (st !== 'open') settled.set(id, st);
      }
    }
    return [...settled.values()].filter((st) => st === 'disp').length / settled.size;
  };
  expect(disputed({ qc: 'sam', mobile: 'chat' })).toBeCloseTo(0.5, 1);
  // With no settled remark the share would be NaN and fail, so this also proves that remarks were
  // settled without a dispute.
  expect(disputed({ qc: 'none', mobile: 'chat' })).toBe(0);
});

test('a repair that the chat accepts by its photo closes the remark', () => {
  const accepted = { yes: 0, no: 0 };
  for (let seed = 1; seed <= 40; seed++) {
    // Odd seeds start with one repair already counted, even ones with none. An accepted photo must
    // lead to a count of 1 in both cases, and a counted repair alone must not close the remark.
    const { feed, project, pass } = site(
      {},
      { month: 9, progress: 0.6, foundDefects: 1, fixedDefects: seed % 2 },
      seed,
    );
    pass();
    const isAccepted = feed.chat.some(({ text }) => /По фото годится|Принимаю по фото/.test(text));
    expect(feed.items.map(({ st }) => st)).toEqual([isAccepted ? 'done' : 'open']);
    if (isAccepted) expect(project.fixedDefects).toBe(1);
    accepted[isAccepted ? 'yes' : 'no'] += 1;
  }
  expect(accepted.yes).toBeGreaterThan(2);
});

test('there is no signal in the pit', () => {
  const { project, feed, pass } = site();
  const offline = [0, 1, 5].map((month) => {
    // Progress is 0, 0.1 and 0.5. Only the middle one is without signal, so the flag must also be
    // cleared again.
    Object.assign(project, { month, progress: month / 10 });
    pass();
    return feed.offline;
  });
  expect(offline).toEqual([false, true, false]);
});

test('the chat knows no winter where there is none', () => {
  const { project } = site({}, { cal0: 0, month: 12 });
  expect(chatContext(project).season).toBe('winter');
  expect(chatContext({ ...project, warm: true }, { floor: 3 })).toMatchObject({ season: 'spring', floor: 3 });
});

test('a photo in the chat is of the month that the list of remarks gives', () => {
  const { project, round } = site({}, { cal0: 8, month: 22 });
  for (const game of [round, careerRound('punchList')]) {
    const house = game.player as Project;
    const month = calendarMonth(dashboardContext(house, game), house.month);
    expect(chatContext(house, {}, game).photoMonth).toBe(month);
  }
  // A fixed number, since the comparison above would miss a mistake that both calculations share.
  expect(chatContext(project, {}, round).photoMonth).toBe(11);
});

test('what is saved of a defect is its Russian name; what is said of it is in the language of the player', () => {
  inLanguage('de', () => {
    const { feed } = buildHouse(4, () => {});
    expect(feed.items.length).toBeGreaterThan(5);
    for (const { d } of feed.items) expect(d).toMatch(/[а-я]/);
    // Checked in German, where a single Cyrillic letter betrays a saved name that reached the chat
    // untranslated.
    expect(feed.chat.map(({ text }) => text).join()).not.toMatch(/[а-я]/i);
  });
});
