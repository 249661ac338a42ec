import type { Rect } from '../../common/canvas.ts';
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
  bounds: Bounds;
  /** Absent until there was time for it. */
  image?: ImageBitmap;
  /** The view for which it was painted, and its upper left corner there. */
  view: ViewTransform;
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

/** Whether it lies pixel on pixel under this view. */
function isSharp({ view: painted }: KeptPicture, view: ViewTransform): boolean {
  const isWhole = (pixels: number) => Math.abs(pixels - Math.round(pixels)) < 0.01;
  return painted[0] === view[0] && isWhole(view[4] - painted[4]) && isWhole(view[5] - painted[5]);
}

function renew({ scene, sketch }: KeptPictures, picture: KeptPicture, view: ViewTransform, paint: () => void) {
  const [x0, y0, x1, y1] = picture.bounds;
  const box = pixelBox([x0, y0, x1, y1], view);
  const { width, height } = scene.mainCtx.canvas;
  picture.image?.close();
  picture.image = undefined;
  // From very near it would be larger than all of the canvas, and most of it unseen.
  if (x0 > x1 || (box[2] - box[0]) * (box[3] - box[1]) > width * height) return;
  picture.image = paintSketch(scene, sketch, view, box, paint);
  picture.view = view;
  picture.corner = [box[0], box[1]];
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

/** Paints an item that stays the same while `still` does; `place` names it among all others. */
export function paintKept(kept: KeptPictures, place: string, { still, f }: DrawItem) {
  const { scene, pictures, frame } = kept;
  const view = scene.viewTransform as ViewTransform;
  const content = [still, scene.season, scene.dark].join();
  const known = pictures.get(place);
  if (known?.content !== content) {
    known?.image?.close();
    pictures.set(place, { content, bounds: paintLive(scene, f), view, corner: [0, 0], usedAt: frame });
    return;
  }
  known.usedAt = frame;
  if (kept.timeLeft > 0 && !(known.image && (!kept.isResting || isSharp(known, view)))) {
    const start = performance.now();
    renew(kept, known, view, f);
    kept.timeLeft -= performance.now() - start;
  }
  if (known.image) layDown(scene, known, known.image);
  else paintLive(scene, f);
}

/** In pixels of the map, wherever the canvas looks now. */
function layDown(scene: CityMapScene, { bounds, view, corner }: KeptPicture, image: ImageBitmap) {
  const [a, , , d, e, f] = view;
  const [x0, y0, x1, y1]: Rect = [bounds[0], bounds[1], bounds[2], bounds[3]];
  growBounds(scene, x0, y0, x1, y1);
  scene.ctx.drawImage(image, (corner[0] - e) / a, (corner[1] - f) / d, image.width / a, image.height / d);
}
