import type { Point } from '../../common/canvas.ts';
import type { CityMapScene, ViewTransform } from './scene.ts';

/** Screen size of one unit of the ground: wide along x − y, high along x + y. */
export const tileWidth = 96;
export const tileHeight = 48;

/** A block is one unit wide, and a street runs between any two. */
export const roadWidth = 0.34;
export const blockPitch = 1 + roadWidth;

/** The picture in its own pixels, whatever the size of the canvas. */
export const mapWidth = 760;
export const mapHeight = 580;
const originX = 352;
const originY = 282;

/** Pixels. */
export const storeyHeight = 6.2;

/** The twelve plots stand on every second cell of the core: columns 0 to 6, rows 0 to 4. */
export const lotStep = 2;
export const coreCols = 3 * lotStep;
export const coreRows = 2 * lotStep;

/** The middle of the core, on the ground. */
export const coreCentre: Readonly<Point> = { x: (coreCols * blockPitch + 1) / 2, y: (coreRows * blockPitch + 1) / 2 };

/** The far corner of a plot, on the ground. */
export const plotCorner = ({ x, y }: Point): [x: number, y: number] => [
  x * lotStep * blockPitch,
  y * lotStep * blockPitch,
];

/** What a painter has touched: a box on the screen, a box on the ground. */
export type Bounds = [
  sx0: number,
  sy0: number,
  sx1: number,
  sy1: number,
  wx0: number,
  wy0: number,
  wx1: number,
  wy1: number,
];

export const newBounds = (): Bounds => [1e9, 1e9, -1e9, -1e9, 1e9, 1e9, -1e9, -1e9];

/** Reports a box of map pixels that a painter fills by itself. The shapes of the kit report their own. */
export function growBounds({ bounds }: Pick<CityMapScene, 'bounds'>, x0: number, y0: number, x1: number, y1: number) {
  if (!bounds) return;
  bounds[0] = Math.min(bounds[0], x0);
  bounds[1] = Math.min(bounds[1], y0);
  bounds[2] = Math.max(bounds[2], x1);
  bounds[3] = Math.max(bounds[3], y1);
}

/** A place on the ground, raised by `z` pixels, in pixels of the map. It counts as touched. */
export function isoPoint(scene: Pick<CityMapScene, 'bounds'>, x: number, y: number, z = 0): Point {
  const point = {
    x: originX + (x - y) * (tileWidth / 2),
    y: originY + (x + y) * (tileHeight / 2) - z,
  };
  const { bounds } = scene;
  if (bounds) {
    growBounds(scene, point.x, point.y, point.x, point.y);
    bounds[4] = Math.min(bounds[4], x);
    bounds[5] = Math.min(bounds[5], y);
    bounds[6] = Math.max(bounds[6], x);
    bounds[7] = Math.max(bounds[7], y);
  }
  return point;
}

/** Whether a pixel of the map, or `margin` more around it, lies on a canvas under this view. */
export function isInView(
  { width, height }: { width: number; height: number },
  [a, , , d, e, f]: ViewTransform,
  { x, y }: Point,
  margin: number,
): boolean {
  const [left, top, around] = [a * x + e, d * y + f, margin * a];
  return left > -around && left < width + around && top > -around && top < height + around;
}

/** Whether a moving thing may be seen: its place, or `margin` map pixels around it, lies on the canvas. */
export const onScreen = (scene: CityMapScene, x: number, y: number, margin: number): boolean =>
  !scene.viewTransform || isInView(scene.mainCtx.canvas, scene.viewTransform, isoPoint(scene, x, y, 6), margin);
