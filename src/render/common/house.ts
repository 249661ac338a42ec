import { hashPick } from '../../base/hash.ts';
import { ownRow } from '../../base/lookup.ts';
import { clamp01 } from '../../base/numbers.ts';
import type { HouseClass, Plan } from '../../sim/records/plan.ts';
import type { StageRecord } from '../../sim/records/project.ts';
import type { Rect } from './canvas.ts';
import { businessFacades, type FacadeRow, facadeStyles, standardFacades } from './facades.ts';

/** Of the site view, in its own units: a storey with its slab, the slab alone, the side of a plot. */
export const floorHeight = 3.2;
export const slabThickness = 0.3;
export const plotSpan = (96 / 2 / 6.2) * floorHeight;

/** Storeys of a house whose builder has not planned it yet. */
export const usualFloors = 9;

/** How far the stages of a finished house are. */
export const finishedStages: Readonly<StageRecord> = { pit: 1, found: 1, frame: 1, walls: 1, facade: 1, land: 1, i: 6 };

/** How many storeys a share of a stage comes to. A whole number stays one, whatever rounding makes of it. */
export function builtStoreys(floors: number, share: number | undefined): number {
  const storeys = floors * clamp01(share ?? 0);
  const nearest = Math.round(storeys);
  return Math.abs(storeys - nearest) < 1e-9 ? nearest : storeys;
}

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

/** The shape, the roof and the balconies of a house. What the plan leaves open is plain. */
export function designOf({ arch, archV, crown, balc }: Pick<Plan, 'arch' | 'archV' | 'crown' | 'balc'> = {}) {
  return { arch: arch ?? archV ?? 'bar', crown: crown ?? 'flat', balc: balc ?? 'std' };
}

/** What the walls have: as the plan wants it, or else as it comes with the facade. */
export function wallFeatures({ balcony, loggia, pano }: FacadeRow, balc: string) {
  return {
    hasBalconies: balc === 'std' && balcony === true,
    hasLoggias: balc === 'loggia' || (balc === 'std' && loggia === true),
    hasTallWindows: pano === true || balc === 'pano' || balc === 'french',
  };
}
