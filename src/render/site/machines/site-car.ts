/*
 * Paints a car from simple boxes in a frame of its own, where `a` runs along the car toward its
 * front and `b` across it. The shadow is cast first, and the shadow pass ends there. Otherwise the
 * beam goes onto the street before the body, and glass, wheels and lamps go on top of the boxes,
 * since later paint covers earlier.
 */
import { shadeColor } from '../../../base/colors.ts';
import type { Pair } from '../../common/theme.ts';
import { tracePoints } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import type { Axis } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { castShadows } from '../kit/shadows.ts';
import { glowColors, siteColors } from '../kit/site-colors.ts';
import { type VehicleFrame, vehicleFrame } from './vehicle-frame.ts';

interface CarOptions {
  /** With 1 the viewer sees its front, with −1 its rear. */
  fl?: 1 | -1;
  axis?: Axis;
  /** Nobody sits in it: its lamps are off. */
  parked?: boolean;
}

/** Half its width: two lanes of the main street and the cars at its kerb lie close together. */
const w = 0.75;

const frontLamp: Pair = ['#f4f2e4', '#fff4c8'];
const rearLamp = '#c0302a';

function drawLamps(scene: SiteScene, { fl, Q, fu }: VehicleFrame, parked: boolean) {
  const { byNight, siteNight, viewScale } = scene;
  // Only the end that faces the viewer gets lamps. The body ends at 2.1, so 2.11 puts them just in
  // front of its surface.
  const end = 2.11 * fl;
  const [color, radius, glow] =
    fl > 0
      ? [parked ? frontLamp[0] : byNight(frontLamp), 1.3, glowColors.headlight]
      : [rearLamp, 0.8, glowColors.tailLight];
  for (const b of [-0.55, 0.55]) {
    fu(end, b - 0.15, b + 0.15, 0.62, 0.8, color);
    if (!siteNight || parked) continue;
    const { x, y } = Q(end, b, 0.7);
    glowSprite(scene, x, y, radius * viewScale, glow, 0.8);
  }
}

/** What the headlights throw on the street: strongest before the bumper, gone where it ends. */
function drawBeam({ siteCtx: ctx }: SiteScene, { Q }: VehicleFrame) {
  const [from, to] = [Q(2.1, 0, 0.02), Q(9, 0, 0.02)];
  const light = ctx.createLinearGradient(from.x, from.y, to.x, to.y);
  light.addColorStop(0, 'rgba(255,240,200,0.18)');
  light.addColorStop(1, 'rgba(255,240,200,0)');
  // Adds the light to the street's colours instead of covering them. It has to be set back after
  // the fill, or whatever is drawn next would be added too.
  ctx.globalCompositeOperation = 'lighter';
  ctx.fillStyle = light;
  ctx.beginPath();
  tracePoints(ctx, [Q(2.1, -0.7, 0.02), Q(9, -2.2, 0.02), Q(9, 2.2, 0.02), Q(2.1, 0.7, 0.02)]);
  ctx.fill();
  ctx.globalCompositeOperation = 'source-over';
}

export function drawSiteCar(scene: SiteScene, i: number, j: number, color: string, options: CarOptions = {}) {
  const { fl = 1, axis = 'y', parked = false } = options;
  const frame = vehicleFrame(scene, axis, i, j, fl);
  castShadows(scene, () => frame.sh(-2.1, -w, 2.1, w, 1.3));
  if (scene.shadowPass) return;
  const { box, fu, fv, wheel } = frame;
  const { byNight, siteNight } = scene;
  const glass = byNight(siteColors.vehicleGlass);
  // The colour comes as a single string, not as a pair for day and night, so night is made by
  // darkening it.
  const paint = siteNight ? shadeColor(color, 0.72) : color;

  if (siteNight && fl > 0 && !parked) drawBeam(scene, frame);
  box(-2.1, -w, 2.1, w, 0.3, 0.72, paint);
  box(-1.1, 0.1 - w, 0.9, w - 0.1, 1.02, 0.62, shadeColor(paint, 0.96));
  for (const [a0, a1] of [
    [-1, -0.1],
    [0, 0.8],
  ] as const) {
    // The cabin's side lies at w − 0.1 = 0.65 and the glass at 0.66, a hair outside it. The
    // windscreen at 0.91 and the rear window at −1.11 keep the same 0.01 from the cabin's ends.
    fv(w - 0.09, a0, a1, 1.08, 1.56, glass);
  }
  // Windscreen or rear window.
  fu(fl > 0 ? 0.91 : -1.11, 0.18 - w, w - 0.18, 1.06, 1.58, glass);
  for (const a of [-1.35, 1.35]) wheel(a, w, 0.33, 0.32);
  drawLamps(scene, frame, parked);
}
