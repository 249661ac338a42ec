/*
 * Checks how the country's timetable of norms looks to the player. A company below level 4 sees
 * none of it; from then on the dates are shifted by its first month, `regsFrom`, and the list, the
 * badge and the effects all rest on that shifted schedule.
 */
import { expect, test } from 'vitest';
import {
  announcedRegs,
  playerComplianceContext,
  playerRegEffects,
  playerRegSchedule,
  regsBadgeCount,
} from '../../../src/world/norms/player-standing.ts';
import { person, sampleWorld } from '../company/sample-company.ts';

/** Twenty side contracts make a company of level 4. */
const grown = { gigsDone: 20 };

const regs = [
  { id: 'photo', ann: 1, at: 7 },
  { id: 'energy', ann: 30, at: 45 },
  { id: 'ojr', ann: 41, at: 45 },
  { id: 'video', ann: 41, at: 47 },
];

test('the regulator does not see a small company', () => {
  const world = sampleWorld({ gigsDone: 11 }, { month: 60, regs });
  expect([playerRegSchedule(world), announcedRegs(world), regsBadgeCount(world)]).toEqual([[], [], 0]);
  expect(playerRegEffects(world)).toMatchObject({ fine: 0, defect: 1, list: [] });
});

// From month 40 there are six months of grace. Norms due before 46 are put off to 46, 48 and 50,
// two months apart, while "video", due in 47, keeps its date.
test('what came before the company had grown falls due piece by piece', () => {
  const expected = [
    { id: 'photo', ann: 40, at: 46 },
    { id: 'energy', ann: 40, at: 48 },
    { id: 'ojr', ann: 41, at: 50 },
    { id: 'video', ann: 41, at: 47 },
  ];
  expect(playerRegSchedule(sampleWorld({ ...grown, regsFrom: 40 }, { month: 43, regs }))).toEqual(expected);
  // Without a first month the present one counts.
  expect(playerRegSchedule(sampleWorld({ ...grown, regsFrom: null }, { month: 40, regs }))).toEqual(expected);
  // The timetable of the country stays as it is.
  expect(regs[0]).toEqual({ id: 'photo', ann: 1, at: 7 });
});

test('announced norms stand in the order in which they come into force, and the badge counts those that cost', () => {
  const company = { ...grown, regsFrom: -999, skills: { ve: 3 }, staff: [person('a', 'design', 73)] };
  const all = [...regs, { id: 'bim_fast', ann: 2, at: 4 }];
  const world = sampleWorld(company, { month: 40, regs: all });
  // In month 40 the two norms announced in 41 are not on the list yet.
  expect(announcedRegs(world).map(({ id }) => id)).toEqual(['bim_fast', 'photo', 'energy']);
  // Energy is met, and the fast review only has a bonus.
  expect(regsBadgeCount(world)).toBe(1);
});

test('a plan may bring other software than the company uses', () => {
  const world = sampleWorld({ ...grown, regsFrom: -999, items: { server: 1 } }, { month: 8, regs });
  expect(playerComplianceContext(world).tools).toBe(world.player.stack);
  const tools = { ...world.player.stack, qc: 'sam' };
  // The software given here replaces the company's own for this question only. It meets one of the
  // two needs and halves the fine of 3.
  expect(playerRegEffects(world, null, tools).fine).toBe(1.5);
  expect(playerRegEffects(world).fine).toBe(3);
});

test('the size of the city decides which norms hold', () => {
  const world = sampleWorld({ ...grown, regsFrom: -999 }, { month: 8, regs: [{ id: 'bim', ann: 0, at: 8 }] });
  // The norm is in force for both; only the small town is exempt.
  const norms = (city: string) => playerRegEffects(world, { city }).list.length;
  expect([norms('novo'), norms('carr')]).toEqual([1, 0]);
});
