import { shadeColor } from '../../../base/colors.ts';
import type { Point } from '../../common/canvas.ts';
import { sitePoint } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { siteColors } from '../kit/site-colors.ts';
import { vehicleFrame } from '../machines/vehicle-frame.ts';

/** Along the car toward its front, across it, and up. */
const body = { from: -2, to: 2, half: 0.75, h: 0.3, top: 1 };
const cabin = { from: -1, to: 0.9, half: 0.65, h: 1, top: 1.6 };

/** Along the main street or in a bay: its front points toward smaller i, and its lamps are off. */
export function drawParkedCar(scene: SiteScene, i: number, j: number, color: string) {
  const frame = vehicleFrame(scene, 'x', i, j, -1);
  castShadows(scene, () => frame.sh(body.from, -body.half, body.to, body.half, cabin.top));
  if (scene.shadowPass) return;
  const { box, fu, fv, wheel } = frame;
  const paint = scene.siteNight ? shadeColor(color, 0.72) : color;
  const glass = scene.byNight(siteColors.vehicleGlass);
  for (const [part, shade] of [
    [body, paint],
    [cabin, shadeColor(paint, 0.95)],
  ] as const) {
    box(part.from, -part.half, part.to, part.half, part.h, part.top - part.h, shade, { ao: false });
  }
  fv(0.66, -0.9, 0.8, 1.06, 1.52, glass);
  // The rear window.
  fu(-1.01, -0.5, 0.5, 1.08, 1.52, glass);
  for (const a of [-1.3, 1.3]) wheel(a, 0.76, 0.33, 0.32);
}

/** What body and cabin of such a car hide on the screen. Both run against the clock: in a clip, they are holes of a frame. */
export const parkedCarOutlines = (scene: SiteScene, i: number, j: number): [body: Point[], cabin: Point[]] => [
  outline(scene, i, j, body),
  outline(scene, i, j, cabin),
];

function outline(scene: SiteScene, i: number, j: number, { from, to, half, h, top }: typeof body): Point[] {
  const [i0, i1, j0, j1] = [i - to, i - from, j - half, j + half];
  return [
    sitePoint(scene, i0, j1, h),
    sitePoint(scene, i1, j1, h),
    sitePoint(scene, i1, j0, h),
    sitePoint(scene, i1, j0, top),
    sitePoint(scene, i0, j0, top),
    sitePoint(scene, i0, j1, top),
  ];
}
