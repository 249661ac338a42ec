import type { Rect } from '../../../common/canvas.ts';
import type { RoofKind } from '../../../common/city-styles.ts';
import { edgeFace, footprintEdges, insetRect } from '../footprints.ts';
import { glassColor } from '../palette.ts';
import { storeyHeight } from '../projection.ts';
import type { CityMapScene } from '../scene.ts';
import { isoBox } from '../shapes.ts';
import { drawRoof } from './roofs.ts';
import { floorWindowBands } from './windows.ts';

export interface PlainBuilding {
  floors: number;
  /** As it is shown: shaded by night already. */
  color: string;
  seed: number;
  roof?: RoofKind;
  /** By day. */
  roofCol?: string;
  /** Height at which the lowest storey begins. */
  z0?: number;
  /** A strip of glass along the street. */
  shopfront?: boolean;
}

/** Walls, a band of windows on every storey, and a roof: most houses of a city begin with this. */
export function buildingBlock(scene: CityMapScene, rect: Rect, building: PlainBuilding) {
  const { floors, color, seed, roof, roofCol, z0 = 0, shopfront } = building;
  const top = z0 + floors * storeyHeight;
  isoBox(scene, rect, z0, top - z0, color);
  floorWindowBands(scene, rect, floors, seed, z0);
  for (const edge of shopfront ? footprintEdges(rect) : []) {
    edgeFace(scene, edge, 0.06, 0.94, 0.15 * storeyHeight, 0.85 * storeyHeight, glassColor(scene));
  }
  if (roof && roof !== 'flat') drawRoof(scene, rect, top, roof, roofCol);
  else isoBox(scene, insetRect(rect, 0.03), top, 1.4, color, { tk: 0.93 });
}
