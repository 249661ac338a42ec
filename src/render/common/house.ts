import { hashPick } from '../../base/hash.ts';
import { ownRow } from '../../base/lookup.ts';
import type { HouseClass } from '../../sim/records/plan.ts';
import type { Rect } from './canvas.ts';
import { businessFacades, type FacadeRow, facadeStyles, standardFacades } from './facades.ts';

/** Of the site view, in its own units: a storey with its slab, the slab alone, the side of a plot. */
export const floorHeight = 3.2;
export const slabThickness = 0.3;
export const plotSpan = (96 / 2 / 6.2) * floorHeight;

/** Storeys of a house whose builder has not planned it yet. */
export const usualFloors = 9;

/** Which part of the plot each queue of a house takes, by the number of queues. One queue has the whole plot. */
export const queueSlotRects: Readonly<Partial<Record<number, readonly Rect[]>>> = {
  2: [
    [0, 0, 0.5, 1],
    [0.5, 0, 1, 1],
  ],
  3: [
    [0, 0, 0.5, 0.5],
    [0.5, 0, 1, 0.5],
    [0, 0.5, 0.55, 1],
  ],
  4: [
    [0, 0, 0.5, 0.5],
    [0.5, 0, 1, 0.5],
    [0, 0.5, 0.5, 1],
    [0.5, 0.5, 1, 1],
  ],
  5: [
    [0, 0, 0.34, 0.5],
    [0.33, 0, 0.67, 0.5],
    [0.66, 0, 1, 0.5],
    [0, 0.5, 0.5, 1],
    [0.5, 0.5, 1, 1],
  ],
};

interface Choice {
  style?: string;
  cls?: HouseClass;
}

/** What decides the facade, of a project or of a preview: the plan comes first. A preview has no id. */
interface HouseLook extends Choice {
  id?: string;
  plot: { id: number } | null;
  plan?: Choice;
}

/** The facade of a house, chosen once by its plot and builder where the plan names none that exists. */
export function facadeStyleOf(house: HouseLook): FacadeRow {
  const chosen = ownRow(facadeStyles, house.plan?.style ?? house.style);
  if (chosen) return chosen;
  const list = (house.plan?.cls ?? house.cls) === 'business' ? businessFacades : standardFacades;
  const builder = (house.id || 'p').charCodeAt(0);
  return facadeStyles[hashPick(list, (house.plot?.id ?? 0) * 3 + 1, builder)];
}
