import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import type { Pair } from '../../common/theme.ts';
import { townColors } from '../../common/town-colors.ts';
import { glare } from '../kit/boxes.ts';
import { fillFaceX, fillFaceY, fillPolygon, strokeLines, strokePolyline } from '../kit/faces.ts';
import { glowSprite, planeEllipse } from '../kit/marks.ts';
import { type Axis, type Place, sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { shadowRect } from '../kit/shadows.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { type SiteBoxOptions, texturedBox } from '../kit/textured.ts';
import { isFlashOn } from './beacon.ts';

/**
 * A vehicle's own axes: `a` toward its front, `b` across it, `h` up. The viewer sees the side at the greatest `b`, and
 * the front where `fl` is 1, else the rear.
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
    color: string,
    options?: SiteBoxOptions,
  ): void;
  /** A face across the vehicle, and one along it. */
  fu(a: number, b0: number, b1: number, h0: number, h1: number, color: string): void;
  fv(b: number, a0: number, a1: number, h0: number, h1: number, color: string): void;
  /** Its middle at height `hc`, radius `r`. */
  wheel(a: number, b: number, hc: number, r: number): void;
  /** In a shadow pass, the shadow of a box on the ground. */
  sh(a0: number, b0: number, a1: number, b1: number, height: number): void;
}

/** Tyre, ring, rim, hub cap: shares of the radius. */
const wheelDiscs = [
  [1, townColors.tyre],
  [0.62, siteColors.exhaust[0]],
  [0.46, '#a7adb3'],
  [0.14, siteColors.hubCap[0]],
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
    box: (a0, b0, a1, b1, h, height, color, options) =>
      texturedBox(scene, ...rectOf(a0, b0, a1, b1), h, height, color, options),
    fu(a, b0, b1, h0, h1, color) {
      if (alongI) fillFaceX(scene, i0 + fl * a, j0 + b0, j0 + b1, h0, h1, color);
      else fillFaceY(scene, j0 + fl * a, i0 + b0, i0 + b1, h0, h1, color);
    },
    fv(b, a0, a1, h0, h1, color) {
      if (alongI) fillFaceY(scene, j0 + b, i0 + fl * a0, i0 + fl * a1, h0, h1, color);
      else fillFaceX(scene, i0 + b, j0 + fl * a0, j0 + fl * a1, h0, h1, color);
    },
    wheel(a, b, hc, r) {
      const [i, j] = place(a, b);
      for (const [share, color] of wheelDiscs) planeEllipse(scene, side, i, j, hc, share * r, color);
    },
    sh: (a0, b0, a1, b1, height) => shadowRect(scene, ...rectOf(a0, b0, a1, b1), 0, height),
  };
}

/** Lower edge and upper edge of all panes of a cab. */
const [sill, head] = [1.95, 2.75];

function drawCabSide(scene: SiteScene, { Q, fv }: VehicleFrame, a0: number, a1: number, w: number, color: string) {
  const { byNight, viewScale } = scene;
  const trim = byNight(siteColors.iron);
  fv(w + 0.01, a0 + 0.35, a1 - 0.3, sill, head, byNight(siteColors.vehicleGlass));
  const pane = (a: number, h: number) => Q(a, w + 0.01, h);
  const shine = [pane(a0 + 0.6, head), pane(a0 + 1, head), pane(a0 + 0.75, sill), pane(a0 + 0.35, sill)];
  fillPolygon(scene, shine, byNight(glare));
  // Seam of the door, and the step below it.
  fv(w + 0.015, a0 + 0.3, a0 + 0.34, 0.95, 2.8, shadeColor(color, 0.6));
  fv(w + 0.015, a0, a0 + 0.15, 0.6, 1, trim);
  const mirror = [Q(a1 - 0.2, w + 0.05, 2.5), Q(a1 - 0.2, w + 0.35, 2.5), Q(a1 - 0.2, w + 0.35, 2)];
  strokePolyline(scene, mirror, trim, Math.max(1, 0.06 * viewScale));
}

/** Under the load of trucks, and their bumpers. */
export const chassisColor = '#2a2d31';
const headlight: Pair = ['#e9eef0', '#fff4c8'];

function drawCabFront(scene: SiteScene, { Q, fu, box }: VehicleFrame, a1: number, w: number, color: string) {
  const { byNight, siteNight, viewScale } = scene;
  fu(a1 + 0.01, 0.18 - w, w - 0.18, sill, head, byNight(siteColors.vehicleGlass));
  const front = (b: number, h: number) => Q(a1 + 0.01, b, h);
  fillPolygon(scene, [front(0.1, head), front(0.5, head), front(0.2, sill), front(-0.2, sill)], byNight(glare));

  fu(a1 + 0.01, -0.8, 0.8, 1.05, 1.7, shadeColor(color, 0.45));
  const grille = [1.15, 1.29, 1.43, 1.57].map((h) => [front(-0.75, h), front(0.75, h)]);
  strokeLines(scene, grille, shadeColor(color, 0.3), 1);
  box(a1 - 0.05, -w, a1 + 0.2, w, 0.55, 0.3, chassisColor, { snow: false });
  for (const b of [-0.95, 0.95]) {
    fu(a1 + 0.015, b - 0.18, b + 0.18, 1.05, 1.32, byNight(headlight));
    if (!siteNight) continue;
    const { x, y } = Q(a1 + 0.05, b, 1.18);
    glowSprite(scene, x, y, 1.6 * viewScale, glowColors.headlight, 0.8);
  }
}

const flashMs = 450;

function drawRoofBeacon(scene: SiteScene, { Q, box }: VehicleFrame, a0: number) {
  const { byNight, siteNight, viewScale } = scene;
  box(a0 + 0.6, -0.35, a0 + 1.1, 0.35, 2.9, 0.16, byNight(siteColors.beaconGlass), { snow: false });
  if (!isFlashOn(scene, flashMs)) return;
  const { x, y } = Q(a0 + 0.85, 0, 3.1);
  glowSprite(scene, x, y, (siteNight ? 2.2 : 1.1) * viewScale, glowColors.beacon, siteNight ? 0.9 : 0.45);
}

/** The cab of a truck between two places along it, `w` units wide to either side. */
export function drawTruckCab(scene: SiteScene, frame: VehicleFrame, a0: number, a1: number, w: number, color: string) {
  frame.box(a0, -w, a1, w, 0.85, 2.05, color, { ao: false, sh: false });
  drawCabSide(scene, frame, a0, a1, w, color);
  if (frame.fl > 0) drawCabFront(scene, frame, a1, w, color);
  drawRoofBeacon(scene, frame, a0);
}
