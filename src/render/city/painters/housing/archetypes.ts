/*
 * Gives each region the ingredients for its generic houses: weighted house types, window styles, a
 * roof shape and, for some regions, a separate choice for low blocks. The rows are plain data;
 * nothing here draws a house or rolls a number. The lookup at the end picks the row for the
 * scene's style, and the set before it sorts house types into tall and not tall.
 */
import { ownRow } from '../../../../base/lookup.ts';
import type { Region } from '../../../../world/tables/cities.ts';
import type { HouseFront, HouseTop, HouseType } from '../../kit/kinds.ts';
import type { CityMapScene } from '../../kit/scene.ts';

/** Which generic houses a region builds. The order of the weights is part of the draw. */
export interface ArchetypeRow {
  /**
   * Weights count relative to their own row, not as percentages: `ru` adds up to 16 and `jp` to
   * 14. A type that is left out has no weight there.
   */
  mix: Partial<Record<HouseType, number>>;
  /**
   * Entries may repeat: `eu` lists `grid` twice, so an even pick among its three gives `grid` two
   * times in three.
   */
  win: HouseFront[];
  top: HouseTop;
  /** For low blocks. */
  low?: Partial<Record<HouseType, number>>;
  /** Walls in the colours of the region's low houses. */
  colorful?: boolean;
}

/**
 * Keyed by `Region`, so a new region does not compile until it has a row.
 */
export const archetypeMix: Record<Region, ArchetypeRow> = {
  ru: {
    mix: { slab: 3, L: 2, U: 2, tower: 2, complex: 3, slabTower: 2, podium: 1, court: 1 },
    win: ['panel', 'loggia', 'band'],
    top: 'flat',
  },
  by: {
    mix: { slab: 3, L: 2, U: 2, tower: 2, complex: 2, court: 2, terrace: 1 },
    win: ['panel', 'loggia', 'grid'],
    top: 'flat',
  },
  jp: {
    mix: { pencil: 5, podium: 2, complex: 2, terrace: 2, slab: 1, tower: 2 },
    win: ['grid', 'band', 'glass'],
    top: 'flat',
    low: { row: 2, villas: 3 },
  },
  us: {
    mix: { glass: 5, podium: 3, slabTower: 2, twin: 2, tower: 2, L: 1 },
    win: ['glass', 'grid'],
    top: 'tank',
    low: { villas: 4, row: 1 },
  },
  eu: {
    mix: { court: 5, L: 2, U: 2, slab: 1, terrace: 1 },
    win: ['grid', 'grid', 'band'],
    top: 'pitch',
    low: { row: 4, court: 1 },
  },
  de: {
    mix: { court: 4, L: 2, U: 2, slab: 2, terrace: 1 },
    win: ['grid', 'band'],
    top: 'steep',
    low: { row: 4 },
  },
  nordic: {
    mix: { court: 2, slab: 2, terrace: 2, L: 2, U: 1, complex: 1 },
    win: ['grid', 'band', 'glass'],
    top: 'pitch',
    low: { row: 4, villas: 1 },
    colorful: true,
  },
  arab: {
    mix: { glass: 3, podium: 3, cubes: 2, terrace: 2, tower: 2, twin: 1 },
    win: ['mash', 'glass', 'band'],
    top: 'dome',
    low: { cubes: 4 },
  },
  cn: {
    mix: { glass: 3, complex: 4, twin: 2, podium: 2, tower: 3, slabTower: 1 },
    win: ['glass', 'band', 'grid'],
    top: 'crown',
  },
  latin: {
    mix: { slab: 2, terrace: 3, L: 2, podium: 1, cubes: 2, tower: 1 },
    win: ['loggia', 'band', 'grid'],
    top: 'flat',
    low: { cubes: 3, row: 2 },
  },
  uz: {
    mix: { slab: 2, L: 2, court: 2, cubes: 2, podium: 1 },
    win: ['mash', 'panel', 'band'],
    top: 'flat',
    low: { cubes: 3 },
  },
  md: {
    mix: { L: 2, slab: 2, court: 1, U: 1, terrace: 1 },
    win: ['panel', 'grid', 'loggia'],
    top: 'hip',
    low: { villas: 3, row: 1 },
  },
  ie: {
    mix: { court: 2, L: 2, slab: 2, terrace: 1 },
    win: ['grid', 'band'],
    top: 'pitch',
    low: { row: 5 },
    colorful: true,
  },
  cy: {
    mix: { cubes: 3, terrace: 3, L: 1, slab: 1 },
    win: ['band', 'loggia'],
    top: 'flat',
    low: { cubes: 4, villas: 1 },
  },
  bl: {
    mix: { terrace: 3, cubes: 2, L: 1 },
    win: ['band', 'grid'],
    top: 'hip',
    low: { villas: 3, cubes: 2 },
  },
};

/**
 * None of the `low` mixes above contains one of these types.
 */
export const tallArchetypes: ReadonlySet<HouseType> = new Set<HouseType>([
  'tower',
  'complex',
  'podium',
  'slabTower',
  'pencil',
  'glass',
  'twin',
]);

/**
 * A style without a row of its own falls back to `ru`, so callers get a usable row in either case.
 */
export const archetypeRow = (scene: CityMapScene) => ownRow(archetypeMix, scene.initialState.style) ?? archetypeMix.ru;
