import { roundHalfUp } from '../../../base/numbers.ts';
import type { Project, StageRecord } from '../../../sim/records/project.ts';
import { queueShare, stageOf, stageShares } from '../../../sim/stages.ts';
import type { Rect } from '../../common/canvas.ts';
import type { FacadeRow } from '../../common/facades.ts';
import {
  designOf,
  facadeStyleOf,
  finishedStages,
  floorHeight,
  plotSpan,
  queueSlotRects,
  usualFloors,
  wallFeatures,
} from '../../common/house.ts';

export interface QueueEntry {
  /** Place in the order of building. */
  j: number;
  fin: boolean;
  started: boolean;
  /** How far each stage is. */
  L: StageRecord;
  /** Set by the frame, for the painter of houses. */
  me?: true;
}

/** The project as measures of a building. Made for every frame. All queues have houses of the same size. */
export interface BuildingModel {
  floors: number;
  st: FacadeRow;
  list: QueueEntry[];
  /** Along i and along j, in whole units, and the height. */
  Lx: number;
  Ly: number;
  H: number;
  arch: string;
  crown: string;
  balc: string;
  /** Balconies, loggias, windows down to the floor. */
  bal: boolean;
  log: boolean;
  pano: boolean;
  /** In the model of a shorter storey: the length of the house at the ground. */
  groundLx?: number;
  /** By storey; shorter storeys have a model of their own, without the three fields from here on. */
  KF?: BuildingModel[];
  /** Of the shortest storey. */
  LxMin?: number;
  /** Blocks behind the house: depth, width, storeys; one at each end, or only at the far one. */
  wing?: { D: number; w: number; n: number; two: boolean };
}

/** What the painters of still layers receive. Shown queue n stands at i = n × (`Lx` + `gap`), j = 0. */
export interface SiteLayout {
  K: BuildingModel;
  show: QueueEntry[];
  gap: 9;
  totalX: number;
}

const [leastLength, leastDepth] = [8, 7];
const withoutPodium = new Set(['terrace', 'lshape', 'ushape', 'round']);

/** The size of one queue's house on its part of the plot. */
function siteFootprint(style: FacadeRow, floors: number, slot: Rect | undefined, arch: string) {
  const standsOnPodium = style.podium && floors >= 3 && !withoutPodium.has(arch);
  const [x0, y0, x1, y1] = standsOnPodium ? (style.podium as Rect) : style.foot;
  const [u0, v0, u1, v1] = slot ?? [0, 0, 1, 1];
  return {
    Lx: Math.max(leastLength, roundHalfUp(plotSpan * (x1 - x0) * (u1 - u0))),
    Ly: Math.max(leastDepth, roundHalfUp(plotSpan * (y1 - y0) * (v1 - v0))),
    H: floors * floorHeight,
  };
}

/** The length of a storey as a share of that of the ground storey. */
function lengthFactor(storey: number, floors: number, arch: string, style: FacadeRow): number {
  if (arch === 'terrace' && floors >= 4) {
    const first = Math.ceil(floors / 2);
    if (storey < first) return 1;
    return storey < Math.max(first + 1, Math.ceil(0.78 * floors)) ? 0.76 : 0.54;
  }
  const isTower = (arch === 'podium' || style.podium !== undefined) && floors >= 3 && storey >= 2;
  return isTower ? 0.62 : 1;
}

function storeyModels(model: BuildingModel): BuildingModel[] {
  const { floors, arch, st, Lx } = model;
  const shorter = new Map<number, BuildingModel>();
  return Array.from({ length: floors }, (_, storey) => {
    const length = roundHalfUp(Lx * lengthFactor(storey, floors, arch, st));
    if (length === Lx) return model;
    const known = shorter.get(length) ?? { ...model, Lx: length, groundLx: Lx };
    shorter.set(length, known);
    return known;
  });
}

function queueEntries(dev: Project): QueueEntry[] {
  const phases = dev.phases ?? [];
  if (phases.length < 2) return [{ j: 0, fin: dev.done, started: true, L: dev.done ? finishedStages : stageOf(dev) }];
  return phases.map((phase, j) => {
    const fin = dev.done || phase.rel > 0;
    const share = fin ? 1 : queueShare(dev, phase);
    return { j, fin, started: share > 0, L: fin ? finishedStages : stageShares(dev, share, phase) };
  });
}

/** From the day its buyers get their keys nobody builds any more, though defects may still be mended. */
export const isHandedOver = ({ done, phase }: Pick<Project, 'done' | 'phase'>): boolean =>
  done || phase === 'occupancy';

export function buildSiteModel(dev: Project): BuildingModel {
  const { plan } = dev;
  const floors = dev.totalFloors || plan.floors || usualFloors;
  const st = facadeStyleOf(dev);
  const { arch, crown, balc } = designOf(plan);
  const { hasBalconies, hasLoggias, hasTallWindows } = wallFeatures(st, balc);
  const slots = queueSlotRects[dev.phases?.length ?? 0];
  const model: BuildingModel = {
    floors,
    st,
    list: queueEntries(dev),
    ...siteFootprint(st, floors, slots?.[dev.phases[0]?.slot ?? 0], arch),
    arch,
    crown,
    balc,
    bal: hasBalconies,
    log: hasLoggias,
    pano: hasTallWindows,
  };

  model.KF = storeyModels(model);
  model.LxMin = Math.min(...model.KF.map(({ Lx }) => Lx));
  if (arch === 'lshape' || arch === 'ushape') {
    const two = arch === 'ushape';
    model.wing = {
      D: Math.min(6, roundHalfUp(0.55 * model.Ly)),
      w: roundHalfUp(0.28 * model.Lx),
      n: two ? Math.max(2, roundHalfUp(0.7 * floors)) : floors,
      two,
    };
  }
  return model;
}

/** Decides whatever varies on a queue's house and its crane. */
export const queueSeed = ({ j }: QueueEntry) => 31 + 17 * j;

/** Between the houses of two queues. */
export const queueGap = 9;

/** Side by side: all queues, or the one that is selected. A number beyond the last queue means the last. */
export function layOutQueues(K: BuildingModel, selected: number): SiteLayout {
  const isOne = K.list.length > 1 && selected >= 0;
  const show = isOne ? [K.list[Math.min(selected, K.list.length - 1)] as QueueEntry] : K.list;
  return { K, show, gap: queueGap, totalX: show.length * K.Lx + (show.length - 1) * queueGap };
}

/** What is done to the storey that is being poured, up to which share of it; then comes the concrete. */
export const frameSteps = { columns: 0.3, formwork: 0.55, rebar: 0.82 };
