import type { CitySize } from '../../../sim/records/plan.ts';
import type { Region } from '../../../world/tables/cities.ts';
import type { CivicKind, MonumentKind, ParkKind, SightKind, SquareKind } from '../kit/kinds.ts';

/** What parks, squares and public buildings of a city are drawn from. */
export const blockPools = {
  parks: ['grove', 'alley', 'pond', 'garden'],
  playgrounds: ['playground', 'sport', 'ballcourt', 'skate'],
  squares: ['fountain', 'monument', 'clock', 'stage'],
} satisfies Record<string, readonly (ParkKind | SquareKind | MonumentKind)[]>;

/** The park that a region is known for; a city has more of these than of any other. */
export const regionalParks: Record<Region, ParkKind | SightKind | 'park'> = {
  ru: 'park',
  jp: 'zen',
  us: 'baseball',
  eu: 'garden',
  nordic: 'picnic',
  arab: 'oasis',
  cn: 'pavilion',
  latin: 'plaza',
  uz: 'chaikhana',
  by: 'alley',
  md: 'garden',
  de: 'biergarten',
  ie: 'picnic',
  cy: 'orchard',
  bl: 'pavilion',
};

export const publicBuildings: Record<CitySize, readonly CivicKind[]> = {
  big: ['school', 'hospital', 'mall', 'gas', 'school', 'gas'],
  mid: ['school', 'hospital', 'mall', 'gas'],
  small: ['school', 'gas', 'mall'],
};
