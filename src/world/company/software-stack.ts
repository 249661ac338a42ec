import { toTenths } from '../../base/numbers.ts';
import { isUnderConstruction } from '../../sim/project/under-construction.ts';
import type { Slot } from '../../sim/records/software.ts';
import { productRow } from '../../sim/software/catalogue.ts';
import type { World } from '../records/world.ts';
import { isAvailable, productId, switchPrice } from '../software-market/catalogue.ts';
import { gameConstants } from '../tables/economy.ts';
import { companyLevel } from './levels.ts';
import { facilityShare } from './office.ts';
import { slotOpen, softwareUnlockLevel } from './unlocks.ts';

/** Whether the player's house is under construction. A plot that still waits for its plan does not count. */
export const buildRunning = ({ player }: World): boolean => isUnderConstruction(player.active);

/** Whether the company can change the slot's product to this one now, money aside. */
function canSwitch(world: World, slot: Slot, key: string): boolean {
  if (buildRunning(world) || world.player.stack[slot] === key) return false;
  return (
    isAvailable(world, slot, key) && slotOpen(world, slot) && softwareUnlockLevel(slot, key) <= companyLevel(world)
  );
}

/** What the company pays for the rollout, less with servers of its own; what was rolled out once is free. */
export const rolloutCharge = ({ player }: World, slot: Slot, key: string): number =>
  Object.hasOwn(player.owned, productId(slot, key))
    ? 0
    : toTenths(switchPrice(slot, key) * (1 - facilityShare(player, 'server')));

export function canAffordSoftware(world: World, slot: Slot, key: string): boolean {
  const price = rolloutCharge(world, slot, key);
  return price === 0 || world.player.cash - price >= gameConstants.bankrupt;
}

/** Changes a product between two houses and returns what the rollout costs. */
export function switchSoftware(world: World, slot: Slot, key: string): number | false {
  if (!canSwitch(world, slot, key) || !canAffordSoftware(world, slot, key)) return false;
  const { player, month } = world;
  const id = productId(slot, key);
  const price = rolloutCharge(world, slot, key);

  player.cash -= price;
  player.stack[slot] = key;
  if (productRow(slot, key).cost > 0) player.owned[id] = true;
  player.migratedAt = { ...player.migratedAt, [slot]: month };
  // A house that is being planned takes it over: that is what the player went to get it for.
  if (player.active && player.activeG?.plan) player.activeG.plan.tools[slot] = key;
  return price;
}
