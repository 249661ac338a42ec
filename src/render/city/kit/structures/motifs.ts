import type { Point, Rect } from '../../../common/canvas.ts';
import type { Block, Place } from '../blocks.ts';
import { type Edge, type Footprint, footprintEdges } from '../footprints.ts';
import { storeyHeight } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { type BoxOptions, drawLine, fillEllipse, isoBox, upperHalf } from '../shapes.ts';
import { type Pane, wallPanes } from './walls.ts';

/** One place for a window or a door on a wall. */
interface Opening {
  edge: Edge;
  /** 0 is the left wall, 1 the right one. */
  side: number;
  floor: number;
  /** Height of its floor, in pixels. */
  z: number;
  bay: number;
  /** A share of the bay as a share of the whole wall. */
  at(share: number): number;
}

/** Calls the painter once for every bay of every storey, wall by wall. Bays may differ from wall to wall. */
export function openings(
  footprint: Footprint,
  bays: number | readonly [left: number, right: number],
  floors: number,
  paint: (opening: Opening) => void,
) {
  footprintEdges(footprint).forEach((edge, side) => {
    const count = typeof bays === 'number' ? bays : (bays[side] ?? bays[1]);
    for (let floor = 0; floor < floors; floor++) {
      for (let bay = 0; bay < count; bay++) {
        paint({ edge, side, floor, z: floor * storeyHeight, bay, at: (share) => (bay + share) / count });
      }
    }
  });
}

/**
 * The same opening in every bay of every storey, all of one colour: from one share of the bay to another, from one
 * share of the storey to another. Much cheaper than one by one.
 */
export function equalOpenings(
  scene: CityMapScene,
  footprint: Footprint,
  bays: number | readonly [left: number, right: number],
  floors: number,
  [from, to, low, high]: Pane,
  color: string,
) {
  const walls = new Map<Edge, Pane[]>();
  openings(footprint, bays, floors, ({ edge, z, at }) => {
    const panes = walls.get(edge) ?? [];
    panes.push([at(from), at(to), z + low * storeyHeight, z + high * storeyHeight]);
    walls.set(edge, panes);
  });
  for (const [edge, panes] of walls) wallPanes(scene, edge, panes, color);
}

/** Posts from one height to another; the roof over them is drawn afterwards. */
export function canopy(
  scene: CityMapScene,
  block: Block,
  posts: readonly Place[],
  [foot, top]: readonly [foot: number, top: number],
  color: string,
  width: number,
) {
  for (const [a, b] of posts) drawLine(scene, block.point(a, b, foot), block.point(a, b, top), color, width);
}

/** Sizes in pixels. */
interface Parasol {
  height: number;
  rx: number;
  ry: number;
  color: string;
  pole: string;
  /** Of the pole. */
  width?: number;
}

export function parasol(scene: CityMapScene, foot: Point, { height, rx, ry, color, pole, width = 1 }: Parasol) {
  const top = { x: foot.x, y: foot.y - height };
  drawLine(scene, foot, top, pole, width);
  fillEllipse(scene, top, rx, ry, color, upperHalf);
}

/** Boxes on top of each other, from the lowest. Gives the height at which the last one ends. */
export function stack(
  scene: CityMapScene,
  z: number,
  boxes: readonly (readonly [rect: Rect, height: number, color: string, options?: BoxOptions])[],
): number {
  return boxes.reduce((base, [rect, height, color, options]) => {
    isoBox(scene, rect, base, height, color, options);
    return base + height;
  }, z);
}
