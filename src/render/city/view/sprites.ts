import type { Rect } from '../../common/canvas.ts';
import { type Bounds, isoPoint } from '../kit/projection.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { placeUnder } from './layer.ts';
import type { Occluders, Sprite, Still } from './occluders.ts';
import { paintSketch, pixelBox } from './sketch.ts';

/** Cuts things out of the still picture, along the outline that they have when they are painted alone. */
export function renderOccluderSprite(
  occluders: Occluders,
  still: Still,
  key: number | string,
  places: readonly number[],
  body: Readonly<Rect>,
): Sprite {
  const { scene, sprites, items, sketch, edition, frame } = occluders;
  const { canvas } = still.layer;
  const [x0, y0, x1, y1] = pixelBox(body, still.view);
  const [left, top, right, bottom] = [
    Math.max(0, x0),
    Math.max(0, y0),
    Math.min(canvas.width, x1),
    Math.min(canvas.height, y1),
  ];
  const paint = () => {
    for (const place of places) items[place]?.f();
  };
  const image = paintSketch(scene, sketch, still.view, [left, top, right, bottom], paint, () => {
    sketch.resetTransform();
    sketch.globalCompositeOperation = 'source-in';
    sketch.drawImage(canvas, -left, -top);
    sketch.globalCompositeOperation = 'source-over';
  });
  sprites.get(key)?.image.close();
  const pixels = image.width * image.height;
  const sprite: Sprite = { image, pixels, edition, view: still.view, left, top, usedAt: frame };
  sprites.set(key, sprite);
  return sprite;
}

/** Lays the part of a sprite that falls into a box back where it belongs. */
export function drawPart({ mainCtx }: CityMapScene, sprite: Sprite, box: Readonly<Rect>, view: ViewTransform) {
  const [scale, , , , e, f] = view;
  const k = scale / sprite.view[0];
  const { image } = sprite;
  // Where the whole sprite lies in the frame, and which whole pixels of it the box needs.
  const left = (sprite.left - sprite.view[4]) * k + e;
  const top = (sprite.top - sprite.view[5]) * k + f;
  const x0 = Math.max(left, Math.floor(box[0] * scale + e));
  const y0 = Math.max(top, Math.floor(box[1] * scale + f));
  const width = Math.min(left + image.width * k, Math.ceil(box[2] * scale + e)) - x0;
  const height = Math.min(top + image.height * k, Math.ceil(box[3] * scale + f)) - y0;
  if (width / k < 0.5 || height / k < 0.5) return;
  mainCtx.drawImage(image, (x0 - left) / k, (y0 - top) / k, width / k, height / k, x0, y0, width, height);
}

/** The same without a sprite, as long as there is no time for one: whatever lies within the body's rough outline. */
export function drawRoughly(
  scene: CityMapScene,
  still: Still,
  body: Readonly<Bounds>,
  box: Readonly<Rect>,
  view: ViewTransform,
) {
  const { mainCtx } = scene;
  const [, bodyTop, , , x0, y0, x1, y1] = body;
  const height = isoPoint(scene, x0, y0).y - bodyTop;
  mainCtx.save();
  mainCtx.setTransform(...view);
  mainCtx.beginPath();
  mainCtx.rect(box[0], box[1], box[2] - box[0], box[3] - box[1]);
  mainCtx.clip();
  mainCtx.beginPath();
  for (const [x, y, z] of [
    [x0, y1, 0],
    [x1, y1, 0],
    [x1, y0, 0],
    [x1, y0, height],
    [x0, y0, height],
    [x0, y1, height],
  ] as const) {
    const corner = isoPoint(scene, x, y, z);
    mainCtx.lineTo(corner.x, corner.y);
  }
  mainCtx.clip();
  mainCtx.resetTransform();
  const { k, x, y } = placeUnder(view, still.view);
  const { canvas } = still.layer;
  mainCtx.drawImage(canvas, x, y, canvas.width * k, canvas.height * k);
  mainCtx.restore();
}

/** Sprites together may take three times the pixels of the canvas; then the oldest go until it is twice. */
export function forgetOldSprites({ scene, sprites, frame }: Occluders) {
  const { width, height } = scene.mainCtx.canvas;
  let all = 0;
  for (const { pixels } of sprites.values()) all += pixels;
  if (all <= 3 * width * height) return;
  for (const [place, sprite] of [...sprites].sort(([, a], [, b]) => a.usedAt - b.usedAt)) {
    if (all <= 2 * width * height || sprite.usedAt === frame) return;
    all -= sprite.pixels;
    sprite.image.close();
    sprites.delete(place);
  }
}
