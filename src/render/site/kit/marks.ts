import { offscreenContext, paintedOnce } from '../../common/canvas.ts';
import { fadingLight } from '../../common/fading-light.ts';
import { pageFont } from '../../common/page-font.ts';
import type { Glow } from '../../common/town-colors.ts';
import { type Fill, paintPath } from './faces.ts';
import { type Plane, planeAxes, sitePoint } from './projection.ts';
import type { SiteScene } from './scene.ts';

/** Begins a path that is traced in the units of a plane around a place; the caller fills or strokes it in pixels. */
export function traceOnPlane(
  scene: SiteScene,
  plane: Plane,
  [i, j, h]: readonly [i: number, j: number, h: number],
  trace: (ctx: CanvasRenderingContext2D) => void,
) {
  const { siteCtx: ctx, viewScale } = scene;
  const { x, y } = sitePoint(scene, i, j, h);
  ctx.save();
  ctx.transform(...planeAxes(plane, viewScale), x, y);
  ctx.beginPath();
  trace(ctx);
  ctx.restore();
}

/** A circle that lies on a plane: wheels, manholes, the ends of pipes. */
export function planeEllipse(
  scene: SiteScene,
  plane: Plane,
  i: number,
  j: number,
  h: number,
  r: number,
  fill?: Fill | null,
  stroke?: string | null,
  width = 1,
) {
  traceOnPlane(scene, plane, [i, j, h], (ctx) => ctx.arc(0, 0, r, 0, 2 * Math.PI));
  paintPath(scene, fill, stroke, width);
}

/**
 * Upright letters on a wall, `size` units tall and hanging from their place: toward greater i on plane `y`, toward
 * smaller j on plane `x`. A text longer than `maxWidth` units is squeezed.
 */
export function planeText(
  scene: SiteScene,
  plane: 'x' | 'y',
  i: number,
  j: number,
  h: number,
  text: string,
  size: number,
  color: string,
  maxWidth: number,
) {
  const { siteCtx: ctx, viewScale } = scene;
  const { x, y } = sitePoint(scene, i, j, h);
  const k = (viewScale * size) / 10;
  ctx.save();
  ctx.transform(k, plane === 'y' ? k / 2 : -k / 2, 0, k, x, y);
  ctx.font = pageFont(700, 10);
  ctx.textAlign = 'start';
  ctx.textBaseline = 'top';
  const squeeze = (maxWidth * 10) / size / ctx.measureText(text).width;
  if (squeeze < 1) ctx.scale(squeeze, 1);
  ctx.fillStyle = color;
  ctx.fillText(text, 0, 0);
  ctx.restore();
}

const spriteSize = 64;

const glowOf = paintedOnce((rgb: string) => {
  const ctx = offscreenContext(spriteSize, spriteSize);
  const middle = spriteSize / 2;
  const glow = ctx.createRadialGradient(middle, middle, 0, middle, middle, middle);
  glow.addColorStop(0, `rgba(${rgb},0.9)`);
  glow.addColorStop(0.22, `rgba(${rgb},0.5)`);
  glow.addColorStop(1, `rgba(${rgb},0)`);
  ctx.fillStyle = glow;
  ctx.fillRect(0, 0, spriteSize, spriteSize);
  return ctx.canvas;
});

/** A soft light in the air around a point of the screen, radius in pixels, colour as channels: "255,196,110". */
export function glowSprite(
  { siteCtx: ctx, siteNight }: SiteScene,
  x: number,
  y: number,
  r: number,
  rgb: string,
  alpha = 1,
) {
  const blending = ctx.globalCompositeOperation;
  if (siteNight) ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = alpha;
  ctx.drawImage(glowOf(rgb), x - r, y - r, 2 * r, 2 * r);
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = blending;
}

/** By night, lamplight on the ground or on a slab, fading out toward its edge. The glow is a row of `pools`. */
export function lightPool(scene: SiteScene, i: number, j: number, h: number, r: number, glow: Glow) {
  const { siteCtx: ctx, viewScale, siteNight } = scene;
  if (!siteNight) return;
  const { x, y } = sitePoint(scene, i, j, h);
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.transform(...planeAxes('t', viewScale * r), x, y);
  ctx.fillStyle = fadingLight(ctx, glow);
  ctx.beginPath();
  ctx.arc(0, 0, 1, 0, 2 * Math.PI);
  ctx.fill();
  ctx.restore();
}
