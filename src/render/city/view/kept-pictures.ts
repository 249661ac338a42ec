import type { Point, Rect } from '../../common/canvas.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { type Bounds, growBounds } from '../kit/projection.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import type { Layer } from './layer.ts';
import { paintMeasured } from './measure.ts';
import { paintSketch, pixelBox } from './sketch.ts';

/** Something among the moving things that stays as it is for long, painted once instead of in every frame. */
interface KeptPicture {
  /** All that it shows, in words. */
  content: string;
  /** What it covers, from the place where the thing stands. */
  box: Rect;
  /** Absent until there was time for it. */
  image?: ImageBitmap;
  /** The view for which it was painted, and where the thing stood. */
  view: ViewTransform;
  place: Point;
  /** Its upper left corner from there, in pixels of that view. */
  corner: [left: number, top: number];
  usedAt: number;
}

export interface KeptPictures {
  readonly scene: CityMapScene;
  readonly sketch: Layer;
  readonly pictures: Map<string, KeptPicture>;
  /** Number of the present frame. */
  frame: number;
  /** The camera rests: pictures have to be sharp. */
  isResting: boolean;
  /** Milliseconds that are left in this frame for new pictures. */
  timeLeft: number;
}

export const newKeptPictures = (scene: CityMapScene, sketch: Layer): KeptPictures => ({
  scene,
  sketch,
  pictures: new Map(),
  frame: 0,
  isResting: false,
  timeLeft: 0,
});

const timePerFrame = 4;

/** Begins a frame. What the last one didn't show is given away. */
export function keepFrame(kept: KeptPictures, isResting: boolean) {
  for (const [place, { image, usedAt }] of kept.pictures) {
    if (usedAt === kept.frame) continue;
    image?.close();
    kept.pictures.delete(place);
  }
  Object.assign(kept, { frame: kept.frame + 1, isResting, timeLeft: timePerFrame });
}

export function dropKeptPictures({ pictures }: KeptPictures) {
  for (const { image } of pictures.values()) image?.close();
  pictures.clear();
}

/** Where something stands on the canvas. */
const onCanvas = ({ x, y }: Point, [a, , , d, e, f]: ViewTransform): [left: number, top: number] => [
  x * a + e,
  y * d + f,
];

/** Whether it lies pixel on pixel under this view. Of what has moved on nobody expects it. */
function isSharp({ view: painted, place }: KeptPicture, view: ViewTransform, now: Point): boolean {
  if (painted[0] !== view[0]) return false;
  if (place.x !== now.x || place.y !== now.y) return true;
  const [before, after] = [onCanvas(place, painted), onCanvas(now, view)];
  return after.every(
    (pixels, i) => Math.abs(pixels - (before[i] as number) - Math.round(pixels - (before[i] as number))) < 0.01,
  );
}

function renew(
  { scene, sketch }: KeptPictures,
  picture: KeptPicture,
  view: ViewTransform,
  place: Point,
  paint: () => void,
) {
  const [x0, y0, x1, y1] = picture.box;
  const box = pixelBox([place.x + x0, place.y + y0, place.x + x1, place.y + y1], view);
  const { width, height } = scene.mainCtx.canvas;
  picture.image?.close();
  picture.image = undefined;
  // From very near it would be larger than all of the canvas, and most of it unseen.
  if (x0 > x1 || (box[2] - box[0]) * (box[3] - box[1]) > width * height) return;
  const [left, top] = onCanvas(place, view);
  Object.assign(picture, { view, place, corner: [box[0] - left, box[1] - top] });
  picture.image = paintSketch(scene, sketch, view, box, paint);
}

/** As usual, but at rest, as in a picture. */
function paintLive(scene: CityMapScene, paint: () => void): Bounds {
  scene.paintingLayer = true;
  try {
    return paintMeasured(scene, paint);
  } finally {
    scene.paintingLayer = false;
  }
}

/** Of whatever never moves. */
const anywhere: Point = { x: 0, y: 0 };

/**
 * Paints an item that stays the same while `still` does; `name` tells it from all others. What moves as a whole says
 * where it stands, in pixels of the map.
 */
export function paintKept(kept: KeptPictures, name: string, { still, f }: DrawItem, place = anywhere) {
  const { scene, pictures, frame } = kept;
  const view = scene.viewTransform as ViewTransform;
  const content = `${still} ${scene.season} ${scene.dark}`;
  const known = pictures.get(name);
  if (known?.content !== content) {
    known?.image?.close();
    const [x0, y0, x1, y1] = paintLive(scene, f);
    const box: Rect = [x0 - place.x, y0 - place.y, x1 - place.x, y1 - place.y];
    pictures.set(name, { content, box, view, place, corner: [0, 0], usedAt: frame });
    return;
  }
  known.usedAt = frame;
  if (kept.timeLeft > 0 && !(known.image && (!kept.isResting || isSharp(known, view, place)))) {
    const start = performance.now();
    renew(kept, known, view, place, f);
    kept.timeLeft -= performance.now() - start;
  }
  if (known.image) layDown(scene, known, known.image, place);
  else paintLive(scene, f);
}

/** In pixels of the map, wherever the canvas looks now. */
function layDown(scene: CityMapScene, { box, view, corner }: KeptPicture, image: ImageBitmap, { x, y }: Point) {
  const [a, , , d] = view;
  growBounds(scene, x + box[0], y + box[1], x + box[2], y + box[3]);
  scene.ctx.drawImage(image, x + corner[0] / a, y + corner[1] / d, image.width / a, image.height / d);
}
