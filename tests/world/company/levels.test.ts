/*
 * Checks how experience is gathered and turned into levels. Houses, staff, skills and side
 * contracts each give a part, the total is held against rising thresholds, and the level then
 * decides how complex the game is. Rivals use the same scale of levels but are judged by their
 * history alone.
 */
import { expect, test } from 'vitest';
import {
  companyLevel,
  complexityTier,
  experienceParts,
  houseXp,
  levelForXp,
  levelProgress,
  levelThreshold,
  rivalLevel,
  rivalXp,
} from '../../../src/world/company/levels.ts';
import type { Company } from '../../../src/world/records/company.ts';
import type { Release } from '../../../src/world/records/news.ts';
import { person, sampleWorld } from './sample-company.ts';

const house = (score: number, profit: number) => ({ score, profit }) as Release & { rd: number; rpGain: number };

test('a level needs more than the one before, and comes with its threshold', () => {
  expect([0, 1, 2, 3, 4, 8, 14].map(levelThreshold)).toEqual([0, 0, 105, 233, 371, 984, 2006]);
  // The threshold itself belongs to the higher level: 104 is still level 1, 105 is level 2.
  expect([0, 104, 105, 232, 233, 2005, 2006].map(levelForXp)).toEqual([1, 1, 2, 2, 3, 13, 14]);
  // Level 32 is the highest, whatever the experience.
  expect([levelForXp(levelThreshold(32) - 1), levelForXp(levelThreshold(32)), levelForXp(1e9)]).toEqual([31, 32, 32]);
});

test('a house teaches by its score and by its profit, but a loss teaches no less than nothing', () => {
  // A score of 8 is worth 320. A loss of 50 takes nothing off, and a profit of 100 adds 15.
  expect([house(8, 2000), house(8, -50), house(8, 100)].map(houseXp)).toEqual([470, 320, 335]);
  expect(houseXp({} as Release)).toBe(120);
});

test('experience comes from houses, people, skills and side contracts', () => {
  expect(levelProgress(sampleWorld({ staff: [person('a', 'pm', 20), person('b', 'qc', 20)] }))).toEqual({
    lv: 1,
    xp: 0,
    parts: { houses: 0, staff: 0, skills: 0, gigs: 0, total: 0 },
    cur: 0,
    next: 105,
    pct: 0,
  });

  const player: Partial<Company> = {
    history: [house(8, 100), house(6, -20)],
    staff: [person('a', 'pm', 73, { perks: ['lean', 'coach'] }), person('b', 'qc', 20)],
    skills: { tender: 0, incoming: 5 },
    gigsDone: 3,
  };
  const world = sampleWorld(player);
  expect(experienceParts(world)).toEqual({ houses: 605, staff: 140, skills: 16, gigs: 60, total: 821 });
  // 821 lies between 668 and 824, so the share is (821 − 668) / (824 − 668) = 153 / 156.
  expect(levelProgress(world)).toMatchObject({ lv: 6, cur: 668, next: 824, pct: 153 / 156 });
  world.player.staff = [];
  // Without staff 681 remain, still above 668. Without the 60 of the side contracts it is 621,
  // which drops the company to level 5.
  expect(companyLevel(world)).toBe(6);
  world.player.gigsDone = 0;
  expect(companyLevel(world)).toBe(5);

  const veteran = levelProgress(sampleWorld({ gigsDone: 1000 }));
  // The top level has no next threshold, so next repeats cur and the share is 1 instead of a
  // division by zero.
  expect(veteran).toMatchObject({ lv: 32, next: veteran.cur, pct: 1 });
});

test('a rival has only its houses to show', () => {
  expect([rivalXp({ history: [] }), rivalXp({ history: [house(8, 2000), house(5, 0)] })]).toEqual([0, 955]);
  // 955 is short of the 984 that level 8 needs.
  expect(rivalLevel({ history: [house(8, 2000), house(5, 0)] })).toBe(7);
});

test('the game grows at levels 4, 8 and 14', () => {
  expect([1, 3, 4, 7, 8, 13, 14, 32].map(complexityTier)).toEqual([0, 0, 1, 1, 2, 2, 3, 3]);
});
