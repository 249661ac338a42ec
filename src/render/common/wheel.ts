/** What one line and one page of scrolling are in pixels, by `deltaMode`. */
export const wheelUnits = [1, 16, 400];

/** A mouse wheel turns in steps, a touchpad glides. */
export function isWheelNotch(event: WheelEvent, dx: number, dy: number): boolean {
  if (event.ctrlKey || dx !== 0) return false;
  if (event.deltaMode !== 0 || Math.abs(dy) >= 100) return true;
  const { wheelDelta = 0 } = event as WheelEvent & { wheelDelta?: number };
  // A step counts 120. On sharp screens the browser divides that by their scale, and rounds it.
  return [wheelDelta, wheelDelta * devicePixelRatio].some((turn) => {
    const steps = Math.round(turn / 120);
    return steps !== 0 && Math.abs(turn / 120 - steps) < 0.01;
  });
}
