/*
 * Shows the plain building in each wall colour and with each roof shape, one to a block. `house`
 * makes a block painter from a colour and optional changes, and the two name lists become subjects
 * for `blockSheet`.
 */
import type { Block } from '../../src/render/city/kit/blocks.ts';
import { pushItem } from '../../src/render/city/kit/draw-list.ts';
import { nightShade } from '../../src/render/city/kit/palette.ts';
import type { CityMapScene } from '../../src/render/city/kit/scene.ts';
import { fillCell } from '../../src/render/city/kit/shapes.ts';
import { buildingBlock, type PlainBuilding } from '../../src/render/city/kit/structures/plain-building.ts';
import { townColors } from '../../src/render/common/town-colors.ts';
import type { Look } from '../sheets.ts';
import { blockSheet, type Subject } from './sheet.ts';

const house =
  (color: string, more: Partial<PlainBuilding> = {}) =>
  (scene: CityMapScene, block: Block) => {
    fillCell(scene, block.x, block.y, scene.palette.walk);
    const rect = block.rect(0.15, 0.2, 0.85, 0.8);
    // The far ends of the rectangle give the depth of its nearest corner, so the building is
    // ordered by its front. `more` is spread last and wins: roofs are shown on 3 floors and not 5.
    pushItem(scene, rect[2] + rect[3], () =>
      buildingBlock(scene, rect, { floors: 5, color: nightShade(scene, color), seed: block.seed, ...more }),
    );
  };

const walls = [
  'plaster',
  'cream',
  'apricot',
  'terracotta',
  'ochre',
  'rose',
  'brick',
  'darkBrick',
  'adobe',
  'stone',
  'rubble',
  'concrete',
] as const;
const roofs = ['flat', 'pitch', 'hip', 'steep', 'pagoda', 'thatch', 'dome'] as const;

/**
 * Walls vary only in colour, roofs only in shape on cream walls. The prefix keeps roof names apart
 * from wall names.
 */
const subjects: Record<string, Subject> = Object.fromEntries([
  ...walls.map((name) => [name, { paint: house(townColors[name]) }]),
  ...roofs.map((roof) => [`roof ${roof}`, { paint: house(townColors.cream, { floors: 3, roof }) }]),
]);

/** Walls in every material, and every roof. */
export default (host: HTMLElement, look: Look) => blockSheet(host, look, subjects);
