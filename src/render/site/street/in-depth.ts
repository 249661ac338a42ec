import type { Rect } from '../../common/canvas.ts';

/** Something that moves in the streets: the ground under it, and how it is painted. */
export interface Mover {
  ground: Rect;
  paint(): void;
}

/** Half the room that somebody takes. */
const body = 0.2;

/** A person, or what is as thin. */
export const standingAt = (i: number, j: number, paint: () => void): Mover => ({
  ground: [i - body, j - body, i + body, j + body],
  paint,
});

/** Whether one has to be painted before the other. Neither does where they stand side by side on the screen. */
function isBehind([i0, j0, i1, j1]: Rect, other: Rect): boolean {
  const isFarther = i1 <= other[0] || j1 <= other[1];
  const isNearer = i0 >= other[2] || j0 >= other[3];
  return isFarther && !isNearer;
}

/** Paints nearer things over farther ones, however long they are: a bus hides people by its side, not by its middle. */
export function paintInDepth(movers: readonly Mover[]): void {
  const left = [...movers].sort((a, b) => a.ground[0] + a.ground[1] - b.ground[0] - b.ground[1]);
  while (left.length > 0) {
    const free = left.findIndex(({ ground }, n) =>
      left.every((other, m) => m === n || !isBehind(other.ground, ground)),
    );
    // Whoever is in each other's way has no order: the farthest begins.
    const [next] = left.splice(Math.max(0, free), 1);
    next?.paint();
  }
}
