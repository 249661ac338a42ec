import type { Point, Rect } from '../../common/canvas.ts';
import { blockPitch, coreCols, coreRows, isoPoint } from './projection.ts';
import type { CityMapScene } from './scene.ts';

/** One block of the city as its painter meets it. Places inside it are given in shares of the block, 0 to 1. */
export interface Block {
  c: number;
  r: number;
  /** The corner farthest from the viewer, on the ground. */
  x: number;
  y: number;
  /** Decides everything that varies; may be negative, so take remainders with `mod`. */
  seed: number;
  /** Nearer to the viewer than the core: low houses stand here. */
  outer: boolean;
  rect(a0: number, b0: number, a1: number, b1: number): Rect;
  point(a: number, b: number, z?: number): Point;
}

/** A place inside a block. */
export type Place = readonly [a: number, b: number];
export const at = (a: number, b: number): Place => [a, b];

/** Paints flat ground at once and queues whatever stands on it. */
export type BlockPainter = (scene: CityMapScene, block: Block) => void;

/** A painter for each kind of a set. */
export type Painters<Kind extends string> = Partial<Record<Kind, BlockPainter>>;

export function blockAt(scene: CityMapScene, c: number, r: number): Block {
  const [x, y] = [c * blockPitch, r * blockPitch];
  return {
    c,
    r,
    x,
    y,
    seed: (c + 9) * 13 + (r + 9) * 7 + scene.citySeed,
    outer: c > coreCols || r > coreRows,
    rect: (a0, b0, a1, b1) => [x + a0, y + b0, x + a1, y + b1],
    point: (a, b, z = 0) => isoPoint(scene, x + a, y + b, z),
  };
}
