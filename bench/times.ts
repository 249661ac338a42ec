/** The time that this share of the times stays below. */
export const below = (times: readonly number[], share: number): number =>
  times.toSorted((a, b) => a - b)[Math.floor(share * times.length)] ?? 0;

export const median = (times: readonly number[]): number => below(times, 0.5);

/** In the browser: the time of the next frame. */
export const nextFrame = () => new Promise<number>(requestAnimationFrame);
