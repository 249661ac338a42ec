/*
 * Checks when a company may change its software and what it pays. Each world comes with a
 * catalogue rebuilt for its month, since products appear over time, and the shared catalogue is
 * reset after each test. switchSoftware returns the price, which may be 0, or false for a refusal,
 * so callers have to tell these two apart.
 */
import { afterEach, expect, test } from 'vitest';
import { defaultStack } from '../../../src/sim/software/catalogue.ts';
import { buildRunning, switchSoftware } from '../../../src/world/company/software-stack.ts';
import type { Company } from '../../../src/world/records/company.ts';
import { rebuildCatalogue, resetCatalogue } from '../../../src/world/software-market/catalogue.ts';
import { sampleHouse } from '../../sim/sample-house.ts';
import { sampleWorld } from './sample-company.ts';

afterEach(resetCatalogue);

/** Learned skills lift a company to any level. */
const level30 = Object.fromEntries(Array.from({ length: 1000 }, (_, i) => [`skill${i}`, 1]));

const worldAt = (month: number, player: Partial<Company> = {}) => {
  // The player's fields come after the many skills, so a case can replace them with none and get a
  // small company.
  const world = sampleWorld({ skills: level30, ...player }, { month });
  rebuildCatalogue(world);
  return world;
};

test('a product is paid for once', () => {
  const world = worldAt(40);
  expect(switchSoftware(world, 'sod', 'orvix')).toBe(10);
  expect(world.player).toMatchObject({ cash: 590, owned: { 'sod:orvix': true }, migratedAt: { sod: 40 } });
  world.month = 41;
  // Going back to the default is free, yet it counts as a switch and sets the month of migration
  // to 41.
  expect(switchSoftware(world, 'sod', 'excel')).toBe(0);
  // The product is already in owned, so the return costs nothing and the cash stays at 590.
  expect(switchSoftware(world, 'sod', 'orvix')).toBe(0);
  expect(world.player.stack).toEqual({ ...defaultStack, sod: 'orvix' });
  expect(world.player.owned).toEqual({ 'sod:orvix': true });
  expect([world.player.cash, world.player.migratedAt]).toEqual([590, { sod: 41 }]);
});

// Each case spoils one condition and leaves the others as worldAt sets them. The month 7 comes
// before the product is out, while 40 is late enough for the rest.
test.each<[string, Partial<Company>, number, string]>([
  ['the product in use', { stack: { ...defaultStack, ksp: 'grafik' } }, 40, 'grafik'],
  ['one that has not come out', {}, 7, 'orvix'],
  ['one that does not exist', {}, 40, 'constructor'],
  ['one for bigger companies', { skills: {} }, 40, 'grafik'],
  ['one that would eat up the reserve', { cash: 204 }, 40, 'orvix'],
  ['any while a house is being built', { active: sampleHouse() }, 40, 'grafik'],
])('a company cannot switch to %s', (_, player, month, key) => {
  const world = worldAt(month, player);
  // The copy is taken before the call and has to be deep, because the stack and the owned products
  // are nested. The house is left out on both sides.
  const before = structuredClone({ ...world.player, active: null });
  expect(switchSoftware(world, 'ksp', key)).toBe(false);
  expect({ ...world.player, active: null }).toEqual(before);
});

test('a build runs from its first month to the keys', () => {
  const house = sampleHouse();
  // These four fields alone make a project that has a plot but no build yet, which must not count
  // as running.
  const { id, name, plot, plotPrice } = house;
  const isRunning = (active: Company['active']) => buildRunning(sampleWorld({ active }));
  expect([null, { id, name, plot, plotPrice }, house, { ...house, done: true }].map(isRunning)).toEqual([
    false,
    false,
    true,
    false,
  ]);
});
