import { clamp } from '../../../base/numbers.ts';

export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}
type Size = Pick<Box, 'width' | 'height'>;

const edge = 8;
const frameMargin = 6;
/** From the target to the edge of the window, beyond the tip itself. */
const leastRoom = 20;

/** Without a target a tip has the middle of the window for itself. */
export const widthAlone = (view: Size): number => Math.min(400, view.width - 2 * edge);
export const widthBeside = (view: Size): number => Math.min(380, view.width - 2 * edge);

const withinHeight = (top: number, tip: Size, view: Size) => clamp(top, edge, view.height - tip.height - edge);

export const placeAlone = (tip: Size, view: Size): Pick<Box, 'left' | 'top'> => ({
  left: (view.width - tip.width) / 2,
  top: withinHeight((view.height - tip.height) / 2, tip, view),
});

/** Where the tip covers least of what it explains: right of it, left, below, and above if there is no other room. */
export function placeBeside(target: Box, tip: Size, view: Size): Pick<Box, 'left' | 'top'> {
  const right = target.left + target.width;
  const bottom = target.top + target.height;
  const beside = withinHeight(target.top, tip, view);
  if (view.width - right > tip.width + leastRoom) return { left: right + 14, top: beside };
  if (target.left > tip.width + leastRoom) return { left: target.left - tip.width - 14, top: beside };
  const left = clamp(target.left, edge, view.width - tip.width - edge);
  const isRoomBelow = view.height - bottom > tip.height + leastRoom;
  return { left, top: withinHeight(isRoomBelow ? bottom + 12 : target.top - tip.height - 12, tip, view) };
}

/** The frame around the target, as far as the window shows it. */
export function frameAround({ left, top, width, height }: Box, view: Size): Box {
  const from = Math.max(4, top - frameMargin);
  const to = Math.min(view.height - 4, top + height + frameMargin);
  return { left: left - frameMargin, top: from, width: width + 2 * frameMargin, height: Math.max(0, to - from) };
}
