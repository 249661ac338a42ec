import { hashOrder, seededHash } from '../../../base/hash.ts';
import { cycle } from '../../../base/lookup.ts';
import { lerp } from '../../../base/numbers.ts';
import type { Point } from '../../common/canvas.ts';
import type { LakeDecoration } from '../kit/kinds.ts';
import type { CityMapScene } from '../kit/scene.ts';

/**
 * Every lake has its own shore: this keeps a place at most at a share of the way there from the middle. The shore is a
 * ring of `lakeOutline`.
 */
export function keepWithin({ lakeBox }: CityMapScene, shore: readonly Point[], { x, y }: Point, share: number): Point {
  const { cx, cy, hx, hy, fx, fy } = lakeBox;
  const [dx, dy] = [x - cx, y - cy];
  const place = (Math.atan2(dy / (hy * fy), dx / (hx * fx)) / (2 * Math.PI)) * shore.length;
  const first = Math.floor(place);
  const distanceOf = (point: Point) => Math.hypot(point.x - cx, point.y - cy);
  const reach = lerp(distanceOf(cycle(shore, first)), distanceOf(cycle(shore, first + 1)), place - first) * share;
  const pull = Math.min(1, reach / Math.hypot(dx, dy));
  return { x: cx + dx * pull, y: cy + dy * pull };
}

/** One of the four corners of the lake, and what lies there. */
export interface Quarter {
  sx: number;
  sy: number;
  holds?: LakeDecoration;
}

/** The way to each corner from the middle of the lake. */
export const cornerSigns = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
] as const;

/** The seed of the city settles the order in which the quarters are taken. One or two stay free. */
export const quartersOf = ({ citySeed, lakeDecorations }: CityMapScene): Quarter[] =>
  hashOrder(cornerSigns, (_, j) => seededHash(citySeed, 80 + j)).map(([sx, sy], i) => ({
    sx,
    sy,
    holds: lakeDecorations[i],
  }));

export const quarterOf = (scene: CityMapScene, wanted: LakeDecoration | undefined) =>
  quartersOf(scene).find(({ holds }) => holds === wanted);

/** A place in a quarter, given as a share of the way to its corner, but not beyond that share of the way to the shore. */
export function placeIn(scene: CityMapScene, { sx, sy }: Quarter, way: number, share: number): Point {
  const { cx, cy, hx, hy } = scene.lakeBox;
  return keepWithin(scene, scene.lakeOutline(1), { x: cx + way * sx * hx, y: cy + way * sy * hy }, share);
}

export interface Islet extends Point {
  rx: number;
  ry: number;
}

export function isletOf(scene: CityMapScene): Islet | null {
  const quarter = quarterOf(scene, 'island');
  const { hx, hy } = scene.lakeBox;
  return quarter ? { ...placeIn(scene, quarter, 0.5, 0.6), rx: 0.2 * hx, ry: 0.17 * hy } : null;
}
