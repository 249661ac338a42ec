import { builtStoreys, floorHeight } from '../../common/house.ts';
import { type BuildingModel, type QueueEntry, queueSeed } from '../kit/model.ts';
import type { SiteScene } from '../kit/scene.ts';
import { clearHeight } from './measures.ts';

/** One queue's house while it is painted. */
export interface House {
  model: BuildingModel;
  i0: number;
  seed: number;
  /** Nobody works here any more. */
  done: boolean;
  /** The player's own. */
  me: boolean;
  /** Storeys that have their frame, walls, facade and interior. A fraction is under way. */
  built: { frame: number; walls: number; facade: number; interior: number };
  /** Colours of the facade and of the bare wall. */
  face: string;
  wallC: string;
  /** Where lifts and stairs run up through all storeys, along i. */
  core: readonly [from: number, to: number];
}

const glassFace = ['#6f8aa8', '#33475e'] as const;
const halfCore = 2.2;

export function houseOf({ byNight }: SiteScene, model: BuildingModel, queue: QueueEntry, i0: number): House {
  const { floors, st, Lx, LxMin = Lx } = model;
  const { fin, L } = queue;
  const storeys = (share: number) => (fin ? floors : builtStoreys(floors, share));
  const half = Math.min(halfCore, LxMin / 2 - 0.4);
  return {
    model,
    i0,
    seed: queueSeed(queue),
    done: fin,
    me: queue.me === true,
    built: {
      frame: storeys(L.frame),
      walls: storeys(L.walls),
      facade: storeys(L.facade),
      interior: storeys((L.facade - 0.35) / 0.65 + 0.3 * L.land),
    },
    face: byNight(st.curtain ? glassFace : st.face),
    wallC: byNight(st.wall),
    core: [LxMin / 2 - half, LxMin / 2 + half],
  };
}

/** One storey of a house, and what has been done to it. */
export interface Storey {
  house: House;
  /** Upper storeys may be shorter than the house. */
  K: BuildingModel;
  i0: number;
  /** Counted from 0, and the height of its floor. */
  f: number;
  h: number;
  hasWall: boolean;
  /** The walls rise here: so much of them stands. */
  wallCur: boolean;
  wq: number;
  hasFac: boolean;
  /** The facade grows here. */
  facCur: boolean;
  fq: number;
  /** Furnished. */
  fin: boolean;
}

export function storeyOf(house: House, f: number): Storey {
  const { model, i0, built } = house;
  const { walls, facade, interior } = built;
  return {
    house,
    K: model.KF?.[f] ?? model,
    i0,
    f,
    h: f * floorHeight,
    hasWall: f < Math.floor(walls),
    wallCur: f === Math.floor(walls),
    wq: walls % 1,
    hasFac: f < Math.floor(facade),
    facCur: f === Math.floor(facade),
    fq: facade % 1,
    fin: f < Math.floor(interior),
  };
}

/** The two lowest storeys may have a colour of their own. */
export const facadeColor = ({ byNight }: SiteScene, { house, K: { st }, f }: Storey) =>
  st.base && f < 2 ? byNight(st.base) : house.face;

/**
 * Whether anything of a thing can be seen from outside, given its corner nearest to the viewer and its height above the
 * floor. Through an opening one sees no deeper than the storey is high: the slab above hides the rest.
 */
export function isInSight({ K: { Lx, Ly }, hasWall }: Storey, i: number, j: number, z = 0): boolean {
  return Ly - j + z < clearHeight || (!hasWall && Lx - i + z < clearHeight);
}
