import type { Point } from '../../common/canvas.ts';
import { materials } from '../../common/materials.ts';
import { fillFaceX, fillFaceY } from '../kit/faces.ts';
import { planeEllipse } from '../kit/marks.ts';
import { siteColours } from '../kit/materials.ts';
import { type Axis, type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { type SiteBoxOptions, texturedBox } from '../kit/textured.ts';

/**
 * A vehicle's own axes: `a` toward its front, `b` across it, `h` up. The side at the greatest `b` is the one that the
 * viewer sees; of front and rear he sees the front where `fl` is 1, else the rear.
 */
export interface VehicleFrame {
  fl: 1 | -1;
  /** Plane of the long side. */
  side: 'x' | 'y';
  Q(a: number, b: number, h: number): Point;
  box(
    a0: number,
    b0: number,
    a1: number,
    b1: number,
    h: number,
    height: number,
    colour: string,
    options?: SiteBoxOptions,
  ): void;
  /** A face across the vehicle, and one along it. */
  fu(a: number, b0: number, b1: number, h0: number, h1: number, colour: string): void;
  fv(b: number, a0: number, a1: number, h0: number, h1: number, colour: string): void;
  /** Its middle at height `hc`, radius `r`. */
  wheel(a: number, b: number, hc: number, r: number): void;
  /** In a shadow pass, the shadow of a box on the ground. */
  sh(a0: number, b0: number, a1: number, b1: number, height: number): void;
}

/** Tyre, ring, rim, hub cap: shares of the radius. */
const wheelDiscs = [
  [1, materials.tyre],
  [0.62, siteColours.exhaust[0]],
  [0.46, '#a7adb3'],
  [0.14, siteColours.hubCap[0]],
] as const;

/** Of a vehicle whose middle stands at a place, along an axis and facing its greater or its smaller end. */
export function vehicleFrame(scene: SiteScene, axis: Axis, i0: number, j0: number, fl: 1 | -1 = 1): VehicleFrame {
  const alongI = axis === 'x';
  const place = (a: number, b: number): Place => (alongI ? [i0 + fl * a, j0 + b] : [i0 + b, j0 + fl * a]);
  const rectOf = (a0: number, b0: number, a1: number, b1: number) => {
    const [[p0, q0], [p1, q1]] = [place(a0, b0), place(a1, b1)];
    return [Math.min(p0, p1), Math.min(q0, q1), Math.max(p0, p1), Math.max(q0, q1)] as const;
  };
  const side = alongI ? 'y' : 'x';
  return {
    fl,
    side,
    Q: (a, b, h) => sitePoint(scene, ...place(a, b), h),
    box: (a0, b0, a1, b1, h, height, colour, options) =>
      texturedBox(scene, ...rectOf(a0, b0, a1, b1), h, height, colour, options),
    fu(a, b0, b1, h0, h1, colour) {
      if (alongI) fillFaceX(scene, i0 + fl * a, j0 + b0, j0 + b1, h0, h1, colour);
      else fillFaceY(scene, j0 + fl * a, i0 + b0, i0 + b1, h0, h1, colour);
    },
    fv(b, a0, a1, h0, h1, colour) {
      if (alongI) fillFaceY(scene, j0 + b, i0 + fl * a0, i0 + fl * a1, h0, h1, colour);
      else fillFaceX(scene, i0 + b, j0 + fl * a0, j0 + fl * a1, h0, h1, colour);
    },
    wheel(a, b, hc, r) {
      const [i, j] = place(a, b);
      for (const [share, colour] of wheelDiscs) planeEllipse(scene, side, i, j, hc, share * r, colour);
    },
    sh: (a0, b0, a1, b1, height) => shadowRect(scene, ...rectOf(a0, b0, a1, b1), 0, height),
  };
}
