import type { SiteScene } from '../kit/scene.ts';

/** Whether a light is on that goes on and off every so many milliseconds. Under reduced motion none ever is. */
export const isFlashOn = ({ siteClock, reducedMotion }: SiteScene, ms: number) =>
  !reducedMotion && Math.floor(siteClock / ms) % 2 === 1;
