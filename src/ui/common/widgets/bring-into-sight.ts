import { prefersReducedMotion } from '../../../render/common/canvas.ts';

/** Scrolls as far as it takes to see the element; in one go for those who don't like things to move. */
export function bringIntoSight(element: Element | null, block: ScrollLogicalPosition = 'nearest'): void {
  element?.scrollIntoView({ block, behavior: prefersReducedMotion() ? 'auto' : 'smooth' });
}
