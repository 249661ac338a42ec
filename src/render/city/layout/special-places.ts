import type { CityId } from '../../../world/tables/cities.ts';
import type { ParkKind, SightKind } from '../kit/kinds.ts';

/** The sights of each city, beside the landmark of its region. None is also a kind of housing there. */
export const specialPlaces: Record<CityId, readonly (SightKind | ParkKind)[]> = {
  novo: ['wheel', 'stadium', 'factory'],
  sever: ['headframe', 'factory', 'headframe'],
  kamen: ['stadium', 'headframe', 'factory'],
  sakura: ['torii', 'wheel', 'garden'],
  mizu: ['port', 'torii', 'port'],
  prim: ['port', 'stadium', 'port'],
  creek: ['farm', 'farm', 'pasture'],
  zarech: ['castle', 'windmill', 'farm'],
  ozer: ['vineyard', 'pasture', 'windmill'],
  fjord: ['turbines', 'port', 'pasture'],
  sahra: ['minaret', 'pumpjack', 'stadium'],
  longj: ['wheel', 'stadium', 'port'],
  luna: ['beach', 'wheel', 'orchard'],
  verkh: ['orchard', 'port', 'orchard'],
  gulz: ['chorsu', 'cotton', 'minaret'],
  yasn: ['stadium', 'garden', 'wheel'],
  strug: ['vineyard', 'orchard', 'windmill'],
  holz: ['turbines', 'factory', 'castle'],
  carr: ['castle', 'port', 'pasture'],
  thal: ['beach', 'port', 'orchard'],
  tirt: ['orchard', 'terraces', 'beach'],
};
