import type { Rect } from '../../common/canvas.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import type { Bounds } from '../kit/projection.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { type Box, inFrontOf, prismOverlaps, rectsMeet } from './depth.ts';
import type { Layer } from './layer.ts';
import { newSketch } from './sketch.ts';

/** The part of the still picture where one thing is to be seen, and nothing of what it stands on. */
export interface Sprite {
  image: ImageBitmap;
  pixels: number;
  /** Number and view of the still picture from which it was taken. */
  edition: number;
  view: ViewTransform;
  /** Upper left corner in that picture. */
  left: number;
  top: number;
  usedAt: number;
}

export interface Still {
  layer: Layer;
  view: ViewTransform;
}

/** Still things that can hide moving ones, and how they look. */
export interface Occluders {
  readonly scene: CityMapScene;
  /** The still picture and its view; absent until the first one is painted. */
  still: Still | null;
  /** Counts the still pictures: a sprite of an earlier one is out of date. */
  edition: number;
  /** In painting order, all of them measured. */
  items: readonly DrawItem[];
  /** By cell of the screen: places in the list of those that rise there. */
  grid: Map<number, number[]>;
  /** By place in the list, or by the area of what they hide together. */
  sprites: Map<number | string, Sprite>;
  /** Number of the present frame. */
  frame: number;
  /** The last question in which a place was met, by place. */
  met: Uint32Array;
  question: number;
  /** What hides the things that stay within an area, by that area; as long as the grid holds. */
  areas: Map<string, number[]>;
  hasFinePointer: boolean;
  /** Where sprites are painted, one after the other. */
  readonly sketch: Layer;
}

export const newOccluders = (scene: CityMapScene, hasFinePointer: boolean): Occluders => ({
  scene,
  still: null,
  edition: 0,
  items: [],
  grid: new Map(),
  sprites: new Map(),
  frame: 0,
  met: new Uint32Array(0),
  question: 0,
  areas: new Map(),
  hasFinePointer,
  sketch: newSketch(),
});

/** Map pixels. */
const cellSize = 48;

/** Every cell that a box touches. */
function cellsUnder([x0, y0, x1, y1]: Box): number[] {
  const cellOf = (pixel: number) => Math.floor(pixel / cellSize);
  const cells: number[] = [];
  for (let x = cellOf(x0); x <= cellOf(x1); x++) {
    for (let y = cellOf(y0); y <= cellOf(y1); y++) cells.push(x * 4096 + y);
  }
  return cells;
}

export function dropSprites({ sprites }: Occluders) {
  for (const { image } of sprites.values()) image.close();
  sprites.clear();
}

/** Takes over a new still picture and its things. Unless they were measured anew, the grid of the last ones holds. */
export function buildOccluderGrid(occluders: Occluders, still: Still, items: readonly DrawItem[], isMeasured: boolean) {
  occluders.still = still;
  occluders.edition++;
  // With as many things as before they mostly are the same, and their sprites serve until there are new ones.
  if (items.length !== occluders.items.length) dropSprites(occluders);
  occluders.items = items;
  if (!isMeasured) return;
  const { grid } = occluders;
  grid.clear();
  occluders.areas.clear();
  occluders.met = new Uint32Array(items.length);
  occluders.question = 0;
  items.forEach(({ bb, tall }, place) => {
    if (!bb || !tall) return;
    for (const cell of cellsUnder(bb)) {
      const places = grid.get(cell);
      if (places) places.push(place);
      else grid.set(cell, [place]);
    }
  });
}

/** Places of the still things that hide something with these bounds, from back to front. */
export function coversOf(occluders: Occluders, moving: Readonly<Bounds>, box: Readonly<Rect>): number[] {
  const { grid, items, met } = occluders;
  const covers: number[] = [];
  occluders.question++;
  for (const cell of cellsUnder(box)) {
    for (const place of grid.get(cell) ?? []) {
      if (met[place] === occluders.question) continue;
      met[place] = occluders.question;
      const body = items[place]?.bb;
      if (
        body &&
        rectsMeet(body, box) &&
        inFrontOf(body, moving) &&
        prismOverlaps(body, box) &&
        prismOverlaps(moving, body)
      )
        covers.push(place);
    }
  }
  return covers.sort((a, b) => a - b);
}
