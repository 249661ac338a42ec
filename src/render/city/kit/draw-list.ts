import type { Rect } from '../../common/canvas.ts';
import type { Bounds } from './projection.ts';
import type { CityMapScene } from './scene.ts';

/** One thing that stands on the ground. The view sorts all of them by `d` and paints them from back to front. */
export interface DrawItem {
  /** x + y of the place where it stands. */
  d: number;
  f(): void;
  /** It moves: painted in every frame instead of once. */
  dyn?: boolean;
  /** Its footprint on the ground and its height in pixels, 12 where none is given. */
  fp?: Rect;
  fh?: number;
  /** Moving, it never leaves these pixels of the map. */
  area?: Rect;
  /** Pixels of the map that the leaves of a tree cover. */
  crown?: Rect;
  /** On a building site: names all that it shows, and until that changes the view keeps a picture of it. */
  still?: string;
  /** Measured or marked by the view. */
  bb?: Bounds;
  tall?: boolean;
}

/** Queues a standing thing. What lies flat on the ground is painted at once instead, and so lies under all items. */
export function pushItem(
  scene: CityMapScene,
  depth: number,
  paint: () => void,
  more?: Pick<DrawItem, 'dyn' | 'fp' | 'fh' | 'crown' | 'still'>,
) {
  scene.drawList.push({ d: depth, f: paint, ...more });
}

/** From back to front; things of equal depth stay in the order in which they were queued. */
export const inDepthOrder = (items: readonly DrawItem[]) => items.toSorted((a, b) => a.d - b.d);
