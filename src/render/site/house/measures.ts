import { roundHalfUp } from '../../../base/numbers.ts';
import { floorHeight, slabThickness } from '../../common/house.ts';

/** Between a floor and the slab above it. */
export const clearHeight = floorHeight - slabThickness;

/** Columns stand at the ends of every bay, and later the walls between the flats. */
export function baysOf(length: number): { count: number; width: number } {
  const count = Math.max(2, roundHalfUp(length / 7));
  return { count, width: length / count };
}
