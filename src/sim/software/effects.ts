import { ownRow } from '../../base/lookup.ts';
import type { Project } from '../records/project.ts';
import type { Product, Slot, SoftwareEffect, Stack } from '../records/software.ts';
import { CFG } from '../rules.ts';
import { defaultStack, productRow } from './catalogue.ts';
import { softwareSlots, startingProducts, vendors } from './products.ts';

/** What a mobile app of its own adds to a quality-control product. */
export const qcAppBonus = { detect: 0.05, punchFind: 0.03, dispute: 0.85 };
const highestPunchFind = 0.95;

/** Whether the house has a product for site supervision. Its photos are all that speaks for the company in court. */
export const hasSupervision = ({ plan }: Pick<Project, 'plan'>): boolean => plan.tools.qc !== defaultStack.qc;

export type SynergyKind = 'grow' | 'shrink' | 'sharpen' | 'nudge';

const strengthen: Readonly<Record<SynergyKind, (value: number, synergy: number) => number>> = {
  grow: (value, synergy) => value * synergy,
  shrink: (value, synergy) => value / synergy,
  /** A factor below 1 moves further away from 1. */
  sharpen: (value, synergy) => 1 - (1 - value) * synergy,
  /** A chance that is high already gains half as much, and never becomes a certainty. */
  nudge: (value, synergy) => Math.min(highestPunchFind, value * (1 + (synergy - 1) / 2)),
};

/** How products of one vendor strengthen each other, by parameter. What is missing here stays as it is. */
export const synergyKinds: Readonly<Record<string, SynergyKind>> = {
  detect: 'grow',
  catchCollisions: 'grow',
  rating: 'grow',
  punchFix: 'grow',
  approve: 'shrink',
  dispute: 'shrink',
  missingChance: 'shrink',
  delayMult: 'sharpen',
  idMult: 'sharpen',
  lateFix: 'sharpen',
  approveMult: 'sharpen',
  punchFind: 'nudge',
} satisfies { [K in keyof Product]?: SynergyKind };

/** The same by slot, read from its free product, which has every parameter: forecasts ask thousands of times. */
const slotKinds = Object.fromEntries(
  softwareSlots.map((slot) => {
    const row = startingProducts[slot][defaultStack[slot]] as Product;
    return [slot, Object.entries(synergyKinds).filter(([parameter]) => parameter in row)];
  }),
) as Record<Slot, [parameter: string, kind: SynergyKind][]>;

/** In how many slots the stack runs on the vendor of this slot's product. */
export function vendorCount(stack: Partial<Stack>, slot: Slot): number {
  const { vendor } = productRow(slot, stack[slot]);
  if (!vendor || !ownRow(vendors, vendor)) return 1;
  let count = 0;
  for (const other of softwareSlots) {
    if (stack[other] !== undefined && productRow(other, stack[other]).vendor === vendor) count++;
  }
  return count;
}

export const vendorSynergy = (stack: Partial<Stack>, slot: Slot): number =>
  1 + CFG.synergy * (vendorCount(stack, slot) - 1);

/** What the slot's product does in a project with this stack. May be the live row itself: never write to it. */
export function softwareEffect(stack: Partial<Stack>, slot: Slot): SoftwareEffect {
  let effect: SoftwareEffect = productRow(slot, stack[slot]);
  if (slot === 'qc' && effect.app) {
    effect = {
      ...effect,
      detect: (effect.detect ?? 0) + qcAppBonus.detect,
      punchFind: Math.min(highestPunchFind, (effect.punchFind ?? 0) + qcAppBonus.punchFind),
      dispute: (effect.dispute ?? 0) * qcAppBonus.dispute,
    };
  }
  const synergy = vendorSynergy(stack, slot);
  if (synergy === 1) return effect;

  const improved: Record<string, unknown> = { ...effect, syn: synergy };
  for (const [parameter, kind] of slotKinds[slot]) {
    const value = improved[parameter];
    if (typeof value === 'number') improved[parameter] = strengthen[kind](value, synergy);
  }
  return improved as unknown as SoftwareEffect;
}

/** What the slot's product does in this project. */
export const fx = (project: Pick<Project, 'plan'>, slot: Slot): SoftwareEffect =>
  softwareEffect(project.plan.tools, slot);
