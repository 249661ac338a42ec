import type { Point } from '../../common/canvas.ts';
import type { Glow } from './materials.ts';
import { growBounds } from './projection.ts';
import type { CityMapScene } from './scene.ts';

const gradients = new WeakMap<Glow, CanvasGradient>();

/** In a circle of radius 1. */
function fadingLight(ctx: CanvasRenderingContext2D, glow: Glow): CanvasGradient {
  const known = gradients.get(glow);
  if (known) return known;
  const gradient = ctx.createRadialGradient(0, 0, 0, 0, 0, 1);
  const at = (place: number, alpha: number) => gradient.addColorStop(place, `rgba(${glow.rgb},${alpha})`);
  at(0, glow.alpha);
  at(0.45, glow.alpha * 0.52);
  at(1, 0);
  gradients.set(glow, gradient);
  return gradient;
}

/** Light on the ground fades out towards its edge. Radii in pixels. */
export function drawLightPool(scene: CityMapScene, { x, y }: Point, rx: number, ry: number, glow: Glow) {
  const { ctx } = scene;
  growBounds(scene, x - rx, y - ry, x + rx, y + ry);
  ctx.save();
  ctx.translate(x, y);
  ctx.scale(rx, ry);
  ctx.fillStyle = fadingLight(ctx, glow);
  ctx.beginPath();
  ctx.arc(0, 0, 1, 0, 2 * Math.PI);
  ctx.fill();
  ctx.restore();
}
