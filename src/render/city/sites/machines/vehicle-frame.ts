import type { Point, Rect } from '../../../common/canvas.ts';
import type { Edge } from '../../kit/footprints.ts';
import { isoPoint } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { type VehicleColors, vehicleColors } from './parts.ts';

/**
 * A vehicle in its own measures, in units of the ground: `u` runs towards its nose, `v` across it and always towards
 * the viewer. Heights are pixels.
 */
export interface VehicleFrame {
  scene: CityMapScene;
  colors: VehicleColors;
  alongX: boolean;
  /** With 1 the viewer sees its front, with −1 its rear. */
  dir: 1 | -1;
  ground(u: number, v: number): Point;
  spot(u: number, v: number, z: number): Point;
  rect(u0: number, v0: number, u1: number, v1: number): Rect;
  /** Along the vehicle, from behind to the front. */
  side(u0: number, u1: number, v: number): Edge;
  /** Across it, from the far side to the near one. */
  end(u: number, halfWidth: number): Edge;
}

export function vehicleFrame(scene: CityMapScene, x: number, y: number, axis: 'x' | 'y', dir: 1 | -1): VehicleFrame {
  const alongX = axis === 'x';
  const ground = (u: number, v: number) => (alongX ? { x: x + dir * u, y: y + v } : { x: x + v, y: y + dir * u });
  return {
    scene,
    colors: vehicleColors(scene),
    alongX,
    dir,
    ground,
    spot(u, v, z) {
      const place = ground(u, v);
      return isoPoint(scene, place.x, place.y, z);
    },
    rect(u0, v0, u1, v1) {
      const [a, b] = dir > 0 ? [ground(u0, v0), ground(u1, v1)] : [ground(u1, v0), ground(u0, v1)];
      return [a.x, a.y, b.x, b.y];
    },
    side: (u0, u1, v) => ({ a: ground(u0, v), b: ground(u1, v) }),
    end: (u, halfWidth) => ({ a: ground(u, -halfWidth), b: ground(u, halfWidth) }),
  };
}
