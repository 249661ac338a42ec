/*
 * Checks that passing a month moves house, country and rivals together, and that the sample rounds
 * stop where they are asked to. Rounds come ready built at a chosen moment; passMonth then changes
 * them in place, so tests keep the objects and compare them with numbers noted beforehand.
 * Counters, the register of acts and the end of a build are compared with the house itself.
 */
import { describe, expect, test } from 'vitest';
import type { Project } from '../../../../src/sim/records/project.ts';
import { siteSeason } from '../../../../src/sim/seasons.ts';
import { stageOf } from '../../../../src/sim/stages.ts';
import { planRegister } from '../../../../src/software/screens/acts-register.ts';
import { passMonth } from '../../../../src/ui/project/build/month.ts';
import { dashboardContext } from '../../../../src/ui/project/site-data/dashboard-context.ts';
import { oddPlaces } from '../../../plain-data.ts';
import { type BuildingRound, careerRound, type Moment, singleRound } from '../rounds.ts';

test('the country moves on with the house, and each rival’s house by one month in each of its months', () => {
  const round = careerRound('building', { month: 1 });
  const { world, player } = round;
  const started = player.started ?? 0;
  // Missing acts put several months at once into a house's account.
  const ageOf = ({ month, delays }: Project) => month - (delays.id ?? 0);
  // The age is noted now because the house object itself changes with the months.
  const rivals = world?.rivals.flatMap(({ active }) => (active ? [{ house: active, age: ageOf(active) }] : [])) ?? [];
  // Without a rival under construction the loop at the end would check nothing.
  expect(rivals.length).toBeGreaterThan(0);
  const before = world?.month ?? 0;
  for (let i = 0; i < 3; i++) passMonth(round);
  expect(world?.month).toBe(before + 3);
  expect(player.month).toBe((world?.month ?? 0) - started);
  // A house finished on the way stops ageing, so it is left out.
  for (const { house, age } of rivals) if (!house.done) expect(ageOf(house)).toBe(age + 3);
});

test('a career’s build ends with the player’s house, a single round’s with the last of all', () => {
  const career = careerRound('done');
  expect(career.doneAt).toBe(career.player.month);
  // Missing acts hold up the handover for months that the country lives through as well.
  expect((career.world?.month ?? 0) - (career.player.started ?? 0)).toBe(career.player.month);

  const single = singleRound('done');
  expect(single.devs.map((developer) => (developer as Project).done)).toEqual([true, true, true, true]);
  // A moment that lies after the end of the build can't be reached: asking for one month more than
  // the finished house took must throw.
  expect(() => singleRound('building', { month: single.player.month + 1 })).toThrow('finished without');
});

test('neighbours of a single round live through the same seasons', () => {
  const { devs } = singleRound('building');
  // The set keeps one entry for equal seasons, so a size of 1 means that the neighbours agree.
  const seasons = new Set(devs.map((developer) => siteSeason(developer as Project)));
  expect([...seasons]).toHaveLength(1);
});

test('no storey stands before the frame rises, and the register has an act for each that does', () => {
  const round = singleRound('building', { month: 1 });
  const { player } = round;
  // Counts the acts of the frame that are no longer waiting, from a register planned anew at each
  // call.
  const registered = () =>
    planRegister(dashboardContext(player, round)).acts.filter(({ stage, st }) => stage === 'Монолит' && st !== 'wait')
      .length;
  while (stageOf(player).frame === 0) {
    expect(registered()).toBe(0);
    passMonth(round);
  }
  // Progress covers the whole house, not its frame. With 20 floors, 0.1 would already give two
  // storeys, although none was registered so far. Storeys therefore can't be counted from
  // progress.
  expect(player.progress * player.totalFloors).toBeGreaterThan(1);
  let storeys = 0;
  // A month of the round brings an entry for several houses; the player's own is picked out, and
  // its new storeys are added up.
  for (let i = 0; i < 4; i++) storeys += passMonth(round).find(({ isMine }) => isMine)?.storeys.length ?? 0;
  expect(storeys).toBeGreaterThan(0);
  expect(registered()).toBe(storeys);
});

test('the counters add up to the house', () => {
  for (const { player, stats, qcHist } of [careerRound('done'), singleRound('done', { queues: 2 })]) {
    expect(stats.disputed).toBe(player.disputed);
    expect(qcHist.length).toBe(12);
  }
});

// Both builders are called with the same wishes, so the facts below hold for a career and a single
// round alike.
describe.each([careerRound, singleRound])('$name stops', (build: typeof careerRound) => {
  // The record type asks for a check for each moment, so a new moment can't be added without one.
  const facts: Record<Moment, (round: BuildingRound) => boolean> = {
    building: ({ player }) => player.month === 9 && !player.phase && !player.pending,
    question: ({ player }) => player.pending?.situation === true,
    punchList: ({ player }) => (player.punchOpen ?? 0) > 0 && player.phase === 'punch',
    // Some flat no longer waits while the house itself isn't done yet.
    moveIn: ({ player }) => !player.done && (player.flats ?? []).some(({ st }) => st !== 'wait'),
    done: ({ player }) => player.done && player.profit !== undefined,
  };
  test.each(Object.keys(facts) as Moment[])('at %s', (moment) => {
    // The wish for a question lets the round stop just at one that is a situation.
    const round = build(moment, { queues: 3, question: ({ situation }) => situation === true });
    expect(facts[moment](round)).toBe(true);
    expect(round.player.phases.length).toBe(3);
    const { stats, qcHist, kspFact, docs } = round;
    expect(oddPlaces({ stats, qcHist, kspFact, docs })).toEqual([]);
  });
});
