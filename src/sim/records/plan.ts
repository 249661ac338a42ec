import type { TeamEntry } from './project.ts';
import type { Slot, Stack } from './software.ts';

export type Location = 'metro' | 'park' | 'ordinary' | 'industry';
export type HouseClass = 'comfort' | 'business';
export type CitySize = 'big' | 'mid' | 'small';

/** Saved (in a city's `map`). */
export interface Plot {
  id: number; // 0..11, place in the grid
  x: number;
  y: number; // id mod 4, id div 4
  loc: Location;
  startPrice: number;
  maxFloors: number;
  owner: string | null; // developer id
  // career only
  city?: string;
  cityMult?: number; // factor on the value of houses
  title?: string; // street and number
  listed?: boolean;
  listedAt?: number; // world month
  basePrice?: number; // start price at the first listing
}

/** Saved (in the project, and in `activeG`). `createProject` copies it; forecasts reuse one plan many times. */
export interface Plan {
  cls: HouseClass;
  floors: number;
  designer: 'cheap' | 'mid' | 'bim';
  gpIndex: number; // 0..2, place in the list of offers
  tools: Stack;
  style?: string; // facade
  arch?: string; // shape, `bar`
  archV?: string; // shape shown where `arch` is missing; `createProject` always writes it
  crown?: string; // `flat`
  balc?: string; // `std`
  phases?: number; // how many queues, 1..5
  order?: number[] | null; // order of building, a permutation; null: as they come
  price?: number; // -0.1, 0, 0.1 or 0.2
  focus?: string; // `balance`
  stepDone?: boolean; // floors were lowered once for a first project
  stepFloors?: number; // to this number
}

/** Saved (in `gp` of a project, and in `activeG`). */
export interface Offer {
  name: string;
  priceMult: number;
  months: number; // factor on the work months
  subRisk: number;
  subs: string; // who does the work, for show
  trait: 'saver' | 'late' | 'greedy' | 'solid';
}

/** Terms under which a project is created; every field may be missing. Holds functions: never saved. */
export interface ProjectOptions {
  ownFunds?: number; // 600
  rate?: number; // 0.12
  maxPhases?: number; // 5
  toolCost?(slot: Slot, key: string): number;
  designerCost?(designer: string): number;
  designerPrep?(designer: string): number; // months
  regFine?: number;
  prepAdd?: number; // months
  monthsMult?: number;
  buildCostMult?: number;
  valueMult?: number;
  qcBonus?: number; // added chance to find a defect
  defectMult?: number;
  delayMult?: number;
  eventMult?: number;
  claimMult?: number;
  idMult?: number;
  collisionMult?: number;
  punchFixAdd?: number; // remarks fixed in a month
  legal?: number; // added chance to win a dispute
  staffCost?: number; // each month
  rep?: number; // 40
  first?: boolean; // first house of the company
  team?: TeamEntry[]; // missing: a standard team of skill 30
  qcPower?: number;
  marketMonth?: number; // 24
  calMonth?: number; // 0..11; missing: follows from the plot
  warm?: boolean; // no winter
}
