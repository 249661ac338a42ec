/*
 * Describes the look of each region's towns as plain data: housing mix, landmark, colours, trees,
 * traffic and climate flags, in one table with a row per region. A drawing routine passes whatever
 * region key it has to `cityStyleRow` and reads optional fields from the row it gets back. Nothing
 * is merged here, so an omitted field arrives as undefined and the reader has to supply the
 * default. The rows are shared objects built once on load, so a caller that changed one would
 * change that region everywhere.
 */
import { ownRow } from '../../base/lookup.ts';
import type { Region } from '../../world/tables/cities.ts';
import type { Pair } from './theme.ts';

/**
 * The kind 'low' is separate from the colour list `low` in `CityStyle`: `ru` and `cn` build the
 * kind without having the list. Every kind here occurs in at least one row's `arch`.
 */
export type HousingKind =
  | 'row'
  | 'villa'
  | 'jhouse'
  | 'shop'
  | 'khrush'
  | 'court'
  | 'stalls'
  | 'uzhouse'
  | 'pastel'
  | 'stalinka'
  | 'mdhouse'
  | 'fachwerk'
  | 'bauhaus'
  | 'terrace'
  | 'pub'
  | 'medhouse'
  | 'bale'
  | 'low';

/**
 * Each row of the table names a different one of these, in the same order as the rows. 'pagoda' is
 * also a roof kind, but the two fields are set independently.
 */
export type LandmarkKind =
  | 'church'
  | 'pagoda'
  | 'spire'
  | 'cathedral'
  | 'lighthouse'
  | 'mosque'
  | 'tvtower'
  | 'twin'
  | 'madrasa'
  | 'stele'
  | 'winery'
  | 'kirche'
  | 'roundtower'
  | 'byzantine'
  | 'pura';

/** Roofs of the city map; the site view has its own. */
export type RoofKind = 'flat' | 'pitch' | 'hip' | 'steep' | 'pagoda' | 'thatch' | 'dome';

export type CityTree = 'conifer' | 'palm' | 'sakura' | 'birch' | 'plane' | 'med';

/** How a region builds, paves and plants. What is missing follows the common rule. */
export interface CityStyle {
  /** A kind that stands here twice is twice as likely. */
  arch?: HousingKind[];
  landmark?: LandmarkKind;
  grass?: string;
  /**
   * Set apart from `grass`, not derived from it. Only `arab` gives both, a sandy first tone and a
   * green second one; a row such as `jp` replaces the first alone.
   */
  grass2?: string;
  walk?: string;
  asphalt?: string;
  dirt?: string;
  /** Walls of low houses, walls of blocks. */
  low?: string[];
  /**
   * The two lists are independent: `cn` has this one but no `low`, and `ru` has neither.
   */
  block?: string[];
  roof?: RoofKind;
  /**
   * Does not depend on `roof`: `cy` sets a colour and leaves the shape open.
   */
  roofCol?: string;
  /**
   * Separate from the `conifer` share: `nordic` names conifers here without a share, while `de`
   * gives a share of 0.4 and names no tree.
   */
  tree?: CityTree;
  /** Share of conifers among the trees. */
  conifer?: number;
  taxi?: string;
  /**
   * A fraction from 0 to 1. `jp` and `by` set a taxi colour without it, so a reader must cope with
   * the colour alone.
   */
  taxiShare?: number;
  neon?: string;
  /** Factor on the height of towers. */
  tower?: number;
  /** No snow; `warm` also: no autumn colours on the map, no bare trees on the site. */
  warm?: boolean;
  /**
   * `isSnowy` tests this and `warm` alike, so either one is enough to keep snow away. `ie` sets
   * only this.
   */
  mild?: boolean;
  rain?: boolean;
  bikes?: boolean;
  parkMore?: boolean;
  /** Planted strips in the streets; ditches of water along them. */
  median?: boolean;
  aryk?: boolean;
  /** Turquoise grilles before the windows of courtyard houses. */
  grille?: boolean;
  /** False: no private pools. */
  pool?: boolean;
  island?: boolean;
  /**
   * Day colour first, then night, unlike the other colours of a row, which are single strings.
   * Both rows with `island` set it too.
   */
  sea?: Pair;
}

/**
 * The `Record` type demands a row for every `Region`, so adding a region fails to compile until it
 * has one. Repeats in `arch` act as weights: with an even pick, `uz` gives 'court' 3 of 5 places,
 * or 60 %. Keep `ru`, because `cityStyleRow` falls back to it by name, not by position.
 */
export const cityStyles: Record<Region, CityStyle> = {
  ru: { arch: ['stalinka', 'khrush', 'low'], landmark: 'church' },
  jp: {
    arch: ['jhouse', 'stalls', 'shop'],
    landmark: 'pagoda',
    grass: '#98c890',
    walk: '#c4c9d8',
    asphalt: '#8f979c',
    low: ['#f3efe6', '#e8e2d6', '#dcbd9c', '#c9a184'],
    block: ['#e8c8a8', '#d8dade', '#cfd3d6', '#ece8df'],
    roof: 'pagoda',
    roofCol: '#5f7694',
    tree: 'sakura',
    tower: 1.2,
    taxi: '#2f8f6a',
    bikes: true,
  },
  us: {
    arch: ['villa', 'villa', 'villa', 'bauhaus'],
    landmark: 'spire',
    grass: '#9acb86',
    asphalt: '#6f777d',
    low: ['#b5654a', '#e8c08a', '#8fa9bf', '#efe2c8'],
    block: ['#a9553f', '#c98f5c', '#debd9c', '#6f8fae'],
    tower: 1.6,
    taxi: '#f2c230',
    taxiShare: 0.35,
  },
  eu: {
    arch: ['terrace', 'row', 'row', 'stalls'],
    landmark: 'cathedral',
    low: ['#efe2c6', '#f2d7b8', '#f0c08c', '#f0e6d2'],
    block: ['#efe2c6', '#e9d3b5', '#f3e7d3', '#eebc94'],
    roof: 'pitch',
    roofCol: '#c0603c',
    tower: 0.55,
    bikes: true,
  },
  nordic: {
    arch: ['terrace', 'terrace', 'villa'],
    landmark: 'lighthouse',
    grass: '#8cc493',
    low: ['#c8573f', '#e0b84a', '#3d6fd1', '#f0f0f0', '#4fa88a'],
    block: ['#c7553f', '#e8c25a', '#5a7fb8', '#f0e4cc'],
    roof: 'pitch',
    roofCol: '#6a7a94',
    tree: 'conifer',
    tower: 0.7,
    bikes: true,
    pool: false,
  },
  arab: {
    arch: ['medhouse', 'court', 'stalls'],
    landmark: 'mosque',
    grass: '#deb98a',
    grass2: '#8fb87e',
    walk: '#eadbb8',
    asphalt: '#a39883',
    dirt: '#e2cfa2',
    low: ['#e6d2a8', '#efe0bf', '#f0b48c'],
    block: ['#e3cfa3', '#fdf0dc', '#eaa87c'],
    roof: 'dome',
    roofCol: '#ecc99a',
    tree: 'palm',
    tower: 1.7,
    warm: true,
  },
  cn: {
    arch: ['shop', 'bauhaus', 'low'],
    landmark: 'tvtower',
    grass: '#8ec692',
    block: ['#d8a884', '#b8c4cc', '#d6d0c8', '#8fb0c0'],
    tower: 2,
    taxi: '#3d6fd1',
    taxiShare: 0.2,
    neon: '#e0335c',
  },
  latin: {
    arch: ['row', 'villa', 'stalls', 'low'],
    landmark: 'twin',
    grass: '#b5d99a',
    low: ['#f2a9a0', '#f7d36b', '#7fc8c0', '#c4a0e0', '#f5b26b'],
    block: ['#f2b8a8', '#f7dc8b', '#98d0c4', '#f0a080'],
    tree: 'palm',
    tower: 0.8,
    warm: true,
  },
  uz: {
    arch: ['court', 'court', 'uzhouse', 'court', 'low'],
    landmark: 'madrasa',
    grass: '#c8d69a',
    walk: '#dccdb8',
    dirt: '#e0c99a',
    low: ['#e3c9a0', '#d9b88a', '#efdcb8'],
    block: ['#e6c894', '#d9a878', '#f2ead8', '#d4b48c'],
    tree: 'plane',
    tower: 0.9,
    taxi: '#f0f0f0',
    taxiShare: 0.3,
    grille: true,
    aryk: true,
  },
  by: {
    arch: ['stalinka', 'pastel', 'khrush'],
    landmark: 'stele',
    grass: '#94cc94',
    low: ['#f8cf9a', '#cfe3d4', '#f4c4a8', '#d4dcf0'],
    block: ['#f2dfae', '#f0c49c', '#bfdccb', '#d8e0f0', '#f3efe4'],
    tree: 'birch',
    tower: 1.1,
    taxi: '#f2c230',
    median: true,
    parkMore: true,
  },
  md: {
    arch: ['mdhouse', 'row', 'row', 'stalls'],
    landmark: 'winery',
    grass: '#a4cc84',
    low: ['#a8cbe0', '#e6eef4', '#f3e6b8', '#eae3d2'],
    block: ['#efcfa4', '#d9d2c2', '#d8b48c'],
    roof: 'hip',
    roofCol: '#b5583c',
    tower: 0.6,
  },
  de: {
    arch: ['fachwerk', 'fachwerk', 'bauhaus'],
    landmark: 'kirche',
    grass: '#a9d197',
    low: ['#f6d09a', '#efe2c8', '#f6f0e4', '#e8b890'],
    block: ['#efcb9c', '#e0b48c', '#dcbd9c', '#ece4d4'],
    roof: 'steep',
    roofCol: '#a8432f',
    conifer: 0.4,
    tower: 0.7,
    bikes: true,
  },
  ie: {
    arch: ['terrace', 'terrace', 'pub'],
    landmark: 'roundtower',
    grass: '#7cc486',
    low: ['#c8573f', '#2f6fb5', '#f0c040', '#4fa88a', '#e07a9a', '#8e5ab0', '#f4f1e8'],
    block: ['#d8d2c4', '#c9c2b2', '#a85a44'],
    roof: 'pitch',
    roofCol: '#4a5058',
    tower: 0.55,
    mild: true,
    rain: true,
  },
  cy: {
    arch: ['medhouse', 'medhouse', 'villa'],
    landmark: 'byzantine',
    grass: '#a0c494',
    walk: '#efe6d2',
    asphalt: '#9a9890',
    dirt: '#dcc498',
    low: ['#fdf2e2', '#fcdabc', '#f6c49c', '#f4cfc4'],
    block: ['#fdf2e2', '#efe6d2', '#fcdabc'],
    roofCol: '#c8693e',
    tree: 'med',
    tower: 0.75,
    warm: true,
    island: true,
    sea: ['#3f9fd0', '#15405e'],
  },
  bl: {
    arch: ['villa', 'villa', 'villa', 'bale', 'low'],
    landmark: 'pura',
    grass: '#84c878',
    walk: '#cfc4b8',
    dirt: '#c9a77a',
    low: ['#eccaa0', '#d8a878', '#f2e2ca'],
    block: ['#eecda8', '#d0a078', '#f0e4cc'],
    roof: 'thatch',
    roofCol: '#4a3a2c',
    tree: 'palm',
    tower: 0.45,
    warm: true,
    island: true,
    sea: ['#3fbcc0', '#164a52'],
  },
};

/**
 * Follows the order in which the rows are written, `ru` first, so moving a row moves its region
 * here. `Object.keys` is typed as plain strings; the cast holds because the table's type admits no
 * other keys.
 */
export const regions = Object.keys(cityStyles) as Region[];

/** An unknown region, or none, looks like the first. */
export const cityStyleRow = (key: unknown): CityStyle => ownRow(cityStyles, key) ?? cityStyles.ru;
