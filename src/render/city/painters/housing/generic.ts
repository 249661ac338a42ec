/*
 * Chooses and builds an ordinary house for a block. First the regional row and the block's seed
 * are settled into a lot of colours, roofs and floor counts; then a house type is drawn by weight
 * and its painter gets the lot. Nothing here keeps state: the draws hash the block's seed, so the
 * same block gives the same house.
 */
import { hashPick, seededHash } from '../../../../base/hash.ts';
import { roundHalfUp } from '../../../../base/numbers.ts';
import { weightedPick } from '../../../../base/random.ts';
import { blockColors } from '../../../common/town-colors.ts';
import type { Block } from '../../kit/blocks.ts';
import type { BlockKind, HouseFront, HouseTop, HouseType } from '../../kit/kinds.ts';
import { nightShade } from '../../kit/palette.ts';
import type { CityMapScene } from '../../kit/scene.ts';
import { type ArchetypeRow, archetypeRow, tallArchetypes } from './archetypes.ts';
import { houseTypes, type Lot } from './house-types.ts';
import { isPitched } from './volumes.ts';

type Weights = Partial<Record<HouseType, number>>;

const usualLowHouses: Weights = { row: 2, cubes: 1, L: 1 };

/** Ordinary blocks may also have a complex or a podium; a tower block has nothing but tall houses. */
function candidates({ mix, low: lowMix }: ArchetypeRow, kind: BlockKind, low: boolean): Weights {
  if (low) return lowMix ?? usualLowHouses;
  const suits = (type: HouseType) =>
    kind === 'tower' ? tallArchetypes.has(type) : !tallArchetypes.has(type) || type === 'complex' || type === 'podium';
  // A mix without a fitting type would leave nothing to draw from, so the slab steps in, even on a
  // tower block.
  const fitting = Object.entries(mix).filter(([type]) => suits(type as HouseType));
  return fitting.length > 0 ? Object.fromEntries(fitting) : { slab: 1 };
}

/**
 * A crown or dome stays on tall houses, a pitched roof on middling ones, and a tank goes to both;
 * what does not fit becomes flat.
 */
function topsOf(top: HouseTop): Pick<Lot, 'midTop' | 'tallTop' | 'regionTop'> {
  const tank = top === 'tank' ? 'tank' : 'flat';
  return {
    regionTop: top,
    midTop: isPitched(top) ? top : tank,
    tallTop: top === 'crown' || top === 'dome' ? top : tank,
  };
}

/** Everything that is settled before a house type draws. */
export function houseLot(scene: CityMapScene, block: Block, low: boolean): Lot {
  const row = archetypeRow(scene);
  const { tower = 1, block: walls = blockColors, low: lowWalls = walls } = scene.styleRow;
  const chance = (k: number) => seededHash(block.seed, 200 + k);
  const pick = <T>(list: readonly T[], k: number) => hashPick(list, block.seed, 200 + k);
  const wall = (i: number) => nightShade(scene, pick(row.colorful ? lowWalls : walls, 10 + i));
  const between = (least: number, most: number, k: number) => least + chance(k) * (most - least);
  return {
    scene,
    block,
    low,
    tower,
    chance,
    wall,
    lowWall: (k) => nightShade(scene, pick(lowWalls, k)),
    main: wall(0),
    second: wall(chance(3) < 0.4 ? 1 : 0),
    front: pick<HouseFront>(row.win, 1),
    ...topsOf(row.top),
    lowFloors: 3 + Math.floor(2 * chance(5)),
    // Not below the least, but it may pass the most: with 5 to 11, a draw of 0.9 and a tower of
    // 1.5, 10.4 times the capped 1.25 gives 13 floors.
    midFloors: (least, most) => Math.max(least, roundHalfUp(between(least, most, 5) * Math.min(1.25, tower))),
    tallFloors: (least, most) => Math.max(8, roundHalfUp(between(least, most, 6) * tower)),
  };
}

/**
 * The draw is the same each time, so asking twice gives the same type.
 */
export const houseTypeOf = ({ scene, low, chance }: Lot, kind: BlockKind): HouseType =>
  weightedPick(candidates(archetypeRow(scene), kind, low), chance(0));

/** Picks a house type for the block and builds it; a low block gets low houses. The ground is painted already. */
export function paintGenericBuilding(scene: CityMapScene, block: Block, kind: BlockKind, low: boolean) {
  const lot = houseLot(scene, block, low);
  houseTypes[houseTypeOf(lot, kind)](lot);
}
