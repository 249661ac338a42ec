import { townColors } from '../../../common/town-colors.ts';
import { type Edge, edgeFace } from '../../kit/footprints.ts';
import { storeyHeight } from '../../kit/projection.ts';
import type { CityMapScene } from '../../kit/scene.ts';

/** The walls of small houses, by day. Not every region has a list of its own. */
export const lowWalls = ({ styleRow }: CityMapScene): readonly string[] => styleRow.low ?? [townColors.apricot];

/** Part of a wall between two shares of it and two heights, in storeys above the street. */
export function storeyFace(
  scene: CityMapScene,
  edge: Edge,
  t0: number,
  t1: number,
  low: number,
  high: number,
  color: string,
) {
  edgeFace(scene, edge, t0, t1, low * storeyHeight, high * storeyHeight, color);
}
