import { latticeNoise } from '../../../base/hash.ts';
import type { Point } from '../../common/canvas.ts';
import { fadingLight } from '../../common/fading-light.ts';
import type { Pair } from '../../common/theme.ts';
import { strokeLines, tracePoints } from '../kit/faces.ts';
import { glowSprite } from '../kit/marks.ts';
import { faceXCorners, faceYCorners, sitePoint, topCorners } from '../kit/projection.ts';
import type { SiteScene } from '../kit/scene.ts';
import { glowColors, pools, siteColors } from '../kit/site-colors.ts';
import { clearHeight } from './measures.ts';
import type { Storey } from './progress.ts';
import type { WallSide } from './wall.ts';

/** Somebody is at home behind this window of a finished house. The same ones every night. */
export const isLit = ({ siteNight }: SiteScene, { house, f }: Storey, u0: number) =>
  siteNight && house.done && latticeNoise(house.seed + f, 7 * u0) < 0.6;

type Stops = readonly (readonly [place: number, color: string])[];
type Ctx = CanvasRenderingContext2D;

const gradients = new WeakMap<Stops, CanvasGradient>();

function remembered(stops: Stops, make: () => CanvasGradient): CanvasGradient {
  const known = gradients.get(stops);
  if (known) return known;
  const gradient = make();
  for (const [place, color] of stops) gradient.addColorStop(place, color);
  gradients.set(stops, gradient);
  return gradient;
}

/** Fills a polygon with a gradient that is laid out in units of its own: where its x and y axes lead, in pixels. */
function fillLaidOut(
  ctx: Ctx,
  polygon: readonly Point[],
  gradient: CanvasGradient,
  axes: readonly [xx: number, xy: number, yx: number, yy: number],
  { x, y }: Point,
) {
  ctx.beginPath();
  tracePoints(ctx, polygon);
  ctx.closePath();
  ctx.save();
  ctx.transform(...axes, x, y);
  ctx.fillStyle = gradient;
  ctx.fill();
  ctx.restore();
}

const slabShade: Pair<Stops> = [
  [
    [0, 'rgba(62,54,66,0.3)'],
    [0.5, 'rgba(62,54,66,0.135)'],
    [1, 'rgba(62,54,66,0.03)'],
  ],
  [
    [0, 'rgba(12,16,34,0.62)'],
    [0.5, 'rgba(12,16,34,0.28)'],
    [1, 'rgba(12,16,34,0.06)'],
  ],
];

/** The slab above shades an open storey, most of all right under it. Without this a raw house is a grey block. */
export function shadeOpening(scene: SiteScene, { K: { Lx, Ly }, i0, h }: Storey, side: WallSide) {
  const { siteCtx: ctx, siteNight, viewScale: s } = scene;
  const stops = slabShade[siteNight ? 1 : 0];
  const gradient = remembered(stops, () => ctx.createLinearGradient(0, 0, 0, 1));
  const corners =
    side === 'y'
      ? faceYCorners(scene, Ly, i0, i0 + Lx, h, h + clearHeight)
      : faceXCorners(scene, i0 + Lx, 0, Ly, h, h + clearHeight);
  // At right angles to the edge of the slab.
  const aside = (side === 'y' ? -0.4 : 0.4) * clearHeight * s;
  const along = side === 'y' ? s : -s;
  fillLaidOut(ctx, corners, gradient, [along, s / 2, aside, 0.8 * clearHeight * s], corners[3] as Point);
}

const lamplight: Stops = [
  [0, 'rgba(255,190,100,0.62)'],
  [0.3, 'rgba(255,160,66,0.38)'],
  [1, 'rgba(255,140,50,0)'],
];
const lightReach = 5.2;
const bulbColor = '#fff0c8';
/** Behind the open front, and below the slab as one sees it from there. */
const [lampDepth, lampDrop] = [0.3, 0.35];

/** A bulb at `u` along i. Its light stays between `u0` and `u1`: hung freely it would shine through walls and slabs. */
export interface Lamp {
  u: number;
  u0: number;
  u1: number;
}

/** The same light, seen through the open side of a storey without walls. */
export function lightSide(scene: SiteScene, { K: { Lx, Ly }, i0, h }: Storey, power: number) {
  const { siteCtx: ctx, siteNight, viewScale: s } = scene;
  if (!siteNight) return;
  const gradient = remembered(lamplight, () => ctx.createRadialGradient(0, 0, 0, 0, 0, 1));
  const opening = faceXCorners(scene, i0 + Lx, 0, Ly, h, h + clearHeight);
  const blending = ctx.globalCompositeOperation;
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = 0.6 * power;
  const axes = [0.7 * Ly * s, 0, 0, 0.5 * Ly * s] as const;
  fillLaidOut(ctx, opening, gradient, axes, sitePoint(scene, i0 + Lx, 0.6 * Ly, h + 1.8));
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = blending;
}

/** By night, bulbs on the ceiling behind the open front. */
export function hangLamps(scene: SiteScene, { K: { Ly }, i0, h }: Storey, lamps: readonly Lamp[], power: number) {
  const { siteCtx: ctx, siteNight, viewScale: s, byNight } = scene;
  if (!siteNight) return;
  const hanging = clearHeight - lampDepth - lampDrop;
  const bulbs = lamps.map(({ u }) => sitePoint(scene, i0 + u, Ly - lampDepth, h + hanging));
  const gradient = remembered(lamplight, () => ctx.createRadialGradient(0, 0, 0, 0, 0, 1));
  const reach = lightReach * s;
  const blending = ctx.globalCompositeOperation;
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = power;
  lamps.forEach(({ u, u0, u1 }, n) => {
    const [from, to] = [Math.max(u0, u - lightReach), Math.min(u1, u + lightReach)];
    const opening = faceYCorners(scene, Ly, i0 + from, i0 + to, h, h + clearHeight);
    fillLaidOut(ctx, opening, gradient, [reach, 0, 0, 0.72 * reach], bulbs[n] as Point);
  });
  ctx.globalAlpha = 1;
  ctx.globalCompositeOperation = blending;

  const cords = bulbs.map(({ x, y }) => [
    { x, y },
    { x, y: y - lampDrop * s },
  ]);
  strokeLines(scene, cords, byNight(siteColors.pole), Math.max(0.6, 0.05 * s));
  ctx.beginPath();
  for (const { x, y } of bulbs) {
    ctx.moveTo(x + 0.15 * s, y);
    ctx.arc(x, y, 0.15 * s, 0, 2 * Math.PI);
  }
  ctx.fillStyle = bulbColor;
  ctx.fill();
  // In a furnished flat the walls shine, not the lamp.
  if (power > 0.5) for (const { x, y } of bulbs) glowSprite(scene, x, y, 0.9 * s, glowColors.bulb, 0.8 * power);
}

/** By night, lamps from below and from the crane lie on an open slab, almost to its edges. */
export function lightSlab(scene: SiteScene, i0: number, Lx: number, Ly: number, h: number) {
  const { siteCtx: ctx, siteNight, viewScale: s } = scene;
  if (!siteNight) return;
  const [a, b] = [0.52 * Lx * s, 0.55 * Ly * s];
  const blending = ctx.globalCompositeOperation;
  ctx.globalCompositeOperation = 'lighter';
  const middle = sitePoint(scene, i0 + Lx / 2, Ly / 2, h);
  fillLaidOut(
    ctx,
    topCorners(scene, i0, 0, i0 + Lx, Ly, h),
    fadingLight(ctx, pools.deck),
    [a, a / 2, -b, b / 2],
    middle,
  );
  ctx.globalCompositeOperation = blending;
}
