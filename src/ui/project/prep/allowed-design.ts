import {
  defaultBalconies,
  defaultCrown,
  defaultFacade,
  defaultShape,
  optionAvailable,
} from '../../../sim/project/design.ts';
import {
  balconyOptions,
  crownOptions,
  type DesignOption,
  facadeOptions,
  shapeOptions,
} from '../../../sim/project/design-options.ts';
import type { HouseClass, Plan } from '../../../sim/records/plan.ts';
import { openLevel } from '../../common/player-company.ts';
import { type RoundState, session } from '../../common/session.ts';

const floorChoices = [9, 12, 16, 20] as const;
const usualFloorLimit = 16;

/** How high the house may be: the plot and the company's office decide. */
export function floorOptions({ player, mods = {} }: RoundState = session.round): number[] {
  const limit = Math.min(player?.plot?.maxFloors ?? 0, mods.maxFloors ?? usualFloorLimit);
  const allowed = floorChoices.filter((floors) => floors <= limit);
  return allowed.length > 0 ? allowed : [floorChoices[0]];
}

/** What can be chosen about the look of a house, and what it gets where the choice isn't open to it. */
export const designFields = {
  style: { catalogue: facadeOptions, usual: defaultFacade },
  arch: { catalogue: shapeOptions, usual: () => defaultShape },
  crown: { catalogue: crownOptions, usual: () => defaultCrown },
  balc: { catalogue: balconyOptions, usual: () => defaultBalconies },
} satisfies Record<string, { catalogue: Readonly<Record<string, DesignOption>>; usual(cls: HouseClass): string }>;
export type DesignField = keyof typeof designFields;

/** Takes back what the house can't have, in its class or at the company's level. */
export function normaliseDesign(plan: Plan): void {
  for (const field of Object.keys(designFields) as DesignField[]) {
    const { catalogue, usual } = designFields[field];
    if (!optionAvailable(catalogue, plan[field], plan.cls, openLevel())) plan[field] = usual(plan.cls);
  }
}
