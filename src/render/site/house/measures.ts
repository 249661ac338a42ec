import { roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight, slabThickness } from '../../common/house.ts';
import { windowSpans } from '../kit/projection.ts';

/** Between a floor and the slab above it. */
export const clearHeight = floorHeight - slabThickness;

/** Columns stand at the ends of every bay, and later the walls between the flats. */
export function baysOf(length: number): { count: number; width: number } {
  const count = Math.max(2, roundHalfUp(length / 7));
  return { count, width: length / count };
}

/**
 * The windows before which balconies or bays stand out: every other one, on all storeys the same. None at the corners of a
 * wall, where they would reach past the house.
 */
export function outstandingSpans(length: number): [from: number, to: number][] {
  const spans = windowSpans(length);
  const last = spans.length - 1;
  return last === 1 ? spans : spans.filter((_, n) => Math.min(n, last - n) % 2 === 1);
}

/**
 * Where fins stand that divide a wall into so many parts. Before a pane they would look like bars: each stands on the
 * nearest piece of wall beside a window, and those on the same piece share it evenly.
 */
export function finPlaces(length: number, parts: number): number[] {
  const spans = windowSpans(length);
  const pieces = Array.from({ length: parts - 1 }, (_, n) => {
    const bays = ((n + 1) * spans.length) / parts;
    // From the middle of a window outward.
    return 2 * bays < spans.length ? Math.ceil(bays - 0.5) : roundHalfUp(bays);
  });
  return pieces.map((piece, n) => {
    const [from, to] = [spans[piece - 1]?.[1] ?? 0, spans[piece]?.[0] ?? length];
    const first = pieces.indexOf(piece);
    const count = pieces.lastIndexOf(piece) - first + 1;
    return from + ((to - from) * (n - first + 1)) / (count + 1);
  });
}
