import type { Point } from '../../common/canvas.ts';
import { fadingLight } from '../../common/fading-light.ts';
import type { Glow } from '../../common/materials.ts';
import { growBounds } from './projection.ts';
import type { CityMapScene } from './scene.ts';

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
