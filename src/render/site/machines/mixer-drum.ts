/*
 * Paints the drum as a flat outline with shading and lets moving lines make it look round and
 * turning. Points on a pear-shaped surface are computed around a sloping axis, projected through
 * the vehicle's frame and reduced to their silhouette. That outline is filled first and then
 * serves as the clip for the spiral and the sheen, so neither spills over the edge. Mouth and
 * chute come last, outside the clip.
 */
import { shadeColor } from '../../../base/colors.ts';
import { lerp } from '../../../base/numbers.ts';
import { fillEllipse, type Point } from '../../common/canvas.ts';
import { silhouette } from '../../common/silhouette.ts';
import type { Pair } from '../../common/theme.ts';
import { fillPolygon, tracePoints } from '../kit/faces.ts';
import { shiftUp, strokeRound } from '../kit/round-lines.ts';
import type { SiteScene } from '../kit/scene.ts';
import { siteColors } from '../kit/site-colors.ts';
import type { VehicleFrame } from './vehicle-frame.ts';

/** Its mouth and its foot behind the cab, along the truck. */
const [mouth, foot] = [-3.8, 1.6];

const shareAt = (a: number) => (a - mouth) / (foot - mouth);
const axisHeight = (a: number) => lerp(2.95, 2.3, shareAt(a));

/** A pear: narrow at the raised mouth, widest before its middle. */
function radiusAt(a: number): number {
  const share = shareAt(a);
  // The radius is 0.45 at the mouth, about 1.3 at a share of 0.47 and 0.77 at the foot. The sine
  // reaches zero at a share of 0.87; without the clamp to 1 it would turn negative there and pinch
  // the foot to about 0.45.
  return 0.45 + 0.7 * Math.sin(Math.PI * Math.min(1, 1.15 * share)) + 0.32 * share;
}

const onDrum = ({ Q }: VehicleFrame, a: number, angle: number): Point =>
  Q(a, radiusAt(a) * Math.cos(angle), axisHeight(a) + radiusAt(a) * Math.sin(angle));

function outlineOf(frame: VehicleFrame): Point[] {
  // Thirteen rings of twelve points, 0.45 apart: the last lies at −3.8 + 12 · 0.45 = 1.6, exactly
  // the foot. Another spacing needs another count of rings.
  const surface = Array.from({ length: 13 * 12 }, (_, n) =>
    onDrum(frame, mouth + 0.45 * Math.floor(n / 12), (2 * Math.PI * (n % 12)) / 12),
  );
  return silhouette(surface);
}

/** Six blades that wind around the drum and creep toward the cab while it turns. */
function drawSpiral(scene: SiteScene, frame: VehicleFrame, color: string) {
  const { viewScale: s, siteClock, reducedMotion } = scene;
  // Wraps at 1.1, the distance between two blades, so a blade ends its creep where the next one
  // began. One round takes 770 units of the clock.
  const creep = reducedMotion ? 0 : (siteClock / 700) % 1.1;
  for (let blade = 0; blade < 6; blade++) {
    const line: Point[] = [];
    for (let angle = -1.3; angle <= 2.4; angle += 0.25) {
      const a = mouth + 1.1 * blade + creep - 0.32 * angle;
      if (a >= mouth && a <= foot) line.push(onDrum(frame, a, angle));
    }
    if (line.length < 2) continue;
    strokeRound(scene, line, shadeColor(color, 0.62), Math.max(1, 0.13 * s));
    strokeRound(scene, shiftUp(line, Math.max(0.6, 0.06 * s)), shadeColor(color, 1.18), Math.max(0.6, 0.05 * s));
  }
}

const darkMouth: Pair = ['#3a4046', '#1f2328'];

/** Where concrete goes in, and the chute down which it leaves. */
function drawMouth(scene: SiteScene, { Q }: VehicleFrame) {
  const { siteCtx: ctx, viewScale: s, byNight } = scene;
  const { x, y } = Q(mouth - 0.05, 0, 2.95);
  fillEllipse(ctx, x, y, 0.27 * s, 0.315 * s, byNight(darkMouth));
  const chute = [Q(mouth - 0.05, 0, 2.725), Q(-4.6, 0, 1.2)];
  strokeRound(scene, chute, byNight(siteColors.darkSteel), Math.max(1.2, 0.25 * s));
}

/** The drum of a concrete mixer, turning. */
export function drawMixerDrum(scene: SiteScene, frame: VehicleFrame) {
  const { siteCtx: ctx, byNight } = scene;
  const color = byNight(siteColors.truckDrum);
  const outline = outlineOf(frame);
  const heights = outline.map(({ y }) => y);
  const [top, bottom] = [Math.min(...heights), Math.max(...heights)];
  const body = ctx.createLinearGradient(0, top, 0, bottom);
  body.addColorStop(0, shadeColor(color, 1.2));
  body.addColorStop(0.45, color);
  body.addColorStop(1, shadeColor(color, 0.55));
  fillPolygon(scene, outline, body, 'rgba(0,0,0,0.35)');

  ctx.save();
  ctx.beginPath();
  tracePoints(ctx, outline);
  ctx.clip();
  drawSpiral(scene, frame, color);
  // The sheen is fully transparent at 30% of the height, before the rectangle ends at 40%, so no
  // lower edge shows.
  const sheen = ctx.createLinearGradient(0, top, 0, lerp(top, bottom, 0.3));
  sheen.addColorStop(0, 'rgba(255,255,255,0.35)');
  sheen.addColorStop(1, 'rgba(255,255,255,0)');
  ctx.fillStyle = sheen;
  const sides = outline.map(({ x }) => x);
  const left = Math.min(...sides);
  ctx.fillRect(left, top, Math.max(...sides) - left, 0.4 * (bottom - top));
  ctx.restore();
  drawMouth(scene, frame);
}
