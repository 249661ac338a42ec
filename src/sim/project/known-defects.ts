import { clamp } from '../../base/numbers.ts';
import type { Project } from '../records/project.ts';

/**
 * How many defects have come to light since the first day. What the contractor disputes is found, and counted, anew
 * each month, and an inspection has some fixed that nobody had found: neither makes more defects than there were.
 */
export function knownDefects({ foundDefects, fixedDefects, hiddenDefects, punchOpen = 0 }: Project): number {
  return clamp(foundDefects, fixedDefects, fixedDefects + hiddenDefects + punchOpen);
}
