import type { Point } from '../../common/canvas.ts';
import { fadingLight } from '../../common/fading-light.ts';
import type { Glow } from '../../common/town-colors.ts';
import { growBounds } from './projection.ts';
import type { CityMapScene } from './scene.ts';

/** Light fades out towards its edge. Radii in pixels. It reports no bounds: nothing hides behind light. */
export function fillLight({ ctx }: CityMapScene, { x, y }: Point, rx: number, ry: number, glow: Glow) {
  ctx.save();
  ctx.globalCompositeOperation = glow.blend ?? 'source-over';
  ctx.translate(x, y);
  ctx.scale(rx, ry);
  ctx.fillStyle = fadingLight(ctx, glow);
  ctx.beginPath();
  ctx.arc(0, 0, 1, 0, 2 * Math.PI);
  ctx.fill();
  ctx.restore();
}

/** On the ground, as part of a thing. */
export function drawLightPool(scene: CityMapScene, centre: Point, rx: number, ry: number, glow: Glow) {
  const { x, y } = centre;
  growBounds(scene, x - rx, y - ry, x + rx, y + ry);
  fillLight(scene, centre, rx, ry, glow);
}
