import type { Glow } from './town-colors.ts';

const gradients = new WeakMap<Glow, CanvasGradient>();

/** Light that fades out towards its edge, in a circle of radius 1. */
export function fadingLight(ctx: CanvasRenderingContext2D, glow: Glow): CanvasGradient {
  const known = gradients.get(glow);
  if (known) return known;
  const gradient = ctx.createRadialGradient(0, glow.low ?? 0, 0, 0, 0, 1);
  const at = (place: number, alpha: number) => gradient.addColorStop(place, `rgba(${glow.rgb},${alpha})`);
  at(0, glow.alpha);
  at(0.45, glow.alpha * 0.52);
  at(1, 0);
  gradients.set(glow, gradient);
  return gradient;
}
