import type { Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Slot } from '../../sim/records/software.ts';
import type { Company } from './company.ts';
import type { MarketRecord } from './market.ts';
import type { DigestEntry, NewsItem, Release } from './news.ts';
import type { Rival } from './rival.ts';

export type MarketPhase = 'norm' | 'boom' | 'crisis';

/** The career. Saved whole. */
export interface World {
  v: 2;
  seed: number; // of the career, never changes
  rs: number; // running state, advances every month
  month: number;
  cities: Record<string, CityEntry>; // in table order
  rivals: Rival[];
  player: Company;
  jk: number; // names of complexes given so far
  regs: RegEntry[];
  mods: Modifier[];
  marketCycle?: { phase: MarketPhase; since: number; until: number; next: MarketPhase | null };
  marketSeed?: number;
  releases: Release[];
  news: NewsItem[]; // oldest first, 200 at most
  newsQ?: DigestEntry[];
  lotDigest?: string[]; // a city id for each plot put up
  soft?: Record<string, MarketRecord>; // "slot:key"
  softQ?: { slot: Slot; at: number }[]; // answers of the top vendor, one a slot at most
  richV25?: 1; // rivals hold their capital
  // written by screens
  rankLog?: { cur: RankEntry; prev?: RankEntry };
  newsSeen?: number; // older careers only: read once, then deleted
}
export interface CityEntry {
  id: string;
  map: Plot[];
  built: Project[];
}
export interface RegEntry {
  id: string;
  ann: number;
  at: number;
} // months of notice and of force; unknown ids are skipped
export interface Modifier {
  rate?: number;
  value?: number;
  build?: number;
  until: number;
} // shifts; `until` no longer counts
export interface RankEntry {
  m: number;
  r: Record<string, number>;
} // id to place from 0
