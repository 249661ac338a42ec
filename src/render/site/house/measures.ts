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
