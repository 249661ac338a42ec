import { clamp } from '../../base/numbers.ts';

/** What one line and one page of scrolling are in pixels, by `deltaMode`. */
const wheelUnits = [1, 16, 400];

/** Milliseconds without a move after which a touchpad has stopped scrolling. */
export const scrollPause = 160;

/** A mouse wheel turns in steps, a touchpad glides. */
function isWheelNotch(event: WheelEvent, dx: number, dy: number): boolean {
  if (dx !== 0) return false;
  if (event.deltaMode !== 0 || Math.abs(dy) >= 100) return true;
  const { wheelDelta = 0 } = event as WheelEvent & { wheelDelta?: number };
  // A step counts 120. On sharp screens the browser divides that by their scale, and rounds it.
  return [wheelDelta, wheelDelta * devicePixelRatio].some((turn) => {
    const steps = Math.round(turn / 120);
    return steps !== 0 && Math.abs(turn / 120 - steps) < 0.01;
  });
}

/**
 * What the player means by a turn of the wheel: a factor on the zoom, or pixels of the page to scroll by. While a
 * touchpad is scrolling, a fast stroke goes on with it.
 */
export function wheelMove(event: WheelEvent, isScrolling: boolean): { zoom: number } | { dx: number; dy: number } {
  const unit = wheelUnits[event.deltaMode] ?? 1;
  const [dx, dy] = [event.deltaX * unit, event.deltaY * unit];
  // Touchpads send a pinch as a wheel with the control key.
  if (event.ctrlKey) return { zoom: Math.exp(-0.012 * clamp(dy, -40, 40)) };
  if (!isScrolling && isWheelNotch(event, dx, dy)) return { zoom: Math.exp(-0.004 * clamp(dy, -60, 60)) };
  return { dx, dy };
}
