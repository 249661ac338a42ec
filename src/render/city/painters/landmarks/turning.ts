import type { Point } from '../../../common/canvas.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { drawLine } from '../../kit/shapes.ts';

// Wheels, sails and blades turn upright on the screen, all of them clockwise.

/** Radians since the clock started, one every so many milliseconds. Whoever wants no motion sees the rest pose. */
export const turnOf = ({ reducedMotion, mapClock }: CityMapScene, millisecondsEach: number, rest = 0) =>
  reducedMotion ? rest : mapClock / millisecondsEach;

/** The place at an angle on a circle of pixels. */
export const onCircle = ({ x, y }: Point, radius: number, angle: number): Point => ({
  x: x + radius * Math.cos(angle),
  y: y + radius * Math.sin(angle),
});

/** Evenly spread around a hub, the first at the angle. */
export function drawBlades(
  scene: CityMapScene,
  hub: Point,
  count: number,
  { angle, length, color, width }: { angle: number; length: number; color: string; width: number },
) {
  for (let k = 0; k < count; k++) {
    drawLine(scene, hub, onCircle(hub, length, angle + (2 * Math.PI * k) / count), color, width);
  }
}
