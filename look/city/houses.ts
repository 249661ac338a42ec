/*
 * Shows each house type of each region on three different blocks, so that its variations can be
 * seen side by side. The types come from the keys of the region's `mix` and `low` tables; the
 * weights themselves play no part. `house` wraps a type as a subject that paves the block and then
 * paints the lot that `houseLot` makes.
 */
import type { HouseType } from '../../src/render/city/kit/kinds.ts';
import { fillCell } from '../../src/render/city/kit/shapes.ts';
import { archetypeMix } from '../../src/render/city/painters/housing/archetypes.ts';
import { houseLot } from '../../src/render/city/painters/housing/generic.ts';
import { houseTypes } from '../../src/render/city/painters/housing/house-types.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject } from './sheet.ts';

const house = (region: Region, type: HouseType, low: boolean, c: number): Subject => ({
  region,
  cell: [c, 1],
  // The pavement has to come first, or it would cover the house.
  paint: (scene, block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    houseTypes[type](houseLot(scene, block, low));
  },
});

const subjects = Object.entries(archetypeMix).flatMap(([region, { mix, low = {} }]) =>
  [mix, low].flatMap((weights, i) =>
    (Object.keys(weights) as HouseType[]).flatMap((type) =>
      [2, 5, 9].map((c, j) => {
        // The ` low` mark keeps the names apart when a type stands in both tables; without it the
        // low pictures would replace the others in `Object.fromEntries`.
        const name = `${region} ${type}${i === 1 ? ' low' : ''} ${j + 1}`;
        return [name, house(region as Region, type, i === 1, c)] as const;
      }),
    ),
  ),
);

/** The ordinary houses of every region, each type three times: `--only "jp "`, `--only podium`. */
export default (host: HTMLElement, look: Look) => blockSheet(host, look, Object.fromEntries(subjects));
