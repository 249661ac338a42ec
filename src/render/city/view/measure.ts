import { type Bounds, newBounds } from '../kit/projection.ts';
import type { CityMapScene } from '../kit/scene.ts';

/** Paints something, and tells what it touched. */
export function paintMeasured(scene: CityMapScene, paint: () => void): Bounds {
  const bounds = newBounds();
  scene.bounds = bounds;
  try {
    paint();
  } finally {
    scene.bounds = null;
  }
  return bounds;
}
