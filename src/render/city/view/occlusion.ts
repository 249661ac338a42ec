import type { Rect } from '../../common/canvas.ts';
import type { DrawItem } from '../kit/draw-list.ts';
import type { Bounds } from '../kit/projection.ts';
import type { ViewTransform } from '../kit/scene.ts';
import { paintMeasured } from './measure.ts';
import { coversOf, type Occluders, type Sprite, type Still } from './occluders.ts';
import { drawPart, drawRoughly, forgetOldSprites, renderOccluderSprite } from './sprites.ts';

/** Milliseconds that a frame may spend on new sprites. */
const spriteTime = { fine: 6, coarse: 8 };

/** Smaller things are not worth the trouble on a phone. Canvas pixels. */
const leastHeight = 5;

/** One frame in the painting. */
interface Pass {
  readonly occluders: Occluders;
  readonly still: Still;
  readonly view: ViewTransform;
  /** Milliseconds that are left for new sprites. */
  timeLeft: number;
}

/** How the things at these places look together, if that is known or there is time to find out. */
function spriteOf(
  pass: Pass,
  key: number | string,
  places: readonly number[],
  body: Readonly<Rect>,
): Sprite | undefined {
  const { occluders, still } = pass;
  const known = occluders.sprites.get(key);
  // Without time for a new one, that of the last picture will do, stretched.
  if (known?.edition === occluders.edition || pass.timeLeft <= 0) return known;
  const start = performance.now();
  const sprite = renderOccluderSprite(occluders, still, key, places, body);
  pass.timeLeft -= performance.now() - start;
  return sprite;
}

function layBack({ occluders, view }: Pass, sprite: Sprite, box: Readonly<Rect>) {
  sprite.usedAt = occluders.frame;
  drawPart(occluders.scene, sprite, box, view);
}

function layBackEach(pass: Pass, covers: readonly number[], box: Readonly<Rect>) {
  const { occluders, still, view } = pass;
  for (const place of covers) {
    const body = occluders.items[place]?.bb as Bounds;
    const [x0, y0, x1, y1] = body;
    const sprite = spriteOf(pass, place, [place], [x0, y0, x1, y1]);
    if (sprite) layBack(pass, sprite, box);
    else drawRoughly(occluders.scene, still, body, box, view);
  }
}

/** Lays back whatever stands in front of a moving thing with these bounds. */
function hideBehind(pass: Pass, moving: Readonly<Bounds>) {
  const { occluders, view } = pass;
  const { mainCtx } = occluders.scene;
  const around = 2;
  const box: Rect = [moving[0] - around, moving[1] - around, moving[2] + around, moving[3] + around];
  const covers = coversOf(occluders, moving, box);
  if (covers.length === 0) return;
  mainCtx.resetTransform();
  layBackEach(pass, covers, box);
  mainCtx.setTransform(...view);
}

/** The same for what never leaves an area: all that hides it comes back in one piece. */
function hideArea(pass: Pass, area: Readonly<Rect>, footprint: Readonly<Rect>) {
  const { occluders, view } = pass;
  const { mainCtx } = occluders.scene;
  const key = area.join();
  const covers = occluders.areas.get(key) ?? coversOf(occluders, [...area, ...footprint], area);
  occluders.areas.set(key, covers);
  if (covers.length === 0) return;
  mainCtx.resetTransform();
  const sprite = spriteOf(pass, key, covers, area);
  if (sprite) layBack(pass, sprite, area);
  else layBackEach(pass, covers, area);
  mainCtx.setTransform(...view);
}

/**
 * Paints the moving things over the still picture, from back to front. Whatever stands in front of one is laid back
 * over it before the next is painted: a car that passes before a house stays there, also where a train passes behind.
 */
export function drawDynamicLayer(occluders: Occluders, items: readonly DrawItem[]) {
  const { scene, still, hasFinePointer } = occluders;
  const { mainCtx, viewTransform: view } = scene;
  if (!view || !still) return;
  const pass: Pass = { occluders, still, view, timeLeft: hasFinePointer ? spriteTime.fine : spriteTime.coarse };
  occluders.frame++;
  mainCtx.setTransform(...view);
  for (const { f, fp, area } of items) {
    if (area && fp) {
      f();
      hideArea(pass, area, fp);
      continue;
    }
    const bounds = paintMeasured(scene, f);
    if (bounds[0] > bounds[2]) continue;
    if (fp) bounds.splice(4, 4, ...fp);
    if (hasFinePointer || (bounds[3] - bounds[1]) * view[0] >= leastHeight) hideBehind(pass, bounds);
  }
  forgetOldSprites(occluders);
}
