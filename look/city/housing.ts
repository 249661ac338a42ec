import type { BlockPainter } from '../../src/render/city/kit/blocks.ts';
import { fillCell } from '../../src/render/city/kit/shapes.ts';
import { blockPainters } from '../../src/render/city/painters/dispatch.ts';
import { paintLowHouse } from '../../src/render/city/painters/housing/shop-house.ts';
import type { HousingKind } from '../../src/render/common/city-styles.ts';
import { cityStyles } from '../../src/render/common/city-styles.ts';
import type { Region } from '../../src/world/tables/cities.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject } from './sheet.ts';

/** Two blocks of the core, and one at the edge of the city, where houses are lower. */
const cells: [c: number, r: number][] = [
  [2, 1],
  [5, 3],
  [8, 1],
];

const lowHouse: BlockPainter = (scene, block) => {
  fillCell(scene, block.x, block.y, scene.palette.walk);
  paintLowHouse(scene, block);
};

const subjects = Object.entries(cityStyles).flatMap(([region, { arch = [] }]) =>
  [...new Set<HousingKind>(arch)].flatMap((kind) => {
    const paint = kind === 'low' ? lowHouse : blockPainters[kind];
    if (!paint) return [];
    return cells.map((cell, i): [string, Subject] => [
      `${region}: ${kind} ${i + 1}`,
      { paint, cell, region: region as Region },
    ]);
  }),
);

/** How people live in every region: `--only jp:`, `--only villa`. */
export default (host: HTMLElement, look: Look) => blockSheet(host, look, Object.fromEntries(subjects));
