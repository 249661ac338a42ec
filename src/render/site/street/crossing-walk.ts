import { mod } from '../../../base/numbers.ts';
import { type WalkPhase, type WalkPlan, walkCycle } from '../../common/motion.ts';
import type { SiteScene } from '../kit/scene.ts';
import type { Crossing } from './traffic.ts';

/** Along the main street: where it begins, on which line, and the kerbs of the side street that it crosses. */
interface WayAcross {
  from: number;
  line: number;
  kerbs: readonly [near: number, far: number];
}

/** Between somebody and the middle of a car's lane, and between him and its bumper. */
const [beside, before] = [1.15, 0.3];
const stride = 0.2;
const glanceMs = 125;
/** Most by which anybody walks faster after a long halt. */
const haste = 2;

/** To and fro, with a halt at the kerb until no car comes. Who waited there rests less at the end of his way, or hurries. */
export function walkAcross(
  { siteClock, reducedMotion }: Pick<SiteScene, 'siteClock' | 'reducedMotion'>,
  plan: WalkPlan,
  { from, line, kerbs: [near, far] }: WayAcross,
  cars: readonly Crossing[],
): WalkPhase {
  const { distance, speed, wait, phase } = plan;
  const usual = walkCycle(siteClock, reducedMotion, plan);
  if (reducedMotion || from + distance < near) return usual;

  const half = 1000 * (distance / speed + wait);
  const time = mod(siteClock + 2 * phase * half, 2 * half);
  const isOutward = time < half;
  const untilKerb = isOutward ? near - from : from + distance - far;
  const atKerb = siteClock - (time % half) + (1000 * untilKerb) / speed;
  if (siteClock < atKerb) return usual;

  const isFree = (start: number, pace: number) =>
    cars.every(({ i, half: length, at }) => {
      const lane = isOutward ? i - near : far - i;
      for (let walked = lane - beside; walked <= lane + beside; walked += stride) {
        if (Math.abs(at(start + (1000 * walked) / pace) - line) < length + before) return false;
      }
      return true;
    });
  const ahead = (1000 * (distance - untilKerb)) / speed;
  for (let halt = 0; ; halt += glanceMs) {
    const hurry = Math.max(1, ahead / (ahead + 1000 * wait - halt));
    if (hurry > haste || halt > ahead) return usual;
    if (!isFree(atKerb + halt, speed * hurry)) continue;
    const walked = siteClock - atKerb - halt;
    if (walked >= 0) return walkCycle(atKerb + walked * hurry, false, plan);
    return { ...walkCycle(atKerb, false, plan), step: 0, walk: false };
  }
}
