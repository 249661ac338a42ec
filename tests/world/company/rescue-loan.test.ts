/*
 * Checks the single loan that brings a bankrupt company back into the game. takeRescue changes the
 * player in place and asks for bankruptcy, no earlier rescue and a month before 168.
 */
import { expect, test } from 'vitest';
import { rescueAvailable, takeRescue } from '../../../src/world/company/rescue-loan.ts';
import type { Company } from '../../../src/world/records/company.ts';
import { sampleWorld } from './sample-company.ts';

const broke: Partial<Company> = { bankrupt: true, over: true, cash: 40, rep: 10 };

test('a bankrupt company is saved once', () => {
  const world = sampleWorld(broke, { month: 150 });
  expect(takeRescue(world)).toBe(true);
  // The loan adds 500 to the 40 in cash, but 650 are owed.
  const saved = { cash: 540, rescueDebt: 650, rescued: true, bankrupt: false, over: false, rep: 0 };
  expect(world.player).toMatchObject(saved);
  // Bankrupt once more, the company is now refused because of its earlier rescue alone.
  Object.assign(world.player, { bankrupt: true, over: true });
  expect(rescueAvailable(world)).toBe(false);
  expect(takeRescue(world)).toBe(false);
  expect(world.player.cash).toBe(540);
});

test('nobody saves a company that is well, or out of time', () => {
  expect(takeRescue(sampleWorld())).toBe(false);
  expect(rescueAvailable(sampleWorld(broke, { month: 167 }))).toBe(true);
  expect(rescueAvailable(sampleWorld(broke, { month: 168 }))).toBe(false);
});
