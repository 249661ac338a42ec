import { clamp } from '../../../base/numbers.ts';

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}
type Size = Pick<Box, 'width' | 'height'>;
/** Cut by the window, the tip has to scroll. */
type TipSize = Size & { isCut: boolean };
/** The window. Above `top` stand its bars, whose buttons may be needed at any time. */
type View = Size & Pick<Box, 'top'>;

const edge = 8;
const frameMargin = 6;
/** From the target to the edge of the window, beyond the tip itself. */
const leastRoom = 20;

/** Without a target a tip has the middle of the window for itself. */
export const widthAlone = (view: Size): number => Math.min(400, view.width - 2 * edge);
/** Where room is tight, a slim tip may fit beside its target, or a broad and low one below. The usual one comes first. */
export const widthsBeside = (view: Size, isTight = false): number[] =>
  (isTight ? [380, 320, 560, view.width] : [380]).map((width) => Math.min(width, view.width - 2 * edge));

export const heightLimit = (view: View): number => view.height - view.top - 2 * edge;

const withinHeight = (top: number, tip: Size, view: View) =>
  clamp(top, view.top + edge, view.height - tip.height - edge);

export const placeAlone = (tip: Size, view: View): Pick<Box, 'left' | 'top'> => ({
  left: (view.width - tip.width) / 2,
  top: withinHeight((view.height - tip.height) / 2, tip, view),
});

/** How much of the target the tip hides, in square pixels. */
export function hiddenArea({ left, top }: Pick<Box, 'left' | 'top'>, tip: Size, target: Box): number {
  const width = Math.min(left + tip.width, target.left + target.width) - Math.max(left, target.left);
  const height = Math.min(top + tip.height, target.top + target.height) - Math.max(top, target.top);
  return Math.max(0, width) * Math.max(0, height);
}

/** Where the tip covers least of what it explains: right of it, left, below, and above if there is no other room. */
export function placeBeside(target: Box, tip: Size, view: View): Pick<Box, 'left' | 'top'> {
  const right = target.left + target.width;
  const bottom = target.top + target.height;
  const beside = withinHeight(target.top, tip, view);
  if (view.width - right > tip.width + leastRoom) return { left: right + 14, top: beside };
  if (target.left > tip.width + leastRoom) return { left: target.left - tip.width - 14, top: beside };
  const left = clamp(target.left, edge, view.width - tip.width - edge);
  if (view.height - bottom > tip.height + leastRoom) return { left, top: withinHeight(bottom + 12, tip, view) };
  const above = { left, top: withinHeight(target.top - tip.height - 12, tip, view) };
  // Without room there either, an edge of the window may hide no more than the target's margin.
  const atEdges = [
    { left, top: view.height - tip.height - edge },
    { left: view.width - tip.width - edge, top: beside },
    { left: edge, top: beside },
  ];
  return atEdges.reduce(
    (best, place) => (hiddenArea(place, tip, target) < hiddenArea(best, tip, target) ? place : best),
    above,
  );
}

/** The first of these sizes with which the tip hides least of its target, and none of its own text if that can be. */
export function clearestSize(target: Box, sizes: readonly TipSize[], view: View): Size {
  const whole = sizes.filter(({ isCut }) => !isCut);
  const hidden = (size: Size) => hiddenArea(placeBeside(target, size, view), size, target);
  return (whole.length > 0 ? whole : sizes).reduce((best, size) => (hidden(size) < hidden(best) ? size : best));
}

/** The frame around the target, as far as the window shows it. */
export function frameAround({ left, top, width, height }: Box, view: Size): Box {
  const from = Math.max(4, top - frameMargin);
  const to = Math.min(view.height - 4, top + height + frameMargin);
  return { left: left - frameMargin, top: from, width: width + 2 * frameMargin, height: Math.max(0, to - from) };
}
