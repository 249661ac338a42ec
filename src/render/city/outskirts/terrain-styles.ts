/*
 * Gives each city the look of its surrounding land by laying up to two rows over each other: the
 * row of its region, then a row of its own. A style without a row falls back to `ru`, while an
 * empty row such as `cn2` counts as found and leaves every key unset. Keys may therefore be
 * missing, and code that reads a style has to cope with that. The numbers under `f` and `wood` are
 * weights relative to each other within a row.
 */
import { ownRow } from '../../../base/lookup.ts';
import type { Region } from '../../../world/tables/cities.ts';
import type { CityMapScene } from '../kit/scene.ts';
import type { TerrainStyle } from './country.ts';

/** A region without a row looks like the first one; an empty row is a choice of its own. */
const terrainStyles: Partial<Record<Region | 'cn2', TerrainStyle>> & { ru: TerrainStyle } = {
  ru: {
    hz: 'taiga',
    f: { wheat: 4, rape: 1.2, buck: 1, sun: 1.2, plow: 1.6, hay: 1.4 },
    belts: 'mixed',
    wood: { spruce: 0.5, birch: 0.35, oak: 0.15 },
    vill: 'log',
    mark: 'church',
    lakes: 3,
  },
  by: {
    hz: 'ridge',
    f: { flax: 2, wheat: 3, rape: 1, plow: 1.5, hay: 2 },
    belts: 'birch',
    wood: { birch: 0.5, spruce: 0.35, oak: 0.15 },
    vill: 'izba',
    mark: 'church',
    lakes: 5,
  },
  jp: {
    hz: 'fuji',
    f: { rice: 6, tea: 2 },
    wood: { cedar: 0.45, bamboo: 0.3, sakura: 0.25 },
    vill: 'minka',
    mark: 'pagoda',
    lakes: 2,
    terr: 3,
    torii: true,
  },
  cn: {
    hz: 'karst',
    f: { rice: 5, tea: 2, rape: 1.5 },
    wood: { bamboo: 0.4, oak: 0.6 },
    vill: 'minka',
    mark: 'pagoda',
    lakes: 2,
    terr: 3,
  },
  arab: { hz: 'mesa', lakes: 2, desert: true },
  uz: {
    hz: 'tianshan',
    f: { cotton: 4, melon: 1.5, wheat: 2, plow: 1.5 },
    belts: 'poplar',
    wood: { poplar: 0.5, oak: 0.5 },
    vill: 'flat',
    lakes: 1,
  },
  us: {
    hz: 'rockies',
    f: { corn: 4, wheat: 2, soy: 2, pivot: 1.5 },
    belts: 'mixed',
    wood: { spruce: 0.4, oak: 0.6 },
    vill: 'ranch',
    mark: 'watertower',
    lakes: 2,
  },
  eu: {
    hz: 'alps',
    f: { wheat: 2, sun: 2, lav: 2, vine: 2 },
    belts: 'cypress',
    wood: { oak: 0.7, cypress: 0.3 },
    mark: 'windmill',
    lakes: 2,
  },
  de: {
    hz: 'alps',
    f: { wheat: 3, rape: 2, vine: 1.5, plow: 1.5, hay: 1 },
    belts: 'mixed',
    wood: { spruce: 0.6, oak: 0.4 },
    mark: 'castle',
    lakes: 2,
  },
  md: {
    hz: 'rolling',
    f: { vine: 5, sun: 2.5, wheat: 1.5 },
    belts: 'mixed',
    wood: { oak: 0.8, poplar: 0.2 },
    mark: 'windmill',
    lakes: 2,
  },
  nordic: {
    hz: 'fjord',
    f: { hay: 3, plow: 1, meadow: 2 },
    wood: { spruce: 0.8, birch: 0.2 },
    vill: 'cabin',
    lakes: 5,
  },
  ie: {
    hz: 'green',
    f: { pasture: 6, hay: 1 },
    wood: { oak: 1 },
    mark: 'castle',
    lakes: 2,
    walls: true,
    forestK: 0.4,
  },
  latin: {
    hz: 'volcano',
    f: { banana: 2, coffee: 3, sugar: 2 },
    wood: { palm: 0.5, oak: 0.5 },
    lakes: 2,
  },
  cn2: {},
};

/**
 * Keyed by city, and laid over the region after it, so a key given here wins. The merge goes one
 * level deep: `kamen` changes just its horizon and keeps the fields, woods and lakes of its
 * region, but the `wood` of `sever` replaces the whole mix. In a region with oak, none would be
 * left there, so a changed mix has to be written out in full.
 */
const cityTerrainOverrides: Record<string, TerrainStyle> = {
  sever: { hz: 'khibiny', wood: { spruce: 0.8, birch: 0.2 } },
  kamen: { hz: 'ural' },
};

/** The land around a city: whatever it sets itself replaces the key of its region as a whole. */
export const terrainStyleOf = ({ initialState, cityId }: Pick<CityMapScene, 'initialState' | 'cityId'>) => ({
  ...(ownRow<TerrainStyle>(terrainStyles, initialState.style) ?? terrainStyles.ru),
  ...ownRow(cityTerrainOverrides, cityId),
});
