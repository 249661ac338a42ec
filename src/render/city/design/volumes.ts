import { lerp, roundHalfUp } from '../../../base/numbers.ts';
import type { Rect } from '../../common/canvas.ts';
import type { FacadeRow } from '../../common/facades.ts';

/** One box of a planned house. */
export interface Volume {
  /** Shares of the plot. */
  u: Rect;
  /** First storey, and the one above the last. */
  f0: number;
  f1: number;
  /** Its roof is the roof of the house. */
  main?: boolean;
  /** A podium under a tower. */
  pod?: boolean;
  /** A step with a terrace on it. */
  ter?: boolean;
  /** Radius of the front corner, as a share of the plot. */
  ch?: number;
}

/** From the ground up, and from the back to the front. A courtyard stays free. */
export type Volumes = Volume[] & { court?: Rect };

const withCourt = (volumes: Volume[], court: Rect): Volumes => Object.assign(volumes, { court });

/** Steps that shrink towards the far corner. The last of them would be empty in the lowest house. */
function steppedVolumes([x0, y0, x1, y1]: Rect, floors: number): Volumes {
  const [width, depth] = [x1 - x0, y1 - y0];
  const first = Math.ceil(floors * 0.5);
  const second = Math.max(first + 1, Math.ceil(floors * 0.78));
  const middle: Rect = [x0, y0, x1 - 0.24 * width, y1 - 0.14 * depth];
  const ground: Volume = { u: [x0, y0, x1, y1], f0: 0, f1: first, ter: true };
  if (second >= floors) return [ground, { u: middle, f0: first, f1: floors, main: true }];
  return [
    ground,
    { u: middle, f0: first, f1: second, ter: true },
    { u: [x0, y0, x1 - 0.46 * width, y1 - 0.28 * depth], f0: second, f1: floors, main: true },
  ];
}

const podiumAround = ([x0, y0, x1, y1]: Rect): Rect => [
  Math.max(0.08, x0 - 0.06),
  Math.max(0.1, y0 - 0.06),
  Math.min(0.92, x1 + 0.05),
  Math.min(0.86, y1 + 0.16),
];

function towerOnPodium(podium: Rect, tower: Rect, floors: number): Volumes {
  const low = Math.min(2, floors - 1);
  return [
    { u: podium, f0: 0, f1: low, pod: true },
    { u: tower, f0: low, f1: floors, main: true },
  ];
}

function cornerVolumes([x0, y0, x1, y1]: Rect, floors: number): Volumes {
  const [bend, wing, front] = [lerp(y0, y1, 0.55), lerp(x0, x1, 0.34), Math.min(0.86, y1 + 0.2)];
  return withCourt(
    [
      { u: [x0, y0, x1, bend], f0: 0, f1: floors, main: true },
      { u: [x0, bend, wing, front], f0: 0, f1: floors },
    ],
    [wing, bend, x1, front],
  );
}

function wingedVolumes([x0, y0, x1, y1]: Rect, floors: number): Volumes {
  const [bend, wing, front] = [lerp(y0, y1, 0.5), 0.27 * (x1 - x0), Math.min(0.86, y1 + 0.2)];
  const lower = Math.max(2, roundHalfUp(floors * 0.7));
  return withCourt(
    [
      { u: [x0, y0, x1, bend], f0: 0, f1: floors, main: true },
      { u: [x0, bend, x0 + wing, front], f0: 0, f1: lower },
      { u: [x1 - wing, bend, x1, front], f0: 0, f1: lower },
    ],
    [x0 + wing, bend, x1 - wing, front],
  );
}

/** Cuts a planned house into boxes. A house that is too low for its shape is a plain one. */
export function designVolumes(shape: string, { foot, podium }: FacadeRow, floors: number): Volumes {
  const [x0, y0, x1, y1] = foot;
  const [width, depth] = [x1 - x0, y1 - y0];
  if (shape === 'terrace' && floors >= 4) return steppedVolumes(foot, floors);
  if (shape === 'podium' && floors >= 3) {
    const slimmer: Rect = [x0 + 0.2 * width, y0, x1 - 0.14 * width, y1 - 0.04 * depth];
    return towerOnPodium(podium ?? podiumAround(foot), podium ? foot : slimmer, floors);
  }
  if (shape === 'lshape') return cornerVolumes(foot, floors);
  if (shape === 'ushape') return wingedVolumes(foot, floors);
  if (shape === 'round') return [{ u: foot, f0: 0, f1: floors, main: true, ch: 0.4 * Math.min(width, depth) }];
  if (podium && floors >= 3) return towerOnPodium(podium, foot, floors);
  return [{ u: foot, f0: 0, f1: floors, main: true }];
}
