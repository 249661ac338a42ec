import type { Rect } from '../../common/canvas.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import { type Bounds, isoPoint } from '../kit/projection.ts';
import type { CityMapScene, ViewTransform } from '../kit/scene.ts';
import { type Box, inFrontOf, prismOverlaps, rectsMeet } from './depth.ts';
import { type Layer, placeUnder } from './layer.ts';
import { paintMeasured } from './measure.ts';
import { newSketch, paintSketch, pixelBox } from './sketch.ts';

/** The part of the still picture where one thing is to be seen, and nothing of what it stands on. */
interface Sprite {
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

interface Still {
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

const boxOf = ([x0, y0, x1, y1]: Readonly<Bounds>): Rect => [x0, y0, x1, y1];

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
function coversOf(occluders: Occluders, moving: Readonly<Bounds>, box: Readonly<Rect>): number[] {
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
        prismOverlaps(body, box) &&
        inFrontOf(body, moving) &&
        prismOverlaps(moving, body)
      )
        covers.push(place);
    }
  }
  return covers.sort((a, b) => a - b);
}

/** Cuts things out of the still picture, along the outline that they have when they are painted alone. */
function renderOccluderSprite(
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
function drawPart({ mainCtx }: CityMapScene, sprite: Sprite, box: Readonly<Rect>, view: ViewTransform) {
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
function drawRoughly(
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

/** Milliseconds that a frame may spend on new sprites. */
const spriteTime = { fine: 6, coarse: 8 };

/** Smaller things are not worth the trouble on a phone. Canvas pixels. */
const leastHeight = 5;

/** Sprites together may take three times the pixels of the canvas; then the oldest go until it is twice. */
function forgetOldSprites({ scene, sprites, frame }: Occluders) {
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

/**
 * Paints the moving things over the still picture, from back to front. Whatever stands in front of one is laid back
 * over it before the next is painted: a car that passes before a house stays there, also where a train passes behind.
 */
export function drawDynamicLayer(occluders: Occluders, items: readonly DrawItem[]) {
  const { scene, still, hasFinePointer } = occluders;
  const { mainCtx, viewTransform: view } = scene;
  if (!view || !still) return;
  let timeLeft = hasFinePointer ? spriteTime.fine : spriteTime.coarse;
  occluders.frame++;

  const spriteOf = (key: number | string, places: readonly number[], body: Readonly<Rect>): Sprite | undefined => {
    const known = occluders.sprites.get(key);
    // Without time for a new one, that of the last picture will do, stretched.
    if (known?.edition === occluders.edition || timeLeft <= 0) return known;
    const start = performance.now();
    const sprite = renderOccluderSprite(occluders, still, key, places, body);
    timeLeft -= performance.now() - start;
    return sprite;
  };

  const layBack = (sprite: Sprite, box: Readonly<Rect>) => {
    sprite.usedAt = occluders.frame;
    drawPart(scene, sprite, box, view);
  };

  const layBackEach = (covers: readonly number[], box: Readonly<Rect>) => {
    for (const place of covers) {
      const body = occluders.items[place]?.bb as Bounds;
      const sprite = spriteOf(place, [place], boxOf(body));
      if (sprite) layBack(sprite, box);
      else drawRoughly(scene, still, body, box, view);
    }
  };

  const hideBehind = (moving: Readonly<Bounds>) => {
    const around = 2;
    const box: Rect = [moving[0] - around, moving[1] - around, moving[2] + around, moving[3] + around];
    const covers = coversOf(occluders, moving, box);
    if (covers.length === 0) return;
    mainCtx.resetTransform();
    layBackEach(covers, box);
    mainCtx.setTransform(...view);
  };

  /** The same for what never leaves an area: all that hides it comes back in one piece. */
  const hideArea = (area: Readonly<Rect>, footprint: Readonly<Rect>) => {
    const key = area.join();
    const covers = occluders.areas.get(key) ?? coversOf(occluders, [...area, ...footprint], area);
    occluders.areas.set(key, covers);
    if (covers.length === 0) return;
    mainCtx.resetTransform();
    const sprite = spriteOf(key, covers, area);
    if (sprite) layBack(sprite, area);
    else layBackEach(covers, area);
    mainCtx.setTransform(...view);
  };

  mainCtx.setTransform(...view);
  for (const { f, fp, area } of items) {
    if (area && fp) {
      f();
      hideArea(area, fp);
      continue;
    }
    const bounds = paintMeasured(scene, f);
    if (bounds[0] > bounds[2]) continue;
    if (fp) bounds.splice(4, 4, ...fp);
    if (hasFinePointer || (bounds[3] - bounds[1]) * view[0] >= leastHeight) hideBehind(bounds);
  }
  forgetOldSprites(occluders);
}
