import { fadingLight } from '../../../render/common/fading-light.ts';
import type { GameScene } from './motion.ts';

/** Strengths of a light that comes and goes, without a gradient for each. */
const lights = new Map<string, { rgb: string; alpha: number }>();

/** Soft light around a point, fading towards its rim. */
export function drawLight(
  { ctx }: GameScene,
  rgb: string,
  alpha: number,
  [x, y]: readonly [number, number],
  [radiusX, radiusY]: readonly [number, number],
): void {
  if (alpha <= 0) return;
  const light = lights.get(rgb) ?? { rgb, alpha: 1 };
  lights.set(rgb, light);
  ctx.save();
  ctx.globalAlpha *= alpha;
  ctx.translate(x, y);
  ctx.scale(radiusX, radiusY);
  ctx.fillStyle = fadingLight(ctx, light);
  ctx.fillRect(-1, -1, 2, 2);
  ctx.restore();
}
