/*
 * Chooses the painter for each block of the city. The kind comes from the map of the scene, or is
 * worked out when the map has none, and leads either to a painter in one merged table or to the
 * houses of the region. The tables are spread into each other, so a kind named in two of them
 * would get the painter of the later one. A painter fills its ground straight away and queues what
 * stands on it.
 */
import { seededHash } from '../../../base/hash.ts';
import { type Block, blockAt, type Painters } from '../kit/blocks.ts';
import type { BlockKind, ParkKind } from '../kit/kinds.ts';
import type { CityMapScene } from '../kit/scene.ts';
import { fillCell } from '../kit/shapes.ts';
import { type Cell, cellKey, chooseBlockKind } from '../layout/blocks.ts';
import { gardenPainters } from './gardens.ts';
import { archetypeRow } from './housing/archetypes.ts';
import { commonHousing } from './housing/common.ts';
import { easternHousing } from './housing/country-houses-east.ts';
import { westernHousing } from './housing/country-houses-west.ts';
import { paintGenericBuilding } from './housing/generic.ts';
import { paintLowHouse } from './housing/shop-house.ts';
import { farmlandPainters } from './landmarks/farmland.ts';
import { industryPainters } from './landmarks/industry.ts';
import { sightPainters } from './landmarks/sights.ts';
import { paintLandmark } from './landmarks/square.ts';
import { monumentPainters } from './monuments.ts';
import { playgroundPainters } from './playgrounds.ts';
import { civicPainters } from './public-buildings.ts';
import { regionalGardens } from './regional-gardens.ts';
import { squarePainters } from './squares.ts';
import { storePainters } from './stores.ts';

/** Kinds that are not one building but a choice among the houses of the region. */
type GenericKind = 'low' | 'tower' | 'block';

export const parkPainters: Painters<ParkKind> = { ...gardenPainters, ...regionalGardens, ...playgroundPainters };

/** Where nobody lives or shops. */
const openPainters = {
  ...parkPainters,
  ...monumentPainters,
  ...sightPainters,
  ...industryPainters,
  ...farmlandPainters,
  landmark: paintLandmark,
};

export const blockPainters: Painters<Exclude<BlockKind, GenericKind>> = {
  ...storePainters,
  ...civicPainters,
  ...squarePainters,
  ...commonHousing,
  ...easternHousing,
  ...westernHousing,
  ...openPainters,
};

/** Whether moonlight would spoil its lawns. Snow is the better for it. */
export function staysGreen(scene: CityMapScene, { c, r }: Cell): boolean {
  // A cell without a recorded kind becomes an empty string, which no table holds, so it counts as
  // not green. The question goes to own keys alone, so names every object inherits cannot match.
  const kind = scene.blockKinds.get(cellKey(c, r)) ?? '';
  return !scene.snowy() && (kind === 'park' || Object.hasOwn(openPainters, kind));
}

function paintHouses(scene: CityMapScene, block: Block, kind: BlockKind) {
  // The pavement must come before the houses, which stand on it.
  fillCell(scene, block.x, block.y, scene.palette.walk);
  // Low blocks have two looks: where the region's row has a `low` entry, about 55 in 100 become
  // generic buildings, and the rest are low houses.
  if (kind !== 'low') paintGenericBuilding(scene, block, kind, block.outer);
  else if (archetypeRow(scene).low && seededHash(block.seed, 77) < 0.55) paintGenericBuilding(scene, block, kind, true);
  else paintLowHouse(scene, block);
}

/** Paints the ground of one block at once, and queues what stands on it. */
export function paintBlock(scene: CityMapScene, c: number, r: number) {
  const kind = scene.blockKinds.get(cellKey(c, r)) ?? chooseBlockKind(scene, c, r);
  const block = blockAt(scene, c, r);
  // These three kinds have no entry in the table, and ruling them out first lets the compiler
  // accept the lookup.
  const painter = kind === 'low' || kind === 'tower' || kind === 'block' ? undefined : blockPainters[kind];
  if (painter) painter(scene, block);
  else paintHouses(scene, block, kind);
}
