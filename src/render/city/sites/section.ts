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
  r: Rect;
  /** Place in the order of building. */
  q: number;
  finished: boolean;
  /** How far each stage is. */
  P: StageRecord;
}

/** What the painters of one section share. Heights are pixels. */
export interface HouseSection extends SectionState {
  /** The far corner of the plot, in units of the ground. */
  X: number;
  Y: number;
  /** Shares of the section to units of the ground. */
  sx(t: number): number;
  sy(t: number): number;
  /** Width, a share of the plot; whether machines have room beside the house; the scale of what stands around it. */
  rw: number;
  wide: boolean;
  sc: number;
  /** Storeys. */
  N: number;
  style: FacadeRow;
  crown: string;
  balc: string;
  volumes: Volumes;
  /** Their footprints, in the same order. */
  W: Footprint[];
  /** The main volume, its width and its middle. */
  M: Footprint;
  mw: number;
  mcx: number;
  mcy: number;
  /** Around all volumes. */
  box: Rect;
  /** Storeys of the frame: exact, begun, complete; and the height of its uppermost deck. */
  F: number;
  Fc: number;
  Ff: number;
  zt: number;
  /** The frame is growing. */
  isRising: boolean;
  /** Storeys with walls and with a facade, and how much of the next one has them. */
  Wn: number;
  wp: number;
  Cn: number;
  cp: number;
  /** Where things stand in front of the house, still inside the fence. */
  yf: number;
  /** Decides whatever varies. */
  houseSeed: number;
  /** Names all that can change about its looks. */
  look: string;
}

/** Storeys of whatever stands or will stand on a plot. */
export const floorsOf = (project: PlotProject) =>
  'totalFloors' in project ? project.totalFloors : 'floors' in project ? project.floors : usualFloors;

export function sectionValues(state: SectionState): HouseSection {
  const { plot, project, r, q, finished, P } = state;
  const [r0, r1, r2, r3] = r;
  const [X, Y] = plotCorner(plot);
  const sx = (t: number) => X + r0 + t * (r2 - r0);
  const sy = (t: number) => Y + r1 + t * (r3 - r1);
  const rw = r2 - r0;

  const N = floorsOf(project);
  const style = facadeStyleOf(project);
  const plan = 'plan' in project ? project.plan : 'floors' in project ? project : undefined;
  const { arch, crown, balc } = designOf(plan);
  const volumes = designVolumes(arch, style, N);
  const W = volumes.map(({ u: [u0, u1, u2, u3], ch }): Footprint => {
    const footprint: Footprint = [sx(u0), sy(u1), sx(u2), sy(u3)];
    return ch ? Object.assign(footprint, { ch: ch * rw }) : footprint;
  });
  const main = volumes.findIndex((volume) => volume.main);
  const M = W.at(main) as Footprint;
  const box: Rect = [M[0], M[1], M[2], M[3]];
  for (const [x0, y0, x1, y1] of W) {
    box[0] = Math.min(box[0], x0);
    box[1] = Math.min(box[1], y0);
    box[2] = Math.max(box[2], x1);
    box[3] = Math.max(box[3], y1);
  }

  const [F, walled, clad] = [builtStoreys(N, P.frame), builtStoreys(N, P.walls), builtStoreys(N, P.facade)];
  const [Ff, Wn, Cn] = [Math.floor(F), Math.floor(walled), Math.floor(clad)];
  const stages = [P.pit, P.found, P.frame, P.walls, P.facade, P.land, finished];
  return {
    ...state,
    X,
    Y,
    sx,
    sy,
    rw,
    wide: rw > 0.7,
    sc: Math.min(1, rw / 0.9),
    N,
    style,
    crown,
    balc,
    volumes,
    W,
    M,
    mw: M[2] - M[0],
    mcx: (M[0] + M[2]) / 2,
    mcy: (M[1] + M[3]) / 2,
    box,
    F,
    Fc: Math.ceil(F),
    Ff,
    zt: Ff * storeyHeight,
    isRising: !finished && P.frame < 1 && F >= 1,
    Wn,
    wp: walled - Wn,
    Cn,
    cp: clad - Cn,
    yf: Math.min(sy(0.88), box[3] + 0.14, Y + 0.89),
    houseSeed: plot.id * 101 + 3 + q * 17,
    look: [...stages, state.mine, N, plan?.style, plan?.cls, arch, crown, balc, r].join(),
  };
}

/** The volumes that stand at a storey, from back to front, each with its footprint. */
export const volumesAt = ({ volumes, W }: HouseSection, storey: number): [Volume, Footprint][] =>
  volumes.flatMap((volume, i): [Volume, Footprint][] =>
    volume.f0 <= storey && storey < volume.f1 ? [[volume, W[i] as Footprint]] : [],
  );

/** The footprint of the first of them; above the house that of its last storey. */
export const footprintAt = (section: HouseSection, storey: number): Footprint =>
  volumesAt(section, clamp(storey, 0, section.N - 1))[0]?.[1] ?? (section.W[0] as Footprint);

/** Podiums and wings reach almost to the fence: a truck in the gate, at the right end, has no room before them. */
export const blocksGate = ({ box, X, Y }: HouseSection) => box[2] > X + 0.77 && box[3] > Y + 0.8;

/** A pump feeds the frame. Only before a wide house there is room for its truck. */
export const usesPump = ({ wide, P }: HouseSection) => wide && P.i === frameStage;
