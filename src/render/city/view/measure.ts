import { type Bounds, newBounds } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';

/** Paints something, and tells what it touched. It counts for whatever it is a part of, too. */
export function paintMeasured(scene: CityMapScene, paint: () => void): Bounds {
  const { bounds: whole } = scene;
  const bounds = newBounds();
  scene.bounds = bounds;
  try {
    paint();
  } finally {
    scene.bounds = whole;
  }
  if (whole) {
    for (const i of [0, 1, 4, 5] as const) whole[i] = Math.min(whole[i], bounds[i]);
    for (const i of [2, 3, 6, 7] as const) whole[i] = Math.max(whole[i], bounds[i]);
  }
  return bounds;
}
