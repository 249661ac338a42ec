import type { Rect } from '../../../common/canvas.ts';
import { edgeFace, footprintEdges } from '../../kit/footprints.ts';
import { storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawArch } from '../../kit/structures/windows.ts';

/** Pixels. */
export const storeys = (count: number) => count * storeyHeight;

/** A row of arches of equal width; shares of a wall, heights in pixels. */
interface Arcade {
  count: number;
  first: number;
  step: number;
  width: number;
  low: number;
  high: number;
  color: string;
  /** Pointed where nothing is said. */
  round?: boolean;
}

/** The same arches on both visible walls. */
export function arcade(scene: CityMapScene, footprint: Rect, arches: Arcade) {
  const { count, first, step, width, low, high, color, round } = arches;
  for (const edge of footprintEdges(footprint)) {
    for (let k = 0; k < count; k++) {
      const from = first + step * k;
      drawArch(scene, edge, from, from + width, low, high, color, round);
    }
  }
}

/** One arch in the middle of both visible walls. */
export const singleArch = (
  scene: CityMapScene,
  footprint: Rect,
  [from, to]: readonly [from: number, to: number],
  [low, high]: readonly [low: number, high: number],
  color: string,
  round = false,
) => arcade(scene, footprint, { count: 1, first: from, step: 0, width: to - from, low, high, color, round });

/** A strip along both visible walls, or along a share of each: tiles, a course of stone, a relief. */
export function wallBand(
  scene: CityMapScene,
  footprint: Rect,
  low: number,
  high: number,
  color: string,
  [from, to]: readonly [from: number, to: number] = [0, 1],
) {
  for (const edge of footprintEdges(footprint)) edgeFace(scene, edge, from, to, low, high, color);
}
