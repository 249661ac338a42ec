import type { HousingKind, RoofKind } from '../../common/city-styles.ts';

/** What stands on a block. The sets below never overlap, and each has one table of painters. */
export type BlockKind =
  | HousingKind
  | SightKind
  | ParkKind
  | SquareKind
  | MonumentKind
  | CivicKind
  | StoreKind
  | 'landmark'
  | 'tower'
  | 'block';

/** The sights of a city: one, two or three in each. */
export type SightKind =
  | 'stadium'
  | 'wheel'
  | 'factory'
  | 'headframe'
  | 'port'
  | 'torii'
  | 'farm'
  | 'castle'
  | 'windmill'
  | 'turbines'
  | 'beach'
  | 'pumpjack'
  | 'chorsu'
  | 'minaret'
  | 'cotton'
  | 'orchard'
  | 'pasture'
  | 'terraces'
  | 'vineyard';

export type ParkKind =
  | 'grove'
  | 'alley'
  | 'playground'
  | 'sport'
  | 'ballcourt'
  | 'pond'
  | 'garden'
  | 'skate'
  | 'zen'
  | 'oasis'
  | 'baseball'
  | 'picnic'
  | 'chaikhana'
  | 'biergarten'
  | 'pavilion'
  | 'plaza';

export type SquareKind = 'park' | 'square' | 'fountain' | 'parking';
export type MonumentKind = 'monument' | 'clock' | 'stage';
export type CivicKind = 'school' | 'hospital' | 'mall' | 'gas';
export type StoreKind = 'store' | 'perenos' | 'ykea' | 'ykeaPark';
export type ShopBrand = 'shest' | 'coffee' | 'apteka' | 'bakery' | 'flowers' | 'clinic' | 'vet' | 'perenos' | 'ykea';

/** The generic houses that fill most of a city: their plan, their facade, what is on top. */
export type HouseType =
  | 'slab'
  | 'L'
  | 'U'
  | 'tower'
  | 'complex'
  | 'slabTower'
  | 'podium'
  | 'court'
  | 'terrace'
  | 'pencil'
  | 'glass'
  | 'twin'
  | 'cubes'
  | 'row'
  | 'villas';
export type HouseFront = 'band' | 'grid' | 'panel' | 'glass' | 'mash' | 'loggia';
export type HouseTop = RoofKind | 'tank' | 'crown';

export type CityOutline = 'ring' | 'oval' | 'river' | 'coast' | 'bay' | 'grid' | 'blob';
export type LakeDecoration = 'island' | 'beach' | 'fountain' | 'lilies' | 'rocks' | 'boats';
