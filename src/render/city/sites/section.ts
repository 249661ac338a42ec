import { clamp } from '../../../base/numbers.ts';
import type { Plot } from '../../../sim/records/plan.ts';
import type { Developer, Project, StageRecord } from '../../../sim/records/project.ts';
import { frameStage } from '../../../sim/stages.ts';
import type { Rect } from '../../common/canvas.ts';
import type { FacadeRow } from '../../common/facades.ts';
import { builtStoreys, designOf, facadeStyleOf, usualFloors } from '../../common/house.ts';
import { designVolumes, type Volume, type Volumes } from '../design/volumes.ts';
import type { Footprint } from '../kit/footprints.ts';
import { plotCorner, storeyHeight } from '../kit/projection.ts';
import type { HousePreview } from '../kit/scene.ts';

/** Whatever may stand on a plot: a house under way or finished, or one that is only planned. */
export type PlotProject = Developer | Project | (HousePreview & Pick<Developer, 'id'>);

/** One section of a house, and how far it is. */
export interface SectionState {
  plot: Plot;
  project: PlotProject;
  /** Of the player. */
  mine: boolean;
  preview: boolean;
  /** Its share of the plot. */
  part: Rect;
  /** Place in the order of building. */
  queue: number;
  finished: boolean;
  /** How far each stage is. */
  progress: StageRecord;
}

/** What the painters of one section share. Heights are pixels. */
export interface HouseSection extends SectionState {
  /** The far corner of the plot, in units of the ground. */
  plotX: number;
  plotY: number;
  /** Shares of the section to units of the ground. */
  xAt(t: number): number;
  yAt(t: number): number;
  /** Width, a share of the plot; whether machines have room beside the house; the scale of what stands around it. */
  width: number;
  wide: boolean;
  scale: number;
  storeyCount: number;
  style: FacadeRow;
  crown: string;
  balc: string;
  volumes: Volumes;
  /** Their footprints, in the same order. */
  footprints: Footprint[];
  /** The main volume, its width and its middle. */
  mainFootprint: Footprint;
  mainWidth: number;
  mainX: number;
  mainY: number;
  /** Around all volumes. */
  box: Rect;
  /** Storeys of the frame: exact, begun, complete; and the height of its uppermost deck. */
  frameStoreys: number;
  begunStoreys: number;
  framedStoreys: number;
  deckZ: number;
  /** The frame is growing. */
  isRising: boolean;
  /** Storeys with walls and with a facade, and how much of the next one has them. */
  walledStoreys: number;
  nextWalled: number;
  cladStoreys: number;
  nextClad: number;
  /** Where things stand in front of the house, still inside the fence. */
  frontY: number;
  /** Decides whatever varies. */
  houseSeed: number;
  /** Names all that can change about its looks. */
  look: string;
}

/** Storeys of whatever stands or will stand on a plot. */
export const floorsOf = (project: PlotProject) =>
  'totalFloors' in project ? project.totalFloors : 'floors' in project ? project.floors : usualFloors;

export function sectionValues(state: SectionState): HouseSection {
  const { plot, project, part, queue, finished, progress } = state;
  const [r0, r1, r2, r3] = part;
  const [plotX, plotY] = plotCorner(plot);
  const xAt = (t: number) => plotX + r0 + t * (r2 - r0);
  const yAt = (t: number) => plotY + r1 + t * (r3 - r1);
  const width = r2 - r0;

  const storeyCount = floorsOf(project);
  const style = facadeStyleOf(project);
  const plan = 'plan' in project ? project.plan : 'floors' in project ? project : undefined;
  const { arch, crown, balc } = designOf(plan);
  const volumes = designVolumes(arch, style, storeyCount);
  const footprints = volumes.map(({ u: [u0, u1, u2, u3], ch }): Footprint => {
    const footprint: Footprint = [xAt(u0), yAt(u1), xAt(u2), yAt(u3)];
    return ch ? Object.assign(footprint, { ch: ch * width }) : footprint;
  });
  const main = volumes.findIndex((volume) => volume.main);
  const mainFootprint = footprints.at(main) as Footprint;
  const [mainLeft, mainBack, mainRight, mainFront] = mainFootprint;
  const box: Rect = [mainLeft, mainBack, mainRight, mainFront];
  for (const [x0, y0, x1, y1] of footprints) {
    box[0] = Math.min(box[0], x0);
    box[1] = Math.min(box[1], y0);
    box[2] = Math.max(box[2], x1);
    box[3] = Math.max(box[3], y1);
  }

  const { pit, found, frame, walls, facade, land } = progress;
  const storeysAt = (share: number) => builtStoreys(storeyCount, share);
  const [frameStoreys, walled, clad] = [storeysAt(frame), storeysAt(walls), storeysAt(facade)];
  const [framedStoreys, walledStoreys, cladStoreys] = [Math.floor(frameStoreys), Math.floor(walled), Math.floor(clad)];
  const stages = [pit, found, frame, walls, facade, land, finished];
  return {
    ...state,
    plotX,
    plotY,
    xAt,
    yAt,
    width,
    wide: width > 0.7,
    scale: Math.min(1, width / 0.9),
    storeyCount,
    style,
    crown,
    balc,
    volumes,
    footprints,
    mainFootprint,
    mainWidth: mainRight - mainLeft,
    mainX: (mainLeft + mainRight) / 2,
    mainY: (mainBack + mainFront) / 2,
    box,
    frameStoreys,
    begunStoreys: Math.ceil(frameStoreys),
    framedStoreys,
    deckZ: framedStoreys * storeyHeight,
    isRising: !finished && frame < 1 && frameStoreys >= 1,
    walledStoreys,
    nextWalled: walled - walledStoreys,
    cladStoreys,
    nextClad: clad - cladStoreys,
    frontY: Math.min(yAt(0.88), box[3] + 0.14, plotY + 0.89),
    houseSeed: plot.id * 101 + 3 + queue * 17,
    look: [...stages, state.mine, storeyCount, plan?.style, plan?.cls, arch, crown, balc, part].join(),
  };
}

/** The volumes that stand at a storey, from back to front, each with its footprint. */
export const volumesAt = ({ volumes, footprints }: HouseSection, storey: number): [Volume, Footprint][] =>
  volumes.flatMap((volume, i): [Volume, Footprint][] =>
    volume.f0 <= storey && storey < volume.f1 ? [[volume, footprints[i] as Footprint]] : [],
  );

/** The footprint of the first of them; above the house that of its last storey. */
export const footprintAt = (section: HouseSection, storey: number): Footprint =>
  volumesAt(section, clamp(storey, 0, section.storeyCount - 1))[0]?.[1] ?? (section.footprints[0] as Footprint);

/** Podiums and wings reach almost to the fence: a truck in the gate, at the right end, has no room before them. */
export const blocksGate = ({ box, plotX, plotY }: HouseSection) => box[2] > plotX + 0.77 && box[3] > plotY + 0.8;

/** A pump feeds the frame. Only before a wide house there is room for its truck. */
export const usesPump = ({ wide, progress }: HouseSection) => wide && progress.i === frameStage;
